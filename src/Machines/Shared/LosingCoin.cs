/*
 * Follows the visual changes of the Symbol on the same object and tints the coin's amounts and
 * jackpot names whenever its Disable look goes on or off.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>What is written on a coin darkens with its picture while other symbols win.</summary>
public sealed class LosingCoin : Component
{
    static readonly Color losing = Color.Hex("8c8c9c");

    bool isLosing;

    protected override void Awake() => GetComponent<Symbol>()!.onVisualActivationChange += (_, look, isOn) =>
    {
        // A repeated report finds isLosing already equal and is skipped, so the search through the
        // children runs only on a real change.
        if (look == SymbolVisualType.Disable && isOn != isLosing)
            Tint(isLosing = isOn);
    };

    void Tint(bool isDark)
    {
        Color color = isDark ? losing : Color.White;
        foreach (WorldText amount in GetComponentsInChildren<WorldText>(true))
            amount.Color = color;
        if (GetComponent<CoinVisual>() is { } names)
            foreach (SceneObject? name in (ReadOnlySpan<SceneObject?>)[names.major, names.minor, names.mini])
                name.OrNull()?.GetComponent<SpriteRenderer>()?.Color = color;
    }
}
