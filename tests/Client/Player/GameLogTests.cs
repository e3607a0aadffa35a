/*
 * Pins the exact text of the analytics events that KeltroGameLog sends. The constructor makes this
 * class the receiver and gives the player fixed values; SendEvent then writes an event into Story
 * as its name and its key=value pairs, which a test takes and compares, order included.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Lobby;
using Keltro.User;
using orvane.Client;

public class GameLogTests : PlayerTest, IAttribution
{
    public GameLogTests()
    {
        Attribution.Current = this;
        MyInfo.ID = "77";
        MyInfo.Coin = 900;
        MyInfo.Level = 8;
        MyInfo.Position = MyInfo.POSITION_LOBBY_SLOT;
        MyInfo.VipClass.Update(3, 40);
    }

    /// <summary>
    /// A percent sign is dropped, so 25% is sent as 25, and text without a number becomes 0.
    /// </summary>
    [Theory]
    [InlineData("25%", 25)]
    [InlineData("a lot", 0)]
    [InlineData("", 0)]
    public void TheBonusOfAnOfferIsSentAsANumber(string bonus, int sent)
    {
        KeltroGameLog.Quenlo.PopupOffer("bigwin", 5, bonus, "pack");
        Assert.Equal(
            $"button_offer_popup uid=77, pack_type=bigwin, pack_id=5, pack_bonus={sent}, product_id=pack, " +
            "position=2, slotnm=lobby, vip_point=40, vip_level=3",
            Story.Take());
    }

    [Fact]
    public void KeysComeInTheirOrder()
    {
        QuenloLog log = KeltroGameLog.Quenlo;
        log.SystemOption();
        Assert.Equal("system_option uid=77, option_type=-1, option_value=0, position=2, slotnm=lobby", Story.Take());
        log.NoticeButton(1, 6, (int)TargetToMove.Shop, 1020);
        Assert.Equal("popup_notice_button uid=77, button_type=1, level=8, coin_af=900, vip_level=3, position=10, slotnm=, popupID=6", Story.Take());
        KeltroGameLog.Attribution.PurchaseFirst(4.99, "USD");
        Assert.Equal("attribution_purchase_first uid=77, purchase_first=1, amount=4.99, currency=USD", Story.Take());
        // With an empty ID the banner event sends an empty uid, while account_join sends 0.
        MyInfo.ID = "";
        log.RollingBannerClick(LobbyRollingBannerType.Slot);
        Assert.Equal("button_rolling_touch uid=, level=8, location=Slot, vip_level_bf=3, coin_af=900, slotnm=, slotid=1020", Story.Take());
        log.AccountJoin();
        Assert.Equal("account_join uid=0", Story.Take());
    }

    void IAttribution.SendEvent(string name, IReadOnlyDictionary<string, object> attributes)
    {
        // Events without a uid are left out of Story. Invariant formatting keeps 4.99 from
        // becoming 4,99 on a machine with another culture.
        if (attributes.ContainsKey("uid"))
            Story.Add($"{name} {string.Join(", ", attributes.Select(item => FormattableString.Invariant($"{item.Key}={item.Value}")))}");
    }
}
