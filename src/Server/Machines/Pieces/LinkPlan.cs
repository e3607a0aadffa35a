namespace Pelmora.Server.Machines;

/// <summary>
/// A whole link that is decided by the spin that starts it. Some machines get it in one record and replay it by themselves;
/// they count down from three after every landing, as is done here.
/// </summary>
public sealed class LinkPlan
{
    const int Spins = 3;

    /// <param name="Order">The respin in which it lands; 0 for what lay there before.</param>
    public readonly record struct Landing(int Order, int Cell, Coin Coin);

    public List<Landing> Landings { get; } = [];

    public bool IsFull { get; private set; }

    /// <summary>What filling every cell brings on top of the landings.</summary>
    public long FullPrize { get; set; }

    public long Total => Landings.Sum(landing => landing.Coin.Coins) + FullPrize;

    /// <param name="cells">The numbers of the link's cells.</param>
    /// <param name="taken">Those that hold a symbol from the start.</param>
    /// <param name="chance">How often an empty cell is filled in one respin.</param>
    /// <param name="coinIn">Decides what the symbol in a cell is worth.</param>
    /// <param name="fills">Whenever the count would run out, one more lands.</param>
    public static LinkPlan Make(Dice dice, IEnumerable<int> cells, IEnumerable<int> taken, double chance, Func<int, Coin> coinIn, bool fills = false)
    {
        LinkPlan plan = new();
        plan.Landings.AddRange(taken.Select(cell => new Landing(0, cell, coinIn(cell))));
        List<int> empty = [.. cells.Except(plan.Landings.Select(landing => landing.Cell))];
        for (int order = 1, last = Spins; order <= last && empty.Count > 0; order++)
        {
            List<int> landed = empty.FindAll(_ => dice.Hits(chance));
            if (fills && landed.Count == 0 && order == last)
                landed.Add(dice.Pick(empty));
            foreach (int cell in landed)
            {
                plan.Landings.Add(new Landing(order, cell, coinIn(cell)));
                empty.Remove(cell);
                last = order + Spins;
            }
        }
        plan.IsFull = empty.Count == 0;
        return plan;
    }
}
