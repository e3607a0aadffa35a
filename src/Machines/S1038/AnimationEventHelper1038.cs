namespace SlotGame.Machine.S1038;

using Pelmora.Engine;

/// <summary>Lets a clip hide an object at its end.</summary>
public sealed class AnimationEventHelper1038 : Component
{
    /// <summary>The own object unless set.</summary>
    public SceneObject? target;

    public void DeactvieTargetObject() => (target.OrNull() ?? SceneObject).SetActive(false);
}
