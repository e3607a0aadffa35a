/*
 * Paints a bank vault: a wall of lockers under a dark shade, the round door on the right, then the
 * floor with stacked gold bars, a money bag and a chest. Vault makes the steel and gold shades
 * once and passes them to VaultDoor and GoldBar. Both helpers draw back to front, so their order
 * of calls matters.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Vault(Landscape l)
    {
        Shades steel = new(Ink.Rgb("f0f8ff"), Ink.Rgb("a8bcd4"), Ink.Rgb("6a809c"), Ink.Rgb("36465e"), Ink.Rgb("121c2e")), gold = Shades.Of(Tone.Gold);
        SKCanvas c = l.Canvas;
        l.Haze = Ink.Rgb("6a5a3c");
        l.Sky(Ink.Rgb("1c2438"), Ink.Rgb("3a4a66"), Ink.Rgb("2a3448"), Ink.Rgb("141a28"));
        for (float x = 0; x < l.Width; x += 96)
            for (float y = 0; y < 560; y += 62)
            {
                // A locker is 90 by 56 in a grid of 96 by 62, which leaves gaps of 6.
                SKRect box = new(x + 3, y + 3, x + 93, y + 59);
                c.Box(box, 5, Ink.Down(box.Top, box.Bottom, steel.Main, steel.Dark));
                c.Box(box.Grown(-1), 4, Ink.Line(steel.Light.Fade(0.35f), 1.2f));
                c.Disc(box.MidX, box.MidY, 7, Ink.Down(box.MidY - 7, box.MidY + 7, gold.Light, gold.Dark));
            }
        // Nearly clear in the middle and dark towards the rim. It comes before the door, so only
        // the lockers are dimmed.
        c.Box(new SKRect(0, 0, l.Width, 720), 0, Ink.Round(l.Width / 2, 280, l.Width * 0.6f, Ink.Rgb("0c1220", 0.1f), Ink.Rgb("0c1220", 0.85f)));
        VaultDoor(c, l.Right, 350, 175, steel, gold);
        l.Light(l.Left, 560, 300, Ink.Rgb("ffd870"), 0.6f);
        l.Light(l.Right, 350, 360, Ink.Rgb("ffd870"), 0.6f);
        c.Box(new SKRect(0, 560, l.Width, 720), 0, Ink.Down(560, 720, Ink.Rgb("7a5c2c"), Ink.Rgb("2a1c10")));
        // Rows go from the bottom up, as each one covers part of the top faces below it. Row -3
        // has seven bars, and each row above has one fewer: the left stack ends with one bar in
        // row 3, the right with three in row 1.
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
            for (int row = -3; row < (side == 0 ? 4 : 2); row++)
                for (int i = 0; i < 4 - row; i++)
                {
                    // Half a bar's shift per row centres it on the one below. On the right, x
                    // counts from the right side, and a bar's width of 66 is taken off because
                    // GoldBar starts at its left edge.
                    float x = (i + row * 0.5f) * 68 * l.Share - 50;
                    GoldBar(c, side == 0 ? x : l.Width - x - 66 * l.Share, 610 - row * 32 * l.Share, l.Share, gold);
                }
        l.Stand(l.Width * 0.3f, 712, 120, 0, "money-bag");
        l.Stand(l.Width * 0.7f, 712, 120, 0, k => { k.Translate(-50, -92); Treasures.Chest(k, true, Tone.Gold); });
        l.Specks(60, Ink.Rgb("fff2a0"), 0.8f, 3, 0, 700, 0.3f);
        l.Vignette(Ink.Rgb("06080e"), 0.7f);
    }

    static void VaultDoor(SKCanvas c, float x, float y, float radius, Shades steel, Shades gold)
    {
        c.Disc(x, y + 10, radius + 20, Ink.Fill(Ink.Rgb("04060c", 0.7f)).Soft(16));
        c.Disc(x, y, radius + 14, Ink.Down(y - radius, y + radius, gold.Shine, gold.Main, gold.Dark));
        c.Disc(x, y, radius, Ink.Fill(steel.Edge));
        // The sweep starts and ends with the same colour, so no seam shows where it closes.
        c.Disc(x, y, radius - 4, Ink.Shade(SKShader.CreateSweepGradient(new(x, y), [steel.Light, steel.Dark, steel.Shine, steel.Dark, steel.Light, steel.Dark, steel.Shine, steel.Dark, steel.Light])));
        for (int i = 0; i < 16; i++)
        {
            // A sixteenth of a circle per bolt, set 26 inside the rim.
            float angle = i * MathF.PI / 8;
            Treasures.Pearl(c, x + (radius - 26) * MathF.Cos(angle), y + (radius - 26) * MathF.Sin(angle), 10, Tone.Gold);
        }
        c.Disc(x, y, radius * 0.62f, Ink.Down(y - radius * 0.62f, y + radius * 0.62f, steel.Dark, steel.Light));
        c.Disc(x, y, radius * 0.58f, Ink.Round(x, y - 40, radius * 0.8f, steel.Light, steel.Main, steel.Dark));
        for (int i = 0; i < 5; i++)
        {
            c.Save();
            // The spoke is drawn pointing up and then turned clockwise. Up is -90 degrees for the
            // sine and cosine below, so a turn of i * 72 + 18 puts the knob at i * 72 - 72, right
            // on the spoke's tip.
            c.RotateDegrees(i * 72 + 18, x, y);
            c.Box(new SKRect(x - 8, y - radius * 0.5f, x + 8, y), 8, Ink.Shade(Ink.Across(x - 8, 0, x + 8, 0, gold.Dark, gold.Shine, gold.Main, gold.Dark)));
            c.Restore();
            float angle = (i * 72 - 72) * MathF.PI / 180;
            Treasures.Pearl(c, x + radius * 0.5f * MathF.Cos(angle), y + radius * 0.5f * MathF.Sin(angle), 15, Tone.Gold);
        }
        // The hub comes last and covers the inner ends of the five spokes.
        Treasures.Pearl(c, x, y, 32, Tone.Gold);
    }

    internal static void GoldBar(SKCanvas c, float x, float y, float size, Shades gold)
    {
        c.Save();
        c.Translate(x, y);
        // At size 1 a bar is 66 wide, with its top face from -4 to 4 and its front from 4 to 30.
        // Vault's stacking relies on these numbers.
        c.Scale(size);
        using SKPath front = Shapes.Svg("M0 30 L8 4 L58 4 L66 30 Z"), top = Shapes.Svg("M8 4 L14 -4 L52 -4 L58 4 Z");
        // Both outlines come before both fills, so no dark line is left over the faces where they
        // meet.
        c.Draw(front, Ink.Line(gold.Edge, 3));
        c.Draw(top, Ink.Line(gold.Edge, 3));
        c.Draw(front, Ink.Down(4, 30, gold.Light, gold.Main, gold.Dark));
        c.Draw(top, Ink.Down(-4, 4, gold.Shine, gold.Light));
        c.Restore();
    }
}
