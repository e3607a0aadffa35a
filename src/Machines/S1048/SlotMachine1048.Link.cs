/*
 * Takes the machine into the link, holds its win and brings it back to the normal reels.
 * LinkRespinStartState and LinkRespinEndState each show a popup and start the same transition,
 * which calls LinkInOutSetting once it covers the screen, so that the scene is swapped unseen. In
 * between, SetLinkWinCoin adds each win to linkResultWinCoin, and ResultEndState makes that sum
 * the total when the link is over. LinkStartEnter goes into the link without popup or transition,
 * and takes the sum so far from Info.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Into the link and out of it. Its win is added up here, and credited at its end.</summary>
partial class SlotMachine1048
{
    const float LinkPopupAlpha = 0.6f;

    public float linkStartDelayTime = 0.2f;
    public float linkEndDelayTime = 0.5f;
    public float linkEndWaitTime = 1;
    public SceneObject linkTransition;
    public LinkFeature1048 linkFeature;
    public LinkBottomUI1048 linkBottomUI;
    public QuickHitLinkPopup1048 quickHitLinkPopup;
    public SoundPlayer linkBGM;
    public SoundPlayer linkIntroPopupSound;
    public SoundPlayer linkTransitionSound;

    /// <summary>
    /// Filled only by LinkStartEnter and shown again by LeaveLinkMode.
    /// </summary>
    readonly ReelsBelowLink reelsBelow = new();
    /// <summary>
    /// Symbol ids on the reels as the link starts, or null when the normal scene was not active.
    /// </summary>
    List<string>? currentSymbolList;
    long linkResultWinCoin;
    /// <summary>
    /// Set at the end of LeaveLinkMode, and awaited by LinkRespinEndState.
    /// </summary>
    bool isLinkOutSet;

    /// <summary>Called by the transition when it covers everything.</summary>
    public void LinkInOutSetting()
    {
        // The same callback serves both directions, and Info tells which. In neither state it does
        // nothing.
        if (Info.IsLinkRespinStart)
        {
            EnterLinkMode();
            StartRoutine(linkFeature.Initialize(currentSymbolList, cachedJackpotCoins));
            linkBottomUI.OnStart(0);
        }
        else if (Info.IsLinkRespinEnd)
        {
            LeaveLinkMode();
        }
    }

    /// <param name="jackpotGrade">Among the link's five.</param>
    public IEnumerator QuickHitLinkJackpotPopup(int jackpotGrade, int multiCount, long coins)
    {
        linkBGM.Pause();
        // Has to be active before the wait below, which ends as soon as the popup has switched
        // itself off.
        quickHitLinkPopup.SceneObject.SetActive(true);
        quickHitLinkPopup.Open(jackpotGrade, multiCount, coins, PlayWinSound);
        yield return Wait.While(() => quickHitLinkPopup.SceneObject.ActiveSelf);
        linkBGM.Resume();
    }

    public IEnumerator SetLinkWinCoin(long coinValue)
    {
        // This method has no yield, so the sum grows at the call itself, and the returned
        // enumerator only moves the display. With 1000 held, a win of 500 shows 1500.
        linkResultWinCoin += coinValue;
        MachineUI?.ShowHeldCoins(linkResultWinCoin);
        return linkBottomUI.UpdateWinCoin(linkResultWinCoin);
    }

    protected override IEnumerator LinkRespinScatterState()
    {
        // A stacked win stays uncredited here, since it is paid with the total later on.
        if (!Info.IsStackedTotalWin)
        {
            EarnCoins(Info.SpinResult.WinCoinsTotal);
            EarnPearls(Info.TotalWinPearls);
            EarnTickets(Info.TotalWinTickets);
        }

        yield return WaitForSeconds(GetResultEndDelay());
        yield return base.LinkRespinScatterState();
    }

    protected override IEnumerator LinkRespinStartState()
    {
        ShowWin(0, 0, 0, WinGrade.None);
        // Tall wilds are split before the symbols are saved and their ids are listed, so that both
        // see the reels after the split. The list must be ready before the transition, whose
        // callback hands it to linkFeature.
        SplitTallWilds();
        SaveSymbols(true);
        HideDimPanel();
        Info.UpdateNextReels();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        linkResultWinCoin = 0;
        currentSymbolList = normalFeature.ActiveSelf ? [.. reelGroup.ListShown().Select(symbol => symbol.id)] : null;
        normalBGM.Stop();
        linkIntroPopupSound.Play();
        yield return WaitForClose(OpenOwnPopup<LinkStartPopup1048>(LINK_START_POPUP_1048, popup => popup.Initialize(EnableAutoClose, useVibrate), LinkPopupAlpha));
        PlayLinkTransition();
        yield return Wait.While(() => linkTransition.ActiveSelf);
        linkBGM.Play();
        yield return Wait.Seconds(linkStartDelayTime);
        NextState(SlotMachineState.RESULT_END);
    }

    public override bool HasBigWinAfterBoard => CurrentState == SlotMachineState.LINK_RESPIN_END ? IsBigWin(linkResultWinCoin) : base.HasBigWinAfterBoard;

    protected override IEnumerator LinkRespinEndState()
    {
        // Cleared before the transition starts. Left true from an earlier link, it would let the
        // wait below pass before the reels are back.
        isLinkOutSet = false;
        yield return Wait.Seconds(linkEndDelayTime);
        linkBottomUI.OnEnd();
        linkBGM.Stop();
        yield return WaitForClose(OpenOwnPopup<LinkResultWinPopup1048>(LINK_RESULT_POPUP_1048, popup =>
            popup.Initialize(linkResultWinCoin, EnableAutoClose, ShareAction), LinkPopupAlpha));
        // Either branch shows the whole sum of the link, and a big win is played out before the
        // transition begins.
        if (IsBigWin(linkResultWinCoin))
            yield return HitBigwin(GetWinGrade(linkResultWinCoin), linkResultWinCoin, linkResultWinCoin, false);
        else
            ShowWin(linkResultWinCoin, linkResultWinCoin, 0, WinGrade.None);
        PlayLinkTransition();
        yield return Wait.Until(() => isLinkOutSet);
        normalBGM.Play();
        if (autoSpin)
            yield return Wait.Seconds(linkEndWaitTime);
        yield return base.LinkRespinEndState();
    }

    protected override IEnumerator ResultEndState()
    {
        // Replaces the total and does not add to it, so linkResultWinCoin must already hold
        // whatever was won before LinkStartEnter.
        if (Info.IsLinkRespinEnd)
            Info.TotalWinCoins = linkResultWinCoin;

        // The wins of a link are stacked like those of free spins: nothing is credited until it ends.
        Info.IsStackedTotalWin |= Info.IsLinkRespin;
        return base.ResultEndState();
    }

    void PlayLinkTransition()
    {
        linkTransition.SetActive(true);
        linkTransitionSound.Play();
    }

    void EnterLinkMode()
    {
        DispatchChangeLinkRespins(Info.LinkRespinCurrentCount, Info.LinkRespinRemainCount);
        SetReelMode(ReelMode.LinkRespin);
        ChangeScene(LINK_TRIGGER);
    }

    /// <summary>
    /// The reels are kept before UpdateNextReels changes Info, so that LeaveLinkMode can show them
    /// again.
    /// </summary>
    IEnumerator LinkStartEnter()
    {
        reelsBelow.Keep(Info);
        EnterLinkMode();
        Info.UpdateNextReels();
        linkResultWinCoin = Info.TotalWinCoins;
        MachineUI?.ShowHeldCoins(linkResultWinCoin);
        linkBottomUI.OnStart(linkResultWinCoin);
        yield return linkFeature.Initialize(null, cachedJackpotCoins);
    }

    /// <summary>
    /// Reels and strips are set up before LoadSymbols and reelsBelow put symbols on them. The flag
    /// comes last, because it lets LinkRespinEndState go on.
    /// </summary>
    void LeaveLinkMode()
    {
        linkFeature.LinkEnd();
        SetReelMode(CalculateReelMode(Info.IsFreespin, Info.IsLinkRespin, Info.IsRespin));
        ChangeScene(NORMAL_TRIGGER);
        Info.UpdateNextReels();
        DispatchReelStripChanged();
        UpdateMainReelStrips();
        InitializeRegularReels();
        HideDimPanel();
        LoadSymbols();
        reelsBelow.Show(MainMachine);
        TotalBetChange();
        StartRoutine(OnInitPotLv());
        SetIdleLoopSymbols(idleLoopVisual);
        isLinkOutSet = true;
    }

    void UpdateMainReelStrips() => feed.FeedAnew(Info.GetReels());

    /// <summary>
    /// Runs as a routine of its own, so that LeaveLinkMode need not wait for the pot to become
    /// active.
    /// </summary>
    IEnumerator OnInitPotLv()
    {
        yield return PotIsShown;
        topBubble.OnBubbleLvInit(PotLevel);
        topBubble.SetSkin();
    }
}
