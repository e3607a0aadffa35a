/*
 * Presents an AndroidNotification as an INotificationOption. Most properties read and write one
 * private struct, which the platform passes to the notification center, while id, repeat flag,
 * scheduled flag and channel are held beside it.
 */
namespace Keltro.Notification;

public sealed class AndroidNotificationOption : INotificationOption
{
    const int BigText = 2, NoNumber = -1;

    /// <summary>
    /// A struct kept in a field, so that the setters below change it in place.
    /// </summary>
    AndroidNotification internalNotification = new() { Style = BigText };

    public AndroidNotificationOption()
    {
    }

    /// <summary>One that has been delivered.</summary>
    public AndroidNotificationOption(AndroidNotification delivered, int id, string channel)
    {
        internalNotification = delivered;
        Id = id;
        DeliveredChannel = channel;
    }

    /// <summary>
    /// Returns a copy, as the type is a struct; changing it doesn't touch this option.
    /// </summary>
    public AndroidNotification InternalNotification => internalNotification;

    public string? DeliveredChannel { get; private set; }

    public bool Scheduled { get; internal set; }

    public int? Id { get; set; }

    public bool Repeats { get; set; }

    public string? Title { get => internalNotification.Title; set => internalNotification.Title = value; }

    public string? Body { get => internalNotification.Text; set => internalNotification.Text = value; }

    /// <summary>These devices have none.</summary>
    public string? Subtitle { get => ""; set { } }

    /// <summary>
    /// Shares its storage with DeliveredChannel, so setting one changes the other.
    /// </summary>
    public string? Group { get => DeliveredChannel; set => DeliveredChannel = value; }

    /// <summary>
    /// Null is stored as -1 and read back as null, while 0 stays the number 0.
    /// </summary>
    public int? BadgeNumber { get => internalNotification.Number == NoNumber ? null : internalNotification.Number; set => internalNotification.Number = value ?? NoNumber; }

    public bool ShouldAutoCancel { get => internalNotification.ShouldAutoCancel; set => internalNotification.ShouldAutoCancel = value; }

    /// <summary>
    /// Setting null throws. An unset time reads as DateTime.MinValue, not as null.
    /// </summary>
    public DateTime? DeliveryTime { get => internalNotification.FireTime; set => internalNotification.FireTime = value ?? throw new ArgumentNullException(nameof(value)); }

    public TimeSpan? RepeatInterval
    {
        // Can be null until an interval is set, though null can't be assigned.
        get => internalNotification.RepeatInterval;
        set => internalNotification.RepeatInterval = value ?? throw new ArgumentNullException(nameof(value));
    }

    public string? SmallIcon { get => internalNotification.SmallIcon; set => internalNotification.SmallIcon = value; }

    public string? LargeIcon { get => internalNotification.LargeIcon; set => internalNotification.LargeIcon = value; }
}
