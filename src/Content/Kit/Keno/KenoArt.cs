/*
 * Paints what a keno machine shows: tiles, balls, digits, signs, and the glass and metal around
 * them. A method wraps a painting callback in a named Picture and passes it to Art.Draw, with a
 * border where the sprite is to be sliced and a higher density where letters must stay sharp.
 * Callbacks paint from back to front, mostly a dark edge, then metal or colour, then light, so the
 * order of their calls matters. Where a KenoStyle is passed, it supplies colours and metal, and
 * paints the tile itself.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Tiles, balls and glass of keno machines.</summary>
public static class KenoArt
{
    /// <summary>
    /// Tile and Ring both measure from these, so the ring keeps its fit when the tile changes.
    /// </summary>
    public const float TileWidth = 54, TileHeight = 45;

    /// <summary>As on the plates above the board, by grade.</summary>
    public static readonly (string Name, Tone Tone)[] Jackpots = [("GRAND", Tone.Red), ("MAJOR", Tone.Purple), ("MINOR", Tone.Blue)];

    /// <summary>A number that nothing has happened to: calm, so that everything else stands out.</summary>
    internal static Sprite Tile(KenoStyle style) => Tile(style, "idle", style.Idle, false);

    /// <summary>
    /// A tile in a tone counts as lit; only the idle one above is not.
    /// </summary>
    internal static Sprite Tile(KenoStyle style, Tone tone) => Tile(style, $"{tone}", Shades.Of(tone), true);

    /// <summary>What panels, board and the column on the right lie on.</summary>
    internal static Sprite Window(KenoStyle style, float width, float height, params float[] walls) =>
        Art.Draw(new Picture($"kenowindow-{style.Name}", width, height, c =>
        {
            SKRect all = SKRect.Create(width, height);
            style.Ground(c, all);
            float left = 0;
            // The walls are the right edges of the rooms and must ascend, since each room starts
            // where the last one ended. With a width of 700 and walls at 60 and 500, the rooms get
            // shades of 0.62, 0.12 and 0.3; a mirrored style swaps the outer two. Without walls
            // there is one room, at 0.12.
            foreach (float right in (ReadOnlySpan<float>)[.. walls, width])
            {
                // Small letters need a dark ground; tiles and tubes look best before the light.
                float shade = right - left > width / 2 ? 0.12f : (left == 0) != style.IsMirrored ? 0.62f : 0.3f;
                // Inset by 1.5 on each side, which leaves 3 between neighbours for their metal
                // lines to meet in.
                SKRect room = new(left + 1.5f, 1.5f, right - 1.5f, height - 1.5f);
                c.Box(room, 13, Ink.Fill(Ink.Night.Fade(shade)));
                // A blurred dark line just inside the room makes it look sunken; the metal drawn
                // next covers its outer part.
                c.Box(room.Grown(-3), 11, Ink.Line(Ink.Night.Fade(0.55f), 7).Soft(4));
                c.Box(room, 13, Ink.Line(style.Metal.Edge, 4));
                c.Box(room, 13, Ink.Line(Ink.Across(0, 0, 0, height, style.Metal.Shine, style.Metal.Main, style.Metal.Light, style.Metal.Dark), 2.2f));
                left = right;
            }
        })
        { IsOpaque = true });

    /// <summary>A lottery ball: a stripe by which it is seen to roll, and a white field for its number.</summary>
    public static Sprite Ball(Tone tone, float size, bool isBlank = false) => Art.Draw(new Picture($"kenoball-{tone}-{size}-{isBlank}", size, size, c =>
    {
        Shades s = Shades.Of(tone);
        float middle = size / 2, radius = middle - 0.5f;
        c.Disc(middle, middle, radius, Ink.Fill(s.Edge));
        // 3% smaller than the disc beneath, of which a dark rim remains. The light sits up and to
        // the left of the middle.
        c.Disc(middle, middle, radius - size * 0.03f, Ink.Round(size * 0.4f, size * 0.3f, size * 0.72f, s.Shine, s.Light, s.Main, s.Dark));
        using (SKPath round = Shapes.Round(middle, middle, radius - size * 0.03f))
            c.Within(round, () =>
            {
                // The ovals have their centres 6% outside the ball and reach 14% into it, at top
                // and bottom. Clipped to the ball they are white caps, and the colour left between
                // them is the stripe.
                foreach (float y in (ReadOnlySpan<float>)[-0.06f, 1.06f])
                    c.Oval(middle, size * y, size * 0.42f, size * 0.2f, Ink.Fill(SKColors.White.Fade(0.9f)));
            });
        // A blank ball has no field, as no number is put on it.
        if (isBlank)
            return;
        c.Disc(middle, middle, size * 0.325f, Ink.Fill(s.Dark.Fade(0.7f)));
        c.Disc(middle, middle, size * 0.3f, Ink.Round(size * 0.44f, size * 0.4f, size * 0.42f, SKColors.White, SKColors.White, Ink.Rgb("d4e2f4")));
    }));

    /// <summary>Goes around the tile that the special ball has named.</summary>
    internal static Sprite Ring(KenoStyle style) => Art.Draw(new Picture($"kenoring-{style.Name}", TileWidth + 14, TileHeight + 14, c =>
    {
        // The picture is 7 larger than the tile on each side and the box 6 smaller than the
        // picture, so the line's middle runs 1 outside the tile and its glow has room.
        SKRect box = SKRect.Create(TileWidth + 14, TileHeight + 14).Grown(-6);
        c.Box(box, style.Corner, Ink.Line(Ink.Rgb("ff2a3c", 0.8f), 8).Soft(2.5f));
        c.Box(box, style.Corner, Ink.Line(Ink.Rgb("5c0414"), 6));
        c.Box(box, style.Corner, Ink.Line(Ink.Across(0, 0, 0, TileHeight + 14, Ink.Rgb("ffd8c8"), Ink.Rgb("ff4048"), Ink.Rgb("d80a2c")), 3.8f));
    }));

    internal static Sprite Digit(KenoStyle style, int digit)
    {
        const float Height = 23, Edge = 3;
        using SKPath shape = Lettering.Fit($"{digit}", SKRect.Create(4 * Height, Height), Height);
        // The first fit has four times the height as its width, so that height alone limits the
        // digit and its true width can be measured. A digit 12.4 wide gives 12.4 + 6, rounded up
        // to 19. The callback fits a path of its own, because this one is disposed when the method
        // returns.
        float width = MathF.Ceiling(shape.TightBounds.Width + 2 * Edge);
        return Art.Draw(new Picture($"kenodigit-{style.Name}-{digit}", width, Height + 2 * Edge, c =>
        {
            using SKPath placed = Lettering.Fit($"{digit}", SKRect.Create(width, Height + 2 * Edge).Grown(-Edge), Height);
            // Twice the width, as the fill drawn next covers the inner half of the stroke.
            c.DrawPath(placed, Ink.Around(style.DigitEdge, style.DigitEdgeWidth * 2));
            c.DrawPath(placed, Ink.Fill(style.Digits));
        })
        { Density = 2 });
    }

    /// <summary>A word as one picture.</summary>
    public static Sprite Sign(string words, Tone tone, float width, float height, float edge = 3) =>
        Art.Draw(new Picture($"kenosign-{words}-{tone}-{width}-{height}", width, height, c =>
        {
            Shades shades = Shades.Of(tone);
            SKRect room = SKRect.Create(width, height).Grown(-edge);
            using SKPath shape = Lettering.Fit(words, room, room.Height);
            c.DrawPath(shape, Ink.Around(Ink.Night, edge * 0.85f));
            // White takes a step more light than other tones: Shine and Light in its lower half,
            // where they have Light and Main.
            c.DrawPath(shape, Ink.Down(room.Top, room.Bottom, SKColors.White, shades.Shine, tone == Tone.White ? shades.Shine : shades.Light, tone == Tone.White ? shades.Light : shades.Main));
        })
        { Density = 2 });

    /// <summary>The ground of the message line: as dark as the outline of its letters, so that those in gold and red stay clean.</summary>
    internal static Sprite Banner(KenoStyle style) => Art.Draw(new Picture($"kenobanner-{style.Name}", 80, 44, c =>
    {
        // The border of 20 holds the round corners of 12, so slicing leaves them alone and
        // stretches only the 40 x 4 in the middle.
        SKRect box = new(1, 1, 79, 43), face = box.Grown(-4);
        c.Box(box, 12, Ink.Fill(style.Metal.Edge));
        c.Box(box.Grown(-1), 11, Ink.Down(box.Top, box.Bottom, style.Metal.Shine, style.Metal.Light, style.Metal.Main, style.Metal.Dark));
        c.Box(face, 8, Ink.Fill(style.Metal.Edge));
        c.Box(face.Grown(-1), 7, Ink.Down(face.Top, face.Bottom, Ink.Rgb("060c30"), Ink.Rgb("101e5a"), Ink.Rgb("1c3486")));
    })
    { Border = new Vector4(20) });

    /// <summary>A tube of glass, to be sliced.</summary>
    public static Sprite Tube() => Art.Draw(new Picture("kenotube", 72, 64, c =>
    {
        SKRect box = new(1, 1, 71, 63);
        SKColor glass = Ink.Rgb("cfeaff");
        // Nearly clear in the middle and densest at the sides, so that it looks round and what
        // lies behind stays visible.
        c.Box(box, 14, Ink.Shade(Ink.Across(0, 0, 72, 0, glass.Fade(0.42f), glass.Fade(0.08f), glass.Fade(0), glass.Fade(0.06f), glass.Fade(0.28f))));
        c.Box(box, 14, Ink.Line(glass.Fade(0.85f), 1.8f));
        // The gleam lies within the left border of 20, so it keeps its width when the tube is
        // widened, but grows along with its height.
        c.Box(new SKRect(8, 12, 13, 52), 2, Ink.Fill(SKColors.White.Fade(0.5f)));
    })
    { Border = new Vector4(20) });

    /// <summary>The globe that the balls whirl in: its inside, or the glass and the ring before them.</summary>
    internal static Sprite Globe(KenoStyle style, float size, bool isFront) => Art.Draw(new Picture($"kenoglobe-{style.Name}-{isFront}", size, size, c =>
    {
        Shades metal = style.Metal, air = Shades.Of(style.Drawn);
        float middle = size / 2, radius = middle - 3;
        // The inside is a picture of its own, so that the cabinet can put light and balls between
        // it and the glass.
        if (!isFront)
        {
            c.Disc(middle, middle, radius, Ink.Round(middle, middle * 0.8f, radius * 1.2f, air.Main.Fade(0.9f), air.Dark.Fade(0.94f), air.Edge));
            return;
        }
        // The glass stays almost clear up to 72% of the radius and only then thickens towards the
        // rim, which keeps the balls readable.
        c.Disc(middle, middle, radius - 2, Ink.Shade(SKShader.CreateRadialGradient(new(middle, middle), radius,
            [SKColors.White.Fade(0), SKColors.White.Fade(0.03f), air.Shine.Fade(0.5f)], [0, 0.72f, 1], SKShaderTileMode.Clamp)));
        c.Save();
        // Turns the gleam from the top to the upper left. Restore must come before the ring, or
        // its metal would be shaded at a slant.
        c.RotateDegrees(-34, middle, middle);
        c.Oval(middle, middle - radius * 0.68f, radius * 0.42f, radius * 0.17f, Ink.Down(middle - radius * 0.85f, middle - radius * 0.5f, SKColors.White.Fade(0.95f), SKColors.White.Fade(0.25f)));
        c.Restore();
        c.Disc(middle, middle, radius, Ink.Line(metal.Edge, 6));
        c.Disc(middle, middle, radius, Ink.Line(Ink.Across(0, 0, 0, size, metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Light), 3.6f));
    }));

    static Sprite Tile(KenoStyle style, string name, Shades shades, bool isLit) =>
        Art.Draw(new Picture($"kenotile-{style.Name}-{name}", TileWidth, TileHeight, c => style.Tile(c, SKRect.Create(TileWidth, TileHeight), shades, isLit)));
}
