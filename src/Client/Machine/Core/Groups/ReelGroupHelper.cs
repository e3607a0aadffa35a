/*
 * Changes the visuals of symbols across a group's reels, mostly through two walkers: ForEachReel
 * runs an action on each listed reel, and ForEachMainSymbol builds on it to reach each main row.
 * For wins, HitAllSymbols goes over those of a result and HitSymbols lights the positions of one.
 * Where other symbols are to be disabled, that comes before the hits, which then replace the
 * disabled look. Between calls only the group is remembered, and SetReelGroup can exchange it.
 */
namespace SlotGame.Machine;

/// <summary>Sets the looks of symbols on all reels of a group, for wins and features.</summary>
public sealed class ReelGroupHelper(ReelGroup reelGroup)
{
    ReelGroup reelGroup = reelGroup;

    public void SetReelGroup(ReelGroup reelGroup) => this.reelGroup = reelGroup;

    public void RemoveAllStickySymbols() => ForEachReel(reel => reel.RemoveAllStickySymbols(true));

    public void SetVisualAllSymbols(SymbolVisualType visualType, int visualIndex = 0, bool includeStickySymbol = false) =>
        SetVisualAllSymbols(visualType, null, visualIndex, includeStickySymbol);

    /// <param name="exceptTypes">A symbol that has one of these looks, of the same index, keeps it.</param>
    public void SetVisualAllSymbols(
        SymbolVisualType visualType, SymbolVisualType[]? exceptTypes, int visualIndex = 0, bool includeStickySymbol = false) =>
        ForEachReel(reel => reel.SetVisualAllSymbols(visualType, visualIndex, includeStickySymbol, exceptTypes));

    /// <summary>
    /// A column outside the group has no reel, so the call then does nothing.
    /// </summary>
    public void SetVisualSymbolsAtReelIndex(
        int reelIndex, SymbolVisualType visualType, int visualIndex = 0, bool includeStickySymbol = false) =>
        reelGroup.GetReel(reelIndex)?.SetVisualAllSymbols(visualType, visualIndex, includeStickySymbol);

    /// <summary>Shows the wins of all machine items.</summary>
    public void HitAllSymbols(
        SpinResult spinResult, SlotMachine.PaylineIgnoreType paylineIgnoreType, SymbolVisualType visualType = SymbolVisualType.Hit,
        int visualIndex = 0, bool includeStickySymbol = false, bool disableOtherSymbols = false)
    {
        // Done once ahead of the loop and not handed on to HitSymbols, where each win would
        // disable the symbols of the win before it.
        if (disableOtherSymbols)
            SetVisualAllSymbols(SymbolVisualType.Disable);
        for (int i = 0; i < spinResult.GetWinInfoCountOfAllMachines(); i++)
            HitSymbols(spinResult.GetWinInfoFromAllMachines(i), paylineIgnoreType, visualType, visualIndex, includeStickySymbol);
    }

    /// <summary>Shows the wins of one machine item.</summary>
    /// <param name="exceptTypes">Other symbols that have one of these looks aren't disabled.</param>
    public void HitAllSymbols(
        int machineIndex, SpinResult spinResult, SlotMachine.PaylineIgnoreType paylineIgnoreType,
        SymbolVisualType visualType = SymbolVisualType.Hit, int visualIndex = 0, bool includeStickySymbol = false,
        bool disableOtherSymbols = false, SymbolVisualType[]? exceptTypes = null)
    {
        // Happens even when the machine item has no wins, or when all of them are of a kind to
        // leave out.
        if (disableOtherSymbols)
            SetVisualAllSymbols(SymbolVisualType.Disable, exceptTypes);
        for (int i = 0; i < spinResult.GetWinInfoCount(machineIndex); i++)
            HitSymbols(spinResult.GetWinInfo(machineIndex, i)!, paylineIgnoreType, visualType, visualIndex, includeStickySymbol);
    }

    /// <summary>Shows a win, unless it is of a kind to leave out.</summary>
    /// <param name="visualIndex">-1 leaves each symbol its own.</param>
    /// <param name="exceptTypes">Other symbols that have one of these looks aren't disabled.</param>
    public void HitSymbols(
        SpinResult.WinInfo winInfo, SlotMachine.PaylineIgnoreType paylineIgnoreType, SymbolVisualType visualType = SymbolVisualType.Hit,
        int visualIndex = 0, bool includeStickySymbol = false, bool disableOtherSymbols = false, SymbolVisualType[]? exceptTypes = null)
    {
        // Bit n of paylineIgnoreType leaves out feature n: feature 2 gives the mask 4, so a value
        // of 4 or 6 skips the win. The return comes before the disabling, so a win left out
        // changes no symbol.
        if (((int)paylineIgnoreType & 1 << winInfo.feature) != 0)
            return;
        if (disableOtherSymbols)
            SetVisualAllSymbols(SymbolVisualType.Disable, exceptTypes);
        // The outer position is the column, the inner numbers are main rows. Columns the group
        // doesn't have are passed over.
        for (int i = 0; i < winInfo.hitSymbolPositions.Count; i++)
            if (reelGroup.GetReel(i) is { } reel)
                foreach (int mainIndex in winInfo.hitSymbolPositions[i])
                    SetVisual(reel.GetMainSymbol(mainIndex, includeStickySymbol), visualType, visualIndex);
    }

    /// <summary>Shows an id on one reel, and answers the highest row that has it or -1.</summary>
    public int HitSymbol(
        int reelIndex, string symbolId, int visualIndex = 0, bool includeStickySymbol = false, bool disableOtherSymbols = false)
    {
        // The symbols are disabled even if the column doesn't exist or the id isn't found on it.
        if (disableOtherSymbols)
            SetVisualAllSymbols(SymbolVisualType.Disable);
        int found = -1;
        if (reelGroup.GetReel(reelIndex) is not { } reel)
            return found;
        // All matches are lit and found moves on with each, so matches in rows 0 and 2 answer 2.
        for (int row = 0; row < reel.mainSymbolsLength; row++)
        {
            Symbol symbol = reel.GetMainSymbol(row, includeStickySymbol);
            if (symbol.id != symbolId)
                continue;
            SetVisual(symbol, SymbolVisualType.Hit, visualIndex);
            found = row;
        }
        return found;
    }

    /// <summary>
    /// A single number is the visual index; two numbers select the overload whose first one is a
    /// row. HitScatterSymbols(1) covers all main rows with visual 1, HitScatterSymbols(1, 0) just
    /// row 1 with visual 0.
    /// </summary>
    public void HitScatterSymbols(int visualIndex = 0, bool includeStickySymbol = false) =>
        ForEachMainSymbol(includeStickySymbol, symbol => HitIf(symbol.isScatter, symbol, visualIndex));

    /// <summary>Only those of one main row.</summary>
    public void HitScatterSymbols(int mainSymbolIndex, int visualIndex, bool includeStickySymbol = false) => ForEachReel(reel =>
    {
        // The row isn't checked against the reel's length here, so callers must pass one that all
        // reels of the group have.
        Symbol symbol = reel.GetMainSymbol(mainSymbolIndex, includeStickySymbol);
        HitIf(symbol.isScatter, symbol, visualIndex);
    });

    public void HitLinkSymbols(int visualIndex = 0, bool includeStickySymbol = false) =>
        ForEachMainSymbol(includeStickySymbol, symbol => HitIf(symbol.isLink, symbol, visualIndex));

    public void HitJackpotSymbols(int visualIndex = 0, bool includeStickySymbol = false) =>
        ForEachMainSymbol(includeStickySymbol, symbol => HitIf(symbol.isJackpot, symbol, visualIndex));

    /// <param name="ignoreSameVisualType">Leaves out symbols that have this kind of look already.</param>
    public void SetVisualSymbolsByID(
        string symbolID, SymbolVisualType visualType, int visualIndex = 0, bool includeStickySymbol = false, bool ignoreSameVisualType = false) =>
        ForEachMainSymbol(includeStickySymbol, symbol =>
        {
            // Compares the kind of look and not its index: with ignoreSameVisualType, a symbol
            // that shows Hit at index 0 stays so when Hit at index 1 is asked for.
            if (symbol.id == symbolID && (!ignoreSameVisualType || symbol.currentVisual.visualType != visualType))
                SetVisual(symbol, visualType, visualIndex);
        });

    public void EndHitOfStickySymbols() => ForEachReel(reel => reel.EndHitOfStickySymbols());

    public void SetTimeRateAll(float rate) => ForEachReel(reel => reel.SetTimeSpeedRate(rate));

    public void SetKeepSpinning(bool isOn) => ForEachReel(reel => reel.keepSpinning = isOn);

    /// <summary>
    /// Looks at main rows only, so a matching symbol outside the window isn't counted.
    /// </summary>
    public int GetCountBySymbolID(string symbolID, bool includeStickySymbol = false)
    {
        int count = 0;
        ForEachMainSymbol(includeStickySymbol, symbol => count += symbol.id == symbolID ? 1 : 0);
        return count;
    }

    /// <summary>Makes all symbols anew from where the strips are now.</summary>
    public void ChangeSymbolsWithCurrentReelStripIndex() => ForEachReel(reel =>
    {
        // Symbol 0 lies SubSymbolsHalfLength places before the strip's current one: with
        // CurrentIndex 10 and a half length of 1, symbols 0, 1 and 2 get the ids at 9, 10 and 11.
        // The sum isn't wrapped here, so with CurrentIndex 0 GetID is asked for -1.
        for (int i = 0; i < reel.AllSymbolsLength; i++)
            reel.ChangeSymbol(i, reel.reelStrip.GetID(reel.reelStrip.CurrentIndex + i - reel.SubSymbolsHalfLength));
    });

    public void RemoveAllSubstituteVisualSymbols() => ForEachMainSymbol(true, symbol => symbol.RemoveAllSubstituteVisuals());

    static void HitIf(bool isWanted, Symbol symbol, int visualIndex)
    {
        if (isWanted)
            SetVisual(symbol, SymbolVisualType.Hit, visualIndex);
    }

    /// <summary>
    /// For -1 the index is read from the current visual before the new one replaces it, so a symbol
    /// at index 2 takes the new look at index 2.
    /// </summary>
    static void SetVisual(Symbol symbol, SymbolVisualType visualType, int visualIndex) =>
        symbol.SetVisual(visualType, visualIndex == -1 ? symbol.currentVisual.index : visualIndex);

    /// <summary>
    /// Walks reelInfoList, so a reel set's substitute isn't reached unless it is listed there too.
    /// </summary>
    void ForEachReel(Action<BaseReel> action)
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            action(info.reel);
    }

    void ForEachMainSymbol(bool includeStickySymbol, Action<Symbol> action) => ForEachReel(reel =>
    {
        // The limit is the reel's own row count, not the group's, so reels may differ in height.
        for (int row = 0; row < reel.mainSymbolsLength; row++)
            action(reel.GetMainSymbol(row, includeStickySymbol));
    });
}
