namespace SlotGame.Machine.S1042;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Free spins, with the machine's own popups.</summary>
partial class SlotMachine1042
{
    public float freespinStartDelayTime = 0.5f;
    public float freespinEndDelayTime = 1.5f;
    public float retriggerEndDelayTime = 2;
    public SoundPlayer freeToNormalSound;
    public SoundPlayer retriggerPopupEndSound;

    protected override IEnumerator FreespinStartState()
    {
        HideDimPanel();
        DispatchGameUiRaycast(false);
        if (saveSymbolsBeforeFreespins)
            SaveSymbols(false);
        DispatchWinCoins(0, 0, WinGrade.None, true);
        yield return OpenFreespinPopup();
        StopRepeatWinningLines(true);
        SetReelMode(ReelMode.Free);
        DispatchChangeFreespins(Info.FreespinCurrentCount, Info.FreespinTotalCount);
        yield return WaitForSeconds(freespinStartDelayTime);
        NextState(SlotMachineState.RESULT_END);
        DispatchGameUiRaycast(true);
    }

    protected override IEnumerator OpenFreespinPopup()
    {
        StartRoutine(OnScatterTrail());
        StopBGM();

        // The popup would cover the trails.
        yield return WaitForClose(OpenOwnPopup<FreeSpinPopup>(POPUP_FREE_START, popup =>
            popup.Initialize(Info.FreespinTotalCount, EnableAutoClose, useVibrate, true))?.SetDelay(sctTrailMoveTime));
        freeToNormalSound.Play();
        ChangeLook(FREE_TRIGGER);
        bgmFree.Play();
    }

    protected override IEnumerator FreespinEndState()
    {
        HideDimPanel();
        yield return base.FreespinEndState();
        ChangeLook(IDLE_TRIGGER);
        bgmRegular.Play();
        if (EnableAutoClose)
            yield return Wait.Seconds(freespinEndDelayTime);
    }

    protected override IEnumerator OpenResultWinPopup() => WaitForTotal(OpenOwnPopup<FreespinResultPopup1042>(POPUP_RESULT_WIN, popup =>
        popup.Initialize(Info.TotalWinCoins, EnableAutoClose, ShareAction)));

    protected override IEnumerator OpenExtraSpinPopup()
    {
        StartRoutine(OnRetriggerPopupSound());
        return OpenExtraSpinPopup(POPUP_RETRIGGER);
    }

    IEnumerator OnRetriggerPopupSound()
    {
        yield return WaitForSeconds(retriggerEndDelayTime);
        retriggerPopupEndSound.Play();
    }
}
