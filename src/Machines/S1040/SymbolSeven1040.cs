/*
 * Keeps the draw order given by SetSevenOrder and writes it to the sorting group again whenever a
 * visual of the symbol is activated; disabling resets it to 0, so no old stack order carries over.
 */
namespace SlotGame.Machine.S1040;

using Pelmora.Engine;

/// <summary>Sevens overlap; each of a stack lies behind the one below it.</summary>
public sealed class SymbolSeven1040 : Component
{
    public Symbol symbol;
    public SortingGroup sortingGroup;

    int sevenOrder;

    public void SetSevenOrder(int order) => sortingGroup.sortingOrder = sevenOrder = order;

    protected override void Awake() => symbol.onVisualActivationChange += OnVisualActivationChangeHandler;

    protected override void OnDisable() => SetSevenOrder(0);

    void OnVisualActivationChangeHandler(Symbol changed, SymbolVisualType visualType, bool isActive)
    {
        if (isActive)
            sortingGroup.sortingOrder = sevenOrder;
    }
}
