/*
 * Shows the great clover and sends a trail from it to every cell that gets a mystery frame. Play
 * runs the sequence, and TrailMove hands the trail manager a callback that adds the frame.
 * OnSlotMachineAwake must have built the two pools before Play is called with any positions.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The great clover throws frames onto the turning reels.</summary>
public sealed class MysteryFeature1054 : Component
{
    const int POOL_INIT_SIZE = 10;
    const float LandingTime = 1;

    public SlotMachine1054 slotMachine;
    public SceneObject mysteryClover, trailPool, goldTrailPool;
    public CurveMovement trailReference, goldTrailReference;
    public SoundPlayer sfxBaseMystery, sfxFreeMystery;
    public float minDuration = 0.6f, maxDuration = 0.6f, mysteryCloverUnactiveDelayTime = 1.7f, mysteryTrailDelayTime = 0.7f;

    SceneObjectPool<CurveMovement> trailObjectPool, goldTrailObjectPool;

    public IEnumerator Play(List<SymbolPosition> positions, SlotType type)
    {
        if (positions.Count == 0)
            yield break;
        // Started without waiting for it, because the trails leave while the clover is still on
        // show. With the default times both end together, at 0.7 + 1 = 1.7 seconds.
        StartRoutine(PlayMysteryClover(type));
        yield return Wait.Seconds(mysteryTrailDelayTime);
        positions.ForEach(position => TrailMove(position, type == SlotType.Super));
        // A fixed wait, which doesn't follow maxDuration. Trails set to take longer than this
        // would still be flying when Play returns.
        yield return Wait.Seconds(LandingTime);
    }

    IEnumerator PlayMysteryClover(SlotType type)
    {
        (type == SlotType.Base ? sfxBaseMystery : sfxFreeMystery).Play();
        mysteryClover.SetActive(true);
        yield return Wait.Seconds(mysteryCloverUnactiveDelayTime);
        mysteryClover.SetActive(false);
    }

    void TrailMove(SymbolPosition position, bool isGold) => slotMachine.trailManager.TrailMove(
        isGold ? goldTrailObjectPool : trailObjectPool, mysteryClover.Transform.Position, slotMachine.ConvertSymbolPositionToVector3(position),
        () => slotMachine.frameholdManager.AddFramehold(position, isGold ? AddType.MysteryGold : AddType.Mystery), Chance.Range(minDuration, maxDuration));

    void OnSlotMachineAwake()
    {
        trailObjectPool = trailReference.PoolOfCopies(trailPool, POOL_INIT_SIZE);
        goldTrailObjectPool = goldTrailReference.PoolOfCopies(goldTrailPool, POOL_INIT_SIZE);
    }
}
