/*
 * Makes up news of rivals' wins and pays the player for clapping. News draws the pieces and keeps
 * their times in NewsToClapFor; Clap takes a time out of that list, which limits the reward to
 * once. Claps stands apart and only draws who has clapped for the player.
 */
namespace Pelmora.Server.Requests;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;

/// <summary>News of other players' big wins, and clapping.</summary>
static class SocialRequests
{
    const int NewsRemembered = 20;

    /// <summary>What has happened since the player last asked; never much at once.</summary>
    public static NotiResponse News(Call call)
    {
        Player player = call.Player;
        Dice dice = call.Server.Dice;
        // Looks back two pauses at most. With a chance of one in Pause at each step, that makes no
        // more than two pieces on average, however long the player was away.
        long since = Math.Max(player.NewsSeenAt, call.Now - 2 * Rivals.Pause);
        // Never moves back, so that a clock set back can't have the same times drawn again.
        player.NewsSeenAt = Math.Max(player.NewsSeenAt, call.Now);
        List<NotiData> news = [];
        for (long time = since + 1; time <= call.Now; time++)
            if (dice.Hits(1.0 / Rivals.Pause))
                news.Add(Invent(call, time));
        // With 18 times remembered and 5 new ones, the 3 oldest drop out and earn nothing any
        // more.
        player.NewsToClapFor = [.. player.NewsToClapFor.Concat(news.Select(told => told.ts)).TakeLast(NewsRemembered)];
        return new NotiResponse { data = [.. news] };
    }

    /// <summary>Pays a little for each piece of news, once.</summary>
    public static ClapResponse Clap(Call call)
    {
        // Remove both looks for the time and uses it up, so a second clap gets an empty reply.
        if (call.Body.Long("uid") < 1 || !call.Player.NewsToClapFor.Remove(call.Body.Long("ts")))
            return new ClapResponse { data = new ClapData() };
        call.Player.ClapsSent++;
        long bonus = RewardScale.Coins(call.Player, Rivals.ClapBonus);
        call.Player.Coins += bonus;
        return new ClapResponse { data = new ClapData { bonus = bonus } };
    }

    /// <summary>Who clapped for the player's own win.</summary>
    public static ClapsResponse Claps(Call call)
    {
        Dice dice = call.Server.Dice;
        return new ClapsResponse
        {
            data = [.. Enumerable.Range(0, 2 + dice.Below(4)).Select(_ => new ClapsData { pic = 1 + dice.Below(Rivals.Pictures), url = "" })],
        };
    }

    static NotiData Invent(Call call, long time)
    {
        Dice dice = call.Server.Dice;
        int rival = dice.Below(Rivals.Names.Length);
        (string type, int times) = dice.Pick(Rivals.Wins);
        // The uid starts at 1, since Clap turns down anything lower. The picture follows from the
        // rival, who thus keeps the same one.
        return new NotiData
        {
            ts = time,
            type = type,
            uid = rival + 1,
            nick = Rivals.Names[rival],
            win = dice.Pick(Rivals.BetsAt(call.Player.Level)) * times,
            sid = dice.Pick(call.Server.Machines.All.ToArray()).Sheet.Id.ToString(),
            pic = 1 + rival % Rivals.Pictures,
            url = "",
        };
    }
}
