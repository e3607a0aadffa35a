namespace Pelmora.Engine;

/// <summary>
/// Plays the states of its controller. Enabling it starts from the first state, with the pose and the parameters as
/// authored. A trigger set during the frame is taken in the same frame, before its end. Setting a parameter that doesn't
/// exist does nothing. What a state changes stays as its clip leaves it until another state changes it.
/// </summary>
[Tracked]
public sealed partial class Animator : Component
{
    [Authored] AnimatorController? controller;

    /// <summary>0 holds the pose; triggers still lead to other states.</summary>
    public float speed = 1;

    /// <summary>Goes on while game time stands still.</summary>
    public bool useRealTime;

    /// <summary>Switching it off and on again goes on where it was instead of starting anew, with what was set meanwhile.</summary>
    public bool keepsState;

    readonly Dictionary<string, float> values = [];

    /// <summary>Triggers that are set, in the order in which they were.</summary>
    readonly List<string> triggers = [];
    bool hasBegun;

    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            if (controller == value)
                return;
            stage?.Restore();
            controller = value;
            Rebind();
        }
    }

    /// <summary>The current state's name, readable as soon as the object is active.</summary>
    public string State
    {
        get
        {
            Begin();
            return state?.name ?? "";
        }
    }

    /// <summary>How far the current state is, in lengths of its clip; 1 and more once it has ended.</summary>
    public float NormalizedTime
    {
        get
        {
            Begin();
            return stage?.NormalizedTime ?? 0;
        }
    }

    /// <summary>The pose still blends from the last state into the current one.</summary>
    public bool IsInTransition => stage is { IsBlending: true };

    public IReadOnlyList<AnimatorParameter> Parameters => controller.OrNull()?.parameters ?? (IReadOnlyList<AnimatorParameter>)[];

    public bool Has(string name, ParameterKind kind)
    {
        if (controller.Exists())
            foreach (AnimatorParameter parameter in controller.parameters)
                if (parameter.kind == kind && parameter.name == name)
                    return true;
        return false;
    }

    public void SetTrigger(string name)
    {
        if (!Takes(name, ParameterKind.Trigger) || !Begin())
            return;
        if (!triggers.Contains(name))
            triggers.Add(name);
        mayLeave = true;
    }

    public void ResetTrigger(string name) => triggers.Remove(name);

    public void ResetAllTriggers() => triggers.Clear();

    public void SetBool(string name, bool value) => Write(name, ParameterKind.Bool, value ? 1 : 0);

    public void SetInt(string name, int value) => Write(name, ParameterKind.Int, value);

    public void SetFloat(string name, float value) => Write(name, ParameterKind.Float, value);

    public bool GetBool(string name) => Read(name) != 0;

    public int GetInt(string name) => (int)Read(name);

    public float GetFloat(string name) => Read(name);

    /// <summary>The length in seconds of a clip of the controller; 0 when it has none of that name.</summary>
    public float ClipLength(string clip)
    {
        if (controller.Exists())
            foreach (AnimatorState candidate in controller.states)
                if (candidate.clip?.Name == clip)
                    return candidate.clip.length;
        return 0;
    }

    bool Takes(string name, ParameterKind kind)
    {
        if (Has(name, kind))
            return true;
        Misses.Note(this, kind == ParameterKind.Trigger ? "trigger" : "parameter", name);
        return false;
    }

    float Read(string name)
    {
        Begin();
        return values.GetValueOrDefault(name);
    }

    void Write(string name, ParameterKind kind, float value)
    {
        if (!Takes(name, kind) || !Begin() && !keepsState || values.TryGetValue(name, out float old) && old == value)
            return;
        values[name] = value;
        mayLeave = true;
    }
}
