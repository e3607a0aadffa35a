/*
 * Decides before the reels stop whether a teaser runs, and plays it. PreSeqeunce chooses between
 * RegularPreSequence, which needs luck and the server's consent, and FreePreSequence, which needs
 * enough star reels and a big enough win. A teaser lowers the music and may raise the reels' time
 * rate; RestoreBGM and ResetTimeRate undo this. The waits watch reelGroup.ignoreInterval, so a
 * force stop hurries a teaser to its end without skipping its last steps.
 */
namespace SlotGame.Machine.S1040;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Whether a teaser plays before the reels stop, and how they stop after it.</summary>
partial class SlotMachine1040
{
    /// <summary>
    /// Cast from the number in the StopType slot, so the values have to match those sent. A number
    /// without a name here leaves the reels to stop as usual.
    /// </summary>
    public enum ReelStopType
    {
        None = 0,
        AtOnce = 1,
        Fast = 2,
    }

    const int DuckingDepth = 1;
    const float DuckingTime = 0.5f, RestoringTime = 0.3f, FreeTeaserVolume = 0.2f;

    /// <summary>The share of the last step of the free teaser in which the reels speed up.</summary>
    const float AccelShare = 0.75f;

    /// <summary>How often a teaser that the server allows is played.</summary>
    public float localPreEffectProbability = 0.2f;

    /// <summary>For so long a teaser can't be cut short.</summary>
    public float preForceStopDelay = 1;
    public int typeFreeStarCound = 3;
    public float typeFreeMinMultiplier = 10;
    public float typeFreeDelay = 1;
    public float typeFreeOffDuration = 3;
    public float typeFreeOnDuration = 3;
    public float typeFreeAccelDuration = 3;
    public float typeFreeReelSpeed = 2;
    public int typeFreeCoverType = 20;
    public SceneObject starFreeGoodEffect;
    public SoundPlayer sfxSigFree;

    bool usePreSequence;
    float preEffectProbability;
    ReelStopType preSequenceStopType;
    SoundPlayer? currentSigSFX;
    /// <summary>
    /// Before the first teaser, the time since its start comes out infinite, and so beyond
    /// preForceStopDelay.
    /// </summary>
    float presequenceStartTime = float.NegativeInfinity;
    Tween? timeRateTween;
    bool isMusicDown;

    /// <summary>The music outlives the machine.</summary>
    protected override void OnDisable() => RestoreBGM();

    static T GetRandomFromCollection<T>(IReadOnlyList<T> list) => list.Count == 1 ? list[0] : Chance.Pick(list);

    IEnumerator PreSeqeunce() => IsFreeSpinning ? FreePreSequence() : RegularPreSequence();

    IEnumerator RegularPreSequence()
    {
        bool isLucky = Chance.Value <= preEffectProbability;
        usePreSequence = isLucky && Sheet1040.MayTease.In(Info.extras) > 0;
        if (!usePreSequence)
            yield break;
        Func<IEnumerator> teaser = GetRandomFromCollection<Func<IEnumerator>>([PreSequenceTypeA, PreSequenceTypeB, PreSequenceTypeC, PreSequenceTypeD, PreSequenceTypeE]);
        presequenceStartTime = Clock.Now;
        VolumeDownBGM(false);
        yield return teaser();
        ConvertSpinSymbolToLight();

        preSequenceStopType = (ReelStopType)(int)Sheet1040.StopType.In(Info.extras);
        // The preset itself is changed, so the 0 outlasts this routine.
        if (preSequenceStopType is ReelStopType.AtOnce or ReelStopType.Fast)
            reelEffect.GetPreset(BonusPreset).duration = 0;
        if (preSequenceStopType == ReelStopType.AtOnce)
            machineGroup.IgnoreInterval();
        else if (preSequenceStopType == ReelStopType.Fast)
            reelGroup.intervalType = ReelGroup.IntervalType.Extra2;
    }

    IEnumerator FreePreSequence()
    {
        // Whole-number division drops the remainder: a win of 990 on a bet of 100 gives 9 and
        // misses the default of 10. A bet of 0 gives 0 instead of a division by zero.
        long multiple = Info.CurrentTotalBet == 0 ? 0 : Info.SpinResult.WinCoinsHit / Info.CurrentTotalBet;
        // FindStarChance must have filled the list, and StarBonus not yet emptied it.
        if (starReelIndexList.Count < typeFreeStarCound || multiple < typeFreeMinMultiplier)
            yield break;
        presequenceStartTime = Clock.Now;
        usePreSequence = true;
        (currentSigSFX = sfxSigFree).Play();
        VolumeDownBGM(true);
        yield return WaitForSecondsUntilForceStop(typeFreeDelay);

        ConvertSpinSymbolToDark(SymbolSubstituteMode.Dark);
        DoEachReel(reel => reel.AnimLightOff());
        DoEachReel(reel => reel.StopReelEffect());
        starFreeGoodEffect.SetActive(true);
        yield return WaitForSecondsUntilForceStop(typeFreeOffDuration);

        ConvertSpinSymbolToDark(SymbolSubstituteMode.ColorBlur);
        DoEachReel(reel => reel.FreeGoodSpinReady());
        yield return WaitForSecondsUntilForceStop(typeFreeOnDuration);

        DoEachReel(reel => reel.FreeGoodSpin());
        // By default the rate climbs to 2 within 2.25 of the 3 seconds and holds there for the
        // last 0.75.
        TweenTimeRate(1, typeFreeReelSpeed, typeFreeAccelDuration * AccelShare, Ease.InCubic);
        SetCover(typeFreeCoverType);
        yield return WaitForSecondsUntilForceStop(typeFreeAccelDuration);

        starFreeGoodEffect.SetActive(false);
        machineGroup.IgnoreInterval();
        DoEachReel(reel => reel.StopReelEffect());
    }

    /// <param name="minDurationRatio">The share of it that not even a force stop cuts off.</param>
    IEnumerator WaitForSecondsUntilForceStop(float duration, float minDurationRatio = 0)
    {
        // With 2 seconds and a ratio of 0.5, a force stop can't end the wait before 1 second; with
        // a ratio of 0 it ends on the next frame. A duration of 0 returns at once.
        for (float elapsed = 0; elapsed < duration;)
        {
            yield return null;
            elapsed += Clock.SmoothDelta;
            if (elapsed > duration * minDurationRatio && reelGroup.ignoreInterval)
                yield break;
        }
    }

    void TweenTimeRate(float from, float to, float duration, Ease ease)
    {
        timeRateTween?.Kill();
        // The getter returns the from value and not the rate in force, so a caller that goes on
        // from an earlier tween has to pass the rate it reached, or the reels jump.
        timeRateTween = Tweens.To(() => from, reelGroupHelper.SetTimeRateAll, to, duration).SetEase(ease).SetTarget(this);
    }

    /// <summary>After a force stop the teaser's tween would still be running.</summary>
    void ResetTimeRate()
    {
        timeRateTween?.Kill();
        reelGroupHelper.SetTimeRateAll(1);
    }

    void VolumeDownBGM(bool free)
    {
        isMusicDown = true;
        // Regular teasers turn the music down to 0, free ones to 0.2. RestoreBGM has to name the
        // same DuckingDepth.
        SoundSystem.Instance.TurnDownWholeVolume(DuckingDepth, DuckingTime, free ? FreeTeaserVolume : 0, SoundProofDepthType.Bgm);
    }

    void RestoreBGM()
    {
        // The flag makes a second call do nothing. On shutdown the sound system may be gone before
        // the machine is disabled, hence InstanceOrNull.
        if (isMusicDown)
            SoundSystem.InstanceOrNull?.RestoreWholeVolume(DuckingDepth, RestoringTime, 0, SoundProofDepthType.Bgm);
        isMusicDown = false;
    }
}
