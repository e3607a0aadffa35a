namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.User;
using Pelmora.Engine;

/// <summary>How the aquarium's screens ask the server for news.</summary>
static class SeaRequests
{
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
