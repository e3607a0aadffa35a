/*
 * Dresses the cabinet with unmoving sprites: a candy cane on either side, a snowdrift at the foot
 * and a garland along the top. Add works out places and lengths from half the size of the main
 * reel set, so the pieces follow the layout. Each helper draws its picture in code at the size it
 * is given, and canes and drift share DrawSnow for their snow.
 */
namespace Pelmora.Content.S1011;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1011;

/// <summary>What the cabinet is dressed up with: canes of candy, a garland of fir, and snow.</summary>
static class Trimmings1011
{
    /// <summary>
    /// One step above the frame and one below the unlit bulbs of Looks1011, which must stay in
    /// front of the garland and the canes.
    /// </summary>
    const int Order = SortingOrders.Frame + 1;
    /// <summary>
    /// Reach is how far drift and garland run past the reels on each side, so both are 200 wider
    /// than the reels.
    /// </summary>
    const float CaneWidth = 70, GarlandHeight = 84, DriftHeight = 56, Reach = 100;

    public static void Add(Cabinet<SlotMachine1011> cabinet)
    {
        // Half sizes fit because the sprites are placed from the centre of the reels.
        Vector2 half = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet) / 2;
        // One drawing serves both sides and is flipped on the left, so the stripes mirror each
        // other. The cane is 128 taller than the reels and sits 16 up, so it stands out 80 above
        // them and 48 below.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            cabinet.Body.Sprite(Cane(half.Y * 2 + 128), Order).At(side * (half.X + 28), 16).FlipX = side < 0;
        cabinet.Body.Sprite(Drift((half.X + Reach) * 2), Order).At(0, -half.Y - DriftHeight / 2 + 1);
        cabinet.Body.Sprite(Garland((half.X + Reach) * 2), Order).At(0, half.Y + 20);
    }

    static Sprite Cane(float height) => Art.Draw(new Picture($"santa-cane-{height}", CaneWidth, height, c =>
    {
        const float Step = 52, Slant = 40;
        SKRect box = new(7, 16, CaneWidth - 7, height - 4);
        c.Box(box, 14, Ink.Around(Ink.Rgb("5a0420"), 5));
        // Stripes and shading run past the cane's outline, so they are drawn clipped to its
        // rounded shape.
        using (SKPath cane = Shapes.Rounded(box, 14))
            c.Within(cane, () =>
            {
                c.DrawColor(SKColors.White);
                // A stripe's right end lies Slant higher than its left end, so the loop starts and
                // ends that much outside the picture to leave no bare corner. Red takes half of
                // each step, 26 of 52, and the white ground shows in between.
                for (float y = -Slant; y < height + Slant; y += Step)
                    using (SKPath stripe = Treasures.Polygon([new(box.Left, y + Slant), new(box.Right, y), new(box.Right, y + Step / 2), new(box.Left, y + Slant + Step / 2)]))
                        c.Draw(stripe, Ink.Fill(Ink.Rgb("e81c34")));
                SKColor dark = Ink.Rgb("5a0450");
                // Laid over the stripes, dark at the sides and light in the middle, to make the
                // flat bar look round.
                c.Box(box, 0, Ink.Shade(Ink.Across(box.Left, 0, box.Right, 0, dark.Fade(0.4f), dark.Fade(0), SKColors.White.Fade(0.6f), dark.Fade(0), dark.Fade(0.15f), dark.Fade(0.55f))));
            });
        using SKPath cap = Shapes.Svg("M3 26 Q2 4 35 4 Q68 4 67 26 q-4 9 -10 2 q-5 -7 -10 1 q-5 11 -12 1 q-5 -8 -10 -1 q-6 8 -11 -1 q-6 7 -11 -2 Z");
        // Drawn outside the clip because the cap is wider than the cane: it spans 3 to 67, the
        // cane 7 to 63.
        DrawSnow(c, cap, 4, 34);
    }));

    /// <summary>Needles lie over each other from the dark below to the light on top.</summary>
    static Sprite Garland(float width) => Art.Draw(new Picture($"santa-garland-{width}", width, GarlandHeight, c =>
    {
        // Needles start End away from the sides, about the longest sideways reach of 28 * 0.8 =
        // 22.4.
        const float Middle = GarlandHeight / 2, End = 22;
        // The fixed seed gives the same garland each time. Tufts draw on the numbers after the
        // needles, so a change to the needles moves the tufts too.
        Random random = new(11);
        foreach ((string color, float longest, float thick) in (ReadOnlySpan<(string, float, float)>)
            [("062c1c", 28, 6), ("0c5a30", 26, 3.4f), ("1c8c40", 23, 2.8f), ("5cc85a", 17, 2)])
            using (SKPaint needle = Ink.Line(Ink.Rgb(color), thick))
                for (float x = End; x < width - End; x += 2.2f)
                {
                    float angle = (random.NextSingle() * 2 - 1) * MathF.PI, length = longest * (0.6f + 0.4f * random.NextSingle());
                    c.DrawLine(x, Middle, x + MathF.Cos(angle) * length * 0.8f, Middle + MathF.Sin(angle) * length, needle);
                }
        for (float x = End + 8; x < width - End; x += 26 + random.Next(30))
            c.Oval(x, Middle - 15 + random.Next(6), 9 + random.Next(7), 4.5f, Ink.Down(Middle - 20, Middle - 6, SKColors.White, Ink.Rgb("c8dcff")));
        // The bows are 76 wide and centred 38 from each end, so they cover the bare ends that the
        // needles leave.
        foreach (float x in (ReadOnlySpan<float>)[38, width - 38])
            Things.Picture(c, "ribbon", SKRect.Create(x - 38, Middle - 38, 76, 76));
    }));

    static Sprite Drift(float width) => Art.Draw(new Picture($"santa-drift-{width}", width, DriftHeight, c =>
    {
        using SKPathBuilder heap = new();
        heap.MoveTo(4, DriftHeight);
        // The surface waves between 3 and 15 below the top, since 9 is changed by at most 4 + 2.
        // The two sines differ in length, which hides the repetition.
        for (float x = 4; x <= width - 4; x += 6)
            heap.LineTo(x, 9 + 4 * MathF.Sin(x / 31) + 2 * MathF.Sin(x / 13));
        heap.LineTo(width - 4, DriftHeight);
        heap.Close();
        using SKPath snow = heap.Detach();
        DrawSnow(c, snow, 4, DriftHeight);
    }));

    static void DrawSnow(SKCanvas c, SKPath snow, float top, float bottom)
    {
        // The outline goes first, so that the fill covers its inner half. Top and bottom only say
        // where the colours run and cut nothing off.
        c.Draw(snow, Ink.Around(Ink.Rgb("4a5ab8"), 3));
        c.Draw(snow, Ink.Down(top, bottom, SKColors.White, Ink.Rgb("f0f6ff"), Ink.Rgb("a8c4f4")));
    }
}
