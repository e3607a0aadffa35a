/*
 * Keeps a static register from names to shake settings, so that a static call with a name reaches
 * the targets of all components that registered it. Each component enters its list in Awake and
 * takes it out in OnDestroy, remembering the names it used. Shake and Stop look the name up
 * through ListInfos, and an unknown name does nothing.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Makes its objects known under names by which anybody can shake them.</summary>
public sealed class ShakeHelper : Component
{
    [AuthoredRecord]
    public sealed class ShakeInfo
    {
        public string id = "";
        public Transform target;
        public float delay;
        public float duration = 0.3f;
        public float strength = 0.2f;

        /// <summary>Swings a second.</summary>
        public int vibrato = 10;
        public float randomness = 90;

        /// <summary>How each swing goes.</summary>
        public Curve ease = Curve.Linear();
    }

    /// <summary>
    /// Holds no empty lists: Register makes one only to fill it, and Unregister drops it with its
    /// last entry.
    /// </summary>
    static readonly Dictionary<string, List<ShakeInfo>> globalShakeInfoList = [];

    public ShakeInfo[] shakeInfoList = [];

    /// <summary>What this has made known, with the name that it had then.</summary>
    readonly List<(string Id, ShakeInfo Info)> lastAddedInfoList = [];

    /// <summary>
    /// The register is static and outlives the components, so it is emptied whenever
    /// World.Beginning is raised.
    /// </summary>
    static ShakeHelper() => World.Beginning += globalShakeInfoList.Clear;

    public static void Shake(string id)
    {
        foreach (ShakeInfo info in ListInfos(id))
            info.target.TweenShakePosition(info.duration, info.strength, info.vibrato, info.randomness).SetEase(info.ease).SetDelay(info.delay);
    }

    /// <summary>Puts the objects back to where they were.</summary>
    public static void Stop(string id)
    {
        // Kill gets the target and not the name, so a target listed under two names is stopped by
        // either.
        foreach (ShakeInfo info in ListInfos(id))
            Tweens.Kill(info.target, true);
    }

    public static void StopAndShake(string id)
    {
        // Stopping afterwards would end the new shake as well.
        Stop(id);
        Shake(id);
    }

    /// <summary>To be called after a change of the list.</summary>
    public void ForceUpdate()
    {
        // Registering first would add the new entries to lastAddedInfoList, and Unregister would
        // take them out again.
        Unregister();
        Register();
    }

    protected override void Awake() => Register();

    protected override void OnDestroy() => Unregister();

    void Register()
    {
        foreach (ShakeInfo info in shakeInfoList)
        {
            if (info.id.Length == 0)
                continue;
            if (!globalShakeInfoList.TryGetValue(info.id, out List<ShakeInfo>? infos))
                globalShakeInfoList[info.id] = infos = [];
            if (!infos.Contains(info))
                infos.Add(info);
            lastAddedInfoList.Add((info.id, info));
        }
    }

    void Unregister()
    {
        // Uses the remembered name: if an id has changed from "a" to "b", the entry is still found
        // under "a".
        foreach ((string id, ShakeInfo info) in lastAddedInfoList)
            if (globalShakeInfoList.TryGetValue(id, out List<ShakeInfo>? infos) && infos.Remove(info) && infos.Count == 0)
                globalShakeInfoList.Remove(id);
        lastAddedInfoList.Clear();
    }

    /// <summary>
    /// Returns a new array, so the register may change while a caller loops over it. Entries whose
    /// target is gone are skipped but stay registered.
    /// </summary>
    static ShakeInfo[] ListInfos(string id) =>
        globalShakeInfoList.TryGetValue(id, out List<ShakeInfo>? infos) ? [.. infos.Where(info => info.target.Exists())] : [];
}
