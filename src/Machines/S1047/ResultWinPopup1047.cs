namespace SlotGame.Machine.S1047;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Ends any free spins, and tells how many there were.</summary>
public sealed class ResultWinPopup1047 : ResultWinPopup
{
    /// <summary>The share of the win from which the count sets out.</summary>
    public float coinStartingRate = 0.5f;

    public Text txtFreeSpinTotal;

    public override void Initialize(long coins, bool enableAutoClose, Action? onShare)
    {
        base.Initialize(coins, enableAutoClose, onShare);
        coinsText.SetNumber((long)(coins * coinStartingRate), true);
        Counting(countingDuration);
    }

    public void SetFreeSpinTotal(int value) => txtFreeSpinTotal.Content = $"{value}";
}
