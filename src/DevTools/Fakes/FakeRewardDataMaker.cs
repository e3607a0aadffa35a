/*
 * Draws random rewards, one function for each kind, and puts them together into the lists that
 * different replies need. Most lists start from MakeRandomRewards, which picks from
 * commonDataMakers without repeating a kind, and then add fixed extras such as mission points.
 * GetSpecificRewards instead looks up the wanted kinds in specificDataMakers. Fish come from the
 * player's book when it has any.
 */
namespace Keltro.Net;

using Keltro.User;
using Pelmora.Engine;

/// <summary>Draws rewards for made-up replies.</summary>
public sealed class FakeRewardDataMaker : FakeService<FakeRewardDataMaker>
{
    const int DrawsPerSlot = 10, LeastAmount = 10_000, MostAmount = 1_000_000, MostChests = 3, MostPoints = 999;

    /// <summary>For scenes that haven't loaded the fish book.</summary>
    const int AnyFish = 1;

    readonly List<Func<FakeRewardData>> commonDataMakers;
    /// <summary>
    /// What MakeRandomRewards can still draw from. It is refilled at each call, so what one call
    /// has used up doesn't matter to the next.
    /// </summary>
    readonly List<Func<FakeRewardData>> clonedDataMakers = [];
    readonly Dictionary<RewardType, Func<FakeRewardData>> specificDataMakers;

    public FakeRewardDataMaker()
    {
        commonDataMakers = [GetCoinData, GetFishData, GetXpBoosterData, GetGoldenData, GetObsidianData];
        specificDataMakers = new()
        {
            [RewardType.coin] = GetCoinData,
            [RewardType.pearl] = GetPearlData,
            [RewardType.ticket] = GetTicketData,
            [RewardType.obsidian] = GetObsidianData,
            [RewardType.golden] = GetGoldenData,
            [RewardType.fish] = GetFishData,
        };
    }

    public List<FakeRewardData> GetCommonRewards(int count) => MakeRandomRewards(count);

    /// <summary>
    /// Coins and fish are barred, which leaves three kinds of the five, so there are never more
    /// than three rewards.
    /// </summary>
    public List<FakeRewardData> GetShopRewards(int count) => MakeRandomRewards(count, RewardType.coin, RewardType.fish);

    public List<FakeRewardData> GetClamHarvestRewards(int count) => [.. MakeRandomRewards(count), GetMissionPassPointData()];

    /// <summary>
    /// Has up to count random rewards and then always three more: mission pass points, daily
    /// mission points and a pickaxe.
    /// </summary>
    public List<FakeRewardData> GetDailyMissionRewards(int count) => [.. GetClamHarvestRewards(count), GetDailyMissionPointData(), GetGoldPickaxData()];

    /// <summary>
    /// Coins stand first in every case. They are barred from the random part, or they could appear
    /// twice.
    /// </summary>
    public List<FakeRewardData> GetHarvestRewards(int count) => [GetCoinData(), .. MakeRandomRewards(count, RewardType.coin), GetMissionPassPointData()];

    /// <exception cref="KeyNotFoundException">For a kind other than coin, pearl, ticket, the two chests and fish.</exception>
    public List<FakeRewardData> GetSpecificRewards(IEnumerable<RewardType> kinds) => [.. kinds.Select(kind => specificDataMakers[kind]())];

    public List<long> GetMissionPassPoints(int count) => [.. Enumerable.Range(0, count).Select(_ => GetMissionPassPointData().value)];

    public FakeRewardData GetCoinData() => Draw(RewardType.coin, LeastAmount, MostAmount);

    public FakeRewardData GetPearlData() => Draw(RewardType.pearl, LeastAmount, MostAmount);

    public FakeRewardData GetTicketData() => Draw(RewardType.ticket, LeastAmount, MostAmount);

    public FakeRewardData GetGoldenData() => Draw(RewardType.golden, 1, MostChests);

    public FakeRewardData GetObsidianData() => Draw(RewardType.obsidian, 1, MostChests);

    public FakeRewardData GetXpBoosterData() => Draw(RewardType.xp_booster, 60, 2400);

    public FakeRewardData GetMissionPassPointData() => Draw(RewardType.mp_point, 1, MostPoints);

    public FakeRewardData GetDailyMissionPointData() => Draw(RewardType.weekly_point, 1, MostPoints);

    public FakeRewardData GetVipPointData() => Draw(RewardType.vip_point, 1, MostPoints);

    public FakeRewardData GetGoldPickaxData() => new(RewardType.g_pickaxe, 1);

    /// <summary>
    /// The value is the fish's ID and not an amount, so it mustn't be added up like that of other
    /// rewards.
    /// </summary>
    public FakeRewardData GetFishData()
    {
        MyOceanBook book = MyInfo.Ocean.Book;
        int count = book.GetBookInfoCount(SeaItemType.f);
        return new(RewardType.fish, count == 0 ? AnyFish : book.GetBookInfoAtIndex(SeaItemType.f, Chance.Range(0, count))!.ID);
    }

    /// <summary>
    /// Range leaves out its upper end, hence the 1 added: with 1 and 3 it draws 1, 2 or 3.
    /// </summary>
    static FakeRewardData Draw(RewardType type, int least, int most) => new(type, Chance.Range(least, most + 1));

    /// <summary>Never two of a kind, so there may be fewer than asked for.</summary>
    List<FakeRewardData> MakeRandomRewards(int count, params RewardType[] exceptTypes)
    {
        clonedDataMakers.Clear();
        clonedDataMakers.AddRange(commonDataMakers);
        List<FakeRewardData> rewards = [];
        // Each slot has ten draws to hit a kind that is allowed, and stays empty if none does.
        // Barred kinds remain in the list, so the limit on draws is also what ends the search once
        // nothing else is left: of five shop rewards asked for, the last two slots find only coins
        // and fish.
        for (int slot = 0; slot < count && clonedDataMakers.Count > 0; slot++)
            for (int draw = 0; draw < DrawsPerSlot; draw++)
            {
                int index = Chance.Range(0, clonedDataMakers.Count);
                // The kind is known only from a finished reward, so barred ones are made too and
                // then dropped.
                FakeRewardData reward = clonedDataMakers[index]();
                if (exceptTypes.Contains(reward.type))
                    continue;
                clonedDataMakers.RemoveAt(index);
                rewards.Add(reward);
                break;
            }
        return rewards;
    }
}
