/*
 * Adds a single extra reel to a slot machine's run of states, which are coroutines. EnterState
 * prepares the reel, and SpinStartState clears what the last spin left on it. Once the main reels
 * are done, SpinEndState moves to ExReelSpinState if HasExtraReel says so; that stops the reel on
 * the id in the first extra and goes on to ResultStartState. HitState later marks the symbol it
 * stopped on. The reel, its strip, sounds, effect and lights must be set from outside before
 * EnterState runs.
 */
namespace SlotGame.Machine.S1007;

using System.Collections;
using System.Globalization;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>An extra reel beside the main ones, which lights up and spins once they have stopped.</summary>
public sealed class SlotMachine1007 : SlotMachine
{
    const string STATE_EXREEL_SPIN = "ExReelSpinState";
    const string EXREEL_BLANK_SYMBOL_ID = "8";
    const float LightOnTime = 0.03f, LightOffTime = 0.2f;

    public VerticalReel exReel;

    /// <summary>Symbol ids, separated by commas.</summary>
    public string exReelStrip;
    public float exReelStartDelay = 1;
    public float exReelStartDelay2 = 1;
    public float exReelStopDelay = 0.8f;
    public float exReelResultDelay = 0.5f;
    public SoundPlayer exReelSpinSound;
    public SoundPlayer exReelStopSound;
    [Plays("appear", "win", "stop")] public SkeletonAnimation exReelEffect;
    public SpriteRenderer exReelDim;
    public float exReelDimOffAlpha = 0.8f;
    public SpriteRenderer exReelLight;
    public float exReelLightOffAlpha = 0.3f;

    /// <summary>Played in turn as spins start.</summary>
    public SoundPlayer[] spinSoundList = [];

    List<string> exReelIdList = [];
    int currentSpinSoundindex;

    /// <summary>
    /// The culture is invariant so that the text equals the ids cut from exReelStrip.
    /// </summary>
    string ExReelStopID => Info.GetExtraValue(0).ToString(CultureInfo.InvariantCulture);

    public override void ForceStop()
    {
        base.ForceStop();
        StopSpinSound();
    }

    /// <summary>
    /// The base check goes first and must have dealt with a null record, since spinData is read
    /// right after it. Empty extras, or a first one below 1, pass. With the strip of Sheet1007 a 14
    /// is a fault, being neither on the strip nor the blank.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData)
        ?? (spinData!.extras is [>= 1 and var stop, ..] && !exReelStrip.Split(',').Append(EXREEL_BLANK_SYMBOL_ID).Contains($"{stop}") ? $"no symbol {stop} on the extra reel" : null);

    protected override IEnumerator EnterState()
    {
        HideExReelEffect();
        SetupExReel();
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        HideExReelEffect();
        HideExReelHit();
        EnableExReel(false, LightOffTime);
        PlaySpinSound();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (HasExtraReel())
            NextState(STATE_EXREEL_SPIN);
        else
            yield return base.SpinEndState();
    }

    protected override IEnumerator HitState()
    {
        skipResult = false;
        yield return base.HitState();
        if (HasExtraReel())
            ShowExReelHit();
    }

    IEnumerator ExReelSpinState()
    {
        // All symbols go idle first, so that the winning ones stand out in their Etc1 look.
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        reelGroupHelper.HitAllSymbols(Info.SpinResult, paylineIgnoreType, SymbolVisualType.Etc1, 0, true, true);
        yield return Wait.Seconds(exReelStartDelay);
        ShowExReelEffect();
        EnableExReel(true, LightOnTime);
        yield return Wait.Seconds(exReelStartDelay2);
        PlayExReelSpinEffect();
        exReel.StartSpin();
        // The reel spins for exReelStopDelay before it's told where to stop. The loop below then
        // waits for it to come to rest, so that the stop effect and the result don't start while
        // it still moves.
        yield return Wait.Seconds(exReelStopDelay);
        exReelIdList = [ExReelStopID];
        exReel.StopSpin(reelStripHelper.FindStopIndexOnReelStrip(exReel.reelStrip, exReelIdList));
        while (exReel.IsBusy)
            yield return null;
        PlayExReelStopEffect();
        yield return Wait.Seconds(exReelResultDelay);
        NextState("ResultStartState");
    }

    void SetupExReel()
    {
        exReelIdList = [];
        exReel.reelStrip.Setup(exReelStrip.Split(','));
        exReel.Initialize();
        exReel.OnStateStart.Add(OnExReelStateStart);
        EnableExReel(false, 0);
    }

    /// <summary>
    /// Follows the reel's own states, so the stop sound falls on the start of the slowdown however
    /// long the waits in ExReelSpinState are.
    /// </summary>
    void OnExReelStateStart(ReelState state)
    {
        if (state == ReelState.Spin)
            exReelSpinSound.Play();
        if (state != ReelState.Slowdown)
            return;
        exReelSpinSound.Stop();
        exReelStopSound.Play();
    }

    /// <summary>
    /// Running fades are killed first, or an old one could go on pulling the same alpha the other
    /// way. When off, cover and light rest at their own off values, not at 0 and 1.
    /// </summary>
    void EnableExReel(bool isOn, float duration)
    {
        Tweens.Kill(exReelDim);
        Tweens.Kill(exReelLight);
        exReelDim.TweenFade(isOn ? 0 : exReelDimOffAlpha, duration);
        exReelLight.TweenFade(isOn ? 1 : exReelLightOffAlpha, duration);
    }

    /// <summary>
    /// The count is tested first, so that empty extras aren't read. A first extra of 12 gives true;
    /// 8, the blank, and 0 give false.
    /// </summary>
    bool HasExtraReel() => Info.GetExtrasCount() > 0 && Info.GetExtraValue(0) >= 1 && ExReelStopID != EXREEL_BLANK_SYMBOL_ID;

    /// <summary>
    /// The order matters: the whole reel is disabled, then its main symbol is brought back with
    /// Hit.
    /// </summary>
    void ShowExReelHit()
    {
        exReel.SetVisualAllSymbols(SymbolVisualType.Disable, 0, false);
        exReel.GetMainSymbol(0).SetVisual(SymbolVisualType.Hit, 0);
    }

    void HideExReelHit() => exReel.SetVisualAllSymbols(SymbolVisualType.Idle, 0, false);

    /// <summary>
    /// The appear clip plays once, while win and stop loop until another clip replaces them or the
    /// effect is hidden.
    /// </summary>
    void ShowExReelEffect()
    {
        exReelEffect.SceneObject.SetActive(true);
        exReelEffect.SetAnimation(0, "appear", false);
    }

    void HideExReelEffect() => exReelEffect.SceneObject.SetActive(false);

    void PlayExReelSpinEffect() => exReelEffect.SetAnimation(0, "win", true);

    void PlayExReelStopEffect() => exReelEffect.SetAnimation(0, "stop", true);

    void PlaySpinSound() => spinSoundList.PlayInTurn(ref currentSpinSoundindex);

    void StopSpinSound() => spinSoundList.StopEach();
}
