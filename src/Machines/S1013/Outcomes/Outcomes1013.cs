/*
 * Decides the spins of this machine: what is drawn, when chests respin and open, and how corals
 * lead to a jackpot pick. A paid or free spin may start respins, which hold the chests until none
 * is added or the grid is full, and then OpenChests pays them. PlayFeatures adds corals to
 * State1013 for bets that are not locked, and pays the pick when all counters reach the goal.
 * Chest values and pick results are kept on the round, where Extras reads them for the record.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using Pelmora.Server.Data;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1013;

/// <summary>
/// Level counts from 1 to TopLevel. Counts has one entry per coral, in symbol order from
/// FirstCoral, and is capped at the level's goal.
/// </summary>
public sealed class State1013 : MachineState
{
    public int Level { get; set; } = 1;

    public int[] Counts { get; set; } = new int[Corals];

    /// <summary>A point for every spin that has collected for this level, for the average bet.</summary>
    public Gauge Spins { get; set; } = new();
}

/// <summary>Chests respin for as long as new ones land. Corals fill three counters, which lead to the next sea and a jackpot.</summary>
public sealed class Outcomes1013(MachineSheet sheet) : SheetMachine<State1013>(sheet)
{
    /// <summary>
    /// Prizes grow with the goal: at a goal of 150, an average bet of 1000 and a prize of 20 bets,
    /// the pick pays 1000 * 20 * 150 / 100 = 30000.
    /// </summary>
    const int UsualGoal = 100;

    /// <summary>By multiplier. The bet that collects no corals gets their share in its chests.</summary>
    static readonly int[] chestWeights = [330, 270, 170, 110, 55, 40, 14, 6, 4, 1], lockedWeights = [150, 200, 190, 170, 120, 100, 42, 16, 9, 3];

    sealed record OpenedChests(long[] Values);

    /// <summary>
    /// Kind is an index into Prizes. Coins holds the amount of every prize, not just the one won,
    /// so the others can be shown too.
    /// </summary>
    sealed record PickResult(int Kind, long[] Coins);

    /// <summary>
    /// Whole quarters by integer division. With three corals, a goal of 100 and counts of 100, 50
    /// and 20, this gives 680 / 300 = 2.
    /// </summary>
    public override int ProgressOf(MachineState state) => 4 * Own(state).Counts.Sum() / (Corals * GoalOf(Own(state).Level));

    public override long ShownWinOf(SpinData record, int feature) => feature == PickPay
        ? JackpotCoins.In(record.extras, (int)JackpotKind.In(record.extras))
        : Grid.CellsOf(Grid.MaskOf(record.syms!, Chest)).Sum(cell => ChestValues.In(record.extras, cell)) * record.bet;

    protected override ReelSet ReelsOf(MachineState state) => state.RespinsLeft > 0 ? Set(RespinSet) : Main;

    protected override int[] Draw(Round round)
    {
        if (round.Kind != RoundKind.Respin)
            return base.Draw(round);
        // Chests of the previous grid are written over the new draw, so none is lost between
        // respins. The shift needs 1L, as an int would wrap from 32 cells on.
        long held = round.Wants(FullChests) ? (1L << Cells) - 1 : Grid.MaskOf(round.State.Cells, Chest);
        return Grid.With(DrawSet(round, round.Reels), held, Chest);
    }

    protected override bool IsQuiet(Round round, int[] cells) => base.IsQuiet(round, cells) && !HasChests(cells) && !Completes(round, cells);

    /// <summary>The bar begins anew for the pick, so the spin that reaches it wins nothing else.</summary>
    protected override bool Suits(Round round, int[] cells) =>
        Completes(round, cells) ? WinsNothing(round, cells) : !HasChests(cells) || FreeSpinsFor(round.State, cells) == 0;

    /// <summary>
    /// A wanted chest round gets exactly the number needed. A wanted pick needs one of each coral,
    /// because PlayFeatures first sets the counters to one below the goal.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Chests => cells => CountChests(cells) == ChestsNeeded && Suits(round, cells),
        Scenario.FreeSpins => cells => FreeSpinsFor(round.State, cells) > 0 && Suits(round, cells),
        _ when WantsPick(round) => cells => Enumerable.Range(FirstCoral, Corals).All(cells.Contains) && WinsNothing(round, cells),
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round)
    {
        // Every cell is a reel, so a symbol that is always welcome would fill nearly all of them.
        Func<int, bool> usual = base.WelcomeFor(round);
        return round.Wanted == Scenario.FreeSpins ? _ => true : round.Dice.Hits(0.5) ? usual : _ => true;
    }

    /// <summary>
    /// Lines are paid on the spin that brought the chests, not again on its respins.
    /// </summary>
    protected override void PayReels(Round round)
    {
        if (round.Kind != RoundKind.Respin)
            base.PayReels(round);
    }

    protected override void StartRespins(Round round)
    {
        int chests = CountChests(round.Cells);
        // The first spin needs enough chests; a respin needs more than the grid before it and a
        // free cell. From 6 chests to 7 grants another respin, and 7 again opens them.
        if (round.Kind != RoundKind.Respin ? HasChests(round.Cells) : chests < Cells && chests > CountChests(round.State.Cells))
            BeginRespins(round, 1);
        else if (round.Kind == RoundKind.Respin)
            OpenChests(round);
    }

    protected override void PlayFeatures(Round round)
    {
        State1013 state = Own(round);
        if (!Collects(round))
            return;
        // The level must change before the goal is read, and the counters must be filled before
        // Completes looks at them.
        if (round.Wanted == TopPick)
            state.Level = TopLevel;
        int goal = GoalOf(state.Level);
        if (WantsPick(round))
            Array.Fill(state.Counts, goal - 1);
        // Taken before the loop, since CountWith adds the grid to Counts and would count these
        // corals twice afterwards.
        bool isComplete = Completes(round, round.Cells);
        // Added before the average is taken, so the spin that completes the level counts too; the
        // gauge is cleared after the prize.
        state.Spins.Add(state, 1, int.MaxValue);
        for (int coral = 0; coral < Corals; coral++)
            state.Counts[coral] = isComplete ? 0 : Math.Min(goal, CountWith(state, round.Cells, coral));
        if (!isComplete)
            return;
        int kind = WantedKind(round) is >= 0 and int wanted ? wanted : round.Dice.Pick([.. Prizes.Select((prize, i) => (i, prize.Weight))]);
        PickResult pick = round.Keep(new PickResult(kind, [.. Prizes.Select(prize => state.Spins.AverageBet(state) * prize.Bets * goal / UsualGoal)]));
        round.PayFeature(PickPay, pick.Coins[kind]);
        state.Spins.Clear();
        // At the top level the counters start over and the level stays.
        state.Level = Math.Min(TopLevel, state.Level + 1);
    }

    /// <summary>
    /// Without a round, or without a result in it, the values are empty and the kind is 0.
    /// </summary>
    protected override long[] Extras(MachineState state, Round? round)
    {
        State1013 own = Own(state);
        PickResult? pick = round?.Find<PickResult>();
        return NewExtras().Set(ChestValues, round?.Find<OpenedChests>()?.Values ?? []).Set(SeaLevel, own.Level).Set(CoralLevel, own.Level).Set(CoralCounts, own.Counts)
            .Set(LeastBet, BetTable.Amounts[OpenBet]).Set(JackpotKind, pick?.Kind ?? 0).Set(JackpotCoins, pick?.Coins ?? []);
    }

    static int CountChests(int[] cells) => cells.AsSpan().Count(Chest);

    static bool HasChests(int[] cells) => CountChests(cells) >= ChestsNeeded;

    /// <summary>
    /// A bet equal to the opening amount is already unlocked.
    /// </summary>
    static bool IsLocked(MachineState state) => state.Bet < BetTable.Amounts[OpenBet];

    static bool Collects(Round round) => round.Kind != RoundKind.Respin && !IsLocked(round.State);

    static int CountWith(State1013 state, int[] cells, int coral) => state.Counts[coral] + cells.AsSpan().Count(FirstCoral + coral);

    static bool Completes(Round round, int[] cells) =>
        Collects(round) && Enumerable.Range(0, Corals).All(coral => CountWith(Own(round), cells, coral) >= GoalOf(Own(round).Level));

    static int WantedKind(Round round) => round.Wanted == "" ? -1 : Array.FindIndex(Prizes, prize => Scenario.JackpotNamed(prize.Name) == round.Wanted);

    static bool WantsPick(Round round) => round.Wanted is Pick or TopPick || WantedKind(round) >= 0;

    /// <summary>
    /// Pairs multipliers with weights by position. Both weight lists total 1000, so the first
    /// multiplier comes up in 33% of chests, or 15% at a locked bet. Cells without a chest hold 0,
    /// which keeps the array aligned with the grid.
    /// </summary>
    static void OpenChests(Round round)
    {
        (long, int)[] choices = [.. Multipliers.Zip(IsLocked(round.State) ? lockedWeights : chestWeights)];
        long[] values = round.Keep(new OpenedChests([.. round.Cells.Select(id => id == Chest ? round.Dice.Pick<long>(choices) : 0)])).Values;
        round.PayFeature(ChestPay, values.Sum() * round.State.BetInForce, Grid.MaskOf(round.Cells, Chest));
    }

    bool WinsNothing(Round round, int[] cells) => !HasChests(cells) && FreeSpinsFor(round.State, cells) == 0 && LineWin(round, cells) == 0;
}
