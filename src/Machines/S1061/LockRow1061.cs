/*
 * Counts coins down on the lock of one row and opens it when none are left. The CurrentState
 * setter drives the rest: Locked refills an empty count, Unlock starts SetUnlock, and Disable
 * hides the object. SetUnlock plays the opening, reports the row's index through OnUnlock and then
 * disables the row.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The lock of one row, with the coins that it still takes.</summary>
public sealed class LockRow1061 : Component
{
    public const string TRIGGER_DOWN = "down", TRIGGER_UNLOCK = "unlock";

    public enum State
    {
        Locked = 0,

        /// <summary>Counted out, and springing open.</summary>
        Unlock = 1,
        Disable = 2,
    }

    [Plays(TRIGGER_DOWN, TRIGGER_UNLOCK)] public Animator anim;
    public WorldText count;
    public SoundPlayer unlockSound;
    public float countDownTime = 0.3f, unlockTime = 0.7f;
    public int defaultCount;

    Action<int>? OnUnlock;
    int currentIndex = -1, currentCount;

    public State CurrentState
    {
        get;
        set
        {
            field = value;
            SceneObject.SetActive(value != State.Disable);
            if (value == State.Locked && currentCount == 0)
                ShowCount(defaultCount);
            else if (value == State.Unlock)
                StartRoutine(SetUnlock());
        }
    }

    public void Initialize(int count, int index, Action<int> onUnlock)
    {
        // A count of 0 means that the row is already open, so it starts out disabled.
        currentIndex = index;
        OnUnlock = onUnlock;
        ShowCount(count);
        CurrentState = count == 0 ? State.Disable : State.Locked;
    }

    public void SetAppearSymbolCountDown(int n)
    {
        // A row that is already opening ignores further coins, so it cannot start SetUnlock a
        // second time from here.
        if (CurrentState != State.Locked || n == 0)
            return;
        // Surplus coins are dropped: 3 left and 5 added gives 0, not -2.
        ShowCount(Math.Max(0, currentCount - n));
        anim.SetTrigger(TRIGGER_DOWN);
        if (currentCount == 0)
            CurrentState = State.Unlock;
    }

    public void SpringOpen()
    {
        unlockSound.Play();
        anim.SetTrigger(TRIGGER_UNLOCK);
    }

    void ShowCount(int coins)
    {
        currentCount = coins;
        count.Content = $"{coins}";
    }

    IEnumerator SetUnlock()
    {
        yield return Wait.Seconds(countDownTime);
        SpringOpen();
        yield return Wait.Seconds(unlockTime);
        // The callback runs while this row is still in Unlock, so coins that it passes to the rows
        // are ignored by this one.
        OnUnlock?.Invoke(currentIndex);
        CurrentState = State.Disable;
    }
}
