/*
 * Leads from the frames into the link respins, pays their result and restores the reels.
 * LinkRespinScatterState reads the frames into cachedFrameInfo and has DimBaseReels fill
 * symbolInfo; LinkRespinStart hands both to linkFeature, and LinkRespinEndState uses
 * cachedFrameInfo once more to mark the base symbols. A player who returns in the middle of a link
 * skips the scatter state: EnterState sets isEnterLink, RememberLinkGrid has filled symbolInfo,
 * and the frames are read on the way in.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>From the coins in the frames into the link, and back.</summary>
partial class SlotMachine1054
{
    const float LinkEnterTime = 1.5f, LinkPaidTime = 1;

    public float linkScatterStartDelay = 0.7f, linkScatterEndDelay = 2.2f, linkFeatureAfterDelay = 0.3f;

    readonly Dictionary<SymbolPosition, LinkFeature1054.SaveSymbolInfo> symbolInfo = [];
    Dictionary<SymbolPosition, int> cachedFrameInfo = [];
    bool isEnterLink;

    FeatureLook? Look => GetComponentInChildren<FeatureLook>();

    protected override IEnumerator LinkRespinScatterState()
    {
        StopRepeatWinningLines(true);
        HideDimPanel();
        ClearFrameholdReel(false, false);
        // Has to be read before DimBaseReels, which looks up the wild cells in it.
        cachedFrameInfo = frameholdFeature.GetFrameInfo();
        frameholdReelGroup.SceneObject.SetActive(true);
        frameholdFeature.ConversionFrameReel(cachedFrameInfo);
        coinManager.UpdateDPCoins(frameholdReelGroup);
        yield return WaitForSeconds(linkScatterStartDelay);

        frameholdManager.RemoveAllFramehold(false);
        frameholdFeature.HitDPSymbol();
        DimBaseReels();
        linkCountHUD.InitCount(Info.LinkRespinRemainCount);
        // Slot type Link also shows the link count HUD, hides the other two and changes the music,
        // all through SlotTypeEffect.
        SetupSlotType(SlotType.Link);
        Look?.ChangeInView(ReelMode.LinkRespin);
        linkFeature.PlayIntro();
        yield return WaitForSeconds(linkScatterEndDelay);
        NextState(SlotMachineState.LINK_RESPIN_START);
    }

    protected override IEnumerator LinkRespinStartState()
    {
        DispatchWinCoins(0, 0, WinGrade.None, true);
        LinkRespinStart();
        frameholdReelGroup.SceneObject.SetActive(false);
        // Named before the early exit below, so that both ways out lead to the same state.
        NextState(SlotMachineState.RESULT_END);
        if (!isEnterLink)
            yield break;
        // Cleared at once, so the longer entry is played once for a return and not for a link won
        // later in the session.
        isEnterLink = false;
        yield return FreespinEntryCount == SUPERBONUS_ENTRY_COUNT ? SuperFreespinEntryEffect() : WaitForSeconds(LinkEnterTime);
    }

    protected override IEnumerator LinkRespinEndState()
    {
        // Adding up can't be hurried.
        DispatchEnableSpinButton(false);
        // The final spin has its own music, which gives way to the normal link music before the
        // coins are added up.
        if (linkFeature.IsPlayFinalLinkspinBGM)
        {
            linkFeature.StopFinalLinkSpinBGM();
            PlayBGM(SlotType.Link);
        }
        linkCountHUD.InitCount(0);
        // Wins without a jackpot have a negative index and drop out. ToDictionary throws on a
        // repeated key, so one win is kept for each jackpot: indexes -1, 2, 2 leave a single entry
        // for 2, with the coins of the first.
        Dictionary<int, long> jackpotPayInfo = Info.SpinResult.Wins.Where(win => win.jackpot >= 0).DistinctBy(win => win.jackpot).ToDictionary(win => win.jackpot, win => win.winCoins);
        yield return linkFeature.LinkResultEffect(Info.SpinResult.JackpotGrade, extraDataManager.SuperFreespinMultiple, jackpotPayInfo);
        yield return LinkResultPay();
        yield return WaitForSeconds(LinkPaidTime);
        yield return Cover(ReelMode.Regular);
        linkFeature.DisposeFeature();
        HideDimPanel();
        // Leaves slot type Link before the base class ends the respins, so frames and gauges
        // already belong to the game that is returned to.
        LinkEndEffect();
        DispatchUseSpinUI(false);
        yield return base.LinkRespinEndState();

        // The free spins have yet to be left.
        if (Info.IsFreespinEnd)
            Look?.ChangeInView(ReelMode.Free);
        ChangeFrameVisual(cachedFrameInfo);
        yield return WaitForSeconds(linkFeatureAfterDelay);
    }

    /// <summary>A player who comes back finds the link's grid with all that has landed on it.</summary>
    void RememberLinkGrid()
    {
        // Without symbols from Info the loop does nothing. Numbers beyond the grid's cells are cut
        // off, and a cell that is already noted is overwritten.
        foreach ((int cell, int id) in (Info.GetSyms() ?? []).Take(Sheet1054.Cells).Index())
            symbolInfo[ConvertReelIndexToBaseReelPosition(cell)] = new($"{id}");
    }

    /// <summary>Notes what the link's cells begin with. One of them has no room for a long symbol.</summary>
    void DimBaseReels()
    {
        // Cells of an earlier link must not remain, as linkFeature starts from this dictionary.
        symbolInfo.Clear();
        foreach (SymbolPosition position in Enumerable.Range(0, Sheet1054.Cells).Select(ConvertReelIndexToBaseReelPosition))
        {
            Symbol symbol = GetBaseSymbol(position);
            // A cell without a frame is missing from the dictionary and counts as 0.
            bool isWild = cachedFrameInfo.GetValueOrDefault(position) == Sheet1054.Wild;
            symbol.ClearVisualDelegate();
            symbol.SetVisual(isWild ? SymbolVisualType.Etc4 : SymbolVisualType.Etc3, 0);
            // The wild wins over the symbol beneath it. A symbol whose id ends in LONG_SYMBOL_ID
            // is noted as LastOrdinary, and others keep their own id.
            symbolInfo[position] = new(isWild ? $"{Sheet1054.Wild}" : symbol.id.EndsWith(LONG_SYMBOL_ID, StringComparison.Ordinal) ? $"{Sheet1054.LastOrdinary}" : symbol.id);
        }
        // The loop above only reaches main rows. Scatters and long symbols in the hidden rows are
        // dimmed here, or they would keep their bright look beside the dimmed ones.
        foreach (BaseReel reel in baseReelGroup.reelInfoList.Select(info => info.reel))
            foreach (Symbol hidden in Enumerable.Range(0, reel.AllSymbolsLength).Where(reel.IsSubIndex).Select(i => reel.GetSymbol(i)))
                if (hidden.id is SCATTER_SYMBOL_ID or LONG_SYMBOL_ID)
                    hidden.SetVisual(SymbolVisualType.Etc3, 0);
    }

    void LinkRespinStart()
    {
        SetReelMode(ReelMode.LinkRespin);
        DispatchUseSpinUI(true);
        DispatchChangeLinkRespins(Info.LinkRespinCurrentCount, Info.LinkRespinRemainCount);
        Info.UpdateNextReels();
        // On a return the scatter state has not run, so there is nothing cached yet.
        if (cachedFrameInfo.Count == 0)
            cachedFrameInfo = frameholdFeature.GetFrameInfo();
        linkFeature.InitializeFeature(cachedFrameInfo, symbolInfo, Info.LinkRespinRemainCount);
    }

    /// <summary>
    /// Not an iterator: the panel is removed on the call itself, and the chosen routine is handed
    /// back to be waited for. Only a win below the big ones gets the routine that lets the player
    /// skip.
    /// </summary>
    IEnumerator LinkResultPay()
    {
        long win = Info.SpinResult.WinCoinsTotal;
        WinGrade grade = GetWinGrade(win);
        linkFeature.RemoveHitPannel();
        if (IsBigWin(grade))
            return HitBigwin(grade, win, Info.TotalWinCoins, false);
        StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
        return HitNormal(grade, win, Info.TotalWinCoins, false);
    }

    /// <summary>A link on the last free spin goes back to those too, to end them.</summary>
    void LinkEndEffect()
    {
        // On the last free spin IsFreespinEnd alone may tell that the link belongs to a free
        // series, so both are asked.
        bool isFree = Info.IsFreespin || Info.IsFreespinEnd;
        frameholdManager.RemoveAllFramehold(false);
        // Set before ShowFrames, because FrameholdPositionList picks its list by the current type.
        // During the link that type was Link, so super is recognised by the average bet.
        SetupSlotType(!isFree ? SlotType.Base : IsSuperBonus ? SlotType.Super : SlotType.Free);
        ShowFrames(FrameholdPositionList, UpdateType.FeatureEnd);
        if (currentSlotType == SlotType.Super)
            superBonusHUD.UpdateSuperGauge(-1, true);
        else if (isFree)
            superBonusHUD.UpdateScatterGauge(true);
    }

    void ChangeFrameVisual(Dictionary<SymbolPosition, int> frameInfo)
    {
        foreach ((SymbolPosition position, int result) in frameInfo)
        {
            Symbol symbol = GetBaseSymbol(position);
            // Link symbols keep the look they have; the others show a wild or a normal frame and
            // are locked in it until, for one, OnTotalBetChangeHandler unlocks them.
            if (symbol.isLink)
                continue;
            symbol.SetVisual(SymbolVisualType.Idle, (int)(result == Sheet1054.Wild ? SymbolVisualIndex.FrameWild : SymbolVisualIndex.FrameNormal));
            symbol.LockVisual();
        }
    }
}
