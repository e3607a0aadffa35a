namespace Keltro;

using Keltro.Net;
using Keltro.Net.Client;

partial class KeltroPrefs
{
    static Dictionary<string, string>? remoteValues;

    /// <summary>Until the server's values are known, defaults stay here: written back, they would replace what the player has stored.</summary>
    static bool isSynced;

    /// <summary>The keys that are on their way to the server, each with a newer value if it has got one meanwhile.</summary>
    static Dictionary<string, string?> writing = [];

    /// <summary>Reads what the server keeps for the player. Before it, remote values can neither be read nor set.</summary>
    public static void Sync(Action<bool>? onComplete)
    {
        remoteValues = [];
        writing = [];
        isSynced = false;
        NetworkSystem.HTTPRequester.GetAllSettings(response =>
        {
            isSynced = response is { isSuccess: true, ret: 0 };
            if (isSynced)
                Take(response);
            onComplete?.Invoke(isSynced);
        });
    }

    /// <summary>Keeps the value and tells the server, without waiting for its answer.</summary>
    public static void SetRemoteValue(string key, string value, bool allowEmptyValue = false)
    {
        if (remoteValues is null || string.IsNullOrEmpty(key) || (string.IsNullOrEmpty(value) && !allowEmptyValue))
            return;
        remoteValues[key] = value;
        Write(key, value);
    }

    /// <summary>The program may end before the replies for which they wait.</summary>
    public static void SendWaitingValues()
    {
        foreach ((string key, string? newer) in writing)
            if (newer is not null)
                NetworkSystem.HTTPRequester.UserSet(key, newer);
    }

    public static bool ContainsRemoteValue(string key) => remoteValues?.ContainsKey(key) == true;

    public static string? GetRemoteValue(string key) => remoteValues?.GetValueOrDefault(key);

    /// <summary>A missing value takes the default and keeps it.</summary>
    public static string? GetRemoteValue(string key, string? defaultValue)
    {
        if (remoteValues is null || remoteValues.ContainsKey(key))
            return GetRemoteValue(key);
        if (string.IsNullOrEmpty(defaultValue))
            return null;
        if (isSynced)
            SetRemoteValue(key, defaultValue);
        return defaultValue;
    }

    /// <summary>One at a time for each key: of two requests on their way, the older can arrive last.</summary>
    static void Write(string key, string value)
    {
        if (!writing.TryAdd(key, null))
        {
            writing[key] = value;
            return;
        }
        Dictionary<string, string?> account = writing;
        NetworkSystem.HTTPRequester.UserSet(key, value, _ =>
        {
            bool hasBegunAnew = account != writing;
            if (account.Remove(key, out string? newer) && newer is not null && !hasBegunAnew)
                Write(key, newer);
        });
    }

    /// <summary>What was set while the reply was on its way is newer than the reply.</summary>
    static void Take(GetSettingResponse response)
    {
        foreach ((string key, string value) in (response.keys ?? []).Zip(response.values ?? []))
            remoteValues!.TryAdd(key, value);
    }

    static void Forget()
    {
        remoteValues = null;
        writing = [];
        isSynced = false;
    }
}
