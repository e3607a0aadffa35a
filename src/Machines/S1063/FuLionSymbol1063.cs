/*
 * Passes the machine's commands to the lion's animator as triggers, whose names must match the
 * clips built for him, and shows his sum.
 */
namespace SlotGame.Machine.S1063;

using Pelmora.Engine;

/// <summary>The lion who fills the first reel, with what he has collected.</summary>
public sealed class FuLionSymbol1063 : Component
{
    [Plays("Reel", "Hit_CollectFinal", "Hit_CollectAll", "Outro")]
    public Animator anim;
    public WorldText sumText;

    public Transform CachedTransform => Transform;

    public void Reel() => anim.SetTrigger("Reel");

    public void CollectFinal() => anim.SetTrigger("Hit_CollectFinal");

    public void CollectAll() => anim.SetTrigger("Hit_CollectAll");

    public void Outro() => anim.SetTrigger("Outro");

    /// <summary>
    /// With nothing collected yet, the sign invites instead of showing 0.
    /// </summary>
    public void ShowSum(long coins) => sumText.Content = coins > 0 ? coins.ToComma() : "COLLECT";
}
