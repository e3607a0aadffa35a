/*
 * Announces free spins and shows their result. PopupManager1053 opens these popups; the normal,
 * mega and super ones share an Open that keeps the manager, so that CloseAsync can raise its
 * isPopupClose flag and end the wait early. The extra and result popups have no such signal, so
 * the machine waits until they have closed.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

public abstract class FreespinCountPopup1053 : FreeSpinPopup
{
    PopupManager1053? popupManager;

    public void Open(PopupManager1053 manager, int count, bool enableAutoClose, bool useVibrate, bool muteBgm)
    {
        popupManager = manager;
        Initialize(count, enableAutoClose, useVibrate, muteBgm);
    }

    /// <summary>The closing animation calls this, to let the machine go on.</summary>
    public void CloseAsync() => popupManager?.isPopupClose = true;
}

public sealed class FreespinNormalPopup1053 : FreespinCountPopup1053;

public sealed class FreespinMegaPopup1053 : FreespinCountPopup1053;

public sealed class FreespinSuperPopup1053 : FreespinCountPopup1053;

public sealed class FreespinExtraPopup1053 : FreeSpinPopup;

public sealed class FreespinResultPopup1053 : ResultWinPopup
{
    /// <summary>By <see cref="FreespinPopupType"/>.</summary>
    public SceneObject[] bgArray = [], wordsArray = [];

    public SoundPlayer[] popupSoundArray = [];

    /// <summary>
    /// One type picks background, words and sound; popupSoundArray is indexed directly, so it needs
    /// an entry for each type passed.
    /// </summary>
    public void Open(FreespinPopupType freespinPopupType, long won, bool enableAutoClose, Action? shareAction)
    {
        bgArray.ShowOnly((int)freespinPopupType);
        wordsArray.ShowOnly((int)freespinPopupType);
        popupSoundArray[(int)freespinPopupType].Play();
        Initialize(won, enableAutoClose, shareAction);
    }
}
