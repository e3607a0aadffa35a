/*
 * Keeps symbols in a dictionary by row, at most one per row, apart from the list that moving, Next
 * and Prev work on, so a spin leaves them in place. The overloads that add one all end in the one
 * that takes a Symbol and a position.
 */
namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Symbols that lie over the reel and stay where they are while it turns.</summary>
public partial class BaseReel
{
    readonly Dictionary<int, Symbol> stickySymbols = [];

    /// <summary>Makes what the row shows now sticky.</summary>
    public Symbol AddStickySymbol(int index)
    {
        // GetSymbol gives the reel's own symbol here, not a sticky one. Its value is copied
        // afterwards because a symbol created from an id alone starts with an empty value.
        Symbol shown = GetSymbol(index), sticky = AddStickySymbol(index, shown.id);
        sticky.Value = shown.Value;
        return sticky;
    }

    public Symbol AddStickySymbol(int index, string id) => AddStickySymbol(index, id, GetSymbol(index).Transform.Position);

    public Symbol AddStickySymbol(int index, string id, Vector3 position) => AddStickySymbol(index, CreateSymbol(id, null), position);

    /// <param name="position">In the world; its depth isn't used.</param>
    public Symbol AddStickySymbol(int index, Symbol symbol, Vector3 position)
    {
        // Adding the symbol that already lies on this row only takes out its entry; discarding it
        // would give away the very symbol placed below.
        RemoveStickySymbol(index, destroy: stickySymbols.GetValueOrDefault(index) != symbol);
        symbol.Transform.SetParent(Transform, false);
        symbol.Transform.Position = position with { Z = stickyLocalZ };
        symbol.SetVisual(SymbolVisualType.Sticky, 0);
        stickySymbols[index] = symbol;
        return symbol;
    }

    /// <summary>
    /// Main rows start above the lower hidden ones: with subSymbolsLength 4, main row 0 is key 2.
    /// </summary>
    public Symbol AddStickyMainSymbol(int mainIndex) => AddStickySymbol(CalculateMainIndex(mainIndex));

    public Symbol AddStickyMainSymbol(int mainIndex, string id) => AddStickySymbol(CalculateMainIndex(mainIndex), id);

    public Symbol AddStickyMainSymbol(int mainIndex, string id, Vector3 position) =>
        AddStickySymbol(CalculateMainIndex(mainIndex), id, position);

    public Symbol AddStickyMainSymbol(int mainIndex, Symbol symbol, Vector3 position) =>
        AddStickySymbol(CalculateMainIndex(mainIndex), symbol, position);

    /// <summary>Without destroying it the symbol is the caller's from now on.</summary>
    public void RemoveStickySymbol(int index, bool destroy)
    {
        if (stickySymbols.Remove(index, out Symbol? symbol) && destroy)
            Discard(symbol);
    }

    public void RemoveStickyMainSymbol(int mainIndex, bool destroy) => RemoveStickySymbol(CalculateMainIndex(mainIndex), destroy);

    public void RemoveAllStickySymbols(bool destroy)
    {
        // Discard leaves the dictionary alone, so the loop may run over its values; the entries go
        // afterwards.
        if (destroy)
            foreach (Symbol symbol in stickySymbols.Values)
                Discard(symbol);
        stickySymbols.Clear();
    }

    /// <summary>They keep any other look when a win is over.</summary>
    public void EndHitOfStickySymbols()
    {
        // The array is a snapshot, so sticky symbols may be added or removed while the looks
        // change.
        foreach (Symbol symbol in stickySymbols.Values.Where(symbol => symbol.currentVisual.visualType == SymbolVisualType.Hit).ToArray())
            symbol.SetVisual(SymbolVisualType.Idle, 0);
    }

    public bool ContainsStickySymbols() => stickySymbols.Count > 0;

    public bool IsStickySymbol(int index) => stickySymbols.ContainsKey(index);

    public bool IsStickyMainSymbol(int mainIndex) => IsStickySymbol(CalculateMainIndex(mainIndex));
}
