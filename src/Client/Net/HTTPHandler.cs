/*
 * Carries replies from the server over into MyInfo, the state that screens read. The compiler
 * picks the overload of Do by the reply's type, so a new kind of reply needs an overload of its
 * own. The methods keep nothing themselves and don't look at isSuccess. Some skip a reply without
 * data and leave the old state standing, while others pass the data on as it is, null included.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Keltro.User;

/// <summary>Writes replies that several screens receive into the player's state. Its callers pass successful ones only.</summary>
public sealed class HTTPHandler
{
    public void Do(GetAssetFileResponse response)
    {
        // Without data, what the player already has stays untouched.
        if (response.data is { } data)
            MyInfo.Update(data);
    }

    public void Do(UserCoreResponse response) => MyInfo.Update(response.user);

    /// <param name="order">The order that was asked for.</param>
    public void Do(SlotListResponse response, string order) => MyInfo.Update(response.data, order);

    public void Do(RewardsCenterResponse response) => MyInfo.RewardsCenter.Update(response.data);

    /// <summary>
    /// One reply feeds two places: the seas still to come and the list itself.
    /// </summary>
    public void Do(SeaListResponse response)
    {
        MyInfo.Ocean.UpdateSeaComing(response.coming);
        MyInfo.Ocean.UpdateSeaList(response.data);
    }

    public void Do(SeaMineResponse response) => MyInfo.Ocean.UpdateSeaMine(response.data);

    public void Do(FishBookListResponse response)
    {
        MyInfo.Ocean.Book.UpdateFishBookList(response.data);
        // The alarms get the same data as the book, so both must be updated together or the marks
        // for new fish would not match the book's contents.
        MyInfo.Alarms.UpdateBookNewFishes(response.data);
    }

    public void Do(SwimmerBookListResponse response)
    {
        MyInfo.Ocean.Book.UpdateSwimmerBookList(response.data);
        MyInfo.Alarms.UpdateBookNewSwimmers(response.data);
    }

    public void Do(SeaItemListResponse response)
    {
        // The reply is stored under the sea that is current when it is handled, so it must have
        // been asked for that same sea. If data is null, the alarms are given null too.
        MyInfo.Ocean.UpdateSeaItemList(MyInfo.Ocean.CurrentSeaID, response.data);
        MyInfo.Alarms.UpdateInventoryNewFishes(response.data?.unplaced);
    }

    public void Do(ProfileResponse response)
    {
        // Without data neither the profile nor the VIP class changes, so the two stay in step.
        if (response.data is not { } data)
            return;
        MyInfo.Profile.Update(data);
        MyInfo.VipClass.Update(data.vip, data.vip_reset, data.vip_benefit);
    }

    public void Do(VipResetResponse response)
    {
        MyInfo.VipClass.Update(response.vip, response.vip_reset);
        // The server tells of it once, and the player may not have seen it yet.
        if (response.vip_reset is { Length: > 0 })
            MyInfo.VipClass.UpdateIsReseted(true);
    }

    public void Do(ShopResponse response)
    {
        MyShop shop = MyInfo.Shop;
        shop.Coin.Update(response.coin, response.best_index, response.most_index);
        shop.CoinSale.Update(response.sale);
        shop.CoinCoupon.Update(response.coupon);
        shop.Offer.Update(response.offer);
        shop.Booster.Update(response.boost);
        shop.Bonus.Update(response.bonus);

        // Update wants a display type along with the value, so the present one is read first and
        // handed back. That way the shop's reply changes what the coin packages give, but not how
        // the table shows it.
        VipBenefitTableItemDisplayType asBefore = MyInfo.VipClass.GetVipBenefitTableItemInfo(VipBenefitTableItemType.CoinPackages).displayType;
        MyInfo.VipClass.Update(VipBenefitTableItemType.CoinPackages, response.vip, asBefore);
    }

    public void Do(OceanBonusResponse response) => MyInfo.OceanBonus.Update(response.data);

    /// <summary>
    /// Writes the same state as the reply to OceanBonus, so a claim refreshes the bonus without a
    /// second request.
    /// </summary>
    public void Do(OceanBonusClaimResponse response) => MyInfo.OceanBonus.Update(response.data);

    public void Do(CasinoBonusResponse response)
    {
        if (response.data is { } data)
            MyInfo.CasinoBonus.Update(data);
    }

    /// <summary>
    /// The welcome-back reward lives in the casino bonus, which has an overload for a single type
    /// and value.
    /// </summary>
    public void Do(WelcomeBackClaimResponse response) => MyInfo.CasinoBonus.Update(response.type, response.value);

    public void Do(TutorialSlotResponse response) => MyInfo.Update(response.data);

    public void Do(SeaStoryResponse response) => MyInfo.Ocean.CurrentSeaStory.Update(response.data);

    public void Do(DailyMissionPointClaimResponse response) => MyInfo.DailyMission.Update(response.data);

    /// <summary>
    /// The time zone applies to the whole app, and a reply without data keeps the one already set.
    /// </summary>
    public void Do(ServerInfoResponse response)
    {
        if (response.data is { } data)
            AppService.SetServerTimeZone(data.tz);
    }

    /// <summary>The passes come first, since the rewards of the others depend on what the player owns.</summary>
    public void Do(MissionResponse response)
    {
        if (response.data is not { } data)
            return;
        // A part that is null was not sent and keeps its old state. With only daily_quest present,
        // for example, just DailyMission changes.
        if (data.ocean_pass is not null)
        {
            MyInfo.MissionPassProduct.Update(data.ocean_pass);
            MyInfo.MissionPassLevelProduct.Update(data.ocean_pass);
        }
        // The reply's ts goes along with the quest, and likewise with tidor_blitz below, since it
        // stands beside the data in the reply and not inside it.
        if (data.daily_quest is not null)
            MyInfo.DailyMission.Update(response.ts, data.daily_quest);
        if (data.clam_harvest is not null)
            MyInfo.ClamHarvest.Update(data.clam_harvest, data.clam_harvest.item);
        if (data.tidor_blitz is not null)
            MyInfo.TidorBlitz.Update(response.ts, data.tidor_blitz);
        // Asks for more than the first test: a pass without free has updated the two products
        // above but leaves MissionPass alone. The ?. also covers a reply with no pass at all.
        if (data.ocean_pass?.free is not null)
            MyInfo.MissionPass.Update(data.ocean_pass);
    }

    public void Do(PiggyBankResponse response)
    {
        // The contents and the state come from one reply but go through separate overloads, so
        // leaving one out would mix old and new values.
        MyInfo.PiggyBank.Update(response.data);
        MyInfo.PiggyBank.Update(response.state);
    }

    public void Do(VersionResponse response) => MyInfo.UpdateInfo.Update(response.latest, response.min);
}
