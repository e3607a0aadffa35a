/*
 * Runs the claims of mission and point rewards, one routine at a time, each ending in a refresh of
 * the tab. A mission claim sends its request, shows the rewards while points fly into a copy of
 * the gauge, and then claims in turn the point rewards that those points reached. A click on the
 * gauge claims a single point reward by the same PointClaim. The step and count in Blitz are
 * changed only when the first point arrives, so the values before and after can be compared until
 * then.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

partial class TidorBlitzPanel
{
    const float BeforeChestOpens = 0.3f;

    Routine? claim;
    /// <summary>
    /// Set by PointClaim and read by ClaimReachedSteps, which stops at the first failure;
    /// ThenRefresh clears it for each new claim.
    /// </summary>
    bool hasPointClaimFailed;

    /// <summary>
    /// False before the first claim and after a finished one. Going back, new claims and the
    /// timeout watch all wait for it.
    /// </summary>
    bool IsClaiming => claim is { IsDone: false };

    public void ClickPointReward()
    {
        int index = Blitz.GetNextPointRewardIndex();
        if (IsClaiming)
            return;
        // A missing reward also differs from Done, so the click then opens the list of rewards
        // instead of claiming.
        if (Blitz.GetPointRewardInfo(index)?.status != TidorBlitzPointRewardStatus.Done)
        {
            pointRewardTooltip.SceneObject.SetActive(true);
            return;
        }
        // The count drops before the request is sent; the refresh at the end of the claim brings
        // it back in line with the data.
        pointGauge.UpdateRewardCount(Blitz.PointRewardCount - 1, TidorBlitzPointGauge.CountVisibleType.True);
        claim = StartRoutine(ThenRefresh(PointClaim(index)));
    }

    void OnMissionItemCollectClick(int index)
    {
        if (!IsClaiming)
            claim = StartRoutine(ThenRefresh(MissionClaim(index)));
    }

    /// <summary>
    /// An early end of the inner routine comes back here too, so a failed claim also reloads the
    /// tab.
    /// </summary>
    IEnumerator ThenRefresh(IEnumerator steps)
    {
        hasPointClaimFailed = false;
        yield return steps;
        OnRefresh?.Invoke();
    }

    IEnumerator PointClaim(int index)
    {
        // The network request is sent index + 1, so index 2 goes out as 3, while the fake
        // requester takes the index as it is.
        IRequest<TidorBlitzClaimResponse> request =
            RunAsFake ? FakeHttpRequester.Instance.TidorBlitzPointClaim(index) : NetworkSystem.HTTPRequester.TidorBlitzClaim(index + 1);
        yield return request.WaitBehindIndicator();
        if (!request.isSuccess)
        {
            hasPointClaimFailed = true;
            OnError?.Invoke(request.ErrorText());
            yield break;
        }

        List<RewardInfo> rewards = Blitz.AsRewardInfos(request.data!.reward);
        // The popup is opened hidden. The chest opens first on a copy of the gauge, and the
        // callback then hides the copy and shows the popup.
        yield return Popups.MissionPassReward(MissionPassRewardPopup.TitleType.TidorBlitzPointReward, rewards, SimpleRewardItemValueType.Simple, popup =>
        {
            popup.RunAsFake = RunAsFake;
            HighlightObjectInfo gauge = new(pointGauge.CachedTransform, HighlightVisibleType.Alpha, true);
            popup.Register(gauge);
            popup.Run(BeforeChestOpens, gauge.clonedTransform!.GetComponent<TidorBlitzPointGauge>()!.RewardOpen(), () =>
            {
                gauge.SetCloneActive(false, true);
                popup.Show();
            });
        }, openAsShow: false).Async().WaitForClose();
    }

    IEnumerator MissionClaim(int index)
    {
        IRequest<TidorBlitzClaimResponse> request =
            RunAsFake ? FakeHttpRequester.Instance.TidorBlitzMissionClaim(index) : NetworkSystem.HTTPRequester.TidorBlitzMissionClaim(index);
        yield return request.WaitBehindIndicator();
        if (!request.isSuccess)
            yield break;

        TidorBlitzClaimResponse reply = request.data!;
        MyInfo.MissionPass.UpdateStep(reply.mission_pass_step);
        List<RewardInfo> rewards = Blitz.AsRewardInfos(reply.reward);
        // This must be worked out before CatchPoints updates Blitz. With Blitz at step 3 of 100
        // points, a reply of step 3 and 120 points completes the step, so nextStep is 4 and a
        // point reward is due.
        bool completesStep = reply.tidor_blitz_step == Blitz.Step && reply.tidor_blitz_curr >= Blitz.All;
        int nextStep = completesStep ? reply.tidor_blitz_step + 1 : reply.tidor_blitz_step;
        bool hasPointReward = Blitz.Step < nextStep;
        if (rewards.Count == 0)
            yield break;

        // Input stays off through all popups and animations below, and the last line of the
        // routine turns it on again.
        OnInteractable?.Invoke(false);
        MissionPassPointTransition transition = MissionPassPointTransition.GetOrAdd(SceneObject);
        yield return Popups.MissionPassReward(MissionPassRewardPopup.TitleType.TidorBlitzMissionReward, rewards, SimpleRewardItemValueType.Simple, popup =>
        {
            popup.RunAsFake = RunAsFake;
            transition.Setup(popup.RewardItemCollector, TabTransformInfo.HighlightMissionPass(popup.Register), false);
            CatchPoints(popup, nextStep, reply.tidor_blitz_curr);
        }, openAsShow: true).Async().WaitForClose();

        // The end is exclusive and indexes start at 0. With nextStep 4 the end is 3, so index 2,
        // the reward of step 3, is the last one claimed.
        if (hasPointReward)
            yield return ClaimReachedSteps(nextStep - 1);
        transition.CheckIfMissionPassStepUp();
        yield return transition.WaitForDone();
        OnInteractable?.Invoke(true);
    }

    /// <summary>Shows a copy of the gauge above the popup's dim while the points fly into it.</summary>
    void CatchPoints(MissionPassRewardPopup popup, int nextStep, long nextCurr)
    {
        HighlightObjectInfo highlight = new(pointGauge.CachedTransform, HighlightVisibleType.Alpha, false);
        popup.Register(highlight);
        TidorBlitzPointGauge clone = highlight.clonedTransform!.GetComponent<TidorBlitzPointGauge>()!;
        SimpleRewardItemCollector collector = popup.RewardItemCollector;
        collector.RegisterEndPosition(RewardType.blitz_point, PointGaugePosition);
        collector.OnEffectShow.Add(type =>
        {
            if (type != RewardType.blitz_point)
                return;
            // The copy first shows the old count, since Blitz is not updated until a point
            // arrives.
            highlight.SetCloneActive(true, false);
            clone.UpdateContent(false, false, false);
        });
        collector.OnEffectFirstArrived.Add(type =>
        {
            if (type != RewardType.blitz_point)
                return;
            // Blitz must change before the gauges are updated, because they count towards its
            // values. The step-up flag is consumed once and handed to both, so that the copy and
            // the real gauge move alike.
            Blitz.UpdateStepAndCurr(nextStep, nextCurr);
            bool isStepUp = Blitz.ConsumeStepUpInProgress();
            clone.UpdateContent(true, false, isStepUp);
            clone.GetPoint();
            pointGauge.UpdateContent(true, false, isStepUp);
        });
        collector.OnEffectComplete.Add(() => highlight.SetCloneActive(false, true));
    }

    IEnumerator ClaimReachedSteps(int end)
    {
        int count = Blitz.PointRewardCount;
        for (int index = Blitz.GetNextPointRewardIndex(); index < end && !hasPointClaimFailed; index++)
        {
            // The count is lowered before each claim. From the second round on, this call also
            // closes the chest that the previous claim opened, and the wait lasts as long as that
            // takes.
            yield return Wait.Seconds(pointGauge.UpdateRewardCount(--count, TidorBlitzPointGauge.CountVisibleType.Keep));
            yield return PointClaim(index);
        }
        yield return Wait.Seconds(pointGauge.UpdateRewardCount(count, TidorBlitzPointGauge.CountVisibleType.Keep));
        // The gauge still stands at its goal here; only now does it start again with the points
        // left over.
        yield return pointGauge.DoRemainingUpdate();
    }
}
