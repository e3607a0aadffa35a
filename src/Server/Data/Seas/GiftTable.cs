namespace Pelmora.Server.Data.Seas;

/// <summary>What a spin brings besides its win, now and then.</summary>
public static class GiftTable
{
    /// <summary>Of a spin that was paid for.</summary>
    public const double Chance = 0.025;

    /// <summary>The numbers are those of the client.</summary>
    public enum Kind
    {
        Fish = 0,
        Swimmer = 1,
        Pearls = 2,
        Tickets = 3,
    }

    public static readonly (Kind Kind, int Weight)[] Kinds = [(Kind.Fish, 50), (Kind.Swimmer, 3), (Kind.Pearls, 35), (Kind.Tickets, 12)];

    /// <summary>How much there is for a bet, from the lowest that a row holds for.</summary>
    static readonly (long Bet, int Pearls, int Tickets)[] amounts =
    [
        (0, 100, 1),
        (40_000, 150, 1),
        (400_000, 250, 2),
        (4_000_000, 400, 3),
        (40_000_000, 600, 5),
    ];

    public static int PearlsFor(long bet) => For(bet).Pearls;

    public static int TicketsFor(long bet) => For(bet).Tickets;

    static (long Bet, int Pearls, int Tickets) For(long bet) => amounts[Array.FindLastIndex(amounts, row => row.Bet <= bet)];
}
