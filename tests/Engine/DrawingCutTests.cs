/*
 * Checks what is cut away or left out by clip rectangles, canvas groups, sprite masks and shape
 * masks. Each test builds a small tree, draws a frame and looks at the recorder: the story gives
 * the names in drawing order, with masks in brackets, and the calls give corners, opacity and mask
 * state. A hundred canvas units make one unit in the recorded corners, so an image of the default
 * size spans from -0.5 to 0.5.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

/// <summary>Clips, masks and opacity.</summary>
public sealed class DrawingCutTests : DrawingTest
{
    readonly Transform canvas;

    public DrawingCutTests() => canvas = NewCanvas().Transform;

    /// <summary>
    /// The position is relative to the parent, so a nested clip moves and turns with the one around
    /// it.
    /// </summary>
    static ClipRect AddClip(Transform parent, float x, float y, float width, float height)
    {
        ClipRect clip = new SceneObject("clip", parent, true).AddComponent<ClipRect>();
        (clip.RectTransform.AnchoredPosition, clip.RectTransform.SizeDelta) = (new Vector2(x, y), new Vector2(width, height));
        return clip;
    }

    /// <summary>
    /// The clip reaches from -1 to 1. An image at 80 spans 0.3 to 1.3 and is cut to 0.3 to 1; one
    /// at 150 begins exactly at the edge, 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "-0.5 -0.5 0.5 0.5", "what lies inside stays whole")]
    [InlineData(150, 0, "1 -0.5 1 0.5", "what only touches the edge is gone")]
    [InlineData(80, 0, "0.3 -0.5 1 0.5", "what lies over the edge is cut there")]
    [InlineData(80, 130, "0.3 0.8 1 1", "also at a corner")]
    [InlineData(0, -400, "", "what lies outside isn't drawn")]
    public void AClipCutsWhatLiesBelowIt(float x, float y, string expected, string rule)
    {
        DrawImage("image", AddClip(canvas, 0, 0, 200, 200).Transform, x, y);
        Frame();
        // Nothing drawn gives an empty text, as there is no first call to look at. The invariant
        // format keeps the decimal point in every culture.
        string seen = Recorder.Calls.Count == 0 ? "" : FormattableString.Invariant(
            $"{Recorder.Calls[0].Min.X:0.##} {Recorder.Calls[0].Min.Y:0.##} {Recorder.Calls[0].Max.X:0.##} {Recorder.Calls[0].Max.Y:0.##}");
        // An image that only touches the edge may be dropped or be drawn with no width; both look
        // the same.
        if (x == 150)
            Assert.True(seen is "" || seen == expected, rule);
        else
            Assert.True(seen == expected, $"{rule}: {seen}");
    }

    [Fact]
    public void PicturesAreCutTogetherWithTheirPlaceOnThem()
    {
        DrawImage("image", AddClip(canvas, 0, 0, 200, 200).Transform, 75);
        Frame();
        Vertex[] corners = Recorder.Calls[0].Quads;
        // The image spans 0.25 to 1.25 and loses its last quarter at 1, so the texture place must
        // end at 0.75 rather than be squeezed to 1.
        Assert.Equal(0.25f, corners.Min(v => v.Position.X), 4);
        Assert.Equal(0.75f, corners.Max(v => v.Uv.X), 4);
        Assert.All(corners, v => Assert.Equal(v.Position.X - 0.25f, v.Uv.X, 4));
    }

    [Fact]
    public void NestedClipsCutAtBoth()
    {
        ClipRect outer = AddClip(canvas, 0, 0, 200, 40);
        ClipRect inner = AddClip(outer.Transform, 50, 0, 60, 400);
        DrawImage("image", inner.Transform);
        Frame();
        // The width comes from the inner clip, 50 - 30 to 50 + 30, and the height from the outer
        // one, 20 to each side.
        Assert.Equal((0.2f, 0.8f), (MathF.Round(Recorder.Calls[0].Min.X, 3), MathF.Round(Recorder.Calls[0].Max.X, 3)));
        Assert.Equal((-0.2f, 0.2f), (MathF.Round(Recorder.Calls[0].Min.Y, 3), MathF.Round(Recorder.Calls[0].Max.Y, 3)));
    }

    [Fact]
    public void TurnedClipsCutAlongTheirOwnEdges()
    {
        // Turned by 45 degrees, the square becomes a diamond. The inner clip turns back by the
        // same angle and is a level strip 0.2 high, so the image is cut by edges of both
        // directions.
        ClipRect turned = AddClip(canvas, 0, 0, 100, 100);
        turned.Transform.LocalEuler = new Vector3(0, 0, 45);
        ClipRect flat = AddClip(turned.Transform, 0, 0, 1000, 20);
        flat.Transform.LocalEuler = new Vector3(0, 0, -45);
        DrawImage("image", flat.Transform, size: 400);
        Frame();
        // Half the diagonal of a square with side 1, about 0.707.
        float widest = MathF.Sqrt(2) * 0.5f;
        Assert.Equal(widest, Recorder.Calls[0].Max.X, 3);
        Assert.Equal(0.1f, Recorder.Calls[0].Max.Y, 3);
        // Inside such a diamond the distances along both axes add up to no more than the half
        // diagonal; cutting to an upright box would break this at the corners.
        Assert.All(Recorder.Calls[0].Quads, v => Assert.InRange(MathF.Abs(v.Position.X) + MathF.Abs(v.Position.Y), 0, widest + 1e-3f));
    }

    [Fact]
    public void OpacityOfGroupsMultipliesDownTheTree()
    {
        CanvasGroup outer = new SceneObject("outer", canvas, true).AddComponent<CanvasGroup>();
        CanvasGroup inner = new SceneObject("inner", outer.Transform, true).AddComponent<CanvasGroup>();
        Image image = DrawImage("image", inner.Transform);
        (outer.alpha, inner.alpha, image.FadeAlpha) = (0.5f, 0.5f, 0.8f);
        Frame();
        // 0.5 * 0.5 * 0.8 * 255 = 51, with one step allowed for rounding.
        Assert.InRange(Recorder.Calls[0].Alpha, 50, 51);
        inner.ignoreParentGroups = true;
        Frame();
        // Without the outer group it is 0.5 * 0.8 * 255 = 102. Disabling the outer group must give
        // the same further down.
        Assert.InRange(Recorder.Calls[0].Alpha, 101, 102);
        outer.Enabled = false;
        inner.ignoreParentGroups = false;
        Frame();
        Assert.InRange(Recorder.Calls[0].Alpha, 101, 102);
    }

    [Theory]
    [InlineData("group")]
    [InlineData("fade")]
    [InlineData("color")]
    public void WhatCannotBeSeenIsNotDrawn(string means)
    {
        CanvasGroup group = new SceneObject("group", canvas, true).AddComponent<CanvasGroup>();
        Image image = DrawImage("image", group.Transform);
        SpriteRenderer sprite = Draw("sprite", group.Transform);
        Assert.Equal("image sprite", Frame());
        // Only one means is at work in each case; the others are set to fully visible.
        group.alpha = means == "group" ? 0 : 1;
        image.FadeAlpha = means == "fade" ? 0 : 1;
        image.Color = sprite.Color = means == "color" ? Color.Clear : Color.White;
        // Fading belongs to the image alone, so the sprite stays, while the group's opacity
        // reaches both.
        Assert.Equal(means == "fade" ? "sprite" : "", Frame());
    }

    [Fact]
    public void AGroupAddedLaterCounts()
    {
        Image image = DrawImage("image", canvas);
        // Drawn once before the group exists, so anything remembered about the image's groups has
        // to be renewed.
        Frame();
        image.SceneObject.AddComponent<CanvasGroup>().alpha = 0;
        Assert.Equal("", Frame());
    }

    [Fact]
    public void SpriteMasksCutThoseThatAskForIt()
    {
        SpriteRenderer inside = Draw("inside", null, 1), outside = Draw("outside", null, 2);
        Draw("free", null, 3);
        (inside.MaskInteraction, outside.MaskInteraction) = (MaskInteraction.VisibleInside, MaskInteraction.VisibleOutside);
        // With no mask about, nothing is inside and everything is outside.
        Assert.Equal("outside free", Frame());
        SpriteMask mask = new SceneObject("mask").AddComponent<SpriteMask>();
        mask.sprite = NewSprite("mask");
        Assert.Equal("[mask] inside outside free", Frame());
        int number = Recorder.Calls[0].State.Mask;
        // The mask and those that ask for it share one number; a drawing that doesn't ask carries
        // 0.
        Assert.Equal([(MaskMode.Write, number), (MaskMode.Inside, number), (MaskMode.Outside, number), (MaskMode.None, 0)],
            Recorder.Calls.Select(c => (c.State.MaskMode, c.State.Mask)));
        (mask.customRange, mask.backOrder, mask.frontOrder) = (true, 1, 2);
        // Order 1 sits on the back limit and no longer counts as within the mask's range, so
        // "inside" vanishes.
        Assert.Equal("[mask] outside free", Frame());
    }

    [Fact]
    public void AMaskInAGroupStaysThere()
    {
        Transform group = new SceneObject("group").AddComponent<SortingGroup>().Transform;
        SpriteMask mask = new SceneObject("mask", group).AddComponent<SpriteMask>();
        mask.sprite = NewSprite("mask");
        Draw("in group", group).MaskInteraction = MaskInteraction.VisibleInside;
        // Asks for the inside of a mask but lies outside the group, where this mask doesn't reach,
        // so it isn't drawn.
        Draw("elsewhere", null, 5).MaskInteraction = MaskInteraction.VisibleInside;
        Assert.Equal("[mask] in group", Frame());
    }

    [Fact]
    public void ShapeMasksCutWhatLiesBelowThem()
    {
        Image outer = DrawImage("outer", canvas);
        ShapeMask shape = outer.SceneObject.AddComponent<ShapeMask>();
        Image inner = DrawImage("inner", outer.Transform);
        inner.SceneObject.AddComponent<ShapeMask>();
        DrawImage("leaf", inner.Transform);
        DrawImage("sibling", outer.Transform);
        DrawImage("free", canvas);
        // The outer mask is written again before the inner one and once more before the sibling,
        // which must not be cut by the inner shape.
        Assert.Equal("outer [outer] inner [outer] [inner] leaf [outer] sibling free", Frame());
        DrawState leafMask = Recorder.Calls[4].State, leaf = Recorder.Calls[5].State;
        // The inner mask builds on the number of the outer one written just before it and takes
        // the next number; the leaf then tests against that.
        Assert.Equal((Recorder.Calls[3].State.Mask, leafMask.OuterMask + 1), (leafMask.OuterMask, leafMask.Mask));
        Assert.Equal((MaskMode.Inside, leafMask.Mask), (leaf.MaskMode, leaf.Mask));
        // Hides the picture but not its shape, which still cuts.
        shape.showGraphic = false;
        Assert.StartsWith("[outer] inner", Frame());
    }

    [Fact]
    public void ManyMasksNeverShareANumberUnwiped()
    {
        for (int i = 0; i < 400; i++)
        {
            Image hole = DrawImage($"hole{i}", canvas);
            hole.SceneObject.AddComponent<ShapeMask>();
            DrawImage($"leaf{i}", hole.Transform);
        }
        Frame();
        // However many masks there are, the numbers must stay within what the graphics offer.
        Assert.All(Recorder.Calls, c => Assert.InRange(c.State.Mask, 0, IGraphics.MaskCount));
        // One inside call for each leaf, so none is lost or joined with a leaf of another mask.
        Assert.Equal(400, Recorder.Calls.Count(c => c.State.MaskMode == MaskMode.Inside));
    }
}
