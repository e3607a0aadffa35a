/*
 * Counts a win up from zero in a popup and lets one button first finish the count and then leave.
 * Count starts the number and AwaitCount, which sets isSetText after winTextDuration; a click
 * before that stops the number and sets the same flag. The next click fires the Skip trigger, and
 * PopupSkip1062 gives an animation a method to close the popup. FreeEnd1062 and JackpotPopup1062
 * supply the number and the animator.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>A popup whose button first ends the count, and then the popup.</summary>
public abstract class CountingPopup1062 : PopupBehaviour
{
    public const string SKIP_TRIGGER_NAME = "Skip";

    public Button closeButton;
    public float winTextDuration = 2;

    bool isSetText;

    protected abstract SetNumberPlayer Number { get; }

    protected abstract Animator Animator { get; }

    protected override void Awake() => closeButton.clicked.Add(OnClickCloseButton);

    protected void Count(long coins)
    {
        isSetText = false;
        Number.startValue = 0;
        Number.endValue = coins;
        Number.duration = winTextDuration;
        Number.Play();
        StartRoutine(AwaitCount());
    }

    /// <summary>
    /// With the default two seconds, a click at 0.5 s only ends the count; a click after it, or a
    /// first click at 3 s, fires Skip.
    /// </summary>
    protected virtual void OnClickCloseButton()
    {
        if (isSetText)
            Animator.SetTrigger(SKIP_TRIGGER_NAME);
        else
            Number.Stop(false);
        isSetText = true;
    }

    IEnumerator AwaitCount()
    {
        yield return Wait.Seconds(winTextDuration);
        isSetText = true;
    }
}

public sealed class FreeEnd1062 : CountingPopup1062
{
    [Plays(SKIP_TRIGGER_NAME)] public Animator ani;
    public SetNumberPlayer totalWinText;

    protected override SetNumberPlayer Number => totalWinText;

    protected override Animator Animator => ani;

    public void SetTotalWin(long win) => Count(win);
}

public sealed class JackpotPopup1062 : CountingPopup1062
{
    const string GRAND_TRIGGER_NAME = "Grand", MEGA_TRIGGER_NAME = "Mega", MAJOR_TRIGGER_NAME = "Major", MINOR_TRIGGER_NAME = "Minor", MINI_TRIGGER_NAME = "Mini";

    /// <summary>
    /// Indexed by the jackpot number, as is jackpotSound, so that array needs a sound for each of
    /// the five; a number outside 0 to 4 throws.
    /// </summary>
    static readonly string[] triggers = [GRAND_TRIGGER_NAME, MEGA_TRIGGER_NAME, MAJOR_TRIGGER_NAME, MINOR_TRIGGER_NAME, MINI_TRIGGER_NAME];

    [Plays(GRAND_TRIGGER_NAME, MEGA_TRIGGER_NAME, MAJOR_TRIGGER_NAME, MINOR_TRIGGER_NAME, MINI_TRIGGER_NAME, SKIP_TRIGGER_NAME)] public Animator animator;
    public SetNumberPlayer jackpotCoinText;
    public SoundPlayer[] jackpotSound = [];

    bool isNotSkip;

    protected override SetNumberPlayer Number => jackpotCoinText;

    protected override Animator Animator => animator;

    public void Set(long coin, int jackpot)
    {
        Count(coin);
        animator.SetTrigger(triggers[jackpot]);
        // The first jackpot, 0, can't be skipped: its button is hidden and OnClickCloseButton
        // ignores a click.
        isNotSkip = jackpot == 0;
        closeButton.SceneObject.SetActive(!isNotSkip);
        jackpotSound[jackpot].Play();
    }

    protected override void OnClickCloseButton()
    {
        if (!isNotSkip)
            base.OnClickCloseButton();
    }
}

/// <summary>Lets the animation of a part close the popup around it.</summary>
public sealed class PopupSkip1062 : Component
{
    public void ClosePopup() => GetComponentInParent<PopupBehaviour>()!.Close();
}
