/*
 * Draws the pictures that the trail needs beyond the common ones. Each method hands Art.Draw a
 * Picture made of a name, a size and a drawing routine. The name contains every argument that
 * changes the drawing, so that two versions never share one; a new parameter belongs in it too.
 * Within a routine the order is from back to front, as later strokes cover earlier ones.
 */
namespace Pelmora.Content.S1047;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Diamond Trail has: its mine, the rails through it, and what stands along them.</summary>
static class Art1047
{
    static readonly Tone[] wedgeTones = [Tone.Blue, Tone.Purple, Tone.Teal, Tone.Pink];

    /// <summary>The reels in small, with a stage's sticky wilds lit.</summary>
    public static Sprite Pattern(int stage) => Art.Draw(new Picture($"wildpattern-{stage}", 220, 180, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        c.Box(SKRect.Create(220, 180), 16, Ink.Down(0, 180, gold.Shine, gold.Main, gold.Dark));
        c.Box(new SKRect(6, 6, 214, 174), 11, Ink.Fill(Ink.Night));
        // Twenty cells, five to a row, 40 apart and 36 wide. Cell 7 is column 2, row 1, so its box
        // starts at 92, 52. The last box ends at 208, 168, which leaves 6 to the inner frame.
        for (int cell = 0; cell < 20; cell++)
        {
            SKRect box = SKRect.Create(12 + cell % 5 * 40, 12 + cell / 5 * 40, 36, 36);
            // Bit n of the mask stands for cell n, and the shift is done before the &. A mask of
            // binary 101 lights cells 0 and 2.
            bool isWild = (Trail1047.WildsOf(stage) >> cell & 1) != 0;
            c.Box(box, 6, isWild ? Ink.Down(box.Top, box.Bottom, gold.Shine, gold.Main) : Ink.Fill(Ink.Rgb("28408a")));
            if (!isWild)
                continue;
            using SKPath letter = Lettering.Fit("W", box.Grown(-6));
            c.Draw(letter, Ink.Fill(gold.Edge));
        }
    }));

    public static Sprite SmallWheel(bool isGolden) => Art.Draw(new Picture($"trailwheel-{isGolden}", 96, 96, c =>
    {
        Shades rim = Shades.Of(isGolden ? Tone.Gold : Tone.White);
        c.Disc(48, 48, 47, Ink.Fill(Ink.Night));
        c.Disc(48, 48, 45, Ink.Down(0, 96, rim.Shine, rim.Main, rim.Dark));
        for (int i = 0; i < Sheet1047.Wedges; i++)
        {
            // A golden wheel alternates two tones, a plain one goes through the four of
            // wedgeTones. Wedge 5 is gold on the first and purple on the second.
            Shades paint = Shades.Of(isGolden ? i % 2 == 0 ? Tone.Red : Tone.Gold : wedgeTones[i % wedgeTones.Length]);
            using SKPath wedge = Shapes.Svg("M48,48 V9 A39,39 0 0 1 75.6,20.4 Z");
            c.Draw(wedge, Ink.Round(48, 48, 40, paint.Dark, paint.Light));
            // The path stays the same and the canvas turns. The path spans 45 degrees, so it takes
            // eight wedges to close the ring. After the last one the turns add up to 360, so the
            // hub and the gem are drawn upright without restoring the canvas.
            c.RotateDegrees(360f / Sheet1047.Wedges, 48, 48);
        }
        c.Disc(48, 48, 22, Ink.Line(rim.Light, 2.5f));
        Things.Picture(c, "gem-stone", SKRect.Create(34, 35, 28, 28));
    }));

    public static Sprite Spins(string words, Tone tone) => Art.Draw(new Picture($"trailspins-{words}-{tone}", 64, 64, c =>
    {
        Shades face = Shades.Of(tone);
        // Only the exact text "+1" gets the singular below it.
        foreach ((string line, SKRect box) in new[] { (words, new SKRect(7, 5, 57, 39)), (words == "+1" ? "SPIN" : "SPINS", new SKRect(10, 44, 54, 58)) })
        {
            using SKPath letters = Lettering.Fit(line, box);
            // The outline grows with its box: 34 high gives 8.5, and 14 high gives 3.5.
            c.Draw(letters, Ink.Around(Ink.Night, box.Height * 0.25f));
            c.Draw(letters, Ink.Down(box.Top, box.Bottom, face.Shine, face.Light));
        }
    })
    { Density = 3 });

    /// <summary>A mine cart full of diamonds.</summary>
    public static Sprite Cart() => Art.Draw(new Picture("minecart", 110, 100, c =>
    {
        Shades body = Shades.Of(Tone.Coral), iron = Shades.Of(Tone.Grey);
        // The gems come before the tub, which hides their lower parts: they reach down to 62,
        // while the rim begins at 39.
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(10, 16), (56, 14), (31, 2)])
            Things.Picture(c, "gem-stone", SKRect.Create(x, y, 46, 46));
        using SKPath tub = Shapes.Svg("M8,44 H102 L92,84 H18 Z");
        c.Draw(tub, Ink.Around(body.Edge, 5));
        c.Draw(tub, Ink.Down(44, 84, body.Light, body.Main, body.Dark));
        c.Box(new SKRect(3, 39, 107, 50), 4, Ink.Down(39, 50, iron.Shine, iron.Dark));
        foreach (float x in (ReadOnlySpan<float>)[32, 78])
        {
            c.Disc(x, 86, 13, Ink.Fill(iron.Edge));
            c.Disc(x, 86, 9, Ink.Round(x, 86, 10, iron.Shine, iron.Main));
        }
    }));

    /// <summary>From one step to the next, on a trestle. The picture's middle lies halfway between them, on the level of 0.</summary>
    public static Sprite Rails(float width, float from, float to) => Art.Draw(new Picture($"rails-{width}-{from}-{to}", width, 440, c =>
    {
        Shades wood = Shades.Of(Ink.Rgb("8a5630"));
        // Levels grow upwards but the picture's y grows downwards, hence 220, the middle of 440,
        // minus the level. Level -150 becomes y 370. Levels beyond 220 either way would leave the
        // picture.
        Vector2 left = new(0, 220 - from), right = new(width, 220 - to);
        // Posts stand at 0.125, 0.375, 0.625 and 0.875 of the width. The half gaps at both ends
        // keep the spacing even where one picture meets the next.
        for (float share = 0.125f; share < 1; share += 0.25f)
        {
            Vector2 top = Vector2.Lerp(left, right, share);
            c.Box(new SKRect(top.X - 5, top.Y, top.X + 5, 440), 0, Ink.Down(top.Y, 440, wood.Main, wood.Edge));
            c.Box(SKRect.Create(top.X - 14, top.Y + 2, 28, 11), 3, Ink.Fill(wood.Light));
        }
        using SKPath rail = Shapes.Traced($"M0,{left.Y} L{width},{right.Y}");
        c.Draw(rail, Ink.Line(Ink.Night, 10));
        c.Draw(rail, Ink.Line(Ink.Rgb("c8dcf4"), 5));
    }));

    /// <summary>A cluster of crystals, such as crowns the end of a stage.</summary>
    public static Sprite Crystals(Tone tone) => Art.Draw(new Picture($"crystals-{tone}", 280, 240, c =>
    {
        Shades stone = Shades.Of(tone);
        // Pairs of tilt and height. The upright one comes last, so that it stands in front of the
        // leaning ones.
        foreach ((float tilt, float height) in (ReadOnlySpan<(float, float)>)[(-52, 140), (50, 146), (-26, 200), (27, 190), (0, 226)])
        {
            // Each crystal is drawn up from a common foot at 140, 232. Save and Restore keep its
            // tilt from adding to the next one's. The tallest, at 226, ends 6 below the upper
            // edge.
            c.Save();
            c.Translate(140, 232);
            c.RotateDegrees(tilt);
            using SKPath shape = Shapes.Traced($"M-14,0 L-30,{44 - height} L0,{-height} L30,{44 - height} L14,0 Z"), facet = Shapes.Traced($"M-14,0 L-30,{44 - height} L0,{-height} L0,0 Z");
            c.Draw(shape, Ink.Around(stone.Edge, 5));
            c.Draw(shape, Ink.Down(-height, 0, stone.Light, stone.Main, stone.Dark));
            // The facet covers the left half of the crystal and lightens it.
            c.Draw(facet, Ink.Fill(SKColors.White.Fade(0.3f)));
            c.Restore();
        }
    }));
}
