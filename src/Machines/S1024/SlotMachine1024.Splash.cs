/*
 * Plays the wild feature as one machine state. WildSplashState reads the winning cells from the
 * extras and starts ShowWildByReel for each reel before the piper's, one shortly after another;
 * that in turn starts ShowWildRandomTiming for each cell that isn't wild yet. Wilds first appear
 * as sticky symbols, and the ones that stay are then written into the reel itself. Once the reels
 * have settled, the lines and the win are shown together.
 */
namespace SlotGame.Machine.S1024;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Wilds peek into every cell of the first four reels, and some of them stay.</summary>
partial class SlotMachine1024
{
    const float LatestPeek = 1;

    public string wildSymbolID = "10";
    public float wildAppearTime = 0.55f, wildShowingDelayTime = 0.6f;
    /// <summary>Long enough for the last reel's wilds to have settled.</summary>
    public float wildEndDelayTime = 1.8f;
    public SceneObject wildDimdPanel;
    public Text splashWinText;
    public SoundPlayer wildPeekSound, wildAppearSound;

    IEnumerator WildSplashState()
    {
        DispatchEnableSpinButton(false);
        ShowSign(splashSign);
        splashWinText.SetNumber(0, true);
        List<SymbolPosition> cells = SlotMachineUtils.ConvertBinaryPosAsSymbolPos(reelGroup.Column, reelGroup.Row, (int)Sheet1024.SplashCells.In(Info.extras));
        for (int reel = 0; reel < SCATTER_REEL_INDEX; reel++)
        {
            StartRoutine(ShowWildByReel(cells, reel));
            yield return Wait.Seconds(wildAppearTime);
        }
        // The reels' routines aren't awaited, so this wait has to cover the last one. It takes up
        // to 1 + 0.55 + 0.6 = 2.15 seconds at the default values, and 0.55 + 1.8 = 2.35 have
        // passed since it began.
        yield return Wait.Seconds(wildEndDelayTime);
        wildDimdPanel.SetActive(false);
        Routine lines = StartRoutine(ShowWildFeatureWiningLines());

        // Outside free spins EarnCoinsBeforePiperBonus has already paid the spin's ordinary hits,
        // so the total is the feature's win alone.
        long win = Info.SpinResult.WinCoinsFeature, total = IsFree ? Info.TotalWinCoins : win;
        splashWinText.SetNumber(win, true, winCoinDuration, EasingFunction.Ease.Linear);
        yield return IsBigWin(win) ? HitBigwin(GetWinGrade(win), win, total, false) : HitNormal(GetWinGrade(win), win, total, false);
        yield return Wait.Seconds(wildShowingDelayTime);
        mouseSkeleton.FeatureEnd(CurrentReelMode);
        yield return Wait.Seconds(featureEndDelayTime);
        // After a skipped win, the lines mustn't begin to repeat in the next spin.
        yield return lines;
        NextState(FindStateAfterFeature());
    }

    IEnumerator ShowWildByReel(List<SymbolPosition> cells, int reelIndex)
    {
        BaseReel reel = reelGroup.GetReel(reelIndex)!;
        List<int> realWilds = [];
        float longest = 0;
        for (int row = 0; row < reel.mainSymbolsLength; row++)
        {
            // A cell that is wild already gets no peek and no replacement, even if it is among the
            // cells.
            if (reel.GetMainSymbol(row).id == wildSymbolID)
                continue;
            bool isReal = cells.Exists(cell => cell.reelIndex == reelIndex && cell.mainIndex == row);
            if (isReal)
                realWilds.Add(row);
            float delay = Chance.Range(0f, LatestPeek);
            // The latest peek of this reel sets how long the routine waits, so that each false
            // wild is gone before the real ones are shown.
            longest = Math.Max(longest, delay);
            StartRoutine(ShowWildRandomTiming(delay, reel, row, isReal));
        }
        yield return Wait.Seconds(longest + wildAppearTime);
        if (realWilds.Count > 0)
            wildAppearSound.Play();
        realWilds.ForEach(row => reel.GetMainSymbol(row, true).SetVisual(SymbolVisualType.Etc1, 0));
        yield return Wait.Seconds(wildShowingDelayTime);
        // The reel's own symbols turn wild before the sticky ones go, so the old symbols aren't
        // uncovered in between.
        realWilds.ForEach(row => reel.ChangeMainSymbol(row, wildSymbolID).SetVisual(SymbolVisualType.Idle, 0));
        reel.RemoveAllStickySymbols(true);
    }

    IEnumerator ShowWildRandomTiming(float delay, BaseReel reel, int row, bool isReal)
    {
        yield return Wait.Seconds(delay);
        wildPeekSound.Play();
        reel.AddStickyMainSymbol(row, wildSymbolID).SetVisual(SymbolVisualType.Etc2, 0);
        // A real wild keeps its sticky symbol, which ShowWildByReel removes after the cell itself
        // has changed.
        if (isReal)
            yield break;
        yield return Wait.Seconds(wildAppearTime);
        reel.RemoveStickyMainSymbol(row, true);
    }

    IEnumerator ShowWildFeatureWiningLines()
    {
        const PaylineIgnoreType Ignored = PaylineIgnoreType.Normal;
        // With no line to show the routine ends at once, and WildSplashState's wait for it costs
        // nothing.
        if (!IsValidPaylineExceptIgnoreType(Ignored))
            yield break;
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, keepVisualTypesWhenHit, 0, true);
        reelGroupHelper.HitAllSymbols(Info.SpinResult, Ignored, SymbolVisualType.Hit, 0, true, true);
        MainMachine.PaylinesHelper.DrawAll(Info.SpinResult, Ignored);
        yield return Wait.Seconds(hitAnimationTime);
        StartRepeatWinningLines(Info.SpinResult, repeatWinningLines, Ignored);
    }
}
