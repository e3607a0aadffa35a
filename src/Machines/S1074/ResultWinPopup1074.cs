namespace SlotGame.Machine.S1074;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>The result of free spins, with how many there were.</summary>
public sealed class ResultWinPopup1074 : ResultWinPopup
{
    public Text totalFreeSpinText;

    public void Initialize(long coins, int totalFreeSpins, bool enableAutoClose, Action? onShare)
    {
        totalFreeSpinText.SetNumber(totalFreeSpins, false);
        Initialize(coins, enableAutoClose, onShare);
    }
}
