/*
 * Paints outer space: stars, three coloured nebulas, more stars and twinkles, then four planets.
 * Planet draws a glow, the ball and, on request, a ring. The ring is drawn in two halves, one
 * before the ball and one after it, so that it seems to run around the planet.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Space(Landscape l)
    {
        l.Haze = Ink.Rgb("3a2c8c");
        l.Sky(Ink.Rgb("050420"), Ink.Rgb("141048"), Ink.Rgb("2c1a72"), Ink.Rgb("0c0a36"));
        l.Specks(420, SKColors.White, 0.4f, 2.2f);
        // Screen only brightens, so the colours mix like light and the stars below stay visible.
        foreach ((string color, float scale) in (ReadOnlySpan<(string, float)>)[("c43ad8", 4.2f), ("2a9af0", 3.4f), ("ff6a9a", 2.6f)])
            l.Clouds(Ink.Rgb(color), 0, 720, scale, 0.75f, 1.5f, SKBlendMode.Screen);
        l.Light(l.Width * 0.3f, 200, 340, Ink.Rgb("8a5cff"), 0.6f);
        l.Specks(60, Ink.Rgb("fff0c8"), 1, 3.4f);
        for (int i = 0; i < 9; i++)
            Treasures.Twinkle(l.Canvas, l.Random.NextSingle() * l.Width, l.Random.NextSingle() * 420, 8 + l.Random.Next(12));
        Planet(l, l.Width * 0.13f, 190, 110, Tone.Coral, true);
        Planet(l, l.Width * 0.9f, 130, 64, Tone.Teal, false);
        // The centre lies far below the picture. Only the cap from 1120 - 640 = 480 downwards
        // shows, as a curved horizon.
        Planet(l, l.Width * 0.5f, 1120, 640, Tone.Purple, false);
        Planet(l, l.Right + 20, 400, 96, Tone.Blue, true);
        l.Vignette(Ink.Rgb("02020e"), 0.6f);
    }

    static void Planet(Landscape l, float x, float y, float radius, Tone tone, bool ring)
    {
        Shades s = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        SKCanvas c = l.Canvas;
        l.Light(x, y, radius * 1.5f, s.Main, 0.5f);
        if (ring)
            Ring(true);
        using SKPath ball = Shapes.Round(x, y, radius);
        c.Draw(ball, Ink.Fill(s.Main));
        c.Within(ball, () =>
        {
            c.Save();
            // The same tilt as the ring's, so the bands run along with it.
            c.RotateDegrees(-18, x, y);
            using (SKPaint bands = Ink.Shade(Noise.Tile(radius / 30, radius / 190, x, y)))
            {
                bands.ColorFilter = Colors.Patches(s.Dark, 1.6f);
                // DrawPaint fills whatever the clip allows, so this relies on Within to keep the
                // bands on the ball.
                c.DrawPaint(bands);
            }
            c.Restore();
            // The highlight sits up and to the left, 0.6 radii from the centre. The far rim is
            // thus 1.6 radii away, just past the gradient's 1.55, and gets the darkest colour.
            c.Disc(x, y, radius, Ink.Shade(SKShader.CreateRadialGradient(new(x - radius * 0.4f, y - radius * 0.45f), radius * 1.55f,
                [s.Shine.Fade(0.75f), s.Light.Fade(0.2f), s.Edge.Fade(0.45f), s.Edge.Fade(0.96f)], [0, 0.35f, 0.68f, 1], SKShaderTileMode.Clamp)));
        });
        if (ring)
            Ring(false);

        void Ring(bool behind)
        {
            c.Save();
            c.RotateDegrees(-18, x, y);
            // The clip is set after the rotation, so the cut follows the ring's long axis. The
            // widest band reaches 1.95 radii out and 0.51 up, well within the clip.
            c.ClipRect(behind ? new SKRect(x - radius * 3, y - radius, x + radius * 3, y) : new SKRect(x - radius * 3, y, x + radius * 3, y + radius));
            foreach ((float size, float width, SKColor color) in
                (ReadOnlySpan<(float, float, SKColor)>)[(1.7f, 0.17f, gold.Main.Fade(0.75f)), (1.48f, 0.08f, gold.Shine.Fade(0.8f)), (1.95f, 0.04f, gold.Light.Fade(0.6f))])
                c.Oval(x, y, radius * size, radius * size * 0.26f, Ink.Line(color, radius * width));
            c.Restore();
        }
    }
}
