namespace Pelmora.DevTools;

/// <summary>What the week's points bring.</summary>
public enum TestPointRewardCount
{
    CountRandom = 0,
    Count5 = 1,
    Count6 = 2,
}
