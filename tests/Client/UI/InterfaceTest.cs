/*
 * Builds the stage for interface tests: a camera, a canvas with scaler and hit tester, and helpers
 * that create elements and move fingers. Elements and fingers share one coordinate system with its
 * origin in the middle of the screen, so a test can press an element at the place it was given.
 * The finger helpers set the input and then run a frame, so the input is handled when they return.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A canvas of 1280 x 720 before its own camera, and a finger on the screen. A pixel is a unit.</summary>
public abstract class InterfaceTest : GameTest
{
    protected InterfaceTest()
    {
        Camera = new SceneObject("camera").AddComponent<Camera>();
        Camera.Transform.Position = new Vector3(0, 0, -100);
        SceneObject root = new("canvas", rect: true);
        Canvas = root.AddComponent<Canvas>();
        // The camera is assigned before the forced update, so the canvas is set up with it before
        // a test adds elements.
        Canvas.camera = Camera;
        root.AddComponent<CanvasScaler>();
        root.AddComponent<HitTester>();
        Canvas.ForceUpdate();
    }

    protected Camera Camera { get; }

    protected Canvas Canvas { get; }

    protected T NewUi<T>(float width, float height, float x = 0, float y = 0, Transform? parent = null) where T : Component, new() =>
        NewRect(width, height, x, y, parent, typeof(T).Name).SceneObject.AddComponent<T>();

    protected RectTransform NewRect(float width, float height, float x = 0, float y = 0, Transform? parent = null, string name = "rect")
    {
        // The cast relies on rect: true, which gives the object a RectTransform. Without a parent
        // the rect goes straight onto the canvas.
        RectTransform rect = (RectTransform)new SceneObject(name, parent ?? Canvas.Transform, rect: true).Transform;
        (rect.SizeDelta, rect.AnchoredPosition) = (new Vector2(width, height), new Vector2(x, y));
        return rect;
    }

    /// <summary>Places are pixels from the middle of the screen.</summary>
    protected void Press(float x, float y = 0, int finger = 1) => Touch(finger, true, x, y);

    protected void Release(float x, float y = 0, int finger = 1) => Touch(finger, false, x, y);

    protected void Drag(float x, float y = 0, int finger = 1)
    {
        Host.Input.MoveFinger(finger, Pixel(x, y));
        Host.Step();
    }

    protected void Tap(float x, float y = 0)
    {
        // Press and release take a frame each, so a tap lasts two frames.
        Press(x, y);
        Release(x, y);
    }

    /// <summary>
    /// Half of 1280 x 720 is added, so (-100, 50) becomes the screen pixel (540, 410).
    /// </summary>
    protected static Vector2 Pixel(float x, float y) => new(640 + x, 360 + y);

    protected static void Near(float expected, float actual, float tolerance = 0.01f) => Assert.InRange(actual, expected - tolerance, expected + tolerance);

    void Touch(int finger, bool down, float x, float y)
    {
        Host.Input.SetFinger(finger, down, Pixel(x, y));
        Host.Step();
    }
}
