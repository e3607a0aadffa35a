/*
 * Sets the machine up and brings a player back to where the record stands. CreateSlotMachineInfo
 * supplies the info object, PostInitialize readies either the base game or the mini game,
 * ReelStripJumpToStartIndex puts the symbols on the base reels, and EnterState builds the card,
 * the HUD and the paylines before play opens. The small properties here decide which kind of
 * feature is running, and the states of the spin and of the free spins branch on them. They are
 * worked out anew at each read from Info and Extra, so their answer can change in the middle of a
 * routine.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Bingo Boom. This file holds its set-up; the spin, the bingo and the free spins have a file each.</summary>
public sealed partial class SlotMachine1053 : SlotMachine
{
    const int INDEX_JUKEBOX_TYPE_A = 0, INDEX_JUKEBOX_TYPE_C = 1;
    /// <summary>
    /// The payline indexes go to SwitchPayline and on to Info.SwitchPaylines. The total bet divided
    /// by BASE_PAYLINE_COUNT gives the line bet.
    /// </summary>
    const int INDEX_BASE_PAYLINE = 0, INDEX_MINIGAME_PAYLINE = 1, BASE_PAYLINE_COUNT = Sheet1053.LineCount;

    static readonly int[] MEGA_STEPS = Sheet1053.MegaSteps;

    public BaseFeature1053 baseFeature;
    public BingoFeature1053 bingoFeature;
    public MiniGameFeature1053 miniGameFeature;
    public TrailManager1053 trailManager;
    public PopupManager1053 popupManager;
    public ExtraManager1053 extraManager;
    public DirectPayManager1053 directdPayManager;
    public SuperBonusHUD1053 superBonusHUD;
    /// <summary>
    /// SwitchPayline keeps one of the two active and points both at the same reel group.
    /// </summary>
    public Paylines basePaylines, miniGamePaylines;

    /// <summary>By <see cref="FeatureType"/>, from the base game on.</summary>
    public SoundPlayer[] bgms = [];

    public SoundPlayer[] intros = [];
    public SoundPlayer sfxBell, sfxScatterTrail;

    SlotMachineInfo1053 info1053;
    BingoResult bingoResult = new();
    /// <summary>
    /// isBingo makes the spin states treat a result as the mini game's. isBaseInitialize tells
    /// whether the base feature was set up, which a return into a mini game leaves out.
    /// </summary>
    bool isBingo, isBaseInitialize, isEnterSuperFree;
    /// <summary>
    /// Starts at -1, which matches no payline set, so the first SwitchPayline takes effect.
    /// </summary>
    int paylineIndex = -1;

    Extra Extra => extraManager.extra;
    bool HasFreespins => Info.IsFreespin || Info.IsFreespinEnd;
    /// <summary>
    /// The spin that brings the free spins is left out: its win still belongs to the game before.
    /// </summary>
    bool IsPlayingFreespins => HasFreespins && !Info.IsFreespinStart;
    bool IsSpecialStep => IsMegaStep() || IsSuperStep();
    FeatureType FreeType => IsMegaStep() ? FeatureType.FreeMega : IsSuperStep() ? FeatureType.FreeSuper : FeatureType.Free;

    public bool IsMegaStep() => MEGA_STEPS.Contains(Extra.superBonusStep);

    /// <summary>
    /// Step 0 by itself isn't enough; free spins must be starting, running or ending. The answer
    /// therefore turns false once Info drops those flags.
    /// </summary>
    public bool IsSuperStep() => Extra.superBonusStep == 0 && (HasFreespins || Info.IsFreespinStart);

    /// <summary>
    /// A mini game comes first, even when it is played within free spins.
    /// </summary>
    public FeatureType JudgeFeatureType() => info1053.IsMiniGame ? FeatureType.MiniGame : Info.IsFreespin ? FreeType : FeatureType.Base;

    /// <summary>
    /// A type of value 1 plays entry 0. A type without an entry gives null, and the music isn't
    /// changed.
    /// </summary>
    public void PlayBGM(FeatureType type) => bgms.ElementAtOrDefault((int)type - 1)?.Play();

    public void StopBGM() => SoundSystem.Instance.StopBGM(1);

    public void OverrideReelGroup(ReelGroup group, bool setActive) => MainMachine.SetOverrideReelGroup(group, setActive);

    public void MachineStopRepeatWinningLines()
    {
        MainMachine.PaylinesHelper.Clear();
        StopRepeatWinningLines(true);
    }

    /// <summary>
    /// Info and info1053 are meant to be one object, so it is kept here under its own type as it is
    /// handed to the base. The extraManager must already be assigned, as the constructor
    /// initializes it.
    /// </summary>
    protected override SlotMachineInfo CreateSlotMachineInfo(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType) =>
        info1053 = new(reelColumn, reelRow, slotOrientationType, jackpotWinType, extraManager);

    /// <summary>
    /// The extras are read only if the base finds no fault, which is also what the null-forgiving
    /// mark on the record relies on.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? ExtraManager1053.FindFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? ExtraManager1053.FindFault(enterData.extras);

    /// <summary>Who comes back into a mini game gets its grid.</summary>
    protected override int CountNeededCells(ReelGroup group, int[] grid) =>
        IsInitialized() ? MainMachine.reelGroup.Column : grid.Length == Extra.MINIGAME_REEL_COUNT ? grid.Length : group.Column;

    protected override void PostInitialize(EnterData enterData)
    {
        directdPayManager.SetDirectPayData(enterData.direct_pays);
        directdPayManager.UpdateDirectPayInfo(Info.CurrentLineBet, Info.CurrentTotalBet);
        // Coming back into a mini game sets up that game alone; isBaseInitialize stays false, and
        // the symbols of the record aren't put on the base reels.
        if (JudgeFeatureType() == FeatureType.MiniGame)
        {
            isBingo = true;
            miniGameFeature.SceneObject.SetActive(true);
            miniGameFeature.Initialize(this, (MiniGameType)info1053.MiniGameIndex, true);
        }
        else
        {
            InitializeBaseFaeture(false);
        }

        // Free spins that were won but not yet begun don't start from the stored symbols.
        if (Info.IsFreespin && Info.FreespinCurrentCount == 0)
            info1053.ClearSymsList();
        base.PostInitialize(enterData);
    }

    /// <summary>The reels have their symbols by now: each feature puts the record's grid on its own.</summary>
    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        if (!isBaseInitialize)
            return;
        // A grid of another length, such as a mini game's, doesn't fit these reels and is passed
        // over.
        if (enterData.syms?.Length == reelGroup.Column)
            MainMachine.ChangeSymbols(enterData.syms);
        directdPayManager.UpdateDirectPay(reelGroup);
    }

    protected override IEnumerator EnterState()
    {
        PlayIntroSound();
        superBonusHUD.Setup();
        CheckSuperBonusHUD();
        if (IsSpecialStep && HasFreespins)
        {
            // Tells SpinPreStopState that the run was entered from outside, so it doesn't set the
            // board up as for a new run.
            isEnterSuperFree = true;
            SetAverageBetAndLog();
            if (isBaseInitialize)
                directdPayManager.UpdateDirectPay(reelGroup);
        }

        FeatureType type = JudgeFeatureType();
        PlayBGM(type);
        bingoFeature.ClearBingoBoard();
        bingoFeature.InitializeBingoBoard(InitializeBingoSymbolType.Normal, Info.CurrentTotalBet / BASE_PAYLINE_COUNT);
        // Inspected only once the card is filled; the jackpots are added to this same result
        // below, so it mustn't be replaced in between.
        bingoResult = bingoFeature.Inspect(Info.CurrentLineBet);
        // Each grade shows the larger of the two amounts: 500 suggested and 800 progressive give
        // 800. A grade that the progressive array lacks counts as 0 there, so the suggested amount
        // stays.
        foreach ((int grade, long coins) in Info.GetSuggestFinalJackpotCoins().Index())
            bingoResult.AddJackpotPayInfo(grade, Math.Max(coins, Extra.progressiveJackpotCoinsArray.ElementAtOrDefault(grade)));
        if (bingoResult.resultType == BingoResult.ResultType.Expect)
            bingoFeature.ExpectCell(bingoResult, true);

        if (type == FeatureType.MiniGame)
        {
            baseFeature.UnactiveMachine();
            bingoFeature.UnactiveBingoBoard();
            // The steps up to the mini game are replayed in order. The paylines come after
            // OpenMiniGame, because CurrentMiniGame must exist to name its reel group.
            yield return bingoFeature.BingoRewardStart(bingoResult, true);
            yield return miniGameFeature.OpenMiniGame(true);
            SwitchPayline(INDEX_MINIGAME_PAYLINE, miniGameFeature.CurrentMiniGame!.GetReelGroup());
        }
        else
        {
            baseFeature.SetupReelSetInfo();
            SwitchPayline(INDEX_BASE_PAYLINE, reelGroup);
        }

        if (Info.IsFreespin)
        {
            winSoundPlayer?.SelectJukeBox(INDEX_JUKEBOX_TYPE_C);
            baseFeature.BackGroundFree(PopupType);
            yield return baseFeature.MergeMachine(PopupType);
        }

        // Last, so that no spin or bet is taken while the card is being built.
        yield return base.EnterState();
    }

    void OnSlotMachineAwake()
    {
        // The listeners are tied here; from then on each bet change, including those during
        // set-up, reaches OnTotalBetChangeHandler, which checks IsInitialized for that reason.
        OnTotalBetChange.Add(OnTotalBetChangeHandler);
        OnReelStripChanged.Add(OnReelStripChangedListener);
        popupManager.Initialize(this, commonAssets, slotAssets!, holdType, fullSizeBigwinPopup);
    }

    void OnReelStripChangedListener() => MainMachine.reelGroup.GetComponent<ReelStripFeed>()!.OnReelStripChanged();

    void PlayIntroSound() => Chance.Pick(intros).Play();

    void InitializeBaseFaeture(bool isDummy)
    {
        isBaseInitialize = true;
        baseFeature.Initialize(this, isDummy);
        baseFeature.SetupWildSticky();
    }

    void SwitchPayline(int index, ReelGroup targetReelGroup)
    {
        // A repeated index does nothing, even with another reel group.
        if (index == paylineIndex)
            return;
        paylineIndex = index;
        basePaylines.reelGroup = miniGamePaylines.reelGroup = targetReelGroup;
        basePaylines.SceneObject.SetActive(index == INDEX_BASE_PAYLINE);
        miniGamePaylines.SceneObject.SetActive(index != INDEX_BASE_PAYLINE);
        // Info gets the new grid size and payline set before SetupPaylines is handed it; the other
        // way round, the lines would be laid out for the old grid.
        Info.SetReelColumnAndRow(targetReelGroup.Column, targetReelGroup.mainSymbolsLength);
        Info.SwitchPaylines(index);
        MainMachine.SetupPaylines(Info);
        (index == INDEX_BASE_PAYLINE ? basePaylines : miniGamePaylines).SetDrawOrder(Paylines.DrawOrder.Position, true);
    }
}
