/*
 * Joins the gauge, the wilds and the look of free spins to the states of the slot machine.
 * EnterState sets them up and plays the intro before the base takes over. Later overrides add
 * their part to a spin: its start closes the map, its end expands wilds in free mode, and its
 * result sends off the bonus icons. ChangeEnvReelMode switches background, gauge and music between
 * the two modes.
 */
namespace SlotGame.Machine.S1017;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Bonus symbols fill a gauge, and each full gauge leads one stage further on a map. In free spins wilds fill their reels.</summary>
public sealed partial class SlotMachine1017 : SlotMachine
{
    public const string POPUP_FREE_SPIN = "FreeSpinPopup";
    const float IntroDelay = 0.3f, PopupBackgroundAlpha = 0.8f;

    public SceneObject intro;
    public SpriteRenderer introDimm;
    public float introWaitingTime = 2.4f;
    public float introFadeoutTime = 0.4f;
    [Plays("intro", "gauge")] public SkeletonAnimation introAnimation;
    public MapFeaturePopup1017 mapFeaturePopup;
    [Plays("On", "Off")] public Animator backgroundAnimator;
    public SoundPlayer normalBGM;
    public SoundPlayer freeBGM;

    /// <summary>Auto spin as it was when the spin began.</summary>
    bool isAutoSpin;

    /// <summary>A scatter that can bring nothing any more rests until the next spin.</summary>
    public void OnReelEffectSymbolCanceled(ReelEffect.TriggeredInfo[] infos)
    {
        foreach (ReelEffect.TriggeredInfo info in infos)
        {
            Symbol symbol = reelGroup.GetReel(info.symbolInfo.column)!.GetMainSymbol(info.symbolInfo.row);
            if (!symbol.isScatter)
                continue;
            symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc2, 0);
            // Without this the symbol would go on showing Etc2 in place of Idle in later spins.
            StartRoutine(AtNextSpin(() => symbol.RemoveSubstituteVisual(SymbolVisualType.Idle, 0)));
        }
    }

    /// <summary>
    /// Can be called twice for one change, by OnFeatureCovered and then by FreespinStartState. The
    /// test of IsInPlay keeps the second call from starting the music again.
    /// </summary>
    public void ChangeEnvReelMode(ReelMode mode)
    {
        bool isFree = mode == ReelMode.Free;
        bonusButton.SetActive(!isFree);
        // An "Off" that is still pending, perhaps from EnterState, could otherwise undo the "On".
        if (isFree)
            backgroundAnimator.ResetTrigger("Off");
        backgroundAnimator.SetTrigger(isFree ? "On" : "Off");
        bonusFullEffectAnimator.SceneObject.SetActive(!isFree);
        bonusFreeMode.SetActive(isFree);
        SoundPlayer music = isFree ? freeBGM : normalBGM;
        if (!music.IsInPlay())
            music.Play();
    }

    /// <summary>
    /// During the map the win still to come is that of the feature, so its coins are judged here.
    /// PickBonusNormal1017 asks for this to decide whether its scenery stays.
    /// </summary>
    public override bool HasBigWinAfterBoard =>
        CurrentState == STATE_MAP_FEATURE ? IsBigWin(Info.SpinResult.WinCoinsFeature) : base.HasBigWinAfterBoard;

    protected override IEnumerable<string> OwnPopups => [POPUP_FREE_SPIN];

    protected override void Awake()
    {
        base.Awake();
        // EnterState starts the music before the intro, so the delay holds it back for 2.4 + 0.4 =
        // 2.8 s at the defaults. It is set to 0 after the intro, and later starts are immediate.
        normalBGM.delay = freeBGM.delay = introWaitingTime + introFadeoutTime;
    }

    /// <summary>
    /// The base goes first, and the extras are read if it finds no fault. The "!" relies on the
    /// base reporting a missing spinData.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FindExtrasFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindExtrasFault(enterData.extras);

    protected override IEnumerator EnterState()
    {
        SetupBonus();
        SetupWild();
        // Has to follow SetupBonus, which switches bonusFreeMode off and would undo the free look
        // when the player enters during free spins.
        ChangeEnvReelMode(CurrentReelMode);
        GetComponentInChildren<FeatureLook>()?.onCovered.Add(OnFeatureCovered);
        yield return Wait.Seconds(IntroDelay);
        intro.SetActive(true);
        introAnimation.SetAnimation(0, "intro", false);
        yield return Wait.Seconds(introWaitingTime);
        introDimm.TweenFade(0, introFadeoutTime);
        yield return Wait.Seconds(introFadeoutTime);
        intro.SetActive(false);
        normalBGM.delay = freeBGM.delay = 0;
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        bonusCachedButton.Interactable = !AutoSpin;
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Read at the start, because FlyBonusIcons may switch AutoSpin off later in the same spin.
        isAutoSpin = AutoSpin;
        bonusCachedButton.Interactable = false;

        // The bar stays within reach while the map is looked at.
        mapFeaturePopup.MapClose();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        // The wilds expand before the base ends the spin, so that the changed reels are in place
        // for what follows.
        if (CurrentReelMode == ReelMode.Free)
            yield return ChangeWildSymbol();
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        if (GetExtraValueIndex(Sheet1017.BonusCount) != 0)
            StartRoutine(FlyBonusIcons());
        yield return base.ResultStartState();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        ChangeEnvReelMode(ReelMode.Free);
    }

    /// <summary>
    /// Has no yield of its own, so the music starts at the call and not at the first step of the
    /// returned routine.
    /// </summary>
    protected override IEnumerator OpenFreespinPopup()
    {
        freeBGM.Play();
        return WaitForClose(OpenOwnPopup<FreeSpinPopup1017>(POPUP_FREE_SPIN, popup =>
            popup.Initialize(Info.FreespinTotalCount, EnableAutoClose, useVibrate, true), PopupBackgroundAlpha));
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        ChangeEnvReelMode(ReelMode.Regular);
        // RestoreVisuals would leave the tall wilds until the next spin, which is a regular one,
        // so they are cleared here.
        RemoveAllSubstituteVisuals();
    }

    /// <summary>
    /// Gives null if the extras will do, or else a text with the bad value. Stages run from 0 to 19
    /// and money boxes from 0 to 3, because both serve as indexes later.
    /// </summary>
    static string? FindExtrasFault(long[]? extras) =>
        Sheet1017.Stage.In(extras) is < 0 or > MAX_STAGE_INDEX ? $"stage {Sheet1017.Stage.In(extras)}"
        : Sheet1017.PickIndex.In(extras) is < 0 or >= (int)PickBonus1017.Kind.Max ? $"money box {Sheet1017.PickIndex.In(extras)}"
        : null;

    void OnFeatureCovered()
    {
        // Changes the look while the screen is covered, earlier than FreespinStartState does after
        // its base. In other states a covered screen changes nothing.
        if (CurrentState == SlotMachineState.FREESPIN_START)
            ChangeEnvReelMode(ReelMode.Free);
    }

    int GetExtraValueIndex(ExtraSlot slot) => (int)slot.In(Info.extras);

    /// <summary>
    /// Looks at the state once a frame and runs the action a single time. If the machine is in
    /// SPIN_START already, the action runs without a wait.
    /// </summary>
    IEnumerator AtNextSpin(Action action)
    {
        while (CurrentState != SlotMachineState.SPIN_START)
            yield return null;
        action();
    }
}
