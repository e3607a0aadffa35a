namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>
/// A bundle in the making. While its function runs, <see cref="Art"/>, <see cref="Sounds"/> and <see cref="Fonts"/> note what they are
/// asked for; drawing and rendering happen afterwards, on all cores.
/// </summary>
public sealed class BundleBuild
{
    [ThreadStatic] static BundleBuild? current;

    readonly ContentBundle bundle;
    readonly BundleWriter writer;
    readonly BundleMaterial material;
    readonly Dictionary<string, Asset> taken = [];
    readonly Dictionary<Asset, object> recipes = new(ReferenceEqualityComparer.Instance);
    readonly List<SceneObject> templates = [];

    BundleBuild(ContentBundle bundle)
    {
        this.bundle = bundle;
        writer = new BundleWriter(bundle.Name, default);
        material = new BundleMaterial(bundle.Name);
    }

    public static BundleBuild? Current => current;

    /// <summary>What its templates have left open without saying so.</summary>
    internal List<string> Gaps { get; } = [];

    internal IReadOnlyList<SceneObject> Templates => templates;

    /// <summary>Those that it doesn't take from another bundle.</summary>
    internal IEnumerable<Picture> Pictures => material.Pictures.Values;

    /// <summary>The part of the path after the last slash is what the game asks for.</summary>
    public void Add(string path, SceneObject template)
    {
        templates.Add(template);
        writer.Add(path, template);
    }

    public void Add(string path, DataAsset asset) => writer.Add(path, asset);

    public void AddText(string path, string text) => writer.AddText(path, text);

    /// <summary>Gives a picture a name that the game can ask for.</summary>
    public void Add(string path, Sprite sprite) => material.Pictures[path.ToLowerInvariant()] = (Picture)RecipeOf(sprite);

    /// <summary>Gives a sound a name that the game can ask for.</summary>
    public void Add(string path, SoundClip sound) => material.Sounds[path.ToLowerInvariant()] = (SoundRecipe)RecipeOf(sound);

    internal Sprite Take(Picture picture) => Take("art/" + picture.Name, picture, material.Pictures, static p => p.Promise());

    internal SoundClip Take(SoundRecipe sound) => Take("sounds/" + sound.Name, sound, material.Sounds, static s => s.Promise());

    internal Font Take(FontFile font) => Take("type/" + font.Name, font, material.Fonts, static f => f.Promise());

    object RecipeOf(Asset asset) => recipes.GetValueOrDefault(asset)
        ?? throw new InvalidOperationException($"{asset.Name} was not asked for while {bundle.Name} was built");

    /// <summary>The asset as it will be, from this bundle or one that it leans on.</summary>
    TAsset Take<TRecipe, TAsset>(string path, TRecipe recipe, SortedDictionary<string, TRecipe> own, Func<TRecipe, TAsset> promise)
        where TRecipe : class where TAsset : Asset
    {
        path = path.ToLowerInvariant();
        if (taken.TryGetValue(path, out Asset? known))
            return (TAsset)known;
        TAsset asset = promise(recipe);
        ContentBundle? home = bundle.HomeOf(path);
        if (home is null)
            own[path] = recipe;
        asset.Address = new AssetAddress((home ?? bundle).Name, path);
        taken[path] = asset;
        recipes[asset] = recipe;
        return asset;
    }

    /// <summary>The whole bundle at once.</summary>
    internal static byte[] Run(ContentBundle bundle, ContentHash inputs, MaterialCache cache)
    {
        (IEnumerable<BundleEntry> authored, BundleMaterial material) = Author(bundle);
        return Join(bundle.Name, inputs, authored, cache.Get(material, ContentStore.AllProcessors));
    }

    /// <summary>What is quickly made again, and what pictures and sounds have to be made for it.</summary>
    internal static (IEnumerable<BundleEntry> Authored, BundleMaterial Material) Author(ContentBundle bundle)
    {
        BundleBuild build = new(bundle);
        build.While(() => bundle.Fill(build));
        return (build.writer.Entries.Select(e => new BundleEntry(e.Path, e.Kind, e.Data)), build.material);
    }

    internal static byte[] Join(string name, ContentHash inputs, params ReadOnlySpan<IEnumerable<BundleEntry>> parts)
    {
        BundleWriter writer = new(name, inputs);
        foreach (IEnumerable<BundleEntry> part in parts)
            foreach (BundleEntry entry in part)
                writer.Add(entry.Path, entry.Kind, entry.Data);
        return writer.ToArray();
    }

    /// <summary>The bundle as it was authored, for checks that need no pictures or sounds.</summary>
    internal static BundleBuild Rehearse(ContentBundle bundle)
    {
        BundleBuild build = new(bundle);
        build.While(() => bundle.Fill(build));
        return build;
    }

    /// <summary>What a bundle has in stock for others.</summary>
    internal static IReadOnlySet<string> List(ContentBundle bundle) => Note(bundle, bundle.Stock).Paths;

    /// <summary>What some work would put into a bundle.</summary>
    internal static BundleMaterial Note(ContentBundle bundle, Action? work)
    {
        BundleBuild build = new(bundle);
        build.While(work);
        return build.material;
    }

    void While(Action? work)
    {
        BundleBuild? before = current;
        current = this;
        try { work?.Invoke(); }
        finally { current = before; }
    }
}
