/*
 * Checks small rules of the reward screens on bare components: the characters a nick may have, the
 * fill of a stack gauge, the wording of a reward and the loading of ads. Components are made with
 * New and given just the fields that the rule touches. The ad test puts a recording service behind
 * AdsSystem and reads the requests it got from Story.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The small rules behind the rewards; the journeys go through their screens.</summary>
public sealed class RewardRuleTests : GameTest
{
    /// <summary>
    /// OnValidateInput answers '\0' for a character it refuses. The text is walked one char at a
    /// time, so the fish arrives as two surrogate halves, and both have to be refused.
    /// </summary>
    [Theory]
    [InlineData("a.b_c#d-e f", "abcdef")]
    [InlineData("$5+Ünï海", "$5+Ünï海")]
    [InlineData("x🐟©^\uFFFD\u0301", "x")]
    public void A_nick_takes_only_some_characters(string typed, string kept) =>
        Assert.Equal(kept, string.Concat(typed.Where(letter => GameProfilePopupEdit.OnValidateInput("", 0, letter) != '\0')));

    /// <summary>
    /// A row holds five, so 7 shows 2. A stack of 5 shows all five lit if it has just grown and
    /// nothing otherwise, and Trim clears the full row to 0. An empty stack stays at 0 even when
    /// marked as grown.
    /// </summary>
    [Theory]
    [InlineData(4, false, 4, 4)]
    [InlineData(5, true, 5, 0)]
    [InlineData(5, false, 0, 0)]
    [InlineData(7, true, 2, 2)]
    [InlineData(0, true, 0, 0)]
    public void A_row_shows_full_only_at_the_moment_it_is_completed(int stack, bool hasGrown, int lit, int litAfterMerging)
    {
        RewardsCenterStackGauge gauge = New<RewardsCenterStackGauge>();
        gauge.stackAnimators = [.. Enumerable.Range(0, 5).Select(_ => New<Animator>())];
        gauge.offToOnAnimation = New<AnimatorParser>();
        // Has to be set before Value, because it decides whether a multiple of five shows as full
        // or as empty.
        gauge.IsInProgress = hasGrown;
        gauge.Value = stack;
        Assert.Equal(lit, gauge.Value);
        gauge.Trim();
        Assert.Equal(litAfterMerging, gauge.Value);
    }

    /// <summary>
    /// Boosters count in minutes: the short form turns 180 into 3h but leaves 90 as 90min, as it is
    /// no whole number of hours. The long form keeps the plain number.
    /// </summary>
    [Theory]
    [InlineData(RewardType.coin, 1_234_567, SimpleRewardItemValueType.Verbose, "1,234,567 COINS")]
    [InlineData(RewardType.xp_booster, 180, SimpleRewardItemValueType.Verbose, "2x XP BOOST (180)")]
    [InlineData(RewardType.xp_booster, 180, SimpleRewardItemValueType.Simple, "3h")]
    [InlineData(RewardType.pearl_booster, 90, SimpleRewardItemValueType.Simple, "90min")]
    public void A_reward_is_told_in_words_or_in_short(RewardType kind, long value, SimpleRewardItemValueType way, string words)
    {
        SimpleRewardItem item = New<SimpleRewardItem>();
        item.valueText = New<Text>();
        item.UpdateContent(kind, value, 0, way, VipClassType.none);
        Assert.Equal(words, item.valueText.Content);
    }

    [Fact]
    public void An_ad_is_asked_for_once_and_again_when_it_was_watched()
    {
        AdsSystem ads = AdsSystem.Instance;
        ads.Service = new NotingAds(Story);
        ads.Load();
        // The second call must add nothing while the first request is open, so Story holds the key
        // once. A loaded "Banner" doesn't count for the reward placement either.
        ads.Load();
        ads.OnAdLoaded("Banner");
        Assert.Equal(("RewardKey", false), (Story.Take(), ads.IsLoaded(AdsPlacement.RewardKey)));
        ads.OnAdLoaded("RewardKey");
        Assert.True(ads.IsLoaded(AdsPlacement.RewardKey));
        // A skipped ad starts no new request; a completed one does, and the placement then counts
        // as not loaded until that request is answered.
        ads.OnAdFinished("RewardKey", AdsCompletion.Skipped);
        Assert.Equal("", Story.Take());
        ads.OnAdFinished("RewardKey", AdsCompletion.Completed);
        Assert.Equal(("RewardKey", false), (Story.Take(), ads.IsLoaded(AdsPlacement.RewardKey)));
    }

    sealed class NotingAds(Story story) : IAdsService
    {
        /// <summary>
        /// Ready from the start, so that loads can go out without waiting for an Initialize.
        /// </summary>
        public bool IsInitialized => true;

        public void Initialize(string gameID, bool testMode, IAdsListener listener)
        {
        }

        public void Load(string placementID) => story.Add(placementID);

        public void Show(string placementID, string gamerID) => story.Add(gamerID);
    }
}
