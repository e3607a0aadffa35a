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

/// <summary>
/// A way out of a state, taken when all its conditions hold. Without a source it leads out of any state; then only a trigger
/// makes it begin the state anew that already plays.
/// </summary>
[AuthoredRecord]
public sealed class AnimatorTransition
{
    public string from = "";
    public string to = "";
    public List<AnimatorCondition> conditions = [];

    /// <summary>The state's time at which it may be left at the earliest, in lengths of its clip: 1 is its end; below 0 at any time.</summary>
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

/// <summary>
/// States with clips, and what leads from one to another. The first state is where it starts. A trigger that no transition
/// asks for leads from any state to the state of the same name.
/// </summary>
public sealed class AnimatorController : DataAsset
{
    public List<AnimatorParameter> parameters = [];
    public List<AnimatorState> states = [];
    public List<AnimatorTransition> transitions = [];
}
