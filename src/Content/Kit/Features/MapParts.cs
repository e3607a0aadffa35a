namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The names by which code sets a piece of a map: still ahead, being reached, left behind.</summary>
public sealed record MapStates(string Ahead, string Reached, string Behind);

/// <summary>Maps that are walked step by step: a route, pieces of road, and stops.</summary>
public static class MapParts
{
    const float DotPitch = 17, StopRadius = 26;

    /// <summary>Places along rows that wind from the bottom left upwards, the start first.</summary>
    /// <param name="sway">How far the places leave their rows.</param>
    public static Vector2[] WindingRoute(int places, int perRow, float width, float height, float sway = 16)
    {
        int rows = (places + perRow - 1) / perRow;
        return [.. Enumerable.Range(0, places).Select(i =>
        {
            int row = i / perRow, column = row % 2 == 0 ? i % perRow : perRow - 1 - i % perRow;
            return new Vector2((column / (perRow - 1f) - 0.5f) * width, (row / Math.Max(1f, rows - 1) - 0.5f) * height + sway * MathF.Sin(i * 2.1f));
        })];
    }

    extension(Component parent)
    {
        /// <summary>Dots from one place to the next, which light one after the other as it is reached.</summary>
        public Animator Road(Vector2 from, Vector2 to, MapStates states, float seconds = 0.7f)
        {
            RectTransform road = parent.Box("road");
            float length = Vector2.Distance(from, to);
            int dots = Math.Max(2, (int)((length - 2 * StopRadius) / DotPitch));
            Clip ahead = new(states.Ahead), reached = new(states.Reached, seconds), behind = new(states.Behind);
            for (int i = 0; i < dots; i++)
            {
                Vector2 place = Vector2.Lerp(from, to, (StopRadius + (i + 0.5f) / dots * (length - 2 * StopRadius)) / length);
                Image dot = road.Picture(Art.Knob(Tone.White), 11, 11).At(place.X, place.Y);
                Image lit = dot.Picture(Art.Knob(Tone.Gold), 18, 18).Hidden();
                ahead.Hide(lit);
                reached.Show(lit, seconds * i / dots);
                behind.Show(lit);
            }
            return road.Animate(ahead, reached, behind);
        }

        /// <summary>A stop: its own picture while it lies ahead, in a light when it is reached, ticked off when it is behind.</summary>
        /// <param name="marker">Shown only while it is reached: the place for whoever walks the map.</param>
        /// <param name="waiting">Shown only while it still lies ahead, such as who hasn't set out yet. Its place counts from the stop.</param>
        public Animator Stop(Vector2 place, Sprite picture, MapStates states, out RectTransform marker, RectTransform? waiting = null)
        {
            RectTransform stop = parent.Box("stop").At(place.X, place.Y);
            Image light = stop.Glow(Color.Hex("ffd24a"), 170).Hidden(), body = stop.Picture(picture, "body");
            Image tick = stop.Picture(Art.Check(true), 32, 32).At(18, -16).Hidden();
            marker = stop.Box("marker").Hidden();
            Clip ahead = new Clip(states.Ahead).Hide(light).Hide(tick).Hide(marker).Fade(body, 1, 1);
            Clip reached = new Clip(states.Reached, 0.6f).Show(light).Hide(tick).Show(marker).Fade(body, 1, 1).Pulse(body, 1.3f);
            Clip behind = new Clip(states.Behind).Hide(light).Show(tick).Hide(marker).Fade(body, 0.7f, 0.7f);
            if (waiting is not null)
            {
                waiting.SetParent(stop, false);
                ahead.Show(waiting);
                reached.Hide(waiting);
                behind.Hide(waiting);
            }
            return stop.Animate(ahead, reached, behind);
        }
    }
}
