/*
 * Decides what a round of this machine draws, pays and collects, on top of the general sheet
 * machine. Draw moves the walking wilds, PaidGrid lays them over the drawn cells, and PlayFeatures
 * turns the winning ingredients into bonus spins or a new wild. Shelf and bonus spins are kept for
 * each bet, while the walkers belong to the whole state. Extras writes all of it into the numbers
 * that the sheet lays out.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1014;

/// <summary>What one bet has collected.</summary>
public sealed class Kitchen1014
{
    public int BonusSpins { get; set; }
    /// <summary>
    /// Holds 0 or 1 for each place in Ingredients, so Shelf[2] stands for symbol 8.
    /// </summary>
    public int[] Shelf { get; set; } = new int[Ingredients.Length];
}

public sealed class State1014 : MachineState
{
    public PerBet<Kitchen1014> Kitchens { get; set; } = [];

    /// <summary>The cells of the walking wilds, in the order of their entrance.</summary>
    public int[] Walkers { get; set; } = [];
}

/// <summary>A record shows what lands below the walking wilds, and pays with them.</summary>
public sealed class Outcomes1014(MachineSheet sheet) : SheetMachine<State1014>(sheet)
{
    /// <summary>Wilds never stand on the first reel.</summary>
    static readonly int[] walkway = [.. Enumerable.Range(0, Cells).Where(cell => cell % Reels > 0)];

    public override string? FindFault(SpinData record) => FindExtrasFault(record.extras);

    protected override int[] Draw(Round round)
    {
        State1014 state = Own(round);
        // The first cells of a shuffled walkway are all different, so the wilds keep their number
        // and share no cell. PaidGrid reads them, so they move before the grid is drawn.
        if (state.Walkers.Length > 0)
            state.Walkers = round.Dice.Shuffled(walkway)[..state.Walkers.Length];
        if (round.Wanted is Meal or MealWithFreeSpins)
            Of(state).Shelf = [0, 1, 1, 1];
        return base.Draw(round);
    }

    /// <summary>
    /// The wilds go into a copy, and the drawn cells stay as they landed.
    /// </summary>
    protected override int[] PaidGrid(Round round, int[] cells) =>
        Own(round).Walkers is { Length: > 0 } walkers ? [.. cells.Select((id, cell) => walkers.Contains(cell) ? WalkingWild : id)] : cells;

    /// <summary>
    /// A wanted ingredient or meal needs a quiet grid, a meal with free spins one that is not. All
    /// three need a win with the first ingredient, the one that Draw leaves missing from the shelf.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted is Ingredient or Meal or MealWithFreeSpins
        ? cells => IsQuiet(round, cells) == (round.Wanted != MealWithFreeSpins) && WinsFirstIngredient(round, cells)
        : base.FitFor(round);

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted == MealWithFreeSpins ? id => id == Scatter || id == Ingredients[0] : base.WelcomeFor(round);

    protected override void PlayFeatures(Round round)
    {
        State1014 state = Own(round);
        Kitchen1014 kitchen = Of(state);
        bool isFree = round.Kind == RoundKind.Free;

        // A meal would be lost where no further wild can enter.
        if (!isFree || state.FreeLeft > 0 && state.Walkers.Length < MostWalkers)
            Collect(round, kitchen);
        // Collect has run by now, so a meal cooked in the starting spin counts too. With a
        // FreeTotal of 10 and 3 bonus spins, both numbers become 13.
        if (round.StartsFreeSpins)
            state.FreeLeft = state.FreeTotal += kitchen.BonusSpins;
        // The count stays in the extras throughout the free spins and is dropped with the last
        // one.
        if (isFree && state.FreeLeft == 0)
            kitchen.BonusSpins = 0;
    }

    protected override long[] Extras(MachineState state, Round? round) => NewExtras()
        .Set(BonusSpins, Of(state).BonusSpins).Set(Collected, Of(state).Shelf).Set(WalkerCount, Own(state).Walkers.Length).Set(WalkerCells, Own(state).Walkers);

    protected override long[] BetExtras(MachineState state) => Extras(state, null);

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).Walkers = [];
    }

    static Kitchen1014 Of(MachineState state) => Own(state).Kitchens.Of(state);

    /// <summary>Every line begins on the first reel, with the symbol that it pays for.</summary>
    static IEnumerable<int> ListWinners(IEnumerable<SpinData.Pay> pays, int[] cells) => pays.Select(pay => cells[Grid.CellsOf(pay.pos).First(cell => cell % Reels == 0)]);

    static void Collect(Round round, Kitchen1014 kitchen)
    {
        // Reading the drawn cells is enough, as no walking wild can stand on the first reel.
        // Symbols that are no ingredient give -1 and are left out.
        foreach (int place in ListWinners(round.Pays, round.Cells).Select(id => Array.IndexOf(Ingredients, id)).Where(place => place >= 0))
            kitchen.Shelf[place] = 1;
        if (kitchen.Shelf.Contains(0))
            return;
        Array.Clear(kitchen.Shelf);
        round.Mark(round.Kind == RoundKind.Free ? "walking wild" : Meal);
        State1014 state = Own(round);
        // At most four of the twelve walkway cells are taken here, because PlayFeatures stops
        // collecting at MostWalkers. The new wild goes last, which keeps the order of entrance.
        if (round.Kind == RoundKind.Free)
            state.Walkers = [.. state.Walkers, round.Dice.Pick<int>([.. walkway.Except(state.Walkers)])];
        else
            kitchen.BonusSpins++;
    }

    bool WinsFirstIngredient(Round round, int[] cells)
    {
        // The trial pays go into a list of their own, so round.Pays is untouched.
        List<SpinData.Pay> pays = [];
        round.Reels.PayTable.Pay(PaidGrid(round, cells), round.State.BetInForce, pays);
        return ListWinners(pays, cells).Contains(Ingredients[0]);
    }
}
