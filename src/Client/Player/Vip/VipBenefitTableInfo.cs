namespace Keltro.User;

using Kind = VipBenefitTableItemType;
using Shown = VipBenefitTableItemDisplayType;

/// <summary>Everything that one VIP class brings.</summary>
public class VipBenefitTableInfo
{
    readonly Dictionary<Kind, VipBenefitTableItemInfo> tableInfoDict = [];

    public int vipClass { get; private set; }

    /// <summary>Whether the class has a support of its own.</summary>
    public bool vipSupport { get; private set; }

    /// <summary>The shop's bonus goes by the rate of coin packages, the fan page's gift by that of the daily bonus.</summary>
    public void Update(VipBenefitTableData data)
    {
        vipClass = data.vip_class;
        vipSupport = data.vip_support;
        SetItemInfo(Kind.CoinPackages, new(data.coin_packages, Shown.mul));
        SetItemInfo(Kind.VipPoints, new(data.vip_points, Shown.mul));
        SetItemInfo(Kind.DailyBonus, new(data.daily_bonus, Shown.per));
        SetItemInfo(Kind.ShopBonus, new(data.coin_packages, Shown.mul));
        SetItemInfo(Kind.DailyMission, new(data.daily_mission, Shown.mul));
        SetItemInfo(Kind.MissionPass, new(data.mission_pass, Shown.mul));
        SetItemInfo(Kind.TidorBlitz, new(data.tidor_blitz, Shown.mul));
        SetItemInfo(Kind.ClamHarvest, new(data.clam_harvest, Shown.mul));
        SetItemInfo(Kind.TopDollar, new(data.top_dollar, Shown.mul));
        SetItemInfo(Kind.FreeCoins, new(data.free_coins, Shown.per));
        SetItemInfo(Kind.GoldChest, new(data.gold_chest, Shown.per));
        SetItemInfo(Kind.EpicChest, new(data.epic_chest, Shown.per));
        SetItemInfo(Kind.Sea, new(data.sea, Shown.per));
        SetItemInfo(Kind.FanPageGift, new(data.daily_bonus, Shown.per));
    }

    public VipBenefitTableItemInfo GetItemInfo(Kind itemType) => tableInfoDict.GetValueOrDefault(itemType);

    public void SetItemInfo(Kind itemType, VipBenefitTableItemInfo info) => tableInfoDict[itemType] = info;
}
