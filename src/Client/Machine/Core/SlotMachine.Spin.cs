namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>One spin, from the idle machine until its reels are at rest on the result.</summary>
partial class SlotMachine
{
    /// <summary>Kept from before the answer, for machines whose reels start after it.</summary>
    bool wasLastTotalOver;

    /// <summary>Whether the spin begins a total of its own.</summary>
    protected bool BeginsTotal => CurrentState == SlotMachineState.SPIN_START ? IsLastTotalOver : wasLastTotalOver;

    /// <summary>By the last result: the next win doesn't add to its total.</summary>
    bool IsLastTotalOver => !Info.IsStackedTotalWin || Info.IsFreespinStart && !Info.IsFreespinRestart;

    /// <summary>Spins from the idle machine. A feature's spins aren't paid.</summary>
    public void StartSpin(bool isPaid)
    {
        if (!IsInitialized() || CurrentState is not (SlotMachineState.IDLE or SlotMachineState.BUY_FEATURE))
            return;
        if (isPaid)
        {
            if (Info.IsFreespin || Info.IsRespin || Info.IsLinkRespin)
                return;
            Info.isPaid = true;
            if (!HasEnoughCoinsForSpin())
            {
                EndAutoSpin();
                DispatchMoreCoins();
                return;
            }
        }
        else
        {
            Info.isPaid = false;
        }
        machineGroup.ForEachGroupHelper(helper => helper.SetTimeRateAll(defaultReelTimeRate));
        NextState(SlotMachineState.SPIN_START);
    }

    /// <summary>
    /// Takes the outcome of the spin, after which the reels can stop. Machines that need more than the base takes from it
    /// call the base first and then read what they need.
    /// </summary>
    public virtual void StopSpin(SpinData spinData)
    {
        if (!AcceptSpin(spinData))
            return;
        PayForSpin();
        bool takesNextReels = updateNextReelType == UpdateNextReelType.SpinStop && Info.HasNextReels;
        if (takesNextReels)
            Info.UpdateNextReels();
        ReelGroup group = MainMachine.reelGroup;
        Info.SetData(spinData, machineGroup.EnabledCount, group.Column, group.mainSymbolsLength, includeFeatureToLineWin);
        Info.IsReelChanged |= takesNextReels;
        ShowSpinJackpots();
        NextState(SlotMachineState.SPIN_UPDATE);
    }

    /// <summary>What the jackpots are after the spin.</summary>
    protected virtual void ShowSpinJackpots() => DispatchChangeJackpotCoins(Info.GetSuggestJackpotCoins(), false);

    /// <summary>The bet, or the price of a bought feature; nothing for a feature's spins.</summary>
    protected void PayForSpin()
    {
        if (Info.buyFeaturePurchased)
        {
            Info.buyFeaturePurchased = false;
            PayCoins(Info.BuyFeaturePrice);
        }
        else if (Info.isPaid)
        {
            PayCoins(Info.CurrentTotalBet);
        }
    }

    protected virtual IEnumerator EnterState()
    {
        yield return null;
        NextState(Info.IsFreeChoiceStart ? SlotMachineState.CHOICE_START : SlotMachineState.IDLE);
    }

    protected virtual IEnumerator IdleState()
    {
        UpdateJackpotCoins();
        if (!IsShowingWins)
            HideDimPanel();
        SetReelMode(CalculateReelMode(Info.IsFreespin, Info.IsLinkRespin, Info.IsRespin));
        if (Info.IsFreespin && !Info.IsRespin && !Info.IsLinkRespin)
            DispatchChangeFreespins(Info.FreespinCurrentCount + 1, Info.FreespinTotalCount);
        if (Info.IsLinkRespin && !Info.IsRespin)
            DispatchChangeLinkRespins(Info.LinkRespinCurrentCount + 1, Info.LinkRespinRemainCount - 1);
        if (Info.IsFreespin || Info.IsRespin || Info.IsLinkRespin)
            StartSpin(false);
        else if (autoSpin)
            StartSpin();
        skipResult = validSkipResult = IsForceStop = false;

        while (CurrentState == SlotMachineState.IDLE)
        {
            if (Info.buyFeaturePurchased)
                NextState(SlotMachineState.BUY_FEATURE);
            else if (isSpinPutOff && !pauseStateTransition)
            {
                isSpinPutOff = false;
                StartSpin();
            }
            else
                yield return null;
        }
        isSpinPutOff = false;
    }

    /// <summary>The price is paid with the outcome of the spin.</summary>
    protected virtual IEnumerator BuyFeatureState()
    {
        StartSpin(false);
        while (CurrentState == SlotMachineState.BUY_FEATURE)
            yield return null;
    }

    protected virtual IEnumerator SpinStartState()
    {
        UpdateJackpotCoins();
        if (BeginsTotal)
            DispatchTotalWinCoins(0, 0);
        DispatchWinCoins(0, 0, WinGrade.None, true);
        machineGroup.ForEach(item =>
        {
            item.reelGroup.ClearExtraStopDelayTimes();
            item.PaylinesHelper.Clear();
        });
        HideDimPanel();
        StopRepeatWinningLines(true);
        machineGroup.StartSpin(ListSpinReels());
        while (CurrentState == SlotMachineState.SPIN_START)
            yield return null;
    }

    protected virtual IEnumerator SpinUpdateState()
    {
        if (Info.IsReelChanged)
        {
            DispatchReelStripChanged();
            yield return ChangeReels();
        }
        CreateReelStopInfo();
        NextState(SlotMachineState.SPIN_PRESTOP);
    }

    protected virtual IEnumerator SpinPreStopState()
    {
        yield return WaitForSpinSignalEffect();
        NextState(SlotMachineState.SPIN_STOP);
    }

    protected virtual IEnumerator SpinStopState()
    {
        DispatchReelGroupStopSpin();
        List<ReelStopInfo> stops = Info.SpinResult.ReelStopInfoList;
        if (machineGroup.EnabledCount != 1 && machineItemsStopType == MachineItemsStopType.Sequence)
            StartRoutine(machineGroup.StopSpinInSequence(stops));
        else
            machineGroup.StopSpin(stops);
        while (machineGroup.IsBusy)
            yield return null;
        NextState(SlotMachineState.SPIN_END);
    }

    protected virtual IEnumerator SpinEndState()
    {
        yield return null;
        NextState(SlotMachineState.RESULT_START);
    }

    /// <summary>The teases before the reels stop.</summary>
    protected virtual IEnumerator WaitForSpinSignalEffect()
    {
        if (SignalEffect.Exists())
            yield return SignalEffect.Play(SignalEffect.SignalPosition.Spin);
    }

    protected void EndAutoSpin()
    {
        AutoSpin = false;
        MachineUI.OrNull()?.SetAutoSpin(false);
    }
}
