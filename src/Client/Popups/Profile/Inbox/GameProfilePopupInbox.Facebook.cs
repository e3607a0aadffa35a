/*
 * Handles the two kinds of message that go through Facebook. Invite finds out who the player is,
 * connecting first if need be, and SendInvitation then opens the dialog and reports the request to
 * the server. FBLoginAndCollect connects the account and reads the inbox anew. The Facebook calls
 * answer by callback, so they are wrapped in objects that a routine can wait for.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Auth;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Platform;
using orvane.Client;
using SlotGame.CustomYield;
using Connection = Keltro.Auth.AccountSystem.PlatformConnectionResult;

/// <summary>The messages that need Facebook: its bonus, and invitations.</summary>
partial class GameProfilePopupInbox
{
    static WaitForInboxFB GetMe()
    {
        WaitForInboxFB wait = new();
        FacebookLogin.Instance.GetMe(wait.Done, useCachedData: true);
        return wait;
    }

    static WaitForInboxFB ConnectToFaceBook()
    {
        // The wait is made before the call, so the callback has something to finish even if it
        // comes at once.
        WaitForInboxFB wait = new();
        // An account that isn't connected counts as a failure there, whatever the reason.
        AccountSystem.ConnectToFacebook(result => wait.Done(FacebookLogin.Instance.WasCancelled ? Connection.Canceled : result));
        return wait;
    }

    static void CollectError(string message) => Popups.Warning(message, WarningPopup.ActionType.None, WarningPopup.TitleType.Network, "", useCloseButton: true);

    IEnumerator Invite(InboxPopupItem item, InboxItemData message)
    {
        yield return Begin(item);
        WaitForInboxFB answer = GetMe();
        yield return answer;
        // Only a player who isn't known yet has to connect, and is then asked for again. The
        // variable holds the latest wait, so the tests below judge the last step that was taken.
        if (answer.Me is null)
        {
            yield return answer = ConnectToFaceBook();
            if (answer.IsSuccess)
                yield return answer = GetMe();
        }
        if (answer.Me is { } me)
        {
            yield return SendInvitation(item, message, me);
            yield break;
        }
        // A player who cancelled knows why nothing happened and gets no warning; the item is
        // released either way.
        if (!answer.IsCancelled)
            CollectError("facebook login failed.");
        GiveUp(item);
    }

    IEnumerator SendInvitation(InboxPopupItem item, InboxItemData message, FBUser me)
    {
        SimpleWaitForDone dialog = new();
        FacebookResult? result = null;
        FacebookLogin.Instance.SendAppInvite(
            "Invite your friends and enjoy together.",
            $"{me.name} has invited you to Pelmora Casino, an innovative casino game, you’ve never seen before.",
            ["app_non_users"], FacebookLogin.REQUEST_DATA_INVITE, answered =>
            {
                // The result has to be stored before Done, which lets the routine go on and read
                // it.
                result = answered;
                dialog.Done();
            });
        yield return dialog;
        // After this warning a null result passes the error test and ends in the GiveUp below,
        // since null doesn't match that pattern either.
        if (result is null)
            CollectError("SendAppInvite failed. fb not yet initialized");
        // Cancelling goes before an error: a cancelled dialog that also carries an error text just
        // releases the item.
        if (result is { Cancelled: false, Error.Length: > 0 })
        {
            Fail(item, $"SendAppInvite error: {result.Error}");
            yield break;
        }
        // Without a request number there is nothing to report to the server, so the invitation
        // doesn't count as sent.
        if (result is not { Cancelled: false, RequestID.Length: > 0 })
        {
            GiveUp(item);
            yield break;
        }
        IRequest<ClientResponse> request = NetworkSystem.HTTPRequester.FBInvite(result.RequestID);
        yield return request.WaitForResponse();
        if (request.isSuccess)
        {
            // The message is marked as sent and deleted only after the server has accepted the
            // invitation.
            yield return ShowSent(item, message);
            yield break;
        }
        CollectError(request.ErrorText());
        Fail(item, request.ErrorText());
    }

    IEnumerator FBLoginAndCollect(InboxPopupItem item, InboxItemData message)
    {
        yield return Begin(item);
        yield return ConnectToFaceBook();
        // The state of the account decides here, not the answer of the wait, so an account that is
        // connected anyway goes on.
        if (!AccountSystem.IsFacebookConnected)
        {
            GiveUp(item);
            yield break;
        }
        IRequest<InboxRespnose> request = NetworkSystem.HTTPRequester.Inbox();
        yield return request.WaitForResponse();
        Popups.HideLoading();
        // The new list leaves the login message out by itself, because IsListed drops it once
        // Facebook is connected. If the list can't be read, the message is taken out by hand.
        if (request.isSuccess)
            UpdateListView(request.data!.data);
        else
            yield return DeleteItem(message, reqToServer: false);
    }
}
