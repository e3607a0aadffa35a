/*
 * Turns a machine's name into letter outlines and paints them as raised lettering. Draw splits the
 * name, has Set shape each line for its share of the box, passes the outlines to Raise and then
 * disposes them. DrawWithHero gives the left of the box to the hero and the rest to Draw. Widths
 * and offsets are multiples of a unit taken from the height of the box, so the look scales with
 * it.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws a machine's name in raised letters, in its own face and colours.</summary>
static class Logos
{
    /// <summary>On one line or two, whichever fills the box better.</summary>
    public static void Draw(SKCanvas c, Theme theme, SKRect box)
    {
        // Script and regal faces have their flourishes in the capitals.
        string name = theme.Typeface is Typeface.Script or Typeface.Regal ? theme.Name : theme.Name.ToUpperInvariant();
        string[] lines = Split(name, box.Width / box.Height);
        // The unit shrinks by the root of the number of lines, less than the letters do. A box 100
        // high with two lines has lines of 50 but a unit of 0.71, so borders stay fairly stout.
        float line = box.Height / lines.Length, unit = box.Height / 100 / MathF.Sqrt(lines.Length);
        SKPath[] words = [.. lines.Select((text, i) => Set(text, theme, SKRect.Create(box.Left, box.Top + i * line, box.Width, line).Grown(-7 * unit)))];
        Raise(c, theme, words, unit);
        foreach (SKPath word in words)
            word.Dispose();
    }

    /// <summary>The name with the hero before it, for the room above the reels.</summary>
    public static void DrawWithHero(SKCanvas c, Theme theme, SKRect box)
    {
        // The hero takes a square at the left, and the name gets what remains. In a box of 400 by
        // 100 the hero spans 6 to 102 and the name starts at 104, so the box must be clearly wider
        // than high.
        SKRect hero = SKRect.Create(box.Left + 6, box.Top + 2, box.Height - 4, box.Height - 4);
        new Relief { Edge = 2.4f, EdgeColor = Ink.Rgb(theme.Main).Darker(0.75f), Rim = 2, RimColor = Ink.Rgb(theme.Accent).Lighter(0.6f), Shadow = 3 }
            .Draw(c, k => Things.Picture(k, theme.HeroIcon, hero), hero);
        Draw(c, theme, new SKRect(hero.Right + 2, box.Top, box.Right, box.Bottom));
    }

    /// <summary>
    /// The caller owns the path that comes back. The straight one is returned as it is or disposed
    /// once it has been bent.
    /// </summary>
    static SKPath Set(string text, Theme theme, SKRect room)
    {
        SKPath straight = Lettering.Fit(text, room, spacing: theme.Typeface == Typeface.Script ? 0 : 0.02f, face: theme.Typeface);
        if (theme.Setting == LogoSetting.Straight)
            return straight;
        using (straight)
        {
            SKRect seen = straight.TightBounds;
            using SKPath bent = Lettering.Bend(straight, point =>
            {
                // From -1 at the left end to 1 at the right.
                float across = (point.X - seen.MidX) / seen.Width * 2, y = point.Y - seen.MidY;
                // With y pointing down, Arched lowers both ends by 0.36 of the height, Rising
                // lifts the right end by 0.2 and drops the left by as much, and the remaining
                // setting makes the ends 1.5 times as tall.
                return new SKPoint(point.X, theme.Setting switch
                {
                    LogoSetting.Arched => y * 1.15f + across * across * seen.Height * 0.36f,
                    LogoSetting.Rising => y * 1.15f - across * seen.Height * 0.2f,
                    _ => y * (1 + 0.5f * across * across),
                });
            });
            // Bending changes the bounds, so the result is fitted to the room once more.
            return Lettering.FitInto(bent, room);
        }
    }

    static void Raise(SKCanvas c, Theme theme, SKPath[] words, float unit)
    {
        Shades accent = Shades.Of(Ink.Rgb(theme.Accent)), main = Shades.Of(Ink.Rgb(theme.Main));
        using SKPathBuilder all = new();
        // The lines are joined so that every border is painted before any letter face. Line by
        // line, the wide border of the second would cover the first.
        foreach (SKPath word in words)
            all.AddPath(word);
        using SKPath path = all.Detach();
        SKRect seen = path.Bounds;
        c.Save();
        c.Translate(0, 6 * unit);
        c.Draw(path, Ink.Around(Ink.Rgb("020418", 0.6f), 22 * unit).Soft(4 * unit));
        c.Restore();
        c.Draw(path, Ink.Around(main.Edge, 22 * unit));
        c.Draw(path, Ink.Around(main.Light, 15 * unit));
        c.Save();
        // Five copies, each 0.8 higher, form the thickness of the letters. The last lies at -3.2,
        // exactly where the faces are placed afterwards.
        for (int i = 0; i < 5; i++)
        {
            c.Draw(path, Ink.Around(accent.Edge, 9 * unit));
            c.Translate(0, -0.8f * unit);
        }
        c.Restore();
        c.Save();
        c.Translate(0, -3.2f * unit);
        foreach (SKPath word in words)
        {
            SKRect line = word.Bounds;
            // The gradient ends a quarter of the height below the letters, so they do not reach
            // the darkest shade.
            c.Draw(word, Ink.Down(line.Top, line.Bottom + line.Height * 0.25f, accent.Shine, accent.Light, accent.Main, accent.Dark));
            c.Within(word, () =>
            {
                // Thin strokes would drown in the light edge that suits the stout faces.
                c.Draw(word, Ink.Line(SKColors.White.Fade(0.75f), (theme.Typeface == Typeface.Rounded ? 2.6f : 1.2f) * unit));
                c.Oval(line.MidX, line.Top + line.Height * 0.12f, line.Width * 0.62f, line.Height * 0.24f, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(3 * unit));
            });
        }
        c.Restore();
        Treasures.Twinkle(c, seen.Left - 1 * unit, seen.Top - 2 * unit, 12 * unit);
        Treasures.Twinkle(c, seen.Right - seen.Width * 0.06f, seen.Bottom - 2 * unit, 9 * unit);
    }

    /// <summary>Breaks a name where both lines fill their room best.</summary>
    static string[] Split(string name, float proportion)
    {
        // Short names stay on one line, and wide boxes allow longer ones. At a proportion of 3 a
        // name of 12 characters is split, while at 4 anything below 20 stays whole.
        if (!name.Contains(' ') || name.Length < proportion * 3.2f || proportion > 3.6f && name.Length < proportion * 5)
            return [name];
        // Picks the space nearest the middle, the first if two are equally near, and drops it.
        // "Old Sea Cave" has its middle at 6 and spaces at 3 and 7, so it becomes "Old Sea" and
        // "Cave".
        int best = Enumerable.Range(0, name.Length).Where(i => name[i] == ' ').MinBy(i => Math.Abs(i - name.Length / 2f));
        return [name[..best], name[(best + 1)..]];
    }
}
