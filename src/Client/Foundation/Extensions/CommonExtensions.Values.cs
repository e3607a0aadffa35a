/*
 * Converts float arrays into vectors by their leading elements and an angle into a direction,
 * tests text for prefixes and hands it to the clipboard.
 */
namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

partial class CommonExtensions
{
    /// <summary>All zeros when there are fewer numbers, as for the other sizes.</summary>
    public static Float2 ToFloat2(this float[] values) => values is [var x, var y, ..] ? new Float2(x, y) : default;

    /// <summary>
    /// Further numbers are ignored: 1, 2, 3, 4 gives (1, 2, 3). A null array doesn't match the
    /// pattern either and gives zeros.
    /// </summary>
    public static Float3 ToFloat3(this float[] values) => values is [var x, var y, var z, ..] ? new Float3(x, y, z) : default;

    public static Float5 ToFloat5(this float[] values) =>
        values is [var x, var y, var z, var w, var v, ..] ? new Float5(x, y, z, w, v) : default;

    public static Float6 ToFloat6(this float[] values) =>
        values is [var x, var y, var z, var w, var v, var u, ..] ? new Float6(x, y, z, w, v, u) : default;

    public static Vector2 ToVector2(this float[] values) => values is [var x, var y, ..] ? new Vector2(x, y) : default;

    /// <summary>The direction on the ground at this angle in degrees.</summary>
    public static Vector3 ToHorizontalVector(this float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
        // 0 degrees points along X and 90 along Z.
        return new Vector3(cos, 0, sin);
    }

    /// <summary>
    /// Case counts, and an empty list matches nothing; FindInParent tests object names with this.
    /// </summary>
    public static bool StartsWith(this string text, string[] starts) =>
        Array.Exists(starts, start => text.StartsWith(start, StringComparison.Ordinal));

    public static void CopyToClipboard(this string text) => World.Current!.Services.Clipboard = text;
}
