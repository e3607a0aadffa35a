namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Brings many drawings onto few textures, so that what is drawn together needs one draw call.</summary>
static class Atlas
{
    const int Side = 2048;

    /// <summary>Pixels between two pictures, so that the neighbour's edge never shows.</summary>
    const int Gap = 4;

    /// <summary>Whether it is too large for a texture with others, or is drawn in a way that needs one of its own.</summary>
    public static bool IsAlone(Drawing drawing) =>
        drawing.Picture.IsOpaque || drawing.Picture.Repeats || drawing.Picture.Mipmaps || drawing.Width > Side / 2 || drawing.Height > Side / 2;

    public static AtlasPage PageOf(Drawing drawing)
    {
        AtlasPage page = new(new Texture(drawing.Width, drawing.Height, null)
        {
            Name = drawing.Picture.Name,
            Mipmaps = drawing.Picture.Mipmaps,
            Wrap = drawing.Picture.Repeats ? TextureWrap.Repeat : TextureWrap.Clamp,
        });
        page.Add(drawing, 0, 0, false);
        return page;
    }

    /// <summary>All the others, many to a page.</summary>
    public static List<AtlasPage> Pack(IEnumerable<Drawing> drawings)
    {
        List<AtlasPage> pages = [];
        List<Drawing> small = [.. drawings];
        small.Sort((a, b) => (b.Height, b.Width, a.Picture.Name).CompareTo((a.Height, a.Width, b.Picture.Name)));
        while (small.Count > 0)
            pages.Add(FillPage(ref small));
        return pages;
    }

    /// <param name="waiting">Becomes what had no room.</param>
    static AtlasPage FillPage(ref List<Drawing> waiting)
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
        AtlasPage page = new(new Texture(width, skyline.Used, null) { Name = "atlas" });
        foreach ((Drawing drawing, int x, int y) in placed)
            page.Add(drawing, x, y, true);
        waiting = left;
        return page;
    }
}
