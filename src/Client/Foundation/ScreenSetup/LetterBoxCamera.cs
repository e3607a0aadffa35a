namespace SlotGame;

using Pelmora.Engine;

/// <summary>Makes the object's camera leave room for the bars around the picture.</summary>
public sealed class LetterBoxCamera : Component
{
    Camera camera;

    protected override void Awake()
    {
        camera = GetComponent<Camera>()!;
        ScreenSystem.Instance.AddLetterBoxCam(camera);
    }

    protected override void OnDestroy() => ScreenSystem.InstanceOrNull?.RemoveLetterBoxCam(camera);
}
