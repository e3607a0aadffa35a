/*
 * Leads the machine into the free spins and out again. ScatterState shows the scatters and picks
 * the next state, FreespinStartState lets the base class do its part and then changes the look,
 * and FreespinEndState shows the result and changes back. Both changes of look are handed to
 * freeTransition as callbacks, while the state itself only waits for a set time. ShowFreeLook and
 * ShowRegularLook also serve the link when it ends.
 */
namespace SlotGame.Machine.S1057;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The storm of the free spins, and the way there and back.</summary>
partial class SlotMachine1057
{
    const float PopupDimming = 0.75f;

    public FreeTransition1057 freeTransition;
    public float freeTransitionInDuration = 0.1f, freeTransitionOutDuration = 1;
    public SoundPlayer freeOutroTransitionSFX, resultVoiceSFX;

    protected override IEnumerator ScatterState()
    {
        StopRepeatWinningLines(true);
        foreach (Symbol scatter in reelGroup.ListShown().Where(symbol => symbol.isScatter))
            scatter.SetVisual(SymbolVisualType.Etc2, 1);
        yield return WaitForSeconds(scatterHitDelayTime, true);
        ShowDimPanel();
        HitScatterSymbols();
        yield return WaitForSeconds(scatterHitAnimationTime, true);
        // The order decides: a choice goes before an extra spin, and free spins are what remains
        // when neither flag is set.
        NextState(Info.IsFreeChoiceStart ? SlotMachineState.CHOICE_START : Info.IsExtraSpin ? SlotMachineState.EXTRA_SPIN : SlotMachineState.FREESPIN_START);
    }

    protected override void HitScatterSymbols() => reelGroupHelper.HitScatterSymbols(visualIndex: 1);

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        yield return EnterFreeLook();
    }

    protected override IEnumerator OpenFreespinPopup() => OpenFreespinPopup(CUSTOM_POPUP_FREESPIN);

    protected override IEnumerator OpenFreespinPopup(string name, int freeSpinCount) => WaitForClose(RequestStartPopup<FreeSpinPopup>(name, freeSpinCount));

    protected override IEnumerator FreespinEndState()
    {
        // Taps on the game's UI stay off through popups and transition, until LeaveFreeSpins turns
        // them on again.
        DispatchGameUiRaycast(false);
        yield return Wait.Seconds(freespinResultDelay);
        BeforeOpeningResult();
        if (Info.TotalWinCoins > 0)
            resultVoiceSFX.Play();
        yield return Info.TotalWinCoins > 0 ? OpenResultWinPopup() : OpenResultLosePopup();
        if (showTotalFreeSpinBigwin)
            yield return TotalFreespinBigWin();
        freeOutroTransitionSFX.Play();
        freeTransition.Out(LeaveFreeSpins);
        // This waits for the time and not for the callback, so the duration has to leave room for
        // LeaveFreeSpins to run before RESULT_END.
        yield return Wait.Seconds(freeTransitionOutDuration);
        NextState(SlotMachineState.RESULT_END);
    }

    /// <summary>
    /// Also opens the start of the link, where count is the number of respins. The answer can be
    /// null, so callers must allow for it.
    /// </summary>
    PopupObject<T>? RequestStartPopup<T>(string name, int count) where T : FreeSpinPopup =>
        OpenOwnPopup<T>(name, popup => popup.Initialize(count, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens), PopupDimming);

    IEnumerator EnterFreeLook()
    {
        freeTransition.In(ShowFreeLook);
        yield return Wait.Seconds(freeTransitionInDuration);
    }

    void LeaveFreeSpins()
    {
        SetReelMode(ReelMode.Regular);
        HideDimPanel();
        StopRepeatWinningLines(true);
        // Puts the symbols from before the free spins back only if the machine is set to save
        // them.
        if (saveSymbolsBeforeFreespins)
            LoadSymbols();
        DispatchGameUiRaycast(true);
        ShowRegularLook();
    }

    void ShowFreeLook()
    {
        machineAnimator.SetInt(ANIM_MACHINE_STATE, FreeLook);
        ui.FreespinStart();
        bgmFree.Play();
    }

    void ShowRegularLook()
    {
        machineAnimator.SetInt(ANIM_MACHINE_STATE, RegularLook);
        ui.FreespinEnd();
        bgmRegular.Play();
    }
}
