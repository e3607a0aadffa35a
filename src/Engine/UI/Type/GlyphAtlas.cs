namespace Pelmora.Engine;

using System.Numerics;
using System.Runtime.CompilerServices;

/// <summary>What lies behind the face of a letter, in pixels. Letters without it are all the same picture, whatever their colour.</summary>
readonly record struct GlyphBack(float OutlineWidth, Color Outline, Color Shadow, Vector2 ShadowOffset, float ShadowBlur)
{
    /// <summary>The style's back for letters that have this many pixels for each of its units.</summary>
    public static GlyphBack For(TextStyle style, float scale)
    {
        bool hasOutline = style.outlineWidth > 0 && style.outline.A > 0, hasShadow = style.shadow.A > 0;
        return new GlyphBack(
            hasOutline ? Step(style.outlineWidth * scale) : 0, hasOutline ? style.outline : default,
            hasShadow ? style.shadow : default, hasShadow ? new Vector2(Step(style.shadowOffset.X * scale), Step(style.shadowOffset.Y * scale)) : default,
            hasShadow ? Step(style.shadowBlur * scale) : 0);
    }

    static float Step(float pixels) => MathF.Round(pixels * 4) / 4;
}

/// <param name="Size">In eighths of a pixel.</param>
/// <param name="Shift">How far the letter stands from the pixel's edge, in quarters.</param>
/// <param name="Back">The number of the back, or 0 for the face.</param>
readonly record struct GlyphKey(FontFace Face, ushort Glyph, bool Bold, int Size, int Shift, int Back);

/// <summary>Where a letter's picture is, and where it belongs: its top left corner's distance from the letter's origin, in pixels.</summary>
readonly record struct GlyphPicture(GlyphPage? Page, int X, int Y, int Width, int Height, int Left, int Top, bool HasOwnColors);

/// <summary>
/// Letters as they were drawn for the screen, shared by all texts of a world. When its pages are full, the one that has
/// not been shown for longest is used again, if that is long ago or there can't be more of them.
/// </summary>
sealed class GlyphAtlas
{
    const int MostPages = 12;

    /// <summary>What a scene needs, with some letters of the one before. A page takes eight megabytes.</summary>
    const int UsualPages = 2;

    /// <summary>Half a minute: by then the scene that a page was filled for has mostly gone.</summary>
    const int FramesUntilReuse = 1800;

    static readonly ConditionalWeakTable<World, GlyphAtlas> atlases = new();
    static readonly GlyphAtlas homeless = new();

    readonly Dictionary<GlyphKey, GlyphPicture> pictures = [];
    readonly Dictionary<GlyphBack, int> backs = [];
    readonly List<GlyphBack> backsByNumber = [default];
    readonly List<GlyphPage> pages = [];
    readonly GlyphPainter painter = new();
    bool isFull;

    public static GlyphAtlas Current => World.Current is { } world ? atlases.GetOrCreateValue(world) : homeless;

    /// <summary>To be called between two scenes, whose letters would else add up. Texts that stay are drawn anew.</summary>
    public void BeginScene()
    {
        if (pages.Count <= UsualPages)
            return;
        pages.ForEach(page => page.Dispose());
        pages.Clear();
        pictures.Clear();
    }

    public int NumberOf(in GlyphBack back)
    {
        if (back == default)
            return 0;
        if (!backs.TryGetValue(back, out int number))
        {
            backs[back] = number = backsByNumber.Count;
            backsByNumber.Add(back);
        }
        return number;
    }

    public GlyphPicture Get(in GlyphKey key)
    {
        if (!pictures.TryGetValue(key, out GlyphPicture picture))
            pictures[key] = picture = Make(key);
        return picture;
    }

    GlyphPicture Make(in GlyphKey key)
    {
        painter.Begin(key, backsByNumber[key.Back]);
        if (painter.Width <= 0 || painter.Height <= 0)
            return default;
        int width = Math.Min(painter.Width, GlyphPage.Size), height = Math.Min(painter.Height, GlyphPage.Size);
        if (FindRoom(width, height, out int x, out int y) is not { } page)
            return default;
        page.Paint(x, y, width, height, -painter.Left, painter.Top, painter.Draw);
        page.LastUsed = Clock.Frame;
        return new GlyphPicture(page, x, y, width, height, painter.Left, painter.Top, painter.HasOwnColors);
    }

    GlyphPage? FindRoom(int width, int height, out int x, out int y)
    {
        foreach (GlyphPage page in pages)
            if (page.TryPlace(width, height, out x, out y))
                return page;
        GlyphPage? free = pages.Count < MostPages && pages.All(p => Clock.Frame - p.LastUsed < FramesUntilReuse) ? new GlyphPage() : TakeOldest();
        if (free is null)
        {
            if (!isFull)
                Log.Warning("More different letters are on the screen than there is room for; some are missing");
            isFull = true;
            x = y = 0;
            return null;
        }
        if (!pages.Contains(free))
            pages.Add(free);
        free.TryPlace(width, height, out x, out y);
        return free;
    }

    /// <summary>Empties the page that was shown least recently, unless even that one is on the screen.</summary>
    GlyphPage? TakeOldest()
    {
        GlyphPage oldest = pages.MinBy(p => p.LastUsed)!;
        if (oldest.LastUsed >= Clock.Frame)
            return null;
        oldest.Empty();
        foreach ((GlyphKey key, GlyphPicture picture) in pictures)
            if (picture.Page == oldest || picture.Page is null)
                pictures.Remove(key);
        return oldest;
    }
}
