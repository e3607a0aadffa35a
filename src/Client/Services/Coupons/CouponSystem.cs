namespace Keltro;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Offers the player new coupons, once at each visit to the lobby.</summary>
public class CouponSystem : SceneSingleton<CouponSystem>
{
    readonly List<CouponInfo> infos = [];

    /// <summary>Set by test scenes.</summary>
    public bool RunAsFake { get; set; }

    /// <summary>This visit to the lobby has had its coupons.</summary>
    public bool CheckOnce { get; private set; }

    /// <summary>The last round has shown a coupon, so the shop may be worth a look.</summary>
    public bool IsOpened { get; private set; }

    public bool HasData => infos.Count > 0;

    public void Initialize()
    {
        Scenes.Loaded -= OnSceneLoaded;
        Scenes.Loaded += OnSceneLoaded;
    }

    public void UpdateCoupon(CouponResponse response)
    {
        infos.Clear();
        infos.AddRange((response.data ?? []).Select(data => new CouponInfo(data)));
    }

    /// <summary>Shows the coupons one after another. Those that the shop has no room for are left for another time.</summary>
    public IEnumerator OpenCouponPopup()
    {
        CheckOnce = true;
        IsOpened = false;
        foreach (CouponInfo info in infos.ToArray())
        {
            if (!MyInfo.Shop.CoinCoupon.CanMerge(info) || info.itemInfos.Count is not (1 or 2))
                continue;
            PopupObject<CouponPopup>? popup = null;
            popup = info.itemInfos.Count == 1 ? Popups.Coupon1(info, CopyFakeMode) : Popups.Coupon2(info, CopyFakeMode);
            yield return popup.Async().WaitForClose();
            yield return ReloadShop();

            void CopyFakeMode() => popup!.GetPopup()!.RunAsFake = RunAsFake;
        }
    }

    /// <summary>Gets the shop as it is with the coupons just taken. Without an answer it stays as it was.</summary>
    public IEnumerator ReloadShop()
    {
        IsOpened = true;
        Popups.ShowLoading(true);
        IRequest<ShopResponse> request = NetworkSystem.HTTPRequester.Shop();
        yield return request.WaitForResponse();
        if (request.isSuccess)
            NetworkSystem.HTTPHandler.Do(request.data!);
        Popups.HideLoading();
    }

    protected override void OnDestroy() => Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(string name)
    {
        if (name == SceneSystem.LobbyScene)
            CheckOnce = false;
    }
}
