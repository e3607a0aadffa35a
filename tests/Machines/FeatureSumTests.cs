/*
 * Plays scenarios that end in a feature and compares the sums the player reads in different
 * places: the feature's board, the bar and the big win. EnterFor opens the machine at a bet high
 * enough for the scenario, then the test presses spin and lets the host run while callbacks or a
 * look at each step gather what is shown. The first test reads the board once, shortly after it
 * opens, and the second watches board and bar until the machine waits for the player again.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1062;
using SlotGame.Popup;
using SlotGame.UI;

public sealed class FeatureSumTests : GamePlayTest
{
    /// <summary>It has grown coin by coin already, or the big win counts it.</summary>
    [Theory]
    [InlineData(1048, Sheet1048.LinkJackpots)]
    [InlineData(1049, "mega bonus")]
    [InlineData(1051, Sheet1051.AllMiniSlots)]
    [InlineData(1052, Scenario.FullLink)]
    [InlineData(1061, Scenario.FullLink)]
    [InlineData(1062, Sheet1062.FullCollect)]
    public void The_sum_of_a_feature_stands_on_its_board_at_once_before_a_big_win(int machine, string scenario)
    {
        ScenarioSheet row = EnterFor(machine, scenario);
        // A scenario of several paid spins plays its first one here to the end; the press further
        // down then sends -1 instead of naming the scenario again.
        if (row.PaidSpins > 1)
            Spin(row.Id);

        Text? sum = null;
        long celebrated = 0;
        // Keeps the first popup that has a sum; any other popup gives null and leaves the search
        // open.
        PopupSystem.Instance.onPopupOpen += popup => sum ??= (popup as ResultWinPopup)?.coinsText ?? (popup as MiniGameEndPopup1062)?.totalWin;
        Machine.OnBigWinOpened.Add(win => celebrated = win.coins);
        PressSpin(row.PaidSpins == 1 ? row.Id : -1);
        Assert.True(Host.RunUntil(() => sum is not null, 1200));
        // Long enough for the board to be filled, too short for a slow count: a sum still climbing
        // would differ from the big win below.
        Host.Run(0.3);
        string shown = sum!.Content;
        // Forgets big wins from before the board was read, so that only a later one can end the
        // wait.
        celebrated = 0;
        Assert.True(Host.RunUntil(() => celebrated > 0, 60));
        Assert.Equal(celebrated.ToComma(), shown);
    }

    /// <param name="before">Its greater sum has stood on the same board.</param>
    [Theory]
    [InlineData(1013, "Mini jackpot", "Major jackpot")]
    [InlineData(1047, Sheet1047.Wheel)]
    [InlineData(1048, Sheet1048.TwoRows)]
    [InlineData(1055, Sheet1055.Last)]
    public void The_bar_shows_no_less_than_the_board_of_a_feature(int machine, string scenario, string? before = null)
    {
        const double Delay = 0.5;
        ScenarioSheet row = EnterFor(machine, scenario);
        if (before is not null)
            Spin(FindRow(machine, before).Id);
        HashSet<string> faults = [];
        long most = 0;
        // The last moment at which the bar was level with the board or above it.
        double rightUntil = Clock.RealNow;
        PressSpin(row.Id);
        Assert.True(Host.RunUntil(() => Look() && IsWaiting, 1200));
        // Without this the test would also pass if no board had ever shown a number.
        Assert.NotEqual(0, most);
        Assert.Equal([], faults.Take(5));

        bool Look()
        {
            // The appended 0 keeps Max from throwing while no total is shown.
            long onBoard = SceneObject.FindAll<ShownTotal>().Select(total => total.GetComponent<Text>()!.GetNumber()).Append(0).Max();
            long onBar = Bar.winCoinsRoot.SceneObject.ActiveInHierarchy ? Bar.GetTotalWinCoins() : 0;
            most = Math.Max(most, onBoard);
            // The bar may lag for half a second: if it was last right at 10.0 s, a fault is noted
            // only after 10.5 s.
            if (onBoard <= onBar)
                rightUntil = Clock.RealNow;
            else if (Clock.RealNow > rightUntil + Delay)
                faults.Add($"{Machine.CurrentState}: {onBar} on the bar, {onBoard} on the board");
            return true;
        }
    }

    static ScenarioSheet FindRow(int machine, string scenario) => Array.Find(MachineSheets.Find(machine)!.Scenarios, row => row.Name == scenario)!;

    /// <summary>
    /// Raises the bet before the scenario is played if its row asks for a lowest bet; with 0 the
    /// machine keeps the bet it opened with.
    /// </summary>
    ScenarioSheet EnterFor(int machine, string scenario)
    {
        ScenarioSheet row = FindRow(machine, scenario);
        EnterAndWait($"{machine}");
        if (row.LowestBet > 0)
        {
            long bet = Machine.Info.GetTotalBet(row.LowestBet);
            Bar.OnTotalBetChange.Invoke(bet);
            // The change counts only once the machine itself has taken the bet, so a spin can't
            // start with the old one.
            Assert.True(Host.RunUntil(() => Machine.Info.CurrentTotalBet == bet, 5));
            WaitForPlayer();
        }

        return row;
    }
}
