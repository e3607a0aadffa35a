namespace Pelmora.Server.Features.Seas;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>
/// The story of a sea goes on with the points of all that newly comes to it. A sea whose story is told takes no more of them:
/// they wait for the next one.
/// </summary>
static class SeaStory
{
    public static SeaStoryResponse Tell(Call call)
    {
        SeaState seas = call.Player.Seas;
        int sea = SeaMap.Read(call);
        Aquarium aquarium = seas.At(sea);
        bool isOpen = SeaMap.IsOpen(call.Player, sea);
        long waiting = isOpen ? CountWaiting(seas, aquarium) : 0;
        return new SeaStoryResponse
        {
            data = new SeaStoryData
            {
                points = aquarium.Goals,
                rewards = [.. SeaStoryTable.Rewards.Select(coins => RewardScale.Coins(call.Player, coins))],
                step = NumberOf(aquarium.Step),
                point = aquarium.StoryPoints,
                not_claimed_point = waiting,
                collected = isOpen && seas.Catch.Points > 0 ? Describe(seas, waiting + seas.Catch.Points) : null,
            },
        };
    }

    /// <summary>
    /// Lets the catch into the sea and its points into the story, which comes one step further at most. The client asks again
    /// while points are left.
    /// </summary>
    public static SeaStoryCalimResponse Claim(Call call)
    {
        Player player = call.Player;
        SeaState seas = player.Seas;
        int sea = SeaMap.ReadOpen(call);
        Aquarium aquarium = seas.At(sea);
        if (CountWaiting(seas, aquarium) + seas.Catch.Points == 0)
            throw Refusal.NothingToClaim;

        SeaStoryClaimData claim = new() { step = NumberOf(aquarium.Step), vip_rate = 1 };
        // The player is about to be brought to the next sea, where the catch is welcomed.
        if (aquarium.IsFinished && SeaMap.IsOpen(player, SeaMap.FindUnfinished(player)))
            return new SeaStoryCalimResponse { data = claim };

        seas.SparePoints += seas.Catch.Points;
        claim.placed = Welcome(seas, aquarium, SeaTable.At(sea).Room);
        if (!aquarium.IsFinished)
            GoOn(player, aquarium, claim);
        if (claim.reward > 0 && aquarium.IsFinished)
            claim.new_sea = sea + 1;
        return new SeaStoryCalimResponse { data = claim };
    }

    static void GoOn(Player player, Aquarium aquarium, SeaStoryClaimData claim)
    {
        SeaState seas = player.Seas;
        int step = aquarium.Step;
        long reached = aquarium.StoryPoints + seas.SparePoints;
        // Where it would come two steps further, the points beyond the first one wait.
        bool isTooFar = step + 1 == SeaStoryTable.Points.Length ? reached > aquarium.Goals[step] : reached >= aquarium.Goals[step + 1];
        aquarium.StoryPoints = isTooFar ? aquarium.Goals[step] : reached;
        seas.SparePoints = reached - aquarium.StoryPoints;
        if (aquarium.Step > step)
        {
            decimal rate = RewardScale.VipRate(player, row => row.sea);
            claim.reward = RewardScale.Coins(player, SeaStoryTable.Rewards[step]);
            claim.vip_rate = (float)rate;
            claim.vip_bonus = (long)(claim.reward * (rate - 1));
            player.Coins += claim.reward + claim.vip_bonus;
        }
        claim.step = NumberOf(aquarium.Step);
        claim.point = aquarium.StoryPoints;
        claim.not_claimed_point = CountWaiting(seas, aquarium);
    }

    /// <summary>The most precious go into the sea first; whoever finds no room goes to the stock.</summary>
    static SeaStoryPlacedData Welcome(SeaState seas, Aquarium aquarium, int room)
    {
        Shoal placed = new();
        foreach ((Creature kind, int count) in seas.Catch.Known.OrderByDescending(entry => entry.Kind.Points))
        {
            int wanted = !kind.IsSwimmer ? count : aquarium.Life.ContainsKey(kind.Id) ? 0 : 1;
            int fitting = Math.Clamp(room - aquarium.Life.Total, 0, wanted);
            if (fitting > 0)
                placed.Change(kind.Id, fitting);
            if (fitting < count && !seas.Stock.ContainsKey(kind.Id))
                seas.NewInStock.Add(kind.Id);
            aquarium.Life.Change(kind.Id, fitting);
            seas.Stock.Change(kind.Id, count - fitting);
        }
        seas.Catch.Clear();
        (Creature Kind, int Count)[] swimmers = [.. placed.Known.Where(entry => entry.Kind.IsSwimmer)], fish = [.. placed.Known.Except(swimmers)];
        return new SeaStoryPlacedData
        {
            swimmer_ids = [.. swimmers.Select(entry => entry.Kind.Id)],
            swimmer_cnts = [.. swimmers.Select(entry => entry.Count)],
            fish_ids = [.. fish.Select(entry => entry.Kind.Id)],
            fish_cnts = [.. fish.Select(entry => entry.Count)],
        };
    }

    /// <summary>Points without a catch that this sea can take.</summary>
    static long CountWaiting(SeaState seas, Aquarium aquarium) => aquarium.IsFinished ? 0 : seas.SparePoints;

    static SeaStoryCollectedData Describe(SeaState seas, long points)
    {
        (Creature Kind, int Count)[] known = [.. seas.Catch.Known];
        return new SeaStoryCollectedData
        {
            point = points,
            types = [.. known.Select(entry => entry.Kind.Number)],
            ids = [.. known.Select(entry => entry.Kind.Id)],
            cnts = [.. known.Select(entry => entry.Count)],
            news = [.. known.Select(entry => seas.CountOf(entry.Kind.Id) == 0 ? 1 : 0)],
        };
    }

    /// <summary>The step that the story is at, from 1.</summary>
    static int NumberOf(int reached) => Math.Min(reached + 1, SeaStoryTable.Points.Length);
}
