/*
 * Paints a night of fire with two erupting cones, a lake of lava before them and dark rocks at the
 * sides. Volcano calls the steps from back to front, and later ones cover earlier ones, so their
 * order is the depth of the picture. Cone, Lava and Rock draw on the same canvas and, where they
 * need chance, on the same l.Random, so one more or one fewer draw shifts the random shapes after
 * it.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    internal static void Volcano(Landscape l)
    {
        l.Haze = Ink.Rgb("a83a3c");
        l.Sky(Ink.Rgb("1c0a2c"), Ink.Rgb("5a1638"), Ink.Rgb("c23a2c"), Ink.Rgb("ffa040"));
        l.Clouds(Ink.Rgb("30102c"), 0, 380, 2.8f, 1.2f, 2.6f);
        // Sits at y 240 because the crater of the right cone does, 640 - 400, and is painted first
        // so that the cone stands before its glow.
        l.Light(l.Right, 240, 420, Ink.Rgb("ff8a30"), 0.9f);
        Cone(l, l.Left - 20, 680, 620, 290);
        Cone(l, l.Right, 640, 700, 400);
        l.Ridge(520, 70, Ink.Rgb("5a2030"), 0.35f, 0.8f, 220, Ink.Rgb("ff9a50"));
        Lava(l, 565, 720);
        foreach (float x in (ReadOnlySpan<float>)[0.04f, 0.13f, 0.88f, 0.97f])
            l.Stand(l.Width * x, 740, 190, 0, c => Rock(c, Ink.Rgb("3a1626"), Ink.Rgb("ff8a3c"), l.Random));
        l.Specks(120, Ink.Rgb("ffc04a"), 0.8f, 4.2f, 0, 720, 0.3f);
        l.Vignette(Ink.Rgb("12030f"), 0.75f);
    }

    /// <summary>
    /// The slopes follow wide and high, but the crater rim runs from x - 62 to x + 58 at any width,
    /// so wide has to stay well above 120. The path text uses the invariant culture because a
    /// decimal comma would split a number in SVG.
    /// </summary>
    static void Cone(Landscape l, float x, float foot, float wide, float high)
    {
        SKCanvas c = l.Canvas;
        using SKPath cone = Shapes.Svg(FormattableString.Invariant(
            $"M{x - wide / 2} {foot} Q{x - wide * 0.16f} {foot - high * 0.6f} {x - 62} {foot - high} Q{x - 30} {foot - high + 14} {x} {foot - high + 8} Q{x + 30} {foot - high + 16} {x + 58} {foot - high + 2} Q{x + wide * 0.17f} {foot - high * 0.6f} {x + wide / 2} {foot} Z"));
        SKColor rock = Ink.Rgb("6a2436");
        c.Draw(cone, Ink.Shade(Ink.Across(x - wide / 2, 0, x + wide / 2, 0, rock.Darker(0.2f), rock, rock.Lighter(0.12f), rock.Darker(0.5f))));
        c.Within(cone, () =>
        {
            using SKPaint texture = Ink.Shade(Noise.Tile(0.6f, 1.8f));
            texture.ColorFilter = Colors.Patches(Ink.Rgb("1a000c"), 0.8f, 0.42f);
            c.DrawPaint(texture);
            foreach ((float lean, float size) in (ReadOnlySpan<(float, float)>)[(-70, 15), (-16, 24), (52, 13), (110, 9)])
            {
                using SKPathBuilder stream = new();
                stream.MoveTo(x + lean * 0.35f, foot - high - 6);
                // The sideways shift grows with the square of t, so a stream drops steeply and
                // then spreads with the slope: lean 110 gives 38.5 at the crater and 203.5 at the
                // foot, plus a wobble of up to 9.
                for (float t = 0; t <= 1; t += 0.05f)
                    stream.LineTo(x + lean * (0.35f + 1.5f * t * t) + 9 * MathF.Sin(t * 14 + lean), foot - high + t * high);
                using SKPath path = stream.Detach();
                // One path is stroked three times, from a wide blur to a thin pale core. Size 24
                // gives widths of 36, 19.2 and 8.64.
                c.Draw(path, Ink.Line(Ink.Rgb("ff5a1c"), size * 1.5f).Soft(7));
                c.Draw(path, Ink.Line(Ink.Rgb("ff7a20"), size * 0.8f));
                c.Draw(path, Ink.Line(Ink.Rgb("ffe880"), size * 0.36f));
            }
        });
        l.Light(x, foot - high, 230, Ink.Rgb("ffc060"), 1);
        for (int i = 0; i < 60; i++)
        {
            // Canvas y grows downward, so -90 points straight up. The sparks fan out from -136 to
            // -45 degrees, 30 to 219 away from the crater.
            float angle = -90 + l.Random.Next(-46, 46), far = 30 + l.Random.Next(190);
            c.Disc(x + far * MathF.Cos(angle * MathF.PI / 180), foot - high + 8 + far * MathF.Sin(angle * MathF.PI / 180), 1.5f + 5 * l.Random.NextSingle(), Ink.Fill(Ink.Rgb(l.Random.Next(2) == 0 ? "ffe27a" : "ff8a2c")));
        }
    }

    static void Lava(Landscape l, float top, float bottom)
    {
        SKCanvas c = l.Canvas;
        c.Box(new SKRect(0, top + 30, l.Width, bottom), 0, Ink.Down(top, bottom, Ink.Rgb("ffb03c"), Ink.Rgb("ff6a1c"), Ink.Rgb("b01c1c")));
        l.Clouds(Ink.Rgb("5a0c1c"), top + 20, bottom + 60, 1.4f, 1.7f, 3.4f);
        l.Clouds(Ink.Rgb("ffe890"), top + 20, bottom + 60, 0.9f, 0.9f, 3.4f, SKBlendMode.Screen);
    }

    static void Rock(SKCanvas c, SKColor stone, SKColor light, Random random)
    {
        SKPoint[] top = [new(-46, -30), new(-26, -78), new(-4, -104), new(16, -70), new(40, -44), new(58, 20), new(-60, 20)];
        // Moves the five upper points in place and leaves the two at y 20, so the base stays
        // level. The polygons below read this array and have to be built afterwards.
        for (int i = 0; i < 5; i++)
            top[i].Offset(random.Next(-7, 7), random.Next(-9, 9));
        using SKPath all = Treasures.Polygon(top), bright = Treasures.Polygon([top[0], top[1], top[2], new(-8, -30), new(-16, 20), top[6]]);
        c.Draw(all, Ink.Line(stone.Darker(0.6f), 3));
        c.Draw(all, Ink.Down(-104, 20, stone.Darker(0.15f), stone.Darker(0.5f)));
        c.Draw(bright, Ink.Down(-104, 20, stone.Lighter(0.28f), stone));
        using SKPath rim = Treasures.Polygon([top[0], top[1], top[2], top[3], top[4]]);
        c.Within(all, () => c.Draw(all, Ink.Line(light.Fade(0.65f), 4).Soft(2)));
    }
}
