namespace Pelmora.DevTools;

using Pelmora.Engine;

/// <summary>Moves its object with W, A, S and D.</summary>
public sealed class CameraMovement : Component
{
    /// <summary>In units a second.</summary>
    public float force = 2;

    protected override void Update() =>
        Transform.Position += (Transform.Forward * Axis(Key.W, Key.S) + Transform.Right * Axis(Key.D, Key.A)) * (force * Clock.Delta);

    static int Axis(Key ahead, Key back) => (Input.IsDown(ahead) ? 1 : 0) - (Input.IsDown(back) ? 1 : 0);
}
