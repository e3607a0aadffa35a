/*
 * Draws the seven card ranks in the letter set that the machine's theme asks for. Draw looks up
 * the rank's index, which picks its tone, text, suit and gem cut, and hands over to one painter.
 * Gems, suits and wood return early, because a gem shows no letter and the other two put a smaller
 * one on a tile; the remaining sets share one outline fitted to the box. Ask Has first, since Draw
 * needs a name that is listed.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws the card letters of a machine in its letter set: smaller and plainer than its pictures, since they pay least.</summary>
static class CardLetters
{
    /// <summary>
    /// Both lists, the tones and the corners in Gem go by the same index, so a new rank needs an
    /// entry in each.
    /// </summary>
    static readonly string[] names = ["Ace", "King", "Queen", "Jack", "Ten", "Nine", "Eight"], texts = ["A", "K", "Q", "J", "10", "9", "8"];

    static readonly Tone[] tones = [Tone.Red, Tone.Purple, Tone.Green, Tone.Blue, Tone.Gold, Tone.Teal, Tone.Pink];

    /// <summary>Spade, heart, club and diamond, on a field of 100 by 100.</summary>
    static readonly string[] suits =
    [
        "M50 0Q70 24 92 44Q106 72 80 82Q66 84 58 76L66 100H34L42 76Q34 84 20 82Q-6 72 8 44Q30 24 50 0Z",
        "M50 98Q-8 56 2 24Q10 2 32 4Q44 6 50 18Q56 6 68 4Q90 2 98 24Q108 56 50 98Z",
        "M28 36A25 25 0 1 1 72 36A25 25 0 1 1 58 78L66 100H34L42 78A25 25 0 1 1 28 36Z",
        "M50 -2Q72 28 98 50Q72 72 50 102Q28 72 2 50Q28 28 50 -2Z",
    ];

    public static bool Has(string name) => IndexOf(name) >= 0;

    public static void Draw(SKCanvas c, Theme theme, string name, SKRect box)
    {
        // This is -1 for an unknown name, and the lookup of the tone then throws.
        int index = IndexOf(name);
        Shades s = Shades.Of(tones[index]);
        switch (theme.Letters)
        {
            case LetterSet.Gems:
                Gem(c, box.Grown(-2), index, s);
                return;
            case LetterSet.Suits:
                OnTile(Suit(index, box.Grown(4)), s, Shades.Of(Tone.White), 20);
                return;
            case LetterSet.Wood:
                OnTile(Shapes.Rounded(box.Grown(2), 12), Shades.Of(Ink.Mix(Ink.Rgb("c88848"), s.Main, 0.55f)), Shades.Of(Ink.Rgb("ffe8b0")), 12);
                return;
        }
        using SKPath letter = Outline(box);
        switch (theme.Letters)
        {
            case LetterSet.Neon:
                Neon(c, letter, s, theme.HasLightReels);
                break;
            case LetterSet.Carved:
                Carved(c, letter, Shades.Of(Ink.Mix(s.Main, Ink.Rgb("d8c8a8"), 0.35f)));
                break;
            case LetterSet.Candy:
                Candy(c, letter, s);
                break;
            case LetterSet.Gilded:
                // The roles are swapped here: the letter is gold and the rank's tone becomes the
                // setting, with its shine lowered to Light.
                Jewel(c, letter, Shades.Of(Tone.Gold), s with { Shine = s.Light });
                break;
            default:
                Jewel(c, letter, s, theme.Metal);
                break;
        }

        SKPath Outline(SKRect room)
        {
            // The regal face has old figures, in which a ten reads as "IO".
            Typeface face = theme.Typeface == Typeface.Regal && char.IsDigit(texts[index][0]) ? Typeface.Rounded : theme.Typeface;
            return Lettering.Fit(Lettering.Capitals(texts[index], face), room, face: face);
        }

        // Takes over the shape and disposes it, so pass a path that nothing else uses. A larger
        // margin makes a smaller letter.
        void OnTile(SKPath shape, Shades tile, Shades paint, float margin)
        {
            using SKPath ground = shape, face = Outline(box.Grown(-margin).Moved(0, -2));
            new Relief { EdgeColor = tile.Edge }.Draw(c, k => k.Draw(ground, Ink.Down(box.Top, box.Bottom, tile.Light, tile.Main, tile.Dark)));
            c.Draw(face, Ink.Around(tile.Edge, 6));
            c.Draw(face, Ink.Around(paint.Light, 1.5f));
        }
    }

    /// <summary>A letter cut from a jewel, set in metal.</summary>
    public static void Jewel(SKCanvas c, SKPath path, Shades s, Shades metal)
    {
        SKRect seen = path.Bounds;
        c.Save();
        c.Translate(0, 4);
        c.Draw(path, Ink.Around(Ink.Night.Fade(0.5f), 15).Soft(3));
        c.Restore();
        // From here the outlines go from wide to narrow, 15, 10.5 and 2.6, so that each leaves a
        // strip of the one beneath it showing.
        c.Draw(path, Ink.Around(metal.Edge, 15));
        using (SKPaint rim = Ink.Around(metal.Main, 10.5f))
        {
            // The gradient runs 5 past the letter at top and bottom to take in the rim, which
            // stands out beyond the bounds.
            rim.Shader = SKShader.CreateLinearGradient(new(0, seen.Top - 5), new(0, seen.Bottom + 5),
                [metal.Shine, metal.Light, metal.Main, metal.Dark, metal.Light, metal.Dark], [0, 0.25f, 0.5f, 0.68f, 0.8f, 1], SKShaderTileMode.Clamp);
            c.DrawPath(path, rim);
        }
        c.Draw(path, Ink.Around(s.Edge, 2.6f));
        c.Draw(path, Ink.Down(seen.Top, seen.Bottom, s.Shine, s.Light, s.Main, s.Main, s.Dark));
        c.Within(path, () =>
        {
            // The lower half of a cut stone is darker and throws light back at its foot.
            using SKPath facet = Shapes.Traced($"M{seen.Left - 20} {seen.MidY + 6} Q{seen.MidX} {seen.MidY - 10} {seen.Right + 20} {seen.MidY + 6} v99 H{seen.Left - 20} Z");
            c.Draw(facet, Ink.Down(seen.MidY - 8, seen.Bottom, s.Dark.Fade(0.6f), s.Main.Fade(0.15f)));
            c.Draw(path, Ink.Line(s.Shine.Fade(0.75f), 2.6f));
            c.Oval(seen.MidX, seen.Top, seen.Width * 0.62f, seen.Height * 0.2f, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(3));
        });
        // Finds the point furthest up and to the right, as y grows downwards: (80, 10) scores 38
        // and beats (50, 0) with 30. An empty path would make MaxBy throw.
        SKPoint corner = path.Points.MaxBy(point => point.X * 0.6f - point.Y);
        Treasures.Twinkle(c, corner.X - 1, corner.Y + 2, 8);
    }

    /// <summary>
    /// Ignores case, and gives -1 for a name that isn't listed, null included.
    /// </summary>
    static int IndexOf(string name) => Array.FindIndex(names, known => known.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Suits repeat after four ranks, so the Ace and the Ten both get the spade. The caller owns
    /// the fitted path.
    /// </summary>
    static SKPath Suit(int index, SKRect box)
    {
        using SKPath suit = Shapes.Svg(suits[index % suits.Length]);
        return Lettering.FitInto(suit, box);
    }

    static void Neon(SKCanvas c, SKPath letter, Shades s, bool isOnLight)
    {
        // On light reels a sharp outline in the edge tone stands in for the soft glow.
        c.Draw(letter, isOnLight ? Ink.Around(s.Edge, 13) : Ink.Around(s.Main, 13).Soft(5));
        c.Draw(letter, Ink.Fill(s.Edge));
        c.Draw(letter, Ink.Line(s.Light, 5.4f));
        c.Draw(letter, Ink.Line(SKColors.White, 1.8f));
    }

    static void Carved(SKCanvas c, SKPath letter, Shades s)
    {
        SKRect seen = letter.Bounds;
        new Relief { Edge = 2.4f, EdgeColor = s.Edge, Light = 3, Shade = 4, ShadeStrength = 0.8f, Shadow = 6 }.Draw(c, k =>
        {
            // The letter has to be drawn first: SrcATop paints just where something already lies,
            // which holds the grain and the crack to its shape.
            k.Draw(letter, Ink.Around(s.Main, 7));
            using SKPaint grain = Ink.Shade(Noise.Tile(0.3f, 0.3f)).With(SKBlendMode.SrcATop);
            grain.ColorFilter = Colors.Patches(s.Edge, 1.1f, 0.45f);
            k.DrawRect(seen.Grown(8), grain);
            using SKPath crack = Shapes.Traced($"M{seen.Left} {seen.MidY - 20} l20 10 l-4 8 l24 6 l8 14 l30 6");
            k.Draw(crack, Ink.Line(s.Edge.Fade(0.7f), 1.8f).With(SKBlendMode.SrcATop));
        });
    }

    static void Candy(SKCanvas c, SKPath letter, Shades s)
    {
        SKRect seen = letter.Bounds;
        new Relief { Edge = 2.4f, EdgeColor = s.Edge, Rim = 2.4f, Light = 3, Shade = 5, ShadeColor = s.Edge }.Draw(c, k =>
        {
            k.Draw(letter, Ink.Around(s.Main, 7));
            // Stripes climb to the right by 0.7 of the width, so some must start below the
            // letter's foot to reach its lower right corner.
            for (float y = seen.Top; y < seen.Bottom + seen.Width; y += 22)
                using (SKPath stripe = Shapes.Traced($"M{seen.Left - 10} {y} l{seen.Width + 20} {-seen.Width * 0.7f}"))
                    k.Draw(stripe, Ink.Line(s.Shine, 6).With(SKBlendMode.SrcATop));
        });
    }

    /// <summary>Each rank has a cut of its own, so that colour isn't all that tells them apart.</summary>
    static void Gem(SKCanvas c, SKRect box, int index, Shades s)
    {
        int corners = new[] { 8, 6, 4, 5, 3, 12, 7 }[index];
        // Three or four corners fill less of the circle, so those cuts are larger. A triangle
        // reaches a full radius up but half a one down, so it is lowered: a box 80 high gives a
        // radius of 45.6 and a shift of 9.1.
        float radius = box.Height / 2 * (corners <= 4 ? 1.14f : 1), y = box.MidY + (corners == 3 ? radius * 0.2f : 0);
        // Corner 0 points straight up and the count runs clockwise. Sine and cosine wrap round, so
        // -1 and the number of corners itself work too.
        SKPoint Corner(int i, float share) => new(box.MidX + radius * share * MathF.Sin(i * MathF.Tau / corners), y - radius * share * MathF.Cos(i * MathF.Tau / corners));
        new Relief { EdgeColor = s.Edge, Light = 1.2f, Shade = 0 }.Draw(c, k =>
        {
            for (int i = 0; i < corners; i++)
            {
                using SKPath facet = Treasures.Polygon([Corner(i, 1), Corner(i + 1, 1), Corner(i + 1, 0.55f), Corner(i, 0.55f)]);
                // Light peaks 0.7 radians to the left of the top. On a square, facet 3 at the
                // upper left gets 0.996 and facet 1 at the lower right -0.996, which mixes in the
                // edge tone instead of the shine.
                float light = MathF.Cos((i + 0.5f) * MathF.Tau / corners + 0.7f);
                k.Draw(facet, Ink.Around(Ink.Mix(s.Main, light > 0 ? s.Shine : s.Edge, MathF.Abs(light) * 0.65f), 0.8f));
            }
            using SKPath table = Treasures.Polygon([.. Enumerable.Range(0, corners).Select(i => Corner(i, 0.55f))]);
            k.Draw(table, Ink.Down(y - radius * 0.55f, y + radius * 0.55f, s.Main, s.Light));
            k.Draw(table, Ink.Line(s.Shine.Fade(0.8f), 1.2f));
        });
        Treasures.Twinkle(c, Corner(-1, 0.55f).X, Corner(-1, 0.55f).Y, 11);
    }
}
