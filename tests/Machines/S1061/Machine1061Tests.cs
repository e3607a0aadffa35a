/*
 * Checks the chain, outline and lantern rules of machine 1061 by calling them directly, without
 * entering the game. The bet tests play whole links through PlayLink on one state, which carries
 * the gauge from link to link while only the bet is changed in between.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;
using SlotGame.Machine.S1061;

public sealed class Machine1061Tests
{
    const long Low = 6_000, High = 10_000_000;

    readonly Outcomes1061 machine = new(Sheet1061.Sheet);
    readonly Dice dice = new(1);

    /// <summary>
    /// Cells count row by row, five to a row. From 11 the chain goes right to 12, up to 7 and left
    /// to 6; 4 and 5 are consecutive numbers but lie at opposite edges, so 4 reaches nothing.
    /// </summary>
    [Theory]
    [InlineData(11, new[] { 6, 7, 12 }, new[] { 12, 7, 6 })]
    [InlineData(4, new[] { 5 }, new int[0])]
    [InlineData(5, new[] { 4, 10 }, new[] { 10 })]
    public void A_chain_spreads_to_neighbours_but_not_round_the_edge(int start, int[] fed, int[] chain) => Assert.Equal(chain, Sheet1061.ChainFrom(start, fed.Contains));

    /// <summary>
    /// Each corner is written as x then y, and y falls as the row number rises: cell 0 spans y 8 to
    /// 9, cell 20 spans 4 to 5. Cells 0 and 6 meet only at a corner, so the outline stays with cell
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(new int[0], "")]
    [InlineData(new[] { 20, 21 }, "04 05 15 25 24 14")]
    [InlineData(new[] { 0, 6 }, "08 09 19 18")]
    [InlineData(new[] { 30, 35, 36 }, "01 02 03 13 12 22 21 11")]
    [InlineData(new[] { 30, 31, 36 }, "02 03 13 23 22 21 11 12")]
    public void An_outline_runs_round_the_cells(int[] cells, string corners) =>
        Assert.Equal(corners, string.Join(' ', ChainController1061.Outline(cells).Select(corner => $"{corner.x}{corner.y}")));

    [Fact]
    public void Lanterns_lit_at_a_low_bet_pay_by_that_bet()
    {
        MachineState state = machine.NewState(Low);
        for (int link = 1; link < Sheet1061.GaugeSteps; link++)
            PlayLink(state, Scenario.Link);
        state.Bet = High;
        // Nine links at 6,000 and one at 10,000,000 average to 1,005,400, which must be the bet
        // recorded for the link that fills the gauge.
        Assert.Equal((9 * Low + High) / 10, PlayLink(state, Scenario.Link).Record.bet);
    }

    /// <summary>Each link costs as many spins at its bet, so a round of ten may pay no more for its bets than it does at one bet.</summary>
    [Theory]
    [InlineData(Low, High)]
    [InlineData(High, Low)]
    public void Another_bet_for_the_last_lantern_gains_nothing(long first, long last) => Assert.InRange(WinForBets(first, last) / WinForBets(High, High), 0.1, 1.02);

    [Fact]
    public void The_lowest_bet_lights_no_lantern() =>
        Assert.Equal(0, Sheet1061.Gauge.In(PlayLink(machine.NewState(1_000), Scenario.Link).Record.extras));

    double WinForBets(long first, long last)
    {
        var state = (State1061)machine.NewState(first);
        double won = 0, bets = 0;
        for (int link = 0; link < 10_000; link++)
        {
            // Only the link that completes a gauge gets the last bet: with ten steps these are
            // links 9, 19, 29 and so on.
            state.Bet = link % Sheet1061.GaugeSteps == Sheet1061.GaugeSteps - 1 ? last : first;
            bets += state.Bet;
            won += PlayLink(state, Scenario.Link).Win;
        }
        return won / bets;
    }

    /// <returns>The last respin.</returns>
    Round PlayLink(MachineState state, string wanted)
    {
        // The wanted scenario applies to the first round only; the respins that follow are played
        // without one until none is left.
        Round round = new(state, dice) { Wanted = wanted };
        for (machine.Play(round); state.LinkLeft > 0; machine.Play(round))
            round = new(state, dice);
        return round;
    }
}
