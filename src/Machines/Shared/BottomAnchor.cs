namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Keeps its distance from the lower edge of the picture, where a tall window shows more of the world.</summary>
public sealed class BottomAnchor : Component
{
    const float FlatHalfHeight = 3.6f;

    Camera? camera;
    float height;

    protected override void Start()
    {
        camera = CameraFollower.FindCamera();
        height = Transform.LocalPosition.Y;
    }

    protected override void LateUpdate()
    {
        if (!camera.Exists())
            return;
        float y = height - MathF.Max(0, camera.LeastHalfWidth / camera.Aspect - FlatHalfHeight);
        if (Transform.LocalPosition.Y != y)
            Transform.LocalPosition = Transform.LocalPosition with { Y = y };
    }
}
