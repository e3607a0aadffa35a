namespace SlotGame.Machine.S1028;

using Pelmora.Engine;

/// <summary>Lets a clip hide an object: its own, unless another is named.</summary>
public sealed class AnimationEventHelper1028 : Component
{
    [Authored(Optional = true)] public SceneObject? target;

    public void AnimataionEventTargetDeactive() => (target ?? SceneObject).SetActive(false);
}
