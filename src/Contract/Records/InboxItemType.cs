namespace Keltro;

/// <summary>What a message of the inbox is about, and so what can be done with it.</summary>
public enum InboxItemType
{
    None = 0,
    FacebookLogin = 11,
    FacebookLoginBonus = 12,
    WelcomBonus = 13,
    SeasonGift = 21,
    CSReward = 22,
    OceanPassReward = 23,
    AppUpdateReward = 24,
    InviteReward = 31,
    CollectGift = 32,
    SendGift1Week = 41,
    SendGift2Week = 42,
    InviteFriends = 43,
}
