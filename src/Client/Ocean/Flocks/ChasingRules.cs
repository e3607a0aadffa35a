/*
 * Steering rules that pull a fish towards its goal, its food or the agent it hunts. Each returns a
 * move, and zero means no pull, which CompositeBehavior leaves out of its sum.
 */
namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

public sealed class ChasingGoalAsGroupBehavior : FlockBehavior
{
    /// <summary>
    /// Needs an entry in Others besides the elapsed delay; the individual rule needs only the
    /// delay.
    /// </summary>
    public override Vector3 CalculateMove(FlockAgent agent) =>
        agent.Others.Count > 0 && Clock.Now >= agent.GoalChasingTimeBegin ? TurnTo(agent, agent.GoalPosition) : Vector3.Zero;
}

public sealed class ChasingGoalAsIndividualBehavior : FlockBehavior
{
    public override Vector3 CalculateMove(FlockAgent agent) => Clock.Now >= agent.GoalChasingTimeBegin ? TurnTo(agent, agent.GoalPosition) : Vector3.Zero;
}

public sealed class ChasingPathBehavior : SmoothedBehavior
{
    public override Vector3 CalculateMove(FlockAgent agent) => Smooth(agent, agent.GoalPosition - agent.Transform.Position);
}

/// <summary>A target at the origin means that there is no food.</summary>
public sealed class ChasingFoodBehavior : FlockBehavior
{
    public override Vector3 CalculateMove(FlockAgent agent) => agent.TargetPosition.IsZero() ? Vector3.Zero : TurnTo(agent, agent.TargetPosition);
}

public sealed class ChasingTargetBehavior : FlockBehavior
{
    /// <summary>
    /// Pulls only in the chasing phases that Flock.Chase sets, and aims at an offset from the
    /// target.
    /// </summary>
    public override Vector3 CalculateMove(FlockAgent agent) =>
        agent is { TargetAgent: { } target, IsInTargetingCycle: true } ? TurnTo(agent, target.Transform.Position + agent.TargetOffset) : Vector3.Zero;
}
