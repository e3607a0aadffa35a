namespace Pelmora.Contract;

/// <summary>
/// What stands in for the services that players sign in with. It knows a few test profiles and asks for no password. Every call
/// is a POST to "/signin/CALL", and is answered like those of <see cref="BackendRoutes"/>.
/// </summary>
public static class SignInRoutes
{
    /// <summary><see cref="SignInCall"/> without a profile: <see cref="ProfilesReply"/>.</summary>
    public const string Profiles = "profiles";

    /// <summary><see cref="SignInCall"/>: <see cref="TokenReply"/>.</summary>
    public const string Token = "token";

    /// <summary><see cref="GraphCall"/>: <see cref="GraphReply"/>.</summary>
    public const string Graph = "graph";

    /// <summary>The app under which the former publisher knew its players at the social network.</summary>
    public const string BusinessApp = "tansoro-business";
}
