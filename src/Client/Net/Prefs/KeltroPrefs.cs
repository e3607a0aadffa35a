namespace Keltro;

using System.Globalization;
using Pelmora.Engine;

/// <summary>Small values that outlive the program: enciphered on this device, or with the player's account.</summary>
public static partial class KeltroPrefs
{
    static KeltroPrefs() => World.Beginning += Forget;

    /// <summary>What a stored text has to be readable as.</summary>
    public enum ValueType
    {
        String,
        Int,
        Float,
    }

    public static void SetLocalValue(string key, string value)
    {
        Preferences.Set(ConvertToHashKey(key), LocalCipher.Encipher(value));
        Preferences.Save();
    }

    public static void SetLocalValue(string key, int value) => SetLocalValue(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetLocalValue(string key, float value) => SetLocalValue(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>A value that is missing or damaged takes the default and keeps it.</summary>
    public static string GetLocalValue(string key, string defaultValue, ValueType type)
    {
        MoveLegacyValue(key);
        string name = ConvertToHashKey(key);
        if (Preferences.Has(name) && LocalCipher.Decipher(Preferences.Get(name)) is { } text && IsReadable(text, type))
            return text;
        if (string.IsNullOrEmpty(defaultValue))
            return "";
        SetLocalValue(key, defaultValue);
        return defaultValue;
    }

    public static string GetLocalValue(string key, string defaultValue = "") => GetLocalValue(key, defaultValue, ValueType.String);

    public static int GetLocalValue(string key, int defaultValue) => int.Parse(
        GetLocalValue(key, defaultValue.ToString(CultureInfo.InvariantCulture), ValueType.Int), CultureInfo.InvariantCulture);

    public static float GetLocalValue(string key, float defaultValue) => float.Parse(
        GetLocalValue(key, defaultValue.ToString(CultureInfo.InvariantCulture), ValueType.Float), CultureInfo.InvariantCulture);

    public static bool ContainsLocalValue(string key) => Preferences.Has(ConvertToHashKey(key));

    public static void DeleteLocalValue(string key) => Preferences.Delete(ConvertToHashKey(key));

    /// <summary>Whether an early build has left the value under its plain key.</summary>
    public static bool ContainsLegacyLocalValue(string key) => Preferences.Has(key);

    public static void DeleteLegacyLocalValue(string key) => Preferences.Delete(key);

    /// <summary>Deletes everything that the program remembers on this device.</summary>
    public static void DeleteAllLocalValues() => Preferences.DeleteAll();

    /// <summary>The name under which a value is stored.</summary>
    public static string ConvertToHashKey(string key) => LocalCipher.NameOf(key);

    static void MoveLegacyValue(string key)
    {
        if (!ContainsLegacyLocalValue(key))
            return;
        string text = Preferences.Get(key);
        DeleteLegacyLocalValue(key);
        SetLocalValue(key, text);
    }

    static bool IsReadable(string text, ValueType type) => type switch
    {
        ValueType.Int => int.TryParse(text, CultureInfo.InvariantCulture, out _),
        ValueType.Float => float.TryParse(text, CultureInfo.InvariantCulture, out _),
        _ => true,
    };
}
