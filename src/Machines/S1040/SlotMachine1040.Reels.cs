/*
 * Answers each reel's changes of state with looks, sounds and counts, and dims the machine around
 * an anticipation. OnStateStartHandler leads to OnSlowdown, which counts sevens and may start
 * their anticipation, and to OnBounce, which settles the wilds' backgrounds and announces stars in
 * free spins. ReelEffectStarted records an anticipation through SetWaiting, and SpinningEnd undoes
 * its dimming once SpinningEndCheck has seen the reels stand. The counters add up over one spin's
 * reels, so they have to be 0 before the first of them slows down.
 */
namespace SlotGame.Machine.S1040;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What follows each reel's motion: its light, the sounds of stars, and both anticipations.</summary>
partial class SlotMachine1040
{
    public const int NoPreset = -1, BonusPreset = 0, SevenPreset = 1;

    const float LightsAfterStop = 0.4f, LightsAfterQuickStop = 0.2f;

    public ReelEffect reelEffect;
    public float sevenReelEffectDuration = 2;

    /// <summary>By the number of stars before.</summary>
    public SoundPlayer[] sfxScatterAppears = [];

    /// <summary>By the anticipation's level.</summary>
    public SoundPlayer[] sfxReelEffects = [];
    public SoundPlayer sfxReelStop;

    /// <summary>An anticipation was shown in this spin.</summary>
    bool waitingScatter;
    int waitingReelEffectPresetIndex = NoPreset;
    float cachedReelEffectDuration;
    int sevenBCount;
    int sevenRCount;
    int wildCount;
    int appearScaatterCount;
    Routine? spinningEndCheck;
    Routine? sevenRoutine;

    bool IsReelSpinning => Array.Exists(reels, reel => reel.IsSpinning || reel.IsStarting);

    /// <summary>
    /// Sorts the reels by their place beside the anticipated one. With stars on reels 0 and 2 and
    /// the effect on reel 3, reels 0 and 2 get FreeSpin, 1 and 4 LightOff, and 3 ACCScatter. A
    /// level without a sound falls back to the last entry, so sfxReelEffects needs at least one.
    /// </summary>
    public void ReelEffectStarted((int presetIndex, int reelIndex, BaseReel reel) effect)
    {
        (sfxReelEffects.ElementAtOrDefault(reelEffect.GetLevelIndex(effect.presetIndex)) ?? sfxReelEffects[^1]).Play();
        SetWaiting(effect.presetIndex);
        SetCover(COVER_OFF);
        if (effect.presetIndex == BonusPreset)
            ConvertSpinSymbolToDark(SymbolSubstituteMode.ColorBlur);
        foreach (VerticalReel1040 reel in reels)
        {
            bool hasStopped = reel.reelIndex < effect.reelIndex;
            bool counts = hasStopped && (effect.presetIndex == BonusPreset ? ContainsScatter(reel.reelIndex) : IsFullStackSeven(reel.reelIndex));
            if (counts)
                reel.DisableSymbolExceptReelEffectTarget(effect.presetIndex);
            else if (hasStopped)
                reel.DisableAllSymbol();
            reel.SetColor(reel.reelIndex == effect.reelIndex ? ReelColor.ACCScatter : counts ? ReelColor.FreeSpin : ReelColor.LightOff);
        }
    }

    public void OnSymbolVisualChanger(ReelEffect.TriggeredInfo triggered)
    {
        PlayScatterAppear();
        appearScaatterCount++;
    }

    public void OnReelSlowdownStart()
    {
        if (startEffectInfoList.Count == 0)
            sfxReelStop.Play();
    }

    public void SpinningEnd()
    {
        if (!IsFreeSpinning)
            SetLight(regularFrameLight, REGULAR_LIGHT_STOP);
        SetCover(IsFreeSpinning ? COVER_FREEIDLE : COVER_IDLE);
        HideScatterDim();
        if (!IsFreeSpinning && !Info.IsFreespinStart)
            DoEachReel(reel => reel.RestStars());
    }

    IEnumerator SpinningEndCheck()
    {
        // Waits for a frame in which the group is busy but no reel starts or spins. The test for a
        // busy group keeps the loop from ending before the spin has begun.
        while (!reelGroup.IsBusy || IsReelSpinning)
            yield return null;
        spinningEndCheck = null;
        yield return Wait.Seconds(reelGroup.ignoreInterval ? LightsAfterQuickStop : LightsAfterStop);
        SpinningEnd();
    }

    void HideScatterDim()
    {
        if (!waitingScatter)
            return;
        ConvertSpinSymbolToLight();
        DoEachReel(reel => reel.AnimIdle());
        if (waitingReelEffectPresetIndex != SevenPreset)
            DoEachReel(reel => reel.StopHighlightScatter(Info.IsFreespinStart));
    }

    void SetWaiting(int presetIndex)
    {
        // The reels hold copies of both values, so setting the fields without this method would
        // leave them out of step.
        waitingScatter = presetIndex != NoPreset;
        waitingReelEffectPresetIndex = presetIndex;
        foreach (VerticalReel1040 reel in reels)
        {
            reel.waitingScatter = waitingScatter;
            reel.waitingReelEffectPresetIndex = presetIndex;
        }
    }

    void OnStateStartHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        VerticalReel1040 reel = reels[change.reelIndex];
        switch (change.state)
        {
            case ReelState.Idle:
                reel.SetVisual(ReelVisual.Idle);
                break;
            case ReelState.Spin:
                reel.SetVisual(ReelVisual.Spin);
                break;
            case ReelState.Slowdown:
                OnSlowdown(reel);
                break;
            case ReelState.Bounce:
                OnBounce(reel);
                break;
        }
    }

    void OnSlowdown(VerticalReel1040 reel)
    {
        reel.SetVisual(IsFreeSpinning ? ReelVisual.StopFree : ReelVisual.Stop);
        if (!IsFreeSpinning)
        {
            if (!waitingScatter)
                reel.AnimStop();
            CheckSevenReelEffect(reel.reelIndex);
        }
        reel.StopReelEffect();
        // A count left over from the spin would shift the stack: from 2, the next three wilds
        // count 3, 1, 2, and the last of them would get the background instead of the middle one.
        wildOrderDic[reel.reelIndex] = 0;
    }

    void OnBounce(VerticalReel1040 reel)
    {
        SetSymbolIndexToWildBG(reel);
        if (IsFreeSpinning || waitingReelEffectPresetIndex != BonusPreset)
            reel.HighlightMainSymbol(true);
        if (!IsFreeSpinning)
            return;
        // A star reel returns before the star check, so its second stop announces no star and adds
        // nothing to the star count.
        if (IsStarSpinning(reel.reelIndex))
        {
            reel.AnimStarStop();
            reel.AppearStackedWild();
            return;
        }
        reel.AnimFreeStop();
        if (ContainsScatter(reel.reelIndex))
            AppearScatter(reel.reelIndex);
    }

    void AppearScatter(int reelIndex)
    {
        reels[reelIndex].ForeachMainSymbol(symbol =>
        {
            if (!symbol.isScatter)
                return;
            PlayScatterAppear();
            symbol.SetVisual(SymbolVisualType.Etc1, 0);
        });
        appearScaatterCount++;
    }

    /// <summary>
    /// The number of star reels so far picks the sound, and the last one repeats: with three
    /// sounds, the fourth star plays index 2.
    /// </summary>
    void PlayScatterAppear() => sfxScatterAppears[Math.Min(appearScaatterCount, sfxScatterAppears.Length - 1)].Play();

    /// <summary>After three or four reels that are full of one seven, the next runs longer.</summary>
    void CheckSevenReelEffect(int reelIndex)
    {
        VerticalReel1040 reel = reels[reelIndex];
        for (int row = 0; row < reel.mainSymbolsLength; row++)
        {
            string id = reel.reelStrip.GetID(reel.StopIndexOnReelStrip + row);
            sevenBCount += id == SYMBOL_SEVEN_B ? 1 : 0;
            sevenRCount += id == SYMBOL_SEVEN_R ? 1 : 0;
            wildCount += id is SYMBOL_WILD or SYMBOL_WILDE ? 1 : 0;
        }
        // All cells up to this reel must be one kind of seven or wilds. With three rows, reel 2
        // needs 9: six B and three wilds pass, and reel 3 gets the effect, while five B, one R and
        // three wilds give only 8. The sum fits only if the reels slow down from left to right.
        if (!reelGroup.ignoreInterval && reelIndex is 2 or 3 && Math.Max(sevenBCount, sevenRCount) + wildCount == (reelIndex + 1) * reel.mainSymbolsLength)
            sevenRoutine = reelEffect.ShowWithDuration(SevenPreset, reelIndex + 1, sevenReelEffectDuration);
    }

    bool ContainsScatter(int reelIndex) => resultSymsList.ElementAtOrDefault(reelIndex)?.Contains(SYMBOL_BONUS) ?? false;

    /// <summary>Wilds stand in for sevens here, too: they have helped to bring the anticipation about.</summary>
    bool IsFullStackSeven(int reelIndex)
    {
        // Wilds are dropped and the rest reduced to different ids. An all-wild reel leaves none
        // and counts, B with wilds leaves one, and B with R leaves two and fails.
        string[] sevens = [.. resultSymsList[reelIndex].Where(id => id is not (SYMBOL_WILD or SYMBOL_WILDE)).Distinct()];
        return sevens is [] or [SYMBOL_SEVEN_B or SYMBOL_SEVEN_R];
    }
}
