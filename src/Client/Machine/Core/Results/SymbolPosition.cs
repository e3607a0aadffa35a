namespace SlotGame;

/// <summary>A cell of the reel window: the reel, and the row counted from the bottom.</summary>
public readonly record struct SymbolPosition(int reelIndex, int mainIndex)
{
    public override string ToString() => $"{reelIndex} x {mainIndex}";
}
