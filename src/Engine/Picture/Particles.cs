namespace Pelmora.Engine;

using System.Numerics;

public enum EmitterShape
{
    Point,

    /// <summary>From within a disc of the radius <see cref="Particles.shapeSize"/>.X, outwards.</summary>
    Circle,

    /// <summary>From within a box of that size, along the object's up axis.</summary>
    Box,

    /// <summary>From a disc at the object, spreading around its up axis.</summary>
    Cone,

    /// <summary>From a line of that width, along the object's up axis.</summary>
    Line,
}

/// <summary>One of the many small pictures of an effect. What code changes of a copy counts once it is written back.</summary>
public struct Particle
{
    /// <summary>In the world, or in the space of the object.</summary>
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>As it was at birth; curves multiply it.</summary>
    public float Size;
    public Color Color;
    public float Lifetime;

    /// <summary>Seconds that it still lives.</summary>
    public float Remaining;

    /// <summary>Degrees.</summary>
    public float Angle;
    public float Spin;
    public int Picture;
}

/// <summary>
/// Throws out many small moving pictures. It works alike among the sprites of the world and in a user interface, where
/// sizes and speeds are in the units of the interface.
/// </summary>
public sealed class Particles : Renderer
{
    const float LongestStep = 0.05f;

    /// <summary>One is chosen for each particle; without any they are plain dots.</summary>
    public List<Sprite> sprites = [];
    public float duration = 5;
    public bool loop = true;
    public float startDelay;
    public bool playOnAwake = true;

    /// <summary>Begins as if it had been running already.</summary>
    public bool prewarm;

    /// <summary>Particles stay where they are in the world when the object moves on.</summary>
    public bool useWorldSpace;
    public bool deactivateAtEnd;
    [Authored] int maxCount = 200;

    /// <summary>Switched off, the effect runs on without new particles.</summary>
    public bool emits = true;

    /// <summary>Particles a second.</summary>
    public float rate = 10;
    public List<ParticleBurst> bursts = [];

    public EmitterShape shape = EmitterShape.Cone;
    public Vector3 shapeSize = new(0.5f);

    /// <summary>How far directions spread, in degrees.</summary>
    public float spread = 25;

    public FloatRange startLifetime = new(2, 2);
    public FloatRange startSpeed = new(1, 1);
    public FloatRange startSize = new(0.2f, 0.2f);
    public FloatRange startAngle;
    public FloatRange spin;
    public Color startColor = Color.White;

    /// <summary>Each particle's colour lies between the two.</summary>
    public Color otherStartColor = Color.White;

    /// <summary>Added to the speed each second.</summary>
    public Vector3 gravity;

    /// <summary>The share of its speed that a particle loses in a second.</summary>
    public float drag;

    /// <summary>Multiplies time for this effect.</summary>
    public float simulationSpeed = 1;
    public Gradient? colorOverLife;
    public Curve? sizeOverLife;

    Particle[] live = [];
    float time;
    float owed;
    int nextBurst;
    bool isStarted;

    /// <summary>How many there may be at a time. Lowered while running, it only keeps new ones from coming.</summary>
    public int MaxCount { get => maxCount; set => maxCount = Math.Max(0, value); }

    public int LiveCount { get; private set; }

    /// <summary>It throws out particles, or will, or some are still alive.</summary>
    public bool IsPlaying => isStarted || LiveCount > 0;

    public bool IsEmitting => isStarted;

    /// <summary>Begins anew; particles that are still alive stay.</summary>
    public void Play()
    {
        isStarted = true;
        time = -startDelay;
        owed = 0;
        nextBurst = 0;
        if (prewarm && loop && IsActiveAndEnabled)
            for (float left = MathF.Min(duration, startLifetime.Max); left > 0; left -= LongestStep)
                Simulate(LongestStep);
    }

    /// <summary>No new particles; those alive live on unless they are to go as well.</summary>
    public void Stop(bool clear = false)
    {
        isStarted = false;
        if (clear)
            LiveCount = 0;
    }

    public void StopEmitting() => Stop();

    /// <summary>Throws out some at once, whether it plays or not.</summary>
    public void Emit(int count)
    {
        count = Math.Min(count, maxCount - LiveCount);
        if (count <= 0)
            return;
        if (live.Length < LiveCount + count)
            Array.Resize(ref live, Math.Min(Math.Max(LiveCount + count, live.Length * 2), Math.Max(maxCount, LiveCount + count)));
        Matrix4x4 toWorld = useWorldSpace ? Transform.LocalToWorld : Matrix4x4.Identity;
        float scale = useWorldSpace ? Scale : 1;
        for (; count > 0; count--)
            live[LiveCount++] = Create(toWorld, scale);
    }

    /// <summary>Copies the living ones out, oldest first, as many as there is room for; returns how many.</summary>
    public int CopyTo(Span<Particle> target)
    {
        int count = Math.Min(target.Length, LiveCount);
        live.AsSpan(0, count).CopyTo(target);
        return count;
    }

    /// <summary>These are the living ones from now on.</summary>
    public void CopyFrom(ReadOnlySpan<Particle> source)
    {
        if (live.Length < source.Length)
            live = new Particle[source.Length];
        source.CopyTo(live);
        LiveCount = source.Length;
    }

    protected internal override void OnEnable()
    {
        if (playOnAwake)
            Play();
    }

    protected internal override void OnDisable() => Stop(true);

    protected internal override void Update()
    {
        if (!IsPlaying)
            return;
        for (float left = MathF.Min(Clock.Delta, 1) * simulationSpeed; left > 0; left -= LongestStep)
            Simulate(MathF.Min(left, LongestStep));
        if (!IsPlaying && deactivateAtEnd)
            SceneObject.SetActive(false);
    }

    void Simulate(float seconds)
    {
        Move(seconds);
        if (!isStarted)
            return;
        float before = time;
        time += seconds;
        if (time <= 0)
            return;
        float end = MathF.Min(time, duration);
        owed += rate * MathF.Max(0, end - MathF.Max(0, before));
        int due = (int)(owed + 1e-3f);
        owed -= due;
        Throw(due);
        ThrowBursts(end);
        if (time < duration)
            return;
        if (!loop)
        {
            isStarted = false;
            return;
        }
        time -= duration;
        nextBurst = 0;
        ThrowBursts(time);
    }

    void ThrowBursts(float until)
    {
        for (; nextBurst < bursts.Count && bursts[nextBurst].Time <= until; nextBurst++)
            Throw(bursts[nextBurst].Count);
    }

    void Throw(int count)
    {
        if (emits)
            Emit(count);
    }

    void Move(float seconds)
    {
        float kept = MathF.Max(0, 1 - drag * seconds);
        Vector3 pull = gravity * seconds;
        int count = 0;
        for (int i = 0; i < LiveCount; i++)
        {
            ref Particle p = ref live[i];
            p.Remaining -= seconds;
            if (p.Remaining <= 0)
                continue;
            p.Velocity = (p.Velocity + pull) * kept;
            p.Position += p.Velocity * seconds;
            p.Angle += p.Spin * seconds;
            if (count != i)
                live[count] = p;
            count++;
        }
        LiveCount = count;
    }

    Particle Create(in Matrix4x4 toWorld, float scale)
    {
        (Vector3 place, Vector3 direction) = Begin();
        float life = MathF.Max(0.001f, startLifetime.Pick());
        Vector3 way = Vector3.TransformNormal(direction, toWorld);
        float length = way.Length();
        return new Particle
        {
            Position = Vector3.Transform(place, toWorld),
            Velocity = (length > 0 ? way / length : way) * (startSpeed.Pick() * scale),
            Size = startSize.Pick() * scale,
            Color = startColor == otherStartColor ? startColor : Color.Lerp(startColor, otherStartColor, Chance.Value),
            Lifetime = life,
            Remaining = life,
            Angle = startAngle.Pick(),
            Spin = spin.Pick(),
            Picture = sprites.Count > 1 ? Chance.Range(0, sprites.Count) : 0,
        };
    }

    (Vector3 Place, Vector3 Direction) Begin()
    {
        switch (shape)
        {
            case EmitterShape.Circle:
                Vector2 inside = Chance.InsideUnitDisc;
                Vector2 outwards = inside.LengthSquared() > 1e-6f ? Vector2.Normalize(inside) : Vector2.UnitY;
                return (new Vector3(inside * shapeSize.X, 0), new Vector3(outwards, 0));
            case EmitterShape.Box:
                return (new Vector3(Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f)) * shapeSize, Spread());
            case EmitterShape.Cone:
                Vector2 foot = Chance.InsideUnitDisc * shapeSize.X;
                return (new Vector3(foot.X, 0, foot.Y), Spread());
            case EmitterShape.Line:
                return (new Vector3(Chance.Range(-0.5f, 0.5f) * shapeSize.X, 0, 0), Spread());
            default:
                return (Vector3.Zero, Spread());
        }
    }

    /// <summary>Up, turned by up to the spread within the picture's plane and half of it in depth.</summary>
    Vector3 Spread()
    {
        if (spread <= 0)
            return Vector3.UnitY;
        float turn = Chance.Range(-spread, spread) * MathF.PI / 180, lean = Chance.Range(-spread, spread) * MathF.PI / 360;
        return new Vector3(MathF.Sin(turn), MathF.Cos(turn) * MathF.Cos(lean), MathF.Cos(turn) * MathF.Sin(lean));
    }

    /// <summary>How large one of the object's own units is in the world.</summary>
    float Scale
    {
        get
        {
            Matrix4x4 m = Transform.LocalToWorld;
            return new Vector3(m.M11, m.M12, m.M13).Length();
        }
    }

    public override Bounds Bounds
    {
        get
        {
            Vector3 min = Transform.Position, max = min;
            Matrix4x4 toWorld = useWorldSpace ? Matrix4x4.Identity : Transform.LocalToWorld;
            for (int i = 0; i < LiveCount; i++)
            {
                Vector3 at = Vector3.Transform(live[i].Position, toWorld);
                min = Vector3.Min(min, at);
                max = Vector3.Max(max, at);
            }
            return new Bounds(min, max);
        }
    }

    internal override void Draw(QuadBatch batch)
    {
        Matrix4x4 toWorld = useWorldSpace ? Matrix4x4.Identity : Transform.LocalToWorld;
        float scale = useWorldSpace ? 1 : Scale;
        Texture? texture = null;
        bool isOpen = false;
        for (int i = 0; i < LiveCount; i++)
        {
            ref Particle p = ref live[i];
            float age = 1 - p.Remaining / p.Lifetime;
            float size = p.Size * scale * (sizeOverLife?.Evaluate(age) ?? 1);
            Color color = colorOverLife is null ? p.Color : p.Color * colorOverLife.Evaluate(age);
            if (size <= 0 || color.A <= 0)
                continue;
            Sprite? sprite = p.Picture < sprites.Count ? sprites[p.Picture].OrNull() : null;
            if (!isOpen || sprite?.Texture != texture)
            {
                if (isOpen)
                    batch.End();
                texture = sprite?.Texture;
                batch.Begin(texture ?? SoftDot.Texture, SharedMaterial, ActiveOverrides);
                isOpen = true;
            }
            AddTo(batch, sprite, Vector3.Transform(p.Position, toWorld), size, p.Angle, Geometry.Pack(color));
        }
        if (isOpen)
            batch.End();
    }

    static void AddTo(QuadBatch batch, Sprite? sprite, Vector3 center, float size, float angle, uint color)
    {
        (float sine, float cosine) = angle == 0 ? (0, 1) : MathF.SinCos(angle * MathF.PI / 180);
        Vector3 right = (batch.View.Right * cosine + batch.View.Up * sine) * size;
        Vector3 up = (batch.View.Up * cosine - batch.View.Right * sine) * size;
        if (sprite is not null)
            right *= sprite.Area.Width / sprite.Area.Height;
        batch.AddQuad(center - (right + up) / 2, right, up, sprite?.Uv ?? new Rect(0, 0, 1, 1), color);
    }
}

/// <summary>What particles without a picture look like.</summary>
static class SoftDot
{
    const int Size = 32;

    static readonly Lazy<Texture> texture = new(Draw);

    public static Texture Texture => texture.Value;

    static Texture Draw()
    {
        byte[] pixels = new byte[Size * Size * 4];
        for (int i = 0; i < Size * Size; i++)
        {
            float x = (i % Size + 0.5f) / Size * 2 - 1, y = (i / Size + 0.5f) / Size * 2 - 1;
            float near = Math.Clamp(1 - MathF.Sqrt(x * x + y * y), 0, 1);
            pixels.AsSpan(i * 4, 4).Fill((byte)(near * near * (3 - 2 * near) * 255));
        }
        return new Texture(Size, Size, pixels);
    }
}

/// <summary>Particles thrown out at once, so many seconds after the effect began.</summary>
public record struct ParticleBurst(float Time, int Count);

/// <summary>A value drawn anew each time between two limits.</summary>
public record struct FloatRange(float Min, float Max)
{
    public FloatRange(float value) : this(value, value) { }

    public static implicit operator FloatRange(float value) => new(value);

    public readonly float Pick() => Min == Max ? Min : Chance.Range(Min, Max);
}
