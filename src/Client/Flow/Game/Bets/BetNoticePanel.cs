/*
 * Shows one notice at a time at the bet-up button and takes it away after a while. The public
 * methods all lead to Show, which stops the notice before it and starts ShowNotice for the new
 * one. An Unlock notice also starts PointAtButton, a second routine that keeps an effect on the
 * button. Stop ends both routines and hides what they showed, so the pointer never outlasts its
 * notice.
 */
namespace Keltro.Game;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>Tells at the bet-up button why a higher bet can't be had, or that it can be had now.</summary>
public class BetNoticePanel : Component
{
    const string PlayTrigger = "Play";

    /// <summary>Seconds that a notice stays.</summary>
    public float showTime = 4;
    public SceneObject root;
    [Plays(PlayTrigger)] public Animator animator;
    public Vector2 rootOffset;
    public Text levelText;
    public SceneObject levelLockRoot;
    public SceneObject coinLockRoot;
    public SceneObject unlockRoot;
    public SceneObject unlockAllRoot;

    /// <summary>Points at the button until the player raises the bet.</summary>
    public SceneObject betUpEffect;

    State currentState;
    Routine? showing;
    Routine? pointing;
    SlotMachine? slotMachine;
    BottomUI? bottomUI;

    public enum State
    {
        None = 0,
        LevelLock = 1,
        CoinLock = 2,
        Unlock = 3,
        UnlockAll = 4,
    }

    /// <summary>
    /// Looked up on first use and then kept, until OrNull finds nothing in the field. The same goes
    /// for the machine.
    /// </summary>
    BottomUI? Bar => bottomUI = bottomUI.OrNull() ?? SceneObject.FindFirst<BottomUI>();

    SlotMachine? Machine => slotMachine = slotMachine.OrNull() ?? SceneObject.FindFirst<SlotMachine>();

    /// <param name="level">The level that opens higher bets.</param>
    public void ShowLevelLock(long level)
    {
        levelText.Content = level.ToString(CultureInfo.InvariantCulture);
        Show(State.LevelLock, showTime);
    }

    public void ShowCoinLock() => Show(State.CoinLock, showTime);

    public void ShowUnlock() => Show(State.Unlock, showTime);

    public void ShowUnlockAll() => Show(State.UnlockAll, showTime);

    /// <summary>Takes the place of another notice; the same one just goes on.</summary>
    public void Show(State state, float showTime)
    {
        // The time isn't extended: a notice of 4 seconds that is asked for again after 3 still
        // goes after 1 more.
        if (showing is { IsDone: false } && currentState == state)
            return;
        Stop();
        currentState = state;
        showing = StartRoutine(ShowNotice(state, showTime));
    }

    protected override void Awake()
    {
        currentState = State.None;
        root.SetActive(false);
        betUpEffect.SetActive(false);
    }

    IEnumerator ShowNotice(State state, float showTime)
    {
        coinLockRoot.SetActive(state == State.CoinLock);
        levelLockRoot.SetActive(state == State.LevelLock);
        unlockRoot.SetActive(state == State.Unlock);
        // Takes every state that the three lines above don't, None included.
        unlockAllRoot.SetActive(state is not (State.CoinLock or State.LevelLock or State.Unlock));
        if (state == State.Unlock)
        {
            HideEffect();
            pointing = StartRoutine(PointAtButton());
        }
        root.SetActive(true);
        // Without a bar the notice still shows, at the place where it last was.
        if (Bar is { } bar)
            this.PlaceAt(root.Transform, bar.GetBetUpButtonPosition(), rootOffset);
        animator.SetTrigger(PlayTrigger);
        yield return Wait.Seconds(showTime);
        // The routine ends itself here too, which does no harm as its last step.
        Stop();
    }

    void Stop()
    {
        root.SetActive(false);
        showing?.Stop();
        HideEffect();
    }

    void HideEffect()
    {
        pointing?.Stop();
        betUpEffect.SetActive(false);
    }

    IEnumerator PointAtButton()
    {
        if (Bar is not { } bar || Machine is not { } machine)
            yield break;
        // The button is asked one frame later, not in the frame in which the notice appears.
        yield return null;
        if (!bar.IsBetUpButtonActivated())
            yield break;
        betUpEffect.SetActive(true);
        // The bet at the start is the mark to beat. From 1000, a change to 500 or back to 1000
        // keeps the effect, and 2000 ends it.
        long totalBet = machine.GetCurrentTotalBet();
        while (machine.GetCurrentTotalBet() <= totalBet)
        {
            // Placed anew each frame, so that the effect follows a button that moves.
            this.PlaceAt(betUpEffect.Transform, bar.GetBetUpButtonPosition());
            yield return null;
        }
        betUpEffect.SetActive(false);
    }
}
