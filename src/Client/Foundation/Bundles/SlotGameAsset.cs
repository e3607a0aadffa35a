/*
 * Keeps the current machine's bundles and preset in static fields for the rest of the game to
 * read. Initialize downloads nothing: it looks up what AssetBundleSystem has already loaded, so
 * both bundles must be loaded before it is called, and it must run before InstantiateSlotMachine.
 */
namespace SlotGame.AssetBundle;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The bundles and settings of the machine that is being played.</summary>
public static class SlotGameAsset
{
    static SlotGameAsset() => World.Beginning += () => (commonAsset, slotAsset, slotPreset) = (null, null, null);

    public static AssetBundle? commonAsset;
    public static AssetBundle? slotAsset;
    public static SlotPreset? slotPreset;

    public static void Initialize(int slotID) => Initialize(AssetBundleName.Slot(slotID), AssetBundleSystem.Instance);

    public static void Initialize(string slotID) => Initialize(AssetBundleName.Slot(slotID), AssetBundleSystem.Instance);

    /// <summary>The machine itself, as a fresh copy under the parent.</summary>
    public static SlotMachine? InstantiateSlotMachine(Transform parent) =>
        slotAsset?.GetSceneObject("SlotMachine", parent)?.GetComponent<SlotMachine>();

    static void Initialize(string bundleName, AssetBundleSystem bundles)
    {
        // The fields then keep their former values.
        if (!bundles.IsInitialize())
            return;
        slotAsset = bundles.GetLoadedAssetBundle(bundleName);
        // A bundle that isn't loaded leaves both slotAsset and slotPreset null.
        slotPreset = slotAsset?.GetAsset<SlotPreset>("SlotPreset");
        commonAsset = bundles.GetLoadedAssetBundle(AssetBundleName.COMMON);
    }
}
