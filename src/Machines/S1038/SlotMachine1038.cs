/*
 * Runs a spin of this machine: it stores the result, picks the feature and plays it before the
 * spin ends. StopSpin keeps the symbols and jackpot values, SpinStartState has
 * DetermineFeatureType read the extras, and SpinEndState plays a nudge or a whole statue, while
 * the wheel goes through states of its own. The reel callbacks add sounds and, when the signal is
 * off, the wait for a third scatter. featureType links these steps until IdleState clears it.
 */
namespace SlotGame.Machine.S1038;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A pyramid of reels with a statue that nudges and multiplies, and a wheel that is replayed from the spin's extras.</summary>
public sealed partial class SlotMachine1038 : SlotMachine
{
    /// <summary>
    /// Follows from the number of extras, except StatueOfLiberty, which is found from the symbols
    /// on the middle reel.
    /// </summary>
    public enum FeatureType
    {
        None = 0,
        Nudge = 1,
        Wheel = 2,
        StatueOfLiberty = 3,
    }

    /// <summary>
    /// NudgeExtras is a length: two extras describe a nudge, more than two are wheel stops. The
    /// APPEAR values are percentages for the signal.
    /// </summary>
    const int REEL_LIBERTY = 2, REEL_LAST = 4, APPEAR_60_VALUE = 60, APPEAR_30_VALUE = 30, NudgeExtras = 2, CountingPreset = 0, ShownPreset = 1;
    const string SYMBOL_SCATTER = "10", SYMBOL_WILD_SOL = "13", ANIM_OUT = "out";

    public SlotMachineHUD1038 hud;
    public SlotPopups1038 popups;
    public SceneObject signalObject;
    public ReelEffect reelEffect;
    public float reelEffectDuration = 2.4f;
    public SoundPlayer bgmRegular;
    public SoundPlayer wildAppear;
    public SoundPlayer signalSound;
    public SoundPlayer reelAccSound;

    readonly List<Symbol> scatterSymbols = [];
    FeatureType featureType;
    List<List<string>> resultSymsList = [];
    List<long> updateJackpotCoins = [];
    Routine? scatterWatingRoutine;

    /// <summary>The lowest main row that a reel uses.</summary>
    public static int GetStartIndex(int reelIndex) => reelIndex is >= 0 and <= REEL_LAST ? Math.Abs(reelIndex - REEL_LIBERTY) : 0;

    public override void StopSpin(SpinData spinData)
    {
        base.StopSpin(spinData);
        // Only a spin that is still running takes the result over; otherwise the fields below keep
        // their old values.
        if (CurrentState != SlotMachineState.SPIN_UPDATE)
            return;
        resultSymsList = SlotMachineUtils.ConvertSymsToList(Info.GetSyms()!, reelGroup.Column, reelGroup.Row);
        updateJackpotCoins = [.. spinData.progs ?? []];
        // Has to be 0 again before the dispatch, which skips that many jackpots.
        givenJackpots = 0;
        if (Info.SpinResult.IsJackpot())
            DispatchJackpotCoins();
    }

    public void ScatterSymbolAppear(ReelEffect.TriggeredInfo info)
    {
        if (info.presetIndex == CountingPreset)
            reelGroup.GetReel(info.symbolInfo.column)!.GetMainSymbol(info.symbolInfo.row).SetVisual(SymbolVisualType.Etc1, 0);
    }

    public void OnReelEffectDisapperDetail((int presetIndex, int reelIndex, SceneObject effect) gone)
    {
        if (gone.effect.GetComponent<Animator>() is not { } animator)
            return;
        animator.SetTrigger(ANIM_OUT);
        // Stopped before the reset, or a wait that is still running would put the scatters into
        // Etc2 after they went idle.
        scatterWatingRoutine?.Stop();
        scatterSymbols.ForEach(symbol => symbol.SetVisual(SymbolVisualType.Idle, 0));
    }

    /// <summary>
    /// The base goes first and is relied on to report a null spin. Two extras must be a direction
    /// of 1 or -1 and 1 to 4 steps: [1, 4] passes, [0, 2] and [-1, 5] don't. Longer extras are
    /// checked as wheel stops; null, none or a single one raises no fault here.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? spinData!.extras switch
    {
        [not (1 or -1), _] or [_, < 1 or > MostNudges] => "a nudge that the statue can't make",
        { Length: > NudgeExtras } stops => FindWheelFault(stops, spinData),
        _ => null,
    };

    protected override IEnumerator EnterState()
    {
        bgmRegular.Play();
        yield return base.EnterState();
        InitMultiplier();
        hud.SetState(HUDState.Normal);
        popups.Init(this);
        wheelBonus.Init(hud, popups);
        normalBGFX.SetActive(true);
        wheelBGFX.SetActive(false);
        signalObject.SetActive(false);
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    protected override IEnumerator IdleState()
    {
        // Forgets the last spin's feature and extras, and the interval that the signal may have
        // set, so that they don't carry over into the next spin.
        featureType = FeatureType.None;
        Info.ClearExtras();
        reelGroup.intervalType = ReelGroup.IntervalType.Default;
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Goes before the base's part, so that the statue is tied to the reel when the spin
        // begins.
        SpinStatueOfLiberty();
        yield return base.SpinStartState();
        if (CurrentState != SlotMachineState.SPIN_UPDATE)
            yield break;
        // Needs resultSymsList from StopSpin, as a whole statue is looked for there.
        DetermineFeatureType();
        if (!IsOnSignalAcc())
            yield break;
        reelGroup.intervalType = ReelGroup.IntervalType.Extra1;
        DispatchUseSpinUI(false);
        yield return WaitForSeconds(1, true);
        SetActiveUI(false, GameUIType.All, true);
        // Doubles as a flag: while it is active, OnReelStateStart gives the UI back at a reel's
        // stop and leaves out the scatter effect.
        signalObject.SetActive(true);
        signalSound.Play();
    }

    protected override IEnumerator SpinEndState()
    {
        // The middle reel is completed before the base goes on to end the spin. A wheel isn't
        // handled here but through GetStateBeforeEnd.
        if (featureType == FeatureType.StatueOfLiberty)
            yield return StatueOfLiberty();
        else if (featureType == FeatureType.Nudge)
            yield return NudgeWilds();
        signalObject.SetActive(false);
        yield return base.SpinEndState();
    }

    void DetermineFeatureType()
    {
        // Extras come before symbols: a whole statue is looked for only with fewer than two
        // extras.
        featureType = Info.GetExtrasCount() switch
        {
            NudgeExtras => FeatureType.Nudge,
            > NudgeExtras => FeatureType.Wheel,
            _ => DetectWholeStackWilds() ? FeatureType.StatueOfLiberty : FeatureType.None,
        };
        if (featureType == FeatureType.Nudge)
            ProcessNudgeExtras();
        else if (featureType == FeatureType.Wheel)
            ProcessWheelExtras();
    }

    bool IsOnSignalAcc()
    {
        // Whole bets won, rounded down; the test for 0 avoids a division by zero. At a bet of 40 a
        // win of 430 gives 10, which isn't above 10, so the draw is against 30; a win of 440 gives
        // 11 and a draw against 60. Below 5 there is no signal, unless the wheel comes.
        long bets = Info.CurrentTotalBet == 0 ? 0 : Info.SpinResult.WinCoinsTotal / Info.CurrentTotalBet;
        return featureType == FeatureType.Wheel || bets > 10 ? GetEnableAppearSignal(APPEAR_60_VALUE) : bets >= 5 && GetEnableAppearSignal(APPEAR_30_VALUE);
    }

    static bool GetEnableAppearSignal(int percent) => Chance.Range(0, 100) < percent;

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Stop && signalObject.ActiveSelf)
            SetActiveUI(true, GameUIType.All, true);
        else if (change is { state: ReelState.Slowdown, reelIndex: REEL_LAST - 1 } && !signalObject.ActiveSelf)
            OnReelEffect();
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        sol.ResetSkeleton();
        if (change.reelIndex == REEL_LIBERTY && Info.SpinResult.WinCoinsTotal > 0 && change.reel.ContainsMainSymbol(SYMBOL_WILD_SOL))
            wildAppear.Play();
    }

    void OnReelEffect()
    {
        // Emptied even if no effect follows, so that a later reset to Idle doesn't reach symbols
        // noted in an earlier spin.
        scatterSymbols.Clear();
        // Counts in the stored result, because the middle reel may still be landing. A column
        // lists its unused cells last there, so two are dropped on reel 0, one on reel 1 and none
        // on reel 2.
        int scatters = resultSymsList.Take(REEL_LAST - 1).Select((column, reel) => column.SkipLast(GetStartIndex(reel)).Count(id => id == SYMBOL_SCATTER)).Sum();
        if (scatters < 2 || reelGroup.ignoreInterval)
            return;
        reelAccSound.Play();
        reelEffect.ShowWithDuration(ShownPreset, REEL_LAST, reelEffectDuration);
        scatterWatingRoutine = StartRoutine(ScatterWaiting());
    }

    IEnumerator ScatterWaiting()
    {
        yield return Wait.Seconds(0.5f);
        // Only now: the middle reel was still landing, and held other symbols.
        scatterSymbols.AddRange(Enumerable.Range(0, REEL_LAST - 1).SelectMany(ListScatters));
        scatterSymbols.ForEach(symbol => symbol.SetVisual(SymbolVisualType.Etc2, 0));
    }

    /// <summary>In the rows that the reel uses, from the bottom.</summary>
    IEnumerable<Symbol> ListScatters(int reelIndex) => ListUsedSymbols(reelIndex).Where(symbol => symbol.isScatter);

    IEnumerable<Symbol> ListUsedSymbols(int reelIndex) =>
        Enumerable.Range(0, reelGroup.Row).Skip(GetStartIndex(reelIndex)).Select(row => reelGroup.GetReel(reelIndex)!.GetMainSymbol(row));
}
