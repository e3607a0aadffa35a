/*
 * Builds fish skin patterns as functions that take the colour so far and a point on the skin and
 * return the new colour, so a mark applied later lies on top. Patterns that lay on a colour pass
 * Layer a cover from 0 to 1, or pass Rimmed a signed distance; these two parse the hex colours
 * once, outside the function they return, and do the mixing. Gills and Pleats darken the colour
 * already there instead.
 */
namespace Pelmora.Content;

using System.Numerics;
using static System.MathF;
using static Shading;

/// <summary>The patterns that fish wear. Places and widths are in body lengths.</summary>
static class Marks
{
    public const string Black = "14142a", White = "ffffff";

    /// <summary>A bar from back to belly, curved like the gills, with a rim.</summary>
    public static Mark Bar(string color, string rim, float along, float width, float curve = 0.6f) =>
        Rimmed(color, rim, 0.016f, at => Abs(at.Along - along + at.Height * at.Height * curve) - width);

    /// <summary>A line from the head to the tail.</summary>
    public static Mark Stripe(string color, float height, float width, float from = 0.2f) =>
        Layer(color, at => at.IsFin ? 0 : Inside(Abs(at.Height - height * (1.2f - at.Along * at.Along)) - width) * Ramp(from - 0.04f, from, at.Along));

    public static Mark Dot(string color, string rim, float along, float height, float radius, float stretch = 1) =>
        Rimmed(color, rim, 0.018f, at => Length((at.Along - along) / stretch, at.Height - height) - radius);

    /// <summary>
    /// Closeness is an angular rate, so bars lie 2π / closeness apart: 63 puts them about 0.1 of a
    /// body length apart.
    /// </summary>
    public static Mark Bars(string color, float closeness, float waviness = 0) => Layer(color, at =>
        Ramp(0.2f, 0.45f, Sin((at.Along + at.Height * at.Height * 0.7f) * closeness + 2 + waviness * Clouds(at.Along * 9, at.Height * 14))) * Flank(at) * Ramp(-0.7f, -0.2f, at.Up));

    public static Mark Lines(string color, float closeness, float slope = 0) => Layer(color, at =>
        Ramp(0.3f, 0.6f, Sin((at.Height - at.Along * slope + 0.03f * Sin(at.Along * 6)) * closeness)) * Flank(at));

    public static Mark Rings(string color, float closeness) => Layer(color, at => Ramp(0.45f, 0.7f, Sin(Length(at.Along - 0.74f, at.Height) * closeness)));

    /// <summary>
    /// Size is measured in cells, so 0.27 with a closeness of 20 gives spots with a radius of
    /// 0.0135 body lengths.
    /// </summary>
    public static Mark Spots(string color, float closeness, float size = 0.27f, float lowest = -2) => Layer(color, at =>
        Ramp(size + 0.03f, size - 0.03f, Cells(at.Along * closeness, at.Height * closeness).Nearest) * Flank(at) * Ramp(lowest - 0.1f, lowest, at.Up));

    /// <summary>
    /// On the border between two cells the two nearest points are equally far, so a small
    /// difference marks a thread of the net.
    /// </summary>
    public static Mark Net(string color, float closeness) => Layer(color, at =>
        Cells(at.Along * closeness, at.Height * closeness) is var (nearest, second) ? Ramp(0.16f, 0.08f, second - nearest) * Flank(at) : 0);

    public static Mark Maze(string color) => Layer(color, at => Ramp(0.2f, 0.5f, Sin(Clouds(at.Along * 6, at.Height * 9 + 4) * 17)));

    /// <summary>
    /// Share sets a noise threshold, not an exact area: 0.5 puts the edge between 0.48 and 0.52,
    /// and a larger share lowers it.
    /// </summary>
    public static Mark Patches(string color, float shift, float share = 0.5f) => Layer(color, at =>
        at.IsFin ? 0 : Ramp(0.98f - share, 1.02f - share, Clouds(at.Along * 6 + shift, at.Height * 7 + 9)));

    /// <summary>Everything behind a place, or before it when the two are swapped.</summary>
    public static Mark Dipped(string color, float from, float to) => Layer(color, at => Ramp(from, to, at.Along + (Clouds(at.Along * 50, at.Height * 50) - 0.5f) * 0.04f));

    /// <summary>
    /// The first ellipse lets the colour in; the second has its bounds the other way round and cuts
    /// a hole in it.
    /// </summary>
    public static Mark Saddle(string color) => Layer(color, at =>
        Ramp(1.02f, 0.98f, Length((at.Along - 0.6f) / 0.4f, (at.Up - 0.68f + at.Along * 0.5f) / 0.42f)) * Ramp(0.96f, 1.04f, Length((at.Along - 0.5f) / 0.15f, (at.Up - 0.4f) / 0.2f)));

    public static Mark Gills => (color, at) =>
        color * (1 - 0.3f * Ramp(0.6f, 0.95f, Sin((at.Along + at.Height * at.Height * 2) * 260)) * Inside(Abs(at.Along - 0.27f) - 0.045f) * Ramp(0.5f, 0.3f, Abs(at.Up)));

    /// <summary>The pleats on a whale's throat.</summary>
    public static Mark Pleats => (color, at) =>
        at.IsFin ? color : color * (1 - 0.25f * Ramp(0.4f, 0.9f, Sin(Acos(at.Up) * 34)) * Ramp(-0.3f, -0.4f, at.Up) * Ramp(0.6f, 0.45f, at.Along));

    /// <summary>
    /// Turns a signed distance, negative inside, into cover. The higher bound comes first, so the
    /// cover falls from 1 to 0 as the distance grows past the edge.
    /// </summary>
    static float Inside(float distance) => Ramp(0.004f, -0.004f, distance);

    static float Flank(SkinPoint at) => at.IsFin ? 0 : Ramp(0.22f, 0.27f, at.Along);

    static Mark Layer(string hex, Func<SkinPoint, float> cover)
    {
        Vector3 tone = Rgb(hex);
        return (color, at) => Mix(color, tone, cover(at));
    }

    static Mark Rimmed(string hex, string rimHex, float rimWidth, Func<SkinPoint, float> distanceOf)
    {
        Vector3 tone = Rgb(hex), rim = Rgb(rimHex);
        return (color, at) => distanceOf(at) is var distance ? Mix(Mix(color, rim, Inside(distance - rimWidth)), tone, Inside(distance)) : color;
    }
}
