namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;

/// <summary>How the aquarium's screens ask the server for news.</summary>
static class SeaRequests
{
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

    /// <summary>Fetches what a claim has brought: the fish of the sea and of the stock, and the book.</summary>
    public static IEnumerator ReloadFish()
    {
        yield return NetworkSystem.HTTPRequester.SeaItemList(MyInfo.Ocean.CurrentSeaID, true).Take(NetworkSystem.HTTPHandler.Do, blocksTouches: false);
        yield return NetworkSystem.HTTPRequester.FishBookList().Take(NetworkSystem.HTTPHandler.Do);
    }

    /// <summary>From here on the host's changes to the sea are noted, so that the fish can swim in and out when it is done.</summary>
    public static void BeginChanges(Component host)
    {
        MyInfo.Ocean.SeaItemDiff.Begin(host);
        MyInfo.Ocean.SeaItemSync.Clear();
    }

    public static void ShowLoading(bool isOn)
    {
        if (isOn)
            Popups.ShowLoading(true);
        else
            Popups.HideLoading();
    }
}
