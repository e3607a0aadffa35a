/*
 * Holds one reward as a text for its kind, an amount, and details of extra coins, VIP points and
 * opening. The kind arrives as typeStr and becomes a RewardType only when Type is read, by way of
 * RewardTypes.FromName. The public fields can be filled one by one after the empty constructor or
 * together by the long one. Neither way checks them, so IsValid is there to be asked before use.
 */
namespace Keltro;

using System.Globalization;
using Keltro.User;

/// <summary>One reward as the reward views show it.</summary>
public class RewardData
{
    public const string RANDOM = "rand";
    public const string COIN = "coin";
    public const string PEARL = "pearl";
    public const string TICKET = "ticket";
    public const string GOLDEN = "golden";
    public const string OBSIDIAN = "obsidian";
    public const string XP_BOOSTER = "xp_booster";
    public const string PEARL_TICKET_BOOSTER = "pearl_booster";
    public const string FISH = "fish";
    public const string VIP_POINT = "vip_point";
    public const string SILVER_PICKAXE = "s_pickaxe";
    public const string GOLD_PICKAXE = "g_pickaxe";
    public const string LOUNGE_POINT = "lounge_point";

    private RewardType type;

    public string typeStr = "";
    public long value;
    public long additionalCoin;
    public long additionalVipCoin;
    public long additionalVipPoint;
    public long openCount;
    public bool openAds;
    public bool openBuy;
    public float openPrice;
    public VipBenefitTableItemInfo tableItemInfo;

    public RewardData()
    {
    }

    public RewardData(
        string typeStr,
        long value,
        long additionalCoin,
        long additionalVipCoin,
        long additionalVipPoint,
        long openCount,
        bool openAds,
        bool openBuy,
        float openPrice,
        VipBenefitTableItemInfo tableItemInfo)
    {
        this.typeStr = typeStr;
        this.value = value;
        this.additionalCoin = additionalCoin;
        this.additionalVipCoin = additionalVipCoin;
        this.additionalVipPoint = additionalVipPoint;
        this.openCount = openCount;
        this.openAds = openAds;
        this.openBuy = openBuy;
        this.openPrice = openPrice;
        this.tableItemInfo = tableItemInfo;
    }

    public RewardType Type
    {
        get
        {
            // none doubles as "not looked up yet". A text that gives none is looked up again at
            // each read, while a kind once found is kept, so a later change of typeStr doesn't
            // show here.
            if (type == RewardType.none)
                type = RewardTypes.FromName(typeStr);
            return type;
        }
    }

    /// <summary>
    /// Asks the text and not Type, so a text for which Type gives none can still pass. An amount of
    /// 0 or less fails.
    /// </summary>
    public bool IsValid() => !string.IsNullOrEmpty(typeStr) && value > 0;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{typeStr}:{value}");
}
