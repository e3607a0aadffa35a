/*
 * Paints six scenes, each by one public method that draws from back to front on the Landscape it
 * is given, so a later call covers an earlier one. A scene sets Haze before anything else is
 * drawn, since ridges, mist, standing things, trunks and mesas read it as they are painted; then
 * comes Sky, and Vignette closes. The private helpers draw either straight in scene units or,
 * through Stand, on its field of 100 units. Chance comes mostly from the one sequence in l.Random,
 * so adding, dropping or moving a call that takes numbers from it changes what follows.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Wide plains, and rooms.</summary>
static class MoreScenes
{
    /// <summary>
    /// Depth comes from three ridges at 440, 500 and 590, each less hazed than the one before (0.6,
    /// 0.32, 0.08). What stands on a ridge is drawn after it and before the next.
    /// </summary>
    public static void Savanna(Landscape l)
    {
        l.Haze = Ink.Rgb("ffb878");
        l.Sky(Ink.Rgb("7a2a5c"), Ink.Rgb("e0583c"), Ink.Rgb("ff9c3c"), Ink.Rgb("ffe08a"));
        // With a radius of 620 this counts as glare, which Light leaves out when another hour
        // brings its own sky; the limit is 300.
        l.Light(l.Width / 2, 380, 620, Ink.Rgb("ffe890"), 0.9f);
        l.Canvas.Disc(l.Width / 2, 360, 120, Ink.Down(240, 480, Ink.Rgb("fffbd0"), Ink.Rgb("ffd050")));
        l.Clouds(Ink.Rgb("ffd0a0"), 50, 330, 1.8f, 1, 5);
        l.Ridge(440, 60, Ink.Rgb("a8503c"), 0.6f, 0.4f, 340, Ink.Rgb("fff0b0"));
        // Ridge calls the function before it paints its own ground, so the ground hides the feet
        // of the trees. It passes on the edge's height, which the trees need in order to follow
        // the hill.
        l.Ridge(500, 24, Ink.Rgb("c87830"), 0.32f, 0, 400, Ink.Rgb("fff0a0"), 0.6f, edge => Acacias(l, edge, 7, 0.4f));
        l.Stand(l.Width * 0.24f, 545, 84, 0.2f, "elephant");
        l.Stand(l.Width * 0.76f, 540, 92, 0.2f, "giraffe", true);
        l.Ridge(590, 26, Ink.Rgb("a8582a"), 0.08f, 0, 420, Ink.Rgb("ffd88a"), 0.6f);
        // Both trees have seed 0 and so the same crown; the flip makes the right one its mirror
        // image. Size 560 at depth 0 frames the view without any haze.
        foreach ((float x, bool flip) in (ReadOnlySpan<(float, bool)>)[(0.08f, false), (0.92f, true)])
            l.Stand(l.Width * x, 700, 560, 0, c => Acacia(c, 0), flip);
        Tufts(l, Tone.Gold);
        l.Vignette(Ink.Rgb("3a0c2c"), 0.6f);
    }

    public static void Vault(Landscape l)
    {
        Shades steel = new(Ink.Rgb("f0f8ff"), Ink.Rgb("a8bcd4"), Ink.Rgb("6a809c"), Ink.Rgb("36465e"), Ink.Rgb("121c2e")), gold = Shades.Of(Tone.Gold);
        SKCanvas c = l.Canvas;
        l.Haze = Ink.Rgb("6a5a3c");
        l.Sky(Ink.Rgb("1c2438"), Ink.Rgb("3a4a66"), Ink.Rgb("2a3448"), Ink.Rgb("141a28"));
        // Lockers repeat every 96 by 62 and fill 90 by 56, which leaves gaps of 6. The tenth row
        // starts at 558, so its box begins at 561 and vanishes under the floor that is painted
        // from 560.
        for (float x = 0; x < l.Width; x += 96)
            for (float y = 0; y < 560; y += 62)
            {
                SKRect box = new(x + 3, y + 3, x + 93, y + 59);
                c.Box(box, 5, Ink.Down(box.Top, box.Bottom, steel.Main, steel.Dark));
                c.Box(box.Grown(-1), 4, Ink.Line(steel.Light.Fade(0.35f), 1.2f));
                c.Disc(box.MidX, box.MidY, 7, Ink.Down(box.MidY - 7, box.MidY + 7, gold.Light, gold.Dark));
            }
        // Dims the wall more and more towards the sides. It has to come before the door, or the
        // door would be darkened too.
        c.Box(new SKRect(0, 0, l.Width, 720), 0, Ink.Round(l.Width / 2, 280, l.Width * 0.6f, Ink.Rgb("0c1220", 0.1f), Ink.Rgb("0c1220", 0.85f)));
        Door(c, l.Width / 2, 300, 250, steel, gold);
        l.Light(l.Width / 2, 300, 460, Ink.Rgb("ffd870"), 0.6f);
        // The door's gold rim reaches down to 300 + 250 + 14 = 564, so a floor painted over it
        // from 560 cuts off the last 4 units and the door seems to stand on it.
        c.Box(new SKRect(0, 560, l.Width, 720), 0, Ink.Down(560, 720, Ink.Rgb("7a5c2c"), Ink.Rgb("2a1c10")));
        // Two heaps of 15 bars, one in each corner: row 0 has five bars and row 4 has one.
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
            for (int row = 0; row < 5; row++)
                for (int i = 0; i < 5 - row; i++)
                {
                    // Each row moves in by half a step, so a bar rests on two below. With Share 1,
                    // the first bar of row 1 starts at 34 - 20 = 14, between those at -20 and 48.
                    float x = (i + row * 0.5f) * 68 * l.Share - 20;
                    // Bar draws to the right from x, so the mirrored place must also take off the
                    // bar's own width of 66. Rows rise by 32 while a bar is 34 high, so each row
                    // overlaps the one beneath by 2 and no gap shows.
                    Bar(c, side == 0 ? x : l.Width - x - 66 * l.Share, 690 - row * 32 * l.Share, l.Share, gold);
                }
        l.Stand(l.Width * 0.3f, 712, 120, 0, "money-bag");
        // Stand has its origin on the ground in the middle; this moves it to the upper left for
        // the chest. The shift needn't be undone here, as Stand restores the canvas after the
        // call.
        l.Stand(l.Width * 0.7f, 712, 120, 0, k => { k.Translate(-50, -92); Treasures.Chest(k, true, Tone.Gold); });
        l.Specks(60, Ink.Rgb("fff2a0"), 0.8f, 3, 0, 700, 0.3f);
        l.Vignette(Ink.Rgb("06080e"), 0.7f);
    }

    public static void Enchanted(Landscape l)
    {
        l.Haze = Ink.Rgb("3c7aa8");
        l.Sky(Ink.Rgb("0c1440"), Ink.Rgb("1c3c7c"), Ink.Rgb("2a7a9a"), Ink.Rgb("1c4a5c"));
        l.Light(l.Width / 2, 200, 520, Ink.Rgb("a0f0ff"), 0.8f);
        // Rows of trunks go from far to near with mist after each, so the first row ends up behind
        // three veils and the last behind one.
        foreach ((float depth, int count, float size) in (ReadOnlySpan<(float, int, float)>)[(0.78f, 13, 34), (0.5f, 8, 56), (0.2f, 5, 92)])
        {
            // Each trunk falls at random within its own strip, which keeps the row from bunching
            // up. With 5 trunks on a width of 1000, the third lands between 400 and 600.
            for (int i = 0; i < count; i++)
                Trunk(l, l.Width * (i + l.Random.NextSingle()) / count, size * l.Share, depth);
            l.Mist(260, 680, 0.4f);
        }
        l.Beams(7, Ink.Rgb("b0f8ff"), 0.4f);
        // The trunks run down to 720; this ground, painted after them, hides their feet.
        l.Ridge(620, 26, Ink.Rgb("1c5a4c"), 0.05f, 0, 300, Ink.Rgb("a0ffd8"));
        foreach ((float x, float size, float turn) in (ReadOnlySpan<(float, float, float)>)[(0.05f, 300, 200), (0.15f, 170, 60), (0.95f, 300, 260), (0.85f, 180, 0), (0.24f, 90, 130), (0.77f, 90, 310)])
        {
            // The glow goes down before its own mushroom, so that it shines from behind and
            // doesn't bleach the picture.
            l.Light(l.Width * x, 690 - size * 0.6f, size * 1.1f, Ink.Rgb("60e8ff"), 0.45f);
            l.Stand(l.Width * x, 716, size, 0, "mushroom", x > 0.5f, turn: turn);
        }
        Tufts(l, Tone.Teal);
        // The radius is 9 to 23, far below the limit for glare, so these lights stay at any hour.
        for (int i = 0; i < 34; i++)
            l.Light(l.Random.NextSingle() * l.Width, 160 + l.Random.NextSingle() * 500, 9 + l.Random.Next(15), Ink.Rgb(l.Random.Next(2) == 0 ? "fff6a0" : "a0fff0"), 1);
        l.Vignette(Ink.Rgb("020820"), 0.7f);
    }

    public static void West(Landscape l)
    {
        l.Haze = Ink.Rgb("f0c89a");
        l.Sky(Ink.Rgb("2a8ac8"), Ink.Rgb("8ad0e8"), Ink.Rgb("ffe8b8"), Ink.Rgb("ffc070"));
        l.Light(l.Width * 0.5f, 330, 480, Ink.Rgb("fff6d0"), 0.8f);
        l.Clouds(SKColors.White, 40, 300, 2, 1, 4);
        // Mesa draws straight on the scene, without Stand to shrink it, so the width has to be
        // multiplied by Share here.
        foreach ((float x, float wide, float top, float depth) in (ReadOnlySpan<(float, float, float, float)>)[(0.3f, 190, 270, 0.6f), (0.62f, 150, 300, 0.64f), (0.46f, 90, 340, 0.7f)])
            Mesa(l, l.Width * x, wide * l.Share, top, depth);
        l.Ridge(470, 24, Ink.Rgb("d88a4c"), 0.35f, 0.1f, 380, Ink.Rgb("fff0c0"));
        float house = 210 * l.Share;
        string[] signs = ["SALOON", "BANK", "HOTEL", "STORE"];
        // Even numbers stand on the left, odd ones on the right, and i / 2 must stay a
        // whole-number division: it gives 0 for the front pair and 1 for the back pair. With house
        // = 210, number 3 has its foot at 600 - 26 = 574, is 210 * 0.76 = 159.6 wide and starts
        // 1.72 * 210 = 361.2 from the right edge.
        for (int i = 0; i < 4; i++)
            House(l, i % 2 == 0 ? (i / 2 * 0.82f - 0.1f) * house : l.Width - (i / 2 * 0.82f + 0.9f) * house, 600 - i / 2 * 26, house * (1 - i / 2 * 0.24f), signs[i], i);
        // The walls go on for 12 of their own units below the foot; this ground covers their lower
        // ends.
        l.Ridge(606, 16, Ink.Rgb("d09050"), 0.05f, 0, 460, Ink.Rgb("ffe8b0"));
        foreach ((float x, string picture, float size) in (ReadOnlySpan<(float, string, float)>)[(0.07f, "cactus", 210), (0.2f, "wood", 100), (0.93f, "cactus", 230), (0.8f, "horse", 150)])
            l.Stand(l.Width * x, 712, size, 0, picture, x > 0.5f);
        l.Vignette(Ink.Rgb("4a1c10"), 0.55f);
    }

    public static void Tomb(Landscape l)
    {
        SKCanvas c = l.Canvas;
        l.Haze = Ink.Rgb("8a5a2c");
        l.Sky(Ink.Rgb("2a1810"), Ink.Rgb("7a4c24"), Ink.Rgb("a8702c"), Ink.Rgb("3c2010"));
        Random random = l.Random;
        // Eleven rows of 54 reach 594, just past the floor's upper edge at 590, so no gap opens
        // between wall and floor.
        for (int row = 0; row < 11; row++)
            for (float x = row % 2 * -60; x < l.Width; x += 120)
            {
                // Odd rows start at -60, half a stone to the left, so that the joints are
                // staggered as in real masonry.
                SKRect stone = new(x + 1, row * 54 + 1, x + 119, row * 54 + 53);
                // Takes one number per stone, so how far the sequence has moved on depends on the
                // width: at 1200 it is 6 rows of 10 and 5 rows of 11, or 115 numbers.
                SKColor tint = Ink.Mix(Ink.Rgb("8a5c30"), Ink.Rgb("b8843e"), random.NextSingle());
                c.Box(stone, 3, Ink.Down(stone.Top, stone.Bottom, tint, tint.Darker(0.25f)));
                c.Box(stone.Grown(-1), 3, Ink.Line(Ink.Rgb("ffe0a0", 0.16f), 1.2f));
            }
        // Dark patches that stain the masonry. They come before the gate, which is to stay bright.
        l.Clouds(Ink.Rgb("2a1408"), 0, 640, 1.4f, 0.8f, 1.4f);
        SKRect gate = new(l.Width / 2 - 190 * l.Share, 110, l.Width / 2 + 190 * l.Share, 600);
        c.Box(gate.Grown(26), 8, Ink.Down(gate.Top, gate.Bottom, Ink.Rgb("ffd88a"), Ink.Rgb("a8682c")));
        c.Box(gate, 4, Ink.Down(gate.Top, gate.Bottom, Ink.Rgb("fff2b0"), Ink.Rgb("f0a03c"), Ink.Rgb("7a3c14")));
        l.Light(l.Width / 2, 330, 520, Ink.Rgb("ffe08a"), 0.9f);
        // Covers the gate's lowest 10 units and the foot of its frame, so the opening meets the
        // floor in a clean line.
        c.Box(new SKRect(0, 590, l.Width, 720), 0, Ink.Down(590, 720, Ink.Rgb("a06a30"), Ink.Rgb("3a1c0c")));
        foreach (float x in (ReadOnlySpan<float>)[0.055f, 0.2f, 0.8f, 0.945f])
        {
            // The outer pair are the near columns: larger, unhazed, and with their feet at 735,
            // below the picture's lower edge.
            bool near = x is < 0.1f or > 0.9f;
            l.Stand(l.Width * x, near ? 735 : 650, near ? 800 : 600, near ? 0 : 0.25f, Papyrus);
        }
        foreach (float x in (ReadOnlySpan<float>)[0.13f, 0.87f])
        {
            // The radius shrinks with Share just as Stand shrinks the flame, so glow and fire keep
            // their proportion.
            l.Light(l.Width * x, 420, 260 * l.Share, Ink.Rgb("ff9a30"), 0.9f);
            l.Stand(l.Width * x, 455, 92, 0, "fire");
            l.Stand(l.Width * x, 720, 130, 0, "amphora");
        }
        l.Stand(l.Width * 0.28f, 716, 96, 0, "scorpion");
        l.Stand(l.Width * 0.72f, 716, 110, 0, k => { k.Translate(-50, -92); Treasures.Chest(k, true, Tone.Gold); });
        l.Specks(80, Ink.Rgb("ffe8a0"), 0.6f, 2.6f, 0, 700, 0.3f);
        l.Vignette(Ink.Rgb("140804"), 0.75f);
    }

    public static void Stage(Landscape l)
    {
        SKCanvas c = l.Canvas;
        l.Haze = Ink.Rgb("8a2a6a");
        l.Sky(Ink.Rgb("12041c"), Ink.Rgb("4a0c4c"), Ink.Rgb("a0246a"), Ink.Rgb("2a0830"));
        Tone[] tones = [Tone.Pink, Tone.Teal, Tone.Gold, Tone.Purple, Tone.Blue, Tone.Coral];
        for (int i = 0; i < 6; i++)
        {
            // Starts run from left to right (0.08 to 0.92 of the width) while ends run from right
            // to left (0.86 to 0.14), so the beams cross. Each widens from 18 to 220, and Screen
            // makes the crossings brighter.
            float from = l.Width * (0.08f + i * 0.168f), to = l.Width * (0.86f - i * 0.144f);
            using SKPath beam = Treasures.Polygon([new(from - 9, -10), new(from + 9, -10), new(to + 110, 640), new(to - 110, 640)]);
            c.Draw(beam, Ink.Down(0, 640, Shades.Of(tones[i]).Light.Fade(0.75f), Shades.Of(tones[i]).Main.Fade(0.05f)).Soft(6).With(SKBlendMode.Screen));
        }
        // The lowest a light can reach is 490 + 43 = 533, so all of them stay above the stage
        // floor at 560. Next(6) has to match the number of tones.
        for (int i = 0; i < 70; i++)
            l.Light(l.Random.NextSingle() * l.Width, 60 + l.Random.NextSingle() * 430, 10 + l.Random.Next(34), Shades.Of(tones[l.Random.Next(6)]).Light, 0.6f);
        c.Box(new SKRect(0, 560, l.Width, 720), 0, Ink.Down(560, 720, Ink.Rgb("e0589a"), Ink.Rgb("5a1450"), Ink.Rgb("1c0420")));
        for (float x = 20; x < l.Width; x += 40)
        {
            // The outer colour is the same kind of gold at no opacity, so the halo fades out
            // without a rim; the small white disc on top is the lamp itself.
            c.Disc(x, 566, 13, Ink.Round(x, 566, 13, Ink.Rgb("fff2b0"), Ink.Rgb("ffc040", 0)));
            c.Disc(x, 566, 4.5f, Ink.Fill(SKColors.White));
        }
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
        {
            c.Save();
            // Mirrors about the middle of the scene, where x becomes Width - x, so Curtain only
            // needs to know the left side.
            if (side == 1)
                c.Scale(-1, 1, l.Width / 2, 0);
            Curtain(c, 190 * l.Share);
            c.Restore();
        }
        foreach ((float x, string picture, float size) in (ReadOnlySpan<(float, string, float)>)[(0.1f, "guitar", 210), (0.21f, "drum", 120), (0.9f, "saxophone", 210), (0.79f, "microphone", 120)])
            l.Stand(l.Width * x, 716, size, 0, picture, x > 0.5f);
        l.Vignette(Ink.Rgb("0c0214"), 0.6f);
    }

    /// <summary>
    /// Meant to be called from inside Ridge, before the hill is painted: the feet go 6 below the
    /// edge for the hill to cover.
    /// </summary>
    static void Acacias(Landscape l, Func<float, float> edge, int count, float depth)
    {
        for (int i = 0; i < count; i++)
        {
            float x = l.Width * (i + l.Random.NextSingle()) / count;
            // The function uses the loop's own i, which is right only because Stand draws at once;
            // kept for later, it would see the final count. Using i as the seed gives each tree
            // its own crown.
            l.Stand(x, edge(x) + 6, 80 + l.Random.Next(60), depth, c => Acacia(c, i), l.Random.Next(2) == 0);
        }
    }

    /// <summary>A tree whose crown is a flat roof.</summary>
    static void Acacia(SKCanvas c, int seed)
    {
        using SKPath trunk = Shapes.Svg("M-5 4 Q-2 -30 -8 -50 Q-14 -62 -28 -70 L-25 -73 Q-10 -66 -3 -54 Q2 -66 14 -76 L17 -73 Q6 -62 3 -46 Q2 -24 6 4 Z");
        c.Draw(trunk, Ink.Down(-76, 4, Ink.Rgb("6a3420"), Ink.Rgb("2c1010")));
        // A generator of its own makes a seed give the same crown each time and leaves the scene's
        // sequence untouched.
        Random random = new(seed + 3);
        for (int layer = 0; layer < 3; layer++)
            for (int i = 0; i < 9; i++)
            {
                // Nine ovals run from -46 to 46, jogged by -4 to 3, along a low arch that lifts
                // the middle one by 9 and the outer ones by about 1.6. Each layer sits 6 higher,
                // and is lighter and thinner, as if lit from above.
                float x = -46 + i * 11.5f + random.Next(-4, 4), y = -74 - layer * 6 - 9 * MathF.Sin((i + 0.5f) / 9 * MathF.PI);
                SKColor leaf = Ink.Mix(Ink.Rgb("2c4a1c"), Ink.Rgb("a8b83c"), layer / 2f);
                c.Oval(x, y, 11, 5.5f - layer, Ink.Fill(leaf));
            }
    }

    /// <summary>
    /// Grass grows inwards from both edges over some 30% of the width each and sinks from size 120
    /// to 66, which leaves the middle open. Its base at 742 lies below the picture, so no roots
    /// show.
    /// </summary>
    static void Tufts(Landscape l, Tone tone)
    {
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
            for (int i = 0; i < 7; i++)
            {
                float x = i * l.Width * 0.05f + l.Random.Next(-10, 10);
                l.Stand(side == 0 ? x : l.Width - x, 742, 120 - i * 9, 0, c => Flora.Grass(c, Shades.Of(tone), l.Random));
            }
    }

    /// <summary>
    /// Discs are laid from the largest to the smallest, so of each only a ring stays visible. A
    /// change of order would bury the inner parts.
    /// </summary>
    static void Door(SKCanvas c, float x, float y, float radius, Shades steel, Shades gold)
    {
        c.Disc(x, y + 10, radius + 20, Ink.Fill(Ink.Rgb("04060c", 0.7f)).Soft(16));
        c.Disc(x, y, radius + 14, Ink.Down(y - radius, y + radius, gold.Shine, gold.Main, gold.Dark));
        c.Disc(x, y, radius, Ink.Fill(steel.Edge));
        // The colours begin and end with the same one, because the sweep meets itself after a full
        // turn and would otherwise show a seam.
        c.Disc(x, y, radius - 4, Ink.Shade(SKShader.CreateSweepGradient(new(x, y), [steel.Light, steel.Dark, steel.Shine, steel.Dark, steel.Light, steel.Dark, steel.Shine, steel.Dark, steel.Light])));
        for (int i = 0; i < 16; i++)
        {
            float angle = i * MathF.PI / 8;
            Treasures.Pearl(c, x + (radius - 26) * MathF.Cos(angle), y + (radius - 26) * MathF.Sin(angle), 10, Tone.Gold);
        }
        c.Disc(x, y, radius * 0.62f, Ink.Down(y - radius * 0.62f, y + radius * 0.62f, steel.Dark, steel.Light));
        c.Disc(x, y, radius * 0.58f, Ink.Round(x, y - 40, radius * 0.8f, steel.Light, steel.Main, steel.Dark));
        for (int i = 0; i < 5; i++)
        {
            c.Save();
            // The bar is drawn pointing up, which is -90 degrees in the angles used for sine and
            // cosine. Turned by 18 it points to -72, the very angle from which the pearls below
            // start, so each pearl caps its spoke. Change both together.
            c.RotateDegrees(i * 72 + 18, x, y);
            c.Box(new SKRect(x - 8, y - radius * 0.5f, x + 8, y), 8, Ink.Shade(Ink.Across(x - 8, 0, x + 8, 0, gold.Dark, gold.Shine, gold.Main, gold.Dark)));
            c.Restore();
            float angle = (i * 72 - 72) * MathF.PI / 180;
            Treasures.Pearl(c, x + radius * 0.5f * MathF.Cos(angle), y + radius * 0.5f * MathF.Sin(angle), 15, Tone.Gold);
        }
        // Comes last to cover the place where the five spokes meet.
        Treasures.Pearl(c, x, y, 32, Tone.Gold);
    }

    /// <summary>
    /// Drawn on a field 66 wide, from -4 to 30, with x, y at its left; the heaps in the vault are
    /// spaced by these numbers.
    /// </summary>
    static void Bar(SKCanvas c, float x, float y, float size, Shades gold)
    {
        c.Save();
        c.Translate(x, y);
        c.Scale(size);
        using SKPath front = Shapes.Svg("M0 30 L8 4 L58 4 L66 30 Z"), top = Shapes.Svg("M8 4 L14 -4 L52 -4 L58 4 Z");
        // Both outlines come before both fills, which cover the inner half of each line and leave
        // a thin dark rim outside.
        c.Draw(front, Ink.Line(gold.Edge, 3));
        c.Draw(top, Ink.Line(gold.Edge, 3));
        c.Draw(front, Ink.Down(4, 30, gold.Light, gold.Main, gold.Dark));
        c.Draw(top, Ink.Down(-4, 4, gold.Shine, gold.Light));
        c.Restore();
    }

    static void Trunk(Landscape l, float x, float wide, float depth)
    {
        int own = l.Random.Next(1000);
        SKColor bark = Ink.Mix(Ink.Rgb("122c4c"), l.Haze, depth * 0.85f);
        using SKPathBuilder side = new();
        side.MoveTo(x - wide, 720);
        // Half the width is 0.45 of wide down to 480, then grows with the square of the distance
        // into roots: 0.575 at 600 and 0.95 at 720, give or take the noise. Max keeps the square
        // from widening the trunk again higher up.
        for (float y = 720; y >= -10; y -= 12)
            side.LineTo(x - wide * (0.45f + 0.5f * MathF.Pow(MathF.Max(0, y - 480) / 240, 2) + 0.12f * Noise.Line(y / 90, own, 2)), y);
        // Goes back down the other side to close the shape. The shift of 7 in the noise keeps the
        // two sides from being mirror images.
        for (float y = -10; y <= 720; y += 12)
            side.LineTo(x + wide * (0.45f + 0.5f * MathF.Pow(MathF.Max(0, y - 480) / 240, 2) + 0.12f * Noise.Line(y / 90, own + 7, 2)), y);
        side.Close();
        using SKPath trunk = side.Detach();
        l.Canvas.Draw(trunk, Ink.Shade(Ink.Across(x - wide * 0.6f, 0, x + wide * 0.6f, 0, bark.Darker(0.3f), bark.Lighter(0.1f), bark, bark.Darker(0.5f))));
        // The gleam along the bark weakens with distance: 0.2 opacity at depth 0.2, but only 0.055
        // at 0.78.
        l.Canvas.Draw(trunk, Ink.Line(Ink.Rgb("9af0ff", 0.25f * (1 - depth)), 2.4f));
    }

    /// <summary>
    /// Here wide is half the width at the foot, which is fixed at 520, behind the ridge that the
    /// scene paints next. The path is written with the invariant culture, as a decimal comma would
    /// be read as a break between two numbers.
    /// </summary>
    static void Mesa(Landscape l, float x, float wide, float top, float depth)
    {
        using SKPath rock = Shapes.Svg(FormattableString.Invariant(
            $"M{x - wide} 520 L{x - wide * 0.72f} {top + 90} L{x - wide * 0.6f} {top + 70} L{x - wide * 0.55f} {top + 8} L{x - wide * 0.3f} {top} L{x + wide * 0.34f} {top + 4} L{x + wide * 0.52f} {top + 14} L{x + wide * 0.6f} {top + 76} L{x + wide * 0.76f} {top + 94} L{x + wide} 520 Z"));
        SKColor red = Ink.Mix(Ink.Rgb("c8582c"), l.Haze, depth * 0.8f);
        l.Canvas.Draw(rock, Ink.Shade(Ink.Across(x - wide, 0, x + wide, 0, red.Lighter(0.2f), red, red.Darker(0.35f))));
        // Clipping to the rock lets the layers of stone be plain bars across the full width.
        l.Canvas.Within(rock, () =>
        {
            for (float y = top; y < 520; y += 17)
                l.Canvas.Box(new SKRect(x - wide, y, x + wide, y + 6), 0, Ink.Fill(red.Darker(0.4f).Fade(0.25f)));
        });
    }

    /// <summary>A wooden house with a false front and a name.</summary>
    static void House(Landscape l, float x, float foot, float wide, string sign, int number)
    {
        // All that follows is on a field 100 wide with the ground at 0, scaled once to the wanted
        // width, so height and lettering grow with it.
        SKCanvas c = l.Canvas;
        SKColor[] paints = [Ink.Rgb("b0502c"), Ink.Rgb("3c7a8a"), Ink.Rgb("c89a4c"), Ink.Rgb("6a8a4c")];
        // The number must be 0 to 3, as there are four paints.
        SKColor wall = paints[number];
        c.Save();
        c.Translate(x, foot);
        c.Scale(wide / 100);
        c.Box(new SKRect(0, -92, 100, 12), 1, Ink.Down(-92, 12, wall.Lighter(0.15f), wall.Darker(0.3f)));
        for (float y = -88; y < 10; y += 5)
            c.Box(new SKRect(0, y, 100, y + 0.7f), 0, Ink.Fill(wall.Darker(0.6f).Fade(0.4f)));
        c.Box(new SKRect(-4, -97, 104, -90), 1, Ink.Down(-97, -90, Ink.Rgb("f0d8a8"), Ink.Rgb("8a5c34")));
        c.Box(new SKRect(12, -86, 88, -68), 2, Ink.Fill(Ink.Rgb("3a1c10")));
        c.Box(new SKRect(13.5f, -84.5f, 86.5f, -69.5f), 2, Ink.Down(-84, -70, Ink.Rgb("fff0c0"), Ink.Rgb("e0b060")));
        using (SKPath words = Lettering.Fit(sign, new SKRect(18, -82, 82, -72)))
            c.Draw(words, Ink.Fill(Ink.Rgb("5a1c10")));
        foreach (float window in (ReadOnlySpan<float>)[12, 72])
        {
            c.Box(new SKRect(window, -58, window + 17, -34), 1, Ink.Fill(Ink.Rgb("3a1c10")));
            c.Box(new SKRect(window + 1.5f, -56.5f, window + 15.5f, -35.5f), 1, Ink.Down(-56, -36, Ink.Rgb("fff6b0"), Ink.Rgb("ffb04c")));
            c.Box(new SKRect(window + 8, -57, window + 9, -35), 0, Ink.Fill(Ink.Rgb("3a1c10")));
        }
        using SKPath roof = Treasures.Polygon([new(-7, -22), new(4, -31), new(96, -31), new(107, -22)]);
        c.Draw(roof, Ink.Down(-31, -22, Ink.Rgb("d8a060"), Ink.Rgb("7a4424")));
        foreach (float post in (ReadOnlySpan<float>)[-3, 31, 66, 100])
            c.Box(new SKRect(post, -22, post + 3, 12), 0, Ink.Fill(Ink.Rgb("8a5430")));
        c.Box(new SKRect(38, -20, 62, 12), 1, Ink.Fill(Ink.Rgb("2a100a")));
        c.Restore();
    }

    /// <summary>A painted column that opens like a flower.</summary>
    static void Papyrus(SKCanvas c)
    {
        c.Box(new SKRect(-7, -88, 7, 2), 0, Ink.Shade(Ink.Across(-7, 0, 7, 0, Ink.Rgb("6a3818"), Ink.Rgb("e8b868"), Ink.Rgb("c08840"), Ink.Rgb("5a2c10"))));
        string[] bands = ["1c7a9a", "c83c2c", "e8b040", "2a8a5c"];
        // Twelve rings, 7.2 apart, go through the four colours three times. They stand out 0.2
        // beyond the shaft on either side, so they look wrapped around it.
        for (int i = 0; i < 12; i++)
            c.Box(new SKRect(-7.2f, -84 + i * 7.2f, 7.2f, -82.4f + i * 7.2f), 0, Ink.Shade(Ink.Across(-7, 0, 7, 0, Ink.Rgb(bands[i % 4]).Darker(0.5f), Ink.Rgb(bands[i % 4]).Lighter(0.3f), Ink.Rgb(bands[i % 4]).Darker(0.5f))));
        using SKPath flower = Shapes.Svg("M-6 -84 Q-8 -94 -15 -101 H15 Q8 -94 6 -84 Z");
        c.Draw(flower, Ink.Shade(Ink.Across(-15, 0, 15, 0, Ink.Rgb("0c4a5c"), Ink.Rgb("4ac8c0"), Ink.Rgb("1c7a8a"), Ink.Rgb("083040"))));
        c.Box(new SKRect(-16, -105, 16, -100), 0.5f, Ink.Down(-105, -100, Ink.Rgb("ffe8a0"), Ink.Rgb("c08030")));
    }

    static void Curtain(SKCanvas c, float wide)
    {
        Shades red = Shades.Of(Tone.Red);
        // Goes from the innermost fold to the outermost, so each fold lies over its inner
        // neighbour.
        for (int i = 7; i >= 0; i--)
        {
            // A fold is wider than the step to the next, so no gaps open: for wide = 190 it is
            // 31.7 against 23.75. Lower down, x shrinks to 0.82, which gathers the cloth towards
            // the side.
            float x = i * wide / 8, fold = wide / 6;
            using SKPath cloth = Shapes.Svg(FormattableString.Invariant($"M{x} -10 L{x + fold} -10 Q{x * 0.72f + fold} 380 {x * 0.82f + fold} 610 L{x * 0.82f - 4} 610 Q{x * 0.72f} 380 {x} -10 Z"));
            c.Draw(cloth, Ink.Shade(Ink.Across(x * 0.8f, 0, x + fold, 0, red.Edge, red.Main, red.Dark, red.Edge)));
        }
        // The rail comes last to hide the upper ends of the folds. These reach 7/8 + 1/6, about
        // 1.04 of wide, so 1.3 covers them all.
        c.Box(new SKRect(-5, -10, wide * 1.3f, 26), 6, Ink.Down(-10, 26, Shades.Of(Tone.Gold).Light, Shades.Of(Tone.Gold).Dark));
    }
}
