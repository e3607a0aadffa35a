namespace Pelmora.Content.S1037;

using SkiaSharp;

/// <summary>A treasury of marble and gold, green by day and purple in free spins, where diamonds lie in heaps.</summary>
static class Treasury1037
{
    static readonly Tone[] stones = [Tone.Teal, Tone.White, Tone.Blue, Tone.Pink];

    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        Shades gold = Shades.Of(Tone.Gold);
        bool isFree = l.OtherHour == TimeOfDay.Night;
        string[] marble = isFree ? ["1c0640", "5a1cb0", "9a3ae0", "2a0a62"] : ["032c28", "0a7a5c", "18a878", "064a3c"];
        l.Haze = Ink.Rgb(isFree ? "d8b0f0" : "a8e8c0");
        c.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Landscape.Height, [.. marble.Select(color => Ink.Rgb(color))]));
        using (SKPaint veins = Ink.Shade(Noise.Tile(1.6f, 2.4f)))
        {
            veins.ColorFilter = Colors.Patches(Ink.Rgb(isFree ? "f0a8ff" : "7affc8"), 0.7f, 0.52f);
            c.DrawRect(new SKRect(0, 0, l.Width, 600), veins);
        }
        foreach (float x in (ReadOnlySpan<float>)[0.02f, 0.165f, 0.835f, 0.98f])
            DrawColumn(c, l.Width * x, 23 * l.Share, gold);
        foreach (float x in (ReadOnlySpan<float>)[l.Left, l.Right])
            l.Light(x, 250, 280, Ink.Rgb("fff0a0"), 0.9f);
        c.Box(new SKRect(0, 588, l.Width, Landscape.Height), 0, Ink.Down(588, Landscape.Height, gold.Light, gold.Dark, gold.Edge));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            DrawHeap(l, l.Width / 2 + side * l.Width * 0.43f);
        l.Specks(70, SKColors.White, 0.8f, 3.4f, 0, 640, 0.3f);
        l.Vignette(Ink.Rgb("02201c"), 0.5f);
    }

    static void DrawColumn(SKCanvas c, float x, float half, Shades gold)
    {
        c.Box(new SKRect(x - half - 3, 0, x + half + 3, 592), 0, Ink.Fill(gold.Edge));
        c.Box(new SKRect(x - half, 0, x + half, 592), 0, Ink.Shade(Ink.Across(x - half, 0, x + half, 0, gold.Dark, gold.Light, gold.Shine, gold.Main, gold.Dark)));
        for (int i = -1; i <= 1; i++)
            c.Box(new SKRect(x + i * half / 2 - 1.5f, 0, x + i * half / 2 + 1.5f, 592), 0, Ink.Fill(gold.Edge.Fade(0.35f)));
        foreach (float y in (ReadOnlySpan<float>)[70, 572])
            c.Box(new SKRect(x - half - 10, y - 12, x + half + 10, y + 12), 6, Ink.Down(y - 12, y + 12, gold.Shine, gold.Main, gold.Dark));
    }

    /// <summary>Coins below, stones on top.</summary>
    static void DrawHeap(Landscape l, float middle)
    {
        for (int row = 0; row < 7; row++)
            for (int i = 0; i <= 8 - row; i++)
            {
                float x = middle + (i - (8 - row) / 2f) * 36 * l.Share + l.Random.Next(-6, 6), y = 640 - row * 24;
                int thing = row + i;
                l.Stand(x, y, row > 3 || thing % 3 == 0 ? 58 : 50, 0, c =>
                {
                    c.Translate(-50, -90);
                    if (row > 3 || thing % 3 == 0)
                        Treasures.Gem(c, stones[thing % stones.Length]);
                    else
                        Treasures.Coin(c, 0.2f);
                });
            }
    }

    /// <summary>Bond paper: cream, with engraved rosettes where a gap would be bare.</summary>
    public static void PaintPaper(SKCanvas c, SKRect reel)
    {
        const int Petals = 24;
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("8ad8a0"), Ink.Rgb("dcf8d8"), Ink.Rgb("fffce0"), Ink.Rgb("dcf8d8"), Ink.Rgb("8ad8a0")));
        for (int row = 0; row < 3; row++)
        {
            float y = reel.Top + reel.Height * (row + 0.5f) / 3;
            for (int i = 0; i < Petals; i++)
            {
                c.Save();
                c.RotateDegrees(i * 360f / Petals, reel.MidX, y);
                c.Oval(reel.MidX + 20, y, 26, 12, Ink.Line(Ink.Rgb("0c8a4c", 0.5f), 1.2f));
                c.Restore();
            }
            c.Disc(reel.MidX, y, 48, Ink.Line(Ink.Rgb("d89018", 0.8f), 2));
        }
        for (float y = reel.Top; y < reel.Bottom; y += 7)
            foreach (float x in (ReadOnlySpan<float>)[reel.Left + 14, reel.Right - 14])
                c.Disc(x, y, 5, Ink.Line(Ink.Rgb("1c9a5c", 0.25f), 1));
    }
}
