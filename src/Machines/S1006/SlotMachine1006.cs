/*
 * Plays the machine's states on screen and adds the respin to the general slot machine. IdleState
 * reads from Info whether a respin is due and limits the next spin to the outer reels;
 * SpinStartState then locks the seven's look and lights its reel, and SpinEndState undoes both.
 * Around this the class switches the reel frames, bulbs, wings, light band and jackpot stars,
 * mostly before or after the base state's own routine.
 */
namespace SlotGame.Machine.S1006;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A seven in the middle holds its reel while the outer two spin again.</summary>
public sealed class SlotMachine1006 : SlotMachine
{
    public enum ReelVisual { Normal, Highlight, Scatter }

    /// <summary>
    /// Both count from 0, so this is the centre of three by three.
    /// </summary>
    const int HeldReel = 1, HeldRow = 1;
    const float BlankHitTime = 2;

    /// <summary>
    /// Has to match the id of the sheet's Seven, or the sound for a landing seven stays silent.
    /// </summary>
    public string respinSymbolID = "7";
    public ReelEffect reelEffect;
    public SceneObject normalReel;
    public SceneObject highlightReel;
    public SceneObject scatterReel;
    public SceneObject respinReel;
    public SceneObject blankHit;
    [Plays("Spin", "Idle", "Hit")] public Animator reelDotAnimator;
    [Plays("idle", "win")] public SkeletonGraphic jackpotFrame;
    [Plays("idle")] public SkeletonAnimation frameAnimationLeft;
    [Plays("idle")] public SkeletonAnimation frameAnimationRight;
    public float frameAnimationDelay = 4.6f;
    public SoundPlayer respinAppearedSFX;
    public SoundPlayer respinStartSFX;
    public Renderer lineLED;
    /// <summary>
    /// Looks1006 replaces both speeds with its own.
    /// </summary>
    public float lineLedRegularSpeed = 5;
    public float lineLedFreeSpeed = 20;

    /// <summary>
    /// Looked up at each use, so it is whatever symbol stands in the centre at that moment, a seven
    /// or not.
    /// </summary>
    Symbol HeldSymbol => reelGroup.GetReel(HeldReel)!.GetMainSymbol(HeldRow);

    protected override void Awake()
    {
        base.Awake();
        blankHit.SetActive(false);
        SetReelVisual(ReelVisual.Normal);
        reelEffect.onReelEffecAppear.Add(OnReelEffecAppearHandler);
        reelGroup.OnStateEnd.Add(OnReelStateEndHandler);
        StopRespinReelEffect();
    }

    protected override void OnReelModeChanged(ReelMode reelMode)
    {
        base.OnReelModeChanged(reelMode);
        // Other modes leave the band at the speed it has.
        if (reelMode is ReelMode.Free or ReelMode.Regular)
            lineLED.Material.SetFloat("_Speed", reelMode == ReelMode.Free ? lineLedFreeSpeed : lineLedRegularSpeed);
    }

    protected override IEnumerator EnterState()
    {
        PlayIdleJackpotFrameAnimation();
        StartRoutine(nameof(PlayFrameAnimation));
        StopRespinReelEffect();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // Free spins use the intervals that Looks1006 gives to each reel.
        reelGroup.intervalType = Info.IsFreespin ? ReelGroup.IntervalType.Extra1 : ReelGroup.IntervalType.Default;
        PlayIdleJackpotFrameAnimation();
        // Called for ordinary spins too, since that is what gives all reels back after a respin.
        SetRespinMode(Info.IsRespin);
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        reelDotAnimator.SetTrigger("Spin");
        if (Info.IsRespin)
        {
            respinStartSFX.Play();
            PlayRespinReelEffect();
            // The start of a spin puts every symbol to rest.
            HeldSymbol.LockVisual();
        }
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        // Runs after each spin, including those that locked nothing. It comes before the base
        // state, so the symbols are free again when that begins.
        HeldSymbol.UnlockVisual();
        SetReelVisual(ReelVisual.Normal);
        reelDotAnimator.SetTrigger("Idle");
        StopRespinReelEffect();
        yield return base.SpinEndState();
    }

    protected override IEnumerator HitState()
    {
        // The bulbs flash only once the base state has finished its own part, and only for a win.
        yield return base.HitState();
        if (Info.SpinResult.WinCoinsTotal > 0)
            reelDotAnimator.SetTrigger("Hit");
    }

    /// <summary>The sum isn't celebrated: each of the two spins has had its own win celebrated.</summary>
    protected override IEnumerator RespinEndState()
    {
        // Goes on after one frame without calling the base state.
        yield return null;
        NextState(FindStateAfterRespin());
    }

    public override IEnumerator HitJackpot(int jackpotGrade, long winCoins, long totalWinCoins, bool hitSymbols)
    {
        // The stars keep looping this until EnterState or IdleState sets them back.
        PlayWinJackpotFrameAnimation();
        yield return base.HitJackpot(jackpotGrade, winCoins, totalWinCoins, hitSymbols);
    }

    protected override IEnumerator HitSymbosAllBeforeRepeatWinningLines(SpinResult spinResult, float delay, int hitVisualIndex) => spinResult.IsJackpot()
        ? HitJackpotSymbolsBeforeRepeatWinningLines(spinResult, delay, hitVisualIndex)
        : base.HitSymbosAllBeforeRepeatWinningLines(spinResult, delay, hitVisualIndex);

    protected override IEnumerator ScatterState()
    {
        // Runs beside the base state, which doesn't wait for it.
        StartRoutine(nameof(PlayBlankHitAnimation));
        yield return base.ScatterState();
    }

    void SetReelVisual(ReelVisual reelVisual)
    {
        normalReel.SetActive(reelVisual == ReelVisual.Normal);
        highlightReel.SetActive(reelVisual == ReelVisual.Highlight);
        scatterReel.SetActive(reelVisual == ReelVisual.Scatter);
    }

    void SetRespinMode(bool isOn)
    {
        reelEffect.type = isOn ? ReelEffectType.GENERAL : ReelEffectType.NONE;
        if (!isOn)
        {
            ResetSpinReelIndex();
            return;
        }
        // The outer reels, counted from 0. HeldReel is the one left out; change them together.
        SetSpinReelIndex([0, 2]);
        // Shows the seven as hit while the machine is idle. SpinStartState locks this look so that
        // it lasts through the respin.
        HeldSymbol.SetVisual(SymbolVisualType.Hit, 0);
    }

    void PlayRespinReelEffect() => respinReel.SetActive(true);

    void StopRespinReelEffect() => respinReel.SetActive(false);

    void PlayIdleJackpotFrameAnimation() => jackpotFrame.SetAnimation(0, "idle", true);

    void PlayWinJackpotFrameAnimation() => jackpotFrame.SetAnimation(0, "win", true);

    IEnumerator PlayFrameAnimation()
    {
        while (true)
        {
            frameAnimationLeft.SetAnimation(0, "idle", false);
            frameAnimationRight.SetAnimation(0, "idle", false);
            yield return Wait.Seconds(frameAnimationDelay);
        }
    }

    /// <summary>
    /// Waits out the delay of the scatter hit, then shows the race and the scatter frame for
    /// BlankHitTime and puts the normal frame back.
    /// </summary>
    IEnumerator PlayBlankHitAnimation()
    {
        yield return WaitForSeconds(scatterHitDelayTime, true);
        SetReelVisual(ReelVisual.Scatter);
        // Showing it anew restarts its animation.
        blankHit.SetActive(false);
        blankHit.SetActive(true);
        yield return WaitForSeconds(BlankHitTime, true);
        blankHit.SetActive(false);
        SetReelVisual(ReelVisual.Normal);
    }

    /// <summary>
    /// The highlight stays until SpinEndState or the scatter scene changes the frame.
    /// </summary>
    void OnReelEffecAppearHandler((int presetIndex, int reelIndex, BaseReel reel) effect) => SetReelVisual(ReelVisual.Highlight);

    void OnReelStateEndHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // Checked as the middle reel slows down, so the sound comes with the landing and not after
        // the whole spin.
        if (change is { reelIndex: HeldReel, state: ReelState.Slowdown } && change.reel.GetMainSymbol(HeldRow, false).id == respinSymbolID)
            respinAppearedSFX.Play();
    }
}
