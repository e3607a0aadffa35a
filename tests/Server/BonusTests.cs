/*
 * Checks the gifts for coming back: daily bonus, welcome gifts, chests, free coins, films and the
 * Top Dollar game. Where a test needs a certain state it sets it through server.Change, then moves
 * server.Time forward, sends the requests a client would send and compares the replies with the
 * player's coins before and after. Repeating a request at once shows that it doesn't pay twice.
 * One test feeds the replies to the client's own classes, whose static state it replaces first,
 * and the one about the best play needs only the odds.
 */
namespace Pelmora.Server.Tests;

using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Bonuses;

/// <summary>What is given for coming back: each once, when it is due, and as much as the reply tells.</summary>
public class BonusTests
{
    [Fact]
    public void TheDailyBonusGrowsWithDaysInARow()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        server.Change(player, state =>
        {
            // Each line feeds one part of the checks below: the level allows pickaxes as gifts,
            // the VIP points add 30 percent, and the 36 in stock go with a fish bonus of 36,000.
            state.Level = DailyMissionTable.UnlockLevel;
            state.VipPoints = 200;
            state.Seas.Stock.Change(1, 36);
        });
        (int DaysLater, int Row, long Streak, string Gift)[] table =
        [
            (0, 1, 100_000, "s_pickaxe"), (1, 2, 200_000, "s_pickaxe"), (1, 3, 300_000, "golden"), (2, 1, 100_000, "s_pickaxe"),
            (1, 2, 200_000, "s_pickaxe"), (1, 3, 300_000, "golden"), (1, 4, 400_000, "s_pickaxe"), (1, 5, 500_000, "s_pickaxe"),
            (1, 6, 600_000, "golden"), (1, 7, 700_000, "s_pickaxe"), (1, 8, 700_000, "s_pickaxe"),
        ];
        foreach ((int daysLater, int row, long streak, string gift) in table)
        {
            // First row: 600,000 + 100,000 + 36,000 = 736,000, of which 30 percent are 220,800, so
            // 956,800 coins in all. The fourth row skips a day and falls back to 1, and the eighth
            // day in a row pays the same 700,000 as the seventh.
            server.Time += TimeSpan.FromDays(daysLater);
            long coins = player.Coins;
            DailyBonusClaimResponse bonus = player.Ask<DailyBonusClaimResponse>("daily_bonus_claim");
            Assert.Equal((600_000, row, streak, 36_000), (bonus.daily_bonus, bonus.streak_day, bonus.streak_bonus, bonus.fish_bonus));
            Assert.Equal((636_000 + streak) * 3 / 10, bonus.vip_bonus);
            Assert.Equal(gift, Assert.Single(bonus.reward!).rwd);
            Assert.Equal(coins + 636_000 + streak + bonus.vip_bonus, player.Coins);
            Assert.Equal("This isn't ready yet.", player.Ask<DailyBonusClaimResponse>("daily_bonus_claim").error);
        }
    }

    [Fact]
    public void ThereIsNoPickaxeBeforeTheClams()
    {
        using TestServer server = new();
        // The level is left as it starts, and the first day, which gives s_pickaxe at the unlock
        // level, gives golden instead.
        TestPlayer player = server.LogIn();
        Assert.Equal("golden", Assert.Single(player.Ask<DailyBonusClaimResponse>("daily_bonus_claim").reward!).rwd);
    }

    [Fact]
    public void WhoeverComesBackIsWelcomed()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        (int Days, int[] Types)[] table = [(0, []), (2, []), (3, [1]), (13, [1, 4]), (100, [1, 5, 6])];
        // Two days away bring nothing, three bring the first gift. For an empty list
        // FirstOrDefault is 0, so the coins must stay as they are.
        foreach ((int days, int[] types) in table)
        {
            server.Time += TimeSpan.FromDays(days);
            long coins = player.Coins;
            WelcomeBackClaimResponse gifts = player.Ask<WelcomeBackClaimResponse>("welcome_back_claim");
            Assert.Equal(types, gifts.type!);
            Assert.Equal(coins + gifts.value!.FirstOrDefault(), player.Coins);
            Assert.Empty(player.Ask<WelcomeBackClaimResponse>("welcome_back_claim").type!);
        }

        // The start bonus is refused while there are coins, and it comes only once: the second
        // time at 0 it is refused too.
        Assert.Equal("There is nothing to collect here.", player.Ask<StartBonusResponse>("start_bonus_claim").error);
        server.Change(player, state => state.Coins = 0);
        Assert.Equal(WelcomeBackTable.StartBonus, player.Ask<StartBonusResponse>("start_bonus_claim").data!.coin);
        Assert.Equal(WelcomeBackTable.StartBonus, player.Coins);
        server.Change(player, state => state.Coins = 0);
        Assert.Equal("There is nothing to collect here.", player.Ask<StartBonusResponse>("start_bonus_claim").error);
    }

    [Fact]
    public void GoldChestsLeadToAnEpicOne()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        server.Change(player, state => state.Bonuses.GoldKeys = 1);
        GoldenRewardResponse open(int ads = 0) => player.Ask<GoldenRewardResponse>("golden_reward", new() { ["ads"] = ads });
        Assert.Equal("This isn't ready yet.", player.Ask<ObsidianRewardResponse>("obsidian_reward").error);

        long coins = player.Coins;
        GoldenRewardData free = open().data!, key = open().data!;
        // The free opening goes first and leaves the key at 1; the next one spends it, and ads
        // turns to 1.
        Assert.Equal((1, 0, 0, 1), (free.key, free.ads, key.key, key.ads));
        Assert.Equal(server.Time.ToUnixTimeSeconds() + ChestTable.GoldPause, key.free_ts);
        Assert.Equal(coins + free.bonus_coin + key.bonus_coin, player.Coins);
        Assert.True(free.fish > 0);
        // Neither a free opening nor a key is left, so only ads open more: three times, with ads
        // at 0 after the last.
        Assert.Equal("This isn't ready yet.", open().error);
        Assert.Equal([1, 1, 0], Enumerable.Range(0, 3).Select(_ => open(ads: 1).data!.ads));
        Assert.Equal("This isn't ready yet.", open(ads: 1).error);

        // One free, one by key and three by ads make 5 gold chests, which the epic chest uses up:
        // its reply tells 0.
        Assert.Equal(5, player.Ask<RewardsCenterResponse>("reward_center").data!.epic_chest!.gold_chest_open_cnt);
        coins = player.Coins;
        ObsidianRewardData epic = player.Ask<ObsidianRewardResponse>("obsidian_reward").data!;
        Assert.Equal((0, true, 2.99f), (epic.gold_chest_open_cnt, epic.buy, epic.price));
        Assert.Equal(coins + epic.bonus_coin, player.Coins);
        Assert.Equal("This isn't ready yet.", player.Ask<ObsidianRewardResponse>("obsidian_reward").error);
        // A bought epic chest opens although the count of gold chests is at 0.
        Assert.Equal(1, server.Buy(player, ChestTable.EpicItem).obsidian);
        Assert.Equal(0, player.Ask<ObsidianRewardResponse>("obsidian_reward").ret);
        server.Time += TimeSpan.FromSeconds(ChestTable.GoldPause);
        Assert.Equal(0, open().ret);
    }

    [Fact]
    public void FreeCoinsComeEveryFewHours()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        (string Request, int Pause)[] table = [("free_bonus_claim", ChestTable.FreeCoinsPause), ("shop_bonus_claim", Data.Store.ShopBonusTable.Pause * 3600)];
        // The second round shows that the request refused one second early didn't start the pause
        // anew.
        foreach ((string request, int pause) in table)
            for (int time = 0; time < 2; time++)
            {
                // The free coins come inside data, the shop's at the top of the reply; both are
                // brought to one pair so that the same checks serve them.
                long coins = player.Coins;
                (long paid, FreeCoinsData next) = request == "free_bonus_claim"
                    ? player.Ask<FreeBonusClaimResponse>(request).data is { } data ? (data.coin, data.next!) : default
                    : player.Ask<ShopBonusClaimResponse>(request) is { } reply ? (reply.coin, reply.next!) : default;
                Assert.Equal(coins + paid, player.Coins);
                Assert.Equal(server.Time.ToUnixTimeSeconds() + pause, next.end_ts);
                server.Time += TimeSpan.FromSeconds(pause - 1);
                Assert.Equal("This isn't ready yet.", player.Ask<ClientResponse>(request).error);
                server.Time += TimeSpan.FromSeconds(1);
            }
    }

    [Fact]
    public void AFewFilmsADayTurnTheWheel()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // ads_claim pays what ads_next has put on the wheel, so it is refused before the first
        // film and right after each claim.
        Assert.Equal("There is nothing to collect here.", player.Ask<AdsClaimResponse>("ads_claim").error);
        for (int film = 0; film < AdsTable.FilmsPerDay; film++)
        {
            Assert.True(player.Ask<AdsCheckResponse>("ads_check").data!.avail);
            AdsNextData next = player.Ask<AdsNextResponse>("ads_next").data!;
            long coins = player.Coins;
            AdsClaimData claim = player.Ask<AdsClaimResponse>("ads_claim").data!;
            Assert.Contains(claim.reward, next.wheel!);
            Assert.Equal((film, coins + claim.reward, claim.coin), (next.dailycnt, claim.coin, player.Coins));
            Assert.Equal("There is nothing to collect here.", player.Ask<AdsClaimResponse>("ads_claim").error);
        }
        // Past the daily limit the wheel comes back empty rather than as an error, and a day later
        // it is filled again.
        Assert.Empty(player.Ask<AdsNextResponse>("ads_next").data!.wheel!);
        Assert.Equal("There is nothing to collect here.", player.Ask<AdsClaimResponse>("ads_claim").error);
        server.Time += TimeSpan.FromDays(1);
        Assert.NotEmpty(player.Ask<AdsNextResponse>("ads_next").data!.wheel!);
    }

    [Fact]
    public void ATopDollarGameIsPlayedThenTheDeluxeOneIsBought()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        TopDollarBonusResponse ask(string act) => player.Ask<TopDollarBonusResponse>("topdollar_bonus", new() { ["act"] = act });
        Assert.Equal((-1, 25), (ask("enter").mode, ask("enter").extras!.Length));
        Assert.Equal("There is nothing to choose right now.", ask("take").error);
        Assert.Equal("unknown action", ask("steal").error);
        server.Change(player, state => (state.Bonuses.EpicOpened, state.VipPoints) = (4, 1_000));

        TopDollarBonusResponse offer = ask("enter");
        Assert.Equal((0, 0), (offer.mode, offer.extras![17]));
        // The opened game is stored: entering it after the restart shows the same extras, not a
        // new deal.
        server.Restart();
        Assert.Equal(offer.extras, ask("enter").extras!);

        // The open game still counts, or a player who lost the connection could not come back to it.
        Assert.Equal(4, player.Ask<RewardsCenterResponse>("reward_center").data!.topdollar!.epic_chest_open_cnt);
        // Entering deals offer 0 and four tries lead to offer 4, after which only taking is left.
        // extras[17] counts the offers, and extras[16] holds the worth in coins: dollars times
        // extras[24].
        for (int offers = 1; offers < 5; offers++)
        {
            offer = ask("try");
            Assert.Equal(offers, offer.extras![17]);
            Assert.Equal(DollarsOf(offer) * offer.extras[24], offer.extras[16]);
            // Places 12 to 15 hold the hand, where 0 is skipped as no card; the others must come
            // from the twelve places in front.
            Assert.All(offer.extras[12..16].Where(card => card > 0), card => Assert.Contains(card, offer.extras[..12]));
        }
        Assert.Equal("There is nothing to choose right now.", ask("try").error);
        long coins = player.Coins;
        TopDollarBonusResponse taken = ask("take");
        // With 1,000 VIP points half as much again is paid, cut down to whole coins: 1,001 would
        // bring 1,501.
        Assert.Equal(offer.extras![16] * 3 / 2, taken.reward);
        Assert.Equal((coins + taken.reward, taken.coin), (player.Coins, player.Coins));

        // After the free game the same request offers the deluxe one as mode 1. It can be seen but
        // not taken until it is bought, and the purchase doesn't deal anew: the extras stay the
        // same.
        TopDollarBonusResponse deluxe = ask("enter");
        Assert.Equal((1, "topdollar.deluxe"), (deluxe.mode, deluxe.deluxe!.itemid));
        Assert.Equal("There is nothing to choose right now.", ask("take").error);
        Assert.Equal(0, server.Buy(player, deluxe.deluxe.itemid!).ret);
        coins = player.Coins;
        Assert.Equal(deluxe.extras, ask("enter").extras!);
        taken = ask("take");
        Assert.Equal((1, coins + taken.reward), (taken.mode, player.Coins));
        Assert.InRange(taken.extras![16] / taken.extras[24], 1, deluxe.deluxe.max);
        Assert.Equal(-1, ask("enter").mode);
    }

    [Fact]
    public void ADeluxeGameThatIsDeclinedIsGone()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // Six epic chests are enough for two games; the test below sets three and gets one.
        server.Change(player, state => state.Bonuses.EpicOpened = 6);
        int enter(TestPlayer player) => player.Ask<TopDollarBonusResponse>("topdollar_bonus", new() { ["act"] = "enter" }).mode;
        enter(player);
        player.Ask<TopDollarBonusResponse>("topdollar_bonus", new() { ["act"] = "take" });
        // The tuple is read from left to right: the first enter shows the deluxe offer, the second
        // declines it by asking again and opens the next ordinary game.
        Assert.Equal((1, 0), (enter(player), enter(player)));
        player.Ask<TopDollarBonusResponse>("topdollar_bonus", new() { ["act"] = "take" });
        // A client that has started anew knows of no offer, and would play the game unpaid.
        Assert.Equal(-1, enter(server.LogIn()));
    }

    /// <summary>The game closes when the answer to its result is lost, and the player looks at the rewards again.</summary>
    [Fact]
    public void NoUnpaidGameFollowsALostResult()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        server.Change(player, state => state.Bonuses.EpicOpened = 3);
        TopDollarBonusResponse ask(string act) => player.Ask<TopDollarBonusResponse>("topdollar_bonus", new() { ["act"] = act });
        Assert.Equal(0, ask("enter").mode);
        ask("take");
        // Looking at the rewards drops the unpaid deluxe offer, so the next enter finds no game.
        Assert.Equal(0, player.Ask<RewardsCenterResponse>("reward_center").data!.topdollar!.epic_chest_open_cnt);
        Assert.Equal(-1, ask("enter").mode);
        Assert.Equal(0, server.Buy(player, "topdollar.deluxe").ret);
        // A deluxe game that is paid for isn't dropped by the same request.
        player.Ask<RewardsCenterResponse>("reward_center");
        Assert.Equal(1, ask("enter").mode);
        Assert.True(ask("take").reward > 0);
    }

    [Fact]
    public void TheHintOfTheBestPlayIsGoodAdvice()
    {
        TopDollarOdds odds = TopDollarOdds.Of(isDeluxe: false);
        // With no offer left even 2 is the best play; with one more to come it is better to go on.
        Assert.True(odds.IsBest(2, 0));
        Assert.False(odds.IsBest(2, 1));
        Assert.Equal([true, true, true, true], Enumerable.Range(1, 4).Select(left => odds.IsBest(odds.Highest, left)));
        // The longer the game, the higher the hopes.
        long lowest(int left) => Enumerable.Range(1, 10_000).First(value => odds.IsBest(value, left));
        // lowest gives the smallest value worth taking with that many offers left; First throws if
        // there is none up to 10,000.
        Assert.True(lowest(1) < lowest(2) && lowest(2) < lowest(3) && lowest(3) < lowest(4));
    }

    [Fact]
    public void TheClientCountsWhatCanBeCollected()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // Two keys and the free opening give 3 gold chests; 6 gold openings make one epic chest
        // and 4 epic openings one Top Dollar game.
        server.Change(player, state => (state.Bonuses.GoldKeys, state.Bonuses.GoldOpened, state.Bonuses.EpicOpened) = (2, 6, 4));
        using HeadlessHost host = new();
        // The client counts by its own clock, which has to show the server's time or the remaining
        // seconds come out wrong.
        GlobalTime.Instance.SetTimeStamp(server.Time.ToUnixTimeSeconds());
        (MyInfo.RewardsCenter, MyInfo.CasinoBonus, MyInfo.Booster) = (new MyRewardsCenter(), new MyCasinoBonus(), new MyBooster());
        new HTTPHandler().Do(player.Ask<RewardsCenterResponse>("reward_center"));
        new HTTPHandler().Do(player.Ask<CasinoBonusResponse>("casino_bonus"));
        MyRewardsCenter center = MyInfo.RewardsCenter;
        Assert.Equal((3, 1, 1, 1), (center.GoldChestCount, center.EpicChestCount, center.TopDollarBonusCount, center.FreeCoinsCount));
        Assert.True(MyInfo.CasinoBonus.ConsumeDailyBonusReady());

        player.Ask<DailyBonusClaimResponse>("daily_bonus_claim");
        new HTTPHandler().Do(player.Ask<CasinoBonusResponse>("casino_bonus"));
        Assert.False(MyInfo.CasinoBonus.ConsumeDailyBonusReady());
        Assert.InRange(MyInfo.CasinoBonus.DailyBonusRemainingSec, 1, 86_400);
        server.Time += TimeSpan.FromDays(7);
        // This reply isn't handed to the client. It restarts the count of days, so the pushes
        // below are for 7 days away, not 14.
        player.Ask<WelcomeBackClaimResponse>("welcome_back_claim");
        server.Time += TimeSpan.FromDays(7);
        new HTTPHandler().Do(player.Ask<WelcomeBackClaimResponse>("welcome_back_claim"));
        Assert.Equal("coin:3000000 golden:1", string.Join(' ', MyInfo.CasinoBonus.ConsumeWelcomeBackPushes()));
    }

    /// <summary>
    /// Adds up the hand in dollars: a Pick card counts extras[18], a Wheel card counts nothing
    /// itself but multiplies the sum by extras[21]. If those are 50 and 3, a hand of 100 and both
    /// cards gives (100 + 50) * 3 = 450. A second Wheel wouldn't multiply again.
    /// </summary>
    static long DollarsOf(TopDollarBonusResponse offer)
    {
        long[] extras = offer.extras!, hand = extras[12..16];
        long sum = hand.Sum(card => card == TopDollarTable.Pick ? extras[18] : card == TopDollarTable.Wheel ? 0 : card);
        return hand.Contains(TopDollarTable.Wheel) ? sum * extras[21] : sum;
    }
}
