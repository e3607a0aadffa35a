/*
 * Holds the machine's parts and its current slot type, and decides what is shown when the player
 * enters, changes the bet or moves between base game, link and free spins. EnterState judges the
 * type from Info and prepares the matching start. After that, changes of type go through
 * SetupSlotType, which sets the music, animators, HUDs and the sign for a waiting link together.
 * Frames exist in two lists, one for the base game and one for free spins, and the properties here
 * choose between them for drawing and for spinning.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Frames gather for ten spins and then spin on their own, for wilds or for the coins of a link.</summary>
public sealed partial class SlotMachine1054 : SlotMachine
{
    public const string SCATTER_SYMBOL_ID = "51", LONG_SYMBOL_ID = "12";
    public const string ANIM_TRIGGER_BASE = "Normal", ANIM_TRIGGER_LINK = "Link", ANIM_TRIGGER_FREE = "Free", ANIM_TRIGGER_SUPER = "Super";

    const int BASE_FRAMEHOLD_FEATURE_SPINCOUNT = Sheet1054.FrameSpin, SUPERBONUS_ENTRY_COUNT = Sheet1054.SuperEntry, INDEX_JUKEBOX_TYPE_A = 0, INDEX_JUKEBOX_TYPE_C = 1;
    const float FreeEnterTime = 2, LongSpinFadeTime = 0.7f;

    /// <summary>
    /// Indexed by the number of the slot type, so the order must match the enum; the empty first
    /// entry keeps the place of None.
    /// </summary>
    static readonly string[] slotTypeTriggerHashArr = ["", ANIM_TRIGGER_BASE, ANIM_TRIGGER_LINK, ANIM_TRIGGER_FREE, ANIM_TRIGGER_SUPER];

    public ExtraDataManager1054 extraDataManager;
    public FrameholdManager1054 frameholdManager;
    public FrameholdFeature1054 frameholdFeature;
    public BaseCountHUD1054 baseCountHUD;
    public CoinManager1054 coinManager;
    public LinkFeature1054 linkFeature;
    public LinkCountHUD1054 linkCountHUD;
    public MysteryFeature1054 mysteryFeature;
    public PopupManager1054 popupManager;
    public TrailManager1054 trailManager;
    public SuperBonusHUD1054 superBonusHUD;
    public StartToolTip1054 startToolTip;
    public ReelGroup baseReelGroup, frameholdReelGroup;
    public SceneObject waitingLinkSign;
    [Plays(ANIM_TRIGGER_BASE, ANIM_TRIGGER_LINK, ANIM_TRIGGER_FREE, ANIM_TRIGGER_SUPER)] public Animator? bgAnimator, machineAnimator;

    /// <summary>By slot type, from the base game on.</summary>
    public SoundPlayer[] bgmArray = [];
    public SoundPlayer sfxGameIntro, sfxAppearScatter, sfxBellScatter, sfxSuperFreeInOutPre, sfxLongSpin, sfxSuperBonusIntro;

    SlotMachineInfo1054 info1054;
    int scatterCount;

    /// <summary>
    /// Starts as Base, which is why SetupSlotType does nothing when a player enters the base game.
    /// </summary>
    public SlotType currentSlotType { get; private set; } = SlotType.Base;

    public int BaseSpinCount => (int)extraDataManager.GetBaseSpinCount();

    public int FreespinEntryCount => (int)extraDataManager.FreespinEntryCount;

    /// <summary>
    /// Stays true during a link inside a super series, when currentSlotType is Link and can't tell.
    /// </summary>
    public bool IsSuperBonus => Info.HasAverageTotalBet;

    /// <summary>
    /// Needs at least one held frame. In the base game the count must also stand exactly at the
    /// feature's spin, while in free spins each spin with frames qualifies.
    /// </summary>
    public bool IsFrameholdFeature => currentSlotType != SlotType.Link && CurrentReelMode != ReelMode.LinkRespin && extraDataManager.GetFrameHoldCount() > 0
        && (currentSlotType == SlotType.Base ? BaseSpinCount == BASE_FRAMEHOLD_FEATURE_SPINCOUNT : IsFreeType);

    /// <summary>The frames that are drawn.</summary>
    public List<SymbolPosition> FrameholdPositionList => IsFreeType ? extraDataManager.freespinFrameHoldPositionList : extraDataManager.normalFrameHoldPositionList;

    bool IsFreeType => currentSlotType is SlotType.Free or SlotType.Super;

    /// <summary>
    /// Counts coins in the base game's stored results, so it still answers while free spins are
    /// running.
    /// </summary>
    bool HaveBaseFramesWonLink => extraDataManager.framespinResultAtNormal.Count(Sheet1054.IsCoin) >= Sheet1054.LinkCoins;

    /// <summary>
    /// The &amp;&amp; binds first: base frames are used outside free spins, and also whenever Info
    /// says that free spins are just starting. That spin was still played with the base game's
    /// frames, whatever the type on screen is by then.
    /// </summary>
    bool UsesBaseFrames => !IsFreeType && !Info.IsFreespin || Info.IsFreespinStart;

    public static int ConvertSymbolPositionToReelIndex(SymbolPosition position) => SlotMachineUtils.ConvertSymbolPositionToIndex(position, Sheet1054.Columns, Sheet1054.Rows);

    public static SymbolPosition ConvertReelIndexToBaseReelPosition(int cell) => SlotMachineUtils.ConvertIndexToSymbolPosition(cell, Sheet1054.Columns, Sheet1054.Rows);

    public Vector3 ConvertSymbolPositionToVector3(SymbolPosition position) => baseReelGroup.GetSymbolPos(position.reelIndex, position.mainIndex);

    public Symbol GetBaseSymbol(SymbolPosition position) => baseReelGroup.GetReel(position.reelIndex)!.GetMainSymbol(position.mainIndex);

    /// <summary>The frames that spin.</summary>
    public List<SymbolPosition> GetFrameholdPositionList() => UsesBaseFrames ? extraDataManager.normalFrameHoldPositionList : extraDataManager.freespinFrameHoldPositionList;

    public long[] GetFrameholdResultList() => UsesBaseFrames ? extraDataManager.framespinResultAtNormal : extraDataManager.framespinResultAtFreespin;

    /// <summary>
    /// Base is at index 0. A type before it or without an entry gives null, and nothing is played.
    /// </summary>
    public void PlayBGM(SlotType type) => bgmArray.ElementAtOrDefault(type - SlotType.Base)?.Play();

    public void StopBGM() => Array.ForEach(bgmArray, music => music.Stop());

    public void SwitchJukebox(int index) => winSoundPlayer?.SelectJukeBox(index);

    /// <summary>
    /// Scatters get their Extra look along with the sound; StopLongSpinSound takes both back.
    /// </summary>
    public void OnReelEffectAppear()
    {
        sfxLongSpin.Play();
        ShowScatters(SymbolVisualType.Extra);
    }

    public void OnReelEffectDisappear() => StartRoutine(StopLongSpinSound(LongSpinFadeTime));

    /// <summary>
    /// Keeps the same object in its own type, so that this class can reach the members that only
    /// SlotMachineInfo1054 has.
    /// </summary>
    protected override SlotMachineInfo CreateSlotMachineInfo(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType) =>
        info1054 = new(reelColumn, reelRow, slotOrientationType, jackpotWinType);

    /// <summary>
    /// The extras are read only if the base check finds no fault. It therefore has to report a null
    /// spinData itself.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? ExtraDataManager1054.FindFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? ExtraDataManager1054.FindFault(enterData.extras);

    protected override string? FindFault(BetData betData) => base.FindFault(betData) ?? ExtraDataManager1054.FindFault(betData.extras);

    protected override void OnStartButtonClicked()
    {
        startToolTip.Close();
        StartSpin();
    }

    /// <summary>None begins anew before its coin is collected.</summary>
    protected override void ShowSpinJackpots()
    {
    }

    protected override IEnumerator EnterState()
    {
        sfxGameIntro.Play();
        SetupSlotType(JudgeSlotType());
        // A link brings its own grid, so no frames are drawn over it.
        if (currentSlotType != SlotType.Link)
            ShowFrames(FrameholdPositionList, UpdateType.Enter);
        superBonusHUD.UpdateScatterGauge(true);
        superBonusHUD.SetupSuperBonus();
        switch (currentSlotType)
        {
            case SlotType.Base:
                // SetupSlotType returned early for Base, so the music has to be started here.
                PlayBGM(SlotType.Base);
                UpdateSpinCount(true);

                // The player may spin at once, which closes it.
                StartRoutine(startToolTip.Open());
                break;
            case SlotType.Link:
                // Makes LinkRespinStartState play the entry that the skipped scatter state would
                // have led up to.
                isEnterLink = true;
                NextState(SlotMachineState.LINK_RESPIN_START);
                break;
            case SlotType.Free:
                yield return WaitForSeconds(FreeEnterTime);
                break;
            default:
                yield return SuperFreespinEntryEffect();
                break;
        }
        yield return base.EnterState();
    }

    /// <summary>
    /// The grid is noted here, ahead of EnterState, because LinkRespinStart passes it on.
    /// </summary>
    void OnSlotMachineAwake()
    {
        baseReelGroup.OnStateEnd.Add(OnReelStateEndSlowdownHandler);
        OnTotalBetChange.Add(OnTotalBetChangeHandler);
        if (Info.IsLinkRespin)
            RememberLinkGrid();
        if (info1054.IsFrameholdFeature || Info.IsLinkRespin)
            info1054.SetupExtSyms();
    }

    /// <summary>
    /// The order matters: a link can lie inside free spins, so it is asked for first. The start and
    /// the end of free spins count as free spins as well.
    /// </summary>
    SlotType JudgeSlotType() => Info.IsLinkRespin || Info.IsLinkRespinEnd ? SlotType.Link
        : !Info.IsFreespin && !Info.IsFreespinStart && !Info.IsFreespinEnd ? SlotType.Base
        : FreespinEntryCount == SUPERBONUS_ENTRY_COUNT ? SlotType.Super : SlotType.Free;

    void SetupSlotType(SlotType type)
    {
        // Keeps the music and animations from starting over when several steps ask for the same
        // type.
        if (type == currentSlotType)
            return;
        // None means that the type is to be judged from Info.
        currentSlotType = type == SlotType.None ? JudgeSlotType() : type;
        UpdateSpinCount(false);
        PlayBGM(currentSlotType);
        SlotTypeEffect(currentSlotType);
    }

    void SlotTypeEffect(SlotType type)
    {
        bgAnimator.OrNull()?.SetTrigger(slotTypeTriggerHashArr[(int)type]);
        machineAnimator.OrNull()?.SetTrigger(slotTypeTriggerHashArr[(int)type]);
        baseCountHUD.Show(type == SlotType.Base);
        superBonusHUD.Show(type != SlotType.Link);
        linkCountHUD.Show(type == SlotType.Link);
        // Reminds the player in free spins that the base frames have already won a link that is
        // still to come.
        waitingLinkSign.SetActive(IsFreeType && HaveBaseFramesWonLink);
        if (type == SlotType.Super)
            sfxSuperFreeInOutPre.Play();
    }

    void UpdateSpinCount(bool isEffectTrigger)
    {
        if (currentSlotType == SlotType.Base)
            baseCountHUD.Counting(BaseSpinCount, isEffectTrigger);
    }

    /// <summary>
    /// The positions must be stored before the drawing, which is given only the kind of update.
    /// </summary>
    void ShowFrames(List<SymbolPosition> positions, UpdateType type)
    {
        frameholdManager.UpdateFrameholdInfo(positions);
        frameholdManager.UpdateFramehold(type);
    }

    IEnumerable<Symbol> ListScatters() => baseReelGroup.ListShown().Where(symbol => symbol.id == SCATTER_SYMBOL_ID);

    void ShowScatters(SymbolVisualType look)
    {
        foreach (Symbol scatter in ListScatters())
            scatter.SetVisual(look, 0);
    }

    /// <summary>A scatter is only greeted while three can still come.</summary>
    void OnReelStateEndSlowdownHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        // The first reel begins a new count.
        if (change.reelIndex == 0)
            scatterCount = 0;
        Symbol? scatter = Enumerable.Range(0, Sheet1054.Rows).Select(row => change.reel.GetMainSymbol(row)).FirstOrDefault(symbol => symbol.id == SCATTER_SYMBOL_ID);
        if (scatter is null)
            return;
        scatterCount++;
        // The count must exceed half the reel index, rounded down. On reel 2 a first scatter gives
        // 1 <= 1 and stays quiet, while a second gives 2 and is greeted; reel 4 needs the third.
        if (scatterCount <= change.reelIndex / 2)
            return;
        sfxAppearScatter.Play();
        scatter.SetVisual(SymbolVisualType.Etc1, 0);
    }

    IEnumerator StopLongSpinSound(float delay)
    {
        yield return WaitForSeconds(delay);
        sfxLongSpin.Stop();

        // One that has begun to win meanwhile goes on with that.
        foreach (Symbol scatter in ListScatters().Where(scatter => scatter.currentVisual.visualType != SymbolVisualType.Hit))
            scatter.SetVisual(SymbolVisualType.Idle, 0);
    }

    /// <summary>Every bet has its own frames and count.</summary>
    void OnTotalBetChangeHandler(long coins)
    {
        // During a link the reels and frames belong to it and must not be rebuilt.
        if (currentSlotType == SlotType.Link)
            return;
        foreach (Symbol symbol in baseReelGroup.ListShown())
            symbol.UnlockVisual();
        StopRepeatWinningLines(true);
        frameholdReelGroup.SceneObject.SetActive(false);
        ClearFrameholdReel(false, true);
        // Comes before the count and the frames, since both are read from extraDataManager and
        // would otherwise be those of the previous bet.
        extraDataManager.SetupExtras();
        UpdateSpinCount(true);
        frameholdManager.RemoveAllFramehold(true);
        ShowFrames(FrameholdPositionList, UpdateType.Enter);
    }
}
