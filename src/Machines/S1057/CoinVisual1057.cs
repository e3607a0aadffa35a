namespace SlotGame.Machine.S1057;

using System.Globalization;
using Pelmora.Engine;

/// <summary>Writes orbs of more than three bets in a richer style.</summary>
public sealed class CoinVisual1057 : CoinVisual
{
    /// <summary>Between the amount and the number of bets.</summary>
    public const char SPLIT = '_';

    const int HighestLow = 3;

    public WorldText coinTextHigh;

    public override void HideAll()
    {
        base.HideAll();
        coinTextHigh.SceneObject.SetActive(false);
    }

    public override void ShowDP(string value)
    {
        string[] parts = value.Split(SPLIT);
        WorldText text = long.TryParse(parts[^1], CultureInfo.InvariantCulture, out long bets) && bets > HighestLow ? coinTextHigh : coinText!;
        text.SceneObject.SetActive(true);
        text.Content = parts[0];
    }
}
