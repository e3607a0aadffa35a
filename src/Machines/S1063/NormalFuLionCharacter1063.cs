namespace SlotGame.Machine.S1063;

using Pelmora.Engine;

/// <summary>The lion beside the reels, who jumps onto them to nudge.</summary>
public sealed class NormalFuLionCharacter1063 : Component
{
    [Plays("JumpDown", "JumpReturn", "Reset")]
    public Animator anim;

    public void JumpDown() => anim.SetTrigger("JumpDown");

    public void JumpUp() => anim.SetTrigger("JumpReturn");
}
