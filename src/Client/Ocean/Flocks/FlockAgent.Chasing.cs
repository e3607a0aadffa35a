namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;

public sealed partial class FlockAgent
{
    float targetHorizontalDirection = 1;

    /// <summary>The fish that it chases, for as long as that is in the sea.</summary>
    public BaseAgent? TargetAgent { get => field is { IsActiveAndEnabled: true } ? field : null; private set; }

    /// <summary>The food that it chases; zero for none.</summary>
    public Vector3 TargetPosition { get; private set; }

    public bool IsInTargetingCycle { get; private set; }
    public float TargetResetLefts { get; private set; }
    public Vector3 TargetOffset { get; private set; }
    public float TargetCycle { get; private set; }
    public float TargetedTimeBegin { get; private set; }

    /// <summary>When it last went from chasing to resting, or back.</summary>
    public float TargetedTimeTurning { get; private set; }

    /// <summary>The bites that it still wants.</summary>
    public int Hungry { get; set; }

    /// <summary>The steps of feeding that are left until it gives up one bite.</summary>
    public int Endurance { get; set; }

    public float TimeToEat { get; private set; }

    public void ReadyToFeed()
    {
        TimeToEat = Clock.Now;
        Hungry = Chance.Range(5, 10);
        RenewEndurance();
    }

    public void Feed()
    {
        TimeToEat = Clock.Now + Chance.Range(0.1f, 0.2f);
        Hungry--;
    }

    public void ConsumeEndurance()
    {
        if (--Endurance > 0)
            return;
        Hungry--;
        RenewEndurance();
    }

    public void SetTargetPosition(Vector3 target, Float2 delayRange)
    {
        TargetPosition = target;
        TargetedTimeBegin = Clock.Now + Chance.Range(delayRange.x, delayRange.y);
    }

    public void SetTargetAgent(BaseAgent? target, float targetCycle)
    {
        if (!target.Exists() || target == TargetAgent)
            return;
        TargetAgent = target;
        TargetCycle = targetCycle;
        TargetedTimeBegin = Clock.Now + Chance.Range(0, targetCycle);
    }

    public void UpdateTargetInfo(bool isInTargetingCycle, float targetResetLefts, Vector3 horizontalOffset, Vector3 forwardOffset)
    {
        if (TargetedTimeTurning == 0 || IsInTargetingCycle != isInTargetingCycle)
        {
            TargetedTimeTurning = Clock.Now;
            if (isInTargetingCycle)
                targetHorizontalDirection = Chance.Range(0, 2) == 0 ? -1 : 1;
        }
        IsInTargetingCycle = isInTargetingCycle;
        TargetResetLefts = targetResetLefts;
        TargetOffset = forwardOffset + horizontalOffset * targetHorizontalDirection;
    }

    void RenewEndurance() => Endurance = Chance.Range(60, 120);
}
