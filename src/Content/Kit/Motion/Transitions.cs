namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>For animators whose flags and numbers lead from one state only, where <see cref="Clip.While"/> would lead from all.</summary>
public static class Transitions
{
    extension(Animator animator)
    {
        public Animator Leads(string from, string to, string flag, bool isOn) =>
            Join(animator, from, to, new() { name = flag, kind = ParameterKind.Bool }, new() { parameter = flag, mode = isOn ? ConditionMode.If : ConditionMode.IfNot });

        /// <param name="initial">What the number is until code sets it.</param>
        public Animator Leads(string from, string to, string number, int value, int initial = 0) =>
            Join(animator, from, to, new() { name = number, kind = ParameterKind.Int, initial = initial }, new() { parameter = number, mode = ConditionMode.Equals, value = value });
    }

    static Animator Join(Animator animator, string from, string to, AnimatorParameter parameter, AnimatorCondition condition)
    {
        AnimatorController controller = animator.Controller!;
        if (!controller.parameters.Exists(known => known.name == parameter.name))
            controller.parameters.Add(parameter);
        controller.transitions.Add(new AnimatorTransition { from = from, to = to, conditions = [condition] });
        return animator;
    }
}
