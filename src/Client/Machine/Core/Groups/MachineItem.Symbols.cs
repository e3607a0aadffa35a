namespace SlotGame.Machine;

using System.Globalization;

/// <summary>Changing all visible symbols at once, and bringing back what was there before.</summary>
public partial class MachineItem
{
    readonly List<string> savedSymbols = [];
    readonly List<string> savedSymbolValues = [];

    /// <summary>Remembers the visible symbols until they are saved again.</summary>
    /// <param name="includeValues">The texts on them as well; they are brought back once.</param>
    public void SaveSymbols(bool includeStickySymbol, bool includeValues)
    {
        savedSymbols.Clear();
        savedSymbolValues.Clear();
        for (int row = Rows - 1; row >= 0; row--)
            foreach (ReelGroup.ReelInfo reelInfo in reelGroup.reelInfoList)
            {
                Symbol symbol = reelInfo.reel.GetMainSymbol(row, includeStickySymbol);
                savedSymbols.Add(symbol.id);
                if (includeValues)
                    savedSymbolValues.Add(symbol.Value);
            }
    }

    public bool HasSavedSymbols() => savedSymbols.Count > 0;

    public void LoadSymbols()
    {
        if (!HasSavedSymbols())
            return;
        ChangeSymbols([.. savedSymbols.Select(id => int.Parse(id, CultureInfo.InvariantCulture))]);
        int columns = reelGroup.Column;
        for (int i = 0; i < savedSymbolValues.Count; i++)
            reelGroup.GetReel(i % columns)!.GetMainSymbol(Rows - 1 - i / columns).Value = savedSymbolValues[i];
        savedSymbolValues.Clear();
    }

    /// <summary>Shows a result without any motion.</summary>
    /// <param name="syms">Row by row, the top row first.</param>
    public void ChangeSymbols(int[] syms)
    {
        List<List<string>> columns = SlotMachineUtils.ConvertSymsToList(syms, reelGroup.Column, Rows);
        for (int column = 0; column < columns.Count; column++)
        {
            BaseReel reel = reelGroup.GetReel(column)!;
            int stopIndex = ReelStripHelper.FindStopIndexOnReelStrip(reel.reelStrip, columns[column]);
            reel.reelStrip.Jump(stopIndex);
            for (int i = 0; i < reel.AllSymbolsLength; i++)
                reel.ChangeSymbol(i, reel.reelStrip.GetID(stopIndex + i - reel.SubSymbolsHalfLength));
        }
    }

    int Rows => reelGroup.GetReel(0)?.mainSymbolsLength ?? 0;
}
