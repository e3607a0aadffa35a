namespace SlotGame.Machine.S1042;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Five reels with a pot, a gauge, free spins, and a link whose piñatas grow together.</summary>
public sealed partial class SlotMachine1042 : SlotMachine
{
    public const int EXTRA_INDEX_POTSTEP = 0, EXTRA_INDEX_GAUGECOUNT = 1, MAX_GAUGE_COUNT = 10;
    public const string WILD_SYMBOL_ID = "13";
    public const int REEL_INDEX_FIRST = 0, REEL_INDEX_MID = 2, REEL_INDEX_LAST = 4;
    public const int JUKE_BOX_REGULAR = 0, JUKE_BOX_LINK = 1, JUKE_BOX_FREE = 2, JUKE_BOX_JACKPOT = 3;
    public const string POPUP_LINK_START = "LinkPopup1042", POPUP_SUPER_LINK_START = "SuperLinkPopup1042", POPUP_LINK_END = "LinkEndPopup1042";
    public const string POPUP_FREE_START = "FreeSpinPopup", POPUP_JACKPOT = "JackpotPopup1042", POPUP_RESULT_WIN = "FreeSpinResultPopup", POPUP_RETRIGGER = "RetriggerPopup";
    public const string INTRO_TRIGGER = "Intro", FREE_TRIGGER = "Free", LINK_TRIGGER = "Link", IDLE_TRIGGER = "Idle";
    public const string POT_LINK_SUPER_TRIGGER = "PotLinkSuper", LINK_SUPER_START_TRIGGER = "LinkSuperStart", SUPER_BONUS_POS_TRIGGER = "Pos";

    /// <summary>What the specials play once they have landed.</summary>
    public const string LoopAnimation = "loop";

    /// <summary>What the link's cells never show.</summary>
    public static readonly string[] noLinkSymbolID = ["11", "12", "13"];

    public ReelStripFeed feed;

    [Plays(INTRO_TRIGGER, FREE_TRIGGER, LINK_TRIGGER, IDLE_TRIGGER, POT_LINK_SUPER_TRIGGER, LINK_SUPER_START_TRIGGER)]
    public Animator wholeAnimator;

    public float introDuration = 0.8f;
    public float linkFreeDuration = 0.5f;
    public SlotUI1042 slotUI;
    public SoundPlayer bgmRegular;
    public SoundPlayer bgmFree;
    public SoundPlayer bgmLink;
    public SoundPlayer bgmLinkSuper;
    public SoundPlayer introSound;

    int currentBonusCount;
    int currentPotCount;
    float introDelayTime;

    public bool isSuperBonus => currentBonusCount == MAX_GAUGE_COUNT;

    int PotStep => (int)Sheet1042.PotStep.In(Info.extras);

    int GaugeCount => (int)Sheet1042.GaugeCount.In(Info.extras);

    bool IsInLink => CurrentReelMode == ReelMode.LinkRespin;

    SoundPlayer? Music => CurrentReelMode switch
    {
        ReelMode.LinkRespin => isSuperBonus ? bgmLinkSuper : bgmLink,
        ReelMode.Free => bgmFree,
        ReelMode.Regular => bgmRegular,
        _ => null,
    };

    /// <summary>The end of free spins still counts as free.</summary>
    public ReelMode CalculateReelMode(bool isFreeSpin, bool isLinkRespin, bool isRespin, bool isFreeSpinEnd) => CalculateReelMode(isFreeSpin || isFreeSpinEnd, isLinkRespin, isRespin);

    /// <summary>The plates stand still during free spins and links.</summary>
    public override void DispatchChangeJackpotCoins(List<long> jackpotList, bool isReset)
    {
        if (CurrentReelMode == ReelMode.Regular)
            base.DispatchChangeJackpotCoins(jackpotList, isReset);
    }

    public void PlayIntroSound() => introSound.Play();

    protected override string? FindFault(SpinData? spinData) =>
        base.FindFault(spinData) ?? FindExtrasFault(spinData!.extras, spinData is { link_respin_cnt: > 0, link_respin: 0 });

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindExtrasFault(enterData.extras, false);

    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        bool isResumed = Info.IsLinkRespin && !Info.IsLinkRespinStart;
        ShowLink(isResumed);
        if (isResumed)
        {
            linkFeature.OverrideReelGroup();
            linkFeature.FeedToReelStrip();
        }

        base.ReelStripJumpToStartIndex(enterData);
        if (isResumed)
            linkFeature.InitializeReels();
        else
            InitializeRegularReels();
    }

    protected override IEnumerable<string> OwnPopups =>
        [POPUP_LINK_START, POPUP_LINK_END, POPUP_FREE_START, POPUP_JACKPOT, POPUP_RESULT_WIN, POPUP_SUPER_LINK_START, POPUP_RETRIGGER];

    protected override void OnReelModeChanged(ReelMode reelMode)
    {
        SetJuckeBox();

        // For a player who comes back, the link's cells are there before the mode says so.
        ShowLink(IsInLink || Info.IsLinkRespin && !Info.IsLinkRespinStart);
    }

    protected override IEnumerator EnterState()
    {
        DispatchEnableSpinButton(false);
        HideSuperBonus();
        if (Info.GetExtrasCount() > EXTRA_INDEX_GAUGECOUNT)
        {
            StartRoutine(slotUI.GaugeReset(PotStep, GaugeCount));
            TakeCounts();
        }

        LoadSymbols();
        PlayBGM();
        if (Info.IsLinkRespinStart)
            NextState(SlotMachineState.LINK_RESPIN_START);
        else if (Info.IsLinkRespin)
            yield return LinkStart();
        OnReelStripChanged.Add(OnReelStripChangedListener);
        reelGroup.OnStateEnd.Add(e => OnReelStateEnd(e.state, e.reel));
        wildTrailOP = wildTrailReference.PoolOfCopies(wildTrailPool, PinataBlocks.Columns * PinataBlocks.Rows);
        yield return WaitForSeconds(introDelayTime);
        DispatchEnableSpinButton(true);
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        if (IsInLink)
            yield return linkFeature.SpinStart();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinPreStopState()
    {
        if (IsInLink)
            linkFeature.SpinPreStop();
        return base.SpinPreStopState();
    }

    protected override IEnumerator SpinStopState()
    {
        if (IsInLink)
            linkFeature.SpinStop();
        return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (IsInLink)
            yield return linkFeature.SpinEnd();
        else if (reelGroup.GetReel(REEL_INDEX_LAST)!.ContainsMainSymbol(WILD_SYMBOL_ID))
            yield return WaitForSeconds(wildTrailDelayTime);
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        if (!IsInLink && !Info.IsFreespinStart)
            foreach (Symbol scatter in reelGroup.ListShown().Where(symbol => symbol.isScatter))
                scatter.SetVisual(SymbolVisualType.Idle, 0);
        return base.ResultStartState();
    }

    static string? FindExtrasFault(long[]? extras, bool isResult)
    {
        if (Sheet1042.PotStep.In(extras) is < 0 or > Sheet1042.TopPotStep || Sheet1042.GaugeCount.In(extras) is < 0 or > MAX_GAUGE_COUNT)
            return "the pot or the gauge is out of its range";
        long[] rest = [.. (extras ?? []).Skip(LinkMerge1042.EXTRA_INDEX_START)];
        if (!isResult)
            return rest.Any(mask => PinataBlocks.KindOf(mask) is null) ? "cells that form no block" : null;
        bool isSound = PinataPrize.ListIn(rest)?.TrueForAll(prize => PinataBlocks.KindOf(prize.Mask) is { } kind
            && prize.Stops.All(stop => stop.Coins >= 0)
            && (!prize.HasReel || kind.Cells >= PinataBlocks.LeastWithReel && prize.Stops.All(stop => stop.Id is >= PinataPrize.FirstJackpotId and < 30))) ?? false;
        return isSound ? null : "prizes that fit no blocks";
    }

    void OnSlotMachineStart()
    {
        GetComponentInChildren<ReelEffect>(true)!.onReelEffecAppear.Add(e => OnReelEffectAppear(e.presetIndex, e.reelIndex));
        StartRoutine(OnInitializeWholeAnimator());
    }

    IEnumerator OnInitializeWholeAnimator()
    {
        yield return Wait.Until(() => CurrentState == SlotMachineState.ENTER && Info is not null);
        string look = Info.IsLinkRespin || Info.IsLinkRespinEnd ? (GaugeCount == MAX_GAUGE_COUNT ? POT_LINK_SUPER_TRIGGER : LINK_TRIGGER) : Info.IsFreespin ? FREE_TRIGGER : INTRO_TRIGGER;
        ChangeLook(look);
        introDelayTime = look == INTRO_TRIGGER ? introDuration : linkFreeDuration;
    }

    void ChangeLook(string trigger)
    {
        wholeAnimator.ResetAllTriggers();
        wholeAnimator.SetTrigger(trigger);
    }

    void ShowLink(bool isOn)
    {
        reelGroup.SceneObject.SetActive(!isOn);
        linkFeature.SceneObject.SetActive(isOn);
    }

    void TakeCounts()
    {
        currentBonusCount = GaugeCount;
        currentPotCount = PotStep;
    }

    void InitializeRegularReels()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.Initialize();
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
    }

    void OnReelStripChangedListener()
    {
        if (CurrentState != SlotMachineState.SPIN_PRESTOP)
            return;
        if (IsInLink)
            linkFeature.FeedToReelStrip();
        else
            feed.OnReelStripChanged();
    }

    void PlayBGM()
    {
        if (!IsInLink)
            Music?.Play();
    }

    void StopBGM()
    {
        bgmRegular.Stop();
        bgmFree.Stop();
    }

    void PauseBGM() => Music?.Pause();

    void ResumeBGM() => Music?.Resume();

    void SetJuckeBox() => winSoundPlayer!.SelectJukeBox(IsInLink ? JUKE_BOX_LINK : CurrentReelMode == ReelMode.Free ? JUKE_BOX_FREE : JUKE_BOX_REGULAR);
}
