namespace Pelmora.Content;

using Pelmora.Contract;
using SkiaSharp;

/// <summary>Words and symbols on the pages of a pay table.</summary>
static class PageWriting
{
    const float LineHeight = 1.3f;

    public static readonly SKColor Gold = Ink.Rgb("ffd75a"), White = Ink.Rgb("e8f6ff");

    static readonly Lazy<SKTypeface> plain = new(() => SKTypeface.FromFile(MaterialFiles.PathOf("Nunito_900Black.ttf")));

    /// <param name="y">The foot of the first line.</param>
    public static void Write(this SKCanvas c, string text, float x, float y, float width, float size, SKColor color, SKTextAlign align)
    {
        using SKFont font = MakeFont(size);
        using SKPaint edge = Ink.Line(Ink.Night.Fade(0.7f), size * 0.16f), fill = Ink.Fill(color);
        foreach (string line in Wrap(font, text, width))
        {
            c.DrawText(line, x, y, align, font, edge);
            c.DrawText(line, x, y, align, font, fill);
            y += size * LineHeight;
        }
    }

    /// <summary>How high a text of that width gets.</summary>
    public static float Measure(string text, float width, float size)
    {
        using SKFont font = MakeFont(size);
        return Wrap(font, text, width).Count * size * LineHeight;
    }

    /// <summary>A few large letters, as large as the box allows.</summary>
    public static void Headline(this SKCanvas c, string text, SKRect box, SKTextAlign align = SKTextAlign.Center, bool isGold = true)
    {
        using SKPath path = Lettering.Fit(text, box, spacing: 0.02f);
        SKRect seen = path.TightBounds;
        Shades gold = Shades.Of(Tone.Gold);
        float edge = Math.Clamp(seen.Height * 0.2f, 3, 8);
        c.Save();
        c.Translate(align == SKTextAlign.Left ? box.Left - seen.Left : 0, 0);
        c.Draw(path, Ink.Around(Ink.Night.Fade(0.85f), edge));
        c.Draw(path, isGold ? Ink.Down(seen.Top, seen.Bottom, gold.Shine, gold.Light, gold.Main) : Ink.Down(seen.Top, seen.Bottom, SKColors.White, Ink.Rgb("d4ecff")));
        c.Restore();
    }

    /// <summary>A dark field with a thin rim of the machine's metal.</summary>
    public static void DrawWell(this SKCanvas c, Theme theme, SKRect box)
    {
        c.Box(box.Grown(-1), 20, Ink.Fill(Ink.Night.Fade(0.45f)));
        c.Box(box.Grown(-1.5f), 20, Ink.Line(theme.Metal.Main.Fade(0.8f), 2.5f));
    }

    /// <summary>A symbol as high as a square, in its middle.</summary>
    public static void DrawSymbol(this SKCanvas c, Theme theme, SymbolSheet symbol, float x, float y, float side)
    {
        float scale = side / (SymbolPainter.Side * symbol.Height);
        c.Save();
        c.Translate(x + (side - SymbolPainter.Side * scale) / 2, y);
        c.Scale(scale);
        // Keeps the painter's layers from being as large as the page.
        c.ClipRect(new SKRect(0, 0, SymbolPainter.Side, SymbolPainter.Side * symbol.Height).Grown(SymbolPainter.Side * 0.1f));
        new SymbolPainter(theme, SymbolPainter.Side).Draw(c, WithWord(theme, symbol));
        c.Restore();
    }

    /// <summary>On the reels, code writes a number on the plates of such coins. Elsewhere they would be empty.</summary>
    static SymbolSheet WithWord(Theme theme, SymbolSheet symbol) => symbol is { Text: "", Kinds: SymbolKinds.Link } && theme.Icons.ContainsKey(symbol.Name)
        ? symbol with { Text = theme.Banners.GetValueOrDefault(symbol.Name, "COINS") }
        : symbol;

    static SKFont MakeFont(float size) => new(plain.Value, size) { Subpixel = true };

    /// <summary>In lines of about the same length, so that no word is left alone on the last one.</summary>
    static List<string> Wrap(SKFont font, string text, float width)
    {
        const float Step = 0.96f;
        List<string> lines = Fill(font, text, width);
        for (float narrower = width * Step; lines.Count > 1 && Fill(font, text, narrower) is var even && even.Count == lines.Count; narrower *= Step)
            lines = even;
        return lines;
    }

    static List<string> Fill(SKFont font, string text, float width)
    {
        List<string> lines = [];
        string line = "";
        foreach (string word in text.Split(' '))
        {
            string longer = line.Length == 0 ? word : $"{line} {word}";
            if (line.Length > 0 && font.MeasureText(longer) > width)
            {
                lines.Add(line);
                longer = word;
            }
            line = longer;
        }
        lines.Add(line);
        return lines;
    }
}
