/*
 * Names the kinds of benefit under which VipBenefitTableInfo stores a class's rates and looks them
 * up again.
 */
namespace Keltro.User;

/// <summary>What a VIP class raises.</summary>
public enum VipBenefitTableItemType
{
    CoinPackages = 0,
    VipPoints = 1,
    DailyBonus = 2,
    ShopBonus = 3,
    DailyMission = 4,
    MissionPass = 5,
    TidorBlitz = 6,
    ClamHarvest = 7,
    TopDollar = 8,
    FreeCoins = 9,
    GoldChest = 10,
    EpicChest = 11,
    Sea = 12,
    FanPageGift = 13,
}
