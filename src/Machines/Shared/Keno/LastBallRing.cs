namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Shows which number a special ball has named, until the board is cleared or the number is marked anew.</summary>
public sealed class LastBallRing : Component
{
    KenoBlock? block;

    public void PutOn(KenoBlock named)
    {
        Leave();
        block = named;
        block.OnStateChange.Add(OnStateChange);
        Transform.Position = block.Transform.Position;
        SceneObject.SetActive(true);
    }

    void OnStateChange(KenoBlockVisualType look)
    {
        if (look is KenoBlockVisualType.Idle or KenoBlockVisualType.UserPick)
            Leave();
    }

    void Leave()
    {
        block?.OnStateChange.Remove(OnStateChange);
        block = null;
        SceneObject.SetActive(false);
    }
}
