namespace SlotGame.Machine;

/// <summary>What the last spin won, and where its reels stop.</summary>
public partial class SpinResult
{
    const int PreparedWins = 50;

    readonly ObjectPool<WinInfo> winInfoPool = new(PreparedWins, () => new WinInfo(), true);
    readonly ObjectPool<WinInfoGroup> winInfoGroupPool;

    /// <summary>By machine index.</summary>
    readonly List<WinInfoGroup> winInfoGroupList = [];

    /// <summary>By feature number.</summary>
    readonly Dictionary<int, List<WinInfo>> featureWinInfoList = [];

    /// <summary>The wins of every machine item, in the record's order.</summary>
    readonly List<WinInfo> totalWinInfoList = [];

    SpinData? data;
    bool includeFeatureToLineWin;

    public SpinResult(JackpotWinType jackpotWinType)
    {
        JackpotWinType = jackpotWinType;
        winInfoGroupPool = new(1, () => new WinInfoGroup(winInfoPool), true);
    }

    public long WinCoinsTotal { get; private set; }

    /// <summary>The features' wins with the line wins before their multipliers.</summary>
    public long WinCoinsTotalOriginal { get; private set; }

    /// <summary>The line wins.</summary>
    public long WinCoinsHit { get; private set; }

    public long WinCoinsHitOriginal { get; private set; }

    public long WinCoinsJackpot { get; private set; }

    public long WinCoinsFeature { get; private set; }

    /// <summary>How big the line wins are beside the bet.</summary>
    public WinGrade WinGrade { get; private set; }

    public JackpotWinType JackpotWinType { get; }

    /// <summary>-1 without a jackpot.</summary>
    public int JackpotGrade { get; private set; } = -1;

    public long WinPearlTotal { get; private set; }

    public long WinTicketTotal { get; private set; }

    /// <summary>Multiplies all line wins when above 1.</summary>
    public int AllWinsMultiplay { get; private set; }

    /// <summary>Filled by the machine after each record, and read in its order when the reels stop.</summary>
    public List<ReelStopInfo> ReelStopInfoList { get; } = [];

    /// <summary>How many records have been taken.</summary>
    public long UpdatedCount { get; private set; }

    /// <summary>The record's own total.</summary>
    public long earn { get; private set; }

    public SpinData? GetData() => data;

    public void SetData(SpinData data, long currentTotalBet, int machineCount, int reelColumn, int reelRow, bool includeFeatureToLineWin)
    {
        Clear();
        this.data = data;
        this.includeFeatureToLineWin = includeFeatureToLineWin;
        UpdatedCount++;
        WinPearlTotal = data.earn_pearl;
        WinTicketTotal = data.earn_ticket;
        AllWinsMultiplay = data.allwins_mul;
        earn = data.earn;
        UpdateWinInfos(data, machineCount, reelColumn, reelRow);
        UpdateWin(currentTotalBet);
    }

    /// <summary>Adds everything up again, for machines that have changed wins.</summary>
    public void UpdateWin(long currentTotalBet)
    {
        SetupWinCoins();
        SetupWinGrade(currentTotalBet);
    }

    public void SetupWinGrade(long currentTotalBet) => WinGrade = SlotMachineUtils.GetWinGrade(WinCoinsHit, currentTotalBet);

    /// <summary>Fills in which cells a win has hit, and what they show.</summary>
    public void SetHitSymbols(WinInfo winInfo, long pos, int reelColumn, int reelRow)
    {
        winInfo.ClearHits(reelColumn);
        if (pos == 0)
            return;
        for (int cell = 0; cell < reelColumn * reelRow; cell++)
        {
            if (!SlotMachineUtils.ContainsCell(pos, cell))
                continue;
            SymbolPosition position = SlotMachineUtils.ConvertIndexToSymbolPosition(cell, reelColumn, reelRow);
            winInfo.hitSymbolPositions[position.reelIndex].Add(position.mainIndex);
            winInfo.paylineHitLength++;
            if (SlotMachineUtils.ConvertSymbolIDFromSyms(data?.syms, reelColumn, reelRow, position.reelIndex, position.mainIndex) is { } id)
                winInfo.hitSymbolIdList[id] = winInfo.hitSymbolIdList.GetValueOrDefault(id) + 1;
        }
    }

    public int GetWinInfoCount(int machineIndex) => GetWinInfoGroup(machineIndex)?.GetWinInfoCount() ?? 0;

    public WinInfo? GetWinInfo(int machineIndex, int index) => GetWinInfoGroup(machineIndex)?.GetWinInfo(index);

    public WinInfoGroup? GetWinInfoGroup(int machineIndex) =>
        machineIndex >= 0 && machineIndex < winInfoGroupList.Count ? winInfoGroupList[machineIndex] : null;

    /// <summary>Those of all machines.</summary>
    public IReadOnlyList<WinInfo> Wins => totalWinInfoList;

    public int GetWinInfoCountOfAllMachines() => totalWinInfoList.Count;

    public WinInfo GetWinInfoFromAllMachines(int index) => totalWinInfoList[index];

    /// <summary>How many features have won something.</summary>
    public int GetFeatureWinInfoCount() => featureWinInfoList.Count;

    /// <summary>The feature's first win.</summary>
    public WinInfo? GetFeatureWinInfo(int featureID) => featureWinInfoList.GetValueOrDefault(featureID)?[0];

    /// <summary>The feature's wins, in a list of the caller's own.</summary>
    public List<WinInfo>? GetFeatureWinInfoList(int featureID) =>
        featureWinInfoList.TryGetValue(featureID, out List<WinInfo>? wins) ? [.. wins] : null;

    /// <summary>It isn't among the line wins, which the record's multiplier raises.</summary>
    public bool IsFeatureWin(WinInfo winInfo) => winInfo.feature > 0 || winInfo.jackpot >= 0 && JackpotWinType == JackpotWinType.Feature;

    /// <summary>What this win pays, with the record's multiplier.</summary>
    public long GetPaidCoins(WinInfo winInfo) => winInfo.winCoins * (IsFeatureWin(winInfo) ? 1 : Math.Max(1, AllWinsMultiplay));

    /// <summary>What the jackpots of this grade have brought, without all else that was won with them.</summary>
    public long GetJackpotCoins(int grade) => totalWinInfoList.Where(win => win.jackpot == grade).Sum(GetPaidCoins);

    public void AddStopInfo(ReelStopInfo stopInfo) => ReelStopInfoList.Add(stopInfo);

    /// <summary>All zeros when the reel has none.</summary>
    public ReelStopInfo GetStopInfo(int reelIndex, int machineIndex) =>
        ReelStopInfoList.Find(info => info.reelIndex == reelIndex && info.machineIndex == machineIndex);

    /// <summary>Moves the stop of a reel that has one already.</summary>
    public void SetStopInfo(ReelStopInfo stopInfo)
    {
        for (int i = 0; i < ReelStopInfoList.Count; i++)
            if (ReelStopInfoList[i].reelIndex == stopInfo.reelIndex && ReelStopInfoList[i].machineIndex == stopInfo.machineIndex)
                ReelStopInfoList[i] = stopInfo;
    }

    public bool IsBigWin() => WinGrade >= WinGrade.Big;

    public bool IsMiniWin() => WinGrade == WinGrade.Mini;

    public bool IsJackpot() => JackpotGrade >= 0;

    void Clear()
    {
        totalWinInfoList.Clear();
        featureWinInfoList.Clear();
        foreach (WinInfoGroup group in winInfoGroupList)
        {
            group.Clear();
            winInfoGroupPool.Return(group);
        }
        winInfoGroupList.Clear();
        ReelStopInfoList.Clear();
    }

    void UpdateWinInfos(SpinData data, int machineCount, int reelColumn, int reelRow)
    {
        for (int machineIndex = 0; machineIndex < machineCount; machineIndex++)
        {
            WinInfoGroup group = winInfoGroupPool.Get();
            winInfoGroupList.Add(group);
            foreach (SpinData.Pay pay in data.GetPaysAt(machineIndex) ?? [])
            {
                WinInfo winInfo = ReadWin(pay, reelColumn, reelRow);
                group.Add(winInfo);
                totalWinInfoList.Add(winInfo);
                if (winInfo.feature <= 0)
                    continue;
                if (!featureWinInfoList.TryGetValue(winInfo.feature, out List<WinInfo>? wins))
                    featureWinInfoList[winInfo.feature] = wins = [];
                wins.Add(winInfo);
            }
        }
    }

    WinInfo ReadWin(SpinData.Pay pay, int reelColumn, int reelRow)
    {
        WinInfo winInfo = winInfoPool.Get();
        winInfo.paylineIndex = pay.line - 1;
        winInfo.oriCoins = pay.ori;
        winInfo.winCoins = pay.pay;
        winInfo.multiply = pay.mul;
        winInfo.jackpot = pay.jp;
        winInfo.feature = pay.feature;
        winInfo.reversePayline = pay.r == 1;
        winInfo.oriPos = pay.pos;
        SetHitSymbols(winInfo, pay.pos, reelColumn, reelRow);
        return winInfo;
    }

    void SetupWinCoins()
    {
        long lines = 0, linesOriginal = 0, features = 0;
        JackpotGrade = -1;
        WinCoinsJackpot = 0;
        foreach (WinInfo winInfo in totalWinInfoList)
        {
            if (IsFeatureWin(winInfo))
            {
                features += winInfo.winCoins;
            }
            else
            {
                linesOriginal += winInfo.oriCoins;
                lines += winInfo.winCoins;
            }
            if (winInfo.jackpot >= 0)
            {
                JackpotGrade = winInfo.jackpot;
                WinCoinsJackpot = winInfo.winCoins;
            }
        }

        WinCoinsHit = lines * Math.Max(1, AllWinsMultiplay);
        WinCoinsHitOriginal = linesOriginal;
        WinCoinsFeature = features;
        WinCoinsTotal = features + WinCoinsHit;
        WinCoinsTotalOriginal = features + linesOriginal;
        if (includeFeatureToLineWin)
        {
            WinCoinsHit = WinCoinsTotal;
            WinCoinsFeature = 0;
        }
        if (IsJackpot() && JackpotWinType == JackpotWinType.ExcludeHitWin)
            WinCoinsHit -= WinCoinsJackpot;
    }
}
