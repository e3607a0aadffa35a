namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What rains, bursts and flashes when something is won.</summary>
static class WinLights
{
    /// <summary>Far more than any screen, so that no edge of it is ever seen.</summary>
    const float Everywhere = 3000;

    extension(Component parent)
    {
        /// <summary>Treasures that fall from above the screen, each kind in a shower of its own, so that pictures aren't changed all the time.</summary>
        public RectTransform Rain(float width, float height, float rate, params ReadOnlySpan<Sprite> treasures)
        {
            const float Gravity = 620;
            float seconds = MathF.Sqrt(2 * (height + 60) / Gravity);
            RectTransform rain = parent.Box("rain").At(0, height / 2 + 60);
            foreach (Sprite treasure in treasures)
            {
                Particles fall = rain.CoinFountain(rate / treasures.Length);
                fall.sprites = treasure.Name.StartsWith("coin", StringComparison.Ordinal) ? fall.sprites : [treasure];
                (fall.shape, fall.shapeSize, fall.spread) = (EmitterShape.Line, new Vector3(width, 0, 0), 30);
                (fall.startSpeed, fall.startLifetime, fall.gravity) = (new FloatRange(0, 90), new FloatRange(seconds * 0.9f, seconds * 1.1f), new Vector3(0, -Gravity, 0));
                fall.startSize = new FloatRange(30, 62);
            }
            return rain;
        }

        /// <summary>Treasures thrown out on all sides from behind the rest, as soon as it is shown.</summary>
        public Particles Burst(int count, float speed, params ReadOnlySpan<Sprite> treasures)
        {
            Particles burst = parent.CoinFountain(0).Named("burst");
            if (treasures.Length > 0)
                burst.sprites = [.. treasures];
            (burst.loop, burst.duration, burst.bursts) = (false, 1, [new ParticleBurst(0, count)]);
            (burst.shape, burst.shapeSize) = (EmitterShape.Circle, new Vector3(90));
            (burst.startSpeed, burst.startLifetime, burst.gravity) = (new FloatRange(speed * 0.08f, speed), new FloatRange(1.2f, 1.9f), new Vector3(0, -1100, 0));
            (burst.startSize, burst.MaxCount) = (new FloatRange(26, 58), Math.Max(200, count));
            burst.Transform.SetAsFirstSibling();
            return burst;
        }

        /// <summary>White light over everything, still invisible.</summary>
        public Image Flash() => parent.Picture(Art.White(), Everywhere, Everywhere).Named("flash").Tinted(Color.White.WithAlpha(0));

        /// <summary>A ring of light that grows over the screen, still invisible.</summary>
        public Image Wave(Color color)
        {
            Image wave = parent.Picture(Ring(), "wave").Sized(300, 300).Tinted(color.WithAlpha(0));
            wave.Material = LightParts.Shining();
            return wave;
        }

        /// <summary>A wall of colour that darkens towards the edges. It hides all behind it, which then needn't be drawn.</summary>
        public Image Night(Color color) => parent.Picture(Shade(), "night").Sized(Everywhere, Everywhere).Tinted(color);
    }

    /// <summary>Blows at these times: light, a ring that grows, and the ground trembles.</summary>
    public static Clip Blows(this Clip clip, Image flash, Image wave, Component ground, float strength, params ReadOnlySpan<float> times)
    {
        const float Light = 0.3f, Spread = 0.6f, Beat = 0.035f;
        float flare = MathF.Min(0.75f, strength / 24);
        float home = ground.RectTransform.AnchoredPosition.X;
        List<(float, float)> light = [], ring = [], size = [], place = [];
        foreach (float time in times)
        {
            light.AddRange([(time - 0.001f, 0), (time, flare), (time + Light * 0.4f, flare * 0.3f), (time + Light, 0)]);
            ring.AddRange([(time - 0.001f, 0), (time, 0.9f), (time + Spread, 0)]);
            size.AddRange([(time, 0.3f), (time + Spread, 8)]);
            place.AddRange(Enumerable.Range(0, 10).Select(i => (time + i * Beat, home + (i % 2 == 0 ? 1 : -1) * strength * (1 - i / 9f))));
        }
        return clip.Along(flash, AnimatedProperty.Alpha, [.. light]).Along(wave, AnimatedProperty.Alpha, [.. ring])
            .Along(wave, AnimatedProperty.Scale, [.. size]).Along(ground, AnimatedProperty.AnchoredX, [.. place]);
    }

    static Sprite Ring() => Art.Draw(new Picture("wave", 256, 256, canvas =>
    {
        foreach ((float width, float alpha) in (ReadOnlySpan<(float, float)>)[(26, 0.25f), (12, 0.5f), (4, 1)])
            using (SkiaSharp.SKPaint line = Ink.Line(SkiaSharp.SKColors.White.Fade(alpha), width).Soft(width / 4))
                canvas.DrawCircle(128, 128, 104, line);
    })
    { Density = 1 });

    static Sprite Shade() => Art.Draw(new Picture("night", 256, 256, canvas =>
        canvas.DrawPaint(Ink.Shade(SkiaSharp.SKShader.CreateRadialGradient(new(128, 128), 72,
            [SkiaSharp.SKColors.White, new(190, 180, 200), new(70, 56, 96)], [0, 0.45f, 1], SkiaSharp.SKShaderTileMode.Clamp))))
    { Density = 1, IsOpaque = true });
}
