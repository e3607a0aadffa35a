namespace Keltro.Notification;

/// <summary>The device's own keeper of notifications.</summary>
public interface INotificationCenter
{
    /// <summary>0 when it can't be read.</summary>
    int ApiLevel { get; }

    NotificationPermission Permission { get; }

    /// <summary>The notification that has last opened the game.</summary>
    NotificationIntent? LastIntent { get; }

    void RegisterChannel(NotificationChannel channel);

    void RequestPermission();

    /// <summary>Returns the id, which it makes up when none is given.</summary>
    int Send(AndroidNotification notification, string channel, int? id);

    void CancelScheduled(int id);

    void CancelAllScheduled();

    void CancelAllDisplayed();
}

public static class NotificationCenter
{
    static NotificationCenter() => Pelmora.Engine.World.Beginning += () => Current = new Pelmora.StandIns.NotificationShelf();

    public static INotificationCenter Current { get; set; } = new Pelmora.StandIns.NotificationShelf();
}

public enum NotificationPermission
{
    NotRequested = 0,
    Allowed = 1,
    Denied = 2,
    DeniedForGood = 3,
    RequestPending = 4,
    BlockedForApp = 5,
}

public sealed record NotificationChannel(string Id, string Name, string Description, int Importance);

public sealed record NotificationIntent(int Id, string Channel, AndroidNotification Notification);

/// <param name="Number">On the game's icon; -1 for none.</param>
public record struct AndroidNotification(
    string? Title, string? Text, string? SmallIcon, DateTime FireTime, string? LargeIcon, int Style, int Number, bool ShouldAutoCancel, TimeSpan? RepeatInterval);
