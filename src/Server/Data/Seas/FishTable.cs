namespace Pelmora.Server.Data.Seas;

/// <summary>The fish that can be bought, won and given. Each brings its points to the story of the sea that it comes to.</summary>
public static class FishTable
{
    /// <summary>Everybody gets one of these for nothing, whatever the level. It reaches the first step of the story at once.</summary>
    public const int Free = 11;

    public static readonly (int Id, int Level, int Points, long Coins, int Pearls)[] Rows =
    [
        (1, 1, 20, 50_000, 2),
        (2, 1, 30, 75_000, 3),
        (3, 5, 40, 100_000, 4),
        (4, 7, 50, 125_000, 5),
        (5, 10, 70, 175_000, 7),
        (6, 12, 90, 225_000, 9),
        (7, 15, 120, 300_000, 12),
        (8, 18, 150, 375_000, 15),
        (9, 22, 200, 500_000, 20),
        (10, 26, 250, 625_000, 25),
        (11, 30, 300, 750_000, 30),
        (12, 36, 400, 1_000_000, 40),
        (13, 42, 500, 1_250_000, 50),
        (14, 50, 600, 1_500_000, 60),
        (15, 60, 800, 2_000_000, 80),
        (16, 75, 1_000, 2_500_000, 100),
    ];
}
