/*
 * Holds the state of a link feature, either one grid or the set of multiLinks, and offers its
 * phases as routines and calls for the machine to run. LinkRespinStart picks the grids and resets
 * the counts; the Spin states then run for each respin, and LinkResultState and LinkRespinEnd
 * close the feature. SpinEndState does most of the work: it finds which special symbols have
 * landed and plays their steps one after another. The grids do the work on their own symbols,
 * while this class decides order, timing and sound.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using Pelmora.Engine;
using SlotGame.CustomYield;
using SlotGame.Sound;

/// <summary>Leads one grid or four through the link: after each respin keys, bats, ghost pumpkins, spells and full grids take their turns.</summary>
public sealed class LinkFeature1039 : Component
{
    /// <summary>What rests in its dark look while the link runs.</summary>
    public string[] linkSubstitutableIds = [];

    public LinkFeatureItem1039 singleLink;
    public LinkFeatureItem1039[] multiLinks = [];
    public SlotMachine1039 slotMachine;
    public float readyToFristSpinDuration = 1;
    public float fullPumpkinPopupDuration = 2;
    public float fullPumpkinSymbolDuration = 2;
    public float addLinkHitDuration = 0.5f;
    public float addLinkCountInterval = 0.5f;
    public float addLinkCountAfterDelay = 0.5f;
    public float sumReady = 1;
    public float sumInterval = 0.5f;
    public float sumEndDelay = 0.4f;
    /// <summary>
    /// When true, the grids that are due play together; when false, each waits for the one before
    /// it. multiplierAtOnce works the same way.
    /// </summary>
    public bool sumAtOnce;
    public float unlockSymbolHitDuration = 2;
    public float unlockSymbolDelay = 1;
    public float unlockMachineDuration = 2;
    public float unlockMoveDuration = 2;
    public float unlockMoveDelay;
    public Curve unlockMoveCurve = Curve.Linear();
    public float multiplierSymbolHitDuration = 0.5f;
    public float multipliedSymbolApplyDuration = 0.5f;
    public float multipliedSymbolFailDuration = 0.5f;
    public float multipliedSymbolApplyEndDuration = 0.3f;
    public bool multiplierAtOnce = true;
    public float resultReadyDuration = 0.5f;
    public float resultCollectReadyDuration = 0.5f;
    public float resultJackpotDelay = 0.5f;
    public float resultCollectIntervalNormal = 0.55f;
    public float resultCollectIntervalBonanaza = 0.4f;
    public float resultAddDuration = 0.25f;
    public float resultCollectEndDelay = 0.5f;
    public SlotUI1039 slotUI;
    public float spinWinStopDelay = 0.4f;
    public float spinLoseStopDelay = 0.3f;
    public SoundPlayer sfxFullPumpkin;
    public SoundPlayer sfxAppearLink;
    public SoundPlayer sfxAppearJackpotLink;
    public SoundPlayer sfxAppearSpecial;
    public SoundPlayer sfxAppearFull;
    public SoundPlayer sfxAppearUnlock;
    public SoundPlayer sfxTrailPlus;
    public SoundPlayer sfxTrailPlusEnd;
    public SoundPlayer sfxMultiplier;
    public SoundPlayer sfxMultiplied;
    public SoundPlayer sfxSumReady;
    public SoundPlayer sfxSum;

    [Authored(Min = 8)]
    public SoundPlayer[] sfxSumReceives = [];

    public SoundPlayer sfxUnock;
    public SoundPlayer sfxReadyToCollectA;
    public SoundPlayer sfxReadyToCollectB;
    public SoundPlayer sfxReadyToCollectC;
    public SoundPlayer sfxCollect;
    public SoundPlayer sfxCollectBlue;
    public SoundPlayer sfxJackpot;
    public SoundPlayer sfxJackpotUILight;
    public SoundPlayer sfxJackpotPopup;
    public SoundPlayer sfxReelStop;
    public SoundPlayer sfxLinkCount;

    /// <summary>
    /// The grids of the current mode, locked ones included. The order is that of multiLinks, and
    /// locked grids open in that order.
    /// </summary>
    readonly List<LinkFeatureItem1039> activatedLinkItems = [];
    /// <summary>
    /// Waits of the grids that play together in the current step; PlayOnGrids fills and empties it.
    /// </summary>
    readonly List<SimpleWaitForDone> featureYieldsList = [];

    /// <summary>As the client counts them. The server says when the link is over.</summary>
    public int RemainCount { get; private set; }

    public int SpinCount { get; private set; }

    public IReadOnlyList<LinkFeatureItem1039> Grids => activatedLinkItems;

    /// <summary>Asked grid by grid, so that one which has just been opened is among them.</summary>
    IEnumerable<LinkFeatureItem1039> OpenGrids => activatedLinkItems.Where(grid => !grid.IsLocked);

    public void Init()
    {
        // The single grid and the multi grids are all prepared once, since the mode is known only
        // when a link starts.
        foreach (LinkFeatureItem1039 grid in multiLinks.Prepend(singleLink))
            grid.Init(this, slotMachine, slotUI);
    }

    /// <param name="linkStartSymbolIds">Those of the main grid; null for a player who comes back.</param>
    public void LinkRespinStart(List<string>? linkStartSymbolIds, bool bonanza, int unlockedCount)
    {
        SpinCount = 0;
        RemainCount = slotMachine.Info.LinkRespinRemainCount;
        activatedLinkItems.Clear();
        activatedLinkItems.AddRange(bonanza ? multiLinks : [singleLink]);
        foreach ((int index, LinkFeatureItem1039 grid) in activatedLinkItems.Index())
        {
            grid.IsBonanaza = bonanza;
            // With four grids and an unlockedCount of 2, indexes 0 and 1 are open, and 2 and 3 are
            // locked.
            if (index >= unlockedCount)
                grid.Lock();
            else
                grid.IsLocked = false;
        }

        foreach (string id in linkSubstitutableIds)
            Darken(id);
        // With no grid left to open, unlock symbols have no use and rest in their dark look from
        // the start.
        if (unlockedCount == multiLinks.Length)
            Darken(SlotMachine1039.SYMBOL_UNLOCK);
        // Comes last, when each grid has its mode and its lock and the dark looks are in place.
        activatedLinkItems.ForEach(grid => grid.LinkRespinStart(linkStartSymbolIds));
    }

    public void OpenBottomPanel()
    {
        slotUI.LinkRespinStart();
        slotUI.SetLinkCount(slotMachine.Info.LinkRespinRemainCount, false);
    }

    public IEnumerator ReadyToFirstSpin()
    {
        // The symbols that start the link can already fill a grid, so this is checked before the
        // first respin too.
        if (CheckHasFullPumpkin())
            yield return ApplyFullPumpkin();
        yield return Wait.Seconds(readyToFristSpinDuration);
    }

    public IEnumerator SpinStartState()
    {
        // The respin is paid for when it starts. From 3 the count goes to 2, and one added spin in
        // SpinEndState brings it back to 3.
        RemainCount--;
        SpinCount++;
        sfxLinkCount.Play();
        slotUI.SpinStart();
        activatedLinkItems.ForEach(grid => grid.SpinStart());
        yield break;
    }

    public IEnumerator SpinPreStopState()
    {
        activatedLinkItems.ForEach(grid => grid.SpinPreStop());
        yield break;
    }

    public IEnumerator SpinStopState()
    {
        yield break;
    }

    public IEnumerator SpinEndState()
    {
        activatedLinkItems.ForEach(grid => grid.StopSyncLinkSymbols());
        (bool IsDue, Func<IEnumerator> Play)[] steps =
        [
            (CheckUnlockSymbolStopped(), UnlockOtherMachines), (CheckMoreSymbolStopped(), AddRemainCount), (CheckSumSymbolStopped(), AddDirectPayToSumSymbols),
            (CheckMultiplierSymbolStopped(), MultiplyLinkPays), (CheckHasFullPumpkin(), ApplyFullPumpkin),
        ];
        // What is due was settled while the list was built, before any step plays, so a step can't
        // make another one due in the same round. The list is also the playing order: keys open
        // grids first, so that these can join later steps that are due, and sums are added before
        // multipliers. With nothing due, only the shorter delay runs.
        yield return Wait.Seconds(steps.Any(step => step.IsDue) ? spinWinStopDelay : spinLoseStopDelay);
        foreach ((_, Func<IEnumerator> play) in steps.Where(step => step.IsDue))
            yield return play();
    }

    public void OnReelStripChangedListener() => activatedLinkItems.ForEach(grid => grid.FeedToReelStrip());

    /// <returns>Whether any plate was lower than the pumpkin that has won it.</returns>
    public bool CacheLinkJackpotCoins() => activatedLinkItems.Aggregate(false, (isRaised, grid) => grid.CacheLinkJackpotCoins() | isRaised);

    public IEnumerator LinkResultState()
    {
        slotUI.ReadyToResult();
        sfxReadyToCollectA.Play();
        sfxReadyToCollectB.Play();
        sfxReadyToCollectC.Play();
        yield return Wait.Seconds(resultReadyDuration);
        slotMachine.LightOnMachine();
        activatedLinkItems.ForEach(grid => grid.ReadyToResut());
        yield return Wait.Seconds(resultCollectReadyDuration);
        // Grids pay out one at a time, and locked ones are passed over.
        foreach (LinkFeatureItem1039 grid in OpenGrids)
            yield return grid.LinkResult(resultJackpotDelay, resultCollectIntervalNormal, resultCollectIntervalBonanaza, resultAddDuration);
        yield return Wait.Seconds(resultCollectEndDelay);
    }

    public void LinkRespinEnd()
    {
        slotUI.LinkRespinEnd();
        activatedLinkItems.ForEach(grid => grid.LinkRespinEnd());
        slotMachine.ResetSpinReelIndexAll();
        // Darken changes looks for the whole game, not for one grid, so the dark symbols would
        // stay in normal spins without this.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
    }

    public LinkFeatureItem1039 GetMultiLink(int index) => multiLinks[index];

    public void PlayReelStopSound() => sfxReelStop.Play();

    public bool CheckUnlockSymbolStopped() => activatedLinkItems.Exists(grid => grid.UnlockSymbolStopped());

    public bool CheckSumSymbolStopped() => activatedLinkItems.Exists(grid => grid.SumSymbolStopped());

    public bool CheckMultiplierSymbolStopped() => activatedLinkItems.Exists(grid => grid.MultiplierSymbolStopped());

    public bool CheckMoreSymbolStopped() => activatedLinkItems.Exists(grid => grid.MoreSymbolStopped());

    public bool CheckHasFullPumpkin() => activatedLinkItems.Exists(grid => grid.IsFullPumpkin());

    public bool HasNextLockedLinkItem() => GetNextLockedLinkItem() is not null;

    public LinkFeatureItem1039? GetNextLockedLinkItem() => activatedLinkItems.Find(grid => grid.IsLocked);

    /// <summary>
    /// An empty list counts as complete, so a step whose grids played in turn doesn't wait again.
    /// </summary>
    public bool IsAllFeatureComplete() => !featureYieldsList.Exists(wait => wait.KeepWaiting);

    static void Darken(string id)
    {
        // Idle, Appear and Stop are all sent to the second Idle visual, so the symbol looks the
        // same in whichever of them it rests.
        foreach (SymbolVisualType resting in (ReadOnlySpan<SymbolVisualType>)[SymbolVisualType.Idle, SymbolVisualType.Appear, SymbolVisualType.Stop])
            Symbol.AddSubstituteVisualAtGlobal(id, resting, 0, SymbolVisualType.Idle, 1);
    }

    IEnumerator UnlockOtherMachines()
    {
        // The lock is checked as each grid is reached, so a grid opened by an earlier key can use
        // its own keys in the same pass. The target is looked up again for every key: with three
        // keys and two locked grids, the third key finds none and the loop ends.
        foreach (LinkFeatureItem1039 grid in OpenGrids)
            for (int i = 0; i < grid.UnlockSymbolCount() && GetNextLockedLinkItem() is { } target; i++)
            {
                Symbol key = grid.HitUnlockSymbol(i);
                sfxUnock.Play();
                yield return Wait.Seconds(unlockSymbolHitDuration);
                slotMachine.effectPlayer.Unlock(key.Transform.Position, target.UnlockDestinationPos, unlockMoveDuration, unlockMoveDelay, unlockMoveCurve);
                // Lasts as long as the key's flight, so the grid doesn't open before the key
                // arrives.
                yield return Wait.Seconds(unlockMoveDuration + unlockMoveDelay);
                target.Unlock(unlockSymbolDelay, unlockMachineDuration);
                // The next key looks for a target right after this wait. Unlock has to have
                // cleared the grid's lock by then, or the same grid would be picked twice.
                yield return Wait.Seconds(unlockMachineDuration);
            }

        // Once the last grid is open, unlock symbols are of no more use and go dark, as they do in
        // LinkRespinStart.
        if (!HasNextLockedLinkItem())
            Darken(SlotMachine1039.SYMBOL_UNLOCK);
    }

    IEnumerator AddRemainCount()
    {
        int added = 0;
        foreach (LinkFeatureItem1039 grid in OpenGrids.Where(grid => grid.MoreSymbolStopped()))
        {
            // Added up apart from RemainCount, which changes only when the flights have landed.
            // Grids with 1 and 2 give one rise of 3.
            added += grid.GetMoreSymbolCount();
            yield return grid.AddRemainCount(addLinkHitDuration, addLinkCountInterval);
        }

        yield return Wait.Until(slotMachine.effectPlayer.IsRemainCountCompleted);
        RemainCount += added;
        if (added > 0)
            yield return Wait.Seconds(addLinkCountAfterDelay);
    }

    IEnumerator AddDirectPayToSumSymbols()
    {
        yield return PlayOnGrids(grid => grid.SumSymbolStopped(), grid => grid.AddDirectPayToSumSymbols(sumReady, sumInterval), sumAtOnce);
        yield return Wait.Seconds(sumEndDelay);
    }

    IEnumerator MultiplyLinkPays()
    {
        yield return PlayOnGrids(grid => grid.MultiplierSymbolStopped(),
            grid => grid.MultiplyLinkPays(multiplierSymbolHitDuration, multipliedSymbolApplyDuration, multipliedSymbolFailDuration), multiplierAtOnce);
        yield return Wait.Seconds(multipliedSymbolApplyEndDuration);
    }

    /// <summary>
    /// Full grids always celebrate together; there is no setting for it.
    /// </summary>
    IEnumerator ApplyFullPumpkin() =>
        PlayOnGrids(grid => grid.IsFullPumpkin(), grid => grid.ApplyFullPumpkin(fullPumpkinPopupDuration, fullPumpkinSymbolDuration), true);

    IEnumerator PlayOnGrids(Func<LinkFeatureItem1039, bool> isDue, Func<LinkFeatureItem1039, SimpleWaitForDone> play, bool atOnce)
    {
        // The condition is asked as each grid is reached, so when grids play in turn it sees what
        // the earlier ones have changed.
        foreach (LinkFeatureItem1039 grid in activatedLinkItems.Where(isDue))
            if (atOnce)
                featureYieldsList.Add(play(grid));
            else
                yield return play(grid);
        yield return Wait.Until(IsAllFeatureComplete);
        // Emptied so that the next step waits only for its own grids.
        featureYieldsList.Clear();
    }
}
