/*
 * Runs super free spins on a reel group of their own. OnStart reads the chosen wild cells, swaps
 * the group in, prepares its symbols and lays the wilds; after a start with init, OnReelUnBlock
 * and OnWildStickyEffect reveal them. In a spin, SpinStart clears the last state, OnReelStateEnd
 * passes landed links on to the sticky manager, and SpinEnd waits for those effects before it ties
 * covered symbols to the ones above them. OnEnd gives the machine its usual reels back. Initialize
 * comes first and only once, since it adds event handlers.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using FeatureKind = SlotMachine1052.FeatureKind;

/// <summary>The four rows of super free spins, with the wilds that the wheel has chosen.</summary>
public sealed class SuperFreeFeature1052 : Component
{
    public SlotMachine1052 slotMachine;
    public ReelStripFeed feed;
    public ReelGroup reelGroup;
    public StickyManager1052 stickyManager;
    [Plays("unblock")] public Animator reelBlock;
    public ReelEffect reelEffect;
    public string[] wildToOhterSymbols = [];
    public float wildStickyDelayTime = 0.05f, appearTime = 0.433f, spinEndDelayTime = 1, unblockTime = 1, wildInitStickyTime = 0.1f, wildTransitionDelayTime = 1;
    public SoundPlayer reelEffectSound, reelEffectHitSound, wildAttachSound;

    readonly List<Symbol> delegateList = [];
    IReadOnlyList<ExtraInfo1052.WedgeInfo> currentWildInfo = [];
    ExtraInfo1052 extraInfo;
    Anticipation1052 anticipation;

    IEnumerable<ReelCell> WildCells => currentWildInfo.Select(wedge => new ReelCell(reelGroup.GetReel(wedge.reelIndex)!, wedge.reelIndex, wedge.mainIndex));

    public void Initialize(ExtraInfo1052 extraInfo)
    {
        this.extraInfo = extraInfo;
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        anticipation = new Anticipation1052(slotMachine, reelEffect, reelEffectSound, reelEffectHitSound);
        slotMachine.OnReelStripChanged.Add(feed.OnReelStripChanged);
    }

    /// <param name="init">The wilds are still to be revealed.</param>
    public void OnStart(bool init)
    {
        currentWildInfo = extraInfo.GetCurrentWedgeInfo();
        slotMachine.MainMachine.SetOverrideReelGroup(reelGroup, true);
        reelBlock.SceneObject.SetActive(init);
        SetupReelGroup(init);
        StartRoutine(LayWilds(init));
    }

    public IEnumerator OnReelUnBlock()
    {
        if (!reelBlock.SceneObject.ActiveSelf)
            yield break;
        reelBlock.SetTrigger("unblock");
        yield return Wait.Seconds(unblockTime);
        reelBlock.SceneObject.SetActive(false);
    }

    public IEnumerator OnWildStickyEffect()
    {
        // Goes column by column and from the top down. The effects overlap, as only
        // wildInitStickyTime lies between their starts: three wilds take 3 x 0.1 + 1 = 1.3 seconds
        // with the defaults.
        foreach (ReelCell cell in WildCells.OrderBy(cell => cell.Column).ThenByDescending(cell => cell.Row))
        {
            wildAttachSound.Play();
            StartRoutine(stickyManager.OnWildStickyEffect(cell.Column, cell.Row));
            yield return Wait.Seconds(wildInitStickyTime);
        }
        yield return Wait.Seconds(wildTransitionDelayTime);
    }

    public void SpinStart()
    {
        anticipation.SetDurations(1);
        ClearDelegates();
        slotMachine.MainMachine.ReelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    public void SpinPreStop() => anticipation.SetDurations(reelGroup.Column);

    public IEnumerator SpinEnd()
    {
        anticipation.ResetDurations();
        yield return Wait.Seconds(spinEndDelayTime);
        while (!slotMachine.IsAppearEnd)
            yield return null;

        // Only now, since a merge puts another symbol in the wild's place.
        foreach (ReelCell cell in WildCells.Where(cell => cell.IsSticky))
        {
            cell.Landed.SetVisual(SymbolVisualType.Idle, 0);
            // The covered symbol hands its visuals to the one above it, so a win on this cell
            // animates what the player sees. ClearDelegates undoes this at the next spin.
            cell.Landed.SetVisualDelegate(cell.Shown);
            delegateList.Add(cell.Landed);
        }
    }

    /// <summary>
    /// Redirects the idle of the symbols on the wild cells: a merged link goes to its loop and a
    /// bare wild to Idle, both at index 1. A merged link also gets a hit visual of its own.
    /// </summary>
    public void LinkRespinScatterState()
    {
        ClearDelegates();
        foreach (Symbol held in WildCells.Select(cell => cell.Shown))
        {
            held.AddSubstituteVisual(SymbolVisualType.Idle, 0, held.isLink ? SlotMachine1052.loopVisual : SymbolVisualType.Idle, 1);
            held.SetVisual(SymbolVisualType.Idle, 0);
            if (held.isLink)
                held.AddSubstituteVisual(SymbolVisualType.Hit, 0, SymbolVisualType.Hit, 2);
        }
    }

    public void OnSignalStart() => anticipation.ClearDurations();

    public void OnEnd()
    {
        // Comes before the held symbols are removed, since the landed ones still point to them.
        ClearDelegates();
        slotMachine.MainMachine.ClearOverrideReelGroup(true);
        slotMachine.ResetSpinReelIndex();
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.RemoveAllStickySymbols(true);
    }

    void SetupReelGroup(bool init)
    {
        feed.Feed(slotMachine.Info.GetReelsAt(0));
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.Initialize();
        // With no feature running, the symbols from Info fill the board if there are exactly
        // SuperCells of them. Null or another length falls through to the replacement below.
        if (slotMachine.FeatureState == SlotMachine1052.FeatureKind.None && slotMachine.Info.GetSyms() is { Length: Sheet1052.SuperCells } syms)
        {
            slotMachine.MainMachine.ChangeSymbols(syms);
            return;
        }
        // Wilds and scatters give way to a random pick, links only on init. The chosen wilds are
        // laid over the result afterwards.
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.isWild || cell.Landed.isScatter || init && cell.Landed.isLink))
            cell.Reel.ChangeMainSymbol(cell.Row, Chance.Pick(wildToOhterSymbols));
    }

    IEnumerator LayWilds(bool init)
    {
        yield return Wait.Seconds(wildStickyDelayTime);
        foreach (ReelCell cell in WildCells)
        {
            stickyManager.SetWildStickyForSuperFreeStart(cell.Column, cell.Row, init);
            // Dresses whatever the cell shows, so the wild has to be laid before this call.
            if (!init)
                stickyManager.OnWildStickyImmediatly(cell.Column, cell.Row);
        }
    }

    void ClearDelegates()
    {
        delegateList.ForEach(symbol => symbol.ClearVisualDelegate());
        delegateList.Clear();
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        // A link on a chosen cell merges with the wild there, and any other plays its appearance.
        // Contains needs WedgeInfo to compare by value, since a new one is built for the test.
        for (int row = 0; row < reelGroup.Row; row++)
            if (change.reel.GetMainSymbol(row).isLink)
                slotMachine.StartAppear(currentWildInfo.Contains(new(change.reelIndex, row))
                    ? stickyManager.SetStickyForSuperFree(change.reelIndex, row)
                    : SetVisualAppear(new ReelCell(change.reel, change.reelIndex, row)));
    }

    IEnumerator SetVisualAppear(ReelCell cell)
    {
        cell.Landed.SetVisual(SlotMachine1052.appearVisual, 0);
        cell.Landed.AddSubstituteVisual(SymbolVisualType.Idle, 0, SlotMachine1052.loopVisual, 0);
        yield return Wait.Seconds(appearTime);
        // With init false, OnSticky treats the cell as just landed and finds its kind by the
        // symbol's id; a copy is held if the record has a value.
        yield return stickyManager.OnSticky(cell.Reel, cell.Column, cell.Row, false);
    }
}
