/*
 * Leads a spin from the server's numbers to the right feature, on top of the states of the base
 * machine. FindFault checks the extras of a reply, and ProcessingExtras then splits them into the
 * nudge list, the pick queue and the coins of the link. The other parts of the class play these:
 * nudges in SpinEndState, picks and coins in the states that GetStateBeforeEnd selects.
 * SpinStartState clears what the last spin left, so it has to run before new extras come in. Music
 * and the free spin look are switched here for the whole class.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>A pot that wilds fly into, long and expanding wilds, and a link of lanterns. Times are in seconds.</summary>
public sealed partial class SlotMachine1028 : SlotMachine
{
    public const string POPUP_NAME_FREE_1028 = "FreeSpinPopup1028", POPUP_NAME_EXTRA_1028 = "ExtraSpinPopup1028";

    const string ANIM_FREE_HASH = "Free", ANIM_LINK_HASH = "Link";
    /// <summary>
    /// Respin, symbol, cell and worth, in this order.
    /// </summary>
    const int RecordLength = 4;

    public Pot1028 pot;
    [Plays(ANIM_FREE_HASH, ANIM_LINK_HASH)] public Animator potGrow, bgAnimator, machineAnimator;
    public Particles freeLeaf;
    public float freeSpinResultDelay = 0.75f, delayBeforeLink = 0.3f, delayFreeSpinEnd = 1.5f;
    public SoundPlayer bgmRegular, bgmFree, bgmPot, bgmLink, sndScatterHitJing, sndFreeSpinTransition;

    /// <summary>
    /// Filled by ProcessingExtras. GetStateBeforeEnd takes a queue that isn't empty as the sign for
    /// the pot bonus.
    /// </summary>
    readonly Queue<long> potBonusPickQueue = [];
    readonly List<NudgeData> nudgeDataList = [];
    FeatureType featureType;
    SoundPlayer? currentBGM;
    int savedAppearedScatterCount;

    /// <summary>
    /// Each value is the sum of the With flags in Sheet1028: 3 is nudge 1 + link 2, and 5 is nudge
    /// 1 + pot 4. No value joins link and pot, since both would use the same tail.
    /// </summary>
    public enum FeatureType
    {
        None = 0,
        Nudge = 1,
        Link = 2,
        NudgeAndLink = 3,
        PotBonus = 4,
        NudgeAndPotBonus = 5,
    }

    /// <summary>
    /// A negative nudgeCount moves the reel down, a positive one up.
    /// </summary>
    readonly record struct NudgeData(int reelIndex, int nudgeCount);

    public int PotLevel { get; private set; }

    public bool HasPotBonusFeature => featureType is FeatureType.PotBonus or FeatureType.NudgeAndPotBonus;

    bool HasNudgeFeature => featureType is FeatureType.Nudge or FeatureType.NudgeAndLink or FeatureType.NudgeAndPotBonus;

    bool HasLinkFeature => featureType is FeatureType.Link or FeatureType.NudgeAndLink;

    CoinManager1028 Coins => linkFeature.coinManager;

    SoundPlayer ReelBgm => CurrentReelMode == ReelMode.Free ? bgmFree : bgmRegular;

    /// <summary>
    /// Sends the spin button to whoever is in charge: the main reels, the link's respins or, while
    /// the link's win is counted, the skip.
    /// </summary>
    public override void StartSpin()
    {
        if (currentReelGroupType == ReelGroupType.Main)
            base.StartSpin();
        else if (CurrentState == STATE_LINK_FEATURE_END)
            SkipResult();
        else
            linkFeature.StartSpin();
    }

    /// <summary>
    /// Returns a text for the first fault, or null if there is none. The base check comes first,
    /// and extras that are null count as empty and so as missing. ProcessingExtras doesn't test
    /// coins and picks again, so they have to be caught here.
    /// </summary>
    protected override string? FindFault(SpinData? spinData)
    {
        if (base.FindFault(spinData) is { } fault)
            return fault;
        long[] extras = spinData!.extras ?? [];
        if (extras.Length < Sheet1028.Feature.End)
            return "the pot and the feature are missing";
        long[] tail = Sheet1028.TailOf(extras);
        // Chunk may leave a short last piece, which fails the four-part pattern in IsSoundCoin, so
        // a cut-off record is found too. The record 0, 12, 14, 5 passes, but with 15 as its cell
        // it fails, as the cells run from 0 to 14.
        return (FeatureType)Sheet1028.Feature.In(extras) switch
        {
            FeatureType.Link or FeatureType.NudgeAndLink when tail.Length == 0 || !tail.Chunk(RecordLength).All(IsSoundCoin) => "a link's record is broken",
            FeatureType.PotBonus or FeatureType.NudgeAndPotBonus when tail.Length == 0 || !tail.All(IsSoundGrade) => "a pick is broken",
            _ => null,
        };
    }

    protected override IEnumerable<string> OwnPopups => [POPUP_NAME_FREE_1028, POPUP_NAME_EXTRA_1028];

    protected override IEnumerator EnterState()
    {
        // Without a stored pot level the pot starts at 0. The level is set before the pot receives
        // this machine.
        PotLevel = Info.extras.Count() >= Sheet1028.PotValue.End ? (int)Sheet1028.PotLevel.In(Info.extras) : 0;
        pot.Setup(this);
        MainMachine.PaylinesHelper.OnPaylineDrawAllEvent.Add(OnPaylineDrawAllEvent);
        reelGroup.OnStateEnd.Add(OnReelStateEndHandler);
        SwitchReelGroup(ReelGroupType.Main);
        TurnOffLanterns();
        ShowFreeSpins(Info.IsFreespin);
        PlayBGM(Info.IsFreespin ? bgmFree : bgmRegular);
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Has to be true again before the first reel lands, because landings can only lower it.
        isScatterAppearInaRow = true;
        appearedScatterCount = 0;
        wildCollector.Clear();
        potBonusPickQueue.Clear();
        Coins.UpdateLinkSymbolValue(reelGroup);
        Array.Clear(linkSymbolAppearedInfo);
        dimScatter.Hide();
        if (Info.IsFreespinStart)
        {
            yield return Wait.Seconds(addWilsSpinDelay);
            // Runs beside the base state, so that the reels can start while the wilds are added;
            // the loop at the end waits for it.
            StartRoutine(AddWildsToFreeSpinRoutine());
            PlayBGM(bgmFree);
        }
        yield return base.SpinStartState();
        while (isAddigWild)
            yield return null;
    }

    protected override IEnumerator SpinStopState()
    {
        // Comes before the base state, since landings, nudges and the choice of the next state all
        // rely on these values.
        ProcessingExtras(Info.SpinResult.GetData()!.extras!);
        // Strips that have come with the reply are still bare.
        if (Info.SpinResult.GetData()!.reels is not null)
            Coins.UpdateLinkSymbolValue(reelGroup);
        Coins.SetCoinValueOnMainReelStopped();
        yield return base.SpinStopState();
    }

    protected override IEnumerator ResultStartState()
    {
        if (Coins.GetCount() > 0)
            yield return Wait.Seconds(delayBeforeLink);
        yield return base.ResultStartState();
    }

    protected override IEnumerator ResultEndState()
    {
        // While wilds are still flying, the pot keeps its old look here.
        if (!wildCollector.HasMovingWilds)
            pot.UpdatePotLevel();
        yield return base.ResultEndState();
    }

    protected override IEnumerator ScatterState()
    {
        // During an extra spin the music of the free spins goes on.
        if (!Info.IsExtraSpin)
            StopBGM();
        yield return base.ScatterState();
    }

    protected override void HitScatterSymbols() => LightScatters(appearedScatterCount);

    protected override IEnumerator FreespinStartState()
    {
        // Every free spin resets appearedScatterCount, so the count that started them is kept for
        // FreespinEndState. If the symbols aren't saved it is 0, and no scatter lights up
        // afterwards.
        savedAppearedScatterCount = saveSymbolsBeforeFreespins ? appearedScatterCount : 0;
        yield return base.FreespinStartState();
        ShowFreeSpins(true);
        sndFreeSpinTransition.Play();
        freeLeaf.Play();
    }

    protected override IEnumerator FreespinEndState()
    {
        StopBGM();
        yield return base.FreespinEndState();
        sndScatterHitJing.Play();
        LightScatters(savedAppearedScatterCount);
        savedAppearedScatterCount = 0;
        ShowFreeSpins(false);
        PlayBGM(bgmRegular);
        yield return WaitForSeconds(delayFreeSpinEnd);
    }

    protected override IEnumerator OpenFreespinPopup() => WaitForClose(OpenOwnPopup<FreeSpinPopup>(POPUP_NAME_FREE_1028, popup =>
        popup.Initialize(Info.FreespinTotalCount, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens)));

    protected override IEnumerator OpenExtraSpinPopup() => WaitForClose(OpenOwnPopup<ExtraSpinPopup>(POPUP_NAME_EXTRA_1028, popup =>
        popup.Initialize(Info.ExtraSpinCount, muteBgmWhenExtraPopupOpens)));

    protected override IEnumerator OpenResultWinPopup()
    {
        yield return Wait.Seconds(freeSpinResultDelay);
        yield return base.OpenResultWinPopup();
    }

    protected override IEnumerator OpenResultLosePopup()
    {
        yield return Wait.Seconds(freeSpinResultDelay);
        yield return base.OpenResultLosePopup();
    }

    /// <summary>
    /// The pot goes before the link, and both go before the states of the base machine, so free
    /// spins won in the same spin wait for them.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        potBonusPickQueue.Count > 0 ? STATE_POT_BONUS
        : Coins.GetCount() > 0 ? STATE_LINK_FEATURE_START
        : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    void OnSlotMachineStart()
    {
        // A static reference shared by the coin visuals. OnSlotMachineExit clears it, or it would
        // keep this machine alive.
        CoinVisual1028.slotMachine = this;
        linkFeature.Setup(this);
        Coins.UpdateLinkSymbolValue(reelGroup);
        OnTotalBetChange.Add(_ => Coins.ShowBet());
    }

    static void OnSlotMachineExit()
    {
        CoinVisual1028.slotMachine = null;
    }

    /// <summary>Its respin, symbol, cell and worth.</summary>
    static bool IsSoundCoin(long[] record) =>
        record is [>= 0, >= Sheet1028.Coin and <= Sheet1028.JadeLantern, >= 0 and < Sheet1028.Columns * Sheet1028.Rows, >= 0];

    /// <summary>
    /// With four jackpots the grades run from 0 to 3.
    /// </summary>
    static bool IsSoundGrade(long grade) => grade >= 0 && grade < Sheet1028.Sheet.Jackpots.Length;

    /// <summary>
    /// Splits checked extras by feature type. Nudges are appended to a list that NudgeLongWilds
    /// empties, while picks and coins start at the tail.
    /// </summary>
    void ProcessingExtras(long[] extras)
    {
        PotLevel = (int)Sheet1028.PotLevel.In(extras);
        featureType = (FeatureType)Sheet1028.Feature.In(extras);
        if (HasNudgeFeature)
            foreach ((int reel, long[] pair) in extras.Skip(Sheet1028.Feature.End).Chunk(2).Take(reelGroup.Column).Index())
                if (pair is [> 0 and long direction, long count])
                    nudgeDataList.Add(new(reel, (int)(direction == Sheet1028.NudgeDown ? -count : count)));
        if (HasPotBonusFeature)
            Array.ForEach(Sheet1028.TailOf(extras), potBonusPickQueue.Enqueue);
        if (HasLinkFeature)
            foreach (long[] record in Sheet1028.TailOf(extras).Chunk(RecordLength))
                Coins.AddLinkData((int)record[0], $"{record[1]}", (int)record[2], record[3]);
    }

    void OnPaylineDrawAllEvent()
    {
        // Stays silent on a big win.
        if (!Info.SpinResult.IsBigWin() && (Info.IsFreespinStart || Info.IsExtraSpin))
            sndScatterHitJing.Play();
    }

    /// <summary>
    /// Lights the first reels up to the given number, which is the length of the unbroken series. A
    /// scatter on a later reel stays dark.
    /// </summary>
    void LightScatters(int reels)
    {
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Column < reels && cell.Shown.isScatter))
            cell.Shown.SetVisual(SymbolVisualType.Etc3, 0);
    }

    /// <summary>
    /// Sets the flag on three animators at once, so each of them needs both the Free and the Link
    /// flag.
    /// </summary>
    void SetLook(string flag, bool isOn) => Array.ForEach([potGrow, bgAnimator, machineAnimator], animator => animator.SetBool(flag, isOn));

    void ShowFreeSpins(bool isOn)
    {
        SetLook(ANIM_FREE_HASH, isOn);
        pot.FreeMode(isOn);
        reelGroup.intervalType = isOn ? ReelGroup.IntervalType.Extra1 : ReelGroup.IntervalType.Default;
        winSoundPlayer?.SelectJukeBox(isOn ? 1 : 0);
    }

    /// <summary>
    /// Stops the old music before it is forgotten, so that two tracks never overlap through this
    /// method.
    /// </summary>
    void PlayBGM(SoundPlayer music)
    {
        StopBGM();
        currentBGM = music;
        music.Play();
    }

    /// <summary>
    /// Does nothing before the first music has played. The field keeps its value, so a second stop
    /// reaches the same player again.
    /// </summary>
    void StopBGM() => currentBGM?.Stop();
}
