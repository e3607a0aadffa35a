namespace Pelmora.Server.Backend;

using System.Text.Json;
using Pelmora.Contract;
using Pelmora.Server.Data.Accounts;
using Pelmora.Server.Features.Social;

/// <summary>What the social network tells a signed-in profile of itself, its friends and their invitations.</summary>
sealed class SocialGraph(ServerContext server)
{
    /// <summary>So few that a client has to follow the pages.</summary>
    const int FriendsPerPage = 2;

    public BackendReply Answer(GraphCall call)
    {
        if (TestProfiles.Find(server.Tokens.SubjectOf(IdentityKinds.FaceBook, call.token) ?? "") is not { } me)
            return new BackendReply { code = BackendCodes.InvalidToken, message = "Invalid access token" };
        string[] address = call.path.TrimStart('/').Split('?', 2);
        Dictionary<string, string> query = PageLinks.ReadQuery(address.ElementAtOrDefault(1) ?? "");
        object? result = (call.method, address[0]) switch
        {
            ("GET", "me") => Describe(me),
            ("GET", "me/friends") => Friends(me, int.TryParse(query.GetValueOrDefault("after"), out int after) ? after : 0),
            ("GET", "me/ids_for_business") => BusinessIds(me),
            ("GET", "me/apprequests") => Invitations(me),
            ("POST", "me/apprequests") => Invite(me, query.GetValueOrDefault("to", ""), query.GetValueOrDefault("data", "")),
            ("DELETE", string id) => Delete(me, id),
            _ => null,
        };
        return result is null
            ? new BackendReply { code = BackendCodes.InvalidParameters, message = "Unknown path" }
            : new GraphReply { result = JsonSerializer.Serialize(result) };
    }

    object Describe(TestProfiles.Row me) => new
    {
        id = me.Id,
        name = me.Name,
        first_name = me.FirstName,
        last_name = me.LastName,
        picture = new { data = new { url = server.PictureUrl(me.Picture) } },
    };

    static object Friends(TestProfiles.Row me, int after)
    {
        TestProfiles.Row[] rest = [.. TestProfiles.All.Where(row => row != me).Skip(after)];
        return new
        {
            data = rest.Take(FriendsPerPage).Select(row => new { id = row.Id, name = row.Name }),
            paging = new { next = rest.Length > FriendsPerPage ? $"/me/friends?after={after + FriendsPerPage}" : "" },
        };
    }

    static object BusinessIds(TestProfiles.Row me) => new
    {
        data = Enumerable.Repeat(new { id = me.BusinessId, app = new { name = "Tansoro", id = SignInRoutes.BusinessApp } }, me.FormerId == "" ? 0 : 1),
    };

    object Invitations(TestProfiles.Row me) => new
    {
        data = server.Social.Invitations.Where(invitation => invitation.To == me.Id).Select(invitation => new
        {
            id = invitation.FullId,
            data = invitation.Data,
            from = new { id = invitation.From, name = TestProfiles.Find(invitation.From)?.Name },
        }),
    };

    /// <summary>A newer invitation to the same friend takes the place of the one before.</summary>
    object? Invite(TestProfiles.Row me, string friend, string data)
    {
        if (friend == me.Id || TestProfiles.Find(friend) is null)
            return null;
        SocialBook book = server.Social;
        Invitation invitation = new() { Id = $"{++book.LastInvitation}", From = me.Id, To = friend, Data = data };
        book.Invitations.RemoveAll(earlier => earlier.From == me.Id && earlier.To == friend);
        book.Invitations.Add(invitation);
        book.Save();
        return new { request = invitation.Id, to = new[] { friend } };
    }

    object Delete(TestProfiles.Row me, string id)
    {
        bool success = server.Social.Invitations.RemoveAll(invitation => invitation.To == me.Id && invitation.FullId == id) > 0;
        server.Social.Save();
        return new { success };
    }
}
