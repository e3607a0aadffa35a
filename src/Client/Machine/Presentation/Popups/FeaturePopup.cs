namespace SlotGame.Popup;

using Pelmora.Engine;

/// <summary>The base of the popups that announce a machine's features.</summary>
public class FeaturePopup : PopupBehaviour
{
    /// <summary>Of the kind that only tells when the time is up.</summary>
    public PopupAutoCloser popupAutoCloser;

    /// <param name="enableAutoClose">The popup goes on by itself when the player leaves it alone.</param>
    public virtual void Initialize(bool enableAutoClose, bool useVibrate)
    {
        popupAutoCloser.Enabled = enableAutoClose;
        popupAutoCloser.onTimesUp.Remove(OnTimesUp);
        if (enableAutoClose)
            popupAutoCloser.onTimesUp.Add(OnTimesUp);
        if (useVibrate)
            this.Vibrate();
    }

    public override void Close()
    {
        popupAutoCloser.onTimesUp.Remove(OnTimesUp);
        base.Close();
    }

    /// <summary>Does what the player would have done with the popup's main button.</summary>
    protected virtual void OnTimesUp()
    {
    }
}
