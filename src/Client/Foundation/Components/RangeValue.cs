/*
 * Holds two bounds and draws anew on each read of Random, unless they are equal.
 */
namespace SlotGame;

using Pelmora.Engine;

/// <summary>A span of numbers to draw from.</summary>
[AuthoredRecord]
public sealed class RangeValue
{
    public float min;
    public float max;

    public RangeValue() { }

    public RangeValue(float min, float max)
    {
        this.min = min;
        this.max = max;
    }

    public float Random => min == max ? min : Chance.Range(min, max);
}
