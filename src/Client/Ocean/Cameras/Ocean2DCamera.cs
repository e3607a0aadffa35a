namespace Keltro.Lobby;

using System.Numerics;

/// <summary>A camera that only moves towards the sea and away from it, as flat scenery needs.</summary>
public sealed class Ocean2DCamera : BaseOceanCamera
{
    public override Vector3 GetEndPosition() => Camera.Transform.Position;
}
