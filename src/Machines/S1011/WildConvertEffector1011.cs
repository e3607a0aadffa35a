/*
 * Each Play starts a routine of its own that borrows a bolt, fires it and returns it after
 * playTimePerEffect, so bolts may overlap. OnSlotMachineAwake makes the pool and must run first.
 */
namespace SlotGame.Machine.S1011;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Draws the bolts from Santa to the toys.</summary>
public sealed class WildConvertEffector1011 : Component
{
    /// <summary>
    /// Toys convert 0.3 seconds apart and a bolt lasts 0.5, so two are out at once.
    /// </summary>
    const int PoolSize = 5;

    public WildEffect1011 thunderEffectObject;
    public SceneObject poolRoot;
    public float playTimePerEffect = 0.5f;

    SceneObjectPool<WildEffect1011> pool;

    public Routine? Play(Vector3 startPos, Vector3 endPos) => StartRoutine(PlayRoutine(startPos, endPos));

    void OnSlotMachineAwake() => pool = thunderEffectObject.PoolOfCopies(poolRoot, PoolSize);

    IEnumerator PlayRoutine(Vector3 startPos, Vector3 endPos)
    {
        WildEffect1011 bolt = pool.Get();
        bolt.Play(Transform, startPos, endPos);
        yield return Wait.Seconds(playTimePerEffect);
        pool.Return(bolt);
    }
}
