/*
 * Popups for the wins of this machine and for the start and end of its link. The two jackpot
 * popups take their amount and callbacks in Open, which fills the fields before it calls Begin,
 * and then wait for SetCoinCounting and their idle call, which the Plays attributes list by name.
 * SetCoinCounting reports the win and counts it up; the idle call permits closing. Leave runs on
 * the way out, where each popup does its own last work before it is closed.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>A jackpot that stars or wands have won.</summary>
[Plays(Calls = [nameof(OnIdle), nameof(SetCoinCounting)])]
public sealed class JackpotPopup1048 : WinSharePopup
{
    /// <summary>From grade 1. The magic jackpot has a popup of its own, without any.</summary>
    public SceneObject[] jackpotGrade = [];

    /// <summary>Says that the amount includes line wins.</summary>
    public SceneObject includeLineBet;

    public SoundPlayer quickHitPaySound;
    public float closeTime = 0.5f;

    Action<long, float, bool>? onWinCoin;
    SoundPlayer? paySound;
    float winCoinDuration;

    public void Open(int grade, bool includeLine, long coin, bool isAutoClose, float winCoinDuration, Action? onShare, Action<long, float, bool>? onWinCoin)
    {
        this.winCoinDuration = winCoinDuration;
        this.onWinCoin = onWinCoin;
        includeLineBet.SetActive(includeLine);
        // Grades count from 1 and the array from 0, so grade 1 shows element 0. The magic
        // jackpot's grade 0 gives -1, which is no element, and it gets no pay sound below.
        jackpotGrade.ShowOnlyAt(grade - 1);
        paySound = grade > 0 ? quickHitPaySound : null;
        Begin(coin, isAutoClose, onShare);
    }

    public void OnIdle() => AllowClosing();

    public void SetCoinCounting()
    {
        paySound?.Play();
        onWinCoin?.Invoke(WinCoin, winCoinDuration, true);
        CountUp(winCoinDuration);
    }

    /// <summary>
    /// Stops the sound and reports the win again with duration 0 and false, which ends the counting
    /// for the listener, before the pause that leads to close.
    /// </summary>
    protected override IEnumerator Leave(Action close)
    {
        paySound?.Stop();
        onWinCoin?.Invoke(WinCoin, 0, false);
        yield return Wait.Seconds(closeTime);
        close();
    }
}

/// <summary>The jackpot of the pick, in the colour of its bubble.</summary>
[Plays(CLOSE_TRIGGER, Calls = [nameof(SetIdle), nameof(SetCoinCounting)])]
public sealed class PickHitPopup1048 : WinSharePopup
{
    public const string CLOSE_TRIGGER = "close";

    /// <summary>From the best number down.</summary>
    public SceneObject[] jackpotGrade = [];

    public float closeTime = 0.5f;
    public float winCoinDuration = 3.5f;
    public Animator animator;

    Action<long, float, bool>? onWinCoin;
    Action? onTransition;

    /// <param name="grade">The bubble's number.</param>
    public void Open(int grade, long coin, bool enableAutoClose, Action? onTransition, Action? onShare, Action<long, float, bool>? onWinCoin)
    {
        this.onTransition = onTransition;
        this.onWinCoin = onWinCoin;
        // Replaces the plain closing by OnClosed, so that the close animation is played before the
        // popup is handed back to PopupSystem.
        closeDelegate = () => StartRoutine(OnClosed());
        // Number 9 shows element 0 and number 5 shows element 4.
        jackpotGrade.ShowOnlyAt(Sheet1048.BestNumber - grade);
        Begin(coin, enableAutoClose, onShare);
    }

    public void SetIdle() => AllowClosing();

    public void SetCoinCounting()
    {
        onWinCoin?.Invoke(WinCoin, winCoinDuration, true);
        CountUp(winCoinDuration);
    }

    public void OnTranstion() => onTransition?.Invoke();

    protected override IEnumerator Leave(Action close)
    {
        // Runs as soon as Leave is called, not when its enumerator is first advanced, because this
        // method has no yield. The scene behind can therefore start to change while the popup is
        // still closing.
        OnTranstion();
        return base.Leave(close);
    }

    /// <summary>
    /// Waits closeTime twice, before the trigger and after it: with 0.5 the popup goes after one
    /// second.
    /// </summary>
    IEnumerator OnClosed()
    {
        yield return Wait.Seconds(closeTime);
        animator.SetTrigger(CLOSE_TRIGGER);
        yield return Wait.Seconds(closeTime);
        PopupSystem.Instance.Close(this);
    }
}

/// <summary>Announces the link.</summary>
[Plays(TRIGGER_CLOSE)]
public sealed class LinkStartPopup1048 : IntroGuardedPopup
{
    public const string TRIGGER_CLOSE = "close";

    public float openTime = 1;

    protected override string CloseTrigger => TRIGGER_CLOSE;

    public override void Initialize(bool enableAutoClose, bool useVibrate)
    {
        base.Initialize(enableAutoClose, useVibrate);
        StartRoutine(PlayIntro());
    }

    IEnumerator PlayIntro()
    {
        yield return Wait.Seconds(openTime);
        EndIntro();
    }
}

public sealed class LinkResultWinPopup1048 : GuardedResultPopup;
