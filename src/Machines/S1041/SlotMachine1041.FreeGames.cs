/*
 * Plays the way into a free game and the way out of it. On the way in the star meter fills, the
 * machine slides off, the popup is shown, and the machine slides back, with a change of the
 * collections for a super game. On the way out the result is shown, the background and the
 * collections change back, and the meter shows the stars that are left. Routines started without a
 * yield run beside the waits that follow them, so the delays have to be tuned together.
 */
namespace SlotGame.Machine.S1041;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>How a free game begins and ends.</summary>
partial class SlotMachine1041
{
    /// <summary>
    /// TransitionStart plays the effect before the slide begins, FreeGamePopupOpen after the slide
    /// and the delay before the popup.
    /// </summary>
    public enum FreeGameEffectTriggerType
    {
        TransitionStart = 0,
        FreeGamePopupOpen = 1,
    }

    /// <summary>
    /// Has to cover the whole change of the star meter, since that runs unawaited inside this time.
    /// </summary>
    public float superBonusChangeDuration = 2;
    public bool resetSymbolsWhenChangeSuperBonus = true;
    public float freeGameStartDelay = 0.5f;
    public float freeGamePopupOpenDelay = 0.3f;
    public float freeGamePopupCloseAfterDelay = 0.3f;
    public float superFreeGameCollecitonEndDelay = 0.5f;
    public float freeGameSuperBonusUpdateDelay = 0.3f;
    public float freeGameBigwinDelay = 0.3f;
    /// <summary>
    /// If false, the slide still runs, but the popup waits for freeTransitionStartDelay and not for
    /// its end.
    /// </summary>
    public bool waitingStartFreeTransition = true;

    /// <summary>Waited instead of the slide.</summary>
    public float freeTransitionStartDelay = 0.3f;
    public float freeTransitionFlashDelay = 0.5f;
    public float freeTransitionEndFlashDelay;
    public float freeTransitionEndExpandDelay = 0.5f;
    public float freeTransitionEndChangeBgDelay = 0.5f;
    public float freeGameEndTransitionDelay = 1;
    public float freeGameEndSuperbonusResetDelay = 0.5f;
    public FreeGameEffectTriggerType freeGameEffectTriggerType;
    public SoundPlayer freeGameIntroSFX;
    public SoundPlayer superFreeGameIntroSFX;

    protected override bool CelebratesTotal => true;

    protected override IEnumerator FreespinStartState()
    {
        // Taps on the game's UI are held off while the star is added, and let through again before
        // the machine leaves.
        DispatchGameUiRaycast(false);
        if (resetSymbolsWhenChangeSuperBonus)
            RestSymbols();
        // Not awaited: with the default values it starts after 0.3 seconds, within the 2 seconds
        // waited below.
        StartRoutine(UpdateSuperBonusCountWithDelay(freeGameSuperBonusUpdateDelay));
        yield return Wait.Seconds(superBonusChangeDuration);
        DispatchGameUiRaycast(true);
        yield return LeaveForFreeGamePopup();
        yield return base.FreespinStartState();
        PlayBGM(CurrentReelMode);
        yield return Wait.Seconds(freeGamePopupCloseAfterDelay);
        RestSymbols();
        Flash(0, freeTransitionFlashDelay);
        // The machine must be back before the UI returns and the super collections change, or the
        // change would happen out of sight.
        yield return StartFreeTransition(false);
        SetActiveUI(true, GameUIType.All, true);
        if (IsSuperFree)
            yield return StartSuperFreeCollectionsTransition();
        yield return Wait.Seconds(freeGameStartDelay);
    }

    /// <summary>
    /// The wait ends when the popup starts to close, not when it is gone, so what follows overlaps
    /// its closing.
    /// </summary>
    protected override IEnumerator OpenFreespinPopup() => WaitForStartClosing(OpenOwnPopup<FreeSpinPopup>(IsSuperFree ? POPUP_SUPERFREE_1041 : POPUP_FREE_1041, popup =>
        popup.Initialize(Info.FreespinTotalCount, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens), dimming: 0));

    protected override IEnumerator OpenExtraSpinPopup() => OpenExtraSpinPopup(POPUP_EXTRA_1041);

    protected override IEnumerator FreespinEndState()
    {
        yield return Wait.Seconds(freeGameEndTransitionDelay);
        SetBgAnimation(ReelMode.Free, bgAnim);
        // Without a win the machine stays where it is and the meter is emptied at once. With one,
        // EndWithWin slides the machine away for the result and back again.
        if (Info.TotalWinCoins != 0)
        {
            yield return EndWithWin(Info.TotalWinCoins);
        }
        else
        {
            EmptySuperMeter();
            yield return base.FreespinEndState();
        }
        Flash(1, freeTransitionEndFlashDelay);
        // The background and the collections change while the expansion below is awaited.
        StartRoutine(ChangeRegularBG(freeTransitionEndChangeBgDelay));
        if (IsSuperFree)
            ChangeCollections(superFreeGameCollecitonEndDelay, CollectionHUD1041.CollectionType.Back, superFreeGameChangeGoldbarDelay);
        yield return TransitionExpand(freeTransitionEndExpandDelay, false);
        if (IsSuperFree)
        {
            yield return Wait.Seconds(freeGameEndSuperbonusResetDelay);
            // EmptySuperMeter has set the meter to 0 by now, so the stars the server gave back are
            // seen to arrive on an empty one.
            yield return WaitForUpdateSuperBonusCount();
        }
        PlayBGM(CurrentReelMode);
    }

    protected override IEnumerator OpenResultWinPopup() => WaitForStartClosing(RequestPopup<ResultWinPopup>(commonAssets, POPUP_RESULTWIN_1041, true)?
        .OnInitialize(popup => popup.Initialize(Info.TotalWinCoins, EnableAutoClose, ShareAction))
        .SetBackgroundAlpha(0, true));

    protected override IEnumerator OpenResultLosePopup() => WaitForStartClosing(RequestPopup<ResultLosePopup>(commonAssets, POPUP_NAME_RESULT_LOSE, true)?
        .OnInitialize(popup => popup.Initialize(Info.TotalWinCoins, EnableAutoClose)));

    static IEnumerator WaitForStartClosing<T>(PopupObject<T>? popup) where T : PopupBehaviour
    {
        // A request that gave no popup is null here and yields null, so the state goes on instead
        // of getting stuck.
        yield return popup?.Cache().WaitForStartClosing();
    }

    IEnumerator LeaveForFreeGamePopup()
    {
        SetActiveUI(false, GameUIType.All, true);
        SetBgAnimation(ReelMode.Free, bgAnim);
        StopBGM();
        if (freeGameEffectTriggerType == FreeGameEffectTriggerType.TransitionStart)
            PlayFreeGameEffect(Info.FreespinTotalCount);
        (IsSuperFree ? superFreeGameIntroSFX : freeGameIntroSFX).Play();
        // Started in either case; the setting decides just what is waited for.
        Routine slide = StartRoutine(StartFreeTransition(true));
        yield return waitingStartFreeTransition ? slide : Wait.Seconds(freeTransitionStartDelay);
        // A super game leaves the reels unfolded here.
        if (!IsSuperFree)
            TransitionFold(false);
        yield return Wait.Seconds(freeGamePopupOpenDelay);
        if (freeGameEffectTriggerType == FreeGameEffectTriggerType.FreeGamePopupOpen)
            PlayFreeGameEffect(Info.FreespinTotalCount);
    }

    IEnumerator EndWithWin(long totalWin)
    {
        RestSymbols();
        SetActiveUI(false, GameUIType.All, true);
        PlayFreeGameEffect(Info.FreespinTotalCount);
        // The slide isn't awaited, so the base state begins with the result while the machine is
        // still leaving.
        StartRoutine(StartFreeTransition(true));
        yield return base.FreespinEndState();
        // Emptied while the machine is away, so it comes back with the meter already at 0.
        EmptySuperMeter();
        SetActiveUI(true, GameUIType.All, true);
        yield return StartFreeTransition(false);
        // A smaller total ends here, and the caller goes straight on to the flash and the
        // background.
        if (!IsBigWin(totalWin))
            yield break;
        yield return Wait.Seconds(freeGameBigwinDelay);
        yield return TotalFreespinBigWin();
    }

    void EmptySuperMeter()
    {
        // A normal free game keeps its stars, which count toward the next super one.
        if (IsSuperFree)
            superBonusHUD.SetCount(0, false, true);
    }
}
