/*
 * Builds four cabinets of hulls, levers, feathers and glowing tubes, one of which Draw chooses by
 * the theme's shape. They paint from back to front, so hinges, pipes and the lever come before the
 * body that hides their inner ends. Solid disposes the path it is given, which is why Hull makes a
 * new one for each call.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Cabinets of metal and light.</summary>
partial class CabinetPainter
{
    void Porthole()
    {
        BothSides(() =>
        {
            foreach (float y in (ReadOnlySpan<float>)[height * 0.2f, height * 0.8f])
                Column(edge + 78, 16, y - 30, y + 30, gold);
        });
        Solid(Hull(0), metal);
        Solid(Hull(26), main);
        using SKPath seam = Hull(13);
        using SKPathMeasure measure = new(seam, true);
        // Rounds down, then spreads the rivets over the whole length, so the ring closes evenly: a
        // length of 2000 gives 43 rivets, about 46.5 apart.
        int rivets = (int)(measure.Length / 46);
        for (int i = 0; i < rivets; i++)
            if (measure.GetPosition(i * measure.Length / rivets) is var at)
                Ball(at.X, at.Y, 4.6f, metal);
        Moulding(metal, 15);

        // A frame that bulges on all four sides.
        SKPath Hull(float inset)
        {
            float x = edge + 50 - inset * 0.8f, top = -52 + inset * 0.8f, bottom = height + 44 - inset * 0.8f;
            // These are control points, and the curve gets only halfway to them: with no inset the
            // sides reach edge + 90 and the top -121, within Beside and Above.
            float belly = edge + 130 - inset * 1.2f, dome = -190 + inset * 1.2f;
            using SKPath hull = Shapes.Traced(
                $"M{-x} {top} Q0 {dome} {x} {top} Q{belly} {height / 2} {x} {bottom} Q0 {bottom + 16} {-x} {bottom} Q{-belly} {height / 2} {-x} {top} Z");
            return Shapes.Softened(hull, 40 - inset);
        }
    }

    void Drums()
    {
        float x = edge + 54, pivot = height * 0.55f;
        // The lever is on the right only, so it stays out of BothSides. Its knob reaches edge +
        // 110 with its outline, just within Beside.
        Solid($"M{x} {pivot - 8} H{x + 28} V{pivot - 150} H{x + 40} V{pivot + 12} H{x} Z", Shades.Of(Tone.White), true);
        Column(x + 6, 14, pivot - 36, pivot + 40, metal);
        Ball(x + 34, pivot - 160, 20, Shades.Of(Tone.Red));
        // Ends at foot + 14, where CoinTray starts its own body; the two must change together.
        Solid($"M{-x} {foot + 14} V-50 Q{-x} -126 {-x + 120} -126 H{x - 120} Q{x} -126 {x} -50 V{foot + 14} Z", metal);
        Solid($"M{12 - x} {foot + 14} V-48 Q{12 - x} -114 {124 - x} -114 H{x - 124} Q{x - 12} -114 {x - 12} -48 V{foot + 14} Z", main, false, () =>
        {
            // The outermost rays leave the body at the top and are clipped by it.
            for (int ray = -12; ray <= 12; ray++)
                Stroke($"M{ray * x / 40} 10 L{ray * x / 9} -130", accent.Light.Fade(0.22f), 12);
        });
        Moulding(metal, 18);
    }

    void Wings()
    {
        const int Feathers = 9;
        float span = edge + 100;
        BothSides(() =>
        {
            // The outer pipes are shorter and come first, so that the inner ones overlap them.
            for (int step = 2; step >= 0; step--)
                Column(edge + 26 + step * 18, 14, 20 + step * height * 0.24f, foot, step == 1 ? main : metal);
        });
        Frame();
        BothSides(() =>
        {
            // The widest layer comes first, as each later one is shorter and would vanish beneath
            // it.
            foreach ((float share, Shades s) in (ReadOnlySpan<(float, Shades)>)[(1, metal), (0.8f, main), (0.6f, gold)])
                for (int i = Feathers - 1; i >= 0; i--)
                {
                    // From the longest feather on top to the shortest, which lies on the frame.
                    float x = span * share * (1 - i * 0.035f), y = -120 + i * 11 + (1 - share) * 26;
                    Solid($"M0 -64 Q{x * 0.6f} {y + 6} {x} {y} Q{x - 12} {y + 22} {x * 0.7f} {y + 24} L0 -30 Z", s);
                }
        });
        // Covers the roots of both wings, which meet between -64 and -30.
        Ball(0, -70, 46, accent);
    }

    void Open()
    {
        foreach (float y in (ReadOnlySpan<float>)[-9, height + 9])
        {
            Solid($"M{-edge - 70} {y} L{-edge} {y - 10} H{edge} L{edge + 70} {y} L{edge} {y + 10} H{-edge} Z", metal);
            Stroke($"M{-edge} {y} H{edge}", SKColors.White, 3);
        }
        BothSides(() =>
        {
            // Tubes further out start 46 lower and end 46 higher, and bulge more.
            for (int i = 0; i < 3; i++)
            {
                float x = edge + 8 + i * 16, end = 20 + i * 46;
                Tube($"M{x} {end} Q{x + 14 + i * 12} {height / 2} {x} {height - end}", i == 1 ? main.Light : accent.Light);
                Tube($"M{edge * 0.5f} {-36 - i * 20} H{edge + 10 - i * 44}", i == 1 ? main.Light : accent.Light);
            }
        });

        void Tube(FormattableString line, SKColor color)
        {
            using SKPath path = Shapes.Traced(line);
            // The wide soft line must lie under the thin pale one, which makes the tube's bright
            // core.
            c.Draw(path, Ink.Line(color, 11).Soft(5));
            c.Draw(path, Ink.Line(color.Lighter(0.7f), 3.4f));
        }
    }
}
