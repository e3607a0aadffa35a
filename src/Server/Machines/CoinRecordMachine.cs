namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

/// <summary>
/// A machine whose extras end with a <see cref="CoinRecord"/> for every coin: those of the grid, also when they start nothing,
/// and those of a replayed link. The link's values have to be whole bets.
/// </summary>
public abstract class CoinRecordMachine(MachineSheet sheet) : SheetMachine(sheet)
{
    public override long ShownWinOf(SpinData record, int feature) =>
        feature == LinkFeature && ShowsLink(record) ? RecordsIn(record).Sum(coin => coin.CoinsAt(record.bet)) : 0;

    public override string? FindFault(SpinData record)
    {
        List<CoinRecord> coins = RecordsIn(record).FindAll(coin => !coin.IsGrand);
        if (coins.DistinctBy(coin => coin.Cell).Count() < coins.Count)
            return "two coins lie in one cell";
        long[] orders = [.. coins.Select(coin => coin.Order).Order()];
        return orders.Zip(orders.Skip(1)).Any(pair => pair.Second - pair.First > Sheet.Link!.Spins)
            ? "a coin lands after the respins have run out"
            : CoinRecord.FindFault(coins, LinkSet.CellCount);
    }

    /// <summary>Whether the player sees a link start.</summary>
    protected virtual bool ShowsLink(SpinData record) => StartsLink(record.syms!);

    /// <summary>The cells that get a record.</summary>
    protected virtual long CoinCellsOf(Round round) => MaskOf(round.Cells, SymbolKinds.Link);

    protected List<CoinRecord> RecordsIn(SpinData record) => CoinRecord.ListIn(record.extras, Sheet.ExtrasLength);

    protected override void StartLink(Round round)
    {
        if (StartsLink(round.Cells))
        {
            base.StartLink(round);
            return;
        }
        LinkPlan standing = round.Keep(new LinkPlan());
        foreach (int cell in Grid.CellsOf(CoinCellsOf(round)))
            standing.Landings.Add(new LinkPlan.Landing(0, cell, DrawCoin(round, Sheet.Link!.Values, [])));
    }

    /// <summary>What stands before the records.</summary>
    protected virtual ExtrasWriter LeadingExtras(Round? round) => NewExtras();

    protected override long[] Extras(MachineState state, Round? round)
    {
        ExtrasWriter extras = LeadingExtras(round);
        if (round?.Find<LinkPlan>() is not { } plan)
            return extras;
        foreach ((int order, int cell, Coin coin) in plan.Landings)
            extras.Append(order, cell, coin.IsJackpot ? coin.Coins : coin.Coins / state.BetInForce, coin.Jackpot);
        return plan.FullPrize > 0 ? extras.Append(0, 0, plan.FullPrize, CoinRecord.Grand) : extras;
    }

    /// <summary>Now and then, and when it is wanted, a grid of nothing but coins; otherwise null.</summary>
    protected int[]? DrawFullGrid(Round round, string scenario, double chance) => round.Forced is null && round.Happens(scenario, chance)
        ? [.. Enumerable.Repeat(Sheet.Symbols.First(symbol => symbol.Is(SymbolKinds.Link)).Id, Main.CellCount)]
        : null;
}
