/*
 * Turns counts into animator triggers and sounds for a pot and a gauge of cells. GaugeReset and
 * GaugeRecharging bring the gauge to a given count and then set the pot's coins without a sound,
 * while GaugeOn only adds cells to those already lit. OnPotLink reaches GaugeOn once the pot has
 * played, and OnPotSuperLink does so with the full count through GaugeOnMax.
 */
namespace SlotGame.Machine.S1042;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The pot that wilds fill, and the gauge that counts links.</summary>
public sealed class SlotUI1042 : Component
{
    public const string BONUS_TRIGGER = "Bonus", RESET_TRIGGER = "Reset", HIT_TRIGGER = "Hit", TWINKLE_TRIGGER = "Twinkle", LINK_TRIGGER = "Link";
    public const string POT_LINK_SUPER_TRIGGER = "PotLinkSuper", POT_UP_TRIGGER = "Up";
    public const int MAX_BONUS_COUNT = 10;

    /// <summary>Seconds until the last cell lights for a super link.</summary>
    const float LastCellDelay = 1;

    [Plays(TWINKLE_TRIGGER, LINK_TRIGGER, POT_LINK_SUPER_TRIGGER)]
    public Animator potAnim;

    public float potTwinkleTime = 0.45f;
    public float potLinkTime = 1;

    [Plays(POT_UP_TRIGGER)]
    public Animator coinAnim;

    [Plays(BONUS_TRIGGER, RESET_TRIGGER)]
    public Animator[] gauge = [];

    [Plays(HIT_TRIGGER, POT_LINK_SUPER_TRIGGER)]
    public Animator gaugeHit;

    public float gaugeOnTime = 0.6f;
    public float gaugeResetEachTime = 0.15f;
    public SoundPlayer gaugeSound;
    public SoundPlayer superGaugeSound;
    public SoundPlayer linkPotSound;
    public SoundPlayer potUpgradeSound;

    /// <summary>
    /// The hit animator stands for the whole gauge: triggers are held back until its object is
    /// active in the hierarchy.
    /// </summary>
    IWaitable GaugeIsShown => Wait.Until(() => gaugeHit.SceneObject.ActiveInHierarchy);

    public IEnumerator GaugeReset(int potCount, int bonusCount)
    {
        yield return GaugeIsShown;
        // Visits each cell of the gauge, so a bonusCount above its length cannot run past the end.
        // A count of 3 lights cells 0 to 2 and resets the rest.
        for (int cell = 0; cell < gauge.Length; cell++)
            if (cell < bonusCount)
                Light(cell);
            else
                gauge[cell].SetTrigger(RESET_TRIGGER);
        OnPotCoinUp(potCount, true);
    }

    public IEnumerator GaugeRecharging(int potCount, int bonusCount)
    {
        yield return GaugeIsShown;
        foreach (Animator cell in gauge)
            cell.Rebind();
        // Indexes by the count, so bonusCount must not exceed gauge.Length. Four cells take 4 *
        // 0.15 = 0.6 seconds.
        for (int cell = 0; cell < bonusCount; cell++)
        {
            Light(cell);
            gaugeSound.Play();
            yield return Wait.Seconds(gaugeResetEachTime);
        }

        OnPotCoinUp(potCount, true);
    }

    public void GaugeOn(int count)
    {
        gaugeHit.SetTrigger(HIT_TRIGGER);
        // Cells already in the Bonus state are not triggered again. A negative count makes Range
        // throw, and one above gauge.Length runs past the array.
        foreach (int cell in Enumerable.Range(0, count).Where(cell => gauge[cell].State != BONUS_TRIGGER))
            Light(cell);
        (count == MAX_BONUS_COUNT ? superGaugeSound : gaugeSound).Play();
    }

    public void OnPotCoinUp(int count, bool reset)
    {
        coinAnim.SetInt(POT_UP_TRIGGER, count);
        if (!reset)
            potUpgradeSound.Play();
    }

    public IEnumerator OnPotTwinkle()
    {
        potAnim.SetTrigger(TWINKLE_TRIGGER);
        yield return Wait.Seconds(potTwinkleTime);
    }

    public IEnumerator OnPotLink(int bonusCount)
    {
        linkPotSound.Play();
        potAnim.SetTrigger(LINK_TRIGGER);
        yield return Wait.Seconds(potLinkTime);
        GaugeOn(bonusCount);
        yield return Wait.Seconds(gaugeOnTime);
    }

    public void OnPotSuperLink()
    {
        // The routine waits a second before GaugeOn, so the gauge gets its super trigger below
        // first and its Hit trigger afterwards.
        StartRoutine(GaugeOnMax());
        potAnim.SetTrigger(POT_LINK_SUPER_TRIGGER);
        gaugeHit.SetTrigger(POT_LINK_SUPER_TRIGGER);
    }

    IEnumerator GaugeOnMax()
    {
        yield return Wait.Seconds(LastCellDelay);
        GaugeOn(MAX_BONUS_COUNT);
    }

    void Light(int cell)
    {
        // A Reset trigger still waiting could otherwise put the cell out again after Bonus.
        gauge[cell].ResetTrigger(RESET_TRIGGER);
        gauge[cell].SetTrigger(BONUS_TRIGGER);
    }
}
