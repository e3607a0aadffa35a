/*
 * Compares the clock of machine 1010 with the time in the server's record, through pauses, new
 * starts, mode changes and free spins. The server's side is read from Machine.Info.extras with the
 * fields of Sheet1010, where the clock runs in milliseconds and is divided by 1000 for the
 * display. The screen's side is reached through Owl. The last test leaves the screen out and
 * measures what the outcomes return at fixed times of the hour.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Machines;
using SlotGame.Machine;
using SlotGame.Machine.S1010;

public sealed class Machine1010Tests : GamePlayTest
{
    SlotMachine1010 Owl => (SlotMachine1010)Machine;

    [Fact]
    public void The_clock_shows_the_servers_time_after_a_pause_and_after_a_restart()
    {
        EnterAndWait("1010");
        Host.Run(10);
        Assert.Equal("00:00", Owl.clock.timeText!.Content);

        Spin(IdOf(Sheet1010.GoldenTime));
        // Long enough for the clock to have come to rest; its text is then the mark that the later
        // readings must match.
        Host.Run(200);
        string rested = Owl.clock.timeText.Content;
        Assert.True(Owl.goldenTime.IsPause);
        Assert.Equal(ServerTimeAfterMinute(), rested);

        // A new host begins at the first one's time of day, so the pause has to pass for the server once more.
        StartAnew();
        Host.Run(220);
        EnterAndWait("1010");
        Assert.Equal(rested, Owl.clock.timeText!.Content);
        // Another half minute without a spin must not move the clock, so it is at rest again after
        // the new start and not just set to the right time.
        Host.Run(30);
        Assert.Equal(rested, Owl.clock.timeText.Content);
        Assert.InRange(Owl.clock.gaugeGolden.FillAmount, 0.6f, 0.91f);
        Assert.Equal(FillMethod.Horizontal, Owl.clock.gaugeGolden.FillMethod);
        Assert.True(Owl.worldAnim.Transform.FindChild("golden hour")!.SceneObject.ActiveInHierarchy);

        // The next record finds it where it was left.
        Spin(IdOf(Scenario.NoWin));
        // The server's own clock must not have counted the pause either, or the next record would
        // be ahead of the screen.
        Assert.Equal(rested, GoldenTime1010.ConveretDigitalTime(Sheet1010.Clock.In(Machine.Info.extras) / 1000));

        // Each scatter adds a minute to the 41 that are expected without any, so two give "43:00".
        string ServerTimeAfterMinute() => $"{41 + Sheet1010.Scatters.In(Machine.Info.extras)}:00";
    }

    /// <summary>
    /// The number is the second at which the clock must stand: 2,400 and 3,000 are the starts of
    /// the next modes, where it is held, while the full hour is passed and leaves 90 seconds of the
    /// new one.
    /// </summary>
    [Theory]
    [InlineData(Sheet1010.IntoGoldenTime, 40 * 60, ReelGroup.IntervalType.Extra1)]
    [InlineData(Sheet1010.IntoSuperTime, 50 * 60, ReelGroup.IntervalType.Extra2)]
    [InlineData(Sheet1010.FullHour, 90, ReelGroup.IntervalType.Default)]
    public void Two_scatters_stop_at_the_next_mode_but_run_over_the_full_hour(string scenario, int second, ReelGroup.IntervalType intervals)
    {
        EnterAndWait("1010");
        Spin(IdOf(scenario));
        Host.Run(4);
        // Twenty seconds are allowed for the time that runs on during play.
        Assert.InRange(Owl.goldenTime.currentSecond, second, second + 20);
        Assert.Equal(intervals, Machine.reelGroup.intervalType);
        Spin(IdOf(Scenario.NoWin));
        // The next record must agree, so that the stop holds for the server and not only for the
        // clock on the screen.
        Assert.InRange(Sheet1010.Clock.In(Machine.Info.extras) / 1000, second, second + 20);
    }

    [Fact]
    public void The_light_stands_on_the_reel_that_stops_wild()
    {
        EnterAndWait("1010");
        for (int spin = 0; spin < 4; spin++)
        {
            Spin(IdOf(Sheet1010.SuperGoldenTime));
            // The record names the reel that is stacked; the light must stand at its position, and
            // each of its three rows must be wild.
            BaseReel reel = Machine.reelGroup.GetReel((int)Sheet1010.StackedReel.In(Machine.Info.extras))!;
            Assert.Equal(reel.Transform.Position.X, Owl.goldenReelEffect.container.Position.X, 0.01f);
            Assert.All(Enumerable.Range(0, 3), row => Assert.True(reel.GetMainSymbol(row).isWild));
        }
    }

    [Fact]
    public void The_clock_rests_from_the_spin_that_wins_free_spins_until_the_first_of_them()
    {
        EnterAndWait("1010");
        Spin(IdOf(Scenario.NoWin));
        PressSpin(IdOf(Scenario.FreeSpins));
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_END, 60));
        // Collects each text that the clock shows until the first free spin ends. A set keeps
        // equal ones once, so Single fails as soon as the clock has moved even by a second.
        HashSet<string> times = [];
        Assert.True(Host.RunUntil(() =>
        {
            times.Add(Owl.clock.timeText!.Content);
            return Machine.CurrentState == SlotMachineState.SPIN_END && Machine.Info.FreespinCurrentCount == 1;
        }, 120));
        Assert.Equal(GoldenTime1010.ConveretDigitalTime(Sheet1010.Clock.In(Machine.Info.extras) / 1000), Assert.Single(times));
    }

    [Fact]
    public void Watches_on_their_way_bring_their_minutes_though_the_clock_already_rests_for_free_spins()
    {
        EnterAndWait("1010");
        Machine.SignalEffect!.SceneObject.Destroy();
        // The wait stands at the start of the loop and not at its end, so that after a spin with
        // scatters the next press comes at once, while the watches are still on their way.
        do
        {
            WaitForPlayer();
            PressSpin(IdOf(Scenario.NoWin));
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.IDLE, 60));
        }
        while (Sheet1010.Scatters.In(Machine.Info.extras) == 0);
        PressSpin(IdOf(Scenario.FreeSpins));
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_STOP, 60));
        string servers = GoldenTime1010.ConveretDigitalTime(Sheet1010.Clock.In(Machine.Info.extras) / 1000);
        // The texts must still differ here, or the minutes would have arrived already and the test
        // would show nothing.
        Assert.NotEqual(servers, Owl.clock.timeText!.Content);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.FREESPIN_START, 60));
        Assert.Equal(servers, Owl.clock.timeText.Content);
    }

    /// <summary>
    /// Three times of the hour are tried, its beginning and the starts of the golden and the super
    /// time, and all must return about the same.
    /// </summary>
    [Theory, InlineData(0), InlineData(Sheet1010.GoldenStart), InlineData(Sheet1010.SuperStart)]
    public void No_time_of_the_hour_returns_more_than_the_others(long position)
    {
        const int Spins = 600_000, Bet = 1_000;
        Outcomes1010 outcomes = new(Sheet1010.Sheet);
        State1010 state = (State1010)outcomes.NewState(Bet);
        Dice dice = new(10);
        long won = 0;
        while (state.SpinCount < Spins)
        {
            // Set back before every round, because the clock moves on with play and would
            // otherwise carry the state into another mode.
            state.Position = position;
            Round round = new(state, dice);
            outcomes.Play(round);
            won += round.Credit;
        }
        // Winnings of 570,000,000 over 600,000 spins at 1,000 give 0.95, the middle of the range.
        // The cast comes first, as whole numbers would lose the fraction.
        Assert.InRange(won / (double)Spins / Bet, 0.925, 0.975);
    }

    /// <summary>
    /// The name must be one from Sheet1010, since the result of the search is used without a check.
    /// </summary>
    static int IdOf(string scenario) => Array.Find(Sheet1010.Sheet.Scenarios, row => row.Name == scenario)!.Id;
}
