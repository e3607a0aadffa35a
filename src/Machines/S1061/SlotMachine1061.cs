/*
 * Runs the machine's states and splits them between two modes: in ReelMode.LinkRespin the steps of
 * a spin go to linkFeature, otherwise pot trails and panda are handled here. PostInitialize
 * fetches extraInfo and hands it to the helpers, so it must come before anything that reads pots
 * or levels. OnReelModeChanged swaps the visible parts when the mode turns to regular or link.
 * Jackpot amounts pass through ShowJackpots into cachedJackpotCoins, which stands still during a
 * link apart from plates that are won and a change of average bet.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Coins fly into three pots, which start a link of forty cells. A panda watches over them.</summary>
public sealed partial class SlotMachine1061 : SlotMachine
{
    public const string TRIGGER_NORMAL = "normal", TRIGGER_LINK = "link", TRIGGER_SUPER_LINK = "superLink";
    public const string PANDA_HIT = "hit", PANDA_HIT_POT = "hit_pot", SIGNAL_NAME_POT_MIX = "potMix";
    public const SymbolVisualType appearVisual = SymbolVisualType.Etc1, loopVisual = SymbolVisualType.Etc2;

    static readonly string[] PANDA_IDLE = ["idle", "idle2", "idle3"];

    public SceneObject normalFeature, spinPanel;
    public LinkFeature1061 linkFeature;
    public PotTrail1061 potTrail;
    public PotProgress1061 potProgress;
    [Plays(TRIGGER_NORMAL, TRIGGER_LINK, TRIGGER_SUPER_LINK)] public Animator machineBG;
    [Plays(TRIGGER_NORMAL, TRIGGER_SUPER_LINK)] public Animator animatorBG;
    public SuperBonus1061 superBonusUI;
    [Plays("idle", "idle2", "idle3", PANDA_HIT, PANDA_HIT_POT)] public SkeletonAnimation pandaSpine;
    public BenefitJackpotHUD normalJakcpotHUD, linkJakcpotHUD;
    public ReelStripFeed feed;
    public LinkSymbolManager1061 linkSymbolManager;
    public DimmedSymbolData1061 dimmedSymbolData = new();
    public SoundPlayer normalBGM, linkBGM, superLinkBGM;
    public float appearTime = 0.433f, pandaHitDelayTime = 0.1f;

    ExtraInfo1061 extraInfo;
    /// <summary>
    /// The amounts now on the plates, with grade 1 at index 0. It must be a list of its own,
    /// because OpenJackpotPopup writes into it.
    /// </summary>
    List<long> cachedJackpotCoins = [];
    /// <summary>
    /// No real index, so the first bet counts as a change.
    /// </summary>
    int currentTotalBetIndex = -1;

    /// <summary>
    /// The upper end is left out, so this gives 1 to 11 and no wild, coin or blank.
    /// </summary>
    public static string DrawOrdinaryID() => $"{Chance.Range(1, Sheet1061.LastOrdinary + 1)}";

    public void OnTotalBetRequestMap(int index) => OnTotalBetButtonClicked(Info.GetTotalBet(index));

    /// <summary>
    /// A value of 0 falls back on the plate's amount, and a grade without a plate gives 0.
    /// </summary>
    public long GetCachedJackpotCoins(int jackpotGrade, long jackpotValue) => jackpotValue != 0 ? jackpotValue : cachedJackpotCoins.ElementAtOrDefault(Math.Abs(jackpotGrade) - 1);

    public void SetCachedJackpot() => DispatchChangeJackpotCoins(Info.GetSuggestJackpotCoins());

    public void OnHitPotPanda() => pandaSpine.SetAnimation(0, PANDA_HIT_POT, false);

    public override void StopSpin(SpinData spinData)
    {
        base.StopSpin(spinData);
        if (CurrentState == SlotMachineState.SPIN_UPDATE)
            extraInfo.OnUpdateInfo();
    }

    /// <summary>In a link the plates stand still, so that none begins anew before its coin is collected.</summary>
    public override void DispatchChangeJackpotCoins(List<long> jackpotList, bool isReset)
    {
        if (CurrentReelMode != ReelMode.LinkRespin)
            ShowJackpots(jackpotList, isReset);
    }

    /// <summary>
    /// The base must report null data itself, because the second half relies on data being there.
    /// Counts that add up to more than zero mark the spin as part of a link.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        base.FindFault(spinData) ?? ExtraInfo1061.FindFault(spinData!.extras, spinData.link_respin + spinData.link_respin_cnt > 0);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? ExtraInfo1061.FindFault(enterData.extras, enterData.link_respin > 0);

    protected override void PostInitialize(EnterData enterData)
    {
        extraInfo = GetComponent<ExtraInfo1061>()!;
        extraInfo.Initialize();
        linkSymbolManager.Initialize(enterData.direct_pays, extraInfo);
        potProgress.Initialize(extraInfo);
        potTrail.Initialize(extraInfo);
        OnTotalBetChange.Add(OnTotalBetChangeHandler);
        OnAverageBetChange.Add(OnAverageBetChangeHandler);
        // Sent after the handlers are added, so that the first bet reaches the coins too.
        DispatchChangeTotalBet(Info.CurrentTotalBet);
        base.PostInitialize(enterData);
    }

    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        base.ReelStripJumpToStartIndex(enterData);
        InitializeRegularReels();
    }

    protected override void OnReelModeChanged(ReelMode reelMode)
    {
        if (reelMode is not (ReelMode.Regular or ReelMode.LinkRespin))
            return;
        bool isRegular = reelMode == ReelMode.Regular;
        spinPanel.SetActive(isRegular);
        dimmedSymbolData.Enable = isRegular;
        // animatorBG is given no trigger for an ordinary link and keeps its look there.
        if (isRegular || extraInfo.IsSuperLink)
            animatorBG.SetTrigger(isRegular ? TRIGGER_NORMAL : TRIGGER_SUPER_LINK);
        linkSymbolManager.UpdateReelGroup();
        normalFeature.SetActive(isRegular);
        linkFeature.SceneObject.SetActive(!isRegular);
        if (isRegular)
            OnIdlePanda();
    }

    protected override IEnumerator EnterState()
    {
        // Must come before SetEnterLink, which may start linkFeature at once.
        linkFeature.InitializeEnter(extraInfo, linkSymbolManager);
        LoadSymbols();
        SetCachedJackpot();
        yield return SetEnterLink();
        superBonusUI.Initialize(extraInfo.SuperBonusLevel, extraInfo.IsSuperLink);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // linkFeature may still be setting up, and a spin begun now would meet it half ready.
        while (Info.IsLinkRespin && !linkFeature.IsInitializeEnd)
            yield return null;
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
            yield return linkFeature.SpinStart();
        else
            OnIdlePanda();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinPreStopState()
    {
        // Runs when the state is entered, before the first step of the base routine, because this
        // method is no iterator.
        if (CurrentReelMode == ReelMode.LinkRespin)
            linkFeature.SpinPreStop();
        return base.SpinPreStopState();
    }

    protected override IEnumerator SpinStopState()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
            linkFeature.SpinStop();
        return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        // The link's end of spin is waited for, whereas pot trails fly on by themselves and may
        // outlast the state.
        if (CurrentReelMode == ReelMode.LinkRespin)
            yield return linkFeature.SpinEnd();
        else
            OnPotTrail();
        yield return base.SpinEndState();
    }

    protected override IEnumerator HitBigwinState()
    {
        StartRoutine(OnHitPanda());
        return base.HitBigwinState();
    }

    protected override IEnumerator WaitForSpinSignalEffect()
    {
        if (CurrentReelMode != ReelMode.Regular || !SignalEffect.Exists())
            yield break;
        // Counts the pots that burst: Purple and Blue, 5, have two bits and get the mix signal,
        // while one pot or none gets the base's.
        if (int.PopCount((int)extraInfo.CurrentPotFeature) < 2)
        {
            yield return base.WaitForSpinSignalEffect();
            yield break;
        }
        SignalEffect.ForcePlayOnce(SignalEffect.SignalPosition.Spin, SIGNAL_NAME_POT_MIX);
        yield return SignalEffect.Play(SignalEffect.SignalPosition.Spin, SIGNAL_NAME_POT_MIX);
    }

    /// <summary>Once its link is over, a jackpot's win no longer holds the plate up.</summary>
    void ShowJackpots(List<long> jackpotList, bool isReset = false)
    {
        bool isPending = extraInfo.CurrentPotFeature != PotFeatureType.None;
        // While a feature is set, each plate shows the larger of two amounts: 100 and 50 against
        // 80 and 70 give 100 and 70. Zip ends with the shorter list. Both branches make a new
        // list, so later writes do not touch the caller's.
        cachedJackpotCoins = isPending ? [.. jackpotList.Zip(extraInfo.GetJackpotList(jackpotList.Count), Math.Max)] : [.. jackpotList];
        base.DispatchChangeJackpotCoins(cachedJackpotCoins, isReset);
    }

    void DispatchCachedJackpots() => base.DispatchChangeJackpotCoins(cachedJackpotCoins, false);

    void OnJackpotHUD(bool isLink)
    {
        normalJakcpotHUD.SceneObject.SetActive(!isLink);
        linkJakcpotHUD.SceneObject.SetActive(isLink);
        (isLink ? linkJakcpotHUD : normalJakcpotHUD).UpdateItems(true, false);
    }

    void InitializeLinkSymbol()
    {
        foreach ((int column, ReelGroup.ReelInfo info) in reelGroup.reelInfoList.Index())
            for (int i = 0; i < info.reel.AllSymbolsLength; i++)
                linkSymbolManager.OnSymbolAdded(column, info.reel, info.reel.GetSymbol(i));
    }

    void InitializeRegularReels()
    {
        // While a link runs, the reels are left as they are. LinkOutTransition calls this again on
        // the way out.
        if (Info.IsLinkRespin)
            return;
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.Initialize();
        reelsBelow.Show(MainMachine);
        // Old substitutes go first, then coins get their loop in place of Idle. Setting all
        // symbols to Idle comes last, so that it starts the loops.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        foreach (Symbol symbol in reelGroup.ListShown(true).Where(symbol => symbol.isLink))
            symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, loopVisual, 0);
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    void OnPotTrail()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            foreach (Symbol symbol in ListLinkSymbols(info.reel))
                potTrail.OnPotTrail(symbol);
    }

    /// <summary>
    /// Covers the main rows, unlike InitializeLinkSymbol, which goes through all symbols that the
    /// reel holds.
    /// </summary>
    static IEnumerable<Symbol> ListLinkSymbols(BaseReel reel) =>
        Enumerable.Range(0, reel.mainSymbolsLength).Select(row => reel.GetMainSymbol(row)).Where(symbol => symbol.isLink);

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Slowdown)
            foreach (Symbol symbol in ListLinkSymbols(change.reel))
                StartRoutine(SetVisualAppear(change.reel, symbol));
    }

    IEnumerator SetVisualAppear(BaseReel reel, Symbol symbol)
    {
        // Remembered to tell whether another result has come in while this routine waited.
        long spin = Info.SpinResult.UpdatedCount;
        symbol.SetVisual(appearVisual, 0);
        yield return WaitForSeconds(appearTime);
        while (reel.CurrentState != ReelState.Idle)
            yield return null;

        // After a quick next spin the symbol may be back in its pool.
        if (spin == Info.SpinResult.UpdatedCount)
            symbol.SetVisual(loopVisual, 0);
    }

    void OnIdlePanda()
    {
        string idle = PANDA_IDLE[Chance.Range(0, PANDA_IDLE.Length)];
        // A hit is cut off at once. Anything else, such as PANDA_HIT_POT, plays on with the idle
        // queued behind it.
        if (pandaSpine.Current(0)?.Name == PANDA_HIT)
            pandaSpine.SetAnimation(0, idle, true);
        else
            pandaSpine.AddAnimation(0, idle, true);
    }

    IEnumerator OnHitPanda()
    {
        yield return WaitForSeconds(pandaHitDelayTime);
        pandaSpine.SetAnimation(0, PANDA_HIT, false);
    }

    void OnTotalBetChangeHandler(long totalBet)
    {
        linkSymbolManager.TotalBetChangeUpdateInfo(totalBet);
        // Coin amounts are renewed even when the index is the same, while the repeated winning
        // lines stop on a real change.
        if (Info.TotalBetIndex == currentTotalBetIndex)
            return;
        currentTotalBetIndex = Info.TotalBetIndex;
        StopRepeatWinningLines(true);
    }

    /// <summary>Coins and plates follow the average bet, and go back to the chosen one after it.</summary>
    void OnAverageBetChangeHandler(long? averageBet)
    {
        linkSymbolManager.TotalBetChangeUpdateInfo(Info.CurrentTotalBet);
        // Called directly, because during a link the override of DispatchChangeJackpotCoins would
        // hold the new amounts back.
        ShowJackpots(Info.GetSuggestFinalJackpotCoins(), true);
    }
}
