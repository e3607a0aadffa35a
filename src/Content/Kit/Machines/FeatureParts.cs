namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Machine;

/// <summary>What features of machines are made of: things that fly, wheels that turn, pots that fill.</summary>
public static class FeatureParts
{
    const float EndTime = 0.5f;

    extension(Component parent)
    {
        /// <summary>
        /// Something that flies in an arc and bursts into light where it arrives. It doesn't show until code plays it or a copy of it.
        /// </summary>
        public MovableEffect Flight(Sprite picture, Color light, float size = 90, float seconds = 0.6f)
        {
            MovableEffect effect = parent.Child<MovableEffect>("flight");
            CurveMovement flying = effect.Child<CurveMovement>("flying");
            (flying.duration, flying.animationCurve) = (seconds, Curves.Ease(Ease.InOutQuad));
            Particles trail = flying.Sparkles(size * 0.4f, size * 0.4f, 70);
            (trail.useWorldSpace, trail.startColor, trail.SortingOrder) = (true, light, Orders.Effect);
            SpriteRenderer body = flying.Sprite(picture, Orders.Effect + 1, "body");
            body.Scaled(size * Placing.Unit / (picture.Size.Y / picture.PixelsPerUnit)).Turning(1.2f);

            Transform end = effect.Child<Transform>("end");
            SpriteRenderer flash = end.Sprite(Art.Glow(), Orders.Effect + 2, "flash").Tinted(light);
            flash.SharedMaterial = LightParts.Shining();
            end.Animate(new Clip("Burst", EndTime).Scale(flash, 0.4f, 3, Ease.OutCubic).Fade(flash, 1, 0, Ease.InQuad));
            effect.presets = [new() { movableEffect = flying, movableEffectAutoDisable = true, endEffect = end.SceneObject, endDuration = EndTime }];
            return effect;
        }

        /// <summary>A wheel with a wedge for each text, the first one at the pointer, the others with the clock.</summary>
        public Wheel Wheel(float size, params string[] texts) => parent.Wheel(size, [Tone.Coral, Tone.Teal, Tone.Purple, Tone.Gold], texts);

        /// <param name="tones">Of the wedges in turn.</param>
        public Wheel Wheel(float size, Tone[] tones, params string[] texts)
        {
            Transform stand = parent.Child<Transform>("wheel");
            Wheel wheel = stand.Child<Wheel>("disc");
            wheel.items = [.. texts.Select(_ => new Wheel.WheelItem())];
            wheel.Sprite(Disc(size, tones, texts.Length), Orders.Display);
            float step = 360f / texts.Length;
            for (int i = 0; i < texts.Length; i++)
            {
                Transform arm = wheel.Child<Transform>($"wedge {i}").Turned(-i * step);
                arm.Letters(texts[i], size * 0.085f, Orders.Display + 1, Faces.White).At(0, size * 0.285f, size * 0.29f, size * 0.1f).Turned(90);
            }
            stand.Sprite(Art.Knob(Tone.Gold), Orders.Display + 2, "hub").Scaled(size / 300);
            stand.Sprite(Art.Beak(Tone.Gold), Orders.Display + 3, "pointer").At(0, size * 0.49f).Scaled(size / 260);
            return wheel;
        }

        /// <summary>A vessel that looks fuller from level to level, for code to turn on by number.</summary>
        public VisibleToggle Pot(float size, int levels, Tone tone = Tone.Gold)
        {
            VisibleToggle pot = parent.Child<VisibleToggle>("pot");
            pot.type = VisibleToggleType.Multiple;
            for (int i = 0; i < levels; i++)
            {
                Transform level = pot.Child<Transform>($"level {i}");
                SpriteRenderer chest = level.Sprite(Art.Chest(i > 0, tone), Orders.Display).Scaled(size / 128 * (1 + 0.12f * i / levels));
                if (i > 0)
                    level.Sparkles(size, size * 0.6f, 4 * i).SortingOrder = Orders.Display + 1;
                chest.Breathing(0.02f + 0.015f * i);
                level.SceneObject.SetActive(i == 0);
                pot.targets.Add(level.SceneObject);
            }
            return pot;
        }
    }

    static Sprite Disc(float size, Tone[] tones, int wedges) => Art.Draw(new Picture($"wheel-{size}-{wedges}-{string.Join('.', tones)}", size, size, c =>
    {
        float step = 360f / wedges, middle = size / 2, rim = size * 0.045f;
        c.Disc(middle, middle, middle - 2, Ink.Fill(Shades.Of(Tone.Gold).Edge));
        c.Disc(middle, middle, middle - 4, Ink.Down(0, size, Shades.Of(Tone.Gold).Shine, Shades.Of(Tone.Gold).Main, Shades.Of(Tone.Gold).Dark));
        SKRect inner = new(rim + 4, rim + 4, size - rim - 4, size - rim - 4);
        for (int i = 0; i < wedges; i++)
        {
            Shades s = Shades.Of(tones[i % tones.Length]);
            using SKPathBuilder wedge = new();
            wedge.MoveTo(middle, middle);
            wedge.ArcTo(inner, -90 + (i - 0.5f) * step, step, false);
            wedge.Close();
            using SKPath path = wedge.Detach();
            c.Draw(path, Ink.Shade(SKShader.CreateRadialGradient(new(middle, middle), middle, [s.Dark, s.Main, s.Light], [0.1f, 0.6f, 1], SKShaderTileMode.Clamp)));
            c.Draw(path, Ink.Line(s.Edge, size * 0.008f));
        }
        for (int i = 0; i < 24; i++)
        {
            (float sine, float cosine) = MathF.SinCos(i * MathF.Tau / 24);
            c.Disc(middle + cosine * (middle - rim / 2 - 3), middle + sine * (middle - rim / 2 - 3), rim * 0.28f, Ink.Fill(i % 2 == 0 ? SKColors.White : Shades.Of(Tone.Gold).Shine));
        }
    }));
}
