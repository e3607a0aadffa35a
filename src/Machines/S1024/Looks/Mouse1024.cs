/*
 * Builds the mouse beside the reels and the respin counter above it. Add puts the figure on the
 * control and wires the counter's triggers; MakeFigure assembles body, face and costumes and
 * registers the clips through its local function Move. The clip and trigger names come from the
 * constants of MouseSkeletonControl1024, partly joined with a feature's name, so the parts made
 * here and the control that plays them must agree on these strings.
 */
namespace Pelmora.Content.S1024;

using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1024;
using static SlotGame.Machine.S1024.MouseSkeletonControl1024;

/// <summary>The mouse on the left of the reels, with something to wear for every feature.</summary>
static class Mouse1024
{
    public static void Add(Cabinet<SlotMachine1024> cabinet)
    {
        MouseSkeletonControl1024 mouse = cabinet.Machine.mouseSkeleton = cabinet.Machine.Child<MouseSkeletonControl1024>("mouse").At(-388, -236);
        // One layer above the canvas with the wheel's button, so the mouse stays in front while
        // the fountain is up.
        mouse.mouseSkeletonAnimation = (SkeletonAnimation)MakeFigure(mouse).PutInto(mouse, Fountain1024.Order + 8);
        mouse.Add<BottomAnchor>();
        mouse.mouseBingoEndSound = mouse.Sound(Sounds.Whoosh);

        // Placed on the cabinet's canvas, above the mouse and not under it, so the hops do not
        // shake the counter.
        NumberBoard counter = cabinet.AddRespinCounter(cabinet.Canvas.Box("mouse's sign").At(-388, 44).Floating(4), 164);
        mouse.mouseRespinAnimator = counter.CountingDown(LinkFeature1024.DEFAULT_RESPIN_COUNT, "down", MOUSE_TRIGGER_RESET, new Clip(MOUSE_TRIGGER_END, 0.4f).Scale(counter.Root, 1, 0, Ease.InBack));
        // Adds triggers for 2, 1 and 0, leading to the clips of the same name. The full count is
        // left out, as the loop ends below DEFAULT_RESPIN_COUNT.
        for (int count = 0; count < LinkFeature1024.DEFAULT_RESPIN_COUNT; count++)
            mouse.mouseRespinAnimator.OnTrigger($"{MOUSE_TRIGGER_RESPIN}{count}", "", $"{count}");
        counter.Root.Hidden();
    }

    static Figure MakeFigure(MouseSkeletonControl1024 mouse)
    {
        Transform parts = SceneObject.Blueprint("figure").Transform, whole = parts.Child<Transform>("whole"), head = whole.Child<Transform>("head").At(0, 96);
        whole.Sprite(Art.Draw(new Picture("piper-mouse", 150, 120, DrawBody)), 0, "body").At(0, 56);
        head.Sprite(Art.Icon("mouse-face", 124), 1, "face").At(0, 42);
        // The keys are the kinds that Move accepts, and a clip shows just the piece of its kind.
        // Pieces on the head follow the nod, while the cheese on the body only follows the hop.
        // The umbrella is on layer 0, behind the face on layer 1.
        Dictionary<string, SpriteRenderer> worn = new()
        {
            ["normal"] = whole.Sprite(Art.Icon(Looks1024.Cheese, 58), 2, "cheese").At(0, 52),
            ["free"] = head.Sprite(Art.Icon("top-hat", 72), 2, "hat").At(0, 102),
            ["link"] = head.Sprite(Art.Icon("crown", 72), 2, "crown").At(0, 100),
            ["wild"] = head.Sprite(Art.Icon("umbrella-with-rain-drops", 116), 0, "umbrella").At(6, 120),
        };
        Figure figure = new("figure", parts);
        // The arguments are seconds, hop and nod. The first clip lasts 2.4 seconds: the hop peaks
        // at 3 after 1.2, and the head turns to 4 at 0.6 and to -4 at 1.8. Start and end positions
        // are equal, so a repeated clip has no jump.
        figure.Moves(Move(NORMAL_IDLE[0], "normal", 2.4f, 3, 4), Move(NORMAL_IDLE[1], "normal", 1.6f, 2, 10), Move(NORMAL_IDLE[2], "normal", 1.2f, 9, 2));
        // For "link" this yields the two idles ending in "_link", then "link", "free_link" and the
        // jump out. The two middle clips move alike, and the jump out shrinks the mouse to 0.
        foreach (string kind in (ReadOnlySpan<string>)["free", "link", "wild"])
            figure.Moves(
                Move($"{FEATURE_IDLE[0]}_{kind}", kind, 0.9f, 12, 8), Move($"{FEATURE_IDLE[1]}_{kind}", kind, 1.3f, 5, 13),
                Move(kind, kind, mouse.featureChangeTime, 110, 24), Move($"free_{kind}", kind, mouse.featureChangeTime, 110, 24),
                Move($"{FEATURE_JUMPOUT}_{kind}", kind, mouse.jumpoutTime, 70, 10, to: 0));
        // A jump up grows the mouse from 0, the reverse of the jump out. The look clips keep one
        // lean from start to end, and the free spins have their own set so that the hat stays on.
        foreach ((string kind, string up, string scatter, string piper, string listening) in (ReadOnlySpan<(string, string, string, string, string)>)
            [("normal", NORMAL_JUMPUP, MOUSE_LOOK_SCATTER, MOUSE_LOOK_PIPER, MOUSE_LOOK_PIPER_IDLE), ("free", FREE_JUMPUP, MOUSE_LOOK_SCATTER_FREE, MOUSE_LOOK_PIPER_FREE, MOUSE_LOOK_PIPER_FREE_IDLE)])
            figure.Moves(Move(up, kind, mouse.jumpupTime, 70, 10, from: 0), Move(scatter, kind, 0.3f, 8, 2, -12), Move(piper, kind, mouse.piperTime, 60, 8, -10), Move(listening, kind, 0.7f, 16, 16, -5));
        return figure;

        // One hop and one nod; a lean turns the mouse towards the piper.
        Clip Move(string name, string kind, float seconds, float hop, float nod, float lean = 0, float from = 1, float to = 1) => new Clip(name, seconds)
            .ShowOnly(worn.Values, worn[kind]).Scale(whole, from, to, to < from ? Ease.InBack : Ease.OutBack).Turn(whole, lean, lean)
            .Along(whole, AnimatedProperty.PositionY, (0, 0), (seconds / 2, hop * Placing.Unit), (seconds, 0))
            .Along(head, AnimatedProperty.RotationZ, (0, 0), (seconds / 4, nod), (seconds * 0.75f, -nod), (seconds, 0));
    }

    static void DrawBody(SKCanvas c)
    {
        SKColor pink = Ink.Rgb("f8a8b0"), fur = Ink.Rgb("b8b4bc");
        using SKPath tail = Shapes.Svg("M50 100 Q6 104 10 72 Q14 52 26 60");
        // The tail comes first so that the body covers its root.
        c.Draw(tail, Ink.Line(pink, 6));
        // This dark oval is 2 larger in both radii than the fur painted over it, and what remains
        // visible is the outline.
        c.Oval(75, 62, 42, 52, Ink.Fill(Ink.Rgb("4a4450")));
        c.Oval(75, 62, 40, 50, Ink.Down(12, 112, fur.Lighter(0.3f), fur, fur.Darker(0.25f)));
        c.Oval(75, 72, 26, 34, Ink.Fill(Ink.Rgb("fff2e8")));
        c.Box(new SKRect(44, 22, 106, 38), 8, Ink.Fill(Ink.Rgb("e0382e")));
        // Mirrors the feet and paws around the middle at x 75: the feet lie at 51 and 99, the paws
        // at 45 and 105.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            c.Oval(75 + side * 24, 111, 19, 8, Ink.Fill(pink));
            c.Disc(75 + side * 30, 62, 9, Ink.Fill(pink));
        }
    }
}
