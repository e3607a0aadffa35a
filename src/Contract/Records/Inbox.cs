/*
 * Holds inbox messages and their gifts as plain records, and sorts a message's raw type number, by
 * way of InboxItemType, into what can be done with it.
 */
namespace Keltro;

using System.Globalization;

/// <summary>One message of the inbox, with the gift in it.</summary>
public class InboxItemData
{
    public ulong id;
    public int type;
    public string? rwd;
    public long val;
    public string? msg;
    public int picn;
    public string? pic;
    public long xpr;

    /// <summary>
    /// The cast accepts a number that the enum doesn't name; such a type matches nothing here and
    /// gives false.
    /// </summary>
    public static bool IsCollectableItem(int type) => (InboxItemType)type is
        InboxItemType.FacebookLoginBonus or InboxItemType.WelcomBonus or InboxItemType.SeasonGift or
        InboxItemType.CSReward or InboxItemType.OceanPassReward or InboxItemType.AppUpdateReward or
        InboxItemType.InviteReward or InboxItemType.CollectGift;

    public static bool IsSendableItem(int type) => (InboxItemType)type is
        InboxItemType.SendGift1Week or InboxItemType.SendGift2Week or InboxItemType.InviteFriends;

    /// <summary>
    /// Rules out one type instead of listing the allowed ones, so None and unnamed numbers pass: 99
    /// is deletable, yet neither collectable nor sendable.
    /// </summary>
    public static bool IsDeletableItem(int type) => (InboxItemType)type != InboxItemType.FacebookLogin;

    /// <summary>
    /// A null text prints as nothing between its labels.
    /// </summary>
    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture,
            $"[{id}: '{msg}' type: {type} rwd: {rwd} val: {val} picn: {picn} pic: {pic} xpr: {xpr}]");
}

/// <summary>What a message held.</summary>
public class InboxItemRewardData
{
    public string? rwd;
    public long val;
}
