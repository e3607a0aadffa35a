namespace Pelmora.Server.Data;

/// <summary>Invented players, whose big wins are told to the others and who clap for theirs.</summary>
public static class Rivals
{
    public static readonly string[] Names =
    [
        "Marina", "OldAnchor", "Coralie", "Finn77", "PearlHunter", "Nautilus", "LuckyCrab", "Skipper", "Undine", "BlueWhale",
        "TidalTom", "SeaBreeze", "Captain_J", "Mermadeline", "Driftwood", "Starfish9", "DeepDiver", "SaltyLou", "Kelpie", "Lagoona",
    ];

    /// <summary>The kinds of news with the wins that they are about, in total bets, and how often each comes.</summary>
    public static readonly ((string Type, int Times) News, int Weight)[] Wins = [(("huge", 35), 6), (("mega", 60), 3), (("epic", 140), 1)];

    public const int Pictures = 8;

    /// <summary>What they bet, from a quarter of what the player usually does: nobody marvels at what every other spin brings him.</summary>
    public static long[] BetsAt(long level)
    {
        long usual = BetTable.UsualAt(level);
        return Array.FindAll(BetTable.Amounts, bet => bet >= usual / 4 && bet <= usual * 50);
    }

    /// <summary>Seconds from one piece of news to the next, on average.</summary>
    public const int Pause = 45;

    /// <summary>Coins for clapping, at level 1.</summary>
    public const long ClapBonus = 500;
}
