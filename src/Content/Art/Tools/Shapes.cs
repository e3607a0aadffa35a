/*
 * Draws simple shapes on a canvas and builds paths for clipping or filling. The canvas methods
 * that take a paint dispose it after that one draw, so it can be created right in the call but not
 * used again. Nothing is cached here: a path belongs to whoever asked for it. Traced formats its
 * numbers the same way in every culture before Svg parses them, because a decimal comma would read
 * as a separator.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Outlines that many pictures share, and short ways to draw with them.</summary>
static class Shapes
{
    public static void Draw(this SKCanvas canvas, SKPath path, SKPaint paint)
    {
        using (paint)
            canvas.DrawPath(path, paint);
    }

    public static void Box(this SKCanvas canvas, SKRect box, float radius, SKPaint paint)
    {
        using (paint)
            canvas.DrawRoundRect(box, radius, radius, paint);
    }

    public static void Disc(this SKCanvas canvas, float x, float y, float radius, SKPaint paint)
    {
        using (paint)
            canvas.DrawCircle(x, y, radius, paint);
    }

    public static void Oval(this SKCanvas canvas, float x, float y, float wide, float high, SKPaint paint)
    {
        using (paint)
            canvas.DrawOval(x, y, wide, high, paint);
    }

    /// <summary>Everything drawn inside stays within the shape.</summary>
    public static void Within(this SKCanvas canvas, SKPath shape, Action draw)
    {
        canvas.Save();
        // A clip can only get narrower until the matching Restore, hence the Save before it; the
        // last argument smooths the clipped edge.
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        draw();
        canvas.Restore();
    }

    /// <summary>
    /// Each side moves, so a box 10 wide grown by 2 is 14 wide; a negative value shrinks it.
    /// </summary>
    public static SKRect Grown(this SKRect box, float by) => new(box.Left - by, box.Top - by, box.Right + by, box.Bottom + by);

    public static SKRect Moved(this SKRect box, float x, float y) => new(box.Left + x, box.Top + y, box.Right + x, box.Bottom + y);

    public static SKPath Rounded(SKRect box, float radius)
    {
        using SKPathBuilder path = new();
        path.AddRoundRect(box, radius, radius);
        return path.Detach();
    }

    public static SKPath Svg(string data) => SKPath.ParseSvgPathData(data);

    /// <summary>An outline with numbers put into it.</summary>
    public static SKPath Traced(FormattableString data) => Svg(FormattableString.Invariant(data));

    public static SKPath Round(float x, float y, float radius)
    {
        using SKPathBuilder path = new();
        path.AddCircle(x, y, radius);
        return path.Detach();
    }

    /// <param name="depth">How far the inner corners lie from the middle, as a share of the radius.</param>
    public static SKPath Star(float x, float y, float radius, int points = 5, float depth = 0.5f, float turn = 0, float soften = 0)
    {
        using SKPathBuilder path = new();
        for (int i = 0; i < points * 2; i++)
        {
            // Even steps are tips, odd ones inner corners. With 5 points a step is 36 degrees: the
            // first tip is at -90, straight up since y grows downwards, and the next corner at
            // -54, at half the radius by default.
            float angle = (i * 180f / points - 90 + turn) * MathF.PI / 180, distance = i % 2 == 0 ? radius : radius * depth;
            SKPoint corner = new(x + distance * MathF.Cos(angle), y + distance * MathF.Sin(angle));
            if (i == 0)
                path.MoveTo(corner);
            else
                path.LineTo(corner);
        }
        path.Close();
        SKPath star = path.Detach();
        return soften > 0 ? Softened(star, soften) : star;
    }

    /// <summary>The path with its corners rounded.</summary>
    public static SKPath Softened(SKPath path, float radius)
    {
        using SKPaint paint = new() { PathEffect = SKPathEffect.CreateCorner(radius), Style = SKPaintStyle.Fill };
        // Bakes the corner effect into the geometry, so the result also works as a clip; if no
        // path comes back, the corners stay sharp.
        return paint.GetFillPath(path) ?? path;
    }
}
