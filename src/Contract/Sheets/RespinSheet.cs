namespace Pelmora.Contract;

/// <summary>Single spins that follow by themselves.</summary>
public sealed record RespinSheet
{
    /// <summary>How often a spin leads to a respin.</summary>
    public double Chance { get; init; } = 0.02;

    /// <summary>Instead of by chance, a respin follows whenever another reel is full of wilds; these reels stay as they are.</summary>
    public bool HoldsWildReels { get; init; }

    public int Spins { get; init; } = 1;

    /// <summary>Whether the wins of a series are paid together at its end.</summary>
    public bool PaidAtEnd { get; init; }
}
