namespace Pelmora.Engine;

partial class Animator : IClipListener
{
    ClipStage? stage;
    AnimatorState? state;

    /// <summary>The state began since the last frame: its first pose is drawn before time passes.</summary>
    bool isNew;

    /// <summary>A parameter or the state has changed, so that a transition may have become possible.</summary>
    bool mayLeave;

    /// <summary>A transition out of the current state depends on its time.</summary>
    bool waitsForTime;

    /// <summary>Counts what begins and ends, since events may do either.</summary>
    int moves;

    internal bool MayLeave => mayLeave && hasBegun;

    /// <summary>Jumps to a state at once and shows its first pose.</summary>
    public void Play(string state, float normalizedTime = 0)
    {
        if (!Begin())
            return;
        if (FindState(state) is { } next)
        {
            Enter(next, 0, normalizedTime);
            return;
        }
        Log.Warning($"{this} has no state \"{state}\"");
        Misses.Note(this, "animation", state);
    }

    /// <summary>Back to the first state, with every parameter as authored.</summary>
    public void Rebind()
    {
        hasBegun = false;
        state = null;
        values.Clear();
        Begin();
    }

    protected internal override void OnEnable() => Begin();

    protected internal override void OnDisable()
    {
        hasBegun = false;
        moves++;
    }

    /// <summary>Lets time pass, with the events and transitions that it brings.</summary>
    internal void Advance(float seconds)
    {
        if (!hasBegun || state is null)
            return;
        int move = moves;
        if (mayLeave)
            TakeTransitions();
        if (move != moves)
            return;
        if (isNew || IsInTransition || !stage!.HasEnded)
        {
            float passed = isNew ? 0 : seconds * MathF.Max(0, speed);
            isNew = false;
            stage!.Advance(passed, state.speed, this);
        }
        if (waitsForTime && move == moves)
            TakeTransitions();
    }

    /// <summary>Takes what has become possible since this animator's turn, without letting time pass.</summary>
    internal void CatchUp()
    {
        if (MayLeave)
            TakeTransitions();
    }

    bool IClipListener.Hear(AnimationEvent passed)
    {
        int move = moves;
        AnimationEvents.Raise(this, passed);
        return move == moves;
    }

    /// <summary>Others ask for the state while their common object is being enabled, maybe before this component's turn.</summary>
    bool Begin()
    {
        if (hasBegun)
            return true;
        if (!IsActiveAndEnabled || !controller.Exists())
            return false;
        hasBegun = true;
        if (keepsState && state is not null)
            return true;
        stage ??= new ClipStage(Transform);
        stage.Restore();
        state = null;
        triggers.Clear();
        if (!keepsState)
            values.Clear();
        foreach (AnimatorParameter parameter in controller.parameters)
            values.TryAdd(parameter.name, parameter.initial);
        if (controller.states.Count > 0)
            Enter(controller.states[0], 0, 0);
        return true;
    }

    void Enter(AnimatorState next, float blend, float normalizedTime)
    {
        state = next;
        moves++;
        mayLeave = isNew = true;
        waitsForTime = false;
        foreach (AnimatorTransition transition in controller!.transitions)
            waitsForTime |= transition.exitTime >= 0 && (transition.from.Length == 0 || transition.from == next.name);
        stage!.Begin(next.clip, blend, MathF.Max(0, normalizedTime) * (next.clip?.length ?? 0));
    }

    AnimatorState? FindState(string name)
    {
        foreach (AnimatorState candidate in controller!.states)
            if (candidate.name == name)
                return candidate;
        return null;
    }
}
