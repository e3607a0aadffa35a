/*
 * Settles the free spins in which Santa lands: PayReels picks a toy, pays the grid with that toy's
 * cells turned wild, and keeps both as a Present. Extras and Amend read the Present back later.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1011;

/// <summary>Santa's gift turns every toy of one kind wild before the lines pay.</summary>
public sealed class Outcomes1011(MachineSheet sheet) : SheetMachine(sheet)
{
    sealed record Present(int Toy, int[] Cells);

    /// <summary>
    /// Tests for LastToy because PayReels picks that toy in these wanted rounds. Gift asks for at
    /// least three of it, MissingGift for none.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Gift => cells => cells.Contains(Santa) && cells.Count(id => id == LastToy) > 2,
        MissingGift => cells => cells.Contains(Santa) && !cells.Contains(LastToy),
        _ => base.FitFor(round),
    };

    protected override void PayReels(Round round)
    {
        int[] cells = round.Cells;
        if (round.Kind == RoundKind.Free && cells.Contains(Santa))
        {
            // Wanted rounds skip the dice, so that the toy is the one FitFor looked for.
            int toy = round.Wanted is Gift or MissingGift ? LastToy : round.Dice.Between(FirstToy, LastToy);
            cells = round.Keep(new Present(toy, Grid.With(cells, Grid.MaskOf(cells, toy), Wild))).Cells;
            round.Mark(Gift);
        }
        PayGrid(round, cells);
    }

    /// <summary>
    /// SlotMachine1011 reads the toy as its first extra; an empty list means no gift.
    /// </summary>
    protected override long[] Extras(MachineState state, Round? round) => round?.Find<Present>() is { } present ? [present.Toy] : [];

    /// <summary>Who comes back finds the wilds.</summary>
    protected override void Amend(Round round) => round.State.Cells = round.Find<Present>()?.Cells ?? round.Cells;
}
