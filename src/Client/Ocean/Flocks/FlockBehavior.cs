namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A steering rule: turns what a fish sees into the direction in which it wants to swim.</summary>
public abstract class FlockBehavior : DataAsset
{
    const float TurnRate = 25;

    string cachedName = "";

    /// <summary>The key of the flock's weight multipliers.</summary>
    public string CachedName => cachedName.Length > 0 ? cachedName : cachedName = Name;

    public virtual float TotalWeight(FlockAgent agent) => 0;

    public abstract Vector3 CalculateMove(FlockAgent agent);

    protected static Vector3 Turn(FlockAgent agent, Vector3 direction) => Motion.Slerp(agent.Transform.Forward, direction, Clock.Delta * TurnRate);

    protected static Vector3 TurnTo(FlockAgent agent, Vector3 point) => Turn(agent, point - agent.Transform.Position);

    protected static Vector3 TurnAway(FlockAgent agent, List<BaseAgent> shapes)
    {
        if (shapes.Count == 0)
            return Vector3.Zero;
        Vector3 position = agent.Transform.Position, sum = Vector3.Zero;
        foreach (BaseAgent shape in shapes)
            sum += position - shape.ClosestPoint(position);
        return Turn(agent, sum / shapes.Count);
    }
}

/// <summary>A rule that eases into its direction. All fish that follow it share the state of the easing.</summary>
public abstract class SmoothedBehavior : FlockBehavior
{
    Vector3 currentVelocity;

    protected Vector3 Smooth(FlockAgent agent, Vector3 direction) =>
        Motion.SmoothDamp(agent.Transform.Forward, direction, ref currentVelocity, agent.FlockAgentConfig.smoothTime, Clock.Delta);

    protected static Vector3 ToNeighbors(FlockAgent agent)
    {
        Vector3 sum = Vector3.Zero;
        foreach (BaseAgent other in agent.Others)
            sum += other.Transform.Position;
        return sum / agent.Others.Count - agent.Transform.Position;
    }
}
