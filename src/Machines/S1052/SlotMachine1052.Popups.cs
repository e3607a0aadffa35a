/*
 * Opens the machine's popups and waits for them to close, and keeps two amounts:
 * cachedJackpotCoins, which the displays show, and linkResultWinCoin, the link's win so far. A
 * jackpot popup takes its amount from the caller or the cache, and that one entry is then renewed.
 * SetLinkWinCoin adds to the win, which the result popup and LinkRespinEndState read later. Two
 * popups also drive the scenery: the free spins popup starts the intro as it closes, and the link
 * start popup calls LinkInOutSetting.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The machine's own popups, and the jackpots that its displays show.</summary>
partial class SlotMachine1052
{
    public const string LINK_START_POPUP = "LinkStartPopup1052", LINK_RESULT_POPUP = "LinkResultPopup1052", LINK_END_POPUP = "LinkEndPopup1052";
    public const string FREESPIN_START_POPUP = "FreeStartPopup1052", FREESPIN_RESULT_POPUP = "FreeResultPopup1052", FREESPIN_EXTRA_POPUP = "ExtraFreePopup1052";
    public const string SUPER_FREESPIN_START_POPUP = "SuperFreeStartPopup1052", SUPER_FREESPIN_EXTRA_POPUP = "SuperExtraFreePopup1052";
    public const string SUPER_FREESPIN_RESULT_POPUP = "SuperFreeResultPopup1052", JACKPOT_POPUP = "JackpotPopup1052", INTRO_POPUP = "IntroPopup1052";

    public SoundPlayer introPopupSound, freeStartPopupSound, superFreeStartPopupSound, freeEndPopupSound, superFreeEndPopupSound, linkEndPopupSound, superLinkEndPopupSound;
    public float jackpotTextAnimTime = 1.5f, jackpotPopupOpenDelayTime = 0.5f, jackpotPopupCloseDleayTime = 0.5f, linkResultCoinIntervalTime = 0.5f;

    /// <summary>
    /// One entry for each grade: grand at 0, mini at 4. It is a copy, so that renewing an entry
    /// leaves Info's list alone.
    /// </summary>
    List<long> cachedJackpotCoins = [];
    long linkResultWinCoin;

    /// <param name="jackpotGrade">From -1 for the grand to -5 for the mini.</param>
    public IEnumerator OpenLinkJackpotPopup(int jackpotGrade, long jackpotValue)
    {
        int index = Math.Abs(jackpotGrade) - 1;
        // Fixed before the waits, so that a jackpot update meanwhile doesn't change what the popup
        // shows.
        long coins = GetCachedJackpotCoins(jackpotGrade, jackpotValue);
        yield return WaitForSeconds(jackpotPopupOpenDelayTime);
        CurrentObjects.PauseBGM(true);
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1052>(JACKPOT_POPUP, popup => popup.Open(jackpotGrade, coins, jackpotTextAnimTime), dimming: 0));
        CurrentObjects.PauseBGM(false);
        // Only the won entry starts anew; the others keep their amounts. An index past the end
        // changes nothing, and a suggested list that is too short gives 0.
        if (index < cachedJackpotCoins.Count)
            cachedJackpotCoins[index] = Info.GetSuggestFinalJackpotCoins().ElementAtOrDefault(index);
        DispatchChangeJackpotCoins(cachedJackpotCoins, false);
        yield return WaitForSeconds(jackpotPopupCloseDleayTime);
    }

    /// <summary>
    /// Zero stands for no amount given: (-5, 0) reads entry 4 of the cache, while (-5, 300) gives
    /// 300. A grade beyond the list gives 0.
    /// </summary>
    public long GetCachedJackpotCoins(int jackpotGrade, long jackpotValue) => jackpotValue != 0 ? jackpotValue : cachedJackpotCoins.ElementAtOrDefault(Math.Abs(jackpotGrade) - 1);

    /// <summary>A link without respins has reset its jackpots already; the displays show what it wins.</summary>
    public override void DispatchChangeJackpotCoins(List<long> jackpotList)
    {
        // In a fixed link, suggested 100 and won 250 give 250. Zip stops at the shorter list.
        cachedJackpotCoins = info1052.IsFixedLink ? [.. jackpotList.Zip(extraInfo.GetJackpotList(jackpotList.Count), Math.Max)] : [.. jackpotList];
        base.DispatchChangeJackpotCoins(cachedJackpotCoins);
    }

    public void SetCachedJackpot() => DispatchChangeJackpotCoins(Info.GetSuggestJackpotCoins());

    public void OnLinkBottomUI() => linkBottomUI.Open();

    public IEnumerator SetLinkWinCoin(long coin)
    {
        yield return WaitForSeconds(linkResultCoinIntervalTime);
        linkResultWinCoin += coin;
        yield return linkBottomUI.SetCoins(linkResultWinCoin);
        bool isFree = Info.IsFreespin || Info.IsFreespinEnd;
        // In free spins with a total of 2000 both displays are left as they are; with a total of 0
        // both get the link's win. Outside free spins only the total is sent.
        if (isFree && Info.TotalWinCoins != 0)
            yield break;
        if (isFree)
            DispatchWinCoins(linkResultWinCoin, 0, WinGrade.None, true);
        DispatchTotalWinCoins(linkResultWinCoin, 0);
    }

    protected override IEnumerable<string> OwnPopups =>
    [
        LINK_START_POPUP, LINK_RESULT_POPUP, LINK_END_POPUP, FREESPIN_START_POPUP, FREESPIN_RESULT_POPUP, FREESPIN_EXTRA_POPUP,
        SUPER_FREESPIN_START_POPUP, SUPER_FREESPIN_EXTRA_POPUP, SUPER_FREESPIN_RESULT_POPUP, JACKPOT_POPUP, INTRO_POPUP,
    ];

    protected override IEnumerator OpenFreespinPopup()
    {
        bool isSuper = extraInfo.IsSuperFreeFeature;
        (isSuper ? superFreeStartPopupSound : freeStartPopupSound).Play();
        // The intro starts as the popup begins to close. If no popup opens, FreespinStartState
        // starts it instead.
        yield return isSuper
            ? WaitForClose(OpenOwnPopup<SuperFreespinStartPopup1052>(SUPER_FREESPIN_START_POPUP, popup =>
                popup.Initialize(Info.FreespinTotalCount, extraInfo.WheelOuterIndex, EnableAutoClose, useVibrate, true))?.OnStartClosing(ShowFreeIntro))
            : WaitForClose(OpenOwnPopup<FreeSpinPopup>(FREESPIN_START_POPUP, popup => popup.Initialize(Info.FreespinTotalCount, EnableAutoClose, useVibrate, true))?.OnStartClosing(ShowFreeIntro));
        PopupSystem.Instance.BackgroundHideImmediate();
    }

    protected override IEnumerator OpenExtraSpinPopup() => OpenExtraSpinPopup(extraInfo.IsSuperFreeFeature ? SUPER_FREESPIN_EXTRA_POPUP : FREESPIN_EXTRA_POPUP);

    /// <summary>
    /// Has no yield, so the sound plays and the popup opens as soon as this is called; the caller
    /// only waits for the close.
    /// </summary>
    protected override IEnumerator OpenResultWinPopup()
    {
        bool isSuper = extraInfo.IsSuperFreeFeature;
        (isSuper ? superFreeEndPopupSound : freeEndPopupSound).Play();
        return WaitForClose(OpenOwnPopup<ResultWinPopup>(isSuper ? SUPER_FREESPIN_RESULT_POPUP : FREESPIN_RESULT_POPUP, popup =>
            popup.Initialize(Info.TotalWinCoins, EnableAutoClose, null), dimming: 0));
    }

    IEnumerator OpenIntroPopup()
    {
        introPopupSound.Play();
        return WaitForClose(OpenOwnPopup<IntroPopup1052>(INTRO_POPUP, popup => popup.Initialize(holdType == HoldType.Off, true, false)));
    }

    IEnumerator OpenLinkStartPopup()
    {
        CurrentObjects.StopBGM();
        return WaitForClose(OpenOwnPopup<LinkStartPopup1052>(LINK_START_POPUP, popup =>
        {
            // The second number is the cell count for a fixed link, and 0 for one with respins.
            popup.Announce(Info.LinkRespinRemainCount, info1052.IsFixedLink ? stickyManager.CellCount : 0);
            popup.Initialize(LinkInOutSetting, EnableAutoClose, useVibrate);
        }, dimming: 0));
    }

    IEnumerator OpenLinkResultPopup()
    {
        (extraInfo.IsSuperFreeFeature ? superLinkEndPopupSound : linkEndPopupSound).Play();
        return WaitForClose(OpenOwnPopup<LinkResultPopup1052>(LINK_RESULT_POPUP, popup =>
            popup.Initialize(linkResultWinCoin, EnableAutoClose, ShareAction), dimming: 0));
    }

    /// <summary>
    /// Gets no callback for the board, unlike the start popup: OnDelayLinkOutSetting changes it by
    /// time.
    /// </summary>
    IEnumerator OpenLinkEndPopup() => WaitForClose(OpenOwnPopup<FeaturePopup>(LINK_END_POPUP, popup => popup.Initialize(true, false)));
}
