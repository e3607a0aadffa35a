/*
 * Holds five coroutines, of which RegularPreSequence picks one at random, and the values that tune
 * them. Each begins with TurnLightsOff and goes on with covers, reel effects and, except in E, a
 * rising time rate. The waits are all WaitForSecondsUntilForceStop, so a force stop skips none of
 * the steps: the rest run through with about one frame per wait. The routines don't set the time
 * rate back at their end; that is left to ResetTimeRate, and SpinningEnd sets the cover.
 */
namespace SlotGame.Machine.S1040;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The five teasers of regular spins. The fields of D have an F in their names.</summary>
partial class SlotMachine1040
{
    /// <summary>From the middle outward.</summary>
    static readonly int[] teaserAOrder = [2, 1, 3, 0, 4];

    /// <summary>
    /// By default A takes 7 seconds: 0 + 1.5 + 2.5 + 1.5 + 1.5.
    /// </summary>
    public float typeAPreDelay;
    public float typeALightOffDuration = 1.5f;
    public float typeAColorStartInterval = 0.075f;
    public float typeAColorChangeDuration = 0.2f;
    public float typeASpinDuration1 = 2.5f;
    public float typeASpinDuration2 = 1.5f;
    public float typeASpinDuration3 = 1.5f;
    public int typeAEffectType;
    public int typeACoverType = 2;
    public SoundPlayer sfxSigA;

    public float typeBPreDelay = 1;
    public float typeBLightOffDuration = 1.5f;
    public float typeBSpinDuration = 2.5f;
    public float typeBEffectStartTime = 1.3f;
    public int typeBEffectType = 2;
    public int typeBCoverType = 4;
    public SoundPlayer sfxSigB;

    public float typeCPreDelay = 1;
    public float typeCLightOffDuration = 1.5f;
    public float typeCSpinDuration = 2.5f;
    public float typeCCoverDuration = 2;
    public int typeCEffectType = 2;
    public int typeCCoverType = 5;
    public SoundPlayer sfxSigC;

    /// <summary>
    /// By default D is the longest, with 10.2 seconds: 1 + 1.5 + 0.2 and three times 2.5.
    /// </summary>
    public float typeFPreDelay = 1;
    public float typeFLightOffDuration = 1.5f;
    public float typeFFullCoverStartDelay = 0.2f;
    public float typeFSpinDuration1 = 2.5f;
    public float typeFSpinDuration2 = 2.5f;
    public float typeFSpinDuration3 = 2.5f;
    public int typeFCoverType = 6;
    public SoundPlayer sfxSigD;

    public float typeEPreDelay = 1;
    public float typeELightOffDuration = 1.5f;
    public float typeESpinDuration = 2.5f;
    public float typeECoverDuration = 0.3f;
    public int typeECoverType = 6;
    public int typeEEffectType = -1;
    public int typeEBlinkCount = 6;
    public float typeEBlinkInterval = 0.5f;
    public float typeEBlinkOnDuration = 1;
    public float typeEAccDuration = 1;
    public SoundPlayer sfxSigE;

    /// <summary>How all of them begin: a signal, darkness, and then the frame's lights race.</summary>
    IEnumerator TurnLightsOff(SoundPlayer signal, float delay, SymbolSubstituteMode symbols, float darkness)
    {
        (currentSigSFX = signal).Play();
        yield return WaitForSecondsUntilForceStop(delay);
        SetLight(regularFrameLight, REGULAR_LIGHT_OFF);
        ConvertSpinSymbolToDark(symbols);
        DoEachReel(reel => reel.AnimLightOff());
        yield return WaitForSecondsUntilForceStop(darkness);
        SetLight(regularFrameLight, REGULAR_LIGHT_TENSION);
        // Takes the place of the mode set above, since setting a mode clears the one before. For A
        // and E, which begin with ColorBlur, the look stays the same.
        ConvertSpinSymbolToDark(SymbolSubstituteMode.ColorBlur);
    }

    IEnumerator PreSequenceTypeA()
    {
        yield return TurnLightsOff(sfxSigA, typeAPreDelay, SymbolSubstituteMode.ColorBlur, typeALightOffDuration);
        // Reel 2 starts at once, and 1, 3, 0 and 4 follow 0.075 seconds apart, the last at 0.3.
        // teaserAOrder has five entries, so Column may not exceed that.
        for (int i = 0; i < reelGroup.Column; i++)
            reels[teaserAOrder[i]].PreEffectA(typeAColorStartInterval * i, typeAColorChangeDuration, typeAEffectType);
        yield return WaitForSecondsUntilForceStop(typeASpinDuration1);
        SetCover(typeACoverType);
        TweenTimeRate(1, 2, typeASpinDuration2, Ease.InCubic);
        yield return WaitForSecondsUntilForceStop(typeASpinDuration2);
        DoEachReel(reel => reel.AnimAccScatter());
        // Starts at 2, where the last tween ended, because TweenTimeRate doesn't read the current
        // rate.
        TweenTimeRate(2, 2.5f, typeASpinDuration3, Ease.InOutCubic);
        yield return WaitForSecondsUntilForceStop(typeASpinDuration3);
    }

    IEnumerator PreSequenceTypeB()
    {
        yield return TurnLightsOff(sfxSigB, typeBPreDelay, SymbolSubstituteMode.Dark, typeBLightOffDuration);
        SetCover(typeBCoverType);
        DoEachReel(reel => reel.PreEffectB(typeBEffectType, typeBEffectStartTime));
        // The tween lasts as long as the wait, so B ends just as it reaches its top rate of 1.5.
        TweenTimeRate(1, 1.5f, typeBSpinDuration, Ease.InCubic);
        yield return WaitForSecondsUntilForceStop(typeBSpinDuration);
    }

    IEnumerator PreSequenceTypeC()
    {
        yield return TurnLightsOff(sfxSigC, typeCPreDelay, SymbolSubstituteMode.Dark, typeCLightOffDuration);
        SetCover(typeCCoverType);
        // The cover stays for as long as the speeding up; the reels then run on at 1.75 for
        // typeCSpinDuration.
        TweenTimeRate(1, 1.75f, typeCCoverDuration, Ease.InExpo);
        yield return WaitForSecondsUntilForceStop(typeCCoverDuration);
        SetCover(COVER_IDLE);
        DoEachReel(reel => reel.PreEffectC(typeCEffectType));
        yield return WaitForSecondsUntilForceStop(typeCSpinDuration);
    }

    IEnumerator PreSequenceTypeD()
    {
        yield return TurnLightsOff(sfxSigD, typeFPreDelay, SymbolSubstituteMode.Dark, typeFLightOffDuration);
        SetCover(typeFCoverType);
        // Runs on across the next two waits, and by default is done 0.2 seconds before the colours
        // swap.
        TweenTimeRate(1, 1.5f, typeFSpinDuration1, Ease.InOutCubic);
        yield return WaitForSecondsUntilForceStop(typeFFullCoverStartDelay);
        // Reels 1 and 3 get BlinkB while 0, 2 and 4 get PreF; after typeFSpinDuration1 they change
        // places.
        DoEachReel(reel => reel.SetColor(int.IsOddInteger(reel.reelIndex) ? ReelColor.BlinkB : ReelColor.PreF));
        yield return WaitForSecondsUntilForceStop(typeFSpinDuration1);
        DoEachReel(reel => reel.SetColor(int.IsOddInteger(reel.reelIndex) ? ReelColor.PreF : ReelColor.BlinkB));
        yield return WaitForSecondsUntilForceStop(typeFSpinDuration2);
        DoEachReel(reel => reel.AnimBlueLightLoop());
        yield return WaitForSecondsUntilForceStop(typeFSpinDuration3);
    }

    IEnumerator PreSequenceTypeE()
    {
        yield return TurnLightsOff(sfxSigE, typeEPreDelay, SymbolSubstituteMode.ColorBlur, typeELightOffDuration);
        // The reels are handed the blink values, but this routine waits for typeESpinDuration
        // alone, so longer blinking doesn't lengthen the teaser.
        DoEachReel(reel => reel.PreEffectE(typeEEffectType, typeEBlinkCount, typeEBlinkInterval, typeEBlinkOnDuration, typeEAccDuration));
        yield return WaitForSecondsUntilForceStop(typeESpinDuration);
        SetCover(typeECoverType);
        yield return WaitForSecondsUntilForceStop(typeECoverDuration);
    }
}
