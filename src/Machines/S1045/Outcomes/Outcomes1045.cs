namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1045;

public sealed class State1045 : MultiplierReelState
{
    public int Step { get; set; }

    public int Stage { get; set; }

    /// <summary>The bets at which the latest lights were lit, as many as the gauge has.</summary>
    public List<long> LightBets { get; set; } = [];
}

/// <summary>Every series at an unlocked bet lights a step. Those that end a stage are longer, and are played at the average bet if that is lower.</summary>
public sealed class Outcomes1045(MachineSheet sheet) : MultiplierReelOutcomes<State1045>(sheet)
{
    const long BetStep = 100;

    public override int ProgressOf(MachineState state) => Own(state).Step;

    protected override double AwardChance(bool isLocked) => isLocked ? 0.036 : 0.027;

    protected override int AwardSpins(Round round, bool isLocked)
    {
        State1045 state = Own(round);
        if (round.Wanted is MultiplierReel.Mega or MultiplierReel.Epic)
        {
            state.Stage = round.Wanted == MultiplierReel.Epic ? StageEnds.Length - 1 : Math.Min(state.Stage, StageEnds.Length - 2);
            state.Step = StageEnds[state.Stage] - 1;
        }
        else if (isLocked)
        {
            return PlainSpins;
        }
        state.LightBets = [.. state.LightBets.TakeLast(StageEnds[^1] - 1), state.Bet];
        if (++state.Step < StageEnds[state.Stage])
            return PlainSpins;

        // Otherwise it would pay to bet high only when the next light ends a stage.
        long average = state.LightBets.Sum() / state.LightBets.Count / BetStep * BetStep;
        if (average < state.Bet)
            state.SeriesBet = average;
        return state.Step == StageEnds[^1] ? MultiplierReel.EpicSpins : MultiplierReel.MegaSpins;
    }

    /// <summary>The last record of a series already tells the next stage.</summary>
    protected override void PlayFeatures(Round round)
    {
        base.PlayFeatures(round);
        State1045 state = Own(round);
        if (round.Kind != RoundKind.Free || state.FreeLeft > 0 || state.Step < StageEnds[state.Stage])
            return;
        state.Stage = (state.Stage + 1) % StageEnds.Length;
        state.Step %= StageEnds[^1];
    }

    protected override long[] Extras(MachineState state, Round? round) =>
        CommonExtras(state).Set(Step, Own(state).Step).Set(Stage, Own(state).Stage).Set(PotLevel, Own(state).Pot.Level).Set(AverageBet, state.SeriesBet);
}
