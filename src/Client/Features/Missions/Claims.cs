namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;

/// <summary>Waiting for requests that pay.</summary>
static class Claims
{
    public static IEnumerator WaitForClaim(this IRequest request)
    {
        Popups.ShowLoading(true);
        yield return request.WaitForResponse();
        yield return request.CatchUp();
        Popups.HideLoading();
    }

    /// <summary>A claim without an answer may have been paid all the same.</summary>
    public static IEnumerator CatchUp(this IRequest request)
    {
        if (request.data is not { isSuccess: true })
            yield return Balances.CatchUp();
    }
}
