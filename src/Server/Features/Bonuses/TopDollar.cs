namespace Pelmora.Server.Features.Bonuses;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>The top-dollar game, which epic chests lead to, and the deluxe one that can be bought after it.</summary>
static class TopDollar
{
    /// <summary>The client's numbers of the games; without one it closes the board.</summary>
    const int NoGame = -1, Normal = 0, Deluxe = 1;

    public static TopDollarBonusResponse Answer(Call call) => call.Body.Text("act") switch
    {
        "enter" => Enter(call),
        "try" => Try(call),
        "take" => Take(call),
        _ => throw Refusal.UnknownAction,
    };

    /// <summary>A game that was begun or bought and not finished counts with its chests, so that the way back to it stays open.</summary>
    public static int CountChests(BonusState state) => state.EpicOpened + (state.TopDollar is { IsOpen: true } ? ChestTable.EpicForTopDollar : 0);

    /// <summary>Takes back a deluxe game that wasn't bought: the client looks at the rewards only when it has left the board.</summary>
    public static void WithdrawOffer(BonusState state)
    {
        if (state.TopDollar is { IsOpen: false })
            state.TopDollar = null;
    }

    /// <summary>Sells the deluxe game. Whoever has paid too late for the one that was offered has one the next time.</summary>
    public static bool Sell(Order order)
    {
        if (order.Item != TopDollarTable.DeluxeItem)
            return false;
        BonusState state = order.Call.Player.Bonuses;
        if (!order.Call.Server.Options.Features.TopDollar || (state.TopDollar?.IsOpen ?? false))
            throw Refusal.NotForSale;
        state.TopDollar ??= Begin(order.Call, isDeluxe: true);
        state.TopDollar.IsPaid = true;
        order.GiveVipPoints(TopDollarTable.DeluxeVipPoints);
        return true;
    }

    /// <summary>Goes on with the game that has begun. Otherwise the deluxe one is offered, once, or a new game begins.</summary>
    static TopDollarBonusResponse Enter(Call call)
    {
        BonusState state = call.Player.Bonuses;
        if (state.TopDollar is { IsOpen: false } offered)
        {
            if (offered.OfferedIn == call.Player.SessionDigest)
            {
                offered.OfferedIn = "";
                return Describe(call, offered);
            }
            state.TopDollar = null;
        }
        if (state.TopDollar is null && state.EpicOpened >= ChestTable.EpicForTopDollar)
        {
            state.EpicOpened -= ChestTable.EpicForTopDollar;
            state.TopDollar = Begin(call, isDeluxe: false);
        }
        return state.TopDollar is { } game ? Describe(call, game) : new TopDollarBonusResponse { mode = NoGame, vip = 1, coin = call.Player.Coins, extras = new long[25] };
    }

    static TopDollarBonusResponse Try(Call call)
    {
        TopDollarGame game = FindOpen(call);
        if (game.IsLastOffer)
            throw Refusal.NothingToChoose;
        game.Offer++;
        game.Draw(call.Server.Dice);
        return Describe(call, game);
    }

    static TopDollarBonusResponse Take(Call call)
    {
        TopDollarGame game = FindOpen(call);
        Player player = call.Player;
        long coins = (long)(game.Value * game.Dollar * RewardScale.VipRate(player, benefits => benefits.top_dollar));
        Rewards.Pay(call, RewardType.coin, coins);
        player.Bonuses.TopDollar = game.IsDeluxe ? null : Begin(call, isDeluxe: true);
        return Describe(call, game, coins);
    }

    static TopDollarGame Begin(Call call, bool isDeluxe)
    {
        TopDollarGame game = new()
        {
            IsDeluxe = isDeluxe,
            OfferedIn = isDeluxe ? call.Player.SessionDigest : "",
            Dollar = RewardScale.Coins(call.Player, TopDollarTable.Dollar),
        };
        game.Draw(call.Server.Dice);
        return game;
    }

    static TopDollarGame FindOpen(Call call) => call.Player.Bonuses.TopDollar is { IsOpen: true } game ? game : throw Refusal.NothingToChoose;

    static TopDollarBonusResponse Describe(Call call, TopDollarGame game, long reward = 0) => new()
    {
        mode = game.IsDeluxe ? Deluxe : Normal,
        vip = (float)RewardScale.VipRate(call.Player, benefits => benefits.top_dollar),
        coin = call.Player.Coins,
        reward = reward,
        extras =
        [
            .. TopDollarTable.For(game.IsDeluxe).Cards,
            .. game.Hand, .. new long[TopDollarTable.LargestHand - game.Hand.Length],
            game.Value * game.Dollar,
            game.Offer,
            .. game.Picks,
            game.Multiplier,
            TopDollarOdds.Of(game.IsDeluxe).IsBest(game.Value, TopDollarTable.Offers - 1 - game.Offer) ? 1 : 0,
            0,
            game.Dollar,
        ],
        deluxe = new TopDollarBonusDeluxeData
        {
            itemid = TopDollarTable.DeluxeItem,
            price = (float)TopDollarTable.DeluxePrice,
            max = TopDollarOdds.Of(isDeluxe: true).Highest,
        },
    };
}
