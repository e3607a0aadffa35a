/*
 * Swaps the free spins' reels into the machine and counts the keys that land on them. Initialize
 * overrides the reel group, fills the strips, sets the locks and starts listening; OnEnd gives the
 * machine its own reels and lines back and stops listening. Initialize may run again without OnEnd
 * between, as after a pick, so its steps must bear repeating. While it listens, OnReelStateEnd
 * passes the keys to lockRowManager.
 */
namespace SlotGame.Machine.S1064;

using Pelmora.Engine;

/// <summary>Free spins on tall reels, whose upper rows are opened by keys.</summary>
public sealed class FreeFeature1064 : Feature1064
{
    const string UNLOCK_ROW_SYMBOL_ID = "21";
    const int BaseLines = 0, FreeLines = 1;

    public ReelGroup reelGroup;
    public string defaultReelStrip = "";
    public LockRowManager1064 lockRowManager;
    public Paylines paylines;

    readonly ReelStripHelper reelStripHelper = new();
    ReelStripFeed feed;
    SlotMachine1064 slotMachine;

    public override void Initialize(List<string>? startSymsList, ExtraInfo1064 extraInfo)
    {
        OverrideReelGroup();
        SetupReelGroup(startSymsList);
        lockRowManager.Initialize(extraInfo);

        // After a pick it is listening already, and every key would count twice.
        reelGroup.OnStateEnd.Remove(OnReelStateEnd);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    public override void OnEnd()
    {
        slotMachine.MainMachine.ClearOverrideReelGroup(true);
        slotMachine.ResetSpinReelIndex();
        reelGroup.OnStateEnd.Remove(OnReelStateEnd);
        DrawLinesOn(slotMachine.ReelGroup, BaseLines);
    }

    protected override void Awake()
    {
        feed = reelGroup.GetComponent<ReelStripFeed>()!;
        slotMachine = GetComponentInParent<SlotMachine1064>()!;
    }

    void OverrideReelGroup()
    {
        slotMachine.MainMachine.SetOverrideReelGroup(reelGroup, true);
        DrawLinesOn(reelGroup, FreeLines);
    }

    void DrawLinesOn(ReelGroup reels, int table)
    {
        SlotMachineInfo info = slotMachine.Info;
        info.SetReelColumnAndRow(reels.Column, reels.Row);
        // Comes before the lines are read, since GetPaylinesCount and GetPayline are to answer
        // from the chosen table.
        info.SwitchPaylines(table);
        paylines.reelGroup = reels;
        paylines.SetPaylinesData(false, [.. Enumerable.Range(0, info.GetPaylinesCount()).Select(line => info.GetPayline(line).ToList())]);
    }

    void SetupReelGroup(List<string>? startSymsList)
    {
        FeedToReelStrip();
        // Strips that the feed left empty get the default, as a reel without symbols has nothing
        // to show.
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            if (info.reel.reelStrip.Length == 0)
                info.reel.reelStrip.Setup(defaultReelStrip.Split(','));
        // Without given start symbols the strips are turned to those of the last record, before
        // InitializeReels, so that the reels start from there.
        if (startSymsList is null)
            ReelStripJumpToSyms();
        InitializeReels();
    }

    void FeedToReelStrip() => feed.Feed(slotMachine.Info.GetReelsAt(0));

    void InitializeReels()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.Initialize();
    }

    void ReelStripJumpToSyms()
    {
        // Symbols of another shape, such as those of a smaller set of reels, would split into
        // wrong columns, so the strips then stay where they are.
        if (slotMachine.Info.GetSyms() is not { } syms || syms.Length != reelGroup.Column * reelGroup.Row)
            return;
        List<List<string>> columns = SlotMachineUtils.ConvertSymsToList(syms, reelGroup.Column, reelGroup.Row);
        for (int i = 0; i < columns.Count; i++)
        {
            ReelStrip strip = reelGroup.GetReel(i)!.reelStrip;
            strip.Jump(reelStripHelper.FindStopIndexOnReelStrip(strip, columns[i]));
        }
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) ended)
    {
        if (ended.state != ReelState.Slowdown)
            return;
        // Two keys on one reel call OnAppear twice, and each call counts every closed row down by
        // one.
        for (int row = 0; row < ended.reel.mainSymbolsLength; row++)
            if (ended.reel.GetMainSymbol(row).id == UNLOCK_ROW_SYMBOL_ID)
                lockRowManager.OnAppear();
    }
}
