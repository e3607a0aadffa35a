/*
 * Decides what a spin holds beyond its lines: wild reels, the link's lanterns and the pot's
 * jackpot, and packs it into the extras for the client. PlanLink and PlayFeatures keep their
 * results on the round, and Extras reads them back, so it has to come after them. State1028
 * carries the pot from round to round. WithWildReels gives the grid that is paid, and NudgesOf
 * describes the same slide for the client to show.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1028;

public sealed class State1028 : MachineState
{
    public Pot Pot { get; set; } = new();
}

/// <summary>The grid is sent as the reels stop, and paid as it is after nudges and expansions.</summary>
public sealed class Outcomes1028(MachineSheet sheet) : SheetMachine<State1028>(sheet)
{
    /// <summary>
    /// RecordLength is the count of numbers that Extras writes for a landing: respin, symbol, cell
    /// and coins. ShownWinOf sums the last of every four, so the two change together.
    /// </summary>
    const int RecordLength = 4, JadeInWantedFullLink = 5;

    /// <summary>
    /// Pairs of value and weight. The landings add up to 100 and the grades to 1000, so grade 0
    /// comes up once in 1000 and grade 3 in 72.4 percent.
    /// </summary>
    static readonly (int, int)[] landing = [(Sheet1028.Coin, 80), (GoldLantern, 16), (JadeLantern, 4)], grades = [(0, 1), (1, 25), (2, 250), (3, 724)];

    sealed record Picks(int[] Grades);

    sealed record Symbols(int[] ByCell);

    public override long ShownWinOf(SpinData record, int feature) =>
        feature == LinkFeature && (Feature.In(record.extras) & WithLink) != 0 ? TailOf(record.extras!).Chunk(RecordLength).Sum(coin => coin[^1]) : 0;

    protected override int[] PaidGrid(Round round, int[] cells) => WithWildReels(cells);

    protected override int[] CellsAtEntry(MachineState state) => WithWildReels(base.CellsAtEntry(state));

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Nudge => cells => IsQuiet(round, cells) && NudgesOf(cells).Contains(NudgeUp) && LineWin(round, cells) > 0,
        Expansion => cells => IsQuiet(round, cells) && cells.Contains(Expander),
        Lanterns => cells => Count(cells, SymbolKinds.Link) == Sheet.Link!.Needed && FreeSpinsFor(round.State, cells) == 0,
        _ when round.Wanted == Sheet1028.Pot.Name || WantedJackpot(round) >= 0 => cells => IsQuiet(round, cells) && Count(cells, SymbolKinds.Wild) > 0,
        _ => base.FitFor(round),
    };

    protected override LinkPlan PlanLink(Round round)
    {
        bool wantsBoth = round.Wants(Lanterns);
        LinkPlan plan = base.PlanLink(round);
        // Plans are drawn anew until three or more symbols land during respins, which leaves room
        // for the two lanterns forced below.
        while (wantsBoth && plan.Landings.Count(next => next.Order > 0) < 3)
            plan = base.PlanLink(round);
        int[] ids = round.Keep(new Symbols(new int[Columns * Rows])).ByCell;
        // A wanted full link makes the last five places jade. With both lanterns wanted, the last
        // two get JadeLantern - 1 and JadeLantern, so this counts on neighbouring ids.
        foreach ((int place, LinkPlan.Landing next) in plan.Landings.Index())
            ids[next.Cell] = next.Order == 0 ? Sheet1028.Coin
                : round.Wants(Scenario.FullLink) && place >= plan.Landings.Count - JadeInWantedFullLink ? JadeLantern
                : wantsBoth && place >= plan.Landings.Count - 2 ? JadeLantern - (plan.Landings.Count - 1 - place) : round.Dice.Pick(landing);

        // In the order in which the client lets them take up values: by respin, then by grade, then by cell.
        LinkPlan.Landing[] sorted = [.. plan.Landings.OrderBy(next => (next.Order, ids[next.Cell], next.Cell))];
        // Refilled step by step, so the sum sees just the earlier landings with their final
        // values. After coins of 10 and 20 a gold lantern takes 30, and a jade one after it takes
        // 60, as it counts lanterns too.
        plan.Landings.Clear();
        foreach (LinkPlan.Landing next in sorted)
            plan.Landings.Add(ids[next.Cell] == Sheet1028.Coin ? next : next with
            {
                Coin = new Coin(plan.Landings.Where(earlier => ids[next.Cell] == JadeLantern || ids[earlier.Cell] == Sheet1028.Coin).Sum(earlier => earlier.Coin.Coins)),
            });
        return plan;
    }

    /// <summary>A spin has a link or the pot's bonus, never both.</summary>
    protected override void PlayFeatures(Round round)
    {
        int wanted = WantedJackpot(round);
        // A link returns before Feed is called, so its wilds do not fill the pot. Otherwise they
        // are counted on the paid grid, where an expander has already spread. A wanted jackpot
        // goes ahead even if the pot is not ready.
        if (StartsLink(round.Cells) || !Own(round).Pot.Feed(round, Sheet1028.Pot, Count(PaidGrid(round, round.Cells), SymbolKinds.Wild)) && wanted < 0)
            return;
        Own(round).Pot.Level = 0;
        int grade = wanted >= 0 ? wanted : round.Dice.Pick(grades);
        round.Keep(new Picks(PickPlan.Match(round.Dice, grade, Enumerable.Range(0, grades.Length)).Picks));
        PayJackpot(round, grade, 0, PotPay);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        ExtrasWriter extras = NewExtras().Set(PotLevel, Own(state).Pot.Level);
        if (round is null)
            return extras;
        int feature = 0;
        // The blocks follow in a fixed order of nudges, picks and landings, and Feature tells
        // which are present. A flag is added at most once, so the sum works like a set of bits.
        if (NudgesOf(round.Cells) is var nudges && nudges.Any(value => value > 0))
        {
            feature += WithNudge;
            extras.Append(nudges);
        }
        if (round.Find<Picks>() is { } picks)
        {
            feature += WithPot;
            extras.Append([.. picks.Grades.Select(grade => (long)grade)]);
        }
        if (round.Find<LinkPlan>() is { } plan)
        {
            feature += WithLink;
            foreach ((int order, int cell, Coin coin) in plan.Landings)
                extras.Append(order, round.Find<Symbols>()!.ByCell[cell], cell, coin.Coins);
        }
        return extras.Set(Feature, feature);
    }

    /// <summary>The grid once long wilds have slid into view and expanding ones have spread.</summary>
    int[] WithWildReels(int[] cells)
    {
        // Long wilds go first: an expander on such a reel is overwritten and no longer spreads in
        // the second loop. That loop spares the expander's own cell.
        foreach (int cell in Grid.CellsOf(Grid.MaskOf(cells, LongWild)))
            cells = Grid.With(cells, Main.MaskOf(cell % Columns), LongWild);
        foreach (int cell in Grid.CellsOf(Grid.MaskOf(cells, Expander)))
            cells = Grid.With(cells, Main.MaskOf(cell % Columns) & ~(1L << cell), Wild);
        return cells;
    }

    /// <summary>For each reel the direction and the count of cells that bring its long wild into view.</summary>
    static long[] NudgesOf(int[] cells)
    {
        // Two numbers a reel, both 0 without a nudge. With three rows and the wild in the first
        // two, the reel gets NudgeDown and 1.
        long[] nudges = new long[2 * Columns];
        for (int reel = 0; reel < Columns; reel++)
        {
            int missing = Enumerable.Range(0, Rows).Count(row => cells[reel + row * Columns] != LongWild);
            if (missing is 0 or Rows)
                continue;
            nudges[2 * reel] = cells[reel] == LongWild ? NudgeDown : NudgeUp;
            nudges[2 * reel + 1] = missing;
        }
        return nudges;
    }
}
