/*
 * Runs the link across rounds, with its state in Memory. StartLink stores the triggering bubbles
 * and the number of spins; each PlayLink then draws onto LinkCells, lets the bubbles sink, pays
 * and clears the full rows, and stores what is left for the next draw. Settle gathers the wins in
 * Held while spins remain. ShownWinOf and BookedWinOf work from a record instead of the state, so
 * a change to how rows pay has to be made in both PlayLink and ShownWinOf.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1048;

/// <summary>The link: bubbles sink, full rows pay with the respin that fills them, and all of it is credited at the end.</summary>
partial class Outcomes1048
{
    /// <summary>How often a free cell gets a bubble: in a column that holds some, in an empty one, and above a new one.</summary>
    const double LandingChance = 0.035, EmptyColumnChance = 0.08, StackChance = 0.12;

    const int Fillers = 11;

    /// <summary>
    /// The weights add up to 9,922, so a landing bubble is blank about one time in ten and a
    /// RandomJackpot about one time in 110.
    /// </summary>
    static readonly (int Symbol, int Weight)[] bubbles =
    [
        (BlankBubble, 1_000), (24, 3_000), (25, 2_400), (26, 1_700), (27, 900), (28, 450), (29, 140), (30, 30), (22, 150), (21, 50), (20, 10), (19, 2), (RandomJackpot, 90),
    ];

    public override EnterData Enter(MachineState state, Dice dice) => LinkStrips.Resume(base.Enter(state, dice), state, LinkSet);

    /// <summary>
    /// Works the win out again from the symbols: the coins in full rows times the number of rows,
    /// so two rows worth 500 together show 1,000. Jackpot amounts come from the recorded pays,
    /// which already carry that factor.
    /// </summary>
    public override long ShownWinOf(SpinData record, int feature)
    {
        if (record.link_respin_cnt == 0)
            return 0;
        int[] cells = Sunk(record.syms!), full = BubbleRows.FullCells(Holding(cells));
        int jackpots = full.Count(cell => cells[cell] < BlankBubble);
        return full.Sum(cell => CoinsOf(Sheet.FindSymbol(cells[cell])!.Worth, record.bet)) * (full.Length / BubbleRows.Columns)
            + record.pays!.Where(pay => pay.jp > 0).Take(jackpots).Sum(pay => pay.pay);
    }

    /// <summary>
    /// Earnings of 300, 0 and 500 with 2, 1 and 0 respins left are booked as 0, 0 and 800. The
    /// caller has to keep held between calls and pass the records in order.
    /// </summary>
    public override long? BookedWinOf(SpinData record, ref long held)
    {
        if (record.link_respin_cnt == 0)
            return record.earn;
        held += record.earn;
        if (record.link_respin > 0)
            return 0;
        long booked = held;
        held = 0;
        return booked;
    }

    protected override int[] CellsAtEntry(MachineState state) => state.Cells;

    protected override void Amend(Round round) => LinkStrips.Announce(round.Record, LinkSet, Main);

    protected override void Settle(Round round, bool wasFree)
    {
        if (round.Kind == RoundKind.Link && round.State.LinkLeft > 0)
            round.State.Held += round.Win;
        else
            base.Settle(round, wasFree);
    }

    protected override void StartLink(Round round)
    {
        if (!StartsLink(round.Cells))
            return;
        Memory state = Own(round);
        round.Mark(Scenario.Link);
        state.LinkLeft = Sheet.Link!.Spins;
        state.LinkCells = Sunk(round.Cells);
        state.LinkCoins = new long[state.LinkCells.Length];
        // Kept as drawn, including the symbols that Sunk drops.
        state.CellsBelowLink = round.Cells;
        state.HasLinkPaid = false;
    }

    protected override void PlayLink(Round round)
    {
        Memory state = Own(round);
        state.LinkPlayed++;
        state.LinkLeft--;
        round.Cells = DrawLink(round);
        // Compared before any row is cleared. DrawLink keeps the old bubbles, so one new bubble is
        // enough to restore the full number of spins.
        if (Count(round.Cells, SymbolKinds.Link) > Count(state.LinkCells, SymbolKinds.Link))
            state.LinkLeft = Sheet.Link!.Spins;

        int[] cells = Sunk(round.Cells), full = BubbleRows.FullCells(Holding(cells));
        int rows = full.Length / BubbleRows.Columns;
        foreach (int cell in full)
        {
            PayBubble(round, Sheet.FindSymbol(cells[cell])!, rows);
            // A paid row is emptied so that it can't pay again; the second Sunk below lets the
            // bubbles above drop into the gap.
            cells[cell] = Empty;
        }

        if (rows > 1)
            round.Mark(TwoRows);
        state.HasLinkPaid |= round.Pays.Count > 0;
        state.LinkCells = Sunk(cells);
    }

    protected override int[] DrawLink(Round round)
    {
        Memory state = Own(round);
        int[] cells = [.. state.LinkCells];

        // Nobody leaves the link with empty hands.
        int wantedRows = round.Wants(TwoRows) ? 2 : round.Wants(LinkJackpots) ? 3 : state.LinkLeft == 0 && !state.HasLinkPaid ? 1 : 0;
        Queue<int> wanted = new(round.Wanted == LinkJackpots ? [JackpotBubble + 5, RandomJackpot, BlankBubble] : round.Wanted == TwoRows ? [LeastCoin + 4] : []);
        for (int column = 0; column < BubbleRows.Columns; column++)
        {
            // Shuffled because the order matters below: wanted bubbles take the first cells, and a
            // landing changes the chance for the cells after it.
            int[] free = round.Dice.Shuffled(Enumerable.Range(0, BubbleRows.Rows).Select(row => column + row * BubbleRows.Columns).Where(cell => cells[cell] == Empty));
            double chance = free.Length == BubbleRows.Rows ? EmptyColumnChance : LandingChance;
            int held = BubbleRows.Rows - free.Length;
            foreach (int cell in free)
            {
                // With rows wanted, chance plays no part. A column takes bubbles until it holds
                // that many, so with two wanted, one that holds 1 gets one more and one that holds
                // 2 gets none.
                bool lands = wantedRows > 0 ? held < wantedRows : round.Dice.Hits(chance);
                cells[cell] = !lands ? round.Dice.Between(1, Fillers) : wanted.TryDequeue(out int id) ? id : round.Dice.Pick(bubbles);
                held += lands ? 1 : 0;
                chance = lands ? StackChance : chance;
            }
        }

        return cells;
    }

    Func<int, bool> Holding(int[] cells) => cell => Is(cells[cell], SymbolKinds.Link);

    /// <summary>The bubbles alone, where they come to rest.</summary>
    int[] Sunk(int[] cells)
    {
        int[] sunk = [.. cells.Select(id => Is(id, SymbolKinds.Link) ? id : Empty)];
        // The falls are read from the untouched input while sunk changes. Each move overwrites its
        // target, so a lower bubble has to move before the one above it.
        foreach ((int from, int to) in BubbleRows.Falls(Holding(cells)))
            (sunk[to], sunk[from]) = (sunk[from], Empty);
        return sunk;
    }

    /// <summary>
    /// A negative grade means plain coins. A bubble worth 200 in a round with two full rows is
    /// recorded as ori 200, mul 2 and pay 400; one worth nothing adds no pay, and so can't set
    /// HasLinkPaid.
    /// </summary>
    void PayBubble(Round round, SymbolSheet bubble, int rows)
    {
        int grade = bubble.Id == RandomJackpot ? NumberAndGrade - round.Dice.Pick(pickWeights) : bubble.Jackpot;
        long coins = grade >= 0 ? TakeJackpot(round, grade) : CoinsOf(bubble.Worth, round.State.BetInForce);
        if (coins > 0)
            round.Pays.Add(new SpinData.Pay { ori = coins, pay = coins * rows, mul = rows, feature = LinkPay, jp = grade });
    }
}
