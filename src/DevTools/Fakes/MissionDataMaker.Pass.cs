/*
 * Makes the records of the mission pass: its reward lanes, its offers and the results of claims.
 * The NewMissionPass overloads fill in usual values and end in the one that takes season, step and
 * buy infos. That one sets the flags of ownership first, then fills the lanes from them, and the
 * offers last, since these depend on both. The status field holds only the states worked out last;
 * lanes get copies, and claims change those copies.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Net;
using Pelmora.Server.Data.Missions;

partial class MissionDataMaker
{
    /// <summary>
    /// The order counts: GetStep takes a state of Reached or above as reached, claimed ones
    /// included.
    /// </summary>
    const int Ahead = 0, Reached = 1, Claimed = 2;
    const int UsualSeconds = 300, MostReachLevels = 3;
    const float UsualPassPrice = 9.99f;

    /// <summary>
    /// Types and values come from the same table in the same order, so one index means the same
    /// gift in both.
    /// </summary>
    readonly string[] boostTypes = [.. MissionPassTable.Bought.Select(gift => $"{gift.Kind}")];
    readonly long[] boostValues = [.. MissionPassTable.Bought.Select(gift => gift.Value)];
    int[] status = [];

    /// <summary>
    /// The table must hold at least MissionPassTable.Steps gifts, as the lanes are cut from it to
    /// this length.
    /// </summary>
    public int LevelCount(bool hasSuperPass) => hasSuperPass ? boostTypes.Length : MissionPassTable.Steps;

    /// <summary>
    /// The step itself counts as reached: step 1 with five levels gives 1, 1, 0, 0, 0.
    /// </summary>
    public void UpdateStatus(int step, bool hasSuperPass) => status = [.. Enumerable.Range(0, LevelCount(hasSuperPass)).Select(index => index <= step ? Reached : Ahead)];

    /// <summary>
    /// FindLastIndex gives -1 when no level is reached, which becomes 0. So 0 stands for the first
    /// level as well as for none. A step beyond the last level comes back as the last index.
    /// </summary>
    public int GetStep() => Math.Max(0, Array.FindLastIndex(status, state => state >= Reached));

    /// <param name="basic">Whether the player owns the plain pass; and so the next two.</param>
    public MissionPassBuyInfo NewMissionPassBuyInfo(bool everPurchased, float missionPassPrice, bool basic, bool boost, bool super, int purchaseEndRemainingSec) => new(
        everPurchased,
        missionPassPrice,
        new("", 4.99f, 2.49f, 500, 100, basic),
        new("", 9.99f, 4.99f, 1000, 200, boost),
        new("", 15.99f, 7.99f, 1600, 300, super),
        FakeTime.Now + purchaseEndRemainingSec);

    /// <summary>The next steps that ten divides; the first of them even beyond the end of the pass.</summary>
    public List<MissionPassReachLevelInfo> NewMissionPassReachLevelInfos(int currentLevel, float startingPrice, bool hasSuperPass) =>
    [
        .. Enumerable.Range(0, MostReachLevels)
            .Select(i => new MissionPassReachLevelInfo($"missionpass.l{i}", (currentLevel / 10 + 1 + i) * 10, (float)((decimal)startingPrice + 2 * i)))
            .Where((offer, i) => i == 0 || offer.level <= LevelCount(hasSuperPass)),
    ];

    public MissionPassData NewMissionPass(
        MissionPassSeasonInfo seasonInfo, MissionPassStepInfo stepInfo, MissionPassBuyInfo buyInfo, List<MissionPassReachLevelInfo>? reachLevelInfos)
    {
        MissionPassData data = new()
        {
            season = 1,
            end_ts = FakeTime.Now + seasonInfo.remainingSec,
            step = stepInfo.step,
            curr = stepInfo.curr,
            all = stepInfo.all,
            free = new(),
            buy = new() { missionpass = buyInfo.mission.bonus, boostpass = buyInfo.boost.bonus, superpass = buyInfo.super.bonus },
            super = new(),
        };
        // The lanes go before the offers, because MakeBuyItems measures the rest of the pass by
        // the length of the free lane.
        UpdateMissionPassItemData(data);
        UpdateMissionPassReachLevelData(data, reachLevelInfos);
        UpdateMissionPassBuyItemData(data, buyInfo);
        return data;
    }

    /// <summary>With the boost pass.</summary>
    public MissionPassData NewMissionPass(int step, long curr, long all, int purchaseEndRemainingSec) =>
        NewMissionPass(new(UsualSeconds), new(step, curr, all), NewMissionPassBuyInfo(false, UsualPassPrice, false, true, false, purchaseEndRemainingSec), null);

    public MissionPassData NewMissionPass(
        int step, bool everPurchased, float missionPassPrice, bool basic, bool boost, bool super, int purchaseEndRemainingSec, List<MissionPassReachLevelInfo>? reachLevelInfos) =>
        NewMissionPass(step, NewMissionPassBuyInfo(everPurchased, missionPassPrice, basic, boost, super, purchaseEndRemainingSec), reachLevelInfos);

    public MissionPassData NewMissionPass(int step, MissionPassBuyInfo buyInfo, List<MissionPassReachLevelInfo>? reachLevelInfos) =>
        NewMissionPass(new(UsualSeconds), new(step, 1, 3), buyInfo, reachLevelInfos);

    public MissionPassData NewMissionPass(List<MissionPassReachLevelInfo>? reachLevelInfos) => NewMissionPass(1, NothingBought(), reachLevelInfos);

    /// <summary>
    /// The seconds set the end of the season only; the offers keep their usual time.
    /// </summary>
    public MissionPassData NewMissionPass(long remainingSec) => NewMissionPass(new(remainingSec), new(1, 1, 3), NothingBought(), null);

    /// <summary>
    /// Starts the lanes afresh from step and superpass, so it has to run again when either changes.
    /// Claims made before are lost, as states come back as reached or ahead.
    /// </summary>
    public void UpdateMissionPassItemData(MissionPassData missionPassData)
    {
        UpdateStatus(missionPassData.step, missionPassData.buy!.superpass);
        foreach (MissionPassItemData lane in (MissionPassItemData[])[missionPassData.free!, missionPassData.buy])
        {
            // A range of an array is a new array, and status is spread into a new one too. So a
            // claim in the free lane leaves the bought lane as it was.
            lane.types = boostTypes[..status.Length];
            lane.values = boostValues[..status.Length];
            lane.status = [.. status];
        }
        // The super lane shows the whole table, whether or not the pass is owned.
        missionPassData.super!.types = [.. boostTypes];
        missionPassData.super.values = [.. boostValues];
    }

    /// <summary>
    /// Null keeps the offers that are there, while an empty list takes them away.
    /// </summary>
    public void UpdateMissionPassReachLevelData(MissionPassData missionPassData, List<MissionPassReachLevelInfo>? reachLevelInfos)
    {
        if (reachLevelInfos is not null)
            missionPassData.buy!.reach_level = [.. reachLevelInfos.Select(offer => new MissionPassReachLevelData { itemid = offer.itemId, level = offer.level, price = offer.price })];
    }

    public void UpdateMissionPassBuyItemData(MissionPassData data, MissionPassBuyInfo buyInfo)
    {
        data.buy!.missionpass_price = buyInfo.missionPassPrice;
        data.buy.items = [.. MakeBuyItems(data, buyInfo)];
    }

    /// <summary>
    /// The order of the tests decides. An owned plain or boost pass leaves only the super pass for
    /// sale, and the later tests are for a player who owns neither.
    /// </summary>
    public List<MissionPassBuyItemProductData> MakeBuyItems(MissionPassData data, MissionPassBuyInfo buyInfo)
    {
        MissionPassBuyItemProductData mission = Product("missionpass", buyInfo.mission), boost = Product("boostpass", buyInfo.boost), super = Product("superpass", buyInfo.super);
        if (data.buy!.missionpass || data.buy.boostpass)
            return [super];
        if (data.buy.superpass)
            return [];
        // Counts the steps after the current one: with 30 values and step 24, five are left. When
        // they are fewer than the boost pass would grant, that pass is not offered.
        if (data.free!.values!.Length - data.step - 1 < MissionPassProductTable.BoostSteps)
            return [mission, super];
        return buyInfo.everPurchased ? [mission, boost, super] : [mission, boost];

        static MissionPassBuyItemProductData Product(string type, MissionPassBuyProductInfo info) =>
            new() { type = type, itemid = info.itemid, sale_price = info.sale_price, price = info.price, vip_point = info.vip_point, lounge_point = info.lounge_point };
    }

    /// <summary>Claims a step. The last one can be reached again and again.</summary>
    public MissionPassClaimData NewMissionPassClaimData(MissionPassItemData itemData, int stepIndex)
    {
        // Only a reached step changes its state. One that is ahead or claimed keeps it, and its
        // reward is returned all the same.
        if (itemData.status![stepIndex] == Reached)
            itemData.status[stepIndex] = stepIndex == itemData.status.Length - 1 ? Ahead : Claimed;
        return RewardAt(itemData, stepIndex);
    }

    /// <summary>
    /// Reads the rewards without claiming, so it can be called as often as needed.
    /// </summary>
    public MissionPassClaimData[] NewMissionPassPreviewDatas(MissionPassItemData itemData) => [.. itemData.types!.Select((_, step) => RewardAt(itemData, step))];

    /// <summary>
    /// Claims at once, from the first step to the last, and needs a state for each type. States 1,
    /// 1, 0 become 2, 2, 0, but a reached last step goes back to 0.
    /// </summary>
    public MissionPassClaimData[] NewMissionPassClaimDatas(MissionPassItemData itemData) => [.. itemData.types!.Select((_, step) => NewMissionPassClaimData(itemData, step))];

    static MissionPassClaimData RewardAt(MissionPassItemData lane, int step) => new() { rwd = lane.types![step], val = lane.values![step] };

    MissionPassBuyInfo NothingBought() => NewMissionPassBuyInfo(false, UsualPassPrice, false, false, false, UsualSeconds);

    public sealed record MissionPassSeasonInfo(long remainingSec);

    public sealed record MissionPassStepInfo(int step, long curr, long all);

    public sealed record MissionPassReachLevelInfo(string itemId, int level, float price);

    /// <param name="bonus">The player owns it.</param>
    public sealed record MissionPassBuyProductInfo(string itemid, float price, float sale_price, long vip_point, long lounge_point, bool bonus);

    /// <summary>
    /// The end here is a moment in Unix seconds, already added to the clock, whereas
    /// MissionPassSeasonInfo holds a span that NewMissionPass adds to it.
    /// </summary>
    public sealed record MissionPassBuyInfo(
        bool everPurchased, float missionPassPrice, MissionPassBuyProductInfo mission, MissionPassBuyProductInfo boost, MissionPassBuyProductInfo super, long purchaseEndTs);
}
