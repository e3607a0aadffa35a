/*
 * Reacts to the base reels as they land, with counts, sounds and effects. The state handlers count
 * bucks or diamonds on each reel and pass them to CountLanded, which keeps a running total per
 * kind and plays a sound while the hit count can still be reached. The totals start over when reel
 * 0 lands, so they rely on the reels landing from left to right. The long spin sound is started by
 * the reel effect and faded after the last reel or a forced stop.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What is heard and seen as the base reels land.</summary>
partial class SlotMachine1051
{
    const int BUCKS_HIT_COUNT = 5, DIAMOND_HIT_COUNT = 3, FewestPayingBucks = 3;
    const float LongSpinFadeDelay = 0.3f;

    public ReelEffect reelEffect;
    public SoundPlayer sfxBucksAppear, sfxDiamondAppear, sfxLongSpin, sfxReelStop;

    int bucksSymbolTotalCount, diamondSymbolTotalCount;

    public void PlayReelStopSound() => sfxReelStop.Play();

    /// <summary>Enough for a pay, but not for a jackpot.</summary>
    public bool IsBucksWin() => bucksSymbolTotalCount is >= FewestPayingBucks and < BUCKS_HIT_COUNT;

    /// <summary>Whether the reels that are left could still complete the count.</summary>
    public bool IsChanceHit(int reelIndex, int totalCount, int hitCount) => totalCount + (reelGroup.Column - 1 - reelIndex) * reelGroup.Row >= hitCount;

    static int CountShown(BaseReel reel, Func<Symbol, bool> counts) => Enumerable.Range(0, reel.mainSymbolsLength).Count(row => counts(reel.GetMainSymbol(row)));

    void OnReelStateStartHandler(int reelIndex, ReelState state, BaseReel reel)
    {
        if (state == ReelState.Bounce && CountShown(reel, symbol => symbol.isExtra) > 0)
            topDiamondList[reelIndex].animator.SetTrigger("Appear");
    }

    void OnReelStateEndBucksSoundHandler(int reelIndex, ReelState state, BaseReel reel)
    {
        if (state == ReelState.Slowdown)
            CountLanded(reelIndex, CountShown(reel, symbol => symbol.id is BUCKS_SYMBOL_ID or WILDBUCKS_SYMBOL_ID), ref bucksSymbolTotalCount, BUCKS_HIT_COUNT, sfxBucksAppear);
    }

    void OnReelStateEndDiamondSoundHandler(int reelIndex, ReelState state, BaseReel reel)
    {
        if (state == ReelState.Slowdown)
            CountLanded(reelIndex, CountShown(reel, symbol => symbol.isExtra), ref diamondSymbolTotalCount, DIAMOND_HIT_COUNT, sfxDiamondAppear);
    }

    void CountLanded(int reelIndex, int landed, ref int total, int hitCount, SoundPlayer sound)
    {
        // Reel 0 discards the previous spin's total, so no separate reset is needed.
        total = (reelIndex == 0 ? 0 : total) + landed;
        if (landed > 0 && IsChanceHit(reelIndex, total, hitCount))
            sound.Play();
    }

    void OnReelEffectAppear(int reelIndex)
    {
        // The effect can appear on several reels in one spin; the sound carries on instead of
        // starting afresh.
        if (!sfxLongSpin.IsInPlay())
            sfxLongSpin.Play();
        // Takes just the scatters left of the reel with the effect. ResetScatterSymbolVisual
        // returns them to Idle.
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Column < reelIndex && cell.Landed.id == SCATTER_SYMBOL_ID))
            cell.Landed.SetVisual(SymbolVisualType.Etc1, 0);
    }

    void OnReelEffectDisappearDetail(int reelIndex)
    {
        if (reelIndex == reelGroup.Column - 1)
            StartRoutine(StopLongSpinSound(LongSpinFadeDelay));
    }

    void OnForceStopListener() => StartRoutine(StopLongSpinSound(LongSpinFadeDelay));

    IEnumerator StopLongSpinSound(float delay)
    {
        // The delay applies while the sound is playing. A forced stop and the last reel may both
        // start this routine; the later one then merely stops a silent player.
        if (sfxLongSpin.IsInPlay())
            yield return WaitForSeconds(delay);
        sfxLongSpin.Stop();
    }

    void ResetScatterSymbolVisual() => ActionLoopMainSymbolsById(scatter => scatter.SetVisual(SymbolVisualType.Idle, 0), SCATTER_SYMBOL_ID);
}
