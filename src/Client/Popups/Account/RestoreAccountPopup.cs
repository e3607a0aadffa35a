namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Offers to restore an account that waits to be deleted.</summary>
public sealed class RestoreAccountPopup : PopupBackable
{
    Action? onRestoreClick;

    public void Open(Action? onRestoreClick) => this.onRestoreClick = onRestoreClick;

    public void Restore()
    {
        Close();
        Action? restore = onRestoreClick;
        onRestoreClick = null;
        restore?.Invoke();
    }

    public void Cancel()
    {
        Close();
        AppService.ExitApp();
    }
}
