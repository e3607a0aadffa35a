/*
 * Paints whole backdrops onto a Landscape, one scene to each public method. A scene sets l.Haze,
 * lays the sky, stacks lights, ridges and objects roughly from far to near, and ends with the
 * vignette; what is called later covers what came before. Haze has to be set first because Sea and
 * City mix it into their colours. Helpers that take a Landscape paint in scene coordinates, while
 * those that take a canvas draw one object around a foot at 0, 0 and are handed to l.Stand. Chance
 * comes from the shared l.Random, so an added draw changes what follows it.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Places above the water, for machines of other worlds.</summary>
static class LandScenes
{
    /// <summary>
    /// Places across are shares of l.Width, so the scene stretches with the picture, while heights
    /// are fixed numbers. The other scenes follow the same habit.
    /// </summary>
    public static void Lagoon(Landscape l)
    {
        l.Haze = Ink.Rgb("bdeeff");
        l.Sky(Ink.Rgb("1f86e0"), Ink.Rgb("5cc4f6"), Ink.Rgb("c8f4ff"), Ink.Rgb("fff2d0"));
        Sun(l, l.Width * 0.72f, 150, 46, Ink.Rgb("fff6c0"));
        l.Clouds(SKColors.White, 40, 330, 2.4f, 1.1f, 3);
        l.Ridge(380, 80, Ink.Rgb("3f9a7a"), 0.66f, 0.5f, 300, Ink.Rgb("e8ffc0"));
        // Sea fills down to 640, below the 608 given to the sand ridge painted next, so no gap
        // opens between water and beach.
        Sea(l, 405, 600, "1aa9d8", "0d6fb4");
        l.Ridge(608, 18, Ink.Rgb("f6d996"), 0, 0, 380, Ink.Rgb("fff6d8"));
        // The cast gives the collection expression a type, which foreach cannot work out alone.
        // Tall palms take the outer places and short ones the inner, and the right-hand pair is
        // flipped through x > 0.5f.
        foreach ((float x, float size, float tilt) in (ReadOnlySpan<(float, float, float)>)[(0.06f, 470, 8), (0.17f, 330, -6), (0.94f, 490, -8), (0.83f, 310, 5)])
            l.Stand(l.Width * x, 690, size, 0, "palm-tree", x > 0.5f, tilt: tilt);
        l.Stand(l.Width * 0.24f, 692, 84, 0, "coconut");
        l.Stand(l.Width * 0.77f, 700, 90, 0, "spiral-shell", tilt: -12);
        Edge(l, ["hibiscus", "hibiscus", "herb"], 105);
        l.Vignette(Ink.Rgb("0a3a80"), 0.5f);
    }

    public static void Volcano(Landscape l)
    {
        l.Haze = Ink.Rgb("a83a3c");
        l.Sky(Ink.Rgb("1c0a2c"), Ink.Rgb("5a1638"), Ink.Rgb("c23a2c"), Ink.Rgb("ffa040"));
        l.Clouds(Ink.Rgb("30102c"), 0, 380, 2.8f, 1.2f, 2.6f);
        // Sits at the crater, since the cone's foot at 640 less its height of 400 gives 240.
        // Painted before the cone, the glow stays behind the mountain.
        l.Light(l.Width / 2, 240, 420, Ink.Rgb("ff8a30"), 0.9f);
        Cone(l, l.Width / 2, 640, 860, 400);
        l.Ridge(520, 70, Ink.Rgb("5a2030"), 0.35f, 0.8f, 220, Ink.Rgb("ff9a50"));
        Lava(l, 565, 720);
        // The lambda draws from l.Random each time it runs, so the four rocks get different
        // outlines.
        foreach (float x in (ReadOnlySpan<float>)[0.04f, 0.13f, 0.88f, 0.97f])
            l.Stand(l.Width * x, 740, 300, 0, c => Rock(c, Ink.Rgb("3a1626"), Ink.Rgb("ff8a3c"), l.Random));
        l.Specks(120, Ink.Rgb("ffc04a"), 0.8f, 4.2f, 0, 720, 0.3f);
        l.Vignette(Ink.Rgb("12030f"), 0.75f);
    }

    public static void Desert(Landscape l)
    {
        l.Haze = Ink.Rgb("ffca86");
        l.Sky(Ink.Rgb("2c4fae"), Ink.Rgb("8a78c8"), Ink.Rgb("ffae7a"), Ink.Rgb("ffe09a"));
        Sun(l, l.Width * 0.5f, 270, 70, Ink.Rgb("fff2b0"));
        l.Clouds(Ink.Rgb("ffd8c0"), 60, 300, 2.2f, 0.8f, 4);
        // The pyramids go in before the ridges at 485 and 570, which can then cover their feet at
        // 500.
        foreach ((float x, float size, float depth) in (ReadOnlySpan<(float, float, float)>)[(0.74f, 330, 0.6f), (0.5f, 210, 0.74f), (0.24f, 420, 0.46f)])
            l.Stand(l.Width * x, 500, size, depth, Pyramid);
        l.Ridge(485, 30, Ink.Rgb("e8a050"), 0.4f, 0, 340, Ink.Rgb("fff0b8"));
        l.Ridge(570, 36, Ink.Rgb("e08a3c"), 0.14f, 0, 420, Ink.Rgb("ffe8a0"));
        l.Stand(l.Width * 0.8f, 636, 120, 0.1f, "two-hump-camel", true);
        l.Ridge(645, 26, Ink.Rgb("c86e2c"), 0, 0, 480, Ink.Rgb("ffd88a"));
        foreach (float x in (ReadOnlySpan<float>)[0.05f, 0.955f])
        {
            l.Stand(l.Width * x, 735, 560, 0, Obelisk);
            // Pairs each obelisk with an amphora on its inner side: 0.05 gets 0.14, and 0.955 gets
            // 0.865.
            l.Stand(l.Width * (x < 0.5f ? 0.14f : 0.865f), 725, 150, 0, "amphora");
        }
        l.Vignette(Ink.Rgb("3a1040"), 0.6f);
    }

    public static void Candy(Landscape l)
    {
        l.Haze = Ink.Rgb("ffd6ee");
        l.Sky(Ink.Rgb("7a7cf0"), Ink.Rgb("c49af6"), Ink.Rgb("ffb6e0"), Ink.Rgb("fff0d8"));
        l.Light(l.Width / 2, 220, 480, SKColors.White, 0.6f);
        l.Clouds(SKColors.White, 30, 340, 2.6f, 1.2f, 2.4f);
        // The ridge passes its edge, as a function from x to height, to the lambda, and Row uses
        // it to set the sweets along that line.
        l.Ridge(420, 60, Ink.Rgb("ff9ad0"), 0.5f, 0, 300, SKColors.White, 0.25f, edge => Row(l, edge, ["lollipop", "ice-cream", "cupcake", "soft-ice-cream"], 12, 70, 150, 0.42f));
        l.Ridge(530, 60, Ink.Rgb("8ee0c8"), 0.2f, 0, 260, SKColors.White, 0.25f, edge => Row(l, edge, ["lollipop", "candy", "cupcake", "doughnut", "cookie"], 10, 90, 190, 0.16f));
        l.Ridge(640, 30, Ink.Rgb("ff7ab8"), 0, 0, 360, Ink.Rgb("fff0fa"), 0.25f);
        foreach ((float x, float size, string picture) in (ReadOnlySpan<(float, float, string)>)[(0.05f, 400, "lollipop"), (0.16f, 210, "cupcake"), (0.95f, 400, "lollipop"), (0.84f, 210, "doughnut")])
            l.Stand(l.Width * x, 715, size, 0, picture, x > 0.5f, turn: x > 0.5f ? 130 : 0);
        Edge(l, ["candy", "strawberry", "cherries", "chocolate-bar"], 96);
        l.Specks(90, SKColors.White, 0.8f, 4, 0, 500);
        l.Vignette(Ink.Rgb("6a1a7a"), 0.45f);
    }

    public static void DragonTemple(Landscape l)
    {
        l.Haze = Ink.Rgb("e88a6a");
        l.Sky(Ink.Rgb("3c0c2e"), Ink.Rgb("96203a"), Ink.Rgb("ec6a3c"), Ink.Rgb("ffd27a"));
        Sun(l, l.Width * 0.5f, 250, 130, Ink.Rgb("ffe0a0"));
        l.Clouds(Ink.Rgb("ffb080"), 60, 380, 2.2f, 0.9f, 4);
        l.Ridge(400, 150, Ink.Rgb("8a3a50"), 0.7f, 0.9f, 260, Ink.Rgb("ffd0a0"));
        // Lies over the far ridge but under the castle and pagodas painted next, which therefore
        // stay clear of it.
        l.Mist(330, 560, 0.6f);
        l.Stand(l.Width * 0.5f, 590, 400, 0.3f, "japanese-castle");
        foreach (float x in (ReadOnlySpan<float>)[0.2f, 0.8f])
            l.Stand(l.Width * x, 580, 280, 0.42f, Pagoda);
        l.Ridge(585, 34, Ink.Rgb("7a2438"), 0.15f, 0.3f, 300, Ink.Rgb("ffb070"));
        foreach (float x in (ReadOnlySpan<float>)[0.045f, 0.955f])
        {
            l.Stand(l.Width * x, 735, 800, 0, c => Pillar(c, Shades.Of(Tone.Red)));
            l.Stand(l.Width * (x < 0.5f ? 0.125f : 0.875f), 300, 130, 0, "red-paper-lantern");
            // Uses the lantern's own x and a point 55 above its foot, close to the middle of its
            // 130 units. It comes after the lantern so that the glow spills over it. Move the two
            // together.
            l.Light(l.Width * (x < 0.5f ? 0.125f : 0.875f), 245, 170, Ink.Rgb("ff9a3c"), 0.5f);
        }
        Edge(l, ["cherry-blossom", "lotus", "cherry-blossom"], 100);
        Petals(l, 46, Ink.Rgb("ffc0d8"));
        l.Vignette(Ink.Rgb("24041c"), 0.65f);
    }

    public static void Space(Landscape l)
    {
        l.Haze = Ink.Rgb("3a2c8c");
        l.Sky(Ink.Rgb("050420"), Ink.Rgb("141048"), Ink.Rgb("2c1a72"), Ink.Rgb("0c0a36"));
        l.Specks(420, SKColors.White, 0.4f, 2.2f);
        // Screen can only lighten what lies below, so the three coloured clouds add up on the dark
        // sky and leave the stars visible.
        foreach ((string color, float scale) in (ReadOnlySpan<(string, float)>)[("c43ad8", 4.2f), ("2a9af0", 3.4f), ("ff6a9a", 2.6f)])
            l.Clouds(Ink.Rgb(color), 0, 720, scale, 0.75f, 1.5f, SKBlendMode.Screen);
        l.Light(l.Width * 0.3f, 200, 340, Ink.Rgb("8a5cff"), 0.6f);
        l.Specks(60, Ink.Rgb("fff0c8"), 1, 3.4f);
        for (int i = 0; i < 9; i++)
            Treasures.Twinkle(l.Canvas, l.Random.NextSingle() * l.Width, l.Random.NextSingle() * 420, 8 + l.Random.Next(12));
        Planet(l, l.Width * 0.13f, 190, 110, Tone.Coral, true);
        Planet(l, l.Width * 0.9f, 130, 64, Tone.Teal, false);
        // The centre lies far below the scene and only a cap shows: 1120 less 640 puts its top at
        // 480, and at y 720 it reaches about 500 units to each side.
        Planet(l, l.Width * 0.5f, 1120, 640, Tone.Purple, false);
        l.Stand(l.Width * 0.9f, 470, 170, 0, "rocket");
        l.Stand(l.Width * 0.08f, 640, 130, 0, "flying-saucer");
        l.Vignette(Ink.Rgb("02020e"), 0.6f);
    }

    public static void Jungle(Landscape l)
    {
        l.Haze = Ink.Rgb("b8e8a0");
        l.Sky(Ink.Rgb("f6ffc8"), Ink.Rgb("c0f0a0"), Ink.Rgb("5cb87c"), Ink.Rgb("1c6a54"));
        l.Light(l.Width / 2, 60, 560, Ink.Rgb("ffffd8"), 0.8f);
        l.Ridge(360, 110, Ink.Rgb("2c8a5a"), 0.7f, 0.6f, 240, behind: edge => Row(l, edge, ["deciduous-tree", "palm-tree"], 15, 130, 240, 0.7f));
        l.Stand(l.Width * 0.5f, 560, 330, 0.45f, StepTemple);
        l.Mist(320, 600, 0.45f);
        l.Ridge(560, 50, Ink.Rgb("2a7a44"), 0.25f, 0.3f, 220, behind: edge => Row(l, edge, ["deciduous-tree", "palm-tree", "herb"], 12, 130, 270, 0.34f));
        l.Beams(10, Ink.Rgb("ffffc0"), 0.5f, 0.3f);
        l.Ridge(660, 22, Ink.Rgb("1c5a30"), 0, 0.3f, 260, Ink.Rgb("b8f070"));
        // Both passes run the same code. The second mirrors the canvas around the middle, so its
        // leaves grow in from the right edge, but it takes fresh random numbers and the sides are
        // not exact twins.
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
        {
            l.Canvas.Save();
            if (side == 1)
                l.Canvas.Scale(-1, 1, l.Width / 2, 0);
            // Leaves hang 78 units apart from y 60 to 684 and turn from about -40 to 56 degrees,
            // so the upper ones point up and the lower ones down. l.Share scales the reach across
            // but not the heights.
            for (int i = 0; i < 9; i++)
                Leaf(l, -20 + l.Random.Next(0, 60) * l.Share, 60 + i * 78, (230 + l.Random.Next(-40, 60)) * l.Share, -40 + i * 12 + l.Random.Next(-14, 14));
            l.Canvas.Restore();
        }
        l.Stand(l.Width * 0.14f, 250, 110, 0, "parrot");
        l.Stand(l.Width * 0.86f, 320, 130, 0, "monkey", true);
        Edge(l, ["hibiscus", "herb", "hibiscus", "mushroom"], 110);
        l.Vignette(Ink.Rgb("04261c"), 0.65f);
    }

    public static void CasinoNight(Landscape l)
    {
        l.Haze = Ink.Rgb("5a3ab0");
        l.Sky(Ink.Rgb("0a0830"), Ink.Rgb("261260"), Ink.Rgb("6a2296"), Ink.Rgb("f0489a"));
        l.Specks(160, SKColors.White, 0.5f, 2, 0, 320);
        l.Light(l.Width / 2, 520, 560, Ink.Rgb("ff5ab0"), 0.8f);
        // A beam is 10 wide at y 520 and 150 wide at -20. Lean is multiplied by 1.2 at the foot
        // and 3.4 at the top, so beams open outwards from the middle. The gradient runs upwards
        // from 520 and fades to clear.
        foreach (float lean in (ReadOnlySpan<float>)[-230, -110, 120, 250])
        {
            using SKPath beam = Treasures.Polygon([new(l.Width / 2 + lean * 1.2f, 520), new(l.Width / 2 + lean * 1.2f + 10, 520), new(l.Width / 2 + lean * 3.4f + 90, -20), new(l.Width / 2 + lean * 3.4f - 60, -20)]);
            l.Canvas.Draw(beam, Ink.Down(520, 0, Ink.Rgb("ffe0ff", 0.55f), Ink.Rgb("c0a0ff", 0)).Soft(5).With(SKBlendMode.Screen));
        }
        // Far row first, then the near one. Their walls end at 575, and the floor box from 560
        // hides those ends.
        City(l, 430, 0.7f, 34);
        City(l, 520, 0.3f, 22);
        l.Canvas.Box(new SKRect(0, 560, l.Width, 720), 0, Ink.Down(560, 720, Ink.Rgb("3a1470"), Ink.Rgb("0c0628")));
        // Lines are 34 apart at y 560 and 150 apart at 720, and widen from 2 to 8. Carried upwards
        // they would meet near y 513, which gives the floor its perspective. Changing one spacing
        // moves that point.
        for (int i = -9; i <= 9; i++)
            using (SKPath lane = Treasures.Polygon([new(l.Width / 2 + i * 34 - 1, 560), new(l.Width / 2 + i * 34 + 1, 560), new(l.Width / 2 + i * 150 + 4, 720), new(l.Width / 2 + i * 150 - 4, 720)]))
                l.Canvas.Draw(lane, Ink.Down(560, 720, Ink.Rgb("ff6ad8", 0.1f), Ink.Rgb("ff6ad8", 0.6f)).With(SKBlendMode.Screen));
        foreach (float x in (ReadOnlySpan<float>)[0.06f, 0.94f])
            Marquee(l, l.Width * x);
        l.Stand(l.Width * 0.16f, 712, 120, 0, "game-die", tilt: -12);
        // The shift places the coin's origin 50 left of and 92 above the foot before it is drawn.
        l.Stand(l.Width * 0.85f, 712, 120, 0, c => { c.Translate(-50, -92); Treasures.Coin(c, 0.2f); });
        l.Vignette(Ink.Rgb("06021a"), 0.6f);
    }

    public static void Winter(Landscape l)
    {
        l.Haze = Ink.Rgb("b8dcf8");
        l.Sky(Ink.Rgb("0c1e58"), Ink.Rgb("2a5cae"), Ink.Rgb("7cc0ee"), Ink.Rgb("e8f6ff"));
        l.Specks(140, SKColors.White, 0.5f, 2, 0, 260);
        // Painted before the ridges, so the mountains cut off the lower part of the lights.
        foreach ((string color, float x) in (ReadOnlySpan<(string, float)>)[("4affc0", 0.3f), ("6a9aff", 0.62f)])
            Aurora(l, Ink.Rgb(color), l.Width * x);
        l.Ridge(380, 170, Ink.Rgb("7aa8dc"), 0.55f, 0.95f, 280, SKColors.White);
        l.Ridge(480, 50, Ink.Rgb("c8e4fa"), 0.4f, 0.1f, 320, SKColors.White, 0.3f, edge => Row(l, edge, ["evergreen-tree"], 20, 70, 130, 0.5f));
        l.Stand(l.Width * 0.7f, 560, 170, 0.2f, "house-with-garden");
        l.Ridge(560, 44, Ink.Rgb("dcf0ff"), 0.1f, 0, 360, SKColors.White, 0.3f, edge => Row(l, edge, ["evergreen-tree"], 12, 130, 230, 0.2f));
        l.Ridge(650, 24, Ink.Rgb("eef8ff"), 0, 0, 420, SKColors.White, 0.3f);
        foreach ((float x, float size, string picture) in (ReadOnlySpan<(float, float, string)>)[(0.05f, 450, "christmas-tree"), (0.17f, 190, "wrapped-gift"), (0.95f, 450, "evergreen-tree"), (0.84f, 210, "snowman")])
            l.Stand(l.Width * x, 715, size, 0, picture);
        // The second call to Specks comes after the trees and the snowman, so this snow falls in
        // front of them, while the first stays in the sky.
        l.Specks(220, SKColors.White, 1, 5.5f, 0, 720, 0.25f);
        l.Vignette(Ink.Rgb("0a2050"), 0.5f);
    }

    public static void Farm(Landscape l)
    {
        l.Haze = Ink.Rgb("d8f2e8");
        l.Sky(Ink.Rgb("3aa0f0"), Ink.Rgb("8ad8fa"), Ink.Rgb("e0f8ff"), Ink.Rgb("fff4cc"));
        Sun(l, l.Width * 0.24f, 140, 52, Ink.Rgb("fff4a8"));
        l.Clouds(SKColors.White, 40, 330, 2.4f, 1.2f, 2.8f);
        l.Ridge(400, 60, Ink.Rgb("7cc46a"), 0.55f, 0, 300, Ink.Rgb("fffac0"), 0.5f, edge => Row(l, edge, ["deciduous-tree"], 14, 60, 110, 0.5f));
        l.Ridge(480, 50, Ink.Rgb("8ad04a"), 0.25f, 0, 320, Ink.Rgb("fffac0"));
        // The stripes run down to 720, but the ridge at 600 is painted later and covers their
        // lower part. House and tractor come after the stripes and stand on them.
        Furrows(l, 520);
        l.Stand(l.Width * 0.73f, 560, 230, 0.1f, "house-with-garden");
        l.Stand(l.Width * 0.28f, 565, 190, 0.12f, "tractor");
        l.Ridge(600, 26, Ink.Rgb("5cb030"), 0, 0, 380, Ink.Rgb("e8ff90"));
        foreach ((float x, float size, string picture) in (ReadOnlySpan<(float, float, string)>)[(0.05f, 430, "deciduous-tree"), (0.16f, 200, "cow"), (0.95f, 430, "deciduous-tree"), (0.84f, 180, "pig")])
            l.Stand(l.Width * x, 705, size, 0, picture, x > 0.5f);
        Edge(l, ["sunflower", "tulip", "sheaf-of-rice", "sunflower"], 120);
        l.Vignette(Ink.Rgb("1a4a2a"), 0.45f);
    }

    public static void Castle(Landscape l)
    {
        l.Haze = Ink.Rgb("b49ae8");
        l.Sky(Ink.Rgb("1c1a5c"), Ink.Rgb("5a3a9c"), Ink.Rgb("c878c8"), Ink.Rgb("ffd0a8"));
        l.Specks(120, SKColors.White, 0.5f, 2.2f, 0, 300);
        Sun(l, l.Width * 0.5f, 230, 88, Ink.Rgb("fff6dc"));
        l.Clouds(Ink.Rgb("ffc8e0"), 60, 360, 2.4f, 0.9f, 3.4f);
        l.Ridge(430, 120, Ink.Rgb("5a4a9c"), 0.6f, 0.8f, 280, Ink.Rgb("ffe0f0"));
        l.Stand(l.Width * 0.5f, 590, 500, 0.3f, "castle");
        // Called between the castle and the nearer ridges, so it veils the castle's foot but
        // leaves the wooded ridge in front untouched.
        l.Mist(420, 620, 0.4f);
        l.Ridge(560, 40, Ink.Rgb("3a6a6c"), 0.2f, 0.1f, 300, Ink.Rgb("d8f0c0"), 0.6f, edge => Row(l, edge, ["evergreen-tree", "deciduous-tree"], 16, 70, 150, 0.3f));
        l.Ridge(645, 24, Ink.Rgb("2c5a4c"), 0, 0.1f, 360, Ink.Rgb("c0f0a0"));
        foreach (float x in (ReadOnlySpan<float>)[0.05f, 0.95f])
            l.Stand(l.Width * x, 740, 700, 0, Tower);
        Edge(l, ["rose", "mushroom", "rose", "shield"], 100);
        l.Specks(60, Ink.Rgb("fff2a0"), 1, 4, 260, 700, 0.4f);
        l.Vignette(Ink.Rgb("140a38"), 0.6f);
    }

    /// <summary>
    /// The halo reaches seven radii and goes down first, which leaves the disc crisp on top of it.
    /// </summary>
    static void Sun(Landscape l, float x, float y, float radius, SKColor color)
    {
        l.Light(x, y, radius * 7, color, 0.85f);
        l.Canvas.Disc(x, y, radius, Ink.Round(x, y, radius, SKColors.White, color.Lighter(0.4f), color));
    }

    /// <summary>Things in a row along an edge, at chance places and sizes.</summary>
    static void Row(Landscape l, Func<float, float> edge, string[] pictures, int count, float smallest, float largest, float depth)
    {
        for (int i = 0; i < count; i++)
        {
            // Gives each picture its own slot of the width and a chance place inside it, so the
            // row neither clumps in one spot nor looks measured. With a count of 12, picture 3
            // lands between 0.25 and 0.33 of the width.
            float x = l.Width * (i + l.Random.NextSingle()) / count;
            // Feet go 14 units below the edge, which keeps them from floating where the ground
            // slopes. The pictures array must hold at least one name, or the index fails.
            l.Stand(x, edge(x) + 14, smallest + (largest - smallest) * l.Random.NextSingle(), depth, pictures[l.Random.Next(pictures.Length)], l.Random.Next(2) == 0);
        }
    }

    /// <summary>Small things along the lower rim, close to the viewer.</summary>
    static void Edge(Landscape l, string[] pictures, float size)
    {
        // Works inwards from both rims. Five pictures cover about 0.18 of the width on each side,
        // shrinking from 1.15 to 0.75 of the size, so the middle stays free.
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
            for (int i = 0; i < 5; i++)
            {
                float x = i * l.Width * 0.046f + l.Random.Next(-8, 8);
                // Adding side shifts the choice by one, so the two rims do not match. With
                // hibiscus, hibiscus, herb the left begins in that order and the right begins
                // hibiscus, herb, hibiscus. Modulo lets a short list fill five places.
                l.Stand(side == 0 ? x : l.Width - x, 738 + l.Random.Next(0, 12), size * (1.15f - i * 0.1f), 0, pictures[(i + side) % pictures.Length], side == 1, tilt: l.Random.Next(-16, 16));
            }
    }

    static void Sea(Landscape l, float top, float bottom, string near, string far)
    {
        SKCanvas c = l.Canvas;
        SKRect water = new(0, top, l.Width, bottom + 40);
        // The horizon tone is 0.4 of the way to the haze, so l.Haze must already be set. The box
        // goes 40 below bottom for the shore to overlap.
        c.Box(water, 0, Ink.Down(top, bottom, Ink.Mix(Ink.Rgb(far), l.Haze, 0.4f), Ink.Rgb(far), Ink.Rgb(near), Ink.Rgb("8af0e8")));
        for (int i = 0; i < 170; i++)
        {
            // The power of 1.6 pushes t towards 0: a draw of 0.5 becomes 0.33. More glints
            // therefore lie near the horizon, where they are also shorter, thinner and closer
            // together, and the water seems to recede.
            float t = MathF.Pow(l.Random.NextSingle(), 1.6f), y = top + 4 + t * (bottom - top), wide = 6 + t * 46 * l.Random.NextSingle();
            c.Oval(l.Random.NextSingle() * l.Width, y, wide, 0.7f + t * 1.8f, Ink.Fill(SKColors.White.Fade(0.18f + 0.4f * l.Random.NextSingle())));
        }
    }

    /// <summary>
    /// Here x is the middle and foot the base line. The slopes scale with wide and high, but the
    /// crater lip keeps fixed offsets of about 60 to each side, so a much narrower cone would lose
    /// its shape.
    /// </summary>
    static void Cone(Landscape l, float x, float foot, float wide, float high)
    {
        SKCanvas c = l.Canvas;
        using SKPath cone = Shapes.Svg(FormattableString.Invariant(
            $"M{x - wide / 2} {foot} Q{x - wide * 0.16f} {foot - high * 0.6f} {x - 62} {foot - high} Q{x - 30} {foot - high + 14} {x} {foot - high + 8} Q{x + 30} {foot - high + 16} {x + 58} {foot - high + 2} Q{x + wide * 0.17f} {foot - high * 0.6f} {x + wide / 2} {foot} Z"));
        SKColor rock = Ink.Rgb("6a2436");
        c.Draw(cone, Ink.Shade(Ink.Across(x - wide / 2, 0, x + wide / 2, 0, rock.Darker(0.2f), rock, rock.Lighter(0.12f), rock.Darker(0.5f))));
        // The clip does two jobs: DrawPaint would otherwise cover the whole canvas with texture,
        // and the lava streams start 6 above the crater and need trimming at the lip.
        c.Within(cone, () =>
        {
            using SKPaint texture = Ink.Shade(Noise.Tile(0.6f, 1.8f));
            texture.ColorFilter = Colors.Patches(Ink.Rgb("1a000c"), 0.8f, 0.42f);
            c.DrawPaint(texture);
            foreach ((float lean, float size) in (ReadOnlySpan<(float, float)>)[(-70, 15), (-16, 24), (52, 13), (110, 9)])
            {
                using SKPathBuilder stream = new();
                stream.MoveTo(x + lean * 0.35f, foot - high - 6);
                for (float t = 0; t <= 1; t += 0.05f)
                    stream.LineTo(x + lean * (0.35f + 1.5f * t * t) + 9 * MathF.Sin(t * 14 + lean), foot - high + t * high);
                using SKPath path = stream.Detach();
                // Three strokes along one path, from a blurred wide glow to a thin pale core, make
                // the stream look hot. The order must stay from wide to narrow.
                c.Draw(path, Ink.Line(Ink.Rgb("ff5a1c"), size * 1.5f).Soft(7));
                c.Draw(path, Ink.Line(Ink.Rgb("ff7a20"), size * 0.8f));
                c.Draw(path, Ink.Line(Ink.Rgb("ffe880"), size * 0.36f));
            }
        });
        l.Light(x, foot - high, 230, Ink.Rgb("ffc060"), 1);
        for (int i = 0; i < 60; i++)
        {
            // Sparks fly within about 46 degrees of straight up and 30 to 219 units out. They are
            // drawn outside the clip so they can leave the mountain.
            float angle = -90 + l.Random.Next(-46, 46), far = 30 + l.Random.Next(190);
            c.Disc(x + far * MathF.Cos(angle * MathF.PI / 180), foot - high + 8 + far * MathF.Sin(angle * MathF.PI / 180), 1.5f + 5 * l.Random.NextSingle(), Ink.Fill(Ink.Rgb(l.Random.Next(2) == 0 ? "ffe27a" : "ff8a2c")));
        }
    }

    static void Lava(Landscape l, float top, float bottom)
    {
        SKCanvas c = l.Canvas;
        // The gradient starts at top but the box 30 lower, so the first visible row is already
        // past the palest tone.
        c.Box(new SKRect(0, top + 30, l.Width, bottom), 0, Ink.Down(top, bottom, Ink.Rgb("ffb03c"), Ink.Rgb("ff6a1c"), Ink.Rgb("b01c1c")));
        // Dark patches go first as crust; the pale ones use Screen and can only brighten, so they
        // read as glowing cracks.
        l.Clouds(Ink.Rgb("5a0c1c"), top + 20, bottom + 60, 1.4f, 1.7f, 3.4f);
        l.Clouds(Ink.Rgb("ffe890"), top + 20, bottom + 60, 0.9f, 0.9f, 3.4f, SKBlendMode.Screen);
    }

    static void Rock(SKCanvas c, SKColor stone, SKColor light, Random random)
    {
        SKPoint[] top = [new(-46, -30), new(-26, -78), new(-4, -104), new(16, -70), new(40, -44), new(58, 20), new(-60, 20)];
        // Moves the five upper corners and leaves the last two at y 20, so the base stays level.
        // Offset changes the point inside the array, as an array element is a variable and not a
        // copy. This must run before the polygons are built, since the lit face shares corners
        // with the outline.
        for (int i = 0; i < 5; i++)
            top[i].Offset(random.Next(-7, 7), random.Next(-9, 9));
        using SKPath all = Treasures.Polygon(top), bright = Treasures.Polygon([top[0], top[1], top[2], new(-8, -30), new(-16, 20), top[6]]);
        c.Draw(all, Ink.Line(stone.Darker(0.6f), 3));
        c.Draw(all, Ink.Down(-104, 20, stone.Darker(0.15f), stone.Darker(0.5f)));
        c.Draw(bright, Ink.Down(-104, 20, stone.Lighter(0.28f), stone));
        using SKPath rim = Treasures.Polygon([top[0], top[1], top[2], top[3], top[4]]);
        // Clipped to its own shape, the stroke shows just its inner half, which gives a soft rim
        // of light that does not spill past the rock.
        c.Within(all, () => c.Draw(all, Ink.Line(light.Fade(0.65f), 4).Soft(2)));
    }

    static void Pyramid(SKCanvas c)
    {
        using SKPath light = Treasures.Polygon([new(-62, 4), new(8, -78), new(22, 4)]), dark = Treasures.Polygon([new(8, -78), new(62, 4), new(22, 4)]);
        c.Draw(light, Ink.Down(-78, 4, Ink.Rgb("ffe6a0"), Ink.Rgb("e0a050")));
        c.Draw(dark, Ink.Down(-78, 4, Ink.Rgb("c07a40"), Ink.Rgb("8a4a30")));
        using SKPath both = Treasures.Polygon([new(-62, 4), new(8, -78), new(62, 4)]);
        // The clip cuts the full-width stone courses to the outline, so their lengths need no
        // reckoning.
        c.Within(both, () =>
        {
            for (float y = -74; y < 4; y += 6.5f)
            {
                using SKPath course = Shapes.Svg(FormattableString.Invariant($"M-64 {y} L22 {y} L64 {y}"));
                c.Draw(course, Ink.Line(Ink.Rgb("6a3820", 0.35f), 0.9f));
            }
        });
    }

    static void Obelisk(SKCanvas c)
    {
        Shades gold = Shades.Of(Tone.Gold);
        using SKPath light = Treasures.Polygon([new(-10, 4), new(-7, -92), new(2, -92), new(4, 4)]), dark = Treasures.Polygon([new(4, 4), new(2, -92), new(7, -92), new(11, 4)]);
        c.Draw(light, Ink.Down(-92, 4, Ink.Rgb("ffdf9a"), Ink.Rgb("d08a48")));
        c.Draw(dark, Ink.Down(-92, 4, Ink.Rgb("a86438"), Ink.Rgb("6a3428")));
        using SKPath tip = Treasures.Polygon([new(-8, -91), new(0, -104), new(8, -91)]);
        c.Draw(tip, Ink.Down(-104, -91, gold.Shine, gold.Main));
        string[] marks = ["M-5 0 H1 M-2 -2 V3", "M-5 0 A3 3 0 0 1 1 0 Z", "M-5 2 L-2 -3 L1 2 Z", "M-5 0 Q-2 -4 1 0 Q-2 4 -5 0 M-2 0 V0.1", "M-5 -2 L1 -2 M-5 1 L1 1"];
        // Stepping by 3 through five marks gives 0, 3, 1, 4, 2 and then starts again, so all five
        // appear before one returns. A list whose length is a multiple of 3 would skip marks: six
        // would give just 0 and 3.
        for (int i = 0; i < 11; i++)
            using (SKPath mark = Shapes.Svg(marks[i * 3 % marks.Length]))
            {
                c.Save();
                c.Translate(-0.8f, -80 + i * 7.4f);
                c.Draw(mark, Ink.Line(Ink.Rgb("8a4a28"), 1));
                c.Restore();
            }
    }

    static void Pagoda(SKCanvas c)
    {
        Shades red = Shades.Of(Tone.Red), gold = Shades.Of(Tone.Gold);
        // Builds from the ground up, each storey 19 higher and 5.4 narrower in half-width. A
        // storey's wall is painted after the roof below and overlaps its top, which makes the
        // floors look stacked; the reverse order would let roofs cover the walls above.
        for (int i = 0; i < 5; i++)
        {
            float y = -i * 19, wide = 36 - i * 5.4f;
            c.Box(new SKRect(-wide * 0.66f, y - 16, wide * 0.66f, y + 2), 0, Ink.Shade(Ink.Across(-wide, 0, wide, 0, red.Dark, red.Main, red.Dark)));
            c.Box(new SKRect(-5, y - 12, 5, y), 0, Ink.Fill(gold.Light));
            using SKPath roof = Shapes.Svg(FormattableString.Invariant($"M{-wide - 7} {y - 17} Q{-wide * 0.7f} {y - 17} {-wide * 0.46f} {y - 25} L{wide * 0.46f} {y - 25} Q{wide * 0.7f} {y - 17} {wide + 7} {y - 17} Q{wide} {y - 12} {wide * 0.8f} {y - 13} L{-wide * 0.8f} {y - 13} Q{-wide} {y - 12} {-wide - 7} {y - 17} Z"));
            c.Draw(roof, Ink.Down(y - 25, y - 12, Ink.Rgb("3c7a6c"), Ink.Rgb("103a40")));
            c.Draw(roof, Ink.Line(gold.Main, 0.9f));
        }
        // Starts at -96, inside the top roof that reaches -101, so the spire has no gap beneath
        // it.
        c.Box(new SKRect(-1, -112, 1, -96), 1, Ink.Fill(gold.Main));
    }

    static void Pillar(SKCanvas c, Shades s)
    {
        Shades gold = Shades.Of(Tone.Gold);
        c.Box(new SKRect(-6.5f, -100, 6.5f, 2), 0, Ink.Shade(Ink.Across(-6.5f, 0, 6.5f, 0, s.Edge, s.Main, s.Light, s.Main, s.Edge)));
        foreach (float y in (ReadOnlySpan<float>)[-96, -60, -24, -4])
            c.Box(new SKRect(-7.2f, y, 7.2f, y + 3.4f), 0.5f, Ink.Shade(Ink.Across(-7, 0, 7, 0, gold.Dark, gold.Light, gold.Shine, gold.Main, gold.Dark)));
        c.Save();
        c.Translate(-7, -52);
        c.Scale(0.14f);
        using SKPaint golden = new() { ColorFilter = Colors.Duotone(gold.Dark, gold.Shine) };
        // The dragon is drawn into a layer of its own, and the colour filter acts when that layer
        // is merged, so the whole picture turns gold while the pillar keeps its red.
        c.SaveLayer(golden);
        Things.Picture(c, "dragon", new SKRect(-10, 0, 110, 160));
        // Two Restores are needed: this one closes the layer and the next undoes the shift and
        // scale.
        c.Restore();
        c.Restore();
    }

    static void StepTemple(SKCanvas c)
    {
        Shades stone = new(Ink.Rgb("fff6d0"), Ink.Rgb("cfc08a"), Ink.Rgb("98905e"), Ink.Rgb("5c6440"), Ink.Rgb("2c3c28"));
        // Steps are 14 apart but 15 high, so each overlaps its neighbour by 1 and no seam shows.
        // The half-width shrinks from 62 to 22.
        for (int i = 0; i < 5; i++)
            c.Box(new SKRect(-62 + i * 10, -i * 14 - 12, 62 - i * 10, -i * 14 + 3), 1, Ink.Down(-i * 14 - 12, -i * 14 + 3, stone.Light, stone.Main, stone.Dark));
        c.Box(new SKRect(-16, -92, 16, -66), 1, Ink.Down(-92, -66, stone.Light, stone.Dark));
        c.Box(new SKRect(-20, -97, 20, -90), 1, Ink.Down(-97, -90, stone.Shine, stone.Main));
        c.Box(new SKRect(-5, -84, 5, -66), 0, Ink.Fill(stone.Edge));
        using SKPath stairs = Treasures.Polygon([new(-7, -66), new(7, -66), new(13, 4), new(-13, 4)]);
        c.Draw(stairs, Ink.Down(-66, 4, stone.Shine, stone.Main));
        c.Within(stairs, () =>
        {
            for (float y = -64; y < 4; y += 3)
                c.Box(new SKRect(-14, y, 14, y + 1.1f), 0, Ink.Fill(stone.Dark.Fade(0.7f)));
        });
    }

    static void Tower(SKCanvas c)
    {
        Shades stone = new(Ink.Rgb("f0e8ff"), Ink.Rgb("a89cc8"), Ink.Rgb("736a98"), Ink.Rgb("413c66"), Ink.Rgb("1a1838"));
        c.Box(new SKRect(-9, -88, 9, 4), 0, Ink.Shade(Ink.Across(-9, 0, 9, 0, stone.Dark, stone.Light, stone.Main, stone.Edge)));
        // Odd rows shift by 2.2, about half the brick spacing, and hold three bricks instead of
        // four. A fourth would end at 10.7, past the wall's edge at 9, while an even row ends at
        // 8.5.
        for (int row = 0; row < 19; row++)
            for (int i = 0; i < 4 - row % 2; i++)
                c.Box(SKRect.Create(i * 4.5f - 8.6f + row % 2 * 2.2f, -84 + row * 4.6f, 3.6f, 3.4f), 0.5f, Ink.Line(stone.Edge.Fade(0.3f), 0.4f));
        c.Box(new SKRect(-11.5f, -94, 11.5f, -85), 0.5f, Ink.Shade(Ink.Across(-11, 0, 11, 0, stone.Main, stone.Shine, stone.Main, stone.Dark)));
        foreach (float x in (ReadOnlySpan<float>)[-11.5f, -5.6f, 0.4f, 6.4f])
            c.Box(new SKRect(x, -98, x + 4.6f, -93), 0.4f, Ink.Shade(Ink.Across(x, 0, x + 4, 0, stone.Light, stone.Main)));
        c.Box(new SKRect(-2.2f, -72, 2.2f, -62), 2.2f, Ink.Down(-72, -62, Ink.Rgb("fff0a0"), Ink.Rgb("ff9a3c")));
        Shades red = Shades.Of(Tone.Red);
        using SKPath banner = Shapes.Svg("M-5 -54 H5 V-26 L0 -31 L-5 -26 Z");
        c.Draw(banner, Ink.Down(-54, -26, red.Light, red.Main, red.Dark));
        using SKPath star = Shapes.Star(0, -43, 3.4f);
        c.Draw(star, Ink.Fill(Shades.Of(Tone.Gold).Light));
    }

    /// <summary>
    /// Painting order makes the ring pass around the ball: its back half first, then the ball, then
    /// its front half.
    /// </summary>
    static void Planet(Landscape l, float x, float y, float radius, Tone tone, bool ring)
    {
        Shades s = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        SKCanvas c = l.Canvas;
        l.Light(x, y, radius * 1.5f, s.Main, 0.5f);
        if (ring)
            Ring(true);
        using SKPath ball = Shapes.Round(x, y, radius);
        c.Draw(ball, Ink.Fill(s.Main));
        // The clip holds in both the DrawPaint, which would otherwise fill the canvas, and the
        // shading disc.
        c.Within(ball, () =>
        {
            c.Save();
            c.RotateDegrees(-18, x, y);
            // The first scale is over six times the second, which stretches the noise into bands.
            // Passing x and y ties the pattern to the planet's place.
            using (SKPaint bands = Ink.Shade(Noise.Tile(radius / 30, radius / 190, x, y)))
            {
                bands.ColorFilter = Colors.Patches(s.Dark, 1.6f);
                c.DrawPaint(bands);
            }
            // Ends the tilt before the shading, so the light still falls from the upper left and
            // does not turn with the bands.
            c.Restore();
            // The light's centre is set off to the upper left, so the far rim lies about 1.60
            // radii from it, just past the gradient's 1.55. Clamp holds the darkest tone there.
            c.Disc(x, y, radius, Ink.Shade(SKShader.CreateRadialGradient(new(x - radius * 0.4f, y - radius * 0.45f), radius * 1.55f,
                [s.Shine.Fade(0.75f), s.Light.Fade(0.2f), s.Edge.Fade(0.45f), s.Edge.Fade(0.96f)], [0, 0.35f, 0.68f, 1], SKShaderTileMode.Clamp)));
        });
        if (ring)
            Ring(false);

        void Ring(bool behind)
        {
            c.Save();
            c.RotateDegrees(-18, x, y);
            // The clip follows the turn, so it splits the ring along its own long axis. Both
            // halves meet at y, and three radii to each side leave room for the widest band at
            // 1.95.
            c.ClipRect(behind ? new SKRect(x - radius * 3, y - radius, x + radius * 3, y) : new SKRect(x - radius * 3, y, x + radius * 3, y + radius));
            foreach ((float size, float width, SKColor color) in (ReadOnlySpan<(float, float, SKColor)>)[(1.7f, 0.17f, gold.Main.Fade(0.75f)), (1.48f, 0.08f, gold.Shine.Fade(0.8f)), (1.95f, 0.04f, gold.Light.Fade(0.6f))])
                c.Oval(x, y, radius * size, radius * size * 0.26f, Ink.Line(color, radius * width));
            c.Restore();
        }
    }

    static void Leaf(Landscape l, float x, float y, float length, float angle)
    {
        SKCanvas c = l.Canvas;
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(angle);
        // The shape is 100 units long, so this makes length the real size. Strokes scale with it.
        c.Scale(length / 100);
        Shades s = new(Ink.Rgb("e0ff90"), Ink.Rgb("8ad83c"), Ink.Rgb("3c9a34"), Ink.Rgb("145a30"), Ink.Rgb("063420"));
        using SKPath leaf = Shapes.Svg("M0 0 Q22 -26 58 -20 Q84 -14 100 0 Q84 14 58 20 Q22 26 0 0 Z"), vein = Shapes.Svg("M0 0 Q50 -3 98 0 M18 -1 L34 -15 M36 -2 L54 -17 M56 -2 L74 -14 M18 1 L34 15 M36 1 L54 17 M56 1 L74 14");
        c.Draw(leaf, Ink.Line(s.Edge, 3));
        c.Draw(leaf, Ink.Shade(Ink.Across(0, -20, 30, 24, s.Light, s.Main, s.Dark)));
        c.Draw(vein, Ink.Line(s.Light.Fade(0.6f), 1));
        c.Restore();
    }

    /// <summary>
    /// Only the roofline depends on foot; the walls reach down to a fixed 575. A larger depth pulls
    /// the wall colour towards l.Haze, lowers the tallest houses and dims windows and neon.
    /// </summary>
    static void City(Landscape l, float foot, float depth, int count)
    {
        SKColor wall = Ink.Mix(Ink.Rgb("1c0e4a"), l.Haze, depth * 0.7f);
        Tone[] neon = [Tone.Pink, Tone.Teal, Tone.Gold, Tone.Blue, Tone.Purple];
        for (int i = 0; i < count; i++)
        {
            // Houses start one slot apart but are 1 to 1.6 slots wide, so they overlap and the row
            // has no real gaps.
            float wide = l.Width / count * (1 + 0.6f * l.Random.NextSingle()), x = l.Width * i / count, high = 70 + 200 * l.Random.NextSingle() * (1.2f - depth * 0.5f);
            SKRect house = new(x, foot - high, x + wide, 575);
            l.Canvas.Box(house, 2, Ink.Down(house.Top, house.Bottom, wall.Lighter(0.12f), wall));
            Shades light = Shades.Of(neon[l.Random.Next(neon.Length)]);
            for (float y = house.Top + 8; y < 560; y += 11)
                for (float window = x + 5; window < x + wide - 6; window += 9)
                    if (l.Random.Next(5) < 2)
                        l.Canvas.Box(SKRect.Create(window, y, 4.6f, 5.6f), 0.5f, Ink.Fill((l.Random.Next(3) == 0 ? light.Light : Ink.Rgb("ffe6a0")).Fade(0.9f - depth * 0.5f)));
            l.Canvas.Box(SKRect.Create(x, house.Top - 2, wide, 3), 1, Ink.Fill(light.Light.Fade(1 - depth * 0.5f)));
            l.Canvas.Box(SKRect.Create(x, house.Top - 3, wide, 5), 1, Ink.Fill(light.Main.Fade(0.8f - depth * 0.5f)).Soft(5));
        }
    }

    /// <summary>A tall sign with rows of bulbs.</summary>
    static void Marquee(Landscape l, float x)
    {
        SKCanvas c = l.Canvas;
        Shades red = Shades.Of(Tone.Red), gold = Shades.Of(Tone.Gold);
        SKRect sign = new(x - 62, 96, x + 62, 640);
        c.Box(sign.Grown(8), 30, Ink.Fill(Ink.Rgb("ff5a9a", 0.7f)).Soft(20));
        c.Box(sign, 26, Ink.Down(sign.Top, sign.Bottom, gold.Shine, gold.Main, gold.Dark, gold.Main));
        c.Box(sign.Grown(-14), 16, Ink.Down(sign.Top, sign.Bottom, red.Main, red.Dark, red.Edge));
        string[] shapes = ["heart-suit", "diamond-suit", "club-suit", "spade-suit"];
        for (int i = 0; i < 4; i++)
        {
            SKRect place = new(x - 36, 142 + i * 118, x + 36, 214 + i * 118);
            // The lambda reads i when it runs, so it relies on Draw calling it before the loop
            // moves on.
            new Relief { Edge = 3, EdgeColor = gold.Light, Shadow = 3 }.Draw(c, k => Things.Picture(k, shapes[i], place), place);
        }
        using SKPath rim = Shapes.Rounded(sign.Grown(-7), 20);
        using SKPathMeasure measure = new(rim, true);
        // Walks the closed rim in steps of 21. The length is seldom an exact multiple, so the gap
        // between the last bulb and the first can be shorter.
        for (float at = 0; at < measure.Length; at += 21)
        {
            SKPoint place = measure.GetPosition(at);
            c.Disc(place.X, place.Y, 8, Ink.Round(place.X, place.Y, 8, Ink.Rgb("fff6c0", 0.9f), Ink.Rgb("ffd060", 0)));
            c.Disc(place.X, place.Y, 3.6f, Ink.Fill(Ink.Rgb("fffbe6")));
        }
    }

    static void Aurora(Landscape l, SKColor color, float x)
    {
        using SKPathBuilder curtain = new();
        // A chance offset into the noise gives each curtain its own wave.
        int own = l.Random.Next(1000);
        for (float t = 0; t <= 1; t += 0.02f)
        {
            SKPoint point = new(x - 420 + t * 840, 170 + 70 * Noise.Line(t * 3, own, 2) - t * 50);
            // Comparing a float with 0 is exact here, as t starts from that very value. The first
            // point has to open the path.
            if (t == 0)
                curtain.MoveTo(point);
            else
                curtain.LineTo(point);
        }
        using SKPath path = curtain.Detach();
        l.Canvas.Draw(path, Ink.Line(color.Fade(0.35f), 120).Soft(34).With(SKBlendMode.Screen));
        l.Canvas.Draw(path, Ink.Line(color.Lighter(0.3f).Fade(0.6f), 20).Soft(14).With(SKBlendMode.Screen));
    }

    static void Furrows(Landscape l, float top)
    {
        for (int i = -12; i <= 12; i++)
        {
            // Rows are 46 apart at the top and 170 at y 720, and widen from 20 to 84, so they seem
            // to run to the horizon. The ground painted earlier shows between them.
            float far = l.Width / 2 + i * 46, near = l.Width / 2 + i * 170;
            using SKPath row = Treasures.Polygon([new(far - 10, top), new(far + 10, top), new(near + 42, 720), new(near - 42, 720)]);
            l.Canvas.Draw(row, Ink.Down(top, 720, Ink.Rgb("f0d060"), Ink.Rgb("c8942c")));
        }
        // Comes last to blur the hard upper ends of the stripes.
        l.Mist(top - 40, top + 60, 0.4f);
    }

    static void Petals(Landscape l, int count, SKColor color)
    {
        using SKPath petal = Shapes.Svg("M0 -5 Q5 -3 4 3 L0 5 L-4 3 Q-5 -3 0 -5 Z");
        for (int i = 0; i < count; i++)
        {
            l.Canvas.Save();
            l.Canvas.Translate(l.Random.NextSingle() * l.Width, l.Random.NextSingle() * 700);
            l.Canvas.RotateDegrees(l.Random.Next(360));
            // Scaling after the turn stretches the petal along its own axes, so it changes shape
            // without being skewed. One path serves all petals, which is why each needs its own
            // Save and Restore.
            l.Canvas.Scale(0.7f + 1.4f * l.Random.NextSingle(), 0.7f + 0.7f * l.Random.NextSingle());
            l.Canvas.Draw(petal, Ink.Fill(color.Fade(0.6f + 0.4f * l.Random.NextSingle())));
            l.Canvas.Restore();
        }
    }
}
