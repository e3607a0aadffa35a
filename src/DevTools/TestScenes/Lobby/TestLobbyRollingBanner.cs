/*
 * Fills the lobby's rolling banner with made-up updates, notices, sales, coupons, offers and
 * events. Begin prepares a fake profile and offers and loads the basics, then sets the fake
 * replies, loads those of the chosen kinds, and shows the banner last, which Layout has added
 * hidden. The public fields steer this: the "has" flags choose the kinds, the "RemainingSec"
 * fields set when things start and end, and the picture names go through TestPictures. While the
 * component is enabled, every offer popup that opens is marked as fake.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Content;
using SlotGame.Popup;

public sealed class TestLobbyRollingBanner : BaseTestScene
{
    /// <summary>
    /// The scene has no buttons, so its journey follows the scene itself: it looks for 3 seconds,
    /// then for the other 9 of Watch. It reports a failure unless a banner page was on the screen
    /// at some time.
    /// </summary>
    public static readonly TestScene Layout = TestScene.Of<TestLobbyRollingBanner>(
        "The lobby's banner with a page of every kind; they run out within a minute",
        (scene, desk) => scene.lobbyRollingBanner = RollingBanners.Add(desk.Stage.Box("banner's place").At(0, -80).Scaled(1.4f)).Hidden()) with
    { OpensPopups = false, Watch = 12, Shows = typeof(LobbyRollingBannerBaseItem) };

    public LobbyRollingBanner lobbyRollingBanner;
    public bool hasUpdate = true, hasNotice = true, hasSale = true, hasCoupon = true, hasOffer = true, hasEvent = true;
    public bool noticePopupVisible, salePopupVisible, offerPopupVisible, eventPopupVisible;
    public string noticeBanner1 = "notice-rewards-banner", saleBanner = "notice-sale-banner", couponBanner = "coupon-banner";
    public string allInUrl = "offer-allin-banner", starterUrl = "offer-starter-banner", eventUrl = "offer-event-banner";
    public string bigwinUrl = "offer-bigwin-banner", oceanUrl = "offer-ocean-banner", swimmerUrl = "offer-swimmer-banner";
    public long noticeStartRemainingSec, noticeEndRemainingSec = 30;
    public long saleStartRemainingSec, saleEndRemainingSec = 30;
    public long couponEndRemainingSec = 45, offerEndRemainingSec = 60;
    /// <summary>
    /// Added to FakeTime.Now in MakeEvent: 0 and 60 give an event that has just begun and ends in a
    /// minute.
    /// </summary>
    public long startEventRemainingSec, endEventRemainingSec = 60;
    public float saleMultiplier = 3;

    protected override void Start() => StartRoutine(Begin());

    protected override void OnEnable() => PopupSystem.Instance.onPopupOpen += KeepOffersFake;

    /// <summary>
    /// Without this, the static handler would stay subscribed and go on marking offers after the
    /// scene is left. InstanceOrNull allows for a popup system that is already gone.
    /// </summary>
    protected override void OnDisable() => PopupSystem.InstanceOrNull?.onPopupOpen -= KeepOffersFake;

    /// <summary>The server wouldn't sell what it has never offered.</summary>
    static void KeepOffersFake(PopupBehaviour popup) => (popup as OfferPopup)?.RunAsFake = true;

    IEnumerator Begin()
    {
        // Set before the first load, since its FakeProfile step requests the profile.
        FakeProfileDataLoader.Instance.SetupProfileResponse(100, 500, VipClassType.silver, null);
        FakeOfferDataLoader.Instance.InitUsualOffers(100, [.. new[] { allInUrl, starterUrl, eventUrl, bigwinUrl, oceanUrl, swimmerUrl }.Select(TestPictures.Url)]);
        yield return SetupAndLoad(new LoginLoadingItem(), LoadingRequests.FishBookList(), TestSteps.FakeProfile(), new SlotIconLoadingItem());

        // The replies are built when these functions are called, not here, so they use the values
        // that the fields have at that time.
        Fake.LoadedVersion = MakeVersion;
        Fake.LoadedNotice = () =>
            new AdminNoticeResponse { data = [TestAdminNoticeSystem.MakeNotice(noticeBanner1, noticeStartRemainingSec, noticeEndRemainingSec, noticePopupVisible)] };
        // Reads the player's VIP class, so it follows the load with the login and the profile.
        PrepareShop();
        FakeOfferDataLoader.Instance.SetupRandomOffers(offerEndRemainingSec, offerPopupVisible);
        // A banner's picture is upright, and would be stretched in the popup behind it.
        foreach (OfferData offer in FakeOfferDataLoader.Instance.OfferDatas)
            offer.img_path = TestPictures.Url($"offer-{offer.type}");
        Fake.LoadedAdminEventResponse = () => new AdminEventResponse { data = [MakeEvent()] };
        // JustLoad is enough here, as SetupAndLoad has already initialised the SDK, closed the
        // scene's popups and gathered its buttons.
        yield return JustLoad([.. ListSteps()]);
        // Shown only after the load has ended, so that the banner starts with whatever data has
        // arrived.
        lobbyRollingBanner.SceneObject.SetActive(true);
    }

    /// <summary>
    /// The caller spreads this into an array, so the flags are read once, before the load begins. A
    /// step that fails keeps those after it from running in that pass, so the order decides which
    /// kinds would be missing.
    /// </summary>
    IEnumerable<BaseLoadingItem> ListSteps()
    {
        if (hasUpdate)
            yield return new HTTPLoadingItem<VersionResponse>(() => Fake.Version(), NetworkSystem.HTTPHandler.Do);
        if (hasNotice)
            yield return new HTTPLoadingItem<AdminNoticeResponse>(() => Fake.AdminNotice(), response => AdminNoticeSystem.Instance.SetData(response.data));
        if (hasEvent)
            yield return new HTTPLoadingItem<AdminEventResponse>(() => Fake.AdminEvent(), response => AdminEventSystem.Instance.SetData(response.data));
        // One shop reply serves both kinds, so either flag asks for it once; PrepareShop decides
        // which of the two are made.
        if (hasSale || hasCoupon)
            yield return TestSteps.FakeShop();
        if (hasOffer)
            yield return new HTTPLoadingItem<OfferResponse>(() => Fake.Offer(), response => OfferSystem.Instance.CacheOffers(OfferSystem.TRIGGER_SLOT_LOBBY, response.offer));
    }

    /// <summary>
    /// Raises the third part of the app's own version to make an update: 1.4.2 becomes 1.4.3 with
    /// hasUpdate, and stays 1.4.2 without. A fourth part is dropped. The app's version needs at
    /// least three parts, since Build is -1 when there are only two.
    /// </summary>
    VersionResponse MakeVersion()
    {
        Version own = Version.Parse(AppService.ApplicationVersion);
        string picture = TestPictures.Url("notice-update-banner");
        return new() { latest = new VersionData { ver = $"{own.Major}.{own.Minor}.{own.Build + (hasUpdate ? 1 : 0)}", img = picture, rolling_banner_img = picture } };
    }

    /// <summary>
    /// SetupShopResponse comes last, after the sale, coins, coupon and bonus have been made. The
    /// sale and the coupon are made only if their flags are set.
    /// </summary>
    void PrepareShop()
    {
        FakeShopDataLoader shop = FakeShopDataLoader.Instance;
        if (hasSale)
            shop.MakeShopSaleData(saleMultiplier, saleEndRemainingSec, 0, TestPictures.Url(saleBanner), "SALE BUTTON", saleStartRemainingSec, salePopupVisible);
        shop.MakeShopCoinDatas(MyInfo.VipClass.Type);
        if (hasCoupon)
            shop.MakeShopCouponDatas(couponEndRemainingSec, TestPictures.Url(couponBanner));
        shop.MakeShopBonusData(noticeEndRemainingSec);
        shop.SetupShopResponse(MyInfo.VipClass.Type);
    }

    /// <summary>
    /// The machine drawn here sets both the event's position and its pictures, so that they match:
    /// 1012 gives notice-machine-1012 and notice-machine-1012-banner. Each call draws again, so a
    /// repeated request may bring another machine.
    /// </summary>
    AdminEventData MakeEvent()
    {
        int machine = MissionDataMaker.Instance.GetRandomSlotID();
        return new()
        {
            id = 6,
            pos = machine,
            win_type = nameof(BigwinType.epic),
            cur = 1,
            win_count = 3,
            img = TestPictures.Url($"notice-machine-{machine}"),
            rolling_banner_img = TestPictures.Url($"notice-machine-{machine}-banner"),
            btn = "hi",
            target1 = (int)TargetToMove.Slot,
            target2 = 1001,
            reward = 100_000_000,
            start_ts = FakeTime.Now + startEventRemainingSec,
            end_ts = FakeTime.Now + endEventRemainingSec,
            ver = "",
            is_popup_visible = eventPopupVisible,
        };
    }
}
