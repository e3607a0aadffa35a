/*
 * Adds quick pick and erase buttons to the bottom bar and passes their clicks on as events, to
 * which Keno subscribes.
 */
namespace SlotGame.UI;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The bar of keno machines, which also marks and erases.</summary>
public class KenoBottomUI : BottomUI
{
    public Button quickPickButton;
    public Button eraseButton;

    public readonly BoundEvent OnErase = new();
    public readonly BoundEvent OnQuickPick = new();

    public void OnQuickPickButtonClick() => OnQuickPick.Invoke();

    public void OnEraseButtonClick() => OnErase.Invoke();

    public override void UpdateButtons()
    {
        base.UpdateButtons();
        // The pattern also fails without a slot machine, which leaves both buttons disabled.
        quickPickButton.Interactable = eraseButton.Interactable = !useSpinUiForSlotMachine && !IsAutoSpin
            && slotMachine is { CurrentState: SlotMachineState.IDLE, Info: { IsFreespin: false, IsLinkRespin: false, IsRespin: false } };
    }
}
