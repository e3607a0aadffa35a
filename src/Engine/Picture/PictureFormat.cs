/*
 * Turns textures and sprites into bundle entries and back. Adding a picture writes a header and
 * the packed pixels, then sets the texture's address; adding a sprite stores that address instead
 * of pixels, so the picture has to come first. Register ties both kinds to their readers.
 * ReadPicture looks only at the header and leaves the pixels to a callback that ends in Unpack,
 * while ReadSprite resolves the stored address to a texture at once.
 */
namespace Pelmora.Engine;

using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>
/// How bundles hold pictures and the sprites on them. A picture is only unpacked when somebody wants its pixels, so a game
/// without a window never does.
/// </summary>
public static class PictureFormat
{
    public const string PictureKind = "picture";
    public const string SpriteKind = "sprite";
    /// <summary>
    /// Three little-endian integers of four bytes: width at 0, height at 4, traits at 8. The packed
    /// pixels follow directly.
    /// </summary>
    const int HeaderLength = 12;

    /// <summary>
    /// Stored as a number in every picture entry, so giving a trait another value changes what
    /// existing bundles mean.
    /// </summary>
    [Flags]
    enum Traits
    {
        None = 0,
        Mipmaps = 1,
        Repeats = 2,
        Photo = 4,
        Opaque = 8,
    }

    /// <summary>Adds a picture. Templates that are written afterwards refer to it there.</summary>
    /// <param name="exact">The only areas, in pixels, whose colours have to come back as they are; by default all do.</param>
    public static void Add(this BundleWriter writer, string path, Texture texture, IReadOnlyList<Rect>? exact = null) =>
        writer.Add(path, texture, texture.Pixels ?? throw new InvalidOperationException($"{texture} has no pixels here"), exact);

    /// <param name="pixels">The texture's own, wherever they are kept.</param>
    public static void Add(this BundleWriter writer, string path, Texture texture, ReadOnlySpan<byte> pixels, IReadOnlyList<Rect>? exact)
    {
        // Even an empty list of exact areas chooses the photo packing; only null keeps every pixel
        // as it is. The Photo trait below records the same choice, because the two packings can't
        // be told apart on reading.
        byte[] packed = exact is null ? PixelPacking.Pack(pixels, texture.Width) : PhotoPacking.Pack(pixels, texture.Width, texture.Height, exact);
        byte[] data = new byte[HeaderLength + packed.Length];
        BinaryPrimitives.WriteInt32LittleEndian(data, texture.Width);
        BinaryPrimitives.WriteInt32LittleEndian(data.AsSpan(4), texture.Height);
        // Alpha is the top byte of each pixel read as a little-endian number, so a value up to
        // 0xfeffffff means alpha below 255. One pixel of 0x80ffffff takes away Opaque, while
        // 0xff000000 lies above the range and keeps it.
        BinaryPrimitives.WriteInt32LittleEndian(data.AsSpan(8),
            (int)((texture.Mipmaps ? Traits.Mipmaps : 0) | (texture.Wrap == TextureWrap.Repeat ? Traits.Repeats : 0) | (exact is null ? 0 : Traits.Photo)
                | (MemoryMarshal.Cast<byte, uint>(pixels).ContainsAnyInRange(0u, 0xfeffffff) ? 0 : Traits.Opaque)));
        packed.CopyTo(data, HeaderLength);
        writer.Add(path, PictureKind, data);
        // From here on sprites on this texture can be added, as their entries store this address.
        texture.Address = new AssetAddress(writer.Name, path.ToLowerInvariant());
    }

    /// <summary>Adds a sprite whose texture has been added to some bundle before.</summary>
    public static void Add(this BundleWriter writer, string path, Sprite sprite)
    {
        if (sprite.Texture.Address.IsEmpty)
            throw new InvalidOperationException($"The texture of \"{path}\" has to be added before it");
        using MemoryStream data = new();
        using BinaryWriter output = new(data);
        output.Write(sprite.Texture.Address.Bundle);
        output.Write(sprite.Texture.Address.Path);
        // Fifteen floats, 60 bytes, without names or separators: ReadSprite has to take them in
        // exactly this order.
        foreach (float value in (ReadOnlySpan<float>)[
            sprite.Area.XMin, sprite.Area.YMin, sprite.Area.Width, sprite.Area.Height, sprite.Pivot.X, sprite.Pivot.Y, sprite.PixelsPerUnit,
            sprite.Border.X, sprite.Border.Y, sprite.Border.Z, sprite.Border.W, sprite.Margin.X, sprite.Margin.Y, sprite.Margin.Z, sprite.Margin.W])
            output.Write(value);
        output.Flush();
        writer.Add(path, SpriteKind, data.ToArray());
        sprite.Address = new AssetAddress(writer.Name, path.ToLowerInvariant());
    }

    internal static void Register()
    {
        AssetFormats.Register(PictureKind, ReadPicture, HeaderLength);
        AssetFormats.Register(SpriteKind, ReadSprite);
    }

    static Texture ReadPicture(BundleFile bundle, string path, ReadOnlyMemory<byte> data)
    {
        ReadOnlySpan<byte> header = data.Span[..HeaderLength];
        int width = BinaryPrimitives.ReadInt32LittleEndian(header), height = BinaryPrimitives.ReadInt32LittleEndian(header[4..]);
        Traits traits = (Traits)BinaryPrimitives.ReadInt32LittleEndian(header[8..]);
        // Checked before the sizes reach the texture, since the buffer to unpack into depends on
        // them.
        if (width is < 1 or > PictureFile.LargestSide || height is < 1 or > PictureFile.LargestSide)
            throw new InvalidDataException($"{path} is no picture");
        // Only a function so far. Unpack calls it when the pixels are wanted, and gets what
        // follows the header.
        Func<ReadOnlyMemory<byte>> packed = bundle.ReadLater(path, HeaderLength);
        Texture texture = Texture.Packed(width, height, traits.HasFlag(Traits.Mipmaps), pixels => Unpack(path, width, height, traits, packed, pixels));
        texture.Name = BundleFile.ShortName(path);
        // Only Repeat is recorded, so every other wrap comes back as Clamp.
        texture.Wrap = traits.HasFlag(Traits.Repeats) ? TextureWrap.Repeat : TextureWrap.Clamp;
        texture.IsOpaque = traits.HasFlag(Traits.Opaque);
        return texture;
    }

    /// <summary>A damaged picture becomes an empty one, since by now somebody counts on its size.</summary>
    static void Unpack(string path, int width, int height, Traits traits, Func<ReadOnlyMemory<byte>> packed, Span<byte> pixels)
    {
        // Only damaged data is caught here; any other exception reaches whoever asked for the
        // pixels.
        try
        {
            if (traits.HasFlag(Traits.Photo))
                PhotoPacking.Unpack(packed(), width, height, pixels);
            else
                PixelPacking.Unpack(packed(), width, pixels);
        }
        catch (InvalidDataException e)
        {
            Log.Error($"The picture {path} is damaged: {e.Message}");
            // Unpacking writes straight into this span and may have filled part of it before it
            // failed, so the remains are wiped.
            pixels.Clear();
        }
    }

    static Sprite ReadSprite(BundleFile bundle, string path, ReadOnlyMemory<byte> data)
    {
        using BinaryReader input = new(new MemoryStream(data.ToArray()));
        // Arguments are evaluated from left to right, so the bundle is read before the path, as
        // they were written. The constructor calls below rely on the same rule.
        AssetAddress home = new(input.ReadString(), input.ReadString());
        Texture texture = bundle.Resolve(home, typeof(Texture)) as Texture ?? throw new InvalidDataException($"{path} needs the picture {home}, which isn't there");
        Rect area = new(input.ReadSingle(), input.ReadSingle(), input.ReadSingle(), input.ReadSingle());
        Vector2 pivot = new(input.ReadSingle(), input.ReadSingle());
        float pixelsPerUnit = input.ReadSingle();
        Vector4 border = ReadEdges(input);
        // The margin is read in the initializer, after the border above, which matches the order
        // in the entry.
        return new Sprite(texture, area, pivot, pixelsPerUnit, border) { Name = BundleFile.ShortName(path), Margin = ReadEdges(input) };
    }

    /// <summary>
    /// Left, bottom, right, top, as SpriteShapes uses them.
    /// </summary>
    static Vector4 ReadEdges(BinaryReader input) => new(input.ReadSingle(), input.ReadSingle(), input.ReadSingle(), input.ReadSingle());
}
