namespace SlotGame.Machine.S1019;

using Pelmora.Engine;

/// <summary>Lets an animation hide its own object.</summary>
public sealed class AutoDeactivator1019 : Component
{
    public void Deactive() => SceneObject.SetActive(false);
}
