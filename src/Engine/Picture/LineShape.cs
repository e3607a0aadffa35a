/*
 * Turns a line's points into quads in the batch. The constructor measures the line, then Draw
 * walks it once: caps and corners hand cuts to Add, which joins each to the one before through
 * Connect. Cuts must therefore arrive in order along the line, and an instance serves one Draw, as
 * the last cut stays remembered. Positions and lengths are in world space, and the batch needs its
 * view set beforehand.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Builds a line as a band that faces the camera, with round corners and edges that fade over one pixel.</summary>
ref struct LineShape
{
    /// <summary>A cut across the band: both edges, and the ways out of it there.</summary>
    readonly record struct Cut(Vector3 Left, Vector3 Right, Vector3 LeftOut, Vector3 RightOut, float Along, uint Color);

    readonly QuadBatch batch;
    readonly LineRenderer line;
    readonly IReadOnlyList<Vector3> points;
    readonly Matrix4x4 toWorld;
    readonly float scale;
    readonly float length;
    Cut last;
    bool hasLast;

    public LineShape(QuadBatch batch, LineRenderer line, IReadOnlyList<Vector3> points, in Matrix4x4 toWorld)
    {
        this.batch = batch;
        this.line = line;
        this.points = points;
        this.toWorld = toWorld;
        // One factor for the width, from the length of the first matrix row: an object stretched
        // by 2 along x turns a width of 0.1 into 0.2, however it is stretched along y.
        scale = line.useWorldSpace ? 1 : new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length();
        for (int i = 1; i < points.Count; i++)
            length += Vector3.Distance(Point(i - 1), Point(i));
        if (line.loop)
            length += Vector3.Distance(Point(points.Count - 1), Point(0));
    }

    public void Draw()
    {
        // With all points in one place, the shares along / length would divide by zero.
        if (length <= 0)
            return;
        int count = points.Count, last = line.loop ? count : count - 1;
        float along = 0;
        for (int i = 0; i <= last; i++)
        {
            Vector3 here = Point(i % count);
            Vector3 before = i > 0 ? Point(i - 1) : line.loop ? Before(0, here) : here;
            Vector3 after = i < last ? After(i, here) : line.loop ? After(0, here) : here;
            if (i > 0)
                along += Vector3.Distance(before, here);
            if (i > 0 && before == here)
                continue;
            // A direction is zero at an open end or where the line runs straight at the viewer;
            // the one from the other side then stands in.
            Vector3 to = Direction(here, after), from = Direction(before, here);
            if (to == Vector3.Zero)
                to = from;
            if (from == Vector3.Zero)
                from = to;
            if (i == 0 && !line.loop)
                AddCap(here, to, along, true);
            AddCorner(here, from, to, along);
            if (i == last && !line.loop)
                AddCap(here, from, along, false);
        }
    }

    readonly Vector3 Point(int index) => line.useWorldSpace ? points[index] : Vector3.Transform(points[index], toWorld);

    /// <summary>The next point that lies elsewhere.</summary>
    readonly Vector3 After(int index, Vector3 here)
    {
        int last = line.loop ? index + points.Count - 1 : points.Count - 1;
        for (int i = index + 1; i <= last; i++)
            if (Point(i % points.Count) is var point && point != here)
                return point;
        return here;
    }

    /// <summary>
    /// Searches backwards around the loop: with 4 points and index 0 it tries 3, 2, 1.
    /// </summary>
    readonly Vector3 Before(int index, Vector3 here)
    {
        for (int i = points.Count - 1; i > 0; i--)
            if (Point((index + i) % points.Count) is var point && point != here)
                return point;
        return here;
    }

    /// <summary>
    /// Takes out the part along the line of sight, so that the band's sides are measured across the
    /// view. Too short a rest gives zero, not a division by almost nothing.
    /// </summary>
    readonly Vector3 Direction(Vector3 from, Vector3 to)
    {
        Vector3 way = to - from;
        way -= batch.View.Towards(from) * Vector3.Dot(way, batch.View.Towards(from));
        float distance = way.Length();
        return distance < 1e-7f ? Vector3.Zero : way / distance;
    }

    readonly Vector3 LeftOf(Vector3 direction, Vector3 at) => Vector3.Cross(batch.View.Towards(at), direction);

    readonly float HalfWidth(float along) => line.width * scale * (line.widthCurve?.Evaluate(along / length) ?? 1) / 2;

    void AddCorner(Vector3 at, Vector3 from, Vector3 to, float along)
    {
        float half = HalfWidth(along);
        Vector3 first = LeftOf(from, at), second = LeftOf(to, at);
        Vector3 middle = first + second;
        float square = middle.LengthSquared();
        // Lengthened so that the edges keep their distance through the bend: sides (1, 0) and (0,
        // 1) add up to (1, 1), its square is 2 and the miter (1, 1), about 1.41 long. Where the
        // line turns right back the sum vanishes and the first side is used.
        Vector3 miter = square < 1e-4f ? first : middle * (2 / square);
        bool turnsLeft = Vector3.Dot(first, to) > 0;
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(first, second), -1, 1));
        // Turns under 0.15 radians make do with one cut. With 4 corner vertices a right angle
        // takes 2 steps, so 3 cuts.
        int steps = angle < 0.15f ? 0 : Math.Max(1, (int)MathF.Ceiling(line.cornerVertices * angle / MathF.PI));
        if (steps == 0)
        {
            Add(at + miter * half, at - miter * half, miter, -miter, along);
            return;
        }
        // Turns above about 141 degrees would throw the inner point far off, so it stays within 3
        // half widths.
        if (miter.LengthSquared() > 9)
            miter = Vector3.Normalize(miter) * 3;
        for (int i = 0; i <= steps; i++)
        {
            float t = i / (float)steps;
            Vector3 side = Vector3.Normalize(Slerp(first, second, angle, t));
            // The inner edge stays at the miter while the outer one swings from the first side to
            // the second.
            if (turnsLeft)
                Add(at + miter * half, at - side * half, miter, -side, along);
            else
                Add(at + side * half, at - miter * half, side, -miter, along);
        }
    }

    static Vector3 Slerp(Vector3 a, Vector3 b, float angle, float t)
    {
        float sine = MathF.Sin(angle);
        return sine < 1e-4f ? Vector3.Lerp(a, b, t) : (a * MathF.Sin((1 - t) * angle) + b * MathF.Sin(t * angle)) / sine;
    }

    void AddCap(Vector3 at, Vector3 direction, float along, bool isStart)
    {
        float half = HalfWidth(along);
        Vector3 side = LeftOf(direction, at), outward = isStart ? -direction : direction;
        int steps = line.capVertices;
        for (int i = 0; i < steps; i++)
        {
            // With 4 vertices a start runs through 90, 67.5, 45 and 22.5 degrees, an end the other
            // way. At 90 both edges meet in the tip; 0 is left to the corner's cut.
            float angle = MathF.PI / 2 * (isStart ? steps - i : i + 1) / steps;
            Vector3 ahead = outward * MathF.Sin(angle), across = side * MathF.Cos(angle);
            Add(at + (ahead + across) * half, at + (ahead - across) * half, ahead + across, ahead - across, along);
        }
    }

    void Add(Vector3 left, Vector3 right, Vector3 leftOut, Vector3 rightOut, float along)
    {
        Cut cut = new(left, right, leftOut, rightOut, along / length * line.textureTiling, Geometry.Pack(line.colors.Evaluate(along / length)));
        if (hasLast)
            Connect(last, cut);
        last = cut;
        hasLast = true;
    }

    readonly void Connect(in Cut a, in Cut b)
    {
        if (line.texture.Exists())
        {
            AddBand(a.Left, b.Left, b.Right, a.Right, a, b, true, true, 0, 1);
            return;
        }
        // Without a texture each edge gets a fringe from half a pixel inside to half a pixel
        // outside. The pixel size at a.Left serves both cuts.
        float half = batch.View.PixelAt(a.Left) / 2;
        Vector3 aLeft = a.Left - a.LeftOut * half, bLeft = b.Left - b.LeftOut * half;
        Vector3 aRight = a.Right - a.RightOut * half, bRight = b.Right - b.RightOut * half;
        AddBand(a.Left + a.LeftOut * half, b.Left + b.LeftOut * half, bLeft, aLeft, a, b, false, true, 0, 0);
        AddBand(aLeft, bLeft, bRight, aRight, a, b, true, true, 0, 1);
        AddBand(aRight, bRight, b.Right + b.RightOut * half, a.Right + a.RightOut * half, a, b, true, false, 1, 1);
    }

    readonly void AddBand(Vector3 aLeft, Vector3 bLeft, Vector3 bRight, Vector3 aRight, in Cut a, in Cut b, bool leftShows, bool rightShows, float top, float bottom)
    {
        Span<Vertex> quad = batch.Add(1);
        // Colours are premultiplied, so 0 is fully transparent and blending across the quad makes
        // the fade.
        quad[0] = new Vertex { Position = aRight, Uv = new Vector2(a.Along, bottom), Color = rightShows ? a.Color : 0 };
        quad[1] = new Vertex { Position = aLeft, Uv = new Vector2(a.Along, top), Color = leftShows ? a.Color : 0 };
        quad[2] = new Vertex { Position = bLeft, Uv = new Vector2(b.Along, top), Color = leftShows ? b.Color : 0 };
        quad[3] = new Vertex { Position = bRight, Uv = new Vector2(b.Along, bottom), Color = rightShows ? b.Color : 0 };
    }
}
