/*
 * Feeds the unread count of the player's alarms to the badge, and shows itself anew whenever the
 * inbox changes while it is enabled.
 */
namespace Keltro.UI;

using Keltro.User;

/// <summary>The way to the messages, with how many are unread.</summary>
public class InboxDisplay : BadgeFeatureDisplay
{
    MyAlarms? alarms;

    protected override long Count => MyInfo.Alarms.InboxCount;

    protected override void OnEnable()
    {
        // Kept so that Unsubscribe removes the handler from this same object, even if
        // MyInfo.Alarms is another by then.
        alarms = MyInfo.Alarms;
        alarms.onInboxChanged += OnInboxChanged;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Unsubscribe();
    }

    protected override void OnDestroy() => Unsubscribe();

    void OnInboxChanged() => Show(false);

    void Unsubscribe()
    {
        if (alarms is not null)
            alarms.onInboxChanged -= OnInboxChanged;
        alarms = null;
    }
}
