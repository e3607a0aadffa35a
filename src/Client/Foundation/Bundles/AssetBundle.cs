namespace SlotGame.AssetBundle;

using Pelmora.Engine;

/// <summary>A loaded bundle as its users see it: assets by short names, whatever their letter case.</summary>
public sealed class AssetBundle
{
    const string DIR_SEPARATOR = "/";

    readonly BundleFile bundle;
    readonly Dictionary<string, string> assets = [];

    public AssetBundle(string name, ContentHash hash, BundleFile bundle)
    {
        this.bundle = bundle;
        Name = name;
        Hash = hash;
        foreach (string path in bundle.Paths)
            assets.TryAdd(ShortName(path), path);
    }

    public string Name { get; }

    /// <summary>Of the content it was loaded with; zero when there was none to go by.</summary>
    public ContentHash Hash { get; }

    /// <summary>Its assets are to be had elsewhere: this wrapper has none to give.</summary>
    public bool IsAddressable { get; set; }

    public bool ContainsAssetName(string assetName) => assets.ContainsKey(assetName.ToLowerInvariant());

    public T? GetAsset<T>(string assetName) where T : class => Find(assetName) is { } path ? bundle.Load<T>(path) : null;

    /// <summary>The callback gets the asset in a later frame, or null at once when there is none of that name.</summary>
    public void GetAssetAsync<T>(string assetName, Action<T?> callback) where T : class
    {
        if (Find(assetName) is { } path)
            bundle.LoadAsync(path, callback);
        else
            callback(null);
    }

    public Sprite? GetSprite(string name) => GetAsset<Sprite>(name);

    public void GetSpriteAsync(string name, Action<Sprite?> callback) => GetAssetAsync(name, callback);

    public Texture? GetTexture(string name) => GetAsset<Texture>(name);

    public SoundClip? GetAudioClip(string name) => GetAsset<SoundClip>(name);

    public Material? GetMaterial(string name) => GetAsset<Material>(name);

    /// <summary>Every frame of a sheet in its order.</summary>
    public IReadOnlyList<Sprite>? GetMultipleSprite(string assetName) => GetAsset<SpriteSheet>(assetName)?.frames;

    public Sprite? GetMultipleSprite(string targetName, int index) =>
        GetMultipleSprite(targetName) is { } frames && index >= 0 && index < frames.Count ? frames[index] : null;

    public Sprite? GetMultipleSprite(string targetName, string spriteName) =>
        GetMultipleSprite(targetName)?.FirstOrDefault(frame => frame.Name == spriteName);

    /// <summary>The template itself, which every later copy is made from, or a fresh copy of it.</summary>
    public SceneObject? GetSceneObject(string name, bool instantiate)
    {
        SceneObject? template = GetAsset<SceneObject>(name);
        return instantiate ? template?.Copy() : template;
    }

    /// <summary>A fresh copy under the parent.</summary>
    public SceneObject? GetSceneObject(string name, Transform parent) => GetAsset<SceneObject>(name)?.Copy(parent);

    public void GetSceneObjectAsync(string name, Action<SceneObject?> callback) => GetAssetAsync(name, callback);

    public void GetSceneObjectAsync(string name, Action<SceneObject?> callback, bool instantiate) =>
        GetAssetAsync<SceneObject>(name, template => callback(instantiate ? template?.Copy() : template));

    public void GetSceneObjectAsync(string name, Action<SceneObject?> callback, Transform parent) =>
        GetAssetAsync<SceneObject>(name, template => callback(template?.Copy(parent)));

    string? Find(string assetName) => IsAddressable ? null : assets.GetValueOrDefault(assetName.ToLowerInvariant());

    /// <summary>What stands between the last slash and the first dot after it. A path without folders is its own short name.</summary>
    static string ShortName(string path)
    {
        int slash = path.LastIndexOf(DIR_SEPARATOR, StringComparison.Ordinal);
        return slash < 0 ? path : path[(slash + 1)..].Split('.')[0];
    }
}
