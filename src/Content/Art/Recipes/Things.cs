/*
 * Turns picture names and plain numbers into finished drawings on a field of 100 by 100. Picture
 * does the common work: it fits an emblem into a box and can shift its hues, while Icon adds an
 * edge and relief around it. Fish and Portrait map a number onto fixed lists, so the same number
 * gives the same drawing each time. Vip builds its badge from shapes, in layers that grow richer
 * with the rank. No state is kept between calls apart from what is left on the canvas.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws pictures of the vector set in the house's finish, each on a field of 100 by 100.</summary>
static class Things
{
    /// <summary>
    /// Fish picks by position, so inserting or moving a name changes what existing numbers look
    /// like, and a new length changes where the recoloured rounds begin.
    /// </summary>
    static readonly string[] fish =
    [
        "tropical-fish", "fish", "blowfish", "dolphin", "octopus", "turtle", "whale", "crab", "jellyfish", "shark", "seal", "squid",
        "lobster", "orca", "spouting-whale", "shrimp",
    ];

    static readonly string[] portraits =
    [
        "mermaid", "octopus", "dolphin", "turtle", "pirate-flag", "crab", "lion", "fox", "panda", "owl", "penguin", "cat", "dog", "unicorn", "dragon", "tiger",
        "frog", "koala", "wolf", "parrot", "bear", "rabbit", "monkey", "robot",
    ];

    /// <summary>
    /// There are 8 grounds and 24 portraits, so each portrait meets just one ground and the pairs
    /// repeat after 24 numbers. A length that doesn't divide 24 would mix them differently.
    /// </summary>
    static readonly Tone[] grounds = [Tone.Teal, Tone.Coral, Tone.Blue, Tone.Gold, Tone.Purple, Tone.Green, Tone.Pink, Tone.Deep];

    public static void Icon(SKCanvas c, string name, float turn = 0)
    {
        // The box is 84 by 84 and centred at y 48, so there is a little more room beneath the
        // picture than above it.
        new Relief { Edge = 2.6f }.Draw(c, k => Picture(k, name, new SKRect(8, 6, 92, 90), turn));
    }

    /// <summary>A picture of the vector set or an <see cref="Emblem"/> of several, with its colours turned by so many degrees.</summary>
    public static void Picture(SKCanvas c, string name, SKRect box, float turn = 0)
    {
        // The count is kept because a turn adds a second level with SaveLayer; RestoreToCount
        // undoes one level or two alike.
        int state = c.Save();
        c.Translate(box.Left, box.Top);
        // The axes are scaled apart, so a box that isn't square stretches the picture.
        c.Scale(box.Width / Emblem.Side, box.Height / Emblem.Side);
        // The filter has to act on the finished picture, so it is drawn into a layer that is
        // tinted when restored. Without a turn the cost of the layer is spared.
        if (turn != 0)
        {
            using SKPaint tint = new() { ColorFilter = Colors.Turn(turn) };
            c.SaveLayer(new SKRect(0, 0, Emblem.Side, Emblem.Side), tint);
        }
        Emblem.Parse(name).Draw(c);
        c.RestoreToCount(state);
    }

    /// <summary>
    /// The first 16 kinds keep their own colours, and each further round turns the hues by another
    /// 67 degrees. Kind 37 gives index 5, the turtle, in round 2, so turned by 134. The sign is
    /// dropped, so -3 looks like 3; int.MinValue is out of range, as Math.Abs throws on it.
    /// </summary>
    public static void Fish(SKCanvas c, int kind) =>
        Icon(c, fish[Math.Abs(kind) % fish.Length], Math.Abs(kind) / fish.Length * 67 % 360);

    public static void Portrait(SKCanvas c, int number)
    {
        // Ground and portrait come from the same number: 9 gives the second ground, Coral, and the
        // tenth portrait, the owl.
        Shades s = Shades.Of(grounds[Math.Abs(number) % grounds.Length]);
        c.Disc(50, 50, 49, Ink.Fill(s.Edge));
        c.Disc(50, 50, 47, Ink.Round(50, 30, 62, s.Shine, s.Light, s.Main, s.Dark));
        using SKPath window = Shapes.Round(50, 50, 47);
        c.Within(window, () =>
        {
            // The disc's centre lies below the field, so only its cap from y 64 down shows in the
            // window, as a dark floor behind the picture.
            c.Disc(50, 104, 40, Ink.Fill(s.Edge.Fade(0.35f)));
            new Relief { Edge = 2.2f, EdgeColor = s.Edge, Shadow = 3 }.Draw(c, k => Picture(k, portraits[Math.Abs(number) % portraits.Length], new SKRect(13, 15, 87, 89)));
        });
    }

    /// <summary>None, bronze, silver, gold, platinum, diamond, purple diamond, black diamond.</summary>
    public static void Vip(SKCanvas c, int rank)
    {
        // Ranks outside 1 to 6 are caught at both ends: zero and below is grey, 7 and above takes
        // the darkest set.
        Shades metal = rank switch
        {
            <= 0 => Shades.Of(Tone.Grey),
            1 => new(Ink.Rgb("ffe2c4"), Ink.Rgb("eda068"), Ink.Rgb("c8693a"), Ink.Rgb("83351c"), Ink.Rgb("3c120c")),
            2 => new(Ink.Rgb("ffffff"), Ink.Rgb("dde8f2"), Ink.Rgb("a9bccf"), Ink.Rgb("64788e"), Ink.Rgb("23324a")),
            3 => Shades.Of(Tone.Gold),
            4 => new(Ink.Rgb("ffffff"), Ink.Rgb("d8fbff"), Ink.Rgb("8fd4e4"), Ink.Rgb("4a8fb0"), Ink.Rgb("0f3a58")),
            5 => Shades.Of(Tone.Blue),
            6 => Shades.Of(Tone.Purple),
            _ => new(Ink.Rgb("cfc8ff"), Ink.Rgb("6a6690"), Ink.Rgb("35324f"), Ink.Rgb("15132a"), Ink.Rgb("04030e")),
        };
        Shades gold = Shades.Of(Tone.Gold);
        // The wreath comes before the shield so that the shield covers its inner side. One half is
        // drawn as it is, and the other is mirrored about x 50.
        if (rank >= 3)
            new Relief { Edge = 2.4f, EdgeColor = gold.Edge, Light = 1.4f, Shade = 3 }.Draw(c, k =>
            {
                foreach (bool right in (ReadOnlySpan<bool>)[false, true])
                {
                    k.Save();
                    if (right)
                        k.Scale(-1, 1, 50, 0);
                    for (int i = 0; i < 6; i++)
                    {
                        k.Save();
                        // The leaf at (10, 50) is first tilted by 24 degrees about itself, then
                        // swung about the middle of the field. The swing runs from -62 to 43
                        // degrees in steps of 21, from low on the left side to high up.
                        k.RotateDegrees(-62 + i * 21, 50, 50);
                        k.RotateDegrees(24, 10, 50);
                        k.Oval(10, 50, 4.6f, 9.5f, Ink.Down(40, 60, gold.Light, gold.Main, gold.Dark));
                        k.Restore();
                    }
                    k.Restore();
                }
            });
        new Relief { Edge = 2.6f, EdgeColor = metal.Edge, Light = 2, Shade = 4, Shadow = 3 }.Draw(c, k =>
        {
            using SKPath shield = Shapes.Svg("M50 14 Q64 22 80 22 Q82 62 50 86 Q18 62 20 22 Q36 22 50 14 Z"), inner = Shapes.Svg("M50 23 Q62 29 72 29 Q73 58 50 76 Q27 58 28 29 Q38 29 50 23 Z");
            k.Draw(shield, Ink.Down(14, 86, metal.Shine, metal.Light, metal.Main, metal.Dark));
            k.Draw(inner, Ink.Down(23, 76, metal.Dark, metal.Main));
        });
        if (rank >= 5)
        {
            // At 0.48 the gem's field is 48 wide, so the shift to (26, 25) centres it on (50, 49),
            // where the star sits for lower ranks.
            c.Save();
            c.Translate(26, 25);
            c.Scale(0.48f);
            Treasures.Gem(c, rank == 5 ? Tone.Teal : rank == 6 ? Tone.Pink : Tone.White);
            c.Restore();
        }
        else
        {
            using SKPath star = Shapes.Star(50, 49, 19, 5, 0.5f, 0, 2.5f);
            new Relief { Edge = 1.6f, EdgeColor = metal.Edge, Light = 1.2f, Shade = 2, Shadow = 1.5f }.Draw(c, k => k.Draw(star, Ink.Down(30, 68, metal.Shine, metal.Light, metal.Main)));
        }
        if (rank >= 4)
            new Relief { Edge = 1.8f, EdgeColor = gold.Edge, Light = 1, Shade = 2, Shadow = 2 }.Draw(c, k =>
            {
                using SKPath crown = Shapes.Svg("M34 20 L31 3 L41 11 L50 0 L59 11 L69 3 L66 20 Z");
                k.Draw(crown, Ink.Down(0, 20, gold.Shine, gold.Light, gold.Main));
            });
    }
}
