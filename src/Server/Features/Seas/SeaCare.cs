/*
 * Works out from two saved times, FedAt and CleanedAt, when the player may be paid again for
 * feeding and cleaning. Tell turns them into amounts and due times. Claim takes its amounts from
 * Tell, so offer and payment follow one rule, and then sets the time of the claimed kind to now,
 * which starts its next pause.
 */
namespace Pelmora.Server.Features.Seas;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Coins for feeding the fish and for wiping the glass, each after its time.</summary>
static class SeaCare
{
    const string Feeding = "feed", Cleaning = "clean";

    /// <summary>An amount stands there only once it is due, because the client lets the player claim whatever stands there.</summary>
    public static OceanBonusResponse Tell(Call call)
    {
        Player player = call.Player;
        // Without the first sea both amounts stay 0, which also makes Claim refuse.
        if (!SeaMap.IsOpen(player, 1))
            return new OceanBonusResponse { data = new OceanBonusData { clean_ts = Later.NextYear(call.Now), feed_ts = Later.NextYear(call.Now) } };
        long feedDue = player.Seas.FedAt + CareTable.FeedPause, cleanDue = player.Seas.CleanedAt + CareTable.CleanPause;
        long feed = RewardScale.Coins(player, CareTable.Feed);
        return new OceanBonusResponse
        {
            data = new OceanBonusData
            {
                feed = feedDue <= call.Now ? feed : 0,
                max_feed = feed,
                feed_ts = feedDue,
                clean = cleanDue <= call.Now ? RewardScale.Coins(player, CareTable.Clean) : 0,
                clean_ts = cleanDue,
            },
        };
    }

    public static OceanBonusClaimResponse Claim(Call call)
    {
        Player player = call.Player;
        SeaState seas = player.Seas;
        string kind = call.Body.Text("type");
        OceanBonusData due = Tell(call).data!;
        long bonus = kind switch
        {
            Feeding => due.feed,
            Cleaning => due.clean,
            _ => throw Refusal.UnknownAction,
        };
        if (bonus == 0)
            throw Refusal.NotDue;
        // The next pause runs from the claim, not from when it was due, so waiting longer saves up
        // nothing. Feeding also needs life in the current sea; cleaning doesn't.
        if (kind == Cleaning)
            seas.CleanedAt = call.Now;
        else if (seas.At(seas.Current).Life.Total > 0)
            seas.FedAt = call.Now;
        else
            throw SeaRefusals.NobodyToFeed;
        player.Coins += bonus;
        return new OceanBonusClaimResponse { data = new OceanBonusClaimData { type = kind, bonus = bonus } };
    }
}
