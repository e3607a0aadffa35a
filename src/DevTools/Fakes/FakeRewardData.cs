/*
 * Pairs a reward's type with its value and converts such pairs to CommonRewardData, with the
 * type's name as text.
 */
namespace Keltro.Net;

using Keltro.User;

public sealed record FakeRewardData(RewardType type, long value)
{
    /// <summary>As replies carry them.</summary>
    public static CommonRewardData[] ToWire(IEnumerable<FakeRewardData> rewards) => [.. rewards.Select(reward => new CommonRewardData($"{reward.type}", reward.value))];
}
