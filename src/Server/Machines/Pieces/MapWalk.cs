namespace Pelmora.Server.Machines;

/// <summary>A step of a map that a spin has reached.</summary>
/// <param name="Step">From 0.</param>
/// <param name="Bet">What its prize is reckoned by: the average of the bets that have earned it.</param>
public sealed record MapArrival(int Step, long Bet);

/// <summary>
/// A player's place on a map: every full gauge leads one step further, and after the last step the walk begins anew. It belongs into
/// a machine's state.
/// </summary>
public sealed class MapWalk
{
    /// <summary>The step that is reached next, from 0; so also the number of steps behind the player.</summary>
    public int Next { get; set; }

    public Gauge Gauge { get; set; } = new();

    /// <summary>Null until the next step is reached.</summary>
    public StepFund? Fund { get; set; }

    /// <summary>Takes a spin's points. When they fill the gauge, it is emptied, and the round keeps the arrival for its extras.</summary>
    /// <param name="goal">Points that a step takes.</param>
    /// <param name="worths">What each step is worth on average, in total bets.</param>
    public MapArrival? Collect(Round round, int points, int goal, double[] worths)
    {
        if (!Gauge.Add(round.State, points, goal))
            return null;
        Fund ??= StepFund.After(worths.AsSpan(0, Next), worths.Average(), round.State);
        MapArrival arrival = round.Keep(new MapArrival(Next, Fund.Pay(worths[Next], worths.Average(), Gauge.AverageBet(round.State))));
        Gauge.Clear();
        Next = (Next + 1) % worths.Length;
        return arrival;
    }

    /// <summary>For a scenario: the next point reaches the nearest step ahead that suits.</summary>
    public void Approach(MachineState state, int goal, int steps, Func<int, bool> suits)
    {
        Next = Enumerable.Range(Next, steps).Select(step => step % steps).First(suits);
        Gauge.FillAlmost(state, goal);
        Fund = null;
    }
}
