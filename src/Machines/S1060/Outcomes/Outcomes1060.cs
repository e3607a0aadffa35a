/*
 * Decides what a draw leads to in this game, and computes the average return for a number of
 * marks. PlayDraw raises the state's Step and reads the draw's multiplier from it, and
 * EndFreeSpins puts the step back to 0. ReturnAt works out the free spins by expectation instead
 * of drawing them, so a change to their rules in PlayDraw has to be made there too.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.KenoSheet;
using static Pelmora.Contract.Sheet1060;

/// <summary>The Ra ball on a mark of a winning draw starts free spins; in them it adds spins and raises the multiplier, for its own win too.</summary>
public sealed class Outcomes1060(MachineSheet sheet) : KenoMachine(sheet)
{
    protected override double ReturnAt(int marks, double lure)
    {
        double pay = Mean(marks, hits => PayOf(marks, hits));
        // The share of the mean pay that comes from draws the Ra ball also hits. It is kept apart
        // because those draws are paid one step higher.
        double payOfRetrigger = Mean(marks, hits => PayOf(marks, hits) * ChanceOfHit(1, hits));
        // Inside free spins the lure is 1, as LureOf gives it; the caller's lure counts only for
        // the draw that starts them.
        double retrigger = Trigger(1);
        Dictionary<(int, int), double> known = [];
        return pay + Trigger(lure) * Worth(Spins, 0);

        // Draws with fewer hits than pay count as 0, since the Ra ball starts nothing without a
        // win.
        double Trigger(double with) => Mean(marks, hits => hits < FewestPayingHits(marks) ? 0 : ChanceOfHit(with, hits));

        // Expected win of the spins left at a step. Here step 0 means Multipliers[0], one lower
        // than in KenoState.Step. On the last step a spin brings retrigger * MoreSpins further
        // spins on average, and these bring more in turn, which sums to 1 / (1 - retrigger *
        // MoreSpins). The product must be below 1: at 0.25, one spin would count as 1.33.
        double Worth(int left, int step)
        {
            // On the highest step a retrigger only adds spins.
            if (left == 0 || step == Multipliers.Length - 1)
                return left * pay * Multipliers[step] / (1 - retrigger * MoreSpins);
            // A spin that retriggers is paid at the next step, the others at this one. Each call
            // uses up a spin or climbs a step, so the recursion ends, and known saves working out
            // a pair again when another path reaches it.
            if (!known.TryGetValue((left, step), out double worth))
                known[(left, step)] = worth = (pay - payOfRetrigger) * Multipliers[step] + payOfRetrigger * Multipliers[step + 1]
                    + (1 - retrigger) * Worth(left - 1, step) + retrigger * Worth(left - 1 + MoreSpins, step + 1);
            return worth;
        }
    }

    protected override double LureOf(Round round) => round.Kind == RoundKind.Free ? 1 : base.LureOf(round);

    /// <summary>
    /// The smallest draw that PlayDraw accepts: just enough hits to be paid, and one special hit.
    /// </summary>
    protected override (int Hits, int SpecialHits)? WishOf(Round round, int marks) =>
        round.Wants(Scenario.FreeSpins) ? (FewestPayingHits(marks), 1) : base.WishOf(round, marks);

    protected override void PlayDraw(Round round, KenoDraw draw)
    {
        KenoState state = Own(round);
        if (draw is { Wins: true, SpecialHits: > 0 })
        {
            // The step stops at the number of multipliers, so hits beyond the highest one only add
            // spins.
            state.Step = Math.Min(state.Step + 1, Multipliers.Length);
            if (round.Kind == RoundKind.Free)
                AddFreeSpins(round, MoreSpins);
            else
                BeginFreeSpins(round, Spins);
        }
        // Read after the step is raised, so the draw that raises it is paid at the new multiplier:
        // a hit at step 1 already pays Multipliers[1].
        draw.Multiplier = MultiplierAtEntry(state);
    }

    /// <summary>
    /// Step counts from 1, and 0 stands for no multiplier, so step 1 reads Multipliers[0].
    /// </summary>
    protected override int MultiplierAtEntry(KenoState state) => state.Step == 0 ? 0 : Multipliers[state.Step - 1];

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).Step = 0;
    }
}
