/*
 * Shows jackpots won by symbol count, keeps their symbols lit while winning lines repeat, and
 * opens the jackpot popup for both spins and picks. The three line-display overrides pass their
 * base routine through WithJackpotSymbols, which hits and locks the symbols before it and unlocks
 * them after it. StopRepeatWinningLines also unlocks, since stopping a routine halfway skips its
 * last step. All symbol work goes through ForEachItemInPlay, which leaves out reel sets that are
 * not unlocked.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;

/// <summary>Jackpots that are won by the number of their symbols.</summary>
partial class SlotMachine1065
{
    /// <summary>
    /// Either sign is enough: a jackpot index of zero or more, or an oriPos of 0. A negative
    /// jackpot alone therefore does not rule a win out.
    /// </summary>
    public static bool isJackpotPay(SpinResult.WinInfo win) => win.jackpot >= 0 || win.oriPos == 0;

    public static bool IsJackpotPay(SpinResult spinResult) => spinResult.Wins.Any(isJackpotPay);

    /// <summary>Locked symbols keep celebrating, whichever line is shown.</summary>
    public void LockJackpotSymbol(bool isLock) => ForEachItemInPlay(item =>
    {
        foreach (Symbol symbol in item.reelGroup.ListShown().Where(symbol => symbol.isJackpot))
            if (isLock)
                symbol.LockVisual();
            else
                symbol.UnlockVisual();
    });

    /// <summary>The routine that would unlock the symbols may be among those that are stopped.</summary>
    public override void StopRepeatWinningLines(bool resetAllSymbolsVisual)
    {
        // Unlocks before the base call, so that no lock is in force while resetAllSymbolsVisual is
        // applied.
        LockJackpotSymbol(false);
        base.StopRepeatWinningLines(resetAllSymbolsVisual);
    }

    protected override IEnumerator ResultEndState()
    {
        yield return base.ResultEndState();
        if (!Info.SpinResult.IsJackpot())
            yield break;
        // Both HUDs go idle, though only one is showing, so the hidden one is not still
        // celebrating when the reels are swapped.
        normalJackpotHUD.SetIdle(GetJackPotSymbolNum());
        freeJackpotHUD.SetIdle(GetJackPotSymbolNum());
    }

    /// <param name="jackpotGrade">Of a pick, 5 to 9. That of a spin is told by its symbols.</param>
    protected override IEnumerator OpenJackpotPopup(int jackpotGrade, long winCoins)
    {
        // The state tells the two callers apart. In HIT_JACKPOT the grade passed in is replaced by
        // the symbol count; AwardJackpot calls from the pick state, where the grade given is kept.
        bool isQuickHit = CurrentState == SlotMachineState.HIT_JACKPOT;
        if (isQuickHit)
        {
            jackpotGrade = GetJackPotSymbolNum();
            HitJackpotSymbols();
            ActiveJackpotHUD.WinJackpot(jackpotGrade);
        }
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1065>(POPUP_JACKPOT, popup =>
        {
            popup.Set(winCoins, jackpotGrade);
            // Line pay is flagged when the coins shown are not just the jackpot's: 1500 against a
            // jackpot part of 1000 sets it, 1000 against 1000 does not. A pick never sets it.
            popup.SetLinePay(isQuickHit && winCoins != Info.SpinResult.WinCoinsJackpot);
        }, isFullSize: fullSizeJackpotPopup));
        // After a pick, AwardJackpot writes the new jackpot worth itself, so only a spin's jackpot
        // goes on to update the HUDs here.
        if (!isQuickHit)
            yield break;
        normalJackpotHUD.SetJackpotCoin(jackpotGrade, Info.GetSuggestFinalJackpotCoins());
        freeJackpotHUD.SetJackpotCoin(jackpotGrade, Info.GetSuggestFinalJackpotCoins());
    }

    protected override IEnumerator HitSymbosAllBeforeRepeatWinningLines(SpinResult spinResult, float delay, int hitVisualIndex) =>
        WithJackpotSymbols(IsJackpotPay(spinResult), base.HitSymbosAllBeforeRepeatWinningLines(spinResult, delay, hitVisualIndex));

    protected override IEnumerator HitSymbolInRepeatWinningLinesForAll(
        int enabledMachineIndex, SpinResult spinResult, PaylineIgnoreType paylineIgnoreType, float delay, int hitVisualIndex) =>
        WithJackpotSymbols(IsJackpotPay(spinResult), base.HitSymbolInRepeatWinningLinesForAll(enabledMachineIndex, spinResult, paylineIgnoreType, delay, hitVisualIndex));

    protected override IEnumerator HitSymbolInRepeatWinningLinesForSingle(
        int enabledMachineIndex, SpinResult.WinInfo winInfo, PaylineIgnoreType paylineIgnoreType, bool isSkip, float delay, int hitVisualIndex) =>
        WithJackpotSymbols(isJackpotPay(winInfo), base.HitSymbolInRepeatWinningLinesForSingle(enabledMachineIndex, winInfo, paylineIgnoreType, isSkip, delay, hitVisualIndex));

    IEnumerator WithJackpotSymbols(bool isJackpot, IEnumerator show)
    {
        if (isJackpot)
        {
            // The hit comes before the lock, so that what gets locked is the celebrating visual.
            HitJackpotSymbols();
            LockJackpotSymbol(true);
        }
        yield return show;
        LockJackpotSymbol(false);
    }

    void HitJackpotSymbols() => ForEachItemInPlay(item => item.ReelGroupHelper.HitJackpotSymbols(0, true));

    /// <summary>The free reel sets are the items 1 to 4.</summary>
    void ForEachItemInPlay(Action<MachineItem> action) => machineGroup.ForEach(item =>
    {
        // With two sets unlocked, items 0, 1 and 2 are visited and 3 and 4 are passed over. Item 0
        // lies below the first free set and so stays included.
        if (item.index <= GetUnlockReelNum())
            action(item);
    });
}
