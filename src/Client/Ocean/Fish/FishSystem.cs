/*
 * Loads the fish bundle and answers from it with models, presets, names and poses, and fills the
 * agent pool for a sea. Initialize must come before Load, because Load puts fish into AgentPool.
 * Load first caches the preset and target tables, then makes a pool for each kind in the player's
 * sea. The lookups depend on assetBundle: while it is null they give null, an empty name or a
 * default pose.
 */
namespace Keltro.Ocean;

using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;

/// <summary>Everything that a fish or swimmer is made of: its model, its texts and the way it swims.</summary>
public class FishSystem : SceneSingleton<FishSystem>
{
    public const string BundleName = "fish";

    static readonly Dictionary<string, string> assetPrefixByType = new() { ["f"] = "Fish", ["s"] = "Swimmer" };

    readonly Dictionary<string, FishPreset> fishPresetByID = [];
    AssetBundle? assetBundle;

    public FishTargetTable? FishTargetTable { get; private set; }

    public AgentPool AgentPool { get; private set; }

    public static string? GetAssetPrefix(string typeName) => assetPrefixByType.GetValueOrDefault(typeName);

    public void Initialize() => AgentPool = new AgentPool(new SceneObject(nameof(AgentPool), Transform));

    /// <summary>Makes the presets available, and has the fish of a sea ready in the pool.</summary>
    public void Load(int seaID, Action<bool>? onComplete, Action<float>? onProgress) => OceanBundles.LoadUnlessHeld(assetBundle, BundleName, bundle =>
    {
        // A bundle counts only when both tables are in it. Otherwise assetBundle isn't set, so a
        // later Load can try again.
        bool success = bundle is not null && CachePresetTable(bundle);
        if (success)
        {
            // Must be set before the templates are made, since GetFish takes its models from this
            // field. When the bundle was held already, the same steps run again and add the kinds
            // of the new sea.
            assetBundle = bundle;
            CacheAgentTemplates(seaID);
        }
        onComplete?.Invoke(success);
    }, onProgress);

    public void Unload()
    {
        OceanBundles.Unload(BundleName, true);
        assetBundle = null;
        AgentPool.Release();
    }

    public string GetAssetID(SeaItemType type, int id) => SeaItemInfo.MakeKey(type, id);

    /// <summary>
    /// Pools go by this key, such as "f_12", while presets go by GetAssetID.
    /// </summary>
    public string GetAgentKey(SeaItemType type, int id) => $"{type}_{id}";

    /// <summary>
    /// The dictionary isn't emptied by Unload, so the bundle is what tells whether presets may be
    /// used.
    /// </summary>
    public FishPreset? GetFishPreset(SeaItemType type, int id) => assetBundle is null ? null : fishPresetByID.GetValueOrDefault(GetAssetID(type, id));

    public string GetFishName(SeaItemType type, int id) => GetFishPreset(type, id)?.book.titleName ?? "";

    /// <summary>
    /// A kind without a preset gets the default, in which even the scale is zero.
    /// </summary>
    public ItemUiTransform GetFishUiTransform(SeaItemType type, int id) =>
        GetFishPreset(type, id)?.ui is { } ui ? new ItemUiTransform(Flat(ui.position), Flat(ui.eulerAngles), new Vector3(ui.scale), ui.animSpeed) : default;

    /// <summary>A new model, posed for a view when asked. Null when there is none of that kind.</summary>
    public SceneObject? GetFish(SeaItemType type, int id, bool uiTransform)
    {
        SceneObject? fish = assetBundle?.GetSceneObject($"{GetAssetPrefix($"{type}")}{id}", true);
        if (fish is not null && uiTransform)
            SetUiTransform(GetFishUiTransform(type, id), fish);
        return fish;
    }

    public void GetFishAync(string typeName, string id, Action<SceneObject?> onLoad)
    {
        if (assetBundle is null)
            onLoad(null);
        else
            assetBundle.GetSceneObjectAsync(GetAssetPrefix(typeName) + id, onLoad, true);
    }

    public void SetUiTransform(ItemUiTransform uiTransform, SceneObject item)
    {
        item.Transform.LocalPosition = uiTransform.position;
        item.Transform.Euler = uiTransform.eulerAngles;
        item.Transform.LocalScale = uiTransform.scale;
        // Sets the speed on every clip state of the model and its children, so it holds whichever
        // clip plays.
        foreach (ClipState clip in item.GetComponentsInChildren<ClipPlayer>().SelectMany(player => player.States))
            clip.Speed = uiTransform.animSpeed;
        item.GetComponentInChildren<ObjectVisibleSnapshot>()?.IsOn = true;
    }

    /// <summary>Sees to it that the kind has a pool; false when it has no model.</summary>
    internal bool AddFlockAgent(SeaItemType type, int id, int count)
    {
        string key = GetAgentKey(type, id);
        // The model is created only when the pool is missing, so count has no effect on a pool
        // that exists. The second look at the pool gives the answer both for old and for new ones.
        if (!AgentPool.HasFlockAgentRef(key) && GetFish(type, id, false) is { } model)
            AgentPool.AddFlockAgentRef(key, model, count);
        return AgentPool.HasFlockAgentRef(key);
    }

    bool CachePresetTable(AssetBundle bundle)
    {
        // Both tables are fetched before anything is cleared, so a failure leaves the earlier
        // presets in place.
        if (bundle.GetAsset<FishPresetTable>(nameof(FishPresetTable)) is not { } presets || bundle.GetAsset<FishTargetTable>(nameof(FishTargetTable)) is not { } targets)
            return false;
        fishPresetByID.Clear();
        foreach (FishPreset preset in presets.items)
            fishPresetByID[GetAssetID(SeaItemTypes.FromName(preset.type), preset.id)] = preset;
        FishTargetTable = targets;
        targets.Setup();
        return true;
    }

    void CacheAgentTemplates(int seaID)
    {
        // A sea that isn't found counts as empty, and loading still succeeds.
        foreach (SeaItemInfo item in MyInfo.Ocean.GetSea(seaID)?.ItemInfoDict.Values.AsEnumerable() ?? [])
            AddFlockAgent(item.Type, item.ID, item.Count);
    }

    /// <summary>
    /// Depth is dropped: 3, 4, 5 becomes (3, 4, 0). Fewer than two values give zero.
    /// </summary>
    static Vector3 Flat(float[] values) => values.Length >= 2 ? new Vector3(values[0], values[1], 0) : Vector3.Zero;
}
