namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>A range from which a time is drawn, so that what repeats doesn't tick like a clock.</summary>
public record struct MinMaxFloat(float min, float max)
{
    public readonly float GetRandom() => Chance.Range(min, max);

    public readonly float GetAverage() => (min + max) * 0.5f;
}
