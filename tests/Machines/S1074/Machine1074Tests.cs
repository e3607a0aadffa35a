/*
 * Checks the bottles of machine 1074 that multiply a win: their last states, the badges on the
 * winning symbols, the amount paid and the time it all takes. Both tests press the same scenario
 * and time the game by Host.UtcNow, the clock of the host that runs it.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1074;

public sealed class Machine1074Tests : GamePlayTest
{
    const int TimesFive = 1;

    SlotMachine1074 Own => (SlotMachine1074)Machine;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_last_bottle_is_the_multiplier_that_is_paid_and_worn_by_the_winners(bool isHurried)
    {
        EnterAndWait("1074");
        PressSpin(TimesFive);
        Assert.True(Host.RunUntil(() => Own.multipleFeature.IsPlay, 30));
        if (isHurried)
            Machine.SkipResult();
        DateTimeOffset start = Host.UtcNow;
        Assert.True(Host.RunUntil(() => !Own.multipleFeature.IsPlay, 30));
        // Works both ways: a hurried run must take less than a second, and one left alone at least
        // that long.
        Assert.Equal(isHurried, (Host.UtcNow - start).TotalSeconds < 1);
        Assert.True(Host.RunUntil(() => Machine.CurrentState != SlotMachineState.HIT, 30));

        Assert.Equal(["Crack", "Crack", "Crack", "Select", "Crack"], Own.multipleFeature.bottleInfos.Select(bottle => bottle.anim.State));
        // A symbol with the Hit visual must have exactly one active badge, 5, and any other symbol
        // none.
        Assert.All(Machine.ReelGroup.ListShown(), symbol => Assert.Equal(
            symbol.currentVisual.visualType == SymbolVisualType.Hit ? [5] : [],
            symbol.GetComponent<MultiplySymbol1074>()!.multiplyView.InfoList.Where(badge => badge.target.ActiveInHierarchy).Select(badge => badge.multiply)));
        ScreenPays.Check(Machine, Sheet1074.Sheet);
        // The pays in the record are without the multiplier: pays of 40 and 20 must give a total
        // of 300.
        Assert.Equal(5 * Machine.Info.SpinResult.GetData()!.pays!.Sum(pay => pay.pay), Machine.Info.TotalWinCoins);
        WaitForPlayer(60);
        CheckCoins();
    }

    [Fact]
    public void Small_wins_are_shot_for_in_little_time_whatever_the_last_bottle_makes_of_them()
    {
        EnterAndWait("1074");
        List<double> small = [], large = [];
        // The scenario doesn't settle the size of the win, so it is played until both kinds have
        // been timed. The kind goes by the pays before multiplying: with a bet of 100, a win of 40
        // is small although 200 is paid.
        while (small.Count == 0 || large.Count == 0)
        {
            PressSpin(TimesFive);
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.HIT, 30));
            DateTimeOffset start = Host.UtcNow;
            Assert.True(Host.RunUntil(() => Machine.CurrentState != SlotMachineState.HIT, 30));
            (Machine.Info.SpinResult.GetData()!.pays!.Sum(pay => pay.pay) < Machine.Info.CurrentTotalBet ? small : large).Add((Host.UtcNow - start).TotalSeconds);
            WaitForPlayer(60);
        }
        Assert.True(small.Max() < 3.8 && large.Min() > 4.6, $"{small.Max()} and {large.Min()} seconds");
    }

    protected override void Prepare(Server.Players.Player newcomer) => Pelmora.Server.Players.Progress.Raise(newcomer, Sheet1074.Sheet.UnlockLevel);
}
