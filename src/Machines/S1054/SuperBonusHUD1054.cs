/*
 * Shows the state of the super bonus on a heart and two rows of gauge objects. ScatterGauge,
 * SuperGauge and ExtraMultiple read the targets from the extras, while CurrentSuperGauge and
 * CurrentMultiple hold what is shown, so that animations can catch up step by step.
 * SetupSuperGauge goes straight to the targets; UpgradeSuperBonus shows whatever multiple its
 * caller passes. UnlockHeart and LockHeart switch a lock that starts closed, and SuperHitEnd ends
 * only what SuperHit has started.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The hearts that lead to super free spins, and the gold clovers and the multiplier of those.</summary>
public sealed class SuperBonusHUD1054 : Display1054
{
    public const string ANIM_TRIGGER_UNLOCK = "Unlock", ANIM_TRIGGER_LOCK = "Lock", ANIM_TRIGGER_GET_SCATTER = "GetScatter", ANIM_TRIGGER_GET_GOLDCLOVER = "GetGoldClover";
    public const string ANIM_INTEGER_UPGRADE = "Upgrade", ANIM_TRIGGER_UPGRADE = "UpgradeTrigger", ANIM_TRIGGER_SKIP_UPGRADE = "SkipUpgradeTrigger";
    public const string ANIM_TRIGGER_MULTIPLE = "Multiple", ANIM_TRIGGER_SUPERHIT = "SuperHit", ANIM_TRIGGER_SUPERHIT_END = "SuperHitEnd";
    public const float UnlockTime = 0.7f;

    public ExtraDataManager1054 extraDataManager;

    /// <summary>Shows the number on the heart, or its padlock for 0.</summary>
    [Plays(ANIM_INTEGER_UPGRADE)] public Animator heartAnimator;
    public SceneObject[] scatterGaugeArray = [], superGaugeArray = [];
    public float superBonusUpgradeDelayTime = 0.8f;
    public SoundPlayer sfxLockHeart, sfxUnlockHeart, sfxGoldCloverHit, sfxLevelUpSweep, sfxMultipleSweep, sfxMultipleHUDUI;

    bool isLock = true, isSuperHit;

    public int CurrentSuperGauge { get; set; }

    public int CurrentMultiple { get; set; }

    public int ScatterGauge => (int)extraDataManager.FreespinEntryCount;

    public int SuperGauge => (int)extraDataManager.SuperBonusGauge;

    public int ExtraMultiple => (int)extraDataManager.SuperFreespinMultiple;

    public bool IsFullSuperBonusGauge => CurrentMultiple == Sheet1054.TopMultiple;

    /// <summary>
    /// True while the shown multiple lags behind the extras: shown 2 with a target of 3 leaves one
    /// step, shown 3 leaves none.
    /// </summary>
    public bool IsSuperBonusUpgrade() => CurrentMultiple < ExtraMultiple;

    /// <summary>
    /// Copies the targets without touching gauge objects or animator.
    /// </summary>
    public void SetupSuperBonus()
    {
        CurrentSuperGauge = SuperGauge;
        CurrentMultiple = ExtraMultiple;
    }

    public void UpdateScatterGauge(bool isEffect)
    {
        // Only switches hearts on, so a lower count shows correctly only after ResetScatterGauge.
        foreach (SceneObject heart in scatterGaugeArray.Take(ScatterGauge))
            heart.SetActive(true);
        if (isEffect && ScatterGauge > 0)
            TriggerAnimator(ANIM_TRIGGER_GET_SCATTER);
    }

    public void ResetScatterGauge() => Array.ForEach(scatterGaugeArray, heart => heart.SetActive(false));

    public Vector3 GetScatterGaugePosition() => GetGaugeTransform(scatterGaugeArray, ScatterGauge)?.Position ?? default;

    public Vector3 GetSuperGaugePosition(int gauge) => GetGaugeTransform(superGaugeArray, gauge)?.Position ?? default;

    /// <param name="gaugeValue">-1 for that of the extras.</param>
    public void UpdateSuperGauge(int gaugeValue, bool isEffect)
    {
        // A given value may differ from the extras, which lets flying clovers fill the gauge one
        // at a time.
        CurrentSuperGauge = gaugeValue == -1 ? SuperGauge : gaugeValue;
        foreach ((int i, SceneObject clover) in superGaugeArray.Index())
            clover.SetActive(i < CurrentSuperGauge);
        if (isEffect && CurrentSuperGauge > 0)
            TriggerAnimator(ANIM_TRIGGER_GET_GOLDCLOVER);
    }

    public void ResetSuperGauge() => UpdateSuperGauge(0, false);

    public void HitGoldClover()
    {
        sfxGoldCloverHit.Play();
        TriggerAnimator(ANIM_TRIGGER_GET_GOLDCLOVER);
    }

    public IEnumerator UpgradeSuperBonus(int multiple, bool isSkip)
    {
        sfxLevelUpSweep.Play();
        CurrentMultiple = multiple;
        // The number is set before the trigger, so that it is in place when the animator reacts.
        heartAnimator.SetInt(ANIM_INTEGER_UPGRADE, multiple);
        TriggerAnimator(isSkip ? ANIM_TRIGGER_SKIP_UPGRADE : ANIM_TRIGGER_UPGRADE);
        yield return Wait.Seconds(superBonusUpgradeDelayTime);
    }

    /// <summary>
    /// Not an iterator itself: the gauge changes as soon as this is called, but the upgrade starts
    /// only once the returned routine runs.
    /// </summary>
    public IEnumerator SetupSuperGauge(bool isSkip)
    {
        UpdateSuperGauge(SuperGauge, false);
        return UpgradeSuperBonus(ExtraMultiple, isSkip);
    }

    public IEnumerator UnlockHeart()
    {
        if (!isLock)
            yield break;
        // Cleared before the wait, so a second call during it ends at once instead of unlocking
        // twice.
        isLock = false;
        TriggerAnimator(ANIM_TRIGGER_UNLOCK);
        sfxUnlockHeart.Play();
        yield return Wait.Seconds(UnlockTime);
    }

    public void LockHeart()
    {
        if (isLock)
            return;
        isLock = true;
        ResetSuperGauge();
        heartAnimator.SetInt(ANIM_INTEGER_UPGRADE, 0);
        TriggerAnimator(ANIM_TRIGGER_LOCK);
        sfxLockHeart.Play();
    }

    public void SuperHit()
    {
        // Remembers whether a hit was played. At a multiple of 1 there is none, and SuperHitEnd
        // then sends no trigger either.
        isSuperHit = CurrentMultiple > 1;
        if (isSuperHit)
            TriggerAnimator(ANIM_TRIGGER_SUPERHIT);
    }

    public void SuperHitEnd()
    {
        if (isSuperHit)
            TriggerAnimator(ANIM_TRIGGER_SUPERHIT_END);
        isSuperHit = false;
    }

    /// <summary>The heart alone comes back into the link, and sweeps over its coins.</summary>
    public void PlayLinkMultiple()
    {
        sfxMultipleSweep.Play();
        animator.SetTrigger(ANIM_TRIGGER_MULTIPLE);
    }

    /// <summary>Called as the padlock springs off.</summary>
    public void PlayUnlockSuperbonus() => sfxMultipleHUDUI.Play();

    /// <summary>
    /// The gauge counts from one, so 3 gives the object at index 2. For 0, or a count beyond the
    /// array, the result is null and the callers fall back to the default position.
    /// </summary>
    static Transform? GetGaugeTransform(SceneObject[] gaugeArray, int gauge) => gaugeArray.ElementAtOrDefault(gauge - 1)?.Transform;
}
