namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Counts a jackpot up from when its animation says so, and closes by itself.</summary>
public abstract class WinCountPopup : PopupBehaviour
{
    public Text jackpotCoin;
    public float autoCloseDuration = 7;

    protected long WinCoin { get; private set; }

    protected bool IsClosed { get; private set; }

    protected virtual bool CanClose => true;

    /// <summary>Whoever doesn't wait for the count still sees its end.</summary>
    public sealed override void Close()
    {
        if (IsClosed || !CanClose)
            return;
        IsClosed = true;
        jackpotCoin.SetNumber(WinCoin, true);
        StartRoutine(Leave(base.Close));
    }

    /// <param name="close">Closes as every popup does.</param>
    protected virtual IEnumerator Leave(Action close)
    {
        close();
        yield break;
    }

    protected void Begin(long coin, bool isAutoClose)
    {
        WinCoin = coin;
        IsClosed = false;
        jackpotCoin.SetNumber(0, true);
        if (isAutoClose)
            StartRoutine(StartAutoClose());
    }

    protected void CountUp(float duration) => jackpotCoin.SetNumber(WinCoin, true, duration, EasingFunction.Ease.Linear);

    IEnumerator StartAutoClose()
    {
        yield return Wait.Seconds(autoCloseDuration);
        yield return Wait.Until(() => CanClose);
        Close();
    }
}
