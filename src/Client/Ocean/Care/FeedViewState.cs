namespace Keltro.Lobby;

using Pelmora.Engine;

public enum FeedViewState
{
    Hide = 0,
    EmptyBonus = 1,
    Wait = 2,
    Check = 3,
    Ready = 4,
    TestReady = 5,
    ClaimBonus = 6,
    FeedFood = 7,
    GetBonus = 8,
    None = 9,
}

/// <summary>The notices above the feed button, in their order.</summary>
public enum FeedNotiType
{
    Full = 0,
    NeedTime = 1,
    NeedFish = 2,
    None = 3,
}
