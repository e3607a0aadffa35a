namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using SlotGame.Popup;

/// <summary>How the screens wait for the server.</summary>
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

    /// <summary>Waits behind the loading indicator, and hands on either the reply or its error.</summary>
    public static IEnumerator Take<T>(this IRequest<T> request, Action<T> onReply, Action<string>? onError = null, bool blocksTouches = true)
        where T : ClientResponse
    {
        yield return request.WaitBehindIndicator(blocksTouches);
        if (request.isSuccess)
            onReply(request.data!);
        else
            onError?.Invoke(request.ErrorText());
    }

    /// <summary>What the player is told about a request that has failed.</summary>
    public static string ErrorText(this IRequest request) => request.data?.error ?? "";
}
