namespace SlotGame.Machine;

/// <summary>The symbols that reels show.</summary>
public static class ShownSymbols
{
    /// <summary>Row by row from the top left, as the server counts cells.</summary>
    public static IEnumerable<Symbol> ListShown(this ReelGroup reels, bool includeStickySymbol = false)
    {
        for (int row = reels.Row - 1; row >= 0; row--)
            foreach (ReelGroup.ReelInfo info in reels.reelInfoList)
                yield return info.reel.GetMainSymbol(row, includeStickySymbol);
    }

    /// <summary>Those in the cells of any win.</summary>
    public static IEnumerable<Symbol> ListWinners(this ReelGroup reels, SpinResult result)
    {
        long winning = 0;
        foreach (SpinResult.WinInfo win in result.Wins)
            winning |= win.oriPos;
        return reels.ListShown().Where((_, cell) => (winning >> cell & 1) != 0);
    }

    /// <summary>
    /// All symbols but the coin rest in another look, until the substitutes are removed. Reels give landed symbols looks of their own,
    /// so these are replaced too.
    /// </summary>
    public static void RestAllBut(this SymbolPool symbols, Func<string, bool> isCoin, SymbolVisualType look, int index)
    {
        foreach (string id in symbols.GetAllID().Where(id => !isCoin(id)))
            foreach (SymbolVisualType resting in (ReadOnlySpan<SymbolVisualType>)[SymbolVisualType.Idle, SymbolVisualType.Appear, SymbolVisualType.Stop])
                Symbol.AddSubstituteVisualAtGlobal(id, resting, 0, look, index);
    }
}
