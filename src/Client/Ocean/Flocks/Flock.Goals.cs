/*
 * Chooses where the school swims and leads its goal there. The Write methods derive points from
 * the camera and the staying centre, while the idle states draw a point in one of twelve regions
 * on a ring. SetGoal starts GoalTransitionRoutine, which hands the new goal to the fish and keeps
 * GoalPosition at the average of their goals on the way. Setup must come first, because the goals
 * are read from FlockAgentConfig. UpdateCenterOffset shifts the centres and then sets a goal that
 * fits the current state.
 */
namespace Keltro.Ocean;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

public sealed partial class Flock
{
    const int RegionCount = 12;
    const int NoRegion = -1;
    const float FrontDistance = 1.5f;

    Routine? goalTransition;

    public GoalPosition GoalPosition { get; private set; }
    public Vector3 SpawningPosition { get; private set; }
    public Vector3 DebutPosition { get; private set; }
    public Vector3 CallToFrontPosition { get; private set; }
    public Vector3 FirstStopPosition { get; private set; }

    /// <summary>The seconds until an idle school takes its next goal.</summary>
    public float GoalResetCycle { get; private set; }

    public List<GoalRegion> GoalRegions { get; } = [];
    public int GoalRegionIndex { get; private set; } = NoRegion;
    public bool IsStateBig { get; private set; }

    Vector3 Inwards => (FlockAgentConfig.stayingCenter - cameraPosition).Direction();

    public Vector3 WriteSpawningPosition() => SpawningPosition = cameraPosition;

    public Vector3 WriteDebutPosition() => DebutPosition = SpawningPosition + Inwards * FlockAgentConfig.spawningOffset;

    public Vector3 WriteCallToFrontPosition() => CallToFrontPosition = SpawningPosition + Inwards * FrontDistance;

    public Vector3 WriteFirstStopPosition() => FirstStopPosition = FlockAgentConfig.stayingCenter;

    public bool HasGoalRegion() => State is FlockState.IdleSmall or FlockState.IdleBig or FlockState.TargetChasingBig;

    public void MultiplyIdleReset(float multiplier) => FlockAgentConfig.UpdateIdleReset(multiplier);

    public Vector3 GetCenterPosition()
    {
        Vector3 sum = Vector3.Zero;
        foreach (FlockAgent fish in activeAgents)
            sum += fish.Transform.Position;
        // An empty school divides by 1 and gives the origin instead of NaN.
        return sum / Math.Max(1, activeAgents.Count);
    }

    public Vector3 GetRandomGoal() => PointWithin(FlockAgentConfig.goalCenter, FlockAgentConfig.goalRadius, FlockAgentConfig.goalHeightRange);

    public void SetGoalPosition(Vector3 position)
    {
        foreach (FlockAgent fish in activeAgents)
            fish.SetGoalPosition(position);
        GoalPosition = new GoalPosition(position);
    }

    public void SetGoal(GoalPosition nextGoal, bool immediately)
    {
        // Two transitions at once would write rival goals to the same fish.
        StopRoutine(goalTransition);
        goalTransition = StartRoutine(GoalTransitionRoutine(nextGoal, immediately));
    }

    /// <param name="next">Anywhere in the goal cylinder when there is none.</param>
    public void SetGoalAsGroup(GoalPosition? next, bool immediately) => SetGoal(next ?? new GoalPosition(GetRandomGoal()), immediately);

    public void SetGoalAsIndividual(FlockAgent agent)
    {
        agent.SetGoalPosition(GetRandomGoal());
        agent.UpdateGoalChasingInfo(Chance.Value);
    }

    public void SetGoalAsRegion(bool isStateBig, bool immediately)
    {
        IsStateBig = isStateBig;
        int next = NoRegion;
        if (GoalRegionIndex == NoRegion)
            DivideGoalCylinderAsRegion();
        else if (fishSystem.FishTargetTable is { } table)
            next = isStateBig ? table.GetTargetFromIndex(GoalRegionIndex) : table.GetTargetFromIndex(GoalRegionIndex, TotalFishCount);
        // On the first call after Setup next is still NoRegion, so the region is drawn at random,
        // as it is when there is no table or its answer lies outside the list.
        GoalRegionIndex = next >= 0 && next < GoalRegions.Count ? next : Chance.Range(0, RegionCount);
        GoalRegion region = GoalRegions[GoalRegionIndex];
        SetGoal(new GoalPosition(PointWithin(region.center, region.radius, region.heightRange)), immediately);
    }

    /// <summary>Region 0 lies nearest to the camera, 3 to the right.</summary>
    public void DivideGoalCylinderAsRegion()
    {
        // Refills the list after Clear and otherwise reuses its objects, so the division can be
        // repeated.
        while (GoalRegions.Count < RegionCount)
            GoalRegions.Add(new GoalRegion());
        FlockAgentConfig config = FlockAgentConfig;
        // With a goalRadius of 6, small regions get radius 2 and centres 4 from the middle, big
        // ones 1.2 and 4.8, so they touch the cylinder's edge from inside.
        float radius = config.goalRadius / (IsStateBig ? 5 : 3);
        // Each step is 30 degrees, and the quarter turn back puts region 0 at negative z; i = 3
        // gives angle 0 and so positive x.
        for (int i = 0; i < RegionCount; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / RegionCount - MathF.PI / 2);
            GoalRegions[i].Update(config.originGoalCenter + new Vector3(cos, 0, sin) * (config.goalRadius - radius), config.originGoalHeightRange, radius);
        }
    }

    /// <summary>In a sea with few fish, they keep closer to the viewer.</summary>
    public void UpdateCenterOffset(CenterOffset centerOffset, float nearCenterZ)
    {
        // The single | makes both updates run; with || a changed radius would leave the centres
        // behind.
        bool isChanged = FlockAgentConfig.UpdateRadius(centerOffset.radius) | UpdateCenter(centerOffset.z, nearCenterZ);
        MultiplyIdleReset(centerOffset.idleResetMultiplier);
        if (!isChanged)
            return;
        if (HasGoalRegion())
        {
            DivideGoalCylinderAsRegion();
            // The division starts from the origin centre, so the new regions need the offset put
            // on them.
            UpdateCenter(centerOffset.z, nearCenterZ);
            SetGoalAsRegion(State == FlockState.IdleBig, true);
            return;
        }
        SetGoal(new GoalPosition(State switch
        {
            FlockState.Debut => WriteDebutPosition(),
            FlockState.FirstStop => WriteFirstStopPosition(),
            _ => GetRandomGoal(),
        }), true);
    }

    /// <summary>Moves the centres along the line of sight, but never across height 0.</summary>
    bool UpdateCenter(float offsetZ, float nearCenterZ)
    {
        Vector3 origin = FlockAgentConfig.originGoalCenter;
        // The slope is height over level distance. With origin (0, -3, 6) and nearCenterZ 0 it is
        // 3 / 6 = 0.5, so an offsetZ of -4 gives 2 upwards, and -8 would give 4 but is held at 3.
        float slope = MathF.Tan(MathF.Atan2(-origin.Y, new Vector2(origin.X, nearCenterZ - origin.Z).Length()));
        float offsetY = Math.Clamp(MathF.Abs(offsetZ) * slope, -MathF.Abs(origin.Y), MathF.Abs(origin.Y));
        bool isChanged = FlockAgentConfig.UpdateCenter(offsetZ, offsetY);
        foreach (GoalRegion region in GoalRegions)
            isChanged |= region.UpdateCenter(offsetZ, offsetY);
        return isChanged;
    }

    IEnumerator GoalTransitionRoutine(GoalPosition next, bool immediately)
    {
        FlockAgentConfig config = FlockAgentConfig;
        // Each fish draws its own delay, even with immediately, which only leaves out the glide.
        foreach (FlockAgent fish in activeAgents)
            fish.UpdateGoalChasingInfo(Chance.Range(config.goalChasingDelay.x, config.goalChasingDelay.y));
        Vector3 from = GoalPosition.value;
        while (!GlideGoals(from, next.value, immediately ? 0 : config.goalTransition))
            yield return null;
        // Replaces the average, which is zero for an empty school, by the exact goal.
        GoalPosition = next;
    }

    /// <returns>Whether every fish has the new goal.</returns>
    bool GlideGoals(Vector3 from, Vector3 to, float seconds)
    {
        bool haveArrived = true;
        Vector3 sum = Vector3.Zero;
        foreach (FlockAgent fish in activeAgents)
        {
            // A negative time means that the fish has yet to start, so it keeps its old goal. Half
            // a second into a glide of 2 seconds is a quarter of the way; with 0 seconds the goal
            // is set directly and nothing is divided by zero.
            float time = Clock.Now - fish.GoalChasingTimeBegin;
            if (time >= 0)
                fish.SetGoalPosition(time >= seconds ? to : Vector3.Lerp(from, to, time / seconds));
            haveArrived &= time >= 0 && (fish.GoalPosition - to).IsZero();
            sum += fish.GoalPosition;
        }
        GoalPosition = new GoalPosition(sum / Math.Max(1, activeAgents.Count));
        return haveArrived;
    }

    static Vector3 PointWithin(Vector3 center, float radius, Vector2 heights)
    {
        Vector2 aside = Chance.InsideUnitDisc * radius;
        return new Vector3(center.X + aside.X, Chance.Range(heights.X, heights.Y), center.Z + aside.Y);
    }
}
