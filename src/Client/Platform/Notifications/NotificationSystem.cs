namespace Keltro.Notification;

using SlotGame;

/// <summary>The device's notifications: whether they are allowed, and which wait or show.</summary>
public class NotificationSystem : Singleton<NotificationSystem>
{
    public bool IsEnabled => false;

    /// <summary>Whether the player has been asked for the permission.</summary>
    public bool Determined => true;

    public void Initialize()
    {
    }

    public void SetEnable(bool isOn)
    {
    }

    public void ClearAllDeliveredNotifications()
    {
    }
}
