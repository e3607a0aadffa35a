namespace Keltro;

/// <summary>The rewards that links can bring.</summary>
public static class DeepLinkReward
{
    public static IDeepLinkReward Fanpage { get; } = new DeepLinkFanpageReward();
}
