namespace SlotGame.Machine.S1037;

/// <summary>The number as far as it is read at a reel.</summary>
/// <param name="Value">In coins.</param>
public sealed record PrizeStep(int ReelIndex, long ValueOrigin, long Value)
{
    public long DigitCount => $"{ValueOrigin}".Length;
}
