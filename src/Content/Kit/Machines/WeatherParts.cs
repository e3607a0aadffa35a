/*
 * Adds one "weather" object to a parent and fills it with what the theme's weather calls for.
 * AddWeather picks the helpers: some set up particles, others make sprites that move by looping
 * clips. Places are counted from the middle of the screen, so its edges lie at half its size. All
 * of it is drawn at one order, just above the background and behind the reels' ground.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The layer that moves between a scenery and the cabinet. It is made of few and small things, since pixels are the budget.</summary>
public static class WeatherParts
{
    const int Order = SortingOrders.Background + 2;

    public static Transform AddWeather(this Component parent, Theme theme, Vector2 screen)
    {
        Transform layer = parent.Child<Transform>("weather");
        switch (theme.Weather)
        {
            case Weather.Bubbles:
                Rise(layer, screen);
                break;
            case Weather.Fish:
                Rise(layer, screen);
                Cross(layer, screen, [Art.Bit("tropical-fish", 64), Art.Bit("fish", 44), Art.Bit("tropical-fish:hue140", 52)], Color.White, 26, screen.Y * 0.26f);
                break;
            case Weather.Clouds:
                Color cloud = Color.Hex(theme.Time switch { TimeOfDay.Day => "ffffffd0", TimeOfDay.Dusk => "ffd0c8a0", _ => "8898d070" });
                Cross(layer, screen, [Art.Cloud(), Art.Cloud(), Art.Cloud()], cloud, 70, screen.Y * 0.34f);
                break;
            case Weather.Searchlights:
                Sweep(layer, screen, theme.Accent);
                Twinkle(layer, screen, theme.Accent, 5);
                break;
            case Weather.Embers or Weather.Fireflies:
                Glimmer(layer, screen, theme.Weather == Weather.Embers);
                break;
            case Weather.Meteors:
                Twinkle(layer, screen, Color.White, 8);
                Shoot(layer, screen);
                break;
            case Weather.Snow or Weather.Petals or Weather.Leaves or Weather.Confetti:
                Fall(layer, screen, Art.Bits(theme), theme.Weather == Weather.Snow ? 7 : 3);
                break;
            // Any weather without a case of its own ends up here and still gets some sparkles.
            default:
                Twinkle(layer, screen, theme.Accent, 9);
                break;
        }
        return layer;
    }

    /// <summary>
    /// The source sits 20 below the lower edge: on a screen 1000 high that is y = -520.
    /// </summary>
    static void Rise(Transform layer, Vector2 screen) => layer.Bubbles(screen.X, screen.Y, 2.5f).At(0, -screen.Y / 2 - 20).SortingOrder = Order;

    static Particles Twinkle(Transform layer, Vector2 screen, Color color, float rate)
    {
        Particles stars = layer.Sparkles(screen.X, screen.Y, rate);
        // Both ends of the colour range are equal, so all stars have one colour, 30 percent of the
        // way to white.
        stars.startColor = stars.otherStartColor = Color.Lerp(color, Color.White, 0.3f);
        stars.SortingOrder = Order;
        return stars;
    }

    static void Glimmer(Transform layer, Vector2 screen, bool rises)
    {
        // The white passed here doesn't last, as both start colours are set anew below. Twinkle is
        // used for the sparkles and their sorting order.
        Particles lights = Twinkle(layer, screen, Color.White, rises ? 26 : 12);
        lights.sprites = [Art.Glow()];
        lights.startColor = Color.Hex(rises ? "ff7a20" : "b0ffd0");
        lights.otherStartColor = Color.Hex("ffe870");
        lights.startSize = new FloatRange(10, 24);
        lights.startLifetime = new FloatRange(2, 3.5f);
        lights.startSpeed = rises ? new FloatRange(50, 130) : new FloatRange(8, 26);
        lights.spread = rises ? 20 : 180;
        lights.prewarm = true;
    }

    static void Fall(Transform layer, Vector2 screen, List<Sprite> bits, float rate)
    {
        // The bubbles' source is moved to the upper edge and turned round. At 172 degrees instead
        // of 180 things fall with a slant of 8, and the extra fifth of width helps to cover the
        // sides.
        Particles falling = layer.Bubbles(screen.X * 1.2f, screen.Y, rate).Named("falling").At(0, screen.Y / 2).Turned(172);
        falling.sprites = bits;
        falling.startSize = new FloatRange(12, 28);
        falling.spin = new FloatRange(-90, 90);
        falling.spread = 18;
        falling.SortingOrder = Order;
    }

    /// <summary>Things that pass from right to left, each at its own height and pace.</summary>
    static void Cross(Transform layer, Vector2 screen, Sprite[] things, Color color, float seconds, float top)
    {
        // On a screen 1000 wide the way ends at 700, while the edge is at 500. A thing can be 400
        // wide and still be out of sight when Pass starts again on the other side.
        float end = screen.X * 0.7f;
        for (int i = 0; i < things.Length; i++)
        {
            // Each thing is 13 percent of the screen lower than the one before: clouds are at
            // 0.34, 0.21 and 0.08 of its height.
            SpriteRenderer thing = layer.Sprite(things[i], Order).Tinted(color).At(0, top - i * screen.Y * 0.13f);
            // Each begins further along its way, leaves on the left and comes back in on the right.
            float time = seconds * (1 + i * 0.23f), share = new[] { 0.86f, 0.14f, 0.95f }[i % 3], turn = time * share;
            // The share is the part of the way still to go, and Enter takes the same share of the
            // time, so the pace doesn't change when Pass takes over. For the first cloud on a
            // screen 1000 wide: start 700 * 0.72 = 504, then 1204 in 60.2 seconds, which is 20 a
            // second, just like 1400 in 70.
            Vector2 start = new(end * (2 * share - 1), 0);
            thing.Animate(
                new Clip("Enter", turn).Move(thing, start, new(-end, 0), Ease.Linear).Then("Pass"),
                new Clip("Pass", time).Move(thing, new(end, 0), new(-end, 0), Ease.Linear).Loops());
        }
    }

    static void Sweep(Transform layer, Vector2 screen, Color color)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The lamp is the pivot: the beam hangs above it as a child, so swaying the lamp
            // swings the beam from its foot.
            Transform lamp = layer.Child<Transform>("searchlight").At(side * screen.X * 0.43f, -screen.Y * 0.36f);
            SpriteRenderer beam = lamp.Sprite(Art.Trail(), Order).Tinted(Color.Lerp(color, Color.White, 0.5f).WithAlpha(0.5f)).At(0, 270).Turned(-90);
            beam.Transform.LocalScale = new Vector3(2.9f, 2.2f, 1);
            beam.SharedMaterial = LightParts.Shining();
            // The sides lean opposite ways and take 5 and 7 seconds, so they keep drifting out of
            // step.
            lamp.Swaying(side * 15, 6 + side);
        }
    }

    static void Shoot(Transform layer, Vector2 screen)
    {
        // The turn has to fit the path below, which goes left and falls by a quarter of its width:
        // 180 degrees plus about 14.
        SpriteRenderer meteor = layer.Sprite(Art.Trail(), Order).At(0, screen.Y * 0.34f).Turned(194);
        meteor.SharedMaterial = LightParts.Shining();
        // The flight takes the first 2.2 of 5 seconds; for the rest the meteor waits out of sight
        // beyond the left edge.
        meteor.Animate(new Clip("Shoot", 5).Move(meteor, new(screen.X, screen.X / 4), new(-screen.X, -screen.X / 4), Ease.Linear, 0, 2.2f).Loops());
    }
}
