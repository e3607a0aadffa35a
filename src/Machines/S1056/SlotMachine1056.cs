/*
 * Runs the machine's round by wrapping the base class's state coroutines with its own effects,
 * placed before or after the base call as each needs. The pot step sent in the extras decides the
 * 5x mode, while CurrentEffectType holds the look on show; the two can differ after super respins,
 * so many conditions test both. ShowRespins enters the respin look, from EnterState when a round
 * is resumed or from RespinStartState, and RespinEndState undoes it. FindFault turns down data
 * without a valid pot step.
 */
namespace SlotGame.Machine.S1056;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Flames fill a pot that switches on the 5x mode; the side reels respin around a held pepper.</summary>
public sealed partial class SlotMachine1056 : SlotMachine
{
    public enum EffectType { Idle, Respin, Respin5x, Respin5xResult, Mode5x }

    public enum BGMType { Base, Respin, Mode5x }

    public const string POPUP_JACKPOT = "JackpotPopup1056";
    /// <summary>
    /// The first three are positions in the extras. The last is the highest pot step that
    /// FindPotFault accepts, and the one EnterState compares with to recognise a full pot.
    /// </summary>
    const int EXTRA_OVERLAY_INDEX = 0, EXTRA_POTSTEP_INDEX = 1, EXTRA_RESPINS_INDEX = 2, MODE5X_ON_POTSTEP = 4;
    const int WINSOUND_BASE_INDEX = 0, WINSOUND_SPECIAL_INDEX = 1;
    const int LowestJackpotGrade = 5;
    const string Mode5xSymbolID = "25";

    /// <summary>Where the bar goes; without one it stays in the host's place for it.</summary>
    [Authored(Optional = true)] public RectTransform? bottomUI;
    public ReelEffect reelEffect;
    public List<string> wildSymbolIDList = [];

    /// <summary>
    /// Filled by End5xMode and emptied by SpinPreStopState in the next spin.
    /// </summary>
    readonly List<Symbol> cache5xRespinSymbolList = [];

    /// <summary>What lights, music and bar show. After super respins that is the base game, though the pot still counts as full for a spin.</summary>
    EffectType CurrentEffectType;
    /// <summary>
    /// Written at the end of a result and read by TurnOffHitEffect when the next spin starts.
    /// </summary>
    bool isPreviousHit;

    /// <summary>The respins that run are super respins.</summary>
    bool is5xModeForRespin;

    /// <summary>The next spin is the first after respins.</summary>
    bool isAfter5xRespinFirst;
    /// <summary>
    /// Respins started in this round. It feeds RespinsLeft when the record has no count, and the
    /// sound choice in PlaySpinSFX; RespinEndState sets it back to 0.
    /// </summary>
    int respinCount;
    /// <summary>
    /// Spins made at the full pot, super respins left out; End5xMode sets it back to 0.
    /// </summary>
    int mode5xSpinCount;
    int almostSFXPlayCount;
    int potStepBeforeSpin;
    Routine? JackpotHitSymbols;

    /// <summary>A record that doesn't tell leaves it to the rules.</summary>
    int RespinsLeft =>
        Info.IsValidExtra(EXTRA_RESPINS_INDEX) ? (int)Info.GetExtraValue(EXTRA_RESPINS_INDEX)
        : Info.IsRespin ? Math.Max(1, Sheet1056.Sheet.Respins!.Spins - respinCount)
        : 0;

    bool IsInRespinLook => CurrentEffectType is EffectType.Respin or EffectType.Respin5x;

    public override void StopSpin(SpinData spinData)
    {
        // Must be read before the base call takes in the new result, or ShowSpinJackpots would
        // compare the new step with itself.
        potStepBeforeSpin = SentPotStep;
        base.StopSpin(spinData);
    }

    public override IEnumerator HitJackpot(int jackpotGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        // Runs beside this coroutine, so the symbols play during the delay below and are stopped
        // before the popup opens. Without hitSymbols there is no routine to stop.
        JackpotHitSymbols = hitSymbols ? StartRoutine(HitSymbols(hitAnimationTime)) : null;
        yield return WaitForSeconds(jackpotHitDelayTime);
        JackpotHitSymbols?.Stop();
        StopRepeatWinningLines(true);
        // Grades up to 5 count as jackpots here; -1 or anything above 5 counts as a line pay. Wins
        // with 2 and -1 give true, a single win with 2 gives false.
        bool hasLinePay = Info.SpinResult.Wins.Any(win => win.jackpot is > LowestJackpotGrade or -1);
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1056>(POPUP_JACKPOT, popup =>
            popup.Open(jackpotGrade, Is5xModeStep, hasLinePay, winCoins, EnableAutoClose), dimming: 0));
        // Reached only once the popup has closed, so listeners hear of the jackpot after the
        // player has seen it.
        DispatchJackpotClosed(winCoins, jackpotGrade);
        ShowWin(winCoins, totalWinCoins, 0, WinGrade.None);
    }

    /// <summary>
    /// The base check comes first, and the pot is looked at only if that finds nothing. The "!"
    /// relies on the base to report a null spinData.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FindPotFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindPotFault(enterData.extras);

    /// <summary>
    /// Data for a bet may come without extras; null or an empty array passes, but extras that are
    /// there must hold a valid step.
    /// </summary>
    protected override string? FindFault(BetData betData) => base.FindFault(betData) ?? (betData.extras is { Length: > 0 } ? FindPotFault(betData.extras) : null);

    protected override IEnumerable<string> OwnPopups => [POPUP_JACKPOT];

    protected override void ShowSpinJackpots()
    {
        // The amounts are held back only when this spin has moved the pot to 4 or to 0. From 2 to
        // 3, or staying at 4, they are shown; from 3 to 4, or from 4 to 0, they are not.
        if (SentPotStep == potStepBeforeSpin || SentPotStep is not (MODE5X_ON_POTSTEP or 0))
            ShowJackpots();
    }

    protected override IEnumerator EnterState()
    {
        // Drawn once per entry: the value of mode5xSpinCount at which PlaySpinSFX adds
        // mode5xAlmostSFX.
        almostSFXPlayCount = Chance.Range(10, 35);
        if (!Info.IsRespin && SentPotStep != MODE5X_ON_POTSTEP)
            baseIntroSFXList.PlayAny();
        // The idle look is the ground on which the 5x mode and then the respins are laid. A round
        // resumed in super respins therefore shows the screen of the mode first and that of the
        // respins after it.
        SetEffectType(EffectType.Idle);
        PlayBGM(BGMType.Base);
        if (bottomUI is not null)
            SetUiContainer(bottomUI);
        SetCurrentPotStep();
        if (Is5xModeStep)
        {
            Show5xMode();
            yield return OpenTopScreenByState(EffectType.Mode5x);
        }
        ApplyPotStepUpgrade();
        if (Info.IsRespin)
            yield return ShowRespins();
        OnTotalBetChange.Add(_ => ShowPotOfBet());
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // The hit states leave the bar blank, so its text is set again here. The look itself
        // hasn't changed, which is why SetEffectType isn't needed.
        SetSummaryByType(CurrentEffectType);
        SetupReelEffectByEffectType();
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        if (IsInRespinLook)
        {
            // Takes off the respin now starting, before the counter moves. If the rules give 8 and
            // 2 have run, RespinsLeft is 6 and 5 is shown; after the increment RespinsLeft is 5 by
            // itself. Swapping the two lines would take the respin off twice.
            ShowRespinsLeft(RespinsLeft - 1);
            respinCount++;
        }
        if (Is5xModeStep && CurrentEffectType != EffectType.Respin5x)
            mode5xSpinCount++;

        // The pot still counts as full in the spin after the super respins.
        if (CurrentEffectType == EffectType.Idle && !Info.IsRespin)
            SetSpinSummary();
        // Comes after both counters have been raised, since PlaySpinSFX compares them with its
        // thresholds.
        PlaySpinSFX(Info.IsRespin, Is5xModeStep);
        TurnOffHitEffect();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinPreStopState()
    {
        // Lifts the disguise that End5xMode put on the hot peppers, without touching their present
        // look. After plain respins the list is empty and nothing happens.
        if (isAfter5xRespinFirst)
            Release(cache5xRespinSymbolList, false);
        isAfter5xRespinFirst = false;
        yield return base.SpinPreStopState();
        SetCurrentPotStep();
    }

    protected override IEnumerator SpinStopState()
    {
        yield return base.SpinStopState();
        StopSpinSFX(Is5xModeStep);
        // The side reels' overlays go after every spin; those of the centre reel stay through the
        // respins.
        Release(cacheSideReelOverlaySymbolList, true);
        // What is held goes on burning.
        if (!IsInRespinLook)
            Release(cacheCenterReelOverlaySymbolList, true);
    }

    protected override IEnumerator SpinEndState()
    {
        CacheOverlaySymbols();
        // Replaces the number worked out at the start of the spin by the one that follows from the
        // result.
        ShowRespinsLeft(RespinsLeft);
        yield return base.SpinEndState();
        yield return FeedPot();
    }

    protected override IEnumerator ResultStartState()
    {
        yield return base.ResultStartState();
        TurnOnHitEffect();
    }

    protected override IEnumerator ResultEndState()
    {
        yield return base.ResultEndState();
        isPreviousHit = Info.SpinResult.WinGrade > WinGrade.None;
    }

    protected override IEnumerator HitState()
    {
        // Only the base game clears the bar for a win; in the 5x mode and in respins the mode's
        // text stays.
        if (!Is5xModeStep && !Info.IsRespin)
            SetSummary(summary_blank);
        if (Info.SpinResult.IsJackpot())
            uiJackpotAnimator.SetInt("JackpotGrade", Info.SpinResult.JackpotGrade);
        if (IsInRespinLook)
        {
            uiPotSizzlingAnimator.SetTrigger("Hit");
            potSwingSFX.Play();
        }
        yield return base.HitState();
    }

    protected override IEnumerator HitBigwinState()
    {
        SetSummary(summary_big_win);
        beforeBigwinPopupBellSFX.Play();
        yield return base.HitBigwinState();
        SetSummary(summary_blank);
    }

    protected override IEnumerator HitJackpotState()
    {
        respinPopJackpotBellSFX.Play();
        SetSummary(summary_jackpot);
        uiJackpotAnimator.SetInt("JackpotGrade", Info.SpinResult.JackpotGrade);
        uiJackpotAnimator.SetTrigger("Jackpot");
        ShowWonJackpot(Info.SpinResult);
        yield return base.HitJackpotState();
        // Follows the look rather than the pot, so the idle look gets the base music even if the
        // pot still counts as full.
        PlayBGM(CurrentEffectType switch
        {
            EffectType.Respin => BGMType.Respin,
            EffectType.Respin5x or EffectType.Mode5x => BGMType.Mode5x,
            _ => BGMType.Base,
        });
        uiJackpotAnimator.SetTrigger("JackpotCancel");
        uiJackpotAnimator.SetTrigger(Is5xModeStep ? "Mode5x" : "Idle");
        SetSummary(summary_blank);
    }

    protected override IEnumerator RespinStartState()
    {
        // The look and the top screen are finished before the base state goes on.
        yield return ShowRespins();
        yield return base.RespinStartState();
    }

    protected override IEnumerator RespinEndState()
    {
        respinCount = 0;
        reelGroup.intervalType = ReelGroup.IntervalType.Default;
        winSoundPlayer?.SelectJukeBox(WINSOUND_BASE_INDEX);
        RespinReelEffectOff();
        SetSummary(Info.TotalWinCoins > 0 ? summary_big_win : summary_blank);
        // Must stay ahead of End5xMode, which clears is5xModeForRespin. Super respins that won
        // nothing get no result screen.
        if (is5xModeForRespin && Info.TotalWinCoins > 0)
            yield return OpenTopScreenByState(EffectType.Respin5xResult);

        (float, float) times = (bigwinHitDelayTime, hitAnimationTime);
        // A big total skips both delays during the base call. The fields are shared with ordinary
        // hits, so the saved values are put back straight after it.
        if (IsBigWin(Info.TotalWinCoins))
            bigwinHitDelayTime = hitAnimationTime = 0;
        yield return base.RespinEndState();
        (bigwinHitDelayTime, hitAnimationTime) = times;

        if (is5xModeForRespin)
            End5xMode();
        isAfter5xRespinFirst = true;
        Trigger("Idle", machineAnimator, machineLightAnimator, uiBetAreaAnimator, uiPotSizzlingAnimator);
        baseReelBackSFX.Play();
        SetEffectType(EffectType.Idle);
        PlayBGM(BGMType.Base);
    }

    /// <summary>
    /// Asks for at least two entries, the second from 0 to 4. [7, 4] passes; [7, 5], [7], an empty
    /// array and null are all faults.
    /// </summary>
    static string? FindPotFault(long[]? extras) => extras is [_, >= 0 and <= MODE5X_ON_POTSTEP, ..] ? null : "no step of the pot";

    /// <summary>
    /// With resetsLook false only the substitute is removed and the symbol keeps the visual it
    /// shows. The list is cleared so that no symbol is released again after it has taken another
    /// role.
    /// </summary>
    static void Release(List<Symbol> symbols, bool resetsLook)
    {
        foreach (Symbol symbol in symbols)
        {
            symbol.RemoveSubstituteVisual(SymbolVisualType.Idle, 0);
            if (resetsLook)
                symbol.SetVisual(SymbolVisualType.Idle, 0);
        }
        symbols.Clear();
    }

    void OnSlotMachineAwake()
    {
        winSoundPlayer?.SelectJukeBox(WINSOUND_BASE_INDEX);
        reelGroup.OnStateEnd.Add(OnReelStateEndHandler);
    }

    void OnReelStateEndHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        for (int row = 0; row < change.reel.mainSymbolsLength; row++)
        {
            Symbol symbol = change.reel.GetMainSymbol(row);
            // "&&" binds before "||": a wild on reel index 2 is shown only where it is part of a
            // win, while wilds on other reels are shown wherever they stop.
            if (!wildSymbolIDList.Contains(symbol.id) || change.reelIndex == 2 && !IsPaylinePosition(change.reelIndex, row))
                continue;
            symbol.SetVisual(SymbolVisualType.Etc2, 0);
            PlayWildSFX(symbol.id);
        }
    }

    /// <summary>
    /// A win with no positions for this reel yields null, which isn't true, so it counts as no
    /// match.
    /// </summary>
    bool IsPaylinePosition(int reelIndex, int row) => Info.SpinResult.Wins.Any(win => win.hitSymbolPositions.ElementAtOrDefault(reelIndex)?.Contains(row) == true);

    IEnumerator ShowRespins()
    {
        ShowRespinsLeft(RespinsLeft);
        reelGroup.intervalType = ReelGroup.IntervalType.Extra1;
        winSoundPlayer?.SelectJukeBox(WINSOUND_SPECIAL_INDEX);
        RespinReelEffectOn();
        // Noted at the start because the pot step may have moved on by the time RespinEndState has
        // to know which kind of respins ran.
        is5xModeForRespin = Is5xModeStep;
        SetEffectType(Is5xModeStep ? EffectType.Respin5x : EffectType.Respin);
        Trigger(Is5xModeStep ? "Respin5x" : "Respin", machineAnimator, machineLightAnimator, uiBetAreaAnimator, uiPotSizzlingAnimator);
        yield return OpenTopScreenByState(CurrentEffectType);
    }

    /// <summary>The hot peppers look like plain ones until the next spin has brought other strips.</summary>
    void End5xMode()
    {
        mode5xSpinCount = 0;
        uiPotSizzlingAnimator.SetInt("Upgrade", 0);
        Trigger("Idle", uiPotSizzlingAnimator, uiJackpotAnimator);
        // Searches all symbols of each reel, not just the main rows, since those outside can still
        // come into view.
        cache5xRespinSymbolList.AddRange(reelGroup.reelInfoList
            .SelectMany(info => Enumerable.Range(0, info.reel.AllSymbolsLength).Select(index => info.reel.GetSymbol(index)))
            .Where(symbol => symbol.id == Mode5xSymbolID));
        foreach (Symbol symbol in cache5xRespinSymbolList)
        {
            symbol.SetVisual(SymbolVisualType.Etc1, 0);
            // Setting the visual changes the look now; the substitute keeps the plain look when
            // the symbol is next set to Idle. Release takes it away again.
            symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc3, 0);
        }
        is5xModeForRespin = false;
    }

    void SetupReelEffectByEffectType()
    {
        // Keeps exactly one of the two effects on: 1 in the 5x mode, 0 otherwise.
        reelEffect.Enable(Is5xModeStep ? 1 : 0);
        reelEffect.Disable(Is5xModeStep ? 0 : 1);
    }

    /// <summary>
    /// Leaves out index 1, so the centre reel stands still until ResetSpinReelIndex.
    /// </summary>
    void RespinReelEffectOn() => SetSpinReelIndex([0, 2]);

    void RespinReelEffectOff() => ResetSpinReelIndex();
}
