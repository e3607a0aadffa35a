namespace SlotGame.Machine.S1011;

using System.Numerics;
using Pelmora.Engine;

/// <summary>One bolt from Santa to a toy.</summary>
public sealed class WildEffect1011 : Bolt
{
    public void Play(Transform parent, Vector3 startPos, Vector3 endPos)
    {
        Transform.SetParent(parent, false);
        Transform.Position = startPos;
        Play(startPos, endPos);
    }
}
