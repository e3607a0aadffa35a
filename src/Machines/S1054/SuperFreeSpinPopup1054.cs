/*
 * Plays one of several intro sounds, picked by chance, and then lets Initialize set up the free
 * spin popup.
 */
namespace SlotGame.Machine.S1054;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

public sealed class SuperFreeSpinPopup1054 : FreeSpinPopup
{
    public SoundPlayer[] sfxIntroArray = [];

    public void Open(int count, bool autoClose, bool vibrate, bool muteBgm)
    {
        Chance.Pick(sfxIntroArray).Play();
        Initialize(count, autoClose, vibrate, muteBgm);
    }
}
