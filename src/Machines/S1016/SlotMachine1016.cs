/*
 * Runs the machine's states as coroutines, each override doing its own work before or around the
 * base state. EnterState sets up the circles, takes up a saved choice and plays the intro; a spin
 * then passes through start, stop and end, where the reels are halted and marked cells are
 * enchanted before the base state goes on. ExtraspinState lets further spins be picked on the
 * landed scatters. The states share Info, the circles and the cloned reel's mask and sound, which
 * run from SpinStartState to SpinEndState.
 */
namespace SlotGame.Machine.S1016;

using System.Collections;
using System.Globalization;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Fairy circles enchant symbols, free spins are chosen, and further ones are picked.</summary>
public sealed partial class SlotMachine1016 : SlotMachine
{
    const string SCATTER_ID = "11";
    const float IntroDelay = 0.15f, IntroLifetime = 10, ScatterLoopDelay = 1;
    const float AttractDelay = 5, AttractTime = 2, AttractPause = 3;

    public float introDuration = 3;
    public Animator introAnimator;
    public SoundPlayer introSFX;
    public RetriggerSelector retriggerSelector;

    Routine? scatterLoopRoutine;

    /// <summary>For the anticipation's event.</summary>
    public void ReelEffectStarted((int presetIndex, int reelIndex, BaseReel reel) effect)
    {
        // A further reel's effect starts the one-second wait anew, so one timer at most is
        // pending.
        scatterLoopRoutine?.Stop();
        scatterLoopRoutine = StartRoutine(LoopScatters());
    }

    public void ReelEffectStopped()
    {
        // Stopped first, or a pending LoopScatters would change the look again after the scatters
        // were set to Idle.
        scatterLoopRoutine?.Stop();
        ShowScatters(SymbolVisualType.Idle);
    }

    public override void StopRepeatWinningLines(bool resetAllSymbolsVisual)
    {
        // Copied into an array before the base call, since that may reset the very visuals the
        // filter looks at. Outside the start of free spins nothing is kept.
        Symbol[] kept = resetAllSymbolsVisual && Info.IsFreespinStart
            ? [.. reelGroup.ListShown().Where(symbol => symbol.isScatter && symbol.currentVisual.visualType == SymbolVisualType.Hit)]
            : [];
        base.StopRepeatWinningLines(resetAllSymbolsVisual);
        foreach (Symbol scatter in kept)
            scatter.SetVisual(SymbolVisualType.Extra, 0);
    }

    public List<ScatterSymbol1016> FindScatterSymbols() =>
        [.. ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.isScatter).Select(cell => cell.Landed.GetComponent<ScatterSymbol1016>()).OfType<ScatterSymbol1016>()];

    /// <summary>
    /// Extras of any other length go to the base check alone. With the full length, the picked
    /// count must be 0, 1 or 2 and each pick count must be one of ExtraSpinCounts; a picked count
    /// of 3 is reported as a fault.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        spinData?.extras is { } extras && extras.Length == Sheet1016.PickedCount.End
        && (Sheet1016.PickedCount.In(extras) is < 0 or > 2 || Sheet1016.PickCounts.AllIn(extras).Any(count => !Sheet1016.ExtraSpinCounts.Contains((int)count)))
            ? $"the pick {string.Join(' ', extras)} can't be shown"
            : base.FindFault(spinData);

    protected override IEnumerator EnterState()
    {
        ArmClonedTriggers(false);
        fairyCircleEffector.Setup();
        if (!Info.IsFreespin)
            RestoreCircles();
        currentFeature = ChoiceFeature.None;
        // Free spins that were under way are taken up again: the saved choice goes through the
        // handler that OnChoice also calls, and then its feature starts. A negative choice leaves
        // the feature at None.
        if (Info.IsFreespin && Info.SelectedChoice >= 0)
        {
            OnChoiceSelected(Info.SelectedChoice);
            StartChoiceFeature();
        }
        // Not waited for: the intro object stays for 10.15 seconds, while play goes on after
        // introDuration.
        StartRoutine(Intro());
        yield return Wait.Seconds(introDuration);
        OnTotalBetChange.Add(OnTotalBetChangeHandler);

        // The bet can have been changed during the intro.
        if (!Info.IsFreespin && Info.CurrentTotalBet != betOfCircles)
            OnTotalBetChangeHandler(Info.CurrentTotalBet);
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        Routine? attract = Info.SpinResult.WinGrade == WinGrade.None ? StartRoutine(Attract()) : null;
        yield return base.IdleState();
        attract?.Stop();
    }

    protected override IEnumerator SpinStartState()
    {
        if (IsCloned)
        {
            clonedEffectSound.Play();
            clonedReelMask.Resume();
        }
        yield return base.SpinStartState();
    }

    /// <summary>
    /// The base state isn't called, so the dispatch and the step to SPIN_END are done here. Outside
    /// free spins the circles move before the reels may stop; in free spins, or at their end, a
    /// cloned reel gets its own stops instead.
    /// </summary>
    protected override IEnumerator SpinStopState()
    {
        DispatchReelGroupStopSpin();
        List<ReelStopInfo> stops = Info.SpinResult.ReelStopInfoList;
        if (!Info.IsFreespin && !Info.IsFreespinEnd)
            yield return UpdateCircles();
        else if (IsCloned)
            stops = CloneStopInfos(stops);
        machineGroup.StopSpin(stops);
        while (machineGroup.IsBusy)
            yield return null;
        NextState(SlotMachineState.SPIN_END);
    }

    protected override IEnumerator SpinEndState()
    {
        if (IsCloned)
        {
            clonedReelMask.Pause();
            clonedEffectSound.Stop();
            yield return Wait.Seconds(clonedReelStopAfterDelay);
        }
        // Done before the base state, so that it finds the enchanted symbols on the reels. An
        // empty mask costs no time.
        if (CellsOf(Sheet1016.Upgrades) is { Count: > 0 } cells)
            yield return EnchantSymbols(cells);
        yield return base.SpinEndState();
    }

    protected override IEnumerator ScatterState()
    {
        fairyCircleEffector.RemoveAll();
        DispatchWinCoins(0, 0, WinGrade.None, true);
        yield return base.ScatterState();
    }

    protected override IEnumerator ExtraspinState()
    {
        // The same length that FindFault checks marks extras that hold a pick. Without a landed
        // scatter there is nothing to pick on, and the base state follows at once.
        if (Info.GetExtrasCount() == Sheet1016.PickedCount.End && FindScatterSymbols() is { Count: > 0 } scatters)
        {
            clonedReelMask.Pause();
            ShowReelsDimPanel();
            yield return retriggerSelector.Init((int)Sheet1016.PickedCount.In(Info.extras), [.. Sheet1016.PickCounts.AllIn(Info.extras)], scatters).StartSelecting();
            HideReelsDimPanel();
            clonedReelMask.Resume();
        }
        yield return base.ExtraspinState();
    }

    void OnSlotMachineAwake()
    {
        clonedReelMask.Hide();
        OnChoice.Add(OnChoiceSelected);
    }

    IEnumerator Intro()
    {
        yield return Wait.Seconds(IntroDelay);
        introAnimator.SceneObject.SetActive(true);
        introSFX.Play();
        fairyCircleEffector.Intro();
        yield return Wait.Seconds(IntroLifetime);
        introAnimator.SceneObject.SetActive(false);
    }

    IEnumerator LoopScatters()
    {
        yield return Wait.Seconds(ScatterLoopDelay);
        // Despite the method's name this happens once per start, after the delay.
        ShowScatters(SymbolVisualType.Etc2);
    }

    /// <summary>Those that rush by on a turning reel stay as they are.</summary>
    void ShowScatters(SymbolVisualType look)
    {
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.id == SCATTER_ID && !cell.Reel.IsSpinning))
            cell.Landed.SetVisual(look, 0);
    }

    /// <summary>After a spin without a win, one picture after the other shows how it would move.</summary>
    IEnumerator Attract()
    {
        // Scatters are sorted out before their id is parsed; every other id must be a whole
        // number, or int.Parse throws.
        List<Symbol> symbosExceptLow =
            [.. reelGroup.ListShown().Where(symbol => !symbol.isScatter && int.Parse(symbol.id, CultureInfo.InvariantCulture) >= Sheet1016.FirstPicture)];
        if (symbosExceptLow.Count == 0)
            yield break;
        yield return Wait.Seconds(AttractDelay);
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        // Looked at between rounds alone, and three pictures make a round of 3 * (2 + 3) = 15
        // seconds, so IdleState also stops the routine itself.
        while (CurrentState == SlotMachineState.IDLE)
        {
            Chance.Shuffle(symbosExceptLow);
            foreach (Symbol symbol in symbosExceptLow)
            {
                symbol.SetVisual(SymbolVisualType.Hit, 0);
                yield return Wait.Seconds(AttractTime);
                symbol.SetVisual(SymbolVisualType.Idle, 0);
                yield return Wait.Seconds(AttractPause);
            }
        }
    }
}
