/*
 * Turns the lines that Arrange has placed into textured quads, so Arrange has to run before Draw.
 * Draw walks each visible line with a pen, Add fetches a picture from the atlas and queues it as a
 * stamp, and Emit writes the stamps out page by page. The stamps serve only one drawing, while the
 * list of used pages stays until the next one, so that HasLostLetters can compare generations and
 * keep the pages in use.
 */
namespace Pelmora.Engine;

using System.Numerics;

partial class TextLayout
{
    /// <summary>Letters larger than this are drawn at this size and stretched.</summary>
    const float LargestDrawn = 420;

    /// <summary>A letter's picture on its way to the geometry.</summary>
    readonly record struct Stamp(GlyphPicture Picture, Vector2 Min, Vector2 Max, uint Top, uint Bottom, bool IsBack);

    readonly List<Stamp> stamps = [];
    readonly List<(GlyphPage Page, int Generation)> used = [];

    /// <summary>Whether letters that the last drawing relies on have been given up since. Counts as showing them otherwise.</summary>
    public bool HasLostLetters()
    {
        foreach ((GlyphPage page, int generation) in used)
        {
            if (page.Generation != generation)
                return true;
            // TakeOldest refuses to empty a page that is marked with the current frame.
            page.LastUsed = Clock.Frame;
        }
        return false;
    }

    /// <summary>Adds the arranged text to a drawing: first what lies behind the letters, then their faces.</summary>
    public void Draw(Geometry geometry, Color color, TextFocus focus)
    {
        stamps.Clear();
        used.Clear();
        // Both lists are already empty here, so a text that can't be seen holds no pages and
        // reports no lost letters.
        if (focus.Scale <= 0 || color.A <= 0)
            return;
        GlyphAtlas atlas = GlyphAtlas.Current;
        int back = atlas.NumberOf(GlyphBack.For(settings.Style, focus.Scale * Ratio));
        float gap = settings.Style.letterSpacing * settings.Size * Ratio;
        foreach (ref readonly TextLine line in VisibleLines)
        {
            float pen = 0;
            // The three places past the line's end stand for the dots, which have no entries among
            // the letters.
            int end = line.EndsInDots ? line.End + 3 : line.End;
            Letter dot = default;
            for (int i = line.Start; i < end; i++)
            {
                // Dot counts back from the line's width, so the third dot ends exactly there.
                if (i == line.End)
                    dot = Dot(line, out pen);
                Letter letter = i < line.End ? letters[i] : dot;
                if (letter.Kind == LetterKind.Visible)
                {
                    float at = pen + letter.Inset * Ratio;
                    if (back != 0)
                        Add(atlas, letter, line, at, back, color, focus);
                    Add(atlas, letter, line, at, 0, color, focus);
                }
                pen += letter.Advance * Ratio + gap;
            }
        }
        // The backs of all pages come before any face, or a letter's shadow could cover its
        // neighbour. Without a back, layer 0 is skipped.
        for (int layer = back != 0 ? 0 : 1; layer < 2; layer++)
            foreach ((GlyphPage page, _) in used)
                Emit(geometry, page, layer == 0);
    }

    void Add(GlyphAtlas atlas, in Letter letter, in TextLine line, float pen, int back, Color color, TextFocus focus)
    {
        float pixels = letter.Look.Size * Ratio * focus.Scale, drawn = MathF.Min(pixels, LargestDrawn);
        Vector2 place = line.Place + new Vector2(pen, 0);
        int shift = 0;
        // A stretched letter can't match the screen's pixels: one of 840 pixels is drawn at 420
        // and each of its pixels covers two.
        bool onPixels = focus.IsOnPixels && drawn == pixels;
        if (onPixels)
            place = ToPixels(place, drawn, focus, out shift);
        GlyphPicture picture = atlas.Get(new GlyphKey(letter.Face, letter.Glyph, letter.Look.Bold, Math.Max(1, (int)MathF.Round(drawn * 8)), shift, back));
        // Blank pictures and a full atlas give no page; the letter is left out, but the pen in
        // Draw still moves on.
        if (picture.Page is not { } page)
            return;
        Use(page);
        float unit = (onPixels ? 1 : pixels / drawn) / focus.Scale;
        Vector2 min = place + new Vector2(picture.Left, picture.Top - picture.Height) * unit, max = min + new Vector2(picture.Width, picture.Height) * unit;
        Color tint = letter.Look.Color is { } own ? own.WithAlpha(own.A * color.A) : color;
        if (back != 0 || picture.HasOwnColors)
        {
            // These pictures bring their own colours, so white keeps them and only the opacity is
            // passed on.
            uint plain = Geometry.Pack(Color.White.WithAlpha(tint.A));
            stamps.Add(new Stamp(picture, min, max, plain, plain, back != 0));
            return;
        }
        TextStyle style = settings.Style;
        // The gradient spans the line's capitals, not each picture: 0 at their top, 1 on the line
        // the letters stand on, and more than 1 below it.
        float top = (line.Place.Y + line.CapHeight - max.Y) / line.CapHeight, bottom = (line.Place.Y + line.CapHeight - min.Y) / line.CapHeight;
        stamps.Add(new Stamp(picture, min, max, Geometry.Pack(tint * Color.Lerp(style.top, style.bottom, top)),
            Geometry.Pack(tint * Color.Lerp(style.top, style.bottom, bottom)), false));
    }

    /// <summary>
    /// Moves a letter onto the pixels of the screen. Small ones have pictures for places between two pixels as well, since
    /// their distances would look uneven otherwise.
    /// </summary>
    static Vector2 ToPixels(Vector2 place, float size, TextFocus focus, out int shift)
    {
        Vector2 at = focus.Origin + place * focus.Scale;
        int steps = size < 26 ? 4 : size < 60 ? 2 : 1;
        // At x = 10.3, a letter of 20 pixels goes to 10.25 (shift 1), one of 30 to 10.5 (shift 2)
        // and one of 80 to 10 (shift 0).
        float x = MathF.Round(at.X * steps) / steps, whole = MathF.Floor(x);
        shift = (int)((x - whole) * 4);
        return (new Vector2(whole, MathF.Round(at.Y)) - focus.Origin) / focus.Scale;
    }

    void Use(GlyphPage page)
    {
        foreach ((GlyphPage known, _) in used)
            if (known == page)
                return;
        // The atlas marks a page only when it paints a new picture, so pages with known letters
        // are marked here, before a later letter can cause them to be emptied.
        page.LastUsed = Clock.Frame;
        used.Add((page, page.Generation));
    }

    void Emit(Geometry geometry, GlyphPage page, bool back)
    {
        const float texel = 1f / GlyphPage.Size;
        bool begun = false;
        foreach (Stamp stamp in stamps)
        {
            GlyphPicture picture = stamp.Picture;
            if (stamp.IsBack != back || picture.Page != page)
                continue;
            // A page may hold nothing for this layer, so the part begins only with the first
            // matching stamp.
            if (!begun)
                geometry.BeginPart(page.Texture);
            begun = true;
            float left = picture.X * texel, right = (picture.X + picture.Width) * texel, top = picture.Y * texel, bottom = (picture.Y + picture.Height) * texel;
            Span<Vertex> corner = geometry.AddQuad();
            // Rows of the page count downwards while the text's space counts upwards, so the lower
            // corners take the larger texture coordinate.
            corner[0] = new Vertex { Position = new Vector3(stamp.Min, 0), Uv = new Vector2(left, bottom), Color = stamp.Bottom };
            corner[1] = new Vertex { Position = new Vector3(stamp.Min.X, stamp.Max.Y, 0), Uv = new Vector2(left, top), Color = stamp.Top };
            corner[2] = new Vertex { Position = new Vector3(stamp.Max, 0), Uv = new Vector2(right, top), Color = stamp.Top };
            corner[3] = new Vertex { Position = new Vector3(stamp.Max.X, stamp.Min.Y, 0), Uv = new Vector2(right, bottom), Color = stamp.Bottom };
        }
    }
}
