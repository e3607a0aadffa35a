namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data;
using SlotGame;
using SlotGame.Machine;

public sealed class ReplayedLinkTests : GamePlayTest
{
    [Theory]
    [InlineData(1020, Scenario.FullLink)]
    [InlineData(1057, Scenario.FullLink)]
    [InlineData(1028, Scenario.FullLink)]
    [InlineData(1024, Scenario.FullLink)]
    [InlineData(1031, Scenario.FullLink)]
    [InlineData(1023, Sheet1023.FullGrid)]
    public void The_sum_on_the_screen_is_the_credit_beyond_32_bits(int machine, string scenario)
    {
        EnterAtHighestBet(machine);
        string shown = "";
        void Note(Component text, string words) => shown = words;
        ShownTotal.Shown += Note;
        try { Spin(IdOf(machine, scenario)); }
        finally { ShownTotal.Shown -= Note; }
        long win = Machine.Info.SpinResult.WinCoinsFeature;
        Assert.True(win > int.MaxValue);
        Assert.Equal(win.ToComma(), shown);
        CheckCoins();
    }

    [Theory]
    [InlineData(1020)]
    [InlineData(1057)]
    [InlineData(1028)]
    [InlineData(1023)]
    [InlineData(1024, "BingoStateStart")]
    [InlineData(1031, "LinkFeatureStateStart")]
    public void Leaving_in_the_middle_loses_nothing(int machine, string state = "LinkFeatureStartState")
    {
        EnterAtHighestBet(machine);
        long before = AskForCoins();
        PressSpin(IdOf(machine, Scenario.Link));
        Host.RunUntil(() => !Machine.reelGroup.SceneObject.ActiveInHierarchy, 60);
        Assert.Equal(state, Machine.CurrentState);
        long due = before - Machine.GetCurrentTotalBet() + Machine.Info.TotalWinCoins;
        StartAnew();
        EnterAndWait($"{machine}");
        Assert.InRange(AskForCoins(), due, long.MaxValue);
        CheckCoins();
    }

    protected override void Prepare(Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Level = BetTable.Levels[^1];
        newcomer.Coins = BetTable.Amounts[^1] * 1000;
    }

    static int IdOf(int machine, string scenario) => Array.Find(MachineSheets.Find(machine)!.Scenarios, row => row.Name == scenario)!.Id;

    void EnterAtHighestBet(int machine)
    {
        EnterAndWait($"{machine}");
        Machine.DispatchTotalBetRequest(BetTable.Amounts[^1]);
        Host.RunUntil(() => Machine.GetCurrentTotalBet() == BetTable.Amounts[^1], 5);
    }
}
