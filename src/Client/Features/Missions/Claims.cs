namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;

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

    /// <summary>A claim without an answer may have been paid all the same, so the balances are asked for.</summary>
    public static IEnumerator CatchUp(this IRequest request)
    {
        if (request.data is { isSuccess: true })
            yield break;
        IRequest<UserCoreResponse> balances = NetworkSystem.HTTPRequester.UserCore();
        yield return balances.WaitForResponse();
        if (balances.isSuccess)
            NetworkSystem.HTTPHandler.Do(balances.data!);
    }
}
