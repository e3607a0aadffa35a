namespace Pelmora.Server.Features.Seas;

using Pelmora.Server.Data.Seas;

/// <summary>All kinds of fish and swimmers, as the tables have them.</summary>
static class SeaBook
{
    public static readonly Creature[] Fish =
        [.. FishTable.Rows.Select(row => new Creature(row.Id, false, row.Level, row.Points, row.Coins, row.Pearls, 0))];

    public static readonly Creature[] Swimmers =
        [.. SwimmerTable.Rows.Select(row => new Creature(row.Id, true, row.Level, row.Points, 0, row.Pearls, row.Tickets))];

    static readonly Dictionary<int, Creature> all = Fish.Concat(Swimmers).ToDictionary(creature => creature.Id);

    /// <summary>Null for a kind that there isn't, or no longer is.</summary>
    public static Creature? Find(int id) => all.GetValueOrDefault(id);
}
