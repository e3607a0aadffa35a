/*
 * Turns the extras of the current record into values that the vaults, the map, the nudges and the
 * mega bonus can be shown from. Initialize must run before Update, since it supplies the machine's
 * info and sizes the nudges by its columns. Update then reads each feature in turn, and several of
 * them keep their earlier values when their extra isn't valid in the record. FindFault checks raw
 * extras without touching this state.
 */
namespace SlotGame.Machine.S1049;

using Pelmora.Contract;
using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>The extras of one record, read into the state of the features.</summary>
public sealed class FeatureInfo1049
{
    public const int VAULT_POT_MAX_STEP = Sheet1049.FullVault, FEATURE_MAP_INDEX = Sheet1049.MapPay, MAP_CHATER_CNT = Sheet1049.StepsPerChapter;
    const string WILD_SYMBOL_ID = ID_SYMBOL_WILD;

    readonly List<BonusVaultSymbolInfo1049> bonusVaultSymbols = [];
    readonly Dictionary<VaultFeature, VaultPotInfo1049> vaultPots = VaultColors.ToDictionary(color => color, _ => new VaultPotInfo1049());
    /// <summary>
    /// Stands in for the prizes until a record brings them, so that GetMapWinCoins has an entry for
    /// each step.
    /// </summary>
    long[] mapResults = new long[Sheet1049.Steps];
    int[] nudges = [];
    SlotMachineInfo info = null!;

    public bool IsRedVaultFeatureOn { get; private set; }
    public bool IsGreenVaultFeatureOn { get; private set; }
    public bool IsPurpleVaultFeatureOn { get; private set; }
    public bool IsMysteryTrigger { get; private set; }
    public long CurrentMapGauge { get; private set; }
    public long GoalMapGauge { get; private set; }
    public int CurrentMapIndex { get; private set; }
    /// <summary>
    /// Whole division: indexes 0 to MAP_CHATER_CNT - 1 give chapter 0, and MAP_CHATER_CNT itself
    /// begins chapter 1.
    /// </summary>
    public int CurrentMapChapter => CurrentMapIndex / MAP_CHATER_CNT;
    public bool IsMapFeatureTrigger { get; private set; }
    public bool IsMegaFeatureTrigger { get; private set; }
    public long MapFeatureWinCoins { get; private set; }
    public int GrandJackpotWordsBinary { get; private set; }
    public int MajorJackpotWordsBinary { get; private set; }
    public int MinorJackpotWordsBinary { get; private set; }
    public int MiniJackpotWordsBinary { get; private set; }
    public List<MegaBonusFloorInfo1049> MegaBonusFloorInfoList { get; } = [.. Sheet1049.FloorSizes.Select(_ => new MegaBonusFloorInfo1049())];

    List<long> Extras => info.extras;

    public static string ToKmbForMegaBonus(long value) => value.ToKMB(new StringUtils.KMBOption { minLength = 2, ignoreDecimalPointUnderKilos = true });

    /// <summary>Why these extras can't be shown, or null.</summary>
    public static string? FindFault(long[]? extras) =>
        Sheet1049.MapStep.In(extras) is < 0 or > Sheet1049.Steps ? $"map step {Sheet1049.MapStep.In(extras)}"
        : Sheet1049.BonusesIn(extras).Any(bonus => !IsBonus((VaultBonusType)bonus.Kind, bonus.Value)) ? "a vault symbol with an unknown bonus"
        : Sheet1049.TowerItems.In(extras) > 0 && Sheet1049.TowerPicks.AllIn(extras).Where((pick, floor) => pick < 1 || pick > Sheet1049.FloorSizes[floor]).Any() ? "a pick beside its floor"
        : null;

    /// <summary>How far a stack of wilds has to move to fill the window that begins at a place of a strip.</summary>
    public static int CountNudge(string[] strip, int stop)
    {
        // The places wrap past the end of the strip. The count is of symbols that aren't wild, and
        // the sign tells which end they are at: if the window were three high, wild-wild-other
        // would give -1 and other-other-wild 2. A window full of wilds gives 0, which IsNudge
        // takes as no nudge.
        int others = Enumerable.Range(stop, STACKED_WILD_COUNT).Count(place => strip[place % strip.Length] != WILD_SYMBOL_ID);
        return strip[stop % strip.Length] == WILD_SYMBOL_ID ? -others : others;
    }

    public static BonusVaultSymbolInfo1049 ReadBonus(VaultBonusType type, long raw)
    {
        if (type == VaultBonusType.ExtraSpin)
            return new(type, $"+{raw}", raw);
        if (type == VaultBonusType.DP)
            return new(type, raw.ToKMB(new StringUtils.KMBOption { minLength = 3, ignorZeroDecimalPoint = true }), raw);
        string word = $"{type}".ToUpperInvariant();
        // The raw number counts from the end of the word, while the place counts from its start.
        // In a word of five letters, 0 becomes place 4 and 4 becomes place 0. The number must be
        // below the word's length, which IsBonus checks.
        int place = word.Length - 1 - (int)raw;
        return new(type, $"{word[place]}", place);
    }

    public FeatureInfo1049 Initialize(SlotMachine slotMachine)
    {
        info = slotMachine.Info;
        nudges = new int[slotMachine.reelGroup.Column];
        return this;
    }

    /// <param name="isEnter">What the map has won stays as it is.</param>
    public void Update(bool isEnter)
    {
        bonusVaultSymbols.Clear();
        bonusVaultSymbols.AddRange(Sheet1049.BonusesIn(Extras).Select(bonus => ReadBonus((VaultBonusType)bonus.Kind, bonus.Value)));
        UpdateNudges();
        UpdateVaults();
        IsMysteryTrigger = Sheet1049.Mystery.In(Extras) == 1;
        UpdateMap(isEnter);
        GrandJackpotWordsBinary = (int)Sheet1049.Letters.In(Extras, (int)Jackpot.Grand);
        MajorJackpotWordsBinary = (int)Sheet1049.Letters.In(Extras, (int)Jackpot.Major);
        MinorJackpotWordsBinary = (int)Sheet1049.Letters.In(Extras, (int)Jackpot.Minor);
        MiniJackpotWordsBinary = (int)Sheet1049.Letters.In(Extras, (int)Jackpot.Mini);
    }

    /// <summary>Takes over the vaults, and nothing else.</summary>
    public void Copy(FeatureInfo1049 other)
    {
        // The values are copied one by one, so each object keeps its own pots and a later Update
        // of one leaves the other alone.
        foreach ((VaultFeature color, VaultPotInfo1049 pot) in vaultPots)
        {
            VaultPotInfo1049 source = other.GetVaultPot(color);
            pot.currentStep = source.currentStep;
            pot.prevStep = source.prevStep;
            pot.isMaxStep = source.isMaxStep;
            pot.isUpgrade = source.isUpgrade;
        }
    }

    public VaultPotInfo1049 GetVaultPot(VaultFeature vaultFeature) => vaultPots[vaultFeature];

    public int GetBonusVaultSymbolCount() => bonusVaultSymbols.Count;

    public BonusVaultSymbolInfo1049 GetBonusVaultSymbol(int index) => bonusVaultSymbols[index];

    public bool IsNudge(int reelIndex) => GetNudgeCount(reelIndex) != 0;

    public int GetNudgeCount(int reelIndex) => nudges[reelIndex];

    public bool IsValidVaultFeature() => info.IsValidExtra(Sheet1049.Running.Index);

    /// <summary>
    /// A color that isn't in VaultColors, such as a combination of flags, has step 0.
    /// </summary>
    public int GetCurrentVaultStep(VaultFeature vaultFeature) =>
        Array.IndexOf(VaultColors, vaultFeature) is >= 0 and int vault ? (int)Sheet1049.VaultSteps.In(Extras, vault) : 0;

    /// <summary>The prize of the step after so many.</summary>
    public string GetMapWinCoins(int index) => ToKmbForMegaBonus(mapResults[index]);

    /// <summary>
    /// Coins and spins may be any number from 0 up. A jackpot letter must also lie within the name
    /// of its type, or ReadBonus would index outside the word.
    /// </summary>
    static bool IsBonus(VaultBonusType type, long raw) =>
        raw >= 0 && (type is VaultBonusType.DP or VaultBonusType.ExtraSpin || IsJackpotBonusType(type) && raw < $"{type}".Length);

    static MegaBonusItemInfo1049 ReadItem(MegaBonusType type, long value) =>
        new(type, type switch { MegaBonusType.Multiple => $"{value}X", MegaBonusType.coin => ToKmbForMegaBonus(value), _ => "" }, value);

    void UpdateNudges()
    {
        // Without this extra, the nudges of the last record stay.
        if (!info.IsValidExtra(Sheet1049.Nudges.Index))
            return;
        for (int reel = 0; reel < nudges.Length; reel++)
            if (Sheet1049.Nudges.In(Extras, reel) != 1)
                nudges[reel] = 0;
            else if (info.SpinResult.GetData()?.reel_stops?.ElementAtOrDefault(reel) is >= 0 and int stop && info.GetReels()?.ElementAtOrDefault(reel) is { } strip)
                nudges[reel] = CountNudge(strip.Split(','), stop);
    }

    void UpdateVaults()
    {
        // One number holds the running vaults as flags, so several can be on at once.
        VaultFeature running = (VaultFeature)Sheet1049.Running.In(Extras);
        if (IsValidVaultFeature())
        {
            IsRedVaultFeatureOn = running.HasFlag(VaultFeature.Red);
            IsGreenVaultFeatureOn = running.HasFlag(VaultFeature.Green);
            IsPurpleVaultFeatureOn = running.HasFlag(VaultFeature.Purple);
        }
        // On the spin that starts the free spins, the running vaults count as full; during free
        // spins, the waiting ones do; otherwise none does.
        VaultFeature full = info.IsFreespinStart ? running : info.IsFreespin ? (VaultFeature)Sheet1049.Waiting.In(Extras) : VaultFeature.None;
        foreach ((VaultFeature color, VaultPotInfo1049 pot) in vaultPots)
        {
            // The old step has to be saved before it is overwritten, as isUpgrade compares the
            // two: 3 to 4 is an upgrade, while 4 to 4 and 4 to 0 aren't.
            pot.prevStep = pot.currentStep;
            pot.currentStep = GetCurrentVaultStep(color);
            pot.isMaxStep = full.HasFlag(color);
            pot.isUpgrade = pot.prevStep < pot.currentStep;
        }
    }

    void UpdateMap(bool isEnter)
    {
        if (!info.IsValidExtra(Sheet1049.MapStep.Index))
            return;
        CurrentMapIndex = (int)Sheet1049.MapStep.In(Extras);
        CurrentMapGauge = Sheet1049.GaugePoints.In(Extras);
        GoalMapGauge = Sheet1049.GaugeGoal.In(Extras);
        // On entering, the two triggers and the coins keep what the last spin set, while the
        // position and the gauge are still read afresh.
        if (!isEnter)
        {
            SpinResult.WinInfo? win = info.SpinResult.GetFeatureWinInfo(FEATURE_MAP_INDEX);
            IsMapFeatureTrigger = win is not null;
            // A map win with items in the tower is the mega bonus; a map win without them is a
            // plain safe.
            IsMegaFeatureTrigger = IsMapFeatureTrigger && Sheet1049.TowerItems.In(Extras) > 0;
            MapFeatureWinCoins = win?.winCoins ?? 0;
        }
        // Outside the check above, so the floors are also read on entering if the mega bonus was
        // already triggered.
        if (IsMegaFeatureTrigger)
            UpdateFloors();
        if (info.IsValidExtra(Sheet1049.StepPrizes.Index))
            mapResults = Sheet1049.StepPrizes.AllIn(Extras);
    }

    void UpdateFloors()
    {
        foreach ((int index, MegaBonusFloorInfo1049 floor) in MegaBonusFloorInfoList.Index())
        {
            floor.Reset();
            // Picks count from 1 and the list from 0: pick 1 selects item 0. A pick of 0 gives -1,
            // the same as after Reset.
            floor.selectIndex = (int)Sheet1049.TowerPicks.In(Extras, index) - 1;
            floor.itemList.AddRange(Sheet1049.FloorIn(Extras, index).Select(item => ReadItem((MegaBonusType)item.Kind, item.Value)));
        }
    }
}
