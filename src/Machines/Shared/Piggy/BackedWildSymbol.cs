/*
 * Listens to a wild's visual changes and sorts its background at bgIdleOrder while the symbol
 * rests and at bgHitOrder during other visuals.
 */
namespace SlotGame.Machine.Piggy;

using Pelmora.Engine;

/// <summary>A wild whose ground comes forward with it.</summary>
public abstract class BackedWildSymbol : Component
{
    public Symbol symbol;
    public SpriteRenderer bg;
    public int bgIdleOrder;
    public int bgHitOrder = 5;

    public void SetBgOrder(int order) => bg.SortingOrder = order;

    protected override void Awake() => symbol.onVisualActivationChange += (_, type, isOn) =>
    {
        // Switching a visual off changes nothing.
        if (isOn)
            SetBgOrder(type.IsAtRest() ? bgIdleOrder : bgHitOrder);
    };
}
