/*
 * Draws back, wall and front in that order on one canvas, changes the wall from case to case, and
 * compares the names the recorder saw.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

/// <summary>What an opaque picture hides is left out, and nothing else.</summary>
public sealed class CoverTests : DrawingTest
{
    /// <summary>
    /// Each later row spoils one condition of the first. In the last, the wall's left edge lies at
    /// 2400 - 2500 = -100, leaving the left of the view open.
    /// </summary>
    [Theory]
    [InlineData(true, 1f, 5000, 0, "wall front")]
    [InlineData(false, 1f, 5000, 0, "back wall front")]
    [InlineData(true, 0.9f, 5000, 0, "back wall front")]
    [InlineData(true, 1f, 300, 0, "back wall front")]
    [InlineData(true, 1f, 5000, 2400, "back wall front")]
    public void OnlyAnOpaquePictureOverTheWholeViewHidesWhatCameBefore(bool opaque, float alpha, float size, float x, string drawn)
    {
        Transform canvas = NewCanvas().Transform;
        DrawImage("back", canvas);
        Image wall = DrawImage("wall", canvas, x);
        (wall.Texture!.IsOpaque, wall.Color, wall.RectTransform.SizeDelta) = (opaque, Color.White.WithAlpha(alpha), new Vector2(size));
        DrawImage("front", canvas);
        Frame();
        Assert.Equal(drawn, Recorder.Story);
    }
}
