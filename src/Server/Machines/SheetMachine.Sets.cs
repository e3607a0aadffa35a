namespace Pelmora.Server.Machines;

/// <summary>Machines with several sets of reels: in place of the main one, following it, or beside it.</summary>
public partial class SheetMachine
{
    readonly Dictionary<string, ReelSet> sets;
    readonly ReelSet[] followers;

    protected ReelSet Main { get; }

    /// <summary>The reels that a link is played on.</summary>
    protected ReelSet LinkSet { get; }

    /// <summary>A set of the sheet, by its name.</summary>
    protected ReelSet Set(string name) => sets[name];

    /// <summary>The reels that spin now. The client is sent their strips whenever these change.</summary>
    protected virtual ReelSet ReelsOf(MachineState state) =>
        state.IsInFreeSpins && Sheet.FreeSpins?.Set is { } name ? Set(name) : Main;

    /// <summary>The windows that spin beside those reels now, in the client's order.</summary>
    protected virtual ReelSet[] FurtherWindowsOf(MachineState state) => [];

    /// <summary>A grid of a set: the next of the forced ones, or by chance.</summary>
    protected int[] DrawSet(Round round, ReelSet reels) => TakeForced(round, reels) ?? reels.Draw(round.Dice, round.State.IsInFreeSpins);

    /// <summary>Draws the sets that follow the reels, and the further windows.</summary>
    protected virtual void DrawOtherSets(Round round)
    {
        foreach (ReelSet follower in followers)
            round.Followers[follower.Sheet.Name] = DrawSet(round, follower);
        foreach (ReelSet window in FurtherWindowsOf(round.State))
            round.Windows.Add(new Window(window, DrawSet(round, window)));
    }

    protected virtual void PayWindow(Round round, Window window) => window.Reels.PayTable.Pay(window.Cells, round.State.BetInForce, window.Pays);

    int[]? TakeForced(Round round, ReelSet reels)
    {
        int end = round.ForcedUsed + reels.CellCount;
        if (round.Forced is not { } forced || forced.Length < end || !Array.TrueForAll(forced, id => Sheet.FindSymbol(id) is not null))
            return null;
        int[] cells = forced[round.ForcedUsed..end];
        round.ForcedUsed = end;
        return cells;
    }
}
