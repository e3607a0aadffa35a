/*
 * Checks that a camera's conversions between world, viewport and screen undo each other, agree
 * with the matrices used for drawing, and hold at many screen sizes. It also covers how cameras
 * and backdrops adapt to narrow screens, and reading pixels from the screen and from picture
 * files. Sizes are set through the host, and where components must react to them a step is run
 * before checking.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public sealed class DrawingCameraTests : DrawingTest
{
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 1440)]
    [InlineData(720, 1280)]
    [InlineData(1000, 333)]
    public void PlacesAndPixelsMeetAtEverySize(int width, int height)
    {
        Host.SetScreenSize(width, height);
        Vector3 middle = Camera.WorldToScreen(Vector3.Zero), top = Camera.WorldToScreen(new Vector3(0, 3.6f, 0));
        // The third number is the depth, and the viewport conversion below needs the same 100 to
        // land on the same plane.
        Assert.Equal(new Vector3(width / 2f, height / 2f, 100), middle);
        Assert.Equal(height, top.Y, 2);
        // The right edge lies at half the height times the aspect: at 1280 by 720 that is 3.6 *
        // 1280 / 720 = 6.4.
        Assert.Equal(3.6f * width / height, Camera.ViewportToWorld(new Vector3(1, 0.5f, 100)).X, 3);
        // Both projections are tried with a turned camera and a viewport covering part of the
        // screen, so no term of the conversions can drop out unnoticed.
        foreach (bool flat in (ReadOnlySpan<bool>)[true, false])
        {
            Camera.Orthographic = flat;
            Camera.Transform.Euler = new Vector3(10, -20, 5);
            Camera.Viewport = new Rect(0.1f, 0.2f, 0.5f, 0.7f);
            Vector3 point = new(1.2f, -0.7f, 3);
            AssertSame(point, Camera.ScreenToWorld(Camera.WorldToScreen(point)));
            AssertSame(point, Camera.ViewportToWorld(Camera.WorldToViewport(point)));
            Vector3 pixel = Camera.WorldToScreen(point);
            Ray ray = Camera.ScreenRay(new Vector2(pixel.X, pixel.Y));
            // Going along the ray by the distance from its origin must hit the point again,
            // wherever the ray begins.
            AssertSame(point, ray.At(Vector3.Distance(ray.Origin, point)));
        }

        static void AssertSame(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{expected} and {actual}");
    }

    /// <summary>
    /// The half height grows only where the half width would fall below 6.4. At 1024 by 768 it
    /// becomes 6.4 * 768 / 1024 = 4.8; at 2560 by 1080 just 2.7 would do, so it stays 3.6.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 3.6f)]
    [InlineData(2560, 1080, 3.6f)]
    [InlineData(1024, 768, 4.8f)]
    public void NarrowScreensShowMoreHeightAndBackdropsCoverThemAll(int width, int height, float halfHeight)
    {
        Camera over = NewCamera("over", 5);
        (over.FollowsScene, over.HalfHeight, over.Mask) = (true, 9, 2);
        Camera.LeastHalfWidth = 6.4f;
        SpriteRenderer picture = Draw("picture");
        picture.Sprite = new Sprite(new Texture(16, 9, null), new Rect(0, 0, 16, 9), new Vector2(0.5f), 1);
        picture.SceneObject.AddComponent<Backdrop>();
        RectTransform rectangle = new SceneObject("rectangle").AddComponent<RectTransform>();
        rectangle.SizeDelta = new Vector2(1600, 900);
        rectangle.SceneObject.AddComponent<Backdrop>();
        Host.SetScreenSize(width, height);
        // The new size takes effect on cameras and backdrops during a step.
        Host.Step();

        Assert.Equal(halfHeight, Camera.HalfHeight, 4);
        Assert.Equal(halfHeight, over.HalfHeight, 4);
        Vector2 seen = 2 * halfHeight * new Vector2(width / (float)height, 1), covered = new Vector2(16, 9) * picture.Transform.LocalScale.X;
        // The picture must cover both directions, and the next check wants one of them to fit
        // exactly, so it is no larger than needed. At 1024 by 768 the view is 12.8 by 9.6, and the
        // scale 9.6 / 9 gives about 17.07 by 9.6.
        Assert.True(covered.X > seen.X - 0.001f && covered.Y > seen.Y - 0.001f);
        Assert.True(covered.X < seen.X + 0.001f || covered.Y < seen.Y + 0.001f);
        Assert.Equal(covered.X, 1600 * rectangle.LocalScale.X, 3);
    }

    /// <summary>What is drawn must land where the conversions say, or touches miss what they see.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ThePictureAgreesWithTheConversions(bool flat)
    {
        Camera.Orthographic = flat;
        Camera.Transform.Euler = new Vector3(3, 8, 0);
        Vector3 point = new(1.5f, 2, -4), place = Camera.WorldToViewport(point);
        Vector4 clip = Vector4.Transform(new Vector4(point, 1), Camera.View * Camera.Projection);
        // Viewport places run from 0 to 1 and clip places from -1 to 1, hence the doubling and the
        // shift.
        Assert.Equal(place.X * 2 - 1, clip.X / clip.W, 4);
        Assert.Equal(place.Y * 2 - 1, clip.Y / clip.W, 4);
        Assert.InRange(clip.Z / clip.W, 0, 1);
    }

    [Fact]
    public void ReadingPixelsStaysWithinTheScreen()
    {
        Texture part = ScreenPixels.Read(1200, -50, 500, 100);
        // Only the overlap with the 1280 by 720 screen is read: 1200 to 1280 across and 0 to 50
        // up.
        Assert.Equal((80, 50), (part.Width, part.Height));
        Host.World.Graphics = null;
        // Without graphics the result is opaque black, not null.
        Assert.Equal((255, 0), (ScreenPixels.Read().Pixels![3], ScreenPixels.Read().Pixels![0]));
    }

    [Fact]
    public void PictureFilesKeepEveryPixel()
    {
        // Has opaque, half-opaque and empty pixels, so a loss in converting opacity would show.
        Texture texture = new(2, 2, [255, 0, 0, 255, 0, 128, 0, 128, 0, 0, 0, 0, 10, 20, 30, 255]);
        Texture again = PictureFile.Read(PictureFile.Png(texture))!;
        Assert.Equal((2, 2), (again.Width, again.Height));
        Assert.Equal(texture.Pixels, again.Pixels);
        Assert.Null(PictureFile.Read("no picture"u8));
    }
}
