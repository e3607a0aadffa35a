namespace Pelmora.Server.Data.Bonuses;

/// <summary>
/// The top-dollar game: of twelve cards a few are drawn and offered; the player takes what they are worth together, or has others
/// drawn.
/// </summary>
public static class TopDollarTable
{
    /// <summary>These two cards stand for a card that is picked, and for a wheel that multiplies all others.</summary>
    public const long Pick = 555, Wheel = 666;

    /// <param name="Cards">In dollars, by their places on the board.</param>
    /// <param name="Picks">What the picked card can hold.</param>
    public sealed record Game(long[] Cards, long[] Picks);

    public static readonly Game Normal = new([Pick, 100, Wheel, 50, 30, 20, 15, 10, 8, 6, 4, 2], [20, 40, 60, 80, 100]);

    /// <summary>This one is paid for.</summary>
    public static readonly Game Deluxe = new([Pick, 1_000, Wheel, 700, 500, 400, 300, 250, 200, 150, 120, 100], [400, 600, 800, 1_000]);

    /// <summary>How many cards are drawn, and how often.</summary>
    public static readonly (int Cards, int Weight)[] Hands = [(1, 10), (2, 30), (3, 40), (LargestHand, 20)];

    /// <summary>The client has room for no more.</summary>
    public const int LargestHand = 4;

    /// <summary>The multipliers on the wheel.</summary>
    public static readonly long[] Multipliers = [2, 3, 4, 5, 6, 7];

    public const int Offers = 5;

    /// <summary>Coins for a dollar, at level 1.</summary>
    public const long Dollar = 10_000;

    public const string DeluxeItem = "topdollar.deluxe";
    public const decimal DeluxePrice = 4.99m;
    public const int DeluxeVipPoints = 150;

    public static Game For(bool isDeluxe) => isDeluxe ? Deluxe : Normal;
}
