namespace SlotGame.Machine.S1063;

using Pelmora.Contract;

/// <summary>Knows whether the lion comes, how far his reel has to move, and which coins he throws.</summary>
public sealed class SlotMachineInfo1063(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType)
    : SlotMachineInfo(reelColumn, reelRow, slotOrientationType, jackpotWinType)
{
    public const string SYMBOL_ID_COLLECT = "21";

    const int FULION_REEL_VALID_ROW = 3;
    static readonly int EXTRAS_DP = Sheet1063.ExtraCoins.Index, EXTRAS_FULION_FEATURE_TRIGGER = Sheet1063.Trigger.Index;

    public bool IsFuLionFeatureTrigger { get; private set; }

    /// <summary>The lion leaps in after a line win.</summary>
    public bool IsFuLionFeatureMysteryTrigger { get; private set; }
    public bool IsFuLionFeatureNudge { get; private set; }

    /// <summary>In rows, upwards.</summary>
    public int FuLionFeatureNudgeCount { get; private set; }

    /// <summary>The ids of the extra coins, reel by reel, each from its bottom row.</summary>
    public List<long>[] DpSymbolList { get; private set; } = [];

    public override void SetData(SpinData spinData, int machineCount, int reelColumn, int reelRow, bool includeFeatureToLineWin)
    {
        base.SetData(spinData, machineCount, reelColumn, reelRow, includeFeatureToLineWin);
        UpdateFuLionFeature();
    }

    void UpdateFuLionFeature()
    {
        IsFuLionFeatureTrigger = GetExtraValue(EXTRAS_FULION_FEATURE_TRIGGER) == Sheet1063.Triggered;
        IsFuLionFeatureMysteryTrigger = GetExtraValue(EXTRAS_FULION_FEATURE_TRIGGER) == Sheet1063.Mystery;
        if (IsFuLionFeatureTrigger)
        {
            List<string> fromTop = SlotMachineUtils.ConvertSymsToList(GetSyms()!, ReelColumn, FULION_REEL_VALID_ROW)[0];
            int missing = FULION_REEL_VALID_ROW - fromTop.Count(id => id == SYMBOL_ID_COLLECT);
            IsFuLionFeatureNudge = missing > 0;
            FuLionFeatureNudgeCount = fromTop[0] == SYMBOL_ID_COLLECT ? -missing : missing;
        }
        DpSymbolList = [.. Enumerable.Range(0, ReelColumn).Select(reel =>
            Enumerable.Range(0, ReelRow).Reverse().Select(row => GetExtraValue(EXTRAS_DP + row * ReelColumn + reel)).ToList())];
    }
}
