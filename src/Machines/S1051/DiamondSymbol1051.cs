namespace SlotGame.Machine.S1051;

using Pelmora.Engine;

/// <summary>What a diamond leaves behind once it has flown steps back while scatters are celebrated.</summary>
public sealed class DiamondSymbol1051 : Component
{
    public const int BASE_ORDER = 4, SCATTER_ORDER = 2;

    /// <summary>Has a sorting group.</summary>
    public SceneObject trailVisual;

    public void ChangeTrailSortingOrder(int order) => trailVisual.GetComponent<SortingGroup>()!.sortingOrder = order;

    public void ScatterSortingOrder() => ChangeTrailSortingOrder(SCATTER_ORDER);

    public void BaseSortingOrder() => ChangeTrailSortingOrder(BASE_ORDER);
}
