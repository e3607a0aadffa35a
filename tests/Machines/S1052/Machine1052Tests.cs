/*
 * Plays rounds of machine 1052 directly on its server side, without a client or a host. Each test
 * makes a state, drives it with Play, changes the bet or the counters by hand and reads the
 * round's record or what Offer and Enter would send. xUnit builds a new instance for each test, so
 * the machine and the dice are not shared between tests.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;

public sealed class Machine1052Tests
{
    readonly Outcomes1052 machine = new(Sheet1052.Sheet);
    readonly Dice dice = new(1);

    /// <summary>
    /// The start is 50 hundredths of 1,000,000, and each step adds four fifths of that start,
    /// 400,000. The growth does not compound: 500,000 + 19 × 400,000 = 8,100,000.
    /// </summary>
    [Theory]
    [InlineData(0, 500_000)]
    [InlineData(1, 900_000)]
    [InlineData(19, 8_100_000)]
    public void A_held_medal_grows_by_four_fifths_of_its_worth(int step, long coins) => Assert.Equal(coins, Sheet1052.Ladder(50, step, 1_000_000));

    [Fact]
    public void A_gauge_filled_at_a_low_bet_pays_by_that_bet()
    {
        const long Low = 6_000, High = 10_000_000;
        State1052 state = (State1052)machine.NewState(Low);
        // The gauge is left one short of its goal at the low bet, so the next round, at the high
        // bet, fills it.
        state.Gauge.FillAlmost(state, Sheet1052.Goal);
        state.Bet = High;
        Play(state, Sheet1052.Super);

        // Goal - 1 parts were paid in at Low and one at High. The recorded bet may lie up to 100
        // under the exact average but not over it.
        long average = ((Sheet1052.Goal - 1) * Low + High) / Sheet1052.Goal;
        Assert.InRange(Play(state).Record.bet, average - 100, average);
    }

    [Fact]
    public void Badged_medals_stay_with_their_bet()
    {
        MachineState state = machine.NewState(1_000);
        long[] badges = Sheet1052.Badges.AllIn(Play(state, Sheet1052.Sticky).Record.extras);
        // At least one medal must carry the full count of badges, so that there is something to
        // lose when the bet changes.
        Assert.Contains(Sheet1052.BadgeCount, badges);

        state.Bet = 2_000;
        // The other bet is offered no medals at all, and the first bet then gets its own back
        // unchanged.
        Assert.All(Sheet1052.BasePays.AllIn(machine.Offer(state).extras), pay => Assert.Equal(0, pay));
        state.Bet = 1_000;
        Assert.Equal(badges, Sheet1052.Badges.AllIn(machine.Offer(state).extras));
    }

    [Fact]
    public void A_link_in_the_last_free_spin_leaves_the_badged_medals_of_the_base_game()
    {
        MachineState state = machine.NewState(1_000);
        Play(state, Sheet1052.Sticky);
        Play(state, Scenario.FreeSpins);
        // The medals are noted after the free spins have been won but before the link, which is
        // the step that could wipe them.
        long[] medals = Sheet1052.BasePays.AllIn(machine.Offer(state).extras);
        Assert.Contains(medals, pay => pay != 0);

        // Setting the counter to 1 makes the link fall into the last free spin, so that link and
        // series end together.
        state.FreeLeft = 1;
        Assert.True(Play(state, Scenario.Link).Record.link_respin > 0);
        while (state.LinkLeft > 0)
            Play(state);
        Assert.False(state.IsInSeries);
        Assert.Equal(medals, Sheet1052.BasePays.AllIn(machine.Offer(state).extras));
    }

    [Fact]
    public void Free_spins_that_start_with_a_link_wait_for_its_end()
    {
        MachineState state = machine.NewState(1_000);
        Round round = Play(state, Sheet1052.LinkAndFree);
        Assert.True(round.Record.free_start && round.Record.link_respin > 0);
        long free = round.Record.free_total;

        while (state.LinkLeft > 0)
            round = Play(state);
        // The closing round of the link still announces the free spins and has used none of them:
        // total and remainder are equal.
        Assert.Equal((RoundKind.Link, true, free, free), (round.Kind, round.Record.free_start, round.Record.free_total, round.Record.free_remained));
        // Whoever enters now must see reels without link symbols, as the link is over and the free
        // spins have not begun.
        Assert.DoesNotContain(machine.Enter(state, dice).syms!, id => Sheet1052.Sheet.FindSymbol(id)!.Is(SymbolKinds.Link));
        Assert.Equal(RoundKind.Free, Play(state).Kind);
    }

    /// <summary>
    /// With wanted left empty no scenario is asked for and the state alone decides what kind of
    /// round is played.
    /// </summary>
    Round Play(MachineState state, string wanted = "")
    {
        Round round = new(state, dice) { Wanted = wanted };
        machine.Play(round);
        return round;
    }
}
