namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Announces a time in which the game or a slot is closed, and counts it down.</summary>
public class MaintenancePopup : PopupBehaviour
{
    public void Open(MaintenanceData? data, Action? onComplete)
    {
    }

    public void UpdateData(MaintenanceData? data)
    {
    }
}
