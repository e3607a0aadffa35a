namespace Pelmora.Contract;

/// <summary>A page of the pay table about something that only this machine does.</summary>
/// <param name="Title">Replaces the page of that title that is told from the sheet, such as "FREE SPINS".</param>
/// <param name="Symbol">The one that does it.</param>
public sealed record FeatureSheet(string Title, string Words, int? Symbol = null)
{
    /// <summary>What there is to win or to choose: a large value, and a few words under it.</summary>
    public (StepValue Value, string Words)[] Steps { get; init; } = [];

    /// <summary>Symbols side by side that win the only step.</summary>
    public int[] Example { get; init; } = [];

    /// <summary>Whether each step follows from the one before.</summary>
    public bool Climbs { get; init; }

    /// <summary>How jackpots are won, and what each of them starts at.</summary>
    /// <param name="jackpots">The highest first.</param>
    public static FeatureSheet OfJackpots(JackpotSheet[] jackpots, string words, int? symbol = null) => new("JACKPOTS", words, symbol)
    {
        Steps = [.. jackpots.Reverse().Select(jackpot => (jackpot, jackpot.Name.ToUpperInvariant()))],
    };
}

/// <summary>A text, or a number: that is a prize in total bets, which the page tells in coins at the player's bet.</summary>
public readonly record struct StepValue(string Text, double Bets = 0)
{
    /// <summary>Whether the prize is only the least that there is to win.</summary>
    public bool Grows { get; init; }

    /// <summary>The symbol that pays it, where each step has its own.</summary>
    public int? Symbol { get; init; }

    public static implicit operator StepValue(string text) => new(text);

    public static implicit operator StepValue(double bets) => new("", bets);

    public static implicit operator StepValue(JackpotSheet jackpot) => new("", jackpot.Start) { Grows = true };
}
