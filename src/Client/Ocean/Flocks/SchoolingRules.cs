/*
 * Steering rules for fish, each turning an agent's neighbours, obstacles, taps or position into
 * one move vector. They keep no state of their own, though StayingBehavior writes what it finds to
 * the agent's IsOutOfStaying. With nothing nearby the smoothed rules ask for no move, while
 * alignment keeps the fish on its own heading.
 */
namespace Keltro.Ocean;

using System.Numerics;

/// <summary>Swim as the neighbours do.</summary>
public sealed class AlignmentBehavior : FlockBehavior
{
    public override Vector3 CalculateMove(FlockAgent agent)
    {
        if (agent.Others.Count == 0)
            return agent.Transform.Forward;
        Vector3 sum = Vector3.Zero;
        foreach (BaseAgent other in agent.Others)
            sum += other.Transform.Forward;
        // The mean is not normalised, so opposite headings cancel: neighbours facing +X and -X
        // give zero.
        return sum / agent.Others.Count;
    }
}

public sealed class SteeredCohesionBehavior : SmoothedBehavior
{
    public override Vector3 CalculateMove(FlockAgent agent) => agent.Others.Count > 0 ? Smooth(agent, ToNeighbors(agent)) : Vector3.Zero;
}

public sealed class AvoidNeighborBehavior : SmoothedBehavior
{
    public override Vector3 CalculateMove(FlockAgent agent) => agent.Others.Count > 0 ? Smooth(agent, -ToNeighbors(agent)) : Vector3.Zero;
}

public sealed class AvoidObstaclesBehavior : FlockBehavior
{
    public override Vector3 CalculateMove(FlockAgent agent) => TurnAway(agent, agent.Obstacles);
}

public sealed class AvoidUserHitsBehavior : FlockBehavior
{
    public override Vector3 CalculateMove(FlockAgent agent) => TurnAway(agent, agent.UserHits);
}

/// <summary>Come back into the kind's cylinder. A fish that is still entering the sea is left alone.</summary>
public sealed class StayingBehavior : FlockBehavior
{
    public override Vector3 CalculateMove(FlockAgent agent)
    {
        FlockAgentConfig config = agent.FlockAgentConfig;
        Vector3 at = agent.Transform.Position;
        Vector2 fromAxis = new(at.X, at.Z - config.goalCenter.Z);
        // The flag is updated even for a fish that is still entering and gets no turn. A fish
        // exactly on a limit counts as inside.
        agent.IsOutOfStaying = at.Y < config.stayingHeightRange.X || at.Y > config.stayingHeightRange.Y || fromAxis.LengthSquared() > config.sqrStayingRadius;
        return agent.IsInBeginning || !agent.IsOutOfStaying ? Vector3.Zero : TurnTo(agent, config.goalCenter);
    }
}
