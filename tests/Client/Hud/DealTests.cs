/*
 * Checks what a press on the deal button does to the player's current offer when the server
 * answers and when it refuses.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.UI;
using Keltro.User;
using Pelmora.Server;

public sealed class DealTests : OnlineTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_deal_stays_with_the_player_when_the_server_refuses_to_tell(bool isRefused)
    {
        LogIn();
        MyInfo.Deal.Update(new OfferData { offer_id = 7, type = "event", end_ts = Nibo.GlobalTime.Instance.GetTimeStamp() + 600 });
        if (isRefused)
            Server.Faults.Add(new Fault(FaultKind.Refuse, "deal"));
        TopUI bar = HudTest.Make<TopUI>(made => made.infoRoot = HudTest.MakeRow(made));
        // While the bar takes no input, a press must leave the deal alone in both cases.
        bar.Interactable = false;
        bar.OnDealClick();
        Host.Run(1);
        Assert.True(MyInfo.Deal.HasDeal);

        bar.Interactable = true;
        bar.OnDealClick();
        Host.Run(1);
        // Reading the errors makes the refusal's log entries expected; otherwise the test would
        // fail at its end.
        TakeErrors();
        Assert.Equal(isRefused, MyInfo.Deal.CurrentInfo?.OfferID == 7);
    }
}
