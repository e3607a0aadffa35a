namespace Pelmora.Engine;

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

    public bool IsRoot => Transform.Parent?.SceneObject.GetComponentInParent<Canvas>() is null;

    public Canvas RootCanvas => Transform.Parent?.SceneObject.GetComponentInParent<Canvas>()?.RootCanvas ?? this;

    /// <summary>Pixels on the screen for each unit of the interface.</summary>
    public float ScaleFactor { get; internal set; } = 1;
}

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
    public System.Numerics.Vector2 referenceSize = new(1280, 720);
    public CanvasMatchMode matchMode;
    public float matchWidthOrHeight = 1;
    public float scaleFactor = 1;
    public float referencePixelsPerUnit = 100;
}

/// <summary>Opacity and touchability of everything below its object; nested groups multiply.</summary>
[NeedsRectTransform]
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
