/*
 * Turns the coin records in a spin's extras into pooled CoinInfo objects and finds them by index,
 * by cell or by respin. UpdateCoins has to run for a new spin before anything is read, since the
 * queries only look at the list and the dictionary that it fills. It hands the old objects back to
 * the pool first, so a CoinInfo kept over an update may come to show another coin.
 */
namespace SlotGame.Machine.S1020;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The coins of the last spin and of its link.</summary>
public sealed class CoinManager(SlotMachineInfo slotMachineInfo)
{
    /// <summary>
    /// The first three extras are the scarabs' cells, Sheet1020.BeetleCells, so the coin records
    /// begin at 3.
    /// </summary>
    public const int START_EXTRA_INDEX = 3;

    const int PreparedCoins = 10;

    readonly List<CoinInfo> coinInfoList = [];
    readonly Dictionary<int, CoinInfo> coinInfoDicAtPos = [];
    readonly ObjectPool<CoinInfo> coinInfoPool = SetupPool(slotMachineInfo.ReelColumn, slotMachineInfo.ReelRow);

    public IReadOnlyList<CoinInfo> Coins => coinInfoList;

    public void UpdateCoins(SlotMachineInfo info)
    {
        ClearPool();
        foreach (CoinRecord record in CoinRecord.ListIn(info.extras, START_EXTRA_INDEX))
        {
            string value = CoinHelper.CalculateCoinValue(info.CurrentTotalBet, record.Jackpot, record.Value);
            Log.Debug($"[coin] pos : {record.Cell}, coin : {record.Value}, jackpot : {record.Jackpot}, value : {value}");
            CoinInfo coin = coinInfoPool.Get();
            coin.Set(record.IsGrand ? -1 : record.Order, record.Cell, record.Value, record.Jackpot, value);
            coinInfoList.Add(coin);
        }
        SetupCoinInfoDictionaryAtPos();
    }

    public int GetCount() => coinInfoList.Count;

    public CoinInfo GetCoinInfo(int index) => coinInfoList[index];

    /// <summary>
    /// Throws on an empty list. LinkFeature looks for the grand here, so the order of the records
    /// has to be kept.
    /// </summary>
    public CoinInfo GetLastCoinInfo() => coinInfoList[^1];

    public CoinInfo? GetCoinInfoAtPos(int pos) => coinInfoDicAtPos.GetValueOrDefault(pos);

    public int GetCountAtOrder(int order) => coinInfoList.Count(coin => coin.Order == order);

    static ObjectPool<CoinInfo> SetupPool(int columns, int rows) => new(PreparedCoins, () => new CoinInfo(columns, rows), true);

    void ClearPool()
    {
        coinInfoList.ForEach(coinInfoPool.Return);
        coinInfoList.Clear();
    }

    void SetupCoinInfoDictionaryAtPos()
    {
        // TryAdd below keeps the first coin of a cell and passes over a later one with the same
        // Pos, where Add would throw.
        coinInfoDicAtPos.Clear();
        foreach (CoinInfo coin in coinInfoList)
            coinInfoDicAtPos.TryAdd(coin.Pos, coin);
    }
}
