/*
 * Settles the expansion of free spins: which symbol is chosen, which reels it fills and what that
 * pays. PlayFeatures draws the symbol when free spins start and in other rounds pays for the reels
 * that Filled marks, while Extras writes the symbol and the reel flags into the record. ShownWinOf
 * works out the same win from those extras alone. The symbol stays in State1075 until EndFreeSpins
 * clears it.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1075;

public sealed class State1075 : MachineState
{
    /// <summary>The symbol that expands in the running free spins, or 0.</summary>
    public int Chosen { get; set; }
}

/// <summary>The lines are paid as they land, and the chosen symbol once more after it has filled its reels.</summary>
public sealed class Outcomes1075(MachineSheet sheet) : SheetMachine<State1075>(sheet)
{
    public override long ShownWinOf(SpinData record, int feature) =>
        ExpansionPay((int)Chosen.In(record.extras), Expands.AllIn(record.extras).Count(flag => flag == 1), record.bet);

    public override string? FindFault(SpinData record) => FindExtrasFault(record.extras, record.free_total > 0);

    /// <summary>
    /// Once a free spin has been used, the grid returns as it stood after its expansion. Before
    /// that the cells stay as they landed.
    /// </summary>
    protected override int[] CellsAtEntry(MachineState state) =>
        state.FreeLeft < state.FreeTotal ? Grid.With(state.Cells, Filled(state, state.Cells), Own(state).Chosen) : state.Cells;

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Expansion => cells => IsQuiet(round, cells) && CountReels(round.State, cells) == 3 && LineWin(round, cells) > 0,
        LoneExpansion => cells => IsQuiet(round, cells) && CountReels(round.State, cells) > 0 && LineWin(round, cells) == 0,
        BigExpansion => cells => IsQuiet(round, cells) && CountReels(round.State, cells) == 4,
        CoveredBook => cells => FreeSpinsFor(round.State, cells) > 0 && (Filled(round.State, cells) & MaskOf(cells, SymbolKinds.Scatter)) != 0,
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) =>
        round.Wanted == CoveredBook ? id => id == Book || id == Own(round).Chosen : base.WelcomeFor(round);

    protected override void PlayFeatures(Round round)
    {
        State1075 state = Own(round);
        // The round that starts the free spins only draws the symbol; the else keeps it from
        // paying an expansion too.
        if (round.StartsFreeSpins)
            state.Chosen = round.Dice.Between(1, Choices);
        else if (CountReels(state, round.Cells) is > 0 and int reels)
            round.PayFeature(ExpandPay, ExpansionPay(state.Chosen, reels, state.BetInForce));
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        long filled = round is { Kind: RoundKind.Free } ? Filled(state, round.Cells) : 0;
        // Cells are numbered row by row, so bits 0 to 4 are the first row. A filled reel has all
        // its cells set, and that one bit speaks for it.
        return NewExtras().Set(Chosen, Own(state).Chosen).Set(Expands, Enumerable.Range(0, Reels).Select(reel => filled >> reel & 1));
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).Chosen = 0;
    }

    /// <summary>
    /// Filled sets whole reels only, so the division is exact: 9 cells / 3 rows = 3 reels.
    /// </summary>
    int CountReels(MachineState state, int[] cells) => (int)long.PopCount(Filled(state, cells)) / Main.Sheet.Rows;

    /// <summary>The cells of the reels that show the chosen symbol; none unless they are enough to pay.</summary>
    long Filled(MachineState state, int[] cells)
    {
        int chosen = Own(state).Chosen;
        long filled = 0;
        foreach (int cell in Grid.CellsOf(Grid.MaskOf(cells, chosen)))
            filled |= Main.MaskOf(cell % Reels);
        // Two reels of Aces give 6 / 3 = 2, which pays 0, so nothing is filled. Two of the Pharaoh
        // have a pay of 3 and can be.
        return ExpansionPay(chosen, (int)long.PopCount(filled) / Main.Sheet.Rows, state.BetInForce) > 0 ? filled : 0;
    }
}
