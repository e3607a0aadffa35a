namespace SlotGame.Machine.S1031;

using Pelmora.Contract;

/// <summary>The coins of a link, its first chain, and the moves that close that chain.</summary>
public sealed class CoinManager1031(SlotMachineInfo info, ReelGroup mainReelGroup)
{
    /// <summary>The cells of a row, and those of a column.</summary>
    public const int ROW_COUNT = Sheet1031.Columns, COLUMN_COUNT = Sheet1031.Rows;

    const string coinSymbolID = "12";

    readonly WeightedRandom<string> coinValues =
        new(("1", 300), ("2", 220), ("3", 150), ("5", 120), ("7", 100), ("10", 50), (CoinTexts.Mini, 30), (CoinTexts.Minor, 20), (CoinTexts.Major, 10));

    readonly List<CoinInfo> coinInfoList = [];
    /// <summary>For every cell that a coin slides into, the cell that it comes from.</summary>
    readonly Dictionary<int, int> moveTargets = [];
    readonly List<int> coinLockPosList = [];

    public enum MoveType
    {
        None = 0,
        Left = 1,
        Right = 2,
        Center = 3,
    }

    /// <summary>The cells of a mask, column by column.</summary>
    public static IEnumerable<int> CellsOf(long mask) => ReplayCells.SPIN_ORDERS.Where(cell => (mask >> cell & 1) != 0);

    /// <param name="coins">The columns of a row that hold a coin, from the left.</param>
    public static MoveType GetChainSymbolMoveType(List<int> coins) => coins.FindIndex(column => coins.Contains(column + 1)) is >= 0 and int pair
        ? coins[pair] < ROW_COUNT / 2 ? MoveType.Left : MoveType.Right
        : MoveType.Center;

    /// <summary>The columns between which the coins of a row slide to form one run.</summary>
    public static IEnumerable<(int To, int From)> ListMoves(List<int> coins)
    {
        int runStart = GetChainSymbolMoveType(coins) switch
        {
            MoveType.Left => coins[0],
            MoveType.Right => coins[^1] + 1 - coins.Count,
            _ => 1,
        };
        return coins.Select((column, i) => (To: runStart + i, From: column)).Where(move => move.To != move.From);
    }

    public void SetCoinInfo()
    {
        ResetCoinInfo();
        coinInfoList.AddRange(ChainCoin1031.ListIn(info.extras).Select(coin =>
            new CoinInfo((int)coin.Respin, (int)coin.Cell, coin.Value, (int)coin.Locks, (int)coin.Jackpot, coin.Final) { CoinValueString = GetCoinValue(coin.Value, coin.Jackpot) }));
    }

    public string GetCoinValue(long coinValue, long jackpotKind) => jackpotKind switch
    {
        -1 => CoinTexts.Amount(GetCoinValueLong(coinValue)),
        CoinRecord.Grand => CoinTexts.Amount(coinValue),
        > 0 and < CoinRecord.Grades => CoinTexts.Jackpot(jackpotKind),
        _ => "",
    };

    public long GetCoinValueLong(long coinValue) => coinValue * info.CurrentTotalBet;

    public void SetReelStripStartCoinValue() => CoinTexts.Dress(mainReelGroup, coinSymbolID, GetRandomCoinValue);

    public static void SetReelStripInitialize(ReelGroup reelGroup) => CoinTexts.Dress(reelGroup, coinSymbolID, () => "");

    /// <summary>Writes the values of the spin's own coins where the reels will stop. Answers whether there are any.</summary>
    public bool SetReelStripStopCoinValue()
    {
        SetupStartCoinLockPos();
        SetupCoinMoveTarget();
        foreach (CoinInfo coin in GetCoinInfoList(0))
        {
            (int row, int reel) = Math.DivRem(GetSourceOf(coin.CoinPos), ROW_COUNT);
            CoinTexts.WriteAtStop(mainReelGroup.GetReel(reel)!, info.SpinResult.GetStopInfo(reel, 0), COLUMN_COUNT - 1 - row, coin.CoinValueString);
        }
        return coinInfoList.Count > 0;
    }

    /// <summary>Where the coin of a cell stands before the slide.</summary>
    public int GetSourceOf(int coinPos) => moveTargets.GetValueOrDefault(coinPos, coinPos);

    /// <summary>Raises a coin by one total bet, and answers its new text.</summary>
    public string UpdateCoinValuePerTotalBet(int coinPos) =>
        GetCoinInfoByCoinPos(coinPos) is { } coin ? coin.CoinValueString = CoinTexts.Amount(GetCoinValueLong(++coin.CurrentCoinValue)) : "";

    public CoinInfo? GetCoinInfoByCoinPos(int pos) => coinInfoList.Find(coin => coin.CoinPos == pos);

    public long GetFinalCoinValue(int pos) => GetCoinValueLong(GetCoinInfoByCoinPos(pos)?.FinalTotalBet ?? 0);

    /// <summary>What a jackpot begins anew with.</summary>
    public long GetNextJackpot(int kind) => info.finalJackpotCoins[kind];

    public void ResetCoinInfo() => coinInfoList.Clear();

    public List<CoinInfo> GetCoinInfoList(int respinCount) => coinInfoList.FindAll(coin => coin.RespinCount == respinCount);

    public List<CoinInfo> GetJackpotCoinInfoList() => [.. coinInfoList.Where(coin => coin.JackpotKind != -1).OrderBy(coin => coin.JackpotKind)];

    public CoinInfo GetLastCoinInfo() => coinInfoList[^1];

    /// <summary>The link works on these very objects.</summary>
    public (Dictionary<int, int> MoveTargets, List<int> CoinLockPosList) GetContainer() => (moveTargets, coinLockPosList);

    string GetRandomCoinValue() => coinValues.GetRandom()! is var value && long.TryParse(value, out long bets) ? GetCoinValue(bets, -1) : value;

    void SetupStartCoinLockPos()
    {
        coinLockPosList.Clear();
        coinLockPosList.AddRange(CellsOf(Sheet1031.FirstChain.In(info.extras)));
    }

    void SetupCoinMoveTarget()
    {
        moveTargets.Clear();
        if (coinLockPosList.GroupBy(cell => cell / ROW_COUNT).LastOrDefault(row => row.Count() >= Sheet1031.CoinsInRow) is not { } chainRow)
            return;
        int start = chainRow.Key * ROW_COUNT;
        foreach ((int to, int from) in ListMoves([.. Enumerable.Range(0, ROW_COUNT).Where(column => $"{info.GetSyms()![start + column]}" == coinSymbolID)]))
            moveTargets[start + to] = start + from;
    }

    /// <param name="CoinValue">In total bets, but a jackpot in coins.</param>
    /// <param name="JackpotKind">Its grade, or -1.</param>
    public sealed record CoinInfo(int RespinCount, int CoinPos, long CoinValue, int CoinLockPos, int JackpotKind, long FinalTotalBet)
    {
        public string CoinValueString { get; set; } = "";

        /// <summary>The total bets that it shows now.</summary>
        public long CurrentCoinValue { get; set; } = JackpotKind == -1 ? CoinValue : 0;

        public int ReelIndex => CoinPos % ROW_COUNT;

        public int MainSymbolIndex => COLUMN_COUNT - 1 - CoinPos / ROW_COUNT;

        public override string ToString() =>
            $"Respin {RespinCount} / CoinPos {CoinPos} / CoinString {CoinValueString} / JackpotKind {JackpotKind} / ReelIndex {ReelIndex} / MainIndex {MainSymbolIndex}"
            + $" / CoinValue {CoinValue} / CoinLockPos {CoinLockPos} / CurrentCoinValue {CurrentCoinValue} / FinalTotalBet {FinalTotalBet}";
    }
}
