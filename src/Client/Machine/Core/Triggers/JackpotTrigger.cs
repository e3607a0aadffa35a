namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Tells when the machine above celebrates a jackpot, and when that is over.</summary>
public sealed class JackpotTrigger : Component
{
    public BoundEvent onJackpotBegin = new();
    public BoundEvent onJackpotEnd = new();

    bool isJackpot;

    protected override void Awake() => GetComponentInParent<SlotMachine>()?.OnStateChange.Add(OnStateChange);

    void OnStateChange(string state)
    {
        bool wasJackpot = isJackpot;
        isJackpot = state == SlotMachineState.HIT_JACKPOT;
        if (isJackpot)
            onJackpotBegin.Invoke();
        else if (wasJackpot)
            onJackpotEnd.Invoke();
    }
}
