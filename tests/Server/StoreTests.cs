/*
 * Runs the store over its real requests: each test opens a server of its own, logs a player in,
 * and compares the replies with the coins the player then has. A purchase takes three steps, which
 * StorePlayer's Buy joins: the store beyond the game issues a signed receipt, the player redeems
 * it, and the payment is confirmed so that the item can be sold again. Tests that need a rare
 * state write it into the player's file through Change, which restarts the server. Tests about
 * sales, offers and periods move server.Time instead of waiting, so the order of their steps
 * matters.
 */
namespace Pelmora.Server.Tests;

using System.Text.Json.Nodes;
using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Nibo;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;

/// <summary>The shop and whatever else sells or gives, with money to the coin.</summary>
public class StoreTests
{
    /// <summary>
    /// Brings 4,650,000 coins in the lowest class without sale or coupon, the figure from which
    /// many expectations below are reckoned.
    /// </summary>
    const string Small = "shop.coins.2";

    /// <summary>
    /// Redeems one payment three times. The same request id gets the same reply again, even though
    /// nothing more is credited; a new id after a restart gets error 1022 and no coins, so the used
    /// payment must have outlived the restart.
    /// </summary>
    [Fact]
    public void APaymentIsGoodForOnePackage()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        // Taken before the first purchase, so that the later comparison shows one credit for three
        // requests.
        long coins = player.Coins;
        ReceiptReply payment = server.Pay(Small);
        PurchaseResponse bought = player.Redeem(Small, payment, "one");
        Assert.Equal((4_650_000, 60, 1, 1), (bought.coin, bought.vip_point, bought.cnt, bought.vip_class));
        Assert.Equal(4_650_000, player.Redeem(Small, payment, "one").coin);
        server.Restart();
        PurchaseResponse again = player.Redeem(Small, payment, "two");
        Assert.Equal(("1022", 0, 1), (again.error, again.coin, again.vip_class));
        Assert.Equal(coins + 4_650_000, player.Coins);
        // Until this is done the store won't sell the same item again, and the last purchase of
        // this test needs it.
        server.Confirm(payment);

        // The count is 2 and not 4, so the two repeated requests above weren't counted as
        // purchases. The jump from class 1 to class 4 shows in the next purchase, where the small
        // package brings 4,650,000 × 1.8 = 8,370,000.
        PurchaseResponse great = server.Buy(player, "shop.coins.100");
        Assert.Equal((1_001_300_000, 2, 4), (great.coin, great.cnt, great.vip_class));
        Assert.Equal((3, 3), (great.golden, great.obsidian));
        Assert.Equal((long)(4_650_000 * 1.8m), server.Buy(player, Small).coin);
    }

    /// <summary>
    /// Goes through payments that are empty, altered, made by another account or meant for another
    /// item, and then through requests for things that aren't open. None may credit a coin or raise
    /// the count of logged errors.
    /// </summary>
    [Fact]
    public void WhatIsNotPaidForIsRefused()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        // The second account has to exist, as its payment is tried by the first player below.
        server.LogIn("other");
        ReceiptReply mine = server.Pay(Small), foreign = server.Pay(Small, "other");
        // The receipt names the dearer package but keeps the signature made for the cheap one, so
        // only a check of the signature against the text finds it out.
        ReceiptReply dearer = new() { receipt = mine.receipt.Replace(Small, "shop.coins.100"), signature = mine.signature, order_id = mine.order_id };
        (string Item, ReceiptReply Payment, string Error)[] table =
        [
            (Small, new ReceiptReply(), "This payment could not be confirmed."),
            (Small, new ReceiptReply { receipt = mine.receipt, order_id = mine.order_id, signature = "guessed" }, "This payment could not be confirmed."),
            (Small, new ReceiptReply { receipt = mine.receipt, order_id = "other", signature = mine.signature }, "This payment could not be confirmed."),
            (Small, foreign, "This payment could not be confirmed."),
            ("shop.coins.100", mine, "This payment could not be confirmed."),
            ("shop.coins.100", dearer, "This payment could not be confirmed."),
            ("offer.starter", server.Pay("offer.starter"), "This payment could not be confirmed."),
            (PiggyTable.SaleItem, server.Pay(PiggyTable.SaleItem), "This payment could not be confirmed."),
            ("missionpass.l2", server.Pay("nothing"), "This payment could not be confirmed."),
        ];
        // Both figures are taken after the payments are made and before the first refusal, and
        // compared once after the last.
        long coins = player.Coins;
        int errors = Log.ErrorCount;
        // The item is part of both tuples so that a failure names the row it comes from.
        foreach ((string item, ReceiptReply payment, string error) in table)
            Assert.Equal((item, error), (item, player.Redeem(item, payment).error));
        (string Request, string Key, object Value, string Error)[] requests =
        [
            ("offer", "trigger", "", "bad request"),
            ("offer", "trigger", "birthday", "bad request"),
            ("offer_buy", "offer_id", 99, "This isn't for sale right now."),
            ("coupon_claim", "coupon_id", 1, "There is nothing to collect here."),
            ("inbox_claim", "id", 99, "There is nothing to collect here."),
            ("fan_page_reward", "link_key", "guessed", "LinkIdInvalid"),
            ("fan_page_reward", "link_key", "opening-night", "LinkIdInvalid"),
        ];
        // Only the beginning of the message is compared, so a reply may add details after it.
        foreach ((string request, string key, object value, string error) in requests)
            Assert.StartsWith(error, player.Ask<ClientResponse>(request, new() { [key] = value }).error);
        Assert.Equal((coins, errors), (player.Coins, Log.ErrorCount));
        // The refused attempts haven't used up the genuine payment: it still brings its full
        // amount.
        Assert.Equal(4_650_000, player.Redeem(Small, mine).coin);
    }

    /// <summary>Every item of the catalogue has a price and a counter that knows it.</summary>
    [Fact]
    public void EverythingThatTheStoreListsCanBeBought()
    {
        using TestServer server = Open();
        // Everything has to be on sale before the buying begins, so the steps below open the
        // offers and fill the piggy bank first.
        TestPlayer player = server.LogIn();
        CatalogueItem[] items = server.Backend<CatalogueReply>(BackendRoutes.Catalogue, new BackendCall()).items;
        Assert.Equal(items.Length, items.DistinctBy(item => item.id).Count());
        Assert.All(items, item => Assert.InRange(item.price, 99, 9_999));
        // Offers begin at a moment in the game, so each distinct moment is reported once. The
        // empty moment is left out, as the server answers it with "bad request". A win of 100
        // times the bet is more than the 70 that suffices for the big win offer in other tests.
        foreach (string moment in OfferTable.All.Select(row => row.Moment).Where(moment => moment != "").Distinct())
            player.Ask<OfferResponse>("offer", new() { ["trigger"] = moment, ["win_mul"] = 100 });
        player.Ask<ShopResponse>("shop");
        // A full bank with the present as its time of filling puts the sale item on offer.
        server.Change(player, state => (state.Store.Saved, state.Store.PiggyFullAt) = (PiggyTable.Full, server.Time.ToUnixTimeSeconds()));

        // Sums up what the replies promise; the balance at the end must have grown by exactly
        // that.
        long coins = player.Coins, paid = 0;
        List<string> refused = [];
        // True sorts above false, so descending order puts the sale item first, while the bank is
        // still full. The sort is stable and leaves the others in catalogue order.
        foreach (CatalogueItem item in items.OrderByDescending(item => item.id == PiggyTable.SaleItem))
        {
            PurchaseResponse reply = server.Buy(player, item.id);
            paid += reply.coin;
            // Refusals are gathered instead of failing at once, so that the end can judge which
            // items they were.
            if (reply.ret != 0)
                refused.Add(item.id);
        }
        Assert.Equal(coins + paid, player.Coins);
        // The mission pass has its own rules about what goes with what.
        Assert.All(refused, item => Assert.StartsWith("missionpass", item));
    }

    /// <summary>
    /// Follows one package from the day before a sale into the sale, with and without a coupon. The
    /// reward depends on when the payment was made, not on when it is redeemed.
    /// </summary>
    [Fact]
    public void ASaleAndACouponMakePackagesRicher()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        // The campaign coupon is claimed with the player at level 2.
        server.Change(player, state => state.Level = 2);
        CouponData campaign = Assert.Single(player.Ask<CouponResponse>("coupon").data!);
        Assert.Equal(0, player.Ask<ClientResponse>("coupon_claim", new() { ["coupon_id"] = campaign.coupon_id }).ret);
        // A claimed campaign is no longer offered.
        Assert.Empty(player.Ask<CouponResponse>("coupon").data!);

        ShopResponse friday = player.Ask<ShopResponse>("shop");
        // The sale is announced a day ahead: its start is the beginning of the next game day, and
        // until then coin and coin_ori are equal.
        Assert.Equal((2, GameDay.Begin(GameDay.Of(server.Time.ToUnixTimeSeconds()) + 1)), (friday.sale!.sale, friday.sale.start_dt));
        Assert.Equal(friday.coin![0].coin_ori, friday.coin[0].coin);
        // Paid before the sale begins and redeemed after it, to show below that it brings the
        // plain 4,650,000 and not the doubled amount.
        ReceiptReply paidOnFriday = server.Pay(Small);
        server.Time += TimeSpan.FromDays(1);
        ShopResponse saturday = player.Ask<ShopResponse>("shop");
        ShopCouponItemData coupon = Assert.Single(saturday.coupon!);
        // The last package in the list is the small one. The sale doubles it to 9,300,000, and
        // with the coupon it comes to 13,950,000.
        Assert.Equal((4_650_000 * 2, 4_650_000 * 3), (saturday.coin![^1].coin, coupon.apply![^1].coin));

        Assert.Equal(4_650_000, player.Redeem(Small, paidOnFriday).coin);
        // Frees the small package, which is bought twice more below.
        server.Confirm(paidOnFriday);
        Assert.Equal(4_650_000 * 3, server.Buy(player, Small, coupon.index).coin);
        // The same coupon index is sent again, but the coupon is spent, so only the sale counts:
        // twice the amount instead of three times. The purchase itself isn't refused.
        Assert.Equal(4_650_000 * 2, server.Buy(player, Small, coupon.index).coin);
        Assert.Empty(player.Ask<ShopResponse>("shop").coupon!);
        // A week later there is a campaign to claim again, although the last one was used.
        server.Time += TimeSpan.FromDays(7);
        Assert.Single(player.Ask<CouponResponse>("coupon").data!);
    }

    /// <summary>The store's counter takes its time, and shows what was promised when it opened.</summary>
    [Fact]
    public void WhoOpensTheCounterInTimeGetsWhatHeHasRead()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        // The end of the announced sale is the point from which the table below measures its
        // minutes.
        DateTimeOffset end = DateTimeOffset.FromUnixTimeSeconds(player.Ask<ShopResponse>("shop").sale!.end_dt);
        // The first two coupons end together with the sale and the third practically never. Two
        // share place 1, so the server has to choose between them. A count of 9 keeps any of them
        // from running out during the test.
        server.Change(player, state => state.Store.Coupons.AddRange(
        [
            new() { Place = 0, Percent = 50, Target = CouponTable.AnyPurchase, Count = 9, Ends = end.ToUnixTimeSeconds() },
            new() { Place = 1, Percent = 100, Target = CouponTable.AnyPurchase, Count = 9, Ends = end.ToUnixTimeSeconds() },
            new() { Place = 1, Percent = 10, Target = CouponTable.AnyPurchase, Count = 9, Ends = long.MaxValue },
        ]));
        (int Minutes, int Coupon, decimal Times)[] table = [(1, -1, 2), (1, 0, 3), (1, 1, 2.2m), (11, 1, 1.1m)];
        // One minute after the end the sale still doubles: alone it gives 2, with the 50% coupon 2
        // × 1.5 = 3. At place 1 the coupon that is still running goes before the richer one that
        // has ended, so 2 × 1.1 = 2.2. After eleven minutes the sale is gone and 1.1 is left. The
        // index -1 stands for no coupon.
        foreach ((int minutes, int coupon, decimal times) in table)
        {
            // Set from the end of the sale and not added to the last time, so each row stands by
            // itself.
            server.Time = end.AddMinutes(minutes);
            Assert.Equal((minutes, coupon, 4_650_000 * times), (minutes, coupon, server.Buy(player, Small, coupon).coin));
        }
    }

    /// <summary>
    /// The bank is paid for while it is open and redeemed after the feature has been switched off.
    /// The receipt isn't refused but turned into a fixed amount of coins.
    /// </summary>
    [Fact]
    public void AReceiptThatComesTooLateIsPaidOutInCoins()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        ReceiptReply payment = server.Pay(PiggyTable.Item);
        server.Restart(options => options with { Features = options.Features with { PiggyBank = false } });
        Assert.Equal(16_650_000, player.Redeem(PiggyTable.Item, payment).coin);
    }

    /// <summary>The lobby's banner has it, without opening it again.</summary>
    [Fact]
    public void AnOfferThatWasClosedIsFoundInTheLobby()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        OfferData[] ask(string moment) => player.Ask<OfferResponse>("offer", new() { ["trigger"] = moment, ["win_mul"] = 70 }).offer!;
        // Asked before the win, to prove that the lobby doesn't open this offer itself but only
        // repeats one that was opened elsewhere.
        Assert.DoesNotContain(ask("slot_lobby"), offer => offer.type == "bigwin");
        int id = Assert.Single(ask("bigwin")).offer_id;
        OfferData found = Assert.Single(ask("slot_lobby"), offer => offer.type == "bigwin");
        // It is the same offer by its id, but the lobby mustn't let it pop up.
        Assert.Equal((id, false), (found.offer_id, found.is_popup_visible));
        server.Time += TimeSpan.FromHours(2);
        // After two hours the offer has run out, and the lobby's moment doesn't renew it.
        Assert.DoesNotContain(ask("slot_lobby"), offer => offer.type == "bigwin");
    }

    /// <summary>
    /// Follows two offers through their lives. The big win offer opens, stands, ends, rests and
    /// comes back under a new id, while the starter offer is gone for good once it has been bought.
    /// </summary>
    [Fact]
    public void OffersStandForAWhileAndRest()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        OfferData[] ask(string moment, int win = 0) => player.Ask<OfferResponse>("offer", new() { ["trigger"] = moment, ["win_mul"] = win }).offer!;
        // A win of 10 times the bet is too small to open the offer and 70 is enough.
        Assert.Empty(ask("bigwin", 10));
        OfferData great = Assert.Single(ask("bigwin", 70));
        // While the offer stands it is returned whatever the win, so even 5 brings the same id.
        Assert.Equal(great.offer_id, Assert.Single(ask("bigwin", 5)).offer_id);

        OfferData starter = ask("slot_lobby").Single(offer => offer.type == "starter");
        // Five times the coins are 400% more, as the label counts only what is added to the plain
        // amount.
        Assert.Equal((4_650_000 * 5, "400%"), (starter.coin, starter.more));
        Assert.Equal(0, player.Ask<OfferResponse>("offer_buy", new() { ["offer_id"] = starter.offer_id }).ret);
        long coins = player.Coins;
        Assert.Equal(starter.coin, server.Buy(player, starter.item_id!).coin);
        // The store beyond the game refuses a second sale before any money is taken, and the game
        // refuses the same offer below.
        Assert.Equal(BackendCodes.NotForSale, server.Pay(starter.item_id!).code);
        Assert.Equal(coins + starter.coin, player.Coins);
        Assert.Equal("This isn't for sale right now.", player.Ask<OfferResponse>("offer_buy", new() { ["offer_id"] = starter.offer_id }).error);

        server.Time += TimeSpan.FromHours(2);
        Assert.Equal(BackendCodes.NotForSale, server.Pay(great.item_id!).code);
        // The offer has ended but is still resting, so even a win that is large enough opens
        // nothing.
        Assert.Empty(ask("bigwin", 70));
        // With the two hours before, a full day has passed since the offer began, and its rest is
        // over.
        server.Time += TimeSpan.FromHours(22);
        Assert.NotEqual(great.offer_id, Assert.Single(ask("bigwin", 70)).offer_id);
        // More than a year later the starter offer still doesn't return to the player who bought
        // it.
        server.Time += TimeSpan.FromDays(400);
        Assert.DoesNotContain(ask("slot_lobby"), offer => offer.type == "starter");
    }

    /// <summary>
    /// With RationsHeadlines on, the big win offer is handed out once and then held back until a
    /// day has passed. The offer for a player without coins is exempt: it comes each time, under
    /// the same id.
    /// </summary>
    [Fact]
    public void AnOfferPopsUpWhenItBeginsAndOnlyWithoutCoinsAgain()
    {
        using TestServer server = Open();
        server.Restart(options => options with { RationsHeadlines = true });
        TestPlayer player = server.LogIn();
        OfferData[] ask(string moment) => player.Ask<OfferResponse>("offer", new() { ["trigger"] = moment, ["win_mul"] = 70 }).offer!;
        Assert.Single(ask("bigwin"));
        Assert.Empty(ask("bigwin"));
        Assert.Equal(Assert.Single(ask("allin")).offer_id, Assert.Single(ask("allin")).offer_id);
        server.Time += TimeSpan.FromDays(1);
        Assert.Single(ask("bigwin"));
    }

    /// <summary>
    /// Leaving the shop right after a purchase brings no offer. An hour later the purchase no
    /// longer counts, and leaving does bring one.
    /// </summary>
    [Fact]
    public void TheFarewellOfferIsForWhoLeavesTheShopWithoutAPurchase()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        OfferData[] leave() => player.Ask<OfferResponse>("offer", new() { ["trigger"] = "leave_shop" }).offer!;
        server.Buy(player, Small);
        Assert.Empty(leave());
        server.Time += TimeSpan.FromHours(1);
        Assert.Single(leave());
    }

    /// <summary>The coin packages grow with the class. The bank does too, and is full after as many spins.</summary>
    [Fact]
    public void AFullPiggyBankHoldsMoreThanTheShopSellsAtItsPrice()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        // The bet stays at 10,000 for all classes, so that only the class changes what a spin
        // saves.
        player.Bet(1012, 10_000);
        foreach (int vipClass in VipTable.Classes)
        {
            // Sets the points that the class needs and empties the savings, so each class starts
            // from the same bank.
            server.Change(player, state => (state.VipPoints, state.Store.Saved) = (VipTable.PointsOf(vipClass), 0));
            player.Spin(1012, cheat: 6);
            // The bank takes 4,000 of a bet of 10,000, times the rate of the class. Classes count
            // from 1 and the rates from 0, hence the subtraction.
            Assert.Equal(PiggyTable.Beginning + (long)(4_000 * (decimal)VipTable.Rates[vipClass - 1]), player.Ask<PiggyBankResponse>("piggy_bank").data!.coin);
            // Fills the bank by a million at a time until the server itself calls it full, so the
            // test needn't know the limit of each class. Each step restarts the server.
            while (player.Ask<PiggyBankResponse>("piggy_bank").state!.max == 0)
                server.Change(player, state => state.Store.Saved += 1_000_000);
            long saved = player.Ask<PiggyBankResponse>("piggy_bank").data!.coin;
            // What the shop gives this class for the price of the bank. The product is cut down to
            // whole coins after a decimal multiplication.
            long sold = (long)(CoinPackages.At(PiggyTable.Price).Coins * (decimal)VipTable.Rates[vipClass - 1]);
            Assert.True(saved > sold, $"class {vipClass}: {saved} for the price of {sold}");
        }
    }

    /// <summary>
    /// Follows the bank from its first saving through being full to its sale, after which it is
    /// back at its beginning and no longer full.
    /// </summary>
    [Fact]
    public void ThePiggyBankSavesAPartOfTheBets()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        PiggyBankData bank() => player.Ask<PiggyBankResponse>("piggy_bank").data!;
        player.Bet(1012, 10_000);
        player.Spin(1012, cheat: 6);
        Assert.Equal((PiggyTable.Beginning + 4_000, PiggyTable.Item), (bank().coin, bank().itemid));
        // Leaves room for 1,000 coins, while the next spin would save 4,000. The bank must stop at
        // its limit and not show 3,000 more.
        server.Change(player, state => state.Store.Saved = PiggyTable.Full - PiggyTable.Beginning - 1_000);
        PiggyBankStateData state = player.Spin(1012, cheat: 6).piggy_bank!;
        // The spin that fills the bank also starts its sale, which ends SaleHours from that
        // moment.
        Assert.Equal((1, server.Time.ToUnixTimeSeconds() + PiggyTable.SaleHours * 3600), (state.max, state.sale));
        // A full bank is sold under another item than the one it had before.
        Assert.Equal((PiggyTable.Full, PiggyTable.SaleItem), (bank().coin, bank().itemid));

        long coins = player.Coins;
        Assert.Equal(PiggyTable.Full, server.Buy(player, PiggyTable.SaleItem).coin);
        Assert.Equal(coins + PiggyTable.Full, player.Coins);
        Assert.Equal((PiggyTable.Beginning, 0), (bank().coin, player.Ask<PiggyBankResponse>("piggy_bank").state!.max));
    }

    /// <summary>
    /// One purchase uses up the day's allowance, in the shop's list as well as at the store's
    /// counter, and the allowance is back when the booster has ended.
    /// </summary>
    [Fact]
    public void BoostersDoubleExperienceAndAreFewADay()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        long now = server.Time.ToUnixTimeSeconds();
        int left() => player.Ask<ShopResponse>("shop").boost!.First(booster => booster.itemid == "shop.booster.level_3").purchase_cnt;
        Assert.Equal(1, left());
        // The reply counts minutes: 3 days × 24 × 60 = 4,320. The spin below reports the same end
        // as a time in seconds.
        Assert.Equal(4_320, server.Buy(player, "shop.booster.level_3").xp_booster);
        Assert.Equal(0, left());
        Assert.Equal(BackendCodes.NotForSale, server.Pay("shop.booster.level_3").code);
        player.Bet(1012, 10_000);
        LevelData level = player.Spin(1012, cheat: 6).level!;
        // The bet of 10,000 counts double and gives 20,000 points.
        Assert.Equal((20_000, now + 3 * 86_400), (level.xp, level.booster_end_ts));
        // Goes exactly to the booster's end, which no longer belongs to it: the next spin adds a
        // plain 10,000 and makes 30,000.
        server.Time += TimeSpan.FromDays(3);
        Assert.Equal(30_000, player.Spin(1012, cheat: 6).level!.xp);
        Assert.Equal(1, left());
    }

    /// <summary>
    /// Claims both messages of a new player, tries one of them again, and lets time pass until
    /// another arrives.
    /// </summary>
    [Fact]
    public void MessagesHoldOneGiftEach()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        InboxItemData[] messages = player.Ask<InboxRespnose>("inbox").data!;
        Assert.Equal([InboxItemType.WelcomBonus, InboxItemType.SeasonGift], messages.Select(message => (InboxItemType)message.type));
        // The alarm in the lobby counts the messages that are still waiting.
        Assert.Equal(2, player.Ask<UserCoreResponse>("user_core").user!.alarms!.inbox);
        long coins = player.Coins;
        InboxClaimRespnose claim(int index) => player.Ask<InboxClaimRespnose>("inbox_claim", new() { ["id"] = messages[index].id });
        InboxItemRewardData welcome = claim(0).data!;
        Assert.Equal(("coin", 500_000), (welcome.rwd, welcome.val));
        Assert.Equal("There is nothing to collect here.", claim(0).error);
        InboxItemRewardData surprise = claim(1).data!;
        // The reply has to name the gift that was drawn, not the placeholder for a random one.
        Assert.NotEqual("rand", surprise.rwd);
        // The surprise may be something other than coins, so its value is added only if it is
        // coins.
        Assert.Equal(coins + 500_000 + (surprise.rwd == "coin" ? surprise.val : 0), player.Coins);

        // Of the claimed messages none is left, so the new one stands alone, and deleting it
        // unclaimed leaves the inbox empty.
        server.Time += TimeSpan.FromDays(8);
        InboxItemData next = Assert.Single(player.Ask<InboxRespnose>("inbox").data!);
        Assert.Empty(player.Ask<InboxRespnose>("inbox_del", new() { ["id"] = next.id }).data!);
    }

    /// <summary>
    /// The key is remembered per player and pays once. Taking it out of the player's file makes the
    /// link good again, which is used to see the gift of a higher class.
    /// </summary>
    [Fact]
    public void ALinkOfTheFanPageBringsItsGiftOnce()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        long coins = player.Coins;
        FanpageRewardResponse follow() => player.Ask<FanpageRewardResponse>("fan_page_reward", new() { ["link_key"] = "welcome" });
        // Tuples are evaluated from left to right, so the link is followed before the coins are
        // read.
        Assert.Equal(("coin", 1_000_000), (follow().data!.rwd, player.Coins - coins));
        Assert.Equal("AlreadyReceived", follow().error);
        Assert.Equal(coins + 1_000_000, player.Coins);

        const int Gold = 3;
        // Without clearing the keys the answer would again be AlreadyReceived. Class 3 gets one
        // and a half times the gift, so both gifts make 2,500,000 together.
        server.Change(player, state => (state.VipPoints, state.Store.FanPageKeys) = (VipTable.PointsOf(Gold), []));
        Assert.Equal(1_500_000, follow().data!.val);
        Assert.Equal(coins + 2_500_000, player.Coins);
    }

    /// <summary>
    /// Starts one win short of the goal and wins twice, once to reach it and once beyond it, to
    /// show that the reward is sent a single time.
    /// </summary>
    [Fact]
    public void EnoughGreatWinsAreRewardedInTheInbox()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        AdminEventData ask() => Assert.Single(player.Ask<AdminEventResponse>("event").data!);
        AdminEventData goal = ask();
        Assert.Equal(0, goal.cur);
        server.Change(player, state => state.Store.Wins = (int)goal.win_count - 1);
        // Counted before the goal is reached, because the inbox already holds other messages.
        int messages = player.Ask<InboxRespnose>("inbox").data!.Length;
        player.Bet(1012, 1_000);
        // Five wilds on the middle line, and again once the goal is reached.
        int[] grid = [8, 7, 6, 8, 7, 1, 1, 10, 1, 1, 9, 6, 7, 5, 6];
        for (int spin = 0; spin < 2; spin++)
        {
            // The grid is laid by the test and pays 50 times the bet of 1,000. The win counts for
            // the event when it is celebrated.
            Assert.Equal(50_000, player.Ask<GameSpinResponse>("spin", new() { ["slotid"] = 1012, ["syms"] = grid }).data!.earn);
            Celebrate(player, 1012, goal.win_type!);
        }
        // The count goes on past the goal, but the inbox has grown by one message only, and that
        // stands last.
        Assert.Equal(goal.win_count + 1, ask().cur);
        InboxItemData[] inbox = player.Ask<InboxRespnose>("inbox").data!;
        Assert.Equal((messages + 1, goal.reward), (inbox.Length, inbox[^1].val));
        // The next event has the following id and counts from zero.
        server.Time += TimeSpan.FromDays(WinEventTable.Days);
        Assert.Equal((0, goal.id + 1), (ask().cur, ask().id));
    }

    /// <summary>Whether it came at once, by a pick, or bit by bit in free spins.</summary>
    [Fact]
    public void EveryGreatWinThatIsCelebratedCountsForTheEvent()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        AdminEventData ask() => Assert.Single(player.Ask<AdminEventResponse>("event").data!);
        // The kind of win that is asked for changes with time, so the clock moves on until it is
        // the big one that the test celebrates.
        while (ask().win_type != "big")
            server.Time += TimeSpan.FromDays(1);
        player.Spin(1055, 5);
        // Celebrated too early: the win of this machine comes only with the action below, so the
        // event must still stand at 0.
        Celebrate(player, 1055);
        Assert.Equal(0, ask().cur);
        player.Ask<GameSpecialResponse>("special", new() { ["slotid"] = 1055, ["act"] = Sheet1055.Take });
        Celebrate(player, 1055);
        Assert.Equal(1, ask().cur);
        // The same win celebrated again isn't counted a second time.
        Celebrate(player, 1055);
        Assert.Equal(1, ask().cur);
    }

    /// <summary>
    /// The notices depend on the features that are switched on. Each row starts the server with its
    /// own feature table and compares the ids, targets and order of all notices.
    /// </summary>
    [Fact]
    public void NoticesTellOfWhatIsOpen()
    {
        using TestServer server = new(TestMachines.Link);
        string tell(FeatureTable features)
        {
            // Replaces the whole table, so what a row doesn't name has its default value.
            server.Restart(options => options with { Features = features });
            return string.Join(' ', server.LogIn().Ask<AdminNoticeResponse>("notice").data!.Select(notice => $"{notice.id}>{notice.target1}:{notice.target2}"));
        }
        Assert.Equal("", tell(new FeatureTable { Notices = false }));
        Assert.Equal("5>1000:5 3>10:0 4>13:0", tell(new FeatureTable { RewardCenter = false }));
    }

    /// <summary>
    /// Feeds the server's replies to the client's own classes and reads what they would show, so a
    /// field that the client understands differently is noticed here.
    /// </summary>
    [Fact]
    public void TheClientShowsTheShop()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        server.Change(player, state => state.Level = 10);
        // Claimed in the order 2, 1 so that the coupons are listed with 100% first and 50% second,
        // as checked below.
        player.Ask<ClientResponse>("coupon_claim", new() { ["coupon_id"] = 2 });
        player.Ask<ClientResponse>("coupon_claim", new() { ["coupon_id"] = 1 });
        using HeadlessHost host = new();
        // The client reckons remaining times from its own clock, which must agree with the
        // server's before the replies are read.
        GlobalTime.Instance.SetTimeStamp(server.Time.ToUnixTimeSeconds());
        (MyInfo.Shop, MyInfo.VipClass, MyInfo.Deal, MyInfo.PiggyBank) = (new MyShop(), new MyVipClass(), new MyDeal(), new MyPiggyBank());
        // The shop and the bank reach the client through its handler for replies, while the deal
        // is given to its object directly.
        new HTTPHandler().Do(player.Ask<ShopResponse>("shop"));
        MyInfo.Deal.Update(player.Ask<DealResponse>("deal").deal);
        new HTTPHandler().Do(player.Ask<PiggyBankResponse>("piggy_bank"));

        MyShop shop = MyInfo.Shop;
        Assert.Equal((6, 3, 3), (shop.Coin.ItemCount, shop.Offer.ItemCount, shop.Booster.ItemCount));
        Assert.Equal(ShopProductNameTag.BestValue, shop.Coin.GetItemInfo(0)!.nameTag);
        // Almost half as much again as at level 1.
        Assert.Equal(1_451_885_000, shop.Coin.GetItemInfo(0)!.coinOrigin);
        Assert.Equal("$99.99", shop.Coin.GetItemInfo(0)!.priceCurrency);
        Assert.Equal([ShopOfferItemType.sale, ShopOfferItemType.special, ShopOfferItemType.today], Enumerable.Range(0, 3).Select(index => shop.Offer.GetItemInfo(index)!.type));
        Assert.Equal([ShopBoosterItemType.level, ShopBoosterItemType.level, ShopBoosterItemType.sea], Enumerable.Range(0, 3).Select(index => shop.Booster.GetItemInfo(index)!.type));
        Assert.Equal([100, 50], Enumerable.Range(0, 2).Select(place => shop.CoinCoupon.GetInfos(place)![0].bonusRate));
        // The sale hasn't begun and is 22 hours away.
        Assert.Equal((false, 22 * 3600), (shop.CoinSale.IsInSale, shop.CoinSale.StartRemainingSec));
        Assert.True(shop.Bonus.IsReady && shop.Bonus.Coin > 0);
        Assert.Equal((true, "event"), (MyInfo.Deal.HasDeal, MyInfo.Deal.CurrentInfo!.OfferType));
        Assert.Equal(PiggyTable.Item, MyInfo.PiggyBank.ProductID);
    }

    /// <summary>
    /// Takes two sections out of a player's file and stores it as an older version. After the
    /// restart the shop and the reward centre must open and a purchase must work as for a new
    /// player.
    /// </summary>
    [Fact]
    public void AFileFromBeforeTheRoomsIsRead()
    {
        using TestServer server = Open();
        TestPlayer player = server.LogIn();
        string file = Path.Combine(server.Options.DataFolder, "players", $"{player.Id}.json");
        // The state is on the last line of the file, so the lines before it are passed over.
        JsonObject old = JsonNode.Parse(File.ReadAllLines(file)[^1])!.AsObject();
        old.Remove("Store");
        old.Remove("Bonuses");
        TestServer.WriteAsOlderVersion(file, old);
        server.Restart();
        Assert.Equal((0, 0), (player.Ask<ShopResponse>("shop").ret, player.Ask<RewardsCenterResponse>("reward_center").ret));
        Assert.Equal(4_650_000, server.Buy(player, Small).coin);
    }

    /// <summary>
    /// Reports a celebration as the client does, with the machine's number as text. The event
    /// counts by this request, so a test must send it after the win.
    /// </summary>
    static void Celebrate(TestPlayer player, int machine, string win = "big") =>
        player.Ask<WinEventResponse>("win_event", new() { ["slotid"] = $"{machine}", ["win_type"] = win });

    /// <summary>
    /// A server with social logins off and every other feature as it was. The caller owns it and
    /// has to dispose of it.
    /// </summary>
    static TestServer Open()
    {
        TestServer server = new();
        server.Restart(options => options with { Features = options.Features with { SocialLogins = false } });
        return server;
    }
}
