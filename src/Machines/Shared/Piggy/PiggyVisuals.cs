namespace SlotGame.Machine.Piggy;

static class PiggyVisuals
{
    /// <summary>Shows a look, and queues the one that it rests in afterwards.</summary>
    /// <param name="rest">One of the looks that <see cref="PiggySymbol"/> names.</param>
    public static void PlayThenRest(this Symbol symbol, SymbolVisualType type, int index, int rest)
    {
        symbol.SetVisual(type, index);
        symbol.SetVisual(SymbolVisualType.Etc2, rest);
    }

    /// <summary>Whether a symbol in this look lies behind what dims the reels.</summary>
    public static bool IsAtRest(this SymbolVisualType type) => type is SymbolVisualType.Idle or SymbolVisualType.Disable;
}
