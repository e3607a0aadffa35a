/*
 * Checks how TouchInput1017 turns fingers, the mouse and its wheel into events. Listen writes each
 * event as a word into Story, and the tests compare the whole sequence, so the order counts as
 * much as the values. Each Take is expected to give only what has happened since the one before.
 */
namespace Pelmora.Tests;

using Nibo;
using Pelmora.Engine;
using SlotGame.Machine.S1017;

public sealed class TouchInput1017Tests : InterfaceTest
{
    /// <summary>
    /// Handlers are added after the device type is set. The change of a spread is rounded to a
    /// whole number, which keeps small float errors out of the comparison.
    /// </summary>
    TouchInput1017 Listen(TouchInput1017 input, Device.DeviceType device = Device.DeviceType.Mobile)
    {
        input.DeviceType = device;
        input.onTouchBegin.Add(() => Story.Add("begin"));
        input.onTouchEnd.Add(() => Story.Add("end"));
        input.onTouchModeChanged.Add(mode => Story.Add(mode));
        input.onSingleTouchMove.Add(way => Story.Add($"move:{way.X},{way.Y}"));
        input.onMultiTouchMove.Add(touch => Story.Add($"spread:{touch.change:0}"));
        return input;
    }

    [Fact]
    public void One_finger_moves_and_two_spread()
    {
        Listen(New<TouchInput1017>());
        Press(0);
        Drag(10, 5);
        Assert.Equal("begin Single move:0,0 move:10,5", Story.Take());
        Press(110, 5, 2);
        Drag(160, 5, 2);
        // The fingers are 100 apart when the second one lands and 150 after its drag, so the
        // spread starts at 0 and then tells 50.
        Assert.Equal("Multi spread:0 spread:50", Story.Take());
        Release(160, 5, 2);
        Release(10, 5);
        Host.Step();
        // The finger that stays down starts again from 0,0 in Single mode, so the change from two
        // fingers to one causes no jump.
        Assert.Equal("spread:0 Single move:0,0 end None", Story.Take());
    }

    [Fact]
    public void A_mouse_and_its_wheel_stand_for_fingers()
    {
        Listen(New<TouchInput1017>(), Device.DeviceType.Desktop);
        MoveMouse(0, 0);
        SetButton(true);
        MoveMouse(10, 5);
        SetButton(false);
        // Unlike fingers, the mouse reports no change of mode, only the beginning, the moves and
        // the end.
        Assert.Equal("begin move:0,0 move:10,5 move:0,0 end", Story.Take());
        Host.Input.TurnWheel(2);
        Host.Step(2);
        // A turn of 2 is told as a spread of 120, closed by an end that has no begin before it.
        Assert.Equal("spread:120 end", Story.Take());
    }

    [Theory, InlineData(Device.DeviceType.Mobile), InlineData(Device.DeviceType.Desktop)]
    public void Only_its_own_object_may_lie_under_the_touch(Device.DeviceType device)
    {
        Listen(NewUi<Image>(1000, 600).SceneObject.AddComponent<TouchInput1017>(), device);
        // This second image lies over the middle of the listening one. At 0,0 it catches the touch
        // and nothing may be told; at 200,0 the point is beyond its half width of 50 but within
        // the other's 500.
        NewUi<Image>(100, 100);
        MoveMouse(0, 0);
        SetButton(true);
        SetButton(false);
        Assert.Equal("", Story.Take());
        MoveMouse(200, 0);
        SetButton(true);
        Assert.StartsWith("begin", Story.Take());
    }

    /// <summary>
    /// A step follows each change of the mouse, so that the input is seen before the next one
    /// replaces it.
    /// </summary>
    void MoveMouse(float x, float y)
    {
        Host.Input.MoveMouse(Pixel(x, y));
        Host.Step();
    }

    void SetButton(bool isDown)
    {
        Host.Input.SetButton(MouseButton.Left, isDown);
        Host.Step();
    }
}
