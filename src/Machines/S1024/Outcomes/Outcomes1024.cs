/*
 * Decides on the server what a spin of this machine wins and writes it into the record for the
 * client. PayReels settles the nudge, stores the resulting grid in Memory.Shown and pays its
 * lines. PlayFeatures then needs that grid: if the piper fills his reel, it picks a splash, a
 * bingo or free spins. The nudge, the splash and the bingo plan are kept on the round, and Extras
 * later finds them there and turns them into numbers. Sets of cells and lines travel as bit masks,
 * with bit n for cell or line n.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1024;

/// <summary>The grid is sent as the reels stop, and paid as it stands after the piper's nudge.</summary>
public sealed class Outcomes1024(MachineSheet sheet) : SheetMachine<Outcomes1024.Memory>(sheet)
{
    const double NudgeChance = 0.15, LandingChance = 0.1;
    const int BingoWeight = 45, SplashWeight = 30, FreeWeight = 30;

    /// <summary>
    /// The weights add up to 100, so 6 wilds come in 35 of 100 splashes and 9 in 8, with about 7 on
    /// average.
    /// </summary>
    static readonly (int Count, int Weight)[] splashSizes = [(6, 35), (7, 35), (8, 22), (9, 8)];
    static readonly long bingoMask = MaskOf(BingoCells);

    public sealed class Memory : MachineState
    {
        /// <summary>The last grid after its nudge and its splash.</summary>
        public int[] Shown { get; set; } = [];
    }

    sealed record Nudge(int Direction, int Steps);

    sealed record Splashed(long Cells);

    public override long ShownWinOf(SpinData record, int feature)
    {
        long[][] coins = [.. Coins.RecordsIn(record.extras)];
        // Adding the bits works as a mask because no two coins share a cell. Four coins of 10 on
        // cells 0 to 3 give the mask 15, one full line and a win of 40 * 2 = 80.
        return feature == BingoFeature ? coins.Sum(coin => coin[2]) * MultiplierOf(CountLines(coins.Sum(coin => 1L << (int)coin[1]))) : 0;
    }

    public override string? FindFault(SpinData record) => Sheet1024.FindFault(record.extras);

    /// <summary>
    /// The wheel gives the free spins, through GiveFreeSpins, so the cells themselves grant none.
    /// </summary>
    protected override int FreeSpinsFor(MachineState state, int[] cells) => 0;

    protected override bool IsQuiet(Round round, int[] cells) => CountPiper(cells) == 0;

    /// <summary>
    /// Cell 4 is the top of the piper's reel. If he is there but not whole, his missing part is
    /// above the window and he must come down, otherwise up. A requested bingo wants at least three
    /// starting coins, one more than the wheel asks for, and is content with part of the piper,
    /// because PayReels nudges him in.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Scenario.Link or Scenario.FullLink => cells => CountPiper(cells) > 0 && StartingCoins(cells).Count() > FewestForBingo,
        Scenario.FreeSpins or Splash => cells => CountPiper(cells) == Rows,
        NudgeDown => cells => CountPiper(cells) is > 0 and < Rows && cells[PiperReel] == Piper,
        NudgeUp or MissedPiper => cells => CountPiper(cells) is > 0 and < Rows && cells[PiperReel] != Piper,
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) => Scenario.Wins.ContainsKey(round.Wanted) ? base.WelcomeFor(round)
        : round.Wanted == Scenario.NoWin ? _ => true : id => id is Piper or Wild;

    protected override void PayReels(Round round)
    {
        int[] cells = round.Cells;
        // Only a piper who is partly in view can be nudged. An ordinary spin does so with a chance
        // of 0.15, a requested scenario does so for certain, except for MissedPiper, which lives
        // from his staying out.
        if (CountPiper(cells) is > 0 and < Rows and int seen && (round.Wanted == "" ? round.Dice.Hits(NudgeChance) : round.Wanted != MissedPiper))
        {
            // With one cell of him in view, 4 - 1 = 3 steps are missing. This must be noted before
            // the next line fills the reel and the count is lost.
            round.Keep(new Nudge(cells[PiperReel] == Piper ? -1 : 1, Rows - seen));
            cells = Grid.With(cells, Main.MaskOf(PiperReel), Piper);
        }
        ((Memory)round.State).Shown = cells;
        PayGrid(round, cells);
    }

    protected override void PlayFeatures(Round round)
    {
        Memory memory = (Memory)round.State;
        if (CountPiper(memory.Shown) < Rows)
            return;
        round.Mark("wheel");
        int[] taken = [.. StartingCoins(memory.Shown)];
        // The prize is fixed for requested scenarios, and the nudge ones end in a splash.
        // Otherwise the weights 45, 30 and 30 decide, so a bingo comes in about 43 of 100 cases.
        // With fewer than two starting coins its weight is 0 and the other two are equally likely.
        string prize = round.Wanted switch
        {
            Scenario.Link or Scenario.FullLink => Scenario.Link,
            Scenario.FreeSpins => Scenario.FreeSpins,
            Splash or NudgeDown or NudgeUp => Splash,
            _ => round.Dice.Pick<string>([(Scenario.Link, taken.Length >= FewestForBingo ? BingoWeight : 0), (Splash, SplashWeight), (Scenario.FreeSpins, FreeWeight)]),
        };
        if (prize == Scenario.Link)
            PlayBingo(round, taken);
        else if (prize == Splash)
            PlaySplash(round, memory);
        else
            GiveFreeSpins(round);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        Nudge nudge = round?.Find<Nudge>() ?? new(0, 0);
        ExtrasWriter extras = NewExtras().Set(NudgeDirection, nudge.Direction).Set(NudgeSteps, nudge.Steps).Set(SplashCells, round?.Find<Splashed>()?.Cells ?? 0);
        long filled = 0;
        foreach ((int order, int cell, var coin) in round?.Find<LinkPlan>()?.Landings ?? [])
        {
            long before = LinesIn(filled);
            filled |= 1L << cell;
            extras.Append(order, cell, coin.Coins, LinesIn(filled) & ~before, CountLines(filled));
        }
        return extras;
    }

    /// <summary>
    /// Before the first spin Shown is empty, and then the base class supplies the cells.
    /// </summary>
    protected override int[] CellsAtEntry(MachineState state) => ((Memory)state).Shown is { Length: Columns * Rows } shown ? shown : base.CellsAtEntry(state);

    /// <summary>
    /// The cells must differ from each other, since the same bit added twice would carry into the
    /// next one.
    /// </summary>
    static long MaskOf(IEnumerable<int> cells) => cells.Sum(cell => 1L << cell);

    static int CountPiper(int[] cells) => cells.Count(id => id == Piper);

    /// <summary>
    /// Wilds count as coins here. The piper's reel adds nothing, as BingoCells leaves it out.
    /// </summary>
    static IEnumerable<int> StartingCoins(int[] cells) => BingoCells.Where(cell => cells[cell] is Sheet1024.Coin or Wild);

    /// <summary>
    /// A line is full when none of its cells is missing from the mask. The result has one bit for
    /// each full line, by its index in BingoLines.
    /// </summary>
    static long LinesIn(long filled) => MaskOf(Enumerable.Range(0, BingoLines.Length).Where(line => (MaskOf(BingoLines[line]) & ~filled) == 0));

    static int CountLines(long filled) => (int)long.PopCount(LinesIn(filled));

    static void GiveFreeSpins(Round round)
    {
        // Within free spins the new ones are added to the running series: 3 left of 10 become 13
        // left of 20.
        if (round.Kind != RoundKind.Free)
        {
            BeginFreeSpins(round, FreeSpinCount);
            return;
        }
        round.State.FreeTotal += FreeSpinCount;
        round.State.FreeLeft += FreeSpinCount;
    }

    /// <summary>A splash that wins nothing is thrown again.</summary>
    static void PlaySplash(Round round, Memory memory)
    {
        const int Throws = 100;
        long mask = 0;
        List<SpinData.Pay> wins = [];
        // Each throw starts from the same grid, as Shown changes only after the loop. If 100
        // throws win nothing, the last one is still shown, without a pay.
        for (int i = 0; i < Throws && wins.Count == 0; i++)
        {
            mask = MaskOf(round.Dice.Shuffled(BingoCells).Take(round.Dice.Pick(splashSizes)));
            round.Reels.PayTable.Pay(Grid.With(memory.Shown, mask, Wild), memory.BetInForce, wins);
        }
        memory.Shown = Grid.With(memory.Shown, mask, Wild);
        wins.ForEach(win => win.feature = SplashFeature);
        round.Pays.AddRange(wins);
        round.Keep(new Splashed(mask));
        round.Mark(Splash);
    }

    /// <summary>The client looks for lines only after a landing, so every bingo has one.</summary>
    void PlayBingo(Round round, int[] taken)
    {
        // A full grid that is asked for shows large sums too.
        bool fills = round.Wants(Scenario.FullLink);
        (double, int)[] values = fills ? CoinValues[^2..] : CoinValues;
        LinkPlan plan;
        do
            plan = LinkPlan.Make(round.Dice, BingoCells, taken, LandingChance, _ => DrawCoin(round, values, []), fills);
        while (plan.Landings.Count == taken.Length && !plan.IsFull);
        // The landings include the coins that lay there at the start, so this is the whole final
        // grid. With no full line the multiplier is 1 and the sum is paid as it is.
        long filled = MaskOf(round.Keep(plan).Landings.Select(landing => landing.Cell));
        int multiplier = MultiplierOf(CountLines(filled));
        round.Pays.Add(new SpinData.Pay { ori = plan.Total, pay = plan.Total * multiplier, mul = multiplier, feature = BingoFeature, jp = -1 });
        round.Mark(Scenario.Link);
        if (filled == bingoMask)
            round.Mark(Scenario.FullLink);
    }
}
