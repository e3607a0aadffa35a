/*
 * Draws the sprites that a Gate moves: bubbles, slabs, mist, a sheet and its roller. Each method
 * describes a Picture by a key, a size and a drawing routine, and Art.Draw turns it into a sprite.
 * The keys of the sized pictures hold the width but not the height, which works as long as each
 * width comes with one height, as it does in Gate. Random numbers start from fixed seeds, so a
 * drawing comes out the same each time; adding or moving a call to Random changes everything drawn
 * after it.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What gates are made of, apart from what they share with wipes. Most of it is drawn as a half, which serves for both.</summary>
static class GateArt
{
    /// <summary>
    /// Gate sizes and hangs its roller by this. The rod itself is drawn at fixed heights, so
    /// another value changes only the shadow and the room below.
    /// </summary>
    public const float RollerHeight = 76;

    /// <summary>How far the joint of two slabs strays from a straight line.</summary>
    public const float Joint = 22;

    const float Coarse = 0.5f;

    /// <summary>A wall of rising air with round edges above and below. It goes on beside itself without a seam.</summary>
    public static Sprite Bubbles(Theme theme, Vector2 size) => Art.Draw(new Picture($"bubbles-{theme.TimelessKey}-{size.X}", size.X, size.Y, c =>
    {
        // Leaves room for the round edges. Their bubbles have a radius of 89 at most and are
        // centred on this line, so they end inside the picture.
        const float Edge = 96;
        Shades water = Shades.Of(Ink.Rgb(theme.Bright));
        Random random = new(4);
        c.Box(new SKRect(0, Edge, size.X, size.Y - Edge), 0, Ink.Down(0, size.Y, water.Light.Lighter(0.25f), water.Main, water.Dark));
        // The steps are 73 at most and the smallest bubbles are 92 across, so neighbours overlap
        // and the straight edge of the box is covered.
        foreach (float y in (ReadOnlySpan<float>)[Edge, size.Y - Edge])
            for (float x = 0; x < size.X; x += random.Next(44, 74))
                Float(x, y, random.Next(46, 90), y < size.Y / 2 ? water.Light.Lighter(0.25f) : water.Dark);
        // The third power makes small bubbles common and big ones rare: a random 0.5 gives a
        // radius of about 17, where the limit is 82. The ground is transparent, so the water shows
        // through.
        for (int i = 0; i < 260; i++)
            Float(random.Next((int)size.X), Edge + random.NextSingle() * (size.Y - 2 * Edge), 8 + MathF.Pow(random.NextSingle(), 3) * 74, SKColors.Transparent);

        // Draws each bubble also one width to the left and to the right. In a picture 510 wide, a
        // bubble at 500 reappears at -10, and so its cut-off part continues on the copy beside it.
        void Float(float x, float y, float radius, SKColor ground)
        {
            foreach (float shift in (ReadOnlySpan<float>)[-size.X, 0, size.X])
                DrawBubble(c, x + shift, y, radius, water, ground);
        }
    })
    { Density = Coarse });

    /// <summary>The upper one; turned round, it fits itself.</summary>
    public static Sprite Slab(Theme theme, Vector2 size) => Art.Draw(new Picture($"slab-{theme.TimelessKey}-{size.X}", size.X, size.Y, c =>
    {
        const float Row = 118, Step = 54, Ring = 210;
        Shades stone = Shades.Of(Ink.Mix(Ink.Rgb("a8886a"), Ink.Rgb(theme.Accent), 0.22f).Darker(0.1f)), metal = theme.Metal;
        // The joint strays from this line by up to 22 either way, so its lowest points just touch
        // the bottom of the picture. Gate puts this line at the middle of the screen when the
        // slabs are shut.
        float middle = size.X / 2, line = size.Y - Joint;
        Random random = new(7);
        using SKPathBuilder outline = new();
        outline.MoveTo(0, -20);
        // The offsets to the right of the middle are 0, 22, -11, 11, -22 and so on, and those to
        // the left are the same with the sign turned. That is why a slab turned by 180 degrees
        // fits into its twin; any change must keep this symmetry. The loop runs one point past
        // each side to span the whole width.
        for (int i = (int)-(middle / Step) - 1; i <= middle / Step + 1; i++)
            outline.LineTo(middle + i * Step, line + MathF.Sign(i) * (Math.Abs(i) * 7 % 5 - 2) * Joint / 2);
        outline.LineTo(size.X + 60, -20);
        outline.Close();
        using SKPath slab = outline.Detach();
        c.Draw(slab, Ink.Fill(stone.Edge));
        c.Within(slab, () =>
        {
            // Rows are laid from the joint upwards. Each starts 40 to 159 left of the edge, so
            // that the gaps of two rows seldom meet, and the dark fill below shows between the
            // shrunken blocks.
            for (float bottom = line + Joint; bottom > -Row; bottom -= Row)
                for (float x = -random.Next(40, 160), width; x < size.X; x += width)
                {
                    width = random.Next(150, 290);
                    SKRect block = new SKRect(x, bottom - Row, x + width, bottom).Grown(-3);
                    SKColor face = Ink.Mix(stone.Main, random.Next(2) == 0 ? stone.Light : stone.Dark, random.NextSingle() * 0.4f);
                    c.Box(block, 12, Ink.Fill(face.Lighter(0.28f)));
                    c.Box(block.Grown(-5), 9, Ink.Down(block.Top, block.Bottom, face.Lighter(0.06f), face.Darker(0.16f)));
                }
            // The rings are centred on the joint, so each slab shows one half and its turned twin
            // the other. They go from wide to narrow on each radius, since every line covers the
            // middle of the one before.
            foreach ((float radius, float width, SKColor color) in (ReadOnlySpan<(float, float, SKColor)>)
                [(Ring, 58, stone.Edge), (Ring, 48, metal.Dark), (Ring, 36, metal.Main), (Ring, 14, metal.Light), (Ring - 62, 16, stone.Edge), (Ring - 62, 8, metal.Main)])
                c.Disc(middle, line, radius, Ink.Line(color, width));
            // The half step puts the studs at 15, 45, 75 degrees and so on. Without it, two of
            // them would lie on the joint and be cut in half.
            for (int i = 0; i < 12; i++)
            {
                (float sine, float cosine) = MathF.SinCos((i + 0.5f) * MathF.Tau / 12);
                ThemeArt.DrawStud(c, theme, middle + cosine * Ring, line + sine * Ring, 13);
            }
            // Drawn last to lie over blocks and ring. The clipping hides the outer half of each
            // line, so 18 shows as 9.
            c.Draw(slab, Ink.Line(stone.Edge, 18));
            c.Draw(slab, Ink.Line(stone.Light.Lighter(0.2f), 9));
        });
    })
    { Density = Coarse });

    /// <summary>The left bank. Its right edge billows.</summary>
    public static Sprite Mist(Theme theme, Vector2 size) => Art.Draw(new Picture($"mist-{theme.TimelessKey}-{size.X}", size.X, size.Y, c =>
    {
        const float Edge = 250;
        SKColor light = Ink.Mix(SKColors.White, Ink.Rgb(theme.Bright), 0.08f), shade = Ink.Mix(Ink.Rgb("b8c0d8"), Ink.Rgb(theme.Bright), 0.45f);
        Random random = new(9);
        c.Box(SKRect.Create(size.X - Edge * 1.2f, size.Y), 0, Ink.Fill(Ink.Mix(light, shade, 0.6f)));
        for (int i = 0; i < 190; i++)
        {
            // The power draws most puffs close to the shore, whose two sine waves move it by up to
            // 110 either way.
            float y = random.NextSingle() * size.Y, depth = MathF.Pow(random.NextSingle(), 1.6f), shore = size.X - Edge + 70 * MathF.Sin(y / 84) + 40 * MathF.Sin(y / 37 + 1);
            // Puffs at the shore have 0.55 of their size and grow to full size at a depth of 0.25.
            // In a picture 810 wide, a centre lies at 670 at most with a radius of about 104, so
            // the mist ends before the right border.
            Puff(shore - depth * (size.X - Edge), y, random.Next(70, 190) * (0.55f + 0.45f * MathF.Min(1, depth * 4)));
        }

        void Puff(float x, float y, float radius) =>
            c.Disc(x, y, radius, Ink.Round(x - radius * 0.2f, y - radius * 0.3f, radius * 1.2f, light, light.Fade(0.85f), Ink.Mix(light, shade, 0.7f).Fade(0.6f), shade.Fade(0)).Soft(4));
    })
    { Density = 0.4f });

    /// <summary>The right half of an old sheet, with a compass in its middle.</summary>
    public static Sprite Sheet(Theme theme, Vector2 size) => Art.Draw(new Picture($"sheet-{theme.TimelessKey}-{size.X}", size.X, size.Y, c =>
    {
        const float Long = 400, Short = 270, Waist = 92;
        SKColor paper = Ink.Mix(Ink.Rgb("f2dcaa"), Ink.Rgb(theme.Accent), 0.05f), ink = Ink.Mix(Ink.Rgb("6a3c18"), Ink.Rgb(theme.Bright), 0.22f);
        // The compass is centred on the left border, where only its right half is seen. Gate
        // mirrors the sheet for the other half.
        float middle = size.Y / 2;
        c.Box(SKRect.Create(size.X, size.Y), 0, Ink.Round(0, middle, size.X * 1.05f, paper.Lighter(0.3f), paper, paper.Darker(0.14f), paper.Darker(0.32f)));
        Random random = new(6);
        for (int i = 0; i < 26; i++)
        {
            float x = random.NextSingle() * size.X, y = random.NextSingle() * size.Y, radius = random.Next(40, 150);
            c.Oval(x, y, radius, radius * 0.6f, Ink.Fill(paper.Darker(0.3f).Fade(0.2f)).Soft(18));
        }
        // The half step turns the rays by 11.25 degrees, so that they run between the points of
        // the compass, which are 22.5 degrees apart.
        for (int i = 0; i < 16; i++)
        {
            (float sine, float cosine) = MathF.SinCos((i + 0.5f) * MathF.Tau / 16);
            c.DrawLine(cosine * Short, middle + sine * Short, cosine * 1200, middle + sine * 1200, Ink.Line(ink.Fade(0.22f), 3));
        }
        foreach ((float radius, float width) in (ReadOnlySpan<(float, float)>)[(300, 5), (318, 12), (336, 4)])
            c.Disc(0, middle, radius, Ink.Line(ink.Fade(0.6f), width));
        // Counts down so that the eight short points are drawn first and the long ones lie over
        // them. Number 9 is short and stands at 67.5 degrees; number 1 is long, at 45 degrees, but
        // cut to 320 so that the four main points stand out at 400.
        for (int i = 15; i >= 0; i--)
        {
            float length = i < 8 ? Long : Short, turn = (i % 8 * 45 + (i < 8 ? 0 : 22.5f)) * MathF.PI / 180;
            length *= i < 8 && i % 2 == 1 ? 0.8f : 1;
            // Each point is two triangles that share the line from centre to tip, one dark and one
            // light, which makes it look folded.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                (float sine, float cosine) = MathF.SinCos(turn);
                (float flank, float along) = MathF.SinCos(turn + side * MathF.PI / 8);
                using SKPath facet = Shapes.Traced($"M0 {middle} L{cosine * length} {middle + sine * length} L{along * Waist} {middle + flank * Waist} Z");
                c.Draw(facet, Ink.Fill(side > 0 ? ink : paper.Lighter(0.35f)));
                c.Draw(facet, Ink.Line(ink, 4));
            }
        }
        // Follows the edge on narrow sheets: a width of 510 puts it at 440, just clear of the
        // longest point at 400. Wide sheets stop at 590.
        float hem = MathF.Min(size.X - 70, 590);
        foreach ((float x, float width) in (ReadOnlySpan<(float, float)>)[(hem, 28), (hem - 28, 5), (hem + 28, 5)])
            c.Box(SKRect.Create(x - width / 2, 0, width, size.Y), 0, Ink.Fill(ink.Fade(0.8f)));
        for (float y = 20; y < size.Y; y += 48)
        {
            using SKPath stitch = Shapes.Star(hem, y, 13, 4, 0.5f);
            c.Draw(stitch, Ink.Fill(paper));
        }
    })
    { Density = Coarse });

    /// <summary>The rod that a sheet is rolled on, of any length.</summary>
    public static Sprite Roller(Theme theme) => Art.Draw(new Picture($"roller-{theme.TimelessKey}", 96, RollerHeight, c =>
    {
        // All of it is bands across the full width. The side borders of 20 let the middle stretch
        // to any length, so anything that varies from left to right would be distorted. The order
        // counts too: the wood covers the lower part of the paper roll, and the metal covers the
        // wood's edges.
        Shades wood = Shades.Of(Ink.Rgb(theme.Bright).Darker(0.1f)), metal = theme.Metal;
        SKColor paper = Ink.Rgb("f6e3b4");
        c.Box(new SKRect(0, 8, 96, RollerHeight), 0, Ink.Down(8, RollerHeight, Ink.Night.Fade(0), Ink.Night.Fade(0.5f), Ink.Night.Fade(0)));
        c.Box(new SKRect(0, 0, 96, 30), 0, Ink.Down(0, 30, paper.Darker(0.35f), paper.Lighter(0.4f), paper.Darker(0.1f), paper.Darker(0.45f)));
        c.Box(new SKRect(0, 20, 96, 62), 0, Ink.Fill(wood.Edge));
        c.Box(new SKRect(0, 22, 96, 60), 0, Ink.Down(22, 60, wood.Main, wood.Light, wood.Main, wood.Dark, wood.Edge));
        foreach (float y in (ReadOnlySpan<float>)[20, 56])
            c.Box(new SKRect(0, y, 96, y + 7), 0, Ink.Down(y, y + 7, metal.Shine, metal.Main, metal.Dark));
    })
    { Border = new Vector4(20, 0, 20, 0) });

    /// <summary>
    /// Paints from back to front: ground, pale rim, outline, and a highlight at the upper left. A
    /// transparent ground leaves what lies behind visible. The outline is a sixteenth of the
    /// radius, but never thinner than 2, which holds for radii up to 32.
    /// </summary>
    static void DrawBubble(SKCanvas c, float x, float y, float radius, Shades water, SKColor ground)
    {
        c.Disc(x, y, radius, Ink.Fill(ground));
        c.Disc(x, y, radius, Ink.Round(x, y, radius, SKColors.White.Fade(0), SKColors.White.Fade(0.05f), water.Light.Lighter(0.5f).Fade(0.6f)));
        c.Disc(x, y, radius - 1, Ink.Line(SKColors.White.Fade(0.75f), MathF.Max(2, radius / 16)));
        c.Oval(x - radius * 0.35f, y - radius * 0.42f, radius * 0.24f, radius * 0.16f, Ink.Fill(SKColors.White.Fade(0.9f)));
    }
}
