namespace Pelmora.Engine;

/// <summary>Assets that come with the program and are there before anything is downloaded.</summary>
public static class BuiltIn
{
    /// <summary>Replaced as a whole, since bundles may come in while other threads search.</summary>
    static volatile BundleFile[] bundles = [];
    static readonly Dictionary<string, EngineObject> added = [];

    /// <summary>Makes a bundle's assets available by their short names.</summary>
    public static void Mount(BundleFile bundle)
    {
        lock (added)
            bundles = [.. bundles, bundle];
    }

    public static void Add(string name, EngineObject asset) => added[name] = asset;

    public static void Clear()
    {
        bundles = [];
        added.Clear();
    }

    /// <summary>The asset of that short name, whatever its letter case, or null.</summary>
    public static T? Load<T>(string name) where T : class
    {
        if (added.TryGetValue(name, out EngineObject? own))
            return own as T ?? (own as SceneObject)?.GetComponent<T>();
        foreach (BundleFile bundle in bundles)
            foreach (string path in bundle.Paths)
                if (BundleFile.ShortName(path).Equals(name, StringComparison.OrdinalIgnoreCase) && bundle.Load<T>(path) is { } found)
                    return found;
        return null;
    }

    public static T[] LoadAll<T>() where T : class =>
        [.. added.Values.OfType<T>(), .. bundles.SelectMany(b => b.Paths.Select(b.Load<T>)).OfType<T>()];
}
