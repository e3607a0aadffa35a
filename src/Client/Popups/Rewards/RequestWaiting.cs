namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using SlotGame.Popup;

/// <summary>How the reward screens wait for the server.</summary>
public static class RequestWaiting
{
    /// <summary>Shows the loading indicator until the reply is there.</summary>
    public static IEnumerator WaitBehindIndicator(this IRequest request, bool blocksTouches = true)
    {
        Popups.ShowLoading(blocksTouches);
        // Not in the caller's routine: that ends with its popup, and the indicator would hold off all touches for ever.
        yield return PopupSystem.Instance.StartRoutine(HideAfterReply());

        IEnumerator HideAfterReply()
        {
            yield return request.WaitForResponse();
            Popups.HideLoading();
        }
    }

    /// <summary>What the player is told about a request that has failed.</summary>
    public static string ErrorText(this IRequest request) => request.data?.error ?? "";
}
