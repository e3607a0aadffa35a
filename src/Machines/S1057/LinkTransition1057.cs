namespace SlotGame.Machine.S1057;

/// <summary>A transition that is only there while it plays.</summary>
public sealed class LinkTransition1057 : FreeTransition1057
{
    public void Close() => SceneObject.SetActive(false);
}
