/*
 * Carries the machine from the base game into the link and back. Two paths lead in: a fresh link
 * goes through the scatter and start states with a popup, while SetEnterLink resumes one that was
 * left, through LinkStartEnter. LinkInTransition and LinkOutTransition do the actual change. They
 * are handed to the popups and also called by the states, and CurrentReelMode lets just the first
 * call take effect. linkResultWinCoin gathers the wins on the way for the result popup and the win
 * display.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Into the link, its popups, and out of it.</summary>
partial class SlotMachine1061
{
    public const string LINK_START_POPUP = "LinkIntroPopup1061", JACKPOT_POPUP = "JackpotPopup1061", LINK_RESULT_POPUP = "LinkResultPopup1061";

    public float jackpotTextAnimTime = 1.5f, introAnimTime = 0.3f, linkResultCoinIntervalTime = 0.5f, linkWinCoinTime = 0.3f;

    readonly ReelsBelowLink reelsBelow = new();
    /// <summary>
    /// Taken before the popup opens and handed to linkFeature by LinkInTransition. A resumed link
    /// passes null instead.
    /// </summary>
    List<string>? currentSymbolList;
    /// <summary>
    /// Zero for a fresh link, the wins so far for a resumed one.
    /// </summary>
    long linkResultWinCoin;

    public bool IsStartPopupOpen { get; private set; }

    string LinkTrigger => extraInfo.IsSuperLink ? TRIGGER_SUPER_LINK : TRIGGER_LINK;

    public void OnLinkScatterAction() => StartRoutine(LinkStartAction());

    /// <summary>Row by row from the top left.</summary>
    public List<string> GetCurrentSymbolList() => [.. reelGroup.ListShown(true).Select(symbol => symbol.id)];

    public IEnumerator SetLinkWinCoin(long coin)
    {
        yield return WaitForSeconds(linkResultCoinIntervalTime);
        linkResultWinCoin += coin;
        linkFeature.sumText.SetNumber(linkResultWinCoin, true, linkWinCoinTime, EasingFunction.Ease.Linear);
        DispatchTotalWinCoins(linkResultWinCoin, linkWinCoinTime);
    }

    public IEnumerator OpenJackpotPopup(int jackpotGrade, long upgradeValue, long jackpotValue)
    {
        // The sign of the grade is ignored: 1 and -1 both mean plate 0. Zero is no valid grade,
        // since it would give index -1.
        int index = Math.Abs(jackpotGrade) - 1;
        long coins = GetCachedJackpotCoins(jackpotGrade, jackpotValue) + upgradeValue;
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1061>(JACKPOT_POPUP, popup => popup.Open(jackpotGrade, coins, jackpotTextAnimTime)));
        // This plate alone takes a new amount once its popup has closed. The others keep what they
        // stood at.
        if (index < cachedJackpotCoins.Count)
            cachedJackpotCoins[index] = Info.GetSuggestFinalJackpotCoins().ElementAtOrDefault(index);
        DispatchCachedJackpots();
    }

    protected override IEnumerable<string> OwnPopups => [LINK_START_POPUP, JACKPOT_POPUP, LINK_RESULT_POPUP];

    protected override IEnumerator LinkRespinScatterState()
    {
        StopRepeatWinningLines(true);
        paylinesHelper.Clear();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        OnLinkScatterAction();
        // A fixed wait, not a wait for the animations that OnLinkScatterAction has begun.
        yield return WaitForSeconds(linkHitDelayTime, true);
        NextState(SlotMachineState.LINK_RESPIN_START);
    }

    protected override IEnumerator LinkRespinStartState()
    {
        currentSymbolList = GetCurrentSymbolList();
        linkResultWinCoin = 0;
        DispatchWinCoins(0, 0, WinGrade.None, true);
        HideDimPanel();
        Info.UpdateNextReels();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        IsStartPopupOpen = true;
        yield return OpenLinkStartPopup();
        IsStartPopupOpen = false;

        // The popup may have been closed before it got to its transition.
        LinkInTransition();
        // LinkInTransition has started the setup as a routine of its own, and the music and the
        // base state must not overtake it.
        while (!linkFeature.IsInitializeEnd)
            yield return null;
        PlayLinkBGM();
        yield return base.LinkRespinStartState();
        yield return WaitForSeconds(introAnimTime);
    }

    protected override IEnumerator LinkRespinEndState()
    {
        yield return OpenLinkResultPopup();
        // Does nothing if the popup has already run it.
        LinkOutTransition();
        normalBGM.Play();
        WinGrade grade = GetWinGrade(linkResultWinCoin);
        yield return IsBigWin(grade)
            ? HitBigwin(grade, linkResultWinCoin, linkResultWinCoin, false, false)
            : HitNormal(grade, linkResultWinCoin, linkResultWinCoin, false, false);
        HideDimPanel();
        ClearAverageBet();
        yield return base.LinkRespinEndState();
    }

    IEnumerator LinkStartAction()
    {
        // Pots and gauge move together, but the end of this routine follows the gauge.
        StartRoutine(potProgress.OnHitTrigger(extraInfo.CurrentPotFeature));
        yield return superBonusUI.OnTriggerGauge(extraInfo.SuperBonusLevel);
    }

    IEnumerator OpenLinkStartPopup() =>
        WaitForClose(OpenOwnPopup<LinkStartPopup1061>(LINK_START_POPUP, popup =>
            popup.Initialize(extraInfo.CurrentPotFeature, LinkInTransition, EnableAutoClose, useVibrate), dimming: 0));

    IEnumerator OpenLinkResultPopup() =>
        WaitForClose(OpenOwnPopup<LinkResultPopup1061>(LINK_RESULT_POPUP, popup =>
            popup.Initialize(linkResultWinCoin, EnableAutoClose, LinkOutTransition, ShareAction), dimming: 0));

    void PlayLinkBGM()
    {
        (extraInfo.IsSuperLink ? superLinkBGM : linkBGM).Play();
        if (extraInfo.IsSuperLink)
            SetAverageBet(extraInfo.AverageBet);
    }

    void LinkInTransition()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
            return;
        normalBGM.Stop();
        // Comes before ShowLink, which reads extraInfo for the trigger and, on the change of mode,
        // for the background.
        extraInfo.SetPotFeature();
        ShowLink();
        StartRoutine(linkFeature.Initialize(currentSymbolList));
    }

    void ShowLink()
    {
        machineBG.SetTrigger(LinkTrigger);
        superBonusUI.SceneObject.SetActive(false);
        DispatchChangeLinkRespins(Info.LinkRespinCurrentCount, Info.LinkRespinRemainCount);
        SetReelMode(ReelMode.LinkRespin);
        OnJackpotHUD(true);
    }

    void LinkOutTransition()
    {
        if (CurrentReelMode != ReelMode.LinkRespin)
            return;
        linkFeature.LinkEnd();
        machineBG.SetTrigger(TRIGGER_NORMAL);
        extraInfo.SetNormalFeature();
        superBonusUI.SceneObject.SetActive(true);
        superBonusUI.Initialize(extraInfo.SuperBonusLevel, false);
        SetReelMode(CalculateReelMode(Info.IsFreespin, Info.IsLinkRespin, Info.IsRespin));
        OnJackpotHUD(false);
        HideDimPanel();
        potProgress.UpdatePotLevel(true);
        Info.UpdateNextReels();
        DispatchReelStripChanged();
        // Strips come first, then the reels are set up anew, and InitializeLinkSymbol last,
        // because it passes on the symbols that the reels hold by then.
        UpdateMainReelStrips();
        InitializeRegularReels();
        InitializeLinkSymbol();
        superLinkBGM.Stop();
        linkBGM.Stop();
    }

    void UpdateMainReelStrips() => feed.FeedAnew(Info.GetReels());

    /// <summary>Takes up the link that the player has left, or else the base game.</summary>
    IEnumerator SetEnterLink()
    {
        if (Info.IsLinkRespin && !Info.IsLinkRespinStart)
        {
            ConvertReelStrip();
            yield return LinkStartEnter();
            yield break;
        }
        InitializeLinkSymbol();
        dimmedSymbolData.Enable = true;
        OnJackpotHUD(false);
        superBonusUI.SceneObject.SetActive(true);
        // A link that is due but not begun goes through the start state, which picks its own
        // music.
        if (Info.IsLinkRespinStart)
            NextState(SlotMachineState.LINK_RESPIN_START);
        else
            normalBGM.Play();
    }

    /// <summary>
    /// This is no iterator: the body runs as soon as it is called, and what the caller waits for is
    /// the enumerator of linkFeature.Initialize.
    /// </summary>
    IEnumerator LinkStartEnter()
    {
        reelsBelow.Keep(Info);
        ShowLink();
        Info.UpdateNextReels();
        // Wins from before the player left count towards the sum, so that the result covers them
        // too.
        linkResultWinCoin = Info.TotalWinCoins;
        PlayLinkBGM();
        return linkFeature.Initialize(null);
    }

    /// <summary>The main reels were filled from the link's strips, and come back with ordinary symbols.</summary>
    void ConvertReelStrip()
    {
        foreach (BaseReel reel in reelGroup.reelInfoList.Select(info => info.reel))
        {
            // Strip and symbols are both changed, because a new strip alone would leave the coins
            // that already lie on the reel.
            VerticalReel1061.ConvertReelStrip(reel.reelStrip);
            for (int i = 0; i < reel.AllSymbolsLength; i++)
                if (reel.GetSymbol(i).isLink)
                    reel.ChangeSymbol(i, DrawOrdinaryID());
        }
    }
}
