namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Turns its object with the mouse.</summary>
public sealed class CameraRotation : Component
{
    const float AxisPerPixel = 0.1f;

    public float speedH = 2;
    public float speedV = 2;

    float yaw, pitch;

    protected override void Update()
    {
        // The first place that the window reports is no movement.
        if (Input.MouseDelta == Input.MousePosition)
            return;
        Vector2 axis = Input.MouseDelta * AxisPerPixel;
        yaw += speedH * axis.X;
        pitch -= speedV * axis.Y;
        Transform.Euler = new Vector3(pitch, yaw, 0);
    }
}
