namespace Pelmora.Content;

using SkiaSharp;

/// <summary>
/// Draws what is built around a window of reels; each shape has a method of its own. The point 0, 0 is the middle of the window's upper
/// edge. Most shapes are drawn as their right half, and mirrored.
/// </summary>
sealed partial class CabinetPainter(SKCanvas c, Theme theme, float width, float height)
{
    /// <summary>How far a cabinet may reach beyond its window. Above, that is where the top bar begins.</summary>
    public const float Beside = 112, Above = 132, Below = 60;

    readonly Shades metal = theme.Metal, main = Shades.Of(Ink.Rgb(theme.Main).Lighter(0.08f)), accent = Shades.Of(Ink.Rgb(theme.Accent)), gold = Shades.Of(Tone.Gold);

    /// <summary>The window's right edge.</summary>
    readonly float edge = width / 2;

    /// <summary>The lower edge of the frame.</summary>
    readonly float foot = height + Frames.Thickness;

    /// <summary>Whether it has something to stand on.</summary>
    public bool Stands { get; init; }

    SKRect Window => new(-edge, 0, edge, height);

    public void Draw()
    {
        using (SKPath opening = Shapes.Rounded(Window.Grown(-1), 14))
            c.ClipPath(opening, SKClipOperation.Difference, true);
        Action build = theme.Shape switch
        {
            CabinetShape.Temple => Temple,
            CabinetShape.Arch => Arch,
            CabinetShape.Pagoda => Pagoda,
            CabinetShape.Porthole => Porthole,
            CabinetShape.Scroll => Scroll,
            CabinetShape.Drums => Drums,
            CabinetShape.Towers => Towers,
            CabinetShape.Awning => Awning,
            CabinetShape.Boulders => Boulders,
            CabinetShape.Rigging => Rigging,
            CabinetShape.Posts => Posts,
            CabinetShape.Shell => Shell,
            CabinetShape.Wings => Wings,
            CabinetShape.Open => Open,
            _ => Frame,
        };
        if (Stands)
            DrawStand();
        build();
    }

    void Frame() => Frames.Reels(c, theme, Window);

    /// <summary>A narrow moulding, for shapes that have body enough of their own.</summary>
    void Moulding(Shades s, float thickness = 12)
    {
        SKRect line = Window.Grown(thickness / 2 - 1);
        c.Box(line, 16, Ink.Line(s.Edge, thickness + 4));
        c.Box(line, 16, Ink.Line(Ink.Across(0, 0, 0, height, s.Light, s.Main, s.Dark, s.Light), thickness));
        c.Box(line.Moved(0, -1), 16, Ink.Line(s.Shine.Fade(0.7f), thickness / 5));
    }

    void BothSides(Action draw)
    {
        draw();
        c.Save();
        c.Scale(-1, 1);
        draw();
        c.Restore();
    }

    /// <summary>A part with a shadow, an outline and light on its upper edge.</summary>
    /// <param name="isRound">Shaded from left to right, as what stands upright and is round.</param>
    /// <param name="surface">Draws on it.</param>
    void Solid(SKPath outline, Shades s, bool isRound = false, Action? surface = null)
    {
        using SKPath path = outline;
        SKRect box = path.TightBounds;
        c.Save();
        c.Translate(0, 4);
        c.Draw(path, Ink.Around(Ink.Night.Fade(0.45f), 4).Soft(3));
        c.Restore();
        c.Draw(path, Ink.Around(s.Edge, 4.5f));
        c.Draw(path, isRound ? Ink.Shade(Ink.Across(box.Left, 0, box.Right, 0, s.Dark, s.Light, s.Light, s.Main, s.Dark))
            : Ink.Down(box.Top, box.Bottom, s.Light, s.Main, s.Dark));
        c.Within(path, () =>
        {
            surface?.Invoke();
            c.Translate(0, 1.5f);
            c.Draw(path, Ink.Line(s.Shine.Fade(0.55f), 2.4f));
        });
    }

    void Solid(FormattableString outline, Shades s, bool isRound = false, Action? surface = null) => Solid(Shapes.Traced(outline), s, isRound, surface);

    /// <summary>An upright round part, by its middle and half its width.</summary>
    void Column(float x, float half, float top, float bottom, Shades s, Action? surface = null) =>
        Solid(Shapes.Rounded(new SKRect(x - half, top, x + half, bottom), 4), s, true, surface);

    /// <summary>A lying part across the middle.</summary>
    void Beam(float half, float top, float bottom, Shades s, Action? surface = null) =>
        Solid(Shapes.Rounded(new SKRect(-half, top, half, bottom), 6), s, false, surface);

    void Stroke(FormattableString line, SKColor color, float thickness)
    {
        using SKPath path = Shapes.Traced(line);
        c.Draw(path, Ink.Line(color, thickness));
    }

    void Ball(float x, float y, float radius, Shades s)
    {
        c.Disc(x, y, radius + 2, Ink.Fill(s.Edge));
        c.Disc(x, y, radius, Ink.Round(x - radius * 0.3f, y - radius * 0.4f, radius * 1.5f, s.Shine, s.Light, s.Main, s.Dark));
    }

    /// <summary>Courses of bricks or tiles over an area.</summary>
    void Bricks(SKRect area, float wide, float high, Shades s)
    {
        Random random = new(theme.Seed + 2);
        for (int row = 0; row * high < area.Height; row++)
            for (float x = area.Left - row % 2 * wide / 2; x < area.Right; x += wide)
            {
                SKRect brick = SKRect.Create(x, area.Top + row * high, wide, high);
                c.Box(brick, 3, Ink.Fill(s.Edge.Fade(0.2f * random.NextSingle())));
                c.Box(brick, 3, Ink.Line(s.Edge.Fade(0.45f), 1.4f));
            }
    }
}
