/*
 * Paints a sunken ship with an anchor, a chest and an amphora on the sea floor. Wreck begins with
 * Water, which sets the colours and the haze, and ends with Finish; between them it works from the
 * far ridge to the near corners. Ship draws the vessel around an origin at its keel and leaves
 * place, size and depth to its caller.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Wreck(Landscape l)
    {
        Water(l, "8fe8da", "2fa9b4", "146a90", "0b3f6a", "072a4c");
        l.Beams(8, Ink.Rgb("d8ffe8"), 0.36f);
        l.Ridge(470, 80, Ink.Rgb("1d5f7e"), 0.8f, 0.6f, 280);
        l.Mist(440, 680, 0.4f);
        // Beside the reels, where it is seen, and above the bar.
        l.Stand(l.Width * 0.91f, 508, 180, 0.14f, Ship);
        // The sand begins at 494, above the ship's foot at 508, and is painted after it, so the
        // hull looks half buried.
        Sand(l, 494, "fbeebc", "1f8a98");
        l.Stand(l.Width * 0.12f, 665, 190, 0.08f, "anchor", tilt: 18);
        // The shift puts point (50, 92) of the chest's own drawing on the spot where it stands.
        l.Stand(l.Width * 0.86f, 542, 105, 0, c => { c.Translate(-50, -92); Treasures.Chest(c, true, Tone.Gold); });
        l.Stand(l.Width * 0.8f, 690, 70, 0, "amphora", tilt: 70);
        Corners(l, (x, y, size, side) => { if (l.Random.Next(2) == 0) Coral(l, x, y, size * 0.8f, 0); else l.Stand(x, y, size, 0, c => Flora.Kelp(c, Shades.Of(Tone.Green), l.Random, 200)); }, 5);
        Finish(l);
    }

    static void Ship(SKCanvas c)
    {
        Shades wood = new(Ink.Rgb("ffe0a8"), Ink.Rgb("c88a52"), Ink.Rgb("8a5630"), Ink.Rgb("54301c"), Ink.Rgb("2a140c"));
        // Tilts all that follows, counterclockwise, and is not undone here, so the caller has to
        // restore the canvas.
        c.RotateDegrees(-9);
        foreach ((float x, float top) in (ReadOnlySpan<(float, float)>)[(-34, -96), (4, -112), (38, -84)])
        {
            // The masts end at -20, lower than the deck, and the hull painted later covers their
            // ends.
            c.Box(new SKRect(x - 1.5f, top, x + 1.5f, -20), 1, Ink.Fill(wood.Dark));
            c.Box(new SKRect(x - 16, top + 16, x + 16, top + 18), 1, Ink.Fill(wood.Dark));
            using SKPath sail = Shapes.Svg(FormattableString.Invariant($"M{x - 15} {top + 18} L{x + 15} {top + 18} L{x + 12} {top + 44} L{x + 5} {top + 38} L{x - 1} {top + 47} L{x - 8} {top + 40} L{x - 13} {top + 46} Z"));
            c.Draw(sail, Ink.Down(top + 18, top + 46, Ink.Rgb("f4ead0"), Ink.Rgb("a8a890")));
        }
        using SKPath hull = Shapes.Svg("M-66 -34 L-50 -30 L44 -26 L54 -40 L70 -42 L58 -2 Q50 8 30 8 L-34 8 Q-54 4 -66 -34 Z");
        // Stroked before the fill, which covers the inner half and leaves a rim 1.25 wide.
        c.Draw(hull, Ink.Line(wood.Edge, 2.5f));
        c.Draw(hull, Ink.Down(-40, 8, wood.Light, wood.Main, wood.Dark));
        c.Within(hull, () =>
        {
            for (float y = -30; y < 8; y += 5)
                c.Box(new SKRect(-70, y, 72, y + 0.9f), 0, Ink.Fill(wood.Edge.Fade(0.6f)));
            c.Oval(12, -8, 11, 8, Ink.Fill(wood.Edge));
            foreach (float x in (ReadOnlySpan<float>)[-44, -30, -16, 32, 46])
                c.Box(new SKRect(x - 2.6f, -20, x + 2.6f, -14.5f), 1, Ink.Fill(wood.Edge));
        });
    }
}
