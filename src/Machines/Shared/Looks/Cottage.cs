/*
 * Draws a timbered house from the back to the front, with y growing downwards from the ground at
 * 0. Draw lays down chimney, wall, floors and roof in that order, since each later part covers
 * edges of the earlier ones. All heights hang on Eaves, so another number of floors moves roof,
 * snow and chimney along.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>A house of an old town with lit windows, on the field of <see cref="Landscape.Stand(float, float, float, float, Action{SKCanvas}, bool, float)"/>.</summary>
sealed record Cottage(SKColor Wall, SKColor Roof)
{
    const float Half = 30, Floor = 27, RoofHeight = 36;

    static readonly SKColor timber = Ink.Rgb("5a3220"), outline = Ink.Rgb("1e0c30");

    public int Floors { get; init; } = 2;

    /// <summary>Snow lies on the roof and the sills.</summary>
    public bool HasSnow { get; init; }

    /// <summary>
    /// Negative, as up is: two floors of 27 put the eaves at -54 and the ridge 36 higher, at -90.
    /// </summary>
    float Eaves => -Floors * Floor;

    public void Draw(SKCanvas c)
    {
        // Comes first because the stack reaches 12 below the ridge, and the roof has to hide that
        // foot.
        DrawChimney(c);
        SKRect front = new(-Half, Eaves, Half, 3);
        c.Box(front, 0, Ink.Around(outline, 1.6f));
        c.Box(front, 0, Ink.Shade(Ink.Across(-Half, 0, Half, 0, Wall.Lighter(0.25f), Wall, Wall.Darker(0.3f))));
        for (int floor = 0; floor < Floors; floor++)
            DrawFloor(c, -floor * Floor, floor == 0);
        DrawRoof(c);
    }

    void DrawFloor(SKCanvas c, float foot, bool isGround)
    {
        // The windows at -18 and 18 fit between the posts at 7 and 28.5: with its sill, each spans
        // 10 to 26 from the middle. Other values for Half or the posts need new window places.
        float top = foot - Floor;
        using SKPath beams = Shapes.Traced($"M{-Half + 1.5f} {foot} V{top} M{Half - 1.5f} {foot} V{top} M{-Half} {top + 1} H{Half} M-7 {foot} V{top} M7 {foot} V{top}");
        c.Draw(beams, Ink.Line(timber, 2.4f));
        foreach (float x in (ReadOnlySpan<float>)[-18, 18])
            DrawWindow(c, x, foot - 6);
        if (!isGround)
            return;
        using SKPath door = Shapes.Svg("M-6 3 V-13 Q-6 -19 0 -19 Q6 -19 6 -13 V3 Z");
        c.Draw(door, Ink.Around(outline, 1.6f));
        c.Draw(door, Ink.Down(-19, 3, Roof.Lighter(0.2f), Roof.Darker(0.25f)));
        c.Disc(3.4f, -7, 0.9f, Ink.Fill(Ink.Rgb("ffe27a")));
    }

    void DrawWindow(SKCanvas c, float x, float sill)
    {
        SKRect pane = new(x - 5.5f, sill - 14, x + 5.5f, sill);
        c.Box(pane.Grown(5), 6, Ink.Fill(Ink.Rgb("ffc84a", 0.5f)).Soft(3));
        c.Box(pane, 1.5f, Ink.Around(timber, 2.4f));
        c.Box(pane, 1, Ink.Down(pane.Top, pane.Bottom, Ink.Rgb("fffbd0"), Ink.Rgb("ffd45a"), Ink.Rgb("ff9a2c")));
        using SKPath bars = Shapes.Traced($"M{x} {sill - 14} V{sill} M{x - 5.5f} {sill - 8} H{x + 5.5f}");
        c.Draw(bars, Ink.Line(timber, 1.1f));
        c.Box(new SKRect(x - 8, sill, x + 8, sill + 2.4f), 1.2f, Ink.Fill(HasSnow ? SKColors.White : timber.Lighter(0.25f)));
    }

    void DrawRoof(SKCanvas c)
    {
        const float TileHeight = 6, TileWidth = 7;
        float top = Eaves - RoofHeight;
        using SKPath roof = Shapes.Traced($"M{-Half - 8} {Eaves + 3} L{-Half + 9} {top} H{Half - 9} L{Half + 8} {Eaves + 3} Z");
        c.Draw(roof, Ink.Around(outline, 2.2f));
        c.Draw(roof, Ink.Down(top, Eaves, Roof.Lighter(0.3f), Roof, Roof.Darker(0.25f)));
        c.Within(roof, () =>
        {
            // Six rows of 6 fill the height of 36. Odd rows shift by half a tile, 3.5, so the
            // joints alternate; tiles start and end beyond the slopes, and the roof's shape cuts
            // them off.
            for (int row = 0; row * TileHeight < RoofHeight; row++)
                for (float x = -Half - 12 + row % 2 * TileWidth / 2; x < Half + 12; x += TileWidth)
                    using (SKPath tile = Shapes.Traced($"M{x} {top + row * TileHeight} q{TileWidth / 2} {TileHeight * 1.4f} {TileWidth} 0"))
                        c.Draw(tile, Ink.Line(Roof.Darker(0.5f).Fade(0.7f), 0.9f));
        });
        if (HasSnow)
            DrawSnow(c, top);
    }

    void DrawSnow(SKCanvas c, float top)
    {
        using SKPath snow = Shapes.Traced($"M{-Half - 7} {Eaves + 1} L{-Half + 8} {top - 3} Q0 {top - 9} {Half - 8} {top - 3} L{Half + 7} {Eaves + 1} q-3 6 -7 0 q-5 -14 -10 -4 q-4 9 -8 -2 q-5 -12 -11 -2 q-4 8 -8 0 q-5 -13 -11 -3 q-4 9 -8 1 q-5 -9 -11 1 Z");
        c.Draw(snow, Ink.Around(Ink.Rgb("6a8ad8"), 1.6f));
        c.Draw(snow, Ink.Down(top - 6, Eaves + 6, SKColors.White, Ink.Rgb("f4faff"), Ink.Rgb("bcd4fa")));
    }

    void DrawChimney(SKCanvas c)
    {
        // With two floors the stack runs from -102 to -78, of which the part above -90 stays in
        // sight.
        SKRect stack = SKRect.Create(9, Eaves - RoofHeight - 12, 9, 24);
        c.Box(stack, 1, Ink.Around(outline, 1.6f));
        c.Box(stack, 1, Ink.Shade(Ink.Across(stack.Left, 0, stack.Right, 0, Ink.Rgb("d07a5a"), Ink.Rgb("8a3c3c"))));
        c.Box(new SKRect(stack.Left - 2, stack.Top - 3, stack.Right + 2, stack.Top + 1), 1.5f, Ink.Fill(HasSnow ? SKColors.White : outline));
    }
}
