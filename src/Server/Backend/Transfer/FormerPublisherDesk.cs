namespace Pelmora.Server.Backend;

using Pelmora.Server.Data.Accounts;

/// <summary>What is left of the service of the game's former publisher: it still knows its players.</summary>
public sealed class FormerPublisherDesk(ServerContext server)
{
    const int Forbidden = 403, NotFound = 404;

    /// <summary>The reply to a question; null when there is no such path.</summary>
    public object? Answer(ReadOnlySpan<string> path, IReadOnlyDictionary<string, string> query, string accessToken) => path switch
    {
        ["players", string device, "deviceKeys", string key, "accessToken"] => device == key
            ? Success("accessToken", server.Tokens.Issue(SignInTokens.FormerPublisher, device))
            : Failure(Forbidden, "Forbidden"),
        ["channels", _, "channelKeys", string channelId] => FindPlayer(channelId, query.GetValueOrDefault("playerId", ""), accessToken),
        ["agreements"] => Array.Exists(TestProfiles.All, row => row.HasAgreedToTransfer && row.FormerId == query.GetValueOrDefault("playerId"))
            ? Success("type", "migration")
            : Failure(NotFound, "Not Found"),
        _ => null,
    };

    /// <summary>The profile behind what one of the former publisher's channels calls a person.</summary>
    internal static TestProfiles.Row? ProfileOf(string channelId) =>
        Array.Find(TestProfiles.All, row => channelId == row.Id || channelId == row.BusinessId || channelId == row.PortalId);

    object FindPlayer(string channelId, string device, string accessToken) =>
        server.Tokens.SubjectOf(SignInTokens.FormerPublisher, accessToken) != device ? Failure(Forbidden, "Forbidden")
        : ProfileOf(channelId) is { FormerId: not "" } profile ? Success("playerId", profile.FormerId)
        : Failure(NotFound, "Not Found");

    static Dictionary<string, object> Success(string key, string value) =>
        new() { ["errorCode"] = 0, ["resultData"] = new Dictionary<string, string> { [key] = value } };

    static Dictionary<string, object> Failure(int code, string message) => new() { ["errorCode"] = code, ["errorMessage"] = message };
}
