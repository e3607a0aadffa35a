/*
 * Fits the machine's own steps into the spin's states. Most state overrides do something for the
 * main reels or for the link, depending on IsInLink, and then hand over to the base state.
 * PostInitialize makes the coin manager that later steps use, ReelStripJumpToStartIndex sets up
 * whichever reels are to be shown, and EnterState fills the pot, chooses an opening and subscribes
 * the listeners. Questions about the result are answered from Info and its extras at the moment of
 * asking, so the answers change with the recorded spin.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Five reels below a pot of jackpot bubbles, with stars and wands that pay anywhere, a pick, and a link of sinking bubbles.</summary>
public sealed partial class SlotMachine1048 : SlotMachine
{
    public const string MAGIC_JACKPOT_POPUP_1048 = "MagicJackpotPopup1048", JACKPOT_POPUP_1048 = "QuickHitPopup1048", PICK_HIT_POPUP_1048 = "PickHit{0}Popup1048";
    public const string LINK_START_POPUP_1048 = "LinkStartPopup1048", LINK_RESULT_POPUP_1048 = "LinkResultPopup1048";
    public const string NORMAL_TRIGGER = "Normal", LINK_TRIGGER = "Link", PICK_TRIGGER = "Pick", TRIGGER_ON = "on", TRIGGER_OFF = "off";
    public const string STATE_PICK_FEATURE = "PickFeatureState";
    public const int EXTRA_INDEX_PICK_START = 16, EXTRA_INDEX_POT_LEVEL = 42;

    [Plays(NORMAL_TRIGGER, LINK_TRIGGER, PICK_TRIGGER)]
    public Animator machineAnimator;

    [Plays(NORMAL_TRIGGER, LINK_TRIGGER, PICK_TRIGGER)]
    public Animator bgAnimator;

    public float introDelayTime = 0.6f;
    public float spinEndDropDownTime = 0.1f;
    public SceneObject introPopup;

    /// <summary>The main reels and the pot.</summary>
    public SceneObject normalFeature;

    public SceneObject normalProgressHUD;
    public SceneObject linkProgressHUD;
    public SceneObject pickProgressHUD;
    public ReelStripFeed feed;
    public TopBubble1048 topBubble;
    public SoundPlayer normalBGM;
    public SoundPlayer introSound;

    /// <summary>The jackpots as they are shown: one that is won keeps its amount, without what multiplies it.</summary>
    readonly List<long> cachedJackpotCoins = [];

    CoinManager1048 coinManager;

    protected override IEnumerable<string> OwnPopups =>
        Enum.GetValues<PICK_HIT_KIND>().Select(PickPopupOf).Concat([MAGIC_JACKPOT_POPUP_1048, JACKPOT_POPUP_1048, LINK_START_POPUP_1048, LINK_RESULT_POPUP_1048]);

    /// <summary>
    /// Goes by the mode the reels are in, whereas IsResumedLink goes by the record: a link that is
    /// under way and past its start, as on coming back to the machine.
    /// </summary>
    bool IsInLink => CurrentReelMode == ReelMode.LinkRespin;

    bool IsResumedLink => Info.IsLinkRespin && !Info.IsLinkRespinStart;

    bool StartsPick => Sheet1048.Picks.In(Info.extras) > 0;

    int PotLevel => (int)Sheet1048.PotLevel.In(Info.extras);

    public static string PickPopupOf(PICK_HIT_KIND colour) => StringUtils.Format(PICK_HIT_POPUP_1048, $"{colour}");

    public override void StopSpin(SpinData spinData)
    {
        base.StopSpin(spinData);
        // Reads Info and not spinData, so it has to follow the base call.
        SetCachedJackpot();
    }

    /// <summary>The link has plates of its own.</summary>
    public override void DispatchChangeJackpotCoins(List<long> jackpotList)
    {
        if (CurrentReelMode == ReelMode.Regular)
            base.DispatchChangeJackpotCoins(jackpotList);
    }

    /// <summary>
    /// Records1048 is asked only if the base finds nothing; the ! relies on the base having
    /// reported a null spin by then.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? Records1048.FindFault(spinData!);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? Records1048.FindExtrasFault(enterData.extras);

    protected override void PostInitialize(EnterData enterData)
    {
        // The manager and the direct pays have to be there before values are put on the strips,
        // and all of it is done before the base goes on.
        coinManager = new CoinManager1048(this, reelGroup);
        CoinManager1048.SetDirectPays(enterData.direct_pays);
        coinManager.SetReelstripCoinValue();
        base.PostInitialize(enterData);
    }

    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        ShowLink(IsResumedLink);
        if (IsResumedLink)
        {
            // Replaces the base's jump to the start altogether, going from the reel group to its
            // strips and then to the reels.
            linkFeature.OverrideReelGroup();
            linkFeature.FeedToReelStrip();
            linkFeature.InitializeReels();
            return;
        }

        base.ReelStripJumpToStartIndex(enterData);
        InitializeRegularReels();
    }

    /// <summary>
    /// The record counts beside the mode, so a resumed link stays on show even while the reels'
    /// mode isn't the link's.
    /// </summary>
    protected override void OnReelModeChanged(ReelMode reelMode) => ShowLink(IsInLink || IsResumedLink);

    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart)
    {
        if (!StartsPick)
            return base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);
        // Asking for the state has an effect: with a pick waiting, the spin button goes off. Call
        // this only when the spin really moves on.
        DispatchEnableSpinButton(false);
        return STATE_PICK_FEATURE;
    }

    protected override IEnumerator EnterState()
    {
        topBubble.Initialize(Info);
        foreach (SceneObject part in (SceneObject[])[dimdPanel.SceneObject, pickFeature.SceneObject, pickProgressHUD, linkTransition, pickTransition])
            part.SetActive(false);
        pickTransition.GetComponent<PopupAutoCloser>()!.onTimesUp.Add(() => pickTransition.SetActive(false));
        finishTransition.SceneObject.SetActive(true);
        LoadSymbols();
        SetCachedJackpot();
        // Three openings: a resumed link plays its music and waits for its entry, a link that the
        // recorded spin starts goes to its start state, and anything else gets the intro, with
        // loops and coin values on the reels.
        if (IsResumedLink)
        {
            linkBGM.Play();
            yield return LinkStartEnter();
        }
        else if (Info.IsLinkRespinStart)
        {
            NextState(SlotMachineState.LINK_RESPIN_START);
        }
        else
        {
            introPopup.SetActive(true);
            introSound.Play();
            SetIdleLoopSymbols(idleLoopVisual);
            coinManager.SetReelGroupCoinValue();
        }

        // Must run only once, since the listeners are added without a check and a second call
        // would make each of them run twice.
        Subscribe();
        topBubble.OnBubbleLvInit(PotLevel);
        yield return Wait.Seconds(introDelayTime);
        // A resumed link already has linkBGM playing from above.
        if (CurrentReelMode == ReelMode.Regular)
            normalBGM.Play();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // The button stays off and the base's idle doesn't begin until the bubbles have finished
        // moving after a pick.
        DispatchEnableSpinButton(isPickShowingBubbleMoved);
        while (!isPickShowingBubbleMoved)
            yield return null;
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        if (IsInLink)
        {
            // SpinStart needs the link's reels, so the spin is held until they are initialized.
            yield return Wait.Until(() => linkFeature.IsInitialize);
            yield return linkFeature.SpinStart();
        }
        else
        {
            // Each wild has to draw itself again before the reels roll, or it would go on showing
            // the tall one of the last spin.
            ClearWildDelegates();
        }

        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinUpdateState()
    {
        // This method isn't an iterator: SpinPreStop runs at once when the state's routine is
        // asked for, and the base's routine is then returned to be played. SpinPreStopState works
        // the same way.
        if (IsInLink)
            linkFeature.SpinPreStop();
        return base.SpinUpdateState();
    }

    protected override IEnumerator SpinPreStopState()
    {
        // Moves the bubbles to their places in the new record while the reels have yet to stop;
        // state changes of bubbles that stay are left for later.
        if (!IsInLink)
            topBubble.OnMoveChange(false, false);
        return base.SpinPreStopState();
    }

    protected override IEnumerator SpinStopState()
    {
        if (IsInLink)
        {
            linkFeature.SpinStop();
        }
        else
        {
            // The base stops the reels, so they keep turning until the signal is over. The strips
            // get their coin values before that stop too.
            if (IsAppearSignal())
                yield return ShowSignal();
            coinManager.SetReelstripCoinValue();
        }

        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (IsInLink && IsForceStop)
            yield return Wait.Seconds(spinEndDropDownTime);
        yield return IsInLink ? linkFeature.SpinEnd() : EndRegularSpin();
        yield return base.SpinEndState();
    }

    void OnSlotMachineAwake() => CoinVisual1048.Info = Info;

    void OnSlotMachineStart()
    {
        potCoinOP = potCoinReference.PoolOfCopies(potCoinRoot.SceneObject, PreparedPotCoins);
        // Has to be read before the first ShowSignal, or 0 would be taken for the preset's own
        // duration.
        reelEffectDuration = reelEffect.GetPreset(LinkPreset).duration;
    }

    void Subscribe()
    {
        OnReelStripChanged.Add(OnReelStripChangedListener);
        OnTotalBetChange.Add(_ => TotalBetChange());
        reelGroup.OnStateStart.Add(e => OnReelStateStart(e.state));
        reelGroup.OnStateEnd.Add(e => OnReelStateEnd(e.reelIndex, e.state, e.reel));
        reelEffect.onReelEffecAppear.Add(e => OnReelEffectAppear(e.presetIndex, e.reelIndex));
    }

    void OnReelStripChangedListener()
    {
        // Outside the pre-stop of a regular spin a change of strips is ignored. The link feeds its
        // strips itself.
        if (CurrentState == SlotMachineState.SPIN_PRESTOP && !IsInLink)
            feed.OnReelStripChanged();
    }

    void TotalBetChange()
    {
        // Values sit both on the strips and on the symbols already shown, so a new bet has to
        // renew the two.
        coinManager.SetReelstripCoinValue();
        coinManager.SetReelGroupCoinValue();
    }

    /// <summary>
    /// The two are switched together, so that exactly one of them is active.
    /// </summary>
    void ShowLink(bool isOn)
    {
        normalFeature.SetActive(!isOn);
        linkFeature.SceneObject.SetActive(isOn);
    }

    /// <summary>The cabinet's light, the world behind it, and what stands above the reels.</summary>
    void ChangeScene(string trigger)
    {
        machineAnimator.SetTrigger(trigger);
        bgAnimator.SetTrigger(trigger);
        // Each HUD compares the same trigger, so at most one is on; a trigger other than the three
        // hides them all.
        normalProgressHUD.SetActive(trigger == NORMAL_TRIGGER);
        linkProgressHUD.SetActive(trigger == LINK_TRIGGER);
        pickProgressHUD.SetActive(trigger == PICK_TRIGGER);
    }

    void InitializeRegularReels()
    {
        Array.ForEach(reelGroup.reelInfoList, info => info.reel.Initialize());
        // Old substitutes go before Idle is set, or a symbol could come up in the look it was last
        // led to.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    void SetCachedJackpot()
    {
        cachedJackpotCoins.Clear();
        // The amounts are copied, so the changes below don't reach Info's own list.
        cachedJackpotCoins.AddRange(Info.jackpotCoins);
        // A multiplied win is divided back: 6000 at times 3 shows 2000. Otherwise the higher
        // amount stays: a win of 5000 over a listed 4000 shows 5000, over a listed 7000 it shows
        // 7000. The jackpot's number is used as the index, so the list must be long enough for it.
        foreach (SpinResult.WinInfo win in Info.SpinResult.Wins.Where(win => win.jackpot >= 0))
            cachedJackpotCoins[win.jackpot] = win.multiply > 1 ? win.winCoins / win.multiply : Math.Max(win.winCoins, cachedJackpotCoins[win.jackpot]);
        // Passes through the override above, so in a link the list is renewed but not shown.
        DispatchChangeJackpotCoins(cachedJackpotCoins);
    }
}
