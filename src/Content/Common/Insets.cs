namespace Pelmora.Content;

using SkiaSharp;

static class Insets
{
    /// <summary>Draws a field of 100 by 100 somewhere else, in another size.</summary>
    public static void Inset(this SKCanvas canvas, float left, float top, float size, Action<SKCanvas> draw)
    {
        canvas.Save();
        canvas.Translate(left, top);
        canvas.Scale(size / 100);
        draw(canvas);
        canvas.Restore();
    }
}
