namespace SlotGame.Machine.S1042;

using System.Collections;
using SlotGame.Sound;

/// <summary>Jackpots by stars on the reels, and on the reels of blocks.</summary>
partial class SlotMachine1042
{
    public JackpotUI1042 jackpotUI;
    public float jackpotTextAnimTime = 3.5f;
    public SoundPlayer jackpotPopupSound;
    public SoundPlayer jackpotHitSound;
    public SoundPlayer jackpotHitFreeSound;

    /// <summary>What the plates show while a link runs.</summary>
    readonly List<long> cachedJackpotCoins = [];

    /// <summary>What the bar shows while a jackpot is celebrated. In a link it doesn't give away the blocks that are still closed.</summary>
    long jackpotTotalCoins;

    public override void DispatchChangeReelMode(ReelMode mode)
    {
        if (mode == ReelMode.LinkRespin)
        {
            cachedJackpotCoins.Clear();
            cachedJackpotCoins.AddRange(Info.jackpotCoins);
        }

        base.DispatchChangeReelMode(mode);
    }

    public IEnumerator OnJackpotPopup(int jackpotGrade, long winCoins)
    {
        jackpotTotalCoins = Info.TotalWinCoins;
        if (IsInLink)
            jackpotTotalCoins += linkTotalWinCoins + linkFeature.linkMerge.TotalWinCoin + winCoins - Info.SpinResult.WinCoinsTotal;
        bool includesLines = Info.SpinResult.GetWinInfoCountOfAllMachines() > 1 && !IsInLink;
        PauseBGM();
        jackpotPopupSound.Play();
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1042>(POPUP_JACKPOT, popup =>
            popup.Open(jackpotGrade, winCoins, EnableAutoClose, jackpotTextAnimTime, includesLines, ShareAction, OnJackpotWinCoins), dimming: 0));
        if (IsInLink)
        {
            cachedJackpotCoins[jackpotGrade] = Info.finalJackpotCoins[jackpotGrade];
            base.DispatchChangeJackpotCoins(cachedJackpotCoins, false);
        }

        ShowWin(winCoins, jackpotTotalCoins, 0, WinGrade.None);
        ResumeBGM();
        SetJuckeBox();
    }

    protected override IEnumerator HitState()
    {
        yield return WaitForSeconds(hitDelayTime);
        ShowDimPanel();
        SpinResult result = Info.SpinResult;
        if (!IsInLink && !result.IsJackpot())
        {
            yield return base.HitState();
            yield break;
        }

        if (!IsInLink)
            yield return CelebrateJackpot(result);
        NextState(FindStateBeforeEnd());
    }

    IEnumerator CelebrateJackpot(SpinResult result)
    {
        jackpotUI.OnJackpotUI(result.JackpotGrade);
        (CurrentReelMode == ReelMode.Free ? jackpotHitFreeSound : jackpotHitSound).Play();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        StartRepeatWinningLines(result, WinningLinesRepeatType.JackpotSymbols, paylineIgnoreType);

        // The repeating lines leave the two greatest jackpots out.
        reelGroupHelper.HitJackpotSymbols();
        yield return WaitForSeconds(jackpotDelayTime);
        yield return OnJackpotPopup(result.JackpotGrade, result.WinCoinsTotal);
        StopRepeatWinningLines(true);
        StartRepeatWinningLines(result, repeatWinningLines, paylineIgnoreType);
        jackpotUI.OffJackpotUI();
    }

    void OnJackpotWinCoins(long winCoins)
    {
        winSoundPlayer!.SelectJukeBox(JUKE_BOX_JACKPOT);
        winSoundInfo = winSoundPlayer.GetInfo(winCoins, Info.CurrentTotalBet);
        winSoundInfo?.duration = jackpotTextAnimTime;
        ShowWin(winCoins, jackpotTotalCoins, jackpotTextAnimTime, Info.SpinResult.WinGrade);
    }
}
