namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Lightning from where it stands to another place.</summary>
public abstract class Bolt : Component
{
    /// <summary>Drawn along its x axis.</summary>
    public Transform thunder;
    /// <summary>The bolt's length as it is drawn.</summary>
    public float size = 3;
    public SceneObject targetflareEffect;

    public Transform Thunder => thunder;

    public float Size => size;

    public void Play(Vector3 startPos, Vector3 endPos)
    {
        Vector2 way = new(endPos.X - startPos.X, endPos.Y - startPos.Y);
        targetflareEffect.Transform.Position = endPos;
        thunder.Euler = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        thunder.LocalScale = new Vector3(way.Length() / size / Transform.LossyScale.X, 1, 1);
    }
}
