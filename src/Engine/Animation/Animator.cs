namespace Pelmora.Engine;

public enum ParameterKind
{
    Trigger,
    Bool,
    Int,
    Float,
}

[AuthoredRecord]
public sealed class AnimatorParameter
{
    public string name = "";
    public ParameterKind kind;
    public float initial;
}

public enum ConditionMode
{
    /// <summary>For triggers and bools.</summary>
    If,
    IfNot,
    Greater,
    Less,
    Equals,
    NotEqual,
}

[AuthoredRecord]
public sealed class AnimatorCondition
{
    public string parameter = "";
    public ConditionMode mode;
    public float value;
}

/// <summary>A way out of a state, taken when all its conditions hold. Without a source it leads out of any state.</summary>
[AuthoredRecord]
public sealed class AnimatorTransition
{
    public string from = "";
    public string to = "";
    public List<AnimatorCondition> conditions = [];

    /// <summary>The state's time at which it may be left at the earliest, in lengths of its clip; below 0 at any time.</summary>
    public float exitTime = -1;

    /// <summary>Seconds over which one state blends into the next.</summary>
    public float duration;
}

[AuthoredRecord]
public sealed class AnimatorState
{
    public string name = "";
    public AnimationClip? clip;
    public float speed = 1;
}

/// <summary>States with clips, and what leads from one to another. The first state is where it starts.</summary>
public sealed class AnimatorController : DataAsset
{
    public List<AnimatorParameter> parameters = [];
    public List<AnimatorState> states = [];
    public List<AnimatorTransition> transitions = [];
}

/// <summary>What a track of a clip changes.</summary>
public enum AnimatedProperty
{
    PositionX, PositionY, PositionZ,
    AnchoredX, AnchoredY,
    RotationX, RotationY, RotationZ,
    ScaleX, ScaleY, ScaleZ,

    /// <summary>Both x and y.</summary>
    Scale,
    Width, Height,

    /// <summary>Of a group, graphic or sprite, whichever the object has first.</summary>
    Alpha,
    Red, Green, Blue,
    FillAmount,

    /// <summary>0 hides the object, anything above shows it.</summary>
    Active,

    /// <summary>A value of the renderer's material, named by the track.</summary>
    MaterialValue,
}

[AuthoredRecord]
public sealed class AnimationTrack
{
    /// <summary>The child that is moved, "a/b" from the animated object down; empty for the object itself.</summary>
    public string path = "";
    public AnimatedProperty property;
    public string materialName = "";
    public Curve curve = new();

    /// <summary>Adds to the value that the object had when the clip began.</summary>
    public bool relative;
}

/// <summary>A method of a component on the animated object that is called at a time of a clip.</summary>
[AuthoredRecord]
public sealed class AnimationEvent
{
    public float time;
    public string method = "";

    /// <summary>A text, a number, or nothing.</summary>
    public object? argument;
}

public sealed class AnimationClip : DataAsset
{
    public float length = 1;
    public bool loop;
    public List<AnimationTrack> tracks = [];
    public List<AnimationEvent> events = [];
}

/// <summary>
/// Plays the states of its controller. Enabling it starts from the first state; a trigger set during the frame is taken
/// in the same frame, before its end. Setting a parameter that doesn't exist does nothing.
/// </summary>
[Tracked]
public sealed partial class Animator : Component
{
    [Authored] AnimatorController? controller;
    public float speed = 1;

    /// <summary>Goes on while game time stands still.</summary>
    public bool useRealTime;

    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            controller = value;
            Rebind();
        }
    }
}
