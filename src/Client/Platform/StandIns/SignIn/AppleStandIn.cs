namespace Pelmora.StandIns;

using System.Text;
using Keltro;
using Keltro.Platform;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The sign-in of phones from the iOS store as the stand-in server plays it.</summary>
public sealed class AppleStandIn : IAppleClient
{
    public bool IsSupported => AppService.Store == Store.iOS;

    /// <summary>No test profile ever takes its consent back.</summary>
    public Action? CredentialsRevoked { get; set; }

    public void GetCredentialState(string userId, Action<AppleCredentialState> done, Action<AppleError> failed) =>
        MainThread.Post(() => done(AppleCredentialState.Authorized));

    public void QuickLogin(Action<AppleCredential?> done, Action<AppleError> failed) =>
        MainThread.Post(() => failed(new(AppleErrorCode.Canceled, "No credentials available for login.")));

    public void LoginWithAppleId(AppleLoginOptions options, Action<AppleCredential?> done, Action<AppleError> failed) => TestSignIn.Ask(IdentityKinds.Apple, outcome =>
    {
        byte[] token = Encoding.UTF8.GetBytes(outcome.Token);
        if (token.Length > 0)
            done(new(outcome.Profile, token, token));
        else
            failed(new(outcome.IsCancelled ? AppleErrorCode.Canceled : AppleErrorCode.Failed, outcome.Error));
    });
}
