namespace Pelmora.Server.Features.Seas;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Which seas there are, which of them are open, and the one that the player is in.</summary>
static class SeaMap
{
    const int Locked = 0, Waiting = 1, Open = 2;

    /// <summary>The level from which there is a sea at all.</summary>
    public static int FirstLevel => SeaTable.At(1).Level;

    /// <summary>The first sea whose story isn't told; the coming one when all are.</summary>
    public static int FindUnfinished(Player player) =>
        Enumerable.Range(1, SeaTable.Count).FirstOrDefault(sea => !player.Seas.At(sea).IsFinished, SeaTable.Coming);

    public static bool IsOpen(Player player, int sea) => sea <= FindUnfinished(player) && player.Level >= SeaTable.At(sea).Level;

    /// <summary>Whether the player has a use for pearls, tickets and fish.</summary>
    public static bool HasSea(Call call) => call.Server.Options.Features.Ocean && IsOpen(call.Player, 1);

    public static int CountOpen(Player player) => Enumerable.Range(1, SeaTable.Count).Count(sea => IsOpen(player, sea));

    /// <summary>The sea that a request is about.</summary>
    public static int Read(Call call, string key = "sea") =>
        call.Body.Int(key) is >= 1 and int sea && sea <= SeaTable.Count ? sea : throw SeaRefusals.UnknownSea;

    /// <inheritdoc cref="Read"/>
    public static int ReadOpen(Call call, string key = "sea") => Read(call, key) is int sea && IsOpen(call.Player, sea) ? sea : throw SeaRefusals.LockedSea;

    public static SeaListResponse List(Call call) => new()
    {
        data = [.. Enumerable.Range(1, SeaTable.Count).Select(sea => Describe(call.Player, sea))],
        coming = Describe(call.Player, SeaTable.Coming),
    };

    public static SeaMineResponse Mine(Call call)
    {
        SeaState seas = call.Player.Seas;
        // The table may have become shorter since.
        seas.Current = Math.Min(seas.Current, SeaTable.Count);
        return new SeaMineResponse
        {
            data = new SeaMineData
            {
                sea = seas.Current,
                capa = SeaTable.At(seas.Current).Room,
                item_cnt = seas.At(seas.Current).Life.Total,
                unlock = FirstLevel,
            },
        };
    }

    public static ClientResponse Move(Call call)
    {
        call.Player.Seas.Current = ReadOpen(call);
        return new ClientResponse();
    }

    /// <summary>Only tells how things are: whatever a finished sea brings is paid with the steps of its story.</summary>
    public static SeaClearResponse Clear(Call call)
    {
        int sea = ReadOpen(call);
        return new SeaClearResponse { data = new SeaClearData { sea = sea, star = call.Player.Seas.At(sea).Stars } };
    }

    static SeaData Describe(Player player, int sea)
    {
        Aquarium? aquarium = sea == SeaTable.Coming ? null : player.Seas.At(sea);
        bool isOpen = IsOpen(player, sea);
        long story = SeaStoryTable.PointsOf(sea)[^1];
        return new SeaData
        {
            sea = sea,
            step = aquarium?.Step ?? 0,
            unlock_level = SeaTable.At(sea).Level,
            bonus = RewardScale.Coins(player, SeaStoryTable.Rewards.Sum()),
            curr = isOpen ? aquarium?.StoryPoints ?? 0 : sea == FindUnfinished(player) ? Math.Min(player.Seas.SparePoints, story) : 0,
            all = story,
            status = isOpen ? Open : player.Level >= SeaTable.At(sea).Level ? Waiting : Locked,
        };
    }
}
