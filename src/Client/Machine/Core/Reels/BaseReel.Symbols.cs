namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// The symbols on the reel, the lowest first: hidden rows, main rows, hidden rows. Main rows are counted from the bottom
/// one.
/// </summary>
public partial class BaseReel
{
    /// <summary>Changes the id of a symbol on its way into the reel.</summary>
    public delegate string IDConverterDelegate(BaseReel reel, string id);

    protected readonly List<Symbol> symbols = [];
    IDConverterDelegate? idConverter;
    Action<Symbol, SymbolVisualType, bool>? visualListener;

    public void SetIDConverter(IDConverterDelegate converter) => idConverter = converter;

    public IDConverterDelegate? GetIDConverter() => idConverter;

    public void ClearIDConverter() => idConverter = null;

    public int CalculateMainIndex(int mainIndex) => mainIndex + SubSymbolsHalfLength;

    public bool IsSubIndex(int index) => !IsMainSymbol(index);

    public bool IsMainSymbol(int index) => index >= SubSymbolsHalfLength && index < AllSymbolsLength - SubSymbolsHalfLength;

    /// <summary>The strip index of the symbol that enters at the top when the strip has come to the given index.</summary>
    public int GetNewSymbolIndex(int reelStripIndex) => reelStripIndex + mainSymbolsLength + SubSymbolsHalfLength - 1;

    public int GetSlowdownStripIndex() => StopIndexOnReelStrip - AllSymbolsLength + 1;

    public virtual float GetSymbolLocalPositionY(int index) => symbolSize.Y * index;

    public virtual Vector3 GetMainSymbolWoldPosition(int mainIndex) =>
        Transform.TransformPoint(new Vector3(0, GetSymbolLocalPositionY(CalculateMainIndex(mainIndex)), 0));

    /// <param name="index">The nearest row is taken for one that the reel doesn't have.</param>
    /// <param name="includeStickySymbol">Prefers a sticky symbol that lies there.</param>
    public Symbol GetSymbol(int index, bool includeStickySymbol = false)
    {
        index = Math.Clamp(index, 0, AllSymbolsLength - 1);
        return includeStickySymbol && stickySymbols.TryGetValue(index, out Symbol? sticky) ? sticky : symbols[index];
    }

    public Symbol GetMainSymbol(int mainIndex, bool includeStickySymbol = false) =>
        GetSymbol(CalculateMainIndex(mainIndex), includeStickySymbol);

    public bool ContainsSymbol(string id, bool includeStickySymbol = false) =>
        Contains(id, 0, AllSymbolsLength, includeStickySymbol);

    public bool ContainsMainSymbol(string id, bool includeStickySymbol = false) =>
        Contains(id, SubSymbolsHalfLength, SubSymbolsHalfLength + mainSymbolsLength, includeStickySymbol);

    /// <summary>Adds a new symbol at the top, or at the bottom.</summary>
    public virtual Symbol AddSymbol(int reelStripIndex, string id, string? value, bool addToFirst)
    {
        Symbol symbol = CreateSymbol(id, value);
        AddSymbol(reelStripIndex, symbol, addToFirst);
        return symbol;
    }

    public void AddSymbol(int reelStripIndex, Symbol symbol, bool addToFirst)
    {
        symbol.Transform.SetParent(Transform, false);
        symbols.Insert(addToFirst ? 0 : symbols.Count, symbol);
        OnSymbolAdded.Invoke((symbol, reelStripIndex));
    }

    /// <summary>Takes a symbol off the reel; false when the pool doesn't want it back.</summary>
    public bool RemoveSymbol(Symbol symbol)
    {
        symbols.Remove(symbol);
        return ReturnSymbol(symbol);
    }

    /// <summary>Puts a new symbol in the place of another.</summary>
    public Symbol ChangeSymbol(int index, string id) => ChangeSymbol(index, CreateSymbol(id, null));

    public Symbol ChangeSymbol(int index, Symbol symbol)
    {
        Symbol old = symbols[index];
        Vector3 position = old.Transform.LocalPosition;
        Discard(old);
        symbols[index] = symbol;
        symbol.Transform.SetParent(Transform, false);
        symbol.Transform.LocalPosition = position;
        return symbol;
    }

    public Symbol ChangeMainSymbol(int mainIndex, string id) => ChangeSymbol(CalculateMainIndex(mainIndex), id);

    public Symbol ChangeMainSymbol(int mainIndex, Symbol symbol) => ChangeSymbol(CalculateMainIndex(mainIndex), symbol);

    /// <summary>One step down: the lowest symbol goes, the strip's next one comes in at the top.</summary>
    public virtual void Next()
    {
        Discard(symbols[0]);
        symbols.RemoveAt(0);
        reelStrip.Next();
        AddFromStrip(GetNewSymbolIndex(reelStrip.CurrentIndex), false);
    }

    /// <summary>One step up: the highest symbol goes, the strip's previous one comes in at the bottom.</summary>
    public virtual void Prev()
    {
        Discard(symbols[^1]);
        symbols.RemoveAt(symbols.Count - 1);
        reelStrip.Prev();
        AddFromStrip(reelStrip.CurrentIndex - SubSymbolsHalfLength, true);
    }

    /// <summary>Lays the symbols where they belong at rest.</summary>
    protected virtual void PlaceSymbols()
    {
    }

    void SetupSymbols()
    {
        for (int i = 0; i < AllSymbolsLength; i++)
            AddFromStrip(reelStrip.CurrentIndex - SubSymbolsHalfLength + i, false);
        PlaceSymbols();
    }

    void AddFromStrip(int reelStripIndex, bool addToFirst)
    {
        ReelStrip.Info info = reelStrip.GetInfo(reelStripIndex);
        AddSymbol(reelStripIndex, info.id, info.value, addToFirst);
    }

    Symbol CreateSymbol(string id, string? value)
    {
        Symbol symbol = symbolPool.Get(idConverter is null ? id : idConverter(this, id));
        symbol.Value = value ?? "";
        symbol.onVisualActivationChange += visualListener ??= PassOn;
        return symbol;
    }

    bool ReturnSymbol(Symbol symbol)
    {
        symbol.onVisualActivationChange -= visualListener;
        return symbolPool.Return(symbol);
    }

    /// <summary>A symbol from elsewhere, which the pool doesn't take, would stay on the reel for good.</summary>
    void Discard(Symbol symbol)
    {
        if (!ReturnSymbol(symbol))
            symbol.OrNull()?.SceneObject.Destroy();
    }

    void PassOn(Symbol symbol, SymbolVisualType visualType, bool activation) =>
        OnSymbolVisualActivationChange.Invoke((symbol, visualType, activation));

    bool Contains(string id, int start, int end, bool includeStickySymbol)
    {
        for (int i = start; i < end; i++)
            if (GetSymbol(i, includeStickySymbol).id == id)
                return true;
        return false;
    }
}
