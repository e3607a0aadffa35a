namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>Which reels spin, what is on their strips, and where they stop.</summary>
partial class SlotMachine
{
    /// <summary>For each machine item the reels that the next spins start; none of them for all.</summary>
    protected readonly List<List<int>> spinReelIndexList = [];

    /// <summary>The reel groups whose strips can change during a spin.</summary>
    protected readonly List<ReelGroup> enableReelGroupList = [];

    /// <summary>Hides the machine while its reel mode changes.</summary>
    public Func<ReelMode, IEnumerator>? coverBefore;

    readonly List<List<int>> awakeSpinReels = [];

    public void SetSpinReelIndex(IEnumerable<int> reels) => SetSpinReelIndexAt(0, reels);

    /// <summary>The next spins start only these reels of a machine item.</summary>
    public void SetSpinReelIndexAt(int index, IEnumerable<int> reels) => spinReelIndexList[index] = [.. reels];

    public void ResetSpinReelIndex() => ResetSpinReelIndexAt(0);

    public void ResetSpinReelIndexAt(int index) => spinReelIndexList[index].Clear();

    public void ResetSpinReelIndexAll()
    {
        foreach (List<int> reels in spinReelIndexList)
            reels.Clear();
    }

    /// <summary>Changes over to the strips that came with the result.</summary>
    protected virtual IEnumerator ChangeReels()
    {
        yield return Wait.Seconds(reelChangeDelay);
        UpdateEnableReelGroupList();
        foreach (ReelGroup group in enableReelGroupList)
            foreach (ReelGroup.ReelInfo reelInfo in group.reelInfoList)
                TryChangeReelStrip(reelInfo.reel);
        yield return null;
    }

    protected virtual void UpdateEnableReelGroupList()
    {
        enableReelGroupList.Clear();
        machineGroup.ForEachGroup(enableReelGroupList.Add);
    }

    /// <summary>Where the new strip begins doesn't matter: the reel lands where the result is.</summary>
    protected bool TryChangeReelStrip(BaseReel reel)
    {
        ReelStrip strip = reel.reelStrip;
        if (strip.HasNextData)
        {
            strip.ConsumeNextData();
            strip.Jump(Chance.Range(0, strip.Length) - reel.SubSymbolsHalfLength - reel.mainSymbolsLength);
            DispatchTryReelStripChange(reel);
        }
        return true;
    }

    /// <summary>Finds for every reel the place on its strip that shows the result.</summary>
    protected void CreateReelStopInfo() => machineGroup.ForEachWithIndex((item, machineIndex) =>
    {
        ReelGroup group = item.reelGroup;
        UpdateVariableSymbols(group);
        if (Info.GetSymsAt(machineIndex) is not { } syms)
            return;
        List<List<string>> columns = SlotMachineUtils.ConvertSymsToList(syms, group.Column, group.mainSymbolsLength);
        for (int i = 0; i < columns.Count; i++)
            Info.SpinResult.AddStopInfo(CreateReelStopInfo(group.GetReel(i)!.reelStrip, columns[i], machineIndex, i));
    });

    /// <param name="symbolIdList">The reel's part of the result, the top row first.</param>
    protected ReelStopInfo CreateReelStopInfo(ReelStrip reelStrip, List<string> symbolIdList, int machineIndex, int reelIndex) =>
        new(machineIndex, reelIndex, reelStripHelper.FindStopIndexOnReelStrip(reelStrip, symbolIdList), 0);

    /// <summary>
    /// Puts on authored strips what their variable symbols stand for now. Those that were changed before are known by their
    /// tag.
    /// </summary>
    public void UpdateVariableSymbols(ReelGroup reelGroup)
    {
        if (Info.HasReels)
            return;
        for (int i = 0; i < Info.GetVariableSymbolsCount(); i++)
        {
            VariableSymbol symbol = Info.GetVariableSymol(i);
            foreach (ReelGroup.ReelInfo reelInfo in reelGroup.reelInfoList)
            {
                reelInfo.reel.reelStrip.SetAllTags(symbol.origin, symbol.origin);
                reelInfo.reel.reelStrip.SetID(symbol.origin, symbol.current);
            }
        }
    }

    /// <summary>In free spins a link comes before a respin, and that before the free spins themselves.</summary>
    public ReelMode CalculateReelMode(bool isFreeSpin, bool isLinkRespin, bool isRespin)
    {
        if (isLinkRespin)
            return ReelMode.LinkRespin;
        if (isFreeSpin)
            return isRespin ? ReelMode.RespinOnFree : ReelMode.Free;
        return isRespin ? ReelMode.RespinOnRegular : ReelMode.Regular;
    }

    public void SetReelMode(ReelMode reelMode)
    {
        if (reelMode == CurrentReelMode)
            return;
        CurrentReelMode = reelMode;
        OnReelModeChanged(reelMode);
        DispatchChangeReelMode(reelMode);
    }

    /// <summary>What follows in the same frame isn't seen either.</summary>
    protected IEnumerator SetReelModeUnseen(ReelMode reelMode)
    {
        yield return Cover(reelMode);
        SetReelMode(reelMode);
    }

    /// <summary>For what has to change already before the reel mode does, which must follow in the same frame.</summary>
    protected IEnumerator Cover(ReelMode next)
    {
        if (coverBefore is not null)
            yield return coverBefore(next);
    }

    protected virtual void OnReelModeChanged(ReelMode reelMode)
    {
    }

    /// <summary>Remembers the visible symbols until <see cref="LoadSymbols"/>.</summary>
    public virtual void SaveSymbols(bool includeStickySymbol) =>
        machineGroup.ForEach(item => item.SaveSymbols(includeStickySymbol, saveSymbolsWithValues));

    public virtual void LoadSymbols() => machineGroup.ForEach(item => item.LoadSymbols());

    /// <summary>The lists of the items that take part.</summary>
    List<List<int>> ListSpinReels()
    {
        awakeSpinReels.Clear();
        for (int i = 0; i < spinReelIndexList.Count; i++)
            if (machineGroup.GetItem(i) is { IsSleeping: false })
                awakeSpinReels.Add(spinReelIndexList[i]);
        return awakeSpinReels;
    }
}
