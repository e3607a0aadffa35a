namespace Pelmora.Engine;

using System.Numerics;

public enum TextureWrap
{
    Clamp,
    Repeat,
}

/// <summary>A picture in premultiplied RGBA, top row first. What draws keeps its own copy on the graphics side.</summary>
public class Texture : Asset
{
    readonly Lock gate = new();
    Action<Span<byte>>? unpack;
    Task<LoosePixels>? unpacking;
    byte[]? pixels;

    public Texture(int width, int height, byte[]? pixels)
    {
        Width = width;
        Height = height;
        this.pixels = pixels;
    }

    /// <summary>A picture whose pixels are made when they are needed, and again after the graphics side has taken them over.</summary>
    internal static Texture Packed(int width, int height, bool mipmaps, Action<Span<byte>> unpack)
    {
        Texture texture = new(width, height, null) { Mipmaps = mipmaps, unpack = unpack };
        if (UnpacksAhead)
            texture.UnpackAhead();
        return texture;
    }

    /// <summary>Whether pictures begin to unpack on other threads as soon as they are loaded, because a window will show them.</summary>
    public static bool UnpacksAhead { get; set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Width x height x 4 bytes; none for pictures that only exist where they are drawn.</summary>
    public byte[]? Pixels
    {
        get
        {
            if (pixels is not null || unpack is null)
                return pixels;
            lock (gate)
            {
                pixels ??= PeekPixels().ToArray();
                DropUnpacked();
                return pixels;
            }
        }
    }

    /// <summary>How many bytes are unpacked and wait to be drawn.</summary>
    internal int WaitingBytes => unpacking is null ? 0 : Width * Height * 4;

    public TextureWrap Wrap { get; set; }

    /// <summary>Keeps smaller versions beside it, for pictures that are drawn far smaller than they are.</summary>
    public bool Mipmaps { get; init; }

    /// <summary>Nothing shines through anywhere, so what lies behind it needn't be drawn.</summary>
    public bool IsOpaque { get; set; }

    /// <summary>Whatever the graphics side keeps for this texture.</summary>
    public object? GraphicsCopy { get; set; }

    /// <summary>Counts every change of the pixels, so that the graphics side knows when to take them over again.</summary>
    public int Version { get; private set; }

    /// <summary>What was written to since the graphics side last took the pixels over, in pixels from the top left corner.</summary>
    public Rect ChangedArea { get; private set; }

    /// <summary>To be called after <see cref="Pixels"/> was written to.</summary>
    public void Changed() => Changed(new Rect(0, 0, Width, Height));

    /// <summary>The same for a part of them, so that only this part has to be taken over.</summary>
    public void Changed(Rect area)
    {
        Version++;
        IsOpaque = false;
        ChangedArea = ChangedArea.Size == Vector2.Zero ? area : Rect.FromEdges(
            MathF.Min(ChangedArea.XMin, area.XMin), MathF.Min(ChangedArea.YMin, area.YMin),
            MathF.Max(ChangedArea.XMax, area.XMax), MathF.Max(ChangedArea.YMax, area.YMax));
    }

    /// <summary>The pixels for the graphics side, good until <see cref="TakenOver"/>; empty when there are none.</summary>
    public ReadOnlySpan<byte> PeekPixels() =>
        pixels is not null || unpack is null ? pixels : (unpacking ??= Task.FromResult(UnpackLoose(unpack))).GetAwaiter().GetResult().Bytes;

    /// <summary>The graphics side has the pixels as they are now, so that those that can be made again needn't be kept.</summary>
    public void TakenOver()
    {
        ChangedArea = default;
        DropUnpacked();
        if (unpack is not null && Version == 0)
            pixels = null;
    }

    /// <summary>Whether the graphics side may drop its copy, because the pixels can be made again as they were.</summary>
    public bool CanComeBack => unpack is not null && Version == 0;

    /// <summary>Whether <see cref="PeekPixels"/> would have to unpack them first.</summary>
    public bool IsPacked => unpack is not null && pixels is null && unpacking is null;

    /// <summary>Begins on another thread what <see cref="PeekPixels"/> would else have to do.</summary>
    /// <param name="hurries">Somebody draws already; else it may be put off.</param>
    public void UnpackAhead(bool hurries = false)
    {
        if (unpack is not { } fill || unpacking is not null || !hurries && !WaitingPictures.HasRoom(this))
            return;
        unpacking = Task.Run(() => UnpackLoose(fill));
        WaitingPictures.Add(this);
    }

    protected internal override void Release()
    {
        pixels = null;
        unpack = null;
        DropUnpacked();
    }

    internal void DropUnpacked() =>
        Interlocked.Exchange(ref unpacking, null)?.ContinueWith(
            static done => done.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion | TaskContinuationOptions.ExecuteSynchronously);

    LoosePixels UnpackLoose(Action<Span<byte>> fill)
    {
        LoosePixels loose = new(Width * Height * 4);
        fill(loose.Bytes);
        return loose;
    }
}

/// <summary>A part of a texture with its size in the world.</summary>
public sealed class Sprite : Asset
{
    public Sprite(Texture texture, Rect area, Vector2? pivot = null, float pixelsPerUnit = 100, Vector4 border = default)
    {
        Texture = texture;
        Area = area;
        Pivot = pivot ?? new Vector2(0.5f);
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
    }

    public Texture Texture { get; }

    /// <summary>In pixels of the texture, from its top left corner.</summary>
    public Rect Area { get; }

    /// <summary>0 to 1 from the lower left corner.</summary>
    public Vector2 Pivot { get; }

    public float PixelsPerUnit { get; }

    /// <summary>The edges that keep their size when the picture is stretched, in pixels: left, bottom, right, top.</summary>
    public Vector4 Border { get; }

    /// <summary>Transparent margins that were cut off when the picture was packed, in pixels: left, bottom, right, top.</summary>
    public Vector4 Margin { get; init; }

    /// <summary>The size in pixels, margins included.</summary>
    public Vector2 Size => Area.Size + new Vector2(Margin.X + Margin.Z, Margin.Y + Margin.W);

    /// <summary>The area in fractions of the texture.</summary>
    public Rect Uv => new(Area.XMin / Texture.Width, Area.YMin / Texture.Height, Area.Width / Texture.Width, Area.Height / Texture.Height);
}
