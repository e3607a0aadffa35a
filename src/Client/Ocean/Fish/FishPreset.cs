namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What there is to know about one kind of fish or swimmer.</summary>
public class FishPreset : DataAsset
{
    public int id;
    public string type = "";
    public FishFlockPreset flock = new();
    public FishUiPreset ui = new();
    public FishBookPreset book = new();
}

public sealed class FishPresetTable : DataAsset
{
    public List<FishPreset> items = [];
}

[AuthoredRecord]
public abstract class FishPropertyPreset
{
    public int id;
    public string type = "";
}

/// <summary>How a kind shows in lists and views.</summary>
public class FishUiPreset : FishPropertyPreset
{
    public float[] position = [];
    public float[] eulerAngles = [];
    public float scale = 1;
    public float animSpeed = 1;

    /// <summary>The size class, from 1.</summary>
    public int sizeGrade = 1;

    /// <summary>Whether the kind needs the tall icon frame.</summary>
    public bool longHeight;
}

/// <summary>What the fish book tells about a kind.</summary>
public class FishBookPreset : FishPropertyPreset
{
    public string titleName = "";
    public string story = "";
}

/// <summary>How a kind swims; <see cref="FlockAgentConfig"/> tells what the values mean.</summary>
public class FishFlockPreset : FishPropertyPreset
{
    public float neighborRadius;
    public float avoidingRadius;
    public float[] stayingCylinder = [];
    public float[] goalCylinder = [];
    public float zCenter;
    public float[] angleLimit = [];
    public float yDampingInStaying = 1;
    public float[] movementSpeed = [];
    public float rotationSpeed;
    public float spawningOffset;
    public int collisionOrder;
    public FlockState state;
    public float[] goalChasingDelay = [];
    public float goalTransition;
    public float[] idleReset = [];
    public float[] nomadCycle = [];
    public float[] targetingCycle = [];
    public float density = 1;
    public float fixedSize = 0.4f;
    public float fixedSmoothTime = 0.4f;
}

/// <summary>How a model is posed in a view of the interface.</summary>
public readonly record struct ItemUiTransform(Vector3 position, Vector3 eulerAngles, Vector3 scale, float animSpeed);
