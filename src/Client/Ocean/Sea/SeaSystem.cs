namespace Keltro.Ocean;

using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>Loads the sea that the aquarium shows, one at a time, and keeps it parked until the view takes it.</summary>
public class SeaSystem : SceneSingleton<SeaSystem>
{
    const string SeaTemplate = "Sea";

    int currentSeaID;
    AssetBundle? currentAssetBundle;
    SceneObject cachedSeaRoot;

    public Sea2D? CurrentSea { get; private set; }

    public string CurrentMission { get; private set; } = "";

    public void Initialize()
    {
        cachedSeaRoot = new SceneObject("CachedSeaRoot", Transform);
        cachedSeaRoot.SetActive(false);
    }

    /// <summary>Answers with the sea, or with null when it can't be had; the one before then stays.</summary>
    public void LoadSea(int seaID, Action<Sea2D?>? onComplete, Action<float>? onProgress)
    {
        bool isHeld = currentAssetBundle is not null && currentSeaID == seaID;
        if (isHeld)
            Answer(currentAssetBundle);
        else
            OceanBundles.Load(AssetBundleName.Sea(seaID), Answer, onProgress);

        void Answer(AssetBundle? bundle)
        {
            Sea2D? sea = bundle is null ? null : Hold(seaID, bundle);
            onProgress?.Invoke(1);
            onComplete?.Invoke(sea);
        }
    }

    /// <summary>A sea that the view has taken goes with its scene.</summary>
    public void UnloadSea()
    {
        if (CurrentSea.Exists() && CurrentSea.Transform.Parent == cachedSeaRoot.Transform)
            CurrentSea.SceneObject.Destroy();
        if (currentAssetBundle is not null)
            OceanBundles.Unload(AssetBundleName.Sea(currentSeaID), true);
        currentSeaID = -1;
        CurrentSea = null;
        currentAssetBundle = null;
        CurrentMission = "";
    }

    /// <summary>Whether this build can show the sea.</summary>
    public bool IsValidSea(int seaID) => SeaThumbnailSystem.Instance.ContainsID(seaID);

    public Sprite? GetThemeIcon(int themeID) => currentAssetBundle?.GetSprite($"ThemeIcon{themeID}");

    Sea2D? Hold(int seaID, AssetBundle bundle)
    {
        bool isSame = currentAssetBundle is not null && currentSeaID == seaID;
        if (isSame && CurrentSea.Exists())
            return CurrentSea;
        if (bundle.GetSceneObject(SeaTemplate, cachedSeaRoot.Transform)?.GetComponent<Sea2D>() is not { } sea)
            return null;
        if (!isSame)
            UnloadSea();
        currentAssetBundle = bundle;
        currentSeaID = seaID;
        CurrentMission = sea.Mission;
        return CurrentSea = sea;
    }
}
