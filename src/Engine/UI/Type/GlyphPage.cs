namespace Pelmora.Engine;

using SkiaSharp;

/// <summary>One texture full of letters, filled in rows of similar height.</summary>
sealed class GlyphPage : IDisposable
{
    public const int Size = 1024;

    readonly List<(int Y, int Height, int Used)> rows = [];
    byte[] pixels = GC.AllocateArray<byte>(Size * Size * 4, pinned: true);
    readonly SKSurface surface;

    public unsafe GlyphPage()
    {
        Texture = new Texture(Size, Size, pixels) { Name = "letters" };
        fixed (byte* start = pixels)
            surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)start, Size * 4);
    }

    public Texture Texture { get; }

    /// <summary>Changes when the page is emptied, so that texts notice that their letters are gone.</summary>
    public int Generation { get; private set; }

    /// <summary>The last frame in which something on it was shown.</summary>
    public long LastUsed { get; set; }

    public void Empty()
    {
        rows.Clear();
        Generation++;
    }

    public void Dispose()
    {
        Empty();
        Texture.Destroy();
        surface.Dispose();
        // Texts that aren't shown may hold on to the page for long.
        pixels = [];
    }

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        int end = rows.Count == 0 ? 0 : rows[^1].Y + rows[^1].Height, best = -1;
        for (int i = 0; i < rows.Count; i++)
            if (rows[i].Height >= height && rows[i].Height <= height * 5 / 4 + 2 && rows[i].Used + width <= Size && (best < 0 || rows[i].Height < rows[best].Height))
                best = i;
        if (best < 0 && end + height <= Size)
        {
            best = rows.Count;
            rows.Add((end, height, 0));
        }
        x = y = 0;
        if (best < 0)
            return false;
        (y, int rowHeight, x) = rows[best];
        rows[best] = (y, rowHeight, x + width);
        return true;
    }

    /// <summary>Draws into an empty part of the page. The drawing's own origin lies at the given distance from the part's corner.</summary>
    public void Paint(int x, int y, int width, int height, float originX, float originY, Action<SKCanvas> draw)
    {
        SKCanvas canvas = surface.Canvas;
        canvas.Save();
        canvas.ClipRect(new SKRect(x, y, x + width, y + height));
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(x + originX, y + originY);
        draw(canvas);
        canvas.Restore();
        surface.Flush();
        Texture.Changed(new Rect(x, y, width, height));
    }
}
