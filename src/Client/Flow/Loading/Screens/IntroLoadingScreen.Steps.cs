/*
 * Lists the steps of the title screen in two rounds: a small one for the asset list, the manifest,
 * common textures and fonts and the maintenance check, and the main one for sign-in, player data,
 * bundles and popups. Both methods merely build the items; the requests in them are sent when
 * their step runs. Each resets the message counter, which OnLoading then moves on step by step.
 */
namespace Keltro.LoadingScreen;

using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Keltro.Util;

partial class IntroLoadingScreen
{
    /// <summary>Of the steps that load most.</summary>
    const int DEFAULT_AB_WEIGHT = 3;

    /// <summary>What the title itself needs.</summary>
    protected override IEnumerable<BaseLoadingItem> SetupPreLoadingItems()
    {
        // Without this, a screen that is used again would go on from where its messages stopped
        // last time.
        StartMessages();
        // The asset list and the manifest stand before the bundles; put further bundle steps after
        // them.
        return
        [
            LoadingRequests.AssetFile(),
            new ABManifestLoadingItem(),
            new ABLoadingItem(AssetBundleName.COMMON_TEXTURES),
            new ABLoadingItem(AssetBundleName.COMMON_FONTS),
            new MaintenanceLoadingItem(gaugeGroup),
        ];
    }

    /// <summary>The order counts: many replies are read with what earlier ones have brought.</summary>
    protected override IEnumerable<BaseLoadingItem> SetupLoadingItems(LoadingResult result)
    {
        // The counter starts at the first entry for this list too, so the counts in
        // loadingMessages are used up from the beginning again.
        StartMessages();
        // Read once while the list is built and captured by the requests written out below; the
        // steps from LoadingRequests look up the requester themselves when they run.
        IGameRequests server = NetworkSystem.HTTPRequester;
        HTTPHandler handler = NetworkSystem.HTTPHandler;
        // Version check, server info and login stand before the requests for the player's data.
        // SeaItemList and SeaStory read the current sea only when they are sent, so they come
        // after SeaList and SeaMine and use whatever sea is set by then. Bundles and popups follow
        // once the requests are through.
        return
        [
            new VersionCheckLoadingItem(),
            new HTTPLoadingItem<ServerInfoResponse>(() => server.ServerInfo(), handler.Do),
            new LoginLoadingItem(),
            new SettingsLoadingItem(),
            new NotificationInitializeLoadingItem(),
            new FBDataSendItem(),
            new PurchaseInitLoadingItem(),
            new AdsInitializingLoadingItem(),

            LoadingRequests.UserCoreWithAlarms(),
            LoadingRequests.SlotList(() => MyInfo.SlotGame.RemoveOldNewGameInfoList()),
            LoadingRequests.SeaList(),
            LoadingRequests.SeaMine(),
            LoadingRequests.FishBookList(),
            LoadingRequests.SwimmerBookList(),
            LoadingRequests.SeaItemList(),
            LoadingRequests.OceanBonus(),
            LoadingRequests.CasinoBonus(),
            LoadingRequests.RewardCenter(),
            new HTTPLoadingItem<PiggyBankResponse>(() => server.PiggyBank(), handler.Do),
            LoadingRequests.WelcomeBackClaim(),
            new HTTPLoadingItem<VipResetResponse>(() => server.VipReset(), handler.Do),
            LoadingRequests.Profile(),
            LoadingRequests.Mission(),
            LoadingRequests.Coupon(),
            LoadingRequests.Notice(),
            LoadingRequests.Offer(),
            LoadingRequests.Event(),
            LoadingRequests.SeaStory(),

            new ABFishLoadingItem(DEFAULT_AB_WEIGHT),
            new ABFishIconLoadingItem(DEFAULT_AB_WEIGHT),
            new ABSeaThumbnailLoadingItem(),
            LoadingRequests.Posters(DEFAULT_AB_WEIGHT),
            LoadingRequests.ExtraBenefitsButtons(),
            new ProfileIconLoadingItem(DEFAULT_AB_WEIGHT),
            new SeaProfileIconLoadingItem(DEFAULT_AB_WEIGHT),
            new SlotIconLoadingItem(DEFAULT_AB_WEIGHT),
            new ABLoadingItem(AssetBundleName.EFFECT, DEFAULT_AB_WEIGHT),
            new TutorialLoadingItem(DEFAULT_AB_WEIGHT),
            new TopUILoadingItem(DEFAULT_AB_WEIGHT),
            new GameBottomUILoadingItem(DEFAULT_AB_WEIGHT),
            new VipBonusBadgeLoadingItem(DEFAULT_AB_WEIGHT),
            new ProfileFirstPicLoadingItem(),
            new ShopLoadingItem(),
            new PopupPreloadingItem<GameProfilePopup>("popup_game_profile", nameof(GameProfilePopup)),
            new PopupPreloadingItem<ShopPopup>("popup_shop", nameof(ShopPopup)),
            new PopupPreloadingItem<MissionPassPopup>("popup_missionpass", nameof(MissionPassPopup)),
        ];
    }
}
