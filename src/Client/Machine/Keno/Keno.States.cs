/*
 * Supplies the coroutines that a keno round steps through. KENO_PICK waits for the marks to be
 * answered and then starts the paid spin; SPIN_START waits until StopSpin brings the result; the
 * update, pre-stop and stop states pass straight on to SPIN_END. The waits poll IsPickWaiting or
 * CurrentState once per frame, so other methods end them by changing those.
 */
namespace SlotGame.Machine;

using System.Collections;

/// <summary>The states of a round, which have no reels to wait for.</summary>
partial class Keno
{
    protected override IEnumerator EnterState()
    {
        SetKenoDimd(false);
        KenoSetup();
        OnSpecialResponse.Add(SpecialResponse);
        OnStateChange.Add(kenoManager.OnStateChange);
        OnChangeReelMode.Add(kenoManager.OnChangeReelMode);
        // Called directly so that the manager knows the present mode without waiting for a change.
        kenoManager.OnChangeReelMode(CurrentReelMode);
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        kenoManager.SetSpinState();
        skipResult = false;
        yield return base.IdleState();
    }

    protected virtual IEnumerator KenoPickState()
    {
        while (IsPickWaiting)
            yield return null;
        // Leaves KENO_PICK for SPIN_START, or for IDLE when coins are short. StartSpin ignores the
        // call in any other state.
        StartSpin(true);
        while (CurrentState == SlotMachineState.KENO_PICK)
            yield return null;
    }

    protected override IEnumerator SpinStartState()
    {
        SetKenoDimd(false);
        kenoManager.ResetBlock();
        UpdateJackpotCoins();
        if (BeginsTotal)
            DispatchTotalWinCoins(0, 0);
        DispatchWinCoins(0, 0, WinGrade.None, true);
        while (CurrentState == SlotMachineState.SPIN_START)
            yield return null;
    }

    protected override IEnumerator SpinUpdateState() => GoOnTo(SlotMachineState.SPIN_PRESTOP);

    protected override IEnumerator SpinPreStopState() => GoOnTo(SlotMachineState.SPIN_STOP);

    protected override IEnumerator SpinStopState() => GoOnTo(SlotMachineState.SPIN_END);

    protected override IEnumerator SpinEndState()
    {
        // From here on, the same marks count as known, and the next spin sends no request for
        // them.
        kenoManager.SavePrevPickList();
        yield return base.SpinEndState();
    }

    protected override IEnumerator HitState()
    {
        yield return WaitForSeconds(hitDelayTime);
        ShowDimPanel();
        NextState(SlotMachineState.HIT_WIN);
    }

    /// <summary>Each machine has its own.</summary>
    protected override IEnumerator HitNormalState()
    {
        yield break;
    }

    protected override IEnumerator ScatterState()
    {
        yield return WaitForSeconds(scatterHitDelayTime, true);
        HitScatterSymbols();
        yield return WaitForSeconds(scatterHitAnimationTime, true);
        NextState(Info.IsFreeChoiceStart ? SlotMachineState.CHOICE_START : Info.IsExtraSpin ? SlotMachineState.EXTRA_SPIN : SlotMachineState.FREESPIN_START);
    }

    protected override void HitScatterSymbols()
    {
        // Dimming reads each block's look at that moment and spares hits, so the hits are set
        // first.
        kenoManager.OnFreeHitBlock();
        SetKenoDimd(true);
    }

    protected override IEnumerator FreespinStartState()
    {
        kenoManager.OnDispatchLockUserInput(true);
        yield return base.FreespinStartState();
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        // The board is the player's again, unless auto spin goes on.
        kenoManager.OnDispatchLockUserInput(autoSpin);
    }

    IEnumerator GoOnTo(string state)
    {
        // As an iterator, it changes the state when it is first stepped, not when it is called.
        NextState(state);
        yield break;
    }
}
