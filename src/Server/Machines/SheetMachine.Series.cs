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
        if (Sheet.Respins is not { } respins || round.Kind != RoundKind.Paid || state.IsInSeries)
            return;
        if (round.Wants(Scenario.Respins) || (round.Wanted == "" && round.Dice.Hits(respins.Chance)))
        {
            state.RespinsLeft = respins.Spins;
            round.StartsRespins = true;
        }
    }

    protected virtual bool StartsLink(int[] cells) =>
        Sheet.Link is { } link && Count(cells, SymbolKinds.Link) >= link.Needed;

    protected virtual void StartLink(Round round)
    {
        if (round.Kind == RoundKind.Respin || !StartsLink(round.Cells))
            return;
        MachineState state = round.State;
        state.LinkLeft = Sheet.Link!.Spins;
        state.LinkPlayed = 0;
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
        for (int cell = 0; cell < cells.Length; cell++)
            if (state.LinkCoins[cell] > 0)
                cells[cell] = state.Cells[cell];
        round.Cells = cells;
        if (Land(round, cells))
            state.LinkLeft = Sheet.Link!.Spins;
        if (Array.TrueForAll(state.LinkCoins, coins => coins > 0))
            state.LinkLeft = 0;
        if (state.LinkLeft > 0)
            return;
        round.PayFeature(LinkFeature, state.LinkCoins.Sum(), MaskOf(cells, SymbolKinds.Link));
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
                round.State.LinkCoins[cell] = Math.Max(1, (long)(round.Dice.Pick(Sheet.Link!.Values) * round.State.BetInForce));
                landed = true;
            }
        return landed;
    }

    static void EndLink(MachineState state)
    {
        state.LinkPlayed = 0;
        state.LinkCoins = [];
        state.Cells = state.CellsBelowLink;
        state.CellsBelowLink = [];
    }
}
