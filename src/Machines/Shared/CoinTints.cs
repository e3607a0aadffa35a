namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Coins whose labels are darkened for a while.</summary>
sealed class CoinTints(float brightness = 1)
{
    readonly List<CoinVisual> changedCoinVisuals = [];

    public void Tint(Symbol symbol) => Tint(symbol, new Color(brightness, brightness, brightness, 1));

    public void Tint(Symbol symbol, Color color)
    {
        if (symbol.GetComponent<CoinVisual>() is not { } visual)
            return;
        visual.ChangeVisualColor(color);
        changedCoinVisuals.Add(visual);
    }

    /// <summary>Has to come before the symbols get other values, since a value decides which label is tinted.</summary>
    public void Reset()
    {
        changedCoinVisuals.ForEach(visual => visual.ChangeVisualColor(Color.White));
        changedCoinVisuals.Clear();
    }
}
