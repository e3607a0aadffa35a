/*
 * Tells the client what the two books hold, and sells from them into the player's catch. The lists
 * read SeaBook's arrays, and FindNew picks from them what the player's level has opened. Both
 * purchases run through Buy, which checks the request and the sea, then either gives the free fish
 * or lets Pay take the price, and puts what was bought into Catch. MarkSeen stores one level for
 * both books, which FindNew compares with later.
 */
namespace Pelmora.Server.Features.Seas;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>The books of fish and swimmers, and buying from them.</summary>
static class FishStore
{
    const int OnOffer = 0, Taken = 1;

    public static FishBookListResponse ListFish(Call call) => new()
    {
        data = new FishBookListData
        {
            update_ts = call.Now,
            fishes = new FishBookList
            {
                ids = [.. SeaBook.Fish.Select(fish => fish.Id)],
                min_levels = [.. SeaBook.Fish.Select(fish => fish.Level)],
                pearls = [.. SeaBook.Fish.Select(fish => fish.Pearls)],
                coins = [.. SeaBook.Fish.Select(fish => fish.Coins)],
                points = [.. SeaBook.Fish.Select(fish => fish.Points)],
            },
            new_fishes = FindNew(call.Player, SeaBook.Fish),
            free_id = FishTable.Free,
            free_state = call.Player.Seas.HasFreeFish ? Taken : OnOffer,
        },
    };

    public static SwimmerBookListResponse ListSwimmers(Call call) => new()
    {
        data = new SwimmerBookListData
        {
            update_ts = call.Now,
            swimmers = new SwimmerBookList
            {
                ids = [.. SeaBook.Swimmers.Select(swimmer => swimmer.Id)],
                min_levels = [.. SeaBook.Swimmers.Select(swimmer => swimmer.Level)],
                pearls = [.. SeaBook.Swimmers.Select(swimmer => swimmer.Pearls)],
                tickets = [.. SeaBook.Swimmers.Select(swimmer => swimmer.Tickets)],
                points = [.. SeaBook.Swimmers.Select(swimmer => swimmer.Points)],
            },
            new_fishes = FindNew(call.Player, SeaBook.Swimmers),
            free_state = Taken,
        },
    };

    /// <summary>The player has looked at both books.</summary>
    public static ClientResponse MarkSeen(Call call)
    {
        // A level is kept, not a time. FindNew finds nothing in either book until the player's
        // level rises above it.
        call.Player.Seas.BooksSeenAt = call.Player.Level;
        return new ClientResponse();
    }

    /// <summary>How many the player has of a fish or a swimmer.</summary>
    public static FishInfoResponse Count(Call call)
    {
        SeaState seas = call.Player.Seas;
        // Read takes any sea that the table has, so a locked one can be asked about too.
        int sea = SeaMap.Read(call), id = call.Body.Int("fish");
        return new FishInfoResponse { data = new FishInfoData { total = seas.CountOf(id), sea = seas.At(sea).Life.CountOf(id) } };
    }

    public static SeaItemBuyResponse BuyFish(Call call) => Buy(call, SeaBook.Fish, call.Body.Int("cnt"));

    public static SeaItemBuyResponse BuySwimmer(Call call) => Buy(call, SeaBook.Swimmers, 1);

    static SeaItemBuyResponse Buy(Call call, Creature[] book, int count)
    {
        Player player = call.Player;
        SeaState seas = player.Seas;
        Aquarium aquarium = seas.At(seas.Current);
        int id = call.Body.Int("id");
        // Only the given book is searched. A swimmer's id sent as a fish is refused here, so the
        // count of a request can't bring several of one swimmer.
        Creature kind = Array.Find(book, row => row.Id == id) ?? throw Refusal.NotForSale;
        if (count < 1)
            throw Refusal.BadRequest("wrong \"cnt\"");
        if (!SeaMap.IsOpen(player, seas.Current))
            throw SeaRefusals.LockedSea;
        // A finished sea still passes IsOpen, so it has to be turned away separately.
        if (aquarium.IsFinished)
            throw SeaRefusals.FinishedSea;
        // What waits in the catch is kept for the player, not for one sea, so a swimmer there
        // stops the purchase whichever sea is current. One that lives in another sea doesn't.
        if (kind.IsSwimmer && (aquarium.Life.ContainsKey(id) || seas.Catch.ContainsKey(id)))
            throw SeaRefusals.AlreadyThere;

        // The free fish goes past Pay, and so past its check of the level as well. Once it is
        // taken, the same id is sold at its price.
        if (id == FishTable.Free && !seas.HasFreeFish)
            TakeFreeFish(seas, count);
        else
            Pay(player, kind, count);
        // This goes to the catch and not into the sea's Life, from which the happiness and the
        // count in the answer are taken.
        seas.Catch.Change(id, count);
        return new SeaItemBuyResponse
        {
            user = new SeaItemBuyUserData { coin = player.Coins, pearl = player.Pearls, ticket = player.Tickets },
            sea = new SeaItemBuySeaData
            {
                happiness = (int)aquarium.Life.Points,
                star = aquarium.Stars,
                item_cnt = aquarium.Life.Total,
                clear = [],
            },
        };
    }

    /// <summary>The client takes nothing for any of them as long as one is free, so more than one at once can't be sold.</summary>
    static void TakeFreeFish(SeaState seas, int count)
    {
        if (count > 1)
            throw SeaRefusals.OneIsFree;
        seas.HasFreeFish = true;
    }

    static void Pay(Player player, Creature kind, int count)
    {
        if (player.Level < kind.Level)
            throw SeaRefusals.LevelTooLow;
        player.Coins -= kind.Coins * count;
        // Pearls and Tickets of a kind are int, so the product is made as long: 50 pearls times
        // 100,000,000 would be 5,000,000,000, more than an int holds.
        player.Pearls -= (long)kind.Pearls * count;
        player.Tickets -= (long)kind.Tickets * count;
        if (player.Coins < 0)
            throw Refusal.NotEnoughCoins;
        if (player.Pearls < 0)
            throw SeaRefusals.NotEnoughPearls;
        if (player.Tickets < 0)
            throw SeaRefusals.NotEnoughTickets;
    }

    /// <summary>The kinds that the player's level has opened since the last look. Those that were there from the beginning aren't new.</summary>
    static int[] FindNew(Player player, Creature[] book)
    {
        // With the books last seen at level 10 and the player now at 14, kinds of levels 11 to 14
        // are new. A player who has never looked is measured from the first sea's level instead.
        long seen = Math.Max(player.Seas.BooksSeenAt, SeaMap.FirstLevel);
        return [.. book.Where(kind => kind.Level > seen && kind.Level <= player.Level).Select(kind => kind.Id)];
    }
}
