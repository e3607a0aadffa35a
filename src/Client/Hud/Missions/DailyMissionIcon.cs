/*
 * Stands for the daily mission in the icon group and runs the steps that follow a reached mission.
 * GetReward waits for a quiet moment, asks the group to switch to this icon, opens the reward
 * popup and, after it closes, shows the next mission or asks to be removed. These steps run inside
 * SetActiveRoutine, so the icon counts as active until they end.
 */
namespace Keltro.UI;

using System.Collections;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>The icon of the daily mission. When a mission is reached, it sees the player through to the next one.</summary>
public class DailyMissionIcon : BaseMissionIcon
{
    public DailyMissionDisplay display;

    public override MissionIconType Type => MissionIconType.DailyMission;

    public override BaseMissionDisplay Display => display;

    static DailyMissionDisplayInfo? Info => MyInfo.DailyMission.DisplayInfo;

    public override void UpdateInfo(bool isProgressive) => display.Show(isProgressive);

    /// <summary>A mission that has just been reached waits until everybody can see it.</summary>
    public override IEnumerator UpdateInfoRoutine()
    {
        // The wait is for a mission that this very change has filled, so that its rings don't move
        // while the icon is hidden or being switched. Other progress is shown at once.
        if (Info is { CurrChange: > 0, Progress: 1 })
            yield return WaitAndUpdateInfo(display);
        else
            display.Show(true);
    }

    public override IEnumerator BeginRoutine()
    {
        // Step 0 has no mission to introduce, and a full one is left to the reward.
        if (!display.IsInLock() && Info is { step: > 0, Progress: < 1, missionFormatInfo: { } mission })
            yield return NextRoutine(mission);
    }

    public override void Unlock() => display.Unlock();

    public override IEnumerator UnlockRoutine() => SetActiveRoutine(display.UnlockRoutine(), false);

    /// <summary>Hands the reward over once nothing else asks for the player's attention.</summary>
    /// <param name="isInPlay">Whether the group rotates.</param>
    /// <param name="getActiveMissionIcon">The icon that the group shows.</param>
    public IEnumerator GetReward(Func<bool> isInPlay, Func<BaseMissionIcon?> getActiveMissionIcon)
    {
        while (!isInPlay() || IsInState(MissionIconState.PopupOpen) || PopupSystem.Instance.Count > 0)
            yield return null;
        // Passing true asks the group to show this icon; GetRewardRoutine then waits until it
        // does.
        yield return SetActiveRoutine(GetRewardRoutine(getActiveMissionIcon), true);
    }

    IEnumerator GetRewardRoutine(Func<BaseMissionIcon?> getActiveIcon)
    {
        while (getActiveIcon() != this || IsInState(MissionIconState.Switch))
            yield return null;
        bool autoProgressEnabled = !IsSlotMachineInHold;
        // Gives the progress time to play out before the popup opens.
        yield return Wait.Seconds(display.ProgressDuration);

        DailyMissionRewardPopup? reward = null;
        PopupObject<DailyMissionRewardPopup>? popup = null;
        popup = Popups.DailyMissionReward(display, autoProgressEnabled, () =>
        {
            // Reads popup, so it must not run before the assignment around it is done. The reward
            // is kept for the steps after closing.
            reward = popup!.GetPopup()!;
            reward.RunAsFake = display.RunAsFake;
        }).Async().Cache();
        yield return popup.WaitForClose();
        if (reward.Exists())
        {
            if (reward.ConsumePointRewarded() && reward.OriginPointGauge is { } gauge)
                yield return gauge.ToComplete();
            if (reward.MissionPassPopup is { } hub)
                yield return hub.UpdateProgressiveContent(MissionPassPopupTab.DailyMission, UpdateSpecificContentType.Mission);
        }
        yield return ShowNext();
    }

    IEnumerator ShowNext()
    {
        display.Show(true);
        if (Info is not { } info)
            yield break;
        // At step 0 no mission follows: the group is asked to take the icon out, and the reward in
        // progress is still consumed before leaving.
        if (info.step == 0)
            OnRemove?.Invoke();
        info.ConsumeRewardInProgress();
        if (info.step < 1)
            yield break;
        yield return display.Respawn();
        // Started on its own, so GetReward ends without waiting for the words about the next
        // mission.
        StartRoutine(NextRoutine(info.missionFormatInfo));
    }
}
