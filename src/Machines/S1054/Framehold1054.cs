/*
 * Plays the animations of one pooled frame, which goes back to the pool given by SetPool when
 * ReturnPool is called, directly or by the end of the Close animation.
 */
namespace SlotGame.Machine.S1054;

using Pelmora.Engine;

/// <summary>The frame on one cell.</summary>
public sealed class Framehold1054 : Component
{
    [Plays("Enter", "Normal", "Gold", "Mystery", "MysteryGold", "Close", Calls = [nameof(ReturnPool)])] public Animator animator;

    SceneObjectPool<Framehold1054>? pool;

    public void SetPool(SceneObjectPool<Framehold1054> pool) => this.pool = pool;

    /// <summary>
    /// The enum name is the trigger name, so a new AddType needs a trigger spelt the same way.
    /// </summary>
    public void AddEffect(AddType type) => animator.SetTrigger($"{type}");

    public void RemoveEffect() => animator.SetTrigger("Close");

    /// <summary>Also called by the end of its closing.</summary>
    public void ReturnPool()
    {
        animator.ResetAllTriggers();
        pool?.Return(this);
    }
}
