namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

/// <summary>
/// Decides the outcomes of a machine by its sheet alone: wins, free spins, respins, links and jackpots. A machine with more
/// to it derives from this and overrides the steps in which it differs.
/// </summary>
public partial class SheetMachine
{
    readonly PayTable payTable;

    public SheetMachine(MachineSheet sheet)
    {
        Sheet = sheet;
        Main = new ReelSet(sheet.MainSet);
        LinkSet = sheet.Link is { } link && link.Set != sheet.MainSet.Name
            ? new ReelSet(Array.Find(sheet.Sets, set => set.Name == link.Set)!) : Main;
        payTable = new PayTable(sheet, sheet.MainSet.Columns, sheet.Lines);
        kinds = new SymbolKinds[sheet.Symbols.Max(s => s.Id) + 1];
        foreach (SymbolSheet symbol in sheet.Symbols)
            kinds[symbol.Id] = symbol.Kinds;
    }

    public MachineSheet Sheet { get; }

    protected ReelSet Main { get; }

    /// <summary>The reels that a link is played on.</summary>
    protected ReelSet LinkSet { get; }

    /// <summary>The memory of a player who has never been here. Its type is the one that is read from the player's file.</summary>
    public virtual MachineState NewState() => new();

    /// <summary>Plays one spin to its end and fills the record for the client.</summary>
    public void Play(Round round)
    {
        MachineState state = round.State;
        bool wasFree = state.IsInFreeSpins;
        FollowScenario(round);
        round.Record.bet = state.BetInForce;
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
        Fill(round, wasFree);
        Settle(round, wasFree);
        CheckGranted(round);
    }

    protected virtual void PlayReels(Round round)
    {
        round.Cells = Draw(round);
        PayReels(round);
        PayJackpots(round);
        StartLink(round);
        StartFreeSpins(round);
        StartRespins(round);
    }

    protected virtual void PayReels(Round round) => payTable.Pay(round.Cells, round.State.BetInForce, round.Pays);

    /// <summary>How many symbols of a kind the cells show.</summary>
    protected int Count(int[] cells, SymbolKinds kind)
    {
        int count = 0;
        foreach (int id in cells)
            if (kinds[id].HasFlag(kind))
                count++;
        return count;
    }

    /// <summary>The cells that show a symbol of a kind.</summary>
    protected long MaskOf(int[] cells, SymbolKinds kind)
    {
        long mask = 0;
        for (int cell = 0; cell < cells.Length; cell++)
            if (kinds[cells[cell]].HasFlag(kind))
                mask |= 1L << cell;
        return mask;
    }

    /// <summary>
    /// Hands out the win. The wins of free spins, and of respins that are paid together, wait for the end of their series,
    /// since the client books them only then.
    /// </summary>
    void Settle(Round round, bool wasFree)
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
        {
            state.FreeTotal = 0;
            state.FreeMultiplier = 1;
            state.Choice = -1;
        }
        if (state.LinkPlayed > 0 && state.LinkLeft == 0)
            EndLink(state);
        if (!state.IsInSeries)
            state.SeriesBet = 0;
    }
}
