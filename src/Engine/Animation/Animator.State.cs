namespace Pelmora.Engine;

partial class Animator
{
    readonly Dictionary<string, float> values = [];

    /// <summary>The current state's name, readable as soon as the animator is enabled.</summary>
    public string State { get; private set; } = "";

    /// <summary>How far the current state is, in lengths of its clip; 1 and more once it has ended.</summary>
    public float NormalizedTime { get; private set; }

    public bool IsInTransition { get; private set; }

    public IReadOnlyList<AnimatorParameter> Parameters => controller?.parameters ?? (IReadOnlyList<AnimatorParameter>)[];

    public bool Has(string name, ParameterKind kind) => Parameters.Any(p => p.name == name && p.kind == kind);

    public void SetTrigger(string name) => Write(name, ParameterKind.Trigger, 1);

    public void ResetTrigger(string name) => Write(name, ParameterKind.Trigger, 0);

    public void SetBool(string name, bool value) => Write(name, ParameterKind.Bool, value ? 1 : 0);

    public void SetInt(string name, int value) => Write(name, ParameterKind.Int, value);

    public void SetFloat(string name, float value) => Write(name, ParameterKind.Float, value);

    public bool GetBool(string name) => values.GetValueOrDefault(name) != 0;

    public int GetInt(string name) => (int)values.GetValueOrDefault(name);

    public float GetFloat(string name) => values.GetValueOrDefault(name);

    /// <summary>Jumps to a state at once.</summary>
    public void Play(string state, float normalizedTime = 0)
    {
        State = state;
        NormalizedTime = normalizedTime;
    }

    /// <summary>Back to the first state, with every parameter as authored.</summary>
    public void Rebind()
    {
        values.Clear();
        foreach (AnimatorParameter parameter in Parameters)
            values[parameter.name] = parameter.initial;
        Play(controller?.states.FirstOrDefault()?.name ?? "");
    }

    /// <summary>The length in seconds of a clip of the controller; 0 when it has none of that name.</summary>
    public float ClipLength(string clip) => controller?.states.FirstOrDefault(s => s.clip?.Name == clip)?.clip?.length ?? 0;

    protected internal override void OnEnable() => Rebind();

    void Write(string name, ParameterKind kind, float value)
    {
        if (Has(name, kind))
            values[name] = value;
    }
}
