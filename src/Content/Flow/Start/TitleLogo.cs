/*
 * Paints the name of the game in layers, and a plain white face of it that can serve as a mask for
 * light. Draw and DrawFace both take their geometry from Shape, so for the same width and height
 * the two pictures lie exactly on each other. Shape leaves the O out of the path and returns its
 * centre and radius instead, so each outline and the face must add that disc beside the letters.
 * Layers are painted from back to front, and a change in their order changes what is covered.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>The name of the game: golden letters on an arc, with a pearl for the O.</summary>
static class TitleLogo
{
    /// <summary>
    /// Shape counts on seven letters with index 3 in the middle, and on an O for the pearl. Without
    /// an O the radius would stay 0.
    /// </summary>
    const string Name = "PELMORA";
    const float Spacing = 9;

    /// <summary>How far the arc turns its outermost letters, in degrees.</summary>
    const float Lean = 7;

    static readonly Shades gold = Shades.Of(Tone.Gold);

    /// <summary>From the outside in: a dark sea, a bright edge, and the side of the letters.</summary>
    static readonly (SKColor Color, float Width)[] edges =
        [(Ink.Rgb("04133f"), 40), (Ink.Rgb("1c62d8"), 29), (Ink.Rgb("7fe9ff"), 23), (Ink.Rgb("0a2a7e"), 17)];

    public static void Draw(SKCanvas c, float width, float height)
    {
        (SKPath letters, SKPoint pearl, float radius) = Shape(width, height);
        using SKPath whole = letters;
        SKRect seen = whole.Bounds;
        c.Save();
        c.Translate(0, 10);
        Stroke(c, whole, pearl, radius, Ink.Rgb("020a2a", 0.55f), 42, 7);
        c.Restore();
        // The widest comes first, and each narrower one covers the middle of it. Half a width lies
        // outside the letters, so the bands end 20, 14.5, 11.5 and 8.5 beyond them.
        foreach ((SKColor color, float thickness) in edges)
            Stroke(c, whole, pearl, radius, color, thickness);
        // Eight copies, the lowest first, so that each higher one leaves only a thin strip of the
        // last in sight. The share in the mix goes from 0 at depth 7 to 1 at depth 0, which shades
        // the side step by step.
        for (int depth = 7; depth >= 0; depth--)
        {
            c.Save();
            c.Translate(0, depth);
            c.Draw(whole, Ink.Around(Ink.Mix(gold.Edge, gold.Dark, 1 - depth / 7f), 7));
            c.Restore();
        }
        c.Draw(whole, Ink.Down(seen.Top, seen.Bottom, SKColors.White, gold.Shine, gold.Light, gold.Main, gold.Dark, gold.Main, gold.Light));
        c.Within(whole, () =>
        {
            c.Draw(whole, Ink.Line(SKColors.White.Fade(0.85f), 4));
            c.Oval(seen.MidX, seen.Top + seen.Height * 0.16f, seen.Width * 0.6f, seen.Height * 0.26f, Ink.Fill(SKColors.White.Fade(0.38f)).Soft(5));
        });
        Pearl(c, pearl, radius);
        Treasures.Twinkle(c, seen.Left + seen.Width * 0.045f, seen.Top + 14, 26);
        Treasures.Twinkle(c, seen.Right - seen.Width * 0.1f, seen.Bottom - seen.Height * 0.4f, 20);
        Treasures.Twinkle(c, pearl.X - radius * 0.5f, pearl.Y - radius * 0.6f, 24);
    }

    /// <summary>Where light can run over it, in white.</summary>
    public static void DrawFace(SKCanvas c, float width, float height)
    {
        (SKPath letters, SKPoint pearl, float radius) = Shape(width, height);
        using SKPath whole = letters;
        c.Draw(whole, Ink.Fill(SKColors.White));
        c.Disc(pearl.X, pearl.Y, radius, Ink.Fill(SKColors.White));
    }

    static void Pearl(SKCanvas c, SKPoint place, float radius)
    {
        // The lower disc reaches 5 + 3 = 8 below the pearl's own radius, just inside the 8.5 of
        // the innermost edge, so a dark line remains around the rim.
        c.Disc(place.X, place.Y + 5, radius + 3, Ink.Fill(gold.Edge));
        c.Disc(place.X, place.Y, radius + 3, Ink.Down(place.Y - radius, place.Y + radius, gold.Shine, gold.Main, gold.Dark));
        float inner = radius - 3;
        Treasures.Pearl(c, place.X, place.Y, inner, Tone.White);
        using SKPath ball = Shapes.Round(place.X, place.Y, inner * 0.93f);
        c.Within(ball, () =>
        {
            c.Disc(place.X + inner * 0.45f, place.Y + inner * 0.5f, inner * 0.75f, Ink.Fill(Ink.Rgb("ff9fd6", 0.5f)).Soft(inner * 0.25f));
            c.Disc(place.X - inner * 0.55f, place.Y + inner * 0.45f, inner * 0.6f, Ink.Fill(Ink.Rgb("7fe6ff", 0.6f)).Soft(inner * 0.25f));
            c.Disc(place.X - inner * 0.22f, place.Y - inner * 0.3f, inner * 0.5f, Ink.Fill(SKColors.White).Soft(inner * 0.22f));
        });
    }

    static void Stroke(SKCanvas c, SKPath letters, SKPoint pearl, float radius, SKColor color, float width, float blur = 0)
    {
        SKPaint paint = Ink.Around(color, width);
        c.Draw(letters, blur > 0 ? paint.Soft(blur) : paint);
        // A disc that is filled has no stroke to widen it, so it grows by half the width, as much
        // as a stroke adds outside a letter.
        c.Disc(pearl.X, pearl.Y, radius + width / 2, blur > 0 ? Ink.Fill(color).Soft(blur) : Ink.Fill(color));
    }

    /// <summary>The letters without the O, and where that one is.</summary>
    static (SKPath Letters, SKPoint Pearl, float Radius) Shape(float width, float height)
    {
        // The caller owns the returned path and has to dispose of it. Letters grow with the square
        // of their distance from the middle: for a height of 250 the M is 140 high and the
        // outermost two are 168.
        float tall = height * 0.56f, pen = 0;
        (char Letter, float Width, float Height)[] parts = [.. Name.Select((letter, i) =>
        {
            float size = tall * (1 + 0.2f * MathF.Pow(MathF.Abs(i - 3) / 3f, 2));
            using SKPath shape = Letter(letter, size);
            return (letter, letter == 'O' ? size * 0.98f : shape.TightBounds.Width, size);
        })];
        // Seven letters have six gaps, 54 in all. The scale only ever shrinks: at a width of 820
        // the row gets at most 760.
        float whole = parts.Sum(p => p.Width) + Spacing * (parts.Length - 1), scale = Math.Min(1, (width - 60) / whole);
        using SKPathBuilder letters = new();
        SKPoint pearl = default;
        float radius = 0;
        foreach ((char letter, float wide, float size) in parts)
        {
            // The middle of the letter within the row, from -1 at the left end to 1 at the right.
            // Its square lowers both sides alike, by up to 17.5 for a height of 250, while its
            // sign leans them opposite ways.
            float along = (pen + wide / 2) / whole * 2 - 1;
            float x = width / 2 + along * whole / 2 * scale, y = height * 0.47f + along * along * height * 0.07f;
            pen += wide + Spacing;
            if (letter == 'O')
            {
                (pearl, radius) = (new(x, y), wide / 2 * scale);
                continue;
            }
            using SKPath shape = Letter(letter, size);
            // Scaling and turning must come before the move, because they work around the origin,
            // where Letter has centred the shape.
            shape.Transform(SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateRotationDegrees(along * Lean)).PostConcat(SKMatrix.CreateTranslation(x, y)));
            letters.AddPath(shape);
        }
        return (letters.Detach(), pearl, radius);
    }

    /// <summary>
    /// The box is centred on the origin, as Shape needs it, and so broad that the height decides
    /// the size of a letter.
    /// </summary>
    static SKPath Letter(char letter, float height) => Lettering.Fit($"{letter}", SKRect.Create(-500, -height / 2, 1000, height));
}
