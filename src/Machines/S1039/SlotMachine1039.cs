/*
 * Runs the machine as a chain of overridden coroutine states, from entering through spin start,
 * stop and end to the hit. Each does its own work and then usually yields to the base state;
 * during a link respin that work goes to linkFeature. Incoming data is checked by FindFault, then
 * ParsingExtras spreads its extras over mysteryIds, currentMode, unlockedCount and the coin lists,
 * which the states and the public getters read. OnSlotMachineAwake connects the reel, effect and
 * strip events to their handlers.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Nine reels of one cell each. Pumpkins stay where they land, and three of them start a link on one grid or on four.</summary>
public sealed partial class SlotMachine1039 : SlotMachine
{
    public const string POPUP_JACKPOT = "JackpotPopup1039", POPUP_LINK_START = "PumpkinLinkStartPopup", POPUP_LINK_RESULT = "LinkResultPopup";
    public const string STATE_REGULAR_FM = "RegularFullMatchState";
    public const string ANIM_LINK = "link", ANIM_BONANZA = "bonanza", ANIM_IMMEDIATELY = "immediately";
    public const string ANIM_EMPHASIS = "emphasis", ANIM_LIGHT = "light", ANIM_WAIT = "wait", ANIM_HIT = "hit";
    public const string SYMBOL_GRAND = "8", SYMBOL_MAJOR = "7", SYMBOL_MINOR = "6", SYMBOL_MINI = "5";
    public const string SYMBOL_M_NORMAL = "9", SYMBOL_M_LINK = "10", SYMBOL_UNLOCK = "13", SYMBOL_NULL = "10000";
    public const int LINK_TRIGGER_COUNT = 3;

    const int Cells = Sheet1039.Cells, LastReel = Cells - 1;

    public static readonly string[] LINK_SYMBOLS_ON_BASE = ["16", "17", "18", "19", "22", "23", "24", "25", "26", "27", "28", "29"];
    /// <summary>
    /// Id 11 counts as a link symbol only while the link is on, so IsLinkSymbolID needs to be told
    /// the mode.
    /// </summary>
    public static readonly string[] LINK_SYMBOLS_ON_LINK = ["11", .. LINK_SYMBOLS_ON_BASE];
    public static readonly string[] SYMBOL_IDS_NOT_LINK = ["1", "2", "3", "4", "5", "6", "7", "8"];

    /// <summary>
    /// SetupPopups and RemovePopups both walk this list, so a name added here is registered and
    /// removed alike.
    /// </summary>
    static readonly string[] winPopups = [POPUP_NAME_BIGWIN, POPUP_NAME_HUGEWIN, POPUP_NAME_MEGAWIN, POPUP_NAME_EPICWIN];

    public float spinForceStopDelay = 0.35f;
    public float spinEndDelay = 0.15f;
    public ZoomInOut1039 zoomInOut;
    public SlotUI1039 slotUI;
    public ReelGroup mainReelGroup;
    public ReelStripFeed mainReelStripFeed;

    [Plays(ANIM_EMPHASIS, ANIM_LIGHT, ANIM_WAIT, ANIM_HIT)]
    public Animator machineLight;

    public float regularBigwinHitDelayTime = 0.8f;
    public float linkBigwinHitDelayTime;
    public SoundPlayer bgmNormal;
    public EffectPlayer1039 effectPlayer;

    /// <summary>What each pumpkin is worth, in line bets.</summary>
    readonly Dictionary<string, long> dpDic = [];

    /// <summary>
    /// One entry per cell; an empty text means that the cell hides no mystery result.
    /// </summary>
    readonly string[] mysteryIds = [.. Enumerable.Repeat("", Cells)];
    /// <summary>
    /// The coin values lie flat, grid after grid, with Cells entries each. With nine cells,
    /// GetLinkCoinValue(4, 2) reads entry 4 + 9 * 2 = 22.
    /// </summary>
    readonly long[] linkCoinTotalValueList = new long[Sheet1039.Grids], linkCoinValueList = new long[Sheet1039.Coins.Length];
    Mode currentMode;
    int unlockedCount;

    public enum Mode
    {
        /// <summary>
        /// ParsingExtras casts a number from the extras straight to this enum, so the values have
        /// to keep matching that data.
        /// </summary>
        Normal = 0,
        Link = 1,
        Bonanza = 2,
    }

    public bool IsBonanaza => currentMode == Mode.Bonanza;

    IEnumerable<BaseReel> MainReels => mainReelGroup.reelInfoList.Select(info => info.reel);

    public string GetMysteryResultID(int reelIndex) => mysteryIds[reelIndex];

    public long GetLinkCoinValue(int reelIndex, int arrayIndex) => linkCoinValueList[reelIndex + Cells * arrayIndex];

    public bool IsLinkSymbolID(string id, bool isLinkMode) => (isLinkMode ? LINK_SYMBOLS_ON_LINK : LINK_SYMBOLS_ON_BASE).Contains(id);

    public void LightOnMachine() => machineLight.SetTrigger(ANIM_LIGHT);

    public void PlayBGMNormal() => bgmNormal.Play();

    public void StopBGMNormal() => bgmNormal.Stop();

    public LinkSymbol1039? SetDirecttPay(LinkSymbol1039? symbol)
    {
        // Jackpot pumpkins are left untouched, a Sum pumpkin starts at 0, and the others take
        // their pay by symbol id, or 0 for an id without one. Null passes through, so callers can
        // wrap a lookup that may find nothing.
        if (symbol is { linkType: not LinkSymbol1039.LinkType.Jackpot })
            symbol.SetDP(symbol.linkType == LinkSymbol1039.LinkType.Sum ? 0 : dpDic.GetValueOrDefault(symbol.symbol.id));
        return symbol;
    }

    public void AddSymbolAddedEvent(ReelGroup group)
    {
        // Symbols are added while the reels turn, so each gets its pay at that moment instead of
        // once at the start.
        foreach (ReelGroup.ReelInfo info in group.reelInfoList)
            info.reel.OnSymbolAdded.Add(added =>
            {
                SetDirecttPay(LinkSymbol1039.Of(added.symbol));
                added.symbol.Transform.SetAsFirstSibling();
            });
    }

    public override void StopSpin(SpinData spinData)
    {
        // The count tells whether the base call took in a new result. If it did not move, the
        // extras are not parsed again and the cached values stay.
        long before = Info.SpinResult.UpdatedCount;
        base.StopSpin(spinData);
        if (Info.SpinResult.UpdatedCount == before)
            return;
        ParsingExtras();
        if (Info.IsLinkRespinEnd)
            CacheLinkJackpotCoins();
    }

    /// <summary>
    /// The extras are looked at only when the base finds no fault. They are read from spinData
    /// without a null check, so the base has to report a missing one.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        base.FindFault(spinData) ?? FindExtrasFault(spinData!.extras, spinData.link_respin + spinData.link_respin_cnt > 0);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindExtrasFault(enterData.extras, enterData.link_respin > 0);

    protected override void PostInitialize(EnterData enterData)
    {
        // The pays are stored before the base initialises, so that symbols set up there can
        // already find theirs. Zip stops at the shorter list, and an id given twice keeps its last
        // pay.
        if (enterData.direct_pays is { syms: { } ids, pays: { } pays })
            foreach ((int id, long pay) in ids.Zip(pays))
                dpDic[$"{id}"] = pay;
        base.PostInitialize(enterData);
    }

    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        // In the middle of a link the regular reels are not placed; EnterState goes to the link's
        // own intro instead.
        if (Info.IsLinkRespin && !Info.IsLinkRespinStart)
            return;
        base.ReelStripJumpToStartIndex(enterData);
        InitializeRegularReels();
    }

    protected override void SetupPopups()
    {
        PopupSystem popups = PopupSystem.Instance;
        if (commonAssets is not null)
            foreach (string name in winPopups)
                popups.AddCachedPopup<BigWinPopup>(PreferOwn(commonAssets, name), name);
        if (slotAssets is null)
            return;
        popups.AddCachedPopup<JackpotPopup1039>(slotAssets, POPUP_JACKPOT);
        popups.AddCachedPopup<LinkStartPopup1039>(slotAssets, POPUP_LINK_START);
        popups.AddCachedPopup<LinkResultPopup1039>(slotAssets, POPUP_LINK_RESULT);
    }

    protected override void RemovePopups()
    {
        // InstanceOrNull makes this do nothing when no popup system exists. The names have to
        // cover those that SetupPopups registers.
        foreach (string name in (string[])[.. winPopups, POPUP_JACKPOT, POPUP_LINK_START, POPUP_LINK_RESULT])
            PopupSystem.InstanceOrNull?.RemoveCachedPopup(name);
    }

    protected override IEnumerator EnterState()
    {
        linkFeature.Init();
        bigwinHitDelayTime = regularBigwinHitDelayTime;
        // Has to come before ChangeStartingSymbolsOnNormal, which reads mysteryIds.
        ParsingExtras();
        SetLooks(false, false, false);
        // There are three ways in: a regular entry with the rules shown, a link about to start,
        // which shows the regular grid for its trigger, and a link already under way, which goes
        // through the intro with its first argument true and never shows the rules.
        if (!Info.IsLinkRespin)
        {
            ChangeStartingSymbolsOnNormal();
            WakeUpMachines(0, 1);
            slotUI.OpenInfo();
            ForEachLinkSymbol(symbol => symbol.Loop());
            yield return base.EnterState();
            PlayBGMNormal();
        }
        else if (Info.IsLinkRespinStart)
        {
            yield return null;
            ChangeStartingSymbolsOnNormal();
            // Goes straight to the link's start state, so base.EnterState is not run on this path.
            NextState(SlotMachineState.LINK_RESPIN_START);
        }
        else
        {
            slotUI.CloseInfo();
            yield return LinkIntro(true, () => HandOverToLink(true), OpenBottomPanel);
            yield return base.EnterState();
        }
    }

    protected override IEnumerator SpinStartState()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
        {
            yield return linkFeature.SpinStartState();
        }
        else if (CurrentReelMode == ReelMode.Regular)
        {
            ClearMystery();
            ClearJackpotSymbolHitCount();
            // The stuck pumpkins go back onto their reels under the same ids, so that they leave
            // with the spinning strip.
            RemoveStickySymbols(true);
            // These counts build up reel by reel as the spin stops; leftovers would tease or
            // celebrate too early in the next one.
            linkCount = activatedLinkCount = fullMatchSameCount = fullMatchConsecutivelyCount = 0;
            fullMatchLongSpining = false;
            StopJackpotUIAnimation();
        }

        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinPreStopState()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
            yield return linkFeature.SpinPreStopState();
        yield return base.SpinPreStopState();
    }

    protected override IEnumerator SpinStopState()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
            yield return linkFeature.SpinStopState();
        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        // Ends the following that StickyLinkSymbol began. Without a link symbol in this spin
        // nothing was made to follow.
        if (linkCount > 0)
            ForEachLinkSymbol(symbol => symbol.StopSyncYpos());
        StopLongSpin();
        if (IsForceStop)
            yield return Wait.Seconds(spinForceStopDelay);
        if (CurrentReelMode == ReelMode.LinkRespin)
        {
            yield return linkFeature.SpinEndState();
        }
        else if (CurrentReelMode == ReelMode.Regular)
        {
            StopJackpotUIAnimation();
            if (mysteryCount > 0)
                yield return OpenLandedMysteries();
            // A full match leaves for its own state, and the yield break keeps base.SpinEndState
            // from running as well.
            if (IsFullMatch())
            {
                yield return WaitForSeconds(spinEndDelay);
                NextState(STATE_REGULAR_FM);
                yield break;
            }

            if (Info.IsLinkRespinStart)
                machineLight.SetTrigger(ANIM_WAIT);
        }

        yield return base.SpinEndState();
    }

    protected override IEnumerator HitState()
    {
        SpinResult result = Info.SpinResult;
        // A spin that starts the link is left out, as SpinEndState has already set the light to
        // its waiting look.
        if (!Info.IsLinkRespinStart && !isMysteryAmazingHit && (result.IsMiniWin() || result.IsBigWin() || result.IsJackpot()))
            machineLight.SetTrigger(ANIM_EMPHASIS);
        return base.HitState();
    }

    static string? FindExtrasFault(long[]? extras, bool isLink)
    {
        // ParsingExtras reads one entry for each cell, so a list that has entries but fewer than
        // Cells is refused. Null and empty lists get past this check.
        if (extras is { Length: > 0 and < Cells })
            return $"{extras.Length} extras for {Cells} cells";
        // Zero or less means no mystery and is passed over. Anything above has to be a plain
        // symbol or a pumpkin of the base game.
        if (Sheet1039.Reveals.AllIn(extras).Any(id => id > 0 && !SYMBOL_IDS_NOT_LINK.Concat(LINK_SYMBOLS_ON_BASE).Contains($"{id}")))
            return "a mystery symbol turns into nothing known";
        long mode = Sheet1039.Mode.In(extras), open = Sheet1039.OpenGrids.In(extras);
        // The && binds before the ||, so the mode's range is checked for all data, while a mode of
        // 0 or a bad grid count is a fault only in a link. Mode 1 with 0 open grids is refused
        // there.
        if (mode is < 0 or > Sheet1039.BonanzaMode || isLink && (mode == 0 || open is < 1 or > Sheet1039.Grids))
            return $"the mode {mode} with {open} open grids";
        return Sheet1039.Coins.AllIn(extras).Any(coins => coins < 0) ? "a pumpkin is worth less than nothing" : null;
    }

    void OnSlotMachineAwake()
    {
        // Fetched once here, because CountingLinkSymbols compares its startCount with the pumpkins
        // at each slowdown.
        reelEffectLinkPreset = mainReelEffect.GetPreset(LinkPreset);
        mainReelGroup.OnStateStart.Add(e => OnMainReelStateStartHandler(e.reelIndex, e.state, e.reel));
        fullMatchTitleAnimator.SceneObject.SetActive(false);
        AddSymbolAddedEvent(mainReelGroup);
        mainReelEffect.onReelEffecAppear.Add(e => OnMainReelEffectAppear(e.presetIndex, e.reelIndex, e.reel));
        mainReelEffect.SetExternalJudgeEffectSuccess(HasTeasedSymbolLanded);
        mainReelEffect.onReelEffecDisappearDetail.Add(e => OnReelEffectDisapperDetail(e.presetIndex));
        OnReelStripChanged.Add(OnReelStripChangedListener);
    }

    void OnReelStripChangedListener()
    {
        // Strip changes outside the pre-stop state are ignored; within it, the current mode
        // decides who takes the new strip.
        if (CurrentState != SlotMachineState.SPIN_PRESTOP)
            return;
        if (CurrentReelMode == ReelMode.LinkRespin)
            linkFeature.OnReelStripChangedListener();
        else
            mainReelStripFeed.OnReelStripChanged();
    }

    void ParsingExtras()
    {
        List<long> extras = Info.extras;
        // Each early return leaves the later values as they were: an empty list changes nothing, a
        // list without a mode changes only the mysteries, and normal mode keeps the old link
        // values.
        if (extras.Count == 0)
            return;
        for (int cell = 0; cell < Cells; cell++)
            mysteryIds[cell] = extras[cell] > 0 ? $"{extras[cell]}" : "";
        if (extras.Count <= Sheet1039.Mode.Index)
            return;
        currentMode = (Mode)Sheet1039.Mode.In(extras);
        if (currentMode == Mode.Normal)
            return;
        unlockedCount = (int)Sheet1039.OpenGrids.In(extras);
        Sheet1039.GridTotals.AllIn(extras).CopyTo(linkCoinTotalValueList, 0);
        // A bonanza fills the list for all its grids. Otherwise the first Cells entries are
        // overwritten and those behind them keep their old values.
        foreach ((int i, long coins) in extras.Skip(Sheet1039.Coins.Index).Take(IsBonanaza ? linkCoinValueList.Length : Cells).Index())
            linkCoinValueList[i] = coins;
    }

    void InitializeRegularReels()
    {
        foreach (BaseReel reel in MainReels)
            reel.Initialize();
    }

    void ChangeStartingSymbolsOnNormal()
    {
        foreach ((int cell, BaseReel reel) in MainReels.Index())
        {
            // An extra symbol is replaced by the cell's mystery result, or by a random plain
            // symbol if it has none. This comes before the sticking because the result may itself
            // be a pumpkin, which then loops without sound or count.
            if (reel.GetMainSymbol(0).isExtra)
                reel.ChangeMainSymbol(0, mysteryIds[cell] == "" ? Chance.Pick(SYMBOL_IDS_NOT_LINK) : mysteryIds[cell]);
            StickyLinkSymbol(cell, true);
        }
    }
}
