namespace Pelmora.Server.Data.Store;

/// <summary>When coin packages hold more. The days are those of the game's calendar.</summary>
public static class SaleTable
{
    public readonly record struct Row(DayOfWeek From, int Days, decimal Multiplier);

    /// <summary>No two may meet.</summary>
    public static readonly Row[] All =
    [
        new(DayOfWeek.Wednesday, 1, 1.5m),
        new(DayOfWeek.Saturday, 2, 2m),
    ];

    /// <summary>What the button of the announcement reads.</summary>
    public const string Button = "GO TO SHOP";

    public const string Picture = "notice-sale";
}
