/*
 * Copies one offer into read-only values at construction.
 */
namespace Keltro.User;

/// <summary>One pass that is on sale.</summary>
public class MissionPassProductInfo(MissionPassBuyItemProductData data)
{
    /// <summary>
    /// Names must match exactly, case included; a null or unknown type becomes FreePass, the lowest
    /// pass, instead of raising an error.
    /// </summary>
    public MissionPassProductType productType { get; } = data.type switch
    {
        "missionpass" => MissionPassProductType.MissionPass,
        "boostpass" => MissionPassProductType.BoostPass,
        "superpass" => MissionPassProductType.SuperPass,
        _ => MissionPassProductType.FreePass,
    };

    public string itemID { get; } = data.itemid ?? "";

    public float price { get; } = data.price;

    public float salePrice { get; } = data.sale_price;

    public long vipPoint { get; } = data.vip_point;

    public long loungePoint { get; } = data.lounge_point;
}
