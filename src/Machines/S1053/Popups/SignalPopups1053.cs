/*
 * Shows the short announcements of bingos, free spins and the wheel. The popups derived from
 * SignalPopup1053 pick their words and sound, then pass the manager to the shared Open; their
 * CloseAsync raises the manager's flag, on which its WaitForSignal polls.
 * BingoBoardSignalPopup1053 stands apart: it only plays, and the manager waits until it has
 * closed.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>A popup that lets the machine go on while it is still leaving.</summary>
public abstract class SignalPopup1053 : FeaturePopup
{
    /// <summary>
    /// Null until Open has run; before that CloseAsync does nothing.
    /// </summary>
    PopupManager1053? popupManager;

    public void CloseAsync() => popupManager?.isPopupClose = true;

    protected void Open(PopupManager1053 manager, SoundPlayer? sound, bool enableAutoClose, bool useVibrate)
    {
        popupManager = manager;
        sound?.Play();
        Initialize(enableAutoClose, useVibrate);
    }
}

public sealed class BingoMatchPopup1053 : SignalPopup1053
{
    public SoundPlayer[] sfxPopupSoundArray = [];

    public void Open(PopupManager1053 manager, bool enableAutoClose, bool useVibrate) => Open(manager, Chance.Pick(sfxPopupSoundArray), enableAutoClose, useVibrate);
}

public sealed class SignalNormalFreespinPopup1053 : SignalPopup1053
{
    public SoundPlayer sfxFreespinStartSound, sfxFreespinEndSound;

    /// <summary>For the start, and for the end.</summary>
    public SceneObject[] words = [];

    public void Open(PopupManager1053 manager, bool isStart, bool enableAutoClose, bool useVibrate)
    {
        words.ShowOnly(isStart ? 0 : 1);
        Open(manager, isStart ? sfxFreespinStartSound : sfxFreespinEndSound, enableAutoClose, useVibrate);
    }
}

public sealed class SignalSpecialFreespinPopup1053 : SignalPopup1053
{
    public SoundPlayer sfxMegaFreespinStartSound, sfxSuperFreespinStartSound, sfxFreespinEndSound;

    /// <summary>For the start of mega and of super free spins, and for the end.</summary>
    public SceneObject[] words = [];

    public void Open(PopupManager1053 manager, bool isStart, bool isMega, bool enableAutoClose, bool useVibrate)
    {
        // The end has one text for both kinds, so isMega counts only at the start: mega shows 0,
        // super 1 and any end 2. The sound below is chosen by the same rule.
        words.ShowOnly(!isStart ? 2 : isMega ? 0 : 1);
        Open(manager, !isStart ? sfxFreespinEndSound : isMega ? sfxMegaFreespinStartSound : sfxSuperFreespinStartSound, enableAutoClose, useVibrate);
    }
}

public sealed class WheelSpinStartPopup1053 : SignalPopup1053
{
    public Button button;

    [Plays("Click")]
    public Animator animator;

    public void Open(PopupManager1053 manager, bool enableAutoClose, bool useVibrate)
    {
        // Click turns the button off, so a popup object that is opened again needs it turned on
        // here.
        button.Interactable = true;
        Open(manager, null, enableAutoClose, useVibrate);
    }

    public void Click()
    {
        // Off before the routine starts, so that a second click can't start another one.
        button.Interactable = false;
        StartRoutine(ClickPopup());
    }

    IEnumerator ClickPopup()
    {
        animator.Fire("Click");
        // Signals first, so the machine goes on during the second in which the click animation
        // plays; Close comes after it.
        CloseAsync();
        yield return Wait.Seconds(1);
        Close();
    }
}

/// <summary>Announces symbols that drop onto the card.</summary>
public sealed class BingoBoardSignalPopup1053 : PopupBehaviour
{
    public SoundPlayer sfxIntro;

    [Plays("Random", "Refresh")]
    public Animator animator;

    public enum OpenType { Random, Refresh }

    public void Open(OpenType openType)
    {
        // The enum member's name is the animation trigger, so Random and Refresh have to match the
        // names in the animator.
        animator.Fire($"{openType}");
        sfxIntro.Play();
    }
}
