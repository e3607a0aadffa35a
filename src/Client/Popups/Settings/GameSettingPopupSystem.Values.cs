/*
 * Compares the controls with an earlier reading and stores and logs the differences.
 * GetCurrentValues turns each control into a number under its index, so that sliders and switches
 * can be compared alike. SaveChangedValues walks through the older reading and passes each changed
 * value to Store.
 */
namespace Keltro.Popup;

using Pelmora.Engine;

/// <summary>Finds what the player has changed, to store and report no more than that.</summary>
partial class GameSettingPopupSystem
{
    public const int INDEX_VALUE_BGM = 1;
    public const int INDEX_VALUE_SOUND = 2;
    public const int INDEX_VALUE_VIBRATE = 3;
    public const int INDEX_VALUE_NOTIFICATIONS = 4;
    public const int INDEX_VALUE_BROADCAST = 5;
    public const int INDEX_VALUE_SCREEN = 6;
    public const int INDEX_VALUE_FACEBOOK_LOGIN = 7;
    public const int INDEX_VALUE_APPLE_LOGIN = 8;

    /// <summary>What was shown when the tab was last read.</summary>
    Dictionary<int, float> originValues = [];

    /// <summary>A switch counts 1 when it is on, and 0 when it is off or missing.</summary>
    public Dictionary<int, float> GetCurrentValues()
    {
        return new()
        {
            [INDEX_VALUE_BGM] = bgmSlider.Value,
            [INDEX_VALUE_SOUND] = soundSlider.Value,
            [INDEX_VALUE_VIBRATE] = Read(vibrateToggle.OrNull()?.IsOn),
            [INDEX_VALUE_NOTIFICATIONS] = Read(notificationsToggle.OrNull()?.IsOn),
            [INDEX_VALUE_BROADCAST] = Read(broadcastAlarmToggle.OrNull()?.IsOn),
            [INDEX_VALUE_SCREEN] = Read(alwaysScreenOnToggle.OrNull()?.IsOn),
            [INDEX_VALUE_FACEBOOK_LOGIN] = Read(facebookLoginToggle.OrNull()?.IsOn),
            [INDEX_VALUE_APPLE_LOGIN] = Read(appleLoginToggle.OrNull()?.IsOn),
        };

        // A missing switch gives 0 in both readings and so never counts as changed.
        static float Read(bool? isOn) => isOn == true ? 1 : 0;
    }

    public void SaveChangedValues(Dictionary<int, float> origin, Dictionary<int, float> current)
    {
        // The older reading decides what is looked at: if it is empty, nothing is stored. Each of
        // its keys must be in the current one too, which holds as GetCurrentValues fills in the
        // same eight.
        foreach (int index in origin.Keys.Order())
        {
            float value = current[index];
            if (value == origin[index])
                continue;
            Store(index, value);
            // The log learns only on or off. Music moved from 0.5 to 0.8 is stored as 0.8 and
            // logged as 1; moved to 0, it is logged as 0.
            if (index != INDEX_VALUE_SCREEN)
                KeltroGameLog.Quenlo.SystemOption(index, value > 0 ? 1 : 0);
        }
    }

    /// <summary>The platform itself keeps notifications and sign-ins.</summary>
    static void Store(int index, float value)
    {
        // Notifications and both sign-ins match no case, so they are logged but not stored here.
        switch (index)
        {
            case INDEX_VALUE_BGM: Settings.BgmVolume = value; break;
            case INDEX_VALUE_SOUND: Settings.SoundVolume = value; break;
            case INDEX_VALUE_VIBRATE: Settings.Vibrate = value == 1; break;
            case INDEX_VALUE_BROADCAST: Settings.BroadcastAlarm = value == 1; break;
            case INDEX_VALUE_SCREEN: Settings.AlwaysScreenOn = value == 1; break;
        }
    }
}
