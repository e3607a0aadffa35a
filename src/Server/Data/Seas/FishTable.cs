namespace Pelmora.Server.Data.Seas;

/// <summary>The fish that can be bought, won and given. Each brings its points to the story of the sea that it comes to.</summary>
public static class FishTable
{
    /// <summary>Everybody gets one of these for nothing, whatever the level. It reaches the first step of the story at once.</summary>
    public const int Free = 18;

    /// <summary>A point costs the same with every kind, so that nobody gains by buying only one.</summary>
    public static readonly (int Id, int Level, int Points, long Coins, int Pearls)[] Rows =
    [
        (1, 1, 100, 50_000, 100),
        (2, 1, 110, 55_000, 110),
        (3, 3, 120, 60_000, 120),
        (4, 5, 130, 65_000, 130),
        (5, 7, 140, 70_000, 140),
        (6, 9, 150, 75_000, 150),
        (7, 11, 160, 80_000, 160),
        (8, 13, 170, 85_000, 170),
        (9, 15, 180, 90_000, 180),
        (10, 17, 190, 95_000, 190),
        (11, 19, 200, 100_000, 200),
        (12, 21, 210, 105_000, 210),
        (13, 23, 220, 110_000, 220),
        (14, 25, 230, 115_000, 230),
        (15, 28, 245, 122_500, 245),
        (16, 31, 260, 130_000, 260),
        (17, 34, 280, 140_000, 280),
        (18, 37, 300, 150_000, 300),
        (19, 40, 320, 160_000, 320),
        (20, 44, 340, 170_000, 340),
        (21, 48, 360, 180_000, 360),
        (22, 52, 380, 190_000, 380),
        (23, 56, 400, 200_000, 400),
        (24, 60, 420, 210_000, 420),
        (25, 65, 440, 220_000, 440),
        (26, 70, 460, 230_000, 460),
        (27, 75, 480, 240_000, 480),
        (28, 82, 500, 250_000, 500),
        (29, 90, 520, 260_000, 520),
        (30, 100, 540, 270_000, 540),
    ];
}
