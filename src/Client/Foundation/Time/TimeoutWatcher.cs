namespace Nibo;

using Pelmora.Engine;

/// <summary>Tells when watched times left have run out, and again every few seconds until they have been renewed.</summary>
public sealed class TimeoutWatcher<T> where T : struct, Enum
{
    public const float INTERVAL = 5;

    readonly Dictionary<T, Func<long>> watchList = [];

    /// <summary>The game time of each item's last call; 0 before the first.</summary>
    readonly Dictionary<T, float> timeoutList = [];
    float watchedTime;

    /// <summary>Watches the seconds left of an item. A known item keeps its first function.</summary>
    public void Add(T key, Func<long> GetRemainingTime) => watchList.TryAdd(key, GetRemainingTime);

    /// <summary>Calls for every item that has run out and wasn't called for lately. Does its work once a frame.</summary>
    public void Watch(Action<T>? onTimeout)
    {
        float now = Clock.Now;
        if (watchedTime == now)
            return;
        watchedTime = now;
        foreach ((T key, Func<long> remaining) in watchList.ToArray())
        {
            if (remaining() == 0)
                timeoutList.TryAdd(key, 0);
            if (!timeoutList.TryGetValue(key, out float called) || now - called <= INTERVAL)
                continue;
            timeoutList[key] = now;
            onTimeout?.Invoke(key);
        }
    }

    /// <summary>Whether an item that had run out has time again; true once for each renewal.</summary>
    public bool Consume(T key) => timeoutList.ContainsKey(key) && watchList[key]() >= 1 && timeoutList.Remove(key);
}
