/*
 * Builds a wheel of fortune from drawn parts and tunes how it spins. A stand that keeps still
 * holds the shadow, the rim with its lamps and the pointer, while the disc with its texts is a
 * child that turns by itself. Wheel puts all this together and calls Weigh for the timing. The
 * drawing methods share one set of proportions, given as fractions of size, so a change to one
 * radius has to be carried through to the others.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;

/// <summary>A wheel with weight: it gathers speed, ticks along its pins, and takes its time to come to rest.</summary>
public static class WheelParts
{
    /// <summary>
    /// Whole turns of the slowing down. Weigh works out the time from it, so changing it keeps the
    /// entry speed and makes the stop longer or shorter.
    /// </summary>
    const int LastTurns = 4;

    /// <summary>The last turns begin as fast as the wheel runs then, in turns per their whole time.</summary>
    const float EntrySpeed = 2.5f;
    /// <summary>
    /// Has to be even, since neighbours blink in turn: the last lamp, 23, is odd and stands beside
    /// lamp 0.
    /// </summary>
    const int Lamps = 24;

    extension(Component parent)
    {
        /// <summary>A wheel with a wedge for each text, the first one at the pointer, the others with the clock.</summary>
        public Wheel Wheel(float size, params string[] texts) => parent.Wheel(size, [Tone.Coral, Tone.Teal, Tone.Purple, Tone.Gold], texts);

        /// <param name="tones">Of the wedges in turn.</param>
        public Wheel Wheel(float size, Tone[] tones, params string[] texts)
        {
            Transform stand = parent.Child<Transform>("wheel");
            stand.Sprite(Art.Glow(), SortingOrders.Display - 1, "shadow").At(0, -size * 0.03f).Tinted(Color.Hex("020a2a")).Scaled(size * 1.25f / 128);
            Wheel wheel = stand.Child<Wheel>("disc");
            // One item for each text, in the same order, so that an item, its wedge and its text
            // share an index.
            wheel.items = [.. texts.Select(_ => new Wheel.WheelItem())];
            Weigh(wheel);
            wheel.Sprite(Disc(size, tones, texts.Length), SortingOrders.Display);
            // With 8 texts a step is 45 degrees. The turn is negative and so goes with the clock,
            // as the wedges of Disc do, which puts text 2 a quarter of the way round.
            float step = 360f / texts.Length;
            for (int i = 0; i < texts.Length; i++)
                wheel.Child<Transform>($"wedge {i}").Turned(-i * step).Letters(texts[i], size * 0.09f, SortingOrders.Display + 1, Fonts.White)
                    .At(0, size * 0.265f, size * 0.27f, size * 0.11f).Turned(90);
            // Both go onto the stand and not onto the disc, so they keep still while it turns.
            AddRim(stand, size);
            AddPointer(stand, wheel, size);
            return wheel;
        }
    }

    /// <summary>For the full speed, which is what machines mostly ask for.</summary>
    internal static void Weigh(Wheel wheel)
    {
        (wheel.speedChangeTime, wheel.speedChangeAnimation) = (1.1f, Curves.Ease(Ease.InQuad));
        wheel.decelerateSpinCount = LastTurns;
        // Makes the slowing down begin at full speed, without a jump. The curve starts with a
        // slope of EntrySpeed, so the first speed is 2.5 * 4 * 360 = 3600 degrees divided by this
        // time, which comes to just SPEED_RANGE. At a range of 720 it would take 5 seconds. The
        // last key has no slope, so the wheel comes to rest gently.
        wheel.decelerateTime = EntrySpeed * LastTurns * 360 / SlotGame.Machine.Wheel.SPEED_RANGE;
        wheel.decelerateAnimation = new Curve(new CurveKey(0, 0, 0, EntrySpeed), new CurveKey(1, 1));
    }

    internal static void AddRim(Transform stand, float size, int order = SortingOrders.Display)
    {
        stand.Sprite(Rim(size), order + 2, "rim");
        Clip idle = new Clip("Idle", 0.8f).Loops();

        // One small picture for each lamp: a ring of them would be as large as the wheel, and as dear to draw.
        foreach ((int i, SKPoint place) in ListLamps(size).Index())
        {
            // ListLamps counts from the upper left corner of the rim's picture with y downwards,
            // the scene from the centre with y upwards. At size 400, lamp 0 at (414.3, 245.6) goes
            // to (194.3, -25.6).
            SpriteRenderer lamp = stand.Sprite(Lamp(size), order + 3, $"lamp {i}").At(place.X - size * 0.55f, size * 0.55f - place.Y);
            lamp.SharedMaterial = LightParts.Shining();
            (float first, float second) = i % 2 == 0 ? (1f, 0.1f) : (0.1f, 1f);
            // Even and odd lamps hold opposite strengths and cross over within 0.1 seconds. The
            // last key repeats the first, so the loop has no jump.
            idle.Along(lamp, AnimatedProperty.Alpha, (0, first), (0.3f, first), (0.4f, second), (0.7f, second), (0.8f, first));
        }
        stand.Animate(idle);
    }

    internal static WheelPointer AddPointer(Transform stand, Wheel wheel, float size, int order = SortingOrders.Display)
    {
        // From here the tip reaches down to about 0.40 of the size, past the ends of the pins at
        // 0.462.
        WheelPointer pointer = stand.Child<WheelPointer>("pointer").At(0, size * 0.515f);
        pointer.Sprite(Arrow(size), order + 5);
        pointer.wheel = wheel;
        pointer.tick = pointer.Sound(Sounds.WheelTick);
        return pointer;
    }

    /// <summary>The wedges, with a pin between every two of them.</summary>
    internal static Sprite Disc(float size, Tone[] tones, int wedges) => Art.Draw(new Picture($"wheel-disc-{size}-{wedges}-{string.Join('.', tones)}", size, size, c =>
    {
        // The disc ends at 0.462 and the ring of the rim begins at 0.459, so the rim just covers
        // its edge.
        float step = 360f / wedges, middle = size / 2, radius = size * 0.462f;
        Shades gold = Shades.Of(Tone.Gold);
        SKRect area = new(middle - radius, middle - radius, middle + radius, middle + radius);
        for (int i = 0; i < wedges; i++)
        {
            // Tones repeat when there are more wedges than tones. With 4 tones and 5 wedges, the
            // last has the tone of the first, which is its neighbour.
            Shades s = Shades.Of(tones[i % tones.Length]);
            using SKPathBuilder builder = new();
            builder.MoveTo(middle, middle);
            // Angles start at the right and run with the clock, so -90 is the top. Going back half
            // a step centres the first wedge under the pointer: with 8 wedges it runs from -112.5
            // to -67.5.
            builder.ArcTo(area, -90 + (i - 0.5f) * step, step, false);
            builder.Close();
            using SKPath wedge = builder.Detach();
            c.Draw(wedge, Ink.Round(middle, middle, radius, s.Edge, s.Dark, s.Main, s.Main, s.Light));
            // Kept inside the wedge, so only the inner half of each line shows and none spills
            // onto a neighbour.
            c.Within(wedge, () =>
            {
                c.Draw(wedge, Ink.Line(s.Shine.Fade(0.55f), size * 0.012f));
                c.Draw(wedge, Ink.Line(s.Edge.Fade(0.8f), size * 0.006f));
            });
        }
        // A loop of its own after the wedges, or the next wedge would paint over half of a pin.
        for (int i = 0; i < wedges; i++)
        {
            (float sine, float cosine) = MathF.SinCos((-90 + (i - 0.5f) * step) * MathF.PI / 180);
            // The inner ends at 0.07 disappear under the hub, whose radius is 0.085.
            SKPoint inner = new(middle + cosine * size * 0.07f, middle + sine * size * 0.07f), outer = new(middle + cosine * radius, middle + sine * radius);
            c.DrawLine(inner, outer, Ink.Line(gold.Edge, size * 0.014f));
            c.DrawLine(inner, outer, Ink.Line(gold.Light, size * 0.007f));
        }
    }));

    /// <summary>What doesn't turn: the golden ring with its sockets, the hub, and the gloss over it all.</summary>
    internal static Sprite Rim(float size) => Art.Draw(new Picture($"wheel-rim-{size}", size * 1.1f, size * 1.1f, c =>
    {
        // The picture is 1.1 times the size, as the ring reaches out to 0.521 and would be cut off
        // at 0.5. That is why its middle is at 0.55.
        float middle = size * 0.55f, radius = size * 0.49f, width = size * 0.062f;
        Shades gold = Shades.Of(Tone.Gold), dark = Shades.Of(Tone.Deep);
        c.DrawCircle(middle, middle, radius - width * 0.62f, Ink.Line(Ink.Night.Fade(0.7f), width * 0.5f).Soft(size * 0.012f));
        c.DrawCircle(middle, middle, radius, Ink.Line(gold.Edge, width + 5));
        c.DrawCircle(middle, middle, radius, Ink.Line(Ink.Across(0, 0, size * 0.3f, size * 1.1f, gold.Shine, gold.Light, gold.Main, gold.Dark, gold.Main), width));
        c.DrawCircle(middle, middle, radius, Ink.Line(dark.Edge, width * 0.56f));
        c.DrawCircle(middle, middle, radius + width * 0.36f, Ink.Line(SKColors.White.Fade(0.55f), 1.6f));
        // Sockets at the same points where AddRim sets the lamps, so an unlit lamp still shows a
        // golden dot.
        foreach (SKPoint lamp in ListLamps(size))
            c.Disc(lamp.X, lamp.Y, width * 0.2f, Ink.Fill(gold.Main));

        float hub = size * 0.085f;
        c.Disc(middle, middle + size * 0.008f, hub * 1.12f, Ink.Fill(Ink.Night.Fade(0.6f)).Soft(size * 0.012f));
        c.Disc(middle, middle, hub, Ink.Fill(gold.Edge));
        c.Disc(middle, middle, hub * 0.93f, Ink.Down(middle - hub, middle + hub, gold.Shine, gold.Light, gold.Main, gold.Dark));
        c.Disc(middle, middle, hub * 0.62f, Ink.Down(middle - hub, middle + hub, gold.Dark, gold.Main, gold.Shine));
        using SKPath gloss = Shapes.Svg(FormattableString.Invariant(
            $"M{middle - size * 0.42f} {middle - size * 0.06f} A{size * 0.425f} {size * 0.425f} 0 0 1 {middle + size * 0.42f} {middle - size * 0.06f} Q{middle} {middle - size * 0.25f} {middle - size * 0.42f} {middle - size * 0.06f} Z"));
        c.Draw(gloss, Ink.Down(middle - size * 0.43f, middle, SKColors.White.Fade(0.3f), SKColors.White.Fade(0.04f)));
    }));

    /// <summary>Every other lamp, with its light.</summary>
    internal static Sprite LampRing(float size, int first) => Art.Draw(new Picture($"wheel-lamps-{size}-{first}", size * 1.1f, size * 1.1f, c =>
    {
        // With first 0 this draws the even lamps, with 1 the odd ones; laid over each other, the
        // two pictures give the full ring.
        foreach ((SKPoint lamp, int i) in ListLamps(size).Select((lamp, i) => (lamp, i)))
            if (i % 2 == first)
                DrawLamp(c, lamp, size);
    }));

    static Sprite Lamp(float size) => Art.Draw(new Picture($"wheel-lamp-{size}", size * 0.1f, size * 0.1f, c => DrawLamp(c, new SKPoint(size * 0.05f, size * 0.05f), size)));

    static void DrawLamp(SKCanvas c, SKPoint lamp, float size)
    {
        // The glow fades to nothing at 0.05 of the size, which is half the side of the picture in
        // Lamp, so it has no visible edge there.
        c.Disc(lamp.X, lamp.Y, size * 0.05f, Ink.Round(lamp.X, lamp.Y, size * 0.05f, Ink.Rgb("ffd46a", 0.75f), Ink.Rgb("ffb03a", 0.22f), Ink.Rgb("ffb03a", 0)));
        c.Disc(lamp.X, lamp.Y, size * 0.0125f, Ink.Fill(Ink.Rgb("fffbe0")));
    }

    static IEnumerable<SKPoint> ListLamps(float size) => Enumerable.Range(0, Lamps).Select(i =>
    {
        (float sine, float cosine) = MathF.SinCos((i + 0.5f) * MathF.Tau / Lamps);
        // Half a step of offset puts the first lamp at 7.5 degrees and leaves the top free, so the
        // pointer hangs between two lamps.
        return new SKPoint(size * (0.55f + 0.49f * cosine), size * (0.55f + 0.49f * sine));
    });

    /// <summary>Hangs from its upper end.</summary>
    internal static Sprite Arrow(float size) => Art.Draw(new Picture($"wheel-pointer-{size}", size * 0.13f, size * 0.17f, c =>
    {
        float w = size * 0.13f, h = size * 0.17f;
        // The path below is written with the invariant culture, since a decimal comma would break
        // its numbers.
        Shades red = Shades.Of(Tone.Red), gold = Shades.Of(Tone.Gold);
        using SKPath drop = Shapes.Svg(FormattableString.Invariant(
            $"M{w / 2} {h * 0.96f} C{w * 0.36f} {h * 0.66f} {w * 0.1f} {h * 0.52f} {w * 0.1f} {h * 0.32f} A{w * 0.4f} {h * 0.27f} 0 0 1 {w * 0.9f} {h * 0.32f} C{w * 0.9f} {h * 0.52f} {w * 0.64f} {h * 0.66f} {w / 2} {h * 0.96f} Z"));
        c.Draw(drop, Ink.Around(gold.Edge, size * 0.016f));
        c.Draw(drop, Ink.Around(gold.Light, size * 0.008f));
        c.Draw(drop, Ink.Down(0, h, red.Light, red.Main, red.Dark));
        // The golden knob sits at 0.31 of the height from the top, almost on the pivot at 0.3, so
        // the pointer seems to swing from it. Move both together.
        c.Disc(w / 2, h * 0.31f, w * 0.17f, Ink.Down(h * 0.2f, h * 0.42f, gold.Shine, gold.Main, gold.Dark));
    })
    { Pivot = new Vector2(0.5f, 0.7f) });
}
