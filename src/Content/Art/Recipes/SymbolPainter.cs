/*
 * Draws one slot symbol straight onto a Skia canvas, in a cell whose top left corner is the canvas
 * origin, so the caller places a symbol by moving the canvas first. Draw picks a single recipe:
 * the symbol's kind decides first, then its name, and a picture from the theme is the last resort.
 * The recipes paint from back to front, with shadow, metal edge, coloured face and gloss, so the
 * order of their calls is what makes them look solid. They share the theme, the reel width and the
 * theme's metal, none of which changes after construction. DrawHero reuses the letter recipe, or a
 * plain picture, scaled into any box.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using SkiaSharp;

/// <summary>Draws one machine's symbols on a field 130 high for each cell, and as wide as its reels are.</summary>
sealed class SymbolPainter(Theme theme, float width)
{
    /// <summary>
    /// The fixed sizes in the recipes, such as the coin's radius of 58 or the bars' half width of
    /// 56, are measured for this height and don't follow it if it changes.
    /// </summary>
    public const float Side = 130;

    /// <summary>
    /// Names are matched without regard to case, and only after the symbol's kinds, so a wild
    /// called "Ace" is still drawn as a wild. A name of up to three characters that isn't listed,
    /// such as "7", falls through to the short-name branch of Draw.
    /// </summary>
    static readonly Dictionary<string, (string Text, Tone Tone)> letters = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Ace"] = ("A", Tone.Red),
        ["King"] = ("K", Tone.Purple),
        ["Queen"] = ("Q", Tone.Green),
        ["Jack"] = ("J", Tone.Blue),
        ["Ten"] = ("10", Tone.Coral),
        ["Nine"] = ("9", Tone.Teal),
        ["Eight"] = ("8", Tone.Pink),
        ["Seven"] = ("7", Tone.Red),
        ["Red Seven"] = ("7", Tone.Red),
        ["Blue Seven"] = ("7", Tone.Blue),
        ["Green Seven"] = ("7", Tone.Green),
        ["Purple Seven"] = ("7", Tone.Purple),
        ["White Seven"] = ("7", Tone.White),
        ["Gold Seven"] = ("7", Tone.Gold),
    };

    /// <summary>
    /// The order counts: the position plus one is the number of plates, so "Triple Bar" at index 2
    /// gives three. Bars has tones for one to three plates only, so a fourth name needs a fourth
    /// tone there.
    /// </summary>
    static readonly string[] barNames = ["Bar", "Double Bar", "Triple Bar"];

    /// <summary>
    /// Short names take their colour from the symbol's Id modulo 7, so Id 9 gives index 2, Blue.
    /// Ids must not be negative, because the remainder would be negative too.
    /// </summary>
    static readonly Tone[] digitTones = [Tone.Purple, Tone.Red, Tone.Blue, Tone.Green, Tone.Coral, Tone.Teal, Tone.Pink];

    readonly Shades metal = theme.Metal;

    /// <summary>
    /// The first matching branch wins, so a symbol of two kinds is drawn as the one tested earlier:
    /// coins before wilds, wilds before scatters, and so on down to the names.
    /// </summary>
    public void Draw(SKCanvas c, SymbolSheet symbol)
    {
        SKRect cell = new(0, 0, width, Side * symbol.Height);
        // A blank leaves here, so even its Text isn't drawn.
        if (symbol.Is(SymbolKinds.Blank))
            return;
        if (symbol.Is(SymbolKinds.Link) || symbol.Is(SymbolKinds.Multiplier))
            Orb(c, symbol, cell);
        else if (symbol.Is(SymbolKinds.Wild))
            Special(c, symbol, cell, "WILD", Tone.Purple, PlateShape.Burst);
        else if (symbol.Is(SymbolKinds.Scatter))
            Special(c, symbol, cell, "SCATTER", Tone.Teal, PlateShape.Disc);
        else if (symbol.Is(SymbolKinds.Bonus))
            Special(c, symbol, cell, "BONUS", Tone.Coral, PlateShape.Shield);
        else if (symbol.Is(SymbolKinds.Jackpot))
            Special(c, symbol, cell, symbol.Name.ToUpperInvariant(), Tone.Red, PlateShape.Hexagon);
        else if (letters.TryGetValue(symbol.Name, out (string Text, Tone Tone) letter))
            Letter(c, letter.Text, Middle(cell, 92, 90), letter.Tone);
        else if (Array.FindIndex(barNames, name => name.Equals(symbol.Name, StringComparison.OrdinalIgnoreCase)) is >= 0 and int more)
            Bars(c, cell, more + 1);
        else if (symbol.Name.Length <= 3)
            Letter(c, symbol.Name, Middle(cell, 100, 86), digitTones[symbol.Id % digitTones.Length]);
        else
            Figure(c, symbol, cell);
        // Orb writes the text in the middle of its coin, so links and multipliers are left out
        // here, or they would show it twice. For all others it goes on last, in a strip 100 wide
        // and 34 high near the foot of the cell.
        if (symbol.Text != "" && !symbol.Is(SymbolKinds.Link) && !symbol.Is(SymbolKinds.Multiplier))
            Words(c, symbol.Text, new SKRect(cell.MidX - 50, cell.Bottom - 44, cell.MidX + 50, cell.Bottom - 10), Tone.Gold);
    }

    /// <summary>What stands for the machine, alone.</summary>
    public void DrawHero(SKCanvas c, SKRect box)
    {
        if (!letters.TryGetValue(theme.Hero, out (string Text, Tone Tone) letter))
        {
            Things.Picture(c, theme.HeroIcon, box);
            return;
        }
        // The steps work from the last to the first: the middle of a one-cell symbol goes to the
        // origin, is scaled so that 130 becomes the box's height, and lands in the middle of the
        // box. A box 260 high doubles everything. The box's width sets only the centre, so it
        // doesn't limit how wide the letter gets.
        c.Save();
        c.Translate(box.MidX, box.MidY);
        c.Scale(box.Height / Side);
        c.Translate(-width / 2, -Side / 2);
        Letter(c, letter.Text, Middle(new SKRect(0, 0, width, Side), 108, 106), letter.Tone);
        c.Restore();
    }

    /// <summary>A letter cut from a jewel, set in metal.</summary>
    void Letter(SKCanvas c, string text, SKRect box, Tone tone)
    {
        Shades s = Shades.Of(tone);
        using SKPath path = Lettering.Fit(text, box, spacing: -0.02f);
        // The gradients below run over the letter's own bounds and not over the box, so a glyph
        // that fills less of its box still gets the full range of shades.
        SKRect seen = path.Bounds;
        c.Save();
        c.Translate(0, 4);
        c.Draw(path, Ink.Around(Ink.Night.Fade(0.5f), 15).Soft(3));
        c.Restore();
        // The widths fall from 15 to 10.5 to 2.6, and each outline covers the inner part of the
        // one before. In another order the wide ones would hide the narrow ones.
        c.Draw(path, Ink.Around(metal.Edge, 15));
        using (SKPaint rim = Ink.Around(metal.Main, 10.5f))
        {
            // The gradient reaches 5 beyond the letter at both ends because the rim stands outside
            // the letter's shape. The second light stop at 0.8, after the dark one at 0.68, reads
            // as a horizon mirrored in polished metal.
            rim.Shader = SKShader.CreateLinearGradient(new(0, seen.Top - 5), new(0, seen.Bottom + 5),
                [metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Light, metal.Dark], [0, 0.25f, 0.5f, 0.68f, 0.8f, 1], SKShaderTileMode.Clamp);
            c.DrawPath(path, rim);
        }
        c.Draw(path, Ink.Around(s.Edge, 2.6f));
        c.Draw(path, Ink.Down(seen.Top, seen.Bottom, s.Shine, s.Light, s.Main, s.Main, s.Dark));
        // The facet is a wave as wide as the cell that runs down to y 140, so only the cut to the
        // letter gives it its shape. Its path text is formatted invariantly, because a decimal
        // comma from the user's culture would change the numbers in it.
        c.Within(path, () =>
        {
            // The lower half of a cut stone is darker and throws light back at its foot.
            using SKPath facet = Shapes.Svg(FormattableString.Invariant($"M0 {seen.MidY + 6} Q{seen.MidX} {seen.MidY - 10} {width} {seen.MidY + 6} V140 H0 Z"));
            c.Draw(facet, Ink.Down(seen.MidY - 8, seen.Bottom, s.Dark.Fade(0.75f), s.Main.Fade(0.15f)));
            c.Draw(path, Ink.Line(s.Shine.Fade(0.75f), 3.4f));
            c.Draw(path, Ink.Line(s.Main, 1));
            c.Oval(seen.MidX, seen.Top, seen.Width * 0.62f, seen.Height * 0.2f, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(3));
        });
        // The score favours points far to the right and high up, as y grows downwards: (100, 20)
        // scores 40 and beats (110, 60) with 6. The text must yield at least one point, since
        // MaxBy throws on an empty sequence of structs.
        SKPoint corner = path.Points.MaxBy(point => point.X * 0.6f - point.Y);
        Treasures.Twinkle(c, corner.X - 1, corner.Y + 2, 8);
    }

    /// <summary>One, two or three plates with the word.</summary>
    void Bars(SKCanvas c, SKRect cell, int count)
    {
        // The count picks the tone, one blue, two green, three red, and has to be from 1 to 3.
        Tone[] tones = [Tone.Blue, Tone.Green, Tone.Red];
        Shades s = Shades.Of(tones[count - 1]);
        // Plates get lower as their number grows, so that the stack fits the cell. Each plate is
        // drawn 2 lower than its nominal height, which with the step of one more leaves a gap of
        // 3: three plates take 34 + 3 + 34 + 3 + 34 = 108 of the 130.
        float high = count switch { 1 => 62, 2 => 46, _ => 36 }, step = high + 1;
        for (int i = 0; i < count; i++)
        {
            // The offsets are spread evenly around zero: -1, 0, 1 for three plates and -0.5, 0.5
            // for two. The division must stay in floating point, or two plates would sit at 0 and
            // 1, off centre.
            float y = cell.MidY - 2 + (i - (count - 1) / 2f) * step;
            SKRect bar = new(cell.MidX - 56, y - high / 2 + 1, cell.MidX + 56, y + high / 2 - 1);
            c.Box(bar.Moved(0, 3), 9, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(2));
            c.Box(bar, 9, Ink.Fill(metal.Edge));
            c.Box(bar.Grown(-1.6f), 7.5f, Ink.Down(bar.Top, bar.Bottom, metal.Shine, metal.Light, metal.Main, metal.Dark));
            SKRect face = bar.Grown(-4.6f);
            c.Box(face, 5, Ink.Fill(s.Edge));
            c.Box(face.Grown(-1), 4, Ink.Down(face.Top, face.Bottom, s.Main, s.Dark));
            // The margin follows the plate's height, about 6.8 for a single bar and 4 for three,
            // so the word keeps its proportion.
            Words(c, "BAR", face.Grown(-high * 0.11f), Tone.White);
        }
    }

    /// <summary>A picture on a plate in the theme's shape.</summary>
    void Figure(SKCanvas c, SymbolSheet symbol, SKRect cell)
    {
        string icon = theme.IconOf(symbol.Name);
        SKRect room = Middle(cell, 112, 112);
        if (theme.PlateOrAny == PlateShape.None)
        {
            // Without a plate the picture goes through two reliefs, one inside the other. The
            // inner one gives it a metal rim and has no shadow, and the outer one edges the rimmed
            // result and casts the only shadow, so the shadow follows the rim too.
            Relief figure = new() { Edge = 2.2f, EdgeColor = metal.Edge, Rim = 3.2f, RimColor = metal.Light, Light = 2.2f, Shade = 5, Shadow = 0 };
            new Relief { Edge = 1.8f, EdgeColor = metal.Edge, Light = 1.4f, Shade = 3, ShadeColor = metal.Dark, ShadeStrength = 0.8f, Shadow = 5 }
                .Draw(c, k => figure.Draw(k, inner => Things.Picture(inner, icon, room.Grown(-5))));
            return;
        }
        Shades s = Shades.Of(theme.ToneOf(symbol, icon));
        // The plate stretches over all the cells of a tall symbol, while the picture keeps its 112
        // by 112 in the middle.
        SKRect plate = new(9, 8, cell.Right - 9, cell.Bottom - 10);
        Plates.Draw(c, theme.PlateOrAny, plate, metal, s);
        new Relief { Edge = 2.8f, EdgeColor = s.Edge, Light = 2.2f, Shade = 5, Shadow = 4 }.Draw(c, k => Things.Picture(k, icon, room));
    }

    /// <summary>A symbol with powers: a plate of its own, a picture, and its name across.</summary>
    void Special(SKCanvas c, SymbolSheet symbol, SKRect cell, string word, Tone tone, PlateShape shape)
    {
        Shades s = Shades.Of(tone);
        // A symbol of several cells fills its cell with a tile, and the shape passed in then goes
        // unused.
        SKRect plate = symbol.Height > 1 ? new SKRect(7, 7, cell.Right - 7, cell.Bottom - 8) : Middle(cell, 118, 116);
        Plates.Draw(c, symbol.Height > 1 ? PlateShape.Tile : shape, plate, Shades.Of(Tone.Gold), s);
        string icon = theme.IconOf(symbol.Name);
        float side = symbol.Height > 1 ? 122 : 88;
        // The picture moves up by 8 for each cell of height to make way for the banner. In a
        // single cell it spans y 12 to 100 and the banner starts at 83, so the banner, drawn after
        // it, covers its foot.
        new Relief { Edge = 2.6f, EdgeColor = s.Edge, Light = 2, Shade = 5, Shadow = 4 }.Draw(c, k => Things.Picture(k, icon, Middle(cell, side, side).Moved(0, -8 * symbol.Height)));
        SKRect band = new(cell.MidX - 59, cell.Bottom - 47, cell.MidX + 59, cell.Bottom - 10);
        // A red plate gets a purple banner so that the two stay apart; any other tone gets red.
        Banner(c, band, word, tone == Tone.Red ? Tone.Purple : Tone.Red);
    }

    /// <summary>A golden coin with room for a number, or with its text on it.</summary>
    void Orb(SKCanvas c, SymbolSheet symbol, SKRect cell)
    {
        // The ring is gold whatever the symbol; only the inner disc takes the tone that tells the
        // worth. OrbTone tests upper bounds in rising order, so a worth of 250 is Green, and 0
        // takes the theme's tone.
        Shades gold = Shades.Of(Tone.Gold), s = Shades.Of(OrbTone(symbol));
        float x = cell.MidX, y = cell.MidY - 1;
        c.Disc(x, y + 4, 57, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(3));
        c.Disc(x, y, 58, Ink.Fill(gold.Edge));
        c.Disc(x, y, 56, Ink.Down(y - 56, y + 56, gold.Shine, gold.Light, gold.Main, gold.Dark));
        // Twenty beads at steps of 18 degrees close the circle. Their radius of 50.5 is halfway
        // between the inner disc's 45 and the gold face's 56.
        for (int i = 0; i < 20; i++)
        {
            float angle = i * MathF.PI / 10;
            c.Disc(x + 50.5f * MathF.Cos(angle), y + 50.5f * MathF.Sin(angle), 3, Ink.Round(x + 50 * MathF.Cos(angle) - 1, y + 50 * MathF.Sin(angle) - 1, 4, SKColors.White, gold.Light, gold.Dark));
        }
        c.Disc(x, y, 45, Ink.Fill(gold.Edge));
        // The gradient starts from a point up and to the left of the centre, which makes the flat
        // disc look domed and lit from there.
        c.Disc(x, y, 43, Ink.Shade(SKShader.CreateTwoPointConicalGradient(new(x - 10, y - 18), 0, new(x, y), 43, [s.Light, s.Main, s.Dark, s.Edge], SKShaderTileMode.Clamp)));
        c.Oval(x, y + 30, 26, 9, Ink.Fill(s.Light.Fade(0.55f)).Soft(4));
        c.Oval(x, y - 27, 27, 11, Ink.Down(y - 38, y - 16, SKColors.White.Fade(0.75f), SKColors.White.Fade(0.05f)));
        if (symbol.Text != "")
            Words(c, symbol.Text, new SKRect(x - 38, y - 20, x + 38, y + 20), Tone.Gold);
    }

    /// <summary>Coins of fixed worth are known by their colours: the hotter, the better.</summary>
    Tone OrbTone(SymbolSheet symbol) => symbol.Is(SymbolKinds.Multiplier) ? Tone.Purple : symbol.Worth switch
    {
        0 => theme.OrbTone,
        < 100 => Tone.Teal,
        < 200 => Tone.Blue,
        < 300 => Tone.Green,
        < 500 => Tone.Purple,
        < 1000 => Tone.Coral,
        _ => Tone.Red,
    };

    /// <summary>
    /// Each box lies inside the last and has a smaller corner radius, so the gold frame stays about
    /// even round the corners. The shadow and the edge come first because the later boxes cover all
    /// but their borders.
    /// </summary>
    void Banner(SKCanvas c, SKRect box, string word, Tone tone)
    {
        Shades s = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        c.Box(box.Moved(0, 3), 10, Ink.Fill(Ink.Night.Fade(0.55f)).Soft(2.5f));
        c.Box(box, 10, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-1.5f), 8.5f, Ink.Down(box.Top, box.Bottom, gold.Shine, gold.Light, gold.Main, gold.Dark));
        SKRect face = box.Grown(-4.4f);
        c.Box(face, 6, Ink.Down(face.Top, face.Bottom, s.Light, s.Main, s.Dark));
        Words(c, word, face.Grown(-3.2f), Tone.White);
    }

    /// <summary>
    /// Fits the text to the box, then lays two dark outlines under it. The first is wider and 1.6
    /// lower, which thickens the foot of the letters. White text runs from white into warm yellow
    /// instead of using the tone's own shades.
    /// </summary>
    static void Words(SKCanvas c, string text, SKRect box, Tone tone)
    {
        Shades s = Shades.Of(tone);
        using SKPath path = Lettering.Fit(text, box, spacing: 0.03f);
        SKRect seen = path.Bounds;
        c.Save();
        c.Translate(0, 1.6f);
        c.Draw(path, Ink.Around(Ink.Rgb("1a0418"), 5.4f));
        c.Restore();
        c.Draw(path, Ink.Around(Ink.Rgb("1a0418"), 4.6f));
        c.Draw(path, tone == Tone.White ? Ink.Down(seen.Top, seen.Bottom, SKColors.White, Ink.Rgb("fff0b0"), Ink.Rgb("ffc94a")) : Ink.Down(seen.Top, seen.Bottom, s.Shine, s.Light, s.Main));
    }

    /// <summary>
    /// The result sits 1 above the true middle: 90 high in a cell of 130 gives y 19 to 109. Nothing
    /// is clamped, so a width beyond the cell's spills over both sides.
    /// </summary>
    static SKRect Middle(SKRect cell, float wide, float high) =>
        SKRect.Create(cell.MidX - wide / 2, cell.MidY - high / 2 - 1, wide, high);
}
