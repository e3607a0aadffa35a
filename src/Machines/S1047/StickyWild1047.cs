/*
 * Changes the look of a wild that stays on the reels. A scatter landing under it is set with
 * WildToScatter, may be played with Hit, and is taken back with ScatterToWild. ScatterType holds
 * it in between.
 */
namespace SlotGame.Machine.S1047;

using Pelmora.Engine;

/// <summary>
/// The order matters, because the distance from Red picks the look of a visual.
/// </summary>
public enum ScatterType
{
    None = 0,
    Red = 1,
    Gold = 2,
    Red2 = 3,
}

/// <summary>A wild that stays, and shows for a while the scatter that has landed under it.</summary>
public sealed class StickyWild1047 : Component
{
    public Symbol symbol;

    public ScatterType ScatterType { get; private set; }

    public void StickyToReel(Transform parent, int additionalSortingOrder, bool fromScatter)
    {
        symbol.SetAdditionalSortingOrder(additionalSortingOrder);
        Transform.SetParent(parent, true);
        symbol.SetVisual(fromScatter ? SymbolVisualType.Etc3 : SymbolVisualType.Etc4, fromScatter ? ScatterType.Gold - ScatterType.Red : 0);
    }

    public void UnSticky() => symbol.SetVisual(SymbolVisualType.Etc4, 1);

    public void LoopIdle()
    {
        // A wild showing Etc1 is left to it.
        if (symbol.currentVisual.visualType != SymbolVisualType.Etc1)
            symbol.SetVisual(SymbolVisualType.Etc5, 0);
    }

    public void WildToScatter(ScatterType type)
    {
        ScatterType = type;
        ShowForScatter(SymbolVisualType.Etc2, 0);
    }

    /// <summary>The first look of this kind is the wild's own.</summary>
    public void Hit() => ShowForScatter(SymbolVisualType.Hit, 1);

    public void ScatterToWild()
    {
        // The look depends on the type, so the type is cleared only afterwards.
        ShowForScatter(SymbolVisualType.Etc3, 0);
        ScatterType = ScatterType.None;
    }

    protected override void OnDisable() => symbol.SetAdditionalSortingOrder(0);

    void ShowForScatter(SymbolVisualType visual, int indexOfRed)
    {
        // Gold is 1 away from Red, so Hit shows look 1 + 1 = 2. Without a scatter nothing changes.
        if (ScatterType != ScatterType.None)
            symbol.SetVisual(visual, indexOfRed + (ScatterType - ScatterType.Red));
    }
}
