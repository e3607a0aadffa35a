namespace Keltro.User;

/// <summary>Shows what the server has paid already. The purse gets it when it takes off.</summary>
interface IRewardShow
{
    bool HasUnbookedReward { get; }
}
