/*
 * Gives a service its own orthographic camera and a canvas seen through it. Getting the instance
 * only makes the component, so Initialize has to come next: until then there is no camera, canvas
 * or hit tester, and Interactable can't be used. Initialize goes through OnInitialize, which makes
 * the root first and then the camera and canvas, because the canvas sits on the root and refers to
 * the camera.
 */
namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A service with a drawing layer of its own: one camera and one canvas, built by the first <see cref="Initialize"/>.</summary>
public abstract class CanvasSingleton<T> : SceneSingleton<T> where T : CanvasSingleton<T>, new()
{
    const float CameraDistance = 100;

    protected RectTransform root;
    protected HitTester graphicRaycaster;
    bool isInit;

    public Camera Camera { get; set; }

    public Canvas Canvas { get; set; }

    public string DefaultLayer { get; set; } = "";

    /// <summary>Whether the layer takes touches. Other layers are not affected.</summary>
    public bool Interactable
    {
        get => graphicRaycaster.Enabled;
        set => graphicRaycaster.Enabled = value;
    }

    public virtual void Initialize(string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit, int depth)
    {
        if (isInit)
            return;
        // Set before the work begins, so a call made during OnInitialize returns at once.
        isInit = true;
        OnInitialize(popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit, depth);
    }

    protected virtual void OnInitialize(string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit, int depth)
    {
        DefaultLayer = popupLayerName;
        SetupRoot();
        SetupRenderes(popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit, depth);
    }

    protected virtual void SetupRoot() => root = (RectTransform)new SceneObject("Root", Transform, rect: true).Transform;

    protected virtual void SetupRenderes(string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit, int depth)
    {
        Camera = new SceneObject("Camera", Transform).AddComponent<Camera>();
        Camera.Transform.LocalPosition = new Vector3(0, 0, -CameraDistance);
        (Camera.Orthographic, Camera.FollowsScene) = (true, true);
        Camera.Mask = Layers.Mask(popupLayerName);
        Camera.Clear = CameraClear.Nothing;
        Camera.Depth = depth;
        // Half the visible height in world units. At 100 pixels per unit, a height of 1080 gives
        // 5.4; by width, 1920 gives 9.6, which an aspect of 2 turns into 4.8. Expand takes the
        // height branch too.
        Camera.HalfHeight = match == ScreenMatchMode.Width
            ? 0.5f * resolutionWidth / pixelsPerUnit / Camera.Aspect
            : 0.5f * resolutionHeight / pixelsPerUnit;
        Canvas = CreateCanvas(root.SceneObject, popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit);
    }

    /// <summary>
    /// Needs Camera to be set. Each call replaces graphicRaycaster, so Interactable acts on the
    /// canvas made last.
    /// </summary>
    protected Canvas CreateCanvas(SceneObject target, string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit)
    {
        Canvas canvas = target.AddComponent<Canvas>();
        canvas.camera = Camera;
        canvas.planeDistance = CameraDistance;
        canvas.sortingLayer = popupLayerName;
        graphicRaycaster = target.AddComponent<HitTester>();
        // The camera's mask holds only this layer, so the object must be on it to be drawn.
        target.Layer = Layers.IndexOf(popupLayerName);

        CanvasScaler scaler = target.AddComponent<CanvasScaler>();
        scaler.scaleMode = CanvasScaleMode.ScaleWithScreen;
        scaler.matchMode = match == ScreenMatchMode.Expand ? CanvasMatchMode.Expand : CanvasMatchMode.WidthOrHeight;
        scaler.matchWidthOrHeight = match == ScreenMatchMode.Width ? 0 : 1;
        scaler.referenceSize = new Vector2(resolutionWidth, resolutionHeight);
        scaler.referencePixelsPerUnit = pixelsPerUnit;
        return canvas;
    }
}
