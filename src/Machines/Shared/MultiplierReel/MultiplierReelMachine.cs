/*
 * Drives a spin on the client for a machine whose fourth reel shows a multiplier. EnterState sets
 * up the pot and hooks the listeners of both reel groups and the paylines before it hands over to
 * the base state. SpinStartState sets the extra reel off next to the main ones and must stop it
 * itself if the spin is refused. HitState turns the finished result into lights and sounds, starts
 * the siren beside them and picks the next state. The two FindFault overloads check the extras
 * first, because the multiplier and the pot are read from them by index.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Three reels, and a fourth of multipliers that stops after them. Its multipliers feed a pot, which bursts into free spins.</summary>
public abstract partial class MultiplierReelMachine : FollowerReelMachine
{
    protected const int LAST_REEL_INDEX = 2, EXTRA_REEL_MAINSYMBOL_INEX = 1, EXTRA_INDEX_MULTIPLE_ID = 1;
    protected const string HIT_TRIGGER = "hit", EMPHASIS_TRIGGER = "emphasis", REEL_LONG_SPIN_TRIGGER = "longSpin", REEL_APPEAR_TRIGGER = "appear";
    protected const string MACHINE_LIGHT_FREESPIN = "freespin", MACHINE_LIGHT_WINGRADE = "winGrade", MACHINE_LIGHT_COMPLETE = "complete";

    [Plays(HIT_TRIGGER, EMPHASIS_TRIGGER)] public Animator slotAnimator;
    [Plays(MACHINE_LIGHT_FREESPIN, MACHINE_LIGHT_WINGRADE, MACHINE_LIGHT_COMPLETE)] public Animator machineLightAnimator;
    public ReelEffect reelEffect;
    public SymbolPool symbolPool;
    public SymbolPool extraSymbolPool;

    /// <summary>The blank of the multiplier reel.</summary>
    public string emptySymbolID = "9";

    /// <summary>From a win until the siren tells that free spins follow it.</summary>
    public float freeSirenDelayTime = 0.6f;
    public SoundPlayer normalBGM;
    public SoundPlayer freeBGM;
    public SoundPlayer freeWinNormalSound;
    public SoundPlayer freeWinBigSound;
    public SoundPlayer sirenSound;

    protected abstract FreeRespinDisplay Display { get; }

    /// <summary>The id on the middle row of the multiplier reel.</summary>
    protected long MultipleID => Info.GetExtraValue(EXTRA_INDEX_MULTIPLE_ID);

    protected bool HasLineWin => Info.SpinResult.WinCoinsHit > 0;

    public void OnUnlockButtonClicked(int unlockBetIndex)
    {
        // Between the spins of a series the reels stand still too, but the bet is fixed.
        if (CurrentState == SlotMachineState.IDLE && !Info.IsFreespin)
            DispatchTotalBetRequest(Info.GetTotalBet(unlockBetIndex));
    }

    protected override void OnReelModeChanged(ReelMode reelMode)
    {
        // Only the regular mode starts music here. Jukebox 1 serves free spins and 0 the regular
        // game; any other mode leaves the choice as it was.
        if (reelMode == ReelMode.Regular)
            normalBGM.Play();
        if (reelMode is ReelMode.Regular or ReelMode.Free)
            winSoundPlayer.OrNull()?.SelectJukeBox(reelMode == ReelMode.Free ? 1 : 0);
    }

    protected override string? FindFault(SpinData? spinData)
    {
        // The base check has to come first: the ! on the next line relies on it having reported a
        // null record.
        if (base.FindFault(spinData) is { } fault)
            return fault;
        // The array must reach past the index of the pot state, so a length equal to that index is
        // already too short.
        if (spinData!.extras is not { } extras || extras.Length <= EXTRA_INDEX_POT_STATE)
            return "too few extras";
        return FindExtrasFault(extras);
    }

    /// <summary>
    /// Missing extras count as an empty array. No symbol id can then be unknown, so FindPotFault
    /// alone judges the entry.
    /// </summary>
    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindExtrasFault(enterData.extras ?? []);

    protected override IEnumerator EnterState()
    {
        extraReelGroup.PrecedingReelGroup = reelGroup;
        SetupPotState();
        ChangeReelModeEnv();
        // Three weights that add up to 100: a rateNudgeDown of 10 and a rateNudgeUp of 15 give 10,
        // 75 and 15. The two rates together must stay within 100, or the middle weight turns
        // negative.
        weights = [rateNudgeDown, 100 - rateNudgeDown - rateNudgeUp, rateNudgeUp];
        // The player may come back in the middle of a series, so the symbols need their free spin
        // looks before the first spin.
        if (Info.IsFreespin)
            FreeSpinSymbolVisualChange(false);
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        extraReelGroup.OnStateStart.Add(OnExtraReelStateStart);
        extraReelGroup.OnStateEnd.Add(OnExtraReelStateEnd);
        paylinesHelper.OnPaylineDrawAllEvent.Add(OnPaylineDrawAllEvent);
        paylinesHelper.OnPaylineDrawEvent.Add(OnPaylineDrawEvent);
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        extraReelGroup.intervalType = ReelGroup.IntervalType.Default;
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        HideDimPanel();
        potState = PotState.None;
        machineLightAnimator.SetInt(MACHINE_LIGHT_WINGRADE, 0);
        // Set off before the base state runs, so the extra reel is already turning when the
        // outcome of the request is known. Both ways on from there have to deal with it: a refused
        // spin stops it at once, an accepted one sets its stop interval.
        extraReelGroup.StartSpin();
        yield return base.SpinStartState();
        if (CurrentState != SlotMachineState.SPIN_UPDATE)
        {
            // The record was refused: the main reels have gone back to what they showed.
            StopExtraReel(extraReel.StopIndexOnReelStrip);
            yield break;
        }
        SetExtraReelStopInterval();
        // The rest concerns the counter of free spins, which other modes do not advance.
        if (CurrentReelMode != ReelMode.Free)
            yield break;
        flexibleAnimator.SetTrigger(FREE_COUNT_TRIGGER);
        Display.SetCurrentRespin(Info.FreespinCurrentCount);
    }

    protected override IEnumerator HitState()
    {
        WinGrade grade = Info.SpinResult.WinGrade;
        // The two lowest looks share one path: they lead to HIT_WIN and the normal sound, other
        // grades to HIT_BIGWIN and the big one.
        bool isSmall = grade is WinGrade.Normal or WinGrade.Mini;
        if (Info.SpinResult.IsBigWin())
        {
            OnReelStateHit(true);
        }
        else
        {
            extraReelAnimator.SetBool(REEL_APPEAR_TRIGGER, false);
            extraReelAnimator.SetBool(REEL_LONG_SPIN_TRIGGER, false);
        }
        machineLightAnimator.SetInt(MACHINE_LIGHT_WINGRADE, (int)grade);
        if (CurrentReelMode == ReelMode.Free)
        {
            // Waited for, so that a machine which overrides it can finish its show before the
            // multiplier appears.
            yield return AnnounceFreeWin();
            flexibleAnimator.SetBool(FREE_MULTI_TRIGGER, true);
            Display.OnFreeMultiple((int)MultipleID);
            (isSmall ? freeWinNormalSound : freeWinBigSound).Play();
        }
        // Not waited for: the siren has its own delay and runs beside hitDelayTime, so it may
        // sound after this state has moved on.
        StartRoutine(SoundSiren());
        yield return WaitForSeconds(hitDelayTime);
        ShowDimPanel();
        // The jackpot is asked for first, so a win that counts as one goes to HIT_JACKPOT whatever
        // its size.
        NextState(IsJackpot(Info.SpinResult, enabledJackpotGrade) ? SlotMachineState.HIT_JACKPOT : isSmall ? SlotMachineState.HIT_WIN : SlotMachineState.HIT_BIGWIN);
    }

    /// <summary>What a machine does before it shows the multiplier of a free spin's win.</summary>
    protected virtual IEnumerator AnnounceFreeWin()
    {
        // Ends at once, so a machine without an override goes straight on to the multiplier.
        yield break;
    }

    /// <summary>The looks of free spins belong to all symbols of an id, also to those of the next machine.</summary>
    protected override void OnDestroy()
    {
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        base.OnDestroy();
    }

    /// <summary>
    /// The leading extras are symbol ids, and the pool is asked for them as text: 9 is looked up as
    /// "9". The pot is checked only when they are all known.
    /// </summary>
    string? FindExtrasFault(long[] extras) =>
        extras.Take(EXTRA_VALUE_MAINSYMBOL_COUNT).Any(id => !extraSymbolPool.Contains($"{id}")) ? "an unknown symbol on the multiplier reel" : FindPotFault(extras);

    IEnumerator SoundSiren()
    {
        yield return WaitForSeconds(freeSirenDelayTime);
        // Read after the delay, not when the routine starts. Without a line win there is no siren,
        // even if free spins begin.
        if (!Info.IsFreespinStart || !HasLineWin)
            yield break;
        // Takes back the grade that HitState has set, before the trigger for the completed pot is
        // fired.
        machineLightAnimator.SetInt(MACHINE_LIGHT_WINGRADE, 0);
        machineLightAnimator.SetTrigger(MACHINE_LIGHT_COMPLETE);
        potAnimator.SetTrigger(POT_COMPLETE);
        sirenSound.Play();
    }
}
