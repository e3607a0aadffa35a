/*
 * Plays the aquariums through the server's requests and compares the replies, the player's purse
 * and the client's MyOcean built from them. Open starts a server and LogIn a rich player of level
 * 25, while Change edits the saved player and restarts the server so that the new state counts.
 * What is bought first waits as a catch with story points, and a claim moves it into the sea or
 * the stock. That is why the tests call Look, which asks for everything anew, both before and
 * after Claim.
 */
namespace Pelmora.Server.Tests;

using System.Text.Json.Nodes;
using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Players;

/// <summary>The aquariums, with the client's own picture of them beside.</summary>
public class SeaTests
{
    /// <summary>
    /// Swimmers have their own request, swimmer_buy, and fish_buy refuses this id. One costs 200
    /// pearls and 5 tickets, as the first test shows.
    /// </summary>
    const int Swimmer = 101;

    static readonly int machine = TestMachines.Choices.Id;

    /// <summary>
    /// Follows a purchase from the price through the waiting catch to two claims and the sea.
    /// </summary>
    [Fact]
    public void WhatIsBoughtComesToTheSeaAndMovesItsStory()
    {
        using TestServer server = Open();
        TestPlayer player = LogIn(server);
        Purse purse = new(player);

        Assert.Equal("Only the first one is free.", Buy(player, FishTable.Free, 2).error);
        Assert.Equal(0, Buy(player, FishTable.Free, 1).ret);
        // Purse is a record, so this compares the amounts: the free fish has cost nothing.
        Assert.Equal(purse, new Purse(player));
        SeaItemBuyResponse paid = Buy(player, 2, 3);
        // Three of fish 2 cost 55,000 coins and 110 pearls each, and the reply has to carry the
        // balance after payment.
        Assert.Equal((purse.Coins - 165_000, purse.Pearls - 330), (paid.user!.coin, paid.user.pearl));
        Assert.Equal(0, player.Ask<SeaItemBuyResponse>("swimmer_buy", new() { ["id"] = Swimmer }).ret);
        // The swimmer adds 200 pearls and 5 tickets to the 330 pearls of the fish, but no coins.
        Assert.Equal(purse with { Coins = purse.Coins - 165_000, Pearls = purse.Pearls - 530, Tickets = purse.Tickets - 5 }, new Purse(player));

        MyOcean ocean = Look(player);
        // Nothing swims yet. The 5 waiting items are the free fish, three of fish 2 and the
        // swimmer, together worth 830 points.
        Assert.Equal(0, ocean.CurrentFishCount);
        Assert.Equal((830, 5), (ocean.CurrentSeaStory.GetCollection()!.point, ocean.CurrentSeaStory.GetCollection()!.totalItemCount));
        long coins = player.Coins;
        SeaStoryClaimData claim = Claim(player);
        // Rewards grow with the level: the table's amount times the percentage for level 25, which
        // LogIn has set.
        long reward = SeaStoryTable.Rewards[0] * GrowthTable.At(25) / 100;
        // The first claim stops at the step of 300 points and leaves 530. The second passes 600
        // and, as 900 is out of reach, takes the rest up to 830.
        Assert.Equal((reward, 2, 300, 530), (claim.reward, claim.step, claim.point, claim.not_claimed_point));
        claim = Claim(player);
        Assert.Equal((reward, 3, 830, 0), (claim.reward, claim.step, claim.point, claim.not_claimed_point));
        Assert.Equal(coins + 2 * reward, player.Coins);
        Assert.Equal("There is nothing to collect here.", Ask(player, "sea_story_claim").error);

        ocean = Look(player);
        // The five fish include the swimmer, so this count covers both kinds.
        Assert.Equal((5, 830, false), (ocean.CurrentFishCount, ocean.CurrentSeaStory.Point, ocean.CurrentSeaStory.HasCollection));
        Assert.Equal((3, true), (ocean.GetCurrentSea()!.GetManageableItemCount(SeaItemType.f, 2), ocean.GetCurrentSea()!.Exists(SeaItemType.s, Swimmer)));
        Assert.Null(ocean.Book.GetFreeBookInfo(SeaItemType.f));
        FishInfoData count = player.Ask<FishInfoResponse>("fish_info", new() { ["sea"] = 1, ["fish"] = 2 }).data!;
        Assert.Equal((3, 3), (count.total, count.sea));
    }

    /// <summary>As the aquarium does it: it claims as long as its own state says that something is left.</summary>
    [Fact]
    public void AGreatCatchIsTakenStepByStepAndPaysEveryStepOnceWithTheVipBonus()
    {
        using TestServer server = Open();
        TestPlayer player = LogIn(server, player => player.VipPoints = 1_000);
        Buy(player, 11, 21);
        MySeaStory story = Look(player).CurrentSeaStory;
        long before = player.Coins, paid = 0;
        List<long> reached = [];
        while (story.ConsumeCollection())
        {
            // The client's story decides when to claim, but the amounts come from the server, so
            // both must agree on each step for the loop to end properly.
            SeaStoryClaimData claim = Claim(player);
            // A rate of 1.5 means that half of the reward comes on top, told apart from the reward
            // itself.
            Assert.Equal((claim.reward / 2, 1.5f), (claim.vip_bonus, claim.vip_rate));
            // step is the one reached, counted from 1. The first claim reports 2 and pays
            // Rewards[0], hence the 2 taken off.
            Assert.Equal(SeaStoryTable.Rewards[claim.step - 2] * GrowthTable.At(25) / 100, claim.reward);
            paid += claim.reward + claim.vip_bonus;
            reached.Add(claim.point);
            // Without this the client would go on judging by the points from before the claim.
            story.Update(claim);
        }
        Assert.Equal([300, 600, 900, 1200, 1700, 2200, 2700, 3200, 4200], reached);
        // Nine steps were paid. 3 / 2 adds the VIP bonus, and multiplying first keeps the integer
        // division from cutting it off.
        Assert.Equal(SeaStoryTable.Rewards[..9].Sum() * GrowthTable.At(25) / 100 * 3 / 2, paid);
        Assert.Equal(before + paid, player.Coins);
        Assert.Equal(2, Look(player).CurrentStar);
    }

    /// <summary>
    /// Traces points over the end of a story, first while the next sea is locked and then after it
    /// has opened.
    /// </summary>
    [Fact]
    public void AFinishedStoryLeavesItsPointsToTheNextSea()
    {
        using TestServer server = Open();
        // The story ends at 6,000 points, so 100 are missing. Level 5 is enough for the first sea
        // but not for the second.
        TestPlayer player = LogIn(server, player => (player.Level, player.Seas.At(1).StoryPoints) = (5, 5_900));
        Buy(player, 1, 10);
        SeaStoryClaimData last = Claim(player);
        // Ten of fish 1 bring 1,000 points: 100 finish this story and 900 go on to sea 2. None are
        // reported as unclaimed.
        Assert.Equal((2_800_000, 6_000, 0, 2), (last.reward, last.point, last.not_claimed_point, last.new_sea));
        Assert.Equal("The story of this sea is already complete.", Buy(player, 1, 1).error);
        Assert.Equal("This sea is still locked.", Ask(player, "sea_move", 2).error);

        // The next sea is too deep yet: what comes now is secured for it.
        Change(server, player, player => player.Seas.Catch.Change(4, 5));
        MyOcean ocean = Look(player);
        Assert.Equal((3, 2, 2, 1), (ocean.CurrentStar, ocean.LatestSeaID, ocean.PresecuredSeaID, ocean.CanEnterThisSea(2)));
        // Only the new catch is waiting, five of fish 4 at 130 points each. The 900 from before
        // are already secured.
        Assert.Equal(650, ocean.CurrentSeaStory.GetCollection()!.point);
        // Claim runs before Look here, so the second value shows that the catch is gone.
        Assert.Equal((0, 0), (Claim(player).point, Look(player).CurrentSeaStory.GetCollection()?.point ?? 0));
        // 900 and 650 make 1,550 secured points, shown as a percentage of 10,500, about 14.76.
        Assert.Equal(1_550 * 100f / 10_500, Look(player).GetSea(2)!.PresecuredInfo.currValue, 0.001f);

        // It opens: the catch goes there, and so do the points.
        Change(server, player, player =>
        {
            player.Level = 20;
            player.Seas.Catch.Change(4, 1);
        });
        // This claim for sea 1 gives it nothing more: its 15 fish are the ten bought and the five
        // secured before. The single new fish waits for sea 2.
        Assert.Equal((0, 15), (Claim(player).point, Look(player).CurrentFishCount));
        Assert.Equal(2, player.Ask<ProfileResponse>("profile").data!.seas);
        Assert.Equal(0, Ask(player, "sea_move", 2).ret);
        ocean = Look(player);
        // The 1,550 secured points and 130 for the new fish make 1,680, with one item to place.
        Assert.Equal((2, 0, 1_680, 1), (ocean.CurrentSeaID, ocean.CurrentFishCount, ocean.CurrentSeaStory.GetCollection()!.point, ocean.CurrentSeaStory.GetCollection()!.totalItemCount));
        // The growth is now that of level 20. With 1,680 points waiting, the first claim stops at
        // this sea's first step, 525.
        Assert.Equal((SeaStoryTable.Rewards[0] * GrowthTable.At(20) / 100, 525), (Claim(player, 2).reward, Look(player).CurrentSeaStory.Point));
    }

    /// <summary>
    /// Fills the sea beyond its room, then moves fish and swimmers between sea and stock.
    /// </summary>
    [Fact]
    public void WhoFindsNoRoomWaitsInTheStock()
    {
        using TestServer server = Open();
        TestPlayer player = LogIn(server);
        int room = SeaTable.At(1).Room;
        Buy(player, 1, room + 5);
        player.Ask<SeaItemBuyResponse>("swimmer_buy", new() { ["id"] = Swimmer });
        SeaStoryPlacedData placed = Claim(player).placed!;
        // The swimmer is placed first and takes one place, which leaves room - 1 for the fish. The
        // other 6 of the room + 5 go to the stock.
        Assert.Equal((Swimmer, 1, room - 1), (placed.swimmer_ids!.Single(), placed.fish_ids!.Single(), placed.fish_cnts!.Single()));
        MyOcean ocean = Look(player);
        Assert.Equal((room, room, 6, true), (ocean.CurrentFishCount, ocean.MaxCapacity, ocean.Inventory.ManageableItemCount, ocean.Inventory.GetItemInfo(0)!.IsNew));
        // The mark for new items stays until the client says that the list has been seen.
        Ask(player, "item_list_unlock");
        Assert.False(Look(player).Inventory.GetItemInfo(0)!.IsNew);

        // The sea is full, so even a single fish from the stock finds no place.
        Assert.Equal("This sea is full.", Move(player, "1", "1").error);
        Assert.Equal("You don't have this fish.", Move(player, "1", "7").error);
        // A negative count takes fish out. Only room - 1 live here, so -room asks for one too
        // many, and int.MinValue has no positive counterpart in an int.
        Assert.Equal("You don't have this fish.", Move(player, "1", $"{-room}").error);
        Assert.Equal("You don't have this fish.", Move(player, "1", $"{int.MinValue}").error);
        Assert.Equal("You don't have this fish.", Move(player, "99", "1").error);
        // Each id needs its own count and each count must be a number. Otherwise the whole move is
        // refused.
        Assert.Equal("bad request: wrong \"fish_cnts\"", Move(player, "1,2", "1").error);
        Assert.Equal("bad request: wrong \"fish_cnts\"", Move(player, "1", "many").error);
        Assert.Equal((room, 6), (Look(player).CurrentFishCount, Look(player).Inventory.ManageableItemCount));

        // A count of 0 is allowed and moves nothing. Three fish leave, then the swimmer, and four
        // fish fill the places: the stock goes from 6 to 9, 10 and back to 6.
        Assert.Equal(0, Move(player, "1", "-3", $"{Swimmer}", "0").ret);
        Assert.Equal(0, Move(player, "", "", $"{Swimmer}", "-1").ret);
        Assert.Equal(0, Move(player, "1", "4", "", "").ret);
        ocean = Look(player);
        Assert.Equal((room, 6, 1), (ocean.CurrentFishCount, ocean.Inventory.ManageableItemCount, ocean.Inventory.SwimmerItemCount));

        // With the one taken out before, the stock now holds two of this swimmer.
        Change(server, player, player => player.Seas.Stock.Change(Swimmer, 1));
        // Ten places are freed so that the next refusal can't be due to a full sea.
        Move(player, "1", "-10");
        // A sea takes one swimmer of a kind, so two at once are refused even though none lives
        // here at the moment.
        Assert.Equal("This one already lives in this sea.", Move(player, "", "", $"{Swimmer}", "2").error);
        Assert.Equal(0, Move(player, "", "", $"{Swimmer}", "1").ret);
        Assert.Equal("This one already lives in this sea.", player.Ask<SeaItemBuyResponse>("swimmer_buy", new() { ["id"] = Swimmer }).error);
    }

    /// <summary>
    /// Each row breaks one rule, and neither the player's file nor the picture folder may show a
    /// trace of it.
    /// </summary>
    [Fact]
    public void WhatIsRefusedChangesNothing()
    {
        using TestServer server = Open();
        // The purse is tight on purpose: 13 of fish 1 exceed the pearls but not the coins, 21
        // exceed the coins too. As 21 then fail on coins, coins are checked before pearls.
        // int.MaxValue would show a price that overflows.
        TestPlayer player = LogIn(server, player => (player.Level, player.Coins, player.Pearls, player.Tickets) = (9, 1_000_000, 1_200, 1));
        (string Request, Dictionary<string, object> Keys, string Error)[] table =
        [
            ("fish_buy", new() { ["id"] = 1 }, "bad request"),
            ("fish_buy", new() { ["id"] = 1, ["cnt"] = 0 }, "bad request"),
            ("fish_buy", new() { ["id"] = 1, ["cnt"] = -5 }, "bad request"),
            ("fish_buy", new() { ["id"] = 99, ["cnt"] = 1 }, "This isn't for sale right now."),
            ("fish_buy", new() { ["id"] = Swimmer, ["cnt"] = 1 }, "This isn't for sale right now."),
            ("fish_buy", new() { ["id"] = 7, ["cnt"] = 1 }, "Your level is too low for this."),
            ("fish_buy", new() { ["id"] = 1, ["cnt"] = 21 }, "You don't have enough coins."),
            ("fish_buy", new() { ["id"] = 1, ["cnt"] = int.MaxValue }, "You don't have enough coins."),
            ("fish_buy", new() { ["id"] = 1, ["cnt"] = 13 }, "You don't have enough pearls."),
            ("swimmer_buy", new() { ["id"] = 1 }, "This isn't for sale right now."),
            ("swimmer_buy", new() { ["id"] = Swimmer }, "You don't have enough tickets."),
            ("sea_move", new() { ["sea"] = 2 }, "This sea is still locked."),
            ("sea_move", new() { ["sea"] = SeaTable.Coming }, "This sea isn't on the map."),
            ("sea_story", new() { ["sea"] = 0 }, "This sea isn't on the map."),
            ("item_list", new() { ["sea"] = -1, ["unplaced"] = true }, "This sea isn't on the map."),
            ("sea_story_claim", new() { ["sea"] = 1, ["tutorial"] = 1 }, "There is nothing to collect here."),
            ("ocean_bonus_claim", new() { ["type"] = "sleep" }, "unknown action"),
            ("ocean_bonus_claim", new() { ["type"] = "feed" }, "There are no fish to feed yet."),
            ("vote", new() { ["id"] = "0" }, "unknown action"),
            ("vote_capture", new() { ["id"] = 2, ["title"] = "a", ["img"] = Picture() }, "This sea is still locked."),
            ("vote_capture", new() { ["id"] = 1, ["title"] = "a\nb", ["img"] = Picture() }, "Please choose another title."),
            ("vote_capture", new() { ["id"] = 1, ["title"] = "a", ["img"] = new[] { 1, 256 } }, "bad request"),
            ("vote_capture", new() { ["id"] = 1, ["title"] = "a", ["img"] = new[] { 0xFF, 0xD8, 0xFF, 1, 2, 3 } }, "This picture can't be used."),
            ("vote_capture", new() { ["id"] = 1, ["title"] = "a", ["img"] = Picture().Concat(new int[ContestTable.LargestPicture]).ToArray() }, "This picture can't be used."),
        ];
        string file = FileOf(server, player), before = File.ReadAllText(file);
        int errors = Log.ErrorCount;
        foreach ((string request, Dictionary<string, object> keys, string error) in table)
        {
            ClientResponse reply = player.Ask<ClientResponse>(request, keys);
            Assert.True(reply.ret != 0 && reply.error!.StartsWith(error), $"{request} -> {reply.error}, not {error}");
        }
        Assert.Equal(errors, Log.ErrorCount);
        Assert.Equal(before, File.ReadAllText(file));
        // The folder must not even be created, although several rows send a valid picture along
        // with something wrong.
        Assert.False(Directory.Exists(Path.Combine(server.Options.DataFolder, "sea-pictures")));
    }

    /// <summary>
    /// Level 4 is one short of the first sea. The ocean can still be looked at, but neither buying
    /// nor care is open.
    /// </summary>
    [Fact]
    public void BelowItsLevelTheOceanIsThereButLocked()
    {
        using TestServer server = Open();
        TestPlayer player = LogIn(server, player => player.Level = 4);
        MyOcean ocean = Look(player);
        Assert.Equal((5, 1, 1), (ocean.SeaUnlockLevel, ocean.CurrentSeaID, ocean.CanEnterThisSea(1)));
        OceanBonusData bonus = player.Ask<OceanBonusResponse>("ocean_bonus").data!;
        Assert.Equal((0, 0), (bonus.feed, bonus.clean));
        Assert.Equal("This sea is still locked.", Buy(player, FishTable.Free, 1).error);
        Assert.Equal("This isn't ready yet.", player.Ask<ClientResponse>("ocean_bonus_claim", new() { ["type"] = "clean" }).error);
    }

    /// <summary>
    /// Feeding comes back after an hour, cleaning takes longer. The clock is moved by hand to hit
    /// the exact second.
    /// </summary>
    [Fact]
    public void CarePaysWhenItIsDueAndGrowsWithTheLevel()
    {
        using TestServer server = Open();
        TestPlayer player = LogIn(server, player =>
        {
            player.Level = 30;
            // One fish is put straight into the sea, as an empty one has nothing to feed.
            player.Seas.At(1).Life.Change(1, 1);
        });
        OceanBonusData Tell() => player.Ask<OceanBonusResponse>("ocean_bonus").data!;
        OceanBonusClaimResponse Take(string type) => player.Ask<OceanBonusClaimResponse>("ocean_bonus_claim", new() { ["type"] = type });
        long feed = CareTable.Feed * GrowthTable.At(30) / 100, clean = CareTable.Clean * GrowthTable.At(30) / 100, coins = player.Coins;
        Assert.Equal((feed, clean), (Tell().feed, Tell().clean));
        Assert.Equal((feed, clean), (Take("feed").data!.bonus, Take("clean").data!.bonus));
        coins += feed + clean;
        long now = server.Time.ToUnixTimeSeconds();
        // After taking, feed falls to 0 and feed_ts tells when it returns, while max_feed keeps
        // naming the full amount.
        Assert.Equal((0, now + 3600, 0, feed), (Tell().feed, Tell().feed_ts, Tell().clean, Tell().max_feed));
        // One second short of the hour is still too early. The next second makes it due.
        server.Time += TimeSpan.FromSeconds(3599);
        Assert.Equal("This isn't ready yet.", Take("feed").error);
        server.Time += TimeSpan.FromSeconds(1);
        Assert.Equal(feed, Take("feed").data!.bonus);
        Assert.Equal("This isn't ready yet.", Take("clean").error);
        // coins already holds the first feeding and the cleaning, so only the second feeding is
        // added.
        Assert.Equal(coins + feed, player.Coins);
    }

    [Fact]
    public void SpinsBringGiftsNowAndThenAndTheSumsAgree()
    {
        using TestServer server = Open();
        // The pearl boost never runs out during the test, so the values told in the replies have
        // to match what is booked with it.
        TestPlayer player = LogIn(server, player => player.PearlBoostEnds = long.MaxValue);
        player.Enter(machine);
        player.Bet(machine, 1_000);
        Purse purse = new(player);
        long pearls = purse.Pearls, tickets = purse.Tickets, points = 0;
        HashSet<int> kinds = [];
        int gifts = 0, spins = 0;
        for (; spins < 4_000; spins++)
        {
            if (player.Spin(machine, cheat: 2).random_bonus is not { } gift)
                continue;
            gifts++;
            kinds.Add(gift.type);
            // Comparisons bind tighter than ==, so this says that an id comes with types 0 and 1
            // and with no other.
            Assert.True(gift.value > 0 && gift.id > 0 == gift.type < 2);
            // Types 0 and 1 bring story points, 2 pearls and 3 tickets. Each sum is kept apart to
            // be compared with the state at the end.
            points += gift.type < 2 ? gift.value : 0;
            pearls += gift.type == 2 ? gift.value : 0;
            tickets += gift.type == 3 ? gift.value : 0;
        }
        // Gifts fall by chance, so the count may lie between half and double the expected one.
        Assert.InRange(gifts, spins * GiftTable.Chance / 2, spins * GiftTable.Chance * 2);
        Assert.Equal([0, 1, 2, 3], kinds.Order());
        Assert.Equal((pearls, tickets), (new Purse(player).Pearls, new Purse(player).Tickets));
        // Nothing was claimed in between, so the points of all the gifts are still waiting.
        Assert.Equal(points, Look(player).CurrentSeaStory.GetCollection()!.point);
    }

    [Fact]
    public void ALevelUpTellsWhatItOpensAndLetsGrow()
    {
        using TestServer server = Open();
        TestPlayer player = LogIn(server, player => player.Level = 1);
        player.Enter(machine);
        player.Bet(machine, 10_000);
        List<LevelData> levels = [];
        while (levels.Count < 10)
        {
            // The experience is set one short of the next level, so the following spin has to
            // bring exactly the next level up.
            Change(server, player, player => player.Experience = player.LevelBegan + LevelTable.At(player.Level).Experience - 1);
            LevelData level = player.Spin(machine, cheat: 2).level!;
            Assert.True(level.levelup_bonus > 0);
            levels.Add(level);
        }
        // Levels that open nothing leave the field null and are passed over, so only the order of
        // what opens is compared.
        Assert.Equal("s,101 f,5 s,102 f,7", string.Join(' ', levels.Select(level => level.unlock_swimmer).Where(kind => kind is not null)));
        Assert.Equal([10L], levels.Where(level => level.growth is not null).Select(level => level.current));
        // The list starts with level 2, so index 8 is level 10, the only one of these that tells
        // of growth.
        Assert.Equal((45, 45, 45), (levels[8].growth!.shop, levels[8].growth!.feed, levels[8].growth!.congrat));
        Assert.Equal([5L, 6, 7, 8, 9, 11], levels.Where(level => level.random_bonus is { IsPrize: true, id: > 0 }).Select(level => level.current));
        // Fish 6 is new in the book as well, though none of the level ups above names it.
        Assert.Equal([5, 6, 7], player.Ask<FishBookListResponse>("fish_list").data!.new_fishes!);
        Ask(player, "fish_list_unlock");
        Assert.Empty(player.Ask<FishBookListResponse>("fish_list").data!.new_fishes!);
    }

    /// <summary>
    /// Votes through one day's pairs, then hands in a picture and follows its score until it is
    /// final.
    /// </summary>
    [Fact]
    public void TheContestPaysOnceADayAndTakesAPictureOfEachSea()
    {
        using TestServer server = Open();
        TestPlayer player = LogIn(server);
        VoteOpenResponse Show() => player.Ask<VoteOpenResponse>("vote_open");
        VoteResponse Vote(string id) => player.Ask<VoteResponse>("vote", new() { ["id"] = id });
        long coins = player.Coins;
        VoteData[] shown = Show().data!;
        // Each pair shows two entries, and no entry may come twice on one day.
        Assert.Equal(2 * ContestTable.PairsADay, shown.Select(entry => entry.id).Distinct().Count());
        for (int pair = 0; pair < ContestTable.PairsADay; pair++)
        {
            // An entry of the next pair is refused until its turn comes. For the last pair the
            // remainder leads back to entry 0, which has had its turn.
            Assert.Equal("unknown action", Vote(shown[(2 * pair + 2) % shown.Length].id!).error);
            // pair % 2 takes the left and the right entry in turn: 0, 3, 4 and so on. Only the
            // day's last vote pays.
            Assert.Equal(pair == ContestTable.PairsADay - 1 ? ContestTable.Reward * GrowthTable.At(25) / 100 : 0, Vote(shown[2 * pair + pair % 2].id!).reward);
            Assert.Equal(pair + 1, Show().dailycnt);
        }
        Assert.Equal("unknown action", Vote(shown[^1].id!).error);
        Assert.Equal(coins + ContestTable.Reward * GrowthTable.At(25) / 100, player.Coins);
        server.Time += TimeSpan.FromDays(1);
        Assert.Equal(0, Show().dailycnt);

        ClientResponse handIn(string title) => player.Ask<ClientResponse>("vote_capture", new() { ["id"] = 1, ["title"] = title, ["img"] = Picture() });
        Assert.Equal((0, 0), (handIn("First").ret, handIn("Second").ret));
        // The second picture replaces the first of the same sea, so one file remains.
        Assert.Single(Directory.GetFiles(Path.Combine(server.Options.DataFolder, "sea-pictures")));
        server.Time += TimeSpan.FromHours(10);
        VoteScoreResponse score = player.Ask<VoteScoreResponse>("vote_score");
        Assert.Equal(("Second", 1), (score.pic_title!.Single(), score.exist_sea!.Single()));
        // At least one vote an hour comes in, so ten hours bring between 10 and 10 times the
        // hourly limit.
        Assert.InRange(score.sea_score!.Single(), 10, 10 * ContestTable.MostVotesAnHour);
        server.Time += TimeSpan.FromDays(7);
        // A week later the picture is out of the contest, but its score can still be asked for and
        // no longer changes.
        Assert.Empty(Show().exist_sea!);
        int final = player.Ask<VoteScoreResponse>("vote_score").sea_score!.Single();
        server.Time += TimeSpan.FromDays(7);
        Assert.Equal(final, player.Ask<VoteScoreResponse>("vote_score").sea_score!.Single());
    }

    [Fact]
    public void APlayerFromBeforeTheSeasIsStillKnown()
    {
        using TestServer server = Open();
        TestPlayer player = LogIn(server);
        string file = FileOf(server, player);
        // The state is the JSON on the file's last line. Taking Seas out of it gives a player who
        // has never had an aquarium.
        JsonObject written = JsonNode.Parse(File.ReadLines(file).Last())!.AsObject();
        Assert.True(written.Remove("Seas"));
        TestServer.WriteAsOlderVersion(file, written);
        server.Restart();
        Assert.Equal((1, 0), (Look(player).CurrentSeaID, Look(player).CurrentFishCount));
        Assert.Equal(0, Buy(player, 1, 1).ret);
    }

    /// <summary>
    /// Except keeps the promised ids that the fish table lacks, so any id left over is a prize
    /// nobody could receive.
    /// </summary>
    [Fact]
    public void EveryFishThatIsPromisedCanBeHad()
    {
        IEnumerable<long> promised = MissionPassTable.Bought.Where(prize => prize.Kind == RewardType.fish).Select(prize => prize.Value);
        Assert.Empty(promised.Append(FishTable.Free).Except(FishTable.Rows.Select(row => (long)row.Id)));
    }

    static TestServer Open() => new(TestMachines.Choices);

    /// <summary>A player who can afford much.</summary>
    static TestPlayer LogIn(TestServer server, Action<Player>? change = null)
    {
        TestPlayer player = server.LogIn();
        Change(server, player, state =>
        {
            (state.Level, state.Coins, state.Pearls, state.Tickets) = (25, 100_000_000, 100_000, 100);
            // The test's own change comes last, so it can override the level and the purse set
            // above.
            change?.Invoke(state);
        });
        return player;
    }

    /// <summary>
    /// The restart belongs to the change: it makes the server start again from the file that was
    /// just written.
    /// </summary>
    static void Change(TestServer server, TestPlayer player, Action<Player> change)
    {
        PlayerFiles files = new(Path.GetDirectoryName(FileOf(server, player))!);
        Player state = files.Find(player.Id)!;
        change(state);
        files.Save(state);
        server.Restart();
    }

    static string FileOf(TestServer server, TestPlayer player) => Path.Combine(server.Options.DataFolder, "players", $"{player.Id}.json");

    /// <summary>What the client makes of the server's replies when it comes to the aquarium.</summary>
    static MyOcean Look(TestPlayer player)
    {
        // MyInfo is static and shared by the client code, so the level is set anew for whichever
        // player is looked at.
        MyInfo.Level = player.Ask<UserCoreResponse>("user_core").user!.level!.current;
        MyOcean ocean = new();
        SeaListResponse seas = player.Ask<SeaListResponse>("sea_list");
        ocean.UpdateSeaComing(seas.coming);
        ocean.UpdateSeaList(seas.data);
        ocean.UpdateSeaMine(player.Ask<SeaMineResponse>("sea_mine").data);
        ocean.Book.UpdateFishBookList(player.Ask<FishBookListResponse>("fish_list").data);
        ocean.Book.UpdateSwimmerBookList(player.Ask<SwimmerBookListResponse>("swimmer_list").data);
        // The current sea is known only from the replies above, so the items and the story have to
        // be asked for last.
        Dictionary<string, object> here = new() { ["sea"] = ocean.CurrentSeaID, ["unplaced"] = true };
        ocean.UpdateSeaItemList(ocean.CurrentSeaID, player.Ask<SeaItemListResponse>("item_list", here).data);
        ocean.CurrentSeaStory.Update(player.Ask<SeaStoryResponse>("sea_story", here).data);
        return ocean;
    }

    /// <summary>
    /// For replies where only success or the error counts. The sea goes along even with requests
    /// that name none, such as fish_list_unlock.
    /// </summary>
    static ClientResponse Ask(TestPlayer player, string request, int sea = 1) => player.Ask<ClientResponse>(request, new() { ["sea"] = sea });

    static SeaItemBuyResponse Buy(TestPlayer player, int id, int count) =>
        player.Ask<SeaItemBuyResponse>("fish_buy", new() { ["id"] = id, ["cnt"] = count });

    /// <summary>
    /// The data is taken for granted, so the tests send a claim that should be refused through Ask
    /// instead.
    /// </summary>
    static SeaStoryClaimData Claim(TestPlayer player, int sea = 1) =>
        player.Ask<SeaStoryCalimResponse>("sea_story_claim", new() { ["sea"] = sea, ["tutorial"] = 0 }).data!;

    /// <summary>
    /// The lists are separated by commas and matched by position. A positive count moves from the
    /// stock into sea 1, a negative one back.
    /// </summary>
    static ClientResponse Move(TestPlayer player, string fish, string fishCounts, string swimmers = "", string swimmerCounts = "") =>
        player.Ask<SeaItemMoveResponse>("item_move", new()
        {
            ["sea"] = 1,
            ["fishes"] = fish,
            ["fish_cnts"] = fishCounts,
            ["swimmers"] = swimmers,
            ["swimmer_cnts"] = swimmerCounts,
        });

    /// <summary>
    /// The picture travels as a JSON array of numbers, one for each byte, hence the ints. Four
    /// bytes a pixel make up the 4 by 3 texture.
    /// </summary>
    static int[] Picture() => [.. PictureFile.Jpeg(new Texture(4, 3, new byte[4 * 3 * 4])).Select(value => (int)value)];

    record Purse(long Coins, long Pearls, long Tickets)
    {
        /// <summary>
        /// Asks the server each time, so a Purse is a snapshot that later purchases don't change.
        /// The private constructor lets one reply supply all three amounts.
        /// </summary>
        public Purse(TestPlayer player)
            : this(player.Ask<UserCoreResponse>("user_core").user!)
        {
        }

        Purse(UserData user)
            : this(user.coin, user.pearl, user.ticket)
        {
        }
    }
}
