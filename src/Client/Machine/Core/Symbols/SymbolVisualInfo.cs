namespace SlotGame.Machine;

/// <summary>A look of a symbol: its kind, and which of the looks of that kind.</summary>
public readonly record struct SymbolVisualInfo(SymbolVisualType visualType, int index)
{
    public override int GetHashCode() => (int)visualType ^ index;

    public override string ToString() => $"{visualType} , {index}";
}
