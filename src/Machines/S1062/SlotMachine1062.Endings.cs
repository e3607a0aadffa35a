/*
 * Ends small games and free games, returns to the grid they interrupted and finishes its popping.
 * A finished small game passes through ResultMiniGameState and EndMiniGameState into the link or
 * free spin ending, where its popup opens and ChangeBack restores the former mode, reels and
 * candies. ResultEndState then sees isEndMiniGame and lets GoOnAfterFeature pop the rest, which
 * starts the next feature or pays the grid. The fields slotMode, exSlotMode, CandyIndex and
 * isRemainCandy carry the progress, so a feature's pay must be read before they are reset.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>How a feature ends, and the popping goes on where it was. A grid is paid once, after its last candy.</summary>
partial class SlotMachine1062
{
    const string MINI_GAME_RESULT_STATE = "ResultMiniGameState", MINI_GAME_END_STATE = "EndMiniGameState";

    public ReelStripFeed feed;
    public BenefitJackpotHUD benefitJackpotHUD;
    public SceneObject changeModeEffect;
    public string defaultStrip = "";
    public float linkMiniGameEndDelay = 0.8f, freeMiniGameEndDelay = 0.5f, beforeChangeModeEffectDuration = 0.5f, afterChangeModeEffectDuration = 0.8f;
    public SoundPlayer changeSceneEffectSFX;

    /// <summary>
    /// Set when a feature ends and cleared by ContinuePops, so that ResultEndState resumes the
    /// popping once per feature.
    /// </summary>
    bool isEndMiniGame;

    protected override IEnumerator FreespinEndState()
    {
        bool isScatter = slotMode == SlotMode.Scatter;
        // Scatter games have no candy to hold their win, so their sum comes from
        // TotalScatterFreeCoins.
        info1062.SetTotalCandyPay(!isScatter, isScatter ? info1062.TotalScatterFreeCoins : GetTriggerPay());
        yield return base.FreespinEndState();
        if (IsNowFreeGame())
        {
            // The end is handled here, and a flag left set would make GoOnAfterFeature end the
            // free games again.
            isCandyFreeEnd = isScatterFreeEnd = false;
            info1062.TotalScatterFreeCoins = info1062.TotalCandyFreeCoins = 0;
            StopRepeatWinningLines(true);
        }
        yield return ChangeBack(isScatter);
    }

    protected override IEnumerator OpenResultWinPopup()
    {
        // Spin match ends through this state too, and falls through to the small games' popup.
        if (IsNowFreeGame())
        {
            yield return WaitForClose(OpenOwnPopup<FreeEnd1062>(POPUP_FREE_END, popup => popup.SetTotalWin(Info.TotalWinCoins)));
            yield break;
        }
        spinMatchMiniGame.HideDimmed();
        yield return OpenMiniGameResult(freeMiniGameEndDelay);
    }

    /// <summary>
    /// In the link ending the feature's own win decides, not the whole spin's.
    /// </summary>
    public override bool HasBigWinAfterBoard => CurrentState == SlotMachineState.LINK_RESPIN_END ? IsBigWin(GetTriggerPay()) : base.HasBigWinAfterBoard;

    protected override IEnumerator LinkRespinEndState()
    {
        // Kept in a local because ChangeBack changes slotMode, on which GetTriggerPay depends.
        long win = GetTriggerPay();
        if (MiniGame is DropGame1062 drops)
            yield return drops.LinkRespinEndState(GetLinkPayList());
        else
            yield return ShowMajorLines(win);
        yield return OpenMiniGameResult(linkMiniGameEndDelay);
        if (IsBigWin(win))
            yield return HitBigwin(GetWinGrade(win), win, win, false, false);
        // Must come before ChangeBack, which puts new substitute visuals on the restored candies.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        ResetSpinReelIndex();
        yield return ChangeBack(false);
        backgroundControl.pot.SetPot(potStep);

        // The spins of a game that is still to pop don't count yet.
        SetReelMode(CalculateReelMode(Info.IsFreespin && IsNowFreeGame(), Info.IsLinkRespin, Info.IsRespin));
        NextState(SlotMachineState.RESULT_END);
    }

    protected override IEnumerator ResultEndState()
    {
        if (isEndMiniGame)
            yield return GoOnAfterFeature();
        // GoOnAfterFeature may have chosen another state; finishing here as well would close the
        // spin too early.
        if (CurrentState != SlotMachineState.RESULT_END)
            yield break;
        // The flag is only ever raised here, so an earlier reason for stacking the win survives.
        Info.IsStackedTotalWin |= isRemainCandy;
        yield return base.ResultEndState();
    }

    /// <summary>The other candies of the grid pop. Their features, the scatters' free games and the end of free games have states of their own.</summary>
    IEnumerator GoOnAfterFeature()
    {
        yield return ContinuePops();
        // If the popping stopped but no small game is due, the grid is treated as done and paid
        // below.
        if (isRemainCandy && CheckStartMiniGame())
        {
            NextState(MINI_GAME_START_STATE);
            yield break;
        }
        long pay = GetGridWin();
        yield return ShowCandyTotal(pay);
        if (info1062.IsExtraScatter)
        {
            // The base grid's pay is credited before the mode changes to the scatters' free games.
            EarnCoins(pay);
            info1062.SetForceScatterFreeSpin();
            slotMode = SlotMode.Scatter;
            NextState(SlotMachineState.SCATTER);
        }
        else if (isCandyFreeEnd || isScatterFreeEnd)
        {
            // The grid that scatters go back to has been paid before them.
            isEndMiniGame = isCandyFreeEnd;
            NextState(SlotMachineState.FREESPIN_END);
        }
    }

    /// <summary>What the running feature has won, as written on the candy that started it.</summary>
    long GetTriggerPay() => slotMode == SlotMode.Free ? GetCadnyFreeTotalPay(basePops.CandyIndex) : GetCandySymbolPay(PopsInUse.CandyIndex);

    bool CheckEndMiniGame()
    {
        // Outside free games a small game also ends when the mode stays the same but another game
        // starts, as with two spin match candies in a row.
        SlotMode next = GetNextSlotMode();
        if (slotMode != SlotMode.Free)
            return IsMiniGame(slotMode) && (next != slotMode || CheckStartMiniGame());
        int candy = Read(Sheet1062.BaseCandy);
        // Free games started by one base candy are over when another base candy is at work; -1
        // means that none is.
        bool isOtherCandy = candy >= 0 && candy != basePops.CandyIndex;
        bool startsFreeGames = Info.IsFreespinStart && next != SlotMode.SpinMatch;
        return next == SlotMode.Normal || isOtherCandy || startsFreeGames;
    }

    IEnumerator ResultMiniGameState()
    {
        yield return PresentWin(slotMode == SlotMode.Free ? GetGridWin() : GetSpinMatchFeatureTotalWinCoin(), GetTriggerPay());
        NextState(MINI_GAME_END_STATE);
    }

    IEnumerator EndMiniGameState()
    {
        // Raised before the ending state runs, which leads on to ResultEndState where it is read.
        // Board games end as link respins, spin match and candy free games as free spins.
        isEndMiniGame = true;
        NextState(MiniGame is BoardGame1062 ? SlotMachineState.LINK_RESPIN_END : SlotMachineState.FREESPIN_END);
        yield return null;
    }

    IEnumerator ShowMajorLines(long win)
    {
        backgroundControl.SetTotalWin(win, winCoinDuration);
        if (winSoundPlayer is { Enabled: true })
            winSoundInfo = winSoundPlayer.GetInfo(win, Info.CurrentTotalBet);
        if (winSoundInfo is not null)
            winSoundPlayer?.Play(winSoundInfo);
        // The list of wins can hold other features' entries, so it is filtered to the lines of
        // this game.
        majorWinMiniGame.ShowLines(info1062.Wins.Where(line => line.feature == MAJOR_WIN_PAY_FEATURE_ID));
        yield return HitSymbosAllBeforeRepeatWinningLines(Info.SpinResult, hitAnimationTime, 0);
        yield return majorWinMiniGame.LinkRespinEndState();
        StopRepeatWinningLines(true);
    }

    IEnumerator OpenMiniGameResult(float delay)
    {
        yield return Wait.Seconds(delay);
        SoundSystem.Instance.StopBGM(MusicFadeOut);
        yield return WaitForClose(OpenOwnPopup<MiniGameEndPopup1062>(POPUP_MINIGAME_END, popup => popup.SetTotalWin(GetTriggerPay())));
    }

    IEnumerator ChangeBack(bool isScatter)
    {
        changeModeEffect.SetActive(true);
        changeSceneEffectSFX.Play();
        yield return Wait.Seconds(beforeChangeModeEffectDuration);
        HideDimPanel();
        // The order matters: the mode is switched first, then the reels are initialized, and last
        // SetExSymbol lays the interrupted grid on them. The effect stays on throughout.
        SetExSlotMode();
        yield return null;
        ReelInitialize();
        SetExSymbol(isScatter);
        yield return Wait.Seconds(afterChangeModeEffectDuration);
        changeModeEffect.SetActive(false);
    }

    void SetExSlotMode()
    {
        // It is the pay of the mode that ends here. On the base grid it stays on the bar until the other candies are added; without one, the bar would
        // wish good luck in between.
        if (slotMode != SlotMode.Scatter)
            ShowWin(0, exSlotMode == SlotMode.Normal ? GetTriggerPay() : 0, 0, WinGrade.None);
        // Only one mode is remembered. A spin match within free games goes back to Free and leaves
        // Normal here, so the end of the free games then leads to the base grid.
        slotMode = exSlotMode;
        exSlotMode = SlotMode.Normal;
        MainMachine.SetOverrideReelGroup(reelGroup, true);
        backgroundControl.Set(slotMode);
        benefitJackpotHUD.UpdateItems(true, false);

        // The bet is the same as before, and a balloon would cover the candies that pop on.
        benefitJackpotHUD.AllTooltipsClose();
        if (!IsNowFreeGame())
        {
            // After free games only their total stays.
            DispatchWinCoins(0, 0, WinGrade.None, true);
            MachineUI.OrNull()?.SwapNormalMode();
            return;
        }
        ShowWin(0, RunningTotal, 0, WinGrade.None);
        MachineUI.OrNull()?.SwapFreespinMode();
        // The free spin counter takes up the numbers it had before the small game.
        DispatchChangeFreespins(exFreespinCurrentCount, exFreespinTotalCount);
    }

    void ReelInitialize()
    {
        Info.UpdateNextReels();
        string[] sent = Info.GetReels() ?? [];
        // A wrong number of strips puts defaultStrip on all reels; with the right number, only a
        // reel whose strip is empty gets it.
        feed.FeedAnew([.. Enumerable.Range(0, reelGroup.Column).Select(i => sent.Length == reelGroup.Column && sent[i].Length > 0 ? sent[i] : defaultStrip)]);
        InitializeMainReels();
    }

    void InitializeMainReels() => Array.ForEach(reelGroup.reelInfoList, info => info.reel.Initialize());

    IEnumerator ContinuePops()
    {
        isEndMiniGame = false;
        info1062.TotalSpinMatchCoins = 0;
        // The candy that started the feature shows its result first, before others pop.
        if (PopsInUse.CandyIndex >= 0)
        {
            SymbolAt(PopsInUse.CandyIndex).SetVisual(SymbolVisualType.Etc3, 0);
            candyResultSFX.Play();
            yield return Wait.Seconds(setCandyDPDelay);
        }
        // With nothing left, the indices are still reset, or the next spin would start behind its
        // first candy.
        if (isRemainCandy)
            yield return CandyPopRoutine();
        else
            ClearCandySymbolData();
    }

    IEnumerator ShowCandyTotal(long pay)
    {
        // The feature's candy is done with; from here on GetTriggerPay has no cell to read in this
        // grid.
        PopsInUse.CandyIndex = -1;
        // Comes before RunningTotal is read for the line below.
        AddToFreeGames(pay);
        info1062.SetTotalCandyPay(IsNowFreeGame(), IsNowFreeGame() ? RunningTotal : pay);
        SetIgnorePayline();
        SetBasePaylinePos();
        // Reset before the routine that permits skipping starts, so a skip of an earlier result
        // can't cut this one short.
        skipResult = false;
        StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
        if (slotMode == SlotMode.Normal)
            info1062.SetForceIsFreeSpin();
        yield return PresentWin(pay, Info.TotalWinCoins);
    }
}
