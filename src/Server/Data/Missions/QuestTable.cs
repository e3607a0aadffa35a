namespace Pelmora.Server.Data.Missions;

/// <summary>The two quests that are shown beside the reels.</summary>
public static class QuestTable
{
    /// <param name="Coins">In stakes.</param>
    public readonly record struct Row(MissionRow Mission, int Coins, int Pearls = 0, int Tickets = 0)
    {
        /// <summary>Pearls and tickets are of use only in the sea.</summary>
        public Row For(FeatureTable features) => features.Ocean ? this : this with { Pearls = 0, Tickets = 0 };
    }

    /// <summary>One after the other, anew every day.</summary>
    public static readonly Row[] Spins =
    [
        new(new("spins", 10), 8),
        new(new("spins", 25), 15, Pearls: 50),
        new(new("spins", 50), 25, Pearls: 100),
        new(new("spins", 80), 40, Pearls: 200),
        new(new("spins", 120), 75, Pearls: 300, Tickets: 1),
    ];

    public const int ClamUnlockLevel = 4;

    /// <summary>
    /// One after the other; after the last comes the first. What adds up coins is done in a few dear spins, so it pays fewer coins than
    /// the machines keep of these bets.
    /// </summary>
    public static readonly Row[] Clam =
    [
        new(new("spins", 30), 15),
        new(new("wins", 20), 20, Pearls: 50),
        new(new("bettotal", 50), 2, Pearls: 100),
        new(new("freespins", 8), 25, Tickets: 1),
        new(new("wintotal", 50), 2, Pearls: 200),
        new(new("bigwins", 2), 40, Tickets: 1),
    ];
}
