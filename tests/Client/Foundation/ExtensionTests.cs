/*
 * Pins down the extension methods that game code calls on arrays, lists, transforms, cameras,
 * images and gradients. Most tests build a small input, call the extension and compare with values
 * worked out by hand. Those for fading and moving also let the host run, because their result
 * comes about over simulated time. Several cases pass null or too little data, where a fallback
 * value is expected instead of an exception.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;

public class ExtensionTests : GameTest
{
    static RectTransform NewRect(string name = "rect", Transform? parent = null) => new SceneObject(name, parent, rect: true).Transform as RectTransform ?? throw new();

    [Fact]
    public void Numbers_become_values_when_there_are_enough()
    {
        float[] four = [1, 2, 3, 4], six = [1, 2, 3, 4, 5, 6];
        // Four numbers are too few for Float5 and Float6, which then come back as default; surplus
        // numbers, as in ToFloat2, are ignored.
        Assert.Equal((new Float2(1, 2), new Float3(1, 2, 3), default, default), (four.ToFloat2(), four.ToFloat3(), four.ToFloat5(), four.ToFloat6()));
        Assert.Equal((new Float5(1, 2, 3, 4, 5), new Float6(1, 2, 3, 4, 5, 6)), (six.ToFloat5(), six.ToFloat6()));
        Assert.Equal((new Vector2(1, 2), Vector2.Zero), (four.ToVector2(), new float[1].ToVector2()));
        // The angle is in degrees, and 90 points along +Z. The tolerance is there because the
        // cosine of a right angle is not exactly zero in floats.
        Assert.InRange(Vector3.Distance(Vector3.UnitZ, 90f.ToHorizontalVector()), 0, 1e-6f);
        "id 7".CopyToClipboard();
        Assert.Equal("id 7", Host.World.Services.Clipboard);
    }

    [Fact]
    public void Lists_are_reshaped_joined_and_shuffled()
    {
        int[] six = [1, 2, 3, 4, 5, 6];
        // With true the numbers fill row after row, with false column after column, so the 2 lands
        // at [0, 1] or at [1, 0].
        Assert.Equal(new[,] { { 1, 2, 3 }, { 4, 5, 6 } }, six.ConvertTo2D(2, true));
        Assert.Equal(new[,] { { 1, 3, 5 }, { 2, 4, 6 } }, six.ConvertTo2D(2, false));
        Assert.Equal("x1, x2", new[] { 1, 2 }.ToEachString(", ", "x", ""));
        // A null element is written out as the word null between prefix and suffix, whereas a null
        // array gives an empty string.
        Assert.Equal(("<null>", ""), (new string?[] { null }.ToEachString(",", "<", ">"), ((int[]?)null).ToEachString(",", "<", ">")));
        Assert.Equal((true, false, 1, -1), (six.Contains(6), six.Contains(7), six.IndexOf(2), six.IndexOf(0)));
        List<int> cards = [.. Enumerable.Range(0, 50)];
        cards.Shuffle();
        // An unchanged order is possible, but only once in 50! shuffles. The sorted comparison
        // below proves that no card is lost or doubled.
        Assert.NotEqual(Enumerable.Range(0, 50), cards);
        Assert.Equal(Enumerable.Range(0, 50), cards.Order());
    }

    [Fact]
    public void Objects_are_found_and_layered_with_their_trees()
    {
        Layers.Define(9, "Nine");
        Transform top = new SceneObject("PopupRoot").Transform, middle = new SceneObject("middle", top).Transform, leaf = new SceneObject("leaf", middle).Transform;
        top.ToLayer("Nine");
        Assert.Equal((9, 9), (top.SceneObject.Layer, leaf.SceneObject.Layer));
        Assert.Same(top, leaf.FindInParent("Window", "Popup"));
        // "middle" contains "le" too, so this also shows that the search begins with the transform
        // itself and stops at the nearest match.
        Assert.Same(leaf, leaf.FindInParent("le"));
        Assert.Null(leaf.FindInParent("none"));
    }

    [Fact]
    public void Cameras_tell_what_they_see()
    {
        Vector2 missing = new(3, 4);
        Assert.Equal((missing, missing), (((Camera?)null).ClippingSizeOfOrthographic(missing), ((Camera?)null).ClippingSizeOfPerspective(5, missing)));
        Camera camera = New<Camera>();
        camera.Aspect = 2;
        camera.HalfHeight = 3;
        camera.FieldOfView = 90;
        // Height is twice the half height, 2 * 3 = 6, and width is that times the aspect, 12. In
        // perspective, at distance 5, the height is 2 * 5 * tan(45°) = 10 and the width 20.
        Assert.Equal(new Vector2(12, 6), camera.ClippingSizeOfOrthographic(missing));
        Assert.InRange(Vector2.Distance(new Vector2(20, 10), camera.ClippingSizeOfPerspective(5, missing)), 0, 1e-4f);
    }

    [Fact]
    public void Rectangles_grow_around_their_pivots()
    {
        RectTransform parent = NewRect(), rect = NewRect("child", parent);
        parent.SetSize(new Vector2(400, 300));
        rect.Stretch(10, 20, 30, 40);
        rect.Pivot = new Vector2(0, 0.5f);
        // Read after the pivot is set, since these edges are the baseline for both resizes below.
        float left = rect.OffsetMin.X, bottom = rect.OffsetMin.Y, top = rect.OffsetMax.Y;
        rect.SetWidth(500);
        // The height is 300 - 20 - 40 = 240. With the pivot at the left edge the added width all
        // goes to the right, so the left offset stays.
        Assert.Equal((500, 240), (rect.GetWidth(), rect.GetHeight()));
        Assert.Equal((left, bottom, top), (rect.OffsetMin.X, rect.OffsetMin.Y, rect.OffsetMax.Y));
        rect.SetSizeDelta(new Vector2(100, 100));
        // SetSizeDelta sets the final size even though the anchors are stretched: the height falls
        // from 240 to 100, and the centred pivot takes 70 of the 140 from below.
        Assert.Equal((left, bottom + 70), (rect.OffsetMin.X, rect.OffsetMin.Y));
        parent.LocalScale = new Vector3(2, 3, 1);
        rect.FullArea();
        // The world rectangle includes the parent's scale: 400 * 2 by 300 * 3, centred on the
        // origin.
        Assert.Equal(new Rect(-400, -450, 800, 900), rect.GetWorldRect());
    }

    [Fact]
    public void Pictures_fade_in_fitted()
    {
        Image image = NewRect().SceneObject.AddComponent<Image>();
        Sprite wide = new(new Texture(200, 100, null), new Rect(0, 0, 200, 100));
        image.SetPicture(wide);
        Assert.Equal((0, wide, true, new Vector3(2, 2, 1)), (image.Color.A, image.Sprite, image.PreserveAspect, image.Transform.LocalScale));
        Host.Run(0.4);
        Assert.Equal(1, image.Color.A);
        // The longer side decides: 50 / 200 = 0.25 on both axes.
        image.ScaleToFit(50);
        Assert.Equal((new Vector2(200, 100), new Vector3(0.25f, 0.25f, 1)), (image.RectTransform.Size, image.Transform.LocalScale));

        image.SetPicture(wide);
        // Clearing the picture right after setting it must also end the fade just begun, or the
        // alpha would climb back to 1.
        image.SetPicture(null);
        Host.Run(0.4);
        Assert.Equal((0, null), (image.Color.A, image.Sprite));
        image.ScaleToFit(10);
        // Without a sprite there is nothing to fit: 10 / 200 would give 0.05, but the scale is
        // expected to be 2.
        Assert.Equal(0.25f * 8, image.Transform.LocalScale.X);
    }

    [Fact]
    public void Gradients_are_compared_by_keys_or_by_looks()
    {
        Gradient a = new(Color.White, Color.Black), same = new(Color.White, Color.Black);
        Gradient longer = new([new(Color.White, 0), new(new Color(0.5f, 0.5f, 0.5f), 0.5f), new(Color.Black, 1)], [new(1, 0), new(1, 1)]);
        Gradient other = new(Color.White, Color.Black.WithAlpha(0.5f));
        Assert.Equal((true, false, false), (a.Compare(same), a.Compare(longer), a.Compare(other)));
        // The middle key of the longer gradient lies on the straight blend, so nine samples see no
        // difference. With one sample or none, the differing alpha at the end goes unnoticed.
        Assert.Equal((true, false, true, true), (a.QuickCompare(longer, 9), a.QuickCompare(other, 9), a.QuickCompare(other, 1), a.QuickCompare(other, 0)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_object_moves_along_a_curve(bool local)
    {
        Transform parent = new SceneObject("parent").Transform, mover = new SceneObject("mover", parent).Transform;
        parent.Position = new Vector3(100, 0, 0);
        Vector3 origin = local ? Vector3.Zero : parent.Position;
        // The first point is the control point and the last the destination. Halfway, the
        // quadratic curve gives 0.5 * (0, 2) + 0.25 * (2, 2) = (0.5, 1.5), starting from zero.
        Vector3[] way = [origin + new Vector3(0, 2, 0), origin + new Vector3(2, 2, 0)];
        Tween tween = (local ? mover.BezierLocalMove(way, 1) : mover.BezierMove(way, 1)).SetEase(Ease.Linear);
        Host.Run(0.5);
        Assert.InRange(Vector3.Distance(new Vector3(0.5f, 1.5f, 0), mover.LocalPosition), 0, 0.05f);
        Host.Run(0.6);
        Assert.InRange(Vector3.Distance(new Vector3(2, 2, 0), mover.LocalPosition), 0, 1e-4f);
        Assert.True(tween.IsComplete);
    }
}
