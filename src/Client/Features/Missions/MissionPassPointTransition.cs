/*
 * Connects a reward collector with the copy of the mission pass tab and with the level-up popup.
 * Setup registers the target and the callbacks and must come before the collection starts; when
 * the effects complete, the copy is hidden and a level-up is looked for. The owner then runs
 * WaitForDone, which ends when the level-up popup has closed or failed, or at once if none was
 * opened.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.CustomYield;

/// <summary>Lets pass points fly into a copy of the pass's tab, and tells of the level that they bring.</summary>
public class MissionPassPointTransition : Component
{
    readonly SimpleWaitForDone waitForMissionPassLevelUp = new();
    bool isMissionPassStepUp;

    public static MissionPassPointTransition GetOrAdd(SceneObject holder) => holder.GetOrAddComponent<MissionPassPointTransition>();

    public void Setup(SimpleRewardItemCollector itemCollector, HighlightObjectInfo missionPassTabInfo, bool showMissionPassLevelUp)
    {
        isMissionPassStepUp = false;
        // Starts out as done, so that WaitForDone doesn't hang when no level is reached.
        waitForMissionPassLevelUp.Done();
        itemCollector.RegisterEndPosition(RewardType.mp_point, missionPassTabInfo.originTransform.FlatPosition());
        itemCollector.OnEffectShow.Add(type =>
        {
            if (type == RewardType.mp_point)
                missionPassTabInfo.SetCloneActive(true, false);
        });
        itemCollector.OnEffectFirstArrived.Add(type =>
        {
            if (type == RewardType.mp_point)
                missionPassTabInfo.clonedTransform?.GetComponentInChildren<Animator>()?.SetTrigger("On");
        });
        itemCollector.OnEffectComplete.Add(() =>
        {
            missionPassTabInfo.SetCloneActive(false, true);
            isMissionPassStepUp = MyInfo.MissionPass.ConsumeStepUpInProgress();
            // With false the result is just stored, and the owner can call
            // CheckIfMissionPassStepUp when it wants the popup.
            if (showMissionPassLevelUp)
                CheckIfMissionPassStepUp();
        });
    }

    public void CheckIfMissionPassStepUp()
    {
        if (!isMissionPassStepUp)
            return;
        // Set to waiting before the popup opens. Closing and failing both call Done; if one of
        // them didn't, WaitForDone could loop on.
        waitForMissionPassLevelUp.Ready();
        ShowMissionPassLevelUp();
    }

    public void ShowMissionPassLevelUp() =>
        Popups.MissionPassLevelUp(MyInfo.MissionPass.ClearedStep).Async().OnClose(waitForMissionPassLevelUp.Done).OnError(waitForMissionPassLevelUp.Done);

    public IEnumerator WaitForDone()
    {
        while (waitForMissionPassLevelUp.KeepWaiting)
            yield return null;
    }
}
