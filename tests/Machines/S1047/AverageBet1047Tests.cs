/*
 * Checks that the average bet written on the map of machine 1047 is the one by which the next rich
 * step is played. The same position is built twice, once in a state the test plays itself and once
 * in Prepare for the player who enters the game, so the server's offer, the map's text and the bet
 * of the series can be compared.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;
using SlotGame;
using SlotGame.Machine.S1047;

public sealed class AverageBet1047Tests : GamePlayTest
{
    /// <summary>
    /// Two bets that are both open to the trail but differ, so that an average of them can be told
    /// from either one.
    /// </summary>
    static readonly long low = BetTable.Amounts[Sheet1047.OpenBet], high = BetTable.Amounts[Sheet1047.OpenBet + 2];

    readonly Outcomes1047 outcomes = new(Sheet1047.Sheet);

    SlotMachine1047 Mine => (SlotMachine1047)Machine;

    [Fact]
    public void The_map_names_the_bet_by_which_the_next_step_pays_also_after_another_was_chosen()
    {
        MachineState state = outcomes.NewState(low);
        StandBeforeRichStep((State1047)state);
        state.Bet = high;
        long told = AverageIn(outcomes.Offer(state).extras!);
        // Strictly between the two bets: steps earned at the low one are mixed with the one still
        // to be earned at the high one.
        Assert.InRange(told, low + 1, high - 1);

        EnterAndWait("1047");
        Machine.DispatchTotalBetRequest(high);
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == high, 5));
        Mine.OnGaugeButtonClicked();
        Host.Run(1);
        Assert.Equal(told.ToKMB(Wheel1047.ShortForm), Mine.uiMap.txtAverageBet.Content);

        Dice dice = new(1);
        // Plays until a step starts a series and fixes its bet. If none comes in 10,000 spins, the
        // bet is still 0 and the comparison below fails.
        for (int spin = 0; spin < 10_000 && state.SeriesBet == 0; spin++)
            outcomes.Play(new Round(state, dice));
        Assert.Equal(told, state.SeriesBet);
    }

    protected override void Prepare(Player newcomer)
    {
        Progress.Raise(newcomer, Sheet1047.Sheet.UnlockLevel);
        State1047 state = (State1047)newcomer.Machines.Open(outcomes);
        state.Bet = low;
        StandBeforeRichStep(state);
    }

    /// <summary>The steps behind the player were earned at the low bet.</summary>
    static void StandBeforeRichStep(State1047 state)
    {
        // One step short of the end of the first stage, so the next step is the one that pays a
        // series.
        state.Step = Trail1047.EndOf(0) - 1;
        state.WheelSpins[0] = 40;
        // Coins divided by worth give 1,000 * low / 1,000 = low, the bet at which the steps were
        // earned.
        state.Fund = new StepFund { Worth = 1_000, Coins = 1_000 * low };
    }

    /// <summary>
    /// A whole-number division, so a fraction of a coin is dropped.
    /// </summary>
    static long AverageIn(long[] extras) => Sheet1047.BetSum.In(extras) / Sheet1047.BetCount.In(extras);
}
