namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Light and small things that fly about.</summary>
public static class LightParts
{
    extension(Component parent)
    {
        /// <summary>A soft light of a colour, brighter than what it lies on.</summary>
        public Image Glow(Color color, float size = 200)
        {
            Image glow = parent.Picture(Art.Glow()).Sized(size, size).Tinted(color);
            glow.Material = Shining();
            return glow;
        }

        /// <summary>A picture in the world that shines, scaled to a width.</summary>
        public SpriteRenderer Light(Sprite picture, Color color, float width, int order)
        {
            SpriteRenderer light = parent.Sprite(picture, order).Tinted(color).Scaled(width * Placing.Unit * picture.PixelsPerUnit / picture.Size.X);
            light.SharedMaterial = Shining();
            return light;
        }

        /// <summary>Rays that turn slowly behind what is to be admired.</summary>
        public Image Rays(Color color, float size = 700)
        {
            Image rays = parent.Picture(Art.Rays()).Sized(size, size).Tinted(color).Turning();
            rays.Material = Shining();
            return rays;
        }

        /// <summary>Air that rises from the bottom of an area.</summary>
        public Particles Bubbles(float width, float height, float rate = 3) => parent.MakeParticles("bubbles", [Art.Bubble()], effect =>
        {
            (effect.shape, effect.shapeSize, effect.spread) = (EmitterShape.Line, new Vector3(width, 0, 0), 6);
            (effect.rate, effect.startSize, effect.prewarm) = (rate, new FloatRange(8, 28), true);
            (effect.startSpeed, effect.startLifetime) = (new FloatRange(height / 9, height / 5), new FloatRange(4, 6));
            effect.colorOverLife = Vanishing(0.7f);
        });

        /// <summary>Stars of light that come and go all over an area.</summary>
        public Particles Sparkles(float width, float height, float rate = 8) => parent.MakeParticles("sparkles", [Art.Sparkle()], effect =>
        {
            (effect.shape, effect.shapeSize) = (EmitterShape.Box, new Vector3(width, height, 0));
            (effect.rate, effect.startSpeed, effect.startSize) = (rate, new FloatRange(0, 6), new FloatRange(14, 44));
            (effect.startLifetime, effect.spin) = (new FloatRange(0.6f, 1.3f), new FloatRange(-60, 60));
            effect.sizeOverLife = Curves.Through((0, 0), (0.4f, 1), (1, 0));
            effect.SharedMaterial = Shining();
        });

        /// <summary>Coins thrown up from one point, which fall out of the picture.</summary>
        public Particles CoinFountain(float rate = 24, float speed = 900) => parent.MakeParticles("coins", [.. Enumerable.Range(0, 5).Select(i => Art.TurningCoin(i))], effect =>
        {
            (effect.shape, effect.shapeSize, effect.spread) = (EmitterShape.Cone, new Vector3(30), 32);
            (effect.rate, effect.startSpeed, effect.startSize) = (rate, new FloatRange(speed * 0.75f, speed * 1.1f), new FloatRange(36, 60));
            (effect.startLifetime, effect.spin, effect.gravity) = (new FloatRange(1.8f, 2.4f), new FloatRange(-240, 240), new Vector3(0, -1500, 0));
        });

        Particles MakeParticles(string name, List<Sprite> sprites, Action<Particles> set)
        {
            Particles effect = parent.Child<Particles>(name);
            effect.sprites = sprites;
            set(effect);
            if (effect.Transform is not RectTransform)
                effect.Transform.LocalScale = new Vector3(Placing.Unit);
            return effect;
        }
    }

    /// <summary>Each tree gets a copy, since it is stored with the tree.</summary>
    internal static Engine.Material Shining() => new() { Additive = true };

    static Gradient Vanishing(float opacity) =>
        new([new ColorKey(Color.White, 0)], [new AlphaKey(0, 0), new AlphaKey(opacity, 0.15f), new AlphaKey(opacity, 0.75f), new AlphaKey(0, 1)]);
}
