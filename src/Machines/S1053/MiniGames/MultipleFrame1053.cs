namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

/// <summary>Marks a reel of the purple game whose coin pays several times.</summary>
public sealed class MultipleFrame1053 : Component
{
    [Plays("Result")]
    public Animator animator;

    /// <summary>From twice upwards.</summary>
    public SceneObject[] frames = [];

    public void ActiveFrame(int multiple) => frames.ShowOnly(multiple - 2);

    public void Hit() => animator.Fire("Result");
}
