/*
 * Listens to the visual changes of its symbol and swaps the sorting order of the parent reel. The
 * first active visual raises the reel, and a resting one or disabling the component puts the saved
 * order back.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

/// <summary>Lifts its reel above the others while the scatter isn't at rest.</summary>
public sealed class ScatterSymbol1053 : Component
{
    const int SCATTER_HIT_ORDER = 47;

    public Symbol symbol;

    SortingGroup? raised;
    int cachedReelSortingOrder = -1;

    protected override void Awake() => symbol.onVisualActivationChange += ChangeReelOrder;

    protected override void OnDisable() => ResetSortingOrder();

    /// <summary>
    /// Only activations count. Idle, Spin, Stop and Disable lower the reel, and any other visual
    /// raises it.
    /// </summary>
    void ChangeReelOrder(Symbol changed, SymbolVisualType visualType, bool activation)
    {
        if (activation && visualType is SymbolVisualType.Idle or SymbolVisualType.Spin or SymbolVisualType.Stop or SymbolVisualType.Disable)
            ResetSortingOrder();
        else if (activation)
            ChangeSortingOrder(GetComponentInParent<BaseReel>());
    }

    void ChangeSortingOrder(BaseReel? reel)
    {
        // A reel that is raised already is left alone; otherwise 47 would be saved as the order to
        // go back to.
        if (raised is not null || reel?.GetComponent<SortingGroup>() is not { } group)
            return;
        raised = group;
        cachedReelSortingOrder = group.sortingOrder;
        group.sortingOrder = SCATTER_HIT_ORDER;
        group.Enabled = true;
    }

    void ResetSortingOrder()
    {
        // Does nothing unless a reel is raised, so repeated resets do no harm.
        raised?.sortingOrder = cachedReelSortingOrder;
        raised?.Enabled = false;
        raised = null;
    }
}
