/*
 * Keeps the super bonus gauge, its lock and the average bet that super free spins are played at.
 * Gauge, average bet and unlock grade are read from the extra values in Info on each use, while
 * the lights, lock view and texts are brought in line by the methods here. SetupSuperBonusGage
 * must fill the list of lights before CollectSuperBonus can light any. SetSuperBonusAverageBet and
 * ResetSuperBonusAverageBet both go through PlayAtBet, which also tells listeners about the bet
 * and jackpots.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The gauge that makes free spins super, and the bet that unlocks it.</summary>
partial class SlotMachine1051
{
    const int SUPER_FREESPIN_GAGE = Sheet1051.FullGauge;

    public const float SuperIntroTime = 6.5f;

    /// <summary>Its children are the lights.</summary>
    public Transform superBonusGage;

    [Plays("Gage", "Collect")] public Animator superBonusAnimator;
    [Plays("Unlock")] public Animator superBonusUnlockEffect;
    public SceneObject superBonusLockView, superBonusCoinIntro;

    /// <summary>By benefit grade.</summary>
    public Text[] unlockValueList = [];

    public SoundPlayer sfxLockSound, sfxUnlockSound, sfxSuperBonusCoinIntro;

    readonly List<SceneObject> superBonusGageList = [];

    public bool IsSuperFreeSpin => Info.GetExtraValue(EXTRA_SUPER_BONUS_GAGE_INDEX) == SUPER_FREESPIN_GAGE;

    /// <summary>
    /// A bet equal to UnlockBet already unlocks.
    /// </summary>
    public bool IsSuperBonusLock => Info.CurrentTotalBet < UnlockBet;

    public long AverageBet => Info.GetExtraValue(EXTRA_SUPER_BONUS_AVERAGE_BET);

    long UnlockBet => Info.GetTotalBet((int)Info.GetExtraValue(EXTRA_SUPER_BONUS_UNLOCK));

    public bool IsSuperBonus() => Info.IsValidExtra(EXTRA_SUPER_BONUS_AVERAGE_BET) && AverageBet >= 1 && IsSuperFreeSpin;

    /// <summary>For the lock's button.</summary>
    public void ChangeTotalBetForUnlock()
    {
        // A bet change is requested just from the idle state, outside auto spin and outside free
        // spins, respins and link respins; at other times the button does nothing.
        if (!autoSpin && Info is { IsFreespin: false, IsRespin: false, IsLinkRespin: false } && CurrentState == SlotMachineState.IDLE)
            StartRoutine(RequestTotalBet(UnlockBet));
    }

    /// <summary>
    /// Appends to the list, so a second call would enter each light twice.
    /// </summary>
    void SetupSuperBonusGage() => superBonusGageList.AddRange(superBonusGage.Children.Select(light => light.SceneObject));

    void CollectSuperBonus(bool isTrigger)
    {
        int gauge = (int)Info.GetExtraValue(EXTRA_SUPER_BONUS_GAGE_INDEX);
        if (IsSuperBonusLock || gauge == 0)
            return;
        superBonusAnimator.SetInt("Gage", gauge);
        // A gauge of 3 lights the children 0, 1 and 2. Lights beyond it are left as they are, and
        // a gauge above the number of lights would throw.
        superBonusGageList[..gauge].ForEach(light => light.SetActive(true));
        if (isTrigger)
            superBonusAnimator.SetTrigger("Collect");
    }

    void ResetSuperBonusGage() => superBonusGageList.ForEach(light => light.SetActive(false));

    void OnTotalBetChangeListener(long totalBet) => UpdateSuperBonusLockView(false);

    void UpdateSuperBonusLockView(bool isStart)
    {
        // The view is active exactly while locked, so equality means nothing has changed and
        // neither sound is played.
        if (IsSuperBonusLock == superBonusLockView.ActiveSelf)
            return;
        (IsSuperBonusLock ? sfxLockSound : sfxUnlockSound).Play();
        superBonusLockView.SetActive(IsSuperBonusLock);
        if (!IsSuperBonusLock && !isStart)
            UpdateSuperBonusUnlock();
    }

    /// <summary>Who has entered below the bet hasn't seen the lights yet.</summary>
    void UpdateSuperBonusUnlock()
    {
        superBonusUnlockEffect.SetTrigger("Unlock");
        // The bet can change before the lights are listed, and slicing an empty list by a gauge
        // above 0 would throw.
        if (superBonusGageList.Count > 0)
            CollectSuperBonus(false);
    }

    void SetupUnlockTextValue()
    {
        StringUtils.KMBOption option = StringUtils.DefaultKMBOption();
        option.minLength = 3;
        option.ignorZeroDecimalPoint = true;
        // Stops at the shorter of the two, so surplus texts keep their content and surplus grades
        // go unshown.
        for (int grade = 0; grade < Math.Min(unlockValueList.Length, Info.GetBenefitRangeCount()); grade++)
            unlockValueList[grade].Content = Info.GetTotalBet(Info.GetBenefitIndex(grade)).ToKMB(option);
    }

    void SetSuperBonusAverageBet()
    {
        if (IsSuperBonus())
            PlayAtBet(AverageBet);
    }

    void ResetSuperBonusAverageBet() => PlayAtBet(null);

    void PlayAtBet(long? averageBet)
    {
        // Compared before SetAverageBet is called, so that it refers to the bet in force until
        // now. Setting the same average again gives false, while null always passes true to the
        // jackpot dispatch below.
        bool isOtherBet = averageBet != Info.CurrentAverageTotalBet;
        SetAverageBet(averageBet);
        DispatchChangeTotalBet(Info.CurrentTotalBet);
        DispatchChangeJackpotCoins(Info.GetSuggestFinalJackpotCoins(), isOtherBet || averageBet is null);
    }

    IEnumerator PlaySuperBonusIntro()
    {
        // Switching off first makes the next line a real activation even if the intro was left
        // active by an earlier run.
        superBonusCoinIntro.SetActive(false);
        superBonusCoinIntro.SetActive(true);
        yield return WaitForSeconds(SuperIntroTime);
    }
}
