namespace Pelmora.Server.Data.Missions;

/// <summary>A mission as the tables name it, for any level.</summary>
/// <param name="Kind">By the client's name for it.</param>
/// <param name="Goal">How often, or how many stakes where the kind adds up coins.</param>
/// <param name="Stakes">What a single spin must win or bet to count, for the kinds that ask for it.</param>
public readonly record struct MissionRow(string Kind, long Goal, int Stakes = 0)
{
    /// <summary>Percent of the goal that a level asks for, where the kind doesn't add up coins.</summary>
    public static long EffortAt(long level) => Math.Min(200, 100 + level / 15 * 20);
}
