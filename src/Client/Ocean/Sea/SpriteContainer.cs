namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Fits a piece of scenery to what a camera sees at its depth, on a screen of any shape.</summary>
public sealed class SpriteContainer : Component
{
    const float MarginUnit = 0.01f;

    static Vector2? fixedResolution;

    public Camera? camera;
    public SpriteClippingPriority clippingPriority;
    public bool isEmptySprite;
    public Vector2 emptySpriteSize;
    public bool is3dObject;
    public SpriteScaleMode scaleMode;
    public SpriteAlignHorizontalMode alignHorizontalMode;
    public float alignHorizontalMargin;
    public SpriteAlignVerticalMode alignVerticalMode;
    public float alignVerticalMargin;
    public SpriteContainer? parentContainer;

    Vector2 actualSize;
    (Vector2 Resolution, float Aspect, float Distance) fitted;

    public static bool IsFixedResolution => fixedResolution is not null;

    public Camera? Camera { get => camera; set => camera = value; }

    /// <summary>How far it lies before its camera; 0 until it is set up.</summary>
    public float Distance { get; set; }

    public SpriteRenderer? SpriteRenderer => field ??= GetComponent<SpriteRenderer>();

    Vector2 SpriteSize => isEmptySprite ? emptySpriteSize : SpriteRenderer?.Sprite is { } sprite ? sprite.Size / sprite.PixelsPerUnit : Vector2.Zero;

    Vector2 ParentScale => Transform.Parent?.LossyScale.AsVector2() ?? Vector2.One;

    public static void SetFixedResolution(int width, int height) => fixedResolution = new Vector2(width, height);

    public static void ClearFixedResolution() => fixedResolution = null;

    public void Reset()
    {
        if (Distance == 0 || !camera.Exists())
            return;
        Vector2 room = ReadClippingSize(camera);
        Scale(room);
        Measure(room);
        Align((room - actualSize) / 2);
    }

    protected override void OnEnable() => fitted = default;

    protected override void Update()
    {
        if (camera.OrNull() is not { Enabled: true })
            return;
        // In tall windows the camera gets its part of the screen only after the screen has changed.
        var target = (fixedResolution ?? Screen.Size, camera!.Aspect, Distance);
        if (target == fitted)
            return;
        fitted = target;
        parentContainer?.Update();
        Reset();
    }

    Vector2 ReadClippingSize(Camera viewer)
    {
        Vector2 shape = new(fixedResolution is { } size ? size.X / size.Y : viewer.Aspect, 1);
        SpriteContainer? frame = clippingPriority == SpriteClippingPriority.Parent ? parentContainer : null;
        if (viewer.Orthographic)
            return frame?.actualSize ?? shape * 2 * viewer.HalfHeight;
        Vector2 perDistance = shape * 2 * MathF.Tan(float.DegreesToRadians(viewer.FieldOfView) / 2);
        return frame is null ? perDistance * Distance : perDistance * (Distance - frame.Distance) + frame.actualSize;
    }

    void Scale(Vector2 room)
    {
        Vector3 scale = Transform.LocalScale;
        if (scaleMode != SpriteScaleMode.None && SpriteSize is { X: > 0, Y: > 0 } size)
        {
            Vector2 fit = room / (size * ParentScale);
            scale.X = scale.Y = scaleMode switch
            {
                SpriteScaleMode.Width => fit.X,
                SpriteScaleMode.Height => fit.Y,
                SpriteScaleMode.Shrink => MathF.Min(fit.X, fit.Y),
                _ => MathF.Max(fit.X, fit.Y),
            };
        }
        Transform.LocalScale = is3dObject ? scale with { Z = scale.X * ParentScale.X } : scale;
    }

    void Measure(Vector2 room)
    {
        actualSize = SpriteSize * Transform.LossyScale.AsVector2();
        if (scaleMode is SpriteScaleMode.Expand or SpriteScaleMode.Shrink)
            actualSize.X = MathF.Max(actualSize.X, room.X);
        if (scaleMode == SpriteScaleMode.Expand)
            actualSize.Y = MathF.Max(actualSize.Y, room.Y);
        if (alignHorizontalMode == SpriteAlignHorizontalMode.Both)
            actualSize.X -= 2 * alignHorizontalMargin * MarginUnit * ParentScale.X;
        if (alignVerticalMode == SpriteAlignVerticalMode.Both)
            actualSize.Y -= 2 * alignVerticalMargin * MarginUnit * ParentScale.Y;
    }

    /// <param name="gap">The free room on either side.</param>
    void Align(Vector2 gap)
    {
        Vector3 at = Transform.LocalPosition;
        Vector2 margin = new Vector2(alignHorizontalMargin * Transform.LossyScale.X, alignVerticalMargin * ParentScale.Y) * MarginUnit;
        Vector2 toEdge = gap - margin;
        if (alignHorizontalMode is SpriteAlignHorizontalMode.Left or SpriteAlignHorizontalMode.Right)
            at.X = alignHorizontalMode == SpriteAlignHorizontalMode.Right ? toEdge.X : -toEdge.X;
        if (alignVerticalMode is SpriteAlignVerticalMode.Top or SpriteAlignVerticalMode.Bottom)
            at.Y = alignVerticalMode == SpriteAlignVerticalMode.Top ? toEdge.Y : -toEdge.Y;
        if (parentContainer is not null && Transform.Parent is { } parent)
        {
            Vector3 origin = clippingPriority == SpriteClippingPriority.Camera ? parent.Position : Vector3.Zero;
            if (alignHorizontalMode != SpriteAlignHorizontalMode.None)
                at.X = (at.X - origin.X) / ParentScale.X;
            if (alignVerticalMode != SpriteAlignVerticalMode.None)
                at.Y = (at.Y - origin.Y) / ParentScale.Y;
        }
        Transform.LocalPosition = at;
    }
}
