namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Collects the quads of everything drawn and hands them on in as few calls as possible. Each drawing is framed by
/// <see cref="Begin"/> and <see cref="End"/>, and gets its opacity, tint and clips in between.
/// </summary>
sealed class QuadBatch
{
    const int FullAt = 16384 * 4;

    Vertex[] vertices = new Vertex[4096];
    Vertex[] spare = new Vertex[256];
    int count;
    int drawingStart;
    DrawState state;
    uint tintAlpha;
    bool tinted;
    bool additive;
    Color tint;

    public IGraphics Graphics { get; set; } = null!;

    public CameraView View { get; set; }

    /// <summary>The opacity of the drawing to come, from the groups around it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>The clip of the drawing to come.</summary>
    public Clip? Clip { get; set; }

    /// <summary>The masks of the drawing to come.</summary>
    public MaskUse Mask { get; set; }

    public int Calls { get; set; }

    public int Quads { get; set; }

    public void Begin(Texture? texture, Material? material = null, MaterialOverrides? overrides = null)
    {
        tint = Color.White;
        additive = false;
        if (material is not null || overrides is not null)
        {
            additive = material is { Additive: true } || material?.Shader == Material.AdditiveShader;
            tint = Material.Value(material, overrides, Material.Tint, Color.White);
            if (material is null || material.IsPlain)
                (material, overrides) = (null, null);
        }
        tintAlpha = (uint)(Math.Clamp(Alpha * tint.A, 0, 1) * 256 + 0.5f);
        tinted = tint.R != 1 || tint.G != 1 || tint.B != 1;
        MaskUse mask = Mask;
        if (texture != state.Texture || material != state.Material || overrides != state.Overrides
            || mask.Mode != state.MaskMode || mask.Number != state.Mask || mask.Outer != state.OuterMask || mask.Cutoff != state.Cutoff
            || count >= FullAt)
        {
            Flush();
            state = new DrawState(texture, material, overrides, mask.Mode, mask.Number, mask.Outer, mask.Cutoff);
        }
        drawingStart = count;
    }

    /// <summary>Room for quads, to be filled with corners in the world by the caller.</summary>
    public Span<Vertex> Add(int quads)
    {
        int start = count;
        count += quads * 4;
        if (count > vertices.Length)
            Array.Resize(ref vertices, Math.Max(count, vertices.Length * 2));
        return vertices.AsSpan(start, quads * 4);
    }

    /// <summary>Gives back quads at the end that turned out not to be needed.</summary>
    public void Remove(int quads) => count -= quads * 4;

    public void Add(ReadOnlySpan<Vertex> corners, in Matrix4x4 toWorld)
    {
        Span<Vertex> room = Add(corners.Length / 4);
        Vector3 right = new(toWorld.M11, toWorld.M12, toWorld.M13), up = new(toWorld.M21, toWorld.M22, toWorld.M23);
        Vector3 forward = new(toWorld.M31, toWorld.M32, toWorld.M33), origin = toWorld.Translation;
        for (int i = 0; i < corners.Length; i++)
        {
            ref readonly Vertex from = ref corners[i];
            ref Vertex to = ref room[i];
            to.Position = origin + right * from.Position.X + up * from.Position.Y + forward * from.Position.Z;
            to.Uv = from.Uv;
            to.Color = from.Color;
        }
    }

    public void AddSprite(Sprite sprite, in Matrix4x4 toWorld, uint color, bool flipX = false, bool flipY = false)
    {
        float unit = 1 / sprite.PixelsPerUnit;
        Vector2 min = (new Vector2(sprite.Margin.X, sprite.Margin.Y) - sprite.Pivot * sprite.Size) * unit, size = sprite.Area.Size * unit;
        if (flipX)
            (min.X, size.X) = (-min.X, -size.X);
        if (flipY)
            (min.Y, size.Y) = (-min.Y, -size.Y);
        Vector3 right = new(toWorld.M11, toWorld.M12, toWorld.M13), up = new(toWorld.M21, toWorld.M22, toWorld.M23);
        Vector3 corner = toWorld.Translation + right * min.X + up * min.Y;
        AddQuad(corner, right * size.X, up * size.Y, sprite.Uv, color);
    }

    /// <param name="corner">The lower left one; the others lie along the two sides from there.</param>
    public void AddQuad(Vector3 corner, Vector3 right, Vector3 up, Rect uv, uint color)
    {
        Span<Vertex> quad = Add(1);
        quad[0] = new Vertex { Position = corner, Uv = new Vector2(uv.XMin, uv.YMax), Color = color };
        quad[1] = new Vertex { Position = corner + up, Uv = new Vector2(uv.XMin, uv.YMin), Color = color };
        quad[2] = new Vertex { Position = corner + right + up, Uv = new Vector2(uv.XMax, uv.YMin), Color = color };
        quad[3] = new Vertex { Position = corner + right, Uv = new Vector2(uv.XMax, uv.YMax), Color = color };
    }

    public void Draw(Graphic graphic) => Draw(graphic.Geometry, graphic.Texture, graphic.Material, null, graphic.Transform.LocalToWorld);

    /// <param name="texture">For what the geometry has no texture of its own.</param>
    public void Draw(Geometry geometry, Texture? texture, Material? material, MaterialOverrides? overrides, in Matrix4x4 toWorld)
    {
        for (int i = 0; i < Math.Max(1, geometry.PartCount); i++)
        {
            GeometryPart part = geometry.PartCount > 0 ? geometry.GetPart(i) : new GeometryPart(0, geometry.Count, texture);
            Begin(part.Texture, material, overrides);
            Add(geometry.Vertices.Slice(part.Start, part.Count), toWorld);
            End();
        }
    }

    public void End()
    {
        Span<Vertex> drawing = vertices.AsSpan(drawingStart, count - drawingStart);
        if (tinted)
            foreach (ref Vertex v in drawing)
                v.Color = Tinted(v.Color);
        if (tintAlpha < 256)
            foreach (ref Vertex v in drawing)
                v.Color = Faded(v.Color, tintAlpha);
        if (additive)
            foreach (ref Vertex v in drawing)
                v.Color &= 0xffffff;
        for (Clip? clip = Clip; clip is not null; clip = clip.Outer)
            CutTo(clip);
    }

    /// <summary>Forgets the drawing that was begun last.</summary>
    public void Cancel() => count = drawingStart;

    public void Flush()
    {
        if (count > 0)
        {
            Graphics.Draw(vertices.AsSpan(0, count), state);
            Calls++;
            Quads += count / 4;
        }
        count = 0;
    }

    /// <summary>Forgets which textures and materials were in use, so that nothing outlives its frame here.</summary>
    public void Reset()
    {
        count = 0;
        state = default;
        Clip = null;
    }

    void CutTo(Clip clip)
    {
        Span<Vertex> drawing = vertices.AsSpan(drawingStart, count - drawingStart);
        bool anyOutside = false, anyInside = false;
        foreach (ref Vertex v in drawing)
        {
            bool inside = clip.Contains(v.Position);
            anyOutside |= !inside;
            anyInside |= inside;
        }
        if (!anyOutside)
            return;
        if (!anyInside && clip.MissesAll(drawing))
        {
            count = drawingStart;
            return;
        }
        if (spare.Length < drawing.Length)
            spare = new Vertex[vertices.Length];
        drawing.CopyTo(spare);
        int length = drawing.Length;
        count = drawingStart;
        Span<Vertex> shape = stackalloc Vertex[Clip.MostCorners];
        for (int i = 0; i < length; i += 4)
        {
            int corners = clip.Cut(spare.AsSpan(i, 4), shape);
            for (int k = 1; k + 1 < corners; k += 2)
            {
                Span<Vertex> quad = Add(1);
                quad[0] = shape[0];
                quad[1] = shape[k];
                quad[2] = shape[k + 1];
                quad[3] = shape[Math.Min(k + 2, corners - 1)];
            }
        }
    }

    uint Tinted(uint c) =>
        (uint)((c & 0xff) * tint.R) | (uint)((c >> 8 & 0xff) * tint.G) << 8 | (uint)((c >> 16 & 0xff) * tint.B) << 16 | c & 0xff000000;

    static uint Faded(uint c, uint alpha) =>
        (c & 0xff00ff) * alpha >> 8 & 0xff00ff | (c >> 8 & 0xff00ff) * alpha & 0xff00ff00;
}

/// <summary>Which masks a drawing needs, or writes.</summary>
readonly record struct MaskUse(MaskMode Mode, int Number = 0, int Outer = 0, float Cutoff = 0);

/// <summary>Where the drawing camera stands, for what turns towards it.</summary>
readonly record struct CameraView(Vector3 Position, Vector3 Right, Vector3 Up, Vector3 Forward, float PixelSize, bool Orthographic)
{
    public float Distance(Vector3 point) => Vector3.Dot(point - Position, Forward);

    /// <summary>The way of the camera's look, there.</summary>
    public Vector3 Towards(Vector3 point) => Orthographic ? Forward : Vector3.Normalize(point - Position);

    /// <summary>The size of a screen pixel in the world, there.</summary>
    public float PixelAt(Vector3 point) => Orthographic ? PixelSize : PixelSize * MathF.Max(0.01f, Distance(point));
}
