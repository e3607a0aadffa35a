namespace Pelmora.Server.Backend;

using Pelmora.Contract;
using Pelmora.Server.Data.Accounts;
using Pelmora.Server.Features.Social;

/// <summary>Answers the calls of <see cref="SignInRoutes"/>.</summary>
public sealed class SignInDesk(ServerContext server)
{
    readonly SocialGraph graph = new(server);

    /// <summary>The reply to a call; null when there is no such call.</summary>
    public BackendReply? Answer(string call, string body)
    {
        try
        {
            return call switch
            {
                SignInRoutes.Profiles => List(Wire.Read<SignInCall>(body)),
                SignInRoutes.Token => Issue(Wire.Read<SignInCall>(body)),
                SignInRoutes.Graph => graph.Answer(Wire.Read<GraphCall>(body)),
                _ => null,
            };
        }
        catch (WireException e)
        {
            return new BackendReply { code = BackendCodes.InvalidParameters, message = e.Message };
        }
    }

    ProfilesReply List(SignInCall call) => new()
    {
        profiles =
        [
            .. TestProfiles.All.Select(row => new TestProfileData
            {
                id = row.Id,
                name = row.Name,
                picture = server.PictureUrl(row.Picture),
                level = Connections.FindOwner(server, call.provider, row)?.Level ?? row.Level,
            }),
        ],
    };

    BackendReply Issue(SignInCall call) =>
        call.provider is IdentityKinds.FaceBook or IdentityKinds.Google or IdentityKinds.Apple && TestProfiles.Find(call.profile) is { } profile
            ? new TokenReply { token = server.Tokens.Issue(call.provider, profile.Id) }
            : new BackendReply { code = BackendCodes.UserNotFound, message = "User not found" };
}
