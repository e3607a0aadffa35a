namespace Pelmora.Server.Features.Seas;

using Keltro;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>What playing brings for the seas.</summary>
static class SeaGifts
{
    /// <summary>A fish, swimmer, pearls or tickets that a spin brings now and then once there is a sea for them; mostly nothing.</summary>
    public static RandomBonusData? Draw(Play play)
    {
        Call call = play.Call;
        Dice dice = call.Server.Dice;
        if (!call.Server.Options.Features.RandomBonus || play.Bet == 0 || !SeaMap.HasSea(call) || !dice.Hits(GiftTable.Chance))
            return null;
        Player player = call.Player;
        int boost = call.Now < player.PearlBoostEnds ? 2 : 1;
        switch (dice.Pick(GiftTable.Kinds))
        {
            case GiftTable.Kind.Fish:
                return Give(call, PickFish(call));
            case GiftTable.Kind.Swimmer:
                return Give(call, PickSwimmer(call) ?? PickFish(call));
            case GiftTable.Kind.Tickets:
                int tickets = GiftTable.TicketsFor(play.Bet) * boost;
                player.Tickets += tickets;
                return new RandomBonusData { type = (int)GiftTable.Kind.Tickets, value = tickets };
            default:
                int pearls = GiftTable.PearlsFor(play.Bet) * boost;
                player.Pearls += pearls;
                return new RandomBonusData { type = (int)GiftTable.Kind.Pearls, value = pearls };
        }
    }

    /// <summary>Adds to a level-up what it opens and lets grow.</summary>
    public static void TellLevelUp(Call call, LevelData level, long levelBefore)
    {
        FeatureTable features = call.Server.Options.Features;
        if (SeaMap.HasSea(call))
        {
            Creature? opened = SeaBook.Swimmers.Concat(SeaBook.Fish).FirstOrDefault(kind => kind.Level > levelBefore && kind.Level <= level.current);
            level.unlock_swimmer = opened is null ? null : $"{opened.Letter},{opened.Id}";
        }
        level.growth = TellGrowth(features, levelBefore, level.current);
        // The view that shows the fish gives way to the one that tells of the growth.
        if (features.RandomBonus && SeaMap.HasSea(call) && level.growth is null)
        {
            level.random_bonus = Give(call, PickFish(call));
            level.random_bonus.is_prize = 1;
        }
    }

    /// <summary>Puts fish among those that the story of the sea will welcome.</summary>
    public static void AddFish(Call call, int id, int count)
    {
        if (SeaBook.Find(id) is null || count < 1)
            throw new ArgumentException($"Nobody can be given {count} fish {id}");
        call.Player.Seas.Catch.Change(id, count);
    }

    /// <summary>One that the player could buy too.</summary>
    public static Creature PickFish(Call call) => call.Server.Dice.Pick([.. SeaBook.Fish.Where(fish => fish.Level <= call.Player.Level)]);

    /// <summary>One that the player hasn't got anywhere, or null.</summary>
    static Creature? PickSwimmer(Call call)
    {
        SeaState seas = call.Player.Seas;
        Creature[] missing = [.. SeaBook.Swimmers.Where(kind => kind.Level <= call.Player.Level && seas.CountOf(kind.Id) + seas.Catch.CountOf(kind.Id) == 0)];
        return missing.Length == 0 ? null : call.Server.Dice.Pick(missing);
    }

    static RandomBonusData Give(Call call, Creature kind)
    {
        SeaState seas = call.Player.Seas;
        bool isNew = seas.CountOf(kind.Id) + seas.Catch.CountOf(kind.Id) == 0;
        AddFish(call, kind.Id, 1);
        return new RandomBonusData
        {
            type = (int)(kind.IsSwimmer ? GiftTable.Kind.Swimmer : GiftTable.Kind.Fish),
            id = kind.Id,
            value = kind.Points,
            is_new = isNew ? 1 : 0,
        };
    }

    /// <summary>In percent of what was before. The client leads the player to the shop afterwards, so without one there is nothing to tell.</summary>
    static GrowthData? TellGrowth(FeatureTable features, long levelBefore, long level)
    {
        int percent = GrowthTable.At(level) * 100 / GrowthTable.At(levelBefore) - 100;
        return !features.Shop || percent == 0 ? null : new GrowthData
        {
            shop = percent,
            daily = features.DailyBonus ? percent : 0,
            free = features.RewardCenter ? percent : 0,
            chest = features.RewardCenter ? percent : 0,
            feed = features.Ocean ? percent : 0,
            congrat = features.WinNews ? percent : 0,
        };
    }
}
