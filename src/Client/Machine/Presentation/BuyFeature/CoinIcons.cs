namespace SlotGame;

using Pelmora.Engine;

static class CoinIcons
{
    /// <summary>Shows the host's picture of a coin; without one the authored icon stays.</summary>
    public static void ShowCoin(this Image? icon, Texture? coin)
    {
        if (icon.Exists() && coin.Exists())
            icon.Sprite = new Sprite(coin, new Rect(0, 0, coin.Width, coin.Height));
    }
}
