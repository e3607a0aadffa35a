/*
 * Shows one reward from its name, value and VIP class. Setup turns the name into a kind, switches
 * on the icon of that kind and writes the amount; fish also get their own picture from the ocean
 * book. That picture is dropped when the component is disabled, so Setup must run again before a
 * fish can be seen.
 */
namespace Keltro;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>What a message of the inbox holds: a picture of its kind, and how much.</summary>
public class InboxRewardItem : Component
{
    public Text? valueText;
    public SceneObject? randomReward;
    public SceneObject? coinReward;
    public SceneObject? pearlReward;
    public SceneObject? ticketReward;
    public SceneObject? goldenReward;
    public SceneObject? obsidianReward;
    public SceneObject? xpBoosterReward;
    public SceneObject? pearlTicketBoosterReward;
    public SceneObject? fishReward;
    public SceneObject? silverPickaxeReward;
    public SceneObject? goldPickaxeReward;
    public SceneObject? vipClass;
    public Image? fishRewardImage;
    public VisibleToggle? vipClassVisibleToggle;
    public SceneObject? rewardBG;

    (RewardType Kind, SceneObject? Icon)[] Icons =>
    [
        (RewardType.rand, randomReward),
        (RewardType.coin, coinReward),
        (RewardType.pearl, pearlReward),
        (RewardType.ticket, ticketReward),
        (RewardType.golden, goldenReward),
        (RewardType.obsidian, obsidianReward),
        (RewardType.xp_booster, xpBoosterReward),
        (RewardType.pearl_booster, pearlTicketBoosterReward),
        (RewardType.fish, fishReward),
        (RewardType.s_pickaxe, silverPickaxeReward),
        (RewardType.g_pickaxe, goldPickaxeReward),
        (RewardType.vip_point, vipClass),
    ];

    public void Setup(string? reward, long rewardValue, VipClassType vipClassType)
    {
        RewardType rewardType = RewardTypes.FromName(reward);
        ShowIcon(rewardType);
        if (rewardType == RewardType.vip_point)
            vipClassVisibleToggle.OrNull()?.TurnOnByNameInMultiple(vipClassType.ToString());
        // For a fish the value is its id. Other kinds, and a fish the book doesn't know, pass
        // null, which hides the picture left by the last reward.
        SetFishPicture(rewardType == RewardType.fish ? MyInfo.Ocean.Book.GetBookInfo(SeaItemType.f, unchecked((int)rewardValue))?.Icon : null);
        // The id of a fish is no amount, so fish and random rewards read 1.
        valueText.OrNull()?.Content = rewardType switch
        {
            RewardType.none => "",
            RewardType.xp_booster or RewardType.pearl_booster => rewardValue.ToBoosterRewardHM(),
            RewardType.fish or RewardType.rand => "1",
            _ => rewardValue.ToGeneralKMB(),
        };
    }

    public void SetBGEnable(bool value) => rewardBG.OrNull()?.SetActive(value);

    public void HideAllRewardIcon()
    {
        // No icon belongs to none, so all of them go off; the fish picture isn't in that list and
        // is hidden separately.
        ShowIcon(RewardType.none);
        fishRewardImage.OrNull()?.SceneObject.SetActive(false);
    }

    protected override void OnDisable() => fishRewardImage.OrNull()?.Sprite = null;

    /// <summary>
    /// Give each kind its own object: one shared by coin and pearl would be switched on for coin
    /// and off again at pearl.
    /// </summary>
    void ShowIcon(RewardType shown)
    {
        foreach ((RewardType kind, SceneObject? icon) in Icons)
            icon.OrNull()?.SetActive(kind == shown);
    }

    void SetFishPicture(Sprite? picture)
    {
        if (!fishRewardImage.Exists())
            return;
        fishRewardImage.Sprite = picture;
        fishRewardImage.PreserveAspect = true;
        fishRewardImage.SceneObject.SetActive(picture is not null);
    }
}
