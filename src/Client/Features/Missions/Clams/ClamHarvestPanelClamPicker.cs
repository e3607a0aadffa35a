/*
 * Holds the state of one small clam and reports its index when it is picked. Init supplies the
 * index and the callback; after that a pick goes through only while the clam is both closed and
 * interactable.
 */
namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame;

public enum ClamHarvestPanelClamPickerState
{
    None = 0,
    Close = 1,
    Open = 2,
}

/// <summary>A small clam.</summary>
public class ClamHarvestPanelClamPicker : Component
{
    public VisibleToggle visibleToggle;

    int clamIndex;
    Action<int>? onPick;

    public bool Interactable { get; set; }
    public ClamHarvestPanelClamPickerState State { get; private set; }
    public Animator? ActiveAnimator => visibleToggle.GetActiveComponent<Animator>();

    public void Init(int clamIndex, Action<int>? onPick)
    {
        this.clamIndex = clamIndex;
        this.onPick = onPick;
    }

    public void SetState(ClamHarvestPanelClamPickerState state, string trigger)
    {
        State = state;
        // An empty trigger records the state without touching the animator, which the picking
        // layer uses for Init and OnDisable.
        if (trigger.Length == 0)
            return;
        ActiveAnimator?.ResetAllTriggers();
        ActiveAnimator?.SetTrigger(trigger);
    }

    public void Pick()
    {
        if (State == ClamHarvestPanelClamPickerState.Close && Interactable)
            onPick?.Invoke(clamIndex);
    }
}
