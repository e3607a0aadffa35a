/*
 * Shows one mission row, which is filled in two calls. Setup stores the mission and callbacks and
 * keeps a copy of the mission shown so far; UpdateContent then compares the two and either draws
 * at once or plays an animation and draws a moment later. Draw writes the texts, rewards and
 * button from the stored mission, and the clicks hand the slot or the mission's index back to the
 * panel.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The mission of one machine, with its rewards and the button that leads there or collects.</summary>
public class TidorBlitzMissionItem : Component
{
    const int RewardsAtFirst = 2;
    const int FirstSlotID = 1000;
    const float TurnTime = 0.25f;

    public Text slotIconText;
    public Image slotIconImage;
    public Text missionText;
    public Slider progressSlider;
    public Text progressText;
    public RectTransform rewardItemContent;
    public RectTransform rewardItemPoolRoot;
    public SimpleRewardItem rewardItemRef;
    public VisibleToggle buttonVisibleToggle;
    public AnimatorParser refreshAnimation;
    public AnimatorParser renewAnimation;
    public SoundPlayer renewSound;
    public SceneObject? selectedEffect;

    readonly List<SimpleRewardItem> rewardItems = [];
    SceneObjectPool<SimpleRewardItem>? rewardItemPool;
    List<Button>? buttons;
    bool isMissionRefreshed;
    int missionIndex;
    TidorBlitzMissionInfo? missionInfo;
    TidorBlitzMissionInfo? prevMissionInfo;
    bool isMissionInProgress;
    Action<string>? onGoClick;
    Action<int>? onCollectClick;
    /// <summary>
    /// The slot whose picture the icon holds, set only once that picture has arrived, so the same
    /// slot is not requested again.
    /// </summary>
    int latestPicIndex;

    /// <summary>
    /// Draw passes these names as text to the toggle, so they must match the names that the toggle
    /// looks for; renaming one breaks its button.
    /// </summary>
    public enum TidorBlitzMissionItemButtonStatus
    {
        Go = 0,
        Collect = 1,
        UnderRepair = 2,
    }

    public bool Interactable
    {
        set
        {
            // The buttons are gathered on the first call and kept. Hidden ones are included,
            // because the toggle may show a different one later.
            foreach (Button button in buttons ??= buttonVisibleToggle.GetComponentsInChildren<Button>(true))
                button.Interactable = value;
        }
    }

    /// <summary>
    /// With no previous mission to compare, the next UpdateContent draws directly instead of
    /// animating a change.
    /// </summary>
    public void Reset() => missionInfo = prevMissionInfo = null;

    public void Setup(
        bool isMissionRefreshed, int missionIndex, TidorBlitzMissionInfo nextMissionInfo, bool isMissionInProgress, Action<string> onGoClick, Action<int> onCollectClick)
    {
        this.isMissionRefreshed = isMissionRefreshed;
        this.missionIndex = missionIndex;
        this.isMissionInProgress = isMissionInProgress;
        this.onGoClick = onGoClick;
        this.onCollectClick = onCollectClick;
        // This must come before the new mission is stored, or the comparison in UpdateContent
        // would set the new mission against itself.
        prevMissionInfo = missionInfo?.Clone();
        missionInfo = nextMissionInfo;

        rewardItemRef.SceneObject.SetActive(false);
        rewardItemPool ??= rewardItemRef.CreatePool("RewardItemPool", rewardItemPoolRoot, RewardsAtFirst, autoPooling: true, autoActivating: true);
        // The row only ever gains reward items; Draw hides the surplus. After a mission with three
        // rewards, one with two leaves the item at index 2 inactive.
        while (rewardItems.Count < missionInfo.RewardInfoCount)
        {
            rewardItems.Add(rewardItemPool.Get());
            rewardItems[^1].Transform.SetParent(rewardItemContent, false);
        }
    }

    public void UpdateContent()
    {
        if (missionInfo is null)
            return;
        // Also one of the same kind that begins from nothing.
        bool isAnotherMission = prevMissionInfo is not null && !TidorBlitzMissionInfo.Equals(missionInfo, prevMissionInfo);
        if (!isAnotherMission)
        {
            Draw();
            return;
        }
        (isMissionRefreshed ? refreshAnimation : renewAnimation).SetTrigger();
        if (!isMissionRefreshed)
            renewSound.Play();
        // The draw waits a quarter of a second so that the old mission stays visible while the
        // animation begins.
        CallLater(nameof(Draw), TurnTime);
    }

    public void GoClick()
    {
        // The log counts missions from 1, so the row at index 0 is logged as 1. Setup must have
        // run before, as the mission is read without a null check.
        KeltroGameLog.Quenlo.TidorBlitzGo(missionInfo!.slotID, missionIndex + 1, missionInfo.difficulty, missionInfo.mission);
        onGoClick?.Invoke($"{missionInfo.slotID}");
    }

    public void CollectClick() => onCollectClick?.Invoke(missionIndex);

    void Draw()
    {
        // A delayed draw can come after Reset has dropped the mission.
        if (missionInfo is not { } mission)
            return;
        ShowSlot(mission.slotID);
        missionText.Content = mission.missionFormatInfo?.GetFormat(MissionFormatColor.White, "", "\n") ?? "";
        // The cast applies before the division, so 3 of 4 gives 0.75 and not a whole number.
        progressSlider.Value = (float)mission.curr / mission.all;
        progressText.Content = $"{mission.curr.ToGeneralKMB()}/{mission.ceiledAll.ToGeneralKMB()}";
        foreach ((int index, SimpleRewardItem item) in rewardItems.Index())
        {
            item.SceneObject.SetActive(index < mission.RewardInfoCount);
            if (index < mission.RewardInfoCount)
                item.UpdateContent(mission.GetRewardInfo(index), SimpleRewardItemValueType.Simple, default);
        }
        // A nonzero status wins over progress, so a mission that is reached but under repair
        // cannot be collected.
        TidorBlitzMissionItemButtonStatus status = mission.status != 0 ? TidorBlitzMissionItemButtonStatus.UnderRepair
            : mission.IsReached ? TidorBlitzMissionItemButtonStatus.Collect : TidorBlitzMissionItemButtonStatus.Go;
        buttonVisibleToggle.TurnOnByNameInMultiple(status.ToString());
        selectedEffect.OrNull()?.SetActive(isMissionInProgress);
    }

    void ShowSlot(int slotID)
    {
        slotIconText.Content = $"{slotID}";
        if (slotID < FirstSlotID || slotID == latestPicIndex)
        {
            slotIconImage.Color = Color.White;
            return;
        }
        SlotIconSystem.Instance.GetAsync(slotID, picture =>
        {
            // The picture arrives later, when the row may be destroyed or show another slot. If
            // the row went from 1001 to 1002 meanwhile, the picture of 1001 is dropped.
            if (!slotIconImage.Exists() || missionInfo?.slotID != slotID)
                return;
            latestPicIndex = slotID;
            slotIconImage.SetPicture(picture);
        });
    }
}
