namespace Pelmora.Server.Data.Accounts;

using Keltro.User;

/// <summary>What signing in and having friends brings.</summary>
public static class FriendTable
{
    /// <summary>Days until such a message is gone.</summary>
    public const int Keeps = 7;

    public static readonly Gift LoginBonus = new(RewardType.coin, 1_000_000);
    public static readonly Gift InviteReward = new(RewardType.coin, 2_000_000);
    public static readonly Gift FriendsGift = new(RewardType.coin, 100_000);
}
