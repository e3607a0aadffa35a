namespace orvane.Client.Auth;

using System.Security.Cryptography;
using orvane.Client.Util;
using Pelmora.Contract;

/// <summary>Mail address and password, which the maker's own service checks.</summary>
public sealed class EMailAuth : IAuth
{
    const string NAME_LETTERS = "abcdefghijklmnopqrstuvwxyz0123456789";
    const int SHORTEST_NAME = 3, LONGEST_NAME = 14;

    public void LoginPlatform(Auth.OnLoginResult? callback, string? ID, string? Password) => OrvaneHttp.MakeApiCall(
        OrvaneHttp.Mode.Post,
        $"{Util.OrvaneURLS.VardelURL}/Auth/{BackendService.TitleId}/LoginWithEmailAddress",
        null,
        new Dictionary<string, string> { ["email"] = ID ?? "", ["password"] = Password ?? "" },
        text => TakeLogin(text, callback));

    public void LinkPlatform(Auth.OnLinkResult? callback, string? ID, string? Password)
    {
        string name = RandomNumberGenerator.GetString(NAME_LETTERS, RandomNumberGenerator.GetInt32(SHORTEST_NAME, LONGEST_NAME + 1));
        BackendService.Call<BackendReply>(BackendRoutes.LinkName, new LinkNameCall { name = name, email = ID ?? "", password = Password ?? "" }, reply =>
        {
            if (reply.code == BackendCodes.Success)
                Auth.OnAccountLink(Platform.EMail, callback);
            else
                callback?.Invoke(new LinkResult(Result.ErrorCode.Fail, Result.Error_Backend + reply.code, BackendService.Describe(reply)));
        });
    }

    /// <summary>An address can't be taken away again.</summary>
    public void UnlinkPlatform(Auth.OnUnlinkResult? callback) =>
        callback?.Invoke(new LinkResult(Result.ErrorCode.Fail, Result.Error_Orvane, nameof(Result.ErrorCode.Fail)));

    static void TakeLogin(string text, Auth.OnLoginResult? callback)
    {
        Dictionary<string, string> reply = JsonTexts.TryParse(text, out string problem) ?? [];
        if (reply.TryGetValue("error", out string? error))
        {
            if (JsonTexts.TryParse(error, out problem) is { } told)
                ChannelSteps.FailLogIn(BackendCodes.Read(told.GetValueOrDefault("code", "")), told.GetValueOrDefault("message", ""), callback);
            else
                ChannelSteps.FailLogIn(BackendCodes.JsonParseError, problem, callback);
        }
        else if (reply.TryGetValue("pid", out string? player) && reply.TryGetValue("accessToken", out string? ticket))
        {
            BackendService.Resume(ticket);
            bool isVerified = reply.GetValueOrDefault("verificationStatus") == "Confirmed";
            Auth.OnLoginLogAuth(Platform.EMail, new SessionReply { player_id = player, ticket = ticket }, callback, isVerified);
        }
        else
            ChannelSteps.FailLogIn(BackendCodes.JsonParseError, problem == "" ? "The reply names no account" : problem, callback);
    }
}
