/*
 * Decides what the map and the wilds of free spins bring, and reports it. PlayFeatures adds a
 * spin's bonus symbols to the gauge; if that leads to an arrival, the stage pays a drawn prize or
 * a money box, times the arrival's bet. What was drawn is kept in the round as a Pick, which
 * Extras writes out with the progress. Rounds that ask for a certain outcome steer the grid, the
 * stage and the box through round.Wanted.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1017;

public sealed class State1017 : MachineState
{
    public MapWalk Map { get; set; } = new();
}

/// <summary>Bonus symbols walk the map, whose stages pay by the average bet. In free spins a wild fills its reel.</summary>
public sealed class Outcomes1017(MachineSheet sheet) : SheetMachine<State1017>(sheet)
{
    /// <summary>
    /// Weights here and in prizes add up to 100 each, so they read as percentages. The prizes
    /// average 11.02 bets, which worths takes as the value of a shield stage.
    /// </summary>
    static readonly (int Grade, int Weight)[] grades = [(0, 2), (1, 10), (2, 30), (3, 58)];

    /// <summary>In total bets.</summary>
    static readonly (int Bets, int Weight)[] prizes = [(6, 22), (8, 24), (10, 20), (12, 14), (15, 10), (20, 6), (30, 3), (50, 1)];

    /// <summary>By stage, in total bets.</summary>
    static readonly double[] worths = [.. Enumerable.Range(0, Stages).Select(stage =>
        PICK_STAGES.Contains(stage) ? Dice.Mean(grades.Select(grade => (MoneyBoxes[grade.Grade].Bets, grade.Weight))) * FactorOf(stage) : Dice.Mean(prizes))];

    /// <summary>What a stage shows beside its win.</summary>
    sealed record Pick(long[] Others, int Grade, long[] Boxes);

    public override int ProgressOf(MachineState state) => Own(state).Map.Next;

    /// <summary>
    /// Gives a sum only for a box stage just played: bonus symbols fell and yet the gauge stands at
    /// 0, so it was filled and emptied.
    /// </summary>
    public override long ShownWinOf(SpinData record, int feature) =>
        feature == BoxPay && BonusCount.In(record.extras) > 0 && BonusTotal.In(record.extras) == 0 && PICK_STAGES.Contains(PlayedStage(record.extras))
            ? GradeCoins.In(record.extras, (int)PickIndex.In(record.extras)) : 0;

    protected override int[] PaidGrid(Round round, int[] cells) => round.State.IsInFreeSpins ? Expanded(cells) : cells;

    /// <summary>
    /// At 10 free spins left of 10 none has been played, so the cells stay as they are; at 9 of 10
    /// they are expanded.
    /// </summary>
    protected override int[] CellsAtEntry(MachineState state) => state.FreeLeft < state.FreeTotal ? Expanded(state.Cells) : state.Cells;

    protected override bool IsQuiet(Round round, int[] cells) =>
        base.IsQuiet(round, cells) && Own(round).Map.Gauge.Points + Count(cells, SymbolKinds.Bonus) < Goal;

    /// <summary>
    /// Wild reels need at least two filled reels and a line win. A wanted stage needs two or more
    /// bonus symbols, and free spins exactly when StageAndFreeSpins asks for them.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) =>
        round.Wanted == WildReels ? cells => Expanded(cells).Count(id => id == TallWild) >= 2 * Main.Sheet.Rows && LineWin(round, cells) > 0
        : WantedStages(round) is not null ? cells => Count(cells, SymbolKinds.Bonus) > 1 && FreeSpinsFor(round.State, cells) > 0 == (round.Wanted == StageAndFreeSpins)
        : base.FitFor(round);

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted == WildReels ? id => id == Wild : base.WelcomeFor(round);

    protected override void PlayFeatures(Round round)
    {
        MapWalk map = Own(round).Map;
        // Has to come before Collect, which settles the arrival.
        if (WantedStages(round) is { } suits)
            map.Approach(round.State, Goal, Stages, suits);
        if (map.Collect(round, Count(round.Cells, SymbolKinds.Bonus), Goal, worths) is not { } arrival)
            return;
        if (PICK_STAGES.Contains(arrival.Step))
            PlayBoxes(round, arrival);
        else
            PlayPrizes(round, arrival);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        MapWalk map = Own(state).Map;
        ExtrasWriter extras = NewExtras().Set(Stage, map.Next).Set(BonusTotal, map.Gauge.Points).Set(BonusCount, round is null ? 0 : Count(round.Cells, SymbolKinds.Bonus));
        return round?.Find<Pick>() is { } pick ? extras.Set(OtherPrizes, pick.Others).Set(PickIndex, pick.Grade).Set(GradeCoins, pick.Boxes) : extras;
    }

    static int FactorOf(int stage) => stage == Stages - 1 ? LastStageFactor : 1;

    static int WantedBox(Round round) => Array.FindIndex(MoneyBoxes, box => round.Wanted == BoxNamed(box.Name));

    static Func<int, bool>? WantedStages(Round round) =>
        round.Wanted is ShieldStage or StageAndFreeSpins ? stage => !PICK_STAGES.Contains(stage)
        : round.Wanted == LastStage ? stage => stage == Stages - 1
        : WantedBox(round) >= 0 ? PICK_STAGES.Contains
        : null;

    static void PlayPrizes(Round round, MapArrival arrival)
    {
        List<long> drawn = [];
        // Draws one more than OtherPrizes.Length distinct sums and pays the first; redrawing
        // repeats leaves its odds untouched. With two others, draws of 8, 8, 10 and 6 bets pay 8
        // and show 10 and 6. The loop ends only if enough distinct sums exist, and prizes has
        // eight.
        while (drawn.Count <= OtherPrizes.Length)
            if (round.Dice.Pick(prizes) * arrival.Bet is var coins && !drawn.Contains(coins))
                drawn.Add(coins);
        round.Keep(new Pick([.. drawn.Skip(1)], 0, []));
        round.PayFeature(PrizePay, drawn[0]);
    }

    static void PlayBoxes(Round round, MapArrival arrival)
    {
        int grade = WantedBox(round) is >= 0 and int wanted ? wanted : round.Dice.Pick(grades);
        long[] boxes = [.. MoneyBoxes.Select(box => box.Bets * arrival.Bet * FactorOf(arrival.Step))];
        round.Keep(new Pick([], grade, boxes));
        round.PayFeature(BoxPay, boxes[grade]);
    }

    int[] Expanded(int[] cells)
    {
        // Each wild adds the mask of its reel, found by cell % columns: with five columns, cell 7
        // fills reel 2. A second wild on the same reel changes nothing.
        long wilds = MaskOf(cells, SymbolKinds.Wild), filled = 0;
        foreach (int cell in Grid.CellsOf(wilds))
            filled |= Main.MaskOf(cell % Main.Sheet.Columns);
        return Grid.With(cells, filled, TallWild);
    }
}
