namespace Pelmora.Server.Machines;

/// <summary>What a symbol that carries a value is worth.</summary>
/// <param name="Jackpot">Its grade, or -1 for a plain amount.</param>
public readonly record struct Coin(long Coins, int Jackpot = -1)
{
    public bool IsJackpot => Jackpot >= 0;
}
