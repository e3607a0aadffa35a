namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using Pelmora.Server.Data;
using SlotGame.Machine;

/// <summary>What the client is told, in the form of its records.</summary>
public partial class SheetMachine
{
    /// <summary>
    /// The numbers that only this machine understands. They are sent in full length every time, since the client keeps old ones
    /// that are missing.
    /// </summary>
    /// <param name="round">The spin that has just been played, or null when the player enters.</param>
    protected virtual long[] Extras(MachineState state, Round? round) =>
        Sheet.Link is null ? NewExtras() : Sheet.Link.IsReplayed ? ReplayedLinkExtras(round) : LinkExtras(state, round);

    /// <summary>As many zeros as the sheet says, to be filled.</summary>
    protected ExtrasWriter NewExtras() => new(Sheet.ExtrasLength);

    /// <summary>For whatever else a spin's record has to carry, once it is filled: other strips, symbols that stand for others.</summary>
    protected virtual void Amend(Round round)
    {
    }

    /// <summary>Numbers that go with a bet. A machine that sends them once must do so at every change of the bet.</summary>
    protected virtual long[]? BetExtras(MachineState state) => null;

    /// <summary>Opens the machine where the player left it.</summary>
    public virtual EnterData Enter(MachineState state, Dice dice)
    {
        ReelSet reels = ReelsOf(state);
        if (state.LinkLeft == 0 && state.Cells.Length != reels.CellCount)
            state.Cells = state.IsInSeries ? reels.Draw(dice, state.IsInFreeSpins) : Draw(new Round(state, dice) { Wanted = Scenario.NoWin, Reels = reels });
        state.SeesFreeStrips = state.IsInFreeSpins;
        state.SeenSet = reels.Sheet.Name;
        SymbolSheet[] worthy = [.. Sheet.Symbols.Where(s => s.Worth > 0)];
        EnterData record = new()
        {
            slotid = Sheet.Id.ToString(),
            paylines = Sheet.LineMasks,
            paylines2 = Sheet.SecondLines.Length == 0 ? null : [.. Sheet.SecondLines.Select(Sheet.LineMask)],
            bets = BetTable.Amounts,
            bet_extend_levels = BetTable.Levels,
            benefit_ranges = Sheet.BenefitRanges,
            bet = state.Bet,
            syms = CellsAtEntry(state),
            extras = Extras(state, null),
            reels = reels.Texts(state.IsInFreeSpins),
            multi_result = WindowsAtEntry(state, dice),
            direct_pays = worthy.Length == 0 ? null
                : new DirectPayData { syms = [.. worthy.Select(s => s.Id)], pays = [.. worthy.Select(s => s.Worth)] },
            free_choice = state.MustChoose ? 1 : 0,
            choice = state.Choice,
            free_total = state.IsInFreeSpins ? state.FreeTotal : 0,
            free_remained = state.IsInFreeSpins ? state.FreeLeft : 0,
            free_coin = state.Held,
            respin = RespinKind(state),
            link_respin = state.LinkLeft,
            link_respin_cnt = state.LinkPlayed,
        };
        return state.LinkLeft > 0 && Sheet.Link is { TellsReelsBelow: true } ? record.WithGridBelow(state.CellsBelowLink) : record;
    }

    /// <summary>
    /// With the sticky symbols. In a link, what lies below it with what has been collected so far; or the link's own grid, where that
    /// has another size.
    /// </summary>
    protected virtual int[] CellsAtEntry(MachineState state) =>
        state.LinkLeft == 0 ? state.Sticky.Over(state.Cells)
        : state.CellsBelowLink.Length != state.LinkCells.Length ? state.LinkCells
        : [.. state.CellsBelowLink.Select((below, cell) => state.LinkCoins[cell] > 0 ? state.LinkCells[cell] : below)];

    SpinData.MachineData[]? WindowsAtEntry(MachineState state, Dice dice)
    {
        if (FurtherWindowsOf(state) is not { Length: > 0 } windows)
            return null;
        bool free = state.IsInFreeSpins;
        return
        [
            new() { syms = CellsAtEntry(state), reels = ReelsOf(state).Texts(free) },
            .. windows.Select((window, i) => new SpinData.MachineData
            {
                syms = state.WindowCells.ElementAtOrDefault(i) ?? window.Draw(dice, free),
                reels = window.Texts(free),
            }),
        ];
    }

    /// <summary>What the machine offers at the bet that is now chosen.</summary>
    public virtual BetData Offer(MachineState state) => new()
    {
        bet = state.Bet,
        progs = JackpotsAt(state, state.Bet),
        avg_progs = AverageJackpots(state),
        extras = BetExtras(state),
        buy = Buys(state),
    };

    void Fill(Round round, bool wasFree)
    {
        MachineState state = round.State;
        SpinData record = round.Record;
        record.syms = round.Cells;
        record.pays = [.. round.Pays];
        record.ori_earn = round.Pays.Sum(pay => pay.ori) + round.Windows.Sum(window => window.Pays.Sum(pay => pay.ori));
        record.earn = round.Win;
        record.rtp = (int)Math.Round(Sheet.ReturnRate * 100);
        record.allwins_mul = round.Multiplier > 1 ? round.Multiplier : 0;
        record.progs = JackpotsAt(state, state.Bet);
        record.avg_progs = AverageJackpots(state);
        record.extras = Extras(state, round);
        record.buy = Buys(state);
        record.free_start = round.StartsFreeSpins || state.FreeWaits;
        record.free_total = state.FreeTotal;
        record.free_remained = state.FreeLeft;
        record.free_choice = state.MustChoose ? 1 : 0;
        record.respin_start = round.StartsRespins;
        record.respin = RespinKind(state);
        record.link_respin = state.LinkLeft;
        record.link_respin_cnt = state.LinkPlayed;
        if (round.Kind != RoundKind.Link)
            FillStrips(round, wasFree);
        if (round.Windows.Count > 0)
            record.multi_result =
            [
                new() { syms = record.syms, pays = record.pays, reels = round.Reels.Texts(wasFree) },
                .. round.Windows.Select(window => new SpinData.MachineData { syms = window.Cells, pays = [.. window.Pays], reels = window.Reels.Texts(wasFree) }),
            ];
    }

    static void FillStrips(Round round, bool wasFree)
    {
        MachineState state = round.State;
        ReelSetSheet set = round.Reels.Sheet;
        if (set.Name != state.SeenSet || (wasFree != state.SeesFreeStrips && set.FreeStrips is not null))
            round.Record.reels = round.Reels.Texts(wasFree);
        state.SeesFreeStrips = wasFree;
        state.SeenSet = set.Name;
    }

    long[]? AverageJackpots(MachineState state) => state.SeriesBet > 0 ? JackpotsAt(state, state.SeriesBet) : null;

    int RespinKind(MachineState state) => state.RespinsLeft == 0 ? 0 : Sheet.Respins is { PaidAtEnd: true } ? 2 : 1;

    BuyData? Buys(MachineState state) => Sheet.Buys.Length == 0 ? null : new BuyData
    {
        unlock = Sheet.Buys[0].LowestBet,
        list = [.. Sheet.Buys.Select(buy => new BuyDataItem { feature = buy.Feature, coin = PriceOf(buy, state.Bet) })],
    };

    public static long PriceOf(BuySheet buy, long bet) => (long)(buy.Price * bet);
}
