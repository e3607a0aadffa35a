namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>A look that the cells of a long symbol show in place of another.</summary>
[AuthoredRecord]
public sealed class SubstituteVisualInfo
{
    public SymbolVisualType targetVisualType;
    public int targetIndex;
    public SymbolVisualType newVisualType;
    public int newIndex;
}
