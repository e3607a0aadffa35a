/*
 * Checks the scale and rotation effects of buttons by running the host for fractions of a second
 * and reading the transform at known moments. Calls to Do also come while an earlier effect is
 * still running.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.Transition;
using Pelmora.Engine;

public class TransitionTests : GameTest
{
    [Fact]
    public void A_pressed_button_gives_way_and_springs_back()
    {
        ScaleBounce bounce = New<ScaleBounce>();
        bounce.startValue = new Vector3(0.8f);
        Host.Step(2);
        Assert.Equal(1, bounce.Transform.LocalScale.X);
        for (int press = 0; press < 2; press++)
        {
            bounce.Do();
            Host.Run(0.1);
            Assert.Equal(0.8f, bounce.Transform.LocalScale.X, 2);
            Host.Run(0.1);
            float size = bounce.Transform.LocalScale.X;
            // This press comes while the button is still growing back; the next step must not make
            // it smaller.
            bounce.Do();
            Host.Step();
            Assert.True(bounce.Transform.LocalScale.X > size);
            Host.Run(0.5);
            Assert.Equal(1, bounce.Transform.LocalScale.X, 3);
        }
    }

    [Fact]
    public void A_locked_button_shakes_and_pulses()
    {
        TransformShaker shaker = New<TransformShaker>();
        Transform pulsing = New<TransformShaker>().Transform;
        shaker.Do();
        Host.Run(0.1);
        Assert.Equal((10f, 1f), (MathF.Round(shaker.Transform.LocalEuler.Z, 1), pulsing.LocalScale.X));
        shaker.scaleTarget = pulsing;
        // Starting again during the first shake begins the sequence anew, now with the pulse. 353
        // degrees is a swing of 7 the other way, and the remainder below turns a rounded 360 into
        // 0.
        shaker.Do();
        (float Angle, float Size)[] expected = [(10, 1.5f), (353, 1), (6, 1), (0, 1)];
        foreach ((float angle, float size) in expected)
        {
            Host.Run(0.1);
            Assert.Equal((angle, size), (MathF.Round(shaker.Transform.LocalEuler.Z, 1) % 360, MathF.Round(pulsing.LocalScale.X, 2)));
        }
        shaker.Do();
        // A pulse still running would stand at 1.5 after 0.1 seconds, so 1 shows that it ended
        // with its shaker.
        shaker.SceneObject.DestroyNow();
        Host.Run(0.1);
        Assert.Equal(1, pulsing.LocalScale.X);
    }
}
