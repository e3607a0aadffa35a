namespace Pelmora.StandIns;

using Keltro.Popup;
using orvane.Client;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>What all stand-ins for sign-in services do: let the player pick a test profile, and get its token from the server.</summary>
public static class TestSignIn
{
    static TestSignIn() => World.Beginning += () => Choose = ShowPopup;

    /// <summary>Answers once; with null when the player picks nobody.</summary>
    public delegate void Chooser(string title, TestProfileData[] profiles, Action<TestProfileData?> done);

    public static Chooser Choose { get; set; } = ShowPopup;

    /// <param name="provider">One of <see cref="IdentityKinds"/>.</param>
    public static void Ask(string provider, Action<Outcome> done) => Pick(provider, "SIGN IN", "", picked =>
    {
        if (picked.Profile == "")
            done(picked);
        else
            GetToken(provider, picked.Profile, done);
    });

    /// <summary>The outcome has no token.</summary>
    /// <param name="except">The profile that isn't offered.</param>
    public static void Pick(string provider, string title, string except, Action<Outcome> done) =>
        Call<ProfilesReply>(SignInRoutes.Profiles, new SignInCall { provider = provider }, reply =>
        {
            if (reply.code != BackendCodes.Success)
                done(new(Error: BackendService.Describe(reply)));
            else
                Choose(title, [.. reply.profiles.Where(profile => profile.id != except)], profile => done(new(profile?.id ?? "", IsCancelled: profile is null)));
        });

    public static void GetToken(string provider, string profile, Action<Outcome> done) =>
        Call<TokenReply>(SignInRoutes.Token, new SignInCall { provider = provider, profile = profile }, reply =>
            done(reply.code == BackendCodes.Success ? new(profile, reply.token) : new(Error: BackendService.Describe(reply))));

    public static void Call<T>(string route, BackendCall call, Action<T> done) where T : BackendReply, new() =>
        BackendService.Post($"/signin/{route}", call, done);

    static void ShowPopup(string title, TestProfileData[] profiles, Action<TestProfileData?> done)
    {
        TestProfileData? chosen = null;
        Action<TestProfileData?>? waiting = done;
        void end() => Interlocked.Exchange(ref waiting, null)?.Invoke(chosen);
        Popups.TestProfiles(title, profiles, profile => chosen = profile).OnClose(end).OnError(end);
    }

    public sealed record Outcome(string Profile = "", string Token = "", bool IsCancelled = false, string Error = "")
    {
        public override string ToString() => $"Profile {Profile}";
    }
}
