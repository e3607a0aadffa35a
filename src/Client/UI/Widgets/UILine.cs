namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Where a line leads through, and how wide it is there.</summary>
public record struct LinePoint(Vector3 position, float width);

/// <summary>A smooth curve in a user interface, of which a part from its start can be drawn.</summary>
public sealed class UILine : Graphic
{
    const int MostSteps = 400;
    const int CapSteps = 5;

    /// <summary>A cut across the line.</summary>
    readonly record struct Cut(Vector3 Middle, Vector3 Side, float Half, uint Color);

    [Authored] List<LinePoint> points = [new(default, 10), new(default, 10)];
    [Authored] Gradient? colors;
    [Authored] float subdivisionLength = 5;
    [Authored] float drawnFraction = 1;
    BezierPath? path;

    public int PointCount => points.Count;

    public LinePoint this[int index] => points[index];

    /// <summary>Along the whole curve, drawn or not. Multiplied with the graphic's own colour.</summary>
    public Gradient? Colors { get => colors; set => SetLook(ref colors, value); }

    /// <summary>How long the straight pieces are that the curve is made of.</summary>
    public float SubdivisionLength { get => subdivisionLength; set => SetLook(ref subdivisionLength, value); }

    /// <summary>0 to 1.</summary>
    public float DrawnFraction { get => drawnFraction; set => SetLook(ref drawnFraction, Math.Clamp(value, 0, 1)); }

    /// <summary>Two points make a straight line; those between them bend it.</summary>
    public void SetPoints(params IEnumerable<LinePoint> value)
    {
        points = [.. value];
        path = null;
        MarkChanged();
    }

    public void SetPoint(int index, Vector3 position, float width)
    {
        LinePoint point = new(position, width);
        if (points[index] == point)
            return;
        points[index] = point;
        path = null;
        MarkChanged();
    }

    protected override void Build(Geometry geometry)
    {
        if (points.Count < 2)
            return;
        path ??= new BezierPath([.. points.Select(static p => p.position)]);
        float length = path.Length * drawnFraction;
        if (length <= 0)
            return;
        float pixel = 1 / (Canvas?.RootCanvas.ScaleFactor ?? 1);
        int steps = Math.Clamp((int)MathF.Ceiling(length / MathF.Max(0.5f, subdivisionLength)), 1, MostSteps);
        Cut last = CutAt(0, 1);
        for (int i = CapSteps - 1; i >= 0; i--)
            Connect(geometry, ref last, CutAt(0, i / (float)CapSteps), pixel);
        for (int i = 1; i <= steps; i++)
            Connect(geometry, ref last, CutAt(drawnFraction * i / steps, 0), pixel);
        for (int i = 1; i <= CapSteps; i++)
            Connect(geometry, ref last, CutAt(drawnFraction, i / (float)CapSteps), pixel);
    }

    /// <param name="cap">How far out in the round end the cut lies, from 0 to 1.</param>
    Cut CutAt(float fraction, float cap)
    {
        Vector3 way = path!.DirectionAt(fraction);
        (float sin, float cos) = MathF.SinCos(cap * MathF.PI / 2);
        float at = fraction * (points.Count - 1), half = 0.5f * float.Lerp(points[(int)at].width, points[Math.Min((int)at + 1, points.Count - 1)].width, at % 1);
        Vector3 middle = path.PointAt(fraction) + way * (half * sin * (fraction == 0 ? -1 : 1));
        return new Cut(middle, new Vector3(-way.Y, way.X, 0), half * cos, Geometry.Pack((colors?.Evaluate(fraction) ?? Color.White) * ShownColor));
    }

    /// <summary>The edges fade over a pixel.</summary>
    static void Connect(Geometry geometry, ref Cut last, in Cut next, float pixel)
    {
        float soft = pixel / 2;
        AddBand(geometry, last, next, last.Half - soft, last.Half + soft, next.Half - soft, next.Half + soft, true, false);
        AddBand(geometry, last, next, soft - last.Half, last.Half - soft, soft - next.Half, next.Half - soft, true, true);
        AddBand(geometry, last, next, -last.Half - soft, soft - last.Half, -next.Half - soft, soft - next.Half, false, true);
        last = next;
    }

    static void AddBand(Geometry geometry, in Cut a, in Cut b, float aLow, float aHigh, float bLow, float bHigh, bool lowShows, bool highShows)
    {
        Span<Vertex> quad = geometry.AddQuad();
        quad[0] = new Vertex { Position = a.Middle + a.Side * aLow, Color = lowShows ? a.Color : 0 };
        quad[1] = new Vertex { Position = a.Middle + a.Side * aHigh, Color = highShows ? a.Color : 0 };
        quad[2] = new Vertex { Position = b.Middle + b.Side * bHigh, Color = highShows ? b.Color : 0 };
        quad[3] = new Vertex { Position = b.Middle + b.Side * bLow, Color = lowShows ? b.Color : 0 };
    }
}
