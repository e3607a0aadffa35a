namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Anything that fish take notice of: another fish, an obstacle, or prey.</summary>
public abstract class BaseAgent : Component
{
    /// <summary>When its lists were last emptied for a new look around.</summary>
    public float AddedTime { get; private set; }

    /// <summary>Where it was when its goal was last set.</summary>
    public Vector3 OriginPosition { get; private set; }

    public Vector3 GoalPosition { get; private set; }

    /// <summary>The goal as it was asked for, when that was too steep.</summary>
    public Vector3 GoalPositionBefore { get; protected set; }

    public float GoalChasingDelay { get; private set; }

    public float GoalChasingTimeBegin { get; private set; }

    /// <summary>An agent gives way only to those of a higher order.</summary>
    public int CollisionOrder { get; private set; }

    /// <summary>Its neighbours, itself among them.</summary>
    public List<BaseAgent> Others { get; } = [];

    public List<BaseAgent> Obstacles { get; } = [];

    public List<BaseAgent> UserHits { get; } = [];

    public Transform CachedTransform => Transform;

    /// <summary>The point of its shape that lies nearest to another.</summary>
    public abstract Vector3 ClosestPoint(Vector3 from);

    public virtual void SetGoalPosition(Vector3 goal)
    {
        GoalPosition = goal;
        OriginPosition = Transform.Position;
    }

    public void AddOther(BaseAgent? agent) => Add(Others, agent);

    public void AddObstacle(BaseAgent? agent) => Add(Obstacles, agent);

    public void AddUserHit(BaseAgent? agent) => Add(UserHits, agent);

    public void RemoveOther(BaseAgent? agent) => Others.Remove(agent!);

    public void ClearSourceDatas()
    {
        AddedTime = Clock.Now;
        Others.Clear();
        Obstacles.Clear();
        UserHits.Clear();
    }

    public void SetCollisionOrder(int order) => CollisionOrder = order;

    public void UpdateGoalChasingInfo(float delay)
    {
        GoalChasingDelay = delay;
        GoalChasingTimeBegin = Clock.Now + delay;
    }

    static void Add(List<BaseAgent> list, BaseAgent? agent)
    {
        if (agent.Exists())
            list.Add(agent);
    }
}

public readonly record struct AgentDistance(BaseAgent agent, float sqrMagnitude);
