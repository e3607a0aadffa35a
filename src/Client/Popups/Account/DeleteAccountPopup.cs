namespace Keltro.Popup;

using System.Collections;
using Keltro.Auth;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Platform;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Asks whether the account shall really go. The game ends with it.</summary>
public sealed class DeleteAccountPopup : PopupBackable
{
    Routine? deletion;

    public void Open()
    {
    }

    public void Delete() => deletion ??= StartRoutine(DeleteRoutine());

    /// <summary>There is no way back once it has been sent.</summary>
    IEnumerator DeleteRoutine()
    {
        allowBackButton = false;
        AppleLogin apple = AppleLogin.Instance;
        IRequest<UserDeleteResponse> request = NetworkSystem.HTTPRequester.UserDelete(apple.IdentityToken, apple.AuthorizationCode);
        yield return request.WaitBehindIndicator();
        if (request is not { isSuccess: true, data.ret: 0 })
        {
            Close();
            yield break;
        }
        AccountSystem.LogoutPlatformLogin(PlatformLoginType.Facebook);
        while (AccountSystem.IsAnyPlatformLoggedIn(PlatformLoginType.Facebook))
            yield return null;
        Close();
        AppService.ExitApp();
    }
}
