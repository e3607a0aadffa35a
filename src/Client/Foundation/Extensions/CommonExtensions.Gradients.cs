/*
 * Compares gradients key by key or by sampled colours; two colours count as equal when their RGBA
 * distance is below 0.00001, while key times and alpha keys must match exactly.
 */
namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

partial class CommonExtensions
{
    /// <summary>Whether both have the same keys.</summary>
    public static bool Compare(this Gradient a, Gradient b) =>
        a.ColorKeys.Count == b.ColorKeys.Count
        && a.AlphaKeys.SequenceEqual(b.AlphaKeys)
        && a.ColorKeys.Zip(b.ColorKeys).All(pair => pair.First.Time == pair.Second.Time && AreEqual(pair.First.Color, pair.Second.Color));

    /// <summary>Whether both show the same colours at so many places along their length.</summary>
    public static bool QuickCompare(this Gradient a, Gradient b, int testInterval)
    {
        for (int i = 0; i < testInterval; i++)
        {
            // Five samples lie at 0, 0.25, 0.5, 0.75 and 1; a single one is taken at 0, which
            // avoids 0 / 0.
            float time = testInterval == 1 ? 0 : i / (testInterval - 1f);
            if (!AreEqual(a.Evaluate(time), b.Evaluate(time)))
                return false;
        }
        return true;
    }

    static bool AreEqual(Color a, Color b) =>
        Vector4.DistanceSquared(new Vector4(a.R, a.G, a.B, a.A), new Vector4(b.R, b.G, b.B, b.A)) < 1e-10f;
}
