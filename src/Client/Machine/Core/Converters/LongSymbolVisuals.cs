namespace SlotGame.Machine;

/// <summary>Lets the cells of long symbols that have landed act as one.</summary>
/// <param name="keepsSubstitutes">Cells that draw themselves keep their other looks for the next spin.</param>
sealed class LongSymbolVisuals(bool keepsSubstitutes)
{
    readonly List<Symbol> visualSubstituteList = [];

    /// <param name="useVisualDelegate">The empty cells leave their looks to the head.</param>
    /// <param name="isLeftOut">Cells that stay as they are.</param>
    public void Connect(
        BaseReel reel, LongSymbol longSymbol, SubstituteVisualInfo[] substitutes, bool useVisualDelegate, Func<int, bool>? isLeftOut = null)
    {
        int top = reel.AllSymbolsLength - reel.SubSymbolsHalfLength;
        for (int i = 0; i < top; i++)
        {
            Symbol head = reel.GetSymbol(i);
            if (head.id != longSymbol.id)
                continue;
            Substitute(head, substitutes);
            for (int j = i + 1; j <= Math.Min(i + longSymbol.height - 1, top); j++)
            {
                Symbol cell = reel.GetSymbol(j);
                if (cell.id != longSymbol.emptyId || isLeftOut?.Invoke(j) == true)
                    continue;
                Substitute(cell, substitutes);
                if (useVisualDelegate)
                    cell.SetVisualDelegate(head);
                if (useVisualDelegate || !keepsSubstitutes)
                    visualSubstituteList.Add(cell);
            }
        }
    }

    /// <summary>Forgets all cells and leaves them connected.</summary>
    public void Clear() => visualSubstituteList.Clear();

    public void Release()
    {
        foreach (Symbol symbol in visualSubstituteList)
        {
            symbol.RemoveAllSubstituteVisuals();
            symbol.ClearVisualDelegate();
        }
        visualSubstituteList.Clear();
    }

    static void Substitute(Symbol symbol, SubstituteVisualInfo[] substitutes)
    {
        foreach (SubstituteVisualInfo info in substitutes)
            symbol.AddSubstituteVisual(info.targetVisualType, info.targetIndex, info.newVisualType, info.newIndex);
    }
}
