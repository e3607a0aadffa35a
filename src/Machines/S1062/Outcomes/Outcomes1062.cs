/*
 * Decides the spins of the main reels and leads through the features that their candies and
 * scatters start. PlayReels goes to PlayGame while a small game runs, and otherwise to
 * PlayMainReels, which draws a grid, fixes its direct pays and lists the candies still to be
 * played. GoOn starts them one at a time and pays the grid when none is left. A free spin's win
 * goes to the base candy that started the series, or to ScatterWin, and Settle hands over what the
 * course has credited. The state lasts between spins, while a Course lives for one.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1062;

/// <summary>
/// Free games and small games lie inside each other, so they are counted here; to the base class each of their spins is a respin.
/// A grid pays nothing until its last candy has been played.
/// </summary>
public sealed partial class Outcomes1062(MachineSheet sheet) : SheetMachine<State1062>(sheet)
{
    const double MysteryChance = 1 / 90.0, PotRiseChance = 0.1;

    /// <summary>
    /// The weights add up to 98,717, of which ids 33 to 40 have 95,900, so about 97 of 100 candies
    /// pay directly.
    /// </summary>
    static readonly (int Id, int Weight)[] candies =
    [
        (21, 1), (22, 6), (23, 30), (24, 100), (25, 250), (26, 200), (27, 110), (28, 40), (29, 520), (30, 520), (31, 520), (32, 520),
        (33, 30_000), (34, 26_000), (35, 17_000), (36, 11_000), (37, 6_000), (38, 4_000), (39, 1_500), (40, 400),
    ];

    /// <summary>What a spin has led to, beyond the state that it leaves.</summary>
    sealed class Course
    {
        public bool IsMystery, StartsSeries, EndsFeature;
        public int EndedSeries, EndedTotal;
        public long Credit, FeatureTotal;
        public SmallGame? Played;
    }

    protected override ReelSet ReelsOf(MachineState state) => Own(state).Game is { } game ? Set(NameOf(game.Candy)) : MainReelsOf(Own(state));

    protected override void PlayReels(Round round)
    {
        State1062 state = Own(round);
        Course course = round.Keep(new Course());
        if (state.Game is { } game)
            PlayGame(round, course, game);
        else
            PlayMainReels(round, course);
        // One respin is kept open while a game or series runs. The true counts are in the state,
        // and the base class just has to grant the next spin.
        state.RespinsLeft = state.Game is not null || state.Series != 0 ? 1 : 0;
    }

    protected override void Settle(Round round, bool wasFree) => round.Credit = round.Find<Course>()!.Credit;

    protected override bool IsQuiet(Round round, int[] cells) => !cells.Any(id => IsCandy(id)) && SpinsOfScatters(Own(round), cells) == 0;

    protected override bool Suits(Round round, int[] cells) => true;

    /// <summary>
    /// Grids for wished candies must be quiet before FillCandies puts the wishes in, or drawn
    /// candies and scatters would start features of their own.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) =>
        round.Wanted is ScatterSpins or GameAndScatters ? cells => SpinsOfScatters(Own(round), cells) > 0 && !cells.Any(id => IsCandy(id))
        : Wishes.ContainsKey(round.Wanted) ? cells => IsQuiet(round, cells)
        : base.FitFor(round);

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted is ScatterSpins or GameAndScatters ? id => id == Scatter : base.WelcomeFor(round);

    /// <summary>
    /// Rounds to whole coins, with halves going to the even neighbour: 2.5 becomes 2 and 3.5
    /// becomes 4.
    /// </summary>
    static long Coins(MachineState state, double bets) => (long)Math.Round(bets * state.BetInForce);

    ReelSet MainReelsOf(State1062 state) => state.Series == 0 ? Main : Set("free");

    int SpinsOfScatters(State1062 state, int[] cells)
    {
        int[] counts = state.Series == 0 ? Sheet.FreeSpins!.Counts : Sheet.FreeSpins!.MoreCounts!;
        int scatters = Count(cells, SymbolKinds.Scatter);
        // No scatter is answered first, as it would give index -1. More scatters than the table
        // has entries take the last one.
        return scatters == 0 ? 0 : counts[Math.Min(scatters, counts.Length) - 1];
    }

    void PlayMainReels(Round round, Course course)
    {
        State1062 state = Own(round);
        if (state.Series != 0)
        {
            round.IsFreeSpin = true;
            // LastSpinGame makes this the last spin of the series, whatever was left.
            state.SeriesLeft = round.Wanted == LastSpinGame ? 0 : state.SeriesLeft - 1;
        }
        else if (round.Happens(Mystery, MysteryChance))
        {
            course.IsMystery = true;
            state.PotStep = 0;
            round.Reels = Set("mystery");
        }
        int[] cells = round.Cells = Draw(round);
        // Forced cells keep the candies they were given.
        if (round.Forced is null)
            FillCandies(round, cells);
        // Each wild in the grid has one chance to raise the pot, up to TopPotStep.
        for (int wilds = Count(cells, SymbolKinds.Wild); wilds > 0; wilds--)
            if (state.PotStep < TopPotStep && round.Dice.Hits(PotRiseChance))
                state.PotStep++;
        CandyGrid grid = state.InUse();
        grid.Ids = cells;
        // Jackpots and direct candies have their worth from the start. Game and free candies begin
        // at 0 and fill up while they are played.
        grid.Pays = [.. cells.Select(id => id is >= FirstJackpot and < FirstFree ? TakeJackpot(round, id - FirstJackpot) : id is >= FirstDirect and <= LastCandy ? Coins(state, DirectPays[id - FirstDirect]) : 0)];
        // Games go first, and at most one free candy follows. Inside a series free candies don't
        // wait here; CountFreeGame receives their spins as an extension.
        grid.Waiting = [.. ListPopOrder().Where(cell => IsGame(cells[cell])), .. ListPopOrder().Where(cell => IsFree(cells[cell]) && state.Series == 0).Take(1)];
        GoOn(round, course);
    }

    /// <summary>The strips only say where candies lie. What is in them is drawn here.</summary>
    void FillCandies(Round round, int[] cells)
    {
        State1062 state = Own(round);
        bool hasScatters = SpinsOfScatters(state, cells) > 0, hasSeries = hasScatters;
        // Jackpot ids below this one aren't open to the current grade. With five ranges and grade
        // 3 it is FirstJackpot + 2, so the first two are replaced.
        int bestJackpot = FirstJackpot + Sheet.BenefitRanges.Length - BenefitGrade(state);
        for (int cell = 0; cell < cells.Length; cell++)
        {
            if (!IsCandy(cells[cell]))
                continue;
            int id = round.Dice.Pick(candies);
            // A free candy can't join scatter spins or a second free candy, and a game can't share
            // a free spin with scatters. Such candies become the one at FirstDirect.
            bool collides = IsFree(id) && hasSeries || IsGame(id) && hasScatters && state.Series != 0;
            cells[cell] = collides || id < bestJackpot ? FirstDirect : id;
            hasSeries |= IsFree(id);
        }
        // Wishes overwrite random cells but spare the scatters, which GameAndScatters needs.
        // Without an entry for the scenario nothing is placed.
        int[] places = round.Dice.Shuffled(Enumerable.Range(0, Cells).Where(cell => cells[cell] != Scatter));
        foreach ((int id, int cell) in Wishes.GetValueOrDefault(round.Wanted, []).Zip(places))
            cells[cell] = id;
    }

    /// <summary>Starts the next feature of the grid in use, or pays the grid.</summary>
    void GoOn(Round round, Course course)
    {
        State1062 state = Own(round);
        CandyGrid grid = state.InUse();
        if (grid.Waiting is [var cell, ..])
        {
            // Taken off the list and made current before it starts, because the feature's wins are
            // added to the cell at Current.
            grid.Waiting.RemoveAt(0);
            grid.Current = cell;
            if (IsGame(grid.Ids[cell]))
                StartGame(round, grid.Ids[cell]);
            else
                StartSeries(round, course, grid.Ids[cell], FreeCounts[grid.Ids[cell] - FirstFree]);
            return;
        }
        // -1 tells that no candy is being played. BookedWinOf reads it as the sign that the grid
        // can be booked.
        grid.Current = -1;
        long win = PayCandyGrid(round, grid, IsFree(state.Series) ? CandyFreePay : 0);
        int spins = SpinsOfScatters(state, grid.Ids);
        if (state.Series != 0)
        {
            // Inside a series scatters and free candies both add spins, and the grid's win is
            // gathered instead of credited.
            CountFreeGame(round, course, win, spins + grid.Ids.Where(id => IsFree(id)).Sum(id => FreeCounts[id - FirstFree]));
            return;
        }
        course.Credit = win;
        if (spins > 0)
            StartSeries(round, course, Scatter, spins);
    }

    void CountFreeGame(Round round, Course course, long win, int moreSpins)
    {
        State1062 state = Own(round);
        if (state.Series == Scatter)
            state.ScatterWin += win;
        else
            state.Base.Pays[state.Base.Current] += win;
        state.SeriesLeft += moreSpins;
        state.SeriesTotal += moreSpins;
        if (state.SeriesLeft > 0)
            return;
        // The course copies the series before the state is cleared. ScatterWin is 0 after candy
        // spins, so these credit nothing here; their win is in the base grid, which GoOn then
        // continues or pays.
        course.EndsFeature = true;
        course.EndedSeries = state.Series;
        course.EndedTotal = state.SeriesTotal;
        course.Credit = state.ScatterWin;
        state.ScatterWin = state.Series = state.SeriesTotal = 0;
        if (course.EndedSeries != Scatter)
            GoOn(round, course);
    }

    static void StartSeries(Round round, Course course, int series, int spins)
    {
        State1062 state = Own(round);
        state.Series = series;
        state.SeriesLeft = state.SeriesTotal = spins;
        // The free grid starts with the symbols of the base grid, so the picture stays the same
        // until the first free spin.
        state.Free = new CandyGrid { Ids = state.Base.Ids };
        course.StartsSeries = true;
        round.StartsFreeSpins = true;
        round.Mark(series == Scatter ? ScatterSpins : "candy spins");
    }

    /// <summary>Tells its lines and candies, and answers with all that it has won. Its features have told their pays already.</summary>
    long PayCandyGrid(Round round, CandyGrid grid, int feature)
    {
        List<SpinData.Pay> lines = [];
        Main.PayTable.Pay(grid.Ids, round.State.BetInForce, lines);
        foreach (SpinData.Pay line in lines)
            round.Pays.Add(new SpinData.Pay { line = line.line, pos = line.pos, ori = line.ori, pay = line.pay, mul = line.mul, feature = feature });
        // Game and free candies are left out of the pays but not out of the answer. Lines of 40, a
        // direct candy of 100 and a game of 500 tell 140 and return 640.
        foreach ((int id, long coins) in grid.Ids.Zip(grid.Pays))
            if (coins > 0 && !IsGame(id) && !IsFree(id))
                round.PayFeature(feature, coins, jackpot: id < FirstFree ? id - FirstJackpot : -1);
        return lines.Sum(line => line.pay) + grid.Pays.Sum();
    }
}
