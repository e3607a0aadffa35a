namespace Pelmora.Engine;

using System.Numerics;

public enum CanvasScaleMode
{
    ConstantPixelSize,
    ScaleWithScreen,
}

public enum CanvasMatchMode
{
    /// <summary>Between matching the width (0) and the height (1).</summary>
    WidthOrHeight,

    /// <summary>The reference always fits whole; the rest of the screen adds to it.</summary>
    Expand,

    /// <summary>The reference covers the screen; what doesn't fit is outside.</summary>
    Shrink,
}

/// <summary>Sets how large a canvas is in its own units, so that one layout fits every screen.</summary>
public sealed class CanvasScaler : Component
{
    public CanvasScaleMode scaleMode = CanvasScaleMode.ScaleWithScreen;
    public Vector2 referenceSize = new(1280, 720);
    public CanvasMatchMode matchMode;
    public float matchWidthOrHeight = 1;
    public float scaleFactor = 1;
    public float referencePixelsPerUnit = 100;

    protected internal override void OnEnable() => SceneObject.GetComponent<Canvas>()?.Fit();

    /// <summary>Pixels for each unit on a surface of this size; never 0.</summary>
    internal float FactorFor(Vector2 pixels)
    {
        if (scaleMode == CanvasScaleMode.ConstantPixelSize)
            return Sound(scaleFactor);
        float width = pixels.X / referenceSize.X, height = pixels.Y / referenceSize.Y;
        return Sound(matchMode switch
        {
            CanvasMatchMode.Expand => MathF.Min(width, height),
            CanvasMatchMode.Shrink => MathF.Max(width, height),
            _ => MathF.Pow(width, 1 - matchWidthOrHeight) * MathF.Pow(height, matchWidthOrHeight),
        });
    }

    static float Sound(float factor) => float.IsFinite(factor) && factor > 0 ? factor : 1;
}
