/*
 * Shows a scatter travelling from its reel to the clock. Play starts one flight and one burst of
 * sparks from the same place, and each of them runs as a routine of its own that takes an object
 * from a pool and gives it back at the end. The flight alone tells the caller of its arrival,
 * while the sparks of a burst count theirs in a shared CollectData. OnSlotMachineAwake makes the
 * pools, so it has to run before Play.
 */
namespace SlotGame.Machine.S1010;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Sends a scatter to the clock, in a swarm of sparks.</summary>
public sealed class ScatterTimeEffect1010 : Component
{
    /// <summary>Counts the sparks of one burst as they arrive.</summary>
    sealed class CollectData(int burstCount, Action? onFirstHit, Action<int>? onHit)
    {
        Action? OnfirstHit = onFirstHit;
        Action<int>? OnhitCallback = onHit;
        int completeCount;
        bool isCleared;

        /// <summary>
        /// True from the last arrival until the first call of CollectComplete, so that later sparks
        /// don't clear the burst again.
        /// </summary>
        public bool IsAllComplete => completeCount == burstCount && !isCleared;

        public void MoveComplete()
        {
            // Counted before the callbacks, so the first spark reports 1 and the last one
            // burstCount.
            if (++completeCount == 1)
                OnfirstHit?.Invoke();
            OnhitCallback?.Invoke(completeCount);
        }

        public void CollectComplete()
        {
            OnfirstHit = null;
            OnhitCallback = null;
            isCleared = true;
        }
    }

    const int PreparedFlights = 5, PreparedSparks = 10;

    public SceneObject poolRoot;
    public Transform destination, burstRoot;
    public SoundPlayer? collectSFX, arriveSFX;
    public FlyingScatter1010 flyingTemplate;
    public BurstScatter1010 burstTemplate;

    /// <summary>Within this time the sparks set out.</summary>
    public float burstDuration = 0.2f;

    public float radiusMin = 1, radiusMax = 1;

    /// <summary>There are fewer sparks than the most, unless both are the same.</summary>
    public int minCount = 3, maxCount = 5;

    SceneObjectPool<FlyingScatter1010> poolFlying;
    SceneObjectPool<BurstScatter1010> poolBurst;

    /// <summary>
    /// The angle is in degrees from the X axis, and Z stays that of the center: radius 1 at 90
    /// degrees gives center + (0, 1, 0).
    /// </summary>
    public static Vector3 CirclePosition(Vector3 center, float radius, float angle) =>
        center + radius * new Vector3(MathF.Cos(float.DegreesToRadians(angle)), MathF.Sin(float.DegreesToRadians(angle)), 0);

    /// <param name="order">Counts the scatters of a spin.</param>
    /// <param name="cb">Told of the arrival.</param>
    public void Play(Vector3 startPos, int row, int order, Action cb)
    {
        // Puts the start at the clock's depth, so that both ends of the way have the same Z.
        startPos.Z = destination.Position.Z;
        collectSFX.OrNull()?.Play();
        CollectScatter(startPos, destination.Position, row, order, cb);
        BurstEffect(startPos, destination.Position, null, null);
    }

    public void CollectScatter(Vector3 startPos, Vector3 endPos, int row, int order, Action cb) => StartRoutine(CollectScatterRoutine(startPos, endPos, row, order, cb));

    public void BurstEffect(Vector3 startPos, Vector3 endPos, Action? onFirstHit, Action<int>? onHit)
    {
        burstRoot.Position = startPos;
        // Range leaves out its upper bound, so 3 and 5 give 3 or 4 sparks. Equal bounds are
        // therefore taken as the count itself.
        int count = minCount == maxCount ? minCount : Chance.Range(minCount, maxCount);
        CollectData data = new(count, onFirstHit, onHit);
        // Spreads the sparks evenly in whole degrees: four get 0, 90, 180 and 270. With a count of
        // zero the loop isn't entered, so nothing is divided by it.
        for (int i = 0; i < count; i++)
            StartRoutine(BurstEffectRoutine(startPos, endPos, 360 / count * i, data));
    }

    void OnSlotMachineAwake()
    {
        poolFlying = new(poolRoot, PreparedFlights, CreateEffect, true, true);
        poolBurst = new(burstRoot.SceneObject, PreparedSparks, CreateBurstInstance, true, true);
    }

    FlyingScatter1010 CreateEffect() => flyingTemplate.CopyObject();

    BurstScatter1010 CreateBurstInstance() => burstTemplate.CopyObject();

    IEnumerator CollectScatterRoutine(Vector3 startPos, Vector3 endPos, int row, int order, Action cb)
    {
        FlyingScatter1010 flight = poolFlying.Get();
        flight.Ready(Transform, startPos);
        yield return flight.Appear();
        yield return flight.Move(endPos, row, order);
        arriveSFX.OrNull()?.Play();
        // Called on arrival and not after the fading, because the machine moves its clock in this
        // callback and may be waiting for it.
        cb();
        yield return flight.Disappear();
        // Only given back once it has disappeared, or the next scatter could take a flight that is
        // still in view.
        poolFlying.Return(flight);
    }

    /// <param name="step">Degrees from the way to the clock.</param>
    IEnumerator BurstEffectRoutine(Vector3 posStart, Vector3 posDest, int step, CollectData data)
    {
        BurstScatter1010 spark = poolBurst.Get();
        spark.Ready(Transform, posStart);
        yield return Wait.Seconds(Chance.Range(0, burstDuration));
        // The angle from start to clock. A step of 0 sets out straight towards it; if the clock is
        // right above (90), a step of 90 sets out to the left (180).
        float direction = float.RadiansToDegrees(MathF.Atan2(posDest.Y - posStart.Y, posDest.X - posStart.X));
        yield return spark.Appear(CirclePosition(spark.Transform.LocalPosition, Chance.Range(radiusMin, radiusMax), direction + step));
        // The sine gives sparks on opposite sides opposite signs: -1 for a step of 90, 1 for 270,
        // and about 0 for 0 and 180.
        yield return spark.Move(posDest, MathF.Sin(float.DegreesToRadians(-step)));
        data.MoveComplete();
        yield return spark.DisAppear();
        poolBurst.Return(spark);
        if (data.IsAllComplete)
            data.CollectComplete();
    }
}
