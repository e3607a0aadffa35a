/*
 * Starts respins and runs links, with all progress kept in the player's MachineState. StartLink
 * stores the grid that set the link off and gives its link symbols their coins. Each link round
 * then goes through PlayLink, which keeps filled cells and pays once, when no spins are left.
 * Settle calls EndLink after the record is filled, since the record still needs the link's
 * numbers.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Respins, and links: respins that hold what has landed.</summary>
public partial class SheetMachine
{
    /// <summary>The feature number of what a link has collected.</summary>
    protected const int LinkFeature = 1;

    protected virtual void StartRespins(Round round)
    {
        MachineState state = round.State;
        if (Sheet.Respins is not { } respins || state.IsInSeries || !StartsRespins(round, respins))
            return;
        // Set, not added: a respin that earns more starts again at the sheet's full number.
        state.RespinsLeft = respins.Spins;
        round.StartsRespins = round.Kind == RoundKind.Paid;
    }

    protected virtual bool StartsRespins(Round round, RespinSheet respins) =>
        respins.HoldsWildReels ? HasNewWildReel(round)
        : round.Kind == RoundKind.Paid && (round.Wants(Scenario.Respins) || (round.Wanted == "" && round.Dice.Hits(respins.Chance)));

    protected virtual bool StartsLink(int[] cells) =>
        Sheet.Link is { } link && Count(cells, SymbolKinds.Link) >= link.Needed;

    protected virtual void StartLink(Round round)
    {
        if (round.Kind == RoundKind.Respin || !StartsLink(round.Cells))
            return;
        MachineState state = round.State;
        state.LinkLeft = Sheet.Link!.Spins;
        state.LinkPlayed = 0;
        // Must come before Land, which takes a zero for an empty cell.
        state.LinkCoins = new long[LinkSet.CellCount];
        state.CellsBelowLink = round.Cells;
        Land(round, round.Cells);
    }

    protected virtual void PlayLink(Round round)
    {
        MachineState state = round.State;
        state.LinkPlayed++;
        state.LinkLeft--;
        int[] cells = LinkSet.Draw(round.Dice, state.IsInFreeSpins);
        // Play replaces state.Cells only after this method, so it still shows the previous grid
        // here.
        for (int cell = 0; cell < cells.Length; cell++)
            if (state.LinkCoins[cell] > 0)
                cells[cell] = state.Cells[cell];
        round.Cells = cells;
        // The spin is counted first, so with 3 spins a landing takes LinkLeft from 3 to 2 and back
        // to 3.
        if (Land(round, cells))
            state.LinkLeft = Sheet.Link!.Spins;
        bool isFull = Array.TrueForAll(state.LinkCoins, coins => coins > 0);
        // Overrides the refill above, as no cell is left to land on.
        if (isFull)
            state.LinkLeft = 0;
        if (state.LinkLeft > 0)
            return;
        round.PayFeature(LinkFeature, state.LinkCoins.Sum() * (isFull ? Sheet.Link!.FullMultiplier : 1), MaskOf(cells, SymbolKinds.Link));
        if (state.FreeWaits)
        {
            state.FreeWaits = false;
            round.StartsFreeSpins = true;
        }
    }

    /// <summary>Gives every link symbol in an empty cell its worth, and tells whether there was one.</summary>
    bool Land(Round round, int[] cells)
    {
        bool landed = false;
        for (int cell = 0; cell < cells.Length; cell++)
            if (round.State.LinkCoins[cell] == 0 && kinds[cells[cell]].HasFlag(SymbolKinds.Link))
            {
                // At least 1, because a worth cut down to 0 would leave the cell looking empty.
                round.State.LinkCoins[cell] = Math.Max(1, WorthOf(round, cells[cell]));
                landed = true;
            }
        return landed;
    }

    long WorthOf(Round round, int symbol)
    {
        long worth = Sheet.FindSymbol(symbol)!.Worth, bet = round.State.BetInForce;
        // A fixed worth is in hundredths of the bet: 250 at a bet of 40 gives 100.
        return worth > 0 ? worth * bet / 100 : (long)(round.Dice.Pick(Sheet.Link!.Values) * bet);
    }

    static void EndLink(MachineState state)
    {
        state.LinkPlayed = 0;
        state.LinkCoins = [];
        // Play has stored the link's grid in Cells, so the one below must return before it is
        // cleared.
        state.Cells = state.CellsBelowLink;
        state.CellsBelowLink = [];
    }
}
