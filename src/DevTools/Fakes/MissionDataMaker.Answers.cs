/*
 * Answers the mission hub's requests from records held in memory, by hanging delegates on the
 * shared FakeHttpRequester. One of the Load methods is called first; it captures a MissionData
 * that its delegates then share. A request for missions may take over the next queued records, and
 * a claim changes the record last taken over, so a later answer built from that record shows the
 * claim. Point rewards are the exception: they are made up afresh for each claim and leave the
 * records alone.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;

partial class MissionDataMaker
{
    static FakeHttpRequester Requester => FakeHttpRequester.Instance;

    /// <summary>Each request takes the next record of both queues, as long as there is one. Claims change the records in place.</summary>
    public void LoadMissionResponse(
        MissionPassData? missionPassData, Queue<DailyMissionData>? dailyMissionDatas, ClamHarvestData? clamHarvestData, Queue<TidorBlitzData>? tidorBlitzDatas)
    {
        // The week's reward is loaded as well, so that a claim of it has an answer; the size of
        // that reward is left to chance here.
        LoadMissionPointClaimResponse(TestPointRewardCount.CountRandom);
        MissionData data = new() { ocean_pass = missionPassData, clam_harvest = clamHarvestData };
        Requester.LoadedMissionResponse = () =>
        {
            // Once a queue is empty, the record taken last stays in data and is sent again. A null
            // queue leaves its part of the answer null.
            if (dailyMissionDatas is { Count: > 0 })
                TakeOver(data, dailyMissionDatas.Dequeue());
            if (tidorBlitzDatas is { Count: > 0 })
                TakeOver(data, tidorBlitzDatas.Dequeue());
            return NewMissionResponse(data);
        };
        // The blitz is looked up when the claim comes, not when the answers are loaded, since it
        // enters data only with the first request for missions. Before that the claim gets null.
        Requester.LoadedTidorBlitzClaimResponse = index => data.tidor_blitz is { } blitz ? ClaimPointReward(blitz, index) : null;
        Requester.LoadedTidorBlitzMissionClaimResponse = index => data.tidor_blitz is { } blitz ? ClaimMission(blitz, missionPassData, index) : null;
    }

    public void LoadMissionResponse(MissionPassData? missionPassData, DailyMissionData? dailyMissionData, ClamHarvestData? clamHarvestData, TidorBlitzData? tidorBlitzData) =>
        LoadMissionResponse(missionPassData, QueueOf(dailyMissionData), clamHarvestData, QueueOf(tidorBlitzData));

    /// <summary>
    /// Both records are in place from the start and no queue replaces them. The two blitz claim
    /// delegates are not touched, so those of an earlier load stay in force.
    /// </summary>
    public void LoadMissionResponse(MissionPassData? missionPassData, DailyMissionData? dailyMissionData, TestPointRewardCount pointRewardCount)
    {
        MissionData data = new() { ocean_pass = missionPassData, daily_quest = dailyMissionData };
        Requester.LoadedMissionResponse = () => NewMissionResponse(data);
        LoadMissionPointClaimResponse(pointRewardCount);
    }

    public void LoadMissionPointClaimResponse(TestPointRewardCount pointRewardCount) => Requester.LoadedDailyMissionPointClaimResponse = () =>
    {
        FakeRewardDataMaker maker = FakeRewardDataMaker.Instance;
        RewardType[] five = [RewardType.coin, RewardType.pearl, RewardType.ticket, RewardType.obsidian, RewardType.golden];
        List<FakeRewardData> rewards = pointRewardCount switch
        {
            TestPointRewardCount.Count5 => maker.GetSpecificRewards(five),
            TestPointRewardCount.Count6 => maker.GetSpecificRewards([.. five, RewardType.fish]),
            _ => maker.GetCommonRewards(Chance.Range(3, 6)),
        };
        return FakeResponseTimeStamper.New<DailyMissionPointClaimResponse>(response => response.data = new() { reward = FakeRewardData.ToWire(rewards) });
    };

    public static MissionResponse NewMissionResponse(MissionData data) => FakeResponseTimeStamper.New<MissionResponse>(response => response.data = data);

    static Queue<T>? QueueOf<T>(T? record) where T : class => record is null ? null : new([record]);

    /// <summary>
    /// The ends must be inherited before next takes the place of the old record, as the old one is
    /// read from data. The first record has none before it, so its missing ends stay 0.
    /// </summary>
    static void TakeOver(MissionData data, DailyMissionData next)
    {
        Inherit(ref next.daily_end_ts, data.daily_quest?.daily_end_ts);
        Inherit(ref next.weekly_end_ts, data.daily_quest?.weekly_end_ts);
        data.daily_quest = next;
    }

    static void TakeOver(MissionData data, TidorBlitzData next)
    {
        Inherit(ref next.end_ts, data.tidor_blitz?.end_ts);
        Inherit(ref next.mission_end_ts, data.tidor_blitz?.mission_end_ts);
        data.tidor_blitz = next;
    }

    /// <summary>A record without an end keeps that of the one before.</summary>
    static void Inherit(ref long end, long? before)
    {
        if (end == 0)
            end = before ?? 0;
    }

    /// <summary>
    /// Index counts from 0. The last reward goes back to Ahead, so that it can be reached once
    /// more. Claiming index 3 at step 4 moves the step to 5, while at step 8 the step stays, as 5
    /// is less than 8.
    /// </summary>
    static TidorBlitzClaimResponse ClaimPointReward(TidorBlitzData blitz, int index)
    {
        blitz.status![index] = index == blitz.status.Length - 1 ? Ahead : Claimed;
        // Steps count from 1, and the one after this reward is meant.
        if (index + 2 >= blitz.step)
            blitz.step = Math.Min(index + 2, MyInfo.TidorBlitz.PointRewardInfoCount);
        TidorBlitzPointRewardInfo reward = MyInfo.TidorBlitz.GetPointRewardInfo(index)!;
        return FakeResponseTimeStamper.New<TidorBlitzClaimResponse>(response => response.reward = [new($"{reward.type}", reward.value)]);
    }

    /// <summary>
    /// Adds the mission's blitz points, sets its progress back to 0, and turns full bars of pass
    /// and blitz into steps. The step must be 1 or more, as step - 1 is the place in status.
    /// </summary>
    static TidorBlitzClaimResponse ClaimMission(TidorBlitzData blitz, MissionPassData? pass, int index)
    {
        List<RewardInfo> rewards = MyInfo.TidorBlitz.GetMissionInfo(index)!.rewardInfos ?? [];
        blitz.curr += rewards.Where(reward => reward.type == RewardType.blitz_point).Sum(reward => reward.value);
        blitz.mission![index].curr = 0;
        // A length of 0 must not enter the loop, for taking away 0 would never end it. The same
        // holds for the blitz below.
        while (pass is { all: > 0 } && pass.curr >= pass.all)
        {
            pass.curr -= pass.all;
            pass.step++;
        }
        // With curr 650, all 300 and step 4, two rounds mark places 3 and 4 as reached and leave
        // curr 50 at step 6. At the last step the step stays, and the same place is marked again.
        while (blitz.all > 0 && blitz.curr >= blitz.all)
        {
            blitz.curr -= blitz.all;
            blitz.status![blitz.step - 1] = Reached;
            blitz.step = Math.Min(blitz.step + 1, blitz.status.Length);
        }
        return FakeResponseTimeStamper.New<TidorBlitzClaimResponse>(response =>
        {
            response.reward = [.. rewards.Select(reward => new CommonRewardData($"{reward.type}", reward.value))];
            response.mission_pass_step = pass?.step ?? 0;
            response.tidor_blitz_curr = blitz.curr;
            response.tidor_blitz_step = blitz.step;
        });
    }
}
