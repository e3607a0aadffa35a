namespace SlotGame.Machine.S1030;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Tells that the safe is full, and what it pays with the jackpot.</summary>
public sealed class JackpotPopup1030 : BasePopup1030
{
    public Text coinText;

    public void Open(long coin)
    {
        coinText.SetNumber(coin, true);
        Open();
    }
}
