/*
 * Moves the test server's clock ahead or back and checks that a player neither gains nor loses by
 * it. The tests follow one path: keep the right time, log in, claim or buy something, set the
 * clock wrong, send requests under it, put it right and compare the answers with those expected.
 * The requests in between matter even where their results are dropped, since through them the
 * server meets the player under the wrong time. Where no request can bring about a state, or show
 * it, the tests reach into the player's state through Change.
 */
namespace Pelmora.Server.Tests;

using System.Text.Json.Nodes;
using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Players;

/// <summary>A computer's clock that was ahead for a while, and was then put right.</summary>
public class ClockTests
{
    /// <summary>
    /// Each of these is granted once and then refused with "This isn't ready yet." until it is due
    /// again, so a loop over them shows whether a claim is still remembered. The loops compare
    /// pairs with the gift's name, so that a failure tells which one it was.
    /// </summary>
    static readonly string[] gifts = ["daily_bonus_claim", "free_bonus_claim", "shop_bonus_claim", "golden_reward"];

    /// <summary>
    /// Here the claims themselves are made under the wrong clock, so their times lie in the future
    /// once it is put right. They may hold the gifts back until the next day, but not for the 2 or
    /// 400 days.
    /// </summary>
    [Theory]
    [InlineData(400)]
    [InlineData(2)]
    public void WhatWasTakenUnderAWrongClockIsDueAgainADayLater(int daysAhead)
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        TestPlayer player = server.LogIn();
        // Before, the daily bonus brings a key for one more chest.
        server.Change(player, state => state.Level = DailyMissionTable.UnlockLevel);
        // From here to the next change of time, whatever the player takes is stamped with a moment
        // that the right clock has yet to reach.
        server.Time = right.AddDays(daysAhead);
        foreach (string gift in gifts)
            Assert.Equal((gift, 0), (gift, player.Ask<ClientResponse>(gift).ret));
        player.Spin(1012);

        // The clock is put right before the restart, so the server starts under the right time and
        // finds a player from the future.
        server.Time = right.AddMinutes(1);
        server.Restart();
        // The answer has to carry the right time again, not the later one at which this player was
        // last seen.
        Assert.Equal(server.Time.ToUnixTimeSeconds(), player.Spin(1012).ts);
        foreach (string gift in gifts)
            Assert.Equal((gift, "This isn't ready yet."), (gift, player.Ask<ClientResponse>(gift).error));
        // The day's number is taken from the right clock, raised by one and turned back into the
        // second at which that day begins. A claim made 400 days ahead thus shows tomorrow as its
        // next date, not day 401.
        long nextDay = GameDay.Begin(GameDay.Of(server.Time.ToUnixTimeSeconds()) + 1);
        Assert.Equal(nextDay, player.Ask<CasinoBonusResponse>("casino_bonus").data!.daily!.claim_ts);

        // One day and one minute after the right time, the four gifts have to be due together.
        server.Time += TimeSpan.FromDays(1);
        foreach (string gift in gifts)
            Assert.Equal((gift, 0), (gift, player.Ask<ClientResponse>(gift).ret));
    }

    /// <summary>
    /// The counterpart of the test above: the account itself begins 400 days ahead but takes
    /// nothing, so there is no claim that could hold a gift back.
    /// </summary>
    [Fact]
    public void WhoeverBeganUnderAWrongClockIsNotKeptWaiting()
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        server.Time = right.AddDays(400);
        TestPlayer player = server.LogIn();
        // Lets the server deal with the new player once under the wrong clock, without claiming
        // anything.
        player.Ask<UserCoreResponse>("user_core");
        server.Time = right;
        foreach (string gift in gifts)
            Assert.Equal((gift, 0), (gift, player.Ask<ClientResponse>(gift).ret));
    }

    /// <summary>Else a clock that is moved to and fro would pay again and again.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(400 * 24)]
    public void AnHourOfAWrongClockBringsNoGiftTwiceAndTakesNothing(int hoursAhead)
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        TestPlayer player = server.LogIn();
        // Before that the daily bonus brings a key, which opens one more chest.
        server.Change(player, state => state.Level = DailyMissionTable.UnlockLevel);
        // The gifts are taken under the right clock here, so these claims are the ones that have
        // to outlast the jump.
        foreach (string gift in gifts)
            Assert.Equal((gift, 0), (gift, player.Ask<ClientResponse>(gift).ret));
        // The boost lasts 30 minutes. Even the smaller jump of 3 hours, 10800 seconds, goes past
        // its end, so under the wrong clock it looks used up.
        long boostEnds = right.ToUnixTimeSeconds() + 1800;
        server.Change(player, state => state.ExperienceBoostEnds = boostEnds);

        server.Time = right.AddHours(hoursAhead);
        // Without a request at this point the player would never be met under the later time, and
        // the test would prove nothing.
        player.Ask<UserCoreResponse>("user_core");
        server.Time = right.AddMinutes(1);
        // One minute has really passed, so the boost must still end at the same second, with 29 of
        // its 30 minutes left.
        Assert.Equal(boostEnds, player.Ask<UserCoreResponse>("user_core").user!.level!.booster_end_ts);
        foreach (string gift in gifts)
            Assert.Equal((gift, "This isn't ready yet."), (gift, player.Ask<ClientResponse>(gift).error));
    }

    /// <summary>
    /// Here the purchase falls under the wrong clock, so its stored end lies 400 days and 30
    /// minutes after the right time. Once the clock is right, it has to shrink to the 30 minutes
    /// that were bought.
    /// </summary>
    [Fact]
    public void WhatWasBoughtForAWhileLastsNoLongerThanThat()
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        server.Time = right.AddDays(400);
        TestPlayer player = server.LogIn();
        // Reads the clock anew at each call: in the line below it gives the time 400 days ahead,
        // in the last check the right one.
        long now() => server.Time.ToUnixTimeSeconds();
        server.Change(player, state => state.ExperienceBoostEnds = now() + 1800);
        player.Ask<UserCoreResponse>("user_core");
        server.Time = right;
        Assert.Equal(now() + 1800, player.Ask<UserCoreResponse>("user_core").user!.level!.booster_end_ts);
    }

    /// <summary>Such as that of a computer whose battery is empty, until it has found the network.</summary>
    [Theory]
    [InlineData(400 * 24, 1)]
    [InlineData(30 * 24, 1)]
    [InlineData(5, 1)]
    [InlineData(400 * 24, 3)]
    public void AClockThatIsBehindForSomeStartsBringsNothingTwiceAndTakesNothing(int hoursBehind, int starts)
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        TestPlayer player = server.LogIn();
        // Gives the player a level and VIP points well above the start, so that there is something
        // to lose; the points lie 500 above what the table gives for its last class.
        server.Change(player, state =>
        {
            Progress.Raise(state, 30);
            state.VipPoints = VipTable.PointsOf(VipTable.Classes.Length - 1) + 500;
        });
        // These two are used up under the right clock. At the end, the same requests must show
        // that neither has come back.
        player.Ask<VipResetResponse>("vip_reset");
        player.Ask<WelcomeBackClaimResponse>("welcome_back_claim");
        server.Buy(player, BoosterTable.All[0].Item);
        server.Buy(player, MissionPassProductTable.Passes[0].ItemId);
        foreach (string gift in gifts.Append("inbox"))
            Assert.Equal((gift, 0), (gift, player.Ask<ClientResponse>(gift).ret));
        Assert.Equal(0, player.Ask<ClientResponse>("coupon_claim", new() { ["coupon_id"] = 1 }).ret);
        // Puts what the player owns into one text, so that before and after can be compared at
        // once. As it is made of requests, calling it under the wrong clock also exposes the
        // booster, the VIP points, the pass, the coupons and the inbox to that time.
        string holdings() => string.Join("; ",
            player.Ask<UserCoreResponse>("user_core").user!.level!.booster_end_ts,
            player.Ask<VipResetResponse>("vip_reset").vip!.xp,
            player.Ask<MissionResponse>("mission").data!.ocean_pass!.buy!.missionpass,
            string.Join(' ', player.Ask<ShopResponse>("shop").coupon!.Select(coupon => coupon.expire_time)),
            // What the pass had ready is sent when its season seems over.
            string.Join(' ', player.Ask<InboxRespnose>("inbox").data!.Where(message => message.type != (int)InboxItemType.OceanPassReward).Select(message => $"{message.id}-{message.xpr}").Order()));
        string before = holdings();
        ClientResponse watchFilm() => player.Ask<ClientResponse>("golden_reward", new() { ["ads"] = 1 });
        // Watches films until one is refused, so that none is left for the day. The loop ends only
        // by that refusal, and the last check expects it still to hold.
        while (watchFilm().ret == 0)
        {
        }

        // With three starts the clock falls back three times to the same moment and runs for two
        // minutes each time. The results are dropped here; what counts is what is left once the
        // clock is right.
        for (int start = 0; start < starts; start++)
        {
            // Each time the clock begins anew at the same moment.
            server.Time = right.AddHours(-hoursBehind);
            player.Ask<WelcomeBackClaimResponse>("welcome_back_claim");
            holdings();
            watchFilm();
            server.Time += TimeSpan.FromMinutes(2);
            holdings();
        }
        // The starts took two minutes each, so that much time has really passed: after three of
        // them it is six minutes past the right time.
        server.Time = right.AddMinutes(2 * starts);
        // An empty list means that there is nothing more to claim.
        Assert.Empty(player.Ask<WelcomeBackClaimResponse>("welcome_back_claim").type!);
        Assert.Equal(before, holdings());
        foreach (string gift in gifts)
            Assert.Equal((gift, "This isn't ready yet."), (gift, player.Ask<ClientResponse>(gift).error));
        Assert.Equal("This isn't ready yet.", watchFilm().error);
    }

    /// <summary>It may never find the network. What is kept of its steps is written with every spin.</summary>
    [Fact]
    public void AClockThatAlwaysBeginsAtTheSameMomentLetsThePlayersFileGrowNoFurther()
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        TestPlayer player = server.LogIn();
        Assert.Equal(0, player.Ask<ClientResponse>("daily_bonus_claim").ret);
        int steps = 0;
        for (int start = 0; start < 60; start++)
        {
            // After the first round this goes back by only three minutes, from the end of the last
            // round to its beginning, and so it does 59 times.
            server.Time = right.AddDays(-400);
            player.Ask<UserCoreResponse>("user_core");
            for (int minute = 0; minute < 3; minute++)
            {
                server.Time += TimeSpan.FromMinutes(1);
                player.Ask<UserCoreResponse>("user_core");
            }
        }
        // Change is used only for reading here: the count is carried out through the captured
        // variable.
        server.Change(player, state => steps = state.ClockSteps.Count);
        // At least one step proves that the setback was recorded at all. With 60 starts, a list
        // that kept one step for each would go past the upper bound.
        Assert.InRange(steps, 1, 30);
        // Limiting the list must not cost what it is kept for: the bonus claimed before the first
        // setback is still remembered.
        server.Time = right.AddHours(2);
        Assert.Equal("This isn't ready yet.", player.Ask<ClientResponse>("daily_bonus_claim").error);
    }

    /// <summary>
    /// The boost ended 20 days ago. With the clock 30 days back, that end lies 10 days ahead, so
    /// the boost would seem to be running again.
    /// </summary>
    [Fact]
    public void WhatHadEndedBeforeAClockWasBehindDoesNotBeginAnew()
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        TestPlayer player = server.LogIn();
        server.Change(player, state => state.ExperienceBoostEnds = right.AddDays(-20).ToUnixTimeSeconds());
        long ask() => player.Ask<UserCoreResponse>("user_core").user!.level!.booster_end_ts;
        // Lets the server see the boost as ended before the clock goes back.
        ask();
        server.Time = right.AddDays(-30);
        ask();
        server.Time = right.AddMinutes(1);
        // Any end up to the right time will do, since the boost is over either way; a later one
        // would mean that it had been given anew.
        Assert.InRange(ask(), 0, right.ToUnixTimeSeconds());
    }

    [Theory]
    [InlineData(400)]
    [InlineData(30)]
    [InlineData(10)]
    [InlineData(4)]
    public void AClockThatIsAheadForOneStartTakesNoGiftOutOfTheInboxAndNoCoupon(int daysAhead)
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        TestPlayer player = server.LogIn();
        // Together with the coupon, this gives the player something that can expire; the check on
        // the length below makes sure of it.
        server.Change(player, state => Progress.Raise(state, 2));
        Assert.Equal(0, player.Ask<ClientResponse>("coupon_claim", new() { ["coupon_id"] = 1 }).ret);
        (ulong, long)[] ask() =>
        [
            .. player.Ask<InboxRespnose>("inbox").data!.Select(message => (message.id, message.xpr)),
            .. player.Ask<ShopResponse>("shop").coupon!.Select(coupon => ((ulong)coupon.coupon_id, coupon.expire_time)),
        ];
        (ulong, long)[] before = ask();
        server.Time = right.AddDays(daysAhead);
        ask();
        server.Time = right.AddMinutes(1);
        // An empty list before the jump would pass the next check without proving anything.
        Assert.True(before.Length > 2);
        // Identity and expiry are compared as a pair, so a message whose expiry has moved counts
        // as missing too. New messages are allowed.
        Assert.Empty(before.Except(ask()));
    }

    /// <summary>
    /// Forty days ahead the season of the pass is over, so the pass is rightly gone for that while,
    /// but the purchase has to count again on return.
    /// </summary>
    [Fact]
    public void AClockThatIsAheadForOneStartLeavesTheSeasonsPassWithItsOwner()
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        TestPlayer player = server.LogIn();
        server.Change(player, state => Progress.Raise(state, 30));
        server.Buy(player, MissionPassProductTable.Passes[0].ItemId);
        MissionPassData ask() => player.Ask<MissionResponse>("mission").data!.ocean_pass!;
        Assert.True(ask().buy!.missionpass);
        server.Time = right.AddDays(40);
        Assert.False(ask().buy!.missionpass);
        server.Time = right.AddMinutes(1);
        Assert.True(ask().buy!.missionpass);

        // What was left to take has come into the inbox meanwhile.
        Assert.Empty(player.Ask<MissionPassClaimAllResponse>("ocean_pass_all_claim").free!);
    }

    /// <summary>Other versions know other times, and early ones wrote them without names. What can't be read costs no more than itself.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatAClockStepHasTakenIsReadFromFilesOfOtherVersions(bool isEarly)
    {
        using TestServer server = new();
        DateTimeOffset right = server.Time;
        TestPlayer player = server.LogIn();
        long now = right.ToUnixTimeSeconds(), today = GameDay.Of(now);
        // The ten values differ from each other, days as well as seconds, so a time that is put
        // back into the wrong field shows up in the comparison.
        server.Change(player, state =>
        {
            (state.Bonuses.DailyBonusDay, state.Bonuses.ChestFilms.Day, state.Bonuses.WheelFilms.Day) = (today, today - 1, today - 2);
            (state.Bonuses.SeenAt, state.Bonuses.FreeChestAt, state.Bonuses.FreeCoinsAt) = (now - 1, now - 2, now - 3);
            (state.Store.BonusAt, state.Social.NextAsking, state.Seas.FedAt, state.Seas.CleanedAt) = (now - 4, now - 5, now - 6, now - 7);
        });
        // The position of a value matters from here on: FedAt is last but one and CleanedAt is
        // last, and the latter is the one that gets damaged.
        long[] taken = readTimes();
        server.Time = right.AddDays(-400);
        player.Ask<UserCoreResponse>("user_core");
        // The setback of 400 days has to have taken these times out of the state, otherwise
        // finding them there at the end would prove nothing.
        Assert.Empty(taken.Intersect(readTimes()));

        string file = Path.Combine(server.Options.DataFolder, "players", $"{player.Id}.json");
        // The last line of the file holds the newest state, so that is the one to alter.
        JsonObject written = JsonNode.Parse(File.ReadLines(file).Last())!.AsObject();
        JsonObject step = written["ClockSteps"]![0]!.AsObject();
        // A JSON node can have only one parent, so the times are copied before they go into
        // another object.
        KeyValuePair<string, JsonNode?>[] times = [.. step["Times"]!.DeepClone().AsObject()];
        step.Remove("Times");
        // The early form is a plain array in which only the position tells what a value is. The
        // other has an unknown name in front and the known ones in reverse, so it can be read
        // rightly only by name. In both, the value for CleanedAt can't be read as a number.
        if (isEarly)
            step["Taken"] = new JsonArray([.. taken[..^1], "damaged"]);
        else
            step["Times"] = new JsonObject([new("Unknown", now), .. times.Reverse().Select(time => KeyValuePair.Create(time.Key, time.Value?.DeepClone()))])
            {
                ["CleanedAt"] = "damaged",
            };
        TestServer.WriteAsOlderVersion(file, written);

        // The altered file has no effect until the server starts again and reads the player from
        // it.
        server.Restart();
        player.Ask<UserCoreResponse>("user_core");
        JsonNode renewed = JsonNode.Parse(File.ReadLines(file).Last())!["ClockSteps"]![0]!;
        // After one request the step has been written in the present form: FedAt stands under its
        // name with the value it had, and the array without names is gone.
        Assert.Equal((taken[^2], null), ((long)renewed["Times"]!["FedAt"]!, renewed["Taken"]));
        server.Time = right.AddMinutes(1);
        player.Ask<UserCoreResponse>("user_core");
        // Nine of the ten times are back in their fields once the clock is right. The last is left
        // out because its value was damaged, which must not cost the others.
        Assert.Equal(taken[..^1], readTimes()[..^1]);

        // In the order of the early files.
        long[] readTimes()
        {
            long[] read = [];
            server.Change(player, state => read =
            [
                state.Bonuses.DailyBonusDay, state.Bonuses.SeenAt, state.Bonuses.FreeChestAt, state.Bonuses.ChestFilms.Day, state.Bonuses.WheelFilms.Day,
                state.Bonuses.FreeCoinsAt, state.Store.BonusAt, state.Social.NextAsking, state.Seas.FedAt, state.Seas.CleanedAt,
            ]);
            return read;
        }
    }
}
