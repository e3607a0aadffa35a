namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Stays in view while the camera looks up or down: for the scenery, and for what lies over the screen.</summary>
public sealed class CameraFollower : Component
{
    Camera? followed;

    /// <summary>The scene's camera, which shows the machine. A template can't refer to it.</summary>
    public static Camera? FindCamera() => SceneObject.Find("Main Camera")?.GetComponent<Camera>();

    protected override void Start() => followed = FindCamera();

    protected override void LateUpdate()
    {
        if (followed.Exists())
            Transform.Position = Transform.Position with { Y = followed.Transform.Position.Y };
    }
}
