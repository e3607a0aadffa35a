/*
 * Reads the settings straight from the local values of KeltroPrefs, with a default passed along
 * for a key that holds nothing, so the object keeps no copy that could grow stale. The setters go
 * through the two Store overloads, which write the value and then call the listeners of that
 * setting's event. No setter compares old and new, so setting an equal value writes and tells
 * again.
 */
namespace Keltro.User;

/// <summary>The settings of this device. Every change is stored and told at once.</summary>
public class MySettings : IDisposable
{
    public const string KEY_BGM_VOLUME = "k_b_volume";
    public const string KEY_SOUND_VOLUME = "k_s_volume";
    public const string KEY_VIBRATE = "k_vibrate";
    public const string KEY_ALWAYS_SCREEN_ON = "k_a_s_on";
    public const string KEY_BROADCAST_ALARM = "k_b_alarm";
    public const float VALUE_DEFAULT_BGM_VOLUME = 1;
    public const float VALUE_DEFAULT_SOUND_VOLUME = 1;
    /// <summary>
    /// Flags are kept as whole numbers, and the getters take anything above 0 as on. So vibration
    /// starts off, while the screen lock and the broadcasts start on.
    /// </summary>
    public const int VALUE_DEFAULT_VIBRATE = 0;
    public const int VALUE_DEFAULT_ALWAYS_SCREEN_ON = 1;
    public const int VALUE_DEFAULT_BROADCAST_ALARM = 1;

    public event Action<float>? onBgmVolume;

    public event Action<float>? onSoundVolume;

    public event Action<bool>? onVibrate;

    public event Action<bool>? onAlwaysScreenOn;

    public event Action<bool>? onBroadcastAlarm;

    public float BgmVolume
    {
        get => KeltroPrefs.GetLocalValue(KEY_BGM_VOLUME, VALUE_DEFAULT_BGM_VOLUME);
        set => Store(KEY_BGM_VOLUME, value, onBgmVolume);
    }

    public float SoundVolume
    {
        get => KeltroPrefs.GetLocalValue(KEY_SOUND_VOLUME, VALUE_DEFAULT_SOUND_VOLUME);
        set => Store(KEY_SOUND_VOLUME, value, onSoundVolume);
    }

    public bool Vibrate
    {
        get => KeltroPrefs.GetLocalValue(KEY_VIBRATE, VALUE_DEFAULT_VIBRATE) > 0;
        set => Store(KEY_VIBRATE, value, onVibrate);
    }

    public bool AlwaysScreenOn
    {
        get => KeltroPrefs.GetLocalValue(KEY_ALWAYS_SCREEN_ON, VALUE_DEFAULT_ALWAYS_SCREEN_ON) > 0;
        set => Store(KEY_ALWAYS_SCREEN_ON, value, onAlwaysScreenOn);
    }

    /// <summary>Whether the great wins of others are told.</summary>
    public bool BroadcastAlarm
    {
        get => KeltroPrefs.GetLocalValue(KEY_BROADCAST_ALARM, VALUE_DEFAULT_BROADCAST_ALARM) > 0;
        set => Store(KEY_BROADCAST_ALARM, value, onBroadcastAlarm);
    }

    public void Dispose()
    {
        // Drops the listeners alone; the stored values stay for the next instance.
        onBgmVolume = onSoundVolume = null;
        onVibrate = onAlwaysScreenOn = onBroadcastAlarm = null;
    }

    static void Store(string key, float value, Action<float>? changed)
    {
        // Stored before it is told, so that a listener that reads the property already gets the
        // new value.
        KeltroPrefs.SetLocalValue(key, value);
        changed.Tell(listener => listener(value));
    }

    static void Store(string key, bool value, Action<bool>? changed)
    {
        KeltroPrefs.SetLocalValue(key, value ? 1 : 0);
        changed.Tell(listener => listener(value));
    }
}
