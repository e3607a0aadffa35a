namespace Pelmora.Server.Data.Store;

/// <summary>Events that count great wins. One runs at a time, each for a while, one after the other.</summary>
public static class WinEventTable
{
    /// <param name="Type">"big", "huge", "mega" or "epic".</param>
    /// <param name="Count">Wins to reach.</param>
    /// <param name="Reward">Coins at level 1; they come into the inbox.</param>
    public sealed record Row(string Type, int Count, long Reward);

    public static readonly Row[] All =
    [
        new("big", 20, 2_000_000),
        new("huge", 5, 3_000_000),
        new("mega", 3, 5_000_000),
    ];

    /// <summary>How long each runs.</summary>
    public const int Days = 3;

    public const string Button = "OK", Message = "You made it! These coins are your reward.";
}
