namespace SlotGame.Machine.S1023;

using Pelmora.Engine;

/// <summary>Coins whose labels are darkened for a while.</summary>
sealed class CoinTints(float brightness)
{
    readonly List<CoinVisual> changedCoinVisuals = [];

    public void Tint(Symbol symbol)
    {
        if (symbol.GetComponent<CoinVisual>() is not { } visual)
            return;
        visual.ChangeVisualColor(new Color(brightness, brightness, brightness, 1));
        changedCoinVisuals.Add(visual);
    }

    /// <summary>Has to come before the symbols get other values, since a value decides which label is tinted.</summary>
    public void Reset()
    {
        changedCoinVisuals.ForEach(visual => visual.ChangeVisualColor(Color.White));
        changedCoinVisuals.Clear();
    }
}
