/*
 * Paints any symbol of a machine on a canvas in units of 130 per cell, and tells which layers it
 * can be split into. Draw picks one painter by kind and name: the theme's own drawing, a coin, a
 * special symbol, a picture, a card letter, a seven, bars or digits. LayersOf sorts symbols by
 * related tests, so a change to one of the two needs a look at the other. The painters share
 * Middle for placing, Words for text and the theme for icons, colours and sizes.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using SkiaSharp;

/// <summary>The parts of a symbol that move apart while it wins, from back to front.</summary>
[Flags]
enum SymbolLayers
{
    Plate = 1,
    Picture = 2,
    Word = 4,
    All = Plate | Picture | Word,
}

/// <summary>Draws one machine's symbols on a field 130 high for each cell, and as wide as its reels are.</summary>
sealed partial class SymbolPainter(Theme theme, float width)
{
    /// <summary>
    /// Callers scale the canvas by cell height / Side, so sizes in this class are units of this
    /// field and not pixels.
    /// </summary>
    public const float Side = 130;

    /// <summary>
    /// Painted whole by Orb, which takes no layers.
    /// </summary>
    const SymbolKinds Orbs = SymbolKinds.Link | SymbolKinds.Multiplier;
    const SymbolKinds Specials = SymbolKinds.Wild | SymbolKinds.Scatter | SymbolKinds.Bonus | SymbolKinds.Jackpot;

    /// <summary>
    /// Case is ignored here as it is for the bars, so "RED SEVEN" is a seven too.
    /// </summary>
    static readonly Dictionary<string, Tone> sevens = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Seven"] = Tone.Red,
        ["Red Seven"] = Tone.Red,
        ["Blue Seven"] = Tone.Blue,
        ["Green Seven"] = Tone.Green,
        ["Purple Seven"] = Tone.Purple,
        ["White Seven"] = Tone.White,
        ["Gold Seven"] = Tone.Gold,
    };

    /// <summary>
    /// The order counts: a name's index plus one is its number of bars.
    /// </summary>
    static readonly string[] barNames = ["Bar", "Double Bar", "Triple Bar"];

    /// <summary>
    /// Taken by the symbol's id modulo the length: id 9 gives index 2, blue.
    /// </summary>
    static readonly Tone[] digitTones = [Tone.Purple, Tone.Red, Tone.Blue, Tone.Green, Tone.Coral, Tone.Teal, Tone.Pink];

    readonly Shades metal = theme.Metal;

    /// <summary>Whether a symbol without powers shows a picture, rather than a letter, a number or bars.</summary>
    public static bool IsPicture(SymbolSheet symbol) =>
        !CardLetters.Has(symbol.Name) && !sevens.ContainsKey(symbol.Name) && CountBars(symbol) == 0 && (symbol.Name.Length > 3 || symbol.Name.Any(char.IsLower));

    /// <summary>The layers that a symbol has. Whatever is of one piece is all picture.</summary>
    public SymbolLayers LayersOf(SymbolSheet symbol)
    {
        // Drawn and Orb ignore the layers asked for, so with more than one layer the same whole
        // symbol would be painted again for each.
        if (symbol.Height > 1 || symbol.Is(Orbs | SymbolKinds.Blank) || theme.Drawings.ContainsKey(symbol.Name))
            return SymbolLayers.Picture;
        if (symbol.Is(Specials))
            return SymbolLayers.All;
        // HasPlate is also what Figure asks, so a plate layer is announced only where Figure
        // paints one.
        return IsPicture(symbol) && HasPlate(symbol) ? SymbolLayers.Plate | SymbolLayers.Picture : SymbolLayers.Picture;
    }

    /// <summary>
    /// The order of the tests matters. The theme's own drawing goes before all kinds but Blank, and
    /// powers go before names, so a wild called "Seven" is still painted as a wild.
    /// </summary>
    public void Draw(SKCanvas c, SymbolSheet symbol, SymbolLayers layers = SymbolLayers.All)
    {
        SKRect cell = new(0, 0, width, Side * symbol.Height);
        if (symbol.Is(SymbolKinds.Blank))
            return;
        if (theme.Drawings.TryGetValue(symbol.Name, out Action<SKCanvas>? drawing))
            Drawn(c, drawing, cell);
        else if (symbol.Is(Orbs))
            Orb(c, symbol, cell);
        else if (symbol.Is(Specials))
            Special(c, symbol, cell, layers);
        else if (IsPicture(symbol))
            Figure(c, symbol, cell, layers);
        else if (CardLetters.Has(symbol.Name))
            CardLetters.Draw(c, theme, symbol.Name, theme.HasLargeSymbols ? Middle(cell, 104, 92) : Middle(cell, 88, 80));
        else if (sevens.TryGetValue(symbol.Name, out Tone tone))
            Seven(c, Middle(cell, 104, 100), tone);
        else if (CountBars(symbol) > 0)
            Bars(c, cell, CountBars(symbol));
        else
            Digits(c, symbol.Name, Middle(cell, 100, 86), digitTones[symbol.Id % digitTones.Length]);
        // Orbs place their text themselves. For specials it moves up by 38, in a single cell from
        // 86-120 to 48-82, to clear a banner that begins at 87. It belongs to the picture layer,
        // so that it is painted once when layers are drawn apart.
        if (symbol.Text != "" && !symbol.Is(Orbs) && layers.HasFlag(SymbolLayers.Picture))
            Words(c, symbol.Text, new SKRect(cell.MidX - 50, cell.Bottom - 44, cell.MidX + 50, cell.Bottom - 10).Moved(0, symbol.Is(Specials) ? -38 : 0), Tone.Gold);
    }

    static void Drawn(SKCanvas c, Action<SKCanvas> drawing, SKRect cell)
    {
        // The drawing works on a field of 100 by 100, whose middle is moved to the middle of the
        // cell: by 15 each way in a cell of 130 by 130. It isn't scaled to wider or taller cells.
        const float Half = 50;
        c.Save();
        c.Translate(cell.MidX - Half, cell.MidY - Half);
        drawing(c);
        c.Restore();
    }

    /// <summary>
    /// FindIndex gives -1 for an unknown name, so the result is 0 for no bars and 3 for "Triple
    /// Bar".
    /// </summary>
    static int CountBars(SymbolSheet symbol) => Array.FindIndex(barNames, name => name.Equals(symbol.Name, StringComparison.OrdinalIgnoreCase)) + 1;

    static void Seven(SKCanvas c, SKRect box, Tone tone)
    {
        using SKPath shape = Shapes.Svg("M8 0 Q30 8 50 2 Q76 -4 100 2 L96 20 Q62 52 58 104 H18 Q26 58 68 28 Q44 34 24 26 L20 38 H2 Z");
        using SKPath seven = Lettering.FitInto(shape, box);
        CardLetters.Jewel(c, seven, Shades.Of(tone), Shades.Of(Tone.Gold));
    }

    /// <summary>
    /// For what the other tests leave over: names of at most three characters without a lower-case
    /// letter, such as "100", unless they are card letters.
    /// </summary>
    void Digits(SKCanvas c, string text, SKRect box, Tone tone)
    {
        using SKPath path = Lettering.Fit(text, box, spacing: -0.02f);
        CardLetters.Jewel(c, path, Shades.Of(tone), metal);
    }

    /// <summary>One, two or three plates with the word.</summary>
    void Bars(SKCanvas c, SKRect cell, int count)
    {
        // One colour for each count, so the count must be from 1 to 3.
        Tone[] tones = [Tone.Blue, Tone.Green, Tone.Red];
        Shades s = Shades.Of(tones[count - 1]);
        // More bars are thinner, so that they fit: three take 3 * 36 + 2 = 110 of the 130.
        float high = count switch { 1 => 62, 2 => 46, _ => 36 }, step = high + 1;
        for (int i = 0; i < count; i++)
        {
            float y = cell.MidY - 2 + (i - (count - 1) / 2f) * step;
            SKRect bar = new(cell.MidX - 56, y - high / 2 + 1, cell.MidX + 56, y + high / 2 - 1);
            c.Box(bar.Moved(0, 3), 9, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(2));
            c.Box(bar, 9, Ink.Fill(metal.Edge));
            c.Box(bar.Grown(-1.6f), 7.5f, Ink.Down(bar.Top, bar.Bottom, metal.Shine, metal.Light, metal.Main, metal.Dark));
            SKRect face = bar.Grown(-4.6f);
            c.Box(face, 5, Ink.Fill(s.Edge));
            c.Box(face.Grown(-1), 4, Ink.Down(face.Top, face.Bottom, s.Main, s.Dark));
            Words(c, "BAR", face.Grown(-high * 0.11f), Tone.White);
        }
    }

    /// <summary>
    /// The top rank has a plate even if the theme wants none, and the low rank has one only with
    /// large symbols. The theme's plate shape decides just for the ranks between.
    /// </summary>
    bool HasPlate(SymbolSheet symbol) => theme.RankOf(symbol) switch
    {
        SymbolRank.Top => true,
        SymbolRank.Low => theme.HasLargeSymbols,
        _ => theme.PlateOrAny != PlateShape.None,
    };

    /// <summary>The best picture fills its cell and breaks out of a jewelled frame; good ones stand on plates, the least are small and bare.</summary>
    void Figure(SKCanvas c, SymbolSheet symbol, SKRect cell, SymbolLayers layers)
    {
        string icon = theme.IconOf(symbol.Name);
        SymbolRank rank = theme.RankOf(symbol);
        // A stone that the theme sets for this name goes before the tone found for the icon.
        Shades s = Shades.Of(theme.Stones.TryGetValue(symbol.Name, out Tone chosen) ? chosen : theme.ToneOf(symbol, icon));
        // Top comes first because it takes the jewelled panel in place of the theme's shape. The
        // frame begins at 12 while a picture of 120 begins at 4, which lets the picture rise above
        // it.
        if (layers.HasFlag(SymbolLayers.Plate) && rank == SymbolRank.Top)
            Plates.DrawJewelled(c, new SKRect(4, 12, cell.Right - 4, cell.Bottom - 6), s);
        else if (layers.HasFlag(SymbolLayers.Plate) && HasPlate(symbol))
            Plates.Draw(c, theme.PlateOrAny, theme.HasLargeSymbols ? Middle(cell, width - 12, cell.Height - 12) : Middle(cell, Math.Min(width - 18, 120), cell.Height - 20), metal, s, hasRays: false);
        if (!layers.HasFlag(SymbolLayers.Picture))
            return;
        // Top 120, low 98 or 86. In between, 96 leaves a rim of the plate visible, and 108 is for
        // bare pictures and large symbols.
        float side = rank == SymbolRank.Top ? 120 : rank == SymbolRank.Low ? theme.HasLargeSymbols ? 98 : 86 : HasPlate(symbol) && !theme.HasLargeSymbols ? 96 : 108;
        // Keeps 5 free at both sides on narrow reels: a width of 100 allows 90.
        side = Math.Min(side, width - 10);
        // A bare picture of middle rank has no plate to set it off, so it gets a metal rim
        // instead.
        if (HasPlate(symbol) || rank == SymbolRank.Low)
            Picture(c, icon, Middle(cell, side, side), HasPlate(symbol) ? s.Edge : metal.Edge);
        else
            new Relief { Edge = 2.2f, EdgeColor = metal.Edge, Rim = 2.6f, RimColor = metal.Light }.Draw(c, k => Things.Picture(k, icon, Middle(cell, side, side)));
    }

    static void Picture(SKCanvas c, string icon, SKRect room, SKColor edge) =>
        new Relief { Edge = 2.6f, EdgeColor = edge, Light = 2.2f, Shade = 5, Shadow = 4 }.Draw(c, k => Things.Picture(k, icon, room));

    /// <summary>A golden coin with room for a number, or with its text on it.</summary>
    void Orb(SKCanvas c, SymbolSheet symbol, SKRect cell)
    {
        // Without a stone of the theme OrbTone decides: purple for a multiplier, the theme's tone
        // for a worth of 0, blue for 150, red from 1000 on.
        Shades gold = Shades.Of(Tone.Gold), s = Shades.Of(theme.Stones.GetValueOrDefault(symbol.Name, OrbTone(symbol)));
        float x = cell.MidX, y = cell.MidY - 1;
        // An icon of the theme for this name replaces the whole coin.
        if (theme.Icons.ContainsKey(symbol.Name))
        {
            OwnOrb(c, symbol, cell, s);
            return;
        }
        c.Disc(x, y + 4, 57, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(3));
        // Discs of falling radius leave rings: metal between 56 and 45, then a dark seam, then the
        // stone of 43. The beads at 50.5 run along the middle of the metal ring.
        c.Disc(x, y, 58, Ink.Fill(gold.Edge));
        c.Disc(x, y, 56, Ink.Down(y - 56, y + 56, gold.Shine, gold.Light, gold.Main, gold.Dark));
        for (int i = 0; i < 20; i++)
        {
            // A tenth of pi is 18 degrees, so 20 beads go once around.
            float angle = i * MathF.PI / 10;
            c.Disc(x + 50.5f * MathF.Cos(angle), y + 50.5f * MathF.Sin(angle), 3, Ink.Round(x + 50 * MathF.Cos(angle) - 1, y + 50 * MathF.Sin(angle) - 1, 4, SKColors.White, gold.Light, gold.Dark));
        }
        c.Disc(x, y, 45, Ink.Fill(gold.Edge));
        // The light starts up and left of the middle, about 21 away and so well inside the circle
        // of 43, which makes the face look domed.
        c.Disc(x, y, 43, Ink.Shade(SKShader.CreateTwoPointConicalGradient(new(x - 10, y - 18), 0, new(x, y), 43, [s.Light, s.Main, s.Dark, s.Edge], SKShaderTileMode.Clamp)));
        c.Oval(x, y + 30, 26, 9, Ink.Fill(s.Light.Fade(0.55f)).Soft(4));
        c.Oval(x, y - 27, 27, 11, Ink.Down(y - 38, y - 16, SKColors.White.Fade(0.75f), SKColors.White.Fade(0.05f)));
        // Without text the face stays free for a number that is put there later.
        if (symbol.Text != "")
            Words(c, symbol.Text, new SKRect(x - 38, y - 20, x + 38, y + 20), Tone.Gold);
    }

    /// <summary>A thing of the theme in the coin's place, such as a piggy or a lantern, with a dark plate for its number.</summary>
    void OwnOrb(SKCanvas c, SymbolSheet symbol, SKRect cell, Shades s)
    {
        // The aura has no frame, so the thing's own outline shows.
        BadgeGround(c, Badge.Aura, cell, s);
        Picture(c, theme.IconOf(symbol.Name), Middle(cell, 116, 116), s.Edge);

        // Numbers that code writes stand in the middle; a painted one can keep clear of the face.
        SKRect plate = Middle(cell, 92, 36).Moved(0, symbol.Text == "" ? 0 : 40);
        // A radius of 18 is half the plate's height of 36, which makes round ends.
        c.Box(plate, 18, Ink.Fill(s.Edge.Fade(0.85f)));
        c.Box(plate, 18, Ink.Line(Shades.Of(Tone.Gold).Light, 2));
        if (symbol.Text != "")
            Words(c, symbol.Text, plate.Grown(-7), Tone.Gold);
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
    /// The text is fitted into the box, so longer text comes out smaller. Paint goes from the back
    /// to the front: lowered outline, outline, letters.
    /// </summary>
    static void Words(SKCanvas c, string text, SKRect box, Tone tone, Typeface face = Typeface.Rounded)
    {
        Shades s = Shades.Of(tone);
        using SKPath path = Lettering.Fit(text, box, spacing: 0.03f, face: face);
        // The gradient runs over the height the letters really have, which can be less than the
        // box.
        SKRect seen = path.Bounds;
        c.Save();
        // The wider outline, shifted down, thickens the lower side like a shadow. Restore puts the
        // next strokes back in place.
        c.Translate(0, 1.6f);
        c.Draw(path, Ink.Around(Ink.Rgb("1a0418"), 5.4f));
        c.Restore();
        c.Draw(path, Ink.Around(Ink.Rgb("1a0418"), 4.6f));
        // White runs down into gold rather than into the darker shades of its own tone.
        c.Draw(path, tone == Tone.White ? Ink.Down(seen.Top, seen.Bottom, SKColors.White, Ink.Rgb("fff0b0"), Ink.Rgb("ffc94a")) : Ink.Down(seen.Top, seen.Bottom, s.Shine, s.Light, s.Main));
    }

    /// <summary>
    /// A box of the given size about the cell's middle, 1 higher than centred: 100 high in a cell
    /// of 130 spans 14 to 114. It isn't limited to the cell, so callers mind narrow reels
    /// themselves.
    /// </summary>
    static SKRect Middle(SKRect cell, float wide, float high) =>
        SKRect.Create(cell.MidX - wide / 2, cell.MidY - high / 2 - 1, wide, high);
}
