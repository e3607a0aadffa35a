namespace Pelmora.Engine;

using System.Numerics;
using System.Runtime.CompilerServices;

/// <summary>
/// A picture that stands on its lower edge and bends like a plant in a current. It is drawn in bands, each only as wide as what is
/// painted in it, which saves most of the empty pixels.
/// </summary>
public sealed class SwayingPicture : Renderer
{
    const int Bands = 12;

    static readonly ConditionalWeakTable<Texture, Vector2[]> spans = [];

    /// <summary>One that has its texture for itself.</summary>
    public Sprite? sprite;

    public Vector2 size = Vector2.One;
    public Color color = Color.White;

    /// <summary>How far the top swings to each side, and how far it leans at rest.</summary>
    public float sway, lean;

    /// <summary>By how much of its width it swells and shrinks.</summary>
    public float pulse;

    /// <summary>In radians: how fast it swings, where in its swing it begins, and how much the top lags behind the foot.</summary>
    public float speed = 1, phase, lag = 2;

    public override Bounds Bounds => new Rect(-size.X / 2, 0, size.X, size.Y).ToWorld(Transform);

    internal override void Draw(QuadBatch batch)
    {
        if (sprite.OrNull()?.Texture is not { } texture)
            return;
        Vector2[] painted = spans.GetValue(texture, Measure);
        Matrix4x4 toWorld = Transform.LocalToWorld;
        uint tint = Geometry.Pack(color);
        float time = Clock.Now * speed + phase;
        batch.Begin(texture, SharedMaterial, ActiveOverrides);
        for (int band = 0; band < Bands; band++)
        {
            (float left, float right) = (painted[band].X, painted[band].Y);
            float top = band / (float)Bands, bottom = (band + 1f) / Bands;
            if (right > left)
                MeshShape.Set(batch.Add(1), Corner(left, bottom), Corner(left, top), Corner(right, top), Corner(right, bottom));
        }
        batch.End();

        Vertex Corner(float u, float v)
        {
            float up = 1 - v, swing = MathF.Sin(time - up * lag);
            float x = (u - 0.5f) * size.X * (1 + pulse * swing) + up * (lean * up + sway * swing * up);
            return new Vertex { Position = Vector3.Transform(new Vector3(x, up * size.Y, 0), toWorld), Uv = new Vector2(u, v), Color = tint };
        }
    }

    /// <summary>From where to where each band is painted, with room for the blur of smaller copies.</summary>
    static Vector2[] Measure(Texture texture)
    {
        const int Room = 4;
        Vector2[] painted = new Vector2[Bands];
        byte[]? pixels = texture.Pixels;
        for (int band = 0; band < Bands; band++)
        {
            int first = pixels is null ? 0 : texture.Width, last = pixels is null ? texture.Width : -Room;
            int end = Math.Min(texture.Height, (band + 1) * texture.Height / Bands + Room);
            for (int row = Math.Max(0, band * texture.Height / Bands - Room); row < end && pixels is not null; row++)
            {
                ReadOnlySpan<byte> line = pixels.AsSpan(row * texture.Width * 4, texture.Width * 4);
                if (line.IndexOfAnyExcept((byte)0) is not (>= 0 and int begin))
                    continue;
                first = Math.Min(first, begin / 4);
                last = Math.Max(last, line.LastIndexOfAnyExcept((byte)0) / 4);
            }
            painted[band] = Vector2.Clamp(new Vector2(first - Room, last + Room) / texture.Width, Vector2.Zero, Vector2.One);
        }
        return painted;
    }
}
