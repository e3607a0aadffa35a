namespace Pelmora.Engine;

using System.Numerics;

/// <summary>One corner of a drawing. The colour is premultiplied and packed as it goes to the graphics side.</summary>
public struct Vertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public uint Color;
}

/// <summary>
/// What a drawable consists of, in its own space: quads of four corners each, in the order lower left, upper left, upper
/// right, lower right. A triangle is a quad whose last two corners are the same.
/// </summary>
public sealed class Geometry
{
    Vertex[] vertices = new Vertex[4];

    public int Count { get; private set; }

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, Count);

    public void Clear() => Count = 0;

    /// <summary>Room for four more corners, to be filled by the caller.</summary>
    public Span<Vertex> AddQuad()
    {
        if (Count + 4 > vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        Count += 4;
        return vertices.AsSpan(Count - 4, 4);
    }

    /// <param name="uv">Fractions of the texture; its first row is at 0.</param>
    public void AddRect(Rect place, Rect uv, Color color)
    {
        uint packed = Pack(color);
        Span<Vertex> corner = AddQuad();
        corner[0] = new Vertex { Position = new Vector3(place.XMin, place.YMin, 0), Uv = new Vector2(uv.XMin, uv.YMax), Color = packed };
        corner[1] = new Vertex { Position = new Vector3(place.XMin, place.YMax, 0), Uv = new Vector2(uv.XMin, uv.YMin), Color = packed };
        corner[2] = new Vertex { Position = new Vector3(place.XMax, place.YMax, 0), Uv = new Vector2(uv.XMax, uv.YMin), Color = packed };
        corner[3] = new Vertex { Position = new Vector3(place.XMax, place.YMin, 0), Uv = new Vector2(uv.XMax, uv.YMax), Color = packed };
    }

    /// <summary>Red in the lowest byte, each channel multiplied by the opacity.</summary>
    public static uint Pack(Color c)
    {
        float a = Math.Clamp(c.A, 0, 1) * 255;
        return (uint)(Math.Clamp(c.R, 0, 1) * a + 0.5f) | (uint)(Math.Clamp(c.G, 0, 1) * a + 0.5f) << 8
            | (uint)(Math.Clamp(c.B, 0, 1) * a + 0.5f) << 16 | (uint)(a + 0.5f) << 24;
    }
}
