/*
 * Dresses an inbox row for its message: background, icon, label and reward slot. SetUp stores
 * ItemType before it calls these methods, because they choose by it. UpdateIcon may start a
 * download and keeps its id in downloadID, where Clear finds it to abort it when the row is
 * emptied or reused.
 */
namespace Keltro.Popup;

using Keltro.Net;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>What the kind of a message decides about its look.</summary>
partial class InboxPopupItem
{
    public VisibleToggle iconVisibleToggle;
    public Image maskedIconImage;
    public VisibleToggle labelVisibleToggle;
    public Text labelSendGift;
    public Text labelInviteFriends;
    public RectTransform bgFBLogin;
    public RectTransform bgSeason;
    public RectTransform bgCS;
    public RectTransform bgGift;
    public RectTransform bgSend;
    public RectTransform bgOceanPass;
    public VisibleToggle rewardItemVisibleToggle;
    public Text message;

    /// <summary>
    /// The member names are passed as text to iconVisibleToggle, so renaming one changes which
    /// object is looked up.
    /// </summary>
    public enum InboxIconType
    {
        Mask = 0,
        App = 1,
        MissionPass = 2,
        FacebookInvite = 3,
        Facebook = 4,
    }

    public enum InboxItemRewardType
    {
        Common = 0,
        MissionPass = 1,
        FacebookLogin = 2,
    }

    bool IsFromFacebook => ItemType is InboxItemType.FacebookLogin or InboxItemType.FacebookLoginBonus;

    void UpdateBG()
    {
        RectTransform chosen = ItemType switch
        {
            _ when IsFromFacebook => bgFBLogin,
            InboxItemType.SeasonGift => bgSeason,
            InboxItemType.OceanPassReward => bgOceanPass,
            InboxItemType.InviteReward or InboxItemType.CollectGift => bgGift,
            InboxItemType.SendGift1Week or InboxItemType.SendGift2Week or InboxItemType.InviteFriends => bgSend,
            _ => bgCS,
        };
        // The row takes the height of its background and keeps its width. Clear puts originSize
        // back before the next message is dressed.
        RectTransform.SizeDelta = RectTransform.SizeDelta with { Y = chosen.Size.Y };
        foreach (RectTransform ground in (RectTransform[])[bgFBLogin, bgSeason, bgCS, bgGift, bgSend, bgOceanPass])
            ground.SceneObject.SetActive(ground == chosen);
    }

    void UpdateIcon(InboxItemData data)
    {
        bool hasAddress = !string.IsNullOrEmpty(data.pic);
        // An address wins over a picture number. While it loads the image stays empty, so that a
        // reused row doesn't show its former picture.
        SetMaskedIcon(!hasAddress && data.picn >= 1 ? ProfileIconSystem.Instance.Get(data.picn) : null);
        if (hasAddress)
            downloadID = DownloadSystem.Instance.GetSprite(data.pic!, SetMaskedIcon, useCache: false);
        // A picture decides before the kind does: an OceanPassReward with picn 3 gives Mask, and
        // with picn 0 and no address MissionPass.
        InboxIconType kind = ItemType switch
        {
            _ when hasAddress || data.picn >= 1 => InboxIconType.Mask,
            _ when IsFromFacebook => InboxIconType.Facebook,
            InboxItemType.OceanPassReward => InboxIconType.MissionPass,
            InboxItemType.InviteFriends => InboxIconType.FacebookInvite,
            _ => InboxIconType.App,
        };
        iconVisibleToggle.TurnOnByNameInMultiple(kind.ToString());
    }

    void SetMaskedIcon(Sprite? sprite)
    {
        maskedIconImage.Sprite = sprite;
        maskedIconImage.Color = Color.White.WithAlpha(sprite is null ? 0 : 1);
    }

    void UpdateLables()
    {
        Text? label = ItemType switch
        {
            InboxItemType.SendGift1Week or InboxItemType.SendGift2Week => labelSendGift,
            InboxItemType.InviteFriends => labelInviteFriends,
            _ => null,
        };
        // Kinds without a label hide the whole group; otherwise the label's own object name is the
        // key for the toggle.
        labelVisibleToggle.SceneObject.SetActive(label is not null);
        if (label is not null)
            labelVisibleToggle.TurnOnByNameInMultiple(label.Name);
    }

    void UpdateRewardIcon(InboxItemData data, VipClassType vipClassType)
    {
        rewardItemVisibleToggle.TurnOnByNameInMultiple($"{(IsFromFacebook ? InboxItemRewardType.FacebookLogin : InboxItemRewardType.Common)}");
        // The component is sought in the active slot, so the toggle has to be switched first.
        // Facebook kinds end here without a reward to fill in.
        if (IsFromFacebook || rewardItemVisibleToggle.GetActiveComponent<InboxRewardItem>() is not { } reward)
            return;
        reward.Setup(data.rwd, data.val, vipClassType);
        reward.SetBGEnable(!string.IsNullOrEmpty(data.rwd) && data.val >= 0);
    }
}
