namespace Pelmora.Server.Machines;

/// <summary>
/// A whole link that is decided by the spin that starts it. Some machines get it in one record and replay it by themselves;
/// they count down from three after every landing, as is done here.
/// </summary>
public static class LinkPlan
{
    const int Spins = 3;

    /// <param name="Order">The respin in which it lands; 0 for what lay there before.</param>
    public readonly record struct Landing(int Order, int Cell, long Coins);

    /// <param name="cells">How many cells the link has.</param>
    /// <param name="taken">Those that hold a symbol from the start.</param>
    /// <param name="chance">How often an empty cell is filled in one respin.</param>
    /// <param name="worth">Decides what the symbol in a cell is worth.</param>
    public static List<Landing> Make(Dice dice, int cells, IEnumerable<int> taken, double chance, Func<int, long> worth)
    {
        List<Landing> landings = [.. taken.Select(cell => new Landing(0, cell, worth(cell)))];
        List<int> empty = [.. Enumerable.Range(0, cells).Except(landings.Select(landing => landing.Cell))];
        for (int order = 1, last = order + Spins - 1; order <= last && empty.Count > 0; order++)
            foreach (int cell in empty.ToArray())
                if (dice.Hits(chance))
                {
                    landings.Add(new Landing(order, cell, worth(cell)));
                    empty.Remove(cell);
                    last = order + Spins;
                }
        return landings;
    }
}
