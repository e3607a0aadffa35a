/*
 * Appends rectangles to a geometry that the caller owns and clears. Both ways take the target
 * rectangle in the caller's units, with unit converting from sprite pixels. The margin is space
 * that belongs to the sprite's size but not to its texture area, so positions are moved in by it
 * while the texture coordinates leave it out. Texture coordinates run downwards, hence the lower
 * edge takes YMax.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Fills a rectangle with a sprite in more ways than stretching it, for the world and for user interfaces.</summary>
static class SpriteShapes
{
    const int MostTiles = 4096;

    /// <summary>Nine parts: the borders keep their size as long as they fit.</summary>
    /// <param name="unit">How large a pixel of the sprite's borders is.</param>
    public static void AddSliced(Geometry geometry, Sprite sprite, Rect place, float unit, Color color)
    {
        Vector4 border = sprite.Border, margin = sprite.Margin;
        Vector4 edge = border * unit;
        // Borders too wide for the place shrink together: edges of 8 and 12 in a width of 10 give
        // 0.5, so they become 4 and 6 and the middle vanishes. The tiny minimum avoids dividing by
        // zero without borders.
        float shrinkX = MathF.Min(1, place.Width / MathF.Max(1e-6f, edge.X + edge.Z));
        float shrinkY = MathF.Min(1, place.Height / MathF.Max(1e-6f, edge.Y + edge.W));
        Rect uv = sprite.Uv;
        Vector2 pixel = new(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        ReadOnlySpan<float> x = [place.XMin + margin.X * unit * shrinkX, place.XMin + edge.X * shrinkX, place.XMax - edge.Z * shrinkX, place.XMax - margin.Z * unit * shrinkX];
        ReadOnlySpan<float> y = [place.YMin + margin.Y * unit * shrinkY, place.YMin + edge.Y * shrinkY, place.YMax - edge.W * shrinkY, place.YMax - margin.W * unit * shrinkY];
        // The area starts after the margin, so a border of 10 with a margin of 4 reaches only 6
        // pixels into it.
        ReadOnlySpan<float> u = [uv.XMin, uv.XMin + (border.X - margin.X) * pixel.X, uv.XMax - (border.Z - margin.Z) * pixel.X, uv.XMax];
        ReadOnlySpan<float> v = [uv.YMax, uv.YMax - (border.Y - margin.Y) * pixel.Y, uv.YMin + (border.W - margin.W) * pixel.Y, uv.YMin];
        // Columns and rows without any extent are skipped, such as those of a missing border.
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    geometry.AddRect(
                        Rect.FromEdges(x[column], y[row], x[column + 1], y[row + 1]),
                        Rect.FromEdges(u[column], v[row + 1], u[column + 1], v[row]), color);
    }

    /// <summary>Repeats the sprite from the lower left corner; the last ones are cut.</summary>
    public static void AddTiled(Geometry geometry, Sprite sprite, Rect place, float unit, Color color)
    {
        Vector2 tile = sprite.Size * unit;
        if (tile.X <= 0 || tile.Y <= 0 || place.Width <= 0 || place.Height <= 0)
            return;
        // The small deduction absorbs rounding: a ratio of 3.00001 gives 3 columns instead of a
        // sliver of a fourth, while 2.5 still gives 3.
        int columns = (int)MathF.Ceiling(place.Width / tile.X - 1e-4f), rows = (int)MathF.Ceiling(place.Height / tile.Y - 1e-4f);
        // Multiplied as long, since the product could overflow an int. Above the limit one
        // stretched sprite takes the place of the tiles.
        if ((long)columns * rows > MostTiles)
        {
            geometry.AddRect(place, sprite.Uv, color);
            return;
        }
        Rect uv = sprite.Uv;
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                Vector2 corner = place.Min + new Vector2(column, row) * tile;
                // Tiles advance by the full size, margins included, so the gaps between them
                // remain.
                Rect whole = new(corner + new Vector2(sprite.Margin.X, sprite.Margin.Y) * unit, sprite.Area.Size * unit);
                Rect part = whole.Intersect(place);
                // A last tile may have nothing but its margin inside the place.
                if (part.Width <= 0 || part.Height <= 0)
                    continue;
                // The texture is cut by the same share as the tile: if a quarter of its width is
                // left and its coordinates span 0 to 0.5, right becomes 0.125.
                float right = uv.XMin + uv.Width * (part.XMax - whole.XMin) / whole.Width;
                float top = uv.YMax - uv.Height * (part.YMax - whole.YMin) / whole.Height;
                geometry.AddRect(part, Rect.FromEdges(uv.XMin, top, right, uv.YMax), color);
            }
    }
}
