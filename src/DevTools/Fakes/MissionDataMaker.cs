namespace Pelmora.DevTools;

using Keltro;
using Keltro.Net;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Makes up the records of the mission hub, and answers its requests from them.</summary>
public sealed partial class MissionDataMaker : SceneSingleton<MissionDataMaker>
{
    const int Clams = 7;

    List<SlotPosterItem>? slotPosterItemsInShown;

    public void Init() => slotPosterItemsInShown ??= MyInfo.SlotGame.SlotPresetList?.FindShown() ?? [];

    /// <summary>0 when no machine is shown.</summary>
    public int GetRandomSlotID()
    {
        Init();
        return slotPosterItemsInShown is [_, ..] ? Chance.Pick(slotPosterItemsInShown).id : 0;
    }

    public ClamHarvestData MakeClamHarvestData(long startTs, long endTs) => new() { start_ts = startTs, end_ts = endTs, gold = MakeClamData(), silver = MakeClamData() };

    public ClamHarvestClamData MakeClamData() => MakeClamData(FakeRewardDataMaker.Instance.GetCommonRewards(Chance.Range(2, 4)));

    /// <summary>Each clam is open or not as chance has it, and there is a pickaxe for each that is.</summary>
    public ClamHarvestClamData MakeClamData(IEnumerable<FakeRewardData> rewards)
    {
        int opened = Chance.Range(0, 1 << Clams);
        return new() { clam_index = opened, pickaxe = int.PopCount(opened), max_pickaxe = Clams, reward = FakeRewardData.ToWire(rewards) };
    }

    public DailyMissionData NewDailyMission(
        int isUnlock, int unlock, int step, long itemCurr, long itemAll, long itemEndTs, long[] passPoints, long pointCurr, long pointAll, long pointEndTs, int pointState) => new()
        {
            is_unlock = isUnlock,
            unlock = unlock,
            step = step,
            curr = itemCurr,
            all = itemAll,
            daily_end_ts = itemEndTs,
            mission = "spin",
            mp_point = passPoints,
            weekly_curr = pointCurr,
            weekly_all = pointAll,
            weekly_end_ts = pointEndTs,
            n = pointState,
        };
}
