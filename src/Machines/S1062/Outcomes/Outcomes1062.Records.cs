/*
 * Translates the state and course of a spin into the records that the client reads. Enter
 * describes the state to a player who comes in, Amend corrects the counts and totals of a played
 * spin, and Extras adds the grids, boards and modes to both. CountsOf is shared by Enter and
 * Amend, so the counts read the same after a reload. ShownWinOf and BookedWinOf go the other way
 * and read wins back out of finished records.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1062;

/// <summary>Spin match goes by the counts of free spins, the other games by those of a link. A feature's last record already starts the next.</summary>
partial class Outcomes1062
{
    public override EnterData Enter(MachineState state, Dice dice)
    {
        State1062 own = Own(state);
        // Id 0 in the first cell means that no grid has been drawn yet. A new player gets one
        // without a win, and it is stored, so it stays until the first spin.
        if (own.Base.Ids[0] == 0)
            own.Base.Ids = Draw(new Round(state, dice) { Wanted = Scenario.NoWin, Reels = Main });
        EnterData record = base.Enter(state, dice);
        record.syms = own.InUse().Ids;
        record.respin = 0;
        record.free_coin = own.ScatterWin;
        (record.free_remained, record.free_total, record.link_respin, record.link_respin_cnt) = CountsOf(own);
        return record;
    }

    public override long ShownWinOf(SpinData record, int feature)
    {
        // The board's amounts count as a win once the record has a pay of this feature; before
        // that the game is still running.
        bool hasEnded = record.pays!.Any(pay => pay.feature == feature);
        return hasEnded ? BoardPays.AllIn(record.extras).Sum() : 0;
    }

    public override long? BookedWinOf(SpinData record, ref long held)
    {
        long[] extras = record.extras!;
        long lines = record.pays!.Where(pay => pay is { feature: 0, line: > 0 }).Sum(pay => pay.pay);

        // Free spins that no candy of the base grid has started are those of scatters.
        bool isScatterGame = ScatterFreeEnded.In(extras) > 0 || WaitingFreeTotal.In(extras) > 0 && BaseCandy.In(extras) < 0 && !record.free_start;
        // While a candy is being played out, its win still goes into a grid, and it is booked when
        // that grid pays. Counting it here would book it twice.
        if (FreeCandy.In(extras) >= 0 || BaseCandy.In(extras) >= 0)
            return 0;
        if (!isScatterGame)
            return lines + BasePays.AllIn(extras).Sum();
        // The wins of scatter spins pile up in held and are booked together with the last one.
        // Spins of 30 and 50 answer 0 and then 80, and leave held at 0.
        held += lines + FreePays.AllIn(extras).Sum();
        long credit = ScatterFreeEnded.In(extras) > 0 ? held : 0;
        held -= credit;
        return credit;
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        State1062 own = Own(state);
        Course course = round?.Find<Course>() ?? new Course();
        // The game just played comes first: after its last spin the state has no game, or already
        // the next one, but the record must show the finished board.
        SmallGame board = course.Played ?? own.Game ?? new SmallGame();
        int mode = own.Game?.Candy ?? (IsFree(own.Series) ? own.Series : 0);
        return NewExtras()
            .Set(PotStep, own.PotStep).Set(IsMystery, course.IsMystery).Set(NextMode, mode).Set(CurrentMode, mode).Set(FreeCountList, FreeCounts)
            .Set(BasePays, own.Base.Pays).Set(BaseIds, own.Base.Ids).Set(BaseCandy, own.Base.Current)
            .Set(FreePays, own.Free.Pays).Set(FreeIds, own.Free.Ids).Set(FreeCandy, own.Free.Current)
            .Set(BoardPays, board.Pays).Set(BoardIds, board.Ids).Set(MatchSpinsLeft, own.Game is { Candy: SpinMatch } match ? match.Left : 0)
            .Set(DropPayList, DropPays.Select(bets => Coins(state, bets))).Set(UpgradePayList, UpgradePays.Select(bets => Coins(state, bets)))
            .Set(CandyFreeEnded, IsFree(course.EndedSeries)).Set(ScatterFreeEnded, course.EndedSeries == Scatter)
            .Set(WaitingFreeLeft, own.SeriesLeft).Set(WaitingFreeTotal, own.SeriesTotal);
    }

    protected override void Amend(Round round)
    {
        State1062 state = Own(round);
        Course course = round.Find<Course>()!;
        SpinData record = round.Record;
        record.respin = 0;
        (record.free_remained, record.free_total, record.link_respin, record.link_respin_cnt) = CountsOf(state);
        // A spin match that hasn't played a spin yet has just been started, and the client counts
        // its spins as free spins.
        record.free_start = course.StartsSeries || state.Game is { Candy: SpinMatch, Played: 0 };
        if (!course.EndsFeature)
            return;
        // The state is already cleared when a feature ends, so its total comes from the course. If
        // another feature has started, that one's counts stay.
        if (record.free_total == 0 && state.Game is null)
            record.free_total = course.EndedTotal > 0 ? course.EndedTotal : course.Played is { Candy: SpinMatch } ? MatchSpins : 0;
        // The number of spins played is gone from the state too, and is taken from the finished
        // board.
        if (state.Game is null && course.Played is { Candy: not SpinMatch } board)
            record.link_respin_cnt = board.Played;
        record.next_reels = MainReelsOf(state).Texts(false);
        state.SeenSet = "";
        TellTotal(record, course.FeatureTotal);
        // The end of candy spins has a total of its own, besides that of a small game that may
        // have ended in the same spin. It is the amount gathered on the free candy of the base
        // grid.
        if (IsFree(course.EndedSeries))
            TellTotal(record, state.Base.Pays.Where((_, cell) => IsFree(state.Base.Ids[cell])).Sum());
    }

    /// <summary>Only for the client's information: its parts have been among the pays.</summary>
    static void TellTotal(SpinData record, long coins)
    {
        // A feature that has won nothing adds no entry.
        if (coins == 0)
            return;
        record.pays = [.. record.pays!, new SpinData.Pay { ori = coins, pay = coins, mul = 1, feature = TotalPay }];
        record.earn += coins;
    }

    /// <summary>
    /// Spin match takes over the free spin counts and hides those of a series around it. The other
    /// boards use the link counts, so both can be told side by side.
    /// </summary>
    static (int FreeLeft, int FreeTotal, int LinkLeft, int LinkPlayed) CountsOf(State1062 state) => state.Game switch
    {
        null => (state.SeriesLeft, state.SeriesTotal, 0, 0),
        { Candy: SpinMatch } match => (match.Left, MatchSpins, 0, 0),
        var board => (state.SeriesLeft, state.SeriesTotal, board.Left, board.Played),
    };
}
