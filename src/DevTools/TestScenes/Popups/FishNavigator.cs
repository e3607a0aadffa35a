/*
 * Leads from the start of the scene to an open fish book popup. Start runs a routine that sets up
 * the SDK, waits for the login and the sea and fish lists, and then hands itemType to the popup.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

public sealed class FishNavigator : Component
{
    public static readonly TestScene Layout = TestScene.Of<FishNavigator>("Leafs through the book of fish");

    public SeaItemType itemType = SeaItemType.f;

    protected override void Start() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        // The login needs an environment.
        SDKConfig.Initialize(SDKConfig.SDKType.Dev);
        yield return TestSteps.RunOnce(
            [new LoginLoadingItem(), LoadingRequests.SeaList(), LoadingRequests.SeaMine(), LoadingRequests.FishBookList(), LoadingRequests.SwimmerBookList(), new ABFishLoadingItem()]);
        // Open may return null, and then no set-up is registered.
        PopupSystem.Instance.Open<FishNaviagtorPopup>(Address.CDN_ASSETBUNDLES, "popup_fishnavigator", "FishNavigatorPopup")?.OnInitialize(popup => popup.Open(itemType));
    }
}
