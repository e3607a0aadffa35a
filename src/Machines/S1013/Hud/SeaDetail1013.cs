/*
 * Fills a list with pictures from the slot's asset bundle, for one sea level at a time. Initialize
 * must run first, since it finds the bundle and makes the pool from which Set takes its images.
 * Set hands the old images back, then looks up new ones by name; past the last level it shows the
 * all-clear view instead.
 */
namespace SlotGame.Machine.S1013;

using Pelmora.Engine;
using SlotGame.AssetBundle;
using SlotGame.UI;

/// <summary>Lists the fish and corals that a sea level brings.</summary>
public sealed class SeaDetail1013 : Component
{
    const int FirstItems = 5;

    public SceneObject rewardView;
    public SceneObject title;
    public SceneObject bonusView;
    public ListView listView;
    public SceneObject listItemPoolRoot;

    /// <summary>By level: the ids of its fish's pictures, with commas between.</summary>
    public string[] fishLevelList = [];
    public string fishLevelFormat = "UIFish_Lv{0}";
    public string coralLevelFormat = "UICoral_Lv{0}_0{1}";
    public SceneObject allClearView;

    AssetBundle? slotAB;
    SceneObjectPool<Image> listItemPool = null!;
    int maxSeaLevel;
    int currentSeaLevel = -1;

    public void Initialize(string slotID, int maxSeaLevel)
    {
        this.maxSeaLevel = maxSeaLevel;
        // With -1 here, the next Set runs even for the level last shown.
        currentSeaLevel = -1;
        slotAB = AssetBundleSystem.Instance.GetLoadedAssetBundle(AssetBundleName.Slot(slotID)) ?? SlotGameAsset.slotAsset;
        listItemPool = new(listItemPoolRoot, FirstItems, () => new SceneObject("Item", listItemPoolRoot.Transform, true).AddComponent<Image>(), true, true);
    }

    public void Set(int seaLevel)
    {
        if (seaLevel == currentSeaLevel)
            return;
        currentSeaLevel = seaLevel;
        // Takes the first item until none is left, so that the pool has the old images back before
        // new ones are asked for.
        while (listView.GetItem(0) is { } item)
        {
            listView.RemoveItem(item, false);
            listItemPool.Return(item.GetComponent<Image>()!);
        }
        bool hasMore = seaLevel <= maxSeaLevel;
        foreach (SceneObject part in (SceneObject[])[listView.SceneObject, bonusView, rewardView, title])
            part.SetActive(hasMore);
        allClearView.SetActive(!hasMore);
        if (!hasMore)
            return;
        // Levels count from 1, so level 1 reads entry 0; the list needs an entry for each level up
        // to maxSeaLevel.
        foreach (string id in fishLevelList[seaLevel - 1].Split(','))
            TryAdd(StringUtils.Format(fishLevelFormat, id));
        int coral = 1;
        // Corals are numbered without gaps: by the default format, level 3 asks for
        // UICoral_Lv3_01, then UICoral_Lv3_02, and stops at the first name that TryAdd can't find.
        while (TryAdd(StringUtils.Format(coralLevelFormat, $"{seaLevel}", $"{coral}")))
            coral++;
        listView.GoToFirst();
    }

    bool TryAdd(string name)
    {
        if (slotAB is null || !slotAB.ContainsAssetName(name))
            return false;
        Image item = listItemPool.Get();
        item.Sprite = slotAB.GetSprite(name);
        item.SetNativeSize();
        listView.AddItem(item.RectTransform);
        return true;
    }
}
