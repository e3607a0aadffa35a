/*
 * Drives the pointer system with simulated fingers and a mouse and checks which objects lie under
 * a pixel, front one first, and which events reach their components in what order. Listener and
 * Dragger write what they receive to the shared Story, and TakeStory hands that text to the
 * assertions and empties it. Input set on Host.Input takes effect in the next Host.Step, so a test
 * sets input, steps and then reads the story. The numbers rest on a screen whose centre is pixel
 * (640, 360), with y growing upwards.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class PointerTests : UiTest
{
    /// <summary>Writes down every event by the object's name.</summary>
    public class Listener : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerEnter(PointerEvent e) => Story.Add($"{Name}:enter");
        public void OnPointerExit(PointerEvent e) => Story.Add($"{Name}:exit");
        public virtual void OnPointerDown(PointerEvent e) => Story.Add($"{Name}:down");
        public void OnPointerUp(PointerEvent e) => Story.Add($"{Name}:up");
        public void OnPointerClick(PointerEvent e) => Story.Add($"{Name}:click");
    }

    public sealed class Dragger : Component, IDragBegin, IDrag, IDragEnd
    {
        /// <summary>
        /// Runs after the story line is written, so a test can change the event in the middle of a
        /// drag.
        /// </summary>
        [NotAuthored] public Action<PointerEvent>? onDrag;

        public void OnDragBegin(PointerEvent e) => Story.Add($"{Name}:begin");
        public void OnDrag(PointerEvent e)
        {
            Story.Add($"{Name}:drag({e.Delta.X},{e.Delta.Y})");
            onDrag?.Invoke(e);
        }
        public void OnDragEnd(PointerEvent e) => Story.Add($"{Name}:end");
    }

    /// <summary>
    /// Without a parent the offsets count from the middle of the screen: an image 200 wide with x =
    /// 90 covers pixels 630 to 830.
    /// </summary>
    Image NewImage(string name, float width, float height, Transform? parent = null, float x = 0, float y = 0)
    {
        Image image = New<Image>(width, height, parent, x, y);
        image.Name = name;
        return image;
    }

    string HitsAt(float x, float y)
    {
        List<PointerHit> hits = [];
        Pointers.HitsAt(new Vector2(x, y), hits);
        return string.Join(' ', hits.Select(h => h.Object.Name));
    }

    /// <summary>
    /// Steps one frame itself, so the events are in the story on return. Changes meant for the same
    /// frame have to go to Host.Input directly.
    /// </summary>
    void Touch(int finger, bool down, float x, float y)
    {
        Host.Input.SetFinger(finger, down, new Vector2(x, y));
        Host.Step();
    }

    void MoveTo(int finger, float x, float y)
    {
        Host.Input.MoveFinger(finger, new Vector2(x, y));
        Host.Step();
    }

    [Fact]
    public void Later_ones_in_the_hierarchy_are_hit_first()
    {
        // back covers x 540 to 740 and y 260 to 460, inner x 615 to 665 and front x 630 to 830, so
        // (650, 360) lies in all three and (545, 470) just above back.
        Image back = NewImage("back", 200, 200);
        NewImage("inner", 50, 50, back.Transform);
        NewImage("front", 200, 200, null, 90);
        Assert.Equal("front inner back", HitsAt(650, 360));
        Assert.Equal("back", HitsAt(545, 455));
        Assert.Equal("", HitsAt(545, 470));
        back.Transform.SetAsLastSibling();
        Assert.Equal("inner back front", HitsAt(650, 360));
        // Takes out back alone and leaves its child a target, whereas deactivating the object
        // below removes both.
        back.HitTarget = false;
        Assert.Equal("inner front", HitsAt(650, 360));
        back.SceneObject.SetActive(false);
        Assert.Equal("front", HitsAt(650, 360));
    }

    /// <summary>
    /// Camera depth decides first, and sortingOrder only between canvases of the same camera: an
    /// order of 5 lifts low over ui but not over top.
    /// </summary>
    [Fact]
    public void Canvases_are_hit_by_camera_depth_then_sorting()
    {
        NewImage("low", 100, 100);
        Canvas same = NewCanvas("same", Camera, "ui"), above = NewCanvas("above", new SceneObject("camera").AddComponent<Camera>(), "top");
        Assert.Equal("top ui low", Ordered());
        Canvas.sortingOrder = 5;
        Assert.Equal("top low ui", Ordered());
        above.camera!.Depth = -1;
        Assert.Equal("low ui top", Ordered());
        same.GetComponent<HitTester>()!.Enabled = false;
        Assert.Equal("low top", Ordered());
        // A viewport 0.4 wide ends at pixel 512 of 1280, left of the tested 640.
        above.camera.Viewport = new Rect(0, 0, 0.4f, 1);
        Assert.Equal("low", Ordered());
        above.camera.Viewport = new Rect(0, 0, 1, 1);
        // A mask of 1 has bit 0 and not bit 7, so the camera does not see layer 7, and what it
        // does not see is not hit.
        above.SceneObject.Layer = 7;
        above.camera.Mask = 1;
        Assert.Equal("low", Ordered());

        string Ordered()
        {
            // No frame passes between the changes and the query, so the canvases are brought up to
            // date by hand.
            Canvas.ForceUpdate();
            return HitsAt(640, 360);
        }

        Canvas NewCanvas(string name, Camera camera, string image)
        {
            SceneObject root = new(name);
            Canvas canvas = root.AddComponent<Canvas>();
            canvas.camera = camera;
            root.AddComponent<HitTester>();
            NewImage(image, 100, 100, root.Transform);
            return canvas;
        }
    }

    [Fact]
    public void A_nested_canvas_can_lie_over_what_comes_later()
    {
        RectTransform nested = NewRect("nested", 10, 10);
        Canvas canvas = nested.SceneObject.AddComponent<Canvas>();
        NewImage("inside", 100, 100, nested);
        NewImage("later", 100, 100);
        Assert.Equal("later inside", HitsAt(640, 360));
        // Until this is set, the nested canvas keeps its place in the hierarchy, below what comes
        // later.
        canvas.overrideSorting = true;
        canvas.sortingOrder = 1;
        Assert.Equal("inside later", HitsAt(640, 360));
    }

    [Fact]
    public void Clips_masks_and_groups_keep_pointers_away()
    {
        // The window covers x 590 to 690 and its image x 440 to 840, so (700, 360) is on the image
        // but outside the window.
        RectTransform window = NewRect("window", 100, 100);
        ClipRect clip = window.SceneObject.AddComponent<ClipRect>();
        Image image = NewImage("image", 400, 400, window);
        Assert.Equal("image", HitsAt(680, 360));
        Assert.Equal("", HitsAt(700, 360));
        // The third number moves the right edge in from 690 to 660, which leaves pixel 680
        // outside.
        clip.padding = new Vector4(0, 0, 30, 0);
        Assert.Equal("", HitsAt(680, 360));
        clip.Enabled = false;
        Assert.Equal("image", HitsAt(700, 360));
        window.SceneObject.AddComponent<ShapeMask>();
        Assert.Equal("", HitsAt(700, 360));
        CanvasGroup outer = window.SceneObject.AddComponent<CanvasGroup>();
        outer.blocksTouches = false;
        Assert.Equal("", HitsAt(640, 360));
        // The image's own group cuts it off from the outer one, whose blocksTouches would
        // otherwise still apply.
        image.SceneObject.AddComponent<CanvasGroup>().ignoreParentGroups = true;
        Assert.Equal("image", HitsAt(640, 360));
    }

    [Fact]
    public void Turned_and_scaled_rectangles_are_hit_where_they_are_seen()
    {
        Image image = NewImage("bar", 200, 20);
        image.Transform.LocalEuler = new Vector3(0, 0, 90);
        Assert.Equal("", HitsAt(700, 360));
        Assert.Equal("bar", HitsAt(640, 450));
        // Half a turn about y shows the back, which is not hit even at its centre. A mirroring
        // scale, as below, does not count as the back: at twice the width the bar reaches x 440 to
        // 840.
        image.Transform.LocalEuler = new Vector3(0, 180, 0);
        Assert.Equal("", HitsAt(640, 360));
        image.Transform.LocalEuler = Vector3.Zero;
        image.Transform.LocalScale = new Vector3(-2, 1, 1);
        Assert.Equal("bar", HitsAt(835, 360));
    }

    /// <summary>
    /// One world unit is 100 pixels here, so the area at (1, 1) lies at pixel (740, 460). The
    /// circle reaches 50 pixels, edge included, and (40, 40) is 56.6 away. The box reaches 50 by 20
    /// pixels to each side. The triangle ends where x + y is 100, so (60, 60) is outside.
    /// </summary>
    [Theory]
    [InlineData(TapShape.Circle, 50, 0, true)]
    [InlineData(TapShape.Circle, 40, 40, false)]
    [InlineData(TapShape.Box, 49, 19, true)]
    [InlineData(TapShape.Box, 0, 21, false)]
    [InlineData(TapShape.Polygon, 5, 5, true)]
    [InlineData(TapShape.Polygon, 60, 60, false)]
    public void Objects_of_the_world_are_hit_in_their_shape(TapShape shape, float x, float y, bool isHit)
    {
        TapArea area = new SceneObject("fish").AddComponent<TapArea>();
        (area.shape, area.size, area.radius, area.points) = (shape, new Vector2(1, 0.4f), 0.5f, [Vector2.Zero, Vector2.UnitX, Vector2.UnitY]);
        area.Transform.Position = new Vector3(1, 1, 150);
        Assert.Equal(isHit ? "fish" : "", HitsAt(740 + x, 460 + y));
        NewImage("cover", 1280, 720);
        Assert.Equal(isHit ? "cover fish" : "cover", HitsAt(740 + x, 460 + y));
    }

    [Fact]
    public void A_tap_is_a_press_a_release_and_a_click()
    {
        Image button = NewImage("button", 100, 100);
        button.SceneObject.AddComponent<Listener>();
        // The label lies in front but has no listener, so the events have to climb to its parent.
        NewImage("label", 50, 50, button.Transform);
        Touch(1, true, 640, 360);
        Assert.Equal("button:enter button:down", TakeStory());
        Assert.True(Pointers.IsOverInterface(1));
        Assert.False(Pointers.IsOverInterface(0));
        // A lifted finger is over nothing any more, hence the exit after the click.
        Touch(1, false, 640, 360);
        Assert.Equal("button:up button:click button:exit", TakeStory());
    }

    [Fact]
    public void A_release_elsewhere_is_no_click()
    {
        NewImage("button", 100, 100).SceneObject.AddComponent<Listener>();
        Touch(1, true, 640, 360);
        // The exit comes with the move, but the up still goes to the object that was pressed.
        MoveTo(1, 900, 360);
        Assert.Equal("button:enter button:down button:exit", TakeStory());
        Touch(1, false, 900, 360);
        Assert.Equal("button:up", TakeStory());
    }

    [Fact]
    public void The_mouse_is_finger_0_and_hovers()
    {
        NewImage("button", 100, 100).SceneObject.AddComponent<Listener>();
        Host.Input.MoveMouse(new Vector2(640, 360));
        Host.Step();
        Assert.Equal("button:enter", TakeStory());
        // Press and release fall between two frames, yet neither is lost: the release is held back
        // for the step after the press.
        Host.Input.SetButton(MouseButton.Left, true);
        Host.Input.SetButton(MouseButton.Left, false);
        Host.Step();
        Assert.Equal(TouchPhase.Began, Input.Touches[0].Phase);
        Assert.Equal("button:down", TakeStory());
        Host.Step();
        Assert.Equal(TouchPhase.Ended, Input.Touches[0].Phase);
        Assert.Equal("button:up button:click", TakeStory());
        // The mouse still hovers after its release, so the exit waits for this move.
        Host.Input.MoveMouse(Vector2.Zero);
        Host.Step();
        Assert.Equal("button:exit", TakeStory());
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void A_list_that_takes_the_drag_cancels_the_click()
    {
        Image list = NewImage("list", 400, 400);
        Dragger dragger = list.SceneObject.AddComponent<Dragger>();
        NewImage("button", 300, 100, list.Transform).SceneObject.AddComponent<Listener>();
        Touch(1, true, 640, 360);
        // Two pixels are too few to begin a drag.
        MoveTo(1, 642, 360);
        Assert.Equal("button:enter button:down", TakeStory());
        // At 20 pixels from the press the list takes over, and the button gets its up early and no
        // click later. The delta of 18 counts from the last frame's 642, not from the press at
        // 640.
        MoveTo(1, 660, 360);
        Assert.Equal("list:begin button:up list:drag(18,0)", TakeStory());
        Touch(1, false, 660, 360);
        Assert.Equal("list:end button:exit", TakeStory());

        // Clearing Dragged ends the drag silently: no further drag and no end are told, and the
        // click stays cancelled.
        dragger.onDrag = static e => e.Dragged = null;
        Touch(1, true, 640, 360);
        MoveTo(1, 660, 360);
        TakeStory();
        MoveTo(1, 680, 360);
        Touch(1, false, 680, 360);
        Assert.Equal("button:exit", TakeStory());
    }

    [Fact]
    public void Several_fingers_press_at_the_same_time()
    {
        NewImage("a", 100, 100, null, -200).SceneObject.AddComponent<Listener>();
        NewImage("b", 100, 100, null, 200).SceneObject.AddComponent<Listener>();
        // Both fingers go down in one frame, and the events of finger 1 are told in full before
        // those of finger 2.
        Host.Input.SetFinger(1, true, new Vector2(440, 360));
        Host.Input.SetFinger(2, true, new Vector2(840, 360));
        Host.Step();
        Assert.Equal("a:enter a:down b:enter b:down", TakeStory());
        Touch(2, false, 840, 360);
        Assert.Equal("b:up b:click b:exit", TakeStory());
        Host.Input.CancelTouches();
        Host.Step();
        Assert.Equal("a:up a:exit", TakeStory());
        Host.Step();
        Assert.Empty(Input.Touches);
    }

    /// <summary>
    /// The target goes away while its own press is being delivered. The rest of the gesture must
    /// add no error to the one the listener throws itself, and finger 1 must work again on a new
    /// object.
    /// </summary>
    [Theory]
    [InlineData("destroy")]
    [InlineData("deactivate")]
    [InlineData("disable")]
    [InlineData("throw")]
    public void A_target_that_goes_away_breaks_nothing(string how)
    {
        Image image = NewImage("button", 100, 100);
        Vanishing listener = image.SceneObject.AddComponent<Vanishing>();
        listener.how = how;
        image.SceneObject.AddComponent<Dragger>();
        Touch(1, true, 640, 360);
        MoveTo(1, 660, 360);
        Touch(1, false, 660, 360);
        Assert.Equal(how == "throw" ? 1 : 0, TakeErrors().Length);
        TakeStory();
        NewImage("next", 100, 100).SceneObject.AddComponent<Listener>();
        Touch(1, true, 640, 360);
        Touch(1, false, 640, 360);
        Assert.Equal("next:enter next:down next:up next:click next:exit", TakeStory());
    }

    public sealed class Vanishing : Listener
    {
        public string how = "";

        /// <summary>
        /// Any word without a case of its own, such as "throw", ends in the exception.
        /// </summary>
        public override void OnPointerDown(PointerEvent e)
        {
            switch (how)
            {
                case "destroy": SceneObject.DestroyNow(); break;
                case "deactivate": SceneObject.SetActive(false); break;
                case "disable": Enabled = false; break;
                default: throw new InvalidOperationException("a broken button");
            }
        }
    }

    [Fact]
    public void Wheel_and_two_fingers_pinch()
    {
        // The wheel feeds the same value as two fingers, at 60 for each unit turned.
        Host.Input.TurnWheel(2);
        Host.Step();
        Near(120, Input.Pinch);
        Host.Input.SetFinger(1, true, new Vector2(100, 100));
        Host.Input.SetFinger(2, true, new Vector2(200, 100));
        // The first frame with both fingers gives 0, as there is no earlier distance. Then the
        // distance grows from 100 to 150, a pinch of 50, and shrinks to 120, a pinch of -30.
        Host.Step();
        Near(0, Input.Pinch);
        MoveTo(2, 250, 100);
        Near(50, Input.Pinch);
        Near(new Vector2(100, 100), Input.MousePosition);
        MoveTo(1, 130, 100);
        Near(-30, Input.Pinch);
        Near(new Vector2(30, 0), Input.MouseDelta);
    }

    [Fact]
    public void A_pixel_is_found_in_the_space_of_a_rectangle()
    {
        RectTransform rect = NewRect("rect", 100, 100);
        // The centre now lies at pixel (740, 410). With a scale of 2, a pixel 20 by 10 away from
        // it becomes (10, 5) in the rectangle's own units.
        rect.AnchoredPosition = new Vector2(100, 50);
        rect.LocalScale = new Vector3(2);
        Assert.True(Pointers.ToLocal(rect, new Vector2(760, 420), Camera, out Vector2 local));
        Near(new Vector2(10, 5), local);
        Assert.True(Pointers.ToLocal(rect, new Vector2(740, 410), null, out local));
        Near(Vector2.Zero, local);
    }
}
