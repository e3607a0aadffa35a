/*
 * Runs the machine's states and hands the work of a spin to the component of the current feature.
 * The FeatureState setter is the hub: it tells the listeners of OnFeatureChange, among them
 * ChangeFeatureState, which swaps scenery, sounds, symbols and bet. PostInitialize connects
 * components and listeners, and EnterState takes up what the player left. A spin then goes through
 * start, update, pre-stop, stop and end, which call the link, the super free spins or the sticky
 * symbols and anticipation as FeatureState or the reel mode says. Landings and signals run beside
 * the states, which poll IsAppearEnd and IsSignalOn.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Link symbols that stay, two links, free spins and super free spins. Each feature is played by a component of its own.</summary>
public sealed partial class SlotMachine1052 : SlotMachine
{
    /// <summary>
    /// The numbers index featureObject and the names are sent to the animators as triggers, so
    /// neither can change without the authored data. None is the state before the first feature and
    /// has no record.
    /// </summary>
    public enum FeatureKind
    {
        Normal = 0,
        Link = 1,
        Free = 2,
        Wheel = 3,
        SuperLink = 4,
        SuperFree = 5,
        None = 6,
    }

    /// <summary>Its listeners get the new kind while <see cref="FeatureState"/> is still the old one.</summary>
    public readonly BoundEvent<FeatureKind> OnFeatureChange = new();

    /// <summary>
    /// Ordered by FeatureKind: the record for Wheel has to stand at index 3.
    /// </summary>
    public List<FeatureObject> featureObject = [];
    public LinkFeature1052 linkFeature, superLinkFeature;
    public SuperFreeFeature1052 superFreeFeature;
    public StickyManager1052 stickyManager;
    public LinkSymbolManager1052 linkSymbolManager;
    public SuperBonusHUD1052 superBonusHUD;
    public WheelBonus1052 wheelBonus;
    public LinkBottomUI1052 linkBottomUI;
    [Plays("Normal", "Link", "Free", "Wheel", "SuperLink", "SuperFree")] public Animator bgAnim, machineBGAnim;
    public ReelSoundPlayer[] reelSoundPlayers = [];
    public ReelStripFeed feed;
    public DimmedSymbolData1052 dimmedSymbolData = new();
    public float freeStartTimeForEnter = 2;

    /// <summary>
    /// None at first, so that the first assignment counts as a change even when it is Normal.
    /// </summary>
    FeatureKind featureState = FeatureKind.None, prevFeature = FeatureKind.None;
    ExtraInfo1052 extraInfo;
    SlotMachineInfo1052 info1052;
    /// <summary>
    /// No real index, so the first bet counts as new.
    /// </summary>
    int currentTotalBetIndex = -1;

    public FeatureKind FeatureState
    {
        get => featureState;
        set
        {
            if (value == featureState)
                return;
            // Has to precede the listeners, which read it. From Normal to Link they see
            // prevFeature and FeatureState both Normal, and get Link as the argument.
            prevFeature = featureState;
            OnFeatureChange.Invoke(value);
            featureState = value;
        }
    }

    bool IsInLink => FeatureState is FeatureKind.Link or FeatureKind.SuperLink;

    FeatureKind FreeKind => extraInfo.IsSuperFreeFeature ? FeatureKind.SuperFree : FeatureKind.Free;

    FeatureObject CurrentObjects => featureObject[(int)FeatureState];

    public void OnTotalBetRequestMap(int index) => OnTotalBetButtonClicked(Info.GetTotalBet(index));

    public void AllLinkAppear() => info1052.OnStartFixedLink();

    public void UpdateHUD()
    {
        // A negative outer index means that no wheel result is held; the wheel icon shows then.
        if (extraInfo.WheelOuterIndex >= 0)
            superBonusHUD.SuperIconUpdate(extraInfo.WheelOuterIndex, extraInfo.WheelInnerIndex);
        superBonusHUD.SetWheelIconActive(extraInfo.WheelOuterIndex < 0);
    }

    /// <summary>Row by row from the top left; only in the base game.</summary>
    public List<string>? GetCurrentSymbolList() => FeatureState != FeatureKind.Normal ? null
        : [.. ReelCell.AllOf(reelGroup).OrderByDescending(cell => cell.Row).Select(cell => cell.Shown.id)];

    protected override SlotMachineInfo CreateSlotMachineInfo(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType) =>
        info1052 = new SlotMachineInfo1052(reelColumn, reelRow, slotOrientationType, jackpotWinType);

    /// <summary>
    /// The base check has to report missing spin data, because extras is read from it right after.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? ExtraInfo1052.FindFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? ExtraInfo1052.FindFault(enterData.extras);

    protected override string? FindFault(BetData betData) => base.FindFault(betData) ?? (betData.extras is { Length: > 0 } ? ExtraInfo1052.FindFault(betData.extras) : null);

    protected override void PostInitialize(EnterData enterData)
    {
        extraInfo = GetComponent<ExtraInfo1052>()!;
        extraInfo.Initialize();
        superBonusHUD.SetGaugeImmediately(extraInfo.CurrentBonusPoint, extraInfo.SuperFreeBonusPoint);
        linkSymbolManager.Initialize(enterData.direct_pays, extraInfo);
        // Comes after linkSymbolManager is set up, since the handler passes the bet on to it, and
        // before the dispatch, so that the opening bet isn't missed.
        OnTotalBetChange.Add(OnTotalBetChangeHandler);
        DispatchChangeTotalBet(Info.CurrentTotalBet);
        InitWildMovalbeEffect();
        stickyManager.Initialize(linkSymbolManager, extraInfo);
        foreach (FeatureObject feature in featureObject)
            feature.OnAnimatorTrigger.Add(SetBGAnimator);

        // The parser comes first, so that the symbols to restore are known.
        OnFeatureChange.Add(extraInfo.OnChangeFeatureState);
        OnFeatureChange.Add(ChangeFeatureState);
        OnFeatureChange.Add(linkSymbolManager.OnChangeFeatureState);
        OnFeatureChange.Add(stickyManager.OnChangeFeature);
        info1052.OnExtraSetting.Add(extraInfo.ExtraInfoUpdate);
        base.PostInitialize(enterData);
    }

    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        base.ReelStripJumpToStartIndex(enterData);
        // A link under way has its own board; LeaveLink initializes the regular reels later. One
        // that is only about to start still shows them.
        if (!Info.IsLinkRespin || Info.IsLinkRespinStart)
            InitializeRegularReels();
    }

    protected override IEnumerator EnterState()
    {
        foreach (SceneObject part in (SceneObject[])[shakeObject, freeIntro, superFreeIntro, freeOutro, superFreeOutro])
            part.SetActive(false);
        linkFeature.InitiailizeEnter(linkSymbolManager, extraInfo);
        superLinkFeature.InitiailizeEnter(linkSymbolManager, extraInfo);
        superFreeFeature.Initialize(extraInfo);
        InitializeAnticipation();
        SetCachedJackpot();
        // All records go off first, so that the change of FeatureState below lights up just one.
        foreach (FeatureObject feature in featureObject)
            feature.SetObject(false);
        UpdateHUD();
        yield return SetInitializeEnterState();
        yield return null;
        SetInitializeSymbol();
        if (FeatureState is FeatureKind.Free or FeatureKind.SuperFree)
            yield return WaitForSeconds(freeStartTimeForEnter);
        // Added only now, so that reels moved while the feature was restored don't start landings.
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        if (FeatureState == FeatureKind.Normal && !Info.IsLinkRespinStart)
            yield return OpenIntroPopup();
        if (Info.IsLinkRespinStart)
            NextState(SlotMachineState.LINK_RESPIN_START);
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        while (!IsAppearEnd)
            yield return null;
        IsSignalOn = false;

        // The player may have pressed the button meanwhile.
        if (CurrentState == SlotMachineState.IDLE)
            yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        anticipation.SetDurations(1);
        superBonusHUD.OffToolTip();
        if (FeatureState == FeatureKind.Normal)
            stickyManager.UpdateStickySymbolBefore();
        else if (FeatureState == FeatureKind.SuperFree)
            superFreeFeature.SpinStart();
        if (CurrentReelMode == ReelMode.LinkRespin)
            yield return currentLinkFeature.SpinStart();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinUpdateState()
    {
        if (!IsInLink)
            stickyManager.UpdateStickySymbol();
        return base.SpinUpdateState();
    }

    protected override IEnumerator SpinPreStopState()
    {
        if (IsInLink)
            currentLinkFeature.SpinPreStop();
        else if (FeatureState == FeatureKind.SuperFree)
            superFreeFeature.SpinPreStop();
        else
            anticipation.SetDurations(reelGroup.Column);
        // Not waited for: once the signal is off the reels may stop while the effect plays on.
        StartRoutine(WaitForSpinSignalEffect());
        while (IsSignalOn)
            yield return null;
        NextState(SlotMachineState.SPIN_STOP);
    }

    protected override IEnumerator SpinStopState()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
            currentLinkFeature.SpinStop();
        return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (IsInLink)
        {
            yield return currentLinkFeature.SpinEnd();
        }
        else
        {
            // With a link due and no win the sticky symbols keep their size for
            // LinkRespinScatterState, which scales them up; a win of 50 brings them down first.
            if (!Info.IsLinkRespinStart || Info.SpinResult.WinCoinsTotal > 0)
                stickyManager.ScaleDown();
            // The trail isn't waited for here, so the state goes on while it flies.
            if (FeatureState == FeatureKind.Normal && !superBonusHUD.IsLock)
                OnWildTrail();
            anticipation.ResetDurations();
            if (FeatureState == FeatureKind.SuperFree)
                yield return superFreeFeature.SpinEnd();

            // Features that follow would release symbols that are still being taken over.
            while (!IsAppearEnd)
                yield return null;
        }
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultEndState()
    {
        // Free spins and a link won by one result: the link is played first. Kept in a local, as
        // the base state runs between the two uses.
        bool isLinkDue = Info.IsFreespinStart && Info.IsLinkRespinStart && CurrentReelMode != ReelMode.LinkRespin;
        if (isLinkDue)
            NextState(SlotMachineState.LINK_RESPIN_SCATTER);
        yield return base.ResultEndState();
        if (isLinkDue)
            info1052.SetFreeAndLinkState();
    }

    /// <summary>Takes up the feature that the player has left.</summary>
    IEnumerator SetInitializeEnterState()
    {
        // A link that is only due falls through to the lines below, and EnterState then sends it
        // to its start state.
        if (Info.IsLinkRespin && !Info.IsLinkRespinStart)
        {
            yield return LinkStartEnter();
            yield break;
        }
        FeatureState = Info.IsFreespin || Info.IsFreespinStart ? FreeKind : FeatureKind.Normal;
        if (FeatureState == FeatureKind.SuperFree && !Info.IsLinkRespin)
            yield return WaitForSeconds(freeIntroIntervalTime);
    }

    void OnTotalBetChangeHandler(long totalBet)
    {
        // Done even when the index stays the same, because an average bet can change the amounts
        // without it.
        linkSymbolManager.TotalBetChangeUpdateInfo(totalBet);
        if (Info.TotalBetIndex == currentTotalBetIndex)
            return;
        currentTotalBetIndex = Info.TotalBetIndex;
        stickyManager.OnTotalBetChanged();
        StopRepeatWinningLines(true);
    }

    /// <summary>
    /// Runs while FeatureState is still the old kind, so it goes by kind and prevFeature;
    /// CurrentObjects would give the old record here.
    /// </summary>
    void ChangeFeatureState(FeatureKind kind)
    {
        if (prevFeature != FeatureKind.None)
            featureObject[(int)prevFeature].SetObject(false);
        if (kind == FeatureKind.None)
            return;
        ChangeReelSoundPlayer(kind);
        featureObject[(int)kind].SetObject(true);
        winSoundPlayer?.SelectJukeBox(featureObject[(int)kind].winSoundIndex);
        // Only a full set is put back; a shorter or empty list leaves the reels as they are.
        if (kind == FeatureKind.Normal && prevFeature != FeatureKind.None && extraInfo.RestoreSymbols.Count == Sheet1052.Cells)
            MainMachine.ChangeSymbols([.. extraInfo.RestoreSymbols]);
        if (kind == FeatureKind.SuperFree)
        {
            StopRepeatWinningLinkAndSetVisual();
            // True only straight from the base game; on the way back from a super link it is
            // false.
            superFreeFeature.OnStart(prevFeature == FeatureKind.Normal);
        }
        if (kind is FeatureKind.Free or FeatureKind.SuperFree)
            reelsBelow.Show(MainMachine);

        // A player who comes back into the super link plays at the average bet as well.
        if (kind == FeatureKind.SuperFree || kind == FeatureKind.SuperLink && prevFeature == FeatureKind.None)
        {
            // Set before the dispatches, which take their amounts from Info; EndSuperFree clears
            // it.
            SetAverageBet(extraInfo.AvarageBet);
            DispatchChangeTotalBet(Info.CurrentTotalBet);
            DispatchChangeJackpotCoins(Info.GetSuggestFinalJackpotCoins());
        }
        dimmedSymbolData.Enable = kind is not (FeatureKind.Link or FeatureKind.SuperLink);
    }

    void ChangeReelSoundPlayer(FeatureKind kind)
    {
        // Other kinds leave both players as they were, so a link in free spins keeps the free one.
        if (kind is not (FeatureKind.Normal or FeatureKind.Free))
            return;
        reelSoundPlayers[0].Enabled = kind == FeatureKind.Normal;
        reelSoundPlayers[1].Enabled = kind == FeatureKind.Free;
    }

    void SetBGAnimator(string trigger)
    {
        bgAnim.SetTrigger(trigger);
        machineBGAnim.SetTrigger(trigger);
    }
}
