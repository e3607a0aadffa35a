namespace Pelmora.Server.Machines;

/// <summary>A step of a map that a spin has reached.</summary>
/// <param name="Step">From 0.</param>
/// <param name="Bet">What its prize is reckoned by: the average of the bets that filled the gauge.</param>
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

    /// <summary>Takes a spin's points. When they fill the gauge, it is emptied, and the round keeps the arrival for its extras.</summary>
    /// <param name="goal">Points that a step takes.</param>
    /// <param name="steps">How many the map has.</param>
    public MapArrival? Collect(Round round, int points, int goal, int steps)
    {
        if (!Gauge.Add(round.State, points, goal))
            return null;
        MapArrival arrival = round.Keep(new MapArrival(Next, Gauge.AverageBet(round.State)));
        Gauge.Clear();
        Next = (Next + 1) % steps;
        return arrival;
    }

    /// <summary>For a scenario: the next point reaches the nearest step ahead that suits.</summary>
    public void Approach(MachineState state, int goal, int steps, Func<int, bool> suits)
    {
        Next = Enumerable.Range(Next, steps).Select(step => step % steps).First(suits);
        Gauge.FillAlmost(state, goal);
    }
}
