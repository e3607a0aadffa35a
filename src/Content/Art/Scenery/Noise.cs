/*
 * Turns integer hashes into smooth noise in two forms: a curve over x for outlines, and a grey
 * image that repeats for surfaces. Line and MakeTile both come down to Value, which depends on its
 * arguments alone, so a seed gives the same shape at each draw. The image is made by a factory
 * handed to Pattern, and Tile returns it as a shader with the caller's scale and shift.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Smooth random values for the outlines and surfaces of nature.</summary>
static class Noise
{
    const int TileSide = 256;

    static readonly Pattern tile = new(SKColors.White, MakeTile);

    /// <summary>A soft grey pattern that repeats without a seam: full opacity is white, none black.</summary>
    public static SKShader Tile(float scaleX, float scaleY, float shiftX = 0, float shiftY = 0) =>
        tile.Tiled(SKMatrix.CreateScaleTranslation(scaleX, scaleY, shiftX, shiftY));

    /// <summary>From -1 to 1, smooth along x; several sizes of waves on top of each other.</summary>
    public static float Line(float x, int seed, int octaves = 4)
    {
        float sum = 0, size = 1, total = 0;
        for (int i = 0; i < octaves; i++)
        {
            sum += Wave(x, seed + i * 31) * size;
            total += size;
            size *= 0.5f;
            x *= 2.03f;
        }
        // Dividing by the summed weights keeps the result from -1 to 1 for any count of octaves
        // from 1 up; 0 octaves would give 0 / 0, which is NaN.
        return sum / total;
    }

    static float Wave(float x, int seed)
    {
        // Floor, not a plain cast, keeps t from 0 to 1 left of zero: x = -0.3 gives cell -1 and t
        // = 0.7.
        int cell = (int)MathF.Floor(x);
        float t = x - cell;
        t = t * t * (3 - 2 * t);
        return Value(cell, seed) * (1 - t) + Value(cell + 1, seed) * t;
    }

    static float Value(int cell, int seed)
    {
        // The hash relies on products that wrap on overflow, so it needs an unchecked context.
        uint h = (uint)(cell * 374761393 + seed * 668265263);
        h = (h ^ h >> 13) * 1274126177;
        // The low 16 bits, 0 to 65535, map to -1 to 1.
        return ((h ^ h >> 16) & 0xffff) / 32767.5f - 1;
    }

    static unsafe SKImage MakeTile()
    {
        SKImageInfo info = new(TileSide, TileSide, SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKBitmap bitmap = new(info);
        uint* pixels = (uint*)bitmap.GetPixels();
        for (int y = 0; y < TileSide; y++)
            for (int x = 0; x < TileSide; x++)
            {
                float sum = 0, size = 0.5f;
                for (int cells = 4; cells <= 64; cells *= 2, size *= 0.55f)
                    sum += size * Cell(x * cells / (float)TileSide, y * cells / (float)TileSide, cells);
                uint level = (uint)Math.Clamp((sum * 1.1f + 0.5f) * 255, 0, 255);
                // Premultiplied white has its alpha in the colour channels too, so the four bytes
                // are equal.
                pixels[y * TileSide + x] = level << 24 | level << 16 | level << 8 | level;
            }
        return SKImage.FromBitmap(bitmap);
    }

    static float Cell(float x, float y, int cells)
    {
        int cx = (int)x, cy = (int)y;
        float tx = x - cx, ty = y - cy;
        (tx, ty) = (tx * tx * (3 - 2 * tx), ty * ty * (3 - 2 * ty));
        // The remainder joins the rim to the opposite side: with 4 cells, the corner right of cell
        // 3 is cell 0 again.
        float Corner(int dx, int dy) => Value((cx + dx) % cells * 131 + cells, (cy + dy) % cells * 17 + cells);
        float top = Corner(0, 0) * (1 - tx) + Corner(1, 0) * tx, bottom = Corner(0, 1) * (1 - tx) + Corner(1, 1) * tx;
        return top * (1 - ty) + bottom * ty;
    }
}
