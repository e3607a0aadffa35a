/*
 * Builds the backdrop of the lobby under the component it is called on. OpenLobbySea lays down the
 * palace picture first, then shafts of light, lanes of fish and bubbles, so the moving things are
 * added over the still one. SeasonalSnow adds a snowfall that starts hidden and returns the skin
 * that can show it; LobbyScenes calls it on the same canvas afterwards and hands that skin to the
 * lobby's manager.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Skin;

/// <summary>What lies behind the cards: a palace in bright water, with light, fish and air that never stand still.</summary>
static class LobbySea
{
    /// <summary>How far a fish swims beyond the screen before it turns up at the other side.</summary>
    const float Beyond = 980;

    static readonly Theme theme = new("Lobby") { Scenery = Scenery.Palace, Main = Color.Hex("1b7fd6"), Accent = Color.Hex("ffc83a"), Light = Color.Hex("2a6fe0"), Seed = 11 };

    extension(Component parent)
    {
        /// <summary>Fills a screen of any shape.</summary>
        public void OpenLobbySea()
        {
            Sprite palace = Art.Background(theme);
            // The ratio comes from the picture itself, so on a screen of another shape it keeps
            // its proportions and runs over the edges instead of leaving a gap.
            AspectFitter fitter = parent.Picture(palace, "palace").Filling().Add<AspectFitter>();
            (fitter.mode, fitter.ratio) = (AspectMode.EnvelopeParent, palace.Size.X / palace.Size.Y);
            foreach ((float x, float size, float lean, float seconds) in (ReadOnlySpan<(float, float, float, float)>)[(-470, 1.2f, 5, 7), (-90, 1.05f, 3, 9), (380, 1.3f, -4, 8)])
                parent.LightShaft(x, size, lean, seconds);
            parent.PassingFish(4, 214, 34, 1, 0.36f);
            parent.PassingFish(16, -40, 25, -1, 0.5f);
            parent.PassingFish(9, 120, 41, -1, 0.42f);
            parent.PassingFish(0, -205, 19, 1, 0.72f);
            parent.Bubbles(1200, 760, 4).Pinned(Side.Bottom, 0, -20);
        }

        /// <summary>Falls as long as a machine is dressed for Christmas.</summary>
        public SceneObjectSkin SeasonalSnow()
        {
            SceneObjectSkin season = parent.Child<SceneObjectSkin>("season").Filling();
            Particles snow = season.Bubbles(1300, 760, 14).Named("snow").Pinned(Side.Top, 0, 20).Hidden();
            snow.sprites = [Art.Glow()];
            // Bubbles rise, so turning their whole emitter upside down makes these fall from the
            // top edge.
            snow.Transform.LocalScale = new Vector3(1, -1, 1);
            (snow.startSize, snow.spin) = (new FloatRange(14, 38), new FloatRange(0, 0));
            season.useGlobalSkin = false;
            // None has no target, so the snow belongs to the Christmas skin alone.
            season.skinInfoList = [new() { skinType = SkinType.None }, new() { skinType = SkinType.Christmas, target = snow.Transform }];
            return season;
        }

        void LightShaft(float x, float size, float lean, float seconds)
        {
            RectTransform beam = parent.Box("beam").Pinned(Side.Top, x, 50);
            Image light = beam.Picture(Art.Shaft()).Pinned(Side.Top).Scaled(size).Tinted(Color.Hex("fff6d060"));
            light.Material = LightParts.Shining();
            light.Twinkling(0.3f, seconds);
            // The sway gets 1.7 times the twinkle's time, 11.9 against 7 seconds for the first
            // shaft, so the two drift out of step.
            beam.Swaying(lean, seconds * 1.7f);
        }

        /// <param name="way">1 to the right, -1 to the left.</param>
        void PassingFish(int kind, float height, float seconds, int way, float size)
        {
            RectTransform lane = parent.Box($"lane of fish {kind}").At(0, height);
            Image fish = lane.Picture(Art.Fish(kind), "fish");
            // A fish going right gets a negative X scale, which mirrors the picture; one going
            // left keeps it as drawn.
            fish.Transform.LocalScale = new Vector3(-way * size, size, 1);
            // With way 1 the fish crosses its lane from -980 to 980, about 58 units a second when
            // it takes 34 seconds. The height starts and ends at 0, so the loop doesn't jerk.
            lane.Animate(new Clip("Idle", seconds)
                .Along(fish, AnimatedProperty.AnchoredX, (0, -Beyond * way), (seconds, Beyond * way))
                .Along(fish, AnimatedProperty.AnchoredY, (0, 0), (seconds * 0.25f, 24), (seconds * 0.5f, -14), (seconds * 0.75f, 20), (seconds, 0)).Loops());
        }
    }
}
