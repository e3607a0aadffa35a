/*
 * Keeps a bubble's coin text in step with its symbol. Awake subscribes to the symbol's value and
 * look, then shows the value it already has. Show turns on at most one of coinTexts, and the look
 * decides whether the bubble is sorted by hitOrder or idleOrder.
 */
namespace SlotGame.Machine.S1048;

using System.Globalization;
using Pelmora.Engine;

/// <summary>The coins on a bubble, in richer letters from ten bets on.</summary>
public sealed class CoinVisual1048 : Component
{
    const int LOW_INDEX = 0, HIGH_INDEX = 1;
    const long HIGH_VALUE = 10;

    public WorldText[] coinTexts = [];
    public SortingGroup sortingGroup;
    public int idleOrder;
    public int hitOrder = 1;

    /// <summary>Of the machine that is open, for its bet.</summary>
    public static SlotMachineInfo? Info { get; set; }

    public void SetOrder(int order) => sortingGroup.sortingOrder = order;

    protected override void Awake()
    {
        Symbol symbol = GetComponent<Symbol>()!;
        symbol.onExtraValueChange += Show;
        symbol.onVisualActivationChange += (_, look, isOn) => SetOrder(isOn && look is SymbolVisualType.Appear or SymbolVisualType.Hit or SymbolVisualType.Etc1 ? hitOrder : idleOrder);
        Show(symbol.Value);
    }

    void Show(string value)
    {
        // Text that is no number gives -1, which hides every entry. At a bet of 1,000, 9,999 coins
        // take the low letters and 10,000 the high ones; without Info the comparison with null is
        // false, which also picks the high ones.
        int shown = !long.TryParse(value, CultureInfo.InvariantCulture, out long coins) ? -1 : coins < HIGH_VALUE * Info?.CurrentTotalBet ? LOW_INDEX : HIGH_INDEX;
        foreach ((int index, WorldText text) in coinTexts.Index())
            text.SceneObject.SetActive(index == shown);
        if (shown >= 0)
            coinTexts[shown].Content = CoinTexts.Amount(coins);
    }
}
