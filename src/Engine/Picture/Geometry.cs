namespace Pelmora.Engine;

using System.Numerics;

/// <summary>One corner of a drawing. The colour is premultiplied and packed as it goes to the graphics side.</summary>
public struct Vertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public uint Color;
}

/// <summary>A run of corners of one drawing that share a texture.</summary>
public readonly record struct GeometryPart(int Start, int Count, Texture? Texture);

/// <summary>
/// What a drawable consists of, in its own space: quads of four corners each, in the order lower left, upper left, upper
/// right, lower right. A triangle is a quad whose last two corners are the same.
/// </summary>
public sealed class Geometry
{
    internal const uint White = 0xffffffff;

    Vertex[] vertices = new Vertex[4];
    readonly List<(int Start, Texture Texture)> parts = [];

    public int Count { get; private set; }

    /// <summary>0 when everything is drawn with the drawable's own texture; texts spread over several.</summary>
    public int PartCount => parts.Count;

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, Count);

    public void Clear()
    {
        Count = 0;
        parts.Clear();
    }

    public GeometryPart GetPart(int index) =>
        new(parts[index].Start, (index + 1 < parts.Count ? parts[index + 1].Start : Count) - parts[index].Start, parts[index].Texture);

    /// <summary>What is added from here on is drawn with this texture instead of the drawable's own.</summary>
    public void BeginPart(Texture texture)
    {
        if (parts.Count == 0 || parts[^1].Texture != texture)
            parts.Add((Count, texture));
    }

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

    /// <summary>Turns the whole drawing over about a middle.</summary>
    internal void Mirror(Vector2 middle, bool x, bool y)
    {
        foreach (ref Vertex v in vertices.AsSpan(0, Count))
            v.Position = new Vector3(x ? middle.X * 2 - v.Position.X : v.Position.X, y ? middle.Y * 2 - v.Position.Y : v.Position.Y, v.Position.Z);
    }

    /// <summary>Red in the lowest byte, each channel multiplied by the opacity.</summary>
    public static uint Pack(Color c)
    {
        float a = Math.Clamp(c.A, 0, 1) * 255;
        return (uint)(Math.Clamp(c.R, 0, 1) * a + 0.5f) | (uint)(Math.Clamp(c.G, 0, 1) * a + 0.5f) << 8
            | (uint)(Math.Clamp(c.B, 0, 1) * a + 0.5f) << 16 | (uint)(a + 0.5f) << 24;
    }
}
