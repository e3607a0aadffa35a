namespace Keltro.Ocean;

using System.Numerics;
using Keltro.User;
using SlotGame;

/// <summary>How one kind swims; all its schools share it. Centres and radii follow the number of fish in the sea.</summary>
public sealed class FlockAgentConfig
{
    public readonly SeaItemType fishType;
    public readonly int sizeGrade;
    public readonly int fishId;
    public readonly float neighborRadius;
    public readonly float avoidanceRadius;

    /// <summary>Bottom, top and radius.</summary>
    public readonly Float3 stayingCylinder, goalCylinder;

    /// <summary>The steepest goal, the factor that flattens a steeper one, and the steepest body; in degrees.</summary>
    public readonly Float3 angleLimit;

    public readonly float yDampingInStaying;
    public readonly Float2 movementSpeed;
    public readonly float rotationSpeed;
    public readonly float spawningOffset;

    /// <summary>Multiplies the weights of cohesion and of keeping distance.</summary>
    public readonly Float2 density;

    public readonly float smoothTime;
    public readonly FlockState state;
    public readonly Float2 goalChasingDelay;
    public readonly float goalTransition;

    /// <summary>Most idle goals, seconds of moving, seconds of floating, cycles, and the chance a second of a goal of one's own.</summary>
    public readonly Float5 nomadCycle;

    /// <summary>The prey's type (0 for a fish) and id, seconds of a phase, speed factor, sideways and forward offset.</summary>
    public readonly Float6 targetingCycle;

    public readonly Vector2 originStayingHeightRange, originGoalHeightRange;
    public readonly Vector3 originStayingCenter, originGoalCenter;
    public readonly Float2 originIdleReset;

    public FlockAgentConfig(SeaItemType fishType, int sizeGrade, FishFlockPreset preset)
    {
        this.fishType = fishType;
        this.sizeGrade = sizeGrade;
        fishId = preset.id;
        neighborRadius = preset.neighborRadius;
        avoidanceRadius = preset.avoidingRadius;
        stayingCylinder = Three(preset.stayingCylinder);
        goalCylinder = Three(preset.goalCylinder);
        angleLimit = Three(preset.angleLimit);
        yDampingInStaying = preset.yDampingInStaying;
        movementSpeed = Two(preset.movementSpeed);
        rotationSpeed = preset.rotationSpeed;
        spawningOffset = preset.spawningOffset;
        density = new Float2(preset.density, 2 - preset.density);
        smoothTime = preset.fixedSmoothTime;
        state = preset.state;
        goalChasingDelay = Two(preset.goalChasingDelay);
        goalTransition = preset.goalTransition;
        idleReset = originIdleReset = Two(preset.idleReset);
        nomadCycle = preset.nomadCycle is { Length: >= 5 } n ? new Float5(n[0], n[1], n[2], n[3], n[4]) : default;
        targetingCycle = preset.targetingCycle is { Length: >= 6 } t ? new Float6(t[0], t[1], t[2], t[3], t[4], t[5]) : default;
        originStayingHeightRange = new Vector2(stayingCylinder.x, stayingCylinder.y);
        originGoalHeightRange = new Vector2(goalCylinder.x, goalCylinder.y);
        originStayingCenter = new Vector3(0, (stayingCylinder.x + stayingCylinder.y) / 2, preset.zCenter);
        originGoalCenter = new Vector3(0, (goalCylinder.x + goalCylinder.y) / 2, preset.zCenter);
        Reset();
    }

    public Float2 idleReset { get; private set; }
    public float sqrNeighborRadius => neighborRadius * neighborRadius;
    public float sqrStayingRadius => stayingRadius * stayingRadius;
    public Vector3 goalCenter { get; private set; }
    public Vector3 stayingCenter { get; private set; }
    public Vector2 stayingHeightRange { get; private set; }
    public Vector2 goalHeightRange { get; private set; }
    public float stayingRadius => stayingCylinder.z + offsetRadius;
    public float goalRadius => goalCylinder.z + offsetRadius;
    public float offsetZ { get; private set; } = -1;
    public float offsetRadius { get; private set; } = -1;
    public float idleResetMultiplier { get; private set; } = 1;

    /// <returns>Whether anything has changed.</returns>
    public bool UpdateRadius(float offset)
    {
        bool isNew = offset != offsetRadius;
        offsetRadius = offset;
        return isNew;
    }

    /// <returns>Whether anything has changed; only the depth is compared.</returns>
    public bool UpdateCenter(float z, float y)
    {
        if (z == offsetZ)
            return false;
        offsetZ = z;
        stayingCenter = originStayingCenter + new Vector3(0, y, z);
        goalCenter = originGoalCenter + new Vector3(0, y, z);
        stayingHeightRange = originStayingHeightRange + new Vector2(y);
        goalHeightRange = originGoalHeightRange + new Vector2(y);
        return true;
    }

    public void UpdateIdleReset(float multiplier)
    {
        idleResetMultiplier = multiplier;
        idleReset = new Float2(originIdleReset.x * multiplier, originIdleReset.y * multiplier);
    }

    public void Reset()
    {
        UpdateRadius(0);
        UpdateCenter(0, 0);
    }

    static Float2 Two(float[] values) => values.Length >= 2 ? new Float2(values[0], values[1]) : default;

    static Float3 Three(float[] values) => values.Length >= 3 ? new Float3(values[0], values[1], values[2]) : default;
}
