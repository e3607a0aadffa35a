/*
 * Opens the free spin popup with its count and options, then plays one intro sound picked at
 * random from introSoundArr, which SuperFreeSpinStartPopup1051 inherits unchanged.
 */
namespace SlotGame.Machine.S1051;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Announces free spins, with one of several calls.</summary>
public class FreeSpinStartPopup1051 : FreeSpinPopup
{
    public SoundPlayer[] introSoundArr = [];

    public void Open(int freeSpinCount, bool enableAutoClose, bool useVibrate, bool muteBgm)
    {
        Initialize(freeSpinCount, enableAutoClose, useVibrate, muteBgm);
        RandomPlayIntro();
    }

    public void RandomPlayIntro() => Chance.Pick(introSoundArr).Play();
}
