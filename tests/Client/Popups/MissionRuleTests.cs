/*
 * Checks three small rules of the mission popups as plain calculations, without a running game:
 * which view a pass reward shows, which state a daily row has, and how an offer is worked out from
 * a bonus response. The first two call static methods; the third feeds two responses into one
 * TopDollarBonusInfo.
 */
namespace Pelmora.Tests;

using Keltro.Net.Client;
using Keltro.Popup;
using Status = Keltro.User.MyMissionPass.Status;

public sealed class MissionRuleTests
{
    /// <summary>
    /// The view name joins both states when a change is asked for and has a view of its own. Idle
    /// to Complete and Reward to Lock have none, so the new state's plain name is used.
    /// </summary>
    [Theory]
    [InlineData(Status.Lock, Status.Reward, true, "LockToReward")]
    [InlineData(Status.Lock, Status.Reward, false, "Reward")]
    [InlineData(Status.Lock, Status.Idle, true, "LockToIdle")]
    [InlineData(Status.Idle, Status.Reward, true, "IdleToReward")]
    [InlineData(Status.Reward, Status.Complete, true, "RewardToComplete")]
    [InlineData(Status.Idle, Status.Complete, true, "Complete")]
    [InlineData(Status.Reward, Status.Lock, true, "Lock")]
    public void A_pass_reward_shows_its_change_only_when_asked(Status before, Status now, bool hasChange, string view) =>
        Assert.Equal(view, MissionPassNormalItemElement.ViewName(new() { prevStatus = before, status = now }, hasChange));

    /// <summary>
    /// Rows count from 0 and steps from 1: at step 3, rows 0 and 1 are complete, row 2 is in
    /// progress and the rest are locked. Step 0 means that all rows are complete.
    /// </summary>
    [Theory]
    [InlineData(0, "Complete Complete Complete Complete Complete")]
    [InlineData(1, "InProgress Lock Lock Lock Lock")]
    [InlineData(3, "Complete Complete InProgress Lock Lock")]
    public void The_rows_of_a_day_follow_its_step(int step, string rows) =>
        Assert.Equal(rows, string.Join(' ', Enumerable.Range(0, 5).Select(row => DailyMissionPanel.StateOf(row, step))));

    [Theory]
    [InlineData(25, 7_000, 2_000)]
    [InlineData(25, 0, 0)]
    [InlineData(20, 7_000, 0)]
    public void An_offer_is_its_coins_in_base_values(int extras, long baseValue, long offer)
    {
        // The offer is the value at index 16 divided by the one at index 24: 14,000,000 / 7,000 =
        // 2,000. A base of 0, or a list of 20 that ends before index 24, gives 0.
        long[] values = new long[25];
        values[16] = 14_000_000;
        values[24] = baseValue;
        TopDollarBonusInfo info = new();
        info.Update(new TopDollarBonusResponse { extras = values[..extras] });
        // A response without extras keeps the offer already worked out and still updates the
        // reward.
        info.Update(new TopDollarBonusResponse { extras = null, reward = 5 });
        Assert.Equal((offer, 5), (info.OfferValue, info.RewardValue));
    }
}
