namespace Pelmora.Server.Features.Social;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data.Accounts;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Requests;

/// <summary>Rewards a player whose invited friend has come.</summary>
static class Invitations
{
    const int Handled = 0, NotYours = 1;

    /// <summary>The client asks the social network for no more at once, and no number of an invitation is longer.</summary>
    const int MostAtOnce = 100, LongestId = 20;

    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Answers = new Dictionary<string, Func<Call, ClientResponse>>
    {
        // The server knows who is whose friend, and need not take a client's word for it.
        ["fb_friends"] = _ => new ClientResponse(),
        ["fb_request"] = Register,
        ["fb_response"] = Accept,
    };

    static ClientResponse Register(Call call)
    {
        string id = call.Body.Text("request");
        string? sender = Connections.ProfileOf(call)?.Id;
        Invitation invitation = call.Server.Social.Invitations.Find(sent => sent.Id == id && sent.From == sender) ?? throw Refusal.NothingToClaim;
        invitation.Inviter = call.Player.Id;
        call.Server.Social.Save();
        return new ClientResponse();
    }

    static FBRequestResponse Accept(Call call)
    {
        string[] ids = call.Body.Texts("requests");
        if (ids.Length > MostAtOnce || Array.Exists(ids, id => id.Length > LongestId))
            throw Refusal.BadRequest("wrong \"requests\"");
        return new FBRequestResponse { requests = ids, results = [.. ids.Select(id => Accept(call, id))] };
    }

    /// <summary>Each friend brings the reward once.</summary>
    static int Accept(Call call, string id)
    {
        if (Connections.ProfileOf(call) is not { } friend || call.Server.Social.Invitations.Find(sent => sent.Id == id && sent.To == friend.Id) is not { } invitation)
            return NotYours;
        if (invitation.Inviter != call.Player.Id && call.Server.Players.Find(invitation.Inviter) is { } inviter && inviter.Social.Invited.Add(friend.Id))
        {
            Inbox.Send(call with { Player = inviter }, InboxItemType.InviteReward, FriendTable.InviteReward, $"{friend.Name} has accepted your invitation!", FriendTable.Keeps, friend);
            call.Server.Players.Save(inviter);
        }
        return Handled;
    }
}
