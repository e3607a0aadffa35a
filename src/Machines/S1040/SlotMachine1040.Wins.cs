/*
 * Plays the machine's side of a win: the hit states give cover, drums and frame light their win
 * look before the base state runs, and the repeat loop walks through the paylines for as long as
 * one is valid. Sevens are converted only around the single-line pass. StopRepeatWinningLines ends
 * the repetition and, if asked, returns symbols to idle.
 */
namespace SlotGame.Machine.S1040;

using System.Collections;

/// <summary>Wins light the reels, and sevens burn while their line has its turn.</summary>
partial class SlotMachine1040
{
    public override void StopRepeatWinningLines(bool resetAllSymbolsVisual)
    {
        // The base gets false whatever the caller asked, as the reset is done below.
        base.StopRepeatWinningLines(false);
        if (!resetAllSymbolsVisual)
            return;
        // At spin start only the main symbols go idle; in other states the helper resets the whole
        // group.
        if (CurrentState == SlotMachineState.SPIN_START)
            DoEachReel(reel => reel.SetVisualAllMainSymbols(SymbolVisualType.Idle, 0));
        else
            reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
    }

    protected override bool ValidRepeatWinningLines() => !Info.IsFreespinStart && base.ValidRepeatWinningLines();

    protected override IEnumerator HitNormalState()
    {
        HitReels();
        yield return base.HitNormalState();
    }

    protected override IEnumerator HitBigwinState()
    {
        HitReels();
        yield return base.HitBigwinState();
    }

    protected override IEnumerator RepeatWinningLines(
        int enabledMachineIndex, SpinResult spinResult, WinningLinesRepeatType repeatWinningLines, PaylineIgnoreType paylineIgnoreType)
    {
        bool showsSingle = repeatWinningLines.HasFlag(WinningLinesRepeatType.SingleLine), showsAll = repeatWinningLines.HasFlag(WinningLinesRepeatType.AllLines);
        while ((showsSingle || showsAll) && IsValidPaylineExceptIgnoreType(paylineIgnoreType))
        {
            if (showsSingle)
            {
                ConvertSevenHit();
                foreach (SpinResult.WinInfo win in spinResult.Wins.Where(win => ExistFeatureInPaylineIgnoreType(win.feature, paylineIgnoreType)))
                    yield return HitSymbolInRepeatWinningLinesForSingle(enabledMachineIndex, win, paylineIgnoreType, false, hitAnimationTime, 0);
                // A routine stopped in mid-pass never gets here, so SpinStartState clears the
                // sevens too.
                ClearSeventHit();
            }
            if (showsAll)
                yield return HitSymbolInRepeatWinningLinesForAll(enabledMachineIndex, spinResult, paylineIgnoreType, hitAnimationTime, 0);
        }
    }

    void HitReels()
    {
        if (!IsFreeSpinning)
            SetCover(COVER_OFF);
        DoEachReel(reel => reel.AnimHitSymbol());
        // A spin with IsFreespinStart still uses the regular frame, even if IsFreespin is set.
        SetLight(Info.IsFreespin && !Info.IsFreespinStart ? freeFreameLight : regularFrameLight, REGULAR_LIGHT_OFF);
    }
}
