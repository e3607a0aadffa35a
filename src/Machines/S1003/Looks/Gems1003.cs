/*
 * Paints three cut gems from lists of corners. Each public method hands its outline and tone to
 * Draw, which lays a gold rim, then rings of facets, then the flat top with its reflections. Facet
 * shades each piece by the direction in which it lies from the middle, so the painting has to stay
 * centred on the origin. Corners have to run clockwise, one after the other, because facets are
 * built between neighbours.
 */
namespace Pelmora.Content.S1003;

using SkiaSharp;

/// <summary>The jackpots' gems, each with a cut of its own, so that they are told apart without their colours too.</summary>
static class Gems1003
{
    /// <summary>How far the flat top reaches, and where the facets break before it.</summary>
    const float Top = 0.5f, Break = 0.77f;

    /// <summary>
    /// Y grows downwards, so this points up and slightly left. Its length is about 1, which lets
    /// the shading use it as a direction.
    /// </summary>
    static readonly SKPoint light = new(-0.5f, -0.87f);

    /// <summary>
    /// The half step puts the first corner at 18 degrees from the top and the last at 342, so the
    /// gem has a level edge above instead of a point.
    /// </summary>
    static readonly SKPoint[] round =
    [
        .. Enumerable.Range(0, 10).Select(i => (i + 0.5f) * MathF.PI / 5).Select(angle => new SKPoint(56 * MathF.Sin(angle), -56 * MathF.Cos(angle))),
    ];
    static readonly SKPoint[] pointed = [new(0, -62), new(33, -40), new(52, 0), new(33, 40), new(0, 62), new(-33, 40), new(-52, 0), new(-33, -40)];
    static readonly SKPoint[] stepped = [new(-28, -57), new(28, -57), new(50, -35), new(50, 35), new(28, 57), new(-28, 57), new(-50, 35), new(-50, -35)];

    public static void DrawRuby(SKCanvas c) => Draw(c, round, Tone.Red, false);

    public static void DrawSapphire(SKCanvas c) => Draw(c, pointed, Tone.Blue, false);

    public static void DrawEmerald(SKCanvas c) => Draw(c, stepped, Tone.Green, true);

    /// <summary>On a square of 100, from its middle.</summary>
    static void Draw(SKCanvas c, SKPoint[] corners, Tone tone, bool hasSteps)
    {
        Shades stone = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        int count = corners.Length;
        // A stepped cut keeps its inner corners in line with the outer ones. The other cuts put
        // them behind the middle of each edge, at 0.85 of the way out, which makes triangles and
        // kites.
        SKPoint[] middle = [.. corners.Select((corner, i) => hasSteps ? Part(corner, Break) : Part(Between(corner, Next(corners, i)), Break + 0.08f))];
        // Without steps, top[i] lies in line with corner i + 1, not corner i; the facets below
        // count on that shift.
        SKPoint[] top = [.. corners.Select((corner, i) => hasSteps ? Part(corner, Top) : Part(Next(corners, i), Top))];
        c.Translate(50, 50);
        c.Scale(0.93f);
        using SKPath outline = Treasures.Polygon(corners);
        // Painted from back to front: glow, dark rim, a narrower gold band over it, then the
        // stone's edge. The facets come later and cover what reaches inside the outline.
        c.Disc(0, 0, 66, Ink.Round(0, 0, 66, stone.Light.Fade(0.9f), stone.Main.Fade(0.5f), stone.Main.Fade(0)));
        c.Draw(outline, Ink.Around(gold.Edge, 13));
        c.Draw(outline, Ink.Line(Ink.Across(0, -60, 0, 60, gold.Shine, gold.Light, gold.Main, gold.Dark), 9));
        c.Draw(outline, Ink.Around(stone.Edge, 3));
        for (int i = 0; i < count; i++)
        {
            int next = (i + 1) % count;
            if (hasSteps)
            {
                Facet(0, corners[i], corners[next], middle[next], middle[i]);
                Facet(0.16f, middle[i], middle[next], top[next], top[i]);
                continue;
            }
            Facet(0, corners[i], corners[next], middle[i]);
            // A kite around the next corner: from one edge's middle over the corner to the
            // following edge's middle, then in to the flat top.
            Facet(0.2f, middle[i], corners[next], middle[next], top[i]);
            Facet(-0.14f, top[i], middle[next], top[next]);
        }
        using SKPath table = Treasures.Polygon(top), mirrored = Shapes.Svg("M-40 10L10 -40L22 -40L-40 22Z");
        c.Draw(table, Ink.Shade(Ink.Across(-20, -30, 20, 30, stone.Shine, stone.Light, stone.Main, stone.Dark)));
        c.Within(table, () => c.Draw(mirrored, Ink.Fill(SKColors.White.Fade(0.55f))));
        c.Draw(table, Ink.Line(stone.Shine.Fade(0.8f), 1.2f));
        using SKPath glint = Shapes.Star(-24, -33, 15, 4, 0.16f);
        c.Draw(glint, Ink.Fill(SKColors.White));

        // What looks towards the light is bright.
        void Facet(float more, params SKPoint[] points)
        {
            using SKPath facet = Treasures.Polygon(points);
            SKPoint centre = new(points.Average(point => point.X), points.Average(point => point.Y));
            // A facet facing the light gets about 0.5 + 0.42 = 0.92, one facing away 0.08, before
            // its own extra. The division needs a centre away from the origin, where the length
            // would be zero.
            float shine = 0.5f + more + 0.42f * (centre.X * light.X + centre.Y * light.Y) / centre.Length;
            SKColor[] steps = [stone.Edge, stone.Dark, stone.Main, stone.Light, stone.Shine];
            // 0.92 becomes 3.68, a mix of Light and Shine with 0.68 of the latter. Stopping at
            // 0.999 keeps the result below 4, so that the step after it still exists.
            float at = Math.Clamp(shine, 0, 0.999f) * (steps.Length - 1);
            SKColor color = Ink.Mix(steps[(int)at], steps[(int)at + 1], at % 1);
            c.Draw(facet, Ink.Around(color, 0.6f));
        }
    }

    static SKPoint Part(SKPoint point, float share) => new(point.X * share, point.Y * share);

    static SKPoint Between(SKPoint one, SKPoint other) => new((one.X + other.X) / 2, (one.Y + other.Y) / 2);

    static SKPoint Next(SKPoint[] points, int i) => points[(i + 1) % points.Length];
}
