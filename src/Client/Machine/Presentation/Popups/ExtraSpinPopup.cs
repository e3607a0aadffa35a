namespace SlotGame.Popup;

/// <summary>Announces spins on top of running free spins. It always goes on by itself.</summary>
public class ExtraSpinPopup : FreeSpinPopup
{
    public void Initialize(int extraSpinCount, bool muteBgm) => Initialize(extraSpinCount, true, false, muteBgm);
}
