namespace Keltro.Popup;

using Keltro.Ocean;
using Keltro.User;

/// <summary>One kind in a list of fish.</summary>
public readonly record struct ManageItemCount(SeaItemType type, int id, int count, bool isNew)
{
    public int sizeGrade { get; } = GetSizeGrade(type, id);

    /// <summary>A kind that this build doesn't know counts as small.</summary>
    public static int GetSizeGrade(SeaItemType type, int id) => FishSystem.Instance.GetFishPreset(type, id)?.ui.sizeGrade ?? 1;

    public static ManageItemCount Create(SeaItemInfo info) => new(info.Type, info.ID, info.Count, info.IsNew);
}
