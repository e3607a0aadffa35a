/*
 * Gives the game one entry to the device's notifications and passes calls on to the platform
 * object. Initialize creates that object once; while it is null, questions answer false and
 * commands do nothing. The SendNotification overloads all lead to the one that takes both a time
 * and an interval, which fills an option and hands it to the platform.
 */
namespace Keltro.Notification;

using orvane.Client.Push;
using orvane.Client.Util;
using SlotGame;

/// <summary>The device's notifications: whether they are allowed, and which wait or show. Before its start it does nothing.</summary>
public class NotificationSystem : Singleton<NotificationSystem>
{
    /// <summary>
    /// Marks a missing id and is turned into null before sending, so it can't serve as a real id.
    /// </summary>
    const int NoId = int.MinValue;

    bool isInit;
    INotificationPlatform? platform;

    public bool IsEnabled => platform?.IsEnabled ?? false;

    /// <summary>Whether the player has been asked for the permission.</summary>
    public bool Determined => platform?.Determined ?? false;

    public void Initialize()
    {
        // Later calls do nothing, so the platform isn't built twice from here.
        if (isInit)
            return;
        isInit = true;
        // Comes before the platform, whose constructor may already ask Push for the stored option.
        Push.Initialize(PushPlatform.Google);
        InitPlatform();
        // Goes through the platform field, so it has an effect only after InitPlatform.
        ClearAllDeliveredNotifications();
    }

    /// <summary>
    /// Each call builds a new platform, which registers its channel and runs its setup again.
    /// </summary>
    public void InitPlatform() => platform = new AndroidNotificationPlatform();

    public void SetEnable(bool isOn) => platform?.SetEnable(isOn);

    /// <summary>
    /// The caller doesn't learn the id that the center makes up here; use an overload with an id
    /// for a notification that is to be cancelled singly.
    /// </summary>
    public void SendNotification(string title, string body, DateTime deliveryTime) => SendNotification(NoId, title, null, body, deliveryTime, null);

    public void SendNotification(string title, string body, TimeSpan interval) => SendNotification(NoId, title, null, body, null, interval);

    public void SendNotification(string title, string? subtitle, string body, DateTime deliveryTime) => SendNotification(NoId, title, subtitle, body, deliveryTime, null);

    public void SendNotification(string title, string? subtitle, string body, TimeSpan interval) => SendNotification(NoId, title, subtitle, body, null, interval);

    public void SendNotification(int id, string title, string body, DateTime deliveryTime) => SendNotification(id, title, null, body, deliveryTime, null);

    public void SendNotification(int id, string title, string body, TimeSpan interval) => SendNotification(id, title, null, body, null, interval);

    public void SendNotification(int id, string title, string? subtitle, string body, DateTime deliveryTime) => SendNotification(id, title, subtitle, body, deliveryTime, null);

    public void SendNotification(int id, string title, string? subtitle, string body, TimeSpan interval) => SendNotification(id, title, subtitle, body, null, interval);

    /// <summary>With an interval it comes again and again, and the time doesn't count.</summary>
    public void SendNotification(int id, string title, string? subtitle, string body, DateTime? deliveryTime, TimeSpan? interval)
    {
        if (platform?.CreateOption() is not { } option)
            return;
        option.Id = id == NoId ? null : id;
        option.Title = title;
        option.Subtitle = subtitle;
        option.Body = body;
        // Stored as the number 0, whereas null would be stored as -1, for none.
        option.BadgeNumber = 0;
        option.Repeats = interval is not null;
        // Only one of the two is set, because the Android option throws on null for either.
        // Without an interval the delivery time must therefore be given. For a repeating one the
        // platform works out the first delivery itself.
        if (option.Repeats)
            option.RepeatInterval = interval;
        else
            option.DeliveryTime = deliveryTime;
        platform.SendNotification(option);
    }

    public void CancelNotification(int id) => platform?.CancelNotification(id);

    public void CancelAllNotifications() => platform?.CancelAllNotifications();

    public void ClearAllDeliveredNotifications() => platform?.ClearAllDeliveredNotifications();
}
