namespace Pelmora.Content;

using SkiaSharp;

/// <summary>
/// Pixels that many pictures draw with, over and over in both directions. A drawing that is only noted gets a single pixel in their
/// place: noted pixels are encoded at every use, and these can only change together with the recipes.
/// </summary>
sealed class Pattern(SKColor sign, Func<SKImage> make)
{
    readonly Lazy<SKImage> pixels = new(make);
    readonly Lazy<SKImage> standIn = new(() =>
    {
        using SKBitmap pixel = new(1, 1);
        pixel.SetPixel(0, 0, sign);
        return SKImage.FromBitmap(pixel);
    });

    public SKShader Tiled(SKMatrix place) =>
        (Picture.IsNoted ? standIn : pixels).Value.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear), place);
}
