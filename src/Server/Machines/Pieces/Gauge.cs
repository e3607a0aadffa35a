namespace Pelmora.Server.Machines;

/// <summary>
/// Points that many spins collect for a feature. It remembers the bets at which they came, so that filling it at a low bet and
/// finishing it at a high one gains nothing. It belongs into a machine's state.
/// </summary>
public sealed class Gauge
{
    /// <summary>Average bets are whole hundreds, since symbols are worth hundredths of a bet.</summary>
    const long BetStep = 100;

    public int Points { get; set; }

    /// <summary>For every point, the bet at which it came.</summary>
    public long Bets { get; set; }

    /// <summary>The chosen bet while the gauge is empty.</summary>
    public long AverageBet(MachineState state) => Points == 0 ? state.Bet : Rounded(Bets / (double)Points);

    public static long Rounded(double bet) => (long)Math.Round(bet) / BetStep * BetStep;

    /// <summary>Adds points up to the goal, and tells whether it is reached.</summary>
    public bool Add(MachineState state, int points, int goal)
    {
        points = Math.Clamp(goal - Points, 0, points);
        Points += points;
        Bets += points * state.BetInForce;
        return Points >= goal;
    }

    /// <summary>For a scenario: the next point fills it.</summary>
    public void FillAlmost(MachineState state, int goal) => Add(state, goal, goal - 1);

    /// <summary>Wins go by the average bet from now until the series ends. The gauge stays full, to be shown so, until it is cleared.</summary>
    public void PlayAtAverageBet(MachineState state) => state.SeriesBet = AverageBet(state);

    /// <summary>
    /// For a feature that comes in place of a plain one, worth up to half of it. By the average alone it would pay to lower the bet
    /// for the last point, so a lower bet pulls the average halfway down.
    /// </summary>
    public void PlayInPlaceOfPlainFeature(MachineState state) =>
        state.SeriesBet = (AverageBet(state) + Math.Min(AverageBet(state), state.Bet)) / 2 / BetStep * BetStep;

    public void Clear()
    {
        Points = 0;
        Bets = 0;
    }
}
