namespace Pelmora.StandIns;

using orvane.Client;
using Pelmora.Contract;

/// <summary>A phone's games service as the stand-in server plays it.</summary>
public sealed class PlayGamesStandIn : IPlayGamesClient
{
    public bool IsSignedIn => UserId != "";

    public string UserId { get; private set; } = "";

    public string ServerAuthCode { get; private set; } = "";

    public PlayGamesOptions? Options { get; private set; }

    public void Activate(PlayGamesOptions options) => Options = options;

    public void SignIn(Action<bool, string> done) => TestSignIn.Ask(IdentityKinds.Google, outcome =>
    {
        UserId = outcome.Profile;
        ServerAuthCode = outcome.Token;
        done(IsSignedIn, outcome.IsCancelled ? PlayGames.Cancelled : outcome.Error);
    });

    public void GetAnotherServerAuthCode(Action<string> done) =>
        TestSignIn.GetToken(IdentityKinds.Google, UserId, outcome => done(ServerAuthCode = outcome.Token));

    public void SignOut() => UserId = ServerAuthCode = "";
}
