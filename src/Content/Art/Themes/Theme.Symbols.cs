namespace Pelmora.Content;

using Pelmora.Contract;
using SkiaSharp;

/// <summary>How much a picture symbol pays beside the others of its machine, which decides how large and rich it is drawn.</summary>
enum SymbolRank
{
    High,
    Top,
    Low,
}

/// <summary>What a theme says about its symbols.</summary>
partial record Theme
{
    static readonly Tone[] grounds = [Tone.Blue, Tone.Coral, Tone.Green, Tone.Purple, Tone.Gold, Tone.Teal, Tone.Pink, Tone.Deep];

    static readonly WinMotion[] motionsInTurn = [WinMotion.Swing, WinMotion.Flip, WinMotion.Pounce, WinMotion.Shine];

    readonly LetterSet? letters;

    public PlateShape Plate { get; init; }

    /// <summary>Symbols that fill their cells: larger letters, and a wide plate under every picture.</summary>
    public bool HasLargeSymbols { get; init; }

    public LetterSet Letters { get => letters ?? Style.Letters; init => letters = value; }

    public Badge Wild { get; init; } = Badge.Panel;

    public Badge Scatter { get; init; } = Badge.Medallion;

    /// <summary>Pictures for symbols whose names don't say which to take; each may be an <see cref="Emblem"/>.</summary>
    public Dictionary<string, string> Icons { get; init; } = [];

    /// <summary>The grounds of special symbols, coins and pictures that have to be told from each other, by their names.</summary>
    public Dictionary<string, Tone> Stones { get; init; } = [];

    /// <summary>Symbols that the machine draws itself, on a square of 100, by their names. The pay table shows them so too.</summary>
    public Dictionary<string, Action<SKCanvas>> Drawings { get; init; } = [];

    /// <summary>The words on special symbols for which that of their kind would mislead, by their names.</summary>
    public Dictionary<string, string> Banners { get; init; } = [];

    /// <summary>How symbols move when they win, by their names; the others move as suits their rank.</summary>
    public Dictionary<string, WinMotion> Motions { get; init; } = [];

    /// <summary>By the symbols' names.</summary>
    Dictionary<string, SymbolRank> Ranks { get; init; } = [];

    internal PlateShape PlateOrAny => Plate == PlateShape.Any ? PlateShape.Tile + Math.Abs(Seed) % 5 : Plate;

    /// <summary>The ground of coins that carry a value.</summary>
    internal Tone OrbTone => grounds[Math.Abs(Seed) % grounds.Length];

    string SymbolChoices =>
        $"{Plate} {Letters} {Wild} {Scatter} {string.Join(' ', Icons)} {string.Join(' ', Ranks)}{string.Join(' ', Stones)}{string.Join(' ', Banners)}{string.Join(' ', Drawings.Keys)}{(HasLargeSymbols ? " large" : "")}";

    /// <summary>
    /// The theme with the ranks of a sheet's pictures. Where no card letters are the low symbols, the cheaper half of the pictures are.
    /// Those of keno are equals.
    /// </summary>
    internal Theme Ranking(MachineSheet sheet)
    {
        SymbolSheet[] plain = [.. sheet.Symbols.Where(symbol => symbol.Kinds == SymbolKinds.None)];
        SymbolSheet[] pictures = [.. plain.Where(SymbolPainter.IsPicture).OrderByDescending(Best)];
        int firstLow = plain.Any(symbol => CardLetters.Has(symbol.Name)) ? pictures.Length : (pictures.Length + 1) / 2;
        Dictionary<string, SymbolRank> ranks = [];
        for (int i = 0; i < pictures.Length; i++)
            ranks[pictures[i].Name] = i == 0 && Best(pictures[i]) == plain.Max(Best) || sheet.Bar == MachineBar.Keno ? SymbolRank.Top
                : i < firstLow ? SymbolRank.High : SymbolRank.Low;
        return this with { Ranks = ranks };

        static int Best(SymbolSheet symbol) => symbol.Pays.DefaultIfEmpty().Max();
    }

    internal SymbolRank RankOf(SymbolSheet symbol) => Ranks.GetValueOrDefault(symbol.Name);

    internal WinMotion MotionOf(SymbolSheet symbol)
    {
        if (Motions.TryGetValue(symbol.Name, out WinMotion chosen))
            return chosen;
        if (symbol.Height > 1 || symbol.Is(SymbolKinds.Link | SymbolKinds.Multiplier))
            return WinMotion.Pulse;
        if (symbol.Kinds != SymbolKinds.None)
            return symbol.Is(SymbolKinds.Wild) ? WinMotion.Burst : WinMotion.Swing;
        if (!SymbolPainter.IsPicture(symbol))
            return Letters is LetterSet.Gems or LetterSet.Suits or LetterSet.Wood ? WinMotion.Flip : WinMotion.Shine;
        return RankOf(symbol) == SymbolRank.Top ? WinMotion.Pounce : motionsInTurn[symbol.Id % motionsInTurn.Length];
    }

    /// <summary>The picture for a symbol's name.</summary>
    internal string IconOf(string name) => FindIcon(name) ?? throw new ArgumentException($"{Name} has no picture for \"{name}\": name one in its theme's Icons");

    /// <summary>Jackpots are named after their grades, which seldom are pictures.</summary>
    internal string IconOf(SymbolSheet symbol) => symbol.Is(SymbolKinds.Jackpot) ? FindIcon(symbol.Name) ?? "crown" : IconOf(symbol.Name);

    /// <summary>The ground that sets a picture off; its number spreads equal ones.</summary>
    internal Tone ToneOf(SymbolSheet symbol, string icon)
    {
        SKColor main = MainColor.Of(icon);
        return Enumerable.Range(0, 7).Select(i => grounds[(symbol.Id + i) % 7])
            .Select((tone, order) => (tone, score: Math.Min(0.5f, MainColor.Distance(Shades.Of(tone).Main, main)) - order * 0.04f))
            .MaxBy(choice => choice.score).tone;
    }

    string? FindIcon(string name)
    {
        if (Icons.TryGetValue(name, out string? chosen))
            return Emblem.Parse(chosen).Recipe;
        if (Emblem.IsComposed(name))
            return Emblem.Parse(name).Recipe;
        string plain = name.ToLowerInvariant().Replace(' ', '-');
        return VectorSet.Has(plain) ? plain : VectorSet.Names.FirstOrDefault(known => known.Split('-').Contains(plain));
    }
}
