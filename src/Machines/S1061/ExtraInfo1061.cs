/*
 * Turns the numeric extras of a spin record into typed state for the link and its pots. Initialize
 * takes the machine's info and reads it once; after that OnUpdateInfo refills cells, upgrades and
 * levels from a full record, and SetUpgradeBindList works out which cells an upgrade reaches.
 * FindFault checks a raw record against the ranges the reading relies on. For the payout,
 * SetOverlapLinkJackpotList has to build the queues before GetOverlapLinkJackpot takes wins from
 * them. SetNormalFeature switches the pot state off, and SetPotFeature brings it back by reading
 * again.
 */
namespace SlotGame.Machine.S1061;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>What the extras of the last record say about pots, gauge, locks and the cells of the link.</summary>
public sealed class ExtraInfo1061 : Component
{
    public const int MAX_LINK_SYMBOL_COUNT = Sheet1061.LinkCells, DEFAULT_POT_LEVEL = 1, SUPER_POT_LEVEL = Sheet1061.GaugeSteps;

    /// <summary>
    /// Has to be set before OnUpdateInfo meets an upgrade id, since the amount of an upgrade is
    /// looked up through it.
    /// </summary>
    public LinkSymbolManager1061 linkSymbolManager;

    readonly List<UpgradeSymbolInfo> upgradeInfos = [];
    readonly List<RespinInfo> respinInfos = [];
    /// <summary>
    /// Keyed by the negative PayValue, from -1 for the grand to -5 for the mini.
    /// </summary>
    readonly Dictionary<long, Queue<long>> jackpotQueue = [];
    SlotMachineInfo info;

    public int PurplePotLevel { get; private set; }

    public int RedPotLevel { get; private set; }

    public int BluePotLevel { get; private set; }

    public bool PurplePotUpgrade { get; private set; }

    public bool RedPotUpgrade { get; private set; }

    public bool BluePotUpgrade { get; private set; }

    public int SuperBonusLevel { get; private set; }

    public long AverageBet { get; private set; }

    public PotFeatureType CurrentPotFeature { get; private set; }

    public int CurrentLinkSymbolCount { get; private set; }

    public int CurrentLinkLockRowCount { get; private set; }

    /// <summary>The symbols that each locked row still takes, from the top.</summary>
    public List<int> CurrentUnlockRowCount { get; private set; } = [];

    public int UnlockMaxCount { get; private set; }

    public bool IncludePurplePot => CurrentPotFeature.HasFlag(PotFeatureType.Purple);

    public bool IncludeRedPot => CurrentPotFeature.HasFlag(PotFeatureType.Red);

    public bool IncludeBluePot => CurrentPotFeature.HasFlag(PotFeatureType.Blue);

    /// <summary>
    /// Takes a full gauge and all three pots at once.
    /// </summary>
    public bool IsSuperLink => SuperBonusLevel == SUPER_POT_LEVEL && IncludePurplePot && IncludeRedPot && IncludeBluePot;

    /// <summary>Outside a link a short record does no harm: it only empties the pots.</summary>
    public static string? FindFault(long[]? extras, bool isLink)
    {
        if (extras is null || extras.Length < Sheet1061.Prizes.End)
            return isLink ? "too few extras for a link" : null;
        if (Sheet1061.Gauge.In(extras) is < 0 or > SUPER_POT_LEVEL || Sheet1061.Pots.In(extras) is < 0 or > Sheet1061.AllPots)
            return "no such step or pot";
        if (Sheet1061.PotLevels.AllIn(extras).Any(level => level is < 0 or > Sheet1061.TopPotLevel) || Sheet1061.RowCounts.AllIn(extras).Any(count => count < 0))
            return "no such level or lock";
        // Mini is -5, so -5 to -1 pass as jackpots and -6 is refused; zero and above isn't limited
        // here.
        return Sheet1061.Values.AllIn(extras).Any(value => value < (int)LinkSymbol1061.JackpotValueType.Mini) ? "no such jackpot" : null;
    }

    public void Initialize()
    {
        info = GetComponent<SlotMachine>()!.Info;
        OnUpdateInfo();
    }

    public void OnUpdateInfo()
    {
        List<long> extras = info.extras;
        if (extras.Count < Sheet1061.Prizes.End)
        {
            // The cells, upgrades and other numbers keep what the last full record gave them.
            PurplePotLevel = RedPotLevel = BluePotLevel = DEFAULT_POT_LEVEL;
            return;
        }
        (PurplePotUpgrade, PurplePotLevel) = ReadPot(0, PurplePotLevel);
        (RedPotUpgrade, RedPotLevel) = ReadPot(1, RedPotLevel);
        (BluePotUpgrade, BluePotLevel) = ReadPot(2, BluePotLevel);
        SuperBonusLevel = (int)Sheet1061.Gauge.In(extras);
        AverageBet = Sheet1061.AverageBet.In(extras);
        CurrentPotFeature = (PotFeatureType)Sheet1061.Pots.In(extras);
        CurrentLinkSymbolCount = (int)Sheet1061.HeldCount.In(extras);
        CurrentLinkLockRowCount = (int)Sheet1061.LockedCount.In(extras);
        UnlockMaxCount = (int)Sheet1061.KeyCount.In(extras);
        CurrentUnlockRowCount = [.. Sheet1061.RowCounts.AllIn(extras).Select(count => (int)count)];
        respinInfos.Clear();
        upgradeInfos.Clear();
        // Filled in cell order, so the index in the list is the cell number, on which
        // SetUpgradeBindList and GetRespinInfo rely.
        for (int cell = 0; cell < MAX_LINK_SYMBOL_COUNT; cell++)
        {
            respinInfos.Add(new RespinInfo(cell, Sheet1061.Values.In(extras, cell), Sheet1061.Upgrades.In(extras, cell), Sheet1061.Prizes.In(extras, cell)));
            // An id of 0 or less means no upgrade on that cell. An id the manager doesn't know
            // still makes an entry, with an amount of 0.
            if (Sheet1061.UpgradeIds.In(extras, cell) is > 0 and long id)
                upgradeInfos.Add(new UpgradeSymbolInfo(cell, (int)id, linkSymbolManager.GetLinkSymbolInfo($"{id}")?.DP ?? 0));
        }
        // Comes after the loop, as a chain may reach cells that are later in the list.
        SetUpgradeBindList();

        (bool HasRisen, int Level) ReadPot(int pot, int before)
        {
            int level = (int)Sheet1061.PotLevels.In(extras, pot) + 1;
            // A stored 2 becomes level 3. Coming from 2 it counts as risen, from 3 or more it
            // doesn't. On the first read the level before is 0, so level 1 is left out, or an
            // untouched pot would count as risen.
            return (before < level && level != DEFAULT_POT_LEVEL, level);
        }
    }

    public void SetUpgradeBindList()
    {
        foreach (UpgradeSymbolInfo upgrade in upgradeInfos)
            upgrade.UpgradeSyms = Sheet1061.ChainFrom(upgrade.ReelIndex, cell => respinInfos[cell].ResultUpgradeValue > 0);
    }

    /// <summary>Lines up the wins of each jackpot, in the order of their cells.</summary>
    public void SetOverlapLinkJackpotList()
    {
        jackpotQueue.Clear();

        // A jackpot behind a lock has won nothing, and isn't collected.
        foreach (IGrouping<long, RespinInfo> grade in respinInfos.Where(cell => cell is { PayValue: < 0, ResultJackpotValue: > 0 }).GroupBy(cell => cell.PayValue))
            jackpotQueue[grade.Key] = new(grade.Select(cell => cell.ResultJackpotValue));
    }

    /// <summary>
    /// Takes the win out of its queue. With two minis of 500 and 700 in cell order, calls with -5
    /// give 500, then 700, then 0; a grade with no queue gives 0 as well.
    /// </summary>
    public long GetOverlapLinkJackpot(long jackpotIndex) => jackpotQueue.TryGetValue(jackpotIndex, out Queue<long>? wins) && wins.TryDequeue(out long win) ? win : 0;

    public RespinInfo? GetRespinInfo(int reelIndex) => respinInfos.ElementAtOrDefault(reelIndex);

    /// <summary>
    /// Hands out the live list, which OnUpdateInfo clears and refills; DrawLine copies it because
    /// it may still run then.
    /// </summary>
    public List<UpgradeSymbolInfo> GetUpgradeRespinInfo() => upgradeInfos;

    /// <summary>The largest win of each grade, the grand first.</summary>
    public long[] GetJackpotList(int length) =>
        [.. Enumerable.Range(1, length).Select(grade => respinInfos.Where(cell => cell.PayValue == -grade).Select(cell => cell.ResultJackpotValue).DefaultIfEmpty().Max())];

    public bool GetPotUpgrade(PotFeatureType type) => type switch
    {
        PotFeatureType.Purple => PurplePotUpgrade,
        PotFeatureType.Red => RedPotUpgrade,
        PotFeatureType.Blue => BluePotUpgrade,
        _ => false,
    };

    public int GetPotLevel(PotFeatureType type) => type switch
    {
        PotFeatureType.Purple => PurplePotLevel,
        PotFeatureType.Red => RedPotLevel,
        PotFeatureType.Blue => BluePotLevel,
        _ => DEFAULT_POT_LEVEL,
    };

    public void SetNormalFeature()
    {
        // Outside a pot feature the levels keep what the record says.
        if (CurrentPotFeature == PotFeatureType.None)
            return;
        CurrentPotFeature = PotFeatureType.None;
        PurplePotLevel = RedPotLevel = BluePotLevel = DEFAULT_POT_LEVEL;
    }

    public void SetPotFeature()
    {
        // None is what SetNormalFeature leaves behind; reading the extras again brings back the
        // feature and levels they hold.
        if (CurrentPotFeature == PotFeatureType.None)
            OnUpdateInfo();
    }

    /// <param name="PayValue">0 for an empty cell, a jackpot from -1, coins, or the symbol on which a wheel stops.</param>
    public sealed record RespinInfo(int LinkIndex, long PayValue, long ResultUpgradeValue, long ResultJackpotValue)
    {
        public int ReelIndex => LinkIndex % Sheet1061.Columns;

        /// <summary>
        /// Rows count from the bottom here, but cells from the top. With 5 columns and 8 rows, cell
        /// 7 is reel 2 in the second row from the top, so 8 - 1 - 1 = 6.
        /// </summary>
        public int MainSymbolIndex => Sheet1061.LinkRows - 1 - LinkIndex / Sheet1061.Columns;

        public override string ToString() =>
            $"Reel {ReelIndex} Main {MainSymbolIndex} Link {LinkIndex} Pay {PayValue} ResultUpgrade {ResultUpgradeValue},  ResultJackpot {ResultJackpotValue}";
    }

    /// <param name="ReelIndex">The cell of the upgrade symbol.</param>
    /// <param name="DirectPayID">The coin whose value it adds.</param>
    public sealed record UpgradeSymbolInfo(int ReelIndex, int DirectPayID, long CurrentValue)
    {
        public List<int> UpgradeSyms { get; set; } = [];

        public override string ToString() =>
            $"Upgrade:: dp {DirectPayID}, reelIndex {ReelIndex}, currentValue {CurrentValue}, UpgradeSyms {string.Join(", ", UpgradeSyms)}";
    }
}
