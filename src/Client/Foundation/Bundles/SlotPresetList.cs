/*
 * Answers questions about slots from an authored list of items. Lookups by number go through Find,
 * which builds a dictionary on its first call, and the released slots are filtered once on demand.
 * Both results are kept, so items added or removed later do not show up in them.
 */
namespace SlotGame;

using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>The catalogue of all slots, which comes with the program.</summary>
public sealed class SlotPresetList : DataAsset
{
    [Authored] List<SlotPosterItem> items = [];
    [Authored] string slotNameSpace = "Sample.Slot";
    [Authored] string slotBaseClass = "SlotMachine";
    [Authored] string slotAssetbundlePath = "";
    [Authored] string slotScritpsPath = "";
    /// <summary>
    /// Cuts off the leading dot: ".bundle" becomes "bundle".
    /// </summary>
    [Authored] string slotAssetbundleVariant = AssetBundleSystem.DEFAULT_VARIANT[1..];
    List<SlotPosterItem>? itemsToShow;
    Dictionary<int, SlotPosterItem>? itemDic;

    /// <summary>
    /// Hands out the list itself, so a caller's changes reach the catalogue.
    /// </summary>
    public List<SlotPosterItem> Items => items;

    public string SlotNameSpace => slotNameSpace;

    public string SlotBaseClass => slotBaseClass;

    public string SlotAssetbundlePath => slotAssetbundlePath;

    public string SlotScriptsPath => slotScritpsPath;

    public string SlotAssetbundleVariant => slotAssetbundleVariant;

    /// <summary>The released slots, as they were when first asked for.</summary>
    public List<SlotPosterItem> FindShown() => itemsToShow ??= items.FindAll(item => item.show);

    public SlotPosterItem? Find(int slotID)
    {
        if (itemDic is null)
        {
            itemDic = [];
            // When two items share a number, the first in the list wins.
            foreach (SlotPosterItem item in items)
                itemDic.TryAdd(item.id, item);
        }
        return itemDic.GetValueOrDefault(slotID);
    }

    /// <summary>Not released, or not known at all.</summary>
    public bool IsSlotInDev(int slotID) => Find(slotID) is not { show: true };

    /// <summary>
    /// An unknown slot is neither landscape nor portrait, so false here does not imply that
    /// IsPortrait is true.
    /// </summary>
    public bool IsLandscape(int slotID) => Find(slotID) is { orientation: SlotOrientationType.Landscape };

    public bool IsPortrait(int slotID) => Find(slotID) is { orientation: SlotOrientationType.Portrait };
}

[AuthoredRecord]
public sealed class SlotPosterItem
{
    public int id;
    public string name = "";
    public SlotOrientationType orientation;

    /// <summary>Released.</summary>
    public bool show;
    public bool buildInDev;
}
