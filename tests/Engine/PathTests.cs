/*
 * Checks the engine's movement maths: paths through points, noise, turning one vector into another
 * and damped approach. Expected values come from geometry or from the formula itself, and the edge
 * cases are paths without length, shares outside 0 to 1 and steps without time. Same compares
 * points by their distance, since curves are measured only approximately.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class PathTests : EngineTest
{
    static void Same(Vector3 expected, Vector3 actual, float tolerance = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"expected {expected}, got {actual}");

    [Fact]
    public void A_flight_path_leaves_and_arrives_upright_and_is_walked_evenly()
    {
        // The second and fourth points lie straight above the start and straight below the end,
        // which makes the path leave and arrive along Y.
        BezierPath path = new(new Vector3(0, 0, 0), new Vector3(0, 2, 0), new Vector3(4, 4, 0), new Vector3(8, 6, 0), new Vector3(8, 8, 0));
        Same(new Vector3(0, 0, 0), path.PointAt(0));
        Same(new Vector3(4, 4, 0), path.PointAt(0.5f), 0.05f);
        Same(new Vector3(8, 8, 0), path.PointAt(1));
        // Shares beyond 1 stay at the end.
        Same(new Vector3(8, 8, 0), path.PointAt(7));
        Same(Vector3.UnitY, path.DirectionAt(0));
        Same(Vector3.UnitY, path.DirectionAt(1));
        float step = path.Length / 100;
        // Equal shares must cover equal distances. The range is wider below because a straight
        // chord is shorter than its piece of the curve.
        for (int i = 0; i < 100; i++)
            Assert.InRange(Vector3.Distance(path.PointAt(i / 100f), path.PointAt((i + 1) / 100f)), step * 0.95f, step * 1.02f);
    }

    [Fact]
    public void A_path_of_equal_anchors_stays_there()
    {
        BezierPath path = new(Vector3.One, Vector3.One, Vector3.One);
        // With a length of 0 neither the position nor the direction may become NaN.
        Assert.Equal((Vector3.One, 0f), (path.PointAt(0.3f), path.Length));
        Assert.Equal(Vector3.Zero, path.DirectionAt(0.5f));
    }

    [Fact]
    public void An_authored_way_moves_with_its_object_and_begins_again_past_its_end()
    {
        SceneObject sea = new("sea");
        SplinePath open = new SceneObject("open", sea.Transform).AddComponent<SplinePath>(), closed = new SceneObject("closed", sea.Transform).AddComponent<SplinePath>();
        open.SetPoints([new(0, 0, 0), new(0, 0, 5), new(0, 0, 10)], false);
        closed.SetPoints([new(1, 0, 0), new(0, 0, 1), new(-1, 0, 0), new(0, 0, -1)], true);
        // The points belong to the object's own space, so moving the parent after SetPoints shifts
        // the path by 100.
        sea.Transform.LocalPosition = new Vector3(100, 0, 0);
        Assert.Equal(10, open.Length, 0.01f);
        Same(new Vector3(100, 0, 3), open.PointAt(3));
        Same(new Vector3(100, 0, 10), open.PointAt(10));
        // 13 on a length of 10 begins again at 3, though the path is open, while exactly 10 is
        // still the end.
        Same(new Vector3(100, 0, 3), open.PointAt(13));
        Same(Vector3.UnitZ, Vector3.Transform(Vector3.UnitZ, open.RotationAt(4)));
        // The points lie on a circle of radius 1: the square through them measures 4 * √2 = 5.66,
        // the circle 2π = 6.28.
        Assert.InRange(closed.Length, 5.6f, MathF.Tau);
        Same(closed.PointAt(0.001f), closed.PointAt(closed.Length - 0.001f));
        Same(closed.PointAt(closed.Length - 0.5f), closed.PointAt(-0.5f));
        sea.Transform.LocalEuler = new Vector3(0, 90, 0);
        // A quarter turn about Y leads Z to X, so 3 along the path is now 100 + 3 on X.
        Same(new Vector3(103, 0, 0), open.PointAt(3));
        Same(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, open.RotationAt(4)));
    }

    [Fact]
    public void Noise_is_smooth_repeatable_and_uses_its_range()
    {
        float lowest = 1, highest = 0, last = Noise.Value(0, 0.37f);
        for (float x = 0; x < 200; x += 0.01f)
        {
            float value = Noise.Value(x, 0.37f);
            // Steps of 0.01 that change by 0.03 at most mean a slope of no more than 3.
            Assert.InRange(MathF.Abs(value - last), 0, 0.03f);
            (lowest, highest, last) = (MathF.Min(lowest, value), MathF.Max(highest, value), value);
        }
        Assert.InRange(lowest, 0, 0.25f);
        Assert.InRange(highest, 0.75f, 1);
        Assert.Equal(Noise.Value(-3.3f, 8.1f), Noise.Value(-3.3f, 8.1f));
        Assert.Equal(0.5f, Noise.Value(-3, 8));
        Assert.NotEqual(Noise.Value(0.5f, 1), Noise.Value(1.5f, 1));
    }

    /// <summary>
    /// Length and direction are blended apart: halfway between lengths 2 and 4 is 3, at 45 degrees,
    /// so x and y are 3 * 0.7071 = 2.1213. A share of 1.5 counts as 1.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0, 0)]
    [InlineData(0.5f, 2.1213f, 2.1213f, 0)]
    [InlineData(1, 0, 4, 0)]
    [InlineData(1.5f, 0, 4, 0)]
    public void Vectors_turn_into_each_other_with_their_length(float share, float x, float y, float z) =>
        Same(new Vector3(x, y, z), Motion.Slerp(new Vector3(2, 0, 0), new Vector3(0, 4, 0), share));

    [Fact]
    public void Opposite_parallel_and_empty_vectors_have_a_way_too()
    {
        // Opposite vectors have no single plane to turn in, so one must be chosen, and the length
        // may not shrink to 0 on the way.
        Same(new Vector3(0, 1, 0), Motion.Slerp(Vector3.UnitX, -Vector3.UnitX, 0.5f));
        Same(new Vector3(1.5f, 0, 0), Motion.Slerp(Vector3.UnitX, 2 * Vector3.UnitX, 0.5f));
        Same(new Vector3(0.5f, 0, 0), Motion.Slerp(default, Vector3.UnitX, 0.5f));
        Assert.Equal(1, Motion.Slerp(Vector3.UnitZ, -Vector3.UnitZ, 0.5f).Length(), 1e-4f);
    }

    [Fact]
    public void Damped_steps_arrive_without_passing_their_goal()
    {
        float value = 0, speed = 50, last = 0;
        // 120 steps are 2 s, ten times the smoothing time. Despite the initial speed of 50, no
        // step may pass 10 or fall back.
        for (int i = 0; i < 120; i++)
        {
            value = Motion.SmoothDamp(value, 10, ref speed, 0.2f, 1 / 60f);
            Assert.InRange(value, last, 10);
            last = value;
        }
        Assert.Equal(10, value, 0.001f);

        speed = 0;
        // The rate is 2 / 0.2 = 10, so x = 10 / 60 = 1/6. What remains of the distance is (1 + x)
        // / (1 + x + 0.48x² + 0.235x³), which gives about 0.122.
        Assert.Equal(10 - 10 * 1.1666667f / (1 + 1 / 6f + 0.48f / 36 + 0.235f / 216), Motion.SmoothDamp(0, 10, ref speed, 0.2f, 1 / 60f), 0.0001f);
        Vector3 velocity = default;
        // A step of no time returns the value unchanged, where dividing by it would give NaN.
        Assert.Equal(Vector3.One, Motion.SmoothDamp(Vector3.One, Vector3.Zero, ref velocity, 0.2f, 0));
    }
}
