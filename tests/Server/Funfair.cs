/*
 * Plays a machine in which a pot, a gauge, sticky wilds and an action of the player work together,
 * with FunfairState keeping what outlasts a round. PlayFeatures decides what a round brings: a
 * free round only holds its wilds, any other feeds the gauge first, and the pot just when the
 * gauge isn't full. A pot that opens leaves coins in Picks and sets OpenAction, and PlayAction
 * then pays them one by one until the list is empty. EndFreeSpins clears the gauge for the next
 * filling.
 */
namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;

public sealed class FunfairState : MachineState
{
    public PerBet<Pot> Pots { get; set; } = [];

    public Gauge Gauge { get; set; } = new();

    /// <summary>
    /// Coins of the picks that are still to be paid, the next one first. Empty means that no pick
    /// is open.
    /// </summary>
    public long[] Picks { get; set; } = [];
}

/// <summary>
/// Outcomes made of the shared pieces. Wilds feed a pot, which opens three picks. Scatters fill a gauge, which starts free spins
/// at the average bet, with sticky wilds and a second window.
/// </summary>
public class Funfair(MachineSheet sheet) : SheetMachine<FunfairState>(sheet)
{
    public const string FullGauge = "full gauge", Pick = "pick";
    public const int PickPay = 1, Goal = 60;

    public static readonly PotSheet PotRule = new("pot", TopLevel: 3, AwardChance: 0.02);
    public static readonly ExtraSlot PotLevel = new(0), Points = new(1), PicksLeft = new(2), Held = new(3);

    /// <summary>
    /// In the answer to an act the first value is the coins paid, as PlayAction returns them. In a
    /// round's extras the same slot holds the pot's level.
    /// </summary>
    public override long ShownWinOf(string act, long[] extras) => extras[0];

    /// <summary>
    /// A wanted full gauge needs at least one scatter in the grid, since FillAlmost leaves it short
    /// of its goal. A wanted pot needs a wild to feed it.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        FullGauge => cells => Count(cells, SymbolKinds.Scatter) > 0,
        _ when round.Wanted == PotRule.Name => cells => Count(cells, SymbolKinds.Wild) > 0,
        _ => base.FitFor(round),
    };

    protected override ReelSet[] FurtherWindowsOf(MachineState state) => state.IsInFreeSpins ? [Set("second")] : [];

    protected override void PlayFeatures(Round round)
    {
        FunfairState state = Own(round);
        if (round.Kind == RoundKind.Free)
        {
            state.Sticky.Hold(round.Cells, MaskOf(round.Cells, SymbolKinds.Wild));
            return;
        }
        // Has to come before Add, so that this grid's scatters fill what is missing.
        if (round.Wants(FullGauge))
            state.Gauge.FillAlmost(state, Goal);
        if (state.Gauge.Add(state, Count(round.Cells, SymbolKinds.Scatter), Goal))
        {
            state.Gauge.PlayAtAverageBet(state);
            BeginFreeSpins(round, 5);
        }
        else if (state.Pots.Of(state).Feed(round, PotRule, Count(round.Cells, SymbolKinds.Wild)))
        {
            // Ten bets together: at a bet of 1,000 the picks pay 2,000, 5,000 and 3,000 in this
            // order.
            state.Picks = [2 * state.Bet, 5 * state.Bet, 3 * state.Bet];
            state.OpenAction = Pick;
        }
    }

    protected override long[] PlayAction(Round round, string act, int[] extras)
    {
        RequireOpen(round, act);
        FunfairState state = Own(round);
        long coins = state.Picks[0];
        state.Picks = state.Picks[1..];
        // The action stays open while coins are left, so RequireOpen turns down a fourth pick.
        state.OpenAction = state.Picks.Length > 0 ? Pick : "";
        round.PayFeature(PickPay, coins);
        return [coins];
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).Gauge.Clear();
    }

    protected override long[] Extras(MachineState state, Round? round) => NewExtras()
        .Set(PotLevel, Own(state).Pots.Of(state).Level)
        .Set(Points, Own(state).Gauge.Points)
        .Set(PicksLeft, Own(state).Picks.Length)
        .Set(Held, state.Sticky.Mask());
}
