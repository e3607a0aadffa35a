/*
 * Paints the plates that symbols stand on, as flat fills stacked from back to front. Draw asks
 * Outline for one shape at four sizes and fills them with edge, metal, dark gap and stone, so that
 * rings of the larger ones stay visible. DrawJewelled calls Draw with a gold panel and then sets a
 * star and a pearl at the corners. Nothing is kept between calls: the paths are built from the box
 * given and disposed after use.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>What a machine's picture symbols stand on.</summary>
public enum PlateShape
{
    /// <summary>The seed decides.</summary>
    Any,
    Tile,
    Disc,
    Shield,
    Hexagon,
    Arch,

    /// <summary>Nothing: the pictures themselves are set in metal.</summary>
    None,
    Burst,
    Diamond,

    /// <summary>Square to the corners of its cell.</summary>
    Panel,
}

/// <summary>Draws the plates behind symbols: a metal frame around a lit stone.</summary>
static class Plates
{
    public static void Draw(SKCanvas c, PlateShape shape, SKRect box, Shades metal, Shades stone, bool hasRays = true)
    {
        using SKPath outer = Outline(shape, box), frame = Outline(shape, box.Grown(-2)), gap = Outline(shape, box.Grown(-7)), inner = Outline(shape, box.Grown(-8.5f));
        c.Save();
        c.Translate(0, 4);
        c.Draw(outer, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(3));
        c.Restore();
        c.Draw(outer, Ink.Fill(metal.Edge));
        c.Draw(frame, Ink.Down(box.Top, box.Bottom, metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Main));
        c.Draw(gap, Ink.Fill(stone.Edge));
        // The longer side, so that gradient and rays reach the ends of an oblong box too.
        float reach = Math.Max(box.Width, box.Height);
        c.Draw(inner, Ink.Round(box.MidX, box.MidY - box.Height * 0.08f, reach * 0.66f, stone.Light, stone.Main, stone.Dark, stone.Edge));
        c.Within(inner, () =>
        {
            if (hasRays)
            {
                using SKPaint faint = new() { Color = stone.Shine.Fade(0.4f) };
                // From this paint the layer takes only the alpha, so the rays fade as one picture
                // and don't add up where they overlap. Restore blends the layer in and also undoes
                // the shift below.
                c.SaveLayer(faint);
                // Centres a square with a side of twice the reach on the box: 240 for a box of
                // 120.
                c.Translate(box.MidX - reach, box.MidY - reach);
                Lights.Rays(c, reach * 2, 12);
                c.Restore();
            }
            // The clip cuts off the outer half of this line, which leaves a soft shade just inside
            // the stone's rim.
            c.Draw(inner, Ink.Line(stone.Edge.Fade(0.6f), 7).Soft(3));
        });
    }

    /// <summary>The plate of a machine's best picture: gold, with a stone in each corner.</summary>
    public static void DrawJewelled(SKCanvas c, SKRect box, Shades stone)
    {
        Shades gold = Shades.Of(Tone.Gold);
        Draw(c, PlateShape.Panel, box, gold, stone);
        // Two x and two y values give the four corners, 9 in from the sides.
        foreach (float x in (ReadOnlySpan<float>)[box.Left + 9, box.Right - 9])
            foreach (float y in (ReadOnlySpan<float>)[box.Top + 9, box.Bottom - 9])
            {
                using SKPath setting = Shapes.Star(x, y, 14, 4, 0.6f, 45, 2);
                c.Draw(setting, Ink.Around(gold.Edge, 3));
                c.Draw(setting, Ink.Down(y - 12, y + 12, gold.Shine, gold.Main));
                Treasures.Pearl(c, x, y, 5.5f, Tone.Red);
            }
    }

    /// <summary>
    /// The caller owns the path and must dispose it. The first switch returns ready-made shapes,
    /// the second builds the rest point by point.
    /// </summary>
    static SKPath Outline(PlateShape shape, SKRect box)
    {
        float w = box.Width, h = box.Height;
        // Turns fractions of the box into points: with a left of 10 and a width of 100, an x of
        // 0.25 gives 35.
        SKPoint At(float x, float y) => new(box.Left + x * w, box.Top + y * h);
        switch (shape)
        {
            case PlateShape.Disc:
                // Half the shorter side as radius makes a circle of a square box and a capsule of
                // an oblong one.
                return Shapes.Rounded(box, Math.Min(w, h) / 2);
            case PlateShape.Hexagon:
                return Shapes.Softened(Treasures.Polygon([At(0.25f, 0), At(0.75f, 0), At(1, 0.5f), At(0.75f, 1), At(0.25f, 1), At(0, 0.5f)]), 12);
            case PlateShape.Panel:
                return Shapes.Rounded(box, 9);
            case PlateShape.Diamond:
                return Shapes.Star(box.MidX, box.MidY, Math.Min(w, h) / 2 + 7, 4, 0.74f, 0, 6);
            case PlateShape.Burst:
                return Shapes.Star(box.MidX, box.MidY, Math.Min(w, h) / 2 + 3, 12, 0.86f, 0, 5);
        }
        using SKPathBuilder path = new();
        switch (shape)
        {
            case PlateShape.Shield:
                path.MoveTo(At(0.06f, 0));
                path.LineTo(At(0.94f, 0));
                path.QuadTo(At(1, 0), At(1, 0.06f));
                path.LineTo(At(1, 0.55f));
                path.QuadTo(At(0.97f, 0.84f), At(0.5f, 1));
                path.QuadTo(At(0.03f, 0.84f), At(0, 0.55f));
                path.LineTo(At(0, 0.06f));
                path.QuadTo(At(0, 0), At(0.06f, 0));
                break;
            case PlateShape.Arch:
                path.MoveTo(At(0, 0.94f));
                path.LineTo(At(0, 0.42f));
                path.CubicTo(At(0, 0.1f), At(0.28f, 0), At(0.5f, 0));
                path.CubicTo(At(0.72f, 0), At(1, 0.1f), At(1, 0.42f));
                path.LineTo(At(1, 0.94f));
                path.QuadTo(At(1, 1), At(0.94f, 1));
                path.LineTo(At(0.06f, 1));
                path.QuadTo(At(0, 1), At(0, 0.94f));
                break;
            // Tile, but also Any and None, which have no outline of their own. Who wants no plate
            // must not call Draw.
            default:
                return Shapes.Rounded(box, 24);
        }
        path.Close();
        return path.Detach();
    }
}
