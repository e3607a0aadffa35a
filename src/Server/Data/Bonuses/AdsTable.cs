namespace Pelmora.Server.Data.Bonuses;

/// <summary>The wheel that is turned after a film.</summary>
public static class AdsTable
{
    public const int FilmsPerDay = 4;

    /// <summary>Coins at level 1, and how often each comes.</summary>
    public static readonly (long Coins, int Weight)[] Wheel =
    [
        (100_000, 30), (200_000, 25), (300_000, 20), (500_000, 12), (700_000, 8), (1_000_000, 5),
    ];
}
