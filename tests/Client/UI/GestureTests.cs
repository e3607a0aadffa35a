/*
 * Drives simulated fingers and a mouse wheel and checks what TouchInput, Interaction, GestureScale
 * and MultiTouchDisplay make of them. NewInput and NewScale hook a component's events to the
 * shared Story, a test moves the fingers, and Story.Take() is compared with the expected sequence.
 * Taking also empties the story, so a comparison covers just what happened since the last one.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Nibo.Interaction;
using Pelmora.Engine;

public sealed class GestureTests : InterfaceTest
{
    TouchInput NewInput()
    {
        TouchInput input = New<TouchInput>();
        input.onTouchBegin.Add(() => Story.Add("begin"));
        input.onTouchEnd.Add(() => Story.Add("end"));
        input.onTouchModeChanged.Add(mode => Story.Add(mode));
        input.onSingleTouchMove.Add(way => Story.Add($"move:{way.X},{way.Y}"));
        input.onMultiTouchMove.Add(touch => Story.Add($"spread:{touch.touchDelta:0}"));
        return input;
    }

    [Fact]
    public void Fingers_are_told_apart()
    {
        NewInput();
        Press(0);
        Drag(10, 5);
        Assert.Equal("begin Single move:0,0 move:10,5", Story.Take());
        // The second finger lands 100 units from the first. Moving it to 160 and then 130 makes
        // the distance 150 and 120, hence the changes of 50 and -30.
        Press(110, 5, 2);
        Drag(160, 5, 2);
        Drag(130, 5, 2);
        Assert.Equal("Multi spread:0 spread:50 spread:-30", Story.Take());
        Release(130, 5, 2);
        Release(10, 5);
        Host.Step();
        Assert.Equal("spread:0 Single move:0,0 end None", Story.Take());
    }

    [Fact]
    public void What_lies_under_the_interface_is_not_meant()
    {
        NewInput();
        // The image covers -100 to 100 around the middle, so the presses and the wheel at 0 fall
        // on it, while the press at 300 misses it.
        NewUi<Image>(200, 200);
        Press(0);
        Assert.True(Interaction.IsPointerOverUIObject());
        Assert.True(Interaction.IsTouchOrMouseDown());
        Drag(20);
        // The finger is still down here; the answer is true in the frame of the press and no
        // longer in the next.
        Assert.False(Interaction.IsTouchOrMouseDown());
        Release(20);
        Host.Input.MoveMouse(Pixel(0, 0));
        Host.Input.TurnWheel(1);
        Host.Step(2);
        Assert.Equal("", Story.Take());
        Press(300);
        Assert.False(Interaction.IsPointerOverUIObject());
        Assert.Equal("begin Single move:0,0", Story.Take());
    }

    [Fact]
    public void The_wheel_is_a_pinch()
    {
        NewInput();
        Host.Input.MoveMouse(Pixel(100, 0));
        Host.Input.TurnWheel(1);
        Host.Step(2);
        Assert.Equal("begin Multi spread:60 end None", Story.Take());
    }

    GestureScale NewScale()
    {
        // Distances are divided by 200 pixels per unit, and a movement reports its scale as a
        // ratio to an earlier distance.
        GestureScale scale = New<GestureScale>();
        scale.UnitMultiplier = 200;
        scale.OnInit += (_, _) => Story.Add("init");
        scale.OnBegin += (_, _) => Story.Add("begin");
        scale.OnMove += (_, _) => Story.Add($"{scale.ScaleMultiplier:0.####}");
        scale.OnEnd += () => Story.Add("end");
        Host.Step();
        return scale;
    }

    /// <summary>Takes the second finger to so many units from the first.</summary>
    string Spread(float units, double rest = 0)
    {
        Host.Run(rest);
        // The first finger is expected at -200, so 2.2 units put the second at 240, which is 440
        // pixels away.
        Drag(units * 200 - 200, 0, 2);
        return Story.Take();
    }

    [Fact]
    public void Fingers_that_spread_zoom_once_they_mean_it()
    {
        GestureScale scale = NewScale();
        Press(-200);
        Press(200, 0, 2);
        Assert.Equal("init", Story.Take());
        Host.Run(0.2);
        Assert.Equal("begin", Spread(2.2f));
        Host.Step();
        Assert.Equal(GestureScale.State.Executing, scale.CurrentState);
        // After the start at 2.2, a change of 0.05 stays silent. At 2.26 the ratio is 2.26 / 2.2 =
        // 1.0273, and the next one counts from there: 2.27 / 2.26 = 1.0044.
        Assert.Equal(("", "1.0273", "1.0044"), (Spread(2.25f), Spread(2.26f), Spread(2.27f)));
        Assert.Equal("", Spread(2.21f));
        Assert.Equal("", Spread(2.1f));
        // The result 2 / 2.1 = 0.9524 shows that the silent 2.1 became the new base, while 2.05
        // did not.
        Assert.Equal(("", "0.9524"), (Spread(2.05f, 0.35), Spread(2)));
        Release(-200);
        Release(200, 0, 2);
        Assert.Equal("end", Story.Take());
    }

    [Fact]
    public void Turning_back_takes_a_larger_movement_than_going_on()
    {
        NewScale();
        Press(-200);
        Press(200, 0, 2);
        Spread(2.5f);
        Host.Step();
        Assert.Equal("1.2", Spread(3));
        Assert.Equal("", Spread(2.9f));
        Assert.Equal("", Spread(2.7f));
        // The base is 2.7, not the furthest point 3: 2.5 / 2.7 = 0.9259. The way back to 2.7 moved
        // the base without an event.
        Assert.Equal("0.9259", Spread(2.5f));
    }

    [Theory]
    [InlineData(1, 1.1f, 1.1f)]
    [InlineData(2, 1.1f, 1.3f)]
    [InlineData(2, 0.9f, 0.7f)]
    [InlineData(1, 9, 4)]
    [InlineData(1, 0.01f, 0.25f)]
    public void The_zoom_can_run_ahead_within_limits(float speed, float raw, float scale)
    {
        GestureScale gesture = NewScale();
        gesture.zoomSpeed = speed;
        Near(scale, gesture.GetScale(raw), 1e-5f);
    }

    [Fact]
    public void A_finger_that_gets_lost_ends_the_gesture()
    {
        GestureScale scale = NewScale();
        Press(-200);
        Press(200, 0, 2);
        Host.Input.CancelTouches();
        Host.Step(2);
        Assert.Equal(("init end", 0), (Story.Take(), scale.TouchCount));
        Press(-200);
        Press(200, 0, 2);
        // The second finger is lifted while the component is off and can't see it. The count of 1
        // after the new press proves that no old touch was kept.
        scale.Enabled = false;
        Release(200, 0, 2);
        scale.Enabled = true;
        Release(-200);
        Press(0);
        Assert.Equal(("init end", 1), (Story.Take(), scale.TouchCount));
    }

    [Fact]
    public void A_step_of_the_wheel_is_a_whole_zoom()
    {
        NewScale();
        Host.Input.TurnWheel(1);
        Host.Step();
        Assert.Equal("init begin 1.15 end", Story.Take());
        // Two steps back count in one frame as a single zoom of 1 - 2 * 0.15 = 0.7.
        Host.Input.TurnWheel(-2);
        Host.Step();
        Assert.Equal("init begin 0.7 end", Story.Take());
    }

    [Fact]
    public void Two_fingers_can_be_made_visible()
    {
        SceneObject holder = new("display", Canvas.Transform, rect: true);
        // The object sleeps while its components are added, so the display wakes with its fields
        // already set.
        holder.SetActive(false);
        holder.AddComponent<TouchInput>();
        MultiTouchDisplay display = holder.AddComponent<MultiTouchDisplay>();
        (display.activated, display.touchCircle1, display.touchCircle2) = (true, NewRect(10, 10), NewRect(10, 10));
        display.line = NewUi<SlotGame.UI.UILine>(10, 10);
        display.line.HitTarget = false;
        holder.SetActive(true);
        Press(-100, 50);
        Press(100, -50, 2);
        Drag(200, -50, 2);
        Near(0, Vector2.Distance(new Vector2(200, -50), display.touchCircle2.AnchoredPosition));
        Assert.Equal((new Color(0, 1, 0), true), (display.line.Color, display.line.SceneObject.ActiveSelf));
        // One lifted finger is enough to hide the first circle, though the first finger is still
        // down.
        Release(200, -50, 2);
        Host.Step();
        Assert.False(display.touchCircle1.SceneObject.ActiveSelf);
    }
}
