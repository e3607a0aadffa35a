namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>How the machine gets from state to state, and what can hold it up or hurry it.</summary>
partial class SlotMachine
{
    /// <summary>No new state begins.</summary>
    [NotAuthored] public bool pauseStateTransition;

    /// <summary>The player doesn't want to see the rest of the result.</summary>
    [NotAuthored] public bool skipResult;

    /// <summary>The result can be skipped.</summary>
    [NotAuthored] public bool validSkipResult;

    /// <summary>The player has asked for a spin while the idle machine was paused.</summary>
    bool isSpinPutOff;

    string runningState = SlotMachineState.NONE;

    /// <summary>The last one that was told of.</summary>
    string repeatedState = SlotMachineState.NONE;
    int pauseCount;

    /// <summary>The last one in which something waited that skipping the result would have ended.</summary>
    long hurriableFrame;

    /// <summary>The state that runs, or the one that was asked for meanwhile.</summary>
    public string CurrentState { get; private set; } = SlotMachineState.ENTER;

    /// <summary>Nothing runs that the player has waited for: no feature, no series of spins, no great win.</summary>
    public bool IsInPlainPlay => SlotMachineState.Everyday.Contains(CurrentState) && CurrentReelMode is (ReelMode.None or ReelMode.Regular)
        && Info is { IsFreespin: false, IsRespin: false, IsLinkRespin: false }
        && !(CurrentState == SlotMachineState.HIT && (Info.SpinResult.IsBigWin() || Info.SpinResult.IsJackpot()));

    /// <summary>What is on ends soon by itself, or a popup covers it.</summary>
    public virtual bool IsPassing => SlotMachineState.Passing.Contains(CurrentState);

    /// <summary>
    /// Whether skipping the result can shorten what is on now. Most features have steps of their own, which take their time;
    /// respins have ways of their own to be hurried.
    /// </summary>
    public bool CanHurry => Info.IsRespin || Info.IsLinkRespin || Clock.Frame <= hurriableFrame + 1;

    /// <summary>The player has stopped the reels.</summary>
    public bool IsForceStop { get; set; }

    /// <summary>Asks for the next state. Only the first request in a state counts.</summary>
    public void NextState(string nextState)
    {
        if (CurrentState == runningState)
            CurrentState = nextState;
    }

    /// <summary>The machine's own wait: skipping the result ends it, and a pause holds it.</summary>
    public IEnumerator WaitForSeconds(float seconds, bool ignoreSkipResult = false)
    {
        for (float time = 0; time < seconds && (ignoreSkipResult || !skipResult);)
        {
            time += Clock.Delta;
            if (!ignoreSkipResult)
                hurriableFrame = Clock.Frame;
            yield return null;
        }
        yield return WaitWhilePaused();
    }

    /// <summary>For the step after the host has heard something that it may pause for.</summary>
    protected IEnumerator WaitWhilePaused()
    {
        while (pauseStateTransition)
            yield return null;
    }

    /// <summary>The one button for everything: spins, stops the reels, or skips the result.</summary>
    public virtual void StartSpin()
    {
        if (CurrentState == SlotMachineState.IDLE)
        {
            PutSpinOffWhilePaused();
            if (!pauseStateTransition)
                StartSpin(true);
        }
        else if (machineGroup.IsBusy)
            ForceStop();
        else
            SkipResult();
    }

    /// <summary>Another bet or more coins may come until the pause ends, and the spin begins only then.</summary>
    protected void PutSpinOffWhilePaused() => isSpinPutOff = pauseStateTransition && runningState == SlotMachineState.IDLE;

    /// <summary>The reels stop as soon as the result is there, without waiting for each other.</summary>
    public virtual void ForceStop()
    {
        IsForceStop = true;
        machineGroup.IgnoreInterval();
        machineGroup.ForEachGroupHelper(helper =>
        {
            helper.SetTimeRateAll(forceStopReelTimeRate);
            helper.SetKeepSpinning(false);
        });
        DisaptchForceStop();
    }

    public virtual void SkipResult()
    {
        if (IsResultSkipPossible())
            skipResult = true;
    }

    public virtual bool IsResultSkipPossible() =>
        validSkipResult && CurrentState is not (SlotMachineState.IDLE or SlotMachineState.ENTER or SlotMachineState.HIT);

    /// <summary>Lets the player skip the result after a while, unless it is over by then.</summary>
    public IEnumerator ReadyToResultSkip(float delay)
    {
        for (float time = 0; time < delay;)
        {
            time += Clock.Delta;
            if (CurrentState == SlotMachineState.IDLE)
                yield break;
            yield return null;
        }
        DispatchEnableSkip();
        validSkipResult = true;
    }

    public bool IsPause() => pauseCount > 0;

    /// <summary>Halts the reels and the change of states until as many calls of <see cref="Resume"/>.</summary>
    public void Pause() => SetPause(true);

    public void Resume() => SetPause(false);

    /// <summary>Ends the pause however many have asked for it.</summary>
    public void ForceResume()
    {
        pauseCount = Math.Min(pauseCount, 1);
        Resume();
    }

    public void SetPause(bool isOn)
    {
        if (pauseCount == (isOn ? 0 : 1))
        {
            pauseStateTransition = isOn;
            foreach (ReelGroup group in GetComponentsInChildren<ReelGroup>(true))
                group.PauseSpins = isOn;
        }
        pauseCount = Math.Max(0, pauseCount + (isOn ? 1 : -1));
    }

    protected void SetupFSM()
    {
        spinReelIndexList.Clear();
        foreach (MachineItem _ in machineItems)
            spinReelIndexList.Add([]);
        enableReelGroupList.Clear();
        StartRoutine(StartFSM());
    }

    IEnumerator StartFSM()
    {
        yield return null;
        CurrentState = SlotMachineState.ENTER;
        while (true)
        {
            while (pauseStateTransition)
                yield return null;
            string state = runningState = CurrentState;
            long beginning = Clock.Frame;
            OnStateChange.Invoke(state);
            Routine run = StartRoutine(state);
            yield return run;
            OnStateEnd.Invoke(state);

            // Who skips a win hasn't seen yet what feature follows it.
            if (state == SlotMachineState.HIT_WIN)
                skipResult &= CurrentState == SlotMachineState.RESULT_END;
            if (CurrentState != state)
                continue;
            if (run.HasFailed || Members.Find(GetType(), state, false) is null)
                yield return LeaveFailedState(state);
            else
                yield return RepeatState(state, beginning);
        }
    }

    IEnumerator RepeatState(string state, long beginning)
    {
        if (state != repeatedState)
            Log.Warning($"{SceneObject.Path}: {state} has asked for no other state, and begins again");
        repeatedState = state;
        if (Clock.Frame == beginning)
            yield return null;
    }

    /// <summary>A state that broke off has asked for no other. The spin goes on without it, and still pays what it wins.</summary>
    IEnumerator LeaveFailedState(string state)
    {
        yield return null;
        DispatchGameUiRaycast(true);
        switch (state)
        {
            case SlotMachineState.SPIN_START:
                machineGroup.StartSpin(ListSpinReels());
                while (CurrentState == state)
                    yield return null;
                break;
            case SlotMachineState.ENTER or SlotMachineState.IDLE:
                DispatchError(ErrorTitle, ErrorMessage, false);
                NextState(SlotMachineState.IDLE);
                break;
            default:
                if (machineGroup.IsBusy)
                    yield return LandReels();
                NextState(hasOpenWin && state != SlotMachineState.RESULT_END ? SlotMachineState.RESULT_END : SlotMachineState.IDLE);
                break;
        }
    }
}
