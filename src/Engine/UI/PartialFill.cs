/*
 * Turns a fill amount into quads by cutting the picture's rectangle with straight lines. Add picks
 * the lines: one for a linear fill, two through a pivot for each wedge of a radial one. AddCut
 * passes the rectangle through Cut once per line and writes what remains as quads, with texture
 * coordinates that match the position.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Draws the part of a picture that a gauge has reached.</summary>
static class PartialFill
{
    /// <summary>
    /// Each line adds at most one corner to a convex shape, so 4 become at most 6.
    /// </summary>
    const int MostCorners = 8;

    /// <param name="whole">What the share counts for.</param>
    /// <param name="seen">The part of it that the picture covers.</param>
    public static void Add(Geometry geometry, Rect whole, Rect seen, Rect uv, FillMethod method, int origin, float amount, Color color)
    {
        if (amount <= 0 || whole.Width <= 0 || whole.Height <= 0)
            return;
        // Corners go round the edge in order, as Cut needs neighbours to follow each other.
        Span<Vector2> shape = [seen.Min, new(seen.XMin, seen.YMax), seen.Max, new(seen.XMax, seen.YMin)];
        if (method <= FillMethod.Vertical)
        {
            Vector2 along = method == FillMethod.Horizontal ? Vector2.UnitX : Vector2.UnitY;
            // On a width of 200 an amount of 0.3 ends at 60 from origin 0 and keeps what lies
            // before it; from another origin it ends at 140 and keeps what lies beyond.
            Vector2 end = whole.Min + whole.Size * (origin == 0 ? amount : 1 - amount);
            // The second line has no direction, so each corner counts as inside and nothing more
            // is cut.
            AddCut(geometry, shape, end, origin == 0 ? -along : along, end, Vector2.Zero, seen, uv, color);
            return;
        }
        // Angles count in a square, however long the picture is, so that equal steps reach equal shares of its corners.
        (Vector2 pivot, Vector2 quarter, float start, float sweep) = method switch
        {
            FillMethod.Radial90 => (Corner(origin), Vector2.One, 90 + origin * 90, 90),
            FillMethod.Radial180 => (Edge(origin), origin % 2 == 0 ? new Vector2(0.5f, 1) : new Vector2(1, 0.5f), 180 + origin * 90, 180),
            _ => (new Vector2(0.5f), new Vector2(0.5f), 270 + origin * 90, 360f),
        };
        pivot = whole.Min + pivot * whole.Size;
        quarter *= whole.Size;
        // Two lines can bound a wedge of at most 180 degrees, so three quarters of a circle are
        // drawn as 180 and then 90. Angles fall from start, which fills clockwise.
        for (float done = 0, target = sweep * amount; done < target; done += 180)
        {
            float part = MathF.Min(180, target - done);
            float from = start - done - part, to = from + part;
            Vector2 low = Direction(from), high = Direction(to);
            // Dividing the inward directions by quarter measures the angle as if the picture were
            // square. On 200 by 100, 45 degrees from a corner thus runs through the opposite
            // corner.
            AddCut(geometry, shape, pivot, new Vector2(-low.Y, low.X) / quarter, pivot, new Vector2(high.Y, -high.X) / quarter, seen, uv, color);
        }
    }

    /// <summary>
    /// Counts round from the lower left: 1 is lower right, 2 upper right, 3 upper left.
    /// </summary>
    static Vector2 Corner(int origin) => new(origin is 1 or 2 ? 1 : 0, origin >= 2 ? 1 : 0);

    static Vector2 Edge(int origin) => origin switch { 0 => new(0.5f, 0), 1 => new(1, 0.5f), 2 => new(0.5f, 1), _ => new(0, 0.5f) };

    static Vector2 Direction(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(cos, sin);
    }

    /// <summary>Draws what lies on the inner side of two lines, each given by a point and the way inwards.</summary>
    static void AddCut(Geometry geometry, ReadOnlySpan<Vector2> shape, Vector2 pointA, Vector2 insideA, Vector2 pointB, Vector2 insideB, Rect seen, Rect uv, Color color)
    {
        Span<Vector2> once = stackalloc Vector2[MostCorners], twice = stackalloc Vector2[MostCorners];
        int count = Cut(shape, once, pointA, insideA);
        count = Cut(once[..count], twice, pointB, insideB);
        uint packed = Geometry.Pack(color);
        // Each quad covers two triangles of a fan around corner 0. With 5 corners the second quad
        // is 0, 3, 4, 4, its last triangle being empty. Fewer than 3 corners draw nothing.
        for (int i = 1; i + 1 < count; i += 2)
        {
            Span<Vertex> corner = geometry.AddQuad();
            corner[0] = Corner(twice[0]);
            corner[1] = Corner(twice[i]);
            corner[2] = Corner(twice[i + 1]);
            corner[3] = Corner(twice[Math.Min(i + 2, count - 1)]);
        }

        Vertex Corner(Vector2 at)
        {
            // Measured within the seen part, so a partial fill crops the picture instead of
            // squeezing it. The vertical share runs against the texture's.
            Vector2 share = (at - seen.Min) / seen.Size;
            return new Vertex { Position = new Vector3(at, 0), Uv = new Vector2(uv.XMin + uv.Width * share.X, uv.YMax - uv.Height * share.Y), Color = packed };
        }
    }

    /// <summary>
    /// Only signs and ratios of the distances count, so inside needs no unit length. The result
    /// must not share memory with the shape and needs room for one more corner.
    /// </summary>
    static int Cut(ReadOnlySpan<Vector2> shape, Span<Vector2> result, Vector2 point, Vector2 inside)
    {
        int count = 0;
        for (int i = 0; i < shape.Length; i++)
        {
            Vector2 a = shape[i], b = shape[(i + 1) % shape.Length];
            float from = Vector2.Dot(a - point, inside), to = Vector2.Dot(b - point, inside);
            if (from >= 0)
                result[count++] = a;
            // Strict comparisons keep a corner lying on the line from being added twice. Distances
            // of 30 and -10 put the crossing at 30 / 40 = 0.75 of the edge.
            if (from > 0 && to < 0 || from < 0 && to > 0)
                result[count++] = Vector2.Lerp(a, b, from / (from - to));
        }
        return count;
    }
}
