namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

/// <summary>What features of machines are made of: things that fly, pots that fill.</summary>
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
            (trail.useWorldSpace, trail.startColor, trail.SortingOrder) = (true, light, SortingOrders.Effect);
            SpriteRenderer body = flying.Sprite(picture, SortingOrders.Effect + 1, "body");
            body.Scaled(size * Placing.Unit / (picture.Size.Y / picture.PixelsPerUnit)).Turning(1.2f);

            Transform end = effect.Child<Transform>("end");
            SpriteRenderer flash = end.Sprite(Art.Glow(), SortingOrders.Effect + 2, "flash").Tinted(light);
            flash.SharedMaterial = LightParts.Shining();
            end.Animate(new Clip("Burst", EndTime).Scale(flash, 0.4f, 3, Ease.OutCubic).Fade(flash, light.A, 0, Ease.InQuad));
            effect.presets = [new() { movableEffect = flying, movableEffectAutoDisable = true, endEffect = end.SceneObject, endDuration = EndTime }];
            return effect;
        }

        /// <summary>A vessel that looks fuller from level to level, for code to turn on by number.</summary>
        public VisibleToggle Pot(float size, int levels, Tone tone = Tone.Gold)
        {
            VisibleToggle pot = parent.Child<VisibleToggle>("pot");
            pot.type = VisibleToggleType.Multiple;
            for (int i = 0; i < levels; i++)
            {
                Transform level = pot.Child<Transform>($"level {i}");
                SpriteRenderer chest = level.Sprite(Art.Chest(i > 0, tone), SortingOrders.Display).Scaled(size / 128 * (1 + 0.12f * i / levels));
                if (i > 0)
                    level.Sparkles(size, size * 0.6f, 4 * i).SortingOrder = SortingOrders.Display + 1;
                chest.Breathing(0.02f + 0.015f * i);
                level.SceneObject.SetActive(i == 0);
                pot.targets.Add(level.SceneObject);
            }
            return pot;
        }
    }
}
