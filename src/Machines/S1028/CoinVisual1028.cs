/*
 * Shows the value of the Symbol on the same object in one of two texts, picked by its size against
 * the bet; Awake subscribes to later changes and then shows the value already there.
 */
namespace SlotGame.Machine.S1028;

using Pelmora.Engine;

/// <summary>Writes a link symbol's value on it, in gold from ten bets on.</summary>
public sealed class CoinVisual1028 : Component
{
    const int LargeInBets = 10;

    public WorldText coinText1, coinText2;

    WorldText? currentText;

    public static SlotMachine? slotMachine { get; set; }

    public void Show(string value)
    {
        HideAll();
        // A value that isn't a whole number, such as an empty one, leaves both texts hidden.
        if (!long.TryParse(value, out long coins))
            return;
        // At a bet of 100, 999 goes to coinText1 and 1000 to coinText2. Without a machine the
        // limit is 0, so even small amounts use coinText2.
        currentText = coins < LargeInBets * (slotMachine?.Info.CurrentTotalBet ?? 0) ? coinText1 : coinText2;
        currentText.Content = CoinTexts.Amount(coins);
        currentText.SceneObject.SetActive(true);
    }

    public void HideAll()
    {
        coinText1.SceneObject.SetActive(false);
        coinText2.SceneObject.SetActive(false);
    }

    public void ChangeVisualColor(Color color) => currentText?.Color = color;

    protected override void Awake()
    {
        Symbol symbol = GetComponent<Symbol>()!;
        symbol.onExtraValueChange += Show;
        Show(symbol.Value);
    }
}
