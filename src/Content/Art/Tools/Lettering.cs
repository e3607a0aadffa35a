namespace Pelmora.Content;

using System.Collections.Concurrent;
using SkiaSharp;

/// <summary>Words that are part of a picture.</summary>
static class Lettering
{
    static readonly ConcurrentDictionary<Typeface, SKTypeface> faces = new();

    /// <summary>The outlines of a line of text, as large as fits into the box, in its middle.</summary>
    public static SKPath Fit(string text, SKRect box, float tallest = float.MaxValue, float spacing = 0, Typeface face = Typeface.Rounded)
    {
        using SKFont font = new(faces.GetOrAdd(face, Load), 100) { Hinting = SKFontHinting.None, Subpixel = true };
        using SKPathBuilder line = new();
        float pen = 0;
        foreach (string letter in text.EnumerateRunes().Select(r => r.ToString()))
        {
            using SKPath shape = font.GetTextPath(letter, new SKPoint(pen, 0));
            line.AddPath(shape);
            pen += font.MeasureText(letter) + spacing * 100;
        }
        using SKPath path = line.Detach();
        return FitInto(path, box, tallest);
    }

    /// <summary>A word in the letters that read best in a face when it is small or stands alone: the regal one has its plain capitals in the lower case.</summary>
    public static string Capitals(string text, Typeface face) => face == Typeface.Regal ? text.ToLowerInvariant() : text.ToUpperInvariant();

    /// <summary>A copy of an outline, as large as fits into the box, in its middle.</summary>
    public static SKPath FitInto(SKPath path, SKRect box, float tallest = float.MaxValue)
    {
        SKRect bounds = path.TightBounds;
        if (bounds.Width <= 0)
            return new SKPath();
        float scale = Math.Min(Math.Min(box.Width / bounds.Width, box.Height / bounds.Height), tallest / bounds.Height);
        SKPath placed = new(path);
        placed.Transform(SKMatrix.CreateScaleTranslation(scale, scale, box.MidX - bounds.MidX * scale, box.MidY - bounds.MidY * scale));
        return placed;
    }

    /// <summary>An outline with each of its points moved; curves become short lines.</summary>
    public static SKPath Bend(SKPath path, Func<SKPoint, SKPoint> move)
    {
        const float Step = 0.7f;
        using SKPathBuilder bent = new();
        using SKPathMeasure measure = new(path, true);
        do
        {
            if (measure.Length <= 0)
                continue;
            bent.MoveTo(move(measure.GetPosition(0)));
            for (float at = Step; at < measure.Length; at += Step)
                bent.LineTo(move(measure.GetPosition(at)));
            bent.Close();
        }
        while (measure.NextContour());
        return bent.Detach();
    }

    static SKTypeface Load(Typeface face) => SKTypeface.FromFile(MaterialFiles.PathOf(face switch
    {
        Typeface.Regal => "CinzelDecorative_900Black.ttf",
        Typeface.Western => "Rye_400Regular.ttf",
        Typeface.Script => "Lobster_400Regular.ttf",
        Typeface.Future => "Audiowide_400Regular.ttf",
        Typeface.Comic => "Bangers_400Regular.ttf",
        Typeface.Brush => "CarterOne_400Regular.ttf",
        _ => "LilitaOne_400Regular.ttf",
    }));
}
