/*
 * Paints wilds, scatters, bonuses and the remaining special symbols as a badge, a picture and a
 * word. Special picks word, badge and colours by kind, lets the theme override them, and then
 * paints only the layers asked for. BadgeGround paints the ground, Picture the icon, and LargeWord
 * or Banner the word, depending on the badge.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using SkiaSharp;

/// <summary>Symbols with powers: a badge, a picture, and their word.</summary>
partial class SymbolPainter
{
    /// <summary>
    /// The first kind that matches wins, so a wild that is also a scatter is shown as a wild. What
    /// matches none of the three shows its own name on a burst.
    /// </summary>
    void Special(SKCanvas c, SymbolSheet symbol, SKRect cell, SymbolLayers layers)
    {
        Shades main = Shades.Of(Ink.Rgb(theme.Main)), accent = Shades.Of(Ink.Rgb(theme.Accent));
        (string word, Badge badge, Shades stone, Shades band) = symbol switch
        {
            _ when symbol.Is(SymbolKinds.Wild) => ("WILD", theme.Wild, accent, main),
            _ when symbol.Is(SymbolKinds.Scatter) => ("SCATTER", theme.Scatter, Shades.Of(Ink.Rgb(theme.Main).Turned(120).Lighter(0.12f)), Shades.Of(Tone.Red)),
            _ when symbol.Is(SymbolKinds.Bonus) => ("BONUS", theme.Wild == Badge.Diamond ? Badge.Burst : Badge.Diamond, Shades.Of(Tone.Teal), Shades.Of(Tone.Purple)),
            _ => (symbol.Name.ToUpperInvariant(), Badge.Burst, Shades.Of(Tone.Red), Shades.Of(Tone.Purple)),
        };
        // Looked up by the symbol's name. Without an entry the word chosen above stays.
        word = theme.Banners.GetValueOrDefault(symbol.Name, word);
        if (theme.Stones.TryGetValue(symbol.Name, out Tone tone))
            stone = band = Shades.Of(tone);
        // Must come after the choice of badge, since it overrides it: only the panel stretches
        // with the cell, while the other grounds are 120 square.
        if (symbol.Height > 1)
            badge = Badge.Panel;
        if (layers.HasFlag(SymbolLayers.Plate))
            BadgeGround(c, badge, cell, stone);
        if (layers.HasFlag(SymbolLayers.Picture))
        {
            // Open grounds leave more room than framed ones. The picture then moves up 8 for each
            // cell of height, to make room for the word: at 90 in a single cell it spans 11 to
            // 101, and the banner begins at 87.
            float side = symbol.Height > 1 ? 122 : badge is Badge.Panel or Badge.Aura ? 104 : 90;
            Picture(c, theme.IconOf(symbol), Middle(cell, side, side).Moved(0, -8 * symbol.Height), stone.Edge);
        }
        if (!layers.HasFlag(SymbolLayers.Word))
            return;
        // Keeps 6 free at both sides but never exceeds 64: a width of 130 gives 59, a width of 150
        // gives 64.
        float half = Math.Min(width / 2 - 6, 64);
        if (badge is Badge.Panel or Badge.Aura)
            LargeWord(c, word, new SKRect(cell.MidX - half + 4, cell.Bottom - 50, cell.MidX + half - 4, cell.Bottom - 12), band);
        else
            Banner(c, new SKRect(cell.MidX - half, cell.Bottom - 43, cell.MidX + half, cell.Bottom - 9), word, band, badge == Badge.Medallion);
    }

    static void BadgeGround(SKCanvas c, Badge badge, SKRect cell, Shades stone)
    {
        Shades gold = Shades.Of(Tone.Gold);
        SKRect round = Middle(cell, 120, 120);
        switch (badge)
        {
            case Badge.Panel:
                Plates.Draw(c, PlateShape.Panel, cell.Grown(-4).Moved(0, -1), gold, stone);
                break;
            case Badge.Aura:
                // The glow fades to nothing at 63, the radius that the rays on top of it have too,
                // so it has no hard rim.
                c.Disc(round.MidX, round.MidY, 63, Ink.Round(round.MidX, round.MidY, 63, stone.Shine, stone.Light, stone.Main.Fade(0.7f), stone.Main.Fade(0)));
                using (SKPath rays = Shapes.Star(round.MidX, round.MidY, 63, 16, 0.6f))
                    c.Draw(rays, Ink.Round(round.MidX, round.MidY, 63, stone.Shine, stone.Light, stone.Main));
                break;
            case Badge.Medallion:
                Plates.Draw(c, PlateShape.Disc, round, gold, stone);
                // Steps of a ninth of pi are 20 degrees, so 18 pearls close the circle. At 56 from
                // the middle they sit on the metal rim of the disc, whose radius is 60.
                for (int i = 0; i < 18; i++)
                    Treasures.Pearl(c, round.MidX + 56 * MathF.Cos(i * MathF.PI / 9), round.MidY + 56 * MathF.Sin(i * MathF.PI / 9), 4.4f, Tone.White);
                break;
            default:
                // Diamond keeps its shape, and whatever has no case above gets the burst.
                Plates.Draw(c, badge == Badge.Diamond ? PlateShape.Diamond : PlateShape.Burst, round, gold, stone);
                break;
        }
    }

    void LargeWord(SKCanvas c, string word, SKRect box, Shades edge)
    {
        using SKPath path = Lettering.Fit(Lettering.Capitals(word, WordFace), box, spacing: 0.02f, face: WordFace);
        // From the widest outline to the bare letters: each step covers the middle of the one
        // before and leaves a rim of it.
        c.Draw(path, Ink.Around(SKColors.White, 12));
        c.Draw(path, Ink.Around(edge.Edge, 9));
        // The gradient spans the letters' own bounds, as a fitted word need not fill its box.
        c.Draw(path, Ink.Down(path.Bounds.Top, path.Bounds.Bottom, SKColors.White, Ink.Rgb("ffe870"), Ink.Rgb("ffa820")));
    }

    /// <param name="hasTails">A ribbon instead of a plate.</param>
    void Banner(SKCanvas c, SKRect box, string word, Shades s, bool hasTails)
    {
        Shades gold = Shades.Of(Tone.Gold);
        using SKPath band = hasTails
            ? Shapes.Traced($"M{box.Left - 3} {box.Top + 3} Q{box.MidX} {box.Top - 3} {box.Right + 3} {box.Top + 3} l-6 15 l6 16 Q{box.MidX} {box.Bottom - 3} {box.Left - 3} {box.Bottom + 3} l6 -16 Z")
            : Shapes.Rounded(box.Grown(-2), 9);
        // The edge goes first, so that the fill covers its inner half. The light line comes last,
        // over the seam of both.
        c.Draw(band, Ink.Around(gold.Edge, 6));
        c.Draw(band, Ink.Down(box.Top, box.Bottom, s.Light, s.Main, s.Dark));
        c.Draw(band, Ink.Line(gold.Light, 2.4f));
        Words(c, Lettering.Capitals(word, WordFace), box.Grown(-7), Tone.White, WordFace);
    }

    /// <summary>Capitals of a script can't be read in a row, and the western face not when it is small.</summary>
    Typeface WordFace => theme.Typeface is Typeface.Script or Typeface.Western ? Typeface.Brush : theme.Typeface;
}
