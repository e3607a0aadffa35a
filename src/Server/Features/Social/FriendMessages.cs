namespace Pelmora.Server.Features.Social;

using System.Globalization;
using Keltro;
using Pelmora.Contract;
using Pelmora.Server.Data.Accounts;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Requests;

/// <summary>The messages that ask a player to sign in, to invite somebody or to send gifts, and the gifts themselves.</summary>
static class FriendMessages
{
    /// <summary>Brings those that are due: the offer to sign in until it is taken, and then the others whenever the last have run out.</summary>
    public static void Deliver(Call call)
    {
        SocialState state = call.Player.Social;
        List<Message> messages = call.Player.Store.Messages;
        bool isOpen = call.Server.Options.Features.SocialLogins;
        if (!isOpen || state.HasLoginBonus)
            messages.RemoveAll(message => message.Type == InboxItemType.FacebookLogin);
        else if (!messages.Exists(message => message.Type == InboxItemType.FacebookLogin))
            Inbox.Send(call, InboxItemType.FacebookLogin, FriendTable.LoginBonus, $"Connect to keep your game safe, and get {Shown(FriendTable.LoginBonus.Value)} coins!", days: 0);

        if (!isOpen || call.Now < state.NextAsking || Connections.ProfileOf(call) is not { } me)
            return;
        state.NextAsking = call.Now + FriendTable.Keeps * Inbox.Day;
        foreach (TestProfiles.Row friend in TestProfiles.All.Where(row => row != me))
            Inbox.Send(call, InboxItemType.SendGift1Week, FriendTable.FriendsGift, $"Surprise {friend.Name} with a gift. It costs you nothing!", FriendTable.Keeps, friend);
        if (state.Invited.Count < TestProfiles.All.Length - 1)
            Inbox.Send(call, InboxItemType.InviteFriends, FriendTable.InviteReward, "Invite a friend. Every friend who joins brings you coins!", FriendTable.Keeps);
    }

    /// <summary>Only who is signed in has friends. Until then letters to them rest.</summary>
    public static bool Rests(Call call, Message message) =>
        message.Type is InboxItemType.SendGift1Week or InboxItemType.SendGift2Week && Connections.ProfileOf(call) is null;

    /// <summary>A friend who has no account yet finds a gift from everybody at the first sign-in instead.</summary>
    public static void SendGift(Call call, Message message)
    {
        TestProfiles.Row me = Connections.ProfileOf(call) ?? throw Refusal.NothingToClaim;
        if (TestProfiles.Find(message.Friend) is not { } friend || Connections.FindOwner(call.Server, IdentityKinds.FaceBook, friend) is not { } owner
            || owner.Id == call.Player.Id)
            return;
        Give(call with { Player = owner }, me);
        call.Server.Players.Save(owner);
    }

    public static void Give(Call call, TestProfiles.Row sender) =>
        Inbox.Send(call, InboxItemType.CollectGift, FriendTable.FriendsGift, $"{sender.Name} has sent you a gift!", FriendTable.Keeps, sender);

    static string Shown(long coins) => coins.ToString("N0", CultureInfo.InvariantCulture);
}
