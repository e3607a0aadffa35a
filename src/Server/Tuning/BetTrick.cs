namespace Pelmora.Server.Tuning;

using System.Globalization;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;

/// <summary>
/// Plays a machine that collects as somebody would who wants to outwit it: at a low bet, and at a high one only while that pays best for
/// what is to be won next. It must give back no more than plain play.
/// </summary>
public sealed class BetTrick
{
    const int Batches = 50;

    readonly List<double> won = [], paid = [];

    /// <summary>The share of all bets that came back.</summary>
    public double Return => won.Sum() / paid.Sum();

    /// <summary>How far the return may lie from what endless play would show; twice as far is rare.</summary>
    public double Uncertainty =>
        Math.Sqrt(won.Zip(paid, (won, paid) => Math.Pow(won - Return * paid, 2)).Sum()) / paid.Sum();

    /// <param name="scouted">Spins to find out, for everything that can be next, what a high bet brings then.</param>
    /// <returns>Null when the machine has nothing to choose a bet by.</returns>
    public static BetTrick? Of(SheetMachine machine, long spins, long scouted, int seed)
    {
        HashSet<int> stages = [];
        double plain = Play(machine, scouted, seed, stage =>
        {
            stages.Add(stage);
            return true;
        }).Return;
        if (stages.Count == 1)
            return null;
        HashSet<int> rich = [.. stages.Where(stage => Play(machine, scouted, seed, next => next == stage).Return > plain)];
        return Play(machine, spins, seed + 1, rich.Contains);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"return {Return:P2} (+- {2 * Uncertainty:P2})");

    static BetTrick Play(SheetMachine machine, long spins, int seed, Func<int, bool> isRich)
    {
        long low = BetTable.Amounts[Measurement.OpenBetOf(machine.Sheet)], high = BetTable.Amounts[^1];
        BetTrick result = new();
        Dice dice = new(seed);
        MachineState state = machine.NewState(low);
        for (int batch = 0; batch < Batches; batch++)
        {
            double won = 0, paid = 0;
            for (long spin = 0; spin < spins / Batches; spin++)
            {
                state.Bet = isRich(machine.ProgressOf(state)) ? high : low;
                paid += state.Bet;
                won += Measurement.PlaySeries(machine, state, dice).Sum(round => round.Credit);
            }
            result.won.Add(won);
            result.paid.Add(paid);
        }
        return result;
    }
}
