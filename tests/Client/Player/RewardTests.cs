/*
 * Checks the counts and timers of free rewards, the news kept for the player until they are shown,
 * the order of rewards and the availability of ads. Server data goes into MyInfo's objects, or
 * once through HTTPHandler, and Wait moves the clock past times given relative to Now. The Consume
 * methods give their news once, so the order in which they are called matters.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;

public class RewardTests : PlayerTest
{
    [Fact]
    public void OpenedChestsAddUpToBetterOnes()
    {
        MyRewardsCenter center = MyInfo.RewardsCenter;
        center.onTopDollarBonusCountChanged += () => Story.Add($"games:{center.TopDollarBonusCount}+{center.TopDollarBonusStack % 3}");
        center.onEpicChestCountChanged += () => Story.Add($"epic:{center.EpicChestCount}");
        center.onTotalCountChanged += () => Story.Add($"total:{center.TotalCount}");
        // Three opened chests make one game: 7 gives 2 with 1 left over, 8 gives 2 with 2 left,
        // and 9 gives 3. The repeated 8 tells nothing. The total is told before the games, and
        // only when it has changed itself.
        foreach (int opened in (int[])[7, 8, 8, 9])
            center.Update(new RewardsCenterData { topdollar = new TopDollarBonusData { epic_chest_open_cnt = opened } });
        Assert.Equal("total:2 games:2+1 games:2+2 total:3 games:3+0", Story.Take());

        // The 2 keys and the 12 opened gold chests make 4 epic chests together, which lifts the
        // total from 3 to 7. Setting the same 2 keys again is silent.
        center.Update(new ObsidianRewardData { key = 2, gold_chest_open_cnt = 12 });
        center.UpdateEpicChestKey(2);
        Assert.Equal("total:7 epic:4", Story.Take());
    }

    [Fact]
    public void AChestAndCoinsAreFreeWhenTheirTimeHasCome()
    {
        MyRewardsCenter center = MyInfo.RewardsCenter;
        center.onGoldChestCountChanged += () => Story.Add($"gold:{center.GoldChestCount}");
        center.onTotalCountChanged += () => Story.Add($"total:{center.TotalCount}");
        center.Update(new GoldenRewardData { key = 3, free_ts = Now + 2 });
        center.UpdateFreeCoins(new FreeCoinsData { coin = 50, end_ts = Now + 3 });
        Assert.Equal("total:3 gold:3", Story.Take());
        // The free chest comes due after 2 seconds and the coins after 3, so the total rises
        // twice. New coins with a later time then take one away again.
        Wait(5);
        Assert.Equal("total:4 gold:4 total:5", Story.Take());
        center.UpdateFreeCoins(new FreeCoinsData { coin = 60, end_ts = Now + 100 });
        Assert.Equal("total:4", Story.Take());
    }

    [Fact]
    public void TheDailyBonusWaitsForItsTimeAlsoWhenItIsAskedForBefore()
    {
        MyCasinoBonus bonus = MyInfo.CasinoBonus;
        bonus.Update(new CasinoBonusData { daily = new DailyBonusData { available = 1, claim_ts = Now + 2 } });
        // Asking too early must not use up the bonus, or it would be missing when its time comes.
        Assert.False(bonus.ConsumeDailyBonusReady());
        Wait(3);
        Assert.True(bonus.ConsumeDailyBonusReady());
        Wait(1);
        Assert.False(bonus.ConsumeDailyBonusReady());
    }

    [Fact]
    public void PresentsOfUnknownKindsOrWithoutAValueAreLeftOut()
    {
        // Kinds and values are paired by index: 1 with 100, 999 with 200, 2 with 300. 999 is no
        // known kind and 3 has no value left, so both fall away without shifting the others.
        MyInfo.CasinoBonus.Update([1, 999, 2, 3], [100, 200, 300]);
        Assert.Equal("coin:100 pearl:300", string.Join(' ', MyInfo.CasinoBonus.ConsumeWelcomeBackPushes()));
        Assert.False(MyInfo.CasinoBonus.HasWelcomeBackPush);
    }

    /// <summary>The game may begin anew before the player has seen them, and the server tells of each only once.</summary>
    [Fact]
    public void NewsThatWereNotShownYetOutlastALaterAnswerWithoutAny()
    {
        MyInfo.CasinoBonus.Update([1], [100]);
        MyInfo.CasinoBonus.Update([], []);
        Assert.Equal("coin:100", string.Join(' ', MyInfo.CasinoBonus.ConsumeWelcomeBackPushes()));

        // The same rule holds for the VIP reset, which goes through the handler of replies: an
        // empty list must not erase the reset announced before.
        HTTPHandler handler = new();
        handler.Do(new VipResetResponse { vip_reset = [new VipResetData()] });
        handler.Do(new VipResetResponse { vip_reset = [] });
        Assert.True(MyInfo.VipClass.ConsumeIsReseted());
    }

    [Fact]
    public void RewardsAreShownByLookAndKind()
    {
        // The pearl is the only one given a 2 as its last argument, and that puts it before all
        // others. The rest are ordered by kind, whatever their order in the list, which is sorted
        // in place.
        List<RewardInfo> rewards = [new("vip_point", 1), new("coin", 1), new("fish", 1), new(RewardType.pearl, 1, 0, false, 2), new("coin_s_pickaxe", 1)];
        RewardInfoOrder.SortByRewardOrder(rewards);
        Assert.Equal("pearl:1 coin_s_pickaxe:1 coin:1 fish:1 vip_point:1", string.Join(' ', rewards));
    }

    [Fact]
    public void AnAdNeedsAWheel()
    {
        MyInfo.AdsReward.Update(new AdsCheckData { avail = true });
        Assert.True(MyInfo.AdsReward.Available);
        // This data has no wheel in it, which must take back the availability that the check
        // before had given.
        MyInfo.AdsReward.Update(new AdsNextData());
        Assert.False(MyInfo.AdsReward.Available);
    }
}
