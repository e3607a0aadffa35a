/*
 * Runs the machine through its states, from entering to the end of free spins. The state overrides
 * set drums, cover, frame light and sounds around the base state they yield to; ScatterState alone
 * has no base call and picks the next state itself. EnterState must come first, as it initialises
 * the reels and saves the bonus effect's duration, which SpinEndState puts back. Both ways into
 * the free look, the start of free spins and entering the game amid them, go through
 * ChangeToFreeLook.
 */
namespace SlotGame.Machine.S1040;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Five drums whose lights follow every motion, with teasers before good spins and a star spin in free spins.</summary>
public sealed partial class SlotMachine1040 : SlotMachine
{
    const string SYMBOL_BONUS = "7", SYMBOL_WILD = "6", SYMBOL_WILDE = "66", SYMBOL_SEVEN_B = "4", SYMBOL_SEVEN_R = "5";
    const string REGULAR_LIGHT_PARAM = "type", INTEGER_STATE = "state";
    const int REGULAR_LIGHT_IDLE = 0, REGULAR_LIGHT_OFF = 1, REGULAR_LIGHT_TENSION = 2, REGULAR_LIGHT_STOP = 3, REGULAR_LIGHT_STAR = 4;
    const int COVER_IDLE = 0, COVER_OFF = 1, COVER_FREESTART = 2, COVER_FREEIDLE = 3;
    const string TRIGGER_SCATTER = "Scatter", TRIGGER_FREE = "Free", TRIGGER_NORMAL = "Normal", INTEGER_DISAPPEAR = "Disappear", INTEGER_APPEAR = "Appear";
    const int RegularJingles = 0, FreeJingles = 1;

    /// <summary>The share of the change to the free look after which the symbols are lit again.</summary>
    public const float DarkShare = 0.7f;
    const float PauseAfterSevens = 0.3f, PauseAfterSuspense = 0.5f;

    [Plays(TRIGGER_SCATTER, TRIGGER_FREE, TRIGGER_NORMAL, INTEGER_DISAPPEAR, INTEGER_APPEAR)]
    public Animator animTopBoard;

    [Plays(INTEGER_STATE)]
    public Animator reelFullCover;

    [Plays(REGULAR_LIGHT_PARAM)]
    public Animator regularFrameLight;

    [Plays(REGULAR_LIGHT_PARAM)]
    public Animator freeFreameLight;
    public VerticalReel1040[] reels = [];
    public ReelEffectPlayer1040 reelEffectPlayer;
    public float freeSpinStartDelay = 1;
    public SoundPlayer sfxFreeUIChange;
    public SoundPlayer sfxFreeIntro;
    public SoundPlayer sfxSpin;

    /// <summary>
    /// Keeps the previous spin's symbols when StopSpin finds none.
    /// </summary>
    List<List<string>> resultSymsList = [];

    /// <summary>The spin that starts free spins still has the regular look.</summary>
    bool IsFreeSpinning => (Info.IsFreespin || Info.IsFreespinEnd) && !Info.IsFreespinStart;

    /// <summary>
    /// A stop that comes sooner than preForceStopDelay after presequenceStartTime is dropped
    /// entirely, so the base is not told of it either. Later ones also end sevenRoutine and
    /// currentSigSFX, and the fields are nulled so that a second call finds nothing to stop.
    /// </summary>
    public override void ForceStop()
    {
        if (Clock.Now < presequenceStartTime + preForceStopDelay)
            return;
        sevenRoutine?.Stop();
        sevenRoutine = null;
        base.ForceStop();
        currentSigSFX?.Stop();
        currentSigSFX = null;
    }

    public override void StopSpin(SpinData spinData)
    {
        base.StopSpin(spinData);
        preEffectProbability = localPreEffectProbability;
        if (Info.GetSymsAt(0) is { } syms)
            resultSymsList = SlotMachineUtils.ConvertSymsToList(syms, reelGroup.Column, reelGroup.Row);
    }

    protected override void Awake()
    {
        starFreeGoodEffect.SetActive(false);
        InitAnimator();
        InitStars();
        InitReelEffectPlayer();
        InitCurvedIDConverter();
    }

    protected override IEnumerator EnterState()
    {
        // Init saves each reel's slowdown distance, so it has to run before a SpinStart changes
        // it.
        DoEachReel(reel => reel.Init());
        cachedReelEffectDuration = reelEffect.GetPreset(BonusPreset).duration;
        // Entered amid free spins, the drums go dark first and are lit again inside
        // ChangeToFreeLook. Setting isFree there makes later bounces use the free lists.
        if (Info.IsFreespin)
        {
            DoEachReel(reel => reel.DisableSymbolAll());
            yield return ChangeToFreeLook(reel =>
            {
                reel.isFree = true;
                reel.HighlightMainSymbol(true);
            });
        }
        reelGroup.OnStateStart.Add(OnStateStartHandler);
        DoEachReel(InitWild);
        DoEachReel(InitSeven);
        AddOnSymbolAddedEvents();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        usePreSequence = false;
        preSequenceStopType = ReelStopType.None;
        if (Info.IsFreespin)
            reelEffect.Disable(BonusPreset);
        else
            reelEffect.Enable(BonusPreset);
        reelGroup.intervalType = Info.IsFreespin ? ReelGroup.IntervalType.Extra1 : ReelGroup.IntervalType.Default;
        reelGroup.RemoveReelSetAll();
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        appearScaatterCount = sevenBCount = sevenRCount = wildCount = 0;
        sevenRoutine = null;
        SetWaiting(NoPreset);
        ClearSeventHit();
        // The check of the last spin may still be running, and two must not run side by side.
        spinningEndCheck?.Stop();
        spinningEndCheck = StartRoutine(SpinningEndCheck());
        foreach (VerticalReel1040 reel in reels)
        {
            reel.SpinStart(Info.IsFreespin);
            foreach (Symbol symbol in reel.Symbols)
                symbol.GetComponent<WildBG1040>()?.UpdaetBGForSpin();
        }
        startEffectInfoList.Clear();
        if (!Info.IsFreespin)
        {
            sfxSpin.Play();
            SetCover(COVER_IDLE);
        }
        SetLight(Info.IsFreespin ? freeFreameLight : regularFrameLight, REGULAR_LIGHT_IDLE);
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        // Both calls come before the base state, so the base stop begins only once the teaser has
        // run its course.
        FindStarChance();
        yield return PreSeqeunce();
        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        // The pauses add up: waiting for sevens in a spin with a teaser gives 0.3 + 0.5 = 0.8
        // seconds, while a plain spin has neither.
        if (waitingReelEffectPresetIndex == SevenPreset)
            yield return Wait.Seconds(PauseAfterSevens);
        sfxSpin.Stop();
        ResetTimeRate();
        if (usePreSequence)
            RestoreBGM();
        if (usePreSequence || Info.IsFreespinStart)
            yield return Wait.Seconds(PauseAfterSuspense);
        // Undoes any change made to the preset's duration during the spin.
        reelEffect.GetPreset(BonusPreset).duration = cachedReelEffectDuration;
        // The star bonus is played out before the base ends the spin.
        if (HasStarChance)
            yield return StarBonus();
        yield return base.SpinEndState();
    }

    protected override IEnumerator ScatterState()
    {
        if (Info.SpinResult.WinGrade == WinGrade.None)
            yield return Wait.Seconds(scatterHitDelayTime);
        SetCover(COVER_OFF);
        yield return PreScatterState();
        ShowDimPanel();
        // Choice goes before extra spin, and extra spin before free spins: with both
        // IsFreeChoiceStart and IsExtraSpin set, CHOICE_START is next.
        NextState(Info.IsFreeChoiceStart ? SlotMachineState.CHOICE_START : Info.IsExtraSpin ? SlotMachineState.EXTRA_SPIN : SlotMachineState.FREESPIN_START);
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        sfxFreeIntro.Play();
        // Etc1 marks a scatter as lit; Highlight and RestStars look for it.
        yield return ChangeToFreeLook(reel => reel.ForeachMainSymbol(symbol => symbol.SetVisual(symbol.isScatter ? SymbolVisualType.Etc1 : SymbolVisualType.Stop, 0)));
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        foreach (VerticalReel1040 reel in reels)
        {
            reel.isFree = false;
            reel.HighlightMainSymbol(true);
            reel.AnimIdle();
        }
        SetCover(COVER_IDLE);
        animTopBoard.SetTrigger(TRIGGER_NORMAL);
        ConvertSpinSymbolToLight();
        winSoundPlayer?.SelectJukeBox(RegularJingles);
    }

    IEnumerator PreScatterState()
    {
        sfxFreeUIChange.Play();
        // The repetition has to end before the lines are cleared, or it could draw them again.
        StopRepeatWinningLines(false);
        machineGroup.ForEachPayline(lines => lines.Clear());
        foreach (VerticalReel1040 reel in reels)
        {
            reel.isFree = true;
            // HitScatterSymbols turns the drum light off and AnimHitScatter then sets the colour
            // that stays; the other way round the drum would be left dark.
            reel.HitScatterSymbols();
            reel.AnimHitScatter();
        }
        machineGroup.ForEachGroupHelper(helper => helper.HitScatterSymbols(0, true));
        animTopBoard.SetTrigger(TRIGGER_SCATTER);
        yield return WaitForSeconds(scatterHitAnimationTime, true);
        // All symbols go dark now, scatters included; FreespinStartState lights the main ones
        // again.
        foreach (VerticalReel1040 reel in reels)
        {
            reel.SetVisual(ReelVisual.Idle);
            reel.DisableSymbolAll();
            reel.AnimLightOff();
        }
    }

    /// <summary>
    /// Changes music, top board, cover and drums at once and calls lightUp part of the way in. With
    /// a freeSpinStartDelay of 1, lightUp runs after 0.7 seconds and another 0.3 pass before the
    /// caller goes on, so the total is freeSpinStartDelay whatever the share.
    /// </summary>
    IEnumerator ChangeToFreeLook(Action<VerticalReel1040> lightUp)
    {
        winSoundPlayer?.SelectJukeBox(FreeJingles);
        animTopBoard.SetTrigger(TRIGGER_FREE);
        SetCover(COVER_FREESTART);
        DoEachReel(reel => reel.ReadyToFreeSpin());
        ConvertSpinSymbolToDark(SymbolSubstituteMode.ColorBlur);
        yield return Wait.Seconds(freeSpinStartDelay * DarkShare);
        DoEachReel(lightUp);
        yield return Wait.Seconds(freeSpinStartDelay * (1 - DarkShare));
    }

    void InitAnimator()
    {
        animTopBoard.ResetAllTriggers();
        SetCover(COVER_IDLE);
    }

    void InitReelEffectPlayer() => reelEffectPlayer.Init(reels);

    void DoEachReel(Action<VerticalReel1040> action) => Array.ForEach(reels, action);

    void SetCover(int state) => reelFullCover.SetInt(INTEGER_STATE, state);

    static void SetLight(Animator light, int type) => light.SetInt(REGULAR_LIGHT_PARAM, type);
}
