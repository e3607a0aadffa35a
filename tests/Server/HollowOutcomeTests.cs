/*
 * Tests the checks that other machine tests rely on, by giving them machines that show something
 * other than they pay. FaultOf plays a scenario through in a Sitting and returns the message of
 * the assertion that fails. The later tests use Funfair and the shared pieces behind it, the gauge
 * and the plan of picks, to show that winnings are paid once and at the right bet.
 */
namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;
using Pelmora.Server.Tuning;

/// <summary>The checks themselves: outcomes that are wrong on purpose fail, with a line that says why.</summary>
public class HollowOutcomeTests
{
    sealed class Boaster(MachineSheet sheet) : SheetMachine(sheet)
    {
        /// <summary>
        /// Falsifies the extras alone. The coins paid stay as they were, so shown and paid sums
        /// part.
        /// </summary>
        protected override long[] Extras(MachineState state, Round? round) => [.. base.Extras(state, round).Select(value => value * 7)];
    }

    sealed class PickBoaster() : Funfair(TestMachines.Windows)
    {
        /// <summary>
        /// The base has already paid the true coins when one is added to the number that is shown.
        /// </summary>
        protected override long[] PlayAction(Round round, string act, int[] extras) => [base.PlayAction(round, act, extras)[0] + 1];
    }

    sealed class SilentPayer() : SheetMachine(TestMachines.Link)
    {
        protected override void PlayFeatures(Round round) => round.PayFeature(2, 500);
    }

    /// <summary>
    /// ThrowsAny also takes the subclasses that the various assertions throw. If the machine plays
    /// the scenario without a fault, this helper itself fails the test.
    /// </summary>
    static string FaultOf(SheetMachine machine, ScenarioSheet scenario) =>
        Assert.ThrowsAny<Xunit.Sdk.XunitException>(() => new Sitting(machine, 1).PlayThrough(scenario)).Message;

    [Fact]
    public void AShownSumThatIsNotThePaidOneFails()
    {
        ScenarioSheet link = new(1, Scenario.Link);
        Assert.Matches("\"link\" shows \\d+ but pays", FaultOf(new Boaster(TestMachines.Link), link));
        Assert.Matches("\"link\" shows \\d+ but pays", FaultOf(new Boaster(TestMachines.ReplayedLink), link));
        Assert.Matches("\"pick\" shows \\d+ but pays", FaultOf(new PickBoaster(), TestMachines.Windows.Scenarios[0]));
        Assert.Contains("\"feature 2\" shows 0 but pays 500", FaultOf(new SilentPayer(), link));
    }

    [Fact]
    public void AScenarioThatNeverComesFails()
    {
        static string faultOf(ScenarioSheet scenario) => FaultOf(new SheetMachine(TestMachines.Link with { Scenarios = [scenario] }), scenario);
        // Three ways to miss a scenario: its name is unknown, the machine can't show it, or its
        // follow-up has no chance to come, as a spin without a win here leads to no respin.
        Assert.Contains("don't know \"nonsense\"", faultOf(new(1, "nonsense")));
        Assert.Contains("never show \"jackpot\"", faultOf(new(1, Scenario.Jackpot)));
        Assert.Contains("never came", faultOf(new(1, "late") { First = Scenario.NoWin, Then = [new(ScenarioMoment.Respin, Scenario.Link)] }));
    }

    /// <summary>A developer's switch stays on through free spins, in which this machine's wheel can't open.</summary>
    [Fact]
    public void AScenarioThatFitsNoGridLeavesTheRoundToChance()
    {
        SheetMachine machine = OutcomeTests.MachineOf(Sheet1005.Sheet.Id);
        MachineState state = machine.NewState(1_000);
        // Puts the state at the start of five free spins, without playing a round that would win
        // them.
        state.FreeTotal = state.FreeLeft = 5;
        Round round = new(state, new Dice(1)) { Wanted = Sheet1005.Wheel };
        machine.Play(round);
        // The round is played all the same. The fault tells that the wish wasn't met, and the
        // closed wheel shows that nothing was forced.
        Assert.Contains("never show", round.Fault);
        Assert.False(state.MustChoose);
    }

    [Fact]
    public void PicksPayOnceAndAreMeasured()
    {
        Funfair machine = new(TestMachines.Windows);
        Sitting sitting = new(machine, 1);
        List<Round> rounds = sitting.PlayThrough(machine.Sheet.Scenarios[0]);
        // Two, five and three bets make ten. The act that follows them is refused, because the
        // last pick has closed the action.
        Assert.Equal(10 * sitting.State.Bet, rounds.Where(round => round.Act == Funfair.Pick).Sum(round => round.Credit));
        Assert.Throws<Refusal>(() => machine.Act(new Round(sitting.State, new Dice(1)), Funfair.Pick, []));

        // Three reels show a wild at a fifth of their stops; every fiftieth wild pays ten bets.
        Measurement found = Measurement.Of(machine, 50_000, 1);
        // By the numbers above, 3 × 1/5 wilds a spin × 1/50 × 10 bets gives 0.12, and the range
        // leaves room for chance.
        Assert.InRange(found.ReturnOf("picks"), 0.08, 0.18);
        // The three shares have to make up the whole return, so no win is counted twice or left
        // out.
        Assert.Equal(found.Return, found.ReturnOf("picks") + found.ReturnOf(Measurement.Lines) + found.ReturnOf(Scenario.FreeSpins), 6);
    }

    [Fact]
    public void PicksThatTheClientForgetsArePaidOnce()
    {
        Funfair machine = new(TestMachines.Windows with { ForgetsActions = true });
        MachineState state = machine.NewState(1_000);
        Dice dice = new(1);
        machine.Play(new Round(state, dice) { Wanted = Funfair.PotRule.Name });
        // The pair is evaluated from left to right: the first call pays all three picks, 10 ×
        // 1,000, and the second finds none.
        Assert.Equal((10_000, 0), (machine.SettleForgotten(state, dice), machine.SettleForgotten(state, dice)));
    }

    [Fact]
    public void AGaugeFilledCheaplyPaysCheaply()
    {
        MachineState state = new() { Bet = 1_000 };
        Gauge gauge = new();
        Assert.False(gauge.Add(state, 9, 10));
        state.Bet = 101_000;
        Assert.True(gauge.Add(state, 5, 10));
        // Of the five dear points only one was needed to reach ten, and only that one weighs: (9 ×
        // 1,000 + 1 × 101,000) / 10 = 11,000.
        Assert.Equal(11_000, gauge.AverageBet(state));
    }

    [Fact]
    public void OnlyTheLastPickCompletesAMatch()
    {
        Dice dice = new(1);
        for (int board = 0; board < 200; board++)
        {
            (int[] picks, int[] rest) = PickPlan.Match(dice, board % 4, [0, 1, 2, 3]);
            // The kind that wins comes last and is there three times. Picks and rest together are
            // the whole board, four kinds with three each.
            Assert.Equal((board % 4, 3, 12), (picks[^1], picks.Count(kind => kind == board % 4), picks.Length + rest.Length));
            // Before the last pick no kind may be there three times, or the board would have been
            // decided earlier.
            Assert.All(picks[..^1].CountBy(kind => kind), kind => Assert.True(kind.Value < 3));
        }
    }
}
