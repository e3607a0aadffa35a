/*
 * Add queues the wilds of a spin with their cells, and CollectAll starts one CollectEffect routine
 * for each, so that they fly side by side. A routine records its cell, borrows an effect from the
 * pool, waits for its flight, tells the pot and gives the effect back. CanCollect reads those
 * records, which stay until Clear is called.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Sends every wild of a spin into the pot, once.</summary>
public sealed class WildCollector1028 : Component
{
    const int PreparedFlights = 10;

    public Pot1028 pot;
    public SoundPlayer? collectStartSFX;
    public WildEffect1028 moveEffectTemplate;

    readonly Queue<CollectInfo> addedInfoQueue = [];
    readonly List<WildEffect1028> movingWilds = [];
    readonly List<CollectInfo> collectedInfoList = [];
    SceneObjectPool<WildEffect1028> effectPool;

    sealed record CollectInfo(Vector3 startPos, int col, int row);

    public bool HasWilds => addedInfoQueue.Count > 0;

    public bool HasMovingWilds => movingWilds.Count > 0;

    /// <summary>
    /// The start takes the pot's Z, so both ends of the flight lie at one depth.
    /// </summary>
    public void Add(Vector3 position, int col, int row) => addedInfoQueue.Enqueue(new(position with { Z = pot.Position.Z }, col, row));

    public void Collect(Vector3 position, int col, int row)
    {
        Add(position, col, row);
        CollectAll();
    }

    public void CollectAll()
    {
        collectStartSFX?.Play();
        while (addedInfoQueue.TryDequeue(out CollectInfo? info))
            StartRoutine(CollectEffect(info));
    }

    public bool CanCollect(int col, int row) => !collectedInfoList.Exists(info => info.col == col && info.row == row);

    public void Clear() => collectedInfoList.Clear();

    protected override void Awake() =>
        effectPool = moveEffectTemplate.PoolOfCopies(SceneObject, PreparedFlights);

    IEnumerator CollectEffect(CollectInfo info)
    {
        collectedInfoList.Add(info);
        WildEffect1028 effect = effectPool.Get();
        movingWilds.Add(effect);
        effect.Appear(info.startPos);
        yield return effect.Move(pot.Position, info.col);
        // The wild leaves the list before the pot is told, so during Collected the last one no
        // longer counts in HasMovingWilds. Its effect returns to the pool only after Disappear has
        // run out.
        movingWilds.Remove(effect);
        pot.Collected();
        yield return effect.Disappear();
        effectPool.Return(effect);
    }
}
