/*
 * Builds five cabinets that look like buildings, out of shaded outlines laid over one another.
 * Draw picks one by the theme's shape, once it has clipped the window's opening out of the canvas,
 * so a wall or beam may run straight across and still leave the reels free. The order of calls is
 * the order of depth: a later part hides the joints and cut ends of an earlier one. What goes
 * through BothSides is written for the right half and runs twice, the second time mirrored.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Cabinets like buildings.</summary>
partial class CabinetPainter
{
    void Temple()
    {
        float x = edge + 40, eaves = edge + 84;
        Beam(eaves, height + 4, foot + 14, metal);
        Moulding(gold);
        BothSides(() =>
        {
            Column(x, 25, 0, height, metal, () =>
            {
                for (int flute = -2; flute <= 2; flute++)
                    Stroke($"M{x + flute * 9.5f} 28 V{height - 26}", metal.Edge.Fade(0.3f), 3);
            });
            Column(x, 33, height - 16, height + 6, gold);
            Column(x, 32, -12, 14, gold);
            Ball(x - 26, 8, 11, gold);
            Ball(x + 26, 8, 11, gold);
        });
        Solid($"M{-eaves - 10} -42 L0 -128 L{eaves + 10} -42 Z", metal);
        Solid($"M{-eaves + 70} -48 L0 -114 L{eaves - 70} -48 Z", main);
        Beam(eaves, -42, -10, metal, () =>
        {
            // One turn of the key pattern is as wide as the step, 24, so its base line runs into
            // the next turn. The beam clips what sticks out at the end.
            for (float at = -eaves + 8; at < eaves; at += 24)
                Stroke($"M{at} -17 v-17 h15 v11 h-8 v-5 M{at} -17 h24", main.Main, 2.6f);
        });
    }

    void Arch()
    {
        float x = edge + 50, span = edge + 30;
        Solid($"M{-span} 0 V-34 C{-span} -118 {-span * 0.3f} -92 0 -130 C{span * 0.3f} -92 {span} -118 {span} -34 V0 Z", metal);
        Solid($"M{14 - span} 0 V-32 C{14 - span} -102 {-span * 0.3f} -78 0 -114 C{span * 0.3f} -78 {span - 14} -102 {span - 14} -32 V0 Z", main, false, () =>
        {
            // A line travels 130 to the right on its way, so the first must start 130 left of the
            // arch, or the left corner would stay bare.
            for (float at = -span - 130; at < span; at += 30)
                Stroke($"M{at} 0 l130 -130 M{at} -130 l130 130", accent.Light.Fade(0.45f), 1.8f);
        });
        Frame();
        BothSides(() =>
        {
            Column(x, 17, -20, foot, metal, () =>
            {
                // Stripes rise by 20 from left to right, so the loop runs past the foot to fill
                // the lower right corner too.
                for (float y = -20; y < foot + 30; y += 30)
                    Stroke($"M{x - 20} {y} l40 -20", main.Main.Fade(0.85f), 8);
            });
            Solid($"M{x - 18} -24 C{x - 56} -62 {x - 10} -78 {x} -112 C{x + 10} -78 {x + 56} -62 {x + 18} -24 Z", accent, true);
            Column(x, 25, -28, -12, gold);
            Column(x, 25, height, foot, gold);
            Ball(x, -114, 5, gold);
        });
    }

    void Pagoda()
    {
        Shades red = Shades.Of(Tone.Red);
        float x = edge + 36, eaves = edge + 104, ridge = edge - 30;
        Beam(edge + 70, height + 4, foot + 10, metal);
        Beam(edge + 66, -40, -4, red);
        Moulding(gold);
        BothSides(() =>
        {
            Column(x, 21, -30, height + 6, red);
            foreach (float y in (ReadOnlySpan<float>)[6, height / 2, height - 14])
                Column(x, 24, y, y + 14, gold);
            Stroke($"M{eaves - 20} -50 V10", gold.Main, 2.5f);
            // The lantern's middle is eaves - 52 + 32 = eaves - 20, just where its cord hangs:
            // move both together.
            Things.Picture(c, "red-paper-lantern", SKRect.Create(eaves - 52, -16, 64, 64));
        });
        Solid($"M{-eaves} -84 Q{-ridge - 40} -56 {-ridge} -114 H{ridge} Q{ridge + 40} -56 {eaves} -84 Q{eaves - 14} -34 {edge} -32 H{-edge} Q{14 - eaves} -34 {-eaves} -84 Z",
            metal, false, () =>
            {
                for (float at = -eaves; at < eaves; at += 20)
                    Stroke($"M{at * 0.8f} -116 Q{at * 0.84f} -60 {at} -30", metal.Edge.Fade(0.5f), 3.4f);
            });
        // Each half starts 1 beyond the middle, so the two overlap there and leave no gap.
        BothSides(() => Solid($"M-1 -120 H{ridge - 10} Q{ridge + 12} -120 {ridge + 18} -130 Q{ridge + 22} -106 {ridge} -106 H-1 Z", gold));
        for (float at = -edge; at <= edge; at += edge / 16)
            Ball(at, -32, 5, gold);
    }

    void Towers()
    {
        float x = edge + 48;
        // Merlons stand at 33, 99, 165 and so on to either side, so the gap across the middle is
        // 66 like the others. The wall, drawn next, covers their feet.
        for (float at = 0; at < edge; at += 66)
            foreach (float side in (ReadOnlySpan<float>)[-1, 1])
                Solid(Shapes.Rounded(SKRect.Create(side * (at + 33) - 20, -112, 40, 50), 3), metal);
        SKRect wall = new(-edge - 20, -84, edge + 20, foot + 6);
        Solid(Shapes.Rounded(wall, 4), metal, false, () => Bricks(wall, 52, 24, metal));
        Moulding(gold, 9);
        BothSides(() =>
        {
            Column(x, 36, -20, foot + 6, metal, () => Bricks(new SKRect(x - 36, -20, x + 36, foot + 6), 30, 24, metal));
            // Comes before the tower's crown, whose top at -40 hides the roof's lower edge at -38.
            Solid($"M{x - 50} -38 Q{x - 16} -70 {x} -126 Q{x + 16} -70 {x + 50} -38 Z", main, true);
            Column(x, 44, -40, -10, metal, () => Bricks(new SKRect(x - 44, -40, x + 44, -10), 18, 30, metal));
            Solid($"M{x - 10} 66 V38 Q{x} 16 {x + 10} 38 V66 Z", gold);
        });
    }

    void Awning()
    {
        const float Stripe = 58;
        Shades white = Shades.Of(Tone.White);
        float x = edge + 44;
        // Rounds to whole stripes, then stretches them to fit: an edge of 400 gives 484 / 58, so 8
        // stripes of 60.5 on each side.
        int stripes = (int)MathF.Round((edge + 84) / Stripe);
        float each = (edge + 84) / stripes;
        Frame();
        BothSides(() =>
        {
            Column(x, 13, -40, foot, white, () =>
            {
                for (float y = -40; y < foot + 30; y += 38)
                    Stroke($"M{x - 16} {y} l32 -26", main.Main, 14);
            });
            Ball(x, foot - 14, 20, gold);
        });
        // Not mirrored, as the colours must alternate across the middle too: stripe -1 is white,
        // since -1 % 2 is -1, and stripe 0 is coloured.
        for (int i = -stripes; i < stripes; i++)
        {
            float from = i * each, to = from + each;
            Solid($"M{from * 0.78f} -118 H{to * 0.78f} Q{to * 0.95f} -96 {to} -52 V-38 A{each / 2} 26 0 0 1 {from} -38 V-52 Q{from * 0.95f} -96 {from * 0.78f} -118 Z",
                i % 2 == 0 ? main : white with { Edge = main.Edge });
        }
        Beam((edge + 84) * 0.8f, -126, -114, gold);
    }
}
