/*
 * Invokes onMatched when the machine above reports the target state, listening from Awake until
 * OnDestroy.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Tells when the machine above enters a state.</summary>
public sealed class SlotMachineStateMatchTrigger : Component
{
    public string targetState = SlotMachineState.IDLE;
    public BoundEvent onMatched = new();

    SlotMachine? slotMachine;

    protected override void Awake()
    {
        slotMachine = GetComponentInParent<SlotMachine>();
        slotMachine?.OnStateChange.Add(OnStateChange);
    }

    protected override void OnDestroy() => slotMachine?.OnStateChange.Remove(OnStateChange);

    void OnStateChange(string state)
    {
        // Deactivating the object doesn't unsubscribe it, so a match may arrive meanwhile; it is
        // dropped, not made up for later.
        if (state == targetState && SceneObject.ActiveInHierarchy)
            onMatched.Invoke();
    }
}
