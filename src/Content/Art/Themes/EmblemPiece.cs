/*
 * Turns one piece of an emblem's recipe into a checked record and paints it on the emblem's field.
 * Parse splits the text, refuses unknown pictures, finishes and places, and works out the box and
 * tilt. Emblem.Draw then uses IsBehind and IsWorn to decide when each piece is painted. DrawOnce
 * fits the vector picture into the box, with the colour filter that FindFilter takes from the
 * finishes.
 */
namespace Pelmora.Content;

using System.Globalization;
using SkiaSharp;

/// <summary>
/// One picture of an <see cref="Emblem"/>: <c>name:finish:finish@place</c>. Finishes are a material, <c>hue120</c>, <c>flip</c> and
/// <c>bust</c>. A place is a word, or <c>x,y,size,tilt</c> in hundredths of the subject, which then wears the piece.
/// </summary>
sealed record EmblemPiece(string Name, string[] Finishes, string Place, SKRect Box, float Tilt)
{
    const string Hue = "hue";

    /// <summary>
    /// Middle x, middle y, size and an optional tilt in degrees, in the same form as a place
    /// written out in a recipe, so Parse reads both alike.
    /// </summary>
    static readonly Dictionary<string, string> places = new()
    {
        [""] = "50,50,100",
        ["hat"] = "50,2,66,-6",
        ["eyes"] = "50,50,76",
        ["left"] = "23,77,46,-8",
        ["right"] = "77,77,46,8",
        ["below"] = "50,78,46",
        ["behind"] = "50,50,100",
        ["wings"] = "76,36,50",
    };

    static readonly Dictionary<string, Shades> materials = new()
    {
        ["gold"] = Shades.Of(Tone.Gold),
        ["silver"] = Shades.Of(Ink.Rgb("b4c4dc")),
        ["bronze"] = Shades.Of(Ink.Rgb("d8843c")),
        ["jade"] = Shades.Of(Ink.Rgb("2ec88a")),
        ["ruby"] = Shades.Of(Tone.Red),
        ["sapphire"] = Shades.Of(Tone.Blue),
        ["amethyst"] = Shades.Of(Tone.Purple),
        ["rose"] = Shades.Of(Tone.Pink),
        ["ice"] = Shades.Of(Ink.Rgb("9ce4ff")),
        ["onyx"] = Shades.Of(Ink.Rgb("4c4468")),
    };

    public bool IsBehind => Place is "behind" or "wings";

    /// <summary>
    /// A place that is no key here was given in numbers, so it moves and shrinks with the subject
    /// as a hat does.
    /// </summary>
    public bool IsWorn => Place is "hat" or "eyes" || !places.ContainsKey(Place);

    public static EmblemPiece Parse(string recipe)
    {
        string[] halves = recipe.Split('@'), words = halves[0].Split(':');
        string place = halves.Length > 1 ? halves[1] : "";
        if (!VectorSet.Has(words[0]))
            throw new ArgumentException($"There is no vector picture \"{words[0]}\"");
        if (words.Skip(1).FirstOrDefault(word => word is not ("flip" or "bust") && !materials.ContainsKey(word) && !word.StartsWith(Hue)) is { } unknown)
            throw new ArgumentException($"There is no finish \"{unknown}\" for \"{words[0]}\"");
        string[] numbers = places.GetValueOrDefault(place, place).Split(',');
        // An unknown word stays as it is and splits into one part, so it ends here too.
        if (numbers.Length < 3)
            throw new ArgumentException($"There is no place \"{place}\" for \"{words[0]}\"");
        // The added 0 is the tilt when only three numbers are given. "hat" gives 50, 2, 66, -6: a
        // box from 17, -31 with side 66, whose 31 above the field make Emblem shrink the subject.
        float[] at = [.. numbers.Select(Number), 0];
        return new(words[0], words[1..], place, SKRect.Create(at[0] - at[2] / 2, at[1] - at[2] / 2, at[2], at[2]), at[3]);
    }

    public void Draw(SKCanvas c)
    {
        DrawOnce(c);
        if (Place != "wings")
            return;
        c.Save();
        // Mirrors about the field's middle, so the box from 51 to 101 gets a twin from -1 to 49.
        c.Scale(-1, 1, Emblem.Side / 2, 0);
        DrawOnce(c);
        c.Restore();
    }

    void DrawOnce(SKCanvas c)
    {
        const float Side = VectorSet.Side, BustZoom = 1.5f;
        using SKPaint? paint = FindFilter() is { } filter ? new SKPaint { ColorFilter = filter } : null;
        c.Save();
        // The box is in field units, so this turn has to come before the move and scale into the
        // picture's own units.
        c.RotateDegrees(Tilt, Box.MidX, Box.MidY);
        c.Translate(Box.Left, Box.Top);
        c.Scale(Box.Width / Side);
        if (Finishes.Contains("flip"))
            c.Scale(-1, 1, Side / 2, 0);
        // Some have leftovers beside them.
        c.ClipRect(new SKRect(0, 0, Side, Side), antialias: true);
        if (Finishes.Contains("bust"))
        {
            // Animals of the set look to the left, so their heads are in the upper left corner.
            using SKPath cut = Shapes.Svg("M0 0 H128 V64 A64 64 0 0 1 0 64 Z");
            // Cut before the zoom, so the outline keeps its size while the picture grows beneath
            // it from the upper left corner.
            c.ClipPath(cut, antialias: true);
            c.Scale(BustZoom);
        }
        c.DrawPicture(VectorSet.Get(Name), paint);
        c.Restore();
    }

    /// <summary>
    /// The first finish that yields a filter wins: "flip:gold:hue120" is cast in gold and not
    /// turned. With none, the picture keeps its own colours.
    /// </summary>
    SKColorFilter? FindFilter() => Finishes
        .Select(finish => materials.TryGetValue(finish, out Shades material) ? Colors.Cast(material) : finish.StartsWith(Hue) ? Colors.Turn(Number(finish[Hue.Length..])) : null)
        .FirstOrDefault(filter => filter is not null);

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
