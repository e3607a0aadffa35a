/*
 * Pays the gift behind a fan page link once per player. Claim checks the key against the table,
 * records it in the player's store state and only then pays, so a refused claim leaves the key
 * unused.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Requests;

/// <summary>Gifts behind the links of the fan page.</summary>
static class FanPage
{
    public static FanpageRewardResponse Claim(Call call)
    {
        string key = call.Body.Text("link_key");
        DateOnly today = DateOnly.FromDateTime(DateTimeOffset.FromUnixTimeSeconds(call.Now).UtcDateTime);
        // Until is exclusive: on that UTC day the link is already refused. So is a row that
        // doesn't come to exactly one gift.
        if (Array.Find(FanPageTable.All, row => row.Key == key && today < row.Until) is not { } link || RewardScale.Gifts(call, link.Gift) is not [Gift gift])
            throw Refusal.UnknownLink;
        if (!call.Player.Store.FanPageKeys.Add(key))
            throw Refusal.LinkUsed;
        // Raised before paying, so that the answer names the sum really paid.
        if (gift.Kind == RewardType.coin)
            gift = gift with { Value = gift.Value + RewardScale.VipBonus(call.Player, gift.Value, benefits => benefits.daily_bonus) };
        Rewards.Pay(call, gift.Kind, gift.Value);
        return new FanpageRewardResponse { data = new FanpageRewardData { rwd = $"{gift.Kind}", val = gift.Value, is_mystery = link.IsMystery ? 1 : 0 } };
    }
}
