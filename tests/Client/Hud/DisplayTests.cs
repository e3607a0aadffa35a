namespace Pelmora.Tests;

using Keltro;
using Keltro.UI;
using Keltro.User;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;

/// <summary>Small displays that follow the player's state.</summary>
public sealed class DisplayTests : HudTest
{
    [Fact]
    public void A_display_hops_while_something_is_waiting_and_counts_up_to_nine()
    {
        InboxDisplay inbox = Make<InboxDisplay>(made => made.animator = States(made, "Rest", "Idle", "IdleBounce"));
        inbox.Reset();
        inbox.Show(false);
        Host.Step();
        Assert.Equal(("Rest", false), (inbox.animator.State, inbox.badgeObject.ActiveSelf));

        // Going from nothing to something starts the hop, and numbers above nine read "9+".
        MyInfo.Alarms.UpdateInbox(12);
        Host.Step();
        Assert.Equal(("IdleBounce", true, "9+"), (inbox.animator.State, inbox.badgeObject.ActiveSelf, inbox.badgeText.Content));
        inbox.animator.Play("Rest");
        // From 12 to 3 something is still waiting, so the text changes but the animation isn't
        // started again.
        MyInfo.Alarms.UpdateInbox(3);
        Host.Step();
        Assert.Equal(("Rest", "3"), (inbox.animator.State, inbox.badgeText.Content));

        // Hide forgets the running animation, so the next Show starts the hop even though the
        // count is the same.
        inbox.Hide();
        inbox.Show(false);
        Host.Step();
        Assert.Equal("IdleBounce", inbox.animator.State);
    }

    [Fact]
    public void A_locked_sea_stays_locked_until_the_level_is_reached()
    {
        MyInfo.Ocean.UpdateSeaMine(new SeaMineData { sea = 1, unlock = 5 });
        AqualiumDisplay sea = Make<AqualiumDisplay>(made =>
        {
            made.animator = States(made, "Idle", "IdleBounce");
            made.animator.Controller!.parameters.Add(new AnimatorParameter { name = "Lock", kind = ParameterKind.Bool });
        });
        sea.Reset();
        // The lock must be set again in the second round, after the object was inactive, and not
        // just on the first Show.
        for (int i = 0; i < 2; i++)
        {
            sea.Show(false);
            Assert.Equal((true, true), (sea.IsInLock(), sea.animator.GetBool("Lock")));
            sea.SceneObject.SetActive(false);
            sea.SceneObject.SetActive(true);
        }
        // The new level takes effect with the next Show.
        MyInfo.Level = 5;
        sea.Show(false);
        Assert.Equal((false, false), (sea.IsInLock(), sea.animator.GetBool("Lock")));
    }

    [Fact]
    public void Chests_that_land_are_counted_without_starting_the_animation_anew()
    {
        RewardsCenterDisplay rewards = Make<RewardsCenterDisplay>(made => made.animator = States(made, "Rest", "Idle", "IdleBounce"));
        rewards.Reset();
        // The update alone sets the badge and the hop; no Show is needed.
        MyInfo.RewardsCenter.UpdateGoldChest(new GoldChestData { key = 2, free_ts = Now + 500 });
        Host.Step();
        Assert.Equal(("IdleBounce", "2"), (rewards.animator.State, rewards.badgeText.Content));
        rewards.animator.Play("Rest");
        // Another update with the same keys must leave the animator where it is.
        rewards.UpdateContent();
        Host.Step();
        Assert.Equal("Rest", rewards.animator.State);
    }

    /// <summary>
    /// The face is 1 for neither, 2 for a sale, 3 for a deal and 4 for both.
    /// </summary>
    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(true, false, 2)]
    [InlineData(false, true, 3)]
    [InlineData(true, true, 4)]
    public void The_shop_shows_sales_and_deals(bool isSale, bool isDeal, int face)
    {
        ShopHUD shop = Make<ShopHUD>(made =>
        {
            made.stateAnim = States(made, "face");
            made.stateAnim.Controller!.parameters.Add(new AnimatorParameter { name = "State", kind = ParameterKind.Int });
        });
        if (isSale)
            MyInfo.Shop.CoinSale.Update(new ShopSaleData { sale = 1.5f, start_dt = Now - 1, end_dt = Now + 4 });
        if (isDeal)
            MyInfo.Deal.Update(new OfferData { offer_id = 1, end_ts = Now + 4 });
        shop.CheckDeal();
        Assert.Equal(face, shop.stateAnim.GetInt("State"));
        // Each value has two places, chosen by the other offer: the sale's factor moves when there
        // is a deal, and the deal's time moves when there is a sale. A lone sale shows "X1.5" and
        // leaves the time empty.
        Text factor = isDeal ? shop.saleValueTextWithDeal : shop.saleValueText, time = isSale ? shop.dealTimeTextWithSale : shop.dealTimeText;
        Assert.Equal((isSale ? "X1.5" : "", isDeal ? "00:00:04" : ""), (factor.Content, time.Content));
        // Both offers end after 4 seconds, and the shop returns to face 1 without another call.
        Host.Run(5);
        Assert.Equal(1, shop.stateAnim.GetInt("State"));
    }

    [Fact]
    public void A_piggy_bank_takes_coins_until_it_is_full()
    {
        PiggyBankHUD bank = Make<PiggyBankHUD>(made => made.mainAnimator = States(made, "Rest", "Idle", "Hit", "Max", "Sale"));
        Host.Step();
        Assert.Equal("Idle", bank.mainAnimator!.State);
        bank.Hit();
        Host.Step();
        Assert.Equal("Hit", bank.mainAnimator.State);
        MyInfo.PiggyBank.Update(new PiggyBankStateData { max = 1 });
        Host.Step();
        // A full bank stays at "Max" when it is hit.
        bank.Hit();
        Host.Step();
        Assert.Equal("Max", bank.mainAnimator.State);
        // A sale goes before being full, though the bank still has its maximum.
        MyInfo.PiggyBank.Update(new PiggyBankStateData { max = 1, sale = Now + 500 });
        Host.Step();
        Assert.Equal("Sale", bank.mainAnimator.State);
    }

    [Theory]
    [InlineData(1, "")]
    [InlineData(1.5, "adding done")]
    public void A_VIP_badge_is_waited_for_only_when_it_has_a_bonus(float rate, string told)
    {
        VipBonusBadge badge = Make<VipBonusBadge>();
        badge.Setup(null, 100, new VipBenefitTableItemInfo(rate, VipBenefitTableItemDisplayType.per));
        IWaitable wait = badge.Show(1, () => Story.Add("adding"), () => Story.Add("done"));
        // A rate of 1 adds nothing, so there is nothing to wait for and neither handler runs. With
        // 1.5 the wait lasts until the bonus has been added, between 1.4 and 1.6 seconds.
        Assert.Equal(rate > 1, wait.KeepWaiting);
        if (badge.CanOpen)
            badge.AddVipBonus();
        Host.Run(1.4);
        Assert.Equal(rate > 1, wait.KeepWaiting);
        Host.Run(0.2);
        Assert.Equal((false, told), (wait.KeepWaiting, Story.Take()));
    }

    [Theory]
    [InlineData(1, "Stay")]
    [InlineData(1.5, "Hide")]
    public void A_VIP_badge_that_never_came_up_does_not_show_itself_leaving(float rate, string state)
    {
        VipBonusBadge badge = Make<VipBonusBadge>(made =>
        {
            made.hideAnimation = made.SceneObject.AddComponent<AnimatorParser>();
            made.hideAnimation.animator = States(made, "Stay", "Hide");
            made.hideAnimation.trigger = "Hide";
            // The clip belongs to the second state, "Hide", which the trigger starts. With a rate
            // of 1 the badge didn't appear, so Hide must leave the animator at "Stay".
            made.hideAnimation.animation = made.hideAnimation.animator.Controller!.states[1].clip;
        });
        badge.Setup(null, 100, new VipBenefitTableItemInfo(rate, VipBenefitTableItemDisplayType.per));
        badge.Hide();
        Host.Step();
        Assert.Equal(state, badge.hideAnimation.animator!.State);
    }

    [Fact]
    public void The_points_of_the_week_are_counted_while_the_bar_waits()
    {
        DailyMissionPointGauge gauge = Make<DailyMissionPointGauge>(made => made.gaugeDelay = 0.5f);
        Give(40, 100, Now);
        gauge.UpdateContent(false, false);
        Assert.Equal(("40/100", 0.4f), (gauge.progressText.Content, gauge.progressSlider.Value));
        Give(70, 100, Now + 1);
        gauge.UpdateContent(true, false);
        // After 0.35 seconds the text already has the new points, while the bar stands still for
        // its delay of 0.5. It then moves from 0.4 to 0.7.
        Host.Run(0.35);
        Assert.Equal(("70/100", 0.4f), (gauge.progressText.Content, gauge.progressSlider.Value));
        Host.Run(0.5);
        Assert.Equal(0.7f, gauge.progressSlider.Value);
        // A total of zero must give an empty bar rather than a division by zero.
        Give(0, 0, Now + 2);
        gauge.UpdateContent(false, false);
        Assert.Equal(("0/0", 0), (gauge.progressText.Content, gauge.progressSlider.Value));

        static void Give(long curr, long all, long at) => MyInfo.DailyMission.Update(at, new DailyMissionData { weekly_curr = curr, weekly_all = all });
    }

    [Fact]
    public void A_new_daily_mission_fills_its_ring_from_the_start()
    {
        DailyMissionDisplay display = Make<DailyMissionDisplay>(made => made.radialGauges =
            [new SceneObject("ring", made.Transform, rect: true).AddComponent<RadialGauge>()]);
        Give(1, 3, Now);
        display.Show(false);
        Assert.Equal(0.75f, display.radialGauges[0].Progress);
        // The step changes from 1 to 2, so the ring drops to 0 and fills up to 1 of 4, instead of
        // running back from 0.75 to 0.25.
        Give(2, 1, Now + 5);
        display.Show(true);
        Assert.Equal(0, display.radialGauges[0].Progress);
        Host.Run(0.5);
        Assert.Equal(0.25f, display.radialGauges[0].Progress);

        static void Give(int step, long curr, long at) => MyInfo.DailyMission.Update(
            at, new DailyMissionData { is_unlock = 2, step = step, mission = "spin", curr = curr, all = 4, daily_end_ts = Now + 900 });
    }
}
