/*
 * Plays the bonus on the client as one routine, BonusState, which shows a result that is already
 * settled in the spin's extras. ListPigs turns the extras into reel cells with values. The reels
 * are then redressed one after another, BreakPig opens each pig while the HUD counts up, and the
 * win or the jackpot is paid before the next state is chosen. The routine relies on
 * targetBonusReelIndex, which is gathered while the reels land, and on the camera-like moves of
 * the frames.
 */
namespace SlotGame.Machine.S1030;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The bonus: the pink pigs are collected first, then the golden ones.</summary>
partial class SlotMachine1030
{
    /// <summary>
    /// Both have to agree with Sheet1030.Values: the first parts pink pigs from golden ones, and
    /// the second picks the loudest case in PlayBonusCollectSFX, the pig of 500.
    /// </summary>
    const long SmallestBigValue = 100, LargestValue = 500;

    /// <summary>
    /// Waited once for each reel, so five reels take one second at this setting.
    /// </summary>
    public float bonusTransformInterval = 0.2f;
    public float bonusIntroDelay = 1.5f;
    public float bonusHudShowDuration = 1;
    public float bonusInterval = 0.1f;
    public float bonusStartDelay = 1;
    public float bonusEndDelay = 0.5f;
    public float bonusCoinInterval = 0.05f;
    public float bonusCoinDuration = 0.3f;

    /// <summary>How long a pig takes to break, from the least value to the greatest.</summary>
    public List<float> bonusTimes = [];
    public float bonusPopAnimationTime = 1;
    public CoinFlights coins;
    public SoundPlayer sfxChangeBonusSymbols;
    public SoundPlayer? sfxCollectBonus1;
    public SoundPlayer? sfxCollectBonus2;
    public SoundPlayer? sfxCollectBonus3;
    public SoundPlayer sfxBonusWin;

    static bool IsBigBonus(long value) => value >= SmallestBigValue;

    /// <summary>
    /// FindIndex gives -1 for a value that is not in the sheet, and Max turns that into the first
    /// look. A value of 100 gives 3.
    /// </summary>
    static int ConvertBonusValueToHitIndex(long value) => Math.Max(0, Array.FindIndex(Sheet1030.Values, known => known == value));

    /// <summary>
    /// The winning looks follow the six breaking ones under the same visual type: 10 gives 6, 100
    /// gives 9 and 500 gives 11. An unknown value gives 0.
    /// </summary>
    static int ConvertBonusValueToWinIndex(long value) => Sheet1030.Values.Any(known => known == value) ? Sheet1030.Values.Length + ConvertBonusValueToHitIndex(value) : 0;

    IEnumerator BonusState()
    {
        yield return Wait.Seconds(bonusStartDelay);
        StopRepeatWinningLines(false);
        paylinesHelper.Clear();
        bonusEffect.SetActive(true);
        sfxChangeBonusSymbols.Play();
        (ReelCell Cell, long Value)[] pigs = ListPigs();
        for (int reel = 0; reel < reelGroup.Column; reel++)
        {
            // Golden pigs must change before WakePinkPigs runs, because it knows them only by the
            // visual they wear by then.
            TransformToGoldenPigs(pigs, reel);
            // Pigs are spared up to the last reel on which one landed; beyond it every symbol gets
            // the same look.
            SetVisualSymbolsExceptBonusSymbols(SymbolVisualType.Etc2, reel, reel <= targetBonusReelIndex);
            if (reel <= targetBonusReelIndex)
                WakePinkPigs(reel);
            yield return Wait.Seconds(bonusTransformInterval);
        }
        yield return Wait.Seconds(bonusIntroDelay);
        yield return WaitForClose(OpenOwnPopup<BasePopup1030>(POPUP_BONUS, popup => popup.Open(), dimming: 0));
        bonusHUD.Show();
        yield return Wait.Seconds(bonusHudShowDuration);

        long total = 0;
        // False sorts before true and OrderBy is stable, so each group keeps its order from
        // ListPigs: 100, 10, 500, 20 are broken as 10, 20, 100, 500, and the total runs 10, 30,
        // 130, 630.
        foreach ((ReelCell cell, long value) in pigs.OrderBy(pig => IsBigBonus(pig.Value)))
        {
            yield return BreakPig(cell.Landed, value);
            total += value;
            bonusHUD.SetCoin(total, bonusCoinDuration);
            // The total is in line bets, so it becomes coins only here: 130 at a line bet of 50
            // shows 6500.
            bonusHUD.ShowWorth(total * Info.CurrentLineBet, bonusCoinDuration);
            MachineUI?.ShowFeatureSum(total * Info.CurrentLineBet);
        }
        RestBonusFrames();
        yield return Wait.Seconds(bonusEndDelay);
        bonusHUD.PopAnimation();
        sfxBonusWin.Play();
        yield return Wait.Seconds(bonusPopAnimationTime);
        bonusHUD.PopAnimation();
        foreach ((ReelCell cell, long value) in pigs)
            cell.Landed.SetVisual(SymbolVisualType.Hit, ConvertBonusValueToWinIndex(value));

        // Waits until the win has been shown; only then does the effect go off and the machine
        // move on.
        yield return Info.SpinResult.IsJackpot() ? PayJackpot() : this.HitFeatureWin();
        bonusEffect.SetActive(false);
        NextState(FindStateAfterFeature());
    }

    /// <summary>Reel by reel, each from the top.</summary>
    (ReelCell Cell, long Value)[] ListPigs()
    {
        // If a cell came twice, its last value would count. A pair whose place matches no cell of
        // the reels is left out.
        Dictionary<SymbolPosition, long> values = [];
        foreach (long[] pair in Sheet1030.Pairs.RecordsIn(Info.extras))
            values[SlotMachineUtils.ConvertIndexToSymbolPosition((int)pair[0], Info.ReelColumn, Info.ReelRow)] = pair[1];
        return [.. from cell in ReelCell.DownEachReel(reelGroup) let place = new SymbolPosition(cell.Column, cell.Row) where values.ContainsKey(place) select (cell, values[place])];
    }

    static void TransformToGoldenPigs((ReelCell Cell, long Value)[] pigs, int reelIndex)
    {
        foreach ((ReelCell cell, _) in pigs.Where(pig => pig.Cell.Column == reelIndex && IsBigBonus(pig.Value)))
        {
            cell.Landed.SetVisual(SymbolVisualType.Etc5, 0);
            cell.Landed.SetVisual(SymbolVisualType.Etc4, 0);
        }
    }

    void SetVisualSymbolsExceptBonusSymbols(SymbolVisualType visualType, int reelIndex, bool ignoreBonusSymbol)
    {
        BaseReel reel = reelGroup.GetReel(reelIndex)!;
        // Runs over all symbols of the reel, not just the main ones, so a pig outside the main
        // symbols is changed like the rest.
        for (int i = 0; i < reel.AllSymbolsLength; i++)
            if (!(ignoreBonusSymbol && reel.IsMainSymbol(i) && reel.GetSymbol(i).id == bonusSymbolID))
                reel.GetSymbol(i).SetVisual(visualType, 0);
    }

    void WakePinkPigs(int reelIndex)
    {
        foreach (Symbol pig in ReelCell.AllOf(reelGroup).Where(cell => cell.Column == reelIndex).Select(cell => cell.Landed))
        {
            if (pig.id != bonusSymbolID || pig.currentVisual.visualType is SymbolVisualType.Etc4 or SymbolVisualType.Etc5)
                continue;
            pig.SetVisual(SymbolVisualType.Etc6, 0);
            pig.SetVisual(SymbolVisualType.Etc3, 0);
        }
    }

    IEnumerator BreakPig(Symbol pig, long value)
    {
        bool isBig = IsBigBonus(value);
        // Also the index into bonusTimes, which starts empty and needs an entry for each of the
        // six values, or the read below throws.
        int look = ConvertBonusValueToHitIndex(value);
        yield return Wait.Seconds(bonusInterval);
        ZoomBonusFrames(isBig ? bonusBigZoomScale : bonusZoomScale, isBig ? bonusBigZoomDuration : bonusZoomDuration, bonusZoomEase);
        // The rate is negative, so the frames slide against the pig's position and bring it nearer
        // the middle.
        MoveBonusFrames(System.Numerics.Vector.AsVector2(pig.Transform.Position) * bonusMoveRate, bonusMoveDuration, bonusMoveEase, true);
        pig.SetVisual(SymbolVisualType.Hit, look);
        PlayBonusCollectSFX(value);
        yield return Wait.Seconds(bonusTimes[look]);
        coins.Fly(pig.Transform.Position, bonusHUD.Transform.Position);
        if (isBig)
            ShakeReels();
        // Falls back from the closer zoom of a golden pig to the ordinary one. Full size returns
        // only with RestBonusFrames.
        ZoomBonusFrames(bonusZoomScale, bonusZoomDuration, bonusZoomEase);
        yield return Wait.Seconds(bonusCoinInterval);
    }

    /// <summary>
    /// 10 to 50 play the first sound, 100 and 200 the second, 500 the third. A sound that is not
    /// set is skipped.
    /// </summary>
    void PlayBonusCollectSFX(long value) => (!IsBigBonus(value) ? sfxCollectBonus1 : value < LargestValue ? sfxCollectBonus2 : sfxCollectBonus3)?.Play();

    IEnumerator PayJackpot()
    {
        // The popup and the payout take this one amount, and the payout waits for the popup to
        // close.
        long win = Info.SpinResult.WinCoinsFeature;
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1030>(POPUP_JACKPOT, popup => popup.Open(win), dimming: 0));
        yield return HitJackpot(0, win, Info.TotalWinCoins, true, false);
    }
}
