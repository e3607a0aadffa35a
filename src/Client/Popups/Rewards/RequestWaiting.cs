namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;

/// <summary>How the reward screens wait for the server.</summary>
public static class RequestWaiting
{
    /// <summary>Shows the loading indicator until the reply is there.</summary>
    public static IEnumerator WaitBehindIndicator(this IRequest request, bool blocksTouches = true)
    {
        Popups.ShowLoading(blocksTouches);
        yield return request.WaitForResponse();
        Popups.HideLoading();
    }

    /// <summary>What the player is told about a request that has failed.</summary>
    public static string ErrorText(this IRequest request) => request.data?.error ?? "";
}
