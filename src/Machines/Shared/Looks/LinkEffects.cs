namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Small things that links are dressed with.</summary>
static class LinkEffects
{
    extension(Component parent)
    {
        /// <summary>Things that fly out of one point when code plays it.</summary>
        public Particles Spray(int count, float speed, params ReadOnlySpan<Sprite> things)
        {
            Particles spray = parent.Burst(count, speed, things);
            spray.playOnAwake = false;
            spray.duration = 0.6f;
            spray.shapeSize = new Vector3(24);
            spray.startSize = new FloatRange(18, 36);
            spray.startLifetime = new FloatRange(0.4f, 0.6f);
            spray.SortingOrder = SortingOrders.Effect;
            return spray;
        }

        /// <summary>Sparks that stay behind where their owner has flown.</summary>
        public Particles Wake(Color color) => parent.Sparkles(26, 26, 70).With(sparks =>
        {
            sparks.useWorldSpace = true;
            sparks.startColor = color;
            sparks.SortingOrder = SortingOrders.Effect;
        });

        /// <summary>A light around a cell or a grid that pulses for as long as it is shown.</summary>
        public Animator PulsingFrame(Color color, Vector2 size, int order, params Func<SpriteRenderer, Clip>[] more)
        {
            Transform frame = parent.Child<Transform>("frame light").Hidden();
            SpriteRenderer halo = frame.Halo(order).Tinted(color).Sized(size.X + 54, size.Y + 54);
            return frame.Animate([new Clip("Pulse", 0.6f).Along(halo, AnimatedProperty.Alpha, (0, 1), (0.3f, 0.55f), (0.6f, 1)).Loops(), .. more.Select(clip => clip(halo))]);
        }
    }

    /// <summary>Words as a picture, for figures, which can't hold texts.</summary>
    public static Sprite Words(string words, float width, float height, Tone tone = Tone.Gold) => Art.Draw(new Picture($"words-{words}-{tone}-{width}x{height}", width, height, c =>
    {
        Shades shades = Shades.Of(tone);
        using SKPath path = Lettering.Fit(words, new SKRect(0, 0, width, height).Grown(-height * 0.16f), spacing: 0.02f);
        c.Draw(path, Ink.Around(Ink.Night, height * 0.26f));
        c.Draw(path, Ink.Around(shades.Edge, height * 0.14f));
        c.Draw(path, Ink.Down(path.Bounds.Top, path.Bounds.Bottom, SKColors.White, shades.Light, shades.Main));
    }));

    /// <summary>Leans to one side and the other, and swells meanwhile.</summary>
    public static Clip Rocking(this Clip clip, Component part, float degrees, float swell = 1) => clip
        .Along(part, AnimatedProperty.RotationZ, (0, 0), (clip.Seconds / 4, degrees), (clip.Seconds * 3 / 4, -degrees), (clip.Seconds, 0)).Pulse(part, swell);

    /// <summary>A light comes up quickly and dies away.</summary>
    public static Clip Flaring(this Clip clip, Component light, float strength = 0.9f) =>
        clip.Along(light, AnimatedProperty.Alpha, (0, 0), (clip.Seconds * 0.3f, strength), (clip.Seconds, 0));

    /// <summary>Springs up, stands, and is gone at the clip's end.</summary>
    public static Clip Popping(this Clip clip, Component part, float start = 0) =>
        clip.Along(part, AnimatedProperty.Scale, (start, 0), (start + 0.2f, 1.15f), (start + 0.35f, 1), (clip.Seconds - 0.2f, 1.04f), (clip.Seconds, 0));
}
