/*
 * Lets callers check CanOpen first, then reports the chosen button to the log and closes; only
 * Allow turns notifications on, and only while nothing is determined.
 */
namespace Keltro.Popup;

using Keltro.Notification;
using Keltro.User;
using SlotGame.Popup;

/// <summary>Asks whether the player wants notifications, before the system does.</summary>
public sealed class IosNotiConsentPopup : PopupBackable
{
    const int LowestLevel = 8, ButtonLater = 1, ButtonAllow = 2;

    Action? onComplete;

    public static bool CanOpen => MyInfo.Level >= LowestLevel && !Determined;

    public static bool Determined => NotificationSystem.Instance.Determined;

    public void Open(Action? onCompelte) => onComplete = onCompelte;

    public void Later()
    {
        KeltroGameLog.Quenlo.PopupAllowPush(ButtonLater);
        Close();
    }

    public void Allow()
    {
        KeltroGameLog.Quenlo.PopupAllowPush(ButtonAllow);
        if (!Determined)
            NotificationSystem.Instance.SetEnable(true);
        Close();
    }

    /// <summary>
    /// Later and Allow both end here. The exchange empties the field before the callback runs, so a
    /// second Close, even from within the callback, doesn't call it again.
    /// </summary>
    public override void Close()
    {
        Interlocked.Exchange(ref onComplete, null)?.Invoke();
        base.Close();
    }
}
