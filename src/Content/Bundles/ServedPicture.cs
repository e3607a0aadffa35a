namespace Pelmora.Content;

using SkiaSharp;

/// <summary>
/// A picture that the server hands out by its address, as an operator's uploads are. Every public static field of this type, or with a
/// list of them, is found by itself; it is drawn when somebody first asks for it.
/// </summary>
/// <param name="name">What the server's tables call it: lower case letters, digits and hyphens.</param>
/// <param name="width">In pixels, which are units of the reference screen where the picture is shown in its own size.</param>
public sealed class ServedPicture(string name, int width, int height, Action<SKCanvas> draw)
{
    static readonly Lazy<Dictionary<string, ServedPicture>> all =
        new(() => ContentCatalogue.Declared<ServedPicture>(typeof(ServedPicture).Assembly).ToDictionary(picture => picture.Name));

    public string Name => name;

    /// <summary>Lets one draw it while others wait.</summary>
    internal Lock Gate { get; } = new();

    /// <summary>Null when there is none of that name.</summary>
    public static ServedPicture? Find(string name) => all.Value.GetValueOrDefault(name);

    /// <summary>Draws it into a PNG file.</summary>
    public byte[] Render()
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        using SKImage image = surface.Snapshot();
        using SKData png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
