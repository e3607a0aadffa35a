/*
 * Fills one mission row, which has separate texts for its locked and in-progress looks, and
 * switches between the looks through animator triggers. UpdateContent writes mission, progress and
 * reward independently, so a part whose data is missing keeps what the row showed before; Reset
 * blanks the texts and the slider. A caller that wants to play the change to in progress passes
 * None to UpdateContent and then runs ToInProgress.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>
/// UpdateContent sends the member's name to the animator as a trigger, so a rename here must be
/// matched in the animator. None sends nothing.
/// </summary>
public enum DailyMissionItemState
{
    None = 0,
    Complete = 1,
    InProgress = 2,
    Lock = 3,
}

/// <summary>The row of one of the day's missions.</summary>
public class DailyMissionItem : Component
{
    [Plays("Complete", "InProgress", "Lock")] public Animator animator;
    public Text? missionText_lock;
    public Text rewardText_lock;
    public VisibleToggle rewardVisibleToggle_lock;
    public Text missionText_inProgress;
    public Slider progressSlider_inProgress;
    public Text progressText_inProgress;
    public Text rewardText_inProgress;
    public VisibleToggle rewardVisibleToggle_inProgress;
    public VisibleToggle iconVisibleToggle_inProgress;
    public AnimatorParser toCompleteAnimation;
    public AnimatorParser toInProgressAnimation;
    public AnimatorParser refreshAnimation;

    public bool IsMissionRefreshed { get; private set; }

    public void Reset()
    {
        missionText_lock.OrNull()?.Content = "";
        missionText_inProgress.Content = progressText_inProgress.Content = rewardText_lock.Content = rewardText_inProgress.Content = "";
        progressSlider_inProgress.NormalizedValue = 0;
    }

    public void UpdateContent(bool isMissionRefreshed, DailyMissionInfo? info, int rewardIndex, DailyMissionItemState state)
    {
        IsMissionRefreshed = isMissionRefreshed;
        if (info?.missionFormatInfo is { } mission)
        {
            missionText_inProgress.Content = mission.GetFormat(MissionFormatColor.White, "", " ");
            missionText_lock.OrNull()?.Content = missionText_inProgress.Content;
            iconVisibleToggle_inProgress.TurnOnByNameInMultiple(mission.type.ToString());
        }
        if (info is not null)
        {
            // The cast keeps the fraction: 3 of 4 gives 0.75. The text below shows ceiledAll as
            // the goal, not the all that is used here.
            progressSlider_inProgress.NormalizedValue = (float)info.curr / info.all;
            progressText_inProgress.Content = $"{info.curr.ToGeneralKMB()}/{info.ceiledAll.ToGeneralKMB()}";
        }
        // rewardIndex is the place in the reward list; with no entry there, the old reward text
        // and icons stay.
        if (info?.rewardInfos?.ElementAtOrDefault(rewardIndex) is { } reward)
        {
            rewardText_lock.Content = rewardText_inProgress.Content = reward.value.ToKMB(StringUtils.GeneralKMBOption(0));
            rewardVisibleToggle_lock.TurnOnByNameInMultiple(reward.type.ToString());
            rewardVisibleToggle_inProgress.TurnOnByNameInMultiple(reward.type.ToString());
        }
        if (state != DailyMissionItemState.None)
            animator.SetTrigger(state.ToString());
    }

    public void ToComplete() => toCompleteAnimation.SetTrigger();

    public IEnumerator ToInProgress()
    {
        toInProgressAnimation.SetTrigger();
        yield return toInProgressAnimation.WaitForDuration(0);
    }

    public void Refresh() => refreshAnimation.SetTrigger();
}
