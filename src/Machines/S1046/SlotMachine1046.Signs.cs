/*
 * Plays signs that hint at a result before it is shown, and shakes parts of the machine on
 * request. ChooseSpinSignEffect picks a sign for the spin, and ShowSpinSignEffect runs it as
 * spinSignRoutine so that HideSpinSignEffects can cut it short. HitBigwin and HitScatterSymbols
 * play further signs straight through PlaySpinSignEffect. The waits within a sign watch
 * isForceStop. Shakes are found by id in shakeInfoList and act on the transforms that ListShaken
 * gives for their target.
 */
namespace SlotGame.Machine.S1046;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Teasers and shakes.</summary>
partial class SlotMachine1046
{
    public const string ShakeJackpotReel1 = "jackpot_reel_effect_1", ShakeJackpotReel2 = "jackpot_reel_effect_2", ShakeJackpotHit = "jackpot_hit", ShakeAttack = "attack_hercules";
    const float SignFadeOut = 0.3f;

    public SceneObject slotMachineRoot;
    public SignEffectInfo bigwinSignEffect = new();
    public SignEffectInfo freegameSignEffect = new();
    public SignEffectInfo jackpotSignEffect = new();
    public SignEffectInfo bigwinAfterSignEffect = new();
    public SignEffectInfo bonusFreeGameSighEffect = new();
    public ShakeInfo[] shakeInfoList = [];

    Routine? spinSignRoutine;

    public enum TargetType
    {
        Machine = 0,
        JackpotReel = 1,
    }

    public void Shake(string id) => Shake(id, true);

    public void Shake(string id, bool clearWhenStart)
    {
        // An unknown id is ignored, and of two entries with the same id the first wins.
        if (Array.Find(shakeInfoList, info => info.id == id) is not { } shake)
            return;
        // With clearWhenStart false, the new shake joins whatever tween still runs on the target.
        if (clearWhenStart)
            StopShake(shake.targetType);
        foreach (Transform target in ListShaken(shake.targetType))
            target.TweenShakePosition(shake.duration, shake.strength, shake.vibrato, shake.randomness).SetDelay(shake.delay);
    }

    /// <summary>If the last spin was a big win too, an omen may come first.</summary>
    public override bool HasBigWinAfterBoard => base.HasBigWinAfterBoard && !Info.SpinResult.IsBigWin();

    public override IEnumerator HitBigwin(WinGrade winGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        if (Info.SpinResult.IsBigWin() && bigwinAfterSignEffect.IsDrawn())
            yield return PlaySpinSignEffect(bigwinAfterSignEffect);
        yield return base.HitBigwin(winGrade, winCoins, totalWinCoins, dispatchWinCoins, hitSymbols);
    }

    protected override void HitScatterSymbols()
    {
        base.HitScatterSymbols();
        // Read from the extras directly, as currentChapter and currentStep change when
        // UpdateQuestInfo runs and may still hold the earlier position.
        bool isBonusStep = GetRemovedSymbols((int)Info.GetExtraValue(EXTRA_QUEST_CHAPTER_INDEX), (int)Info.GetExtraValue(EXTRA_QUEST_STEP_INDEX)) is not null;
        // Started without waiting, so the sign runs beside the scatter hits.
        if (isBonusStep && !Info.IsExtraSpin && bonusFreeGameSighEffect.IsDrawn())
            StartRoutine(PlaySpinSignEffect(bonusFreeGameSighEffect));
    }

    Transform[] ListShaken(TargetType type) => type switch
    {
        TargetType.Machine => [slotMachineRoot.Transform],
        TargetType.JackpotReel => [jackpotReelGroup.Transform, jackpotReelBG],
        _ => [],
    };

    void StopShake(TargetType type)
    {
        foreach (Transform target in ListShaken(type))
            Tweens.Kill(target, true);
    }

    SignEffectInfo? ChooseSpinSignEffect()
    {
        // A start of free spins goes before a big win, and a big win before a jackpot. The draw is
        // made for the chosen sign alone: if it fails, no lower one is tried.
        SignEffectInfo? sign = Info.IsFreespinStart ? freegameSignEffect : Info.SpinResult.IsBigWin() ? bigwinSignEffect : isJackpotWin ? jackpotSignEffect : null;
        return sign?.IsDrawn() == true ? sign : null;
    }

    IEnumerator ShowSpinSignEffect(SignEffectInfo info)
    {
        if (spinSignRoutine is not null)
            HideSpinSignEffects();
        // Stored and awaited in one go, so that the routine can be stopped from outside during the
        // wait.
        yield return spinSignRoutine = StartRoutine(PlaySpinSignEffect(info));
        if (isForceStop)
            HideSpinSignEffects();
        spinSignRoutine = null;
    }

    void HideSpinSignEffects()
    {
        spinSignRoutine?.Stop();
        spinSignRoutine = null;
        bigwinSignEffect.effect.SetActive(false);
        freegameSignEffect.effect.SetActive(false);
    }

    IEnumerator PlaySpinSignEffect(SignEffectInfo info)
    {
        // Switched off first, so that the effect starts anew even if an earlier play left it
        // active.
        info.effect.SetActive(false);
        yield return WaitUnlessStopped(info.delay);
        info.effect.SetActive(true);
        info.sound.fadeOut = 0;
        info.sound.Play();
        yield return WaitUnlessStopped(info.duration);
        info.sound.fadeOut = SignFadeOut;
        info.sound.Stop();
    }

    IEnumerator WaitUnlessStopped(float seconds)
    {
        // A forced stop ends the wait within a frame, and one already flagged means no wait at
        // all. That is why SpinStopState clears the flag before it shows a sign.
        for (float time = 0; time < seconds && !isForceStop; time += Clock.Delta)
            yield return null;
    }

    [AuthoredRecord]
    public sealed class ShakeInfo
    {
        public string id = "";
        public TargetType targetType;
        public float delay;
        public float duration = 0.3f;
        public float strength = 0.2f;
        public int vibrato = 10;
        public float randomness = 90;
    }

    [AuthoredRecord]
    public sealed class SignEffectInfo
    {
        public float probability = 0.5f;
        public float delay;
        public float duration = 1.5f;
        public SceneObject effect;
        public SoundPlayer sound;

        /// <summary>
        /// Each call draws anew, so ask once per sign and keep the answer. With 0.5, a value of 0.3
        /// passes and 0.7 doesn't.
        /// </summary>
        public bool IsDrawn() => Chance.Value <= probability;
    }
}
