/*
 * Plays a wheel bonus whose result is decided by the caller. Between bonuses IdleSpin turns the
 * wheel; in one, StartSpin runs as a routine from full speed to the wedge it is given, reports the
 * hit and shows the winner, and EndBonus sets the look back to idle. Chance picks only how the
 * wheel spins and which voice speaks. The wedge lifted at the end of StartSpin stays on top until
 * Ready, EndBonus or another StartSpin lowers it.
 */
namespace SlotGame.Machine.S1050;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The great wheel. It turns slowly between bonuses, and in one stops on the wedge that it is told.</summary>
public sealed class WheelBonus1050 : Component
{
    const string ANIM_START = "Start", ANIM_SPIN = "Spin", ANIM_RESULT_JACKPOT = "JackpotResult", ANIM_RESULT_DP = "DpResult", ANIM_IDLE = "Idle";
    const int TestWedge = 3;

    [Plays(ANIM_START, ANIM_SPIN, ANIM_RESULT_JACKPOT, ANIM_RESULT_DP, ANIM_IDLE)] public Animator anim;
    public Wheel wheel;
    public float wheelIdleSpin = 0.3f;
    [Authored(Min = 1)] public WheelVariation[] variations = [];

    /// <summary>Below 0 for any.</summary>
    public int forceVariation = -1;

    /// <summary>Seconds at full speed.</summary>
    public float spinDuration = 1.4f;
    public int wheelSpriteOrderNormal = 1;
    public int wheelSpriteOrderResult = 21;
    public SpriteRenderer[] wheelSpriteList = [];

    /// <summary>How long the wedge that has won is shown.</summary>
    public float hitDuration = 2.2f;

    /// <summary>One for each variation.</summary>
    public SoundPlayer[] wheelVariationSfxList = [];
    public SoundPlayer[] wheelStopNormalVoiceSfxList = [];
    public SoundPlayer[] wheelStopJackpotVoiceSfxList = [];

    bool isSpinning;
    int stopIndex;

    public void IdleSpin() => wheel.Spin(wheelIdleSpin);

    public void Ready()
    {
        SetOrderAllWheelSprites(wheelSpriteOrderNormal);
        anim.SetTrigger(ANIM_START);
    }

    /// <param name="onHit">Called as the wheel comes to rest.</param>
    public IEnumerator StartSpin(int index, bool isJackpot, Action? onHit)
    {
        stopIndex = index;
        SetOrderAllWheelSprites(wheelSpriteOrderNormal);
        isSpinning = true;
        anim.SetTrigger(ANIM_SPIN);
        // One number picks both the sound and the motion, so wheelVariationSfxList must be at
        // least as long as variations, and a forced number must be an index of both.
        int variation = forceVariation >= 0 ? forceVariation : Chance.Range(0, variations.Length);
        wheelVariationSfxList[variation].Play();
        wheel.Spin(variations[variation]);
        yield return Wait.Seconds(spinDuration);
        // The loop below waits frame by frame until this callback clears the flag, so onHit and
        // the voice come only after the wheel has landed, however long the slowing takes.
        wheel.Stop(stopIndex, () => isSpinning = false);
        while (isSpinning)
            yield return null;
        onHit?.Invoke();
        Chance.Pick(isJackpot ? wheelStopJackpotVoiceSfxList : wheelStopNormalVoiceSfxList).Play();
        // With the default orders the winning wedge goes to 21 while its neighbours stay at 1.
        SetOrderWheelSprite(wheelSpriteOrderResult, stopIndex);
        anim.SetTrigger(isJackpot ? ANIM_RESULT_JACKPOT : ANIM_RESULT_DP);
        yield return Wait.Seconds(hitDuration);
    }

    public IEnumerator EndBonus()
    {
        SetOrderAllWheelSprites(wheelSpriteOrderNormal);
        anim.SetTrigger(ANIM_IDLE);
        yield break;
    }

    /// <summary>For developers.</summary>
    public void TestSpin()
    {
        if (!isSpinning)
            StartRoutine(StartSpin(TestWedge, false, null));
    }

    void SetOrderAllWheelSprites(int order) => Array.ForEach(wheelSpriteList, sprite => sprite.SortingOrder = order);

    void SetOrderWheelSprite(int order, int index) => wheelSpriteList[index].SortingOrder = order;
}
