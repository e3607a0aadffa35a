/*
 * Paints the concert hall and the lamp wall behind the reels, and brings both to life with lights
 * and a swinging sign. Paint and PaintScreen are still pictures for the theme, while AddBeat and
 * AddCall add animated parts to the cabinet. The tower constants are shared by the painted
 * loudspeakers and the lights laid over them, so a change moves both together.
 */
namespace Pelmora.Content.S1067;

using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>The great night: a stage between towers of loudspeakers, before a crowd with its hands up.</summary>
static class Concert1067
{
    const int Boxes = 4;
    const float TowerX = 557, TowerTop = 118, BoxHeight = 132;

    static readonly Tone[] lamps = [Tone.Teal, Tone.Pink, Tone.Gold, Tone.Blue, Tone.Coral];

    /// <summary>
    /// Works from back to front: sky, beams, towers, crowd, and at last the vignette that darkens
    /// them all.
    /// </summary>
    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        c.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Landscape.Height, Ink.Rgb("0a0632"), Ink.Rgb("2c0c84"), Ink.Rgb("b01c9c"), Ink.Rgb("ff6a5a"), Ink.Rgb("ffb44a")));
        for (int i = 0; i < 10; i++)
        {
            // Beams lean right and left by turns, so neighbours cross. At a width of 1000 the
            // first goes from 50 to 210 and the second from 150 to -10.
            float from = l.Width * (i + 0.5f) / 10, to = from + (i % 2 == 0 ? 1 : -1) * l.Width * 0.16f;
            using SKPath beam = Treasures.Polygon([new(from - 6, 40), new(from + 6, 40), new(to + 74, 660), new(to - 74, 660)]);
            Shades s = Shades.Of(lamps[i % lamps.Length]);
            c.Draw(beam, Ink.Down(40, 660, s.Light.Fade(0.9f), s.Main.Fade(0.08f)).Soft(4).With(SKBlendMode.Screen));
            l.Light(from, 46, 60, s.Light);
            c.Disc(from, 46, 9, Ink.Fill(SKColors.White));
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            DrawTower(l, l.Width / 2 + side * TowerX, side);
        DrawCrowd(l);
        l.Vignette(Ink.Rgb("08021e"), 0.45f);
    }

    /// <summary>The loudspeakers shine with the beat, each a little after the one above.</summary>
    public static void AddBeat(SpriteRenderer hall)
    {
        const float Beat = 0.5f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < Boxes; i++)
            {
                SpriteRenderer light = hall.Light(Art.Glow(), Shades.Of(side < 0 ? Tone.Teal : Tone.Pink).Light.ToColor(), 150, SortingOrders.Background + 1);
                // The peaks come at 0.1, 0.175, 0.25 and 0.325 seconds from top to bottom. Each
                // must stay inside the beat, or the keys would be out of order.
                float peak = Beat * (0.2f + i * 0.15f);
                // Painting counts y down from the top and the scene counts it up from the middle,
                // hence the subtraction. The alpha is the same at both ends, so the loop has no
                // jump.
                light.At(side * TowerX, Landscape.Height / 2 - ConeY(i)).Animate(
                    new Clip("Beat", Beat).Along(light, AnimatedProperty.Alpha, (0, 0.1f), (peak, 0.9f), (Beat, 0.1f)).Loops());
            }
    }

    /// <summary>The crowd's call swings in below a shower of stars, and the dancers jump for joy.</summary>
    public static void AddCall(HeldReels encore, params ReadOnlySpan<Animator> dancers)
    {
        Transform sign = encore.sign!.Transform;
        // The call ends at scale 1 and without a turn, which is where the resting pulse can take
        // over smoothly.
        sign.Animate(
            new Clip("Call", 0.7f).Along(sign, AnimatedProperty.Scale, (0, 0.3f), (0.2f, 1.35f), (0.45f, 1.1f), (0.7f, 1)).Along(sign, AnimatedProperty.RotationZ, (0, -9), (0.2f, 5), (0.45f, -2), (0.7f, 0)).Then("Rest"),
            new Clip("Rest", 0.5f).Pulse(sign, 1.05f).Loops());
        sign.Burst(40, 620, Art.Sparkle(), Art.Icon("glowing-star", 40));
        // Twice as long as the 0.7 seconds of the call clip, so the sign has time to settle.
        encore.callTime = 1.4f;
        encore.onCall.Bind(encore.Sound(Sounds.FreeSpinsStart), nameof(SoundPlayer.Play));
        // Bound by name, so each dancer's animator needs a trigger called "Cheer".
        foreach (Animator dancer in dancers)
            encore.onCall.Bind(dancer, nameof(Animator.SetTrigger), "Cheer");
    }

    /// <summary>
    /// With these constants the middles lie at 184, 316, 448 and 580.
    /// </summary>
    static float ConeY(int box) => TowerTop + (box + 0.5f) * BoxHeight;

    static void DrawTower(Landscape l, float x, int side)
    {
        SKCanvas c = l.Canvas;
        float half = 74 * l.Share;
        Shades body = Shades.Of(Ink.Rgb("3a2a78")), ring = Shades.Of(side < 0 ? Tone.Teal : Tone.Pink);
        for (int i = 0; i < Boxes; i++)
        {
            SKRect box = new(x - half, TowerTop + i * BoxHeight, x + half, TowerTop + (i + 1) * BoxHeight - 4);
            c.Box(box.Grown(3), 12, Ink.Fill(body.Edge));
            c.Box(box, 10, Ink.Down(box.Top, box.Bottom, body.Light, body.Main, body.Dark));
            c.Box(box.Grown(-3), 8, Ink.Line(ring.Light.Fade(0.7f), 2));
            // The smaller half side sets the radius, so the cone fits its box: a half width of 74
            // gives 54 from the height, and one of 60 gives 48 from the width.
            DrawCone(c, box.MidX, box.MidY, Math.Min(half - 12, BoxHeight / 2 - 12), ring);
        }
    }

    static void DrawCone(SKCanvas c, float x, float y, float radius, Shades ring)
    {
        c.Disc(x, y, radius + 4, Ink.Fill(ring.Main.Fade(0.7f)).Soft(6));
        c.Disc(x, y, radius, Ink.Fill(ring.Light));
        // Being 3.5 smaller than the disc below, the bowl leaves that disc showing as a bright
        // rim.
        c.Disc(x, y, radius - 3.5f, Ink.Round(x, y, radius, Ink.Rgb("1a1240"), Ink.Rgb("4a3a9a"), Ink.Rgb("140c38")));
        c.Disc(x, y, radius * 0.62f, Ink.Line(Ink.Rgb("8a78e0", 0.7f), 2));
        c.Disc(x, y, radius * 0.34f, Ink.Round(x - radius * 0.1f, y - radius * 0.14f, radius * 0.4f, SKColors.White, ring.Light, ring.Dark));
    }

    static void DrawCrowd(Landscape l)
    {
        SKColor near = Ink.Rgb("1c0640");
        // Bodies are 38 wide and stand 34 apart, so they overlap into one dark mass, and the row
        // runs past both edges.
        for (float x = -10; x < l.Width + 20; x += 34)
        {
            // Even the smallest lift of 44 brings both hands above the head: they end at 32 and 24
            // over its middle, and the head reaches 15.
            float y = 606 + l.Random.Next(22), lift = 44 + l.Random.Next(30), lean = l.Random.Next(-12, 12);
            l.Canvas.Disc(x, y, 15, Ink.Fill(near));
            using SKPath arms = Shapes.Traced($"M{x - 15} {y + 34} q-4 -24 {lean} {-lift - 22} M{x + 15} {y + 34} q6 -22 {lean} {-lift - 14}");
            l.Canvas.Draw(arms, Ink.Line(near, 8));
            l.Canvas.Box(new SKRect(x - 19, y + 12, x + 19, Landscape.Height), 12, Ink.Fill(near));
        }
    }

    /// <summary>A wall of small lamps, lit from above.</summary>
    public static void PaintScreen(SKCanvas c, SKRect reel)
    {
        const float Step = 10;
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("3c0f9c"), Ink.Rgb("200a6c"), Ink.Rgb("120650"), Ink.Rgb("3a0a6e")));
        using SKPath beam = Treasures.Polygon([new(reel.MidX - 12, reel.Top), new(reel.MidX + 12, reel.Top), new(reel.Right + 10, reel.Bottom), new(reel.Left - 10, reel.Bottom)]);
        c.Draw(beam, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("ff7ae0", 0.55f), Ink.Rgb("5ab4ff", 0.1f)).Soft(8));
        // Starts half a step in, so the lamps keep off the reel's upper and left edge.
        for (float y = reel.Top + Step / 2; y < reel.Bottom; y += Step)
            for (float x = reel.Left + Step / 2; x < reel.Right; x += Step)
                c.Disc(x, y, 1.5f, Ink.Fill(Ink.Rgb("c8a0ff", 0.3f)));
    }
}
