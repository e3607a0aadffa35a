/*
 * Checks machine 1028's jackpot board, its reels after a link, the worth of its coins after a bet
 * change, and the flight of its result spark. The first three spin a named scenario, while the
 * spark test starts the component's own routines without any spin. Prepare sets the player's level
 * to the one that unlocks the machine.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Contract;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1028;

public sealed class Machine1028Tests : GamePlayTest
{
    [Fact]
    public void The_board_lists_the_won_jackpot_at_its_win()
    {
        const int Major = 1;
        EnterAndWait("1028");
        TakeHandsOff();
        PotBonus1028 bonus = ((SlotMachine1028)Machine).potBonus;
        PressSpin(Array.Find(Sheet1028.Sheet.Scenarios, scenario => scenario.Name == Scenario.JackpotNamed("Major"))!.Id);
        Host.RunUntil(() => bonus.pickBoard.SceneObject.ActiveInHierarchy, 60);
        // The list is a copy, so putting the won amount in the Major's place leaves the machine's
        // own jackpots as they are.
        List<long> worth = [.. Machine.Info.finalJackpotCoins];
        worth[Major] = Machine.Info.SpinResult.WinCoinsJackpot;
        Assert.Equal(worth.Select(coins => coins.ToComma()), bonus.jackpotTexts.Select(text => text.Content));
    }

    [Fact]
    public void After_a_link_no_symbol_stays_dark_or_glowing()
    {
        EnterAndWait("1028");
        Spin(Array.Find(Sheet1028.Sheet.Scenarios, scenario => scenario.Name == Scenario.Link)!.Id);
        Assert.All(ReelCell.AllOf(Machine.ReelGroup), cell => Assert.Equal(SymbolVisualType.Idle, cell.Shown.currentVisual.visualType));
    }

    [Fact]
    public void Coins_on_the_reels_are_worth_as_many_bets_after_the_bet_has_changed()
    {
        EnterAndWait("1028");
        Spin(Array.Find(Sheet1028.Sheet.Scenarios, scenario => scenario.Name == Scenario.Link)!.Id);
        decimal bet = Machine.GetCurrentTotalBet();
        // Coins are compared as multiples of the total bet: one that reads 5,000 at a bet of 1,000
        // counts as 5 and must read 10,000 at 2,000.
        decimal[] bets = ListCoins();
        Assert.NotEmpty(bets);
        // The last bet has no next one, so there the test steps down instead.
        Bar.OnTotalBetChange.Invoke(Machine.IsLastTotalBet() ? Machine.GetPrevTotalBet() : Machine.GetNextTotalBet());
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() != bet, 5));
        Assert.Equal(bets, ListCoins());

        decimal[] ListCoins() =>
            [.. Machine.ReelGroup.ListShown().Where(symbol => symbol.id == LinkFeature1028.BN1).Select(coin => decimal.Parse(coin.Value) / Machine.GetCurrentTotalBet())];
    }

    [Fact]
    public void A_spark_draws_its_trail_only_on_its_flight()
    {
        EnterAndWait("1028");
        LinkResultFX1028 spark = Machine.GetComponentInChildren<LinkResultFX1028>(true)!;
        spark.Transform.SetParent(Machine.Transform, false);
        spark.SceneObject.SetActive(true);
        spark.Ready(Vector3.Zero);
        spark.StartRoutine(spark.Spread(Vector3.UnitX, 0.3f, Engine.Ease.Linear));
        Host.Run(0.4);
        // After 0.4 seconds the spread of 0.3 is over, so the spark has its full size and has
        // drawn no trail.
        Assert.Equal((Vector3.One, 0), (spark.Transform.LocalScale, spark.trail.line.PointCount));
        spark.StartRoutine(spark.Move(new(3, 2, 0), 0.5f, 0.4f, 0.6f));
        Host.Run(0.4);
        Assert.True(spark.trail.line.PointCount > 2);
        Host.Run(1);
        // Depth is left out of the distance, since the flight is judged by where it ends on the
        // screen plane.
        Assert.InRange(Vector3.Distance(spark.Transform.Position with { Z = 0 }, new(3, 2, 0)), 0, 0.01f);
    }

    protected override void Prepare(Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Level = Sheet1028.Sheet.UnlockLevel;
    }
}
