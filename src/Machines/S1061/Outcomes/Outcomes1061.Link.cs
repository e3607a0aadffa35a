/*
 * Plays the respins of the link, from the draw to the pay. DrawLink fills the free cells, Land
 * puts coins on the board, AfterLandings renews the spins, opens rows and sets off firecrackers,
 * PayLink settles and EndLink clears. The board also holds coins in locked rows, which join
 * neither chains nor pay until CountDown has opened their row. A held value has one of three
 * meanings: an amount of money, a negative code for a jackpot, or the id of the symbol on which a
 * wheel stops.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1061;
using HeldCoin = State1061.HeldCoin;

/// <summary>The link: locks that count down, and firecrackers that raise the coins around them.</summary>
partial class Outcomes1061
{
    const int FirstCoin = Sheet1061.Coin;
    const double LandingChance = 0.045, SuperLandingChance = 0.06, KeyChance = 0.12, FirecrackerChance = 0.13;

    static readonly (int Symbol, int Weight)[] coins =
    [
        (FirstCoin, 4200), (FirstCoin + 1, 2800), (FirstCoin + 2, 1200), (FirstCoin + 3, 700), (FirstCoin + 4, 400), (FirstCoin + 5, 180), (FirstCoin + 6, 50), (FirstCoin + 7, 15),
    ];

    /// <summary>
    /// Weights are relative. The plain coins add up to 9545 and the others to 381, so a wheel has
    /// 200 parts in 9926. The offset from JackpotCoin is the grade, and grade 0 is the rarest.
    /// </summary>
    static readonly (int Symbol, int Weight)[] landings =
        [.. coins, (Wheel, 200), (JackpotCoin + 4, 120), (JackpotCoin + 3, 45), (JackpotCoin + 2, 12), (JackpotCoin + 1, 3), (JackpotCoin, 1)];

    static readonly (int Symbol, int Weight)[] wheelStops =
    [
        (FirstCoin + 3, 1400), (FirstCoin + 4, 1500), (FirstCoin + 5, 1100), (FirstCoin + 6, 300), (FirstCoin + 7, 80),
        (JackpotCoin + 4, 400), (JackpotCoin + 3, 120), (JackpotCoin + 2, 25), (JackpotCoin + 1, 4), (JackpotCoin, 1),
    ];

    static readonly (int Symbol, int Weight)[] upgrades = [(FirstCoin, 60), (FirstCoin + 1, 30), (FirstCoin + 2, 7), (FirstCoin + 3, 3)];

    public override long ShownWinOf(SpinData record, int feature)
    {
        if (record is not { link_respin: 0, link_respin_cnt: > 0, extras: { } extras })
            return 0;
        // Rows that are still locked are passed over. A negative value is a jackpot code and a
        // wheel's value is an id, so there the prize counts instead; a plain coin of 500 with 200
        // added gives 700.
        return Enumerable.Range(0, LinkCells).Where(cell => cell / Columns >= LockedRows || RowCounts.In(extras, cell / Columns) == 0).Sum(cell =>
            Upgrades.In(extras, cell) + (Values.In(extras, cell) < 0 || record.syms![cell] == Wheel ? Prizes : Values).In(extras, cell));
    }

    protected override bool IsLinkCellOpen(MachineState state, int cell) => Own(state).Locks.ElementAtOrDefault(cell / Columns) == 0;

    protected override int[] DrawLink(Round round)
    {
        State1061 state = Own(round);
        bool isFull = round.Wants(Scenario.FullLink);
        int[] cells = new int[LinkCells], free = [.. Enumerable.Range(0, LinkCells).Where(cell => !state.Board.ContainsKey(cell))];
        double chance = state.SeriesBet > 0 ? SuperLandingChance : LandingChance;
        round.Keep(new Landed(free));
        // Cells in locked rows are drawn too, which lets coins gather there before the row opens.
        foreach (int cell in free)
            cells[cell] = isFull ? round.Dice.Pick(coins) : round.Dice.Hits(chance) ? DrawLanding(round, cell) : round.Dice.Between(1, LastOrdinary);

        // A wish overwrites cells drawn above and needs a free cell in an open row. A wished
        // firecracker goes where its chain is longest.
        int[] open = Array.FindAll(free, cell => IsLinkCellOpen(state, cell));
        if (WantedJackpot(round) is >= 0 and int grade)
        {
            round.Grant();
            cells[open[^1]] = JackpotCoin + grade;
        }
        else if (round.Wants(Keys))
        {
            cells[open[0]] = cells[open[^1]] = Unlock;
        }
        else if (round.Wants(WheelCoin) || round.Wants(WheelJackpot))
        {
            cells[open[^1]] = Wheel;
        }
        else if (round.Wants(Chain))
        {
            cells[open.MaxBy(cell => ChainAt(state, cell).Count)] = Upgrade;
        }
        return cells;
    }

    protected override void Land(Round round, int cell, int symbol)
    {
        // A firecracker isn't held: its cell stays off the board and is drawn again in the next
        // respin.
        if (symbol == Upgrade)
            return;
        State1061 state = Own(round);
        state.LinkCells[cell] = symbol = TwinOf(symbol);

        // The board knows what it is worth; the one coin marks its cell as taken.
        state.LinkCoins[cell] = 1;
        // A jackpot is stored as -1 minus its grade, so JackpotCoin + 2 becomes -3 and can't be
        // taken for money. A wheel's stop is settled here, but its prize waits for PayLink.
        state.Board[cell] = new HeldCoin(symbol switch
        {
            Wheel => round.Wanted == WheelJackpot ? JackpotCoin + 3 : round.Wanted == WheelCoin ? FirstCoin + 5 : DrawUnlocked(round, wheelStops),
            Unlock => WorthOf(round.Dice.Pick(coins), state),
            >= JackpotCoin => JackpotCoin - 1 - symbol,
            _ => WorthOf(symbol, state),
        });
    }

    protected override void AfterLandings(Round round)
    {
        State1061 state = Own(round);
        int[] landed = Array.FindAll(round.Find<Landed>().Cells, cell => Is(round.Cells[cell], SymbolKinds.Link) && IsLinkCellOpen(state, cell));
        if (landed.Length > 0)
            state.LinkLeft = SpinsOf(state);
        // Comes after the choice of landed cells, so coins in a row that opens now don't count as
        // landed, and before the firecrackers, so their chains can already reach those coins.
        CountDown(state, landed.Sum(cell => round.Cells[cell] == Unlock ? KeyWorth : 1));
        state.Firecrackers.Clear();
        foreach (int cell in landed.Where(cell => round.Cells[cell] == Upgrade))
        {
            round.Mark(Chain);
            state.Firecrackers[cell] = round.Dice.Pick(upgrades);
            foreach (int chained in ChainAt(state, cell))
                state.Board[chained] = state.Board[chained] with { Added = state.Board[chained].Added + WorthOf(state.Firecrackers[cell], state) };
        }
    }

    protected override void PayLink(Round round)
    {
        State1061 state = Own(round);
        long sum = 0;
        // Goes through a copy, because the loop writes to the board. A wheel is first swapped for
        // the symbol it stopped on and then paid as that jackpot or worth. A plain coin has a
        // prize of 0, so the sum takes its value, plus what firecrackers added.
        foreach ((int cell, HeldCoin coin) in state.Board.Where(pair => IsLinkCellOpen(state, pair.Key)).OrderBy(pair => pair.Key).ToArray())
        {
            bool isWheel = state.LinkCells[cell] == Wheel;
            int shown = isWheel ? (int)coin.Value : state.LinkCells[cell], grade = Sheet.FindSymbol(shown)!.Jackpot;
            long prize = grade >= 0 ? TakeJackpot(round, grade) : isWheel ? WorthOf(shown, state) : 0;
            state.Board[cell] = coin with { Prize = prize };
            sum += (prize > 0 ? prize : coin.Value) + coin.Added;
        }
        if (IsLinkFull(state))
            round.Mark(Scenario.FullLink);
        round.PayFeature(LinkFeature, sum);
    }

    protected override void EndLink(MachineState state)
    {
        base.EndLink(state);
        State1061 own = Own(state);
        if (own.Lanterns.Points == GaugeSteps)
            own.Lanterns.Clear();
        own.BurstPots = 0;
        own.Board.Clear();
        Array.Clear(own.Levels);
        Array.Clear(own.Locks);
    }

    /// <summary>A row that opens counts the others down by the coins that have waited in it.</summary>
    static void CountDown(State1061 state, int count)
    {
        // With locks of 7 and 3, a count of 3 leaves 4 and 0; if two coins wait in the opened row,
        // the next pass brings 4 down to 2. Rows at 0 are skipped, so none opens twice and the
        // loop ends.
        while (count > 0)
        {
            int freed = 0;
            for (int row = 0; row < LockedRows; row++)
                if (state.Locks[row] > 0 && (state.Locks[row] = Math.Max(0, state.Locks[row] - count)) == 0)
                    freed += state.Board.Keys.Count(cell => cell / Columns == row);
            count = freed;
        }
    }

    /// <summary>Keys and firecrackers only land where they do something.</summary>
    int DrawLanding(Round round, int cell)
    {
        State1061 state = Own(round);
        bool isOpen = IsLinkCellOpen(state, cell);
        // The key is tried first, so where both are possible a firecracker comes in 0.88 times
        // 0.13 of the landings, about 11.4%.
        if (isOpen && state.Locks[0] > 0 && round.Dice.Hits(KeyChance))
            return Unlock;
        bool isFirecracker = isOpen && (state.BurstPots & Red) != 0 && round.Dice.Hits(FirecrackerChance) && ChainAt(state, cell).Count > 0;
        return isFirecracker ? Upgrade : DrawUnlocked(round, landings);
    }

    /// <summary>The mini stands in for a jackpot that the bet hasn't opened.</summary>
    int DrawUnlocked(Round round, (int Symbol, int Weight)[] symbols) =>
        round.Dice.Pick(symbols) is var id && id >= JackpotCoin && id - JackpotCoin < UnlockBet - BenefitGrade(round.State) ? JackpotCoin + 4 : id;

    List<int> ChainAt(State1061 state, int cell) => ChainFrom(cell, other => state.Board.ContainsKey(other) && IsLinkCellOpen(state, other));

    /// <summary>
    /// Worth is in hundredths of the bet: 250 at a bet of 1000 gives 2500.
    /// </summary>
    long WorthOf(int symbol, MachineState state) => Sheet.FindSymbol(symbol)!.Worth * state.BetInForce / 100;

    /// <param name="Cells">Those that were free when the respin began.</param>
    readonly record struct Landed(int[] Cells);
}
