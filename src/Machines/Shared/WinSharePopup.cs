namespace SlotGame.Popup;

using Pelmora.Engine;

/// <summary>A counted jackpot with buttons to collect and to share it. Its animation says from when it can be closed.</summary>
public abstract class WinSharePopup : WinCountPopup
{
    public Button button;
    public Button shareButton;

    Action? onShare;
    bool isReady;

    protected override bool CanClose => isReady;

    protected override void Awake()
    {
        button.clicked.Add(Close);
        shareButton.clicked.Add(Share);
    }

    protected void Begin(long coin, bool isAutoClose, Action? onShare)
    {
        this.onShare = onShare;
        isReady = false;
        shareButton.SceneObject.SetActive(onShare is not null);
        Begin(coin, isAutoClose);
    }

    protected void AllowClosing() => isReady = true;

    void Share()
    {
        if (!IsClosed)
            onShare?.Invoke();
    }
}
