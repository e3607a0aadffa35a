namespace orvane.Client.TZService;

using System.Security.Cryptography;
using Keltro.Net;
using orvane.Client.WebView;
using Pelmora.Contract;

/// <summary>The social network by its web page.</summary>
public sealed class OrvaneTZPCFaceBook() : SocialChannel("1", "facebook")
{
    const int STATE_LENGTH = 32;

    protected override string? ChannelId => Player.TZFaceBookCID;

    /// <summary>An answer only counts when it brings back the value that was made up for this question.</summary>
    public override void FakeLogin(Action<bool> callback)
    {
        string asked = RandomNumberGenerator.GetHexString(STATE_LENGTH);
        string query = PageLinks.WriteQuery(new Dictionary<string, string>
        {
            ["client_id"] = ServerSettings.Current.FacebookPcAppId,
            ["redirect_uri"] = "orvanetest://",
            ["state"] = asked,
        });
        PageEnd end = new();
        WebView.ShowWebView($"{ServerSettings.Current.FacebookDialog}?{query}", WebViewSettings.ForLogin(), (WebState state, string told) =>
        {
            if (end.IsReachedBy(state))
                callback(state == WebState.Success && TakeSession(PageLinks.ReadQuery(told), asked));
        });
    }

    public override void LinkToMasterID(Action<OrvaneTZTransferResult> callback) => TransferCalls.Link(CurrentIdentity(), reply =>
        callback(reply.code == BackendCodes.Success ? OrvaneTZTransferResult.Succeeded(ChannelId, "facebook") : MasterFailure(reply)));

    static bool TakeSession(Dictionary<string, string> told, string asked)
    {
        if (told.GetValueOrDefault("state") != asked || !told.TryGetValue("user_id", out string? user) || !told.TryGetValue("access_token", out string? token))
            return false;
        Facebook.Client.TakeSession(new(user, token));
        Player.TZFaceBookCID = user;
        return true;
    }
}
