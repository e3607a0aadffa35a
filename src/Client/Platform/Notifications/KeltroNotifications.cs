namespace Keltro.Notification;

/// <summary>The game's own reminders, which wait while the game is in the background.</summary>
public static class KeltroNotifications
{
    /// <summary>Drops all reminders, and schedules them anew when asked.</summary>
    public static void SetNotifications(bool isOn)
    {
    }

    /// <summary>Tells the event log about reminders that have opened the game.</summary>
    public static void ReleaseNotificationLog()
    {
    }
}
