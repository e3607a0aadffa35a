/*
 * Checks the collider queries against positions worked out by hand: closest points, overlaps with
 * a sphere and a sphere moved along a ray. At places an object, adds a collider to it and lets the
 * test adjust its shape. The queries find these colliders through the world of the current test,
 * so they have to be made while that test runs.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class PhysicsTests : EngineTest
{
    static T At<T>(string name, Vector3 position, Action<T>? set = null, Vector3? euler = null, float scale = 1) where T : Collider, new()
    {
        SceneObject made = new(name);
        made.Transform.LocalPosition = position;
        made.Transform.LocalEuler = euler ?? default;
        made.Transform.LocalScale = new Vector3(scale);
        T collider = made.AddComponent<T>();
        set?.Invoke(collider);
        return collider;
    }

    /// <summary>
    /// Holds functions instead of colliders because the data is read before the test's world
    /// exists. In the scaled sphere the centre moves to 1 * 2 = 2 and the radius grows to 0.5 * 2 =
    /// 1, so the nearest point is at 3. A capsule lower than its width acts as a sphere of its
    /// radius, 0.5.
    /// </summary>
    public static TheoryData<string, Func<Collider>, Vector3, Vector3> Shapes => new()
    {
        { "sphere from outside", () => At<SphereCollider>("s", new(1, 0, 0), s => s.radius = 2), new(6, 0, 0), new(3, 0, 0) },
        { "sphere from inside", () => At<SphereCollider>("s", new(1, 0, 0), s => s.radius = 2), new(2, 1, 0), new(2, 1, 0) },
        { "scaled sphere with a centre", () => At<SphereCollider>("s", default, s => s.center = new(1, 0, 0), scale: 2), new(9, 0, 0), new(3, 0, 0) },
        { "box at a side", () => At<BoxCollider>("b", default, b => b.size = new(2, 4, 6)), new(5, 1, 1), new(1, 1, 1) },
        { "box at a corner", () => At<BoxCollider>("b", default, b => b.size = new(2, 4, 6)), new(5, 9, 9), new(1, 2, 3) },
        { "turned box", () => At<BoxCollider>("b", default, b => b.size = new(2, 4, 6), new Vector3(0, 0, 90)), new(9, 0, 0), new(2, 0, 0) },
        { "capsule beside", () => At<CapsuleCollider>("c", default, c => c.height = 4), new(5, 1, 0), new(0.5f, 1, 0) },
        { "capsule above", () => At<CapsuleCollider>("c", default, c => c.height = 4), new(0, 9, 0), new(0, 2, 0) },
        { "lying capsule", () => At<CapsuleCollider>("c", default, c => c.height = 4, new Vector3(0, 0, 90)), new(9, 0, 0), new(2, 0, 0) },
        { "capsule lower than it is wide", () => At<CapsuleCollider>("c", default, c => c.height = 0.1f), new(0, 9, 0), new(0, 0.5f, 0) },
    };

    [Theory]
    [MemberData(nameof(Shapes))]
    public void The_closest_point_of(string what, Func<Collider> make, Vector3 from, Vector3 nearest)
    {
        Vector3 found = make().ClosestPoint(from);
        Assert.True(Vector3.Distance(nearest, found) < 1e-3f, $"{what}: {found}");
    }

    [Fact]
    public void A_sphere_finds_what_it_touches_on_its_layers()
    {
        At<SphereCollider>("near", new(1, 0, 0));
        // Its lower face is at 2.5 - 0.5 = 2, exactly the radius, and touching counts.
        At<BoxCollider>("touching", new(0, 2.5f, 0));
        At<SphereCollider>("far", new(5, 0, 0));
        At<SphereCollider>("other layer", default).SceneObject.Layer = 3;
        At<SphereCollider>("off", default).Enabled = false;
        At<SphereCollider>("hidden", default).SceneObject.SetActive(false);
        List<Collider> found = [];
        // The 1 is a mask with the bit of layer 0 alone, which leaves out the sphere on layer 3.
        Assert.Equal(2, Physics.OverlapSphere(default, 2, 1, found));
        Assert.Equal(["near", "touching"], found.Select(c => c.Name).Order());
        // All layers add that one sphere; the disabled and the inactive one stay out.
        Assert.Equal(3, Physics.OverlapSphere(default, 2, Layers.Everything, found));
        Assert.Equal(0, Physics.OverlapSphere(new Vector3(50), 2, Layers.Everything, found));
    }

    [Fact]
    public void A_flying_sphere_meets_everything_on_its_way_the_nearest_first()
    {
        At<BoxCollider>("wall", new(0, 0, 10), b => b.size = new(9, 9, 1));
        // The radii add up to 0.5 + 0.5 = 1, so 0.9 beside the ray is a hit and the 2 of the next
        // one isn't.
        At<SphereCollider>("ball", new(0.9f, 0, 5));
        At<SphereCollider>("missed", new(2, 0, 5));
        At<SphereCollider>("behind", new(0, 0, -5));
        At<CapsuleCollider>("around", default);
        List<ColliderHit> hits = [];
        Ray ray = new(default, Vector3.UnitZ);
        Assert.Equal(3, Physics.SphereCast(ray, 0.5f, 1, hits));
        Assert.Equal(["around", "ball", "wall"], hits.Select(h => h.Collider.Name));
        // The capsule already surrounds the start, hence 0. The wall's face is at 9.5, which the
        // sphere touches once its centre has gone 9.
        Assert.Equal((0f, 9f), (hits[0].Distance, MathF.Round(hits[2].Distance, 2)));
        Assert.Equal(9.5f, hits[2].Point.Z, 0.01f);
        // Within 6 the capsule and the ball, met at about 4.56, remain; the wall at 9 is too far.
        Assert.Equal(2, Physics.SphereCast(ray, 0.5f, 1, hits, 6));
    }
}
