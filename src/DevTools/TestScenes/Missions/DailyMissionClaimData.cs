namespace Pelmora.DevTools;

using Keltro;

/// <summary>One staged claim.</summary>
/// <param name="daily_quest">The mission that follows.</param>
public sealed record DailyMissionClaimData(CommonRewardData[] reward, DailyMissionData daily_quest);
