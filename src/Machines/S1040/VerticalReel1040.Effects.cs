/*
 * Gives the machine short commands for one drum, which set its light, motion or symbols or hand
 * its index to reelEffectPlayer. PreEffectA, B and E start routines that step through colours and
 * end by playing the given effect, while PreEffectC plays it at once. The routine started last is
 * kept in preEffectRoutine, so that StopReelEffect can cut it short together with the effect
 * itself.
 */
namespace SlotGame.Machine.S1040;

using System.Collections;
using Pelmora.Engine;

/// <summary>The reel's part in teasers and star spins.</summary>
partial class VerticalReel1040
{
    const int StarSpinEffect = 0, FreeSpinEffect = 3;

    /// <summary>After so many blinks they get quicker.</summary>
    const int BlinksInStep = 4;
    const float Quicker = 0.6f;

    /// <summary>Seconds from a reel to its outer neighbour.</summary>
    const float SpreadTime = 0.25f;
    const int MiddleReel = 2;

    static readonly ReelColor[] colorRun = [ReelColor.Blue, ReelColor.Purple, ReelColor.Red, ReelColor.Orange, ReelColor.Green];

    Routine? preEffectRoutine;

    public void AnimIdle() => SetColor(ReelColor.Idle);

    public void AnimStop() => SetColor(ReelColor.Stop);

    public void AnimFreeStop() => SetColor(ReelColor.FreeStop);

    public void AnimStarStop() => SetColor(ReelColor.BlinkA);

    public void AnimWaitStarSpin() => SetColor(ReelColor.FreeSpin);

    public void AnimLightOff() => SetColor(ReelColor.LightOff);

    public void AnimAccScatter() => SetColor(ReelColor.ACCScatter);

    public void FreeGoodSpin() => SetColor(ReelColor.ACCScatter);

    public void AnimWaitScatter() => SetColor(ReelColor.FreeSpin);

    public void AnimHitScatter() => SetColor(ReelColor.HITScatter);

    public void AnimBlueLightOff() => SetColor(ReelColor.BlinkB);

    public void AnimBlueLightOn() => SetColor(ReelColor.PreF);

    public void AnimBlueLightLoop() => SetColor(ReelColor.ReadyToStarSpin);

    public void AnimHitSymbol()
    {
        SetVisual(ReelVisual.Hit);
        SetColor(ReelColor.HitSymbol);
    }

    public void ReadyToFreeSpin()
    {
        SetVisual(ReelVisual.ReadyToFreeSpin);
        SetColor(ReelColor.ReadyToFreeSpin);
    }

    public void HitScatterSymbols()
    {
        DisableSymbolExceptScatter();
        AnimLightOff();
    }

    public void Shake()
    {
        SetVisual(ReelVisual.Shake);
        SetColor(ReelColor.ReadyStar);
        // Scatters get the lit look, which RestStars can take back, and the other main symbols go
        // dark.
        ForeachMainSymbol(symbol => symbol.SetVisual(symbol.isScatter ? SymbolVisualType.Etc1 : SymbolVisualType.Disable, 0));
        shaker.Shake();
    }

    public void StarBonusSpin(int starIndex)
    {
        // Counts on from Red, so the order of ReelColor's members matters: starIndex 0 gives Red,
        // 1 the member whose value is one higher.
        SetColor(ReelColor.Red + starIndex);
        shaker.ResetPos();
        PlayEffect(StarSpinEffect);
    }

    public void StarEffect(int colorIndex)
    {
        SetColor(ReelColor.ReadyToStarSpin);
        reelEffectPlayer.PlayStarEffect(reelIndex, colorIndex);
    }

    public void StopStarTriggerEffect() => reelEffectPlayer.StopStarTriggerEffect(reelIndex);

    public void AppearStackedWild() => reelEffectPlayer.PlayWildEffect(reelIndex);

    public void StopReelEffect()
    {
        // The routine goes first, or it could still play its effect after the player was stopped.
        preEffectRoutine?.Stop();
        preEffectRoutine = null;
        reelEffectPlayer.StopReelEffect(reelIndex);
    }

    public void FreeGoodSpinReady() => PlayEffect(FreeSpinEffect);

    public void PreEffectA(float delay, float step, int effectType) => preEffectRoutine = StartRoutine(RunThroughColors(delay, step, effectType));

    public void PreEffectB(int effectType, float startTime) => preEffectRoutine = StartRoutine(LightFromTheMiddle(effectType, startTime));

    public void PreEffectC(int effectType)
    {
        AnimAccScatter();
        PlayEffect(effectType);
    }

    public void PreEffectE(int effectType, int blinkCount, float interval, float onDuration, float accDuration) =>
        preEffectRoutine = StartRoutine(Blink(effectType, blinkCount, interval, onDuration, accDuration));

    void PlayEffect(int type) => reelEffectPlayer.PlayPreReelEffect(reelIndex, type);

    /// <summary>
    /// Runs once through colorRun, so the effect starts after delay plus five steps: with 0.5 and
    /// 0.1 that is 1 second.
    /// </summary>
    IEnumerator RunThroughColors(float delay, float step, int effectType)
    {
        yield return Wait.Seconds(delay);
        foreach (ReelColor color in colorRun)
        {
            SetColor(color);
            yield return Wait.Seconds(step);
        }
        AnimLightOff();
        PlayEffect(effectType);
    }

    /// <summary>
    /// The middle drum lights at once, its neighbours after 0.25 seconds and the outer ones after
    /// 0.5. As start is taken before that wait, drums started together also play the effect
    /// together, at startTime; a value below 0.5 would let the outer ones come late.
    /// </summary>
    IEnumerator LightFromTheMiddle(int effectType, float startTime)
    {
        float start = Clock.Now;
        if (reelIndex != MiddleReel)
            yield return Wait.Seconds(Math.Abs(reelIndex - MiddleReel) * SpreadTime);
        SetColor(ReelColor.PreB);
        while (Clock.Now - start < startTime)
            yield return null;
        PlayEffect(effectType);
    }

    IEnumerator Blink(int effectType, int blinkCount, float interval, float onDuration, float accDuration)
    {
        for (int i = 0; i < blinkCount; i++)
        {
            // Neighbouring drums show opposite phases, as reelIndex + i is even on one and odd on
            // the next.
            SetColor(int.IsEvenInteger(reelIndex + i) ? ReelColor.BlinkA : ReelColor.BlinkB);
            // Integer division makes steps of four: blinks 0 to 3 last the full interval, 4 to 7
            // take 0.6 of it, 8 to 11 take 0.36.
            yield return Wait.Seconds(interval * MathF.Pow(Quicker, i / BlinksInStep));
        }
        // The drums settle on one colour, whichever phase their last blink had.
        SetColor(ReelColor.BlinkA);
        yield return Wait.Seconds(onDuration);
        AnimAccScatter();
        yield return Wait.Seconds(accDuration);
        PlayEffect(effectType);
    }
}
