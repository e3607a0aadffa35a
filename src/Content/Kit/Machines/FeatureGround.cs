/*
 * Finds the mean colour of a theme's reel ground by drawing it small and averaging the pixels in
 * its middle.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

static class FeatureGround
{
    const int Width = 12;
    const int Height = 36;

    public static SKColor AverageOf(Theme theme)
    {
        using SKBitmap small = new(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKCanvas canvas = new(small);
        SKRect reel = SKRect.Create(130, 390);
        canvas.Clear(SKColors.Black);
        canvas.Scale(Width / reel.Width, Height / reel.Height);
        ReelGrounds.Draw(canvas, theme, reel);
        canvas.Flush();
        // Keeps columns 2 to 9 and rows 9 to 26, 144 pixels, so that the reel's edges don't sway
        // the mean.
        SKColor[] pixels = [.. small.Pixels.Where((_, i) => i % Width is > 1 and < Width - 2 && i / Width is > 8 and < Height - 9)];
        return new((byte)pixels.Average(p => p.Red), (byte)pixels.Average(p => p.Green), (byte)pixels.Average(p => p.Blue));
    }
}
