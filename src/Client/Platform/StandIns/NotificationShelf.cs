namespace Pelmora.StandIns;

using Keltro.Net;
using Keltro.Notification;
using Pelmora.Engine;

/// <summary>Keeps what a phone would show while the game is away. A desktop shows none of it, and has no prompt to refuse.</summary>
public sealed class NotificationShelf : INotificationCenter
{
    int lastId;

    public int ApiLevel => ServerSettings.Current.AndroidApiLevel;

    public NotificationPermission Permission { get; set; }

    public NotificationIntent? LastIntent { get; set; }

    public List<NotificationChannel> Channels { get; } = [];

    /// <summary>Several can have one id, as a series has.</summary>
    public List<NotificationIntent> Scheduled { get; } = [];

    public void RegisterChannel(NotificationChannel channel) => Channels.Add(channel);

    public void RequestPermission()
    {
        Permission = NotificationPermission.RequestPending;
        MainThread.Post(() => Permission = NotificationPermission.Allowed);
    }

    public int Send(AndroidNotification notification, string channel, int? id)
    {
        Scheduled.Add(new(id ?? ++lastId, channel, notification));
        return Scheduled[^1].Id;
    }

    public void CancelScheduled(int id) => Scheduled.RemoveAll(kept => kept.Id == id);

    public void CancelAllScheduled() => Scheduled.Clear();

    public void CancelAllDisplayed() => Scheduled.RemoveAll(kept => kept.Notification.RepeatInterval is null && kept.Notification.FireTime <= Clock.UtcNow.LocalDateTime);
}
