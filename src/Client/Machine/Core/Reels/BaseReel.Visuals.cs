namespace SlotGame.Machine;

/// <summary>Looks for many symbols at once.</summary>
public partial class BaseReel
{
    /// <param name="visualIndex">-1 leaves each symbol its own.</param>
    /// <param name="exceptTypes">A symbol that has one of these looks, of the same index, keeps it.</param>
    public void SetVisualAllSymbols(
        SymbolVisualType visualType, int visualIndex, bool includeStickySymbol = false, SymbolVisualType[]? exceptTypes = null) =>
        SetVisualSymbols(0, AllSymbolsLength, visualType, visualIndex, false, includeStickySymbol, exceptTypes);

    /// <inheritdoc cref="SetVisualAllSymbols"/>
    public void SetVisualAllMainSymbols(
        SymbolVisualType visualType, int visualIndex, bool includeStickySymbol = false, SymbolVisualType[]? exceptTypes = null) =>
        SetVisualSymbols(0, mainSymbolsLength, visualType, visualIndex, true, includeStickySymbol, exceptTypes);

    /// <inheritdoc cref="SetVisualAllSymbols"/>
    public void SetVisualAllSubSymbols(
        SymbolVisualType visualType, int visualIndex, bool includeStickySymbol = false, SymbolVisualType[]? exceptTypes = null)
    {
        SetVisualSymbols(0, SubSymbolsHalfLength, visualType, visualIndex, false, includeStickySymbol, exceptTypes);
        SetVisualSymbols(
            AllSymbolsLength - SubSymbolsHalfLength, AllSymbolsLength, visualType, visualIndex, false, includeStickySymbol, exceptTypes);
    }

    /// <param name="count">The row after the last one.</param>
    /// <param name="mainOnly">Rows are counted from the bottom main row.</param>
    /// <inheritdoc cref="SetVisualAllSymbols"/>
    public void SetVisualSymbols(
        int startIndex, int count, SymbolVisualType visualType, int visualIndex,
        bool mainOnly, bool includeStickySymbol = false, SymbolVisualType[]? exceptTypes = null)
    {
        int offset = mainOnly ? SubSymbolsHalfLength : 0;
        int end = Math.Min(count + offset, symbols.Count);
        for (int i = startIndex + offset; i < end; i++)
        {
            Symbol symbol = GetSymbol(i, includeStickySymbol);
            SymbolVisualInfo current = symbol.currentVisual;
            int index = visualIndex == -1 ? current.index : visualIndex;
            if (exceptTypes is null || current.index != index || Array.IndexOf(exceptTypes, current.visualType) < 0)
                symbol.SetVisual(visualType, index);
        }
    }
}
