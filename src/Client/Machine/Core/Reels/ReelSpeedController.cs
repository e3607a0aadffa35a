namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>Slows the reel beside it down while a symbol that the player hopes for comes into view.</summary>
public sealed class ReelSpeedController : Component
{
    /// <summary>The state in which it acts: the landing, the bounce or the nudge.</summary>
    public ReelState reelState = ReelState.Slowdown;

    /// <summary>Ends the change of a landing when the top row shows neither the target nor the empty symbol.</summary>
    public bool passToNotShowingSymbol;

    public string targetSymbolID = "";

    /// <summary>Cells of a tall symbol below the window that count as well.</summary>
    public int targetSymbolHeight;

    /// <summary>The row, counted from the top, on which the change begins.</summary>
    public int targetRowIndex;

    public string emptySymbolID = "";

    /// <summary>How fast the change itself runs; nothing changes at 0.</summary>
    public float timeRate;

    /// <summary>The speed of the reel over the change.</summary>
    public Curve animCurve = Curve.Linear(0, 0.5f);

    public BoundEvent<BaseReel> OnChangeSpeedStart = new();

    /// <summary>The state was over before the change.</summary>
    public BoundEvent OnChangeSpeedEnd = new();

    VerticalReel reel;
    SlotMachine slotMachine;
    Routine? routine;
    float duration;
    float currentTimeRate;

    protected override void Start()
    {
        if (GetComponent<VerticalReel>() is not { } ownReel || GetComponentInParent<SlotMachine>() is not { } machine)
            return;
        reel = ownReel;
        slotMachine = machine;
        reel.OnStateStart.Add(OnReelStateStart);
        reel.OnStateEnd.Add(OnReelStateEnd);
    }

    void OnReelStateStart(ReelState state)
    {
        if (state != reelState || timeRate <= 0 || !ContainTargetSymbol(slotMachine.ReelGroup.GetReelIndex(reel)))
            return;
        if (GetTargetSymbolAppearIndex() is not { } targetIndex)
            return;
        SetDuration();
        currentTimeRate = timeRate;
        routine = StartRoutine(ChangeSpeedByState(targetIndex));
    }

    void OnReelStateEnd(ReelState state)
    {
        if (state != reelState)
            return;
        if (routine is { IsDone: false })
        {
            OnChangeSpeedEnd.Invoke();
            routine.Stop();
        }
        reel.SetTimeSpeedRate(slotMachine.defaultReelTimeRate);
    }

    bool ContainTargetSymbol(int reelIndex) =>
        reelIndex >= 0 && slotMachine.Info.GetSyms() is { } syms
        && SlotMachineUtils.ConvertSymsToList(syms, slotMachine.ReelGroup.Column, reel.mainSymbolsLength)[reelIndex].Contains(targetSymbolID);

    void SetDuration() => duration = reelState switch
    {
        ReelState.Nudge when reel.nudgeMovingAtOnce => reel.nudgeDuration * Math.Abs(reel.NudgeCount),
        ReelState.Nudge => reel.nudgeDuration,
        ReelState.Bounce => reel.bounceDuration,
        _ => reel.slowdownDuration,
    };

    /// <summary>The strip's index when the target stands on its row; null when it isn't near the stop.</summary>
    int? GetTargetSymbolAppearIndex()
    {
        int stop = reel.StopIndexOnReelStrip, rows = reel.mainSymbolsLength;
        if (reelState != ReelState.Slowdown)
            return stop;
        for (int i = stop + rows - 1; i >= stop - targetSymbolHeight - 1; i--)
            if (reel.reelStrip.GetID(i) == targetSymbolID)
                return reel.reelStrip.GetValidIndex(i + targetRowIndex - rows + 1);
        return null;
    }

    bool IsShowingSymbol()
    {
        string top = reel.reelStrip.GetID(reel.reelStrip.CurrentIndex + reel.mainSymbolsLength - 1);
        return top == targetSymbolID || top == emptySymbolID;
    }

    IEnumerator ChangeSpeedByState(int targetIndex) => reelState switch
    {
        ReelState.Nudge => ChangeSpeedNudge(),
        ReelState.Bounce => ChangeSpeedBounce(),
        _ => ChangeSymbolSlowdown(targetIndex),
    };

    IEnumerator ChangeSymbolSlowdown(int targetIndex)
    {
        yield return null; // Only now the strip has jumped to where the landing begins.
        float time = 0;
        while (reel.reelStrip.CurrentIndex != targetIndex)
        {
            time += Clock.SmoothDelta * currentTimeRate;
            yield return null;
        }
        if (time == 0)
            yield break;
        OnChangeSpeedStart.Invoke(reel);
        yield return ChangeSpeed(time);
    }

    IEnumerator ChangeSpeedBounce()
    {
        OnChangeSpeedStart.Invoke(reel);
        yield return ChangeSpeed(0);
    }

    IEnumerator ChangeSpeedNudge()
    {
        int steps = reel.nudgeMovingAtOnce ? Math.Min(1, Math.Abs(reel.NudgeCount)) : Math.Abs(reel.NudgeCount);
        if (steps > 0)
            OnChangeSpeedStart.Invoke(reel);
        for (int i = 0; i < steps; i++)
        {
            if (reel.nudgeInterval > 0)
                yield return Wait.Seconds(reel.nudgeInterval);
            yield return ChangeSpeed(0);
        }
    }

    /// <summary>Leads the reel along the curve. A quick stop ends that.</summary>
    IEnumerator ChangeSpeed(float time)
    {
        while (time < duration)
        {
            if (slotMachine.ReelGroup.ignoreInterval)
            {
                reel.SetTimeSpeedRate(1);
                yield break;
            }
            if (passToNotShowingSymbol && reelState == ReelState.Slowdown && !IsShowingSymbol())
                currentTimeRate = 1;
            time = Math.Min(time + Clock.SmoothDelta * currentTimeRate, duration);
            reel.SetTimeSpeedRate(animCurve.Evaluate(time / duration) * currentTimeRate);
            yield return null;
        }
    }
}
