/*
 * Fills the announcement with the icon of the fish or swimmer whose number it is given, and fits
 * the ground to the icon's height.
 */
namespace Keltro.Game;

using System.Globalization;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;

/// <summary>Announces a fish or a swimmer of the sea.</summary>
public class UnlockFishView : BaseGameUnlock
{
    public FishType fishType;
    public RectTransform bg;

    /// <summary>Heights of the ground, the second for icons that are tall.</summary>
    public float normalBgSizeY = 100;
    public float bigBgSizeY = 160;
    public Image thumbnail;

    public enum FishType
    {
        Normal = 0,

        /// <summary>Swimmers.</summary>
        Unique = 1,
    }

    protected override void OnPlay(string fishID)
    {
        SeaItemType itemType = fishType == FishType.Normal ? SeaItemType.f : SeaItemType.s;
        // Text that isn't a number, or an id without an icon, ends the announcement here; without
        // Stop's callback the queue would wait for ever.
        if (!int.TryParse(fishID, CultureInfo.InvariantCulture, out int id) || FishIconSystem.Instance.GetFishIcon(itemType, id) is not { } icon)
        {
            Stop();
            return;
        }
        // Without a preset the icon counts as not tall, which gives 100 instead of 160 at the
        // default heights.
        bool isTall = FishSystem.Instance.GetFishPreset(itemType, id)?.ui.longHeight ?? false;
        bg.SizeDelta = bg.SizeDelta with { Y = isTall ? bigBgSizeY : normalBgSizeY };
        (thumbnail.Sprite, thumbnail.PreserveAspect) = (icon, true);
        thumbnail.SceneObject.SetActive(true);
    }
}
