namespace orvane.Client;

/// <summary>The client of a phone's games service. Whatever takes a callback answers once, in a later frame.</summary>
public interface IPlayGamesClient
{
    bool IsSignedIn { get; }

    string UserId { get; }

    string ServerAuthCode { get; }

    void Activate(PlayGamesOptions options);

    /// <summary>Asks the player; answers whether it worked, and else why not.</summary>
    void SignIn(Action<bool, string> done);

    /// <summary>Without asking the player again. Empty when there is none to be had.</summary>
    void GetAnotherServerAuthCode(Action<string> done);

    void SignOut();
}

/// <summary>The games service in use.</summary>
public static class PlayGames
{
    public const string Cancelled = "Authentication canceled";

    static PlayGames() => Pelmora.Engine.World.Beginning += () => Client = new Pelmora.StandIns.PlayGamesStandIn();

    public static IPlayGamesClient Client { get; set; } = new Pelmora.StandIns.PlayGamesStandIn();

    /// <summary>The client, set up for a sign-in unless it has one.</summary>
    public static IPlayGamesClient Prepare()
    {
        if (!Client.IsSignedIn)
            Client.Activate(new(WantsServerAuthCode: true, WantsIdToken: true, Scope: "profile", HasDebugLog: true));
        return Client;
    }
}

public sealed record PlayGamesOptions(bool WantsServerAuthCode, bool WantsIdToken, string Scope, bool HasDebugLog);
