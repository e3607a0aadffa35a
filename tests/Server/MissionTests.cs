/*
 * Tests the daily and weekly missions, the pass, the point event, the clam harvest and the quests
 * beside the reels as a player meets them. A test asks the server by request names and checks the
 * replies. To save many spins it sets counts and steps directly through server.Change, and it
 * moves server.Time to end days, weeks and seasons. Payments are checked by taking a Purse before
 * a claim and comparing it, with the rewards added, to a new one afterwards. The helpers at the
 * end wrap the requests used most.
 */
namespace Pelmora.Server.Tests;

using System.Text.Json.Nodes;
using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Players;
using SlotGame.Machine;

/// <summary>Missions, pass, events and quests: what counts, what it pays, and that it pays once.</summary>
public class MissionTests
{
    /// <summary>
    /// The machine for tests that don't depend on a certain one. Numbers passed as cheat are ids of
    /// its scenarios.
    /// </summary>
    const int Machine = 1012;

    [Fact]
    public void AWeekOfMissionsFillsThePassThePickaxesAndThePointsOfTheWeek()
    {
        using TestServer server = new();
        // A Monday, so that the days are all of one week.
        server.Time = DateTimeOffset.FromUnixTimeSeconds(MissionCalendar.WeekAt(server.Time.ToUnixTimeSeconds()).Begins + 60);
        TestPlayer player = LogIn(server);
        long passPoints = 0;
        for (int day = 1; day <= 4; day++)
        {
            for (int step = 1; step <= 5; step++)
            {
                DailyMissionData before = Missions(player).daily_quest!;
                Assert.Equal((step, 0), (before.step, before.curr));
                Assert.True(before.all > 0 && before.mission != "");
                Assert.Equal("There is nothing to collect here.", player.Ask<ClientResponse>("daily_quest_claim").error);
                // Reaches the goal without playing. The claim before it shows that an unfinished
                // mission pays nothing.
                server.Change(player, state => state.Missions.Daily.Mission.Count = before.all);

                DailyMissionItemClaimResponse claim = player.Ask<DailyMissionItemClaimResponse>("daily_quest_claim");
                // The reply names the step that was paid, and the points are those which the
                // mission list promised for it. That list has one entry a step, hence the index
                // step - 1.
                Assert.Equal((step, before.mp_point![step - 1]), (claim.prev_step, ValueOf(claim.reward, RewardType.mp_point)));
                Assert.Equal(before.weekly_curr + ValueOf(claim.reward, RewardType.weekly_point), claim.daily_quest!.weekly_curr);
                Assert.Equal(claim.mission_pass_step, Missions(player).ocean_pass!.step);
                passPoints += before.mp_point[step - 1];
            }
            DailyMissionData done = Missions(player).daily_quest!;
            // After the fifth claim the day is done: step 0 with none of one, which can't be
            // claimed. Each day has brought 100 points of the week.
            Assert.Equal((0, 0, 1, day * 100), (done.step, done.curr, done.all, done.weekly_curr));
            Assert.Equal("There is nothing to collect here.", player.Ask<ClientResponse>("daily_quest_claim").error);
            // The week pays at 400 points, so the claims at 100, 200 and 300 are refused and the
            // one after the fourth day succeeds.
            if (day < 4)
                Assert.Equal("There is nothing to collect here.", player.Ask<ClientResponse>("weekly_reward_claim").error);
            server.Time += TimeSpan.FromDays(1);
        }

        MissionPassData pass = Missions(player).ocean_pass!;
        // The pass turns points into steps, so the points earned are those left over plus the
        // goals of the steps that were passed.
        Assert.Equal(passPoints, pass.curr + Enumerable.Range(0, pass.step).Sum(MissionPassTable.GoalAt));
        ClamHarvestData clams = Missions(player).clam_harvest!;
        // Earned over four days, which makes two gold and three silver pickaxes a day.
        Assert.Equal((8, 12), (clams.gold!.pickaxe, clams.silver!.pickaxe));

        Purse purse = new(player);
        CommonRewardData[] prizes = player.Ask<DailyMissionPointClaimResponse>("weekly_reward_claim").data!.reward!;
        Assert.Equal(purse.With(prizes), new Purse(player));
        Assert.True(ValueOf(prizes, RewardType.coin) > 0);
        Assert.Equal("There is nothing to collect here.", player.Ask<ClientResponse>("weekly_reward_claim").error);
        // The state of the week's reward is 0 while it isn't reached, 1 while it waits and 2 once
        // it is paid.
        Assert.Equal(2, Missions(player).daily_quest!.n);
        // Four days after Monday it is Friday, so three more lead into the next week, where points
        // and state begin at zero.
        server.Time += TimeSpan.FromDays(3);
        Assert.Equal((0, 0), (Missions(player).daily_quest!.n, Missions(player).daily_quest!.weekly_curr));
    }

    /// <summary>Also for who comes back days later. Then the day of his return begins, and nothing is paid twice.</summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(5, 1)]
    [InlineData(2, 12)]
    public void AMissionThatWasReachedBeforeTheDayEndedWaitsForItsPlayer(int step, int daysLater)
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        player.Enter(Machine);
        server.Change(player, state =>
        {
            // Puts the player at the wanted step with a mission that a single spin completes.
            state.Missions.Daily.Step = step;
            state.Missions.Daily.Mission = new Mission { Kind = "spin", Goal = 1, Stake = 1_000 };
        });
        // One second before the day ends, so the spin below still counts for the old day.
        server.Time = EndOf(MissionCalendar.DayAt, server).AddSeconds(-1);
        Assert.Equal((1, 1), (player.Spin(Machine, cheat: 6).daily_quest!.curr, Missions(player).daily_quest!.all));

        // Two seconds lead just past the end of the day, and the rest are whole days. Twelve days
        // later another week has begun as well.
        server.Time = server.Time.AddSeconds(2).AddDays(daysLater - 1);
        DailyMissionData waiting = Missions(player).daily_quest!;
        Assert.Equal((step, 1, 1), (waiting.step, waiting.curr, waiting.all));
        // The waiting mission is shown with the end of the present day, not with that of the day
        // on which it was reached.
        Assert.True(waiting.daily_end_ts > server.Time.ToUnixTimeSeconds());
        DailyMissionItemClaimResponse claim = player.Ask<DailyMissionItemClaimResponse>("daily_quest_claim");
        Assert.Equal(waiting.mp_point![step - 1], ValueOf(claim.reward, RewardType.mp_point));
        DailyMissionData next = claim.daily_quest!;
        // The old step is paid, but the next mission is step 1 of a new day and not the following
        // step of the old one.
        Assert.Equal((step, step, 1, 0), (claim.prev_step, next.prev_step, next.step, next.curr));
        Assert.Equal("There is nothing to collect here.", player.Ask<ClientResponse>("daily_quest_claim").error);
        // Asking again gives the same mission, so the new day was kept and isn't made afresh for
        // each request.
        Assert.Equal((1, next.mission, next.all), (Missions(player).daily_quest!.step, Missions(player).daily_quest!.mission, Missions(player).daily_quest!.all));
        // The unfinished mission of this day doesn't wait, unlike the one that had been reached.
        server.Time += TimeSpan.FromDays(1);
        Assert.Equal(1, Missions(player).daily_quest!.step);
    }

    /// <summary>
    /// A week is full at 400 points. 360 become 400 by the 40 of the mission that still waits, and
    /// then belong to the old week. 350 would make 390, which isn't enough, so the 40 go to the new
    /// week. The third column lets further weeks pass before the claim.
    /// </summary>
    [Theory]
    [InlineData(400, false, 0, 0)]
    [InlineData(400, false, 2, 0)]
    [InlineData(360, true, 0, 0)]
    [InlineData(360, true, 2, 0)]
    [InlineData(350, true, 0, 40)]
    public void AFullWeekWaitsForItsPlayerAndLeavesTheNextOneAsItIs(int points, bool isMissionWaiting, int weeksAway, int pointsOfNextWeek)
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        Missions(player);
        server.Time = EndOf(MissionCalendar.WeekAt, server).AddSeconds(-1);
        // Asked within the last second of the week, so that this day has begun before its state is
        // overwritten below.
        Missions(player);
        server.Change(player, state =>
        {
            DailyMissionState daily = state.Missions.Daily;
            daily.WeeklyPoints = points;
            daily.Step = 5;
            daily.Mission = new Mission { Kind = "spin", Goal = 1, Count = isMissionWaiting ? 1 : 0 };
        });
        server.Time += TimeSpan.FromSeconds(2);
        // In the weeks between the player looks at his missions but claims nothing. What waits has
        // to outlast those requests too.
        for (int missed = 0; missed < weeksAway; missed++)
        {
            Missions(player);
            server.Time += TimeSpan.FromDays(7);
        }
        // Claimed in a later week than it was reached in, and still worth its 40 points.
        if (isMissionWaiting)
            Assert.Equal(40, ValueOf(player.Ask<DailyMissionItemClaimResponse>("daily_quest_claim").reward, RewardType.weekly_point));

        bool isFull = pointsOfNextWeek == 0;
        DailyMissionData week = Missions(player).daily_quest!;
        // A full week is shown as waiting with its 400 points. Otherwise the new week is shown
        // with what the late mission brought.
        Assert.Equal(isFull ? (1, 400) : (0, pointsOfNextWeek), (week.n, week.weekly_curr));
        // The end belongs to the present week, which is one second old.
        Assert.True(week.weekly_end_ts > server.Time.AddDays(6).ToUnixTimeSeconds());
        Purse purse = new(player);
        DailyMissionPointClaimResponse claim = player.Ask<DailyMissionPointClaimResponse>("weekly_reward_claim");
        Assert.Equal(isFull, claim.ret == 0);
        // A refused claim has no data and counts as no rewards, so the purse must then be
        // unchanged.
        Assert.Equal(purse.With(claim.data?.reward ?? []), new Purse(player));
        Assert.Equal("There is nothing to collect here.", player.Ask<ClientResponse>("weekly_reward_claim").error);
        // The state is 0 and not 2: the claim paid for the old week and leaves the new one
        // unclaimed.
        Assert.Equal((0, pointsOfNextWeek), (Missions(player).daily_quest!.n, Missions(player).daily_quest!.weekly_curr));

        // The new week can be filled and paid as every other.
        server.Change(player, state => state.Missions.Daily.WeeklyPoints = 400);
        // 400 points are set by hand here. Had the late claim been booked on the new week, this
        // one would be refused.
        Assert.Equal(0, player.Ask<ClientResponse>("weekly_reward_claim").ret);
        server.Time += TimeSpan.FromDays(7);
        Assert.Equal((0, 0), (Missions(player).daily_quest!.n, Missions(player).daily_quest!.weekly_curr));
    }

    [Fact]
    public void ASpinQuestThatWasReachedBeforeTheDayEndedWaitsForItsPlayer()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        SpinQuestData quest = player.Enter(Machine).spin_quest!;
        // One short of the goal, so that the spin in the day's last second reaches it.
        server.Change(player, state => state.Missions.SpinQuest.Mission.Count = quest.goal - 1);
        server.Time = EndOf(MissionCalendar.DayAt, server).AddSeconds(-1);
        Assert.Equal(quest.goal, player.Spin(Machine, cheat: 6).spin_quest!.curr);

        server.Time += TimeSpan.FromSeconds(2);
        long coins = player.Coins;
        SpinQuestCollectData claim = player.Ask<CollectSpinQuestResponse>("spin_quest_claim").data!;
        Assert.Equal((quest.reward_coin, coins + quest.reward_coin), (claim.reward_coin, player.Coins));
        // The claim pays the quest of yesterday and answers with the first step of today, not with
        // the second step.
        Assert.Equal((1, quest.goal), (claim.next_step, claim.next_goal));
        Assert.Equal("There is nothing to collect here.", player.Ask<ClientResponse>("spin_quest_claim").error);
        Assert.Equal((1, 0), (player.Enter(Machine).spin_quest!.step, player.Enter(Machine).spin_quest!.curr));
    }

    /// <summary>Each kind against a count of the records that the client gets.</summary>
    [Fact]
    public void EveryKindOfMissionCountsWhatItSays()
    {
        // The bet of all spins in the table. With it paybet counts at a requirement of 100,000 and
        // doesn't at 100,001.
        const long bet = 100_000;
        (string Kind, long Requirement, Func<GameSpinResponse, bool, long> Count)[] table =
        [
            ("spin", 0, (_, isPaid) => isPaid ? 1 : 0),
            ("spins", 0, (_, isPaid) => isPaid ? 1 : 0),
            ("bettotal", 0, (_, isPaid) => isPaid ? bet : 0),
            ("wintotal", 0, (spin, _) => ClientBooks.WinOf(spin.data!)),
            ("paywin", 150_000, (spin, _) => ClientBooks.WinOf(spin.data!) >= 150_000 ? 1 : 0),
            ("paybet", bet, (_, isPaid) => isPaid ? 1 : 0),
            ("paybet", bet + 1, (_, _) => 0),
            ("wins", 0, (spin, _) => ClientBooks.WinOf(spin.data!) > 0 ? 1 : 0),
            ("free", 0, (spin, _) => spin.data!.free_choice > 0 ? 1 : 0),
            ("freespins", 0, (_, isPaid) => isPaid ? 0 : 1),
            ("lvup", 0, (spin, _) => spin.level!.levelup_bonus > 0 ? 1 : 0),
            ("time", 0, (_, _) => 0),
        ];
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        Missions(player);
        // The table's functions reckon from the client's reply what a mission should have counted.
        // They get the reply and whether the spin was paid or free.
        foreach ((string kind, long requirement, Func<GameSpinResponse, bool, long> count) in table)
        {
            server.Change(player, state =>
            {
                state.Level = 13;
                // A goal that can't be reached in thirty spins, so the count is never cut off by
                // completing the mission.
                state.Missions.Daily.Mission = new Mission { Kind = kind, Goal = long.MaxValue / 2, Requirement = requirement };
            });
            player.Enter(Machine);
            player.Bet(Machine, bet);
            long expected = 0, told = 0;
            // The first spin is paid. Afterwards the flag always speaks of the spin to come, and
            // is therefore updated at the end of the loop.
            bool isPaid = true;
            for (int spin = 0; spin < 30; spin++)
            {
                // The eleventh spin asks for scenario 1, and the others are left to chance.
                GameSpinResponse reply = player.Spin(Machine, cheat: spin == 10 ? 1 : -1);
                expected += count(reply, isPaid);
                told = reply.daily_quest!.curr;
                // An open choice has to be answered before the next spin.
                if (reply.data!.free_choice > 0)
                    player.Ask<GameChoiceResponse>("choice", new() { ["slotid"] = Machine, ["choice"] = 3 });
                // The next spin costs a bet only if this one left neither a choice nor free spins.
                isPaid = reply.data.free_choice + reply.data.free_remained == 0;
            }
            Assert.True(expected == told, $"{kind}: {told} instead of {expected}");
            // A kind that never occurred would agree at zero and prove nothing. Only time and the
            // requirement above the bet are expected to stay there.
            Assert.True(expected > 0 || kind == "time" || requirement > bet, $"No {kind} to count");
            // Plays remaining free spins to their end, so that the next kind starts with a paid
            // spin.
            while (!isPaid)
                isPaid = player.Spin(Machine).data!.free_remained == 0;
        }
    }

    /// <summary>Candy Pop Lane has games inside its free spins, and keeps the count of all of them by itself.</summary>
    [Fact]
    public void FreeSpinsCountAlsoWhereTheMachineKeepsTheirNumber()
    {
        const int Candies = 1062;
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        Missions(player);
        server.Change(player, state =>
        {
            state.Level = Sheet1062.Sheet.UnlockLevel;
            state.Missions.Daily.Mission = new Mission { Kind = "freespins", Goal = long.MaxValue / 2 };
        });
        player.Enter(Candies);
        GameSpinResponse reply = player.Spin(Candies, cheat: Array.Find(Sheet1062.Sheet.Scenarios, row => row.Name == Scenario.FreeSpins)!.Id);
        int freeSpins = 0;
        // Each reply tells what comes next. Unless that is one of the games inside, the next
        // request is a free spin and is counted, until the reply says that the free spins are
        // over.
        for (; Sheet1062.ScatterFreeEnded.In(reply.data!.extras) == 0; reply = player.Spin(Candies))
            if (!Sheet1062.IsGame((int)Sheet1062.NextMode.In(reply.data.extras)))
                freeSpins++;
        // The lower limit keeps the comparison below from passing without any free spins, the
        // upper one shows a series that doesn't end.
        Assert.InRange(freeSpins, 2, 100);
        Assert.Equal(freeSpins, reply.daily_quest!.curr);
    }

    [Fact]
    public void AGreatWinCountsOnceAndOnlyWhenItWasOne()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        player.Enter(Machine);
        server.Change(player, state => state.Missions.Daily.Mission = new Mission { Kind = "big", Goal = 5 });
        // Sends a bet of one and the highest possible win. The zero after an ordinary spin shows
        // that these numbers don't make a win great.
        long celebrate(string win, int machine = Machine) => player.Ask<WinEventResponse>("win_event", new()
        {
            ["slotid"] = machine.ToString(),
            ["win_type"] = win,
            ["bet"] = 1L,
            ["coin"] = long.MaxValue,
        }).daily_quest!.curr;

        player.Spin(Machine, cheat: 6);
        Assert.Equal(0, celebrate("big"));
        // This scenario's win is a huge one. Other names for it count nothing, and neither does
        // the right name with a machine on which it wasn't won.
        player.Spin(Machine, cheat: 3);
        Assert.Equal(0, celebrate("epic"));
        Assert.Equal(0, celebrate("giant"));
        Assert.Equal(0, celebrate("huge", 1001));
        Assert.Equal(1, celebrate("huge"));
        // The same win told twice counts once. A new great win is needed for the count to reach
        // two.
        Assert.Equal(1, celebrate("huge"));
        player.Spin(Machine, cheat: 2);
        Assert.Equal(2, celebrate("big"));
    }

    /// <summary>Marks can be picked again and again, and the rest of a series adds little to its great win.</summary>
    [Fact]
    public void AGreatWinIsNotCelebratedAgainForWhatComesAfterIt()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        player.Enter(Machine);
        server.Change(player, state => state.Missions.Daily.Mission = new Mission { Kind = "big", Goal = 9 });
        long celebrate(int machine) => player.Ask<WinEventResponse>("win_event", new() { ["slotid"] = $"{machine}", ["win_type"] = "big" }).daily_quest!.curr;
        // Picks five marks, a request to the machine that isn't a spin and must not renew the
        // right to celebrate.
        void pick() => Assert.Equal(0, player.Ask<GameSpecialResponse>("special", new() { ["slotid"] = 1058, ["act"] = KenoSheet.Pick, ["extras"] = new[] { 1, 2, 3, 4, 5 } }).ret);
        int scenario(int machine, string name) => MachineSheets.Find(machine)!.Scenarios.First(row => row.Name == name).Id;

        pick();
        player.Spin(1058, scenario(1058, Scenario.Jackpot));
        // After the jackpot counted once, neither telling it again nor picking marks in between
        // adds to the count.
        for (int again = 0; again < 3; again++)
        {
            Assert.Equal(1, celebrate(1058));
            pick();
        }

        player.Spin(1001, scenario(1001, Scenario.FreeSpins));
        // Inside the free spins each big win counts at its own spin. The spins without a win after
        // it leave the count as it is, although the series' sum is still great.
        foreach ((string spin, long count) in new[] { ("big win", 2), ("no win", 2), ("no win", 2), ("big win", 3) })
        {
            player.Spin(1001, scenario(1001, spin));
            Assert.Equal(count, celebrate(1001));
        }

        // At the end the client celebrates what all free spins have won together.
        while (player.Spin(1001, scenario(1001, "no win")).data!.free_remained > 0)
            Assert.Equal(3, celebrate(1001));
        // The loop has ended with the last free spin, so now the sum of the series counts, and
        // counts once.
        Assert.Equal(4, celebrate(1001));
        Assert.Equal(4, celebrate(1001));
    }

    [Fact]
    public void ThePassPaysEachStepOnceAndItsBoughtLaneOnlyToItsOwner()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        // The season has to be the present one. A pass of another season would be closed and a new
        // one begun, as the end of this test shows.
        server.Change(player, state => state.Missions.Pass = new MissionPassState { Season = SeasonOf(server), Step = 5 });
        Purse purse = new(player);
        // Step 0 can be claimed from the start and type 0 is the free lane.
        MissionPassClaimData pearls = Claim(player, 0, 0).pass!;
        Assert.Equal(("pearl", 150), (pearls.rwd, pearls.val));
        Assert.Equal(purse with { Pearls = purse.Pearls + 150 }, new Purse(player));
        (int Step, int Type)[] refused = [(0, 0), (6, 0), (-1, 0), (102, 0), (101, 0), (0, 1), (0, 2), (0, 3)];
        // What is refused: a step already taken, one not yet reached, numbers out of range or
        // beyond the free lane, and the types that need a bought pass.
        foreach ((int step, int type) in refused)
            Assert.Equal("There is nothing to collect here.", Claim(player, step, type).error);

        MissionPassClaimAllResponse preview = player.Ask<MissionPassClaimAllResponse>("ocean_pass_claim_preview");
        // The preview takes nothing. It lists free steps 1 to 5, as step 0 is taken, and bought
        // steps 0 to 5, though the pass isn't bought yet.
        Assert.Equal((5, 6), (preview.free!.Length, preview.buy!.Length));
        MissionPassClaimAllResponse taken = player.Ask<MissionPassClaimAllResponse>("ocean_pass_all_claim");
        // The claim itself leaves the bought lane alone until the pass is paid for.
        Assert.Equal((5, 0), (taken.free!.Length, taken.buy!.Length));
        Assert.Empty(player.Ask<MissionPassClaimAllResponse>("ocean_pass_all_claim").free!);

        Assert.Equal(0, server.Buy(player, "missionpass.mission").ret);
        // A pass is sold once a season, so the second payment is turned down.
        Assert.Equal(BackendCodes.NotForSale, server.Pay("missionpass.mission").code);
        // Taken anew after the purchase, so that the comparison covers the claim alone.
        purse = new(player);
        taken = player.Ask<MissionPassClaimAllResponse>("ocean_pass_all_claim");
        // The steps reached before the purchase are paid in the bought lane afterwards, all six of
        // them.
        Assert.Equal((0, 6), (taken.free!.Length, taken.buy!.Length));
        // Five hundred VIP points came with the pass, and the second class with them.
        Assert.Equal(16_890_000L * GrowthTable.At(10) / 100 * 13 / 10, taken.buy[3].val);
        Assert.Equal(purse.With([.. taken.buy.Select(reward => new CommonRewardData(reward.rwd, reward.val))]), new Purse(player));

        // What is left at the end of the season comes into the inbox: the free step 6, and its bought one.
        server.Change(player, state => state.Missions.Pass.Step = 6);
        server.Time += TimeSpan.FromDays(28);
        MissionPassData next = Missions(player).ocean_pass!;
        // The new season starts at step 0 without the bought pass, and its free step 0 can be
        // claimed.
        Assert.Equal((0, 0, false, 1), (next.step, next.curr, next.buy!.missionpass, next.free!.status![0]));
        InboxItemData[] messages = player.Ask<InboxRespnose>("inbox").data!;
        Assert.Equal([("ticket", 4)], messages.Where(message => message.type == (int)InboxItemType.OceanPassReward).Select(message => (message.rwd, message.val)));
    }

    [Fact]
    public void PassesBringTheVipPointsThatTheyTellByTheClass()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        const int Gold = 3;
        server.Change(player, state => state.VipPoints = VipTable.PointsOf(Gold));
        MissionPassBuyItemData offer = Missions(player).ocean_pass!.buy!;
        // A pass brings 500 points without a class, as in the test above, and 500 × 3 / 2 = 750 in
        // this one. By the same factor the 135 for steps come from 90.
        Assert.Equal((750, 135), (offer.items![0].vip_point, offer.reach_level![0].vip_point));
        // The purchase has to grant the number that was shown with the offer.
        Assert.Equal(750, server.Buy(player, offer.items[0].itemid!).vip_point);
        Assert.Equal(135, server.Buy(player, offer.reach_level[0].itemid!).vip_point);
    }

    [Fact]
    public void BetterPassesBringStepsAndMorePointsAndTheBestOneGoesOn()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        string[] offered() => [.. Missions(player).ocean_pass!.buy!.items!.Select(item => item.type!)];
        int step() => Missions(player).ocean_pass!.step;

        Assert.Equal(["missionpass", "boostpass"], offered());
        long points = Missions(player).daily_quest!.mp_point![0];
        server.Buy(player, "missionpass.boost");
        // The boost pass brings 20 steps at once and half as many points again for each daily
        // mission.
        Assert.Equal((20, points * 3 / 2), (step(), Missions(player).daily_quest!.mp_point![0]));
        Assert.Equal(["superpass"], offered());
        server.Buy(player, "missionpass.l1");
        // This level product adds another 20 steps.
        Assert.Equal(40, step());
        server.Buy(player, "missionpass.super");
        // The upgrade from the boost pass adds no steps, and after it no pass is left to sell.
        Assert.Equal(40, step());
        Assert.Empty(offered());

        server.Change(player, state => state.Missions.Pass.Step = 125);
        MissionPassData pass = Missions(player).ocean_pass!;
        // With the best pass the lanes run from step 0 to 131, which makes 132 entries. From step
        // 125 the one product for steps left leads to 130.
        Assert.Equal((132, 132, 1, 130), (pass.free!.types!.Length, pass.buy!.status!.Length, pass.buy.reach_level!.Length, pass.buy.reach_level[0].level));
        server.Buy(player, "missionpass.l0");
        // At the last step that can be bought the product is no longer for sale.
        Assert.Equal(BackendCodes.NotForSale, server.Pay("missionpass.l0").code);
        server.Change(player, state => state.Missions.Pass.Step = 131);
        pass = Missions(player).ocean_pass!;
        // At step 131 the points are shown as full. This step has nothing in the free lane and
        // coins in the bought one.
        Assert.Equal((pass.all, "none", "coin"), (pass.curr, pass.free!.types![^1], pass.buy!.types![^1]));
        // Type 1 claims the bought lane up to step 101, type 2 the steps beyond it that come with
        // the best pass.
        Assert.Equal("coin", Claim(player, 101, 1).pass!.rwd);
        Assert.Equal("coin", Claim(player, 131, 2).pass!.rwd);

        // Without the feature the server sells no pass, whatever the player's state holds.
        server.Restart(options => options with { Features = options.Features with { MissionPass = false } });
        Assert.Equal(BackendCodes.NotForSale, server.Pay("missionpass.mission").code);
    }

    [Fact]
    public void MachineMissionsBringPointsAndPointsBringRewards()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        TidorBlitzMissionData[] missions = Missions(player).tidor_blitz!.mission!;
        // No machine has two missions at a time, so entering a machine leads to a single mission,
        // as the next check uses.
        Assert.Equal(missions.Length, missions.Select(mission => mission.slotid).Distinct().Count());
        Assert.Equal((0, missions[0].all), (player.Enter(missions[0].slotid).tidor_blitz_mission!.curr, player.Enter(missions[0].slotid).tidor_blitz_mission!.all));
        Assert.Equal("There is nothing to collect here.", ClaimMission(player, 0).error);
        // An index outside the list is refused like an unfinished mission.
        Assert.Equal("There is nothing to collect here.", ClaimMission(player, 99).error);

        // The first step needs 300 points, which the first mission brings exactly: step 2 begins
        // at 0. The second mission on the same place is harder and brings 450.
        for (int round = 0; round < 2; round++)
        {
            FinishMission(server, player);
            TidorBlitzClaimResponse claim = ClaimMission(player, 0);
            Assert.Equal(round == 0 ? 300 : 450, ValueOf(claim.reward, RewardType.blitz_point));
            Assert.Equal((2, round * 450), (claim.tidor_blitz_step, claim.tidor_blitz_curr));
        }
        TidorBlitzData data = Missions(player).tidor_blitz!;
        // The difficulty has grown by one with each claim, and the count starts again.
        Assert.Equal((2, 0), (data.mission![0].difficulty, data.mission[0].curr));
        Assert.Equal([1, 0, 0], data.status![..3]);
        Purse purse = new(player);
        TidorBlitzClaimResponse reward = ClaimStep(player, 1);
        Assert.Equal((data.types![0], data.values![0]), (reward.reward![0].rwd, reward.reward[0].val));
        Assert.Equal(purse.With(reward.reward), new Purse(player));
        // Step 1 is already taken, 2 isn't reached, and 0 and 12 lie outside the eleven steps.
        foreach (int step in (int[])[1, 2, 0, 12])
            Assert.Equal("There is nothing to collect here.", ClaimStep(player, step).error);

        // The last step keeps its points until it is claimed, and begins again.
        server.Change(player, state => (state.Missions.PointEvent.Step, state.Missions.PointEvent.Points) = (11, 3_300));
        FinishMission(server, player);
        // The points stand at 4,000 after this mission, and the step stays at 11 until its reward
        // is claimed.
        Assert.Equal((11, 4_000), (ClaimMission(player, 0).tidor_blitz_step, Missions(player).tidor_blitz!.curr));
        // The claim takes the step's 3,500 points and leaves 500, which count towards the same
        // step again.
        Assert.Equal((11, 500), (ClaimStep(player, 11).tidor_blitz_step, Missions(player).tidor_blitz!.curr));
        Assert.Equal("There is nothing to collect here.", ClaimStep(player, 11).error);

        // A week later the event begins anew, with step, points and difficulty at their start.
        server.Time += TimeSpan.FromDays(7);
        data = Missions(player).tidor_blitz!;
        Assert.Equal((1, 0, 0), (data.step, data.curr, data.mission![0].difficulty));
    }

    [Fact]
    public void MachinesAreAskedOnlyForWhatTheyHave()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        // High enough that no machine is left out because of its level.
        server.Change(player, state => state.Level = 1_000);
        HashSet<(int Machine, string Kind)> asked = [];
        // Collects which kind was asked of which machine. The set holds each pair once, however
        // often it comes up in 400 days.
        for (int day = 0; day < 400; day++, server.Time += TimeSpan.FromDays(1))
            asked.UnionWith(Missions(player).tidor_blitz!.mission!.Select(mission => (mission.slotid, mission.mission!)));
        ILookup<bool, MachineSheet> machines = MachineSheets.All.ToLookup(sheet => sheet.FreeSpins is not null);
        // machines[false] are the machines without free spins, and none of them may be asked for
        // any.
        Assert.Empty(asked.Where(mission => mission.Kind == "free").IntersectBy(machines[false].Select(sheet => sheet.Id), mission => mission.Machine));
        Assert.DoesNotContain((1058, "big"), asked);
        // More than five kinds a machine on average. With few pairs collected the two checks above
        // would say little.
        Assert.True(asked.Count > MachineSheets.All.Count() * 5);
    }

    [Fact]
    public void OneClamHoldsThePrizeAndLeftPickaxesArePaidOut()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        // The bed is part of the request's name, so gold and silver are two requests with the same
        // reply.
        HarvestResponse pick(int index, string bed = "gold") => player.Ask<HarvestResponse>($"{bed}_harvest", new() { ["index"] = index });
        Assert.Equal("You don't have a pickaxe for this.", pick(0).error);
        Assert.Equal(["g.pickaxe1", "g.pickaxe3", "s.pickaxe1", "s.pickaxe3"], Missions(player).clam_harvest!.item!.Select(item => item.itemid));
        server.Buy(player, "s.pickaxe3");
        Assert.Equal((0, 3), (Missions(player).clam_harvest!.gold!.pickaxe, Missions(player).clam_harvest!.silver!.pickaxe));

        // The prize may lie in the last clam or in an earlier one. Both have to happen within the
        // thirty weeks, which the check after the loop demands.
        bool sawLeftovers = false, sawLastClam = false;
        for (int week = 0; week < 30; week++, server.Time += TimeSpan.FromDays(7))
        {
            // Another seed each week lets the prize turn up at different picks.
            server.Restart(options => options with { Seed = week });
            server.Change(player, state => state.Missions.Clams.Gold.Pickaxes = 7);
            CommonRewardData[] promised = Missions(player).clam_harvest!.gold!.reward!;
            // Seven pickaxes for seven clams, taken from the last to the first, so clam is also
            // the number of pickaxes left after the pick.
            for (int clam = 6; clam >= 0; clam--)
            {
                Purse purse = new(player);
                HarvestData harvest = pick(clam).data!;
                if (harvest.reward is null)
                {
                    // clam_index has a bit for each open clam. After the first pick, clam 6, six
                    // pickaxes are left and one bit is set.
                    Assert.Equal((clam, 7 - clam), (harvest.pickaxe, int.PopCount(harvest.clam_index)));
                    Assert.Equal(purse, new Purse(player));
                    // Picking an open clam again is refused and costs no pickaxe, or the count in
                    // the next turn would be wrong.
                    Assert.Equal("There is nothing to collect here.", pick(clam).error);
                    continue;
                }
                // With the prize all seven clams count as open, 127, and the pickaxes left are
                // used up: their number is in use_pickaxe.
                Assert.Equal((127, 0, clam), (harvest.clam_index, harvest.pickaxe, harvest.use_pickaxe));
                Assert.Equal(promised.Select(reward => reward.val), harvest.reward.Select(reward => reward.val));
                // The prize comes together with coins for the unused pickaxes. If the last clam
                // held it, none are left and the bonus is zero.
                Assert.Equal(purse.With([.. harvest.reward, new("coin", harvest.remaining_bonus)]), new Purse(player));
                Assert.Equal(clam > 0, harvest.remaining_bonus > 0);
                sawLeftovers |= clam > 0;
                sawLastClam |= clam == 0;
                Assert.Equal("There is nothing to collect here.", pick(0).error);
                break;
            }
        }
        Assert.True(sawLeftovers && sawLastClam);
        // An index past the seven clams is refused for that reason, and not for want of a pickaxe.
        Assert.Equal("There is nothing to collect here.", pick(7).error);
        // At the very beginning of a week the silver bed is still closed.
        server.Time = DateTimeOffset.FromUnixTimeSeconds(MissionCalendar.WeekAt(server.Time.ToUnixTimeSeconds()).Begins);
        Assert.Equal("This isn't ready yet.", pick(0, "silver").error);
    }

    /// <summary>Whoever buys a pickaxe for the last two clams finds the prize with every other one.</summary>
    [Fact]
    public void ThePrizeIsAsLikelyInEachOfTheClamsThatAreLeft()
    {
        // The bits of clams 0 to 4 are set, so 5 and 6 are left.
        const int AllButTwo = 0b0011111, Harvests = 40;
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        Missions(player);
        int found = 0;
        for (int harvest = 0; harvest < Harvests; harvest++)
        {
            server.Restart(options => options with { Seed = harvest });
            // Only one pickaxe is given, so a harvest is one try at clam 5.
            server.Change(player, state => (state.Missions.Clams.Gold.Open, state.Missions.Clams.Gold.Pickaxes) = (AllButTwo, 1));
            if (player.Ask<HarvestResponse>("gold_harvest", new() { ["index"] = 5 }).data!.reward is not null)
                found++;
        }
        // Half of the forty tries should find it, which is 20. Anything from 16 to 24 is accepted.
        Assert.InRange(found, Harvests * 2 / 5, Harvests * 3 / 5);
    }

    [Fact]
    public void QuestsBesideTheReelsFollowOneAnother()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        player.Enter(Machine);
        Assert.Equal("There is nothing to collect here.", player.Ask<ClientResponse>("spin_quest_claim").error);
        Assert.Equal("There is nothing to collect here.", player.Ask<ClientResponse>("quest_claim").error);
        // One spin counts for both quests, although they are claimed by different requests.
        Assert.Equal((1, 1), (player.Spin(Machine).spin_quest!.curr, player.Enter(Machine).quest_clam!.curr));

        for (int step = 1; step <= 5; step++)
        {
            SpinQuestData quest = player.Enter(Machine).spin_quest!;
            Assert.Equal((step, "spins"), (quest.step, quest.mission));
            server.Change(player, state => state.Missions.SpinQuest.Mission.Count = quest.goal);
            Purse purse = new(player);
            SpinQuestCollectData claim = player.Ask<CollectSpinQuestResponse>("spin_quest_claim").data!;
            Assert.Equal((quest.reward_coin, quest.reward_pearl, quest.reward_ticket), (claim.reward_coin, claim.reward_pearl, claim.reward_ticket));
            // The purse must grow by exactly what the claim tells in each of the three currencies.
            Assert.Equal(new Purse(purse.Coins + claim.reward_coin, purse.Pearls + claim.reward_pearl, purse.Tickets + claim.reward_ticket), new Purse(player));
            // After the fifth step the reply names no further quest. The spins below then carry
            // none until the next day, which begins at step 1.
            Assert.Equal(step < 5 ? (step + 1, "spins") : (0, ""), (claim.next_step, claim.next_mission));
        }
        Assert.Null(player.Spin(Machine, cheat: 6).spin_quest);
        server.Time += TimeSpan.FromDays(1);
        Assert.Equal(1, player.Spin(Machine, cheat: 6).spin_quest!.step);

        // These quests have no daily end: eight follow each other without moving the clock, and no
        // two neighbours ask for the same.
        for (int count = 0; count < 8; count++)
        {
            QuestClamData quest = player.Enter(Machine).quest_clam!;
            server.Change(player, state => state.Missions.QuestClam.Mission.Count = quest.goal);
            Purse purse = new(player);
            QuestClamCollectData claim = player.Ask<QuestClamCollectResponse>("quest_claim").data!;
            Assert.Equal(new Purse(purse.Coins + quest.reward_coin, purse.Pearls + quest.reward_pearl, purse.Tickets + quest.reward_ticket), new Purse(player));
            QuestClamData next = player.Enter(Machine).quest_clam!;
            Assert.Equal((next.mission, next.goal, 0), (claim.next_mission, claim.next_goal, next.curr));
            Assert.NotEqual(quest.mission, next.mission);
        }
    }

    /// <summary>What is asked in coins was cheap at the lower level, and is paid as cheaply.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    public void AQuestThatCountsSpinsPaysByTheLevelAtWhichItIsMet(int quest, bool grows)
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        // The number of finished quests decides which one of the table is on.
        server.Change(player, state => state.Missions.QuestClam.Done = quest);
        long promised = player.Enter(Machine).quest_clam!.reward_coin;
        server.Change(player, state =>
        {
            // The level rises and the quest is completed in the same change, so it was given at
            // the lower level and is met at the higher one.
            Progress.Raise(state, 60);
            state.Missions.QuestClam.Mission.Count = state.Missions.QuestClam.Mission.Goal;
        });
        long coins = player.Coins, paid = player.Ask<QuestClamCollectResponse>("quest_claim").data!.reward_coin;
        // Quest 0 is paid by the usual bet at level 60. Quest 2 keeps the promise made at the old
        // level, for which its goal was set.
        Assert.Equal(grows ? QuestTable.Clam[quest].Coins * BetTable.UsualAt(60) : promised, paid);
        Assert.True(paid >= promised);
        Assert.Equal(coins + paid, player.Coins);
    }

    [Fact]
    public void WithoutASeaQuestsPayCoinsAlone()
    {
        using TestServer server = new();
        server.Restart(options => options with { Features = options.Features with { Ocean = false } });
        TestPlayer player = server.LogIn();
        player.Enter(Machine);
        // One more than the five spin quests of a day, so the last turn finds none to claim and
        // skips that check.
        for (int quest = 0; quest < 6; quest++)
        {
            server.Change(player, state =>
            {
                state.Missions.SpinQuest.Mission.Count = state.Missions.SpinQuest.Mission.Goal;
                state.Missions.QuestClam.Mission.Count = state.Missions.QuestClam.Mission.Goal;
            });
            QuestClamCollectData clam = player.Ask<QuestClamCollectResponse>("quest_claim").data!;
            Assert.Equal((true, 0, 0), (clam.reward_coin > 0, clam.reward_pearl, clam.reward_ticket));
            if (player.Ask<CollectSpinQuestResponse>("spin_quest_claim").data is { } spins)
                Assert.Equal((true, 0, 0), (spins.reward_coin > 0, spins.reward_pearl, spins.reward_ticket));
        }
    }

    /// <summary>A scenario's number, and whether others hear of it: a great win, once all its free spins are over.</summary>
    [Theory]
    [InlineData(6, 5, false)]
    [InlineData(4, 2, false)]
    [InlineData(4, 3, true)]
    public void OthersClapForGreatWins(int scenario, int level, bool isNews)
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        player.Bet(Machine, 1_000);
        server.Change(player, state => state.Level = level);
        // ts is the server's time when the win is news and 0 otherwise. Scenario 4 is news at
        // level 3 and not at level 2, so the level decides as well as the win.
        Assert.Equal(isNews ? server.Time.ToUnixTimeSeconds() : 0, player.Spin(Machine, cheat: scenario).noti!.ts);
        // The news comes with one spin and isn't repeated with the next.
        Assert.Equal(0, player.Spin(Machine, cheat: 6).noti!.ts);
    }

    [Fact]
    public void ChallengesAreCompletedByLevelsAndCelebratedOnce()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        ChallengeData start = player.Enter(Machine).challenge!;
        Assert.Equal((2, 1), (start.noti, start.sea));
        player.Bet(Machine, 10_000);
        // Holds each pair of noti and sea once for as long as it lasts, so it becomes the list of
        // changes that the client sees.
        List<(int News, int Sea)> told = [(2, 1)];
        long coins = player.Coins;
        // Reckons the coins from the replies alone, as a client does. At the end they have to
        // agree with the server's, so no reward was paid without being told.
        ClientBooks books = new(coins);
        for (int spin = 0; spin < 150; spin++)
        {
            GameSpinResponse reply = player.Spin(Machine, cheat: 6);
            books.Spin(reply.data!, 10_000);
            books.Collect(reply);
            if (told[^1] != (reply.challenge!.noti, reply.challenge.sea))
                told.Add((reply.challenge.noti, reply.challenge.sea));
        }
        Assert.Equal([(2, 1), (3, 2), (0, 2), (0, 3), (0, 0)], told);
        Assert.Equal(books.Coins, player.Coins);
    }

    [Fact]
    public void TheMissionsOpenTogetherAtTheirLevelWhicheverThereAre()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        FeatureTable all = server.Options.Features, without = all with { DailyMissions = false, ClamHarvest = false };
        // After the full set come two with neither daily missions nor harvest: the first keeps the
        // pass, the second the point event. Either of them is enough to open the missions.
        foreach (FeatureTable features in (FeatureTable[])[all, without with { PointEvent = false }, without with { MissionPass = false }])
        {
            server.Restart(options => options with { Features = features });
            // One level below the opening, with fresh missions, so that nothing of the turn before
            // is left.
            server.Change(player, state => (state.Level, state.Missions) = (DailyMissionTable.UnlockLevel - 1, new MissionState()));
            DailyMissionData locked = Missions(player).daily_quest!;
            Assert.Equal((0, DailyMissionTable.UnlockLevel), (locked.is_unlock, locked.unlock));
            Assert.True(locked.curr < locked.all);
            Assert.Equal(0, player.Enter(Machine).tidor_blitz_mission!.all);
            if (features.MissionPass)
                Assert.Equal("This isn't open at the moment.", Claim(player, 0, 0).error);

            server.Change(player, state => state.Level = DailyMissionTable.UnlockLevel);
            // The first request after the opening answers 1, the later ones 2, so the client can
            // announce it once. The sequence is run a single time, as each step is a request.
            Assert.Equal([1, 2, 2], Enumerable.Range(0, 3).Select(_ => Missions(player).daily_quest!.is_unlock));
            MissionData data = Missions(player);
            Assert.Equal((features.MissionPass, features.PointEvent, features.ClamHarvest), (data.ocean_pass is not null, data.tidor_blitz is not null, data.clam_harvest is not null));
        }
    }

    [Fact]
    public void TheClientShowsWhatTheServerTells()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        server.Change(player, state => state.Missions.Pass = new MissionPassState { Season = SeasonOf(server), Step = 3, Points = 120 });
        using HeadlessHost host = new();
        // The client reads its own clock, which has to show the test server's time for periods to
        // be judged alike.
        GlobalTime.Instance.SetTimeStamp(server.Time.ToUnixTimeSeconds());
        (MyInfo.MissionPassProduct, MyInfo.MissionPassLevelProduct, MyInfo.MissionPass) = (new(), new(), new());
        (MyInfo.DailyMission, MyInfo.ClamHarvest, MyInfo.TidorBlitz) = (new(), new(), new());
        // Passes the server's reply through the client's own handler, which fills the MyInfo
        // objects read below.
        new HTTPHandler().Do(player.Ask<MissionResponse>("mission"));

        MyMissionPass pass = MyInfo.MissionPass;
        // Step 3 is cleared and 4 is under way with 120 of 300 points.
        Assert.Equal((3, 4, 101, 120, 300), (pass.ClearedStep, pass.CurrentStep, pass.MaxStep, pass.CurrentMissionValue, pass.GoalMissionValue));
        // Steps 0 to 3 are open in the free lane, which makes four rewards. The bought lane is
        // shown as locked.
        Assert.Equal((4, MyMissionPass.Status.Lock), (pass.TotalRewardCount, pass.GetBonusInfo(0).status));
        Assert.Equal((RewardType.coin, 16_890_000L * GrowthTable.At(10) / 100), (pass.GetBonusInfo(3).type, pass.GetBonusInfo(3).value));
        Assert.Equal((MissionPassProductType.MissionPass, 3), (MyInfo.MissionPassProduct.GetFirstInfo()!.productType, MyInfo.MissionPassLevelProduct.InfoCount));

        DailyMissionInfo daily = MyInfo.DailyMission.Info!;
        string sentence = daily.missionFormatInfo!.GetFormat(MissionFormatColor.White, "", " ");
        Assert.Equal((1, 5), (daily.step, daily.rewardInfos!.Count));
        Assert.True(sentence.Contains("#FFFFFF") && sentence.EndsWith('.'), sentence);

        MyTidorBlitz points = MyInfo.TidorBlitz;
        Assert.Equal((1, 11, 0, 0), (points.Step, points.PointRewardInfoCount, points.PointRewardCount, points.GetNextPointRewardIndex()));
        // Played on the machine that the second mission of the list belongs to, so the update has
        // a count to show at index 1.
        GameSpinResponse spin = player.Spin(points.GetMissionInfo(1)!.slotID);
        points.Update(true, spin.ts, spin.tidor_blitz_mission);
        Assert.Equal(1, points.LatestMissionSpinIndex);

        MyClamHarvest clams = MyInfo.ClamHarvest;
        Assert.Equal(ClamHarvestTimeState.InProgress, clams.ReadDayState());
        Assert.Equal((5, 2), (clams.GoldClamInfo!.rewardableInfos.Count, clams.GoldClamInfo.purchaseItemInfos!.Count));

        MySpinQuest quest = new();
        quest.Update(spin.spin_quest);
        MyQuestClam clam = new();
        clam.Update(spin.quest_clam);
        Assert.True(quest.HasQuest && clam.HasQuest);
    }

    [Fact]
    public void APlayerFromBeforeTheMissionsStillLoads()
    {
        using TestServer server = new();
        TestPlayer player = LogIn(server);
        string file = Path.Combine(server.Options.DataFolder, "players", $"{player.Id}.json");
        // The file holds one state a line, and the last line is the newest.
        JsonObject state = JsonNode.Parse(File.ReadLines(file).Last())!.AsObject();
        // The assertion makes sure that there was something to remove. Otherwise the file would be
        // no older than a present one.
        Assert.True(state.Remove(nameof(Player.Missions)));
        TestServer.WriteAsOlderVersion(file, state);
        // The server has to start again to read the changed file.
        server.Restart();
        Assert.Equal(1, Missions(player).daily_quest!.step);
        Assert.Equal(0, player.Spin(Machine).ret);
    }

    /// <summary>
    /// Takes DayAt or WeekAt and gives the moment at which the day or week of the server's present
    /// time ends.
    /// </summary>
    static DateTimeOffset EndOf(Func<long, MissionRound> roundAt, TestServer server) =>
        DateTimeOffset.FromUnixTimeSeconds(roundAt(server.Time.ToUnixTimeSeconds()).Ends);

    static TestPlayer LogIn(TestServer server)
    {
        TestPlayer player = server.LogIn();
        // At level 10 the missions are open, and the coins are ample for the bets made here. Tests
        // about lower levels set their own.
        server.Change(player, state => (state.Level, state.Coins) = (10, 100_000_000));
        return player;
    }

    static int SeasonOf(TestServer server) => MissionCalendar.PassSeasonAt(server.Time.ToUnixTimeSeconds()).Number;

    /// <summary>
    /// Each call is a request. Besides returning the data it lets the server begin a new day or
    /// week, and some tests call it just for that.
    /// </summary>
    static MissionData Missions(TestPlayer player) => player.Ask<MissionResponse>("mission").data!;

    /// <summary>
    /// Steps count from 0. Type 0 is the free lane, 1 the bought one and 2 the steps that only the
    /// best pass has.
    /// </summary>
    static MissionPassClaimResponse Claim(TestPlayer player, int step, int type) =>
        player.Ask<MissionPassClaimResponse>("ocean_pass_claim", new() { ["step"] = step, ["type"] = type });

    /// <summary>
    /// Completes the first mission of the event, which is the one claimed with index 0.
    /// </summary>
    static void FinishMission(TestServer server, TestPlayer player) =>
        server.Change(player, state => state.Missions.PointEvent.Missions[0].Mission.Count = state.Missions.PointEvent.Missions[0].Mission.Goal);

    static TidorBlitzClaimResponse ClaimMission(TestPlayer player, int index) =>
        player.Ask<TidorBlitzClaimResponse>("tidor_blitz_mission_claim", new() { ["index"] = index });

    static TidorBlitzClaimResponse ClaimStep(TestPlayer player, int step) =>
        player.Ask<TidorBlitzClaimResponse>("tidor_blitz_claim", new() { ["step"] = step });

    /// <summary>
    /// Returns the first reward of this kind, or 0 when there is none or no list at all. Rewards
    /// name their kind as text, so the enum's name is compared.
    /// </summary>
    static long ValueOf(CommonRewardData[]? rewards, RewardType kind) =>
        Array.Find(rewards ?? [], reward => reward.rwd == kind.ToString())?.val ?? 0;

    /// <summary>
    /// A record, so that two purses are equal when all three numbers are, and one assertion covers
    /// a whole payment.
    /// </summary>
    record Purse(long Coins, long Pearls, long Tickets)
    {
        public Purse(TestPlayer player)
            : this(player.Ask<UserCoreResponse>("user_core").user!)
        {
        }

        /// <summary>
        /// Takes the three numbers from one reply, so they belong to the same moment.
        /// </summary>
        Purse(UserData user)
            : this(user.coin, user.pearl, user.ticket)
        {
        }

        /// <summary>
        /// Adds up several rewards of the same kind and passes over kinds that a purse doesn't
        /// hold, such as points or pickaxes.
        /// </summary>
        public Purse With(CommonRewardData[] rewards)
        {
            long sum(RewardType kind) => rewards.Where(reward => reward.rwd == kind.ToString()).Sum(reward => reward.val);
            return new Purse(Coins + sum(RewardType.coin), Pearls + sum(RewardType.pearl), Tickets + sum(RewardType.ticket));
        }
    }
}
