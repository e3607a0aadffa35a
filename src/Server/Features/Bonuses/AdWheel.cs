namespace Pelmora.Server.Features.Bonuses;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Requests;

/// <summary>A few times a day, a film that is watched turns a wheel of coins.</summary>
static class AdWheel
{
    public static AdsCheckResponse Check(Call call) => new() { data = new AdsCheckData { dailycnt = Watched(call), avail = HasFilm(call) } };

    /// <summary>Shows the wheel that the next film will turn; an empty one when there is none today.</summary>
    public static AdsNextResponse Next(Call call)
    {
        call.Player.Bonuses.HasWheel = HasFilm(call);
        return new AdsNextResponse
        {
            data = new AdsNextData
            {
                dailycnt = Watched(call),
                wheel = HasFilm(call) ? [.. AdsTable.Wheel.Select(row => RewardScale.Coins(call.Player, row.Coins))] : [],
            },
        };
    }

    public static AdsClaimResponse Claim(Call call)
    {
        if (!call.Player.Bonuses.HasWheel || !HasFilm(call))
            throw Refusal.NothingToClaim;
        call.Player.Bonuses.HasWheel = false;
        call.Player.Bonuses.WheelFilms.Add(call.Now);
        long coins = RewardScale.Coins(call.Player, call.Server.Dice.Pick(AdsTable.Wheel));
        Rewards.Pay(call, RewardType.coin, coins);
        return new AdsClaimResponse { data = new AdsClaimData { reward = coins, coin = call.Player.Coins } };
    }

    static int Watched(Call call) => call.Player.Bonuses.WheelFilms.At(call.Now);

    static bool HasFilm(Call call) => Watched(call) < AdsTable.FilmsPerDay;
}
