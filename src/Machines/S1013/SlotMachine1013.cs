/*
 * Drives the machine's spins by overriding the states of SlotMachine and slipping its own in
 * between. EnterState records where the cells and the camera belong, reads the extras and plays
 * the intro, and SpinEndState reads the extras anew for each result. ResultStartState and
 * GetStateBeforeEnd then choose the detours: to the chests' result, to the sea's step or to the
 * start of the respins. The flags readyToUpdateSea and isRespinStart keep the last two from being
 * taken twice in a row.
 */
namespace SlotGame.Machine.S1013;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Nine framed cells beside a small sea. Every spin passes the sea's step, and the respins' banner while those go on.</summary>
public sealed partial class SlotMachine1013 : SlotMachine
{
    public const string STATE_SEA_COLLECTION = "SeaCollectionState", STATE_SEA_UPGRADE = "SeaUpgradeState", STATE_PICK_BONUS = "PickBonusState";
    public const string BONUS_START = "BonusStartState", BONUS_RESULT = "BonusResultState", POPUP_PICK_BONUS = "PickBonusStartPopup";
    public const int REELEFFECT_INDEX_REGULAR = 0, REELEFFECT_INDEX_FREE = 1, FEATURE_ID_BONUS = 1, FEATURE_ID_PICK = 2, SEA_MAX_LEVEL = Sheet1013.TopLevel;

    public static readonly int EXTRAS_START_INDEX_BONUS = Sheet1013.ChestValues.Index, EXTRAS_SEA_LEVEL = Sheet1013.SeaLevel.Index, EXTRAS_CORAL_LEVEL = Sheet1013.CoralLevel.Index;
    public static readonly int EXTRAS_CORAL_COUNT_1 = Sheet1013.CoralCounts.Index, EXTRAS_CORAL_COUNT_2 = EXTRAS_CORAL_COUNT_1 + 1, EXTRAS_CORAL_COUNT_3 = EXTRAS_CORAL_COUNT_1 + 2;
    public static readonly int EXTRAS_MIN_TOTALBET = Sheet1013.LeastBet.Index, EXTRAS_JACKPOT_TYPE = Sheet1013.JackpotKind.Index;
    /// <summary>
    /// The four prizes lie side by side from grand to mini, and PickBonusState relies on that when
    /// it adds the kind to EXTRAS_JACKPOT_GRAND: kind 2 reads the minor.
    /// </summary>
    public static readonly int EXTRAS_JACKPOT_GRAND = Sheet1013.JackpotCoins.Index, EXTRAS_JACKPOT_MAJOR = EXTRAS_JACKPOT_GRAND + 1;
    public static readonly int EXTRAS_JACKPOT_MINOR = EXTRAS_JACKPOT_GRAND + 2, EXTRAS_JACKPOT_MINI = EXTRAS_JACKPOT_GRAND + 3;

    /// <summary>The depth at which the machine and its pick turn other sounds down.</summary>
    public const int SoundDepth = 1;
    public const SoundProofDepthType AllSounds = SoundProofDepthType.Bgm | SoundProofDepthType.Sfx;

    public float freespinStartDelay = 1;
    /// <summary>
    /// An index means the same reel here, in reelPostionList and in leavingOrder, so the order
    /// can't change in one of them alone.
    /// </summary>
    public ReelFrameInfo[] reelFrameInfoList = [];

    readonly SeaExtras seaExtras = new();
    ReelStripFeed reelStripFeed = null!;
    ReelEffect reelEffect = null!;
    Camera? camera;
    Vector3 defaultCameraPos;
    Vector3[] reelPostionList = [];

    public void NeedMoreCoins()
    {
        EndAutoSpin();
        DispatchMoreCoins();
    }

    /// <summary>Whether anything on the machine and its bars takes a touch.</summary>
    public void SetInteractable(bool isOn)
    {
        DispatchGameUiRaycast(isOn);
        foreach (HitTester tester in GetComponentsInChildren<HitTester>(true))
            tester.Enabled = isOn;
    }

    protected override void Awake()
    {
        intro.SetActive(false);
        startBonusView.SetActive(false);
        reelStripFeed = reelGroup.GetComponent<ReelStripFeed>()!;
        reelEffect = GetComponentInChildren<ReelEffect>(true)!;
        pickBonus.Initialize();
        pickBonus.Hide();
        foreach (ReelFrameInfo frame in reelFrameInfoList)
            frame.Show(false);
    }

    /// <summary>
    /// The base looks first and ?? stops at its fault, so the ! relies on the base reporting a
    /// missing spinData.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? SeaExtras.FindFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? SeaExtras.FindFault(enterData.extras);

    protected override IEnumerable<string> OwnPopups => [POPUP_PICK_BONUS];

    protected override IEnumerator EnterState()
    {
        // Has to come before Intro, which sets the cells aside and then brings them back to these
        // positions.
        reelPostionList = [.. reelFrameInfoList.Select(frame => frame.cell.LocalPosition)];
        camera = CameraFollower.FindCamera();
        defaultCameraPos = camera?.Transform.Position ?? default;
        seaExtras.Update(Info);
        RememberLevels();
        seaHUD.Initialize(this, SEA_MAX_LEVEL, seaExtras.seaLevel, seaExtras.coralLevel, seaExtras.coral1, seaExtras.coral2, seaExtras.coral3, seaExtras.minTotalBet, GetCurrentTotalBet());
        mySea.Set(seaExtras.seaLevel);
        seaHUD.SceneObject.SetActive(false);
        yield return Intro();
        seaHUD.SceneObject.SetActive(true);
        if (Info.IsRespin)
            RestoreChests();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // The method is no iterator, so the flag is set as soon as it is called, before the base's
        // routine takes its first step.
        readyToUpdateSea = true;
        return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Respins within free spins keep the regular effect: with both flags true this is false,
        // and only the type changes to LAST.
        bool hasFreeEffect = Info.IsFreespin && !Info.IsRespin;
        reelEffect.type = Info.IsRespin ? ReelEffectType.LAST : ReelEffectType.GENERAL;
        reelEffect.Enable(hasFreeEffect ? REELEFFECT_INDEX_FREE : REELEFFECT_INDEX_REGULAR);
        reelEffect.Disable(hasFreeEffect ? REELEFFECT_INDEX_REGULAR : REELEFFECT_INDEX_FREE);
        // Allows GetStateBeforeEnd to lead to BONUS_START once more after this spin.
        isRespinStart = false;
        if (Info.IsRespin)
        {
            SetSpinReelIndex(bonusReelIndexList);
        }
        else
        {
            RemoveAllChests();
            ResetSpinReelIndex();
        }
        SetRespinLook(Info.IsRespin);
        return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        // Has to come before FlyCorals, which checks the new least bet against the current one.
        // The levels from before the spin live on in prevSeaLevel and prevCoralLevel.
        seaExtras.Update(Info);
        FlyCorals();
        return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        // The chests' result takes the place of the base's result state, and the chests are left
        // standing for it.
        if (Info.SpinResult.GetFeatureWinInfo(FEATURE_ID_BONUS) is not null)
        {
            NextState(BONUS_RESULT);
            yield break;
        }
        if (!Info.IsRespin)
            RemoveAllChests();
        yield return base.ResultStartState();
    }

    protected override IEnumerator ResultEndState()
    {
        yield return base.ResultEndState();
        if (Info.IsFreespinStart)
            yield return Wait.Seconds(freespinStartDelay);
        RememberLevels();
    }

    /// <summary>
    /// Gives a different answer from call to call. After an idle the first call gives the sea's
    /// step; in a respin the next gives BONUS_START and sets isRespinStart, and later ones go to
    /// the base. Outside the respins the second call already reaches the base.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart)
    {
        if (readyToUpdateSea)
        {
            readyToUpdateSea = false;
            return STATE_SEA_COLLECTION;
        }
        if (!isRespin || isRespinStart)
            return base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);
        isRespinStart = true;
        return BONUS_START;
    }

    protected override void BeforeOpeningResult()
    {
        base.BeforeOpeningResult();
        RemoveAllChests();

        // The base game's symbols come back next, and had no part in the respins of the last free spin.
        SetRespinLook(false);
    }

    /// <summary>
    /// Undoes what a state may have left half done when the machine is left: sounds that
    /// SeaUpgradeState turned down come back at once, and a camera that is still up at the pick
    /// returns to its place.
    /// </summary>
    void OnSlotMachineExit()
    {
        SoundSystem.InstanceOrNull?.RestoreWholeVolume(SoundDepth, 0, 0, AllSounds);
        if (camera.Exists())
            camera.Transform.Position = defaultCameraPos;
    }

    [AuthoredRecord]
    public sealed class ReelFrameInfo
    {
        /// <summary>The reel with its window and frames, which travel together.</summary>
        public Transform cell;
        public SceneObject normal;
        public SceneObject bonus;

        public void Show(bool isBonus)
        {
            normal.SetActive(!isBonus);
            bonus.SetActive(isBonus);
        }
    }

    public sealed class SeaExtras
    {
        public int seaLevel;
        public int coralLevel;
        public int coral1;
        public int coral2;
        public int coral3;
        public long minTotalBet;

        /// <summary>
        /// The length is tested first, since reading a level from an array that is too short would
        /// throw. If EXTRAS_MIN_TOTALBET were 9, at least 10 values would be needed. The jackpots
        /// aren't tested here, as PickBonusState does that before it uses them.
        /// </summary>
        public static string? FindFault(long[]? extras) => extras is null || extras.Length <= EXTRAS_MIN_TOTALBET ? "too few extras"
            : extras[EXTRAS_SEA_LEVEL] is < 1 or > SEA_MAX_LEVEL || extras[EXTRAS_CORAL_LEVEL] is < 1 or > SEA_MAX_LEVEL ? "a level that the sea doesn't have" : null;

        /// <summary>
        /// The casts of the levels lose nothing once FindFault has held them to 1 up to
        /// SEA_MAX_LEVEL; the bet stays a long.
        /// </summary>
        public void Update(SlotMachineInfo info)
        {
            seaLevel = (int)info.GetExtraValue(EXTRAS_SEA_LEVEL);
            coralLevel = (int)info.GetExtraValue(EXTRAS_CORAL_LEVEL);
            coral1 = (int)info.GetExtraValue(EXTRAS_CORAL_COUNT_1);
            coral2 = (int)info.GetExtraValue(EXTRAS_CORAL_COUNT_2);
            coral3 = (int)info.GetExtraValue(EXTRAS_CORAL_COUNT_3);
            minTotalBet = info.GetExtraValue(EXTRAS_MIN_TOTALBET);
        }
    }
}
