namespace SlotGame.Machine.S1064;

using Pelmora.Engine;

/// <summary>What the last record has told about locked rows and the pot.</summary>
public sealed class ExtraInfo1064 : Component
{
    const int EXTRA_INDEX_UNLOCK_ROW = 0, EXTRA_COUNT_UNLOCK_ROW = 5, EXTRA_INDEX_UNLOCK_ROW_COUNT = 5;
    const int EXTRA_INDEX_POT_LEVEL = 6, EXTRA_INDEX_POT_UPGRADE_COUNT = 7, EXTRA_INDEX_POT_WIN = 8;
    const int EXTRA_INDEX_JACKPOT_UPGRADE = 9, EXTRA_COUNT_JACKPOT_UPGRADE = 5;

    SlotMachineInfo info;
    int prevPotLevel;

    /// <summary>For each locked row, from the lowest; 0 when it is open.</summary>
    public List<int> CurrentUnlockSymbolCount { get; } = [];

    public int CurrentUnlockRowCount { get; private set; }

    public int CurrentPotLevel { get; private set; }

    public int JackpotUpgradeCount { get; private set; }

    /// <summary>This spin bursts the pot.</summary>
    public bool IsPotFeature { get; private set; }

    /// <summary>What one upgrade adds to each jackpot.</summary>
    public List<long> JackpotAddValue { get; } = [];

    public bool IsPotUpgrade { get; private set; }

    public int ResultJackpotGrade { get; private set; }

    /// <summary>A pick around no jackpot could never end, and more upgrades than coins could never be shown.</summary>
    public static string? FindFault(SpinData record)
    {
        if (record.extras is not { Length: > EXTRA_INDEX_POT_WIN } extras || extras[EXTRA_INDEX_POT_WIN] == 0)
            return null;
        if (record.pays?.LastOrDefault(pay => pay.jp >= 0) is not { jp: < EXTRA_COUNT_JACKPOT_UPGRADE } || record.progs?.Length != EXTRA_COUNT_JACKPOT_UPGRADE)
            return "a pot without a jackpot";
        return extras[EXTRA_INDEX_POT_UPGRADE_COUNT] is < 0 or > PickFeature1064.MAX_RESULT_COUNT ? $"{extras[EXTRA_INDEX_POT_UPGRADE_COUNT]} upgrades" : null;
    }

    public void Initialize()
    {
        info = GetComponent<SlotMachine>()!.Info;
        CurrentPotLevel = prevPotLevel = 0;
        OnUpdateInfo();
    }

    public void OnUpdateInfo()
    {
        CurrentUnlockSymbolCount.Clear();
        JackpotAddValue.Clear();
        CurrentUnlockRowCount = JackpotUpgradeCount = 0;
        IsPotFeature = false;
        if (!info.IsValidExtra(EXTRA_INDEX_POT_WIN))
            return;
        List<long> extras = info.extras;
        CurrentUnlockSymbolCount.AddRange(extras.GetRange(EXTRA_INDEX_UNLOCK_ROW, EXTRA_COUNT_UNLOCK_ROW).Select(count => (int)count));
        CurrentUnlockRowCount = (int)extras[EXTRA_INDEX_UNLOCK_ROW_COUNT];
        prevPotLevel = CurrentPotLevel;
        CurrentPotLevel = (int)extras[EXTRA_INDEX_POT_LEVEL];
        IsPotUpgrade = prevPotLevel < CurrentPotLevel;
        JackpotUpgradeCount = (int)extras[EXTRA_INDEX_POT_UPGRADE_COUNT];
        IsPotFeature = extras[EXTRA_INDEX_POT_WIN] != 0;
        ResultJackpotGrade = info.SpinResult.JackpotGrade;
        if (extras.Count >= EXTRA_INDEX_JACKPOT_UPGRADE + EXTRA_COUNT_JACKPOT_UPGRADE)
            JackpotAddValue.AddRange(extras.GetRange(EXTRA_INDEX_JACKPOT_UPGRADE, EXTRA_COUNT_JACKPOT_UPGRADE));
    }

    /// <summary>What all upgrades of the pick add to a jackpot.</summary>
    public long GetUpgradeValue(int jackpotGrade) => JackpotAddValue.ElementAtOrDefault(jackpotGrade) * JackpotUpgradeCount;
}
