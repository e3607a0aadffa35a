namespace Keltro.User;

/// <summary>Several answers tell of the same mission, and one can overtake another.</summary>
static class MissionWords
{
    /// <summary>Seconds by which a word can be overtaken. One that is older still comes from a clock that was set back.</summary>
    const long LongestDelay = 60;

    public static bool IsNews(long ts, long latestTs) => ts > latestTs || ts < latestTs - LongestDelay;
}
