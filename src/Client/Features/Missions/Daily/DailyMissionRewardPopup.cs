/*
 * Starts and steers the claim through a queue of states. Open queues the hub and the claim,
 * animation events from the panels queue what follows, and Collect replaces whatever is waiting.
 * OnEnable must run before Open, for it creates the queue and clears what the former run left.
 * Show keeps one of the two panels visible and makes it the target of the back key.
 */
namespace Keltro.Popup;

using Keltro.UI;
using Nibo.System;
using Pelmora.Engine;
using SlotGame.Sound;

using State = DailyMissionRewardPopupState;

/// <summary>Claims a fulfilled daily mission, and the week's reward if that fills the gauge. The hub lies open beneath it.</summary>
public partial class DailyMissionRewardPopup : HighlightPopup
{
    public SoundPlayer rewardOpenSound;
    public float itemOpenInterval = 1;
    public float autoProgressDelay = 10;
    public DailyMissionItemRewardPanel itemRewardPanel;
    public DailyMissionPointRewardPanel pointRewardPanel;
    public RectTransform uiRoot;

    StateQueue<State> stateQueue;
    BaseDailyMissionRewardPanel? currentPanel;
    DailyMissionDisplay clonedDisplay;
    bool autoContinueEnabled;
    bool initOnce;

    public bool RunAsFake { get; set; }
    public bool IsPointRewarded { get; private set; }
    public MissionPassPopup? MissionPassPopup { get; private set; }
    public DailyMissionPointGauge? OriginPointGauge { get; private set; }

    BaseDailyMissionRewardPanel[] Panels => [itemRewardPanel, pointRewardPanel];

    public void Open(DailyMissionDisplay originDisplay, bool autoContinueEnabled)
    {
        this.autoContinueEnabled = autoContinueEnabled;
        Register(missionIconInfo = new(originDisplay.RectTransform, HighlightVisibleType.Alpha, true));
        clonedDisplay = missionIconInfo.clonedTransform!.GetComponent<DailyMissionDisplay>()!;
        stateQueue.Reset();
        Queue(State.OpenMissionPass, State.LoadItemClaim);
    }

    public void Collect()
    {
        // A second press during the collection is ignored; before that, the reset drops the
        // automatic wait, whose own Collect would otherwise run as well.
        if (stateQueue.CurrentState == State.Collect)
            return;
        stateQueue.Reset();
        Queue(State.Collect, State.CheckNext);
    }

    /// <summary>
    /// Goes to Release instead of closing at once, so that the panel can play its way out.
    /// </summary>
    public override void Close() => stateQueue.Set(State.Release);

    /// <summary>
    /// With autoContinueEnabled, "reward" opens the rewards, waits autoProgressDelay, collects and
    /// checks on; without it the queue ends with OpenReward until Collect is called.
    /// </summary>
    public void OnAnimationEvent(string name)
    {
        if (name == "rewardOpen")
            rewardOpenSound.Play();
        else if (name == "reward")
            Queue([State.OpenReward, .. IfAutomatic(State.WaitForAutoProgress, State.Collect, State.CheckNext)]);
        else if (name == "next")
            Queue([State.OpenNext, .. IfAutomatic(State.WaitForAutoProgress, State.Release)]);

        State[] IfAutomatic(params State[] states) => autoContinueEnabled ? states : [];
    }

    /// <summary>
    /// Refused until a panel is shown, so the back key can't interrupt the opening of the hub or
    /// the first claim.
    /// </summary>
    public override bool CanBack() => !Popups.IsLoading() && currentPanel?.CanBack() == true;

    public override void GoBack() => currentPanel?.GoBack();

    /// <summary>
    /// Answers true once for a rewarded week: reading clears the flag.
    /// </summary>
    public bool ConsumePointRewarded()
    {
        bool consumed = IsPointRewarded;
        IsPointRewarded = false;
        return consumed;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (!initOnce)
        {
            stateQueue = new(this);
            Array.ForEach(Panels, panel => panel.Init());
        }
        initOnce = true;
        IsPointRewarded = false;
        currentPanel = null;
        foreach (BaseDailyMissionRewardPanel panel in Panels)
        {
            panel.Reset();
            panel.SceneObject.SetActive(false);
        }
    }

    void Queue(params ReadOnlySpan<State> states)
    {
        foreach (State state in states)
            stateQueue.Add(state);
    }

    void Show(BaseDailyMissionRewardPanel shown)
    {
        currentPanel = shown;
        uiRoot.SetAsLastSibling();
        foreach (BaseDailyMissionRewardPanel panel in Panels)
            panel.SceneObject.SetActive(panel == shown);
    }
}
