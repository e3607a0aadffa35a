/*
 * Sends pooled trails from the symbols on the base reels to the gauges of superBonusHUD.
 * PlayScatterTrail lets its trails fly together and updates the gauge once, while
 * PlayGoldCloverTrail sends them singly and may raise the multiplier in between. Both go through
 * TrailMove, which needs the pools that OnSlotMachineAwake creates.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Lets scatters and gold clovers fly from the reels to their gauges.</summary>
public sealed class TrailManager1054 : Component
{
    const int POOL_INIT_SIZE = 5;
    const string GOLD_CLOVER_SYMBOL_ID = "42";

    public ReelGroup baseReelGroup;
    public SuperBonusHUD1054 superBonusHUD;
    public SceneObject scatterTrailPool, goldCloverTrailPool;
    public CurveMovement scatterTrailReference, goldCloverTrailReference;
    public SoundPlayer sfxTrail, sfxScatterHit;
    public float scatterTrailDelayTime = 0.62f, goldCloverTrailTermDelayTime = 0.75f, updateHeartGaugeAfterDelayTime = 0.8f;

    SceneObjectPool<CurveMovement> cloverTrailObjectPool, goldCloverTrailObjectPool;

    public IEnumerator PlayScatterTrail()
    {
        Vector3[] starts = ListPlaces(SlotMachine1054.SCATTER_SYMBOL_ID);
        if (starts.Length == 0)
            yield break;
        // All trails head for the last heart that the extras count, which is lit only after the
        // wait.
        Array.ForEach(starts, start => TrailMove(cloverTrailObjectPool, start, superBonusHUD.GetScatterGaugePosition()));
        sfxTrail.Play();
        // At 0.62 seconds this just outlasts the default flight of 0.6, so the heart reacts after
        // the trails land.
        yield return Wait.Seconds(scatterTrailDelayTime);
        superBonusHUD.UpdateScatterGauge(true);
        sfxScatterHit.Play();
        yield return Wait.Seconds(updateHeartGaugeAfterDelayTime);
    }

    /// <summary>One after the other; every fourth raises the multiplier.</summary>
    public IEnumerator PlayGoldCloverTrail()
    {
        int gauge = superBonusHUD.CurrentSuperGauge;
        foreach (Vector3 start in ListPlaces(GOLD_CLOVER_SYMBOL_ID))
        {
            if (superBonusHUD.IsFullSuperBonusGauge)
                yield break;
            // The callback reads the shared gauge variable when the trail lands, not when it
            // starts. That works because the flight takes 0.6 seconds and the wait below 0.75; a
            // wait shorter than the flight would let the next round change the number first.
            TrailMove(goldCloverTrailObjectPool, start, superBonusHUD.GetSuperGaugePosition(++gauge), () =>
            {
                superBonusHUD.HitGoldClover();
                superBonusHUD.UpdateSuperGauge(gauge, true);
            });
            sfxTrail.Play();
            yield return Wait.Seconds(goldCloverTrailTermDelayTime);
            // A full row is emptied only if the extras still allow a higher multiple.
            if (gauge != Sheet1054.CloversOfStep || !superBonusHUD.IsSuperBonusUpgrade())
                continue;
            gauge = 0;
            superBonusHUD.ResetSuperGauge();
            yield return superBonusHUD.UpgradeSuperBonus(superBonusHUD.CurrentMultiple + 1, false);
        }
    }

    public void TrailMove(SceneObjectPool<CurveMovement> pool, Vector3 start, Vector3 end, Action? action = null, float seconds = 0.6f)
    {
        CurveMovement trail = pool.Get();
        trail.Transform.SetParent(Transform, false);
        trail.Transform.Position = start;
        trail.duration = seconds;
        // The trail returns to its pool before the action runs, so the action can already reuse
        // it.
        trail.Move(end, () =>
        {
            pool.Return(trail);
            action?.Invoke();
        });
    }

    Vector3[] ListPlaces(string id) => [.. ReelCell.AllOf(baseReelGroup).Where(cell => cell.Shown.id == id).Select(cell => cell.Shown.Transform.Position)];

    void OnSlotMachineAwake()
    {
        cloverTrailObjectPool = scatterTrailReference.PoolOfCopies(scatterTrailPool, POOL_INIT_SIZE);
        goldCloverTrailObjectPool = goldCloverTrailReference.PoolOfCopies(goldCloverTrailPool, POOL_INIT_SIZE);
    }
}
