/*
 * Draws the pictures of one machine's scenery in code: each public method wraps a drawing routine
 * and its size in a named Picture, which Art.Draw turns into a sprite. Distances are in the
 * picture's own units, with y growing downwards. Where a picture must melt into what lies behind
 * it, a box in DstIn mode multiplies what is drawn so far by the box's alpha. Random numbers come
 * from fixed seeds, so that a picture comes out the same each time.
 */
namespace Pelmora.Content.S1013;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Kelp Garden has: its sand bank, the brass of its cells, and the water above.</summary>
static class Art1013
{
    public const float KelpHeight = 1000;

    /// <summary>The bank hides what lies further down, so that isn't drawn.</summary>
    public const float ClearingShown = 484;

    /// <summary>
    /// The scene is laid out for this full height, though the picture ends at ClearingShown; moving
    /// that edge crops the view without shifting reefs or beams.
    /// </summary>
    static readonly Vector2 ClearingSize = new(1000, 640);

    public static Sprite Bank() => Art.Draw(new Picture("kelp-bank", 1000, 300, c =>
    {
        using SKPath bank = Shapes.Svg("M0,300 Q60,120 170,50 Q250,6 360,22 Q500,0 640,20 Q750,8 830,50 Q940,120 1000,300 Z");
        c.Draw(bank, Ink.Down(0, 300, Ink.Rgb("f8e4a8"), Ink.Rgb("c8a868"), Ink.Rgb("2c7a74"), Ink.Rgb("0c4a54", 0)));
        // Scatters the specks by remainders instead of random numbers: for i = 5, x is 200 + 685 %
        // 600 = 285 and y is 44 + 265 % 80 = 69.
        for (int i = 0; i < 40; i++)
            c.Oval(200 + i * 137 % 600, 44 + i * 53 % 80, 4 + i % 4, 2 + i % 3, Ink.Fill(Ink.Rgb("8a7448", 0.45f)));
    }));

    /// <summary>Open water between the kelp, with a reef far behind it. In free spins the moon shines into it.</summary>
    public static Sprite Clearing(bool isNight) => Art.Draw(new Picture($"kelp-clearing-{isNight}", ClearingSize.X, ClearingShown, c =>
    {
        string water = isNight ? "ffd0f4 c47af4 6a3cd8 3c24a4 201470" : "c4fbf4 62e0f0 22a8e4 1478cc 0e56a8";
        (string far, string near) = isNight ? ("6a44cc", "3e2aa0") : ("2a9ada", "1a74c0");
        float width = ClearingSize.X, height = ClearingSize.Y;
        // Both reefs and the beams draw from this one sequence in turn, so an extra call changes
        // what comes after it. Night and day share the seed, and with it the same layout.
        Random random = new(1013);
        // The layer keeps the DstIn masks below to this drawing; its Restore also undoes the
        // scale.
        c.SaveLayer();
        c.Box(SKRect.Create(width, height), 0, Ink.Down(0, height, [.. water.Split().Select(hex => Ink.Rgb(hex))]));
        DrawReef(c, random, 392, 0.75f, Ink.Rgb(far));
        DrawReef(c, random, 450, 1.1f, Ink.Rgb(near));
        // Makes seven beams, each 46 wide at the top and 130 at the bottom. The one at 150 lands
        // between 105 and 235; those further right lean more and more to the right.
        for (float x = 150; x < width - 100; x += 118)
        {
            using SKPath beam = Shapes.Traced($"M{x} -20 L{x + 46} -20 L{x * 1.1f + 70} {height} L{x * 1.1f - 60} {height} Z");
            c.Draw(beam, Ink.Down(0, height * 0.8f, SKColors.White.Fade(0.3f + random.NextSingle() * 0.2f), SKColors.White.Fade(0)).Soft(9));
        }

        // The leaves around it swallow its edge.
        c.Box(SKRect.Create(width, height), 0, Ink.Down(ClearingShown - 60, ClearingShown, SKColors.White, SKColors.White.Fade(0)).With(SKBlendMode.DstIn));
        // Squeezes a square of 1000 to a height of 640, which turns the round fade into an
        // ellipse. The first four of its six colours are full white, so only the outer part fades.
        c.Scale(1, height / width);
        SKColor[] edge = [SKColors.White, SKColors.White, SKColors.White, SKColors.White, SKColors.White.Fade(0.85f), SKColors.White.Fade(0)];
        c.Box(SKRect.Create(width, width), 0, Ink.Round(width / 2, width / 2, width / 2, edge).With(SKBlendMode.DstIn));
        c.Restore();
    })
    { Density = 1 });

    /// <summary>Tall leaves that frame the bubbles. They come up from the dark, which the camera crosses on its way.</summary>
    public static Sprite KelpCurtain() => Art.Draw(new Picture("kelp-curtain", 310, KelpHeight, c =>
    {
        Random random = new(13);
        foreach ((float x, float top, Tone tone) in (ReadOnlySpan<(float, float, Tone)>)[(110, 50, Tone.Teal), (200, 120, Tone.Teal), (155, 210, Tone.Green)])
        {
            c.Save();
            // Moves the origin to the leaf's foot at the lower edge. Its height is what remains up
            // to top, as 1000 - 50 = 950 for the first leaf.
            c.Translate(x, KelpHeight);
            Flora.Kelp(c, Shades.Of(tone), random, KelpHeight - top);
            c.Restore();
        }
        c.Box(new SKRect(0, KelpHeight - 300, 310, KelpHeight), 0, Ink.Down(KelpHeight - 300, KelpHeight - 20, SKColors.White, SKColors.Transparent).With(SKBlendMode.DstIn));
    }));

    /// <summary>Driftwood on two long ropes, which hang from the surface.</summary>
    public static Sprite Sign(Vector2 board, float ropes) => Art.Draw(new Picture("kelp-sign", board.X, board.Y + ropes, c =>
    {
        foreach (float x in (ReadOnlySpan<float>)[44, board.X - 44])
        {
            // Reaches 24 below the board's upper edge, where the plank, drawn later, covers the
            // rope's end.
            c.Box(new SKRect(x - 4, 0, x + 4, ropes + 24), 3, Ink.Fill(Ink.Rgb("4a3010")));
            // Strands of 7 at steps of 9 leave 2 of the dark rope between them.
            for (float y = 0; y < ropes + 18; y += 9)
                c.Box(new SKRect(x - 2.5f, y, x + 2.5f, y + 7), 2.5f, Ink.Down(y, y + 7, Ink.Rgb("f8dc9a"), Ink.Rgb("b88a48")));
        }
        c.Translate(0, ropes);
        float w = board.X, h = board.Y;
        using SKPath plank = Shapes.Traced($"M12 8 Q{w / 3} 2 {w / 2} 7 Q{w * 0.8f} 2 {w - 10} 9 L{w - 4} {h * 0.36f} L{w - 13} {h * 0.55f} L{w - 5} {h - 10} Q{w * 0.7f} {h - 3} {w / 2} {h - 8} Q{w / 4} {h - 3} 9 {h - 9} L4 {h * 0.6f} L14 {h * 0.42f} Z");
        c.Draw(plank, Ink.Around(Ink.Rgb("3a1c08"), 7));
        c.Draw(plank, Ink.Down(0, h, Ink.Rgb("e8b070"), Ink.Rgb("b87838"), Ink.Rgb("8a5020")));
        // The grain runs from side to side, so it is clipped to the plank's uneven outline.
        c.Within(plank, () =>
        {
            for (int i = 1; i < 6; i++)
            {
                using SKPath grain = Shapes.Traced($"M0 {h * i / 6} Q{w * 0.3f} {h * i / 6 - 7 + i * 2} {w / 2} {h * i / 6} T{w} {h * i / 6 + 2}");
                c.Draw(grain, Ink.Line(Ink.Rgb("5a3010", 0.35f), 2));
            }
        });
        foreach (float x in (ReadOnlySpan<float>)[44, w - 44])
            c.Disc(x, 17, 5, Ink.Round(x - 1, 15, 6, Ink.Rgb("fff0c0"), Ink.Rgb("a87830")));
    }));

    /// <summary>A riveted rim just within a cell.</summary>
    public static Sprite CellFrame(Vector2 cell, bool isGolden) => Art.Draw(new Picture($"kelp-cell-{isGolden}", cell.X, cell.Y, c =>
    {
        Shades metal = isGolden ? Shades.Of(Tone.Gold) : Shades.Of(Ink.Rgb("b08a48"));
        SKRect box = SKRect.Create(cell.X, cell.Y).Grown(-3);
        c.Box(box, 9, Ink.Line(metal.Edge, 7));
        // Lies on the wider dark line and leaves a rim of it on either side: (7 - 6) / 2 = 0.5 for
        // gold and (7 - 3.5) / 2 = 1.75 for brass.
        c.Box(box, 9, Ink.Line(Ink.Across(0, 0, 0, cell.Y, metal.Shine, metal.Main, metal.Dark), isGolden ? 6 : 3.5f));
        for (int corner = 0; corner < 4; corner++)
            c.Disc(corner % 2 == 0 ? 10 : cell.X - 10, corner < 2 ? 10 : cell.Y - 10, 3, Ink.Fill(metal.Light));
    }));

    /// <summary>Hills with corals below open water. They fade out towards the deep, which the camera crosses on its way.</summary>
    public static Sprite DistantReef() => Art.Draw(new Picture("kelp-distant-reef", 1800, 480, c =>
    {
        Random random = new(31);
        foreach ((float y, float size, string color) in (ReadOnlySpan<(float, float, string)>)[(110, 0.9f, "2a94c8"), (200, 1.3f, "1f84bc")])
        {
            // One reef is 1000 wide, so copies at 0 and 850 overlap by 150 and cover the 1800. As
            // random runs on, their corals differ.
            foreach (float x in (ReadOnlySpan<float>)[0, 850])
            {
                c.Save();
                c.Translate(x, 0);
                DrawReef(c, random, y, size, Ink.Rgb(color));
                c.Restore();
            }
        }
        c.Box(SKRect.Create(1800, 480), 0, Ink.Down(300, 470, SKColors.White, SKColors.White.Fade(0)).With(SKBlendMode.DstIn));
    })
    { Density = 1 });

    static void DrawReef(SKCanvas c, Random random, float y, float size, SKColor color)
    {
        // The same colour in each shade makes the corals plain silhouettes.
        Shades flat = new(color, color, color, color, color);
        using SKPath hills = Shapes.Traced($"M0 {y + 60} Q160 {y - 50} 330 {y + 20} T640 {y} T1000 {y + 40} V700 H0 Z");
        // The outline runs down to 700, below the edge of either picture that uses it, so that no
        // gap shows under the hills.
        c.Draw(hills, Ink.Fill(color));
        // Plants eleven corals 88 apart, each shifted by -20 to 19, in a cycle of fan, tubes and
        // branches. A size of 0.75 gives scales from 0.6 to just under 1.05.
        for (int i = 0; i < 11; i++)
        {
            c.Save();
            c.Translate(60 + i * 88 + random.Next(-20, 20), y + 24);
            c.Scale(size * (0.8f + random.NextSingle() * 0.6f));
            (i % 3 == 0 ? Flora.Fan : i % 3 == 1 ? Flora.Tubes : (Action<SKCanvas, Shades, Random>)Flora.Branches)(c, flat, random);
            c.Restore();
        }
    }

    /// <summary>Bright water under the surface, which fades out towards the deep.</summary>
    public static Sprite Shallows() => Art.Draw(new Picture("kelp-shallows", 16, 256, c =>
        c.Box(SKRect.Create(16, 256), 0, Ink.Down(0, 256, [.. "a0f4f0 4cc8e4 1c98cc 1474b0 106ca0 1c8ca0 3cb0a4 7cd4b0".Split().Select(hex => Ink.Rgb(hex)), Ink.Rgb("7cd4b0", 0)]))));

    /// <summary>A scallop with a jackpot's name on a band.</summary>
    public static Sprite Scallop(string name, Tone tone) => Art.Draw(new Picture($"kelp-scallop-{name}", 136, 112, c =>
    {
        Shades shell = Shades.Of(tone);
        // Outer ribs come first, so that those nearer the middle lie over them. Each step turns by
        // 13 degrees about the hinge at (68, 104), up to 39 on either side.
        foreach (int rib in (ReadOnlySpan<int>)[-3, 3, -2, 2, -1, 1, 0])
        {
            c.Save();
            c.RotateDegrees(rib * 13, 68, 104);
            using SKPath shape = Shapes.Svg("M68,106 L54,24 Q68,-4 82,24 Z");
            c.Draw(shape, Ink.Around(shell.Edge, 3));
            c.Draw(shape, Ink.Down(8, 106, shell.Shine, shell.Main, shell.Dark));
            c.Restore();
        }
        c.Box(new SKRect(8, 60, 128, 98), 14, Ink.Fill(Shades.Of(Tone.Gold).Light));
        // Three units smaller on each side, which leaves the gold as a rim.
        c.Box(new SKRect(11, 63, 125, 95), 11, Ink.Down(63, 95, shell.Dark, shell.Edge));
        using SKPath letters = Lettering.Fit(name, new SKRect(20, 68, 116, 90));
        c.Draw(letters, Ink.Fill(SKColors.White));
    })
    { Density = 3 });

    public static Sprite Won() => Art.Draw(new Picture("kelp-won", 110, 34, c =>
    {
        using SKPath letters = Lettering.Fit("WON!", new SKRect(3, 3, 107, 31));
        c.Draw(letters, Ink.Fill(SKColors.White));
    })
    { Density = 3 });
}
