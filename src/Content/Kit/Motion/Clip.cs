namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// A state of an animator, the clip that it plays, and what leads to it. Its own name as a trigger always does. Times are seconds
/// from the start of the clip; without any, a change takes the whole clip.
/// </summary>
public sealed class Clip(string name, float seconds = 0.3f)
{
    internal readonly List<(Component Part, AnimationTrack Track)> tracks = [];
    internal readonly List<(Delegate? Method, AnimationEvent Event)> events = [];
    internal readonly List<AnimatorCondition> conditions = [];

    internal string Name => name;

    internal float Seconds => seconds;

    internal bool IsLoop { get; private set; }

    internal string Next { get; private set; } = "";

    /// <summary>A part without a look of its own has to be a <see cref="Placing.Box"/>.</summary>
    public Clip Fade(Component part, float from, float to, Ease ease = Ease.Linear, float start = 0, float end = -1) =>
        Change(part, AnimatedProperty.Alpha, from, to, ease, start, end);

    public Clip Scale(Component part, float from, float to, Ease ease = Ease.OutQuad, float start = 0, float end = -1) =>
        Change(part, AnimatedProperty.Scale, from, to, ease, start, end);

    /// <summary>In degrees, against the clock.</summary>
    public Clip Turn(Component part, float from, float to, Ease ease = Ease.OutQuad, float start = 0, float end = -1) =>
        Change(part, AnimatedProperty.RotationZ, from, to, ease, start, end);

    /// <summary>From one place to another, each told by its distance from where the part was put.</summary>
    public Clip Move(Component part, Vector2 from, Vector2 to, Ease ease = Ease.OutCubic, float start = 0, float end = -1)
    {
        bool isWorld = part.Transform is not RectTransform;
        Vector2 home = part.Transform is RectTransform rect ? rect.AnchoredPosition : new(part.Transform.LocalPosition.X, part.Transform.LocalPosition.Y);
        if (isWorld)
            (from, to) = (from * Placing.Unit, to * Placing.Unit);
        if (from.X != to.X || from.X != 0)
            Change(part, AnimatedProperty.AnchoredX, home.X + from.X, home.X + to.X, ease, start, end);
        return from.Y != to.Y || from.Y != 0 ? Change(part, AnimatedProperty.AnchoredY, home.Y + from.Y, home.Y + to.Y, ease, start, end) : this;
    }

    /// <summary>Swells and comes back.</summary>
    public Clip Pulse(Component part, float scale = 1.12f, float start = 0, float end = -1)
    {
        end = end < 0 ? seconds : end;
        return Along(part, AnimatedProperty.Scale, (start, 1), (start + (end - start) * 0.35f, scale), (end, 1));
    }

    public Clip Show(Component part, float time = 0) => Along(part, AnimatedProperty.Active, (time - 0.001f, time > 0 ? 0 : 1), (time, 1));

    public Clip Hide(Component part, float time = 0) => Along(part, AnimatedProperty.Active, (time - 0.001f, time > 0 ? 1 : 0), (time, 0));

    /// <summary>Any value through these moments.</summary>
    public Clip Along(Component part, AnimatedProperty property, params (float Time, float Value)[] points)
    {
        float unit = UnitOf(part, property);
        return Add(part, property, Curves.Through([.. points.Select(p => (p.Time, p.Value * unit))]));
    }

    /// <summary>Calls a method of a component on the animated object.</summary>
    public Clip Call(float time, Action method)
    {
        events.Add((method, new AnimationEvent { time = time, method = method.Method.Name }));
        return this;
    }

    /// <summary>The same for a method that isn't to be seen from here, or takes a text or number.</summary>
    public Clip Call(float time, string method, object? argument = null)
    {
        events.Add((null, new AnimationEvent { time = time, method = method, argument = argument }));
        return this;
    }

    /// <summary>Plays until something else is asked for.</summary>
    public Clip Loops()
    {
        IsLoop = true;
        return this;
    }

    /// <summary>Goes on with another state at its end.</summary>
    public Clip Then(string state)
    {
        Next = state;
        return this;
    }

    /// <summary>Plays for as long as a flag is on; then the first state comes back.</summary>
    public Clip While(string flag) => When(flag, ConditionMode.If, 1);

    /// <summary>Gives way to the flag of an earlier state, where both can be on.</summary>
    public Clip Unless(string flag) => When(flag, ConditionMode.IfNot, 0);

    /// <summary>Plays when a number gets this value.</summary>
    public Clip When(string number, int value) => When(number, ConditionMode.Equals, value);

    Clip When(string parameter, ConditionMode mode, float value)
    {
        conditions.Add(new AnimatorCondition { parameter = parameter, mode = mode, value = value });
        return this;
    }

    Clip Change(Component part, AnimatedProperty property, float from, float to, Ease ease, float start, float end)
    {
        float unit = UnitOf(part, property);
        return Add(part, property, Curves.Ease(ease, from * unit, to * unit, start, end < 0 ? seconds : end));
    }

    /// <summary>Scales count from the part's own.</summary>
    static float UnitOf(Component part, AnimatedProperty property) => property == AnimatedProperty.Scale ? part.Transform.LocalScale.X : 1;

    Clip Add(Component part, AnimatedProperty property, Curve curve)
    {
        tracks.Add((part, new AnimationTrack { property = property, curve = curve }));
        return this;
    }
}
