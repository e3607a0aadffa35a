/*
 * Builds five cabinets of natural stuff, one of which Draw chooses by the theme's shape, along
 * with the wood grain and rope that some of them share. Irregular parts take their numbers from a
 * Random with a fixed seed, so the same theme and size give the same picture again. Where one
 * Random serves a whole cabinet, a call added early on changes what comes after it. BothSides runs
 * its delegate twice, so such a Random goes on into the mirrored half and the two sides differ.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Cabinets of wood, cloth, rock and shell.</summary>
partial class CabinetPainter
{
    /// <summary>
    /// Serves paper, sail and rope, and keeps its colours whatever the theme, unlike metal, main
    /// and accent.
    /// </summary>
    static readonly Shades canvas = new(SKColors.White, Ink.Rgb("fff6dc"), Ink.Rgb("f0dcac"), Ink.Rgb("c8a468"), Ink.Rgb("5a3818"));

    void Scroll()
    {
        float x = edge + 42;
        Beam(x, -30, foot, main, () =>
        {
            foreach (float y in (ReadOnlySpan<float>)[-18, height + 18])
                for (float at = -x; at < x; at += 22)
                    Stroke($"M{at} {y} l7 -6 l7 6 l-7 6 Z", gold.Light, 2);
        });
        Moulding(gold, 6);
        BothSides(() =>
        {
            Column(x, 11, -84, foot + 20, metal);
            Column(x, 32, -42, foot + 4, canvas, () => Stroke($"M{x - 18} -42 V{foot + 4}", canvas.Dark, 2));
            Column(x, 37, -54, -38, metal);
            Column(x, 37, foot - 8, foot + 8, metal);
            Ball(x, -88, 17, metal);
            Column(x, 34, height / 2 - 9, height / 2 + 9, main);
            // The tassel hangs from the band around the roll and swings out to edge + 100, within
            // Beside.
            Solid($"M{x + 34} {height / 2} q14 30 14 60 l10 46 h-28 l10 -46 q0 -30 -8 -50 Z", accent);
            // The ribbon's notched tails; their inner ends, from 0.5 to 0.72 of the edge, vanish
            // under the front piece drawn last.
            Solid($"M{edge * 0.5f} -98 H{edge * 0.92f} l-26 28 l26 28 H{edge * 0.5f} Z", main);
        });
        Solid($"M{-edge * 0.72f} -108 Q0 -132 {edge * 0.72f} -108 V-40 Q0 -56 {-edge * 0.72f} -40 Z", main);
    }

    void Boulders()
    {
        Random random = new(theme.Seed + 4);
        Moulding(metal, 20);
        BothSides(() =>
        {
            // Goes from the bottom up, so upper rocks lie on lower ones; the pile also leans out
            // by up to 14 at its foot.
            for (float y = height; y > -30; y -= 62)
                Rock(edge + 36 + random.Next(10) + y / height * 14, y, 44 + random.Next(10));
            for (float x = edge - 30; x > 0; x -= 74)
            {
                Rock(x, height + 32, 32 + random.Next(6));
                // The heap climbs toward the middle: with an edge of 400, a rock at x = 200 sits
                // at -50 - 0.5 * 44 = -72.
                Rock(x - 20, -50 - (1 - x / edge) * 44, 40);
                Rock(x, -30, 38 + random.Next(8));
            }
        });
        // The loops stop before the middle, so one rock above and one below close the gap.
        Rock(0, -36, 42);
        Rock(0, height + 32, 36);
        // These come last because they share the Random: the rocks around the window stay the same
        // with or without a stand.
        if (Stands)
            BothSides(() =>
            {
                for (int row = 0; row < 2; row++)
                    for (float x = edge + 30 + row * 20; x > -20; x -= 70)
                        Rock(x, height + 82 + row * 50, 40 + random.Next(6));
            });

        void Rock(float x, float y, float radius)
        {
            const int Corners = 7;
            // Kept as an array, since the corners are read several times and a lazy query would
            // roll new ones at each reading.
            SKPoint[] rim = [.. Enumerable.Range(0, Corners).Select(i =>
            {
                // A corner strays by less than half its share of the circle, so corners keep their
                // order and the outline can't cross itself: corner 1 lies between about 51 and 77
                // degrees.
                float angle = (i + 0.5f * random.NextSingle()) * MathF.Tau / Corners;
                return new SKPoint(x + radius * 1.15f * MathF.Cos(angle), y + radius * MathF.Sin(angle));
            })];
            using SKPath outline = Treasures.Polygon(rim), shaded = Treasures.Polygon([rim[0], rim[1], rim[2], new(x - radius * 0.2f, y + radius * 0.2f)]);
            Solid(Shapes.Softened(outline, 8), metal, false, () =>
            {
                // The first three corners lie at the lower right, as y grows downward, so the
                // shade falls there.
                c.Draw(shaded, Ink.Fill(metal.Edge.Fade(0.35f)));
                // About one rock in three gets a crack, from its upper rim to its lower one.
                if (random.Next(3) == 0)
                    Stroke($"M{rim[5].X} {rim[5].Y} L{x + 8} {y - 10} l-14 12 l10 10 L{rim[2].X} {rim[2].Y}", accent.Main, 3);
            });
        }
    }

    void Rigging()
    {
        float x = edge + 28;
        // Only a ship has rope ladders.
        if (theme.Scenery != Scenery.West)
            BothSides(() =>
            {
                for (int rope = 0; rope < 3; rope++)
                    Stroke($"M{x} -70 L{x + 30 + rope * 24} {foot}", canvas.Dark, 3.4f);
                // Rungs end on the outermost rope, which is 78 out at the foot: halfway between
                // -70 and the foot, a rung is 39 long.
                for (float y = 20; y < foot; y += 34)
                    Stroke($"M{x} {y} H{x + 78 * (y + 70) / (foot + 70)}", canvas.Main, 2.6f);
            });
        Beam(edge + 60, height + 2, foot + 10, metal, () => Grain(-edge - 60, edge + 60, height + 2, foot + 10));
        Beam(edge + 50, -26, -2, metal, () => Grain(-edge - 50, edge + 50, -26, -2));
        BothSides(() =>
        {
            Column(x - 6, 20, -124, foot, metal);
            foreach (float y in (ReadOnlySpan<float>)[-24, height * 0.45f, height - 26])
                Lashing(x - 6, 23, y);
        });
        float half = edge - 14;
        Solid($"M{-half} -112 H{half} Q{half + 22} -70 {half - 8} -22 Q{half * 0.5f} -44 0 -30 Q{-half * 0.5f} -44 {8 - half} -22 Q{-half - 22} -70 {-half} -112 Z", canvas, false, () =>
        {
            for (float at = -half + 30; at < half; at += half / 3.2f)
                Stroke($"M{at} -116 Q{at * 1.08f} -70 {at} -20", main.Main.Fade(0.85f), half / 8);
        });
        // Covers the sail's upper edge at -112, so the cloth seems to hang from it.
        Beam(edge + 76, -122, -108, metal);
    }

    void Posts()
    {
        float x = edge + 27;
        BothSides(() => Column(x, 27, -74, foot + 16, metal, () =>
        {
            // The remainder keeps its sign, so the lines bend outward by uneven amounts: -4, -6,
            // 0, 6 and 4.
            for (int line = -2; line <= 2; line++)
                Stroke($"M{x + line * 10} -74 q{6 * line % 8} {height / 2} 0 {foot + 90}", metal.Edge.Fade(0.3f), 2);
        }));
        foreach (float y in (ReadOnlySpan<float>)[-36, height])
        {
            Beam(edge + 88, y, y + 36, metal, () => Grain(-edge - 88, edge + 88, y, y + 36));
            // Three turns take 27, so from y + 4 they fit within the beam's 36.
            BothSides(() => Lashing(x, 29, y + 4));
        }
        for (int plank = 0; plank < 3; plank++)
        {
            // Planks are 29 high and follow each other without a gap, the middle one 26 longer at
            // each end. Below an edge of about 347, the minimum of 250 holds.
            float top = -120 + plank * 29, half = Math.Max(250, edge * 0.72f) + plank % 2 * 26;
            Solid($"M{-half} {top} H{half} l-12 10 l16 8 l-8 11 H{-half + 8} l-14 -12 l14 -8 Z", main, false, () => Grain(-half, half, top, top + 29));
        }
    }

    void Shell()
    {
        const int Ribs = 7;
        Random random = new(theme.Seed + 9);
        Tone[] corals = [Tone.Pink, Tone.Gold, Tone.Purple, Tone.Teal];
        BothSides(() =>
        {
            for (int rib = Ribs - 1; rib >= 0; rib--)
            {
                // Ribs are 1.2 times as wide as their spacing, so neighbours overlap, and the
                // middle ones, drawn last, lie on top. With an edge of 400, the outermost has its
                // x at 390 and its y at about -54.
                float turn = (rib + 0.5f) / Ribs, x = (edge + 20) * turn, y = -118 + 74 * turn * turn, half = (edge + 20) / Ribs * 0.6f;
                Solid($"M{x * 0.3f - 12} 10 L{x - half} {y + 18} Q{x + half * turn} {y - 34} {x + half} {y + 22 + 20 * turn} L{x * 0.3f + 12} 10 Z", metal);
            }
            for (int i = 0; i < corals.Length; i++)
            {
                c.Save();
                c.Translate(edge + 14, height * (0.25f + i * 0.26f));
                c.RotateDegrees(30);
                c.Scale(0.9f + i * 0.05f);
                Flora.Branches(c, Shades.Of(corals[i]), random);
                c.Restore();
            }
        });
        // Comes after the ribs and corals to cover where they meet the window.
        Moulding(metal, 24);
        BothSides(() =>
        {
            // The last of 15 pearls falls on height + 8; the limit lies 4 beyond, so rounding
            // can't drop it.
            for (float y = -8; y <= height + 12; y += (height + 16) / 14)
                Treasures.Pearl(c, edge + 13, y, 13, Tone.White);
        });
    }

    void Grain(float left, float right, float top, float bottom)
    {
        // Seeded by the height of the part, so planks at different heights get different grain,
        // yet the same one each time.
        Random random = new((int)top);
        // One line for every 22 of width. A line may start near the right end and run up to 109
        // further, so call this only as the surface of a part, which clips it.
        for (int i = 0; i < (right - left) / 22; i++)
            Stroke($"M{left + random.NextSingle() * (right - left)} {top + random.NextSingle() * (bottom - top)} q30 -3 {50 + random.Next(60)} 0", Ink.Night.Fade(0.22f), 1.6f);
    }

    /// <summary>Three turns of rope.</summary>
    void Lashing(float x, float half, float top)
    {
        for (int turn = 0; turn < 3; turn++)
            Column(x, half, top + turn * 10, top + turn * 10 + 7, canvas);
    }
}
