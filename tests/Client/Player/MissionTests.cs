/*
 * Checks how the records of daily missions, the mission pass, the blitz event and the clam harvest
 * turn server data into what the views show. A test hands a record its data through Update, often
 * with a time stamp, and reads the derived values. Data whose stamp is not newer is passed over
 * unless the clock has jumped far back, so follow-up data is stamped Now + 1 and later. The
 * Consume methods hand out a change once and then forget it. Daily and Pass build the data that
 * the tests vary.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Popup;
using Keltro.User;
using static Keltro.User.MyMissionPass;

public class MissionTests : PlayerTest
{
    /// <summary>
    /// The known kinds get the prefix and the line break, and large numbers are shortened in
    /// places: 12400 becomes 12.4K, but the 2000 times of paywin stay as they are. Text that is no
    /// known kind comes back untouched, without a prefix. That covers another case (SPIN), a bare
    /// number, and braces that would make a format call throw.
    /// </summary>
    [Theory]
    [InlineData("spin", 12400, 0, "> Make <color=#FFFFFF>12.4K</color> normal spins.")]
    [InlineData("paybet", 50, 1_000_000, "> Spin <color=#FFFFFF>50</color> times with|min bet of <color=#FFFFFF>1M</color>.")]
    [InlineData("paywin", 2000, 5_000, "> Win <color=#FFFFFF>5K</color> coins in|one spin <color=#FFFFFF>2000</color> times.")]
    [InlineData("free", 3, 0, "> Trigger free spins|<color=#FFFFFF>3</color> times.")]
    [InlineData("SPIN", 3, 0, "SPIN")]
    [InlineData("3", 3, 0, "3")]
    [InlineData("catch {0} {9}", 3, 0, "catch {0} {9}")]
    public void MissionsAreToldInASentence(string mission, long goal, long requirement, string expected) =>
        Assert.Equal(expected, new MissionFormatInfo(mission, goal, requirement).GetFormat(MissionFormatColor.White, "> ", "|"));

    [Fact]
    public void OnlyALaterWordOnTheDailyMissionCounts()
    {
        MyDailyMission daily = MyInfo.DailyMission;
        daily.onDisplayInfoUpdate += () => Story.Add($"{daily.Info!.step}:{daily.Info.curr}/{daily.Info.ceiledAll}");
        // The goal of 12345 is rounded up to 12400 for display.
        daily.Update(Now, Daily(2, 30, 12345, mp_point: [5, 6]));
        // This stamp equals the last one and the next lies a second before it, so both records are
        // dropped and the listener has just one line to tell.
        daily.Update(Now, Daily(3, 0, 10));
        daily.Update(Now - 1, Daily(3, 0, 10));
        Assert.Equal("2:30/12400", Story.Take());
        Assert.Equal((0, 0), (daily.DisplayInfo!.StepChange, daily.DisplayInfo.CurrChange));

        daily.Update(Now + 1, Daily(3, 0, 10));
        daily.Update(Now + 2, Daily(3, 4, 10));
        // These two records came without mp_point, and a null there keeps the earlier points 5 and
        // 6.
        Assert.Equal("mp_point:5 mp_point:6", string.Join(' ', daily.Info!.rewardInfos!));
        // The step went from 2 to 3, and the count from 30 to 0, which gives -30; the later count
        // of 4 does not alter that. Reading the changes resets them, while the progress stays at 4
        // of 10.
        Assert.Equal((1, -30), (daily.DisplayInfo.ConsumeStepChange(), daily.DisplayInfo.ConsumeCurrChange()));
        Assert.Equal((0, 0.4f), (daily.DisplayInfo.StepChange, daily.DisplayInfo.Progress));

        // An empty list, unlike null, does clear the points.
        daily.Update(Now + 3, Daily(4, 0, 10, mp_point: []));
        Assert.Empty(daily.Info.rewardInfos!);
    }

    [Fact]
    public void TheDailyMissionGoesOnWhenTheClockIsSetBack()
    {
        MyDailyMission daily = MyInfo.DailyMission;
        daily.Update(Now, Daily(1, 0, 10));
        // One second back counts as late data, but an hour back counts as a clock that was reset,
        // so the record is taken. The next stamp is then newer than this one and applies too.
        daily.Update(Now - 3600, Daily(1, 4, 10));
        daily.Update(Now - 3599, Daily(1, 5, 10));
        Assert.Equal(5, daily.Info!.curr);
    }

    /// <summary>Else a mission that is collected could be pressed again and again, and paid nothing.</summary>
    [Fact]
    public void TheEventGoesOnWhenTheClockIsSetBack()
    {
        MyTidorBlitz blitz = MyInfo.TidorBlitz;
        blitz.Update(Now, Event(5));
        // A mission at 5 of 5 is one reward to collect. Being one second late, this record can't
        // take it away; the one an hour back can.
        blitz.Update(Now - 1, Event(4));
        Assert.Equal(1, blitz.TotalRewardCount);
        blitz.Update(Now - 3600, Event(0));
        Assert.Equal(0, blitz.TotalRewardCount);

        static TidorBlitzData Event(long done) => new() { mission = [new() { slotid = 1020, mission = "spin", curr = done, all = 5 }] };
    }

    [Fact]
    public void PointsForAFullWeekAreNotShownAgain()
    {
        MyDailyMission daily = MyInfo.DailyMission;
        CommonRewardData[] reward = [new("coin", 5), new("weekly_point", 9), new("bogus", 1)];
        daily.Update(Now, Daily(1, 0, 10));
        // The week was not yet complete before this record, so its weekly points are still shown.
        // The next record finds it complete already and drops them. The unknown reward kind is
        // left out both times.
        daily.Update(Now + 1, reward, Daily(2, 0, 10, week: DailyMissionPointState.Complete));
        Assert.Equal("coin:5 weekly_point:9", string.Join(' ', daily.ConsumeMissionRewardInfos()!));
        daily.Update(Now + 2, reward, Daily(3, 0, 10, week: DailyMissionPointState.Complete));
        Assert.Equal("coin:5", string.Join(' ', daily.ConsumeMissionRewardInfos()!));
        Assert.Null(daily.ConsumeMissionRewardInfos());
    }

    [Fact]
    public void TheDailyMissionCallsForANewOneFromItsEndOn()
    {
        MyDailyMission daily = MyInfo.DailyMission;
        daily.onTimesUp += time => Story.Add($"{time}@{daily.PointEndRemainingSec}");
        DailyMissionData data = Daily(1, 0, 10);
        data.daily_end_ts = Now + 2;
        data.weekly_end_ts = Now + 9;
        daily.Update(Now, data);
        // Two calls come within three seconds, with the weekly remainder at 8 and then 7, so the
        // call is repeated after the end and not made just once.
        Wait(3);
        Assert.Equal("Mission@8 Mission@7", Story.Take());
    }

    /// <summary>The server says only once that they have just opened, and a later word may take the place of that one.</summary>
    [Theory]
    [InlineData("Lock JustUnlock Lock", true)]
    [InlineData("Lock Unlock", true)]
    [InlineData("Unlock Unlock", false)]
    public void FeaturesTellOnceThatTheyHaveOpened(string states, bool tells)
    {
        MyDailyMission daily = MyInfo.DailyMission;
        // The coin balance serves as a counter here: it grows with each state, so each record is
        // newer than the one before and is not dropped.
        foreach (string state in states.Split(' '))
            daily.Update(Now + MyInfo.Coin++, Daily(1, 0, 10, unlock: Enum.Parse<FeatureDisplayUnlockState>(state)));
        Assert.Equal(tells, daily.DisplayInfo!.ConsumeJustUnlockState());
        Assert.False(daily.DisplayInfo.ConsumeJustUnlockState());
        // A feature that has opened stays open, even where the last state sent was Lock.
        Assert.Equal(FeatureDisplayUnlockState.Unlock, daily.DisplayInfo.unlockState);
    }

    [Fact]
    public void TheBoughtLaneIsLockedUntilThePassIsBought()
    {
        MissionPassData data = Pass();
        Apply(data);
        MyMissionPass pass = MyInfo.MissionPass;
        Assert.Equal((1, true, Status.Lock, 2), (pass.TotalRewardCount, pass.CollectBonusEnabled, pass.GetBonusInfo(0).status, pass.CurrentStep));
        // The data says 12 of 10, and the shown value is capped at the goal.
        Assert.Equal((10, 10), (pass.CurrentMissionValue, pass.GoalMissionValue));
        // With nothing bought, the latest pass reads as the free one. A bought pass is reported
        // once, and the next read falls back to the free one.
        Assert.Equal(MissionPassProductType.FreePass, MyInfo.MissionPassProduct.ConsumeLatestPurchasedPass());

        data.buy!.boostpass = true;
        Apply(data);
        // The earlier status is kept beside the new one, so that a view can show the change from
        // Lock to Reward.
        Assert.Equal((3, Status.Reward, Status.Lock), (pass.TotalRewardCount, pass.GetBonusInfo(0).status, pass.GetBonusInfo(0).prevStatus));
        Assert.Equal(MissionPassProductType.BoostPass, MyInfo.MissionPassProduct.ConsumeLatestPurchasedPass());
        Assert.Equal(MissionPassProductType.FreePass, MyInfo.MissionPassProduct.ConsumeLatestPurchasedPass());
        // Once the boost pass is bought, mission points are shown as their boosted kind.
        Assert.Equal(RewardType.mp_point_boost, MyInfo.MissionPassProduct.RewardFilter(RewardType.mp_point));

        // Status 1 stood for a reward to collect, and 2 stands for one that was collected.
        data.buy.status = [2, 0, 1];
        Apply(data);
        Assert.Equal((Status.Complete, Status.Reward), (pass.GetBonusInfo(0).status, pass.GetBonusInfo(0).prevStatus));

        static void Apply(MissionPassData data)
        {
            // Both records read the same data object, so the purchase and the lane agree when a
            // test reads them.
            MyInfo.MissionPassProduct.Update(data);
            MyInfo.MissionPass.Update(data);
        }
    }

    [Fact]
    public void RewardsThatAreCollectedTogetherAreAddedUpByKind()
    {
        MissionPassClaimData[] claims = [Claim("coin", 10), Claim("fish", 4), Claim("pearl", 5), Claim("coin", 20), Claim("fish", 4)];
        // The coins 10 and 20 add up to 30 in the place of the first one. The two fish stay
        // separate entries, as fish:8 would be something else.
        Assert.Equal("coin:30 fish:4 pearl:5 fish:4", string.Join(' ', MissionPassPanel.RewardsOf(claims, 0)));

        static MissionPassClaimData Claim(string kind, long value) => new() { rwd = kind, val = value };
    }

    [Fact]
    public void TheVeryFirstWordCanSayThatEverythingIsCleared()
    {
        MissionPassData data = Pass();
        data.step = 3;
        // The free lane is cut to two steps, so step 3 lies beyond its end. No earlier record is
        // there to compare with.
        data.free!.types = ["coin", "coin"];
        MyInfo.MissionPass.Update(data);
        Assert.True(MyInfo.MissionPass.AllCleared);
    }

    [Theory]
    [InlineData(2, 9, true)]
    [InlineData(1, 9, false)]
    [InlineData(2, 3, false)]
    public void OnlyAStepThatWasReachedIsTold(int step, long points, bool isTold)
    {
        MissionPassData data = Pass();
        data.curr = 5;
        MyInfo.MissionPass.Update(data);
        // The pass starts at 5 of 10. Nine more points pass the goal at 14 and count if the step
        // moved as well; three more reach just 8, so the new step alone is not told. The second
        // read is false in each case.
        MyInfo.MissionPass.UpdateStep(step);
        MyInfo.MissionPass.UpdateCurr(data.curr + points);
        Assert.Equal((isTold, false), (MyInfo.MissionPass.ConsumeStepUpInProgress(), MyInfo.MissionPass.ConsumeStepUpInProgress()));
    }

    /// <summary>
    /// A price of zero or less gives 0.
    /// </summary>
    [Theory]
    [InlineData(4.99f, 200)]
    [InlineData(0, 0)]
    [InlineData(-1, 0)]
    public void ThePassIsWorthMoreThanItCosts(float price, int times)
    {
        MyInfo.MissionPassProduct.Update(new MissionPassData { buy = new MissionPassBuyItemData { missionpass_price = price } });
        Assert.Equal(times, MyInfo.MissionPassProduct.UptoValue);
    }

    [Fact]
    public void LikeRewardsAreAddedUpAndFishCounted()
    {
        List<ItemInfo> items =
        [
            Item(RewardType.coin, 100), Item(RewardType.fish, 7), Item(RewardType.coin, 50), Item(RewardType.fish, 7), Item(RewardType.fish, 9),
        ];
        // The list is merged in place. Coins add up to 150, while fish are grouped by value and
        // counted in extraValue, so 7 appears once with a count of 2.
        MyInfo.MissionPass.MergeItemInfo(items);
        Assert.Equal("coin 150x0, fish 7x2, fish 9x1", string.Join(", ", items.Select(item => $"{item.type} {item.value}x{item.extraValue}")));

        static ItemInfo Item(RewardType type, long value) => new() { type = type, value = value };
    }

    /// <summary>
    /// Status 2 is collected, 1 waits and 0 is not reached. In the first row the last collected
    /// index is 1, the next is 2 and one reward waits. The next index is 0 both when nothing is
    /// collected and when nothing is left, so the collected index tells these apart: -1 against 2.
    /// </summary>
    [Theory]
    [InlineData(new[] { 2, 2, 1, 0, 0 }, 4, 2, 1, 1)]
    [InlineData(new[] { 2, 0, 0 }, 2, 1, 0, 0)]
    [InlineData(new[] { 0, 0, 0 }, 1, 0, 0, -1)]
    [InlineData(new[] { 2, 2, 2 }, 4, 0, 0, 2)]
    [InlineData(new int[0], 0, 0, 0, -1)]
    public void ReachedStepsOfTheEventWaitToBeCollected(int[] status, int step, int next, int waiting, int collected)
    {
        MyTidorBlitz blitz = MyInfo.TidorBlitz;
        blitz.Update(Now, new TidorBlitzData { step = step, types = [.. status.Select(_ => "coin")], values = [5], status = status });
        Assert.Equal((next, waiting, collected), (blitz.GetNextPointRewardIndex(), blitz.PointRewardCount, blitz.GetCollectedPointRewardIndex()));
    }

    [Fact]
    public void ASpinMovesTheMissionOfItsSlot()
    {
        MyTidorBlitz blitz = MyInfo.TidorBlitz;
        // A spin can arrive before the list of missions, and then there is no current mission.
        blitz.Update(false, Now, new TidorBlitzMissionSpinData { all = 5 });
        Assert.Null(blitz.GetCurrentMissionInfo());

        blitz.Update(Now, new TidorBlitzData
        {
            types = ["coin", "", "bogus", "pearl"],
            big = [3],
            mission = [new() { slotid = 1020, mission = "spin", all = 5 }, new() { slotid = 1033, mission = "spin", curr = 9, all = 5 }],
        });
        // The unknown kind is dropped and the empty one becomes none, so pearl moves from index 3
        // to 2. It is still the big one, because big refers to the positions in the server's list.
        Assert.Equal("coin:False none:False pearl:True",
            string.Join(' ', Enumerable.Range(0, 3).Select(i => blitz.GetPointRewardInfo(i)!).Select(info => $"{info.type}:{info.isBigIndex}")));
        MyInfo.SlotGame.currentSlotID = "1033";
        blitz.FindLatestMissionSpinIndex();
        // Slot 1033 belongs to the second mission, whose 9 of 5 is capped at 5.
        Assert.Equal((1, 5), (blitz.LatestMissionSpinIndex, blitz.GetCurrentMissionInfo()!.curr));

        // The stamp is not newer, so the count stays at 0, but the current mission still changes
        // to index 0.
        blitz.Update(true, Now, new TidorBlitzMissionSpinData { index = 0, curr = 2, all = 5 });
        Assert.Equal(0, blitz.GetCurrentMissionInfo()!.curr);
        // The copy has to keep its own count, as the next record raises the one in the list to 2.
        TidorBlitzMissionInfo before = blitz.GetCurrentMissionInfo()!.Clone();
        blitz.Update(true, Now + 1, new TidorBlitzMissionSpinData { index = 0, curr = 2, all = 5 });
        Assert.Equal(2, blitz.GetCurrentMissionInfo()!.curr);
        Assert.Equal(0, before.curr);

        // Index 7 lies outside the two missions and leads to no current mission instead of an
        // exception.
        blitz.Update(true, Now + 1, new TidorBlitzMissionSpinData { index = 7, curr = 2, all = 5 });
        Assert.Null(blitz.GetCurrentMissionInfo());
    }

    [Fact]
    public void APickOpensAClamAndPaysItsBed()
    {
        MyClamHarvest harvest = MyInfo.ClamHarvest;
        PickaxPurchaseItemData[] packs = [new() { rwd = "s_pickaxe", val = 3 }, new() { rwd = "g_pickaxe", val = 5, price = 4.99f }];
        harvest.Update(new ClamHarvestData
        {
            start_ts = Now - 5,
            end_ts = Now + 3,
            gold = new ClamHarvestClamData { clam_index = 5, pickaxe = 4, reward = [new("mp_point", 1), new("coin", 2)] },
            silver = new ClamHarvestClamData { clam_index = 127, pickaxe = 9 },
        }, packs);
        // The rewards to win are sorted for display, with coins ahead of the mission points that
        // the server sent first.
        ClamHarvestClamInfo gold = harvest.GoldClamInfo!;
        Assert.Equal((4, ClamHarvestTimeState.InProgress, "coin:2 mp_point:1"),
            (harvest.DisplayInfo!.pickax, harvest.ReadDayState(), string.Join(' ', gold.rewardableInfos)));

        harvest.UpdateSelectedClamIndex(3);
        harvest.Update(new HarvestData
        {
            type = "gold",
            clam_index = 13,
            pickaxe = 3,
            remaining_bonus = 500,
            use_pickaxe = 2,
            reward = [new("pearl", 1), new("coin", 7)],
            item = packs,
        });
        // The opened clams are bits: 5 becomes 13, so the newly opened one is 8, the bit at
        // position 3, which is also the selected index. It is handed out once.
        Assert.Equal((8, 0, 13, 3), (gold.ConsumePickedClamIndex(), gold.ConsumePickedClamIndex(), gold.progressiveClamIndex, gold.progressivePickax));
        // The remaining bonus and the pickaxes used come first as an entry of their own, and the
        // rewards follow in the server's order.
        Assert.Equal("coin_g_pickaxe:500+2 quiet, pearl:1+0 loud, coin:7+0 quiet",
            string.Join(", ", gold.rewardedInfos!.Select(info => $"{info}+{info.additionalValue} {(info.skipEffect ? "quiet" : "loud")}")));
        // Of the two packs, the gold clams offer just the one with gold pickaxes.
        Assert.Equal("$4.99", Assert.Single(gold.purchaseItemInfos!).priceCurrency);

        Wait(3);
        // Three seconds on, the clock stands at the end time itself, which already counts as over.
        Assert.Equal(ClamHarvestTimeState.TimesUp, harvest.ReadDayState());
    }

    /// <summary>
    /// The week and unlock states travel as numbers, hence the casts. Without mp_point the field
    /// stays null, which a record reads as unchanged.
    /// </summary>
    static DailyMissionData Daily(
        int step,
        long curr,
        long all,
        long[]? mp_point = null,
        DailyMissionPointState week = default,
        FeatureDisplayUnlockState unlock = default) => new()
        {
            step = step,
            mission = "spin",
            curr = curr,
            all = all,
            mp_point = mp_point,
            n = (int)week,
            is_unlock = (int)unlock,
        };

    /// <summary>
    /// Builds a new object on each call, so a test may change its data without touching another's.
    /// The count lies past the goal on purpose of the capping check.
    /// </summary>
    static MissionPassData Pass() => new()
    {
        step = 1,
        curr = 12,
        all = 10,
        free = new MissionPassItemData { types = ["coin", "coin", "coin"], values = [1, 2, 3], status = [1, 0, 1] },
        buy = new MissionPassBuyItemData { types = ["pearl", "pearl", "pearl"], values = [4, 5, 6], status = [1, 0, 1] },
    };
}
