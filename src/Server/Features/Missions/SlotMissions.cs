namespace Pelmora.Server.Features.Missions;

using Keltro;
using Pelmora.Server.Requests;

/// <summary>What the replies of a machine tell of missions and quests. A closed feature tells of nothing to reach.</summary>
static class SlotMissions
{
    /// <summary>Counts an action for whatever is open.</summary>
    public static void Count(Play play)
    {
    }

    /// <summary>Counts a win that the client has celebrated.</summary>
    /// <param name="win">"big", "huge", "mega" or "epic".</param>
    public static void CountCelebration(Call call, int machine, string win)
    {
    }

    public static DailyMissionData Daily(Call call) => Closed.DailyQuest();

    public static TidorBlitzMissionSpinData PointEvent(Call call, int machine) => new();

    public static SpinQuestData? SpinQuest(Call call) => null;

    public static QuestClamData? QuestClam(Call call) => null;

    public static ChallengeData Challenge(Call call) => Closed.Challenge();
}
