/*
 * Pins down the conventions of rotations, parents and rectangles by comparing results with values
 * worked out by hand. The first tests fix the order and sign of angles, on which the expected
 * values of the later ones rest. Then come world and local values under parents that are moved,
 * turned, scaled or mirrored, the order of siblings, and rectangles placed by anchors, offsets and
 * pivot. NewObject and NewRect build the objects, and the two Same helpers compare with a
 * tolerance, since most results carry rounding errors.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class TransformTests : EngineTest
{
    /// <summary>
    /// The values are local to the parent. The scale is nullable because the default of a Vector3
    /// is zero, which would flatten the object.
    /// </summary>
    static Transform NewObject(Vector3 position = default, Vector3 euler = default, Vector3? scale = null, Transform? parent = null)
    {
        Transform made = new SceneObject("object", parent).Transform;
        made.LocalPosition = position;
        made.LocalEuler = euler;
        made.LocalScale = scale ?? Vector3.One;
        return made;
    }

    static void Same(Vector3 expected, Vector3 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"expected {expected}, got {actual}");

    /// <summary>
    /// A quaternion and its negative describe the same rotation, so the sign of the dot product is
    /// ignored. The limit lets through a difference of about half a degree.
    /// </summary>
    static void Same(Quaternion expected, Quaternion actual) =>
        Assert.True(MathF.Abs(Quaternion.Dot(expected, actual)) > 0.99999f, $"expected {Angles.ToEuler(expected)}, got {Angles.ToEuler(actual)}");

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(10, 20, 30)]
    [InlineData(0, 0, 270)]
    [InlineData(350, 5, 185)]
    [InlineData(-80, 200, -10)]
    [InlineData(120, 30, 60)]
    [InlineData(89.5f, 33, 12)]
    [InlineData(90, 0, 0)]
    [InlineData(90, 45, 0)]
    [InlineData(90, 45, 30)]
    [InlineData(-90, 300, 77)]
    public void Angles_describe_the_same_rotation_when_they_are_read_back(float x, float y, float z)
    {
        Quaternion rotation = Angles.FromEuler(x, y, z);
        Vector3 read = Angles.ToEuler(rotation);
        // Rotations are compared because a rotation has more than one set of angles: (120, 30, 60)
        // equals (60, 210, 240), and at x = 90 only y - z counts, so (90, 45, 30) equals (90, 15,
        // 0).
        Same(rotation, Angles.FromEuler(read));
        Assert.All((float[])[read.X, read.Y, read.Z], angle => Assert.InRange(angle, 0, 359.9999f));
        // Within this range the angles are unique and have to come back as they went in. From 89
        // upwards, y and z begin to merge and can't be told apart reliably.
        if (x is >= 0 and < 89 && y >= 0 && z >= 0)
            Same(new Vector3(x, y, z), read, 0.01f);
    }

    [Fact]
    public void Angles_turn_about_z_first_then_x_then_y()
    {
        Same(new Vector3(0, 1, 0), Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, 0, 90)));
        Same(new Vector3(0, -1, 0), Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(90, 0, 0)));
        Same(new Vector3(1, 0, 0), Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, 90, 0)));
        // Shows the order of the turns: z takes the x axis to y, x takes that to z, and y takes
        // that back to x.
        Same(new Vector3(1, 0, 0), Vector3.Transform(Vector3.UnitX, Angles.FromEuler(90, 90, 90)));
        // The difference is signed and leads from the first angle to the second by the shorter
        // way. At 180 both ways are equally long, so only the size is checked.
        Assert.Equal((-20f, 20f, 180f), (Angles.Difference(10, 350), Angles.Difference(-10, 10), MathF.Abs(Angles.Difference(0, 180))));
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 1, 0)]
    [InlineData(0, -1, 0)]
    [InlineData(0, 0, -1)]
    [InlineData(1, -2, 3)]
    public void Looking_at_a_place_points_the_forward_axis_at_it(float x, float y, float z)
    {
        // The turned parent makes local and world axes differ, so LookAt fails here if it mixes
        // them up.
        Transform eye = NewObject(new Vector3(5, 5, 5), parent: NewObject(euler: new Vector3(30, 40, 50)));
        Vector3 target = eye.Position + new Vector3(x, y, z);
        eye.LookAt(target);
        Same(Vector3.Normalize(target - eye.Position), eye.Forward);
        // The eye must not roll, so its right axis stays level. Looking straight up or down leaves
        // no level direction to derive from the target, so those cases are left out.
        if (x != 0 || z != 0)
            Assert.Equal(0, eye.Right.Y, 1e-4f);
    }

    public static TheoryData<string, Vector3, Vector3, Vector3> Parents => new()
    {
        { "none", default, default, Vector3.One },
        { "moved", new(3, 4, 5), default, Vector3.One },
        { "turned", new(3, 4, 5), new(10, 70, 200), Vector3.One },
        { "scaled like an interface", new(1, 2, 0), default, new(0.01f) },
        { "turned and scaled", new(1, 2, 3), new(0, 0, 30), new(2) },
        { "unevenly scaled", new(1, 2, 3), default, new(2, 3, 0.5f) },
        { "mirrored", new(1, 2, 3), default, new(-1, 1, 1) },
        { "mirrored and turned", new(1, 2, 3), new(0, 0, 40), new(-2, 2, 2) },
    };

    [Theory]
    [MemberData(nameof(Parents))]
    public void A_new_parent_changes_nothing_in_the_world_when_asked_to(string what, Vector3 position, Vector3 euler, Vector3 scale)
    {
        Transform parent = NewObject(position, euler, scale, NewObject(new Vector3(7, 0, 0), new Vector3(0, 0, 90)));
        parent.SceneObject.Name = what;
        Transform moved = NewObject(new Vector3(9, 8, 7), euler: new Vector3(0, 0, 0), scale: new Vector3(1.5f));
        // With its axes along the parent's, the object can take up an uneven or mirrored scale. At
        // another angle the result would be skewed, which position, rotation and scale can't
        // express.
        moved.Rotation = parent.Rotation;
        // The origin and the tips of the three axes together reveal any change of place, rotation,
        // size or mirroring.
        Vector3[] corners = [.. new Vector3[] { new(0, 0, 0), new(1, 0, 0), new(0, 1, 0), new(0, 0, 1) }];
        Vector3[] before = [.. corners.Select(moved.TransformPoint)];

        moved.SetParent(parent, true);
        Assert.All(corners.Zip(before), c => Same(c.Second, moved.TransformPoint(c.First), 2e-3f));
        moved.SetParent(null, true);
        Assert.All(corners.Zip(before), c => Same(c.Second, moved.TransformPoint(c.First), 2e-3f));

        // Without keeping the world place, the local position stays and the object jumps to
        // wherever the parent puts it.
        Vector3 local = moved.LocalPosition;
        moved.SetParent(parent, false);
        Assert.Equal(local, moved.LocalPosition);
        Same(parent.TransformPoint(local), moved.Position);
    }

    [Fact]
    public void World_values_can_be_set_anywhere()
    {
        Transform child = NewObject(parent: NewObject(new Vector3(1, 2, 3), new Vector3(0, 0, 90), new Vector3(2)));
        child.Position = new Vector3(5, 6, 7);
        child.Euler = new Vector3(0, 0, 45);
        Same(new Vector3(5, 6, 7), child.Position);
        Same(new Vector3(0, 0, 45), child.Euler, 0.01f);
        // The parent is turned by 90 degrees, so 45 in the world is -45 locally, which reads as
        // 315.
        Same(new Vector3(0, 0, 315), child.LocalEuler, 0.01f);
        Same(new Vector3(2), child.LossyScale);
        child.Rotate(new Vector3(0, 0, 45));
        Same(new Vector3(0, 0, 90), child.Euler, 0.01f);
        child.RotateInWorld(new Vector3(0, 90, 0));
        // Before this turn, right is world y and forward is world z. A turn about the world's y
        // axis leaves right alone and takes forward to x, whereas one about the object's own y
        // axis would have moved right.
        Same(Vector3.UnitY, child.Right);
        Same(Vector3.UnitX, child.Forward);
        Same(new Vector3(1, 2, 3), child.InverseTransformPoint(child.TransformPoint(new Vector3(1, 2, 3))));
    }

    [Fact]
    public void Siblings_keep_their_order()
    {
        Transform parent = NewObject();
        foreach (string name in (string[])["a", "b", "c"])
            _ = new SceneObject(name, parent);
        parent.GetChild(2).SetAsFirstSibling();
        // The order is c a b by now, so this moves a. An index past the end means the last place.
        parent.GetChild(1).SiblingIndex = 99;
        Assert.Equal("c b a", string.Join(' ', parent.Children.Select(c => c.SceneObject.Name)));
        Assert.Equal(1, parent.FindChild("b")!.SiblingIndex);
        // Making an object the child of its own child would close a circle, so the call is refused
        // with one error and the parent stays at the top.
        parent.SetParent(parent.GetChild(0), true);
        Assert.Null(parent.Parent);
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// The true passed to the constructor asks for a RectTransform, and the cast relies on it.
    /// </summary>
    static RectTransform NewRect(Transform? parent = null, float width = 100, float height = 100)
    {
        RectTransform made = (RectTransform)new SceneObject("rect", parent, true).Transform;
        made.SizeDelta = new Vector2(width, height);
        return made;
    }

    /// <summary>
    /// Expected rectangles are x, y, width and height, measured from the centre of a 600 by 400
    /// parent, which thus reaches from (-300, -200) to (300, 200). At the upper right corner, x is
    /// 300 - 10 - 100 = 190 and y is 200 - 20 - 100 = 80. Stretch(1, 2, 3, 4) takes left, bottom,
    /// right and top, leaving 596 by 394. LocalPosition counts from the parent's pivot whatever the
    /// anchors are, so 7 becomes a left edge at 7 - 50 = -43.
    /// </summary>
    public static TheoryData<string, Action<RectTransform>, Rect> Layouts => new()
    {
        { "in the middle", r => { }, new(-50, -50, 100, 100) },
        { "at the upper right corner", r => { r.AnchorMin = r.AnchorMax = r.Pivot = Vector2.One; r.AnchoredPosition = new(-10, -20); }, new(190, 80, 100, 100) },
        { "filling its parent", r => r.Stretch(), new(-300, -200, 600, 400) },
        { "filling with edges", r => r.Stretch(1, 2, 3, 4), new(-299, -198, 596, 394) },
        { "along the lower edge", r => { r.AnchorMin = Vector2.Zero; r.AnchorMax = Vector2.UnitX; r.Pivot = Vector2.Zero; r.SizeDelta = new(-20, 50); r.AnchoredPosition = new(10, 0); }, new(-290, -200, 580, 50) },
        { "by its offsets", r => { r.OffsetMin = new(-10, -20); r.OffsetMax = new(30, 40); }, new(-10, -20, 40, 60) },
        { "by its offsets with another pivot", r => { r.Pivot = new(0.25f, 1); r.OffsetMin = new(-10, -20); r.OffsetMax = new(30, 40); }, new(-10, -20, 40, 60) },
        { "wider about its pivot", r => { r.Pivot = new(0, 0.5f); r.SetWidth(300); }, new(0, -50, 300, 100) },
        { "sized while stretched", r => { r.Stretch(); r.SetSize(new(100, 50)); }, new(-50, -25, 100, 50) },
        { "with its pivot moved inside", r => r.MovePivot(new(0, 0)), new(-50, -50, 100, 100) },
        { "moved by its local position", r => { r.AnchorMin = r.AnchorMax = Vector2.Zero; r.LocalPosition = new(7, 8, 9); }, new(-43, -42, 100, 100) },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void Anchors_offsets_and_pivot_place_a_rectangle_in_its_parent(string what, Action<RectTransform> arrange, Rect expected)
    {
        RectTransform parent = NewRect(null, 600, 400), child = NewRect(parent);
        child.SceneObject.Name = what;
        arrange(child);
        Span<Vector3> corners = new Vector3[4];
        // The corners run from the lower left over the upper left to the upper right. The parent
        // lies unscaled at the origin, so world and parent coordinates agree, and z is compared
        // with itself to leave it out.
        child.GetWorldCorners(corners);
        Same(new Vector3(expected.Min, corners[0].Z), corners[0]);
        Same(new Vector3(expected.Max, corners[2].Z), corners[2]);
        Same(new Vector3(expected.XMin, expected.YMax, corners[1].Z), corners[1]);
        Assert.Equal(expected.Size, child.Size);
        // Size is the span of the offsets plus the anchors' share of the parent: with edges 1, 2,
        // 3, 4 that is -4 + 600 = 596 across.
        Assert.Equal(expected.Size, child.OffsetMax - child.OffsetMin + parent.Size * (child.AnchorMax - child.AnchorMin));
    }

    [Fact]
    public void Rectangles_follow_their_parents_size()
    {
        RectTransform parent = NewRect(null, 600, 400), filling = NewRect(parent).Stretch(10, 10, 10, 10), inner = NewRect(filling, 0, 0);
        (inner.AnchorMin, inner.AnchorMax) = (new Vector2(0.5f, 0), Vector2.One);
        // The filling rectangle is 580 by 380 after its edges of 10, and the inner one takes its
        // right half at full height.
        Assert.Equal(new Vector2(290, 380), inner.Size);
        int version = inner.SizeVersion;
        parent.SizeDelta = new Vector2(220, 120);
        // The change passes through two levels: 220 by 120 leaves 200 by 100, and half of that
        // width is 100. The version has to change too, though nothing was set on the inner
        // rectangle itself.
        Assert.Equal(new Vector2(100, 100), inner.Size);
        Same(new Vector3(50, 0, 0), inner.Position);
        Assert.NotEqual(version, inner.SizeVersion);
    }

    [Fact]
    public void A_rectangle_keeps_its_place_in_the_world_under_a_new_parent()
    {
        RectTransform first = NewRect(null, 600, 400), second = NewRect(null, 200, 100), moved = NewRect(first, 50, 50);
        second.LocalPosition = new Vector3(70, 0, 0);
        second.LocalScale = new Vector3(0.5f);
        (moved.AnchorMin, moved.AnchorMax, moved.AnchoredPosition) = (Vector2.One, Vector2.One, new Vector2(-30, -30));
        Vector3 place = moved.Position;
        moved.SetParent(second, true);
        Same(place, moved.Position);
        // The new parent is scaled by 0.5, so the local scale has to become 2 for the world scale
        // to stay 1, while the size in units remains 50.
        Same(Vector3.One, moved.LossyScale);
        Assert.Equal(new Vector2(50), moved.Size);
    }
}
