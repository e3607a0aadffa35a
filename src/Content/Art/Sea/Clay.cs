namespace Pelmora.Content;

using System.Numerics;
using static System.MathF;
using static Shading;

/// <summary>A relief that is modelled from balls and slabs and then lit from above. Heights count from its lower edge.</summary>
sealed class Clay(int width, int height)
{
    /// <summary>Keeps everything that is modelled above 0, which stands for nothing.</summary>
    const float Ground = 500;

    static readonly Vector3 sun = new(-0.28f, 0.76f, 0.58f), shade = new(0.2f, 0.27f, 0.52f), light = new(1.18f, 1.15f, 1.05f), crust = Rgb("c878b8");

    /// <summary>Where to look for what keeps the light off a point: a spiral, mostly above it.</summary>
    static readonly (int X, int Y, float Distance)[] lookouts =
        [.. Enumerable.Range(0, 12).Select(i => (Radius: 4 + i * 3.5f, Way: SinCos(i * 2.4f))).Select(p => ((int)(p.Way.Sin * p.Radius), (int)((p.Way.Cos + 0.5f) * p.Radius), p.Radius))];

    readonly float[] depths = new float[width * height];
    readonly Vector3[] colors = new Vector3[width * height];

    /// <summary>What grows on everything that faces up.</summary>
    public Vector3? Moss { get; set; }

    public void Press(int x, int y, float depth, Vector3 color)
    {
        if (x < 0 || y < 0 || x >= width || y >= height || Ground + depth <= depths[y * width + x])
            return;
        depths[y * width + x] = Ground + depth;
        colors[y * width + x] = color;
    }

    public void Ball(Vector3 middle, float radius, Vector3 color, float flatness = 1)
    {
        for (int y = (int)(middle.Y - radius); y <= middle.Y + radius; y++)
            for (int x = (int)(middle.X - radius); x <= middle.X + radius; x++)
                if (radius * radius - new Vector2(x - middle.X, (y - middle.Y) / flatness).LengthSquared() is > 0 and var rest)
                    Press(x, y, middle.Z + Sqrt(rest), color);
    }

    public void Rod(Vector3 from, Vector3 to, float radius, Vector3 color)
    {
        for (float share = 0, step = 2 / Vector3.Distance(from, to); share <= 1; share += step)
            Ball(Vector3.Lerp(from, to, share), radius, color);
    }

    /// <summary>Any shape, by its depth and colour at each point; null where it isn't.</summary>
    public void Slab(Func<float, float, (float Depth, Vector3 Color)?> shapeAt)
    {
        for (int i = 0; i < depths.Length; i++)
            if (shapeAt(i % width, i / width) is var (depth, color))
                Press(i % width, i / width, depth, color);
    }

    public void Roughen(Func<float, float, float> bump)
    {
        for (int i = 0; i < depths.Length; i++)
            if (depths[i] > 0)
                depths[i] += bump(i % width, i / width);
    }

    /// <summary>Its lower edge fades, so that it sinks into the sand.</summary>
    public Vector4 Lit(float u, float v)
    {
        int x = (int)(u * width), y = (int)((1 - v) * height);
        float own = depths[y * width + x];
        if (own == 0)
            return default;
        float Rise(int right, int up) => x + right < 0 || y + up < 0 || x + right >= width || y + up >= height || depths[(y + up) * width + x + right] is not (> 0 and var other) ? -4 : other - own;

        Vector3 normal = Vector3.Normalize(new Vector3(Math.Clamp(Rise(-1, 0) - Rise(1, 0), -6, 6), Math.Clamp(Rise(0, -1) - Rise(0, 1), -6, 6), 2));
        float hidden = 0;
        foreach ((int right, int up, float distance) in lookouts)
            hidden += Unit(Rise(x % 2 == 0 ? right : -right, up) / distance - 0.15f);
        Vector3 color = colors[y * width + x];
        if (Moss is { } moss)
        {
            color = Mix(color, crust, Ramp(0.62f, 0.75f, Clouds(x / 46f + 5, y / 36f) * 0.7f + Clouds(x / 7f, y / 7f) * 0.3f) * 0.55f);
            color = Mix(color, moss, Ramp(0.35f, 0.8f, normal.Y + (Clouds(x / 30f, y / 30f) - 0.5f) * 0.7f) * 0.85f);
        }
        color *= Mix(shade, light, Unit(Vector3.Dot(normal, sun) * 0.68f + 0.42f) * Unit(1 - hidden / 7));
        color += new Vector3(0.04f, 0.16f, 0.2f) * (1 - normal.Z) * (1 - normal.Z) * Unit(normal.Y + 0.6f);
        return new Vector4(color, Ramp(0, 18, y - 10 * Clouds(x / 28f, 0)));
    }
}
