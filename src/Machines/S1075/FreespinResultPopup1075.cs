namespace SlotGame.Machine.S1075;

using System.Globalization;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>What the free spins have won, and how many they were.</summary>
public sealed class FreespinResultPopup1075 : ResultWinPopup
{
    public Text spinCountText;

    public void Open(long coins, int totalSpinCount, bool enableAutoClose, Action? onShare)
    {
        spinCountText.Content = totalSpinCount.ToString(CultureInfo.InvariantCulture);
        Initialize(coins, enableAutoClose, onShare);
    }
}
