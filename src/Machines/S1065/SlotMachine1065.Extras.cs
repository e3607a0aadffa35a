/*
 * Reads the machine's own values out of the number arrays of its records, and looks for faults in
 * them. Values of a spin stand in extras, those of the picks in specialExtras, at positions taken
 * from Sheet1065. The getters only index, cast and copy, so they count on FindFault or
 * FindPickFault having passed. Each check gives null when it finds nothing wrong, or else a short
 * text on the first fault.
 */
namespace SlotGame.Machine.S1065;

using Pelmora.Contract;

/// <summary>What the records tell beyond their grids.</summary>
partial class SlotMachine1065
{
    public enum SlotMode
    {
        NONE = 0,
        NORMAL = 1,
        FREE = 2,

        /// <summary>The picks follow the spin.</summary>
        SELECT = 3,
    }

    /// <summary>What the first pick does to the second.</summary>
    public enum SuperPickMode
    {
        NONE = 0,
        REMOVE_5_JACKPOT = 1,
        UPGRADE_JACKPOT = 2,
        DOUBLE_PICK_JACKPOT = 3,
        SINGLE_PICK_JACKPOT = 4,
    }

    const int POT_TRIGGER_VALUE = 1;

    static readonly int EXTRA_POT_STEP = Sheet1065.PotStep.Index, EXTRA_POT_TRIGGER = Sheet1065.PotTrigger.Index;
    static readonly int EXTRA_QUICK_HIT_NUM = Sheet1065.SapphireCount.Index, EXTRA_FREE_WILD_INDEX = Sheet1065.Wedge.Index, EXTRA_FREE_UNLOCK_REEL_NUM = Sheet1065.WindowsOpen.Index;
    /// <summary>
    /// The end is the last position, not the one behind it: 17 + 3 - 1 = 19. Ranges that use it
    /// therefore add 1.
    /// </summary>
    static readonly int EXTRA_FREE_UNLOCK_NEED_NUM_START = Sheet1065.SapphiresNeeded.Index, EXTRA_FREE_UNLOCK_NEED_NUM_END = Sheet1065.SapphiresNeeded.End - 1;

    /// <summary>In the replies of the picks.</summary>
    static readonly int EXTRA_SUPER_PICK = Sheet1065.Wish.Index;
    static readonly int EXTRA_JACKPOT_PICK = Sheet1065.Prize.Index, EXTRA_JACKPOT_PAY = EXTRA_JACKPOT_PICK + 1, EXTRA_JACKPOT_ORI_PAY = EXTRA_JACKPOT_PICK + 2;
    static readonly int EXTRA_DOUBLE_JACKPOT_PICK = Sheet1065.SecondPrize.Index, EXTRA_DOUBLE_JACKPOT_PAY = EXTRA_DOUBLE_JACKPOT_PICK + 1, EXTRA_DOUBLE_JACKPOT_ORI_PAY = EXTRA_DOUBLE_JACKPOT_PICK + 2;
    static readonly int EXTRA_UPGRADE_JACKPOT_PAY_INDEX_START = Sheet1065.UpgradedValues.Index, EXTRA_UPGRADE_JACKPOT_PAY_INDEX_END = Sheet1065.UpgradedValues.End - 1;

    /// <summary>By wedge of the wheel: 1 for each reel that is wild.</summary>
    static readonly int[][] STICKY_REEL_INFO_INDEX = [.. Sheet1065.WildReels.Select(reels => reels.Select(flag => flag - '0').ToArray())];

    /// <summary>
    /// Wedge 0, "01010", gives 0, 1, 0, 1, 0. Each call builds a new list, so a caller can change
    /// it without touching the table.
    /// </summary>
    public static List<int> GetStickyReel(int row) => [.. STICKY_REEL_INFO_INDEX[row]];

    /// <summary>
    /// Answers only SELECT or NORMAL; any trigger value but 1 counts as a normal spin.
    /// </summary>
    public SlotMode GetSlotMode() => Info.GetExtraValue(EXTRA_POT_TRIGGER) == POT_TRIGGER_VALUE ? SlotMode.SELECT : SlotMode.NORMAL;

    public int GetPotStep() => (int)Info.GetExtraValue(EXTRA_POT_STEP);

    public int GetJackPotSymbolNum() => (int)Info.GetExtraValue(EXTRA_QUICK_HIT_NUM);

    public int GetWildIndex() => (int)Info.GetExtraValue(EXTRA_FREE_WILD_INDEX);

    public int GetUnlockReelNum() => (int)Info.GetExtraValue(EXTRA_FREE_UNLOCK_REEL_NUM);

    public List<int> GetUnlockNeedNumList() => [.. Info.extras[EXTRA_FREE_UNLOCK_NEED_NUM_START..(EXTRA_FREE_UNLOCK_NEED_NUM_END + 1)].Select(count => (int)count)];

    /// <summary>
    /// A cast accepts numbers that the enum doesn't define; FindPickFault is what rejects them.
    /// </summary>
    public SuperPickMode GetSuperPick() => (SuperPickMode)GetSuperPickIndex();

    public int GetSuperPickIndex() => (int)Info.GetSpecialExtraValue(EXTRA_SUPER_PICK);

    public int GetJackpotIndex() => (int)Info.GetSpecialExtraValue(EXTRA_JACKPOT_PICK);

    public long GetJackpotWin() => Info.GetSpecialExtraValue(EXTRA_JACKPOT_PAY);

    public long GetJackpotOriPay() => Info.GetSpecialExtraValue(EXTRA_JACKPOT_ORI_PAY);

    public int GetDoubleJackpotIndex() => (int)Info.GetSpecialExtraValue(EXTRA_DOUBLE_JACKPOT_PICK);

    public long GetDoubleJackpotPay() => Info.GetSpecialExtraValue(EXTRA_DOUBLE_JACKPOT_PAY);

    public long GetDoubleJackpotOriPay() => Info.GetSpecialExtraValue(EXTRA_DOUBLE_JACKPOT_ORI_PAY);

    /// <summary>From the least jackpot up.</summary>
    public long[] GetUpgradeJackpotCoinList() => [.. Info.specialExtras[EXTRA_UPGRADE_JACKPOT_PAY_INDEX_START..(EXTRA_UPGRADE_JACKPOT_PAY_INDEX_END + 1)]];

    /// <summary>From the top jackpot down, for as many as the bet decides on.</summary>
    public bool[] GetJackpotLockList() =>
        [.. Enumerable.Range(0, Info.GetBenefitRangeCount()).Reverse().Select(grade => Info.GetBenefitIndex(grade) >= Info.TotalBetIndex)];

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindExtrasFault(enterData.extras);

    /// <summary>
    /// The base check has to report a null spinData, as the next one reads from it, and
    /// FindExtrasFault has to pass before the sapphire count is read. With 4 sapphires, a pay whose
    /// jp is 0 or more is a fault; with 5 it passes.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        base.FindFault(spinData) ?? FindExtrasFault(spinData!.extras)
        ?? (spinData!.extras![EXTRA_QUICK_HIT_NUM] < Sheet1065.LeastJackpot && Array.Exists(spinData.GetPaysAt(0) ?? [], pay => pay.jp >= 0) ? "a jackpot without its symbols" : null);

    /// <summary>
    /// The length comes first, so that the positions read below it exist. Wedges run from 0 to 7,
    /// and at least one window is open.
    /// </summary>
    static string? FindExtrasFault(long[]? extras) =>
        extras is null || extras.Length <= EXTRA_FREE_UNLOCK_NEED_NUM_END ? "extras are missing"
        : extras[EXTRA_POT_STEP] is < 0 or > MAX_POT_STEP ? $"pot step {extras[EXTRA_POT_STEP]}"
        : extras[EXTRA_FREE_WILD_INDEX] < 0 || extras[EXTRA_FREE_WILD_INDEX] >= STICKY_REEL_INFO_INDEX.Length ? $"wedge {extras[EXTRA_FREE_WILD_INDEX]}"
        : extras[EXTRA_FREE_UNLOCK_REEL_NUM] is < 1 or > MultiReelFeature1065.MAX_UNLOCK_NUM ? $"{extras[EXTRA_FREE_UNLOCK_REEL_NUM]} reel sets"
        : null;

    /// <summary>A board could never be finished with an outcome that none of its tiles shows.</summary>
    string? FindPickFault(string act)
    {
        // The pick replies reach up to position 13, so at least 14 values are needed before a
        // getter is called.
        if (Info.GetSpecialExtrasCount() <= EXTRA_UPGRADE_JACKPOT_PAY_INDEX_END)
            return "extras are missing";
        SuperPickMode mode = GetSuperPick();
        // An undefined mode is a fault for both picks, NONE only for the first.
        if (!Enum.IsDefined(mode) || act == ACT_SUPER_PICK && mode == SuperPickMode.NONE)
            return $"mode {mode}";
        // The remove mode takes the 5s off the board, which leaves 6 to 9.
        bool isOnBoard(int jackpot) => jackpot is >= Sheet1065.LeastJackpot and <= Sheet1065.TopJackpot && (jackpot > Sheet1065.LeastJackpot || mode != SuperPickMode.REMOVE_5_JACKPOT);
        // Two equal jackpots could never finish: with 7 and 7, JackpotPick1065 counts each 7 for
        // the first, so the second count stays 0 and never equals 3.
        bool hasSecond = mode != SuperPickMode.DOUBLE_PICK_JACKPOT || isOnBoard(GetDoubleJackpotIndex()) && GetDoubleJackpotIndex() != GetJackpotIndex();
        // The first pick settles only the mode, so jackpots aren't checked in its reply.
        return act == ACT_SUPER_PICK || isOnBoard(GetJackpotIndex()) && hasSecond ? null : $"jackpots {GetJackpotIndex()} and {GetDoubleJackpotIndex()} in mode {mode}";
    }
}
