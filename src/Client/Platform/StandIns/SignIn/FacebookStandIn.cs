namespace Pelmora.StandIns;

using Keltro;
using orvane.Client;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The social network as the stand-in server plays it. The session is kept enciphered, and is back after the next start.</summary>
public sealed class FacebookStandIn : IFacebookClient
{
    const string SessionKey = "stand_in_social_session";

    public bool IsInitialized { get; private set; }

    public FacebookToken? AccessToken { get; private set; }

    public void Init(FacebookOptions options, Action done) => MainThread.Post(() =>
    {
        if (!IsInitialized && KeltroPrefs.GetLocalValue(SessionKey).Split(' ') is [string user, string token])
            AccessToken = new(user, token);
        IsInitialized = true;
        done();
    });

    public void ActivateApp() => Log.Debug("The social network is told that the game runs");

    public void LogInWithReadPermissions(IEnumerable<string> permissions, Action<FacebookResult> done) => TestSignIn.Ask(IdentityKinds.FaceBook, outcome =>
    {
        if (outcome.Token != "")
            TakeSession(new(outcome.Profile, outcome.Token));
        done(ResultOf(outcome));
    });

    public void TakeSession(FacebookToken token)
    {
        AccessToken = token;
        KeltroPrefs.SetLocalValue(SessionKey, $"{token.UserId} {token.TokenString}");
    }

    public void LogOut()
    {
        AccessToken = null;
        KeltroPrefs.SetLocalValue(SessionKey, "");
    }

    public void API(string method, string path, Action<FacebookResult>? done) =>
        TestSignIn.Call<GraphReply>(SignInRoutes.Graph, new GraphCall { token = AccessToken?.TokenString ?? "", method = method, path = path }, reply =>
            done?.Invoke(reply.code == BackendCodes.Success ? new(reply.result) : new(reply.message, Error: BackendService.Describe(reply))));

    public void AppRequest(string message, IEnumerable<object>? filters, string data, string title, Action<FacebookResult> done) =>
        TestSignIn.Pick(IdentityKinds.FaceBook, "INVITE A FRIEND", AccessToken?.UserId ?? "", friend =>
        {
            if (friend.Profile == "")
                done(ResultOf(friend));
            else
                API("POST", $"me/apprequests?to={Uri.EscapeDataString(friend.Profile)}&data={Uri.EscapeDataString(data)}", done);
        });

    /// <summary>There is no feed to post to.</summary>
    public void FeedShare(Uri link, string linkName, string linkCaption, string linkDescription, Action<FacebookResult> done) =>
        MainThread.Post(() => done(new(Cancelled: true)));

    public void GetAppLink(bool isDeferred, Action<FacebookResult> done) =>
        MainThread.Post(() => done(new(Wire.Write(new Dictionary<string, string> { ["url"] = isDeferred ? "" : DeviceLinks.LaunchUrl }))));

    static FacebookResult ResultOf(TestSignIn.Outcome outcome) =>
        new(outcome.IsCancelled ? "cancelled" : outcome.Error, outcome.Error, outcome.IsCancelled);
}
