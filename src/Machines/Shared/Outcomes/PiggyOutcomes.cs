/*
 * Works out the spins of a piggy machine on the server. Draw and DrawLink make the cells, and
 * DealJackpots may raise a mini piggy in them to a higher jackpot. PlayFeatures pays a collect
 * within the same spin, whereas a link gathers its coins in the state's LinkCoins: AfterLandings
 * gives golden piggies their worth, and PayLink pays the sum at the end. Extras sends the coins of
 * each cell along with the record, and ShownWinOf and FindFault read them back from there.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.PiggyRules;

/// <summary>Piggies that a collect symbol or a link pays, golden ones that take the sum of the others, and jackpots that the bet opens.</summary>
public abstract class PiggyOutcomes(MachineSheet sheet) : SheetMachine(sheet)
{
    /// <summary>
    /// A jackpot piggy's id is JackpotPiggy plus its grade; DealJackpots builds the higher ones in
    /// the same way.
    /// </summary>
    const int MiniPiggy = JackpotPiggy + Mini;

    /// <summary>The strips only know the least jackpot piggy. So often it turns out to be another, if the bet has opened that.</summary>
    static readonly (int Grade, int Weight)[] jackpotGrades = [(Mini, 928), (3, 60), (2, 10), (1, 2)];

    public override EnterData Enter(MachineState state, Dice dice) => LinkStrips.Resume(base.Enter(state, dice), state, LinkSet);

    public override long ShownWinOf(SpinData record, int feature)
    {
        // A link pays only when it has respins on record and none left, a collect only when there
        // is no link at all. With link_respin_cnt 3 and link_respin 1 both give 0, since the coins
        // shown are not paid yet.
        bool isPaid = feature == LinkPay ? record is { link_respin_cnt: > 0, link_respin: 0 } : feature == CollectPay && record.link_respin_cnt == 0;
        return isPaid ? Values.AllIn(record.extras).Sum() : 0;
    }

    /// <summary>
    /// Only plain piggies have a price that can be recomputed from the bet. Jackpots and Gold are
    /// left out, as their coins depend on the jackpot or on the other cells; cells without coins
    /// are skipped.
    /// </summary>
    public override string? FindFault(SpinData record) =>
        Values.AllIn(record.extras).Where((coins, cell) => coins > 0 && Sheet.FindSymbol(record.syms![cell]) is { Jackpot: < 0, Id: not Gold } piggy
            && coins != piggy.Worth * record.bet / PointsInBet).Any() ? "a cell pays other than its points" : null;

    protected override void Amend(Round round) => LinkStrips.Announce(round.Record, LinkSet, Main);

    /// <summary>
    /// Also rules out what PlayFeatures or PayJackpots would pay, so a quiet grid brings neither a
    /// collect nor the jackpot of a full screen.
    /// </summary>
    protected override bool IsQuiet(Round round, int[] cells) => base.IsQuiet(round, cells) && !Collects(cells) && !IsFullScreen(cells);

    /// <summary>A link needs a cell to turn.</summary>
    protected override bool Suits(Round round, int[] cells) => Count(cells, SymbolKinds.Link) < cells.Length;

    /// <summary>
    /// These tests see the grid before DealJackpots, which leaves wanted rounds alone; so a
    /// collected jackpot means a mini piggy here. FullScreen and FourStacks have no case, because
    /// Draw builds them itself.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Collecting => cells => Collects(cells) && Count(cells, SymbolKinds.Link) > 2 && !StartsLink(cells) && !cells.Contains(MiniPiggy),
        CollectedJackpot => cells => Collects(cells) && !StartsLink(cells) && cells.Contains(MiniPiggy),
        CollectAndLink => cells => Collects(cells) && StartsLink(cells),
        Scenario.Link or Scenario.FullLink => cells => StartsLink(cells) && !Collects(cells) && Count(cells, SymbolKinds.Link) <= 9,
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) =>
        round.Wanted is Collecting or CollectedJackpot or CollectAndLink ? id => id == PiggyRules.Collect || Is(id, SymbolKinds.Link) : base.WelcomeFor(round);

    protected override int[] Draw(Round round)
    {
        if (round.Wants(FullScreen))
            return [.. Enumerable.Repeat(Seven, Main.CellCount)];
        if (!round.Wants(FourStacks))
            return DealJackpots(round, base.Draw(round));
        // The last column keeps what is drawn here. With a Seven excluded it cannot complete a
        // full screen, and without a collect symbol nothing is gathered.
        int[] cells = DrawUntil(round, drawn => IsQuiet(round, drawn) && !drawn.Contains(Seven) && !drawn.Contains(PiggyRules.Collect));
        // Selects the cells outside the last column. The second mask cuts the complement down to
        // the grid: with 15 cells it is 32767, bits 0 to 14.
        return Grid.With(cells, ~Main.MaskOf(Columns - 1) & (1L << cells.Length) - 1, Seven);
    }

    protected override void PayJackpots(Round round)
    {
        // The jackpot number falls as the benefit grade rises: grade 0 pays Mini, grade 1 the
        // jackpot numbered one lower.
        if (IsFullScreen(round.Cells))
            PayJackpot(round, Mini - BenefitGrade(round.State), 0, DirectJackpotPay);
    }

    protected override void PlayFeatures(Round round)
    {
        if (!Collects(round.Cells))
            return;
        // Kept with the round because Extras finds this array there and sends it to the client.
        // Cells that pay nothing stay 0.
        long[] values = round.Keep(new long[Main.CellCount]);
        foreach (int cell in CellOrder.Where(cell => Is(round.Cells[cell], SymbolKinds.Link)))
            values[cell] = Collect(round, CoinOf(round, round.Cells[cell])).Coins;
        round.PayFeature(CollectPay, values.Sum());
    }

    protected override int[] DrawLink(Round round)
    {
        int[] cells = DealJackpots(round, base.DrawLink(round));
        // A cell is free as long as it holds no coins, which is why a golden piggy must never be
        // left at 0.
        int[] free = [.. CellOrder.Where(cell => round.State.LinkCoins[cell] == 0)];
        if (round.Wants(GoldPiggy))
        {
            // The wanted piggy goes to the first free cell in paying order and another symbol to
            // the last, so at least one cell must be free.
            cells[free[0]] = Gold;
            cells[free[^1]] = Gold + 1;
        }
        else if (round.Wants(LastCell))
        {
            // Fills the free cells except the last in paying order, which gets a Seven.
            foreach (int cell in free)
                cells[cell] = cell == free[^1] ? Seven : Gold + 1;
        }
        return cells;
    }

    /// <summary>A golden piggy gets its worth when all of its respin have landed.</summary>
    protected override Coin CoinOf(Round round, int symbol) => symbol == Gold ? new Coin(0) : base.CoinOf(round, symbol);

    protected override void AfterLandings(Round round)
    {
        MachineState state = round.State;
        // Summed from the symbols' worth before the loop, not from LinkCoins. Two golden piggies
        // of one respin therefore get the same amount, and neither counts the other's coins.
        long points = state.LinkCells.Sum(id => Sheet.FindSymbol(id)!.Worth);
        // Until then it only holds the single coin that marks its cell as taken.
        foreach (int cell in CellOrder.Where(cell => state.LinkCells[cell] == Gold && state.LinkCoins[cell] == 1))
        {
            round.Mark(GoldPiggy);
            // At least 1, since 0 would make the cell free again for DrawLink.
            state.LinkCoins[cell] = Math.Max(1, points * state.BetInForce / PointsInBet);
        }
    }

    /// <summary>In the order in which the screen pays them, since the first of two equal jackpots is worth more.</summary>
    protected override void PayLink(Round round)
    {
        MachineState state = round.State;
        // Jackpots replace the coins of their cells before the sum is taken, so the total and the
        // values in Extras agree.
        foreach (int cell in CellOrder.Where(state.LinkJackpots.ContainsKey))
            state.LinkCoins[cell] = TakeJackpot(round, state.LinkJackpots[cell]);
        round.PayFeature(LinkPay, state.LinkCoins.Sum());
        if (!IsLinkFull(state))
            return;
        round.Mark(Scenario.FullLink);
        // A full link is marked in any case, but the grand jackpot is added only if the bet has
        // opened it.
        if (IsOpen(state, Grand))
            PayJackpot(round, Grand, 0, FullLinkPay);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        // A link's coins come first, then the array that PlayFeatures kept. On entry there may be
        // no round, and the empty array then makes the counts below 0.
        long[] values = state.LinkPlayed > 0 ? state.LinkCoins : round?.Find<long[]>() ?? [];
        int[] paying = [.. state.Cells.Where((_, cell) => values.ElementAtOrDefault(cell) > 0)];
        return NewExtras().Set(Values, values).Set(PiggyCount, paying.Length).Set(PlainPiggyCount, paying.Count(id => Sheet.FindSymbol(id)!.Jackpot < 0));
    }

    static bool IsFullScreen(int[] cells) => !cells.AsSpan().ContainsAnyExcept(Seven);

    /// <summary>
    /// A collect symbol with nothing to gather does not count.
    /// </summary>
    bool Collects(int[] cells) => cells.Contains(PiggyRules.Collect) && Count(cells, SymbolKinds.Link) > 0;

    bool IsOpen(MachineState state, int jackpot) => BenefitGrade(state) >= GradeToOpen(jackpot);

    int[] DealJackpots(Round round, int[] cells)
    {
        if (round.Wanted != "" || round.Forced is not null)
            return cells;
        // The weights add up to 1000, so 928 in 1000 stay mini and 2 become grade 1. A grade that
        // the bet has not opened leaves the mini piggy as it is, and nothing is picked again.
        foreach (int cell in Grid.CellsOf(Grid.MaskOf(cells, MiniPiggy)))
        {
            int grade = round.Dice.Pick(jackpotGrades);
            if (IsOpen(round.State, grade))
                cells[cell] = JackpotPiggy + grade;
        }
        return cells;
    }
}
