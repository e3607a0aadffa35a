namespace Keltro.User;

/// <summary>Puts rewards into the order in which every view shows them.</summary>
public static class RewardInfoOrder
{
    /// <summary>Kinds without a place of their own come first.</summary>
    static readonly Dictionary<RewardType, RewardOrder> ranks = Enum.GetValues<RewardType>().ToDictionary(
        type => type,
        type => Enum.TryParse(type.ToString(), out RewardOrder rank) ? rank : RewardOrder.none);

    /// <summary>By look, the highest first, then by kind.</summary>
    public static void SortByRewardOrder(List<RewardInfo> list) => list.Sort((x, y) =>
        x.skinIndex != y.skinIndex
            ? y.skinIndex.CompareTo(x.skinIndex)
            : ranks.GetValueOrDefault(x.type).CompareTo(ranks.GetValueOrDefault(y.type)));
}
