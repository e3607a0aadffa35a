namespace SlotGame.Popup;

/// <summary>Announces free spins.</summary>
public class FreeSpinPopup : FeaturePopup
{
    public void Initialize(int freeSpinCount, bool enableAutoClose, bool useVibrate, bool muteBgm) =>
        Initialize(enableAutoClose, useVibrate);
}
