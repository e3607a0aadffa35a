/*
 * Shows gold bars reaching a reel's collection: an effect flies from a bonus symbol to the
 * counter, and the collection view lights its dark slots. Both go through RunOnAllReels, which
 * keeps one routine per reel and returns when the reels have reported through their callbacks. The
 * counts come mostly from prevCollectionInfoList and currCollectionInfoList, which have to be
 * filled first. isGoldbarCollecting is true while slots are being lit, and SpinStopState can wait
 * on it.
 */
namespace SlotGame.Machine.S1041;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Bars fly from the reels to their collections, and light up there one by one.</summary>
partial class SlotMachine1041
{
    public float goldbarInterval = 0.2f;
    public GoldbarEffect1041 goldbarEffectTemplate;
    public float goldbarEffectMoveDuration = 0.3f;
    public Curve goldbarEffectMoveCurve = Curve.EaseInOut();
    public float goldbarEffectEndDuration = 0.5f;
    public SoundPlayer goldbarEffectSFX;
    public SoundPlayer? bonusCountingSFX1;
    public SoundPlayer? bonusCountingSFX2;
    public SoundPlayer? bonusCountingSFX3;

    Routine?[] goldbarEffectRoutines = [];
    Routine?[] goldbarViewRoutines = [];
    SceneObjectPool<GoldbarEffect1041> goldbarEffectPool;
    Transform goldbarEffectRoot;
    bool isGoldbarCollecting;

    void SetupGoldbarEffect()
    {
        goldbarEffectRoot = new SceneObject("GoldbarEffects", reelGroup.Transform).Transform;
        goldbarEffectPool = goldbarEffectTemplate.PoolOfCopies(new SceneObject("GoldbarEffectPool", reelGroup.Transform), reelGroup.Column);
    }

    /// <summary>Runs a routine for every reel, in place of the one that it had, until all have reported.</summary>
    IEnumerator RunOnAllReels(Routine?[] routines, Func<int, Action, IEnumerator> steps)
    {
        // The callbacks of one call share this counter, so a routine has to report exactly once,
        // even with nothing to show; a missing report would keep the wait below going.
        int completed = 0;
        for (int i = 0; i < routines.Length; i++)
        {
            routines[i]?.Stop();
            routines[i] = StartRoutine(steps(i, () => completed++));
        }
        while (completed < routines.Length)
            yield return null;
    }

    IEnumerator StartAllGoldbarsEffect() => RunOnAllReels(
        goldbarEffectRoutines, (i, onComplete) => StartGoldbarEffect(i, prevCollectionInfoList[i].goldbarCount, currCollectionInfoList[i].goldbarCount, onComplete));

    IEnumerator StartGoldbarEffect(int reelIndex, long prevGoldbar, long currGoldbar, Action onComplete)
    {
        // A flight needs a changed count other than zero and a bonus symbol on the reel; 2 to 2 or
        // 2 to 0 goes straight to the report. The first row with a bonus symbol is the start.
        if (prevGoldbar != currGoldbar && currGoldbar != 0 && ListMainSymbols(reelIndex).FirstOrDefault(symbol => symbol.isBonus) is { } bar)
        {
            goldbarEffectSFX.Play();
            GoldbarEffect1041 effect = goldbarEffectPool.Get();
            effect.CachedTransform.SetParent(goldbarEffectRoot, false);
            effect.CachedTransform.Position = bar.Transform.Position with { Z = 0 };
            effect.Play();
            effect.CachedTransform.TweenMove(collectionHUD.GetView(reelIndex).GetCounterPosition() with { Z = 0 }, goldbarEffectMoveDuration).SetEase(goldbarEffectMoveCurve);
            yield return WaitForSeconds(goldbarEffectMoveDuration);
            Tweens.Kill(effect.CachedTransform);
            // A count of 3 is passed as 2, counted from zero. The reel reports without waiting for
            // the callback that returns the effect to the pool.
            effect.Stop((int)currGoldbar - 1, goldbarEffectEndDuration, () => goldbarEffectPool.Return(effect));
        }
        onComplete();
        goldbarEffectRoutines[reelIndex] = null;
    }

    IEnumerator UpdateAllGoldbarsView(bool updateWithServer)
    {
        isGoldbarCollecting = true;
        yield return RunOnAllReels(goldbarViewRoutines, (i, onComplete) =>
            UpdateGoldbarView(i, updateWithServer ? currCollectionInfoList[i].goldbarCount : CountShownGoldbars(i), onComplete));
        isGoldbarCollecting = false;
    }

    /// <summary>
    /// Symbols "14" and "15" on the reel give 1 + 2 = 3, capped at MAX_GOLDBAR_COUNT. With no bars
    /// in sight the previous count stands.
    /// </summary>
    long CountShownGoldbars(int reelIndex) => ListMainSymbols(reelIndex).Sum(BarsOf) is > 0 and int bars
        ? Math.Min(bars, CollectionHUD1041.MAX_GOLDBAR_COUNT)
        : prevCollectionInfoList[reelIndex].goldbarCount;

    IEnumerator UpdateGoldbarView(int reelIndex, long currGoldbar, Action onComplete)
    {
        CollectionView1041 view = collectionHUD.GetView(reelIndex);
        if (currGoldbar == 0)
            view.SetGoldbarsActiveAll(false, true);

        // A quick spin may have cut the last lighting short.
        int[] dark = [.. Enumerable.Range(0, (int)currGoldbar).Where(slot => !view.IsGoldbarActive(slot))];
        // With slot 0 lit and a count of 3, dark is [1, 2]: slot 1 lights, goldbarInterval passes,
        // then slot 2 lights. No pause follows the last slot, so the reel reports at once.
        foreach (int slot in dark)
        {
            view.SetGoldbarActive(slot, true, true, false);
            if (slot < view.GetGoldbarMaxCount())
                (slot switch { 0 => bonusCountingSFX1, 1 => bonusCountingSFX2, _ => bonusCountingSFX3 })?.Play();
            if (slot != dark[^1])
                yield return Wait.Seconds(goldbarInterval);
        }
        onComplete();
        goldbarViewRoutines[reelIndex] = null;
    }
}
