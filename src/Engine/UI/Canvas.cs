namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// A plane of user interface in the world, in front of its camera and as large as its view. Inside a canvas, a nested one
/// only sets its own place in the drawing order.
/// </summary>
[NeedsRectTransform, Tracked]
public sealed class Canvas : Component
{
    /// <summary>The camera that the canvas fills; none leaves its size and place alone.</summary>
    public Camera? camera;
    public float planeDistance = 100;
    public string sortingLayer = "Default";
    public int sortingOrder;

    /// <summary>For a nested canvas: whether it has a place of its own in the drawing order.</summary>
    public bool overrideSorting;

    (CanvasFit Fit, int TransformVersion) applied;

    public bool IsRoot => Transform.Parent?.SceneObject.GetComponentInParent<Canvas>() is null;

    public Canvas RootCanvas => Transform.Parent?.SceneObject.GetComponentInParent<Canvas>()?.RootCanvas ?? this;

    /// <summary>Pixels on the screen for each unit of the interface.</summary>
    public float ScaleFactor { get; internal set; } = 1;

    /// <summary>Units of the interface that one unit of a sprite's own size takes.</summary>
    internal float ReferencePixelsPerUnit { get; private set; } = 100;

    /// <summary>The camera that shows it: its own one, or the topmost that sees its layer.</summary>
    internal Camera? ViewCamera => camera is null ? Camera.TopmostFor(SceneObject) : camera.OrNull();

    /// <summary>Fits every canvas to its camera and places what layouts arrange, now instead of at the end of the frame.</summary>
    public static void ForceUpdate() => LayoutSystem.Update();

    /// <summary>
    /// Whether this camera draws the canvas: its own one, or without one each that sees its layer. The layers of what lies
    /// inside don't matter.
    /// </summary>
    internal bool IsSeenBy(Camera candidate)
    {
        Canvas root = RootCanvas;
        return (root.camera is null || root.camera == candidate) && (candidate.Mask & 1 << root.SceneObject.Layer) != 0;
    }

    protected internal override void Awake() => Fit();

    protected internal override void OnEnable() => Fit();

    /// <summary>Covers the view of the camera. Costs next to nothing while neither has changed.</summary>
    internal void Fit()
    {
        if (!camera.Exists() || !IsRoot)
            return;
        CanvasFit fit = CanvasFit.For(camera, planeDistance, SceneObject.GetComponent<CanvasScaler>());
        if (applied.Fit == fit && applied.TransformVersion == Transform.Version)
            return;
        RectTransform rect = RectTransform;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f);
        rect.SizeDelta = fit.Size;
        rect.Rotation = fit.Rotation;
        Vector3 outer = rect.Parent?.LossyScale ?? Vector3.One;
        rect.LocalScale = new Vector3(Share(outer.X), Share(outer.Y), Share(outer.Z));
        rect.Position = fit.Position;
        ScaleFactor = fit.ScaleFactor;
        ReferencePixelsPerUnit = fit.PixelsPerUnit;
        applied = (fit, Transform.Version);

        float Share(float scale) => scale == 0 ? fit.Scale : fit.Scale / scale;
    }
}

/// <summary>Where a canvas has to lie, and how large, to cover what its camera sees.</summary>
readonly record struct CanvasFit(Vector2 Size, float ScaleFactor, float Scale, Vector3 Position, Quaternion Rotation, float PixelsPerUnit)
{
    public static CanvasFit For(Camera camera, float distance, CanvasScaler? scaler)
    {
        Vector2 pixels = (camera.Target is { } target ? new Vector2(target.Width, target.Height) : Screen.Size) * camera.Viewport.Size;
        pixels = Vector2.Max(pixels, Vector2.One);
        float factor = scaler is { Enabled: true } ? scaler.FactorFor(pixels) : 1;
        Vector2 size = new Vector2(pixels.Y * camera.Aspect, pixels.Y) / factor;
        float halfHeight = camera.Orthographic ? camera.HalfHeight : distance * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        Quaternion rotation = camera.Transform.Rotation;
        return new CanvasFit(size, factor, halfHeight * 2 / size.Y, camera.Transform.Position + Vector3.Transform(new Vector3(0, 0, distance), rotation),
            rotation, scaler is { Enabled: true } ? scaler.referencePixelsPerUnit : 100);
    }
}

/// <summary>Opacity and touchability of everything below its object; nested groups multiply.</summary>
[NeedsRectTransform, Tracked]
public sealed class CanvasGroup : Component
{
    public float alpha = 1;
    public bool interactable = true;
    public bool blocksTouches = true;
    public bool ignoreParentGroups;
}

/// <summary>Lets the graphics of a canvas be hit by pointers; switched off, the canvas is as if made of air.</summary>
public sealed class HitTester : Component
{
    public bool ignoreReversed = true;
}
