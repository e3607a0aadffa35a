namespace Pelmora.Contract;

/// <param name="Start">What it is worth after it was won, in total bets.</param>
/// <param name="Symbols">How many jackpot symbols on the grid win it; 0 when the machine has a way of its own.</param>
public sealed record JackpotSheet(string Name, double Start, int Symbols = 0)
{
    /// <summary>The growth of a jackpot that starts at one bet. One that starts four times as high grows twice as fast.</summary>
    const double LeastGrowth = 0.00021;

    /// <summary>The share of every bet that is added to it.</summary>
    public double Growth { get; init; } = LeastGrowth * Math.Sqrt(Start);
}
