/*
 * Plays finger movements on a test canvas and checks the widgets that react to them: draggable
 * objects, a model rotator, a swipe detector and a hold button. Listeners write words to Story,
 * which shows both which events came and in what order. Press, Drag and Release move the pointer,
 * while Host.Step and Host.Run let frames pass for whatever happens over time.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame.UI;

public sealed class DragWidgetTests : InterfaceTest
{
    /// <summary>
    /// Makes a 100 by 100 object centred at (50, 0). The step at the end lets it start and find its
    /// canvas before a test touches it.
    /// </summary>
    UIDragableObject NewDragable(bool useSmooth = false)
    {
        Image face = NewUi<Image>(100, 100, 50, 0);
        UIDragableObject drag = face.SceneObject.AddComponent<UIDragableObject>();
        (drag.autoFindCanvasWhenStart, drag.parentRect, drag.useSmooth) = (true, Canvas.RectTransform, useSmooth);
        drag.OnDragStart.Add(() => Story.Add("start"));
        drag.OnDragEnd.Add(() => Story.Add("end"));
        Host.Step();
        return drag;
    }

    static Vector2 PlaceOf(UIDragableObject drag) => drag.RectTransform.AnchoredPosition;

    /// <summary>
    /// The grip is kept: taken at (70, 10), the object has its centre (20, 10) behind the finger,
    /// so a finger at (170, -40) puts it at (150, -50). Once locked it neither moves nor tells of a
    /// start or end.
    /// </summary>
    [Fact]
    public void An_object_follows_the_finger_where_it_was_taken()
    {
        UIDragableObject drag = NewDragable();
        Press(70, 10);
        Drag(100, 30);
        Drag(170, -40);
        Near(0, Vector2.Distance(new Vector2(150, -50), PlaceOf(drag)));
        Release(170, -40);
        Host.Step(2);
        Assert.Equal("start end", Story.Take());
        drag.Lock = true;
        Press(150, -50);
        Drag(0, 0);
        Release(0, 0);
        Near(150, PlaceOf(drag).X);
        Assert.Equal("", Story.Take());
    }

    /// <summary>
    /// While the second finger is down, the move to 200 is ignored and the object stays at 100. One
    /// frame after that finger lifts, the object catches up without a new movement. StopDrag then
    /// cuts the drag off without telling "end".
    /// </summary>
    [Fact]
    public void A_second_finger_holds_the_object_still()
    {
        UIDragableObject drag = NewDragable();
        drag.singleTouchOnly = true;
        Press(50);
        Drag(100);
        Press(300, 300, 2);
        Drag(200);
        Near(100, PlaceOf(drag).X);
        Release(300, 300, 2);
        Host.Step();
        Near(200, PlaceOf(drag).X);
        drag.StopDrag();
        Drag(300);
        Near(200, PlaceOf(drag).X);
        Assert.Equal("start", Story.Take());
    }

    [Fact]
    public void An_object_can_follow_softly()
    {
        UIDragableObject drag = NewDragable(true);
        Press(50);
        Drag(60);
        Drag(260);
        // Right after the finger reaches 260 the object still lags behind; half a second later it
        // is within 0.5 of it.
        Assert.InRange(PlaceOf(drag).X, 70, 200);
        Host.Run(0.5);
        Near(260, PlaceOf(drag).X, 0.5f);
    }

    /// <summary>
    /// The 400 by 400 image takes the finger, while the model it turns is a separate object.
    /// </summary>
    UIDragRotator NewRotator(Vector3 rotation, out Transform model)
    {
        UIDragRotator rotator = NewUi<Image>(400, 400).SceneObject.AddComponent<UIDragRotator>();
        model = new SceneObject("fish").Transform;
        model.LocalEuler = rotation;
        rotator.Target = model;
        rotator.Listen(() => Story.Add("drag"));
        return rotator;
    }

    [Fact]
    public void A_model_turns_with_the_finger_and_back()
    {
        UIDragRotator rotator = NewRotator(new Vector3(0, 30, 0), out Transform model);
        rotator.resetOnEnd = true;
        Press(0);
        Drag(10);
        Drag(50);
        Assert.Equal("drag", Story.Take());
        // The side facing along -Z is compared before and after, since its X shows the direction
        // of the turn without relying on the sign of an angle.
        Vector3 nose = Vector3.Transform(-Vector3.UnitZ, model.LocalRotation), before = Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(new Vector3(0, 30, 0)));
        Assert.True(nose.X > before.X + 0.2f, "the near side moves with the finger");
        Release(50);
        Host.Run(0.4);
        Near(30, model.LocalEuler.Y);
        // In world space a slanted drag could tilt the model as well, so both X and Y are checked.
        // The reset has to work at once, with the finger still down and no frame in between.
        rotator.relativeTo = UIDragRotator.Space.World;
        Press(0);
        Drag(10, 60);
        rotator.ResetRotationImmediately();
        Near(30, model.LocalEuler.Y);
        Near(0, model.LocalEuler.X);
    }

    /// <summary>
    /// Reveal starts with the model on its side, its own X axis pointing down, and turns it upright
    /// within 1.1 seconds. The sine accepts a final angle of 360 as well as 0.
    /// </summary>
    [Fact]
    public void A_model_is_revealed_by_a_turn()
    {
        UIDragRotator rotator = NewRotator(new Vector3(0, 30, 0), out Transform model);
        rotator.Reveal();
        Near(-1, Vector3.Transform(Vector3.UnitX, model.LocalRotation).Y);
        Host.Run(1.1);
        Near(30, model.LocalEuler.Y);
        Near(0, MathF.Sin(model.LocalEuler.Z * MathF.PI / 180));
    }

    /// <summary>
    /// A movement of 25 in 0.2 seconds counts; 15 is too short, 0.35 seconds too slow and an even
    /// diagonal has no direction. At x 250 the finger has left the target, which ends at 200. At y
    /// 100 it is over a foreign image, whereas the image at y -100 is a child of the detector and
    /// does not get in the way.
    /// </summary>
    [Theory]
    [InlineData(25, 0, 0.2, "right")]
    [InlineData(-25, 3, 0.2, "left")]
    [InlineData(3, 25, 0.2, "up")]
    [InlineData(0, -25, 0.2, "down")]
    [InlineData(25, 0, 0.35, "")]
    [InlineData(15, 0, 0.2, "")]
    [InlineData(30, 30, 0.2, "")]
    [InlineData(250, 0, 0.2, "")]
    [InlineData(0, 100, 0.2, "")]
    [InlineData(0, -100, 0.2, "down")]
    public void Quick_movements_over_the_target_are_swipes(float x, float y, double seconds, string swipe)
    {
        SwipeDetector detector = NewUi<SwipeDetector>(10, 10);
        detector.targetObject = NewUi<Image>(400, 300).SceneObject;
        NewUi<Image>(50, 50, 0, 100);
        NewUi<Image>(50, 50, 0, -100, detector.Transform);
        detector.OnSwipeLeft.Add(() => Story.Add("left"));
        detector.OnSwipeRight.Add(() => Story.Add("right"));
        detector.OnSwipeUp.Add(() => Story.Add("up"));
        detector.OnSwipeDown.Add(() => Story.Add("down"));
        detector.Transform.SetAsLastSibling();
        Press(0);
        // Two frames are held back for the Drag and Release that follow, so the whole gesture
        // lasts the given time.
        Host.Run(seconds - 2 * HeadlessHost.FrameLength);
        Drag(x, y);
        Release(x, y);
        Assert.Equal(swipe, Story.Take());
    }

    /// <summary>
    /// Without a hold listener a long press is never a hold and still tells its release. With one,
    /// 0.5 seconds held less the 0.2 of the trigger leaves 0.3 seconds of holds, one a frame, and
    /// the release is skipped.
    /// </summary>
    [Fact]
    public void A_held_button_tells_so_in_every_frame()
    {
        UIHoldButton button = NewUi<Image>(100, 100).SceneObject.AddComponent<UIHoldButton>();
        int holds = 0;
        button.OnButtonPress += () => Story.Add("press");
        button.OnButtonRelease += () => Story.Add("release");
        button.holdTriggerTime = 0.2f;
        Press(0);
        Host.Run(0.5);
        Assert.False(button.IsHoldTriggerd);
        Release(0);
        Assert.Equal("press release", Story.Take());
        button.OnButtonHold += () => holds++;
        button.skipReleaseWhenHoldTriggerd = true;
        Press(0);
        Host.Run(0.1);
        Assert.Equal(0, holds);
        Host.Run(0.4);
        Assert.InRange(holds, 16, 19);
        Release(0);
        Assert.Equal(("press", true, false), (Story.Take(), button.IsHoldTriggerd, button.IsPressed));
        Press(0);
        // Switching the button off drops the press without a release event, and the button must
        // accept a new press once it is on again.
        button.SceneObject.SetActive(false);
        Assert.Equal((false, null), (button.IsPressed, button.PressEventData));
        Release(0);
        button.SceneObject.SetActive(true);
        Press(0);
        Assert.Equal("press press", Story.Take());
    }
}
