namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>A notice of the operator.</summary>
public class AdminNoticePopup : PopupBackable
{
    public void Open(AdminNoticeData data, Action<bool>? onExecute, Action<bool>? onComplete)
    {
    }
}
