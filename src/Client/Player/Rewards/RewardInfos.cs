namespace Keltro.User;

/// <summary>Turns the rewards of replies into those of views.</summary>
static class RewardInfos
{
    /// <summary>In the server's order. Kinds that this client doesn't know are left out.</summary>
    public static List<RewardInfo> From(CommonRewardData[]? rewards) =>
        [.. from reward in rewards ?? []
            let type = RewardTypes.FromName(reward.rwd)
            where type != RewardType.none
            select RewardInfo.New(type, reward.val)];

    /// <summary>As <see cref="From"/>; mission points look as the player's pass makes them.</summary>
    public static List<RewardInfo> FromMission(CommonRewardData[]? rewards)
    {
        List<RewardInfo> infos = From(rewards);
        foreach (RewardInfo info in infos)
            info.type = MyInfo.MissionPassProduct.RewardFilter(info.type);
        return infos;
    }
}
