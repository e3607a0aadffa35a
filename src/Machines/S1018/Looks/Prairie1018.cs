/*
 * Paints the scenery and the ground behind the reels. Paint works from back to front, from the sky
 * over clouds and rocks to the tents and the last ridge, so the order of its calls is the depth of
 * the scene. One check of the hour picks between two sets of colours, which are passed on to the
 * methods that draw clouds and rocks. PaintBlanket stands apart and paints only the ground of the
 * reels. Looks1018 hands both methods to its theme.
 */
namespace Pelmora.Content.S1018;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>A camp between red rocks: a thunderstorm at sunset, and the night of the spirits in free spins.</summary>
static class Prairie1018
{
    public static void Paint(Landscape l)
    {
        // Any hour but Night gives the sunset.
        bool isNight = l.OtherHour == TimeOfDay.Night;
        string[] sky = isNight ? ["0c0648", "2a1ca0", "2468d8", "2ad0d0", "b0ffe0"] : ["3a1290", "9a28a8", "f0486a", "ff8c3c", "ffe08a"];
        SKColor cloud = Ink.Rgb(isNight ? "3a20a0" : "5a1c94"), light = Ink.Rgb(isNight ? "4affe0" : "ffb050"), rock = Ink.Rgb(isNight ? "5a3ab8" : "e0502c");
        // Set early, since the rocks and the first ridge are painted after it and the rocks are
        // mixed with it.
        l.Haze = Ink.Rgb(isNight ? "3a78d0" : "ff8a60");
        l.Canvas.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, 540, [.. sky.Select(color => Ink.Rgb(color))]));
        if (isNight)
        {
            l.Specks(150, SKColors.White, 0.6f, 2.6f, 0, 380);
            foreach ((string color, float x) in (ReadOnlySpan<(string, float)>)[("4affc0", 0.1f), ("ff6ae0", 0.5f), ("4affc0", 0.9f)])
                Places.Aurora(l, Ink.Rgb(color), l.Width * x);
        }
        l.Light(l.Right - 30, 430, 290, light, 0.8f);
        l.Light(l.Left, 460, 260, light, 0.7f);
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(l.Right + 10, 150, 1.15f), (l.Left - 30, 190, 1), (l.Width * 0.3f, 92, 1.2f), (l.Width * 0.7f, 84, 1.2f)])
            DrawThunderhead(l, x, y, size, cloud, light);
        // Far rocks come first and take a 0.45 share of haze; near ones take 0.1 and are painted
        // over them. The width follows l.Share, the top does not.
        foreach ((float x, float wide, float top, float depth) in
            (ReadOnlySpan<(float, float, float, float)>)[(l.Left + 70, 120, 330, 0.45f), (l.Right - 90, 110, 320, 0.45f), (l.Left - 60, 84, 236, 0.1f), (l.Right + 66, 92, 200, 0.1f)])
            DrawButte(l, x, wide * l.Share, top, Ink.Mix(rock, l.Haze, depth), light);
        l.Ridge(500, 26, Ink.Mix(rock, light, 0.35f), 0.15f, 0.1f, 300, light.Lighter(0.5f), 0.6f);
        // Small tents come first, so that the large ones stand in front of them.
        foreach ((float x, float y, float size, Tone tone) in
            (ReadOnlySpan<(float, float, float, Tone)>)[(l.Left + 62, 530, 120, Tone.Gold), (l.Right - 62, 528, 130, Tone.Teal), (l.Left - 22, 592, 220, Tone.Teal), (l.Right + 16, 568, 236, Tone.Coral)])
            l.Stand(x, y, size, 0, c => DrawTent(c, Shades.Of(tone)));
        l.Ridge(594, 14, Ink.Mix(rock, light, 0.5f), 0, 0, 420, light.Lighter(0.5f), 0.6f);
        l.Vignette(Ink.Rgb("24064a"), 0.42f);
    }

    /// <summary>A heap of cloud with the light of the horizon on its belly.</summary>
    static void DrawThunderhead(Landscape l, float x, float y, float size, SKColor cloud, SKColor light)
    {
        size *= l.Share;
        l.Canvas.Save();
        l.Canvas.Translate(x, y);
        l.Canvas.Scale(size);
        // Three heaps lie on top of each other, each higher and smaller than the last. What the
        // second leaves free at the bottom of the first is the lit belly. The y axis grows
        // downwards, so -7 lifts.
        Heap(0, 1, Ink.Mix(cloud, light, 0.9f), Ink.Mix(cloud, light, 0.9f));
        Heap(-7, 0.98f, cloud.Lighter(0.3f), cloud);
        Heap(-18, 0.8f, cloud.Lighter(0.5f), cloud.Lighter(0.08f));
        l.Canvas.Restore();

        // The share shrinks the radii but not the distances between puffs: 46 becomes 36.8 at a
        // share of 0.8. The winding fill joins overlapping circles instead of cutting holes.
        void Heap(float up, float share, SKColor top, SKColor foot)
        {
            using SKPathBuilder puffs = new() { FillType = SKPathFillType.Winding };
            foreach ((float across, float down, float radius) in
                (ReadOnlySpan<(float, float, float)>)[(-112, 2, 24), (-76, -16, 36), (-30, -46, 46), (26, -36, 42), (72, -14, 38), (112, 2, 26), (-34, 0, 34), (32, 2, 36)])
                puffs.AddCircle(across, down + up, radius * share);
            using SKPath heap = puffs.Detach();
            l.Canvas.Draw(heap, Ink.Down(-96, 36, top, foot));
        }
    }

    /// <summary>A tower of rock in layers, one side of it in the sun.</summary>
    static void DrawButte(Landscape l, float x, float half, float top, SKColor rock, SKColor light)
    {
        const float Foot = 540;
        using SKPath shape = Shapes.Traced($"M{x - half} {Foot} L{x - half * 0.72f} {top + 150} L{x - half * 0.6f} {top + 140} L{x - half * 0.56f} {top + 14} L{x - half * 0.4f} {top} L{x + half * 0.1f} {top + 6} L{x + half * 0.2f} {top + 22} L{x + half * 0.5f} {top + 26} L{x + half * 0.56f} {top + 146} L{x + half * 0.76f} {top + 164} L{x + half} {Foot} Z");
        using SKPath shade = Shapes.Traced($"M{x + half * 0.1f} {top} L{x + half * 0.02f} {top + 70} L{x + half * 0.14f} {top + 120} L{x + half * 0.04f} {top + 170} L{x + half * 0.3f} {Foot} H{x + half} V{top} Z");
        l.Canvas.Draw(shape, Ink.Around(rock.Darker(0.6f), 3));
        l.Canvas.Draw(shape, Ink.Down(top, Foot, Ink.Mix(rock, light, 0.55f), Ink.Mix(rock, light, 0.2f), rock));
        // Layers and shade reach beyond the rock's outline, so they need this clip.
        l.Canvas.Within(shape, () =>
        {
            // Layers lie 48 to 71 apart, the first 34 below the top. Each takes two numbers from
            // l.Random, so moving the top can alter what later drawing gets from it.
            for (float y = top + 34; y < Foot; y += 48 + l.Random.Next(24))
            {
                float dip = l.Random.Next(-8, 9);
                using SKPath layer = Shapes.Traced($"M{x - half} {y} Q{x} {y + dip} {x + half} {y} V{y + 14} Q{x} {y + 18 + dip} {x - half} {y + 11} Z");
                l.Canvas.Draw(layer, Ink.Fill(rock.Darker(0.3f).Fade(0.55f)));
            }
            // Comes last, so that it darkens the layers too.
            l.Canvas.Draw(shade, Ink.Fill(rock.Darker(0.55f).Fade(0.5f)));
        });
    }

    /// <summary>A painted tent, lit from within, on a field where 0, 0 is the ground and 100 its height.</summary>
    static void DrawTent(SKCanvas c, Shades paint)
    {
        Shades hide = Shades.Of(Ink.Rgb("f0c890")), wood = Shades.Of(Ink.Rgb("8a4a24"));
        // Foot and tip lie on opposite sides of the middle, so the poles cross. They are drawn
        // before the cloth, whose top at -94 hides their feet at -84. A wide dark line under a
        // narrow light one gives each pole a rim.
        foreach ((float foot, float tip) in (ReadOnlySpan<(float, float)>)[(6, -17), (3, -7), (-3, 8), (-6, 18)])
        {
            using SKPath pole = Shapes.Traced($"M{foot} -84 L{tip} -116");
            c.Draw(pole, Ink.Line(wood.Edge, 4.6f));
            c.Draw(pole, Ink.Line(wood.Light, 2.2f));
        }
        using SKPath cloth = Shapes.Svg("M-7 -94 H7 Q22 -46 46 2 Q0 12 -46 2 Q-22 -46 -7 -94 Z"), door = Shapes.Svg("M0 -50 L15 6 Q0 9 -15 6 Z");
        c.Draw(cloth, Ink.Around(wood.Edge, 4));
        c.Draw(cloth, Ink.Shade(Ink.Across(-46, 0, 46, 0, hide.Light, hide.Shine, hide.Light, hide.Main, hide.Dark)));
        // Keeps the bands and zigzags, which are wider than the tent, inside the cloth.
        c.Within(cloth, () =>
        {
            c.Box(new SKRect(-50, -100, 50, -70), 0, Ink.Down(-100, -70, paint.Main, paint.Dark));
            c.Box(new SKRect(-50, -17, 50, 12), 0, Ink.Down(-17, 12, paint.Main, paint.Dark));
            DrawZigzag(c, -68, 6, Shades.Of(Tone.Red).Main);
            DrawZigzag(c, -24, 9, Shades.Of(Tone.Red).Main);
            DrawZigzag(c, -8, 9, hide.Shine);
            foreach (float x in (ReadOnlySpan<float>)[-22, 22])
                c.Disc(x, -38, 5, Ink.Fill(paint.Main));
        });
        c.Draw(door, Ink.Around(wood.Edge, 3));
        c.Draw(door, Ink.Down(-50, 8, Ink.Rgb("ff8a1c"), Ink.Rgb("ffd040"), Ink.Rgb("fff6b0")));
    }

    /// <summary>
    /// Sixteen strokes, each one step wide, run from -8 to 8 steps: a step of 9 spans -72 to 72.
    /// The teeth rise from y and fall back to it. Numbers are rounded when written into the path,
    /// so only a whole step keeps the line centred and its size exact.
    /// </summary>
    static void DrawZigzag(SKCanvas c, float y, float step, SKColor color)
    {
        string teeth = string.Concat(Enumerable.Range(0, 16).Select(i => $" l{step:0} {(i % 2 == 0 ? -step : step):0}"));
        using SKPath line = Shapes.Svg($"M{-8 * step:0} {y:0}{teeth}");
        c.Draw(line, Ink.Line(color, 3));
    }

    /// <summary>A woven blanket: deep blue behind the symbols, with bright borders at both ends.</summary>
    public static void PaintBlanket(SKCanvas c, SKRect reel)
    {
        const int Bands = 6;
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("3a1c9c"), Ink.Rgb("3434c8"), Ink.Rgb("2a5ae0"), Ink.Rgb("3434c8"), Ink.Rgb("3a1c9c")));
        float step = reel.Width / 4, row = reel.Height / Bands;
        // Six bands have seven lines between and around them, hence the <=. The first and last
        // rows are centred on the reel's edges.
        for (int band = 0; band <= Bands; band++)
            for (int i = 0; i < 4; i++)
                DrawDiamond(c, reel.Left + step * (i + 0.5f), reel.Top + row * band, step * 0.5f, Ink.Rgb("8ab0ff", 0.16f));
        // side points inwards: down from the top edge, up from the bottom one. Centres are half a
        // step apart, so a width of 400 gives 25, 75 and so on to 375; with a half size of 40,
        // neighbours overlap.
        foreach ((float edge, int side) in (ReadOnlySpan<(float, int)>)[(reel.Top, 1), (reel.Bottom, -1)])
            for (int i = 0; i < 8; i++)
                DrawDiamond(c, reel.Left + step * (i + 0.5f) / 2, edge + side * 2, step * 0.4f, Ink.Rgb(i % 2 == 0 ? "ff8a3a" : "4affd8", 0.75f));
    }

    static void DrawDiamond(SKCanvas c, float x, float y, float half, SKColor color)
    {
        using SKPath diamond = Shapes.Star(x, y, half, 2, 1);
        c.Draw(diamond, Ink.Fill(color));
    }
}
