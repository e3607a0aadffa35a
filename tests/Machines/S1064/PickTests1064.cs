/*
 * Checks the jackpot pick of machine 1064, from the dealing of its coins to the popup that ends
 * it. The first test calls Deal directly; the others force a Mini jackpot and watch coins, plate
 * and reels until JackpotPopup1064 is found. That popup marks the end of the pick, so the order of
 * events around it is what they verify.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine.S1064;
using SlotGame.UI;

public sealed class PickTests1064 : GamePlayTest
{
    protected override bool ClosesOffers => true;

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(4, 3)]
    public void The_paid_jackpot_is_the_first_to_show_three_times_with_all_its_upgrades(int target, int upgrades)
    {
        // Fifty deals for each case test the rule on many orders rather than on a lucky one.
        for (int deal = 0; deal < 50; deal++)
        {
            List<PickFeature1064.Coin> coins = PickFeature1064.Deal(target, upgrades);
            // The coins are cut after the last one of the target grade, which is where picking
            // ends. For target 4 with 3 upgrades, this part must hold exactly three coins of grade
            // 4, all upgraded, and no other grade three times.
            PickFeature1064.Coin[] picked = [.. coins.Take(coins.FindLastIndex(coin => coin.jackpotGrade == target) + 1)];
            Assert.Equal(15, coins.Count);
            Assert.Equal([target], picked.CountBy(coin => coin.jackpotGrade).Where(grade => grade.Value == 3).Select(grade => grade.Key));
            Assert.Equal(upgrades, picked.Count(coin => coin.jackpotGrade == target && coin.upgrade));
        }
    }

    [Fact]
    public void The_plate_has_reached_the_upgraded_jackpot_when_its_popup_opens()
    {
        const int Mini = 4;
        EnterAndWait("1064");
        ExtraInfo1064 extras = Machine.GetComponent<ExtraInfo1064>()!;
        // Not every pick brings an upgrade, so up to twelve are tried. WaitForPlayer comes first
        // in each turn, because the popup of the last pick must be gone before the next spin but
        // has to stay open after the final one.
        for (int pick = 0; pick < 12 && extras.JackpotUpgradeCount == 0; pick++)
        {
            WaitForPlayer();
            PressSpin(Array.Find(Sheet1064.Sheet.Scenarios, row => row.Name == Scenario.JackpotNamed("Mini"))!.Id);
            Assert.True(Host.RunUntil(() => SceneObject.FindFirst<JackpotPopup1064>() is not null, 120));
        }

        // Without an upgrade in any pick the comparison below would prove nothing.
        Assert.NotEqual(0, extras.JackpotUpgradeCount);
        string plate = Machine.GetComponentInChildren<JackpotHUD>(true)!.GetJackpotText(Mini).Content;
        Assert.Equal($"{Machine.Info.SpinResult.WinCoinsFeature}", plate.Replace(",", ""));
    }

    [Fact]
    public void Every_picked_coin_turns_over()
    {
        EnterAndWait("1064");
        PressSpin(Array.Find(Sheet1064.Sheet.Scenarios, row => row.Name == Scenario.JackpotNamed("Mini"))!.Id);
        HashSet<PickCoin1064> open = [], turned = [];
        Assert.True(Host.RunUntil(() =>
        {
            // A coin counts as open when it is first seen before OpenEnd, and as turned once its
            // Open animation has passed the middle. One that jumps over the animation stays in the
            // first set alone, and the counts differ.
            foreach (PickCoin1064 coin in SceneObject.FindAll<PickCoin1064>().Where(coin => coin.IsOpen && coin.CurrentTarget!.anim.State != "OpenEnd"))
            {
                open.Add(coin);
                if (coin.CurrentTarget!.anim is { State: "Open", NormalizedTime: > 0.5f })
                    turned.Add(coin);
            }
            return SceneObject.FindFirst<JackpotPopup1064>() is not null;
        }, 120));
        // A jackpot needs three equal coins, and no more than fifteen are dealt.
        Assert.InRange(open.Count, 3, 15);
        Assert.Equal(open.Count, turned.Count);
    }

    [Fact]
    public void The_reels_come_back_while_the_jackpot_still_hides_the_pick()
    {
        EnterAndWait("1064");
        SlotMachine1064 machine = (SlotMachine1064)Machine;
        PressSpin(Array.Find(Sheet1064.Sheet.Scenarios, row => row.Name == Scenario.JackpotNamed("Mini"))!.Id);
        Assert.True(Host.RunUntil(() => machine.CurrentFeature == SlotMachine1064.FeatureKind.Pick, 60));
        // The feature must be over while the popup can still be found, so the change back to the
        // reels happens behind it.
        Assert.True(Host.RunUntil(() => machine.CurrentFeature != SlotMachine1064.FeatureKind.Pick, 120));
        Assert.NotNull(SceneObject.FindFirst<JackpotPopup1064>());
    }

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, Sheet1064.Sheet.UnlockLevel);
}
