namespace Keltro.UI;

using System.Collections;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>
/// One icon of a group: a mission display, with what is to be seen of it while a machine is played. A press opens the
/// mission hub on its own tab.
/// </summary>
public abstract class BaseMissionIcon : Component
{
    /// <summary>Beside tall machines texts stand to the left, beside wide ones to the right.</summary>
    public MetaFeatureLockButton button;
    public AnimatorParser switchAnimation;
    public List<MissionTextObject> missionTextObjectsLeft = [];
    public Text nextMissionTextLeft;
    public AnimatorParser nextAnimationLeft;
    public List<MissionTextObject> missionTextObjectsRight = [];
    public Text nextMissionTextRight;
    public AnimatorParser nextAnimationRight;
    public SoundPlayer nextMissionSound;

    /// <summary>What the icon asks of its group: to be shown, to show a kind, to show news, to take it out.</summary>
    [NotAuthored] public Action<int>? OnActive;
    [NotAuthored] public Action<MissionIconType>? OnSwitch;
    [NotAuthored] public Action? OnUpdate;
    [NotAuthored] public Action? OnRemove;

    static MissionIconState state;

    CanvasGroup? canvasGroup;
    SlotMachine? slotMachine;
    int activeCount;
    float tellingEnd;

    static BaseMissionIcon() => World.Beginning += ResetState;

    public abstract MissionIconType Type { get; }

    public virtual BaseMissionDisplay? Display => null;

    /// <summary>Its mission is reached.</summary>
    public virtual bool IsInFull => false;

    /// <summary>It plays something that must not be cut short.</summary>
    public virtual bool IsActive => activeCount > 0;

    public MetaFeatureLockButton Button => button;

    public RectTransform CachedTransform => RectTransform;

    public CanvasGroup CanvasGroup => canvasGroup ??= SceneObject.GetOrAddComponent<CanvasGroup>();

    /// <summary>Its words about the next mission can be seen.</summary>
    public bool IsTelling => Clock.Now < tellingEnd;

    /// <summary>Its place in the group's list as it is now.</summary>
    public int Index { get; set; }

    /// <summary>The player can break off automatic play only by himself.</summary>
    public bool IsSlotMachineInHold => slotMachine.Exists() && slotMachine.holdType == SlotMachine.HoldType.On;

    public Text NextMissionText => ScreenSystem.IsLandscape ? nextMissionTextRight : nextMissionTextLeft;

    protected bool IsVisible => CanvasGroup.alpha == 1;

    AnimatorParser NextAnimation => ScreenSystem.IsLandscape ? nextAnimationRight : nextAnimationLeft;

    public static bool IsInState(MissionIconState value) => (state & value) == value;

    public static void AddState(MissionIconState value) => state |= value;

    public static void RemoveState(MissionIconState value) => state &= ~value;

    public static void ResetState() => state = MissionIconState.None;

    /// <param name="slotMachine">None in lobbies and popups.</param>
    public void Init(SlotMachine? slotMachine, int index)
    {
        this.slotMachine = slotMachine;
        Index = index;
        if (slotMachine is not null)
            ResetState();
        activeCount = 0;
    }

    public abstract void UpdateInfo(bool isProgressive);

    /// <summary>Shows what a spin has changed.</summary>
    public virtual IEnumerator UpdateInfoRoutine()
    {
        yield break;
    }

    /// <summary>Introduces the mission when a machine has been entered.</summary>
    public virtual IEnumerator BeginRoutine()
    {
        yield break;
    }

    public virtual void Unlock()
    {
    }

    public virtual IEnumerator UnlockRoutine()
    {
        yield break;
    }

    /// <summary>Remembers the mission, to see later whether it is another.</summary>
    public virtual void CacheMissionInfo()
    {
    }

    public virtual bool DiffMissionInfo() => false;

    public virtual MissionFormatInfo? GetMissionFormatInfo() => null;

    /// <summary>Makes it the icon that the group shows.</summary>
    public virtual void Switch(bool showBadge) => OnSwitch?.Invoke(Type);

    public virtual void Full()
    {
    }

    public void PauseSlotMachine(bool value)
    {
        if (slotMachine.Exists())
            slotMachine.SetPause(value);
    }

    public void SetActive(bool value, bool letMeSwitch)
    {
        activeCount += value ? 1 : -1;
        if (value && letMeSwitch)
            OnActive?.Invoke(Index);
    }

    /// <summary>Counts as active while the steps run, which they do to their end whatever becomes of the caller.</summary>
    public IEnumerator SetActiveRoutine(IEnumerator steps, bool letMeSwitch)
    {
        yield return StartRoutine(RunActive(steps, letMeSwitch));
    }

    public void UpdateMissionTextState(MissionTextState state)
    {
        foreach (MissionTextObject text in missionTextObjectsLeft.Concat(missionTextObjectsRight))
            text.gameObject.SetActive(text.state == state);
    }

    public virtual void Click()
    {
        bool isBusy = SceneSystem.IsGameSceneInActive
            && slotMachine.OrNull()?.CurrentState is not (SlotMachineState.IDLE or SlotMachineState.RESULT_END);
        StartRoutine(SetActiveRoutine(OpenMissionPassPopupRoutine((MissionPassPopupTab)Type, !isBusy), false));
    }

    public IEnumerator OpenMissionPassPopupRoutine(MissionPassPopupTab tab, bool syncData)
    {
        AddState(MissionIconState.PopupOpen);
        PauseSlotMachine(true);
        CacheMissionInfo();
        PopupObject<MissionPassPopup>? popup = null;
        popup = Popups.MissionPass(tab, syncData, true, () => popup!.GetPopup()!.RunAsFake = Display?.RunAsFake ?? false).Async().Cache();
        yield return popup.WaitForClose();

        if (DiffMissionInfo())
            StartRoutine(NextRoutine(GetMissionFormatInfo()));
        OnUpdate?.Invoke();
        PauseSlotMachine(false);
        RemoveState(MissionIconState.PopupOpen);
    }

    /// <summary>Tells the next mission.</summary>
    public IEnumerator NextRoutine(MissionFormatInfo? missionFormatInfo)
    {
        if (missionFormatInfo is null)
            yield break;
        UpdateMissionTextState(MissionTextState.Next);
        NextMissionText.Content = missionFormatInfo.GetFormat(MissionFormatColor.Brown, "", "\n");
        nextMissionSound.Play();
        yield return SetActiveRoutine(NextAnimationRoutine(), false);
    }

    /// <summary>Tells that the missions are new.</summary>
    public IEnumerator ResetRoutine()
    {
        UpdateMissionTextState(MissionTextState.Reset);
        nextMissionSound.Play();
        yield return NextAnimationRoutine();
    }

    public IEnumerator NextAnimationRoutine()
    {
        NextAnimation.SetTrigger();
        tellingEnd = Clock.Now + NextAnimation.Duration;
        yield return NextAnimation.WaitForDuration(0);
    }

    /// <summary>Takes another icon's place.</summary>
    public IEnumerator SwitchRoutine()
    {
        AddState(MissionIconState.Switch);
        yield return SetActiveRoutine(SwitchAnimationRoutine(), false);
    }

    /// <summary>Nothing that ran is left to tell its end.</summary>
    protected override void OnDisable()
    {
        activeCount = 0;
        RemoveState(MissionIconState.Switch);
    }

    /// <summary>Shows progress once it can be seen.</summary>
    protected IEnumerator WaitAndUpdateInfo(BaseMissionDisplay display)
    {
        while (!IsVisible || IsInState(MissionIconState.Switch))
            yield return null;
        display.Show(true);
        yield return Wait.Seconds(display.ProgressDuration);
    }

    IEnumerator SwitchAnimationRoutine()
    {
        switchAnimation.SetTrigger();
        yield return switchAnimation.WaitForDuration(0);
        RemoveState(MissionIconState.Switch);
    }

    IEnumerator RunActive(IEnumerator steps, bool letMeSwitch)
    {
        SetActive(true, letMeSwitch);
        yield return StartRoutine(steps);
        SetActive(false, false);
    }
}
