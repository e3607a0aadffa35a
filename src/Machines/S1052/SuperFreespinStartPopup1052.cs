namespace SlotGame.Machine.S1052;

using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Announces super free spins with the wilds that the wheel has chosen.</summary>
public sealed class SuperFreespinStartPopup1052 : FreeSpinPopup
{
    public SceneObject[] superReels = [];

    public void Initialize(int freeSpinCount, int superIndex, bool enableAutoClose, bool useVibrate, bool muteBgm)
    {
        for (int i = 0; i < superReels.Length; i++)
            superReels[i].SetActive(i == superIndex);
        Initialize(freeSpinCount, enableAutoClose, useVibrate, muteBgm);
    }
}
