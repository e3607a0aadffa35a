namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Words that are part of a picture.</summary>
static class Lettering
{
    static readonly Lazy<SKTypeface> title = new(() => SKTypeface.FromFile(MaterialFiles.PathOf("LilitaOne_400Regular.ttf")));

    /// <summary>The outlines of a line of text, as large as fits into the box, in its middle.</summary>
    public static SKPath Fit(string text, SKRect box, float tallest = float.MaxValue, float spacing = 0)
    {
        using SKFont font = new(title.Value, 100) { Hinting = SKFontHinting.None, Subpixel = true };
        using SKPathBuilder line = new();
        float pen = 0;
        foreach (string letter in text.EnumerateRunes().Select(r => r.ToString()))
        {
            using SKPath shape = font.GetTextPath(letter, new SKPoint(pen, 0));
            line.AddPath(shape);
            pen += font.MeasureText(letter) + spacing * 100;
        }
        using SKPath path = line.Detach();
        SKRect bounds = path.TightBounds;
        if (bounds.Width <= 0)
            return new SKPath();
        float scale = Math.Min(Math.Min(box.Width / bounds.Width, box.Height / bounds.Height), tallest / bounds.Height);
        SKPath placed = new(path);
        placed.Transform(SKMatrix.CreateTranslation(-bounds.MidX, -bounds.MidY).PostConcat(SKMatrix.CreateScale(scale, scale)).PostConcat(SKMatrix.CreateTranslation(box.MidX, box.MidY)));
        return placed;
    }
}
