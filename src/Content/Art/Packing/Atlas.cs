namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Brings many drawings onto few textures, so that what is drawn together needs one draw call.</summary>
static class Atlas
{
    const int Side = 2048;

    /// <summary>Pixels between two pictures, so that the neighbour's edge never shows.</summary>
    const int Gap = 4;

    /// <summary>The finished sprites, many to a texture.</summary>
    public static Dictionary<Picture, Sprite> Pack(IEnumerable<Drawing> drawings)
    {
        Dictionary<Picture, Sprite> sprites = new(ReferenceEqualityComparer.Instance);
        List<Drawing> small = [];
        foreach (Drawing drawing in drawings)
            if (drawing.Picture.IsOpaque || drawing.Picture.Repeats || drawing.Picture.Mipmaps || drawing.Width > Side / 2 || drawing.Height > Side / 2)
                sprites[drawing.Picture] = Alone(drawing);
            else
                small.Add(drawing);
        small.Sort((a, b) => (b.Height, b.Width, a.Picture.Name).CompareTo((a.Height, a.Width, b.Picture.Name)));
        while (small.Count > 0)
            small = FillPage(small, sprites);
        return sprites;
    }

    static Sprite Alone(Drawing drawing)
    {
        byte[] pixels = new byte[drawing.Width * drawing.Height * 4];
        drawing.CopyTo(pixels, drawing.Width, 0, 0, false);
        Texture texture = new(drawing.Width, drawing.Height, pixels)
        {
            Name = drawing.Picture.Name,
            Mipmaps = drawing.Picture.Mipmaps,
            Wrap = drawing.Picture.Repeats ? TextureWrap.Repeat : TextureWrap.Clamp,
        };
        return drawing.Picture.Place(texture, new Rect(0, 0, drawing.Width, drawing.Height), drawing.Margin);
    }

    /// <summary>Returns what had no room.</summary>
    static List<Drawing> FillPage(List<Drawing> waiting, Dictionary<Picture, Sprite> sprites)
    {
        long area = waiting.Sum(d => (long)(d.Width + Gap) * (d.Height + Gap));
        int width = (int)Math.Clamp(Math.Ceiling(Math.Sqrt(area * 1.05) / 64) * 64, waiting.Max(d => d.Width + Gap), Side);
        Skyline skyline = new(width, Side);
        List<Drawing> left = [];
        List<(Drawing Drawing, int X, int Y)> placed = [];
        foreach (Drawing drawing in waiting)
            if (skyline.TryPlace(drawing.Width + Gap, drawing.Height + Gap, out int x, out int y))
                placed.Add((drawing, x + Gap / 2, y + Gap / 2));
            else
                left.Add(drawing);
        byte[] pixels = new byte[width * skyline.Used * 4];
        Texture texture = new(width, skyline.Used, pixels) { Name = "atlas" };
        foreach ((Drawing drawing, int x, int y) in placed)
        {
            drawing.CopyTo(pixels, width, x, y, true);
            sprites[drawing.Picture] = drawing.Picture.Place(texture, new Rect(x, y, drawing.Width, drawing.Height), drawing.Margin);
        }
        return left;
    }
}
