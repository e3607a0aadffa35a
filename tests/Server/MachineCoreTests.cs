/*
 * Tests the pieces that machines share: pay tables, maps, jackpots, links and series at an average
 * bet. Small sheets and fixed seeds keep the expected coins easy to reckon by hand. Where a rule
 * shows only over time, a test plays many rounds on one MachineState, changes its bet between them
 * and compares what was paid or shown with the bets that were made.
 */
namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;
using Pelmora.Server.Tuning;
using SlotGame.Machine;

/// <summary>The parts that machines are made of.</summary>
public class MachineCoreTests
{
    /// <summary>
    /// Pays are read by the number of symbols in the win: the third entry is for three. Blank
    /// breaks a run, Triple and Joker have no pays of their own and only stand in for others.
    /// </summary>
    static readonly SymbolSheet[] symbols =
    [
        new(1, "A") { Pays = [0, 0, 5, 20, 100] },
        new(2, "B") { Pays = [0, 2, 4, 10, 50] },
        new(3, "Wild", SymbolKinds.Wild) { Pays = [0, 0, 30, 60, 500] },
        new(4, "Scatter", SymbolKinds.Scatter) { Pays = [0, 0, 10] },
        new(5, "Blank", SymbolKinds.Blank),
        new(6, "Triple", SymbolKinds.Wild) { Multiplier = 3 },
        new(7, "Joker", SymbolKinds.Wild),
        new(8, "Golden Joker", SymbolKinds.Wild | SymbolKinds.Bonus) { Pays = [0, 0, 30, 60, 500] },
    ];

    /// <summary>Of a map's steps, in total bets.</summary>
    static readonly double[] worths = [1, 4, 2, 13];

    /// <summary>
    /// Cells are numbered row by row from the top left, so the middle row is 5 to 9 and reel 1
    /// holds 0, 5 and 10.
    /// </summary>
    static readonly ReelSetSheet reels = new() { Columns = 5, Rows = 3, Strips = ["1"] };

    /// <summary>Pays at a bet of one coin a credit, as "line:cells=coins".</summary>
    [Theory]
    [InlineData("lines", "5 5 5 5 5  1 1 1 5 1  5 5 5 5 5", "1:5,6,7=5")]
    [InlineData("lines", "5 5 5 5 5  1 3 1 1 5  5 5 5 5 5", "1:5,6,7,8=20")]
    [InlineData("lines", "5 5 5 5 5  3 3 3 1 5  5 5 5 5 5", "1:5,6,7=30")]
    [InlineData("lines", "5 5 5 5 5  3 3 3 1 1  5 5 5 5 5", "1:5,6,7,8,9=100")]
    [InlineData("lines", "5 5 5 5 5  3 3 3 3 3  5 5 5 5 5", "1:5,6,7,8,9=500")]
    [InlineData("lines", "5 5 5 5 5  7 7 7 4 5  5 5 5 5 5", "1:5,6,7=5")]
    [InlineData("lines", "5 5 5 5 5  8 8 8 5 5  5 5 5 5 5", "1:5,6,7=30")]
    [InlineData("lines", "5 5 5 5 5  5 1 1 1 1  5 5 5 5 5", "")]
    [InlineData("lines", "2 5 5 5 5  5 5 2 5 5  5 5 5 5 5", "2:0,7=2")]
    [InlineData("lines", "4 5 5 5 5  5 4 5 5 4  5 5 5 4 5", "0:0,6,9,13=10")]
    [InlineData("ways", "1 1 1 5 5  1 5 1 5 5  5 5 5 5 5", "0:0,1,2,5,7=20")]
    [InlineData("ways", "1 3 1 5 5  5 1 5 5 5  5 5 5 5 1", "0:0,1,2,6=10")]
    [InlineData("ways", "3 3 3 5 5  5 5 5 5 5  5 5 5 5 5", "")]
    [InlineData("ways", "1 1 5 1 1  2 2 5 5 5  5 2 5 5 5", "0:5,6,11=4")]
    [InlineData("lines", "5 5 5 5 5  1 6 6 5 5  5 5 5 5 5", "1:5,6,7=45")]
    [InlineData("ways", "1 6 1 5 5  5 1 5 5 5  5 5 5 5 5", "0:0,1,2,6=20")]
    [InlineData("both ways", "5 5 5 5 5  5 1 1 1 1  5 5 5 5 5", "1:6,7,8,9=20")]
    [InlineData("both ways", "5 5 5 5 5  1 1 1 1 1  5 5 5 5 5", "1:5,6,7,8,9=100")]
    [InlineData("short first reel", "1 1 1 5 5  5 5 5 5 5  1 5 5 5 5", "0:0,1,2=5")]
    public void WinsAreFound(string kind, string grid, string expected)
    {
        MachineSheet sheet = new() { Id = 1, Name = "", Sets = [reels], Symbols = symbols, Lines = kind is "lines" or "both ways" ? ["11111", "0-122"] : [], Credits = 1 };
        int[] cells = [.. grid.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
        List<SpinData.Pay> pays = [];
        // A first reel of two rows has no cell 10, so the symbol there must not add a second way.
        // Multiplying wilds multiply each other: one A with two Triples pays 5 × 3 × 3 = 45.
        new ReelSet(sheet with { PaysBothWays = kind == "both ways" }, reels with { ReelRows = kind == "short first reel" ? [2] : [] }).PayTable.Pay(cells, 1, pays);
        // The cells of a win are a bit mask, in which bit n stands for cell n.
        Assert.Equal(expected, string.Join(' ', pays.Select(pay =>
            $"{pay.line}:{string.Join(',', Enumerable.Range(0, 15).Where(cell => (pay.pos >> cell & 1) != 0))}={pay.pay}")));
    }

    /// <summary>
    /// The number looked for is the one after which more scatters add neither spins nor coins. With
    /// 8 spins from three on it is 3, with 8, 12 and 20 it is 5. A choice makes the count of spins
    /// irrelevant, and a pay of 50 for the fourth raises it to 4.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 0, 8, 8, 8 }, false, new int[0], 3)]
    [InlineData(new[] { 0, 0, 8, 12, 20 }, false, new int[0], 5)]
    [InlineData(new[] { 0, 0, 8, 12, 20 }, true, new int[0], 3)]
    [InlineData(new[] { 0, 0, 8 }, false, new[] { 0, 0, 5, 50 }, 4)]
    public void ScattersAreEnoughWhenMoreBringNothing(int[] spins, bool isChosen, int[] pays, int enough)
    {
        MachineSheet sheet = TestMachines.Choices with
        {
            Symbols = [new(4, "Scatter", SymbolKinds.Scatter) { Pays = pays }],
            FreeSpins = new FreeSpinSheet { Counts = spins, Choices = isChosen ? [new("few", 4)] : [] },
        };
        Assert.Equal(enough, sheet.EnoughScatters);
    }

    /// <summary>On a map of four steps, of which the last is the richest, each gauge is filled at another bet.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void AHighBetBringsAsMuchBeforeAnyStep(int high)
    {
        MachineState state = new();
        MapWalk map = new();
        double paid = 0;
        for (int step = 0; step < worths.Length; step++)
        {
            // One gauge is filled at a million and three at a thousand, which makes 1,003,000 in
            // bets whichever step the high one comes before.
            state.Bet = step == high ? 1_000_000 : 1_000;
            MapArrival arrival = FillGauge(map, state);
            paid += worths[arrival.Step] * arrival.Bet;
        }
        // The steps are worth 5 bets on average, so about 5,015,000 coins are due in any order.
        // Rounding the bets down may cost a little but must not add anything.
        Assert.InRange(paid / (worths.Average() * 1_003_000), 0.999, 1);
    }

    /// <summary>Players' files from before the steps were weighed don't know what the way so far has earned.</summary>
    [Fact]
    public void AnOlderWalkGoesOnWithTheAverageOfAllBetsBehindIt()
    {
        MachineState state = new() { Bet = 1_000_000, AveragedSpins = 10, AveragedBets = 10_000 };
        // The last step is worth 13 bets. This gauge's bet fills the average share of 5, and the
        // other 8 go by the average so far, 10,000 / 10 = 1,000. That gives 5,008,000 / 13 =
        // 385,230, cut down to 385,200.
        Assert.Equal(new MapArrival(3, (5 * 1_000_000 + 8 * 1_000) / 13 / 100 * 100), FillGauge(new MapWalk { Next = 3 }, state));
    }

    /// <summary>
    /// Ten points towards a goal of ten fill the gauge in a single call, so there is an arrival to
    /// return.
    /// </summary>
    static MapArrival FillGauge(MapWalk map, MachineState state) => map.Collect(new Round(state, new Dice(1)), 10, 10, worths)!;

    [Fact]
    public void CheapSpinsRaiseADearJackpotOnlyByTheirCoins()
    {
        const long Cheap = 1_000, Dear = 1_000_000;
        SheetMachine machine = new(TestMachines.JackpotLink);
        MachineState state = machine.NewState(Cheap);
        // Rounds without a win feed the jackpots and don't take them.
        for (int spin = 0; spin < 1_000; spin++)
            machine.Play(new Round(state, new Dice(spin)) { Wanted = Scenario.NoWin });
        double start = machine.Sheet.Jackpots[0].Start;
        // The growth in coins: what the cheap player is shown, less the start at his bet.
        long fed = machine.JackpotsAt(state, Cheap)[0] - (long)(start * Cheap);
        Assert.True(fed > 0);
        // At a bet a thousand times as high the same coins are added. If growth were scaled with
        // the bet, cheap spins could raise a dear jackpot by a thousand times what they fed.
        Assert.Equal(start * Dear + fed, machine.JackpotsAt(state, Dear)[0]);
    }

    [Fact]
    public void ACheapJackpotLeavesTheCoinsOfDearSpinsForTheNext()
    {
        const int Mini = 1;
        const long Cheap = 1_000, Dear = 1_000_000;
        SheetMachine machine = new(TestMachines.JackpotLink);
        MachineState state = machine.NewState(Dear);
        Dice dice = new(1);
        Feed();
        state.Bet = Cheap;
        // ToArray makes sure that the series is played to its end, as the search itself may stop
        // at the first match.
        Assert.Contains(Measurement.PlaySeries(machine, state, dice, "Mini jackpot").ToArray(), round => round.HasMark("Mini jackpot"));
        Assert.Equal(machine.Sheet.Jackpots[Mini].Start * Dear, machine.JackpotsAt(state, Dear)[Mini]);
        Feed();
        // The bet is still the cheap one during the second Feed. PotGrowth is counted in bets, so
        // it is multiplied by Dear here, and a difference of one coin is allowed for rounding.
        Assert.Equal((machine.Sheet.Jackpots[Mini].Start + state.PotGrowth[Mini]) * Dear, machine.JackpotsAt(state, Dear)[Mini], 1.0);

        // Plays at whatever bet the state has at the time, dear in the first call and cheap in the
        // second.
        void Feed()
        {
            for (int spin = 0; spin < 1_000; spin++)
                machine.Play(new Round(state, dice) { Wanted = Scenario.NoWin });
        }
    }

    [Fact]
    public void ExtrasOfTheMachinesOwnFollowThoseOfItsLink()
    {
        foreach (MachineSheet sheet in (MachineSheet[])[TestMachines.Link, TestMachines.JackpotLink])
        {
            Sitting sitting = new(new LinkWithExtras(sheet), 1);
            foreach (ScenarioSheet scenario in sheet.Scenarios)
                sitting.PlayThrough(scenario);
        }
    }

    /// <summary>The client counts down from three and ends the link when nothing lands.</summary>
    [Fact]
    public void APlannedLinkNeverOutlivesItsCountdown()
    {
        Dice dice = new(1);
        int full = 0;
        for (int link = 0; link < 2000; link++)
        {
            // Six cells are filled from the start, and the chance of a landing goes through 0.05,
            // 0.10, 0.15, 0.20 and 0.25.
            List<LinkPlan.Landing> plan = LinkPlan.Make(dice, Enumerable.Range(0, 15), [2, 3, 5, 7, 11, 13], 0.05 + link % 5 * 0.05, cell => new Coin(cell + 1)).Landings;
            int last = 0;
            foreach (LinkPlan.Landing landing in plan)
            {
                // Order is the respin in which a coin lands. A gap of more than three would mean
                // that the countdown had run out before it.
                Assert.InRange(landing.Order, last, last + 3);
                last = landing.Order;
            }
            Assert.Equal(6, plan.Count(landing => landing.Order == 0));
            Assert.Equal(plan.Count, plan.DistinctBy(landing => landing.Cell).Count());
            full += plan.Count == 15 ? 1 : 0;
        }
        // Full grids have to occur, but in no more than half of the links.
        Assert.InRange(full, 1, 1000);
    }

    /// <summary>Every hundredth paid spin starts free spins at the average bet.</summary>
    sealed class Collector(MachineSheet sheet) : SheetMachine(sheet)
    {
        protected override void StartFreeSpins(Round round)
        {
            if (round.Kind == RoundKind.Paid && round.State.AveragedSpins == 100)
            {
                // Set before the free spins begin, so that they are played at this bet and not at
                // the last one.
                round.State.SeriesBet = round.State.AverageBet;
                BeginFreeSpins(round, 5);
            }
        }
    }

    [Fact]
    public void ASeriesAtTheAverageBetPaysByIt()
    {
        Collector machine = new(TestMachines.SumOfRespins with { Respins = null });
        MachineState state = machine.NewState(1_000);
        Dice dice = new(1);
        // Fifty spins at 1,000 and fifty at 3,000 average 2,000. Spin 100 starts the series, spins
        // 101 to 105 are its free ones, and 106 is paid at 3,000 again.
        for (int spin = 1; spin <= 106; spin++)
        {
            state.Bet = spin <= 50 ? 1_000 : 3_000;
            Round round = new(state, dice);
            machine.Play(round);
            Assert.Equal(spin is > 100 and < 106 ? 2_000 : state.Bet, round.Record.bet);
            Assert.All(round.Pays.Where(pay => pay.line > 0), pay => Assert.Equal(0, pay.pay % (round.Record.bet / 5)));
        }
    }

    sealed class LinkWithExtras(MachineSheet sheet) : SheetMachine(sheet)
    {
        /// <summary>
        /// Appends one value after the base's own. The scenarios above still have to pass, so the
        /// link's values are found in front of it.
        /// </summary>
        protected override long[] Extras(MachineState state, Round? round) => [.. base.Extras(state, round), 7];
    }
}
