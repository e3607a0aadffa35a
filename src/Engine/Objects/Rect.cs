/*
 * An axis-aligned rectangle kept as its lower corner and size, from which the other edges are
 * computed. Sizes aren't checked, so FromEdges with swapped edges gives a negative one.
 */
namespace Pelmora.Engine;

using System.Numerics;

public readonly record struct Rect(Vector2 Min, Vector2 Size)
{
    public Rect(float x, float y, float width, float height) : this(new Vector2(x, y), new Vector2(width, height)) { }

    public float XMin => Min.X;
    public float YMin => Min.Y;
    public float XMax => Min.X + Size.X;
    public float YMax => Min.Y + Size.Y;
    public float Width => Size.X;
    public float Height => Size.Y;
    public Vector2 Max => Min + Size;
    public Vector2 Center => Min + Size / 2;

    public static Rect FromEdges(float xMin, float yMin, float xMax, float yMax) => new(xMin, yMin, xMax - xMin, yMax - yMin);

    /// <summary>
    /// The lower edges belong to the rectangle, the upper ones don't, so a point on a shared edge
    /// lies in just one neighbour.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= XMin && point.X < XMax && point.Y >= YMin && point.Y < YMax;

    public bool Overlaps(Rect other) => other.XMax > XMin && other.XMin < XMax && other.YMax > YMin && other.YMin < YMax;

    /// <summary>
    /// Without overlap the size is 0, not negative: 0 to 10 with 20 to 30 gives 20 to 20.
    /// </summary>
    public Rect Intersect(Rect other) => FromEdges(
        MathF.Max(XMin, other.XMin), MathF.Max(YMin, other.YMin),
        MathF.Max(MathF.Max(XMin, other.XMin), MathF.Min(XMax, other.XMax)),
        MathF.Max(MathF.Max(YMin, other.YMin), MathF.Min(YMax, other.YMax)));
}
