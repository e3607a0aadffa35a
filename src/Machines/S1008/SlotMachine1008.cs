/*
 * Runs the client side of machine 1008 as a chain of state routines that wrap those of
 * SlotMachine. The first extra value of a result is the multiplier, and currentMultipleValue keeps
 * the one last taken over. When a free spin brings a different value, SpinEndState turns off into
 * MultipleState, which lets the HUD count up and then runs the base end state. Reel events reach
 * the two handlers at the bottom, which end the effects and play the scatter sounds.
 */
namespace SlotGame.Machine.S1008;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Free spins whose multiplier grows with every scatter on the middle row. What moves and shines around the reels has a part of its own.</summary>
public sealed partial class SlotMachine1008 : SlotMachine
{
    /// <summary>
    /// Equals the name of the MultipleState method, which is reached by handing this text to
    /// NextState, so rename the two together.
    /// </summary>
    const string STATE_MULTIPLE = "MultipleState";
    /// <summary>
    /// Counted from 0, so this is the middle of three rows, the same as Row in the free-spin sheet.
    /// </summary>
    const int ScatterRow = 1;
    const float ScatterTime = 0.5f;

    public MultipleHUD multipleHUD;
    public ReelEffect reelEffect;
    public string scatterSymbolID = "8";

    /// <summary>For the first, second, third scatter that a spin lands.</summary>
    public SoundPlayer[] scatterSfxList = [];

    /// <summary>Played in turn as spins start.</summary>
    public SoundPlayer[] spinSoundList = [];

    long currentMultipleValue = 1;
    int scatterAppearedCount;
    int currentSpinSoundIndex;

    protected override IEnumerator EnterState()
    {
        SetupInnerReels();
        scatterAppearedCount = currentSpinSoundIndex = 0;
        currentMultipleValue = 1;
        SetFreeReelAtMultiply(1);
        reelGroup.OnStateStart.Add(OnStateStartHandler);
        reelGroup.OnStateEnd.Add(OnStateEndHandler);
        if (Info.GetExtrasCount() > 0)
        {
            currentMultipleValue = Info.GetExtraValue(0);
            if (Info.IsFreespin)
            {
                // SetOn resets the display to 1, so the count has to follow it. This shows a
                // multiplier already reached when the machine is entered during free spins.
                multipleHUD.SetOn(true);
                multipleHUD.SetCount((int)currentMultipleValue, false);
            }
        }
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // The scatter sounds climb within one spin, so their count starts again before the next.
        scatterAppearedCount = 0;
        reelEffect.type = Info.IsFreespin ? ReelEffectType.GENERAL : ReelEffectType.NONE;
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        reelDotAnimator.SetTrigger("Spin");
        PlaySpinSound();
        if (Info.IsFreespin && currentMultipleValue > 1)
            SpinInnerReels(innerReelsMultipleSpeed, "Reel_bg_light_freespin");
        else
            SpinInnerReels(innerReelsNormalSpeed, "Reel_bg_light");
        for (int i = 0; i < reelGroup.Column; i++)
            StartChangeBottomLight(i);
        if (Info.IsFreespin)
            SetFreeReelAtMultiply(currentMultipleValue);
        StartShake();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        reelDotAnimator.SetTrigger("Idle");
        // The spin that starts the free spins is left out, as is an unchanged value; both go
        // straight to the base end state.
        if (Info.GetExtrasCount() > 0 && Info.IsFreespin && !Info.IsFreespinStart && Info.GetExtraValue(0) != currentMultipleValue)
        {
            currentMultipleValue = Info.GetExtraValue(0);
            NextState(STATE_MULTIPLE);
            // Leaves without the base end state, because MultipleState runs it after the count.
            // Running it here too would end the spin twice.
            yield break;
        }
        yield return base.SpinEndState();
    }

    /// <summary>The scatters raise the multiplier before the spin's own win is shown.</summary>
    IEnumerator MultipleState()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            if (info.reel.GetMainSymbol(ScatterRow) is { isScatter: true } scatter)
                scatter.SetVisual(SymbolVisualType.Hit, 0);
        yield return Wait.Seconds(ScatterTime);
        // The callback of the HUD clears this flag and so ends the wait below. MultipleHUD.SetOn
        // must not be called meanwhile, as it stops the count without running the callback.
        bool isCounting = true;
        multipleHUD.SetCount((int)currentMultipleValue, true, () => isCounting = false);
        while (isCounting)
            yield return null;
        yield return base.SpinEndState();
    }

    protected override IEnumerator HitState()
    {
        yield return base.HitState();
        if (Info.SpinResult.WinCoinsTotal > 0)
            reelDotAnimator.SetTrigger("Hit");
    }

    protected override IEnumerator FreespinStartState()
    {
        SetFreeReelAtMultiply(currentMultipleValue);
        multipleHUD.SetOn(true);
        yield return base.FreespinStartState();
    }

    protected override IEnumerator FreespinEndState()
    {
        // The base state plays out first, so the multiplier stays on show until the free spins are
        // over. Going back to 1 afterwards gives the next round its starting value.
        yield return base.FreespinEndState();
        multipleHUD.SetOn(false);
        currentMultipleValue = 1;
        SetFreeReelAtMultiply(1);
    }

    /// <summary>The display takes the place of the popup.</summary>
    protected override IEnumerator OpenFreespinPopup()
    {
        yield return null;
    }

    protected override IEnumerator OpenResultLosePopup()
    {
        yield return null;
    }

    void PlaySpinSound() => spinSoundList.PlayInTurn(ref currentSpinSoundIndex);

    void OnStateStartHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // Passes only when the last reel begins to slow down, which is index 2 of 3 columns.
        if (change.state != ReelState.Slowdown || change.reelIndex + 1 != reelGroup.Column)
            return;
        StopShake();
        StopInnerReels();
    }

    void OnStateEndHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        StopChangeBottomLight(change.reelIndex);
        if (change.reel.GetMainSymbol(ScatterRow).id != scatterSymbolID)
            return;
        // The number of scatters before this one picks the sound, so the third plays entry 2.
        // Scatters beyond the list are counted but silent.
        if (scatterAppearedCount < scatterSfxList.Length)
            scatterSfxList[scatterAppearedCount].Play();
        scatterAppearedCount++;
    }
}
