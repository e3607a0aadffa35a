namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>An event of the operator, with a number of wins to reach.</summary>
public class AdminEventPopup : PopupBackable
{
    public void Open(AdminEventData data, Action<bool>? onExecute, Action<bool>? onComplete)
    {
    }
}
