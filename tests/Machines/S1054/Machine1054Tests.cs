/*
 * Plays machine 1054 straight on its state, with no screen. Play wraps the state and the dice in a
 * round, lets the machine fill it and returns it, so a test can read its record and pays. The
 * state carries the bet, the frames and a running series from one round to the next, so the order
 * of calls decides what a test sees.
 */
namespace Pelmora.Tests;

using System.Text.Json;
using Pelmora.Contract;
using Pelmora.Server.Machines;
using SlotGame.Machine;

public sealed class Machine1054Tests
{
    const long Low = 1_000, High = 10_000_000;

    readonly Outcomes1054 machine = new(Sheet1054.Sheet);
    Dice dice = new(1);

    [Fact]
    public void A_strip_travels_eight_ids_to_a_value()
    {
        // The lowest byte is the first id: 10,764 = 42 × 256 + 12 gives 12, then 42, and the zero
        // value adds no id. Eleven ids need a second value, so the round trip crosses that border
        // too.
        Assert.Equal([12, 42], Sheet1054.Unpack([10_764, 0]));
        int[] strip = [.. Enumerable.Range(21, 11)];
        Assert.Equal(strip, Sheet1054.Unpack(Sheet1054.Pack(strip)));
    }

    [Fact]
    public void Frames_stay_with_their_bet()
    {
        MachineState state = machine.NewState(Low);
        long frames = Sheet1054.BaseFrames.In(Play(state, Sheet1054.Mystery).Record.extras);
        Assert.NotEqual(0, frames);
        state.Bet = High;
        Assert.Equal(0, Sheet1054.BaseFrames.In(machine.Offer(state).extras));
        state.Bet = Low;
        Assert.Equal(frames, Sheet1054.BaseFrames.In(machine.Offer(state).extras));
    }

    /// <summary>
    /// Low to High averages to (5,000 + 10,000,000) / 6 = 1,667,500. High to Low averages to
    /// 8,333,500, above the last bet, and is averaged with that bet once more: 4,167,250.
    /// </summary>
    [Theory]
    [InlineData(Low, High, (5 * Low + High) / 6)]
    [InlineData(High, Low, ((5 * High + Low) / 6 + Low) / 2)]
    public void Super_free_spins_go_by_the_bets_that_led_to_them(long first, long last, long played)
    {
        MachineState state = machine.NewState(first);
        for (int entry = 1; entry < Sheet1054.SuperEntry; entry++)
            for (Play(state, Scenario.FreeSpins); state.IsInSeries;)
                Play(state);
        state.Bet = last;
        Play(state, Scenario.FreeSpins);
        Assert.InRange(Play(state).Record.bet, played - 200, played);
    }

    /// <summary>Each series costs as many spins at its bet, so a round of six may pay no more for its bets than it does at one bet.</summary>
    [Theory]
    [InlineData(Low, High)]
    [InlineData(High, Low)]
    public void Another_bet_for_the_last_heart_gains_nothing(long first, long last) => Assert.InRange(WinForBets(first, last) / WinForBets(High, High), 0.1, 1.02);

    [Fact]
    public void A_link_waits_behind_free_spins_however_often_the_player_leaves()
    {
        MachineState state = machine.NewState(Low);
        SpinData record = Play(state, Sheet1054.WaitingLink).Record;
        int coins = Sheet1054.BaseResults.AllIn(record.extras).Count(Sheet1054.IsCoin);
        Assert.Equal((true, 0), (record.free_start, record.link_respin));
        while (Sheet1054.LinkIsDue.In(record.extras) == 0)
        {
            Assert.True(state.IsInSeries);
            // The cast makes the serializer write State1054 in full, not just what the declared
            // MachineState has.
            state = JsonSerializer.Deserialize<State1054>(JsonSerializer.Serialize((State1054)state))!;
            machine.Enter(state, dice);
            record = Play(state).Record;
        }
        EnterData entry = machine.Enter(state, dice);
        Assert.Equal((0, 3, coins), (entry.free_total, entry.link_respin, entry.syms!.Count(id => Sheet1054.IsCoin(id))));
    }

    /// <summary>Without the jackpots, whose luck would drown the rest, and with the same dice for all bets.</summary>
    double WinForBets(long first, long last)
    {
        dice = new Dice(1);
        MachineState state = machine.NewState(first);
        double won = 0, bets = 0;
        for (int entry = 1; entry <= 12_000; entry++)
        {
            // Sets the bet and adds it up once per series, as the free spins themselves cost
            // nothing here. With six entries to a round, 12,000 entries hold 2,000 super series.
            bets += state.Bet = entry % Sheet1054.SuperEntry == 0 ? last : first;
            for (Play(state, Scenario.FreeSpins); state.IsInSeries;)
            {
                Round round = Play(state);
                won += round.Pays.Where(pay => pay.feature != Sheet1054.JackpotFeature).Sum(round.WinOf);
            }
        }
        return won / bets;
    }

    Round Play(MachineState state, string wanted = "")
    {
        Round round = new(state, dice) { Wanted = wanted };
        machine.Play(round);
        return round;
    }
}
