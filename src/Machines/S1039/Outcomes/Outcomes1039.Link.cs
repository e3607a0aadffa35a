/*
 * Runs the pumpkin link on the server, from the spin that starts it to its payout. StartLink makes
 * one or four grids and fills the first; each respin goes through PlayLink, which draws and lands
 * every grid, counts keys and bats, and calls PayLink once no respins are left. EndLink then
 * clears the grids. Between the rounds everything lives in Memory, from which Enter can rebuild
 * the picture for a returning player. Amend shapes the record that goes out.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1039;

/// <summary>The link on one grid, and the bonanza on four. Only bats add respins.</summary>
partial class Outcomes1039
{
    const double BonanzaChance = 0.25;

    /// <summary>What scenarios put into the free cells of each grid.</summary>
    static readonly Dictionary<string, int[]> wantedSymbols = new()
    {
        [Powers] = [SumPumpkin, DoubleSpell, MoreSpins, TripleSpell, LeastPumpkin],
        [AllGrids] = [Key, LeastPumpkin, MoreSpins, SumPumpkin, DoubleSpell],
        [PumpkinJackpots] = [JackpotPumpkin + 3, JackpotPumpkin + 2, JackpotPumpkin + 1, JackpotPumpkin],
    };

    /// <summary>
    /// Knows three cases: no link, where the base record is enough; a link that has started but not
    /// been played, which is announced as at its start; and a running link, where each grid is sent
    /// as it stands.
    /// </summary>
    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData record = base.Enter(state, dice);
        Memory own = Own(state);
        if (state.LinkLeft == 0)
            return record;
        if (state.LinkPlayed == 0)
        {
            record.multi_result = Announce(own, state.CellsBelowLink, []);
            record.multi_result[0].reels = record.reels;
            return record;
        }

        record.multi_result = [.. own.Grids.Select(grid => new SpinData.MachineData { syms = [.. grid.Shown], reels = LinkReelsOf(state).Texts(false) })];
        return record.WithGridBelow(OpenDoors(own, state.CellsBelowLink));
    }

    /// <summary>
    /// Not 0 only for the last respin. The coins lie grid after grid, so with two open grids the
    /// first 18 of them are summed and the closed grids are left out.
    /// </summary>
    public override long ShownWinOf(SpinData record, int feature) =>
        record is { link_respin_cnt: > 0, link_respin: 0 } ? Coins.AllIn(record.extras).Take((int)OpenGrids.In(record.extras) * Cells).Sum() : 0;

    protected override int[] CellsAtEntry(MachineState state) => state.LinkPlayed > 0 ? [.. Own(state).Grids[0].Shown] : state.Cells;

    protected override ReelSet LinkReelsOf(MachineState state) => Own(state).Grids.Length > 1 ? Set(Bonanza) : LinkSet;

    /// <summary>
    /// Only the first grid takes over the pumpkins of the spin; the others start empty. With three
    /// pumpkins needed, five of them in a bonanza open 1 + 5 - 3 = 3 grids, while a plain link
    /// stays at one.
    /// </summary>
    protected override void StartLink(Round round)
    {
        if (!StartsLink(round.Cells))
            return;
        Memory state = Own(round);
        round.Mark(Scenario.Link);
        bool isBonanza = round.Happens(Bonanza, BonanzaChance);
        state.Grids = [.. Enumerable.Range(0, isBonanza ? Grids : 1).Select(_ => new PumpkinGrid())];
        state.Grids[0].Land(OpenDoors(state, round.Cells));

        // Each pumpkin beyond the three that it takes opens a further grid.
        state.OpenGrids = Math.Min(state.Grids.Length, 1 + round.Cells.Count(IsPumpkinToBe) - Sheet.Link!.Needed);
        state.LinkLeft = Sheet.Link.Spins;
        // Kept with its doors still closed; Enter opens them by means of Reveals.
        state.CellsBelowLink = round.Cells;
        if (round.Wants(Scenario.FullLink))
            state.ScenarioSteps.Insert(0, new ScenarioStep(ScenarioMoment.LinkSpin, Scenario.FullLink));
    }

    protected override void PlayLink(Round round)
    {
        Memory state = Own(round);
        state.LinkPlayed++;
        state.LinkLeft--;
        foreach ((int index, PumpkinGrid grid) in state.Grids.Index())
        {
            grid.Land(DrawGrid(round, grid));
            // Closed grids land their symbols too, but their keys and bats don't count. A key in
            // an earlier grid opens the next one within this loop: if the first grid shows one
            // key, the second already counts in the same respin.
            if (index >= state.OpenGrids)
                continue;
            state.OpenGrids = Math.Min(state.Grids.Length, state.OpenGrids + grid.CountOf(Key));
            state.LinkLeft += grid.CountOf(MoreSpins);
        }

        round.Cells = [.. state.Grids[0].Shown];
        round.Windows.AddRange(state.Grids.Skip(1).Select(grid => new Window(round.Reels, [.. grid.Shown])));
        // Once the open grids are full the link ends at once, whatever respins are left; closed
        // grids don't hold it up.
        if (state.Grids.Take(state.OpenGrids).All(grid => grid.IsFull))
            state.LinkLeft = 0;
        if (state.LinkLeft == 0)
            PayLink(round);
    }

    protected override void PayLink(Round round)
    {
        Memory state = Own(round);
        // A closed grid gives zeros instead of being left out, which keeps each grid's coins in
        // their place. The list is built just once, so each jackpot is taken once.
        long[][] coins =
        [
            .. state.Grids.Select((grid, index) =>
                index < state.OpenGrids ? CoinsOf(state, grid, grid.IsFull ? Sheet.Link!.FullMultiplier : 1, grade => TakeJackpot(round, grade)) : new long[Cells]),
        ];
        if (state.Grids.Take(state.OpenGrids).Any(grid => grid.IsFull))
            round.Mark(Scenario.FullLink);
        // Keeps the coins with the round, so that Extras reports the amounts paid rather than
        // working them out again.
        round.PayFeature(LinkFeature, round.Keep(coins).Sum(grid => grid.Sum()));
    }

    protected override void EndLink(MachineState state)
    {
        base.EndLink(state);
        // With no grids, Extras tells only of the doors, and LinkReelsOf falls back to the link's
        // own strips.
        Own(state).Grids = [];
        Own(state).SavesLastCell = false;
    }

    /// <summary>The strips are told once, before the link, and those of the main grid again at its end.</summary>
    protected override void Amend(Round round)
    {
        SpinData record = round.Record;
        // No respin played yet but some to come: this is the spin that starts the link.
        if (record is { link_respin_cnt: 0, link_respin: > 0 })
        {
            record.multi_result = Announce(Own(round), round.Cells, record.pays!);
            return;
        }

        LinkStrips.Announce(record, LinkSet, Main);
        foreach ((int index, SpinData.MachineData grid) in (record.multi_result ?? []).Index())
        {
            grid.reels = null;
            // Reads what the record holds after the announcement above, so it has to follow it.
            grid.next_reels = index == 0 ? record.next_reels : null;
        }
    }

    /// <summary>The main grid's result, with the strips of every grid that is going to spin.</summary>
    SpinData.MachineData[] Announce(Memory state, int[] cells, SpinData.Pay[] pays) =>
    [
        .. state.Grids.Select((_, index) =>
            new SpinData.MachineData { syms = index == 0 ? cells : [], pays = index == 0 ? pays : [], next_reels = LinkReelsOf(state).Texts(false) }),
    ];

    /// <summary>
    /// Reveals goes by cell, so it must stem from the same spin as these cells.
    /// </summary>
    static int[] OpenDoors(Memory state, int[] cells) => [.. cells.Select((id, cell) => IsDoor(id) ? state.Reveals[cell] : id)];

    /// <summary>
    /// Jackpots come from the given function and are not multiplied: PayLink takes them, Extras
    /// only looks them up. Other cells pay points: 5 points, doubled, at a bet of 10 per point give
    /// 100.
    /// </summary>
    long[] CoinsOf(MachineState state, PumpkinGrid grid, int multiplier, Func<int, long> jackpotOf) =>
    [
        .. grid.Shown.Select((id, cell) =>
            Sheet.FindSymbol(id)!.Jackpot is >= 0 and int grade ? jackpotOf(grade) : grid.Points[cell] * multiplier * (state.BetInForce / PointsInBet)),
    ];

    /// <summary>
    /// Draws a whole grid, though Land uses only its free cells. Zip stops at the shorter list, so
    /// five wanted symbols on three free cells place the first three, and an empty list changes
    /// nothing.
    /// </summary>
    int[] DrawGrid(Round round, PumpkinGrid grid)
    {
        int[] cells = DrawSet(round, round.Reels), free = grid.FreeCells;
        Own(round).SavesLastCell |= round.Wants(LastCell);
        foreach ((int cell, int symbol) in free.Zip(ListWanted(round, grid, free)))
            cells[cell] = symbol;
        return round.Forced is null ? DealPumpkins(round, cells) : cells;
    }

    /// <summary>What the scenario puts into the free cells, in their order.</summary>
    static int[] ListWanted(Round round, PumpkinGrid grid, int[] free)
    {
        if (wantedSymbols.TryGetValue(round.Wanted, out int[]? symbols))
        {
            round.Grant();
            return symbols;
        }

        Memory state = Own(round);
        // A full link fills every grid, the other scenario only the second one, which exists just
        // in a bonanza.
        if (round.Wants(Scenario.FullLink) || round.Wants(OneFullGrid) && grid == state.Grids[1])
            return [.. free.Select(_ => LeastPumpkin)];
        // PlayLink has already counted this respin, so 0 left means the last. With cells 2, 5 and
        // 7 free and a respin left, 2 and 5 get pumpkins and 7 gets symbol 1, which leaves it
        // free.
        return state.SavesLastCell ? [.. free.Select(cell => cell == free[^1] && state.LinkLeft > 0 ? 1 : LeastPumpkin)] : [];
    }
}
