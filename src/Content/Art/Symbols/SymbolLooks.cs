/*
 * Turns one drawing of a symbol into its idle, hit, dim, blurred and appearing looks. The first
 * look that is painted renders the drawing to an image, and later ones reuse it through Show,
 * which only adds a filter.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>The looks of one symbol, all made from the same drawing.</summary>
sealed class SymbolLooks(float width, float height, float density, Action<SKCanvas> draw, SKColor glow)
{
    /// <summary>
    /// Rounded up so that no part of a pixel is cut off: a width of 100.5 at density 1.5 needs 151
    /// pixels.
    /// </summary>
    readonly Lazy<SKImage> drawing = new(() =>
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(width * density), (int)MathF.Ceiling(height * density), SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(density);
        draw(surface.Canvas);
        return surface.Snapshot();
    });

    public void Idle(SKCanvas c) => Show(c, null);

    /// <summary>Brighter, in a light that fills the margin of the cell.</summary>
    public void Hit(SKCanvas c)
    {
        // Solid turns alpha a into 3a - 2: 0.9 becomes 0.7, and two thirds or less becomes
        // nothing. Without it the light would grow from the soft shadow. Light and rim go first,
        // to lie behind the symbol.
        Show(c, Relief.Halo(5, glow, 2.2f, Solid()));
        Show(c, Relief.Around(2.4f, Ink.Mix(glow, SKColors.White, 0.75f), Solid()));
        Show(c, SKImageFilter.CreateColorFilter(Colors.Adjust(1.15f, 1.1f, 0.03f)));
    }

    public void Dim(SKCanvas c) => Show(c, SKImageFilter.CreateColorFilter(Colors.Adjust(0.6f, 0.42f)));

    /// <summary>
    /// Hardly any blur across and much along the height, like a reel in motion.
    /// </summary>
    public void Blur(SKCanvas c) => Show(c, SKImageFilter.CreateBlur(0.4f, 11));

    public void Appear(SKCanvas c)
    {
        Show(c, Relief.Halo(4.5f, SKColors.White, 1.8f, Solid()));
        Show(c, SKImageFilter.CreateColorFilter(Colors.Haze(SKColors.White, 1), Solid()));
    }

    /// <summary>The symbol without its soft shadow.</summary>
    static SKImageFilter Solid() => SKImageFilter.CreateColorFilter(SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 3, -2]));

    void Show(SKCanvas c, SKImageFilter? filter)
    {
        using SKPaint paint = new() { ImageFilter = filter };
        c.DrawImage(drawing.Value, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Nearest), paint);
    }
}
