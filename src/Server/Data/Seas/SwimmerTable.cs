namespace Pelmora.Server.Data.Seas;

/// <summary>
/// The swimmers, of which a sea takes one of each. Their numbers differ from those of the fish: a client asks for either by its
/// number alone.
/// </summary>
public static class SwimmerTable
{
    public static readonly (int Id, int Level, int Points, int Tickets, int Pearls)[] Rows =
    [
        (101, 5, 200, 2, 20),
        (102, 9, 300, 3, 30),
        (103, 14, 400, 4, 40),
        (104, 20, 500, 5, 50),
        (105, 28, 600, 6, 60),
        (106, 38, 800, 8, 80),
        (107, 48, 1_000, 10, 100),
        (108, 65, 1_500, 15, 150),
    ];
}
