namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Links that are decided and paid with the spin that starts them. The plan is kept on the round, for the extras.</summary>
public partial class SheetMachine
{
    /// <summary>Where a landing's coins stand among its four values.</summary>
    const int LandingCoins = 2;

    static readonly ExtraSlot FullPrizeSlot = new(0), LandingSlot = new(1, 4);

    protected virtual LinkPlan PlanLink(Round round)
    {
        int landing = Sheet.Symbols.First(symbol => symbol.Is(SymbolKinds.Link)).Id;
        Dictionary<int, int> taken = Grid.CellsOf(MaskOf(round.Cells, SymbolKinds.Link))
            .ToDictionary(cell => LinkCellOf(round, cell), cell => round.Cells[cell]);
        return LinkPlan.Make(
            round.Dice, Enumerable.Range(0, LinkReelsOf(round.State).CellCount), taken.Keys, Sheet.Link!.LandingChance,
            cell => CoinOf(round, taken.GetValueOrDefault(cell, landing)), round.Wants(Scenario.FullLink));
    }

    /// <summary>Takes the plan's jackpots, and pays all of it as one win.</summary>
    protected void PayPlannedLink(Round round, LinkPlan plan)
    {
        round.Mark(Scenario.Link);
        for (int i = 0; i < plan.Landings.Count; i++)
            plan.Landings[i] = plan.Landings[i] with { Coin = Collect(round, plan.Landings[i].Coin) };
        if (plan.IsFull)
            plan.FullPrize = TakeFullPrize(round, plan.Total);
        round.PayFeature(LinkFeature, round.Keep(plan).Total, MaskOf(round.Cells, SymbolKinds.Link));
    }

    /// <summary>The prize of a full link, then for every landing its order, cell, coins and jackpot.</summary>
    static long[] ReplayedLinkExtras(Round? round)
    {
        LinkPlan plan = round?.Find<LinkPlan>() ?? new LinkPlan();
        ExtrasWriter extras = new ExtrasWriter(FullPrizeSlot.End).Set(FullPrizeSlot, plan.FullPrize);
        foreach ((int order, int cell, Coin coin) in plan.Landings)
            extras.Append(order, cell, coin.Coins, coin.Jackpot);
        return extras;
    }
}
