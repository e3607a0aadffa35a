/*
 * Forwards the events of one slot machine to events of the same names here. Awake looks for the
 * machine unless one is set, then makes the Invoke of each event here a listener of its
 * counterpart. OnDestroy goes through the same pairs to take the listeners off again. Without a
 * machine nothing is connected.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Repeats the machine's events, so that a template can bind to them.</summary>
public sealed class SlotMachineEventTrigger : Component
{
    /// <summary>Without one it is the first below this object.</summary>
    [Authored(Optional = true)] public SlotMachine? slotMachine;

    public BoundEvent<string> OnSkinChange = new();
    public BoundEvent<string> OnStateChange = new();
    public BoundEvent<long> OnPayCoins = new();
    public BoundEvent<long> OnEarnCoins = new();
    public BoundEvent<(long coins, float duration, WinGrade winGrade, bool coinInit)> OnWinCoins = new();
    public BoundEvent<(long coins, float duration)> OnTotalWinCoins = new();
    public BoundEvent OnMoreCoins = new();
    public BoundEvent<(int index, long coins, bool isReset)> OnChangeJackpotCoins = new();
    public BoundEvent<ReelMode> OnChangeReelMode = new();
    public BoundEvent<(int current, int total)> OnChangeFreespins = new();
    public BoundEvent<int> OnChoice = new();
    public BoundEvent<bool> OnAutoSpin = new();
    public BoundEvent<bool> OnFastSpin = new();
    public BoundEvent OnForceStop = new();
    public BoundEvent OnReelStripChanged = new();

    protected override void Awake()
    {
        // Kept in the field, so that OnDestroy disconnects from the machine that was connected
        // here.
        slotMachine ??= GetComponentInChildren<SlotMachine>(true);
        Connect(true);
    }

    protected override void OnDestroy() => Connect(false);

    /// <summary>
    /// One list serves both directions, so a pair added here is also taken off. A new event needs a
    /// field and a line here.
    /// </summary>
    void Connect(bool isOn)
    {
        if (slotMachine is null)
            return;
        Connect(slotMachine.OnSkinChange, OnSkinChange, isOn);
        Connect(slotMachine.OnStateChange, OnStateChange, isOn);
        Connect(slotMachine.OnPayCoins, OnPayCoins, isOn);
        Connect(slotMachine.OnEarnCoins, OnEarnCoins, isOn);
        Connect(slotMachine.OnWinCoins, OnWinCoins, isOn);
        Connect(slotMachine.OnTotalWinCoins, OnTotalWinCoins, isOn);
        Connect(slotMachine.OnMoreCoins, OnMoreCoins, isOn);
        Connect(slotMachine.OnChangeJackpotCoins, OnChangeJackpotCoins, isOn);
        Connect(slotMachine.OnChangeReelMode, OnChangeReelMode, isOn);
        Connect(slotMachine.OnChangeFreespins, OnChangeFreespins, isOn);
        Connect(slotMachine.OnChoice, OnChoice, isOn);
        Connect(slotMachine.OnAutoSpin, OnAutoSpin, isOn);
        Connect(slotMachine.OnFastSpin, OnFastSpin, isOn);
        Connect(slotMachine.OnForceStop, OnForceStop, isOn);
        Connect(slotMachine.OnReelStripChanged, OnReelStripChanged, isOn);
    }

    /// <summary>
    /// Each own.Invoke makes a new delegate, but delegates for the same method of the same object
    /// are equal, so Remove is given an equal of what Add got. This holds only while the field
    /// keeps the same BoundEvent.
    /// </summary>
    static void Connect<T>(BoundEvent<T> source, BoundEvent<T> own, bool isOn)
    {
        if (isOn)
            source.Add(own.Invoke);
        else
            source.Remove(own.Invoke);
    }

    /// <summary>
    /// For events without a value, which the generic overload can't take.
    /// </summary>
    static void Connect(BoundEvent source, BoundEvent own, bool isOn)
    {
        if (isOn)
            source.Add(own.Invoke);
        else
            source.Remove(own.Invoke);
    }
}
