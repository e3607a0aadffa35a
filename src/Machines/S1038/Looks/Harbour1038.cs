namespace Pelmora.Content.S1038;

using SkiaSharp;

/// <summary>A great harbour on a holiday evening: fireworks over the towers, a lit bridge, and Liberty on her island.</summary>
static class Harbour1038
{
    const float Shore = 492, Island = 566, StatueSize = 0.92f;

    /// <summary>Where the torch burns, on the field that the scenery is painted on.</summary>
    public static SKPoint TorchOf(float width) => new(StatueX(width) + (33 - Liberty1038.Width / 2) * StatueSize, Island - (Liberty1038.Height - 50) * StatueSize);

    public static void Paint(Landscape l)
    {
        if (l.OtherHour == TimeOfDay.Night)
        {
            PaintShow(l);
            return;
        }
        l.Haze = Ink.Rgb("c060b0");
        l.Sky(Ink.Rgb("0a1466"), Ink.Rgb("3a34b4"), Ink.Rgb("c8509c"), Ink.Rgb("ffa878"));
        l.Specks(90, SKColors.White, 0.6f, 2, 0, 300);
        foreach ((float x, float y, float size, string color) in (ReadOnlySpan<(float, float, float, string)>)[(0.2f, 128, 74, "ff5a6a"), (0.3f, 200, 46, "fff0c0"), (0.73f, 190, 54, "7ac8ff"), (0.8f, 108, 70, "ffd24a")])
            DrawFirework(l, l.Width * x, y, size * l.Share, Ink.Rgb(color));
        l.Clouds(Ink.Rgb("ff9ac0"), 250, 440, 2.2f, 0.6f, 4);
        Places.City(l, 452, 0.62f, 34);
        foreach ((float x, float wide, float high) in (ReadOnlySpan<(float, float, float)>)[(0.155f, 62, 250), (0.225f, 50, 190), (0.775f, 58, 230), (0.845f, 46, 170)])
            DrawTower(l, l.Width * x, wide * l.Share, high);
        Places.Sea(l, Shore, 720, "2c5cd0", "3c2c98");
        DrawReflections(l);
        DrawBridge(l);
        l.Stand(l.Left + 40, 622, 92, 0, "sailboat");
        DrawIsland(l);
        l.Vignette(Ink.Rgb("08062e"), 0.5f);
    }

    /// <summary>The height of the fireworks, behind the wheels.</summary>
    static void PaintShow(Landscape l)
    {
        l.Haze = Ink.Rgb("a048c0");
        l.Canvas.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Shore, Ink.Rgb("060a48"), Ink.Rgb("2c22a0"), Ink.Rgb("9a30b8"), Ink.Rgb("ff6a90")));
        l.Specks(140, SKColors.White, 0.6f, 2.2f, 0, 380);
        foreach ((float x, float y, float size, string color) in (ReadOnlySpan<(float, float, float, string)>)
            [(0.05f, 300, 74, "7ac8ff"), (0.11f, 140, 104, "ff5a6a"), (0.23f, 232, 70, "fff0c0"), (0.29f, 96, 76, "ffd24a"), (0.71f, 90, 78, "7ac8ff"), (0.79f, 240, 66, "ffd24a"), (0.89f, 138, 108, "fff0c0"), (0.96f, 310, 70, "ff5a6a")])
            DrawFirework(l, l.Width * x, y, size * l.Share, Ink.Rgb(color));
        Places.City(l, 480, 0.3f, 30);
        Places.Sea(l, Shore, 720, "3448d0", "4c2498");
        DrawReflections(l);
        DrawQuay(l);
        l.Vignette(Ink.Rgb("08062e"), 0.45f);
    }

    /// <summary>The wheels stand on it.</summary>
    static void DrawQuay(Landscape l)
    {
        const float Top = 588, Stone = 74;
        Shades stone = Shades.Of(Ink.Rgb("8a78b8"));
        l.Canvas.Box(new SKRect(0, Top, l.Width, 720), 0, Ink.Down(Top, 720, stone.Light, stone.Main, stone.Edge));
        l.Canvas.Box(new SKRect(0, Top - 3, l.Width, Top + 5), 0, Ink.Fill(stone.Shine));
        for (float x = 0; x < l.Width; x += Stone)
        {
            l.Canvas.DrawLine(x, Top + 6, x, Top + 38, Ink.Line(stone.Edge.Fade(0.5f), 2));
            l.Canvas.DrawLine(x + Stone / 2, Top + 38, x + Stone / 2, 720, Ink.Line(stone.Edge.Fade(0.5f), 2));
        }
        l.Canvas.DrawLine(0, Top + 38, l.Width, Top + 38, Ink.Line(stone.Edge.Fade(0.5f), 2));
    }

    static float StatueX(float width) => width * (width > Landscape.Height ? 0.885f : 0.78f);

    static void DrawFirework(Landscape l, float x, float y, float radius, SKColor color)
    {
        const int Sparks = 18;
        l.Light(x, y, radius * 1.7f, color, 0.8f);
        for (int i = 0; i < Sparks; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Sparks);
            float length = radius * (i % 2 == 0 ? 1 : 0.72f);
            SKPoint from = new(x + cos * radius * 0.25f, y + sin * radius * 0.25f), to = new(x + cos * length, y + sin * length + length * 0.12f);
            using (SKPaint tail = Ink.Line(Ink.Across(from.X, from.Y, to.X, to.Y, color.Fade(0), color.Lighter(0.6f)), 3.2f))
                l.Canvas.DrawLine(from, to, tail);
            l.Canvas.Disc(to.X, to.Y, 3.4f, Ink.Fill(color.Lighter(0.8f)));
        }
    }

    /// <summary>Three steps and a spire, with lights in half of the windows.</summary>
    static void DrawTower(Landscape l, float x, float wide, float high)
    {
        const int Steps = 3;
        SKCanvas c = l.Canvas;
        SKColor wall = Ink.Rgb("2a2080"), lamp = Ink.Rgb("ffe08a");
        c.Box(new SKRect(x - 2, Shore - high - 46, x + 2, Shore - high), 1, Ink.Fill(wall.Lighter(0.3f)));
        c.Disc(x, Shore - high - 46, 4, Ink.Fill(Ink.Rgb("ff6a6a")));
        for (int step = Steps - 1; step >= 0; step--)
        {
            float half = wide / 2 * (1 - step * 0.28f), top = Shore - high * (0.68f + step * 0.16f);
            SKRect block = new(x - half, top, x + half, Shore + 2);
            c.Box(block, 2, Ink.Shade(Ink.Across(block.Left, 0, block.Right, 0, wall.Lighter(0.28f), wall, wall.Darker(0.35f))));
            c.Box(new SKRect(block.Left, top - 2, block.Right, top + 2), 1, Ink.Fill(lamp));
            for (float y = top + 9; y < (step == 0 ? Shore - 8 : top + high * 0.16f); y += 12)
                for (float window = block.Left + 6; window < block.Right - 8; window += 9)
                    if (l.Random.Next(5) < 3)
                        c.Box(SKRect.Create(window, y, 4.6f, 6.4f), 0.6f, Ink.Fill(lamp.Fade(0.55f + 0.45f * l.Random.NextSingle())));
        }
    }

    static void DrawReflections(Landscape l)
    {
        for (int i = 0; i < 46; i++)
        {
            float x = l.Random.NextSingle() * l.Width, long_ = 30 + l.Random.Next(90);
            SKColor color = Ink.Rgb(i % 4 == 0 ? "ff7ac0" : i % 4 == 1 ? "8ac8ff" : "ffd88a");
            l.Canvas.Box(new SKRect(x - 3, Shore + 2, x + 3, Shore + long_), 3, Ink.Down(Shore, Shore + long_, color.Fade(0.6f), color.Fade(0)).Soft(2).With(SKBlendMode.Screen));
        }
    }

    /// <summary>It comes in from the left, and goes on behind the machine.</summary>
    static void DrawBridge(Landscape l)
    {
        const float Deck = 500, Top = 340, Step = 0.05f;
        SKCanvas c = l.Canvas;
        float pier = l.Width * 0.065f, span = l.Width * 0.24f;
        Shades stone = Shades.Of(Ink.Rgb("d88a86"));
        using SKPaint rope = Ink.Line(Ink.Rgb("ffd8c8", 0.75f), 1.3f), cable = Ink.Line(Ink.Rgb("ffe8d0"), 3);
        for (int side = -1; side <= 1; side += 2)
            for (float t = 0; t < 1; t += Step)
            {
                float x = pier + side * t * span, y = Cable(t);
                c.DrawLine(x, y, x, Deck, rope);
                c.DrawLine(x, y, pier + side * (t + Step) * span, Cable(t + Step), cable);
                c.Disc(x, y, 2.6f, Ink.Fill(Ink.Rgb("fff0b0")));
                c.Disc(x, y, 7, Ink.Fill(Ink.Rgb("ffc85a", 0.5f)).Soft(3).With(SKBlendMode.Screen));
            }
        c.Box(new SKRect(-10, Deck, pier + span, Deck + 9), 0, Ink.Down(Deck, Deck + 9, stone.Light, stone.Dark));
        using SKPath tower = Shapes.Svg(FormattableString.Invariant(
            $"M{pier - 24} {Deck + 52} V{Top} H{pier + 24} V{Deck + 52} Z M{pier - 16} {Deck - 2} V{Top + 46} Q{pier - 15} {Top + 28} {pier - 9} {Top + 20} Q{pier - 3} {Top + 28} {pier - 2} {Top + 46} V{Deck - 2} Z M{pier + 2} {Deck - 2} V{Top + 46} Q{pier + 3} {Top + 28} {pier + 9} {Top + 20} Q{pier + 15} {Top + 28} {pier + 16} {Top + 46} V{Deck - 2} Z"));
        tower.FillType = SKPathFillType.EvenOdd;
        c.Draw(tower, Ink.Line(stone.Edge, 4));
        c.Draw(tower, Ink.Shade(Ink.Across(pier - 24, 0, pier + 24, 0, stone.Shine, stone.Main, stone.Dark)));
        c.Box(new SKRect(pier - 29, Top - 9, pier + 29, Top + 2), 2, Ink.Down(Top - 9, Top + 2, stone.Shine, stone.Dark));

        static float Cable(float t) => Top + 2 + (Deck - Top - 14) * (1 - (1 - t) * (1 - t));
    }

    static void DrawIsland(Landscape l)
    {
        SKCanvas c = l.Canvas;
        float x = StatueX(l.Width);
        Shades grass = Shades.Of(Ink.Rgb("2c9a6a")), stone = Shades.Of(Ink.Rgb("b8a0a8"));
        SKPoint torch = TorchOf(l.Width);
        l.Light(torch.X, torch.Y + 120, 290, Ink.Rgb("ffc070"), 0.6f);
        c.Oval(x, Island + 20, 150 * l.Share, 22, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(4));
        c.Oval(x, Island + 14, 140 * l.Share, 21, Ink.Down(Island - 6, Island + 36, grass.Light, grass.Main, grass.Edge));
        using SKPath fort = Treasures.Polygon([new(x - 84, Island + 16), new(x - 68, Island - 8), new(x + 68, Island - 8), new(x + 84, Island + 16)]);
        c.Draw(fort, Ink.Line(stone.Edge, 4));
        c.Draw(fort, Ink.Down(Island - 8, Island + 16, stone.Shine, stone.Main, stone.Dark));
        c.Save();
        c.Translate(x, Island);
        c.Scale(StatueSize * l.Share);
        c.Translate(-Liberty1038.Width / 2, -Liberty1038.Height);
        Liberty1038.Draw(c);
        c.Restore();
        l.Light(torch.X, torch.Y, 90, Ink.Rgb("ffd860"), 0.9f);
    }
}
