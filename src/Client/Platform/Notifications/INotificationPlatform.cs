namespace Keltro.Notification;

/// <summary>Notifications on one kind of device.</summary>
public interface INotificationPlatform
{
    bool IsEnabled { get; }

    /// <summary>Whether the player has been asked for the permission.</summary>
    bool Determined { get; }

    INotificationOption CreateOption();

    void SetEnable(bool isOn);

    void SendNotification(INotificationOption notification);

    void CancelNotification(int notificationId);

    void CancelAllNotifications();

    void ClearAllDeliveredNotifications();
}

/// <summary>One notification that is to be scheduled.</summary>
public interface INotificationOption
{
    int? Id { get; set; }

    string? Title { get; set; }

    string? Body { get; set; }

    string? Subtitle { get; set; }

    string? Group { get; set; }

    int? BadgeNumber { get; set; }

    bool ShouldAutoCancel { get; set; }

    /// <summary>By the device's own clock.</summary>
    DateTime? DeliveryTime { get; set; }

    TimeSpan? RepeatInterval { get; set; }

    bool Repeats { get; set; }

    string? SmallIcon { get; set; }

    string? LargeIcon { get; set; }
}
