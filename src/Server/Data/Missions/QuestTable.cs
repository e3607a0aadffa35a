namespace Pelmora.Server.Data.Missions;

/// <summary>The two quests that are shown beside the reels.</summary>
public static class QuestTable
{
    /// <param name="Coins">In usual bets.</param>
    public readonly record struct Row(MissionRow Mission, int Coins, int Pearls = 0, int Tickets = 0)
    {
        /// <summary>Pearls and tickets are of use only in the sea.</summary>
        public Row For(bool hasSea) => hasSea ? this : this with { Pearls = 0, Tickets = 0 };
    }

    /// <summary>One after the other, anew every day.</summary>
    public static readonly Row[] Spins =
    [
        new(new("spins", 10), 4),
        new(new("spins", 25), 8, Pearls: 50),
        new(new("spins", 50), 13, Pearls: 100),
        new(new("spins", 80), 20, Pearls: 200),
        new(new("spins", 120), 38, Pearls: 300, Tickets: 1),
    ];

    public const int ClamUnlockLevel = 4;

    /// <summary>
    /// One after the other; after the last comes the first. What adds up coins is done in a few dear spins, so it pays fewer coins than
    /// the machines keep of these bets.
    /// </summary>
    public static readonly Row[] Clam =
    [
        new(new("spins", 30), 8),
        new(new("wins", 20), 10, Pearls: 50),
        new(new("bettotal", 50), 2, Pearls: 100),
        new(new("freespins", 8), 13, Tickets: 1),
        new(new("wintotal", 50), 2, Pearls: 200),
        new(new("bigwins", 2), 20, Tickets: 1),
    ];
}
