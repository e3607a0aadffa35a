/*
 * Opens gold and epic chests, hands out free coins, sells epic keys and reports how the player
 * stands with them. The two opening methods first settle what a chest costs, then leave the
 * drawing and paying to Open. Counters link the stages: a gold chest raises GoldOpened, which an
 * epic one uses up, and that raises EpicOpened, which TopDollar uses up. A request that isn't due
 * is refused before any of this state changes.
 */
namespace Pelmora.Server.Features.Bonuses;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>The rewards centre: gold chests lead to epic ones, those to top-dollar games; and there are free coins.</summary>
static class Chests
{
    public static RewardsCenterResponse Answer(Call call)
    {
        BonusState state = call.Player.Bonuses;
        // Asking for this page can change the player's state: a deluxe game that was offered but
        // not bought is dropped here.
        TopDollar.WithdrawOffer(state);
        return new RewardsCenterResponse
        {
            data = new RewardsCenterData
            {
                gold_chest = new GoldChestData { free_ts = FreeChestAt(call.Player), key = state.GoldKeys },
                epic_chest = new EpicChestData { key = state.EpicKeys, gold_chest_open_cnt = state.GoldOpened },
                free = NextFreeCoins(call.Player),
                topdollar = new TopDollarBonusData { epic_chest_open_cnt = call.Server.Options.Features.TopDollar ? TopDollar.CountChests(state) : 0 },
            },
        };
    }

    public static GoldenRewardResponse OpenGold(Call call)
    {
        BonusState state = call.Player.Bonuses;
        // The order decides what is spent: a chest that is free by time leaves the keys alone, and
        // a key goes before a film. The pause counts from the opening, so free chests don't pile
        // up while the player is away.
        if (call.Now >= FreeChestAt(call.Player))
            state.FreeChestAt = call.Now + ChestTable.GoldPause;
        else if (state.GoldKeys > 0)
            state.GoldKeys--;
        else if (call.Body.Int("ads", 0) == 1 && HasFilm(call))
            state.ChestFilms.Add(call.Now);
        else
            throw Refusal.NotDue;
        // Reached only when one of the ways above has paid for the chest; chests from keys and
        // films count towards an epic one too.
        state.GoldOpened++;
        Content content = Open(call, ChestTable.Gold, benefits => benefits.gold_chest);
        return new GoldenRewardResponse
        {
            data = new GoldenRewardData
            {
                fish = content.Fish,
                free_ts = FreeChestAt(call.Player),
                key = state.GoldKeys,
                bonus_coin = content.Coins,
                ads = state.GoldKeys == 0 && HasFilm(call) ? 1 : 0,
                vip_bonus = content.VipBonus,
                vip_rate = content.VipRate,
            },
        };
    }

    public static ObsidianRewardResponse OpenEpic(Call call)
    {
        BonusState state = call.Player.Bonuses;
        // Gold chests are used up before a key. Subtracting, rather than setting to 0, keeps those
        // opened beyond the number needed for the next epic chest.
        if (state.GoldOpened >= ChestTable.GoldForEpic)
            state.GoldOpened -= ChestTable.GoldForEpic;
        else if (state.EpicKeys > 0)
            state.EpicKeys--;
        else
            throw Refusal.NotDue;
        state.EpicOpened++;
        Content content = Open(call, ChestTable.Epic, benefits => benefits.epic_chest);
        return new ObsidianRewardResponse
        {
            data = new ObsidianRewardData
            {
                fish = content.Fish,
                gold_chest_open_cnt = state.GoldOpened,
                key = state.EpicKeys,
                bonus_coin = content.Coins,
                vip_bonus = content.VipBonus,
                vip_rate = content.VipRate,
                buy = call.Server.Options.Features.Shop && state.EpicKeys == 0 && state.GoldOpened < ChestTable.GoldForEpic,
                price = (float)ChestTable.EpicPrice,
            },
        };
    }

    public static FreeBonusClaimResponse ClaimFreeCoins(Call call)
    {
        // Taken before the payment, so that the coins paid and the coins reported are the same
        // amount.
        FreeCoinsData due = NextFreeCoins(call.Player);
        if (call.Now < due.end_ts)
            throw Refusal.NotDue;
        Rewards.Pay(call, RewardType.coin, due.coin);
        // Has to be set before the reply is built, because NextFreeCoins reads it for the time of
        // the next claim.
        call.Player.Bonuses.FreeCoinsAt = call.Now + ChestTable.FreeCoinsPause;
        return new FreeBonusClaimResponse { data = new FreeBonusClaimData { coin = due.coin, next = NextFreeCoins(call.Player) } };
    }

    /// <summary>Sells the key of an epic chest.</summary>
    public static bool Sell(Order order)
    {
        // False means that the order is for something else, and nothing has been given.
        if (order.Item != ChestTable.EpicItem)
            return false;
        if (!order.Call.Server.Options.Features.RewardCenter)
            throw Refusal.NotForSale;
        order.Give(new Gift(RewardType.obsidian, 1));
        order.GiveVipPoints(ChestTable.EpicVipPoints);
        return true;
    }

    /// <summary>Due from the beginning; the client takes a time of 0 for none.</summary>
    static long FreeChestAt(Player player) => Math.Max(player.Bonuses.FreeChestAt, player.RegisteredAt);

    /// <summary>
    /// The VIP rate is already inside this amount, and the cast drops fractions of a coin. A player
    /// who never claimed has 0 as the time, so the registration counts instead and the coins are
    /// due at once.
    /// </summary>
    static FreeCoinsData NextFreeCoins(Player player) => new()
    {
        coin = (long)(RewardScale.Coins(player, ChestTable.FreeCoins) * RewardScale.VipRate(player, benefits => benefits.free_coins)),
        end_ts = Math.Max(player.Bonuses.FreeCoinsAt, player.RegisteredAt),
    };

    /// <summary>
    /// The count falls back to 0 on a new day of the game's calendar, without anything having to
    /// reset it.
    /// </summary>
    static bool HasFilm(Call call) => call.Server.Options.Features.Ads && call.Player.Bonuses.ChestFilms.At(call.Now) < ChestTable.GoldFilms;

    /// <summary>
    /// Draws the coins by weight, scales them for the player and pays them together with the VIP
    /// bonus in one sum. The benefit function picks which column of the VIP table applies to this
    /// kind of chest.
    /// </summary>
    static Content Open(Call call, (long Coins, int Weight)[] chest, Func<VipBenefitTableData, float> benefit)
    {
        Player player = call.Player;
        long coins = RewardScale.Coins(player, call.Server.Dice.Pick(chest));
        long bonus = RewardScale.VipBonus(player, coins, benefit);
        Rewards.Pay(call, RewardType.coin, coins + bonus);
        int fish = 0;
        if (call.Server.Options.Features.Ocean)
        {
            // For a fish, the value handed to Pay is its number, not an amount. Without the ocean
            // it stays 0 and no fish is paid.
            fish = SeaGifts.PickFish(call).Id;
            Rewards.Pay(call, RewardType.fish, fish);
        }
        return new Content(fish, coins, bonus, (float)RewardScale.VipRate(player, benefit));
    }

    /// <summary>
    /// Coins are without the VIP bonus, so the player received the sum of both.
    /// </summary>
    readonly record struct Content(int Fish, long Coins, long VipBonus, float VipRate);
}
