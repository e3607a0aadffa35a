/*
 * Plays a bingo as a chain of machine states. BingoStartState marks the card and opens the reward
 * panel, then BingoState pays and chooses: a waiting mini game leads to MiniGameStartState,
 * otherwise BingoEndState follows. MiniGameEndState brings the card back and returns to
 * BingoState, so several games can run in one bingo. The flag isBingo stays set from the first
 * state to the last and changes how totals reach the bar.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;

partial class SlotMachine1053
{
    /// <summary>
    /// The strings equal the names of the state routines and also stand in the Scenarios of
    /// Sheet1053, so all have to change together.
    /// </summary>
    const string STATE_BINGO_START = "BingoStartState", STATE_BINGO = "BingoState", STATE_BINGO_END = "BingoEndState";
    const string STATE_MINIGAME_START = "MiniGameStartState", STATE_MINIGAME_END = "MiniGameEndState";
    const string STATE_MINIGAME_HIT = "HitMiniGameState", STATE_MINIGAME_RED_IDLE = "MiniGameRedIdle";
    const float MiniGameWinTime = 2, BingoWinTime = 2.5f;

    bool isRewarded;

    /// <summary>The spins of a mini game leave on the bar what was won before.</summary>
    public override void DispatchTotalWinCoins(long coins, float duration)
    {
        if (!isBingo || CurrentState != SlotMachineState.SPIN_START)
            base.DispatchTotalWinCoins(coins, duration);
    }

    /// <summary>The bar counts along with the bingo, on top of what was won before it.</summary>
    /// <param name="gameCoins">What the running mini game has won.</param>
    public void ShowBingoWin(long gameCoins, float duration) =>
        DispatchTotalWinCoins(TotalBeforeBingo + bingoFeature.bingoReward.rewardPanel.coins + gameCoins, duration);

    IEnumerator BingoStartState()
    {
        PlayBGM(FeatureType.Bingo);
        // Set before any win is shown and cleared only in BingoEndState, so the spins of the mini
        // games in between count as part of the bingo.
        isBingo = true;
        bingoFeature.ClearCellExpect();
        baseFeature.HitMachine(IsPlayingFreespins);
        yield return null;
        MachineStopRepeatWinningLines();
        yield return bingoFeature.HitBingoBoard(bingoResult);
        yield return popupManager.OpenBingoMatchPopup();
        DispatchWinCoins(0, 0, WinGrade.None, true);
        // The jackpots have to be in bingoResult before BingoRewardStart receives it.
        SetupJackpotPayInfo();
        yield return bingoFeature.BingoRewardStart(bingoResult, false);
        NextState(STATE_BINGO);
    }

    IEnumerator BingoState()
    {
        yield return bingoFeature.BingoReward(bingoResult);
        isRewarded = true;
        // Index 0 means that no game is waiting. A miniGameFinalEnd of 1 ends the bingo even if
        // the index is still above 0.
        NextState(info1053.MiniGameIndex > 0 && Extra.miniGameFinalEnd != 1 ? STATE_MINIGAME_START : STATE_BINGO_END);
    }

    IEnumerator MiniGameStartState()
    {
        MiniGameType type = (MiniGameType)info1053.MiniGameIndex;
        isMiniGameSpin = false;
        MachineStopRepeatWinningLines();
        HideDimPanel();
        PlayBGM(FeatureType.MiniGame);
        popupManager.OpenMiniGameStartPopup(type);
        miniGameFeature.SceneObject.SetActive(true);
        // Has to come before SwitchPayline, which takes its reels from CurrentMiniGame.
        miniGameFeature.Initialize(this, type, false);
        baseFeature.UnactiveMachine();
        bingoFeature.UnactiveBingoBoard();
        SwitchPayline(INDEX_MINIGAME_PAYLINE, miniGameFeature.CurrentMiniGame!.GetReelGroup());
        yield return miniGameFeature.OpenMiniGame(false);
        NextState(SlotMachineState.RESULT_END);
    }

    IEnumerator HitMiniGameState()
    {
        // The pays of a red spin hold its multiplier already, so this is the win of every colour.
        yield return HitMiniGame(GetWinGrade(info1053.MiniGameTotalWin), info1053.MiniGameTotalWin);
        NextState(SlotMachineState.RESULT_END);
    }

    IEnumerator MiniGameEndState()
    {
        MachineStopRepeatWinningLines();
        // The big win is shown while the mini game is still on screen; the card comes back only
        // after it.
        yield return OpenBigWinPopup(Extra.winMiniGameCoins);
        baseFeature.ActiveMachine(IsPlayingFreespins);
        bingoFeature.ActiveBingoBoard(bingoResult);
        bingoFeature.bingoReward.rewardPanel.ShowGameWin(Extra.winMiniGameCoins);
        MainMachine.ClearOverrideReelGroup(false);
        if (!isBaseInitialize)
            InitializeBaseFaeture(true);
        yield return miniGameFeature.CloseMiniGame();
        // The base reels and paylines are set up again only after the mini game has closed and
        // been released.
        miniGameFeature.Release(this);
        baseFeature.SetupReelSetInfo();
        SwitchPayline(INDEX_BASE_PAYLINE, reelGroup);
        PlayBGM(FeatureType.Bingo);
        NextState(STATE_BINGO);
        // NextState doesn't leave this routine, so the refresh still runs. BingoState reads
        // MiniGameIndex after its reward routine, to choose between another game and the end.
        info1053.RefreshMiniGameInfo();
    }

    IEnumerator BingoEndState()
    {
        // Read once, so that the popup, sound and bar all use the same amount.
        long win = info1053.BingoTotalWin;
        yield return bingoFeature.CloseRewardPanel();
        yield return OpenBigWinPopup(win);
        // From here on totals are no longer held back by DispatchTotalWinCoins.
        isBingo = false;
        winSoundPlayer?.SelectJukeBox(INDEX_JUKEBOX_TYPE_C);
        // The sound is made to last 2.5 seconds, as long as the bar takes to count below.
        winSoundInfo = winSoundPlayer?.GetInfo(win, Info.CurrentTotalBet)?.Lasting(BingoWinTime);

        // The total has counted along, so the win above it has nothing left to count.
        DispatchWinCoins(win, 0, WinGrade.None, true);
        DispatchWinCoins(win, BingoWinTime, GetWinGrade(win), false);
        DispatchTotalWinCoins(Info.TotalWinCoins, BingoWinTime);
        BeforeOpeningResult();
        HideDimPanel();
        // Free spins keep the jukebox chosen above; the base game goes back to type A.
        if (!IsPlayingFreespins)
            winSoundPlayer?.SelectJukeBox(INDEX_JUKEBOX_TYPE_A);
        PlayBGM(IsPlayingFreespins ? FreeType : FeatureType.Base);
        yield return bingoFeature.BingoEnd();
        // A bingo on the last free spin goes straight to the end of the free spins.
        NextState(Info.IsFreespinEnd ? SlotMachineState.FREESPIN_END : SlotMachineState.RESULT_END);
    }

    void SetupJackpotPayInfo()
    {
        // Negative keys are no jackpot grades and are left out.
        foreach ((int grade, long coins) in info1053.cachedJackpotInfo.Where(pay => pay.Key >= 0))
            bingoResult.AddJackpotPayInfo(grade, coins);
    }

    IEnumerator HitMiniGame(WinGrade winGrade, long winCoins)
    {
        winSoundInfo = winSoundPlayer?.GetInfo(winGrade);
        // Runs beside the mini game's own win display, which sets the length: the lines are
        // stopped once that has finished.
        Routine lines = StartRoutine(HitSymbols(MiniGameWinTime));
        yield return miniGameFeature.HitMiniGame(MiniGameWinTime, winGrade, winCoins, BigWinPopupOf(winGrade), winSoundInfo);
        lines.Stop();
    }

    /// <summary>Opens nothing for a win that isn't big.</summary>
    IEnumerator OpenBigWinPopup(long winCoins)
    {
        WinGrade grade = GetWinGrade(winCoins);
        if (!IsBigWin(grade))
            yield break;
        winSoundInfo = winSoundPlayer?.GetInfo(grade);
        // The opened and closed notices have to stay a pair, so the early exit for smaller wins
        // stands before both.
        DispatchHitBigwinOpened(winCoins, grade);
        yield return popupManager.OpenBigwinPopup(winCoins, BigWinPopupOf(grade), winSoundInfo);
        DispatchHitBigwinClosed(winCoins, grade);
        yield return WaitWhilePaused();
    }

    /// <summary>
    /// Grades below huge share the last name. HitMiniGame asks without checking for a big win, so
    /// even a small grade has to get a name here.
    /// </summary>
    string BigWinPopupOf(WinGrade grade) => GetPopupNameForOrientation(grade switch
    {
        WinGrade.Epic => POPUP_NAME_EPICWIN,
        WinGrade.Mega => POPUP_NAME_MEGAWIN,
        WinGrade.Huge => POPUP_NAME_HUGEWIN,
        _ => POPUP_NAME_BIGWIN,
    });
}
