/*
 * Holds the steps of the reward popup as coroutines, one for each state of the queue but None,
 * named after the state with Routine added. The usual path opens the hub, claims the mission,
 * shows its rewards, collects them and checks what comes next; steps with a choice queue their own
 * followers. If the week's gauge is full, a second claim and panel follow. The steps share the
 * highlight copies made in Open and OpenMissionPassRoutine, so both must have run before the icon,
 * tab or gauge copy is used.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

using State = DailyMissionRewardPopupState;

partial class DailyMissionRewardPopup
{
    const float BeforeFullGauge = 0.4f;

    HighlightObjectInfo missionIconInfo;
    HighlightObjectInfo missionPassTabInfo;
    HighlightObjectInfo dailyMissionGaugeInfo;
    DailyMissionPointGauge clonedPointGauge;

    static MyDailyMission Daily => MyInfo.DailyMission;

    IEnumerator OpenMissionPassRoutine()
    {
        // Cleared first because the loop below waits for the callback to fill it; a hub kept from
        // an earlier opening would end the wait at once.
        MissionPassPopup = null;
        PopupObject<MissionPassPopup>? hub = null;
        hub = Popups.MissionPass(MissionPassPopupTab.DailyMission, syncData: false, interactable: false, () =>
        {
            MissionPassPopup = hub!.GetPopup()!;
            MissionPassPopup.RunAsFake = RunAsFake;
        }).Async().Cache().SetOrder(-1).OnError(Close);
        while (MissionPassPopup is null)
            yield return null;

        // The hub came later, but the back key belongs to the popup on top.
        BackButtonSystem.Instance.Raise(Transform);
        missionPassTabInfo = MissionPassPopup.TabTransformInfo.HighlightMissionPass(Register);
        RectTransform gauge = MissionPassPopup.GetPointGaugeTransform(MissionPassPopupTab.DailyMission)!;
        OriginPointGauge = gauge.GetComponent<DailyMissionPointGauge>();
        Register(dailyMissionGaugeInfo = new(gauge, HighlightVisibleType.Alpha, false));
        clonedPointGauge = dailyMissionGaugeInfo.clonedTransform!.GetComponent<DailyMissionPointGauge>()!;
        // The copy's animator stays off until points arrive or the gauge is to be shown full;
        // CollectRoutine and SetPointRewardPanelRoutine switch it on.
        clonedPointGauge.GetComponent<Animator>()!.Enabled = false;
        if (MissionPassPopup.IsInLoading)
            yield return null;
    }

    IEnumerator LoadItemClaimRoutine()
    {
        IRequest<DailyMissionItemClaimResponse> request =
            RunAsFake ? FakeHttpRequester.Instance.DailyMissionItemClaim() : NetworkSystem.HTTPRequester.DailyMissionItemClaim();
        yield return request.WaitBehindIndicator();
        if (request.isSuccess)
        {
            Daily.Update(request.data!.ts, request.data.reward, request.data.daily_quest);
            MyInfo.MissionPass.UpdateStep(request.data.mission_pass_step);
        }
        else
        {
            // No row is to be ticked off afterwards.
            Daily.Update(prevStep: 0);
            Popups.Error(request.ErrorText(), ErrorPopup.ActionType.None).Async();
        }

        // Also reached after an error; with no rewards to consume, the popup goes straight to
        // Release.
        if (Daily.ConsumeMissionRewardInfos() is { Count: > 0 } rewards)
        {
            itemRewardPanel.Setup(Daily.PrevStep, Daily.Info, rewards, OnAnimationEvent);
            Queue(State.SetItemRewardPanel, State.UpdateContent);
        }
        else
        {
            Queue(State.Release);
        }
    }

    IEnumerator SetItemRewardPanelRoutine()
    {
        // The copied icon plays its filling before it is hidden, so the panel appears after that
        // has ended.
        yield return clonedDisplay.Full();
        missionIconInfo.SetCloneActive(false, true);
        Show(itemRewardPanel);
    }

    IEnumerator UpdateContentRoutine() => currentPanel!.UpdateContent();

    IEnumerator OpenRewardRoutine()
    {
        if (!currentPanel!.ItemCollector.CanOpen)
            yield break;
        yield return currentPanel.ItemCollector.OpenRoutine(_ => itemOpenInterval);
        currentPanel.OpenButton("reward");
    }

    IEnumerator OpenNextRoutine()
    {
        currentPanel!.OpenButton("next");
        yield break;
    }

    IEnumerator WaitForAutoProgressRoutine()
    {
        yield return Wait.Seconds(autoProgressDelay);
    }

    IEnumerator CollectRoutine()
    {
        uiRoot.SetAsLastSibling();
        SimpleRewardItemCollector collector = currentPanel!.ItemCollector;
        collector.RunAsFake = RunAsFake;
        // End positions and callbacks have to be in place before Collect starts the effects below.
        MissionPassPointTransition transition = MissionPassPointTransition.GetOrAdd(SceneObject);
        transition.Setup(collector, missionPassTabInfo, true);
        collector.RegisterEndPosition(RewardType.g_pickaxe, MissionPassPopup!.TabTransformInfo.TabPosition(MissionPassPopupTab.ClamHarvest));
        collector.RegisterEndPosition(RewardType.weekly_point, MissionPassPopup.GetPointGuagePosition(MissionPassPopupTab.DailyMission));
        collector.OnEffectShow.Add(type =>
        {
            if (type == RewardType.weekly_point)
                ShowGauge();
        });
        // The copy and the hub's own gauge are updated together, so they agree when the copy is
        // hidden after the collection.
        collector.OnEffectFirstArrived.Add(type =>
        {
            if (type != RewardType.weekly_point)
                return;
            clonedPointGauge.GetComponent<Animator>()!.Enabled = true;
            clonedPointGauge.Grow();
            clonedPointGauge.UpdateContent(true, false);
            OriginPointGauge!.UpdateContent(true, false);
        });

        yield return currentPanel.Collect();
        dailyMissionGaugeInfo.SetCloneActive(false, true);
        // Holds back CheckNext while a level-up popup is open.
        yield return transition.WaitForDone();
    }

    void ShowGauge()
    {
        dailyMissionGaugeInfo.SetCloneActive(true, false);
        clonedPointGauge.UpdateContent(false, false);
    }

    IEnumerator CheckNextRoutine()
    {
        // The week is claimed after the mission's panel, not after its own: with 100 of 100 points
        // and a state other than Complete, LoadPointClaim follows. Once the week's panel is
        // current, this test fails and the branches below decide.
        if (currentPanel == itemRewardPanel && Daily.PointInfo is { state: not DailyMissionPointState.Complete } week && week.curr >= week.all)
        {
            Queue(State.LoadPointClaim);
        }
        else if (itemRewardPanel.NextQuestInfo?.step == 0)
        {
            // Shown again because the week's panel may be the current one. No state is queued
            // here; the "next" animation event queues what follows.
            Show(itemRewardPanel);
            yield return itemRewardPanel.Next();
        }
        else
        {
            Queue(State.Release);
        }
    }

    IEnumerator LoadPointClaimRoutine()
    {
        IRequest<DailyMissionPointClaimResponse> request =
            RunAsFake ? FakeHttpRequester.Instance.DailyMissionPointClaim() : NetworkSystem.HTTPRequester.DailyMissionPointClaim();
        yield return request.Take(NetworkSystem.HTTPHandler.Do, error => Popups.Error(error, ErrorPopup.ActionType.None).Async());

        if (Daily.ConsumePointRewardInfos() is { Count: > 0 } rewards)
        {
            // Kept until ConsumePointRewarded reads it or the popup is enabled again.
            IsPointRewarded = true;
            pointRewardPanel.Setup(rewards, OnAnimationEvent);
            Queue(State.SetPointRewardPanel, State.UpdateContent);
        }
        else
        {
            Queue(State.Release);
        }
    }

    IEnumerator SetPointRewardPanelRoutine()
    {
        ShowGauge();
        yield return Wait.Seconds(BeforeFullGauge);
        clonedPointGauge.GetComponent<Animator>()!.Enabled = true;
        yield return clonedPointGauge.Full();
        Show(pointRewardPanel);
    }

    IEnumerator ReleaseRoutine()
    {
        if (currentPanel is not null)
            yield return currentPanel.Release();
        // Both collectors are released, not just the current panel's, since both may have been
        // used. base.Close is needed because this class's own Close would set Release again.
        Array.ForEach(Panels, panel => panel.ItemCollector.Release());
        base.Close();
    }
}
