namespace Pelmora.Server.Data.Seas;

/// <summary>
/// The swimmers, of which a sea takes one of each. Their numbers differ from those of the fish: a client asks for either by its
/// number alone.
/// </summary>
public static class SwimmerTable
{
    public static readonly (int Id, int Level, int Points, int Tickets, int Pearls)[] Rows =
    [
        (101, 5, 200, 5, 1_000),
        (102, 9, 300, 8, 1_500),
        (103, 14, 400, 12, 2_000),
        (104, 20, 500, 16, 2_500),
        (105, 28, 600, 20, 3_000),
        (106, 38, 800, 30, 4_000),
        (107, 48, 1_000, 40, 5_000),
        (108, 65, 1_500, 60, 7_500),
    ];
}
