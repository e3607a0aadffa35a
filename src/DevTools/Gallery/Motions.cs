namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Swings about the place where its object was put.</summary>
sealed class Sway : Component
{
    public Vector3 way = new(0, 0.1f, 0);
    public float seconds = 3;
    public float phase;

    /// <summary>Degrees to both sides.</summary>
    public float turn;
    Vector3 home;

    protected override void Awake() => home = Transform.LocalPosition;

    protected override void Update()
    {
        float wave = MathF.Sin((Clock.Now / seconds + phase) * MathF.Tau);
        Transform.LocalPosition = home + way * wave;
        if (turn != 0)
            Transform.LocalEuler = new Vector3(0, 0, turn * wave);
    }
}

/// <summary>Keeps the gallery's proportions on every screen, with bars beside or above it.</summary>
sealed class KeepShape : Component
{
    const float Shape = 16 / 9f;

    /// <summary>The part of the whole picture that the camera fills.</summary>
    public Rect area = new(0, 0, 1, 1);

    protected override void Update()
    {
        float aspect = Screen.Aspect;
        Vector2 size = aspect > Shape ? new Vector2(Shape / aspect, 1) : new Vector2(1, aspect / Shape);
        GetComponent<Camera>()!.Viewport = new Rect((Vector2.One - size) / 2 + area.Min * size, area.Size * size);
    }
}

/// <summary>Turns steadily, in degrees a second.</summary>
sealed class Spin : Component
{
    public Vector3 speed = new(0, 0, 45);

    protected override void Update() => Transform.Rotate(speed * Clock.Delta);
}

/// <summary>Runs downwards and comes back at the top, like the symbols of a reel.</summary>
sealed class Roll : Component
{
    public float height = 3;
    public float speed = 1;

    protected override void Update()
    {
        Vector3 place = Transform.LocalPosition;
        place.Y -= speed * Clock.Delta;
        if (place.Y < -height / 2)
            place.Y += height;
        Transform.LocalPosition = place;
    }
}

/// <summary>Takes a value of the renderer's material back and forth.</summary>
sealed class ValueSway : Component
{
    public string value = "";
    public float from;
    public float to = 1;
    public float seconds = 4;
    readonly MaterialOverrides own = new();

    protected override void Update()
    {
        own.SetFloat(value, from + (to - from) * (0.5f - 0.5f * MathF.Cos(Clock.Now / seconds * MathF.Tau)));
        GetComponent<Renderer>()!.SetOverrides(own);
    }
}

/// <summary>Shows in a user interface what a camera of its own sees.</summary>
sealed class CameraWindow : Component
{
    public Camera camera;
    public int side = 220;

    protected override void Awake()
    {
        camera.Target = new RenderTexture(side, side);
        GetComponent<TextureImage>()!.SetTexture(camera.Target);
    }
}
