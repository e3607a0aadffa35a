namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using Pelmora.Server.Data;

/// <summary>
/// Decides the outcomes of a machine by its sheet alone: wins, free spins, respins, links and jackpots. A machine with more
/// to it derives from this and overrides the steps in which it differs. One instance serves all players, so it remembers nothing.
/// </summary>
public partial class SheetMachine
{
    readonly SymbolKinds[] kinds;

    public SheetMachine(MachineSheet sheet)
    {
        Sheet = sheet;
        sets = sheet.Sets.ToDictionary(set => set.Name, set => new ReelSet(sheet, set));
        followers = [.. sheet.Sets.Where(set => set.Role == ReelSetRole.Following).Select(set => Set(set.Name))];
        Main = Set(sheet.MainSet.Name);
        LinkSet = sheet.Link is { } link ? Set(link.Set) : Main;
        jackpotNames = [.. sheet.Jackpots.Select(jackpot => Scenario.JackpotNamed(jackpot.Name))];
        kinds = new SymbolKinds[sheet.Symbols.Max(s => s.Id) + 1];
        foreach (SymbolSheet symbol in sheet.Symbols)
            kinds[symbol.Id] = symbol.Kinds;
    }

    public MachineSheet Sheet { get; }

    /// <summary>An empty memory. Its type is the one that is read from the player's file.</summary>
    public virtual MachineState NewState() => new();

    /// <summary>The memory of a player who has never been here, ready to be played.</summary>
    public MachineState NewState(long bet)
    {
        MachineState state = NewState();
        state.Bet = bet;
        Complete(state);
        return state;
    }

    /// <summary>Gives a new memory, or one from an older version, what it lacks.</summary>
    public void Complete(MachineState state)
    {
        if (state.PotGrowth.Length != Sheet.Jackpots.Length)
        {
            state.PotGrowth = HeadStarts();
            state.PotCoins = [];
        }
        if (state.LinkCells.Length != state.LinkCoins.Length)
            state.LinkCells = [.. state.Cells];
    }

    /// <summary>Plays one spin to its end and fills the record for the client.</summary>
    public void Play(Round round)
    {
        MachineState state = round.State;
        bool wasFree = state.IsInFreeSpins;
        FollowScenario(round);
        round.Record.bet = state.BetInForce;
        round.Reels = round.Kind == RoundKind.Link ? LinkReelsOf(state) : ReelsOf(state);
        if (round.Kind == RoundKind.Paid)
            CountBet(state);
        else if (round.Kind == RoundKind.Free)
            state.FreeLeft--;
        else if (round.Kind == RoundKind.Respin)
            state.RespinsLeft--;

        if (wasFree)
            round.Multiplier = state.FreeMultiplier;
        if (round.Kind == RoundKind.Link)
            PlayLink(round);
        else
            PlayReels(round);
        state.Cells = round.Cells;
        state.WindowCells = [.. round.Windows.Select(window => window.Cells)];
        Fill(round, wasFree);
        Amend(round);
        Settle(round, wasFree);
        CheckGranted(round);
    }

    protected virtual void PlayReels(Round round)
    {
        round.Cells = Draw(round);
        DrawOtherSets(round);
        PayReels(round);
        foreach (Window window in round.Windows)
            PayWindow(round, window);
        PayJackpots(round);
        StartLink(round);
        StartFreeSpins(round);
        StartRespins(round);
        PlayFeatures(round);
    }

    protected virtual void PayReels(Round round) => PayGrid(round, PaidGrid(round, round.Cells));

    /// <summary>
    /// The grid that is paid when the reels stop on these cells: with held, expanded or turned symbols. Grids that are only tried
    /// pass here too, so it changes nothing and throws no dice.
    /// </summary>
    protected virtual int[] PaidGrid(Round round, int[] cells) => round.State.Sticky.Over(cells);

    /// <summary>Adds the wins of a grid of the round's reels.</summary>
    protected static void PayGrid(Round round, int[] cells) => round.Reels.PayTable.Pay(cells, round.State.BetInForce, round.Pays);

    /// <summary>The last step of every spin but a link's, for what only this machine has: pots, gauges, wheels, picks.</summary>
    protected virtual void PlayFeatures(Round round)
    {
    }

    /// <summary>Comes after the last record of free spins was filled.</summary>
    protected virtual void EndFreeSpins(MachineState state)
    {
        state.FreeTotal = 0;
        state.FreeMultiplier = 1;
        state.Choice = -1;
    }

    protected bool Is(int symbol, SymbolKinds kind) => kinds[symbol].HasFlag(kind);

    /// <summary>How many symbols of a kind the cells show.</summary>
    protected int Count(int[] cells, SymbolKinds kind) => (int)long.PopCount(MaskOf(cells, kind));

    /// <summary>The cells that show a symbol of a kind.</summary>
    protected long MaskOf(int[] cells, SymbolKinds kind)
    {
        long mask = 0;
        for (int cell = 0; cell < cells.Length; cell++)
            if (Is(cells[cell], kind))
                mask |= 1L << cell;
        return cells.Length == Main.CellCount ? mask & ~Main.HiddenCells : mask;
    }

    /// <summary>How many of the sheet's benefit ranges the chosen bet has reached.</summary>
    protected int BenefitGrade(MachineState state)
    {
        int index = BetTable.IndexOf(state.Bet);
        return Sheet.BenefitRanges.Count(from => index >= from);
    }

    /// <summary>
    /// Hands out the win. The wins of free spins, and of respins that are paid together, wait for the end of their series,
    /// since the client books them only then.
    /// </summary>
    protected virtual void Settle(Round round, bool wasFree)
    {
        MachineState state = round.State;
        bool hasMore = state.FreeLeft > 0 || state.RespinsLeft > 0 || state.LinkLeft > 0;
        state.Held += round.Win;
        if (!(wasFree && hasMore) && !(state.RespinsLeft > 0 && Sheet.Respins is { PaidAtEnd: true }))
        {
            round.Credit = state.Held;
            state.Held = 0;
        }
        if (state.FreeTotal > 0 && !hasMore)
            EndFreeSpins(state);
        if (state.LinkPlayed > 0 && state.LinkLeft == 0)
            EndLink(state);
        CloseSeries(state);
    }

    static void CloseSeries(MachineState state)
    {
        if (state.IsInSeries)
            return;
        state.SeriesBet = 0;
        state.Sticky.Clear();
    }
}
