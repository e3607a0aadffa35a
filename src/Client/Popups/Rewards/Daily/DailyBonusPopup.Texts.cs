/*
 * Fills the texts and cards of the daily bonus from the claim that the server has sent.
 * SetupNumberPlayers runs with each reset, Fill once the claim is there, and CollectAllTexts when
 * the player collects. Fill gives the counters their ranges and leaves the playing to others. It
 * also builds totals, the running sums that AddReward steps through and whose last entry
 * CollectRoutine sends off as coins.
 */
namespace Keltro.Popup;

using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The figures of the day. They count when the animation reveals them.</summary>
partial class DailyBonusPopup
{
    const long ShortenedFrom = 1_000_000;
    const string CountPrefix = "x";

    public SetNumberPlayerTM dailyGiftRewardText;
    public VisibleToggle dailyGiftAdditionalRewardToggle;
    public SetNumberPlayerTM dailyGiftAdditionalRewardText;

    /// <summary>Yesterday, today and tomorrow.</summary>
    public StreakItem[] streakItems = [];
    public SetNumberPlayerTM fishStartingText;
    public SetNumberPlayerTM fishTotalCountText;
    public SetNumberPlayerTM fishMaxCountText;
    public SceneObject? fishMaxIndicator;

    /// <summary>What the fish bring, and what is told to a player who has none yet.</summary>
    public SceneObject? fishBonus;
    public SceneObject? noFish;
    public SetNumberPlayerTM totalDaily;
    public SetNumberPlayerTM totalStreak;
    public SetNumberPlayerTM totalFish;
    public SetNumberPlayerTM totalBonus;
    public VisibleToggle totalDailyAdditionalRewardToggle;
    public SetNumberPlayerTM totalDailyAdditionalRewardText;
    public VisibleToggle totalBonusAdditionalRewardToggle;
    public SetNumberPlayerTM totalBonusAdditionalRewardText;

    /// <summary>
    /// Sets the range without playing; CollectAllTexts later reads endValue to count back down.
    /// </summary>
    static void Count(SetNumberPlayerTM counter, long end)
    {
        counter.startValue = 0;
        counter.endValue = end;
    }

    void SetupNumberPlayers()
    {
        SetNumberPlayerTM[] shortened =
        [
            dailyGiftRewardText, dailyGiftAdditionalRewardText, totalDaily, totalDailyAdditionalRewardText, totalStreak, totalBonus,
            totalBonusAdditionalRewardText,
        ];
        foreach (SetNumberPlayerTM counter in shortened)
        {
            counter.useKMB = true;
            counter.kmbOption = StringUtils.GeneralKMBOption(ShortenedFrom);
        }
    }

    void Fill(DailyBonusClaimResponse claim)
    {
        // Comes first, because the three UpdateAdditionalReward calls below read the list that it
        // fills.
        ParseAdditionalRewardInfos(claim);
        Count(dailyGiftRewardText, claim.daily_bonus);
        UpdateAdditionalReward(dailyGiftAdditionalRewardToggle, dailyGiftAdditionalRewardText);
        VipBenefitTableItemInfo cell = MyInfo.VipClass.GetVipBenefitTableItemInfo(VipBenefitTableItemType.DailyBonus);
        // The badge is borrowed in Reset, which therefore has to run before Fill.
        vipBonusBadge!.Setup(totalBonus.RectTransform, claim.vip_bonus, new(claim.vip_rate, cell.displayType));

        long day = claim.streak_day;
        // With a streak_max of 7, yesterday's card is hidden on day 1, tomorrow's still shows as
        // "7+" on day 7, and on day 8 tomorrow's is hidden, as today's already reads "7+".
        streakItems[0].SetStreakValue(claim, day - 1, collected: true, shown: day > 1);
        streakItems[1].SetStreakValue(claim, day, collected: true, shown: true);
        streakItems[2].SetStreakValue(claim, day + 1, collected: false, shown: day <= claim.streak_max);

        Count(fishStartingText, claim.starting_coin);
        Count(fishTotalCountText, claim.fish_cnt);
        Count(fishMaxCountText, claim.limit_fish_cnt);
        fishBonus.OrNull()?.SetActive(claim.fish_cnt > 0);
        noFish.OrNull()?.SetActive(claim.fish_cnt <= 0);
        fishMaxIndicator.OrNull()?.SetActive(claim.fish_cnt >= claim.limit_fish_cnt);

        long[] parts = [claim.daily_bonus, claim.streak_bonus, claim.fish_bonus, claim.vip_bonus];
        // Running sums that start from nothing: parts of 100, 20, 30 and 50 give 0, 100, 120, 150
        // and 200. Their order has to match the order in which the parts are revealed.
        totals = [.. Enumerable.Range(0, parts.Length + 1).Select(count => parts.Take(count).Sum())];
        Count(totalDaily, claim.daily_bonus);
        UpdateAdditionalReward(totalDailyAdditionalRewardToggle, totalDailyAdditionalRewardText);
        Count(totalStreak, claim.streak_bonus);
        Count(totalFish, claim.fish_bonus);
        Count(totalBonus, totals[^1]);
        totalBonus.Stop(true);
        UpdateAdditionalReward(totalBonusAdditionalRewardToggle, totalBonusAdditionalRewardText);
        totalBonusAdditionalRewardText.Stop(true);
    }

    void ParseAdditionalRewardInfos(DailyBonusClaimResponse claim)
    {
        // Cleared because the list lives on between openings. A missing reward list counts as
        // empty, and entries with the value 0 or a name that isn't exactly one of RewardType are
        // left out.
        additionalRewardInfos.Clear();
        foreach (DailyBonusRewardData reward in claim.reward ?? [])
            if (reward.val != 0 && Enum.GetNames<RewardType>().Contains(reward.rwd))
                additionalRewardInfos.Add(new RewardInfo(reward.rwd, reward.val));
    }

    void UpdateAdditionalReward(VisibleToggle toggle, SetNumberPlayerTM text)
    {
        toggle.SceneObject.SetActive(additionalRewardInfos.Count > 0);
        // Without a reward the text keeps its old values behind the inactive toggle. Of several
        // rewards the first is shown here, while CollectRoutine goes through the whole list.
        if (additionalRewardInfos is not [var first, ..])
            return;
        toggle.TurnOnByNameInMultiple(first.type.ToString());
        Count(text, first.value);
        text.prefix = CountPrefix;
    }

    void CollectAllTexts()
    {
        foreach (SetNumberPlayerTM counter in (SetNumberPlayerTM[])[totalDaily, totalStreak, totalFish, totalBonus, totalBonusAdditionalRewardText])
        {
            counter.Stop(false);
            // An extra reward of 5 runs from "x5" down to "x0", the coin sums without a prefix.
            counter.Play(counter.endValue, 0, collectTextDuration, collectEase, counter == totalBonusAdditionalRewardText ? CountPrefix : "", "");
        }
    }

    /// <summary>The card of one day in a row.</summary>
    [AuthoredRecord]
    public class StreakItem
    {
        public SceneObject go;
        public Text streakDayText;
        public StyledText rewardText;
        public SceneObject max;
        public SceneObject check;

        public void SetStreakValue(DailyBonusClaimResponse claim, long day, bool collected, bool shown)
        {
            go.SetActive(shown);
            if (!shown)
                return;
            // Days past the maximum show the reward of the maximum: with 100 coins per day and a
            // streak_max of 7, day 7 reads "7" and day 9 reads "7+", both with 700 coins and max
            // switched on.
            long counted = Math.Min(day, claim.streak_max);
            streakDayText.Content = day > counted ? $"{counted}+" : $"{counted}";
            rewardText.SetNumber(claim.coin_per_streak * counted, StringUtils.GeneralKMBOption(0));
            check.SetActive(collected);
            max.SetActive(day >= claim.streak_max);
        }
    }
}
