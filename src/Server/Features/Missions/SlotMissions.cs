namespace Pelmora.Server.Features.Missions;

using Keltro;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Machines;
using Pelmora.Server.Requests;

/// <summary>What the replies of a machine tell of missions and quests. A closed feature tells of nothing to reach.</summary>
static class SlotMissions
{
    /// <summary>Counts an action for whatever is open.</summary>
    public static void Count(Play play)
    {
        Call call = play.Call;
        MissionState state = call.Player.Missions;
        long levelBefore = state.CountedLevel == 0 ? call.Player.Level : state.CountedLevel;
        state.CountedLevel = call.Player.Level;
        Count(call, play.Machine.Sheet.Id, MissionEvent.Of(play, call.Player.Level - levelBefore));
        if (call.Server.Options.Features.Challenges)
            Challenges.Count(call, levelBefore);
    }

    /// <summary>Counts a win that the client has celebrated.</summary>
    /// <param name="win">"big", "huge", "mega" or "epic".</param>
    public static void CountCelebration(Call call, int machine, string win)
    {
        int grade = CelebrationTable.GradeOf(win);
        if (!call.Player.Missions.Winnings.Celebrate(machine, grade))
            return;
        Count(call, machine, MissionEvent.Celebration(grade));
        WinEvents.Count(call, grade);
    }

    public static DailyMissionData Daily(Call call)
    {
        FeatureTable features = call.Server.Options.Features;
        if (!MissionHub.Exists(features))
            return Closed.DailyQuest();
        return MissionHub.Mark(call, features.DailyMissions && MissionHub.IsUnlocked(call) ? DailyMissions.Tell(call) : NoDaily);
    }

    public static TidorBlitzMissionSpinData PointEvent(Call call, int machine) =>
        call.Server.Options.Features.PointEvent && MissionHub.IsUnlocked(call) ? Missions.PointEvent.TellMachine(call, machine) : new();

    public static SpinQuestData? SpinQuest(Call call) =>
        call.Server.Options.Features.SpinQuest ? Missions.SpinQuest.Tell(call) : null;

    public static QuestClamData? QuestClam(Call call) =>
        call.Server.Options.Features.QuestClam ? Missions.QuestClam.Tell(call) : null;

    /// <summary>Tells under which time stamp the others hear of the player's win and clap for it. Free spins are one win with what started them.</summary>
    public static SpinNotiData News(Call call, MachineState machine)
    {
        bool isNews = call.Server.Options.Features.WinNews && call.Player.Level >= ChallengeTable.News.Level
            && !machine.IsInSeries && call.Player.Missions.Winnings.IsAtLeast(CelebrationTable.GradeOf("huge"));
        return new SpinNotiData { ts = isNews ? call.Now : 0 };
    }

    public static ChallengeData Challenge(Call call)
    {
        // Players enter a machine before they spin, so that the first level-up isn't missed.
        call.Player.Missions.CountedLevel = call.Player.Level;
        return call.Server.Options.Features.Challenges ? Challenges.Tell(call) : Closed.Challenge();
    }

    /// <summary>As on a day whose missions are all done.</summary>
    static DailyMissionData NoDaily => new() { mission = "", all = 1, mp_point = [] };

    static void Count(Call call, int machine, MissionEvent missionEvent)
    {
        FeatureTable features = call.Server.Options.Features;
        if (features.DailyMissions && MissionHub.IsUnlocked(call))
            DailyMissions.Count(call, missionEvent);
        if (features.PointEvent && MissionHub.IsUnlocked(call))
            Missions.PointEvent.Count(call, machine, missionEvent);
        if (features.SpinQuest)
            Missions.SpinQuest.Count(call, missionEvent);
        if (features.QuestClam)
            Missions.QuestClam.Count(call, missionEvent);
    }
}
