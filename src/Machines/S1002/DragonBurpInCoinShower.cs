/*
 * Repeats a burst event from the opening of the big win popup until after its closing. Opening
 * starts a routine, closing merely raises a flag, and the routine ends itself at the end of a
 * cycle. In the regular modes the object is also switched on and off around this.
 */
namespace SlotGame.Machine.S1002;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Bursts again and again while the machine shows a big win.</summary>
public sealed class DragonBurpInCoinShower : Component
{
    /// <summary>The length of a burst.</summary>
    public float duration = 1.2f;

    /// <summary>The shortest and the longest pause before a burst.</summary>
    public Vector2 delay = new(0.2f, 0.8f);

    public BoundEvent onBurp = new();

    SlotMachine1002 slotMachine;
    bool endFlag;

    bool IsReelModeRegular() => slotMachine.CurrentReelMode is ReelMode.Regular or ReelMode.RespinOnRegular;

    protected override void Start()
    {
        slotMachine = GetComponentInParent<SlotMachine1002>()!;
        slotMachine.onBigWinPopupOpened.Add(OnBigWinPopupOpened);
        slotMachine.onBigWinPopupClosed.Add(OnBigWinPopupClosed);
    }

    /// <summary>
    /// Listening ends here and not on disabling, because the object is switched off between wins
    /// and must still hear the next opening.
    /// </summary>
    protected override void OnDestroy()
    {
        if (!slotMachine.Exists())
            return;
        slotMachine.onBigWinPopupOpened.Remove(OnBigWinPopupOpened);
        slotMachine.onBigWinPopupClosed.Remove(OnBigWinPopupClosed);
    }

    void OnBigWinPopupOpened()
    {
        if (IsReelModeRegular())
            SceneObject.SetActive(true);
        // A routine from the previous win may still be in its last cycle, and two would burst at
        // once.
        StopAllRoutines();
        StartRoutine(Burp());
    }

    void OnBigWinPopupClosed() => endFlag = true;

    IEnumerator Burp()
    {
        endFlag = false;

        // The symbols that have won are seen first.
        yield return Wait.Seconds(slotMachine.bigwinHitDelayTime);
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(delay.X, delay.Y));
            if (!endFlag)
                onBurp.Invoke();
            // Waited out even when the closing came during the pause and no burst was raised.
            yield return Wait.Seconds(duration);
            if (!endFlag)
                continue;
            if (IsReelModeRegular())
                SceneObject.SetActive(false);
            yield break;
        }
    }
}
