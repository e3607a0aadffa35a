namespace Pelmora.DevTools;

/// <summary>The name tells all rewards of a claim, the number those that are drawn.</summary>
public enum TestMissionRewardCount
{
    Count3 = 0,
    Count4 = 1,
    Count5 = 2,
    Count6 = 3,
}
