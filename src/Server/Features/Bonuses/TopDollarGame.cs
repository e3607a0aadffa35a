namespace Pelmora.Server.Features.Bonuses;

using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Machines;

/// <summary>A top-dollar game that has begun, or is offered.</summary>
public sealed class TopDollarGame
{
    public bool IsDeluxe { get; set; }

    /// <summary>A deluxe game can be played once it is paid.</summary>
    public bool IsPaid { get; set; }

    /// <summary>The session in which an unpaid game is offered, or empty once the client was told of it.</summary>
    public string OfferedIn { get; set; } = "";

    /// <summary>The offer that lies on the board, from 0.</summary>
    public int Offer { get; set; }

    /// <summary>The drawn cards.</summary>
    public long[] Hand { get; set; } = [];

    /// <summary>What the picked card holds, and what the two others could have held.</summary>
    public long[] Picks { get; set; } = [];

    /// <summary>What the wheel stops at.</summary>
    public long Multiplier { get; set; }

    /// <summary>Coins for a dollar.</summary>
    public long Dollar { get; set; }

    public bool IsOpen => !IsDeluxe || IsPaid;

    public bool IsLastOffer => Offer == TopDollarTable.Offers - 1;

    /// <summary>The cards in dollars.</summary>
    public long Value => TopDollarOdds.ValueOf(Hand, Picks[0], Multiplier);

    public void Draw(Dice dice)
    {
        TopDollarTable.Game game = TopDollarTable.For(IsDeluxe);
        do
        {
            List<long> cards = [.. game.Cards];
            Hand = [.. Enumerable.Range(0, dice.Pick(TopDollarTable.Hands)).Select(_ => Take(cards))];
            Picks = [dice.Pick(game.Picks), dice.Pick(game.Picks), dice.Pick(game.Picks)];
            Multiplier = dice.Pick(TopDollarTable.Multipliers);
        }
        while (Value == 0);

        long Take(List<long> cards)
        {
            long card = dice.Pick(cards);
            cards.Remove(card);
            return card;
        }
    }
}
