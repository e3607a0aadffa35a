namespace Pelmora.Server.Data.Seas;

/// <summary>
/// The swimmers, of which a sea takes one of each. Their numbers differ from those of the fish: a client asks for either by its
/// number alone.
/// </summary>
public static class SwimmerTable
{
    public static readonly (int Id, int Level, int Points, int Tickets, int Pearls)[] Rows =
    [
        (101, 5, 200, 5, 200),
        (102, 9, 300, 8, 300),
        (103, 14, 400, 12, 400),
        (104, 20, 500, 16, 500),
        (105, 28, 600, 20, 600),
        (106, 38, 800, 30, 800),
        (107, 48, 1_000, 40, 1_000),
        (108, 65, 1_500, 60, 1_500),
    ];
}
