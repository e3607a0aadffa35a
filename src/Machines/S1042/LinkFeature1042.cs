/*
 * Runs a link round on one reel for each cell. Initialize sets up the grid, then each respin goes
 * through SpinStart, SpinPreStop, SpinStop and SpinEnd, and LinkEnd gives the reels back. A piñata
 * that lands is covered by a sticky copy and its cell leaves Grid.Free, so it spins no more. Which
 * cells form blocks comes from Info, and linkMerge draws and pays them. Grid is made in
 * OnSlotMachineAwake, which must come before all of this.
 */
namespace SlotGame.Machine.S1042;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The link's fifteen cells: piñatas stay where they land, and grow together after each respin.</summary>
public sealed class LinkFeature1042 : Component
{
    const SymbolVisualType appearVisual = SymbolVisualType.Etc6;

    public SlotMachine1042 slotMachine;
    public ReelGroup reelGroup;
    public ReelStripFeed feed;
    public Transform stickyRoots;
    public LinkSpinUI1042 spinUI;
    public LinkMerge1042 linkMerge;
    public string defaultStripChunk = "";
    public string wildSymbolID = "13";
    public string pinataSymbolID = "19";

    /// <summary>What rests in its dark look.</summary>
    public string[] linkSubstitutableIds = [];

    public float playStartDelayTime = 0.5f;
    public float spinStartDelayTime = 0.1f;
    public float spinEndDelayTime = 0.2f;
    public float transitionTime = 1;
    public float mergeTime = 1;
    public float resultStartDelayTime = 1;
    public float appearStartDelayTime = 0.45f;
    public float defaultIntervalTime = 0.2f;
    public SoundPlayer reelStopSound;
    public SoundPlayer landSound;

    List<int> superBonusSymPos = [];
    bool isSuperBonus;

    /// <summary>Its free cells are those that still spin, in the order of their stops.</summary>
    public LinkGrid Grid { get; private set; }

    SlotMachineInfo Info => slotMachine.Info;

    /// <param name="startSymbolIDList">One for each cell; null for a player who comes back.</param>
    public IEnumerator Initialize(List<string>? startSymbolIDList, bool isSuperBonus)
    {
        this.isSuperBonus = isSuperBonus;
        // The merge code looks up cells in this reel group, so it must have it before the first
        // cover or merge.
        linkMerge.Initialize(reelGroup);
        OverrideReelGroup();
        Grid.Reset();
        // Both ways to initialize the reels jump to stops on the strips, so the strips must be fed
        // first.
        FeedToReelStrip();
        if (startSymbolIDList is null)
            InitializeReels();
        else
            InitializeReels(startSymbolIDList);
        // SetStickySymbol removes cells from Grid.Free, so the loop goes over Order instead.
        foreach (int cell in Grid.Order)
            SetStickySymbol(cell);
        spinUI.SceneObject.SetActive(true);

        // Who comes back has got the golden block's respins already.
        spinUI.Initiailze(isSuperBonus && startSymbolIDList is not null);
        // Stays empty for a returning player and for a plain link; GetSuperBonusPos then returns
        // -1.
        superBonusSymPos = isSuperBonus && startSymbolIDList is not null ? LinkMerge1042.GetMergeSymbolPosForSuperBonusInit(Info) : [];
        // A returning player's blocks are put together before play goes on, with the merge sound
        // left out.
        if (startSymbolIDList is null)
            yield return OnPinataMerge(true);
        yield return Wait.Seconds(playStartDelayTime);
    }

    public void OverrideReelGroup() => Grid.TakeOver();

    public void FeedToReelStrip() => Grid.Feed(feed, defaultStripChunk);

    /// <summary>As the server's grid says.</summary>
    public void InitializeReels()
    {
        Darken();
        // A missing grid counts as empty, so no strip jumps. Entries beyond the reel count are
        // ignored.
        foreach ((int cell, int id) in (Info.GetSyms() ?? []).Take(reelGroup.Column).Index())
        {
            ReelStrip strip = Grid.ReelAt(cell).reelStrip;
            strip.Jump(slotMachine.reelStripHelper.FindStopIndexOnReelStrip(strip, [SlotMachine1042.ToLinkSymbolID($"{id}")]));
        }

        Grid.Initialize();
    }

    public IEnumerator SpinStart()
    {
        Grid.SpinFreeCells();
        SetStopIntervals();
        yield return Wait.Seconds(spinStartDelayTime);
        spinUI.OnHitRespinText();
    }

    public void SpinPreStop()
    {
        spinUI.UpdateRespinCount();
        // New strips have to be in place before SpinStop stops the reels on them.
        if (Info.IsReelChanged)
            FeedToReelStrip();
    }

    public void SpinStop() => Grid.StopFreeCells();

    public IEnumerator SpinEnd()
    {
        yield return Wait.Seconds(appearStartDelayTime);
        // The last respin goes on to the payout, which does its own merging; the others just merge
        // what has landed.
        yield return Info.IsLinkRespinEnd ? OnResult() : OnPinataMerge(false);
        yield return Wait.Seconds(spinEndDelayTime);
    }

    public void LinkEnd()
    {
        foreach (int cell in Grid.Order)
            Grid.ReelAt(cell).RemoveAllStickySymbols(true);
        linkMerge.OnEnd();
        Grid.Release();
    }

    /// <returns>The top left cell of the golden block, or -1.</returns>
    public int GetSuperBonusPos()
    {
        // This is more than a query: it also takes the golden block's cells out of Grid.Free, so
        // that they don't spin.
        SetSpinOrderbyMerge(superBonusSymPos);
        return LinkMerge1042.GetMainMergeReelIndex(superBonusSymPos);
    }

    public void SetSuperBonusMerge() => linkMerge.SetMergeForSuperBonusInit(superBonusSymPos);

    protected override void OnDisable() => spinUI.OrNull()?.SceneObject.SetActive(false);

    void OnSlotMachineAwake()
    {
        Grid = new LinkGrid(slotMachine, reelGroup, PinataBlocks.Columns);
        reelGroup.OnStateStart.Add(e => OnReelStateStart(e.state));
        reelGroup.OnStateEnd.Add(e => OnReelStateEnd(e.reelIndex, e.state, e.reel));
    }

    void Darken()
    {
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        Grid.ReelAt(0).symbolPool.RestAllBut(id => !linkSubstitutableIds.Contains(id), SymbolVisualType.Idle, 1);
    }

    void InitializeReels(List<string> startSymbolIDList)
    {
        Darken();
        Grid.Initialize();
        foreach (ReelStrip strip in Grid.Order.Select(cell => Grid.ReelAt(cell).reelStrip))
        {
            // Each strip starts at a random stop and then steps on until it no longer shows the
            // wild. The bound of one full turn ends the search on a strip that holds nothing but
            // wilds.
            strip.Jump(Chance.Range(1, strip.Length));
            for (int step = 0; step < strip.Length && strip.GetCurrentID() == wildSymbolID; step++)
                strip.Next();
        }

        Grid.Show(cell => startSymbolIDList[cell]);
    }

    void SetStickySymbol(int cell)
    {
        BaseReel reel = Grid.ReelAt(cell);
        // A cell that is covered already must not get a second copy, and anything but a piñata
        // stays free to spin.
        if (reel.IsStickyMainSymbol(0) || reel.GetMainSymbol(0).id != pinataSymbolID)
            return;
        LinkMerge1042.Cover(reel, stickyRoots).SetVisual(LinkMerge1042.idleVisual, 0);
        Grid.Free.Remove(cell);
    }

    /// <summary>A held cell hands its pause on to the next one that turns, so that the rhythm stays.</summary>
    void SetStopIntervals()
    {
        // With 0.2 as default and the order free, held, held, free, the first cell gets 0.2. The
        // two held ones raise the interval to 0.4 and 0.6, so the last free cell stops after 0.6,
        // as if the two between had stopped too. After each free cell the sum starts over.
        float interval = defaultIntervalTime;
        foreach (int cell in Grid.Order)
        {
            bool isFree = Grid.Free.Contains(cell);
            if (!isFree)
                interval += defaultIntervalTime;
            reelGroup.reelInfoList[cell].stopIntervalDefault = interval;
            if (isFree)
                interval = defaultIntervalTime;
        }
    }

    void OnReelStateStart(ReelState state)
    {
        if (state == ReelState.Slowdown)
            reelStopSound.Play();
    }

    void OnReelStateEnd(int cell, ReelState state, BaseReel reel)
    {
        // The end of the slowdown is when the reel rests, so the main symbol is the one that
        // landed.
        if (state == ReelState.Slowdown && reel.GetMainSymbol(0).id == pinataSymbolID)
            StartRoutine(OnAppear(reel.GetMainSymbol(0), cell));
    }

    IEnumerator OnAppear(Symbol symbol, int cell)
    {
        symbol.SetVisual(appearVisual, 0);
        landSound.Play();
        // SpinEnd begins with a wait of the same length before it merges, so a change of this time
        // moves both the cover and the merge.
        yield return Wait.Seconds(appearStartDelayTime);
        SetStickySymbol(cell);
    }

    IEnumerator OnPinataMerge(bool init) => OnTransitionMergeSymbol(LinkMerge1042.GetMergeSymbolPos(Info), init);

    IEnumerator OnTransitionMergeSymbol(List<List<int>> blocks, bool init)
    {
        bool isAnyShaking = false, isAnyMerging = false;
        // Cells of a block leave the free list first, whether or not anything has to be shaken or
        // merged below.
        blocks.ForEach(SetSpinOrderbyMerge);
        // The compound assignment doesn't short-circuit, so each block gets its call even after
        // one has returned true. A wait follows only if something moves.
        foreach (List<int> cells in blocks)
            isAnyShaking |= linkMerge.OnTransitionSymbol(cells, init);
        if (isAnyShaking)
            yield return Wait.Seconds(transitionTime);
        foreach ((int index, List<int> cells) in blocks.Index())
            isAnyMerging |= linkMerge.OnMergeSymbol(cells, GetVisualIndex(index));
        if (isAnyMerging)
            yield return Wait.Seconds(mergeTime);
    }

    void SetSpinOrderbyMerge(List<int> cells) => Grid.Free.RemoveAll(cells.Contains);

    /// <summary>The first block of a super link is the golden one.</summary>
    int GetVisualIndex(int index) => isSuperBonus && index == 0 ? 1 : 0;

    IEnumerator OnResult()
    {
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        spinUI.OnResult();
        // Sorts the prizes into the lists that the four calls below read, so it must come before
        // them. The small blocks are paid before the large ones open.
        linkMerge.SetResultMerge(Info);
        if (linkMerge.OnResultTransition())
            yield return Wait.Seconds(transitionTime);
        if (linkMerge.OnResultMerge())
            yield return Wait.Seconds(mergeTime);
        yield return Wait.Seconds(resultStartDelayTime);
        yield return linkMerge.OnResultNormal();
        yield return linkMerge.OnResultMergePress();
    }
}
