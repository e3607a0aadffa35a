namespace Pelmora.Server.Features.Store;

using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Backend;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Requests;

/// <summary>Something that was paid for, while its goods are handed out. The reply tells of each.</summary>
sealed class Order(Call call, Receipt receipt)
{
    public Call Call => call;

    public string Item => receipt.productId;

    /// <summary>What was offered then holds, however late the receipt arrives.</summary>
    public long PaidAt => receipt.purchaseTime / 1000;

    /// <summary>The latest time at which the player may have read what he pays for: the store's counter lies between.</summary>
    public long OpenedAt => PaidAt - OfferTable.TimeToPay;

    public PurchaseResponse Reply { get; } = new();

    public void Give(params Gift[] gifts)
    {
        foreach ((RewardType kind, long value) in gifts)
        {
            Rewards.Pay(call, kind, value);
            switch (kind)
            {
                case RewardType.coin: Reply.coin += value; break;
                case RewardType.pearl: Reply.pearl += value; break;
                case RewardType.ticket: Reply.ticket += value; break;
                case RewardType.golden: Reply.golden += value; break;
                case RewardType.obsidian: Reply.obsidian += value; break;
                case RewardType.xp_booster: Reply.xp_booster += value; break;
                case RewardType.pearl_booster: Reply.pearl_booster += value; break;
                case RewardType.fish: Reply.fish = (int)value; break;
            }
        }
    }

    public void GiveCoins(long coins) => Give(new Gift(RewardType.coin, coins));

    /// <summary>Comes last: a higher VIP class counts from the next purchase on.</summary>
    public void GiveVipPoints(int points) => Give(new Gift(RewardType.vip_point, RewardScale.VipPoints(call.Player, points)));
}
