/*
 * Drives the gauge, the lock over it and the icons of the chosen pattern. OnSlotMachineStart finds
 * the machine, on which IsLock depends, and from then on each bet change runs UpdateLockView. That
 * method compares IsLock with isLockShown, the state last displayed, so the unlock animation plays
 * only when the lock opens. The gauge and the wheel, reel and super animations are started by
 * callers, who can wait on the returned routines.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The gauge that wilds fill, its lock for low bets, and the pattern that the wheel has chosen.</summary>
public sealed class SuperBonusHUD1052 : Component
{
    const int LOCK_BENEFIT_INDEX = 2;

    public Transform bonusIcon;
    [Plays("get", "wheel", "reel", "super")] public Animator anim;
    public Animator superIconAnim;
    public SceneObject[] superWedges = [], tooltipWedges = [], tooltipCounts = [];
    public Slider gaugeBar;
    public float gaugeBarDuration = 0.4f;
    public Curve gaugeBarAnimCurve = Curve.EaseInOut();
    public SceneObject wheelIconObject, tooltip1;
    [Plays("UnLock")] public Animator lockViewAnim;
    public Text lockBetText;
    public float wheelAnimTime = 3, reelAnimTime = 2, superAnimTime = 3.5f;
    public SoundPlayer onGaugeSound, offGaugeSound;

    SlotMachine1052 slotMachine;
    bool isLockShown;

    /// <summary>
    /// Grades up to 2 are locked, and 3 is the first open one.
    /// </summary>
    public bool IsLock => slotMachine.Info.GetBenefitGrade(slotMachine.Info.TotalBetIndex) <= LOCK_BENEFIT_INDEX;

    public Vector3 GetBonusIconPosition() => bonusIcon.Position;

    public Vector3 GetSuperIconPosition() => superIconAnim.Transform.Position;

    public void SetGaugeImmediately(int current, int superFree) => SetGauge(current, superFree, true);

    public IEnumerator WaitForSetGauge(int current, int superFree)
    {
        yield return SetGauge(current, superFree, false);
    }

    public IEnumerator OnWheel() => Play("wheel", wheelAnimTime);

    public IEnumerator OnReel() => Play("reel", reelAnimTime);

    public IEnumerator OnSuper() => Play("super", superAnimTime);

    /// <param name="wedgeIndex">-1 while no pattern is chosen.</param>
    public void SuperIconUpdate(int wedgeIndex, int countIndex)
    {
        superIconAnim.Enabled = wedgeIndex < 0;
        // The loop follows superWedges, so tooltipWedges and tooltipCounts need at least as many
        // entries. An index of -1 matches none and turns them all off.
        for (int i = 0; i < superWedges.Length; i++)
        {
            superWedges[i].SetActive(i == wedgeIndex);
            tooltipWedges[i].SetActive(i == wedgeIndex);
            tooltipCounts[i].SetActive(i == countIndex);
        }
    }

    public void SetWheelIconActive(bool active) => wheelIconObject.SetActive(active);

    public void OnToolTip() => tooltip1.SetActive(true);

    public void OffToolTip() => tooltip1.SetActive(false);

    public void OnClickedBtn()
    {
        // Read before the bet request, because a bet change that opens the lock shows the tooltip
        // through UpdateLockView, and the toggle has to start from what the player saw when
        // clicking.
        bool wasShown = tooltip1.ActiveSelf;
        if (IsLock)
            slotMachine.OnTotalBetRequestMap(slotMachine.Info.GetBenefitIndex(LOCK_BENEFIT_INDEX));
        tooltip1.SetActive(!wasShown);
    }

    public void UpdateLockView()
    {
        if (IsLock)
        {
            offGaugeSound.Play();
            if (!isLockShown)
                lockViewAnim.SceneObject.Restart();
        }
        else if (isLockShown)
        {
            OnToolTip();
            onGaugeSound.Play();
            lockViewAnim.SetTrigger("UnLock");
            StartRoutine(HideLockView());
        }
        isLockShown = IsLock;
    }

    void OnSlotMachineStart()
    {
        slotMachine = GetComponentInParent<SlotMachine1052>()!;
        slotMachine.OnTotalBetChange.Add(_ => UpdateLockView());
        if (slotMachine.Info.GetBenefitRangeCount() > LOCK_BENEFIT_INDEX)
            lockBetText.SetNumber(slotMachine.Info.GetTotalBet(slotMachine.Info.GetBenefitIndex(LOCK_BENEFIT_INDEX)), true);
        // isLockShown is still false here, so a locked bet counts as a change and UpdateLockView
        // restarts the view.
        lockViewAnim.SceneObject.SetActive(false);
        UpdateLockView();
        OnToolTip();
    }

    IEnumerator HideLockView()
    {
        yield return Wait.Seconds(lockViewAnim.ClipLength("UnLock"));
        // Reads the state again after the clip, so a lock that has come back meanwhile stays
        // visible.
        lockViewAnim.SceneObject.SetActive(isLockShown);
    }

    Tween? SetGauge(int current, int superFree, bool immediately)
    {
        if (superFree <= 0)
            return null;
        anim.SetTrigger("get");
        // Finds the earlier tween by the target set below; left running, it would go on writing to
        // the bar.
        Tweens.Kill(gaugeBar);
        // The cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give 0.
        float share = (float)current / superFree;
        if (!immediately)
            return Tweens.To(() => gaugeBar.Value, value => gaugeBar.Value = value, share, gaugeBarDuration).SetEase(gaugeBarAnimCurve).SetTarget(gaugeBar);
        gaugeBar.Value = share;
        return null;
    }

    /// <summary>
    /// Waits for the given seconds and not for the clip, so the time fields have to match the
    /// animations.
    /// </summary>
    IEnumerator Play(string trigger, float seconds)
    {
        anim.SetTrigger(trigger);
        yield return Wait.Seconds(seconds);
    }
}
