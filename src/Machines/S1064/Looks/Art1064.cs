/*
 * Draws the pictures of the machine with Skia: two sides of a coin, which share DrawDisc for the
 * rim and the field, and a lattice. Each method lays its shapes from back to front on the canvas,
 * so the order of the calls decides what covers what.
 */
namespace Pelmora.Content.S1064;

using SkiaSharp;

static class Art1064
{
    public const float CoinSize = 112;
    const float Middle = CoinSize / 2;

    /// <summary>An old coin with a square hole.</summary>
    public static Pelmora.Engine.Sprite Cash() => Art.Draw(new Picture("toad-cash", CoinSize, CoinSize, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        DrawDisc(c, gold);
        SKRect hole = new(Middle - 12, Middle - 12, Middle + 12, Middle + 12);
        c.Box(hole.Grown(5), 3, Ink.Down(hole.Top, hole.Bottom, gold.Shine, gold.Light));
        c.Box(hole, 2, Ink.Fill(Ink.Rgb("5a0c10")));
        // The cloud is drawn above the hole and the canvas turned by 90 degrees about the middle,
        // which puts one on each side; after four turns the canvas stands as it began.
        for (int quarter = 0; quarter < 4; quarter++)
        {
            using SKPath cloud = Shapes.Svg("M44 31 Q44 22 51 24 Q56 15 61 24 Q68 22 68 31 Z");
            c.Draw(cloud, Ink.Around(gold.Edge, 2));
            c.Draw(cloud, Ink.Fill(gold.Shine));
            c.RotateDegrees(90, Middle, Middle);
        }
    }));

    /// <summary>Its other side, in the colour of a jackpot.</summary>
    public static Pelmora.Engine.Sprite Face(string name, Tone tone) => Art.Draw(new Picture($"toad-face-{name}", CoinSize, CoinSize, c =>
    {
        Shades enamel = Shades.Of(tone);
        DrawDisc(c, enamel);
        using SKPath word = Lettering.Fit(name, new SKRect(12, 40, CoinSize - 12, 72));
        // The outline goes first, so that the fill covers its inner half and the letters keep
        // their width.
        c.Draw(word, Ink.Around(enamel.Edge, 5));
        c.Draw(word, Ink.Down(40, 72, SKColors.White, Shades.Of(Tone.Gold).Shine));
    }));

    /// <summary>A lattice of red lacquer, through which the symbols can be made out.</summary>
    public static Pelmora.Engine.Sprite Lattice(float width, float height) => Art.Draw(new Picture("toad-lattice", width, height, c =>
    {
        const float Mesh = 63;
        Shades gold = Shades.Of(Tone.Gold);
        SKRect box = new(2, 2, width - 2, height - 2);
        c.Box(box, 4, Ink.Fill(Ink.Rgb("2a0408", 0.52f)));
        // Each step draws one X over the full height; a width of 126 takes two, at 0 and 63.
        for (float x = 0; x < width; x += Mesh)
        {
            using SKPath cross = Shapes.Svg(FormattableString.Invariant($"M{x} 0 l{Mesh} {height} M{x + Mesh} 0 l{-Mesh} {height}"));
            c.Draw(cross, Ink.Line(Ink.Rgb("c8281c", 0.75f), 3));
        }
        c.Box(box, 4, Ink.Line(gold.Edge, 5));
        c.Box(box, 4, Ink.Line(gold.Main, 2.5f));
    }));

    static void DrawDisc(SKCanvas c, Shades field)
    {
        Shades gold = Shades.Of(Tone.Gold);
        // The radii are 54, 52, 45 and 43 around a middle of 56, which leaves a gold ring seven
        // wide with a thin edge outside and inside.
        c.Disc(Middle, Middle, Middle - 2, Ink.Fill(gold.Edge));
        c.Disc(Middle, Middle, Middle - 4, Ink.Down(0, CoinSize, gold.Shine, gold.Light, gold.Main, gold.Dark));
        c.Disc(Middle, Middle, Middle - 11, Ink.Fill(field.Edge));
        c.Disc(Middle, Middle, Middle - 13, Ink.Round(Middle - 10, Middle - 16, Middle, field.Light, field.Main, field.Dark));
    }
}
