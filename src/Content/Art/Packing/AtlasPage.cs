namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>
/// A texture and what comes onto it. Its pixels are put together only when they are packed, since those of all pages at once would
/// fill hundreds of megabytes.
/// </summary>
sealed class AtlasPage(Texture texture)
{
    readonly List<(Drawing Drawing, int X, int Y, bool RepeatsRim)> drawings = [];

    public Texture Texture => texture;

    public Dictionary<Picture, Sprite> Sprites { get; } = new(ReferenceEqualityComparer.Instance);

    public void Add(Drawing drawing, int x, int y, bool repeatsRim)
    {
        drawings.Add((drawing, x, y, repeatsRim));
        Sprites[drawing.Picture] = drawing.Picture.Place(texture, new Rect(x, y, drawing.Width, drawing.Height), drawing.Margin);
    }

    /// <summary>The finished pixels. Works once, since the drawings are given back.</summary>
    public LoosePixels Compose()
    {
        LoosePixels pixels = new(texture.Width * texture.Height * 4);
        foreach ((Drawing drawing, int x, int y, bool repeatsRim) in drawings)
        {
            drawing.CopyTo(pixels.Bytes, texture.Width, x, y, repeatsRim);
            drawing.Dispose();
        }
        drawings.Clear();
        return pixels;
    }
}
