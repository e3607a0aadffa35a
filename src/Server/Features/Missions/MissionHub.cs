namespace Pelmora.Server.Features.Missions;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Requests;

/// <summary>
/// Daily missions, mission pass, clam harvest and point event, which the client shows in one place. They open together, at the
/// level that the record of the daily mission tells, whether there are daily missions or not.
/// </summary>
static class MissionHub
{
    public static MissionResponse Tell(Call call)
    {
        FeatureTable features = call.Server.Options.Features;
        return new MissionResponse
        {
            data = new MissionData
            {
                daily_quest = SlotMissions.Daily(call),
                ocean_pass = features.MissionPass ? MissionPass.Tell(call) : null,
                clam_harvest = features.ClamHarvest ? ClamHarvest.Tell(call) : null,
                tidor_blitz = features.PointEvent ? PointEvent.Tell(call) : null,
            },
        };
    }

    public static bool Exists(FeatureTable features) =>
        features.DailyMissions || features.MissionPass || features.ClamHarvest || features.PointEvent;

    public static bool IsUnlocked(Call call) => call.Player.Level >= DailyMissionTable.UnlockLevel;

    /// <summary>Nothing can be had here before the player's level has opened it.</summary>
    public static Func<Call, ClientResponse> Guard(Func<Call, ClientResponse> answer) =>
        call => IsUnlocked(call) ? answer(call) : throw Refusal.Closed;

    /// <summary>Writes whether all this is open into the record that the client reads it from.</summary>
    public static DailyMissionData Mark(Call call, DailyMissionData record)
    {
        const int locked = 0, justUnlocked = 1, unlocked = 2;
        MissionState state = call.Player.Missions;
        record.unlock = DailyMissionTable.UnlockLevel;
        record.is_unlock = !IsUnlocked(call) ? locked : state.KnowsOpening ? unlocked : justUnlocked;
        state.KnowsOpening = IsUnlocked(call);
        return record;
    }
}
