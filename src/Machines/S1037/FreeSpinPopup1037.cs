namespace SlotGame.Machine.S1037;

using SlotGame.Popup;

/// <summary>Only asks to be closed, so that the cabinet can change behind it first.</summary>
public sealed class FreeSpinPopup1037 : FreeSpinPopup
{
    Action? letPopupClose;

    public void Initialize(int freeSpinCount, bool enableAutoClose, bool useVibrate, bool muteBgm, Action letPopupClose)
    {
        this.letPopupClose = letPopupClose;
        Initialize(freeSpinCount, enableAutoClose, useVibrate, muteBgm);
    }

    public override void Close() => letPopupClose?.Invoke();

    public void CloseManually() => base.Close();
}
