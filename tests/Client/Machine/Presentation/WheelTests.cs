/*
 * Spins a wheel frame by frame and checks its slices, speed limits, landing angles and the pointer
 * that its pins push. Create makes a wheel from weights such as "1 2 1", copies it and lets one
 * frame pass before a test uses it. A test then calls Spin, lets time pass, calls Stop with a
 * slice and waits for the callback. A slice is at rest under the pointer when the wheel's angle is
 * the slice's centre plus 90, so slice 0 rests at 0.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Slices, speeds, and that a wheel always comes to rest where it was told.</summary>
public class WheelTests : GameTest
{
    Wheel wheel;

    float Angle => wheel.Transform.LocalEuler.Z;

    /// <summary>
    /// The first slice is centred at -90 and the others follow. With "1 2 1" they take 90, 180 and
    /// 90 degrees, so the second centre is -90 + 45 + 90 = 45 and the third 45 + 90 + 45 = 180.
    /// </summary>
    [Theory]
    [InlineData("1 1 1 1", "-90 0 90 180")]
    [InlineData("0.2 3", "-90 90")]
    [InlineData("1 2 1", "-90 45 180")]
    public void SlicesTakeTheirShareOfTheWheel(string weights, string centres)
    {
        Create(Direction(0), weights);
        Assert.Equal(centres, string.Join(' ', wheel.items.Select(item => MathF.Round(item.centerAngle))));
        Assert.Equal(wheel.items[0].startAngle + 360, wheel.items[^1].endAngle, 0.001f);
    }

    /// <summary>Every slice, from many places, with frames of different lengths.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(0, 0.13f)]
    [InlineData(1, 1)]
    [InlineData(1, 0.4f)]
    public void LandsOnItsSliceFromAnywhere(int direction, float speed)
    {
        Create(Direction(direction), "1 1 2 1 3 1 1");
        for (int round = 0; round < 14; round++)
        {
            int slice = round % 7, stops = 0;
            wheel.Spin(speed);
            // The wait grows from 0.05 to about 4 seconds, so the stop is asked for while speeding
            // up as well as at full speed, and from different angles.
            Host.Run(0.05 + round * 0.31);
            wheel.Stop(slice, () => stops++);
            // A wheel that is already stopping must ignore both calls. If the second stop were
            // taken, its callback would add 100 and the count of 1 below would fail.
            wheel.Spin(1);
            wheel.Stop(0, () => stops += 100);
            Assert.True(Host.RunUntil(() => wheel.currentState == Wheel.State.IdleState && stops > 0, 60));
            Host.Step(3);
            Assert.Equal(1, stops);
            Assert.Equal(0, Angles.Difference(wheel.items[slice].centerAngle + 90, Angle), 0.01f);
        }
    }

    [Fact]
    public void NeverTurnsBackOnItsWay()
    {
        Create(Wheel.Direction.Right, "1 1 1 1 1");
        wheel.Spin(1);
        bool isOver = false;
        float last = Angle, way = 0;
        for (int i = 0; !isOver; i++)
        {
            if (i == 150)
                wheel.Stop(3, () => isOver = true);
            Host.Step();
            // Measures the way from frame to frame. Steps stay far below half a turn, so passing
            // from 360 to 0 can't be mistaken for turning back.
            float step = Angles.Difference(Angle, last);
            Assert.InRange(step, -0.01f, 30);
            (last, way) = (Angle, way + step);
        }
        Assert.InRange(way, 360 * 2, 360 * 10);
    }

    /// <summary>
    /// Speed 1 is 800 degrees. The 5 is cut to 1, and the 0 is raised to 0.01, which makes 8.
    /// </summary>
    [Theory]
    [InlineData(5, 800)]
    [InlineData(0, 8)]
    [InlineData(0.5f, 400)]
    public void SpeedsHaveTheirLimits(float asked, float degrees)
    {
        Create(Direction(0), "1 1");
        wheel.Spin(asked);
        Host.Run(2);
        Assert.Equal(degrees, wheel.currentSpeed, 0.01f);
    }

    [Fact]
    public void CanShowASliceAtOnceWhileAtRest()
    {
        Create(Direction(0), "1 1 1 1");
        wheel.GoTo(2);
        Assert.Equal(180, Angle, 0.001f);
        // An index past the end means the last slice, here slice 3 at 180 + 90 = 270. Stop treats
        // its 9 below the same way.
        wheel.GoTo(77);
        Assert.Equal(270, Angle, 0.001f);
        wheel.Spin(new WheelVariation { speed = 0.25f, accelerateTime = 0.1f, decelerateTime = 0.5f, decelerateSpinCount = 1 });
        // Has no effect on a wheel that is spinning; the angle is still that of the last slice.
        wheel.GoTo(0);
        Assert.Equal(270, Angle, 0.001f);
        Host.Run(0.2);
        Assert.Equal(200, wheel.currentSpeed, 0.01f);
        bool isOver = false;
        wheel.Stop(9, () => isOver = true);
        Assert.True(Host.RunUntil(() => isOver, 3));
        Assert.Equal(270, Angle, 0.01f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void PinsPushThePointerAlongAndLetItGo(int direction)
    {
        Create(Direction(direction), "1 1 1 1 1 1");
        wheel.decelerateSpinCount = 1;
        WheelPointer pointer = New<WheelPointer>("pointer");
        pointer.wheel = wheel;
        int pushes = 0;
        float last = 0;
        bool isOver = false;
        wheel.Spin(0.1f);
        Host.Run(0.2);
        wheel.Stop(3, () => isOver = true);
        while (!isOver)
        {
            Host.Step();
            // Turns the sign for one direction, so that a push is positive either way and must lie
            // between rest and the pointer's full swing.
            float pushed = Angles.Difference(0, pointer.Transform.LocalEuler.Z) * (direction == 0 ? -1 : 1);
            Assert.InRange(pushed, -0.001f, pointer.swing);
            // Counts a push when the pointer rises past 5 degrees, so one pin counts once however
            // many frames it takes.
            pushes += last < 5 && pushed >= 5 ? 1 : 0;
            last = pushed;
        }
        Host.Run(1);
        // From slice 0 to slice 3 with one extra turn is 360 + 180 = 540 degrees. Six slices put a
        // pin every 60 degrees, which makes nine.
        Assert.Equal(9, pushes);
        Assert.Equal(0, Angles.Difference(0, pointer.Transform.LocalEuler.Z), 0.01f);
    }

    static Wheel.Direction Direction(int value) => (Wheel.Direction)value;

    void Create(Wheel.Direction direction, string weights)
    {
        SceneObject template = SceneObject.Blueprint("Wheel");
        wheel = template.AddComponent<Wheel>();
        wheel.direction = direction;
        wheel.items = [.. weights.Split(' ').Select(weight => new Wheel.WheelItem { weight = float.Parse(weight) })];
        // The weights must be set on the template before this, since the copy works out its slices
        // from them.
        wheel = wheel.CopyObject();
        Host.Step();
    }
}
