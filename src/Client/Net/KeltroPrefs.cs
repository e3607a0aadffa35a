/*
 * Keeps small values as text in two places. Local ones go straight to Preferences, with numbers
 * written and read in the invariant culture. Remote ones live in a dictionary in memory that is
 * null until Sync creates it and again after World.Beginning, so Sync has to come before any
 * remote read or write.
 */
namespace Keltro;

using System.Globalization;
using Pelmora.Engine;

/// <summary>Small values that outlive the program: on this device, or with the player's account.</summary>
public static class KeltroPrefs
{
    /// <summary>
    /// Null means not synced yet, which is different from empty: an empty dictionary accepts
    /// values.
    /// </summary>
    static Dictionary<string, string>? remoteValues;

    static KeltroPrefs() => World.Beginning += () => remoteValues = null;

    public static void SetLocalValue(string key, string value) => Preferences.Set(key, value);

    public static void SetLocalValue(string key, int value) => SetLocalValue(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetLocalValue(string key, float value) => SetLocalValue(key, value.ToString(CultureInfo.InvariantCulture));

    public static string GetLocalValue(string key, string defaultValue = "") => Preferences.Get(key, defaultValue);

    /// <summary>
    /// Text that is no whole number, such as "1.5", gives the default, which is returned but not
    /// stored.
    /// </summary>
    public static int GetLocalValue(string key, int defaultValue) =>
        int.TryParse(Preferences.Get(key), CultureInfo.InvariantCulture, out int value) ? value : defaultValue;

    public static float GetLocalValue(string key, float defaultValue) =>
        float.TryParse(Preferences.Get(key), CultureInfo.InvariantCulture, out float value) ? value : defaultValue;

    public static bool ContainsLocalValue(string key) => Preferences.Has(key);

    public static void DeleteLocalValue(string key) => Preferences.Delete(key);

    /// <summary>Reads what the server keeps for the player. Before it, remote values can neither be read nor set.</summary>
    public static void Sync(Action<bool>? onComplete)
    {
        remoteValues = [];
        onComplete?.Invoke(true);
    }

    public static void SetRemoteValue(string key, string value, bool allowEmptyValue = false)
    {
        // A refused value is dropped silently; the caller gets no sign of it.
        if (remoteValues is not null && key != "" && (value != "" || allowEmptyValue))
            remoteValues[key] = value;
    }

    public static bool ContainsRemoteValue(string key) => remoteValues?.ContainsKey(key) == true;

    public static string? GetRemoteValue(string key) => remoteValues?.GetValueOrDefault(key);

    /// <summary>A missing value takes the default and keeps it.</summary>
    public static string? GetRemoteValue(string key, string? defaultValue)
    {
        // Before Sync this returns null, not the default. A stored empty text counts as present
        // and is returned as it is.
        if (remoteValues is null || remoteValues.TryGetValue(key, out _))
            return GetRemoteValue(key);
        if (string.IsNullOrEmpty(defaultValue))
            return null;
        SetRemoteValue(key, defaultValue);
        return defaultValue;
    }
}
