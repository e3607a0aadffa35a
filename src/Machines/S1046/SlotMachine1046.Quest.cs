/*
 * Carries the machine through its free spins, from the move on the quest map to the return of the
 * regular reels. FreespinStartState refreshes the quest position, plays the map from the old place
 * to the new one, swaps symbols and music, and brings in the hunting zone after the base state and
 * the intro. FreespinEndState takes this back and, after the last bonus step, plays the map's
 * reset. currentChapter and currentStep are shared by all of it, so an old value has to be kept
 * before UpdateQuestInfo replaces it. A position listed in bonusChapterInfoList counts as a bonus
 * step and chooses other popups and sounds.
 */
namespace SlotGame.Machine.S1046;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Free spins begin with a step on the map. On a bonus step they are played without some symbols.</summary>
partial class SlotMachine1046
{
    const float StartMusicFade = 0.2f, EndMusicFade = 1, NormalMusicDelay = 2.2f;

    /// <summary>
    /// Symbol ids row by row: entry n goes to reel n % columns, row n / columns. On five reels,
    /// entry 7 ("10") lands on reel 2, row 1, both counted from 0.
    /// </summary>
    public string symbolsBeforeFreeStart = "6,7,16,8,9,6,7,10,8,9,6,7,16,8,9";
    public QuestHUD1046 questHUD;
    public float questMapPopupFreeStartDuration = 3;
    public float questMapPopupFreeEndDuration = 2;
    public float questMapMoveInterval = 1;
    public float questMapClearMoveInterval = 0.2f;
    public BonusChapterInfo[] bonusChapterInfoList = [];
    public SoundPlayer freeIntroSFX;
    public SoundPlayer bonusFreeIntroSFX;
    public SoundPlayer freeOutroSFX;

    int currentChapter;
    int currentStep;

    public PopupObject<QuestMapPopup1046>? OpenQuestMap() => OpenMap(map => map.Play(currentChapter, currentStep));

    public PopupObject<QuestMapPopup1046>? OpenQuestMapForFreeGame(bool isBonusFree, int startChapter, int startStep, int endChapter, int endStep, float moveInterval, float autoCloseTime) =>
        OpenMap(isBonusFree
            ? map => map.PlayForBonusFreeGame(startChapter, startStep, endChapter, endStep, moveInterval, autoCloseTime)
            : map => map.PlayForFreeGame(startChapter, startStep, endChapter, endStep, moveInterval, autoCloseTime));

    public PopupObject<QuestMapPopup1046>? OpenQuestMapForReset(int startChapter, int startStep, int endChapter, int endStep, float moveInterval, float autoCloseTime) =>
        OpenMap(map => map.PlayForReset(startChapter, startStep, endChapter, endStep, moveInterval, autoCloseTime));

    protected override IEnumerator FreespinStartState()
    {
        // Kept before UpdateQuestInfo overwrites the fields, as the map needs both ends of the
        // move.
        int oldChapter = currentChapter, oldStep = currentStep;
        UpdateQuestInfo();
        bool isBonus = GetRemovedSymbols(currentChapter, currentStep) is not null;
        yield return WaitForClose(OpenQuestMapForFreeGame(isBonus, oldChapter, oldStep, currentChapter, currentStep, questMapMoveInterval, questMapPopupFreeStartDuration));
        questHUD.SetChapter(currentChapter, currentStep);
        // The board is saved before its symbols are swapped, so that LoadSymbols in
        // FreespinEndState can bring the regular ones back.
        SaveSymbols(false);
        ChangeSymbolsForFreeSpin(symbolsBeforeFreeStart);
        // The effect stays up through the base state and the intro and is closed by hand after
        // them. On a normal step it is null, and the closing call does nothing.
        PopupObject<PopupBehaviour>? effect = isBonus ? OpenOwnPopup<PopupBehaviour>(POPUP_FREE_BONUS_EFFECT_1046, dimming: 0)?.Async() : null;
        SoundSystem.Instance.StopBGM(StartMusicFade);
        yield return base.FreespinStartState();

        freeBGM.Play();
        winSoundPlayer?.SelectJukeBox(WINSOUND_FREE_INDEX);
        SetReelMode(ReelMode.Free);
        UpdateTrialBet();
        HideDimPanel();
        ShowDisplaysOf(ReelMode.Free);
        yield return ShowFreeGameIntro(isBonus);
        effect?.GetPopup()?.Close();
        PlaceHuntingZone();
        yield return huntingZone.WaitForEndOfShow();
    }

    protected override IEnumerator OpenFreespinPopup()
    {
        int spins = Info.FreespinTotalCount;
        // Both branches wait for the popup to start closing, not for it to be gone, so the next
        // step may overlap its way out.
        yield return GetRemovedSymbols(currentChapter, currentStep) is { } removed
            ? OpenOwnPopup<BonusFreeSpinPopup1046>(POPUP_FREE_BONUS_1046, popup =>
                popup.Initialize(removed, spins, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens), dimming: 0)?.WaitForStartClosing()
            : OpenOwnPopup<FreeSpinPopup>(POPUP_FREE_1046, popup =>
                popup.Initialize(spins, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens))?.WaitForStartClosing();
    }

    protected override IEnumerator OpenExtraSpinPopup() => OpenExtraSpinPopup(POPUP_EXTRAS_1046);

    protected override IEnumerator OpenResultWinPopup() => OpenResultWinPopup(POPUP_RESULT_WIN_1046);

    protected override IEnumerator FreespinEndState()
    {
        // Started beside the base state and not awaited, so the music fades after
        // freespinResultDelay while that state goes on.
        StartRoutine(StopMusicBeforeResult());
        yield return base.FreespinEndState();
        // Worked out before UpdateQuestInfo moves the fields on. Just the last entry is compared,
        // so the order of the list matters; an empty list gives false.
        bool wasLastBonus = bonusChapterInfoList is [.., var last] && last.chapter == currentChapter && last.step == currentStep;
        UpdateQuestInfo();
        ClearAverageBet();
        normalBGM.PlayWithDelay(NormalMusicDelay);
        winSoundPlayer?.SelectJukeBox(WINSOUND_NORMAL_INDEX);
        freeOutroSFX.Play();
        yield return huntingZone.WaitForEndOfHide(_ =>
        {
            LoadSymbols();
            ShowDisplaysOf(ReelMode.Regular);
        });
        // The fields are already refreshed here, so the map ends at the new position and not at
        // the step just finished.
        if (wasLastBonus)
            yield return WaitForClose(OpenQuestMapForReset(0, 0, currentChapter, currentStep, questMapClearMoveInterval, questMapPopupFreeEndDuration));
    }

    PopupObject<QuestMapPopup1046>? OpenMap(Action<QuestMapPopup1046> play) => OpenOwnPopup(POPUP_QUESTMAP_1046, play)?.Async();

    void UpdateQuestInfo()
    {
        // The step has the higher index of the two, so a count above it covers both. With indexes
        // 3 and 4 that takes five extras; with fewer, both values fall back to 0.
        bool isSent = Info.GetExtrasCount() > EXTRA_QUEST_STEP_INDEX;
        currentChapter = isSent ? (int)Info.GetExtraValue(EXTRA_QUEST_CHAPTER_INDEX) : 0;
        currentStep = isSent ? (int)Info.GetExtraValue(EXTRA_QUEST_STEP_INDEX) : 0;
    }

    /// <summary>
    /// A bet that is not above 0 is passed on as null.
    /// </summary>
    void UpdateTrialBet() => SetAverageBet(Sheet1046.TrialBet.In(Info.extras) is > 0 and long bet ? bet : null);

    /// <summary>
    /// Null means a normal step. A listed step with an empty array is still a bonus step, because
    /// callers test for null and not for length.
    /// </summary>
    string[]? GetRemovedSymbols(int chapter, int step) => Array.Find(bonusChapterInfoList, info => info.chapter == chapter && info.step == step)?.removedSymbols;

    void ChangeSymbolsForFreeSpin(string value)
    {
        // Take drops ids beyond the board, and a short list leaves the remaining cells as they
        // are. Blank entries are removed before counting, so later ids move forward.
        foreach ((int place, string id) in value.Split(',', StringSplitOptions.RemoveEmptyEntries).Take(Info.ReelColumn * Info.ReelRow).Index())
            reelGroup.GetReel(place % Info.ReelColumn)!.ChangeMainSymbol(place / Info.ReelColumn, id);
    }

    IEnumerator ShowFreeGameIntro(bool isBonus)
    {
        (isBonus ? bonusFreeIntroSFX : freeIntroSFX).Play();
        bool isOver = false;
        PopupObject<FreeGameIntroPopup1046>? intro = OpenOwnPopup<FreeGameIntroPopup1046>(POPUP_FREEINTRO_1046, popup =>
            popup.Initialize(currentChapter, currentStep, isBonus, () => isOver = true), dimming: 0)?.OnError(() => isOver = true).OnClose(() => isOver = true);
        // The popup's callback, an error or its closing ends the wait. Without a popup nothing
        // would ever set isOver, hence the test for null.
        while (intro is not null && !isOver)
            yield return null;
    }

    IEnumerator StopMusicBeforeResult()
    {
        yield return Wait.Seconds(freespinResultDelay);
        SoundSystem.Instance.StopBGM(EndMusicFade);
    }

    [AuthoredRecord]
    public sealed class BonusChapterInfo
    {
        public int chapter;
        public int step;
        public string[] removedSymbols = [];
    }
}
