/*
 * Shows and pays out two kinds of jackpot, told apart by whether the current slot type is
 * MiniSlot. HitJackpotState wraps the base state with the music switch and animations, and
 * HitJackpot opens the fitting popup and counts up the win. For the diamond display,
 * CalcDiaJackpotCoins rebuilds two lists from the extras, and UpdateJackpotCoin copies single
 * entries from them into JackpotCoins. Recalculating alone therefore does not change what is
 * displayed.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Rapid jackpots on the base reels, and a diamond jackpot on each mini slot with a display of their own.</summary>
partial class SlotMachine1051
{
    [Plays("Grade", "Hit", "Idle")] public Animator rapidJackpotAnimator;
    public JackpotHUD topDiaJackpotHUD;

    /// <summary>As they were sent, and with the one that the spin has won standing at its win.</summary>
    List<long> diaFinalJackpotCoins = [], diaJackpotCoins = [];

    bool isCalcDiaJackpotCoins;

    /// <summary>What the diamond jackpots' display shows.</summary>
    public List<long> JackpotCoins { get; set; } = [.. new long[Sheet1051.DiamondCoins.Length]];

    public void UpdateJackpotCoinsWhenBetChanged()
    {
        // Passing null leaves out any win, so the display returns to the values as sent.
        CalcDiaJackpotCoins(null);
        for (int i = 0; i < diaFinalJackpotCoins.Count; i++)
            UpdateJackpotCoin(i);
    }

    public void UpdateJackpotCoin(int index)
    {
        // The extras may hold fewer values than there are displays; an index beyond them keeps its
        // old value.
        if (index < diaFinalJackpotCoins.Count)
            JackpotCoins[index] = (isCalcDiaJackpotCoins ? diaJackpotCoins : diaFinalJackpotCoins)[index];
    }

    public override IEnumerator HitJackpot(int jackpotGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        if (hitSymbols)
            StartHitSymbols(hitAnimationTime);
        yield return WaitForSeconds(jackpotHitDelayTime);
        if (currentSlotType == SlotType.MiniSlot)
        {
            // A diamond jackpot is identified by its mini slot, not by jackpotGrade, which is used
            // for the rapid popup.
            yield return OpenDiamondJackpotPopup(miniSlotFeature.GetCurrentMiniSlotIndex(), winCoins, null, null);
        }
        else
        {
            yield return OpenRapidJackpotPopup(jackpotGrade, winCoins, null, null);
            PlayBGM();
        }
        // Sent before the early exit, so listeners hear of the closing even when the win is not to
        // be shown here.
        DispatchJackpotClosed(winCoins, jackpotGrade);
        if (!dispatchWinCoins)
            yield break;
        winSoundInfo = winSoundPlayer.OrNull()?.GetInfo(winCoins, Info.CurrentTotalBet);
        ShowWin(winCoins, totalWinCoins, winCoinDuration, WinGrade.None);
        yield return WaitForSeconds(winCoinDuration, true);
        // A duration of 0 puts up the final sum at once after the count-up.
        ShowWin(winCoins, totalWinCoins, 0, WinGrade.None);
    }

    protected override IEnumerator HitJackpotState()
    {
        // Kept in a local so that the Idle trigger after the base state matches the Hit trigger
        // before it.
        bool isRapid = currentSlotType != SlotType.MiniSlot;
        SwitchJukebox(true);
        if (isRapid)
        {
            rapidJackpotAnimator.SetInt("Grade", Info.SpinResult.JackpotGrade);
            rapidJackpotAnimator.SetTrigger("Hit");
        }
        else
        {
            GetComponentInChildren<JackpotLights>(true).OrNull()?.Show(-1);
        }
        yield return base.HitJackpotState();
        if (isRapid)
            rapidJackpotAnimator.SetTrigger("Idle");
        SwitchJukebox(false);
    }

    void InitDiaJackpotCoins()
    {
        topDiaJackpotHUD.jackpotCoinsDelegate = this;
        UpdateJackpotCoinsWhenBetChanged();
    }

    List<long> GetExtraDiaJackpotCoins() => [.. Info.extras.Skip(EXTRA_DIA_JACKPOT_COIN_INDEX).Take(JackpotCoins.Count)];

    void CalcDiaJackpotCoins(SpinResult? spinResult)
    {
        isCalcDiaJackpotCoins = true;
        diaFinalJackpotCoins = GetExtraDiaJackpotCoins();
        // Built a second time rather than shared, because the win below is written into this list
        // and must not reach diaFinalJackpotCoins.
        diaJackpotCoins = GetExtraDiaJackpotCoins();

        // The spin that opens the mini slots can only have won a rapid jackpot.
        if (currentSlotType == SlotType.MiniSlot && spinResult?.Wins.FirstOrDefault(win => win.jackpot >= 0) is { } won)
            diaJackpotCoins[won.jackpot] = won.winCoins;
    }
}
