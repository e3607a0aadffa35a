namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>News of the VIP classes that is told once, with a button that asks for more. The server keeps what was seen.</summary>
public abstract class VipNewsPopup : PopupBackable
{
    const string Seen = "1";
    const string Unseen = "0";

    Action? onGoToCheck;

    public virtual void Open(Action? onGoToCheck) => this.onGoToCheck = onGoToCheck;

    public void GoToCheck()
    {
        onGoToCheck?.Invoke();
        Close();
    }

    protected static bool WasSeen(string key) => KeltroPrefs.GetRemoteValue(key, Unseen) == Seen;

    protected static void SetSeen(string key, bool value) => KeltroPrefs.SetRemoteValue(key, value ? Seen : Unseen);
}
