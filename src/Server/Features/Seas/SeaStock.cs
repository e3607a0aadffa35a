/*
 * Answers requests about the two Shoals of a player, the one in a sea and the one in the stock.
 * Move parses paired lists through Read and ReadNumbers, then changes both Shoals by opposite
 * amounts, so their sum stays the same. NewInStock marks kinds not yet looked at: List reports the
 * marks, MarkSeen and Move take them away.
 */
namespace Pelmora.Server.Features.Seas;

using System.Globalization;
using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Requests;

/// <summary>Who lives in a sea and who waits in the stock, and moving between the two.</summary>
static class SeaStock
{
    public static SeaItemListResponse List(Call call)
    {
        SeaState seas = call.Player.Seas;
        int sea = SeaMap.Read(call);
        return new SeaItemListResponse
        {
            data = new SeaItemListData
            {
                sea = new SeaItemListSeaData { capa = SeaTable.At(sea).Room },
                placed = seas.At(sea).Life.ToRecord(_ => false),
                unplaced = call.Body.Flag("unplaced") ? seas.Stock.ToRecord(seas.NewInStock.Contains) : null,
            },
        };
    }

    /// <summary>The player has looked at the stock.</summary>
    public static ClientResponse MarkSeen(Call call)
    {
        call.Player.Seas.NewInStock.Clear();
        return new ClientResponse();
    }

    public static SeaItemMoveResponse Move(Call call)
    {
        SeaState seas = call.Player.Seas;
        int sea = SeaMap.ReadOpen(call), room = SeaTable.At(sea).Room;
        Shoal life = seas.At(sea).Life;
        int before = life.Total;
        foreach ((Creature kind, int count) in Read(call, "fishes", "fish_cnts", SeaBook.Fish).Concat(Read(call, "swimmers", "swimmer_cnts", SeaBook.Swimmers)))
        {
            // A positive count must be covered by the stock, a negative one by the sea: 3 with 2
            // in stock is refused, as is -3 with 2 in the sea. The cast to long keeps the negation
            // of the lowest int from overflowing.
            if (count > seas.Stock.CountOf(kind.Id) || -(long)count > life.CountOf(kind.Id))
                throw SeaRefusals.NotYours;
            life.Change(kind.Id, count);
            seas.Stock.Change(kind.Id, -count);
            seas.NewInStock.Remove(kind.Id);
            if (kind.IsSwimmer && life.CountOf(kind.Id) > 1)
                throw SeaRefusals.AlreadyThere;
        }
        // Checked after the whole list, so a full sea can swap one fish for another in one
        // request. A sea already over its room may still shrink: with room 10, going from 12 to 11
        // passes, 12 to 13 doesn't.
        if (life.Total > room && life.Total > before)
            throw SeaRefusals.FullSea;
        return new SeaItemMoveResponse
        {
            data = new SeaItemMoveData { hp = life.Points, star1_hp = seas.At(sea).Goals[SeaStoryTable.StepsPerStar - 1], clear = [] },
        };
    }

    /// <summary>Two lists with commas between: the kinds, and how many of each go into the sea, or below 0 come out of it.</summary>
    static IEnumerable<(Creature Kind, int Count)> Read(Call call, string idKey, string countKey, Creature[] book)
    {
        int[] ids = ReadNumbers(call, idKey), counts = ReadNumbers(call, countKey);
        if (ids.Length != counts.Length)
            throw Refusal.BadRequest($"wrong \"{countKey}\"");
        return ids.Zip(counts, (id, count) => (Array.Find(book, kind => kind.Id == id) ?? throw SeaRefusals.NotYours, count));
    }

    /// <summary>
    /// Reads "2,-1" as 2 and -1; a space after the comma is refused.
    /// </summary>
    static int[] ReadNumbers(Call call, string key)
    {
        string text = call.Body.Text(key, "");
        return text == "" ? [] :
        [
            .. text.Split(',').Select(part => int.TryParse(part, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number)
                ? number : throw Refusal.BadRequest($"wrong \"{key}\"")),
        ];
    }
}
