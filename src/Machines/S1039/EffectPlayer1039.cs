/*
 * Lends pooled effects to the grids, places them, plays them and takes them back after a set time
 * or at the end of a flight. OnSlotMachineAwake has to make the pools before any effect is asked
 * for, and OnSlotMachineExit releases them. Simple bursts go through Burst, while trails, keys and
 * added spins have routines that move them first. IsBonanza is shared by the effects and has to be
 * set before they play, as it is read at the start of each.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>What bursts and flies over the grids.</summary>
public sealed class EffectPlayer1039 : Component
{
    public const string ANIM_MULTIPLIER = "multiplier", ANIM_ISLOCK = "isLock", ANIM_YELLOW = "yellow";

    public SceneObject poolRoot;
    public SceneObject poolRootUI;
    public SceneObject poolRootOverUnlock;
    public Transform singlePanel;
    public Transform multiPanel;

    [Plays(ANIM_MULTIPLIER, ANIM_ISLOCK)]
    public Animator multiplierTemplate;

    public int multiplierSize = 8;
    public float multiplierDuration = 2;
    public ParticleEffect1039 multipliedTemplate;
    public int multipliedSize = 8;
    public float multipliedDuration = 2;
    public ParticleEffect1039 collectTemplate;
    public int collectSize = 8;
    public float collectDuration = 2;
    public ParticleEffect1039 collectJackpotTemplate;
    public int collectJackpotSize = 4;
    public float collectJackpotDuration = 2;
    public ParticleEffect1039 sumSendTemplate;
    public int sumSendSize = 4;
    public float sumSendDuration = 2;

    [Plays(ANIM_YELLOW)]
    public Animator sumTrailTemplate;

    public int sumTrailSize = 4;
    public float sumTrailDuration = 0.33f;
    public Curve sumTrailCurve = Curve.Linear();
    public ParticleEffect1039 sumReceiveTemplate;
    public int sumReceiveSize = 4;
    public float sumReceiveDuration = 2;
    public Transform addCountTemplate;
    public int addCountSize = 2;
    public float addCountDuration = 2;
    public Curve addCountCurve = Curve.Linear();
    public Transform addCountTarget;
    public float addCountStopDuration = 1;
    public Animator unlockTemplate;
    public int unlockSize = 2;
    public Transform mysteryTemplate;
    public int mysterySize = 5;
    public int mysteryDuration = 3;

    /// <summary>Carries each pumpkin's win to the sum.</summary>
    public CoinFlights collectFlights;
    public Transform collectTarget;

    /// <summary>
    /// The pools differ in their type argument, so their Release methods are kept as plain actions
    /// that one loop can run.
    /// </summary>
    readonly List<Action> releases = [];
    SceneObjectPool<Animator> poolMultiplier, poolUnlock, poolSumTrail;
    SceneObjectPool<ParticleEffect1039> poolMultiplied, poolCollect, poolCollectJackpot, poolSumSend, poolSumReceive;
    SceneObjectPool<Transform> poolAddCount, poolMystery;
    /// <summary>
    /// Flights of added spins that haven't landed yet. LinkFeature1039 waits for zero before it
    /// raises its own count.
    /// </summary>
    int acitvatedLinkEffectCount;

    public bool IsBonanza { get; set; }

    public bool IsRemainCountCompleted() => acitvatedLinkEffectCount == 0;

    /// <summary>
    /// Multipliers and sum trails choose their panel here; bursts go to the single panel in both
    /// modes.
    /// </summary>
    public Transform GetEffectParent(bool useMultiPanel) => useMultiPanel ? multiPanel : singlePanel;

    public void HitMultiplier(int value, bool isLock, Vector3 pos)
    {
        Animator effect = Take(poolMultiplier, GetEffectParent(IsBonanza), pos);
        effect.SetInt(ANIM_MULTIPLIER, value);
        effect.SetBool(ANIM_ISLOCK, isLock);
        StartRoutine(DelayedReturnToPool(poolMultiplier, effect, multiplierDuration));
    }

    public void Multiplied(Vector3 pos) => Burst(poolMultiplied, pos, multipliedDuration);

    /// <summary>
    /// The win flies to the sum as well as bursting; CollectJackpotLink only bursts.
    /// </summary>
    public void CollectLink(Vector3 pos)
    {
        Burst(poolCollect, pos, collectDuration);
        collectFlights.Fly(pos, collectTarget.Position);
    }

    public void CollectJackpotLink(Vector3 pos) => Burst(poolCollectJackpot, pos, collectJackpotDuration);

    public void SumSend(Vector3 pos) => Burst(poolSumSend, pos, sumSendDuration);

    public void SumReceive(Vector3 pos) => Burst(poolSumReceive, pos, sumReceiveDuration);

    /// <summary>
    /// The null parent leaves the effect where its pool put it, as it does for keys and added
    /// spins.
    /// </summary>
    public void MysteryFocus(Vector3 pos) => StartRoutine(DelayedReturnToPool(poolMystery, Take(poolMystery, null, pos), mysteryDuration));

    public void SumSendTrail(Vector3 startPos, Vector3 endPos, bool isYellow) => StartRoutine(SumSendTrailRoutine(startPos, endPos, isYellow));

    public void AddRemainCount(Vector3 startPos, Action? onComplete) => StartRoutine(AddRemainCountRoutine(startPos, onComplete));

    public void Unlock(Vector3 startPos, Vector3 endPos, float duration, float delay, Curve curve) => StartRoutine(UnlockRoutine(startPos, endPos, duration, delay, curve));

    static T Take<T>(SceneObjectPool<T> pool, Transform? parent, Vector3 pos) where T : Component
    {
        T effect = pool.Get();
        if (parent is not null)
            effect.Transform.SetParent(parent, true);
        // Scale and position are set after the parent, so that moving to another panel can't
        // change them. This also clears what the last use left behind.
        effect.Transform.LocalScale = Vector3.One;
        effect.Transform.Position = pos;
        return effect;
    }

    static IEnumerator DelayedReturnToPool<T>(SceneObjectPool<T> pool, T instance, float duration) where T : Component
    {
        // The caller gives up the instance when this time is over: the pool may then lend it to
        // another effect.
        yield return Wait.Seconds(duration);
        pool.Return(instance);
    }

    void OnSlotMachineAwake()
    {
        acitvatedLinkEffectCount = 0;
        poolMultiplier = MakePool(multiplierTemplate, poolRoot, multiplierSize);
        poolMultiplied = MakePool(multipliedTemplate, poolRoot, multipliedSize);
        poolCollect = MakePool(collectTemplate, poolRoot, collectSize);
        poolCollectJackpot = MakePool(collectJackpotTemplate, poolRoot, collectJackpotSize);
        poolSumSend = MakePool(sumSendTemplate, poolRoot, sumSendSize);
        poolSumReceive = MakePool(sumReceiveTemplate, poolRoot, sumReceiveSize);
        poolAddCount = MakePool(addCountTemplate, poolRootUI, addCountSize);
        // Keys and mystery effects have a root of their own, and added spins use the UI root. Take
        // gets no parent for these three, so the root given here decides where they are.
        poolUnlock = MakePool(unlockTemplate, poolRootOverUnlock, unlockSize);
        poolSumTrail = MakePool(sumTrailTemplate, poolRoot, sumTrailSize);
        poolMystery = MakePool(mysteryTemplate, poolRootOverUnlock, mysterySize);
    }

    void OnSlotMachineExit() => releases.ForEach(release => release());

    SceneObjectPool<T> MakePool<T>(T template, SceneObject root, int size) where T : Component
    {
        SceneObjectPool<T> pool = template.PoolOfCopies(root, size);
        // Registering here means that a new pool made through this method is released on exit with
        // no further step.
        releases.Add(pool.Release);
        return pool;
    }

    void Burst(SceneObjectPool<ParticleEffect1039> pool, Vector3 pos, float duration)
    {
        ParticleEffect1039 effect = Take(pool, singlePanel, pos);
        // The mode reaches a burst through Play, not through its parent.
        effect.Play(IsBonanza);
        StartRoutine(DelayedReturnToPool(pool, effect, duration));
    }

    IEnumerator SumSendTrailRoutine(Vector3 startPos, Vector3 endPos, bool isYellow)
    {
        Animator trail = Take(poolSumTrail, GetEffectParent(IsBonanza), startPos);
        trail.SetBool(ANIM_YELLOW, isYellow);
        // The trail goes back to the pool as soon as the tween ends, with no time to fade.
        yield return trail.Transform.TweenMove(endPos, sumTrailDuration).SetEase(sumTrailCurve);
        poolSumTrail.Return(trail);
    }

    IEnumerator AddRemainCountRoutine(Vector3 startPos, Action? onComplete)
    {
        // Counted before the first wait, so a caller that checks right after AddRemainCount
        // already sees this flight.
        acitvatedLinkEffectCount++;
        Transform flight = Take(poolAddCount, null, startPos);
        List<Particles> sparks = flight.GetComponentsInChildren<Particles>();
        sparks.ForEach(part => part.Play());
        // The target's position is read once, at the start, so the flight doesn't follow a target
        // that moves.
        yield return flight.TweenMove(addCountTarget.Position, addCountDuration).SetEase(addCountCurve);
        // Lowered before the callback, so that after the last landing IsRemainCountCompleted is
        // already true inside it.
        acitvatedLinkEffectCount--;
        onComplete?.Invoke();
        sparks.ForEach(part => part.Stop());
        // The sparks have only been told to stop; the flight is kept for addCountStopDuration so
        // that those still in the air can run out.
        yield return DelayedReturnToPool(poolAddCount, flight, addCountStopDuration);
    }

    IEnumerator UnlockRoutine(Vector3 startPos, Vector3 endPos, float duration, float delay, Curve curve)
    {
        Animator key = Take(poolUnlock, null, startPos);
        // The key waits at its start for the delay and then moves, so the whole flight takes
        // duration plus delay. UnlockOtherMachines waits for the same sum.
        yield return key.Transform.TweenMove(endPos, duration).SetEase(curve).SetDelay(delay);
        poolUnlock.Return(key);
    }
}
