/*
 * Makes the records of the blitz: its point rewards, its missions and the progress messages of
 * single missions. New and cloned records both go through WriteTidorBlitz, which puts the changing
 * part (step, status, points, ends) over the fixed part (types, values, missions). A clone shares
 * the fixed arrays with its origin, so a change inside them shows in both.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Net;
using Keltro.User;

partial class MissionDataMaker
{
    /// <summary>
    /// Numbers run from 1 up to this, so it is also the number of the mission that gets status 1.
    /// </summary>
    const int BlitzMissions = 5;

    public TidorBlitzData NewTidorBlitz(int blitzStep, int[] blitzStatus, long blitzCurr, long blitzAll, int[]? missionCurrs, int blitzRemainingSec, int missionRemainingSec)
    {
        // One coin type is made for each value, which keeps both arrays equally long when a value
        // is added.
        long[] values = [100_000, 10_000, 2, 1, 5, 12, 12, 1_000_000, 3, 2, 1_000_000];
        TidorBlitzData data = new() { types = [.. values.Select(_ => RewardData.COIN)], values = values, big = [3, 6, 9], mission = MakeTidorBlitzMissionDatas() };
        return WriteTidorBlitz(data, blitzStep, blitzStatus, blitzCurr, blitzAll, missionCurrs, blitzRemainingSec, missionRemainingSec);
    }

    /// <param name="missionCurrs">With it the copy shares the missions of its origin; without, it gets new ones.</param>
    public TidorBlitzData CloneTidorBlitz(
        TidorBlitzData originData, int blitzStep, int[] blitzStatus, long blitzCurr, long blitzAll, int[]? missionCurrs, int blitzRemainingSec, int missionRemainingSec) =>
        WriteTidorBlitz(
            new() { types = originData.types, big = originData.big, values = originData.values, mission = missionCurrs is null ? MakeTidorBlitzMissionDatas() : originData.mission },
            blitzStep, blitzStatus, blitzCurr, blitzAll, missionCurrs, blitzRemainingSec, missionRemainingSec);

    /// <summary>An end without seconds stays as it is.</summary>
    public TidorBlitzData WriteTidorBlitz(
        TidorBlitzData originData, int blitzStep, int[] blitzStatus, long blitzCurr, long blitzAll, int[]? missionCurrs, int blitzRemainingSec, int missionRemainingSec)
    {
        // The array is kept, not copied: a later claim writes into the one the caller passed.
        originData.status = blitzStatus;
        originData.step = blitzStep;
        originData.curr = blitzCurr;
        originData.all = blitzAll;
        // Zip ends with the shorter side, so three numbers change the first three missions, and
        // null changes none. The missions themselves must be there in either case.
        foreach ((TidorBlitzMissionData mission, int curr) in originData.mission!.Zip(missionCurrs ?? []))
            mission.curr = curr;
        // In a new record an end left out is 0, which TakeOver reads as a wish to keep the end of
        // the record before.
        if (blitzRemainingSec > 0)
            originData.end_ts = FakeTime.Now + blitzRemainingSec;
        if (missionRemainingSec > 0)
            originData.mission_end_ts = FakeTime.Now + missionRemainingSec;
        return originData;
    }

    /// <summary>The machine of the last one is under repair.</summary>
    public TidorBlitzMissionData[] MakeTidorBlitzMissionDatas() =>
    [
        .. Enumerable.Range(1, BlitzMissions).Select(number =>
            MakeTidorBlitzMissionData(GetRandomSlotID(), "win", 0, 10, number == BlitzMissions ? 1 : 0, MakeTidorBlitzMissionRewardDatas(500, 300))),
    ];

    public TidorBlitzMissionData MakeTidorBlitzMissionData(int slotID, string mission, long curr, long all, int status, TidorBlitzMissionRewardData[] reward) =>
        new() { slotid = slotID, mission = mission, curr = curr, all = all, status = status, reward = reward };

    /// <summary>
    /// The names come from the enum, so they follow a renamed member.
    /// </summary>
    public TidorBlitzMissionRewardData[] MakeTidorBlitzMissionRewardDatas(long mpPoint, long blitzPoint) =>
        [MakeTidorBlitzMissionRewardData(nameof(RewardType.mp_point), mpPoint), MakeTidorBlitzMissionRewardData(nameof(RewardType.blitz_point), blitzPoint)];

    public TidorBlitzMissionRewardData MakeTidorBlitzMissionRewardData(string rwd, long val) => new() { rwd = rwd, val = val };

    public TidorBlitzMissionSpinData MakeTidorBlitzMissionSpinData(int missionIndex, long curr, long all) => new() { index = missionIndex, curr = curr, all = all };

    /// <summary>
    /// The goal is taken from the mission, so only the progress has to be given.
    /// </summary>
    public TidorBlitzMissionSpinData CloneTidorBlitzMissionSpin(TidorBlitzMissionData originData, int missionIndex, long missionCurr) =>
        MakeTidorBlitzMissionSpinData(missionIndex, missionCurr, originData.all);
}
