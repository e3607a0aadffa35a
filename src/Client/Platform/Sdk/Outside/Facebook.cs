namespace orvane.Client;

using orvane.Client.Util;

/// <summary>The client of the social network. Whatever takes a callback answers once, in a later frame.</summary>
public interface IFacebookClient
{
    bool IsInitialized { get; }

    /// <summary>Null while nobody is signed in.</summary>
    FacebookToken? AccessToken { get; }

    void Init(FacebookOptions options, Action done);

    void ActivateApp();

    void LogInWithReadPermissions(IEnumerable<string> permissions, Action<FacebookResult> done);

    /// <summary>Goes on with a sign-in that was made on a web page.</summary>
    void TakeSession(FacebookToken token);

    void LogOut();

    void API(string method, string path, Action<FacebookResult>? done);

    void AppRequest(string message, IEnumerable<object>? filters, string data, string title, Action<FacebookResult> done);

    void FeedShare(Uri link, string linkName, string linkCaption, string linkDescription, Action<FacebookResult> done);

    /// <summary>The result has "url" or "target_url".</summary>
    void GetAppLink(bool isDeferred, Action<FacebookResult> done);
}

/// <summary>The social network's client in use.</summary>
public static class Facebook
{
    static Facebook() => Pelmora.Engine.World.Beginning += () => Client = new Pelmora.StandIns.FacebookStandIn();

    public static IFacebookClient Client { get; set; } = new Pelmora.StandIns.FacebookStandIn();

    public static bool IsLoggedIn => Client.AccessToken is not null;

    public static string Token => Client.AccessToken?.TokenString ?? "";

    public static string UserId => Client.AccessToken?.UserId ?? "";

    /// <summary>Starts the client if it hasn't been, and tells it that the game runs.</summary>
    public static void Activate(Action done)
    {
        void activate()
        {
            Client.ActivateApp();
            done();
        }
        if (Client.IsInitialized)
            activate();
        else
            Client.Init(new(), activate);
    }
}

/// <param name="OnHide">Is told whether the game can be seen, when a dialog covers it and when that has gone.</param>
public sealed record FacebookOptions(string AppId = "", string Locale = "en_US", Action<bool>? OnHide = null);

public sealed record FacebookToken(string UserId, string TokenString)
{
    public override string ToString() => $"Token of {UserId}";
}

/// <param name="RawResult">A JSON object when all went well.</param>
public sealed record FacebookResult(string RawResult = "", string Error = "", bool Cancelled = false)
{
    /// <summary>Null after an error, and when the result can't be read.</summary>
    public Dictionary<string, string>? ResultDictionary => Error == "" && !Cancelled ? JsonTexts.TryParse(RawResult, out _) : null;

    /// <summary>Of an app request.</summary>
    public string RequestID => ResultDictionary?.GetValueOrDefault("request") ?? "";

    /// <summary>Whom an app request went to.</summary>
    public string[] To => JsonTexts.TryRead<string[]>(ResultDictionary?.GetValueOrDefault("to")) ?? [];
}
