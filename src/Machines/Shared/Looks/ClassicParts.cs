namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What the cabinets of old have in common.</summary>
static class ClassicParts
{
    /// <summary>Bulbs at these places, in three groups that a clip can light in turn.</summary>
    public static SpriteRenderer[] Bulbs(this Component parent, IEnumerable<Vector2> places, Color light, int order) =>
        [.. places.Select(place => parent.Sprite(Art.Pearl(18, Tone.Gold), order, "bulb").At(place.X, place.Y).Light(Art.Glow(), light, 54, order + 1))];

    /// <summary>The light runs along the bulbs once in the clip, which loops.</summary>
    public static Clip Chasing(this Clip clip, SpriteRenderer[] bulbs)
    {
        const int Phases = 3;
        foreach ((int i, SpriteRenderer bulb) in bulbs.Index())
            clip.Along(bulb, AnimatedProperty.Alpha, [.. Enumerable.Range(0, Phases + 1).Select(phase => (clip.Seconds * phase / Phases, phase % Phases == i % Phases ? 1 : 0.1f))]);
        return clip.Loops();
    }

    /// <summary>Swells and fades once in the clip.</summary>
    public static Clip Beating(this Clip clip, Component light, float strength = 1) =>
        clip.Along(light, AnimatedProperty.Alpha, (0, strength * 0.35f), (clip.Seconds / 2, strength), (clip.Seconds, strength * 0.35f));

    /// <summary>A bill of the house, with a rosette in its middle for a value.</summary>
    public static Sprite Banknote(Tone tone, float width, float height, string value = "") => Art.Draw(new Picture($"banknote-{tone}-{width}-{height}-{value}", width, height, c =>
    {
        Shades s = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        SKRect paper = new(3, 3, width - 3, height - 5), face = paper.Grown(-7);
        c.Box(paper.Moved(0, 2), 8, Ink.Fill(Ink.Night.Fade(0.6f)).Soft(1.5f));
        c.Box(paper, 8, Ink.Fill(s.Edge));
        c.Box(paper.Grown(-1.5f), 7, Ink.Down(paper.Top, paper.Bottom, SKColors.White, s.Shine, s.Light));
        c.Box(face, 4, Ink.Down(face.Top, face.Bottom, s.Main, s.Dark));
        using SKPath inside = Shapes.Rounded(face, 4);
        c.Within(inside, () =>
        {
            for (float radius = 8; radius < width / 2; radius += 6)
                c.Oval(face.MidX, face.MidY, radius * 1.3f, radius, Ink.Line(s.Light.Fade(0.4f), 1));
            foreach (float x in (float[])[face.Left, face.Right])
                foreach (float y in (float[])[face.Top, face.Bottom])
                    c.Disc(x, y, height * 0.15f, Ink.Round(x, y, height * 0.15f, gold.Shine, gold.Main));
        });
        c.Oval(face.MidX, face.MidY, width * 0.33f, height * 0.36f, Ink.Fill(s.Edge.Fade(0.75f)));
        c.Oval(face.MidX, face.MidY, width * 0.33f, height * 0.36f, Ink.Line(gold.Light, 1.6f));
        if (value == "")
            return;
        using SKPath digits = Lettering.Fit(value, face.Grown(-8));
        CardLetters.Jewel(c, digits, Shades.Of(Tone.White), gold);
    }));
}
