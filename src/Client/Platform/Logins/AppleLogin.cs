/*
 * Signs the player in with Apple by way of a state queue, and keeps the user id, token and code in
 * local preferences. LogIn stores the callback, sets up the queue once and asks for the credential
 * check. A stored user who is still authorized succeeds at once; without one a quick login is
 * tried, and failures other than a cancel lead on to the full sign-in. Success and Fail both end
 * in Answer, which hands the result to the callback.
 */
namespace Keltro.Platform;

using System.Collections;
using System.Text;
using Keltro.Scene;
using Nibo.System;
using SlotGame;

public enum AppleLoginState
{
    None = 0,
    Reset = 1,
    TryGetCredential = 2,
    TryQuickLogin = 3,
    TrySignInWithApple = 4,
    Success = 5,
    Fail = 6,
}

/// <summary>
/// Its name is compared with the text of the client's error code, so renaming the member would
/// break the check for a cancel.
/// </summary>
public enum AppleLoginError
{
    Canceled = 0,
}

/// <summary>Sign in with Apple. It asks the player only when neither the stored user nor a quick login will do.</summary>
public class AppleLogin : SceneSingleton<AppleLogin>, IPlatformLogin
{
    const string APPLE_USER_ID = "AppleUserId", APPLE_IDENTITY_TOKEN = "AppleIdentityToken", APPLE_AUTHORIZATION_CODE = "AppleAuthorizationCode";

    StateQueue<AppleLoginState>? stateQueue;
    Action<PlatformLoginResult>? onComplete;
    string failureReason = "";

    public IAppleClient Client { get; set; } = new Pelmora.StandIns.AppleStandIn();

    /// <summary>
    /// Goes by the stored id alone; whether Apple still accepts it is asked only during LogIn.
    /// </summary>
    public bool IsLoggedIn => AppleUserId != "";

    public string AppleUserId { get => KeltroPrefs.GetLocalValue(APPLE_USER_ID); private set => KeltroPrefs.SetLocalValue(APPLE_USER_ID, value); }

    public string IdentityToken { get => KeltroPrefs.GetLocalValue(APPLE_IDENTITY_TOKEN); private set => KeltroPrefs.SetLocalValue(APPLE_IDENTITY_TOKEN, value); }

    public string AuthorizationCode
    {
        get => KeltroPrefs.GetLocalValue(APPLE_AUTHORIZATION_CODE);
        private set => KeltroPrefs.SetLocalValue(APPLE_AUTHORIZATION_CODE, value);
    }

    public string Error { get; private set; } = "";

    /// <inheritdoc cref="FacebookLogin.ToString"/>
    public override string ToString() => "The sign-in with Apple";

    /// <summary>A quick login without credentials ends with the same code as one that the player has broken off.</summary>
    bool IsCanceled => Error == nameof(AppleLoginError.Canceled) && !failureReason.StartsWith("No credentials", StringComparison.Ordinal);

    public void LogIn(Action<PlatformLoginResult>? onComplete)
    {
        this.onComplete = onComplete;
        Init();
        SetLoginState();
    }

    /// <summary>Token and code stay: deleting the account needs them.</summary>
    public void LogOut() => AppleUserId = "";

    void Init()
    {
        // Runs its body once. On an unsupported client the queue stays null, and SetLoginState
        // answers Failed.
        if (stateQueue is not null || !Client.IsSupported)
            return;
        stateQueue = new(this, keepLatestState: true);
        // When Apple withdraws the credentials, the stored user is dropped and the game returns to
        // the intro.
        Client.CredentialsRevoked = () =>
        {
            LogOut();
            SceneSystem.LoadIntro();
        };
    }

    void SetLoginState()
    {
        // Both are cleared together, because WriteError leaves the old reason in place when a new
        // error brings none.
        Error = failureReason = "";
        if (stateQueue is null)
            Answer(PlatformLoginResult.Failed);
        else
            stateQueue.Set(AppleLoginState.TryGetCredential);
    }

    /// <summary>
    /// Without a stored id there is nothing to check, so the quick login comes next. An id that is
    /// no longer authorized goes straight to the full sign-in.
    /// </summary>
    IEnumerator TryGetCredentialCoroutine()
    {
        if (AppleUserId == "")
            stateQueue!.Set(AppleLoginState.TryQuickLogin);
        else
            Client.GetCredentialState(
                AppleUserId,
                state => stateQueue!.Set(state == AppleCredentialState.Authorized ? AppleLoginState.Success : AppleLoginState.TrySignInWithApple),
                FallBack);
        yield break;
    }

    IEnumerator TryQuickLoginCoroutine()
    {
        Client.QuickLogin(WriteAppleId, FallBack);
        yield break;
    }

    IEnumerator TrySignInWithAppleCoroutine()
    {
        // An error here ends in Fail and not in FallBack, which would ask the player again after
        // any error but a cancel.
        Client.LoginWithAppleId(AppleLoginOptions.FullName | AppleLoginOptions.Email, WriteAppleId, error =>
        {
            WriteError(error);
            stateQueue!.Set(AppleLoginState.Fail);
        });
        yield break;
    }

    IEnumerator SuccessCoroutine()
    {
        Answer(PlatformLoginResult.Success);
        yield break;
    }

    IEnumerator FailCoroutine()
    {
        Answer(PlatformLoginResult.Failed);
        yield break;
    }

    void WriteAppleId(AppleCredential? credential)
    {
        AppleUserId = credential?.User ?? "";
        if (credential is not null)
        {
            IdentityToken = Encoding.UTF8.GetString(credential.IdentityToken);
            AuthorizationCode = Encoding.UTF8.GetString(credential.AuthorizationCode);
        }
        stateQueue!.Set(AppleLoginState.Success);
    }

    void FallBack(AppleError error)
    {
        // The error is written first, since IsCanceled reads both the code and the reason.
        WriteError(error);
        stateQueue!.Set(IsCanceled ? AppleLoginState.Fail : AppleLoginState.TrySignInWithApple);
    }

    void WriteError(AppleError error)
    {
        // Any error drops the stored user id, so the next LogIn does not check it again.
        LogOut();
        Error = $"{error.Code}";
        if (error.LocalizedFailureReason != "")
            failureReason = error.LocalizedFailureReason;
    }

    /// <summary>
    /// Takes the callback out before calling it, so a result is told once, and the callback may
    /// itself start a new login.
    /// </summary>
    void Answer(PlatformLoginResult result) => Interlocked.Exchange(ref onComplete, null)?.Invoke(result);
}
