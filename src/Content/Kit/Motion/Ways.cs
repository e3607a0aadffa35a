namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Ways between an animator's states that depend on where it is, such as those of a counter.</summary>
public static class Ways
{
    /// <param name="from">Empty for any state.</param>
    /// <param name="blend">Seconds in which the one turns into the other.</param>
    public static Animator OnTrigger(this Animator animator, string trigger, string from, string to, float blend = 0) =>
        animator.AddWay(from, to, trigger, ParameterKind.Trigger, ConditionMode.If, blend);

    public static Animator OnFlag(this Animator animator, string flag, bool value, string from, string to) =>
        animator.AddWay(from, to, flag, ParameterKind.Bool, value ? ConditionMode.If : ConditionMode.IfNot);

    /// <summary>A number that code sets, and that leads to no state by itself.</summary>
    public static Animator Knowing(this Animator animator, string number)
    {
        animator.Controller!.parameters.Add(new AnimatorParameter { name = number, kind = ParameterKind.Int });
        return animator;
    }

    /// <summary>A state leaves alone what it doesn't name, so one that follows any other has to hide what those may have shown.</summary>
    public static Clip ShowOnly(this Clip clip, IEnumerable<Component> all, params Component[] shown)
    {
        foreach (Component part in all)
            clip.During(part, shown.Contains(part) ? 0 : Moments.Never);
        return clip;
    }

    static Animator AddWay(this Animator animator, string from, string to, string parameter, ParameterKind kind, ConditionMode mode, float blend = 0)
    {
        AnimatorController controller = animator.Controller!;
        if (!controller.parameters.Exists(known => known.name == parameter))
            controller.parameters.Add(new AnimatorParameter { name = parameter, kind = kind });
        controller.transitions.Add(new AnimatorTransition { from = from, to = to, duration = blend, conditions = [new() { parameter = parameter, mode = mode }] });
        return animator;
    }
}
