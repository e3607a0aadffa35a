/*
 * Turns a FishKind into the numbers that drive its flock, and lists the steering rules that act in
 * each flock state. The two halves meet in FlockState: Of puts one of four states into the preset,
 * and Rules holds an entry for each of those and for further states a fish can be in. A state
 * newly returned by Of therefore needs its entry in Rules too. Nothing is random here, so a kind
 * gets the same preset on every call.
 */
namespace Pelmora.Content;

using Keltro.Ocean;

/// <summary>How the kinds swim, and the steering rules of each state.</summary>
public static class FishHabits
{
    /// <summary>Each kind has a height, a depth and a pace of its own, else they would all crowd into the middle of the view.</summary>
    public static FishFlockPreset Of(FishKind kind)
    {
        bool isBig = kind.Grade == 3;
        // The fractions of these products scatter neighbouring ids without chance: ids 1, 2 and 3
        // give spreads of 0.618, 0.236 and 0.854, which for small kinds become heights of about
        // 0.6, -0.7 and 1.4. Depth has a factor of its own so that it doesn't follow height.
        float spread = kind.Id * 0.618f % 1, depthSpread = kind.Id * 0.755f % 1;
        float height = isBig ? 0.7f + spread * 2 : -1.5f + spread * 3.4f, speed = isBig ? 0.8f : 0.7f + kind.Id % 3 * 0.13f;
        float radius = isBig ? 7 : kind.IsNomad ? 3.2f : 5.6f;
        // The goal cylinder lies inside the staying one, by 0.7 above and below and 1.3 in radius,
        // so that a goal doesn't lure a fish out of its bounds. In the choice of state a playmate
        // comes before size, and size before roaming.
        return new FishFlockPreset
        {
            id = kind.Id,
            type = $"{kind.Type}",
            neighborRadius = kind.Size * 1.35f,
            avoidingRadius = isBig ? 1.4f : 0.9f,
            stayingCylinder = [height - 1.1f, height + 1.1f, radius + 1.3f],
            goalCylinder = [height - 0.4f, height + 0.4f, radius],
            zCenter = isBig ? 2.5f + kind.Size * 0.7f + depthSpread * 2 : kind.Grade - 2 + depthSpread * 2,
            angleLimit = [30, 0.5f, isBig ? 5 : 10],
            yDampingInStaying = 0.7f,
            movementSpeed = [speed, speed + 0.1f],
            rotationSpeed = isBig ? 1.5f : 5,
            spawningOffset = isBig ? 14 : 8,
            collisionOrder = isBig ? (int)(kind.Size * 100) : 0,
            state = kind.Playmate is not null ? FlockState.TargetChasingBig : isBig ? FlockState.IdleBig : kind.IsNomad ? FlockState.Nomad : FlockState.IdleSmall,
            goalChasingDelay = [0, 0.6f],
            goalTransition = 1,
            idleReset = isBig ? [16, 20] : [9, 15],
            nomadCycle = [2, 6, 7, 2, 0.12f],
            targetingCycle = [0, kind.Playmate ?? 0, 8, 1.4f, 1.2f, -1.5f],
            fixedSize = kind.Size,
            // With more, cohesion and distance hardly steer.
            fixedSmoothTime = 0.02f,
        };
    }

    public static List<CompositeBehaviorByState> Rules()
    {
        // The states share these instances, so a setting changed on one rule changes in every
        // state that lists it. Only the weights belong to a single state.
        FlockBehavior align = Rule<AlignmentBehavior>(), gather = Rule<SteeredCohesionBehavior>(), spread = Rule<AvoidNeighborBehavior>();
        FlockBehavior dodge = Rule<AvoidObstaclesBehavior>(), stay = Rule<StayingBehavior>(), together = Rule<ChasingGoalAsGroupBehavior>();
        FlockBehavior alone = Rule<ChasingGoalAsIndividualBehavior>(), path = Rule<ChasingPathBehavior>();
        (FlockBehavior, float)[] schooling = [(align, 0.15f), (gather, 0.1f), (spread, 0.6f), (stay, 0.5f), (dodge, 0.9f), (together, 0.35f)];
        (FlockBehavior, float)[] cruising = [(align, 0.35f), (spread, 0.3f), (stay, 0.4f), (dodge, 0.5f), (alone, 0.35f)];
        (FlockBehavior, float)[] entering = [(align, 0.15f), (spread, 0.6f), (stay, 0.5f), (dodge, 0.9f), (alone, 0.8f)];
        return
        [
            In(FlockState.IdleSmall, schooling),
            In(FlockState.IdleBig, cruising),
            In(FlockState.PathSetting, (path, 1)),
            In(FlockState.PathChasingSmall, (spread, 0.3f), (path, 1)),
            In(FlockState.Stop, (align, 0.02f)),
            In(FlockState.Debut, entering),
            In(FlockState.FirstStop, entering),
            In(FlockState.Nomad, schooling),
            In(FlockState.NomadMoving, schooling),
            In(FlockState.NomadFloating, (spread, 0.25f), (stay, 0.3f), (dodge, 0.6f), (alone, 0.12f)),
            In(FlockState.TargetChasingBig, [.. cruising, (Rule<ChasingTargetBehavior>(), 0.45f)]),
            In(FlockState.FoodChasingSmall, (spread, 0.7f), (dodge, 0.6f), (alone, 0.2f), (Rule<ChasingFoodBehavior>(), 1.7f)),
            In(FlockState.CallToFront, (spread, 0.7f), (dodge, 0.6f), (alone, 1.5f)),
        ];
    }

    static T Rule<T>() where T : FlockBehavior, new() => new() { Name = typeof(T).Name };

    /// <summary>
    /// Splits the pairs into two new arrays in the same order, since weights[i] counts for
    /// behaviors[i].
    /// </summary>
    static CompositeBehaviorByState In(FlockState state, params (FlockBehavior Rule, float Weight)[] rules) => new()
    {
        state = state,
        behavior = new CompositeBehavior { Name = $"{state}", behaviors = [.. rules.Select(entry => entry.Rule)], weights = [.. rules.Select(entry => entry.Weight)] },
    };
}
