/*
 * Names the kinds of box and the places that the reward view opens for, and declares the calls by
 * which others drive it.
 */
namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Opens rewards before the player's eyes.</summary>
public class RewardViewPopup : PopupBackable
{
    /// <summary>
    /// None matches no case in OpenBox, so the items open without waiting for a box.
    /// </summary>
    public enum OpenType
    {
        Normal = 0,
        MysteryBox = 1,
        GoldenChest = 2,
        ObsidianChest = 3,
        None = 4,
    }

    /// <summary>
    /// RewardsCenter collects by itself after a delay; the others show the collect button.
    /// </summary>
    public enum Location
    {
        Normal = 0,
        Purchase = 1,
        RewardsCenter = 2,
    }

    public bool RunAsFake { get; set; }

    public void Open(RewardData[] rewardDatas, OpenType openType, Location location, Action? onReopenClick)
    {
    }

    /// <summary>Goes on with the next chest.</summary>
    public void Reopen(RewardData[] rewardDatas)
    {
    }

    public void OpenButtonsInteractable(bool value)
    {
    }

    public void UpdateGoldChestOpenCount(long value)
    {
    }
}
