/*
 * Composes a lobby card from the work of other painters, back to front. Shadow and metal frame
 * come first, then scene, rays, glow and a dark fade, all kept within the rounded window. The hero
 * and the name are drawn after that, outside the window's limits, so their borders and shadows are
 * not cut off by it.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws the lobby pictures of machines.</summary>
static class Posters
{
    /// <summary>A lobby card: the machine's scene, its hero in a glow, its name below.</summary>
    public static void Card(SKCanvas c, Theme theme, float width, float height)
    {
        Shades accent = Shades.Of(Ink.Rgb(theme.Accent)), metal = theme.Metal;
        // The larger margin at the bottom, 8 against 4 at the top, leaves room for the shadow,
        // which is moved down by 4.
        SKRect box = new(5, 4, width - 5, height - 8), inner = box.Grown(-7);
        c.Box(box.Moved(0, 4), 24, Ink.Fill(Ink.Night.Fade(0.55f)).Soft(3));
        c.Box(box, 24, Ink.Fill(metal.Edge));
        c.Box(box.Grown(-1.8f), 22, Ink.Down(box.Top, box.Bottom, metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Main));
        c.Box(inner.Grown(1.2f), 17, Ink.Fill(metal.Edge));
        using SKPath window = Shapes.Rounded(inner, 16);
        c.Within(window, () =>
        {
            // An inner height of 300 gives a scene 330 high and 297 wide, centred across the
            // window; the 30 units too many at the bottom are hidden.
            float scene = inner.Height * 1.1f;
            c.Save();
            c.Translate(inner.MidX - scene * 0.45f, inner.Top);
            Places.Draw(c, theme, scene * 0.9f, scene);
            c.Restore();
            float x = inner.MidX, y = inner.Top + inner.Height * 0.4f, reach = inner.Width * 0.75f;
            c.Save();
            c.Translate(x - reach, y - reach);
            // Rays come in plain white, so they are drawn to a layer whose filter multiplies them
            // by the accent colour at 0.4 strength. Plus then adds them to the scene as light.
            using (SKPaint tint = new() { ColorFilter = SKColorFilter.CreateBlendMode(accent.Light.Fade(0.4f), SKBlendMode.Modulate), BlendMode = SKBlendMode.Plus })
            {
                c.SaveLayer(tint);
                Lights.Rays(c, reach * 2, 12);
                c.Restore();
            }
            c.Restore();
            c.Disc(x, y, reach * 0.8f, Ink.Round(x, y, reach * 0.8f, accent.Shine.Fade(0.7f), accent.Light.Fade(0.2f), accent.Light.Fade(0)));
            // Darkens the lowest 42 percent, behind the name, which takes up the lowest third.
            c.Box(new SKRect(inner.Left, inner.Bottom - inner.Height * 0.42f, inner.Right, inner.Bottom), 0, Ink.Down(inner.Bottom - inner.Height * 0.42f, inner.Bottom, Ink.Rgb(theme.Main).Darker(0.8f).Fade(0), Ink.Rgb(theme.Main).Darker(0.75f).Fade(0.9f)));
        });
        c.Box(inner, 16, Ink.Line(SKColors.White.Fade(0.35f), 1.4f));
        float side = inner.Width * 0.86f;
        // Centred at 39 percent of the height, close to the centre of the rays at 40.
        SKRect hero = SKRect.Create(inner.MidX - side / 2, inner.Top + inner.Height * 0.39f - side / 2, side, side);
        new Relief { Edge = 3, EdgeColor = Ink.Rgb(theme.Main).Darker(0.75f), Rim = 2, RimColor = accent.Shine, Light = 3, Shade = 7, Shadow = 6 }
            .Draw(c, k => Things.Picture(k, theme.HeroIcon, hero), hero);
        Logos.Draw(c, theme, new SKRect(inner.Left + 2, inner.Bottom - inner.Height * 0.33f, inner.Right - 2, inner.Bottom - 6));
    }
}
