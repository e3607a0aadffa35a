/*
 * Draws the machine's own pictures in code: coins, lamps, the fence and chain of the link, and
 * parts of the panda. Each method wraps its drawing steps in a named Picture and gets a sprite for
 * it from Art.Draw. Within a picture, later shapes cover earlier ones, so the order of the calls
 * matters.
 */
namespace Pelmora.Content.S1061;

using Pelmora.Engine;
using SkiaSharp;

static class Art1061
{
    const float CoinSize = 100;

    /// <summary>Enamel in a beaded ring of gold.</summary>
    public static Sprite Coin(Tone tone) => Art.Draw(new Picture($"panda-coin-{tone}", CoinSize, CoinSize, c =>
    {
        const float Middle = CoinSize / 2;
        Shades enamel = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        c.Disc(Middle, Middle, 49, Ink.Fill(gold.Edge));
        c.Disc(Middle, Middle, 47, Ink.Down(0, CoinSize, gold.Shine, gold.Main, gold.Dark));
        c.Disc(Middle, Middle, 39, Ink.Round(40, 30, 62, enamel.Light, enamel.Main, enamel.Dark));
        c.Box(new SKRect(28, 28, 72, 72), 6, Ink.Line(enamel.Shine.Fade(0.7f), 3));
        c.Oval(Middle, 24, 22, 9, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(2));
        // Each bead is drawn at the same spot at the top, and the canvas is turned instead: 16
        // turns of 22.5 degrees make a full 360.
        for (int bead = 0; bead < 16; bead++)
        {
            c.Disc(Middle, 7, 2.4f, Ink.Fill(SKColors.White.Fade(0.9f)));
            c.RotateDegrees(22.5f, Middle, Middle);
        }
    }));

    public static Sprite Lamps() => Art.Draw(new Picture("panda-lamps", CoinSize, CoinSize, c =>
    {
        // Ten turns of 36 degrees close the circle. The number is even, so the two colours still
        // alternate where the last lamp meets the first.
        for (int lamp = 0; lamp < 10; lamp++)
        {
            c.Disc(50, 7, 6, Ink.Fill(Ink.Rgb(lamp % 2 == 0 ? "ff4a6a" : "5affd0")));
            c.Disc(50, 7, 3, Ink.Fill(SKColors.White));
            c.RotateDegrees(36, 50, 50);
        }
    }));

    /// <summary>A fence of bamboo, through which the coins can be made out.</summary>
    public static Sprite Fence(float width, float height) => Art.Draw(new Picture("panda-fence", width, height, c =>
    {
        Shades cane = Shades.Of(Ink.Rgb("8cc43c"));
        c.Box(new SKRect(0, 0, width, height), 2, Ink.Fill(Ink.Rgb("04140c", 0.5f)));
        for (float x = 0; x <= width; x += width / 10)
            c.Box(new SKRect(x - 3, 0, x + 3, height), 2, Ink.Fill(cane.Dark));
        // Rails 10 high lie 1 inside the upper and lower edges. Each has eight joints: a fence 640
        // wide gets joints of 80.
        foreach (float y in (ReadOnlySpan<float>)[1, height - 11])
            for (float x = 0; x < width; x += width / 8)
            {
                SKRect joint = SKRect.Create(x, y, width / 8, 10);
                c.Box(joint, 4, Ink.Down(y, y + 10, cane.Shine, cane.Main, cane.Dark));
                c.Box(joint, 4, Ink.Line(cane.Edge, 1.5f));
            }
    }));

    /// <summary>Four links of a chain, which go on without a seam.</summary>
    public static Sprite Chain() => Art.Draw(new Picture("panda-chain", 128, 24, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        // Reaches 8 beyond both edges, so the band fills the whole tile.
        c.Box(new SKRect(-8, 2, 136, 22), 0, Ink.Fill(Ink.Rgb("e01818", 0.85f)));
        // The pattern repeats every 32, four times in 128. The extra pass at x = 128 draws a joint
        // from 120 to 136, whose left half meets the right half of the joint drawn from -8 to 8 at
        // the start of the next tile.
        for (int x = 0; x <= 128; x += 32)
        {
            c.Box(SKRect.Create(x + 4, 5, 24, 14), 7, Ink.Line(gold.Light, 4));
            c.Box(SKRect.Create(x - 8, 9.5f, 16, 5), 2.5f, Ink.Fill(gold.Shine));
        }
    })
    { Repeats = true });

    public static Sprite Belly() => Art.Draw(new Picture("panda-belly", 150, 120, c =>
    {
        c.Oval(75, 66, 72, 54, Ink.Fill(Ink.Rgb("24242c")));
        c.Oval(75, 80, 54, 40, Ink.Round(66, 62, 70, SKColors.White, Ink.Rgb("d8dce4")));
    }));

    /// <summary>Its shoulder lies at the lower end.</summary>
    public static Sprite Arm() => Art.Draw(new Picture("panda-arm", 40, 84, c =>
    {
        c.Box(new SKRect(2, 2, 38, 82), 18, Ink.Down(0, 84, Ink.Rgb("44444e"), Ink.Rgb("24242c")));
        c.Oval(20, 26, 9, 7, Ink.Fill(Ink.Rgb("f0a8b0")));
        // The middle pad sits 3 higher than its neighbours, which gives the paw its curve.
        foreach (int x in (ReadOnlySpan<int>)[11, 20, 29])
            c.Disc(x, x == 20 ? 11 : 14, 3.4f, Ink.Fill(Ink.Rgb("f0a8b0")));
    }));
}
