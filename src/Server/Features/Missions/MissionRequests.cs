/*
 * Maps each request name of this room to the function that answers it, which takes the Call and
 * gives a ClientResponse. Most claims go through MissionHub.Guard, while the other entries lead to
 * their handler without that wrapper.
 */
namespace Pelmora.Server.Features.Missions;

using Keltro.Net.Client;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Requests;

/// <summary>Daily missions, the mission pass, the point event, the clam harvest and the quests of the machines.</summary>
static class MissionRequests
{
    /// <summary>
    /// Built once, when the class is first used. Guard and ClamHarvest.Pick run at that time and
    /// only return the functions that answer later calls. Keys must match exactly, in case too.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Answers = new Dictionary<string, Func<Call, ClientResponse>>
    {
        ["mission"] = MissionHub.Tell,
        ["daily_quest"] = call => new DailyQuestResponse { data = SlotMissions.Daily(call) },
        ["daily_quest_claim"] = MissionHub.Guard(DailyMissions.Claim),
        ["weekly_reward_claim"] = MissionHub.Guard(DailyMissions.ClaimWeek),
        ["ocean_pass_claim"] = MissionHub.Guard(MissionPass.Claim),
        ["ocean_pass_all_claim"] = MissionHub.Guard(MissionPass.ClaimAll),
        ["ocean_pass_claim_preview"] = MissionHub.Guard(MissionPass.Preview),
        ["tidor_blitz_claim"] = MissionHub.Guard(PointEvent.ClaimStep),
        ["tidor_blitz_mission_claim"] = MissionHub.Guard(PointEvent.ClaimMission),
        ["clam_harvest"] = ClamHarvest.Ask,
        ["gold_harvest"] = MissionHub.Guard(ClamHarvest.Pick(ClamTable.Gold)),
        ["silver_harvest"] = MissionHub.Guard(ClamHarvest.Pick(ClamTable.Silver)),
        ["spin_quest_claim"] = SpinQuest.Claim,
        ["quest_claim"] = QuestClam.Claim,
    };
}
