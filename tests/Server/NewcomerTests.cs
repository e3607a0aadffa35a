/*
 * Tests what the server gives a player on the first visits: an empty purse, the start bonus, a
 * first spin that wins, machines that open level by level, and popups handed out one a day. Most
 * tests set the Newcomer option to null, so that the player begins with nothing and the bonus can
 * be told from coins given for testing. Time passes only where a test moves server.Time.
 */
namespace Pelmora.Server.Tests;

using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Players;
using SlotGame.Machine;

public sealed class NewcomerTests
{
    [Fact]
    public void ANewcomerHasNothingAndGetsHisStartBonusWhateverIsClosed()
    {
        using TestServer server = new();
        // Welcome back is switched off to show that the start bonus doesn't depend on it.
        server.Restart(options => options with { Newcomer = null, Features = new() { WelcomeBack = false } });
        TestPlayer player = server.LogIn();
        Assert.Equal((0, 0), (player.Coins, player.Ask<UserCoreResponse>("user_core").user!.spins));
        Assert.Empty(player.Ask<GetSettingResponse>("user_get").keys!);
        Assert.Equal(Welcome.Coins, player.Ask<StartBonusResponse>("start_bonus_claim").data!.coin);

        // The id of the teaching machine comes as text. It must be open from level 1 and must not
        // be a portrait one.
        MachineSheet taughtOn = MachineSheets.Find(int.Parse(player.Ask<TutorialSlotResponse>("tutorial_slot").data!.slotid!))!;
        Assert.Equal((1, false), (taughtOn.UnlockLevel, taughtOn.Portrait));
    }

    [Fact]
    public void TheFirstSpinOfAllWins()
    {
        using TestServer server = new();
        server.Restart(options => options with { Newcomer = null });
        TestPlayer player = server.LogIn();
        player.Ask<StartBonusResponse>("start_bonus_claim");
        // The first spin earns four times its bet through a single pay. The second must show other
        // symbols, as only the first is arranged.
        SpinData first = player.Spin(Welcome.Machine).data!, second = player.Spin(Welcome.Machine).data!;
        Assert.Equal((4 * first.bet, 1), (first.earn, first.pays!.Length));
        Assert.NotEqual(first.syms!, second.syms!);
    }

    /// <summary>Else his coins would make him somebody who has long been greeted.</summary>
    [Fact]
    public void WhoeverLeftBeforeTheGreetingIsGreetedAndNotWelcomedBack()
    {
        using TestServer server = new();
        server.Restart(options => options with { Newcomer = null });
        TestPlayer player = server.LogIn();
        // Three claims, and their order is the test: one on arrival, one ten days later that gives
        // nothing because the start bonus is still unclaimed, and one ten days after that bonus,
        // which pays.
        player.Ask<WelcomeBackClaimResponse>("welcome_back_claim");
        server.Time = server.Time.AddDays(10);
        Assert.Empty(player.Ask<WelcomeBackClaimResponse>("welcome_back_claim").type!);
        Assert.Equal(Welcome.Coins, player.Ask<StartBonusResponse>("start_bonus_claim").data!.coin);
        server.Time = server.Time.AddDays(10);
        Assert.NotEmpty(player.Ask<WelcomeBackClaimResponse>("welcome_back_claim").type!);
    }

    [Fact]
    public void EveryLevelUpToTheLastMachineOpensOne()
    {
        // Leaves out the machines open from the start. The rest must be 2, 3, 4 and so on: 2, 3, 5
        // would have a gap and 2, 3, 3 a level that opens two.
        int[] levels = [.. MachineSheets.All.Select(sheet => sheet.UnlockLevel).Where(level => level > 1).Order()];
        Assert.Equal(Enumerable.Range(2, levels.Length), levels);
    }

    [Fact]
    public void OneThingPopsUpAtTheFirstVisitOfADayAndEveryKindHasItsTurn()
    {
        using TestServer server = new();
        server.Restart(options => options with { RationsHeadlines = true });
        TestPlayer player = server.LogIn();
        server.Change(player, state => Progress.Raise(state, 20));
        // On the day of arrival nothing pops up.
        Assert.Empty(Visit(player));
        HashSet<string> week = [];
        for (int day = 0; day < 7; day++)
        {
            server.Time = server.Time.AddDays(1);
            string[] first = Visit(player);
            // At most one popup on the first visit of a day and none on the second. Seven days
            // have to bring all five kinds, so two days may stay empty or repeat one.
            Assert.InRange(first.Length, 0, 1);
            Assert.Empty(Visit(player));
            week.UnionWith(first);
        }
        Assert.Equal(["coupon", "event", "notice", "offer", "sale"], week.Order());
    }

    /// <summary>What would pop up in the lobby.</summary>
    static string[] Visit(TestPlayer player)
    {
        // Has to be a constant, as the pattern below compares with it.
        const int Lobby = (int)Data.Store.NoticeTable.Place.Lobby;
        // Makes the lobby's requests in turn and returns one word for each popup they would show.
        // The calls count as a visit, so asking twice on one day gives different results.
        player.Ask<WelcomeBackClaimResponse>("welcome_back_claim");
        return
        [
            .. player.Ask<CouponResponse>("coupon").data!.Select(_ => "coupon"),
            .. player.Ask<OfferResponse>("offer", new() { ["trigger"] = "slot_lobby" }).offer!.Where(offer => offer.is_popup_visible).Select(_ => "offer"),
            .. player.Ask<AdminNoticeResponse>("notice").data!.Where(notice => notice is { is_popup_visible: true, pos: Lobby }).Select(_ => "notice"),
            .. player.Ask<AdminEventResponse>("event").data!.Where(news => news.is_popup_visible).Select(_ => "event"),
            .. player.Ask<ShopResponse>("shop").sale!.is_popup_visible ? ["sale"] : Array.Empty<string>(),
        ];
    }
}
