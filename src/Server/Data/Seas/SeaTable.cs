namespace Pelmora.Server.Data.Seas;

/// <summary>
/// The seas in the order of the map, numbered from 1. Each opens at a level, once the story of the one before is told. The one
/// after the last is announced as coming.
/// </summary>
public static class SeaTable
{
    /// <param name="Level">The player's level from which the sea can be entered.</param>
    /// <param name="Room">How many fish and swimmers live in it at most; more wait in the stock.</param>
    /// <param name="Story">The length of its story, in percent of the first. It ends when the fish of its levels have about filled the room.</param>
    public readonly record struct Row(int Level, int Room, int Story);

    /// <summary>Above every level.</summary>
    const int Unreachable = 99_999;

    static readonly Row[] rows =
    [
        new(5, 40, 100),
        new(20, 50, 175),
        new(35, 60, 240),
    ];

    public static int Count => rows.Length;

    public static int Coming => rows.Length + 1;

    public static Row At(int sea) => sea == Coming ? new Row(Unreachable, 0, 400) : rows[sea - 1];
}
