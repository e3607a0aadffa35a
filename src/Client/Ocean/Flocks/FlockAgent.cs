/*
 * Steers and moves a single fish. Move takes a direction from CalculateMove, scales it by
 * MovementSpeed, shifts the position and turns the body, with LimitPitch easing back steep poses.
 * Rules are exchanged in two steps: SetBehavior stores the next one and starts the clock, and
 * ChangeBehavior makes it the current one. Setup has to come first, since Move and SetGoalPosition
 * read the config that it stores.
 */
namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>One fish of a school: asks its rule for a direction, turns towards it and swims.</summary>
public sealed partial class FlockAgent : ColliderAgent
{
    const float BeginningSeconds = 3;
    const float PitchEasing = 3;

    FlockState nextState = FlockState.NotAssigned;
    FlockBehavior? behavior, nextBehavior;
    Dictionary<string, float> weightMultipliers = [];

    public FlockAgentConfig FlockAgentConfig { get; private set; }

    /// <summary>The state whose rule it follows now.</summary>
    public FlockState State { get; private set; }

    public float OriginMovementSpeed { get; private set; }
    public float MovementSpeed { get; set; }
    public float RotationSpeed { get; private set; }
    public bool IsOutOfStaying { get; set; }
    public float BirthTime { get; private set; }
    public float ChangingBehaviorBegin { get; private set; }
    public float ChangingBehaviorDuration { get; private set; }
    public float ChangingBehaviorEnd => ChangingBehaviorBegin + ChangingBehaviorDuration;
    public bool IsBehaviorChanged => nextBehavior is null;
    public bool IsInBeginning => State is FlockState.Debut or FlockState.FirstStop || Clock.Now - BirthTime < BeginningSeconds;

    /// <summary>The pitch of the last goal in degrees, as it was asked for.</summary>
    public float AngleOrigin { get; private set; }

    /// <summary>
    /// Written only when a goal is flattened; after a goal within the limit it still holds the
    /// older angle, so read it together with GoalHasChanged.
    /// </summary>
    public float AngleChanged { get; private set; }
    public bool GoalHasChanged { get; private set; }

    /// <summary>Whenever it joins a school.</summary>
    public void Setup(FlockAgentConfig flockAgentConfig, Dictionary<string, float> weightMultipliers, MaterialOverrides materialPropertyBlock, int collisionOrder)
    {
        FlockAgentConfig = flockAgentConfig;
        BirthTime = Clock.Now;
        // A single random draw goes into both, so ResetMovementSpeed returns to this fish's own
        // speed.
        MovementSpeed = OriginMovementSpeed = Chance.Range(flockAgentConfig.movementSpeed.x, flockAgentConfig.movementSpeed.y);
        RotationSpeed = flockAgentConfig.rotationSpeed;
        this.weightMultipliers = weightMultipliers;
        this.materialPropertyBlock = materialPropertyBlock;
        SetCollisionOrder(collisionOrder);
    }

    /// <summary>Begins to blend over to another rule.</summary>
    public void SetBehavior(FlockState nextState, FlockBehavior nextBehavior, float changingDuration)
    {
        // A call during a blend replaces the waiting rule and restarts the clock; the current rule
        // stays until ChangeBehavior.
        this.nextState = nextState;
        this.nextBehavior = nextBehavior;
        ChangingBehaviorBegin = Clock.Now;
        ChangingBehaviorDuration = changingDuration;
    }

    /// <summary>Ends the blend; false when there was none.</summary>
    public bool ChangeBehavior()
    {
        if (nextBehavior is null)
            return false;
        State = nextState;
        behavior = nextBehavior;
        nextState = FlockState.NotAssigned;
        nextBehavior = null;
        return true;
    }

    public float GetWeightMultiplier(string behaviorName) => weightMultipliers.GetValueOrDefault(behaviorName, 1);

    public void SetMovementSpeed(float movementSpeed) => MovementSpeed = movementSpeed;

    public void ResetMovementSpeed() => MovementSpeed = OriginMovementSpeed;

    public Vector3 CalculateMove()
    {
        Vector3 move = behavior?.CalculateMove(this) ?? Vector3.Zero;
        if (nextBehavior is null)
            return move;
        // Half a second into a blend of 2 seconds gives 0.25. A duration of 0 gives 1 without
        // dividing; past the end the share stays 1 until ChangeBehavior drops the old rule.
        float share = ChangingBehaviorDuration > 0 ? MathF.Min((Clock.Now - ChangingBehaviorBegin) / ChangingBehaviorDuration, 1) : 1;
        return Vector3.Lerp(move, nextBehavior.CalculateMove(this), share);
    }

    public void Move(float timePassed)
    {
        Vector3 velocity = CalculateMove() * MovementSpeed, step = velocity * timePassed;
        Quaternion rotation = Transform.Rotation;
        // Zero velocity has no direction to look in, so the fish keeps its pose. The clamp stops a
        // long step from turning too far.
        if (!velocity.IsZero())
            rotation = Quaternion.Slerp(rotation, Angles.LookRotation(velocity), Math.Clamp(RotationSpeed * timePassed, 0, 1));
        // Damps only the step, after the rotation was worked out from the full velocity: with 0.3
        // a rise of 1 becomes 0.3, but the nose turns as before.
        if (!IsOutOfStaying && FlockAgentConfig.yDampingInStaying < 1)
            step.Y *= FlockAgentConfig.yDampingInStaying;
        Transform.Position += step;
        Transform.Rotation = LimitPitch(Quaternion.Normalize(rotation));
    }

    /// <summary>A goal that is too steep is flattened; it keeps its compass direction and its distance.</summary>
    public override void SetGoalPosition(Vector3 goal)
    {
        Vector3 way = goal - Transform.Position;
        float level = new Vector2(way.X, way.Z).Length();
        AngleOrigin = float.RadiansToDegrees(MathF.Atan2(way.Y, level));
        GoalHasChanged = MathF.Abs(AngleOrigin) > FlockAgentConfig.angleLimit.x;
        if (GoalHasChanged)
        {
            AngleChanged = AngleOrigin * FlockAgentConfig.angleLimit.y;
            GoalPositionBefore = goal;
            // For a way of (3, 4, 0) the angle is about 53 degrees; a limit of 30 and a factor of
            // 0.5 make it 26.6, so Y is 1.5, and length 5 gives about (4.5, 2.2, 0).
            goal = Transform.Position + (way with { Y = level * MathF.Tan(float.DegreesToRadians(AngleChanged)) }).Direction() * way.Length();
        }
        base.SetGoalPosition(goal);
    }

    Quaternion LimitPitch(Quaternion rotation)
    {
        float limit = FlockAgentConfig.angleLimit.z;
        Vector3 angles = Angles.ToEuler(rotation);
        float pitch = Angles.Difference(0, angles.X);
        if (limit >= 90 || MathF.Abs(pitch) <= limit)
            return rotation;
        // Pitch 50, limit 30 and a frame of 0.1 seconds give a share of 0.3 and a pitch of 44.
        return Angles.FromEuler(angles with { X = float.Lerp(pitch, MathF.CopySign(limit, pitch), Math.Clamp(Clock.Delta * PitchEasing, 0, 1)) });
    }
}
