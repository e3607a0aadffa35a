/*
 * Shows the gauge that leads to the super bonus, and locks it while the bet's benefit grade is too
 * low. OnSlotMachineStart must run first, since IsLock and UnlockIndex read the slotMachine it
 * finds. Initialize draws the gauge from a count, and OnTriggerGauge lights one further step or
 * the whole gauge. UpdateLockView compares IsLock with currentLockState, so that trigger and sound
 * come only when the lock really changes.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Ten lanterns, one for each link, behind a lock while the bet is too low.</summary>
public sealed class SuperBonus1061 : Component
{
    const int SUPER_BONUS_INDEX = Sheet1061.GaugeSteps, LOCK_BENEFIT_INDEX = 2;

    [Plays("get", "super")] public Animator mainAnim;
    public SceneObject[] gauge = [];
    public float gaugeOnTime = 1.3f, superOnTime = 1;
    [Plays("lock", "unlock")] public Animator lockViewAnim;
    public Text lockBetText;
    public SoundPlayer gaugeOnSound, lockSound, unLockSound;

    SlotMachine1061 slotMachine;
    bool currentLockState;

    /// <summary>
    /// A grade equal to LOCK_BENEFIT_INDEX is still locked: grades up to 2 lock, 3 opens.
    /// </summary>
    public bool IsLock => slotMachine.Info.GetBenefitGrade(slotMachine.Info.TotalBetIndex) <= LOCK_BENEFIT_INDEX;

    /// <summary>The last bet stands in where the server names no range.</summary>
    int UnlockIndex => slotMachine.Info is var info && info.GetBenefitRangeCount() > LOCK_BENEFIT_INDEX
        ? Math.Clamp(info.GetBenefitIndex(LOCK_BENEFIT_INDEX), 0, info.GetTotalBetCount() - 1)
        : info.GetTotalBetCount() - 1;

    public void Initialize(int gaugeCount, bool isSuper)
    {
        lockViewAnim.ResetAllTriggers();

        // Its animator begins open whenever the gauge comes back.
        if (currentLockState)
            lockViewAnim.SetTrigger("lock");
        // The remainder makes a full count show an empty gauge: if GaugeSteps is 10, a count of 10
        // lights none and 13 lights three. Only isSuper lights them all.
        for (int i = 0; i < gauge.Length; i++)
            gauge[i].SetActive(isSuper || i < gaugeCount % SUPER_BONUS_INDEX);
        UpdateLockView();
    }

    public IEnumerator OnTriggerGauge(int index)
    {
        if (IsLock)
            yield break;
        if (index == SUPER_BONUS_INDEX)
        {
            yield return OnTriggerSuper();
            yield break;
        }
        yield return Wait.Seconds(gaugeOnTime);
        // The index counts steps from one while gauge counts from zero, so index 4 lights
        // gauge[3]; Math.Max keeps an index of 0 on the first lantern.
        Light(Math.Max(0, index - 1), "get");
    }

    public void OnClickedBtn()
    {
        if (IsLock)
            slotMachine.OnTotalBetRequestMap(UnlockIndex);
    }

    void OnSlotMachineStart()
    {
        slotMachine = GetComponentInParent<SlotMachine1061>()!;
        slotMachine.OnTotalBetChange.Add(OnTotalBetChangeListener);
        SceneObject.SetActive(true);
        lockViewAnim.SceneObject.SetActive(true);
        lockBetText.SetNumber(slotMachine.Info.GetTotalBet(UnlockIndex), true);
        UpdateLockView();
    }

    void OnTotalBetChangeListener(long totalBet) => UpdateLockView();

    void UpdateLockView()
    {
        if (IsLock == currentLockState)
            return;
        currentLockState = IsLock;
        lockViewAnim.SetTrigger(IsLock ? "lock" : "unlock");
        (IsLock ? lockSound : unLockSound).Play();
    }

    IEnumerator OnTriggerSuper()
    {
        yield return Wait.Seconds(superOnTime);
        Array.ForEach(gauge, step => step.SetActive(true));
        Light(SUPER_BONUS_INDEX - 1, "super");
    }

    void Light(int step, string trigger)
    {
        gaugeOnSound.Play();
        gauge[step].SetActive(true);
        mainAnim.SetTrigger(trigger);
    }
}
