/*
 * Plays the bonus in which free-spin reels that show a star spin again. FindStarChance lists those
 * reels from the result; StarBonus moves them into startEffectInfoList, shakes them, shows a star
 * above each, spins them and stops them on a stack of wilds. OnBounce and OnReelSlowdownStart ask
 * that list too, so it has to stay filled until the star reels have come to rest. InitStars must
 * run before the first bonus, because ShowStarEffect moves the stars away from the places it
 * records.
 */
namespace SlotGame.Machine.S1040;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>In free spins every reel with a star spins once more, and stops on wilds.</summary>
partial class SlotMachine1040
{
    const string INTEGER_COLOR = "color", TRIGGER_END = "end";
    const float LongerPause = 1.5f;

    /// <summary>One above each reel. They are handed out by the stars' numbers, and moved to their reels.</summary>
    [Plays(INTEGER_COLOR, TRIGGER_END)]
    public Animator[] starEffects = [];
    public float starEffectDelay = 0.5f;
    public float starShakeDuration = 1;
    public float starHideDuration = 0.5f;
    public float starEffectDuration = 0.5f;
    public float starTriggerduration = 0.6f;
    public float starReelSpinDuration = 0.75f;
    public float starReelSpinTimeRate = 1.5f;
    public float starEffectCompleteDelay = 0.5f;
    public SoundPlayer sfxFreeStar;

    readonly List<int> starReelIndexList = [];
    readonly List<Vector3> starLocalPosList = [];
    readonly List<StarEffectInfo> startEffectInfoList = [];
    readonly List<string> stackWildSyms = [SYMBOL_WILD, SYMBOL_WILD, SYMBOL_WILD];

    bool HasStarChance => starReelIndexList.Count > 0;

    void InitStars()
    {
        foreach (Animator star in starEffects)
        {
            star.ResetAllTriggers();
            star.SceneObject.SetActive(false);
            // ShowStarEffect looks these places up by reel, so starEffects must stand in the
            // reels' order. A second call would append them again.
            starLocalPosList.Add(star.Transform.LocalPosition);
        }
    }

    void FindStarChance()
    {
        starReelIndexList.Clear();
        if (IsFreeSpinning)
            starReelIndexList.AddRange(Enumerable.Range(0, reels.Length).Where(ContainsScatter));
    }

    /// <summary>
    /// Stars on reels 1 and 4 become (1, 0) and (4, 1), so star effect 0 moves above reel 1 and
    /// effect 1 above reel 4. It appends, so the list has to be empty beforehand. HasStarChance
    /// turns false here.
    /// </summary>
    void InitStarEffectInfo()
    {
        startEffectInfoList.AddRange(starReelIndexList.Select((reelIndex, starIndex) => new StarEffectInfo(reelIndex, starIndex)));
        starReelIndexList.Clear();
    }

    bool IsStarBonusReel(int reelIndex) => startEffectInfoList.Exists(star => star.reelIndex == reelIndex);

    bool IsStarSpinning(int reelIndex) => IsStarBonusReel(reelIndex);

    IEnumerator StarBonus()
    {
        yield return Wait.Seconds(starEffectDelay);
        sfxFreeStar.Play();
        // Comes before the lights, which ask the new list which reels are star reels.
        InitStarEffectInfo();
        LightOffNotStarBonusReels();
        ConvertSpinSymbolToDark(SymbolSubstituteMode.HighlightWild);
        yield return ShakeStarReels();
        yield return ShowStarEffect();
        HideStarEffect();
        yield return StarSpinTriggerEffect();
        LightOnNotStarBonusReels();
        sfxSpin.Play();
        yield return StarSpin();
        sfxSpin.Stop();
        StopStarSpin();
        SetLight(freeFreameLight, REGULAR_LIGHT_OFF);

        // The group doesn't know of reels that were started one by one.
        while (IsReelSpinning || Array.Exists(reels, reel => reel.IsBusy))
            yield return null;
        DeactiveAllStartEffects();
        // By default 0.5 seconds, or 0.75 for a win graded neither Normal nor Mini.
        yield return Wait.Seconds(starEffectCompleteDelay * (Info.SpinResult.WinGrade is WinGrade.Normal or WinGrade.Mini ? 1 : LongerPause));
        ConvertSpinSymbolToDark(SymbolSubstituteMode.ColorBlur);
        // Waits until the reels are at rest, since it sets the time rate of all of them to 1.
        ResetTimeRate();
    }

    void LightOffNotStarBonusReels()
    {
        foreach (VerticalReel1040 reel in reels)
        {
            if (IsStarBonusReel(reel.reelIndex))
            {
                reel.SetTimeSpeedRate(starReelSpinTimeRate);
                continue;
            }
            reel.AnimWaitStarSpin();
            reel.DisableAllSymbol();
        }
    }

    void LightOnNotStarBonusReels()
    {
        foreach (VerticalReel1040 reel in reels.Where(reel => !IsStarBonusReel(reel.reelIndex)))
            reel.HighlightMainSymbol(false);
    }

    IEnumerator ShakeStarReels()
    {
        // The frame's light marks the stages: off for the shaking, tension for the trigger, star
        // for the spin, and off again at the stop.
        SetLight(freeFreameLight, REGULAR_LIGHT_OFF);
        startEffectInfoList.ForEach(star => reels[star.reelIndex].Shake());
        yield return WaitForSeconds(starShakeDuration);
    }

    IEnumerator ShowStarEffect()
    {
        animTopBoard.SetTrigger(INTEGER_DISAPPEAR);
        yield return WaitForSeconds(starHideDuration);
        foreach ((int reelIndex, int starIndex) in startEffectInfoList)
        {
            Animator star = starEffects[starIndex];
            star.Transform.LocalPosition = starLocalPosList[reelIndex];
            star.SceneObject.SetActive(true);
            // Colours count from 1, because DeactiveAllStartEffects writes 0 when it switches a
            // star off.
            star.SetInt(INTEGER_COLOR, starIndex + 1);
        }
        yield return WaitForSeconds(starEffectDuration);
    }

    /// <summary>
    /// The objects stay active after this trigger; DeactiveAllStartEffects switches them off once
    /// the reels stand.
    /// </summary>
    void HideStarEffect() => startEffectInfoList.ForEach(star => starEffects[star.starIndex].SetTrigger(TRIGGER_END));

    IEnumerator StarSpinTriggerEffect()
    {
        SetLight(freeFreameLight, REGULAR_LIGHT_TENSION);
        startEffectInfoList.ForEach(star => reels[star.reelIndex].StarEffect(star.starIndex));
        yield return WaitForSeconds(starTriggerduration);
    }

    IEnumerator StarSpin()
    {
        SetLight(freeFreameLight, REGULAR_LIGHT_STAR);
        animTopBoard.SetTrigger(INTEGER_APPEAR);
        foreach ((int reelIndex, int starIndex) in startEffectInfoList)
        {
            reels[reelIndex].StartSpin();
            reels[reelIndex].StarBonusSpin(starIndex);
        }
        yield return WaitForSeconds(starReelSpinDuration);
    }

    void StopStarSpin()
    {
        // The stop is looked up on the strip and not taken from the spin's result: it is where
        // three wilds stand in a row. Each free strip of the sheet has one such run.
        foreach (VerticalReel1040 reel in startEffectInfoList.Select(star => reels[star.reelIndex]))
            reel.StopSpin(reelStripHelper.FindStopIndexOnReelStrip(reel.reelStrip, stackWildSyms));
    }

    void DeactiveAllStartEffects()
    {
        foreach ((int reelIndex, int starIndex) in startEffectInfoList)
        {
            starEffects[starIndex].SetInt(INTEGER_COLOR, 0);
            starEffects[starIndex].SceneObject.SetActive(false);
            reels[reelIndex].StopStarTriggerEffect();
        }
    }

    /// <param name="starIndex">Counts the star reels from the left.</param>
    readonly record struct StarEffectInfo(int reelIndex, int starIndex);
}
