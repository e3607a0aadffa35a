/*
 * Sends and cancels notifications through the device's notification center, and decides whether
 * they are on. The API level, read once, picks the source: from 33 the system's permission counts,
 * below it isEnabled, which starts from the backend's answer. The constructor registers the
 * channel used for sending and then runs SetUp, at once or when that answer comes; until then
 * IsEnabled is false on older systems.
 */
namespace Keltro.Notification;

using Keltro.Popup;
using orvane.Client.Push;
using Pelmora.Engine;

/// <summary>On older systems notifications are a switch of the game, which the backend keeps; on newer ones a permission of the system.</summary>
public sealed class AndroidNotificationPlatform : INotificationPlatform
{
    const string CHANNEL_DEFAULT_ID = "default_ch", CHANNEL_DEFAULT_NAME = "default channel", KEY_FIRST_SETUP = "key_aos_noti_init";
    const int API_LEVEL_ANDROID_13 = 33, DefaultImportance = 3;

    readonly INotificationCenter center = NotificationCenter.Current;
    readonly int sdkVersion;
    bool isEnabled;

    public AndroidNotificationPlatform()
    {
        center.RegisterChannel(new(CHANNEL_DEFAULT_ID, CHANNEL_DEFAULT_NAME, "Generic notifications", DefaultImportance));
        sdkVersion = center.ApiLevel;
        // Where the permission counts, isEnabled isn't read, so SetUp needs no stored option and
        // gets Error.
        if (HasPermissions)
            SetUp(PushOption.Error);
        else
            Push.GetPushNotification(result => SetUp(result.SetPushOption));
    }

    public bool IsEnabled => HasPermissions ? center.Permission == NotificationPermission.Allowed : isEnabled;

    /// <summary>
    /// Older systems have no permission to ask for, so they count as determined.
    /// </summary>
    public bool Determined => !HasPermissions || center.Permission != NotificationPermission.NotRequested;

    /// <summary>
    /// An API level that can't be read is 0, which is below 33 and so takes the older path.
    /// </summary>
    bool HasPermissions => sdkVersion >= API_LEVEL_ANDROID_13;

    public INotificationOption CreateOption() => new AndroidNotificationOption();

    /// <summary>
    /// With a permission already determined, on and off alike only open the settings popup. While
    /// it is undetermined, on requests it and off does nothing.
    /// </summary>
    public void SetEnable(bool isOn)
    {
        if (!HasPermissions)
        {
            isEnabled = isOn;
            Push.SetPushNotification(isOn ? PushOption.On : PushOption.Off, null);
        }
        else if (Determined)
            Popups.NotiSetting().Async();
        else if (isOn)
        {
            center.RequestPermission();
            Push.SetPushNotification(PushOption.On, null);
        }
    }

    public void SendNotification(INotificationOption notification)
    {
        ArgumentNullException.ThrowIfNull(notification);
        if (notification is not AndroidNotificationOption option)
            throw new InvalidOperationException("Notification provided to ScheduleNotification isn't an AndroidNotificationData.");
        // Puts the first delivery one interval ahead: at 10:00 with two hours, it comes at 12:00.
        // A null or zero interval leaves the time alone.
        if (option.Repeats && option.RepeatInterval > TimeSpan.Zero)
            option.DeliveryTime = Clock.UtcNow.LocalDateTime + option.RepeatInterval;
        // The id is written back, so that an option without one learns what the center made up.
        option.Id = center.Send(option.InternalNotification, CHANNEL_DEFAULT_ID, option.Id);
        option.Scheduled = true;
    }

    public void CancelNotification(int notificationId) => center.CancelScheduled(notificationId);

    public void CancelAllNotifications() => center.CancelAllScheduled();

    public void ClearAllDeliveredNotifications() => center.CancelAllDisplayed();

    /// <summary>They are on after the installation.</summary>
    void SetUp(PushOption stored)
    {
        isEnabled = stored == PushOption.On;
        // The flag is kept on the device, so only the first setup turns notifications on and later
        // starts keep the player's choice.
        if (KeltroPrefs.GetLocalValue(KEY_FIRST_SETUP, 0) != 0)
            return;
        KeltroPrefs.SetLocalValue(KEY_FIRST_SETUP, 1);
        SetEnable(true);
    }
}
