namespace Pelmora.Contract;

/// <summary>A coin of a replayed link, as four values among the extras.</summary>
/// <param name="Order">The respin in which it lands; 0 when it stands on the spin's own grid.</param>
/// <param name="Cell">Row by row from the top left.</param>
/// <param name="Value">In total bets, but a jackpot in coins.</param>
/// <param name="Jackpot">Its grade, or -1. The grand lies in no cell, and comes last.</param>
public readonly record struct CoinRecord(long Order, long Cell, long Value, long Jackpot)
{
    public const int Length = 4, Grand = 0, Grades = 4;

    public bool IsGrand => Jackpot == Grand;

    public static List<CoinRecord> ListIn(IReadOnlyList<long>? extras, int start = 0) =>
        [.. new ExtraSlot(start, Length).RecordsIn(extras).Select(values => new CoinRecord(values[0], values[1], values[2], values[3]))];

    /// <summary>Why these can't be shown on a grid of so many cells, or null.</summary>
    public static string? FindFault(List<CoinRecord> records, int cellCount) => records
        .Where(record => record.Cell < 0 || record.Cell >= cellCount || record.Value < 0 || record.Jackpot is < -1 or >= Grades)
        .Select(record => $"{record} fits no grid")
        .FirstOrDefault();

    public long CoinsAt(long totalBet) => Jackpot < 0 ? Value * totalBet : Value;
}
