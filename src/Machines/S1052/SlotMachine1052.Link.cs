/*
 * Takes the board into a link and back while a popup covers it. LinkInOutSetting asks Info which
 * way to go: EnterLink picks the component and keeps it in currentLinkFeature, LeaveLink brings
 * back the regular reels. The start popup calls it on the way in, OnDelayLinkOutSetting on the way
 * out. LinkStartEnter is the way in for a player who comes back to a running link. The win gathers
 * in linkResultWinCoin between the start state, which clears it, and the end state, which shows
 * it.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Into the link, and out of it.</summary>
partial class SlotMachine1052
{
    public float linkOutTransitionDelayTime = 0.5f;

    readonly ReelsBelowLink reelsBelow = new();
    LinkFeature1052 currentLinkFeature;
    List<string>? currentSymbolList;
    Routine? linkSetup;

    /// <summary>The link's board gives way to the scenery that hides how the link is left, and that to the big win.</summary>
    public override bool HasBigWinAfterBoard =>
        CurrentState == SlotMachineState.LINK_RESPIN_END ? IsInLink || IsBigWin(linkResultWinCoin) : base.HasBigWinAfterBoard;

    /// <summary>Changes the board while a popup covers it.</summary>
    public void LinkInOutSetting()
    {
        if (Info.IsLinkRespinStart)
        {
            EnterLink();
            // A popup's callback can't wait, so the set-up runs on its own and
            // LinkRespinStartState waits for linkSetup.
            linkSetup = StartRoutine(currentLinkFeature.Initialize(currentSymbolList, true));
        }
        else if (Info.IsLinkRespinEnd)
        {
            LeaveLink();
        }
    }

    protected override IEnumerator LinkRespinScatterState()
    {
        stickyManager.ScaleUp();
        machineGroup.ForEachGroupHelper(helper => helper.RemoveAllSubstituteVisualSymbols());
        if (FeatureState == FeatureKind.SuperFree)
            superFreeFeature.LinkRespinScatterState();
        return base.LinkRespinScatterState();
    }

    protected override IEnumerator LinkRespinStartState()
    {
        // Read before EnterLink changes FeatureState, as the list is null outside the base game.
        currentSymbolList = GetCurrentSymbolList();
        DispatchWinCoins(0, 0, WinGrade.None, true);
        HideDimPanel();
        Info.UpdateNextReels();
        MainMachine.ReelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        linkResultWinCoin = 0;
        yield return OpenLinkStartPopup();

        // The popup may have been closed before it got to its transition.
        if (!IsInLink)
            LinkInOutSetting();
        yield return linkSetup;
        if (!info1052.IsFixedLink)
        {
            yield return base.LinkRespinStartState();
            yield break;
        }
        // While IsFixedLink holds, the displays take the larger of suggested and won jackpots, so
        // this comes before OnEndFixedLink.
        SetCachedJackpot();
        info1052.OnEndFixedLink();
        yield return currentLinkFeature.SpinEnd();
        NextState(SlotMachineState.LINK_RESPIN_END);
    }

    protected override IEnumerator LinkRespinEndState()
    {
        CurrentObjects.StopBGM();
        yield return OpenLinkResultPopup();
        linkBottomUI.Close();
        // Runs beside the popup: the board changes a set time after this line, not when the popup
        // closes, and both must be over before the win is shown.
        Routine leaving = StartRoutine(OnDelayLinkOutSetting());
        yield return OpenLinkEndPopup();
        yield return leaving;
        WinGrade grade = GetWinGrade(linkResultWinCoin);
        bool isFree = Info.IsFreespin || Info.IsFreespinEnd;
        long total = isFree ? Info.TotalWinCoins : linkResultWinCoin;
        yield return IsBigWin(grade) ? HitBigwin(grade, linkResultWinCoin, total, isFree, false) : HitNormal(grade, linkResultWinCoin, total, isFree, false);
        HideDimPanel();
        yield return base.LinkRespinEndState();
    }

    /// <summary>
    /// Has no yield, so the link is entered as soon as this is called; only the steps of Initialize
    /// are left to wait for.
    /// </summary>
    IEnumerator LinkStartEnter()
    {
        // The base game has its symbols from the extras.
        if (Info.IsFreespin)
            reelsBelow.Keep(Info);
        EnterLink();
        Info.UpdateNextReels();
        return currentLinkFeature.Initialize(null, false);
    }

    IEnumerator OnDelayLinkOutSetting()
    {
        yield return WaitForSeconds(linkOutTransitionDelayTime);
        LinkInOutSetting();
    }

    void EnterLink()
    {
        // Super links belong to super free spins that are running; a link that comes before they
        // start is a plain one.
        bool isSuper = extraInfo.IsSuperFreeFeature && (Info.IsFreespin || Info.IsFreespinEnd);
        FeatureState = isSuper ? FeatureKind.SuperLink : FeatureKind.Link;
        currentLinkFeature = isSuper ? superLinkFeature : linkFeature;
        DispatchChangeLinkRespins(Info.LinkRespinCurrentCount, Info.LinkRespinRemainCount);
        SetReelMode(ReelMode.LinkRespin);
    }

    void LeaveLink()
    {
        currentLinkFeature.LinkEnd();
        bool isFree = Info.IsFreespin || Info.IsFreespinStart || Info.IsFreespinEnd;
        if (isFree)
            extraInfo.SetLinkNextFreeFlag();

        // The reels that come back take their strips as they appear.
        Info.UpdateNextReels();
        // A link won together with free spins goes to Normal here, because FreespinStartState
        // brings in the free kind behind its intro.
        FeatureState = isFree && !Info.IsFreespinStart ? FreeKind : FeatureKind.Normal;
        SetReelMode(CalculateReelMode(Info.IsFreespin, Info.IsLinkRespin, Info.IsRespin));
        DispatchReelStripChanged();
        UpdateMainReelStrips();
        InitializeRegularReels();
        HideDimPanel();
        if (Info.IsFreespinStart)
            MachineUI.OrNull()?.SwapNormalMode();
        if (info1052.IsFixedLink)
            info1052.OnInitFixedLink();
    }
}
