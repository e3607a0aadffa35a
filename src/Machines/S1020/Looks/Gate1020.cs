/*
 * Builds the gate of the link, the leaves that open on entering, and the plaque with the start
 * button. Add hangs one pair of leaves on the gate and another on the intro, and Slide writes
 * their movement into a clip from points between shut and open. Once shut, the gate's clip calls
 * GateClose, which passes the state to the callback given to StartAnimation or EndAnimation, so
 * the scene can change behind the stone.
 */
namespace Pelmora.Content.S1020;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1020;

/// <summary>Two leaves of sandstone that slide over the reels. They open once on entering, and close for every link.</summary>
static class Gate1020
{
    /// <summary>
    /// Seconds to close, to stay shut and to open, 0.55 + 0.25 + 0.9 = 1.7 in all. The reels are
    /// fully covered only during the 0.25.
    /// </summary>
    const float Shut = 0.55f, Hold = 0.25f, Opening = 0.9f;

    public static void Add(Cabinet<SlotMachine1020> cabinet)
    {
        SlotMachine1020 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);

        LinkFeatureGateAnimation gate = machine.linkFeatureGateAnim = cabinet.Item.Child<LinkFeatureGateAnimation>("gate");
        Transform leaves = AddLeaves(gate, window);
        // Each state gets a clip of its own name, since LinkFeatureGateAnimation sets the triggers
        // "Start" and "End" as text; renaming a state would part the two. "Open" hides the leaves,
        // and each clip returns to it.
        gate.Animate([new Clip("Open").Hide(leaves), .. Enum.GetNames<LinkFeatureGateAnimation.FeatureState>().Select(state =>
            Slide(new Clip(state, Shut + Hold + Opening), leaves, window, (0, 1), (Shut, 0), (Shut + Hold, 0), (Shut + Hold + Opening, 1))
                .Show(leaves).Call(Shut, nameof(gate.GateClose), state).Then("Open"))]);

        Transform intro = cabinet.Item.Child<Transform>("intro").Hidden();
        machine.intro = intro.SceneObject;
        // The leaves stay shut until 1.1 seconds and are open 0.1 before the end, so introDuration
        // has to be above 1.2 to keep the points in order.
        intro.Animate(Slide(new Clip("Open", machine.introDuration), AddLeaves(intro, window), window, (0, 0), (1.1f, 0), (machine.introDuration - 0.1f, 1)));

        RectTransform start = cabinet.Canvas.Box("link start").At(0, cabinet.Layout.Center.Y);
        machine.featureStartButton = start.GetComponent<CanvasGroup>()!;
        start.Picture(ThemeArt.Plaque(cabinet.Theme), 560, 124).At(0, 128);
        start.Title("HOLD AND SPIN", 54).At(0, 140, 500, 58);
        start.Label("EVERY NEW COIN BRINGS 3 RESPINS BACK", 22).At(0, 101, 490, 26);
        start.Box("button").At(0, -146).Breathing(0.05f, 1.2f).Button("START", Tone.Green, 240).Click(machine.OnFeatureStartTrigger);
    }

    /// <param name="points">From 0, shut, to 1, open.</param>
    static Clip Slide(Clip clip, Transform leaves, Vector2 window, params (float Time, float Open)[] points)
    {
        // A leaf rests where it is shut, and the sign of its place tells to which side it leaves.
        // For a window 800 wide the left one goes from -200 to -600, which brings its inner edge
        // to the window's edge at -400. Along changes the clip itself, so its result can be
        // dropped.
        foreach (Transform leaf in leaves.Children)
            clip.Along(leaf, AnimatedProperty.PositionX, [.. points.Select(point =>
                (point.Time, leaf.LocalPosition.X + MathF.Sign(leaf.LocalPosition.X) * point.Open * window.X / 2 * Placing.Unit))]);
        return clip;
    }

    static Transform AddLeaves(Component parent, Vector2 window)
    {
        Transform leaves = parent.Child<Transform>("leaves");
        // One more than half the window, so that the leaves overlap a little in the middle and
        // leave no gap.
        Sprite picture = Art.Draw(new Picture("scarab-gate", window.X / 2 + 1, window.Y, c => DrawLeaf(c, window.X / 2 + 1, window.Y)));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            SpriteRenderer leaf = leaves.Sprite(picture, SortingOrders.Frame - 1).At(side * window.X / 4, 0);
            // The picture is that of the left leaf, so the right one is mirrored.
            leaf.FlipX = side > 0;
            // Without the mask the open leaves would be seen beside the reels.
            leaf.MaskInteraction = MaskInteraction.VisibleInside;
        }
        return leaves;
    }

    /// <summary>The left one: carved blocks between two friezes, and half of the seal.</summary>
    static void DrawLeaf(SKCanvas c, float width, float height)
    {
        const float Frieze = 34, Block = 80;
        string[] carvings = ["eye", "snake", "feather", "bird", "amphora", "black-cat", "sun"];
        Shades gold = Shades.Of(Tone.Gold), blue = Shades.Of(Tone.Blue);
        c.Box(new SKRect(0, 0, width, height), 0, Ink.Fill(Ink.Rgb("5a3410")));
        for (int row = 0; row < 4; row++)
            for (int column = 0; column < 5; column++)
            {
                // Odd rows are moved 80 / 4 = 20 to the left, so that the joints don't run through
                // from row to row.
                SKRect block = SKRect.Create(column * Block - row % 2 * Block / 4, Frieze + 1 + row * Block, Block, Block).Grown(-2);
                c.Box(block, 5, Ink.Down(block.Top, block.Bottom, Ink.Rgb("f0cf8a"), Ink.Rgb("d8a858"), Ink.Rgb("b88238")));
                // Each row starts three carvings further on. Row 2, column 1 takes (6 + 1) % 7 =
                // 0, the eye.
                Things.Picture(c, $"{carvings[(row * 3 + column) % carvings.Length]}:bronze", block.Grown(-15));
            }
        foreach (float top in (ReadOnlySpan<float>)[0, height - Frieze])
        {
            c.Box(SKRect.Create(0, top, width, Frieze), 0, Ink.Down(top, top + Frieze, gold.Shine, gold.Main, gold.Dark));
            for (int i = 0; i * 24 < width; i++)
                c.Box(SKRect.Create(i * 24 + 3, top + 6, 18, Frieze - 12), 3, Ink.Fill(i % 3 == 2 ? Ink.Rgb("c8341e") : blue.Dark));
        }
        c.Box(new SKRect(width - 14, 0, width, height), 0, Ink.Shade(Ink.Across(width - 14, 0, width, 0, gold.Edge, gold.Light, gold.Main)));
        float middle = height / 2 + 14;
        // The seal is centred on the inner edge, so this picture holds only its left half, and the
        // mirrored leaf completes it.
        c.Disc(width, middle + 5, 128, Ink.Fill(Ink.Night.Fade(0.6f)).Soft(8));
        c.Disc(width, middle, 124, Ink.Down(middle - 124, middle + 124, gold.Shine, gold.Main, gold.Dark));
        c.Disc(width, middle, 110, Ink.Round(width, middle, 110, blue.Light, blue.Main, blue.Edge));
        Things.Picture(c, Looks1020.Scarab, SKRect.Create(width - 140, middle - 140, 280, 280));
    }
}
