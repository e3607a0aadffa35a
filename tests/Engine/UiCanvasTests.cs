/*
 * Checks how a canvas gets its size and scale from the screen, and where it is placed in the world
 * before its camera. The tests change the inherited Scaler, Camera or Host and then call
 * Canvas.ForceUpdate or Host.Step, so that the canvas takes up the change before it is read. The
 * expected numbers rest on a reference of 1280 by 720 units and on a canvas plane 100 before the
 * camera.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class UiCanvasTests : UiTest
{
    /// <summary>
    /// Screen width over 1280 and height over 720 give two factors. Expand takes the smaller,
    /// Shrink the larger, and a match goes from the width's factor at 0 to the height's at 1. At
    /// 2560 by 720 the factors are 2 and 1, and a match of 0.5 gives 2^0.5 = 1.41421, not the mean
    /// 1.5. The size is the screen over the factor: 2560 / 1.41421 = 1810.19.
    /// </summary>
    public static TheoryData<int, int, CanvasMatchMode, float, float, float, float> Screens => new()
    {
        // screen, mode, match: factor and size
        { 1280, 720, CanvasMatchMode.WidthOrHeight, 1, 1, 1280, 720 },
        { 2560, 1440, CanvasMatchMode.WidthOrHeight, 1, 2, 1280, 720 },
        { 2400, 1080, CanvasMatchMode.WidthOrHeight, 1, 1.5f, 1600, 720 },
        { 2400, 1080, CanvasMatchMode.WidthOrHeight, 0, 1.875f, 1280, 576 },
        { 2560, 720, CanvasMatchMode.WidthOrHeight, 0.5f, 1.41421f, 1810.19f, 509.117f },
        { 1024, 768, CanvasMatchMode.Expand, 0, 0.8f, 1280, 960 },
        { 1024, 768, CanvasMatchMode.Shrink, 0, 1.06667f, 960, 720 },
        { 2400, 1080, CanvasMatchMode.Expand, 0, 1.5f, 1600, 720 },
        { 720, 1280, CanvasMatchMode.Expand, 0, 0.5625f, 1280, 2275.556f },
        { 720, 1280, CanvasMatchMode.WidthOrHeight, 1, 1.77778f, 405, 720 },
    };

    [Theory]
    [MemberData(nameof(Screens))]
    public void A_canvas_covers_the_view_at_its_scale(int width, int height, CanvasMatchMode mode, float match, float factor, float unitsWide, float unitsHigh)
    {
        Scaler.matchMode = mode;
        Scaler.matchWidthOrHeight = match;
        Host.SetScreenSize(width, height);
        Canvas.ForceUpdate();
        Near(factor, Canvas.ScaleFactor);
        Near(new Vector2(unitsWide, unitsHigh), Canvas.RectTransform.Size);
        Span<Vector3> corners = stackalloc Vector3[4];
        Canvas.RectTransform.GetWorldCorners(corners);
        // Corner 0 is the lower left and corner 2 the upper right, so together they pin the canvas
        // to the whole screen. Z is cleared because only the place on the screen counts.
        Near(Vector3.Zero, Camera.WorldToScreen(corners[0]) with { Z = 0 });
        Near(new Vector3(width, height, 0), Camera.WorldToScreen(corners[2]) with { Z = 0 });
    }

    [Fact]
    public void A_canvas_lies_in_the_world_before_its_camera()
    {
        Camera.Transform.Position = new Vector3(0, 0, -100);
        Canvas.ForceUpdate();
        Near(Vector3.Zero, Canvas.Transform.Position);
        Near(new Vector3(0.01f), Canvas.Transform.LossyScale);
        // An empty rect anchored to the upper right corner shows where that corner lies: half of
        // 1280 by 720 units at 0.01 each is 6.4 by 3.6.
        RectTransform corner = NewRect("corner", 0, 0);
        corner.AnchorMin = corner.AnchorMax = Vector2.One;
        Near(new Vector3(6.4f, 3.6f, 0), corner.Position);
    }

    [Fact]
    public void A_canvas_follows_its_camera_and_the_part_of_the_screen_that_is_drawn_to()
    {
        Camera.Transform.Position = new Vector3(3, 1, -5);
        Camera.Viewport = new Rect(0.25f, 0, 0.5f, 1);
        Host.Step();
        Near(new Vector3(3, 1, 95), Canvas.Transform.Position);
        // Half of the screen's width is drawn to, so the canvas has 640 by 720 units, while it
        // stays centred before the camera at z = -5 + 100.
        Near(new Vector2(640, 720), Canvas.RectTransform.Size);
        Camera.Orthographic = false;
        Camera.FieldOfView = 90;
        Host.Step();
        // At 90 degrees the view is 2 * 100 * tan(45) = 200 high on the canvas plane. Size times
        // scale is compared, as only their product must fill the view.
        Near(200, Canvas.RectTransform.Size.Y * Canvas.Transform.LossyScale.Y);
    }

    [Fact]
    public void Under_a_moved_and_scaled_parent_a_canvas_still_fits()
    {
        SceneObject parent = new("parent", null, true);
        parent.Transform.Position = new Vector3(50, 20, 3);
        parent.Transform.LocalScale = new Vector3(4);
        Canvas.Transform.SetParent(parent.Transform, false);
        Host.Step();
        // Place and scale are those in the world, so the canvas has to undo its parent: under a
        // scale of 4 its local scale must come out as 0.0025.
        Near(new Vector3(0, 0, 100), Canvas.Transform.Position);
        Near(new Vector3(0.01f), Canvas.Transform.LossyScale);
    }

    [Fact]
    public void The_size_is_right_when_the_first_callbacks_run()
    {
        Host.SetScreenSize(1600, 720);
        SceneObject cameraObject = new("camera");
        SceneObject root = new("canvas");
        // The root is inactive while the tree is built, so the child's Awake waits for
        // SetActive(true), when camera and scaler are in place.
        root.SetActive(false);
        root.AddComponent<Canvas>().camera = cameraObject.AddComponent<Camera>();
        root.AddComponent<CanvasScaler>();
        SceneObject child = new("child", root.Transform, true);
        ((RectTransform)child.Transform).Stretch();
        Observer observer = child.AddComponent<Observer>();
        root.SetActive(true);
        Near(new Vector2(1600, 720), observer.sizeAtAwake);
        // The screen changes between Awake and the step that runs Start, so Start must find the
        // new size and not the one from Awake.
        Host.SetScreenSize(1280, 720);
        Host.Step();
        Near(new Vector2(1280, 720), observer.sizeAtStart);
    }

    [Fact]
    public void Constant_pixel_size_ignores_the_screen()
    {
        Scaler.scaleMode = CanvasScaleMode.ConstantPixelSize;
        Scaler.scaleFactor = 2;
        Canvas.ForceUpdate();
        Near(new Vector2(640, 360), Canvas.RectTransform.Size);
        // A factor of 0 cannot divide the screen; the expected size is that of a factor of 1.
        Scaler.scaleFactor = 0;
        Canvas.ForceUpdate();
        Near(new Vector2(1280, 720), Canvas.RectTransform.Size);
    }

    /// <summary>
    /// Keeps its own size as it was inside the callbacks. The test stretches it over the canvas, so
    /// that size is the canvas size at that moment.
    /// </summary>
    public sealed class Observer : Component
    {
        [NotAuthored] public Vector2 sizeAtAwake;
        [NotAuthored] public Vector2 sizeAtStart;

        protected override void Awake() => sizeAtAwake = RectTransform.Size;

        protected override void Start() => sizeAtStart = RectTransform.Size;
    }
}
