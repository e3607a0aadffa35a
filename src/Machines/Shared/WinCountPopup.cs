namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Counts a jackpot up. Its animation says when the count begins, and from when it can be closed.</summary>
public abstract class WinCountPopup : PopupBehaviour
{
    public Text jackpotCoin;
    public Button button;
    public Button shareButton;
    public float autoCloseDuration = 7;

    Action? onShare;
    bool isReady;
    bool isClosed;

    protected long WinCoin { get; private set; }

    public sealed override void Close()
    {
        if (isClosed || !isReady)
            return;
        isClosed = true;
        jackpotCoin.SetNumber(WinCoin, true);
        StartRoutine(Leave(base.Close));
    }

    protected override void Awake()
    {
        button.clicked.Add(Close);
        shareButton.clicked.Add(Share);
    }

    /// <param name="close">Closes as every popup does.</param>
    protected virtual IEnumerator Leave(Action close)
    {
        close();
        yield break;
    }

    protected void Begin(long coin, bool isAutoClose, Action? onShare)
    {
        WinCoin = coin;
        this.onShare = onShare;
        isReady = isClosed = false;
        jackpotCoin.SetNumber(0, true);
        shareButton.SceneObject.SetActive(onShare is not null);
        if (isAutoClose)
            StartRoutine(StartAutoClose());
    }

    protected void AllowClosing() => isReady = true;

    protected void CountUp(float duration) => jackpotCoin.SetNumber(WinCoin, true, duration, EasingFunction.Ease.Linear);

    void Share()
    {
        if (!isClosed)
            onShare?.Invoke();
    }

    IEnumerator StartAutoClose()
    {
        yield return Wait.Seconds(autoCloseDuration);
        yield return Wait.Until(() => isReady);
        Close();
    }
}
