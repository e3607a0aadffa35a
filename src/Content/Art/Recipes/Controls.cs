/*
 * Paints the parts of the interface as stacked layers, back to front: typically a soft shadow, a
 * dark edge, a gradient body and a pale gloss, so the order of the calls decides what stays
 * visible. Colours come from the Shades of a Tone, and nothing is kept between calls. Switch and
 * Check start from Well, and Switch adds Filling when it is on. Ribbon, Tab and Beak work in fixed
 * coordinates, while the others fit the box or centre that they are given.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws what is pressed, read from or filled in the interface. Every part is lit from above.</summary>
static class Controls
{
    /// <summary>
    /// The body fills the whole box and a shorter face lies on it, so the strip of body left below
    /// reads as the thickness of the button.
    /// </summary>
    public static void Button(SKCanvas c, SKRect box, float radius, Tone tone, Press press)
    {
        Shades s = Shades.Of(tone, press);
        // Pressing lowers the top by 4 and thins the lip from 7 to 2, while the bottom stays. In a
        // box from 0 to 60 the face goes from 0–53 to 4–58, so it seems to sink without leaving
        // its place.
        float lip = press == Press.Pressed ? 2 : 7;
        if (press == Press.Pressed)
            box.Top += 4;
        c.Box(box.Moved(0, 3.5f), radius, Ink.Fill(Ink.Night.Fade(0.45f)).Soft(2.2f));
        c.Box(box.Grown(2.4f), radius + 2.4f, Ink.Fill(s.Edge));
        c.Box(box, radius, Ink.Down(box.Top, box.Bottom, s.Main, s.Dark, s.Dark));
        SKRect face = new(box.Left, box.Top, box.Right, box.Bottom - lip);
        c.Box(face, radius, Ink.Down(face.Top, face.Bottom, s.Light, s.Main, Ink.Mix(s.Main, s.Dark, 0.3f)));
        using SKPath shape = Shapes.Rounded(face, radius);
        // The light is pushed down by 62 percent of the face's height and so reaches past its
        // lower end; drawing it within the shape keeps it off the lip.
        c.Within(shape, () =>
        {
            // Light that comes back from below, then the gloss of the upper half.
            c.Box(face.Grown(-3).Moved(0, face.Height * 0.62f), radius, Ink.Fill(s.Light.Fade(0.55f)).Soft(5));
            SKRect gloss = new(face.Left + 4, face.Top + 3, face.Right - 4, face.Top + face.Height * 0.46f);
            // The corner is capped at half the gloss height. A face 53 high has a gloss of about
            // 21.4, so a radius of 20 gives 10.7 here instead of 16.
            c.Box(gloss, Math.Min(radius - 4, gloss.Height / 2), Ink.Down(gloss.Top, gloss.Bottom, SKColors.White.Fade(press switch { Press.Pressed => 0.35f, Press.Disabled => 0.2f, _ => 0.62f }), SKColors.White.Fade(0.12f)));
        });
        c.Box(face.Grown(-0.9f), radius - 0.9f, Ink.Line(Ink.Across(0, face.Top, 0, face.Bottom, s.Shine, s.Shine.Fade(0.25f), s.Shine.Fade(0.1f)), 1.8f));
    }

    public static void Sign(SKCanvas c, string sign, SKRect box, SKColor edge)
    {
        Relief body = new() { Light = 0, Shade = 0, Edge = 2.2f, EdgeColor = edge, Shadow = 1.5f, ShadowColor = edge.Fade(0.6f) };
        // Signs.Draw disposes the paint it gets, so the paint is made inside the callback; one
        // made outside could serve a single call only.
        body.Draw(c, k => Signs.Draw(k, sign, box, Ink.Down(box.Top, box.Bottom, SKColors.White, Ink.Rgb("e2f1ff"))));
    }

    public static void Panel(SKCanvas c, SKRect box, float radius, Tone tone)
    {
        Shades s = Shades.Of(tone);
        c.Box(box.Moved(0, 3), radius, Ink.Fill(Ink.Night.Fade(0.4f)).Soft(3));
        c.Box(box, radius, Ink.Down(box.Top, box.Bottom, s.Shine, s.Light, s.Dark));
        SKRect inner = box.Grown(-2.5f);
        c.Box(inner, radius - 2.5f, Ink.Down(inner.Top, inner.Bottom, Ink.Mix(s.Light, s.Main, 0.5f), s.Main, s.Dark));
        using SKPath shape = Shapes.Rounded(inner, radius - 2.5f);
        // This shape is the inner box moved up until its lower end lies 18 units below the inner
        // top (6 grown plus 12 moved), so only a band along the top is lit.
        c.Within(shape, () => c.Box(inner.Grown(6).Moved(0, -inner.Height + 12), radius, Ink.Fill(s.Shine.Fade(0.28f)).Soft(6)));
    }

    /// <summary>
    /// Looks sunken because the shading is turned round: the border is dark above and light below,
    /// and the ground starts dark at the top.
    /// </summary>
    public static void Well(SKCanvas c, SKRect box, float radius, Tone tone)
    {
        Shades s = Shades.Of(tone);
        SKColor ground = Ink.Mix(s.Edge, Ink.Night, 0.35f);
        c.Box(box, radius, Ink.Down(box.Top, box.Bottom, s.Edge.Fade(0.9f), Ink.Mix(s.Light, s.Main, 0.4f).Fade(0.85f)));
        SKRect inner = box.Grown(-1.8f);
        c.Box(inner, radius - 1.8f, Ink.Down(inner.Top, inner.Bottom, ground, Ink.Mix(ground, s.Dark, 0.45f)));
        using SKPath shape = Shapes.Rounded(inner, radius - 1.8f);
        // The line runs outside the inner box, and only what reaches in shows. Before blurring, 7
        // wide and 2 out, it enters by 1.5 at the sides; the shift of 1 makes that 0.5 at the top
        // and 2.5 at the bottom.
        c.Within(shape, () => c.Box(inner.Grown(2).Moved(0, -1), radius, Ink.Line(Ink.Night.Fade(0.75f), 7).Soft(3)));
    }

    /// <summary>
    /// Each layer is inset further and its radius shrinks by the same amount, such as 40, 38.2 and
    /// 32.6, which keeps the corners concentric. Change an inset and its radius together.
    /// </summary>
    public static void Popup(SKCanvas c, SKRect box, Tone tone)
    {
        const float Radius = 40;
        // The band takes the popup's own tone, except that Deep gets a teal one.
        Shades s = Shades.Of(tone), gold = Shades.Of(Tone.Gold), teal = Shades.Of(tone == Tone.Deep ? Tone.Teal : tone);
        c.Box(box.Moved(0, 6), Radius, Ink.Fill(Ink.Night.Fade(0.55f)).Soft(5));
        c.Box(box, Radius, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-1.8f), Radius - 1.8f, Ink.Down(box.Top, box.Bottom, gold.Shine, gold.Light, gold.Main, gold.Dark, gold.Main));
        SKRect band = box.Grown(-6);
        c.Box(band, Radius - 6, Ink.Fill(gold.Edge.Fade(0.85f)));
        band = box.Grown(-7.4f);
        c.Box(band, Radius - 7.4f, Ink.Down(band.Top, band.Bottom, teal.Light, teal.Main, teal.Dark));
        c.Box(band.Grown(-1), Radius - 8.4f, Ink.Line(Ink.Across(0, band.Top, 0, band.Bottom, SKColors.White.Fade(0.9f), SKColors.White.Fade(0.1f)), 1.6f));
        SKRect inner = box.Grown(-15);
        c.Box(inner.Grown(1.6f), Radius - 13.4f, Ink.Fill(s.Edge));
        c.Box(inner, Radius - 15, Ink.Down(inner.Top, inner.Bottom, Ink.Mix(s.Light, s.Main, 0.35f), s.Main, Ink.Mix(s.Main, s.Dark, 0.8f)));
        using (SKPath shape = Shapes.Rounded(inner, Radius - 15))
            c.Within(shape, () =>
            {
                c.Box(inner.Grown(2), Radius - 12, Ink.Line(s.Edge.Fade(0.5f), 9).Soft(4));
                // Its centre lies on the top edge of the inner box, so just the lower half falls
                // inside, as a glow from above.
                c.Oval(inner.MidX, inner.Top, inner.Width * 0.6f, 34, Ink.Fill(s.Shine.Fade(0.28f)).Soft(12));
            });
        // The pearls sit 15 units in from both sides, the inset of the inner box, and so cover its
        // corners. They come last to lie on top of the layers that meet there.
        foreach ((float x, float y) in
            (ReadOnlySpan<(float, float)>)[(box.Left + 15, box.Top + 15), (box.Right - 15, box.Top + 15), (box.Left + 15, box.Bottom - 15), (box.Right - 15, box.Bottom - 15)])
            Treasures.Pearl(c, x, y, 8.5f, Tone.White);
    }

    /// <summary>
    /// Drawn in a fixed field with its middle at x = 160. The tails come first because the body,
    /// from x = 44, has to cover their inner ends, which reach to 70.
    /// </summary>
    public static void Ribbon(SKCanvas c, Tone tone)
    {
        Shades s = Shades.Of(tone);
        foreach (bool right in (ReadOnlySpan<bool>)[false, true])
        {
            c.Save();
            // Mirrors the second tail about x = 160, so its tip at 6 lands on 314. Save and
            // Restore around each pass keep the mirroring away from the body.
            if (right)
                c.Scale(-1, 1, 160, 0);
            using SKPath tail = Shapes.Svg("M6 30 L70 26 L70 90 L6 96 L24 63 Z"), fold = Shapes.Svg("M44 78 L70 78 L70 92 Z");
            // The outline goes below the fill, which hides its inner half; about 2.5 of the 5
            // units stay visible.
            c.Draw(tail, Ink.Line(s.Edge, 5));
            c.Draw(tail, Ink.Down(28, 96, s.Main, s.Dark));
            c.Draw(fold, Ink.Fill(s.Edge));
            c.Restore();
        }
        SKRect body = new(44, 12, 276, 78);
        c.Box(body.Moved(0, 4), 8, Ink.Fill(Ink.Night.Fade(0.4f)).Soft(3));
        c.Box(body.Grown(2.6f), 10, Ink.Fill(s.Edge));
        c.Box(body, 8, Ink.Down(body.Top, body.Bottom, s.Light, s.Main, s.Main, s.Dark));
        c.Box(new SKRect(body.Left + 3, body.Top + 3, body.Right - 3, body.MidY - 2), 6, Ink.Down(body.Top, body.MidY, SKColors.White.Fade(0.5f), SKColors.White.Fade(0.08f)));
        Shades gold = Shades.Of(Tone.Gold);
        foreach (float y in (ReadOnlySpan<float>)[body.Top + 5, body.Bottom - 6])
            c.Box(new SKRect(body.Left, y - 1.2f, body.Right, y + 1.4f), 1, Ink.Fill(gold.Light.Fade(0.9f)));
    }

    public static void Plate(SKCanvas c, SKRect box, Tone tone)
    {
        Shades s = Shades.Of(tone);
        // The inner layers keep this radius although it is more than half their own height, so
        // their round ends depend on Box coping with a radius that large.
        float radius = box.Height / 2;
        c.Box(box.Moved(0, 3), radius, Ink.Fill(Ink.Night.Fade(0.4f)).Soft(2.5f));
        c.Box(box, radius, Ink.Fill(s.Edge));
        SKRect rim = box.Grown(-1.8f);
        c.Box(rim, radius, Ink.Down(rim.Top, rim.Bottom, s.Shine, s.Light, s.Main, s.Dark));
        SKRect inner = box.Grown(-6);
        c.Box(inner, radius, Ink.Fill(s.Edge.Fade(0.8f)));
        // Darker at the top than at the bottom, the reverse of the rim, so the middle looks
        // hollowed out.
        c.Box(inner.Grown(-1), radius, Ink.Down(inner.Top, inner.Bottom, Ink.Mix(s.Edge, s.Dark, 0.35f), Ink.Mix(s.Edge, s.Dark, 0.9f)));
        c.Box(new SKRect(inner.Left + 5, inner.Top + 2, inner.Right - 5, inner.MidY), radius, Ink.Down(inner.Top, inner.MidY, SKColors.White.Fade(0.26f), SKColors.White.Fade(0.03f)));
    }

    public static void Filling(SKCanvas c, SKRect box, Tone tone)
    {
        Shades s = Shades.Of(tone);
        float radius = box.Height / 2;
        c.Box(box, radius, Ink.Down(box.Top, box.Bottom, s.Light, s.Main, s.Dark));
        c.Box(box.Grown(-1), radius - 1, Ink.Line(Ink.Across(0, box.Top, 0, box.Bottom, s.Shine, s.Light.Fade(0.3f)), 1.6f));
        // The gloss leaves out 6 units at each end and runs from 4 units down to 42 percent of the
        // height, so it needs a box wider than 12 and taller than about 9.5.
        c.Box(new SKRect(box.Left + 6, box.Top + 4, box.Right - 6, box.Top + box.Height * 0.42f), 4, Ink.Fill(SKColors.White.Fade(0.55f)));
    }

    public static void Knob(SKCanvas c, float x, float y, float radius, Tone tone)
    {
        Shades s = Shades.Of(tone);
        c.Disc(x, y + 3, radius, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(2.5f));
        c.Disc(x, y, radius, Ink.Fill(s.Edge));
        c.Disc(x, y, radius - 2, Ink.Down(y - radius, y + radius, s.Shine, s.Light, s.Main, s.Dark));
        // The same colours in reverse order, from dark to shine, turn the middle into a dimple.
        c.Disc(x, y, radius * 0.6f, Ink.Down(y - radius * 0.6f, y + radius * 0.6f, s.Dark, s.Main, s.Shine));
    }

    public static void Badge(SKCanvas c, SKRect box, Tone tone)
    {
        Shades s = Shades.Of(tone);
        // Taken from the width, not the height as in Plate, so a square box gives a disc.
        float radius = box.Width / 2;
        c.Box(box.Moved(0, 2), radius, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(2));
        // White reaches 1 beyond the box and the colour starts 1.8 inside it, which leaves a white
        // ring 2.8 wide.
        c.Box(box.Grown(1), radius + 1, Ink.Fill(SKColors.White));
        c.Box(box.Grown(-1.8f), radius, Ink.Down(box.Top, box.Bottom, s.Light, s.Main, s.Dark));
        c.Box(new SKRect(box.Left + 8, box.Top + 4, box.Right - 8, box.MidY - 1), radius, Ink.Fill(SKColors.White.Fade(0.4f)));
    }

    /// <summary>
    /// Draws the track alone, without a knob. The filling is inset by 4 so that the rim of the well
    /// still shows around it.
    /// </summary>
    public static void Switch(SKCanvas c, SKRect box, bool on)
    {
        Well(c, box, box.Height / 2, on ? Tone.Green : Tone.Deep);
        if (on)
            Filling(c, box.Grown(-4), Tone.Green);
    }

    public static void Check(SKCanvas c, SKRect box, bool on)
    {
        Well(c, box, 10, Tone.Deep);
        if (on)
            new Relief { Edge = 2.4f, EdgeColor = Shades.Of(Tone.Green).Edge, Light = 1.2f, Shade = 2, Shadow = 2 }
                .Draw(c, k => Signs.Draw(k, "check", box.Grown(1).Moved(1, -3), Ink.Down(box.Top, box.Bottom, Shades.Of(Tone.Green).Light, Shades.Of(Tone.Green).Main)));
    }

    public static void Tab(SKCanvas c, bool chosen)
    {
        Shades s = Shades.Of(chosen ? Tone.Gold : Tone.Deep);
        SKRect box = new(3, 4, 93, 84);
        c.Save();
        // The box goes down to 84 with corners of 18, which begin at 66. Cutting at 64 therefore
        // leaves straight sides and an open lower end, and the gradient below ends at 64 too.
        c.ClipRect(new SKRect(0, 0, 96, 64));
        c.Box(box.Grown(2), 20, Ink.Fill(s.Edge));
        c.Box(box, 18, Ink.Down(4, 64, s.Light, s.Main, chosen ? s.Main : s.Dark));
        c.Box(new SKRect(8, 7, 88, 28), 12, Ink.Down(7, 28, SKColors.White.Fade(chosen ? 0.6f : 0.25f), SKColors.White.Fade(0.02f)));
        c.Restore();
    }

    public static void Balloon(SKCanvas c, SKRect box, Tone tone)
    {
        Shades s = Shades.Of(tone);
        c.Box(box.Moved(0, 2), 24, Ink.Fill(Ink.Night.Fade(0.4f)).Soft(2));
        c.Box(box, 24, Ink.Fill(s.Edge));
        c.Box(box.Grown(-2.4f), 21.6f, Ink.Down(box.Top, box.Bottom, s.Shine, s.Light, s.Main));
    }

    public static void Beak(SKCanvas c, Tone tone)
    {
        Shades s = Shades.Of(tone);
        using SKPath outer = Shapes.Svg("M2 0 L34 0 Q24 6 18 26 Q12 6 2 0 Z"), inner = Shapes.Svg("M6 -3 L30 -3 Q22 5 18 20 Q14 5 6 -3 Z");
        c.Draw(outer, Ink.Fill(s.Edge));
        c.Draw(inner, Ink.Fill(s.Main));
    }

    public static void Jackpot(SKCanvas c, SKRect box, Shades metal, int grade)
    {
        Tone[] tones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal, Tone.Pink];
        // Grades beyond the list take the nearest end: -1 is red like 0, and 9 is pink like 5.
        Shades s = Shades.Of(tones[Math.Clamp(grade, 0, tones.Length - 1)]);
        float radius = box.Height / 2;
        c.Box(box.Moved(0, 3), radius, Ink.Fill(Ink.Night.Fade(0.5f)).Soft(3));
        c.Box(box, radius, Ink.Fill(metal.Edge));
        c.Box(box.Grown(-1.8f), radius, Ink.Down(box.Top, box.Bottom, metal.Shine, metal.Light, metal.Main, metal.Dark));
        SKRect face = box.Grown(-6);
        c.Box(face, radius, Ink.Fill(s.Edge));
        c.Box(face.Grown(-1.4f), radius, Ink.Down(face.Top, face.Bottom, s.Main, s.Dark, s.Edge));
        c.Box(new SKRect(face.Left + 8, face.Top + 3, face.Right - 8, face.MidY - 1), radius, Ink.Down(face.Top, face.MidY, SKColors.White.Fade(0.5f), SKColors.White.Fade(0.05f)));
        c.Box(face.Grown(-1.4f), radius, Ink.Line(s.Light.Fade(0.6f), 1.4f));
    }
}
