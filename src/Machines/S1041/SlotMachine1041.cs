/*
 * Ties the machine's features to the steps of a spin. The overridden states do their own work
 * around the base state: a spin's stop settles the golden reels, IsSuperFree and the collection
 * infos, the result then updates the collections, and the hit picks its delay and sound.
 * EnterState sets everything up in an order that later steps depend on. OnSlotMachineAwake
 * subscribes to bet changes, which rebuild the view for the new bet, and to reel states, which
 * sound landing bars.
 */
namespace SlotGame.Machine.S1041;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Every reel collects gold bars and turns golden with three of them. Free games light stars, and the tenth is a super one.</summary>
public sealed partial class SlotMachine1041 : SlotMachine
{
    public const string POPUP_INTRO_1041 = "IntroPopup1041";
    public const string POPUP_FREE_1041 = "FreeSpinPopup1041";
    public const string POPUP_SUPERFREE_1041 = "SuperFreeSpinPopup1041";
    public const string POPUP_EXTRA_1041 = "ExtraSpinPopup1041";
    public const string POPUP_RESULTWIN_1041 = "ResultWinPopup1041";

    const int WINSOUND_NORMAL_INDEX = 0, WINSOUND_FREE_INDEX = 1;
    const string SYMBOL_ID_WILD = "12", SYMBOL_ID_LADY = "10", SYMBOL_ID_SHERIFF = "11", SYMBOL_ID_LADY_GOLD = "27", SYMBOL_ID_SHERIFF_GOLD = "28";
    const string SYMBOL_ID_GOLDBAR1 = "14", SYMBOL_ID_GOLDBAR2 = "15", SYMBOL_ID_GOLDBAR3 = "16";
    const string AppearAnimation = "appear";

    public BetInfoView1041? betInfoView;

    /// <summary>Lets new bars arrive before the win is shown.</summary>
    public float hitDelayTimeForGoldbar = 1;
    public SoundPlayer regularBGM;
    public SoundPlayer freeBGM;
    public SoundPlayer superFreeBGM;
    public SoundPlayer goldbarAppearSFX1;
    public SoundPlayer goldbarAppearSFX2;
    public SoundPlayer goldbarAppearSFX3;
    public SoundPlayer? hitSheriffSymbolSFX;
    public SoundPlayer? hitLadySymbolSFX;
    public SoundPlayer? hitWildSymbolSFX;

    /// <summary>
    /// The delay as it was at awake. HitState overwrites hitDelayTime, so the normal value has to
    /// be kept here.
    /// </summary>
    float cachedHitDelayTime;

    /// <summary>From the stop of the spin that starts a super free game until the stop of the first spin after it.</summary>
    public bool IsSuperFree { get; private set; }

    bool SpinsByItself => autoSpin || Info.IsFreespin;

    public override void StartSpin()
    {
        if (betInfoView is { IsShow: true })
            betInfoView.Hide();
        base.StartSpin();
    }

    public override IEnumerator HitSymbols(float delayTime)
    {
        // One sound serves the whole result: winning symbols "12", "10" and "28" give 0, 1 and 2,
        // and the highest picks the sheriff. Without any of them the index is -1, which plays
        // nothing, as does a big win.
        if (!Info.SpinResult.IsBigWin())
            (FindSymbolHitSfxIndex() switch { 2 => hitSheriffSymbolSFX, 1 => hitLadySymbolSFX, 0 => hitWildSymbolSFX, _ => null })?.Play();
        yield return base.HitSymbols(delayTime);
    }

    /// <summary>
    /// The base check comes first and has to report a null spinData, as the extras are read only
    /// when it finds no fault.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? Sheet1041.FindExtrasFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? Sheet1041.FindExtrasFault(enterData.extras);

    protected override string? FindFault(BetData betData) => base.FindFault(betData) ?? Sheet1041.FindExtrasFault(betData.extras);

    protected override IEnumerable<string> OwnPopups => [POPUP_FREE_1041, POPUP_SUPERFREE_1041, POPUP_RESULTWIN_1041, POPUP_EXTRA_1041];

    protected override void OnReelModeChanged(ReelMode reelMode)
    {
        if (reelMode is ReelMode.Free or ReelMode.Regular)
            winSoundPlayer?.SelectJukeBox(reelMode == ReelMode.Free ? WINSOUND_FREE_INDEX : WINSOUND_NORMAL_INDEX);
    }

    protected override IEnumerator EnterState()
    {
        defaultBgLocalY = reelBgAnim.Transform.LocalPosition.Y;
        defaultReelRootLocalY = reelGroupRoot.LocalPosition.Y;
        goldbarEffectRoutines = new Routine?[Info.ReelColumn];
        goldbarViewRoutines = new Routine?[Info.ReelColumn];
        // Has to come before SetupSuperBonus, SetBackgrounds and PlayBGM, which choose by
        // IsSuperFree.
        UpdateSuperFreeValue();
        // SetupGoldenWilds reads currCollectionInfoList, so the infos have to be there before it
        // runs.
        SetupCollectionInfo();
        SetupCollectionHUD();
        SetupGoldbarEffect();
        SetupGoldenWilds();
        SetupReelTransitions();
        SetupSuperBonus();
        SetupFreeGameEffect();
        SetBackgrounds(CurrentReelMode);
        PlayBGM(CurrentReelMode);
        yield return Intro();
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Only a spin that starts by itself waits for a running collection; one started by hand
        // goes on at once.
        while (SpinsByItself && collectionRoutine is not null)
            yield return null;
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        // Shows gold from the current infos before UpdateAllCollectionsInfoList renews them.
        // Hiding is left to the second call, which goes by the previous infos.
        UpdateGoldenWilds(immediately: false, ignoreShow: false, ignoreHide: true, checkGoldenSymbols: false);
        while (waitForGoldbarCollection && isGoldbarCollecting)
            yield return null;
        UpdateSuperFreeValue();
        UpdateAllCollectionsInfoList();
        // The check for hiding comes before ReduceAllCollectionsBonusCount gets the same list, so
        // a reel whose count is still 1 keeps its gold through this stop.
        UpdateGoldenWilds(prevCollectionInfoList, immediately: false, ignoreShow: true, ignoreHide: false, checkGoldenSymbols: false);
        ReduceAllCollectionsBonusCount(prevCollectionInfoList);
        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (Info.IsFreespinStart)
            yield return WaitForEndOfSymbolsSkeletonAnimation(AppearAnimation, 0);
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        UpdateCollections();
        yield return base.ResultStartState();
    }

    protected override IEnumerator HitState()
    {
        // Chosen anew for every hit, so the longer delay doesn't stick after a spin that brought
        // bars.
        hitDelayTime = IsGoldbarChanged() ? hitDelayTimeForGoldbar : cachedHitDelayTime;
        yield return base.HitState();
    }

    protected override void HitScatterSymbols()
    {
        base.HitScatterSymbols();
        // SpinStopState has already settled IsSuperFree, so these triggers pick the right free
        // look. bgAnim is not changed here.
        SetBgAnimation(ReelMode.Free, reelGlowAnim);
        SetBgAnimation(ReelMode.Free, reelBgAnim);
        if (IsSuperFree)
            superBonusHUD.SetShadowActive(false);
    }

    void OnSlotMachineAwake()
    {
        cachedHitDelayTime = hitDelayTime;
        winSoundPlayer?.SelectJukeBox(WINSOUND_NORMAL_INDEX);
        OnTotalBetChange.Add(OnTotalBetChangeHandler);
        StopFreeGameEndEffect();
        flashEffect.SetActive(false);
        flashEffect2.SetActive(false);
        betInfoView?.SceneObject.SetActive(true);
        reelGroup.OnStateStart.Add(OnReelStateStart);
    }

    void OnTotalBetChangeHandler(long totalBet)
    {
        betInfoView?.Show();
        StopCollections();
        UpdateAllCollectionsInfoList();
        ChangeCollections(0, CollectionHUD1041.CollectionType.Normal, 0);
        // UpdateGoldenWilds hides a reel only at a bonusCount of 0 or less, so gold from the old
        // bet could stay where the new bet has some left. Hiding all first lets the next call
        // decide by the symbols in sight.
        HideAllGoldenWilds();
        UpdateGoldenWilds(immediately: true, ignoreShow: false, ignoreHide: false, checkGoldenSymbols: true);
        UpdateSuperBonusCount(true);
        RestSymbols();
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Bounce)
            return;
        // Bars "14" and "16" on one reel start two sounds. A bonus symbol with another id stays
        // silent.
        foreach (Symbol symbol in ListMainSymbols(change.reelIndex).Where(symbol => symbol.isBonus))
            (BarsOf(symbol) switch { 1 => goldbarAppearSFX1, 2 => goldbarAppearSFX2, 3 => goldbarAppearSFX3, _ => null })?.Play();
    }

    IEnumerator Intro() => WaitForClose(RequestPopup<PopupBehaviour>(slotAssets, POPUP_INTRO_1041, true)?.SetBackgroundAlpha(0, true));

    /// <summary>
    /// The &amp;&amp; binds before the ||. Ten stars make it true; below ten it stays true only if
    /// it was true already and the free game is at its end. With the count back at 0 it thus
    /// survives the last free spin and falls at the next stop.
    /// </summary>
    void UpdateSuperFreeValue() => IsSuperFree = IsSuperFree && Info.IsFreespinEnd || SuperBonusCount >= MAX_SUPERBONUS_COUNT;

    /// <summary>The best of sheriff, lady and wild among the symbols that win; -1 without any of them.</summary>
    int FindSymbolHitSfxIndex() => Info.SpinResult.Wins
        .SelectMany(win => win.hitSymbolPositions.SelectMany((rows, reel) => rows.Select(row => reelGroup.GetReel(reel)!.GetMainSymbol(row, true).id)))
        .Select(id => id switch { SYMBOL_ID_SHERIFF or SYMBOL_ID_SHERIFF_GOLD => 2, SYMBOL_ID_LADY or SYMBOL_ID_LADY_GOLD => 1, SYMBOL_ID_WILD => 0, _ => -1 })
        .DefaultIfEmpty(-1).Max();

    /// <summary>
    /// Symbols without bars count as 0, so CountShownGoldbars can sum a whole reel.
    /// </summary>
    static int BarsOf(Symbol symbol) => symbol.id switch { SYMBOL_ID_GOLDBAR1 => 1, SYMBOL_ID_GOLDBAR2 => 2, SYMBOL_ID_GOLDBAR3 => 3, _ => 0 };

    /// <summary>
    /// The sequence is lazy and reads the reel when it is walked, so a kept one would show later
    /// symbols.
    /// </summary>
    IEnumerable<Symbol> ListMainSymbols(int reelIndex) => Enumerable.Range(0, reelGroup.Row).Select(row => reelGroup.GetReel(reelIndex)!.GetMainSymbol(row));

    void RestSymbols()
    {
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        StopRepeatWinningLines(true);
        paylinesHelper.Clear();
    }

    /// <summary>
    /// Every mode but Regular gets free game music, unlike the backgrounds, which ignore modes
    /// other than Free and Regular.
    /// </summary>
    void PlayBGM(ReelMode reelMode) => (reelMode == ReelMode.Regular ? regularBGM : IsSuperFree ? superFreeBGM : freeBGM).Play();

    /// <summary>
    /// The fadeOut of regularBGM is used whichever track is playing.
    /// </summary>
    void StopBGM() => SoundSystem.Instance.StopBGM(regularBGM.fadeOut);
}
