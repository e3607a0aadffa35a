namespace Pelmora.Contract;

[Flags]
public enum SymbolKinds
{
    None = 0,
    Wild = 1,
    Scatter = 2,
    Link = 4,
    Bonus = 8,
    Jackpot = 16,
    Multiplier = 32,
    Blank = 64,
}

public sealed record SymbolSheet(int Id, string Name, SymbolKinds Kinds = SymbolKinds.None)
{
    /// <summary>For wilds that make no line by themselves, because they win a jackpot.</summary>
    public static readonly int[] NoLine = [0, 0, 0];

    /// <summary>What the client calls it. A look that the server never sends, such as a big "10_1", has a spare number and its name here.</summary>
    public string Key { get; init; } = $"{Id}";

    /// <summary>What one, two, three ... in a row pay, in credits.</summary>
    public int[] Pays { get; init; } = [];

    /// <summary>
    /// What a single one is worth wherever it lands, where the symbol shows a value: in hundredths of the total bet, unless the machine
    /// says of what.
    /// </summary>
    public long Worth { get; init; }

    /// <summary>The grade of the jackpot that a link symbol is, or -1.</summary>
    public int Jackpot { get; init; } = -1;

    /// <summary>By how much a wild multiplies every win that it is part of.</summary>
    public int Multiplier { get; init; } = 1;

    /// <summary>Cells that the symbol covers upward from its own, for tall ones.</summary>
    public int Height { get; init; } = 1;

    /// <summary>A text that the symbol shows, such as a value.</summary>
    public string Text { get; init; } = "";

    public bool Is(SymbolKinds kind) => (Kinds & kind) != 0;

    public int PayFor(int count) => count >= 1 && count <= Pays.Length ? Pays[count - 1] : 0;
}
