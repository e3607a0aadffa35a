/*
 * Leads a spin through the machine's states and adds the clock, the wild reel and the jackpot
 * scene to what the base class does. SpinStartState locks the mode, SpinStopState takes over the
 * server's time and lights the wild reel before the reels stop, SpinEndState sends the scatters
 * off, and ResultEndState unlocks the mode again. These steps share currentMode, lockMode, the
 * counts of scatters and stackedWildReelIndex, so their order matters. EnterState subscribes to
 * the events and OnSlotMachineExit undoes it.
 */
namespace SlotGame.Machine.S1010;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A machine with a clock, in whose golden minutes a light turns reels wild.</summary>
public sealed partial class SlotMachine1010 : SlotMachine
{
    /// <summary>
    /// Sheet1010.Scatter as text, and a constant because AppearScatter matches it in a pattern.
    /// </summary>
    const string SCATTER_ID = "11";
    const float TickInterval = 0.1f, ResultDelay = 0.1f, AfterBanner = 0.3f, AfterClockStops = 0.3f;

    /// <summary>Shown from a jackpot until the next spin.</summary>
    public SceneObject jackpotAnim;

    /// <summary>The symbols that are heard when they count towards a feature.</summary>
    public string jackpotID = "", scatterID = "";

    public SoundPlayer? jackpotAppearSFX, scatterAppearSFX;
    public GoldenReelEffect1010 goldenReelEffect;

    /// <summary>The wild reel stops before the others.</summary>
    public bool changeStopOrderWhenStacked;

    public ReelEffect reelEffect;

    /// <summary>
    /// While this is empty, the reels stop in the order of the spin's result.
    /// </summary>
    readonly List<ReelStopInfo> reOrderedStopInfoList = [];
    int stackedWildReelIndex = -1;
    bool enableJackpotEffect;

    /// <summary>
    /// Includes the spin that wins the free spins, since the clock already has to rest from there
    /// on.
    /// </summary>
    bool IsFreeGame => Info.IsFreespin || Info.IsFreespinStart;

    public void OnReelEffectSymbolTrigger(ReelEffect.TriggeredInfo info) =>
        (info.symbolInfo.id == jackpotID ? jackpotAppearSFX : info.symbolInfo.id == scatterID ? scatterAppearSFX : null).OrNull()?.Play();

    protected override void Awake() => jackpotAnim.SetActive(false);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindClockFault(enterData.extras, Sheet1010.Clock);

    /// <summary>
    /// A later check only runs if those before it found nothing. A reel of -1 passes, as it means
    /// that there is none.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        base.FindFault(spinData) ?? FindClockFault(spinData!.extras, Sheet1010.Scatters)
        ?? (Sheet1010.StackedReel.In(spinData!.extras) >= reelGroup.Column ? "a wild reel that isn't there" : null);

    protected override IEnumerator EnterState()
    {
        goldenTime.Init(Sheet1010.Clock.In(Info.extras), TickInterval);
        goldenTime.OnSecondTick += OnUpdateFromGoldenTime;
        // Set directly and not through ChangeMode, so that entering during golden time plays no
        // banner.
        currentMode = goldenTime.GetCurrentMode();
        ChangeReelIntervalType();
        clock.UpdateMinuteHand(goldenTime.GetClockAngle());
        clock.DisplayTime(goldenTime);
        reelGroup.OnStateEnd.Add(OnReelSlowDownEnd);
        OnChangeReelMode.Add(OnChangeReelModeHandler);
        // Called by hand once, because the subscription only hears of later changes and the music
        // has to start now.
        OnChangeReelModeHandler(CurrentReelMode);
        SetGoldenModeClockAndReel();
        if (IsFreeGame)
            clock.StartAtFreeSpin();
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        reOrderedStopInfoList.Clear();
        timeScatterCount = 0;
        if (enableJackpotEffect)
            jackpotAnim.SetActive(false);
        enableJackpotEffect = false;
        StopAutoPause();
        if (!IsFreeGame)
            ResumeClock();
        // Held until ResultEndState, so that a tick of the clock can't change the mode in the
        // middle of a spin.
        lockMode = true;
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        // Has to come first: it may change currentMode, which decides whether a wild reel is
        // shown, and it waits until the banner is over.
        yield return CalculateServerTime();

        // As it does on the server. That it has fallen asleep is only shown once the free spins were announced.
        if (Info.IsFreespinStart)
            goldenTime.StandStill();
        yield return DisplayStackedWildReel();
        reelGroup.StopSpin(reOrderedStopInfoList.Count > 0 ? reOrderedStopInfoList : Info.SpinResult.ReelStopInfoList);
        while (reelGroup.IsBusy)
            yield return null;
        NextState(SlotMachineState.SPIN_END);
    }

    protected override IEnumerator SpinEndState()
    {
        // Takes back what DisplayStackedWildReel switched off for the wild reel.
        reelEffect.EnableColumnBySymbolID(SCATTER_ID);
        CollectScatters();
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        if (Info.SpinResult.WinGrade == WinGrade.None || IsGoldenMode(currentMode))
            yield return Wait.Seconds(ResultDelay);
        yield return base.ResultStartState();
    }

    protected override IEnumerator ResultEndState()
    {
        // Kept because UpdateClockAndMode may change the mode at once but doesn't wait for its
        // banner. The wait below makes up for that, 1.3 seconds with the default duration.
        GoldenMode before = currentMode;
        lockMode = false;
        StartAutoPause();
        UpdateClockAndMode();
        if (currentMode != before && IsGoldenMode(currentMode))
            yield return Wait.Seconds(goldenStartDuration + AfterBanner);
        yield return base.ResultEndState();
    }

    protected override IEnumerator HitState()
    {
        enableJackpotEffect = Info.SpinResult.IsJackpot();
        jackpotAnim.SetActive(enableJackpotEffect);

        // Watches would fly in front of the bells.
        while (enableJackpotEffect && flyingScatterCount > 0)
            yield return null;
        yield return base.HitState();
    }

    /// <summary>
    /// Jackpots show their own symbols before the winning lines repeat; other wins leave it to the
    /// base class.
    /// </summary>
    protected override IEnumerator HitSymbosAllBeforeRepeatWinningLines(SpinResult spinResult, float delay, int hitVisualIndex) => spinResult.IsJackpot()
        ? HitJackpotSymbolsBeforeRepeatWinningLines(spinResult, delay, hitVisualIndex)
        : base.HitSymbosAllBeforeRepeatWinningLines(spinResult, delay, hitVisualIndex);

    protected override IEnumerator ScatterState()
    {
        StopAutoPause();
        yield return base.ScatterState();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        // The clock's time has stood still since SpinStopState, but it is only shown resting after
        // the announcement.
        PauseClock();
        yield return Wait.Seconds(AfterClockStops);
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        ResumeClock();
    }

    /// <summary>
    /// Asks only for extras up to the given slot: entering needs the clock, a spin the scatters
    /// too. The length is checked before the clock is read from them.
    /// </summary>
    static string? FindClockFault(long[]? extras, ExtraSlot last) =>
        extras is null || extras.Length < last.End ? "extras are missing"
        : Sheet1010.Clock.In(extras) is < 0 or > 2 * Sheet1010.Hour ? $"the clock at {Sheet1010.Clock.In(extras)}"
        : null;

    void OnSlotMachineExit()
    {
        reelGroup.OnStateEnd.Remove(OnReelSlowDownEnd);
        OnChangeReelMode.Remove(OnChangeReelModeHandler);
        goldenTime.OnSecondTick -= OnUpdateFromGoldenTime;
    }

    IEnumerator DisplayStackedWildReel()
    {
        // Outside the golden modes, or without a valid extra, this is -1 and the reels stop as
        // usual.
        stackedWildReelIndex = IsGoldenMode(currentMode) && Info.IsValidExtra(Sheet1010.StackedReel.Index) ? (int)Sheet1010.StackedReel.In(Info.extras) : -1;
        if (stackedWildReelIndex < 0)
            yield break;
        // False sorts before true and the sort is stable, so with reel 2 wild an order of 0, 1, 2,
        // 3, 4 becomes 2, 0, 1, 3, 4.
        if (changeStopOrderWhenStacked)
            reOrderedStopInfoList.AddRange(Info.SpinResult.ReelStopInfoList.OrderBy(stop => stop.reelIndex != stackedWildReelIndex));
        reelEffect.DisableColumnBySimbolID(SCATTER_ID, [stackedWildReelIndex]);
        yield return goldenReelEffect.LightIn(currentMode, stackedWildReelIndex);
    }

    void OnReelSlowDownEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        if (IsGoldenMode(currentMode))
            AppearStackWild(change.reelIndex);
        AppearScatter(change.reel);
    }

    void AppearStackWild(int reelIndex)
    {
        // Picks out the wilds that landed on the lit reel; those on other reels keep their look.
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Column == reelIndex && reelIndex == stackedWildReelIndex && cell.Landed.isWild))
            cell.Landed.SetVisual(SymbolVisualType.Wild, 0);
    }

    void AppearScatter(BaseReel reel)
    {
        // A scatter that already has the Etc1 look is passed over, so it isn't heard twice. In
        // free spins the loop doesn't run, as scatters don't move the clock there.
        for (int row = 0; row < reel.mainSymbolsLength && !IsFreeGame; row++)
            if (reel.GetMainSymbol(row) is { id: SCATTER_ID, currentVisual.visualType: not SymbolVisualType.Etc1 } scatter)
            {
                scatterAppearSFX.OrNull()?.Play();
                scatter.SetVisual(SymbolVisualType.Etc1, 0);
            }
    }
}
