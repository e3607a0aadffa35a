/*
 * Decides when a spin starts the link, plans all its respins at once and writes them into the
 * extras for replay. Grids are bit masks with cell = row * Columns + column. StartLink slides the
 * coins of the full row, grows the first chain from them, has LinkPlan draw the landings, and lets
 * Lock work out which coins join and what each pays. The result stays in the round as a Chain
 * until Extras writes it out. ShownWinOf adds up the same win from the extras alone, so its rules
 * have to match those of Lock and StartLink.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1031;

/// <summary>Plans the link with its chain. Only one row can start it, and only coins of the first chain can be jackpots.</summary>
public sealed class Outcomes1031(MachineSheet sheet) : SheetMachine(sheet)
{
    const int RowMask = (1 << Columns) - 1;

    sealed record Chain(long First, List<ChainCoin1031> Coins);

    /// <summary>The coins of a row, a bit for each column, once they have slid together: towards a pair, or else to the middle.</summary>
    public static int Slide(int coins)
    {
        // Bit 0 is the leftmost column, and a bit in pairs marks a coin with another on its right.
        // Columns 0, 1 and 4 (10011) have a pair on the left and become 00111; columns 0, 3 and 4
        // (11001) become 11100. Three coins without a pair can only be 10101, which becomes 01110.
        int count = int.PopCount(coins), run = (1 << count) - 1, pairs = coins & coins >> 1;
        if ((pairs & 0b0011) != 0)
            return run << int.TrailingZeroCount(coins);
        return pairs != 0 ? run << (int.Log2(coins) + 1 - count) : run << 1;
    }

    /// <summary>Adds up what the chained coins show: their values, and one bet for every time that the chain has grown with them in it.</summary>
    public override long ShownWinOf(SpinData record, int feature)
    {
        List<ChainCoin1031> coins = ChainCoin1031.ListIn(record.extras);
        long locked = FirstChain.In(record.extras), bets = 0;
        // Coins of one respin carry the same Locks, so only one of them may count. Each growth
        // pays one bet for every cell then in the chain, new ones included: if a coin worth 3
        // joins coins worth 1, 2 and 5, that is 11 + 4 = 15 bets.
        foreach (long locks in coins.Where(coin => coin.Locks != 0).DistinctBy(coin => coin.Respin).Select(coin => coin.Locks))
            bets += long.PopCount(locked |= locks);
        // A jackpot coin counts as one bet here; its prize is in coins already and is added below
        // without the bet.
        bets += coins.Where(coin => coin.Jackpot != CoinRecord.Grand && (locked >> (int)coin.Cell & 1) != 0).Sum(coin => coin.Jackpot < 0 ? coin.Value : 1);
        return bets * record.bet + coins.Where(coin => coin.Jackpot >= 0).Sum(coin => coin.Value);
    }

    public override string? FindFault(SpinData record) => ChainCoin1031.FindFault(record.extras);

    protected override bool StartsLink(int[] cells) => FullRows(cells) is [_];

    protected override bool Suits(Round round, int[] cells) => FullRows(cells).Count < 2 && base.Suits(round, cells);

    protected override bool IsQuiet(Round round, int[] cells) => FullRows(cells).Count == 0 && base.IsQuiet(round, cells);

    /// <summary>
    /// For this scenario the coins must really move, and the grid may not win free spins as well.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted == SlidingLink
        ? cells => FullRows(cells) is [int row] && CoinsOf(cells, row) is var coins && Slide(coins) != coins && FreeSpinsFor(round.State, cells) == 0
        : base.FitFor(round);

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted == SlidingLink ? id => id == Sheet1031.Coin : base.WelcomeFor(round);

    /// <summary>
    /// In a free round a wild turns its whole column wild before wins are counted: one in cell 7
    /// fills cells 2, 7 and 12.
    /// </summary>
    protected override int[] PaidGrid(Round round, int[] cells) => round.Kind == RoundKind.Free
        ? Grid.With(cells, Grid.CellsOf(Grid.MaskOf(cells, Wild)).Aggregate(0L, (mask, cell) => mask | Main.MaskOf(cell % Columns)), Wild)
        : cells;

    protected override void StartLink(Round round)
    {
        if (FullRows(round.Cells) is not [int row])
            return;
        long run = (long)Slide(CoinsOf(round.Cells, row)) << row * Columns;
        // The slid run replaces its row, while coins in other rows stay put. Those that touch the
        // run belong to the first chain at once.
        long filled = Grid.MaskOf(round.Cells, Sheet1031.Coin) & ~((long)RowMask << row * Columns) | run, first = Grow(run, filled);
        // CoinIn reads first to offer jackpots only in cells of the first chain, so first must be
        // settled before the plan is made.
        LinkPlan plan = LinkPlan.Make(
            round.Dice, Enumerable.Range(0, Main.CellCount), Grid.CellsOf(filled), Sheet.Link!.LandingChance, CoinIn, round.Wants(Scenario.FullLink));
        List<ChainCoin1031> coins = Lock(plan, first, round.State.BetInForce);
        // The grand borrows respin and cell from the last coin. Locks and Final are 0, so it
        // neither grows the chain nor pays its cell a second time.
        if (plan.IsFull)
            coins.Add(coins[^1] with { Value = TakeFullPrize(round, 0), Locks = 0, Jackpot = CoinRecord.Grand, Final = 0 });
        round.Keep(new Chain(first, coins));
        round.Mark(Scenario.Link);
        round.PayFeature(LinkFeature, coins.Sum(coin => coin.Final * round.State.BetInForce + (coin.Jackpot >= 0 ? coin.Value : 0)));

        // A grade has one plate, so it comes once at most.
        Server.Machines.Coin CoinIn(int cell) => Collect(round, DrawCoin(round, Sheet.Link!.Values, (first >> cell & 1) == 0 ? []
            : Array.FindAll(Sheet.Link.Jackpots, jackpot => !round.HasMark(Scenario.JackpotNamed(Sheet.Jackpots[jackpot.Grade].Name)))));
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        Chain chain = round?.Find<Chain>() ?? new(0, []);
        // The six values must follow the order in which ChainCoin1031.ListIn reads them. Without a
        // link, FirstChain is 0 and no coins follow.
        ExtrasWriter extras = NewExtras().Set(FirstChain, chain.First);
        chain.Coins.ForEach(coin => extras.Append(coin.Respin, coin.Cell, coin.Value, coin.Locks, coin.Jackpot, coin.Final));
        return extras;
    }

    static int CoinsOf(int[] cells, int row) => (int)(Grid.MaskOf(cells, Sheet1031.Coin) >> row * Columns) & RowMask;

    static List<int> FullRows(int[] cells) => [.. Enumerable.Range(0, Rows).Where(row => int.PopCount(CoinsOf(cells, row)) >= CoinsInRow)];

    /// <summary>The chain with all coins that are joined to it edge to edge.</summary>
    long Grow(long chain, long filled)
    {
        // Shifts by Columns reach the rows above and below. Sideways, the edge column is masked
        // out first, or cell 4 would touch cell 5 in the next row.
        long near = chain << Columns | chain >> Columns | (chain & ~Main.MaskOf(Columns - 1)) << 1 | (chain & ~Main.MaskOf(0)) >> 1;
        long grown = chain | near & filled;
        return grown == chain ? chain : Grow(grown, filled);
    }

    List<ChainCoin1031> Lock(LinkPlan plan, long chain, long bet)
    {
        Dictionary<int, long> locks = [];
        int[] raises = new int[Main.CellCount];
        long filled = 0;
        foreach (IGrouping<int, LinkPlan.Landing> respin in plan.Landings.GroupBy(landing => landing.Order))
        {
            filled |= respin.Sum(landing => 1L << landing.Cell);
            // Growing over everything filled so far also brings in older loose coins that a new
            // one connects. If nothing joins, added is 0 and no cell is raised.
            long added = locks[respin.Key] = Grow(chain, filled) & ~chain;
            chain |= added;
            foreach (int cell in Grid.CellsOf(added == 0 ? 0 : chain))
                raises[cell]++;
        }
        return plan.Landings.ConvertAll(landing =>
        {
            (int respin, int cell, var coin) = landing;
            long bets = coin.IsJackpot ? 1 : coin.Coins / bet;
            // Uses the chain as it stands after the last respin: a coin left outside pays 0,
            // others their bets plus one for each growth since they joined.
            return new ChainCoin1031(respin, cell, coin.IsJackpot ? coin.Coins : bets, locks[respin], coin.Jackpot, (chain >> cell & 1) == 0 ? 0 : bets + raises[cell]);
        });
    }
}
