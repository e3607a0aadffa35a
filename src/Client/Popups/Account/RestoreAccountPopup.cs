namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Offers to restore an account that waits to be deleted.</summary>
public class RestoreAccountPopup : PopupBackable
{
    public void Open(Action? onRestoreClick)
    {
    }
}
