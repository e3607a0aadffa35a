/*
 * Takes a guest through the yearly VIP reset, from the December announcement to the turn of the
 * year at a machine. Prepare seeds the points, and Run moves the date twice: to 3 December, then
 * to the reset time that the client holds. After the reset the machine must be paused, and class
 * and points must match the carried-over values.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using Pelmora.Server.Players;

/// <summary>A black diamond hears of the reset in December, and is at a machine when it comes.</summary>
sealed class VipYearJourney(Traveller player) : Shopper(player)
{
    const int AnyMachine = 1012;

    public override void Prepare(Player newcomer)
    {
        // Later checks hang on this number: it has to give black_diamond, and a tenth of it is the
        // head start of 25,000.
        newcomer.VipPoints = 250_000;
        newcomer.Store.VipYear.Year = Beginning.Year;
    }

    public override void Run()
    {
        Now = new DateTimeOffset(Beginning.Year, 12, 3, 18, 0, 0, TimeSpan.Zero);
        Player.Press("PLAY AS GUEST", LoadingTime);
        VipResetKickOffPopup news = See<VipResetKickOffPopup>("kick-off");
        // The years are literal while the date follows Beginning.Year, so keep the two in step.
        Player.Check("the first rule", "10% of the total VIP Points received from JAN 2026 to NOV 2026", news.middleContentText.Content.Split('\n')[0]);
        Leave(news);
        AwaitLobby();
        Player.Press("the VIP emblem", SceneObject.FindFirst<VipIconDisplay>()!.GetComponentInChildren<Button>()!, Soon);
        VipBenefitPopup benefits = See<VipBenefitPopup>("benefits of the highest class");
        Player.Check("the highlighted class", "black_diamond", benefits.highlightVisibleToggle.ActiveObject?.Name);
        Player.Press("the page before", benefits.pageViews[0].prevButton!, Soon);
        Player.Check("the highlight on another page", null, benefits.highlightVisibleToggle.ActiveObject);
        Leave(benefits);

        Enter(AnyMachine);
        Now = DateTimeOffset.FromUnixTimeSeconds(MyInfo.VipClass.ResetTimeStamp);
        // Now already stands at the reset, but this clock starts three seconds short of it, so the
        // moment passes while the player is at the machine.
        GlobalTime.Instance.SetTimeStamp(Now.ToUnixTimeSeconds() - 3);
        See<VipResetNoticePopup>("new year");
        Player.Check("the machine rests", true, Machine.IsPause());
        Player.Press("TAKE A LOOK", Soon);
        VipResetDetailPopup detail = See<VipResetDetailPopup>("carried over");
        Player.Check("the head start", "25,000", detail.vipResetDetailItems[2].valueText.Content);
        // The L matters: a tuple holding an int is another type and would not equal one holding a
        // long.
        Player.Check("class and points", (VipClassType.purple_diamond, 75_000L), (MyInfo.VipClass.Type, MyInfo.VipClass.Xp));
        Leave(detail);
        AwaitMachine();
    }
}
