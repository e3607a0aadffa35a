/*
 * Writes textures and sprites into a bundle in memory, opens it from the bytes and compares what
 * comes back. The tests cover an exact round trip, one where colours may change within a limit,
 * and a picture whose data can't be read.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public sealed class DrawingBundleTests : EngineTest
{
    [Fact]
    public void PicturesAndSpritesComeThroughABundle()
    {
        byte[] pixels = new byte[8 * 4 * 4];
        new Random(5).NextBytes(pixels);
        // Every fourth byte from index 3 is the opacity. At 255 no random colour byte can exceed
        // it.
        for (int i = 3; i < pixels.Length; i += 4)
            pixels[i] = 255;
        Texture texture = new(8, 4, pixels) { Mipmaps = true };
        Sprite sprite = new(texture, new Rect(1, 2, 3, 2), new Vector2(0, 1), 50, new Vector4(1, 0, 1, 0)) { Margin = new Vector4(4, 3, 2, 1) };
        SceneObject template = SceneObject.Blueprint("template");
        template.AddComponent<SpriteRenderer>().Sprite = sprite;
        BundleWriter writer = new("art", new ContentHash(1, 2));
        writer.Add("Pictures/Sheet.png", texture);
        writer.Add("Sprites/Fish", sprite);
        writer.Add("fish", template);
        BundleFile bundle = BundleFile.Open(writer.ToArray())!;
        Sprite read = bundle.Load<SceneObject>("fish")!.GetComponent<SpriteRenderer>()!.Sprite!;
        // The sprite reached through the template and the one loaded by its own path must be one
        // object, not two.
        Assert.Same(bundle.Load<Sprite>("sprites/fish"), read);
        Assert.Equal((sprite.Area, sprite.Pivot, 50, sprite.Border, sprite.Margin), (read.Area, read.Pivot, read.PixelsPerUnit, read.Border, read.Margin));
        Assert.Equal((8, 4, true), (read.Texture.Width, read.Texture.Height, read.Texture.Mipmaps));
        Assert.Equal(pixels, read.Texture.Pixels);
        // The pixels must stay readable after this call, until closing with true takes them away.
        read.Texture.TakenOver();
        Assert.Equal(pixels, read.Texture.Pixels);
        bundle.Close(true);
        Assert.Null(read.Texture.Pixels);
    }

    [Fact]
    public void APictureThatMayLoseALittleKeepsItsOpacityAndItsExactAreas()
    {
        const int Width = 40, Height = 24, MostLoss = 24;
        // Covers columns 5 to 16 and rows 3 to 11; these pixels must come back unchanged.
        Rect exact = new(5, 3, 12, 9);
        byte[] pixels = new byte[Width * Height * 4];
        for (int i = 0; i < Width * Height; i++)
        {
            int x = i % Width, y = i / Width;
            // The first two columns are clear; elsewhere opacity falls by 4 a row, from 255 to
            // 163.
            byte opacity = (byte)(x < 2 ? 0 : 255 - y * 4);
            for (int channel = 0; channel < 3; channel++)
                pixels[i * 4 + channel] = (byte)(opacity * (x + y * channel) / (Width + Height * 2));
            pixels[i * 4 + 3] = opacity;
        }
        BundleWriter writer = new("art", new ContentHash(1, 2));
        writer.Add("photo", new Texture(Width, Height, pixels), [exact]);
        byte[] read = BundleFile.Open(writer.ToArray())!.Load<Texture>("photo")!.Pixels!;
        for (int i = 0; i < pixels.Length; i++)
        {
            int x = i / 4 % Width, y = i / 4 / Width;
            // Opacity is exact everywhere, colours only inside the area; other colours may be off
            // by up to 24.
            bool mustStay = i % 4 == 3 || x >= exact.XMin && x < exact.XMax && y >= exact.YMin && y < exact.YMax;
            Assert.InRange(Math.Abs(read[i] - pixels[i]), 0, mustStay ? 0 : MostLoss);
        }
        // Makes sure something was lost at all, or the limits above would prove nothing.
        Assert.NotEqual(pixels, read);
    }

    [Fact]
    public void ADamagedPictureIsReportedAndEmpty()
    {
        BundleWriter writer = new("art", new ContentHash(1, 2));
        // Stores raw bytes under the picture kind, going round the texture writer.
        writer.Add("bad", PictureFormat.PictureKind, [2, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 1, 2, 3]);
        Texture texture = BundleFile.Open(writer.ToArray())!.Load<Texture>("bad")!;
        // Loading still gives a texture, with zeroed pixels, and one error that names the entry.
        Assert.Equal(new byte[8], texture.Pixels);
        Assert.Contains("bad", Assert.Single(TakeErrors()));
    }
}
