namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame;

/// <summary>A big-win popup dressed for a jackpot.</summary>
public class JackpotPopup : BigWinPopup
{
    /// <summary>Tells what the sum is made of when it holds more than the jackpot.</summary>
    public Text? partsText;

    /// <param name="coins">With all that was won beside the jackpot.</param>
    public void ShowParts(long jackpot, long coins)
    {
        bool hasMore = jackpot > 0 && jackpot < coins;
        partsText.OrNull()?.Content = hasMore ? $"JACKPOT {jackpot.ToComma()} + OTHER WINS {(coins - jackpot).ToComma()}" : "";
    }
}
