/*
 * Paints sea plants and a boulder straight onto a canvas as stacked vector shapes, coloured from
 * the tones of one Shades. Each public method is an entry of its own and keeps nothing between
 * calls. Its variety comes from the caller's Random, so one more draw shifts the numbers that
 * later code gets. Up is negative y. Outlines go down first, and later fills or narrower strokes
 * cover their middle, so swapping the layers would bury the colour.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>What grows on the sea floor. Each stands on the point 0, 0 and is about 100 units high.</summary>
static class Flora
{
    readonly record struct Twig(SKPoint From, SKPoint To, float Width);

    /// <summary>
    /// Collects the whole plant before painting, because each layer has to cross all twigs before
    /// the next begins. Painted twig by twig, a child's dark outline would cut across its parent.
    /// </summary>
    public static void Branches(SKCanvas c, Shades s, Random random)
    {
        List<Twig> twigs = [];
        Grow(new(0, 4), -90, 26, 11, 0);
        foreach (Twig twig in twigs)
            c.DrawLine(twig.From, twig.To, s.Edge, twig.Width + 3.4f);
        foreach (Twig twig in twigs)
            c.DrawLine(twig.From, twig.To, Ink.Mix(s.Dark, s.Main, Math.Clamp(-twig.From.Y / 70, 0, 1)), twig.Width);
        foreach (Twig twig in twigs)
            c.DrawLine(new(twig.From.X - twig.Width * 0.2f, twig.From.Y - 1), new(twig.To.X - twig.Width * 0.2f, twig.To.Y - 1),
                Ink.Mix(s.Main, s.Light, Math.Clamp(-twig.To.Y / 90, 0.1f, 1)), twig.Width * 0.42f);
        // Widths by depth run 11, 7.7, 5.4, 3.8 and 2.6, so the limit of 4.5 picks the last two
        // generations and puts a bright dot on their ends.
        foreach (Twig twig in twigs.Where(t => t.Width < 4.5f))
            c.Disc(twig.To.X, twig.To.Y, twig.Width * 0.62f, Ink.Fill(s.Shine));

        void Grow(SKPoint from, float angle, float length, float width, int depth)
        {
            SKPoint to = new(from.X + length * MathF.Cos(angle * MathF.PI / 180), from.Y + length * MathF.Sin(angle * MathF.PI / 180));
            twigs.Add(new Twig(from, to, width));
            if (depth >= 4)
                return;
            int count = depth == 0 ? 3 : 2;
            // Subtracting (count - 1) / 2 centres the children on the parent's angle: three go to
            // -42, 0 and 42 degrees, two to -19 and 19. Jitter then adds -13 to 12, as the upper
            // bound of Next is excluded.
            for (int i = 0; i < count; i++)
                Grow(to, angle + (i - (count - 1) / 2f) * (depth == 0 ? 42 : 38) + random.Next(-13, 13), length * (0.72f + 0.2f * random.NextSingle()), width * 0.7f, depth + 1);
        }
    }

    public static void Tubes(SKCanvas c, Shades s, Random random)
    {
        for (int i = 0; i < 6; i++)
        {
            // Before jitter, x runs 0, 9, -18, 27, -36, 45 while the height falls from 88 to 33.
            // The tall middle tube is painted first and the short outer ones stand in front of it.
            float x = (i % 2 == 0 ? -1 : 1) * i * 9 + random.Next(-3, 3), high = 88 - i * 11 + random.Next(-8, 8), wide = 10 + random.Next(0, 4);
            c.Save();
            // Turns around the shared foot at 0, 0, so a tube leans outwards by its distance:
            // about 16 degrees at x 45.
            c.RotateDegrees(x * 0.35f);
            SKRect tube = new(x - wide, -high, x + wide, 12);
            c.Box(tube.Grown(1.8f), wide, Ink.Fill(s.Edge));
            c.Box(tube, wide, Ink.Shade(Ink.Across(tube.Left, 0, tube.Right, 0, s.Main, s.Light, s.Main, s.Dark)));
            c.Box(tube, wide, Ink.Down(tube.Top, 0, s.Light.Fade(0.4f), s.Dark.Fade(0.6f)));
            c.Oval(x, -high + 5, wide, 6, Ink.Fill(s.Shine));
            c.Oval(x, -high + 5.6f, wide * 0.7f, 3.8f, Ink.Fill(s.Edge));
            c.Restore();
        }
    }

    public static void Boulder(SKCanvas c, Shades s, Random random)
    {
        using SKPath dome = Shapes.Svg("M-52 8 Q-58 -34 -26 -50 Q4 -64 34 -46 Q60 -28 52 8 Z");
        c.Draw(dome, Ink.Line(s.Edge, 4));
        c.Draw(dome, Ink.Round(-14, -40, 84, s.Light, s.Main, s.Dark));
        // The layer lines run from -60 to 60, past the dome's sides at about 54, and the clip
        // trims them. Their x * x term sinks the ends by up to 21.6 units, which makes the face
        // look round.
        c.Within(dome, () =>
        {
            for (int i = 0; i < 13; i++)
            {
                float y = -58 + i * 6, phase = random.NextSingle() * 6;
                using SKPathBuilder line = new();
                line.MoveTo(-60, y);
                for (float x = -56; x <= 60; x += 4)
                    line.LineTo(x, y + 3.4f * MathF.Sin(x * 0.33f + phase) + x * x * 0.006f);
                using SKPath path = line.Detach();
                c.Draw(path, Ink.Line(s.Dark.Fade(0.6f), 2.2f));
                // Lifts the light line just above the dark one. No Save guards this shift, so the
                // opposite Translate below must match it or the later lines would creep upwards.
                c.Translate(0, -1.6f);
                c.Draw(path, Ink.Line(s.Shine.Fade(0.35f), 1));
                c.Translate(0, 1.6f);
            }
        });
    }

    public static void Fan(SKCanvas c, Shades s, Random random)
    {
        using SKPathBuilder all = new();
        for (int i = -7; i <= 7; i++)
        {
            // Ribs spread 66.5 degrees to each side of straight up, and shorten from 92 to about
            // 74 at the sides.
            float angle = (i * 9.5f - 90) * MathF.PI / 180, length = 92 - Math.Abs(i) * 2.6f + random.Next(-5, 5);
            all.MoveTo(0, 2);
            all.QuadTo(length * 0.5f * MathF.Cos(angle) * 0.7f, length * 0.55f * MathF.Sin(angle), length * MathF.Cos(angle), length * MathF.Sin(angle));
        }
        for (int ring = 3; ring < 9; ring++)
            all.AddArc(new SKRect(-ring * 10, -ring * 10, ring * 10, ring * 10), -90 - 62, 124);
        using SKPath net = all.Detach();
        // Ribs and rings are one path, so each stroke treats their crossings as a single shape.
        // The half-clear edge colour does not darken where lines meet.
        c.Draw(net, Ink.Line(s.Edge.Fade(0.8f), 5));
        c.Draw(net, Ink.Line(s.Main, 3));
        c.Draw(net, Ink.Line(s.Light.Fade(0.8f), 1));
        c.Box(new SKRect(-4, -14, 4, 10), 4, Ink.Fill(s.Dark));
    }

    /// <param name="height">Kelp can reach up through the whole picture.</param>
    public static void Kelp(SKCanvas c, Shades s, Random random, float height = 100)
    {
        float phase = random.NextSingle() * 6, sway = height * 0.05f;
        // Subtracting the value at y 0 keeps the foot at x 0 whatever the phase. The height is a
        // divisor here and must be above zero.
        float X(float y) => sway * MathF.Sin(y / height * 5 + phase) - sway * MathF.Sin(phase);
        using SKPathBuilder stem = new();
        stem.MoveTo(0, 6);
        for (float y = 0; y <= height; y += 6)
            stem.LineTo(X(y), -y);
        using SKPath line = stem.Detach();
        c.Draw(line, Ink.Line(s.Edge, 5));
        using SKPath leaf = Shapes.Svg("M0 0 Q12 -12 34 -9 Q46 -6 54 2 Q38 4 26 8 Q10 11 0 0 Z");
        int side = 1;
        for (float y = 14; y < height; y += 15, side = -side)
        {
            float size = 0.95f - y / height * 0.45f;
            c.Save();
            c.Translate(X(y), -y);
            // A negative side mirrors the leaf to the other side of the stem; size falls from
            // about 0.95 near the foot towards 0.5 at the top.
            c.Scale(side * size, size);
            c.RotateDegrees(-28 + random.Next(-14, 14));
            c.Draw(leaf, Ink.Line(s.Edge, 2.6f));
            c.Draw(leaf, Ink.Shade(Ink.Across(0, 0, 54, 0, s.Dark, s.Main, s.Light)));
            c.Restore();
        }
        // Drawn after the leaves, so that it covers their roots and joins them to the stem.
        c.Draw(line, Ink.Line(s.Main, 2.6f));
    }

    public static void Grass(SKCanvas c, Shades s, Random random)
    {
        for (int i = 0; i < 11; i++)
        {
            // Invariant formatting below keeps a point as the decimal mark; a comma from the
            // user's culture would be read as a separator in the path.
            float x = random.Next(-26, 26), lean = random.Next(-30, 30), high = 55 + random.Next(0, 45);
            using SKPath blade = Shapes.Svg(FormattableString.Invariant($"M{x - 4} 6 Q{x + lean * 0.1f - 3} {-high * 0.6f} {x + lean} {-high} Q{x + lean * 0.3f + 4} {-high * 0.5f} {x + 5} 6 Z"));
            c.Draw(blade, Ink.Line(s.Edge.Fade(0.7f), 1.6f));
            c.Draw(blade, Ink.Down(-high, 0, s.Light, s.Main, s.Dark));
        }
    }

    static void DrawLine(this SKCanvas c, SKPoint from, SKPoint to, SKColor color, float width)
    {
        using SKPaint paint = Ink.Line(color, width);
        c.DrawLine(from, to, paint);
    }
}
