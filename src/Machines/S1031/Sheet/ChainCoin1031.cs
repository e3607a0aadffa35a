namespace Pelmora.Contract;

/// <summary>A coin of the link, as six values among the extras.</summary>
/// <param name="Cell">Where it stands after the slide. The grand lies in no cell of its own, and comes last.</param>
/// <param name="Value">In total bets, but a jackpot in coins.</param>
/// <param name="Locks">The cells that join the chain in its respin.</param>
/// <param name="Final">The total bets that its cell pays.</param>
public readonly record struct ChainCoin1031(long Respin, long Cell, long Value, long Locks, long Jackpot, long Final)
{
    public const int Length = 6;

    const int Cells = Sheet1031.Columns * Sheet1031.Rows;

    public static List<ChainCoin1031> ListIn(IReadOnlyList<long>? extras) => Sheet1031.FirstChain.In(extras) == 0 ? []
        : [.. new ExtraSlot(Sheet1031.FirstChain.End, Length).RecordsIn(extras).Select(x => new ChainCoin1031(x[0], x[1], x[2], x[3], x[4], x[5]))];

    /// <summary>Why these extras can't be shown, or null.</summary>
    public static string? FindFault(IReadOnlyList<long>? extras)
    {
        List<ChainCoin1031> coins = ListIn(extras);
        if (coins.Exists(coin => coin is not { Respin: >= 0, Cell: >= 0 and < Cells, Value: >= 0, Jackpot: >= -1 and < CoinRecord.Grades, Final: >= 0 }))
            return "a coin fits no grid";
        long filled = coins.Aggregate(0L, (mask, coin) => mask | 1L << (int)coin.Cell);
        return (LockedIn(extras) & ~filled) == 0 ? null : "a chained cell has no coin";
    }

    /// <summary>The cells of the chain as the link ends.</summary>
    public static long LockedIn(IReadOnlyList<long>? extras) => ListIn(extras).Aggregate(Sheet1031.FirstChain.In(extras), (mask, coin) => mask | coin.Locks);
}
