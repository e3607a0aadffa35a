/*
 * Holds the data that the school's fish share and moves them step by step. Setup takes the rules,
 * the config and the callbacks and must run before the rest, since fishSystem and FlockAgentConfig
 * have no value until then. On a Move, some fish renew their neighbours and obstacles through
 * CollectSourceDatas, and each fish is then moved with new lists or old ones. The flicker methods
 * switch an effect on for the school and off again by age.
 */
namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>One school of fish of one kind. The fish are the children of its object.</summary>
public sealed partial class Flock : Component
{
    const float LookInterval = 1;
    const int LookOdds = 60;

    /// <summary>The point of view from which fish enter the sea.</summary>
    public Vector3 cameraPosition = new(0, 0, -9);

    readonly List<FlockAgent> activeAgents = [];
    readonly Dictionary<FlockState, FlockBehavior> flockBehaviorDict = [];
    readonly Dictionary<string, float> weightMultipliers = [];
    readonly MaterialOverrides materialPropertyBlock = new();
    readonly List<Collider> colliders = [];
    Action<Flock>? mergeRequested, targetingRequested, waypointConsumed;
    Action<Flock, FishFood, float>? fishFoodConsumed;
    int collidingLayer, collisionOrder;
    Color fogColor;
    FishSystem fishSystem;
    float flickerDuration;

    /// <summary>What its fish are named after. Its object carries the number of fish behind it.</summary>
    public new string Name { get; set; } = "";

    public Transform CachedTransform => Transform;
    public bool EnableCollision { get; set; } = true;
    public FlockAgentConfig FlockAgentConfig { get; private set; }

    /// <summary>All that is placed in the sea.</summary>
    public int TotalFishCount { get; private set; }

    /// <summary>A school whose fish count as neighbours.</summary>
    public Flock? CoFlock { get; private set; }

    AgentPool Pool => fishSystem.AgentPool;

    public void Setup(
        List<CompositeBehaviorByState> behaviorByStates, FlockAgentConfig flockConfig, int collidingLayer, int collisionOrder, Color fogColor,
        Action<Flock>? mergeRequested, Action<Flock>? targetingRequested, Action<Flock>? waypointConsumed, Action<Flock, FishFood, float>? fishFoodConsumed)
    {
        foreach (CompositeBehaviorByState entry in behaviorByStates)
        {
            // For a state listed twice the last entry wins, while a multiplier keeps its first
            // value, as one rule can serve several states.
            flockBehaviorDict[entry.state] = entry.behavior;
            foreach (FlockBehavior rule in entry.behavior.behaviors)
                weightMultipliers.TryAdd(rule.CachedName, rule switch
                {
                    SteeredCohesionBehavior => flockConfig.density.x,
                    AvoidNeighborBehavior => flockConfig.density.y,
                    _ => 1,
                });
        }
        FlockAgentConfig = flockConfig;
        this.collidingLayer = collidingLayer;
        this.collisionOrder = collisionOrder;
        this.fogColor = fogColor;
        this.mergeRequested = mergeRequested;
        this.targetingRequested = targetingRequested;
        this.waypointConsumed = waypointConsumed;
        this.fishFoodConsumed = fishFoodConsumed;
        fishSystem = FishSystem.Instance;
        // Makes the next SetGoalAsRegion divide the cylinder anew with this config.
        GoalRegionIndex = NoRegion;
    }

    public void SetConfig(bool withFogColor, bool withAnimation)
    {
        foreach (FlockAgent fish in activeAgents)
        {
            // Comes first, because the fog and animation calls use the config and the overrides
            // that it hands over.
            fish.Setup(FlockAgentConfig, weightMultipliers, materialPropertyBlock, collisionOrder);
            if (withFogColor)
                fish.SetFogColor(fogColor);
            if (withAnimation)
                fish.SetAnimation();
        }
    }

    public bool IsSmallFish() => FlockAgentConfig.sizeGrade == 1;

    /// <summary>
    /// Works one way: the other school doesn't get this one in return.
    /// </summary>
    public void SetCoFlock(Flock? coFlock) => CoFlock = coFlock;

    public void CheckFlickerOn(float duration)
    {
        flickerDuration = duration;
        if (duration > 0)
            SetFlicker(true);
    }

    public void CheckFlickerOff()
    {
        // The first fish that is old enough ends the flicker for the whole school; IsInFlicker is
        // then false for the others, and they are passed over.
        foreach (FlockAgent fish in activeAgents)
            if (fish.IsInFlicker && Clock.Now - fish.BirthTime >= flickerDuration)
                SetFlicker(false);
    }

    public void SetFlicker(bool visible)
    {
        foreach (FlockAgent fish in activeAgents)
            fish.SetFlicker(visible);
    }

    /// <summary>Looking around is costly, so each fish does it only now and then.</summary>
    public void Move(int totalFishCount, float timePassed, bool checkCollisionOnce)
    {
        TotalFishCount = totalFishCount;
        foreach (FlockAgent fish in activeAgents)
        {
            // The draw succeeds once in 60 calls on average, which spreads the looks over many
            // frames, and checkCollisionOnce forces one for each fish.
            if (Clock.Now - fish.AddedTime >= LookInterval || Chance.Range(0, LookOdds) == 0 || checkCollisionOnce)
                CollectSourceDatas(fish);
            fish.Move(timePassed);
        }
    }

    void CollectSourceDatas(FlockAgent fish)
    {
        // Without this, fish that have swum away would stay on the lists.
        fish.ClearSourceDatas();
        CollectNeighbors(fish, activeAgents);
        if (CoFlock is not null)
            CollectNeighbors(fish, CoFlock.activeAgents);
        if (!EnableCollision)
            return;
        Physics.OverlapSphere(fish.Transform.Position, FlockAgentConfig.avoidanceRadius, collidingLayer, colliders);
        // Only an agent of higher CollisionOrder becomes an obstacle, so of two that meet just the
        // lower one gives way, and fish of equal order don't avoid each other here. A collider
        // whose name the pool doesn't know is skipped.
        foreach (Collider collider in colliders)
            if (collider != fish.CachedCollider && Pool.Peek(collider.Name) is { } other && other.CollisionOrder > fish.CollisionOrder && !IsCompanion(other))
                fish.AddObstacle(other);
    }

    void CollectNeighbors(FlockAgent fish, List<FlockAgent> school)
    {
        // A fish is on its own list too, whatever the radius.
        foreach (FlockAgent other in school)
            if (other == fish || Vector3.DistanceSquared(fish.Transform.Position, other.Transform.Position) < FlockAgentConfig.sqrNeighborRadius)
                fish.AddOther(Pool.Peek(other.Name));
    }

    /// <summary>
    /// Fish of the other school already count as neighbours, so they mustn't be obstacles as well.
    /// </summary>
    bool IsCompanion(BaseAgent other) => CoFlock is not null && other.Name.StartsWith(CoFlock.Name, StringComparison.Ordinal);
}
