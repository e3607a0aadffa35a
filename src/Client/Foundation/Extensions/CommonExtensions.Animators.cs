namespace SlotGame;

using Pelmora.Engine;

partial class CommonExtensions
{
    /// <summary>Fires the trigger unless the animator is in the state of that name already.</summary>
    public static void SetTriggerDistinct(this Animator animator, string name)
    {
        if (!animator.IsStateName(name))
            animator.SetTrigger(name);
    }

    public static bool IsStateName(this Animator animator, string name) => animator.State == name;

    public static bool HasParameter(this Animator animator, string? name, ParameterKind kind) =>
        !string.IsNullOrEmpty(name) && animator.Has(name, kind);
}
