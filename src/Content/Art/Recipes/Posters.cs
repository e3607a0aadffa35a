namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws the names and lobby pictures of machines.</summary>
static class Posters
{
    /// <summary>A machine's name in raised letters, on one line or two.</summary>
    public static void Name(SKCanvas c, Theme theme, SKRect box)
    {
        string[] lines = Split(theme.Name.ToUpperInvariant(), box.Width / box.Height);
        Shades accent = Shades.Of(Ink.Rgb(theme.Accent)), main = Shades.Of(Ink.Rgb(theme.Main));
        float unit = box.Height / 100 / MathF.Sqrt(lines.Length), line = box.Height / lines.Length;
        using SKPathBuilder both = new();
        SKPath[] words = new SKPath[lines.Length];
        for (int i = 0; i < lines.Length; i++)
        {
            SKRect room = new(box.Left, box.Top + i * line, box.Right, box.Top + (i + 1) * line);
            words[i] = Lettering.Fit(lines[i], room.Grown(-7 * unit), spacing: 0.02f);
            both.AddPath(words[i]);
        }
        using SKPath path = both.Detach();
        SKRect seen = path.Bounds;
        c.Save();
        c.Translate(0, 6 * unit);
        c.Draw(path, Ink.Around(Ink.Rgb("020418", 0.6f), 22 * unit).Soft(4 * unit));
        c.Restore();
        c.Draw(path, Ink.Around(main.Edge, 22 * unit));
        c.Draw(path, Ink.Around(main.Light, 15 * unit));
        c.Save();
        for (int i = 0; i < 5; i++)
        {
            c.Draw(path, Ink.Around(accent.Edge, 9 * unit));
            c.Translate(0, -0.8f * unit);
        }
        c.Restore();
        c.Save();
        c.Translate(0, -3.2f * unit);
        foreach (SKPath word in words)
        {
            c.Draw(word, Ink.Down(word.Bounds.Top, word.Bounds.Top + line, accent.Shine, accent.Light, accent.Main, accent.Dark));
            word.Dispose();
        }
        c.Within(path, () =>
        {
            c.Draw(path, Ink.Line(SKColors.White.Fade(0.75f), 2.6f * unit));
            for (int i = 0; i < lines.Length; i++)
                c.Oval(seen.MidX, seen.Top + i * line + line * 0.1f, seen.Width * 0.62f, line * 0.2f, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(3 * unit));
        });
        c.Restore();
        Treasures.Twinkle(c, seen.Left - 1 * unit, seen.Top - 2 * unit, 12 * unit);
        Treasures.Twinkle(c, seen.Right - seen.Width * 0.06f, seen.Bottom - 2 * unit, 9 * unit);
    }

    /// <summary>A lobby card: the machine's scene, its hero in a glow, its name below.</summary>
    public static void Card(SKCanvas c, Theme theme, float width, float height)
    {
        Shades accent = Shades.Of(Ink.Rgb(theme.Accent)), metal = theme.Metal;
        SKRect box = new(5, 4, width - 5, height - 8), inner = box.Grown(-7);
        c.Box(box.Moved(0, 4), 24, Ink.Fill(Ink.Night.Fade(0.55f)).Soft(3));
        c.Box(box, 24, Ink.Fill(metal.Edge));
        c.Box(box.Grown(-1.8f), 22, Ink.Down(box.Top, box.Bottom, metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Main));
        c.Box(inner.Grown(1.2f), 17, Ink.Fill(metal.Edge));
        using SKPath window = Shapes.Rounded(inner, 16);
        c.Within(window, () =>
        {
            float scene = inner.Height * 1.1f;
            c.Save();
            c.Translate(inner.MidX - scene * 0.45f, inner.Top);
            Places.Draw(c, theme, scene * 0.9f, scene);
            c.Restore();
            float x = inner.MidX, y = inner.Top + inner.Height * 0.4f, reach = inner.Width * 0.75f;
            c.Save();
            c.Translate(x - reach, y - reach);
            using (SKPaint tint = new() { ColorFilter = SKColorFilter.CreateBlendMode(accent.Light.Fade(0.75f), SKBlendMode.Modulate), BlendMode = SKBlendMode.Plus })
            {
                c.SaveLayer(tint);
                Lights.Rays(c, reach * 2, 12);
                c.Restore();
            }
            c.Restore();
            c.Disc(x, y, reach * 0.8f, Ink.Round(x, y, reach * 0.8f, accent.Shine.Fade(0.85f), accent.Light.Fade(0.4f), accent.Light.Fade(0)));
            c.Box(new SKRect(inner.Left, inner.Bottom - inner.Height * 0.42f, inner.Right, inner.Bottom), 0, Ink.Down(inner.Bottom - inner.Height * 0.42f, inner.Bottom, Ink.Rgb(theme.Main).Darker(0.8f).Fade(0), Ink.Rgb(theme.Main).Darker(0.75f).Fade(0.9f)));
        });
        c.Box(inner, 16, Ink.Line(SKColors.White.Fade(0.35f), 1.4f));
        float side = inner.Width * 0.86f;
        new Relief { Edge = 3, EdgeColor = Ink.Rgb(theme.Main).Darker(0.75f), Rim = 2, RimColor = accent.Shine, Light = 3, Shade = 7, Shadow = 6 }
            .Draw(c, k => new SymbolPainter(theme, SymbolPainter.Side).DrawHero(k, SKRect.Create(inner.MidX - side / 2, inner.Top + inner.Height * 0.39f - side / 2, side, side)));
        Name(c, theme, new SKRect(inner.Left + 2, inner.Bottom - inner.Height * 0.33f, inner.Right - 2, inner.Bottom - 6));
    }

    /// <summary>Breaks a name where both lines fill their room best.</summary>
    static string[] Split(string name, float proportion)
    {
        if (!name.Contains(' ') || name.Length < proportion * 3.2f)
            return [name];
        int best = Enumerable.Range(0, name.Length).Where(i => name[i] == ' ').MinBy(i => Math.Abs(i - name.Length / 2f));
        return [name[..best], name[(best + 1)..]];
    }
}
