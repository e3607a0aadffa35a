/*
 * Shows pooled effects over the reels: an animated light, a star trigger and a stacked wild. Init
 * must run first, as it stores the reels and makes the pools. Each Play method goes through Take,
 * which reuses the effect a reel already has or borrows one, and the dictionaries record what is
 * on loan by reel index. Lights and star effects go back after a Stop call and a short fade; a
 * wild effect goes back when it reports its own end.
 */
namespace SlotGame.Machine.S1040;

using System.Collections;
using Pelmora.Engine;

/// <summary>Lends each reel at most one effect of each kind.</summary>
public sealed class ReelEffectPlayer1040 : Component
{
    public const string INTEGER_REELINDEX = "reelindex";

    const string INTEGER_TYPE = "Type", INTEGER_END = "End";
    const int Prepared = 5;
    const float ReelEffectEnd = 0.5f, StarEffectEnd = 0.4f;

    [Plays(INTEGER_REELINDEX, INTEGER_TYPE, INTEGER_END)]
    public Animator reelEffectRef;
    public StarSpinTriggerEffect1040 starEffectRef;
    public StarSpinStopEffect1040 stackedWildRef;

    /// <summary>
    /// An entry means that the effect is on loan to that reel. It is removed before the effect
    /// returns to its pool, so no reel keeps one that another may get.
    /// </summary>
    readonly Dictionary<int, Animator> reelEffectList = [];
    readonly Dictionary<int, StarSpinStopEffect1040> wildEffectList = [];
    readonly Dictionary<int, StarSpinTriggerEffect1040> starEffectList = [];
    SceneObjectPool<Animator> reelEffectPool;
    SceneObjectPool<StarSpinStopEffect1040> wildEffectPool;
    SceneObjectPool<StarSpinTriggerEffect1040> starEffectPool;
    VerticalReel1040[] reels = [];

    public void Init(VerticalReel1040[] reels)
    {
        this.reels = reels;
        reelEffectPool = reelEffectRef.PoolOfCopies(SceneObject, Prepared);
        wildEffectPool = stackedWildRef.PoolOfCopies(SceneObject, Prepared);
        starEffectPool = starEffectRef.PoolOfCopies(SceneObject, Prepared);
    }

    /// <param name="type">Below 0 for none.</param>
    public void PlayPreReelEffect(int reelIndex, int type)
    {
        if (type < 0)
            return;
        // A second call for the same reel changes the type on the animator already there and
        // doesn't add another.
        Animator effect = Take(reelEffectList, reelEffectPool, reelIndex);
        effect.SetInt(INTEGER_REELINDEX, reelIndex);
        effect.SetInt(INTEGER_TYPE, type);
    }

    public void PlayStarEffect(int reelIndex, int colorIndex) => Take(starEffectList, starEffectPool, reelIndex).Play(reelIndex, colorIndex);

    public void PlayWildEffect(int reelIndex)
    {
        StarSpinStopEffect1040 effect = Take(wildEffectList, wildEffectPool, reelIndex);
        effect.Play(reelIndex);
        // No Stop method exists for wilds, so this callback is what brings the effect back to its
        // pool.
        effect.OnAnimationEnded = OnWildEffectEnded;
    }

    /// <summary>An effect that fades isn't the reel's any more, so that a new one doesn't go back to the pool with it.</summary>
    public void StopReelEffect(int reelIndex)
    {
        // A reel without a light is left alone, so stopping twice returns the effect only once.
        if (!reelEffectList.Remove(reelIndex, out Animator? effect))
            return;
        effect.SetTrigger(INTEGER_END);
        StartRoutine(DelayCall(ReelEffectEnd, () => reelEffectPool.Return(effect)));
    }

    public void StopStarTriggerEffect(int reelIndex)
    {
        if (!starEffectList.Remove(reelIndex, out StarSpinTriggerEffect1040? effect))
            return;
        // Hide gets the same 0.4 seconds as the wait below, so the fade is over when the pool
        // takes the effect back.
        effect.Hide(StarEffectEnd);
        StartRoutine(DelayCall(StarEffectEnd, () => starEffectPool.Return(effect)));
    }

    static IEnumerator DelayCall(float delay, Action action)
    {
        yield return Wait.Seconds(delay);
        action();
    }

    void OnWildEffectEnded(int reelIndex)
    {
        if (wildEffectList.Remove(reelIndex, out StarSpinStopEffect1040? effect))
            wildEffectPool.Return(effect);
    }

    T Take<T>(Dictionary<int, T> shown, SceneObjectPool<T> pool, int reelIndex) where T : Component
    {
        if (!shown.TryGetValue(reelIndex, out T? effect))
            shown[reelIndex] = effect = pool.Get();
        // Set on every call, also for a reused effect, as the reel may have moved. The index must
        // be valid for the array given to Init.
        effect.Transform.Position = reels[reelIndex].CachedTransform.Position;
        return effect;
    }
}
