/*
 * Drives the reels, lights and sounds of a spin by adding to the template's states. Each override
 * does its own part and then runs the base state, while StopSpin lets the base take the result
 * before the extras are read. OnSlotMachineAwake ties the handlers for lines and reels to their
 * events and must run before EnterState, which needs the vignette's alpha. Lights and the win
 * animation stay as set until a later state or reel event changes them.
 */
namespace SlotGame.Machine.S1050;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Three reels under a great wheel. Lights and a sign above the reels tell what each spin has won.</summary>
public sealed partial class SlotMachine1050 : SlotMachine
{
    const string SYMBOL_ID_WILD = "6";
    const string REEL_LIGHT_EFFECT_ANIM_IDLE = "Idle", REEL_LIGHT_EFFECT_ANIM_HIT = "Hit", MACHINE_BG_ANIM_WIN = "Win";
    const string REEL_LIGHT_BORDER_EFFECT_ANIM_IDLE = "Idle", REEL_LIGHT_BORDER_EFFECT_ANIM_HIT = "Hit", REEL_LIGHT_BORDER_EFFECT_ANIM_HITBIG = "HitBig";
    const string REEL_LIGHT_BORDER_EFFECT_ANIM_APPEAR_SCATTER_MATCH = "AppearScatterMatch", REEL_LIGHT_BORDER_EFFECT_ANIM_WHEEL_BONUS = "WheelBonus";

    /// <summary>Jackpots up to this grade lie on the wheel, and have popups of their own.</summary>
    const int LastWheelGrade = 2;

    public ReelEffect reelEffect;
    public ReelEffectSymbolLoop reelEffectSymbolLoop;
    [Plays(MACHINE_BG_ANIM_WIN)] public Animator machineBgAnim;
    /// <summary>
    /// One for each reel, as it is indexed by the reel's number.
    /// </summary>
    [Plays(REEL_LIGHT_EFFECT_ANIM_IDLE, REEL_LIGHT_EFFECT_ANIM_HIT)] public Animator[] reelLightEffectList = [];

    [Plays(REEL_LIGHT_BORDER_EFFECT_ANIM_IDLE, REEL_LIGHT_BORDER_EFFECT_ANIM_HIT, REEL_LIGHT_BORDER_EFFECT_ANIM_HITBIG)]
    public Animator reelLightBorderEffect;
    public SoundPlayer baseBGM;
    public SoundPlayer[] introSfxList = [];

    /// <summary>Played in turn as spins start.</summary>
    public SoundPlayer[] spinSFXList = [];
    public SoundPlayer wildAppearSFX;
    public SoundPlayer jackpotUnlockSFX;
    public SoundPlayer jackpotLockSFX;
    public SoundPlayer jackpotAppearSFX;

    /// <summary>For the template's own events.</summary>
    public SoundPlayer jackpotSymbolSFX;

    /// <summary>
    /// The sound for the next spin. It is kept between spins, and may stand one past the end until
    /// PlaySpinSFX wraps it.
    /// </summary>
    int currentSpinSfxIndex;

    public override void StopSpin(SpinData spinData)
    {
        base.StopSpin(spinData);
        // The extras are read from Info rather than from the argument. In any other state the
        // wheel stop and pay types stay as they were.
        if (CurrentState == SlotMachineState.SPIN_UPDATE)
            ParsingExtras();
    }

    public override void ForceStop()
    {
        base.ForceStop();
        StopSpinSFX();
    }

    public override void SkipResult()
    {
        base.SkipResult();
        // Asked after the base call, so that a change it makes to skipResult counts.
        if (skipResult)
            StopSpinSFX();
    }

    public void OnBenefitJackpotChanged((int jackpotID, bool isOn, bool isFirstUpdate) change)
    {
        // The first update only tells how things stand, so it makes no sound.
        if (!change.isFirstUpdate)
            (change.isOn ? jackpotUnlockSFX : jackpotLockSFX).Play();
    }

    /// <summary>
    /// Grades 0 to 2 are told by the wheel's popups, so they don't count here. A Minor, grade 3,
    /// does.
    /// </summary>
    protected override bool IsJackpot(SpinResult result, int enabledJackpotGrade) => result.Wins.Any(win => win.jackpot > LastWheelGrade);

    protected override IEnumerator EnterState()
    {
        baseBGM.Play();
        wheel.IdleSpin();
        PlayRandomSound(introSfxList);
        // A fade of no length clears the vignette at once. The next move brings it back as the
        // camera comes down to the reels.
        yield return MoveCamera(0, 0, introLookUp);
        yield return MoveCamera(topVignettingDefaultAlpha, VignetteTime, introLookDown);
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Silences the last spin's sound first, or the two would overlap.
        StopSpinSFX();
        PlaySpinSFX();
        PlayReelLightBorderEffect(REEL_LIGHT_BORDER_EFFECT_ANIM_IDLE);
        RollingPayNoti();
        StopMachineWinAnimation();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        // Chosen before the base state runs the stop. With a feature win the loop lasts until the
        // reels are no longer busy, and otherwise only until they no longer spin.
        reelEffectSymbolLoop.GetItem(0).loopStopCondition = Info.SpinResult.GetFeatureWinInfoCount() > 0
            ? ReelEffectSymbolLoop.LoopStopCondition.ReelGroupNotBusy
            : ReelEffectSymbolLoop.LoopStopCondition.ReelGroupNotSpinning;
        yield return base.SpinStopState();
    }

    protected override IEnumerator HitState()
    {
        // Stays on until the next SpinStartState turns it off.
        PlayMachineWinAnimation();
        for (int reel = 0; reel < reelGroup.Column; reel++)
            PlayReelLightEffect(reel, REEL_LIGHT_EFFECT_ANIM_HIT);
        yield return base.HitState();
    }

    protected override IEnumerator HitNormalState()
    {
        PlayReelLightBorderEffect(REEL_LIGHT_BORDER_EFFECT_ANIM_HIT);
        yield return base.HitNormalState();
    }

    protected override IEnumerator HitBigwinState()
    {
        PlayReelLightBorderEffect(REEL_LIGHT_BORDER_EFFECT_ANIM_HITBIG);
        yield return base.HitBigwinState();
    }

    static void PlayRandomSound(SoundPlayer[] list) => Chance.Pick(list).Play();

    /// <summary>
    /// The sound that was picked isn't remembered, so the whole list is stopped.
    /// </summary>
    static void StopRandomSound(SoundPlayer[] list) => Array.ForEach(list, sound => sound.Stop());

    static void PlayAnew(Animator animator, string trigger)
    {
        // A trigger that is still waiting could otherwise fire after the new one and change the
        // animation again.
        animator.ResetAllTriggers();
        animator.SetTrigger(trigger);
    }

    void OnSlotMachineAwake()
    {
        // Looks for a camera only when none has been given.
        slotCamera ??= CameraFollower.FindCamera();
        topVignettingDefaultAlpha = topVignetting.Color.A;
        paylinesHelper.OnPaylineDrawEvent.Add(OnPaylineDrawEvent);
        paylinesHelper.OnPaylineDrawAllEvent.Add(OnPaylineDrawAllEvent);
        reelGroup.OnStateStart.Add(OnReelStateStartHandler);
        StopMachineWinAnimation();
    }

    void OnReelStateStartHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // This also puts out the hit lights of the last win once a reel spins again.
        if (change.state is ReelState.Idle or ReelState.Spin)
            PlayReelLightEffect(change.reelIndex, REEL_LIGHT_EFFECT_ANIM_IDLE);
        if (change.state != ReelState.Bounce)
            return;
        bool hasJackpot = false;
        for (int row = 0; row < change.reel.mainSymbolsLength; row++)
        {
            Symbol symbol = change.reel.GetMainSymbol(row);
            hasJackpot |= symbol.isJackpot;
            // Plays for each wild, so a reel that lands with two starts the sound twice.
            if (symbol.id == SYMBOL_ID_WILD)
                wildAppearSFX.Play();
        }
        // The first reel never plays this. A later one does so only with a jackpot symbol in view
        // and no symbols triggered in reelEffect.
        if (change.reelIndex > 0 && hasJackpot && reelEffect.GetTriggeredSymbols(change.reelIndex).Count == 0)
            jackpotAppearSFX.Play();
    }

    void PlayReelLightEffect(int reelIndex, string trigger) => PlayAnew(reelLightEffectList[reelIndex], trigger);

    void PlayReelLightBorderEffect(string trigger) => PlayAnew(reelLightBorderEffect, trigger);

    void PlayMachineWinAnimation() => machineBgAnim.SetBool(MACHINE_BG_ANIM_WIN, true);

    void StopMachineWinAnimation() => machineBgAnim.SetBool(MACHINE_BG_ANIM_WIN, false);

    void PlaySpinSFX()
    {
        // Wrapped before use: three sounds play as 0, 1, 2 and then 0 again. The list needs at
        // least one sound, as the remainder by 0 throws.
        currentSpinSfxIndex %= spinSFXList.Length;
        spinSFXList[currentSpinSfxIndex++].Play();
    }

    void StopSpinSFX() => StopRandomSound(spinSFXList);
}
