/*
 * Checks how server replies change the player's state, without sending anything. Each test reads
 * JSON into a response type with `Reply`, passes it to the matching `Do` overload of the HTTP
 * handler and looks at `MyInfo`. Replies are partial, so much of the checking is about what must
 * stay as it was when a field or record is missing.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Contract;

/// <summary>Replies as the server writes them, and what the player's state makes of them.</summary>
public class HandlerTests : NetworkTest
{
    static HTTPHandler Handler => NetworkSystem.HTTPHandler;

    static T Reply<T>(string json) where T : ClientResponse => Wire.Read<T>(json);

    [Fact]
    public void Replies_become_the_players_state()
    {
        // The level sits in a record of its own under `user`. This reply has no VIP points, so the
        // 40 expected below can come only from the profile reply.
        Handler.Do(Reply<UserCoreResponse>("""{"user":{"coin":5,"pearl":6,"ticket":7,"spins":8,"vip_class":2,"level":{"current":9,"xp":1}}}"""));
        Handler.Do(Reply<GetAssetFileResponse>("""{"data":{"asset_file":"12"}}"""));
        Handler.Do(Reply<ServerInfoResponse>("""{"data":{"tz":"+02:00"}}"""));
        Handler.Do(Reply<SeaMineResponse>("""{"data":{"sea":3,"capa":10}}"""));
        Handler.Do(Reply<PiggyBankResponse>("""{"data":{"coin":500},"state":{"max":1}}"""));
        Handler.Do(Reply<ProfileResponse>("""{"data":{"nick":"Zoe","pic_num":4,"vip":{"vip_class":2,"xp":40}}}"""));

        Assert.Equal((5, 6, 7, 9), (MyInfo.Coin, MyInfo.Pearl, MyInfo.Ticket, MyInfo.Level));
        Assert.Equal(("12", "+02:00", 3, "Zoe"), (MyInfo.AssetBundleFileName, AppService.GetServerTimeZone(), MyInfo.Ocean.CurrentSeaID, MyInfo.Profile.Nick));
        Assert.Equal((40, 500), (MyInfo.VipClass.Xp, MyInfo.PiggyBank.Coin));
    }

    [Fact]
    public void A_mission_reply_changes_only_what_it_brings()
    {
        // There is no `free` part here: the purchase is taken over, but season 2 is not, and the
        // season stays 0.
        Handler.Do(Reply<MissionResponse>("""{"ts":10,"data":{"ocean_pass":{"season":2,"buy":{"boostpass":true}}}}"""));
        Assert.True(MyInfo.MissionPassProduct.HasPurchasedPass);
        Assert.Equal(0, MyInfo.MissionPass.Season);

        // A reply about the daily quest alone must not clear the purchase that the first reply
        // brought. The third reply has `free` as well, and with it season 2 arrives.
        Handler.Do(Reply<MissionResponse>("""{"ts":11,"data":{"daily_quest":{"step":3,"mission":"","all":1}}}"""));
        Assert.True(MyInfo.MissionPassProduct.HasPurchasedPass);
        Handler.Do(Reply<MissionResponse>("""{"ts":12,"data":{"ocean_pass":{"season":2,"free":{},"buy":{}}}}"""));
        Assert.Equal(2, MyInfo.MissionPass.Season);
    }

    [Theory]
    [InlineData("""{"vip_reset":[]}""", false)]
    [InlineData("{}", false)]
    [InlineData("""{"vip_reset":[{"point":1}]}""", true)]
    public void A_reset_is_known_by_its_rules(string reply, bool isReset)
    {
        // A missing list and an empty one both mean no reset; a single rule is enough for one.
        Handler.Do(Reply<VipResetResponse>(reply));
        Assert.Equal(isReset, MyInfo.VipClass.ConsumeIsReseted());
    }

    [Fact]
    public void The_shop_changes_the_rate_of_coins_and_not_how_it_is_shown()
    {
        // The profile gives the benefit its form and the value 1. The shop then replaces only the
        // number, so "X" stays and 1.5 follows it. The class comes as a number in one reply and as
        // text in the other, and both have to match.
        Handler.Do(Reply<ProfileResponse>("""{"data":{"vip":{"vip_class":1},"vip_benefit":[{"vip_class":1,"coin_packages":1}]}}"""));
        Handler.Do(Reply<ShopResponse>("""{"vip":{"vip_class":"1","bonus_rate":1.5}}"""));
        Assert.Equal("X1.5", MyInfo.VipClass.GetVipBenefitTableItemInfo(VipBenefitTableItemType.CoinPackages).ToString());
    }

    /// <summary>A reply that lacks its record must not cost the player anything.</summary>
    [Fact]
    public void Missing_records_change_nothing()
    {
        // Fills the state first, so that a value lost below would show.
        Replies_become_the_players_state();
        // Reflection finds the `Do` overloads, so a new one is covered without a change here. Its
        // response type needs a constructor without parameters, and it may take one more argument
        // at most, which must accept a string. An exception inside a handler fails the test
        // through `Invoke`.
        foreach (var method in typeof(HTTPHandler).GetMethods().Where(method => method.Name == "Do"))
        {
            object reply = Activator.CreateInstance(method.GetParameters()[0].ParameterType)!;
            method.Invoke(Handler, method.GetParameters().Length == 1 ? [reply] : [reply, "default"]);
        }
        Assert.Equal((5, 6, 7, 9), (MyInfo.Coin, MyInfo.Pearl, MyInfo.Ticket, MyInfo.Level));
        Assert.Equal(("12", 3, "Zoe"), (MyInfo.AssetBundleFileName, MyInfo.Ocean.CurrentSeaID, MyInfo.Profile.Nick));
        Assert.Equal((40, 500), (MyInfo.VipClass.Xp, MyInfo.PiggyBank.Coin));
    }
}
