/*
 * Shows what a spin has won. HitState plays the jackpot bells and the mini slot effects,
 * HitSymbols shows all the wins together, and RepeatWinningLines then cycles through them. A
 * showing sets the symbols back to idle first, then hits the winning ones and draws the paylines.
 * HitAllWins serves both HitSymbols and the all-lines step of the cycle, and changes the look of
 * the wild bucks symbol while it does so.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Wins. A wild buck that wins as a buck shows another look than one that wins as a wild.</summary>
partial class SlotMachine1051
{
    public SoundPlayer sfxBucksWin, sfxRapidJackpotBell, sfxMiniSlotJackpotBell;

    /// <summary>
    /// A caller undoes this with RemoveSubstituteVisualOfMainSymbols and the same target and id, as
    /// HitAllWins does.
    /// </summary>
    public void AddSubstituteVisualOfMainSymbols(SymbolVisualType target, SymbolVisualType replacement, string symbolId) =>
        ActionLoopMainSymbolsById(symbol => symbol.AddSubstituteVisual(target, 0, replacement, 0), symbolId);

    public void RemoveSubstituteVisualOfMainSymbols(SymbolVisualType target, string symbolId) =>
        ActionLoopMainSymbolsById(symbol => symbol.RemoveSubstituteVisual(target, 0), symbolId);

    public override IEnumerator HitSymbols(float delayTime)
    {
        if (!IsValidPaylineExceptIgnoreType(paylineIgnoreType))
            yield break;
        if (IsBucksWin() && currentSlotType != SlotType.MiniSlot)
            sfxBucksWin.Play();
        SpinResult result = Info.SpinResult;
        HitAllWins(result);
        yield return WaitForSeconds(delayTime);
        // With no lines to repeat, the routine ends here and leaves the wins on show, since the
        // reset comes after this check.
        if (!ValidRepeatWinningLines())
            yield break;
        ResetHitSymbols();
        StartRepeatWinningLines(result, repeatWinningLines, paylineIgnoreType);
    }

    protected override IEnumerator RepeatWinningLines(
        int enabledMachineIndex, SpinResult spinResult, WinningLinesRepeatType repeatWinningLines, PaylineIgnoreType paylineIgnoreType)
    {
        bool isShown;
        do
        {
            // Stays false when neither branch shows anything, which ends the loop. Without that it
            // would turn forever and never reach a yield.
            isShown = false;
            // ToArray takes a snapshot, because other code runs during the yields and a change to
            // the list of wins would break a live enumeration.
            if (repeatWinningLines.HasFlag(WinningLinesRepeatType.SingleLine))
                foreach (SpinResult.WinInfo win in spinResult.Wins.Where(win => ExistFeatureInPaylineIgnoreType(win.feature, paylineIgnoreType)).ToArray())
                {
                    // A jackpot of 0 or more counts as a bucks win even without the bucks feature;
                    // a negative one doesn't.
                    bool isOfBucks = win.feature == Sheet1051.BucksPay || win.jackpot >= 0;
                    ResetHitSymbols();
                    reelGroupHelper.HitSymbols(win, paylineIgnoreType, isOfBucks ? SymbolVisualType.Etc1 : SymbolVisualType.Hit, 0, !ignoreStickySymbolsLineWin, true);
                    paylinesHelper.Draw(win, paylineIgnoreType, true);
                    isShown = true;
                    yield return WaitForSeconds(hitAnimationTime, true);
                }
            if (repeatWinningLines.HasFlag(WinningLinesRepeatType.AllLines) && IsValidPaylineExceptIgnoreType(paylineIgnoreType))
            {
                HitAllWins(spinResult);
                isShown = true;
                yield return WaitForSeconds(hitAnimationTime, true);
            }
        }
        while (isShown);
    }

    protected override IEnumerator HitState()
    {
        yield return base.HitState();
        bool isJackpot = Info.SpinResult.IsJackpot();
        if (currentSlotType != SlotType.MiniSlot)
        {
            if (isJackpot)
                sfxRapidJackpotBell.Play();
            reelGroupAnimator.SetTrigger("Hit");
            yield break;
        }
        miniSlotFeature.ShowDimPanel();
        if (isJackpot)
            sfxMiniSlotJackpotBell.Play();
        isMiniSlotHit = true;
        miniSlotFeature.HitEffect();
        miniSlotFeature.PayTableHitEffect();
        // Added, not assigned: hits of 200 and 300 on two spins raise the sum by 500.
        miniSlotFeatureWinCoin += Info.SpinResult.WinCoinsHit;
    }

    void HitAllWins(SpinResult result)
    {
        // Has to be in place before HitAllSymbols asks for Hit. It is taken off again at the end,
        // whether or not it was added, so that a later single line win of a wild shows the plain
        // Hit.
        if (result.GetFeatureWinInfo(Sheet1051.BucksPay) is not null || result.IsJackpot())
            AddSubstituteVisualOfMainSymbols(SymbolVisualType.Hit, SymbolVisualType.Etc1, WILDBUCKS_SYMBOL_ID);
        ResetHitSymbols();
        reelGroupHelper.HitAllSymbols(result, paylineIgnoreType, SymbolVisualType.Hit, 0, !ignoreStickySymbolsLineWin, true);
        paylinesHelper.DrawAll(result, paylineIgnoreType);
        RemoveSubstituteVisualOfMainSymbols(SymbolVisualType.Hit, WILDBUCKS_SYMBOL_ID);
    }

    void ResetHitSymbols() => reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, keepVisualTypesWhenHit, 0, !ignoreStickySymbolsLineWin);
}
