/*
 * Decides what a spin shows and starts: held medals, free spins, the gauge of wilds and the values
 * reported with a result. PlayReels first ages or drops the held medals, then hands over to the
 * base class; Draw picks the cells, DrawOtherSets records the medals that landed, and PlayFeatures
 * fills the gauge. Held medals live in the state, per bet in the base game and in FeatureMedals
 * during free spins, and MedalsOf chooses between them. A Pattern of 0 or more marks super free
 * spins until EndFreeSpins resets it.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using Pelmora.Server.Data;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1052;
using Medal = State1052.Medal;

/// <summary>Held medals lie over the grid and never in it: below them the reels stop on ordinary symbols.</summary>
public sealed partial class Outcomes1052(MachineSheet sheet) : SheetMachine<State1052>(sheet)
{
    /// <summary>Bets that can't fill the gauge get further free spins in its place.</summary>
    const double LockedFreeChance = 0.016;

    /// <summary>What a medal with coins turns out to be instead; 0 stays as it is.</summary>
    static readonly (int Symbol, int Weight)[] rareMedals =
        [(0, 19_000), (PlainWheel, 700), (JackpotMedal + 4, 220), (JackpotMedal + 3, 70), (JackpotMedal + 2, 16), (JackpotMedal + 1, 3), (JackpotMedal, 1)];

    /// <summary>
    /// Each wedge is an index into Patterns, so both lists need the same length. The weights add up
    /// to 100: wedge 3, with eight wild cells, has a weight of 1.
    /// </summary>
    static readonly (int Wedge, int Weight)[] patternWeights = [(0, 36), (1, 14), (2, 8), (3, 1), (4, 2), (5, 14), (6, 22), (7, 3)];

    /// <summary>
    /// Whole-number division gives one step per 40 points: 39 is 0, 40 is 1, 199 is 4 and a full
    /// gauge is 5.
    /// </summary>
    public override int ProgressOf(MachineState state) => Own(state).Gauge.Points * 5 / Goal;

    public override EnterData Enter(MachineState state, Dice dice) => LinkStrips.Resume(base.Enter(state, dice), state, LinkReelsOf(state));

    protected override ReelSet ReelsOf(MachineState state) => IsSuper(state) ? Set("super") : Main;

    /// <summary>
    /// Runs before the new cells are drawn, as Draw must know which cells are still held. The badge
    /// count drops first: a badge that set it to 3 is kept at 2 and at 1, and its medal goes on the
    /// third spin, when the count reaches 0. Free spins keep all medals and leave the count alone.
    /// </summary>
    protected override void PlayReels(Round round)
    {
        State1052 state = Own(round);
        Dictionary<int, Medal> medals = MedalsOf(state);
        State1052.MedalBoard board = state.Boards.Of(state);
        bool keepsAll = state.IsInFreeSpins;
        if (!keepsAll)
            board.Count = Math.Max(0, board.Count - 1);
        bool keepsBadged = board.Count > 0;
        foreach ((int cell, Medal medal) in medals.ToArray())
            if (keepsAll || keepsBadged && HasBadge(medal.Symbol))
                medals[cell] = medal with { Step = Math.Min(medal.Step + 1, LadderSteps - 1) };
            else
                medals.Remove(cell);
        base.PlayReels(round);
    }

    protected override int[] Draw(Round round)
    {
        MachineState state = round.State;
        // Only a plain paid spin qualifies, so a scenario that was asked for is never replaced by
        // the gift.
        bool isGift = round is { Kind: RoundKind.Paid, Wanted: "", Forced: null } && IsLocked(state) && round.Dice.Hits(LockedFreeChance);
        int[] cells = round.Wants(FullGrid) ? [.. Enumerable.Range(0, round.Reels.CellCount).Select(_ => CoinMedal + round.Dice.Below(Worths.Length))]
            : round.Wants(LinkAndFree) ? DrawLinkAndFree(round)
            : isGift ? DrawUntil(round, drawn => FreeSpinsFor(state, Shown(state, drawn)) > 0 && Suits(round, drawn))
            : Deal(round, base.Draw(round));
        Dictionary<int, Medal> medals = MedalsOf(state);
        // Under a held medal, anything from Wild upwards becomes an ordinary symbol; otherwise
        // DrawOtherSets would put a new medal there and set its Step back to 0. Elsewhere only
        // scatters below a fixed wild go.
        for (int cell = 0; cell < cells.Length; cell++)
            if (medals.ContainsKey(cell) ? cells[cell] >= Wild : cells[cell] == Scatter && (PatternMask(state) >> cell & 1) != 0)
                cells[cell] = Filler(cell);
        return cells;
    }

    protected override void DrawOtherSets(Round round)
    {
        State1052 state = Own(round);
        foreach (int cell in Grid.CellsOf(MaskOf(round.Cells, SymbolKinds.Link)))
        {
            MedalsOf(state)[cell] = new Medal(round.Cells[cell]);
            if (HasBadge(round.Cells[cell]))
                state.Boards.Of(state).Count = BadgeCount;
        }
        // EndFreeSpins and the end of a link put this grid back.
        if (round.Kind == RoundKind.Paid)
            state.BaseCells = round.Cells;
    }

    /// <summary>
    /// The fixed wilds go on last, so in this grid they also cover a held medal in the same cell.
    /// </summary>
    protected override int[] PaidGrid(Round round, int[] cells) => Grid.With(Shown(round.State, cells), PatternMask(round.State), Wild);

    /// <summary>One spin can start the link and free spins, which then wait for its end. Further free spins would get lost in a link.</summary>
    protected override bool Suits(Round round, int[] cells) =>
        !round.State.IsInFreeSpins || Shown(round.State, cells) is var shown && !(StartsLink(shown) && FreeSpinsFor(round.State, shown) > 0);

    protected override Func<int[], bool>? FitFor(Round round)
    {
        // For badged medals in the base game the limit moves with those held: with two held, three
        // badges must show, so one is new; from four held on, the held ones are enough.
        Func<int[], bool>? fits = round.Wanted switch
        {
            Super => cells => IsQuiet(round, cells) && cells.Contains(Wild),
            Sticky => cells => IsQuiet(round, cells) && cells.Count(HasBadge) > Math.Min(3, MedalsOf(round.State).Count),
            _ => base.FitFor(round),
        };
        return fits is null ? null : cells => fits(Shown(round.State, cells));
    }

    protected override void PlayFeatures(Round round)
    {
        State1052 state = Own(round);
        if (round.Kind != RoundKind.Paid || IsLocked(state) && round.Wanted != Super)
            return;
        if (round.Wanted == Super)
            state.Gauge.FillAlmost(state, Goal);

        // The last point waits for a spin that starts nothing else.
        bool mayFill = round.Wanted is "" or Super && !state.IsInSeries && !round.HasMark(FullGrid);
        // A spin that may not fill the gauge is capped at 199, so 198 points and three wilds give
        // 199. Math.Max keeps the cap from falling below the points already there.
        state.Gauge.Add(state, Count(round.Cells, SymbolKinds.Wild), Math.Max(state.Gauge.Points, mayFill ? Goal : Goal - 1));
        if (state.Gauge.Points < Goal)
            return;
        round.Mark(Super);
        // From here on IsSuper holds, and ReelsOf returns the four-row set, so the pattern has to
        // be set before the free spins begin.
        state.Pattern = round.Dice.Pick(patternWeights);
        state.InnerWedge = round.Dice.Below(SuperSpins.Length);
        state.Gauge.PlayAtAverageBet(state);
        BeginFreeSpins(round, SuperSpins[state.InnerWedge]);
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        State1052 own = Own(state);
        // Must be asked before Pattern returns to -1, or the gauge would stay full after super
        // free spins.
        if (IsSuper(state))
            own.Gauge.Clear();
        own.Pattern = own.InnerWedge = -1;
        own.FeatureMedals.Clear();
        state.Cells = own.BaseCells;
    }

    protected override long[]? BetExtras(MachineState state) => Extras(state, null);

    protected override long[] Extras(MachineState state, Round? round)
    {
        State1052 own = Own(state);
        State1052.MedalBoard board = own.Boards.Of(state);
        // Wedges are reported one higher, so 0 means that no wheel has been spun. Cells without a
        // medal report 0, which ShownWinOf relies on to count the filled ones.
        return NewExtras()
            .Set(Badges, Run(board.Medals, Cells, medal => HasBadge(medal.Symbol) ? board.Count : 0))
            .Set(BasePays, Run(board.Medals, Cells, medal => PayOf(medal, state.Bet)))
            .Set(Points, own.Gauge.Points).Set(PointGoal, Goal).Set(InnerWheel, own.InnerWedge + 1).Set(OuterWheel, own.Pattern + 1)
            .Set(BetSum, own.Gauge.AverageBet(state) * own.Gauge.Points).Set(BetCount, own.Gauge.Points)
            .Set(LinkPays, Run(own.FeatureMedals, SuperCells, medal => PayOf(medal, state.BetInForce)))
            .Set(LinkJackpots, Run(own.FeatureMedals, SuperCells, medal => medal.Jackpot))
            .Set(LinkWheels, Run(own.FeatureMedals, SuperCells, medal => medal.Wheel))
            .Set(Restore, own.BaseCells);

        static IEnumerable<long> Run(Dictionary<int, Medal> medals, int cells, Func<Medal, long> value) =>
            Enumerable.Range(0, cells).Select(cell => medals.TryGetValue(cell, out Medal? medal) ? value(medal) : 0);
    }

    /// <summary>Free spins, with medals in whatever cells the scatters leave.</summary>
    int[] DrawLinkAndFree(Round round)
    {
        int[] cells = DrawUntil(round, drawn => FreeSpinsFor(round.State, Shown(round.State, drawn)) > 0);
        // Turns cells into medals from the first one on, passing over scatters so that the free
        // spins stay won, and stops as soon as the link starts.
        for (int cell = 0; !StartsLink(Shown(round.State, cells)); cell++)
            if (cells[cell] != Scatter)
                cells[cell] = CoinMedal;
        return cells;
    }

    static bool IsSuper(MachineState state) => Own(state).Pattern >= 0;

    static bool IsLocked(MachineState state) => BetTable.IndexOf(state.Bet) < UnlockBet;

    /// <summary>
    /// Gives 1 to 4 by position: cell 2 gets 3 and cell 7 below it gets 4, so vertical neighbours
    /// differ.
    /// </summary>
    static int Filler(int cell) => 1 + cell % 4;

    /// <summary>
    /// One bit per cell: reel 1, row 2 is cell 6, hence bit 6.
    /// </summary>
    static long PatternMask(MachineState state) => IsSuper(state) ? Patterns[Own(state).Pattern].Sum(wild => 1L << CellOf(wild.Reel, wild.Row)) : 0;

    static Dictionary<int, Medal> MedalsOf(MachineState state) => state.IsInFreeSpins ? Own(state).FeatureMedals : Own(state).Boards.Of(state).Medals;

    /// <summary>A grid as it is seen: with the held medals, and without scatters below the fixed wilds.</summary>
    static int[] Shown(MachineState state, int[] cells)
    {
        int[] shown = Grid.With(cells, Grid.MaskOf(cells, Scatter) & PatternMask(state), Wild);
        foreach ((int cell, Medal medal) in MedalsOf(state))
            shown[cell] = medal.Symbol;
        return shown;
    }

    /// <summary>
    /// Only coins give an amount; a negative result is a code. Symbol 42 has grade 1 and gives -2,
    /// which PayLink turns back into the grade with -1 - pay.
    /// </summary>
    long PayOf(Medal medal, long bet) => Sheet.FindSymbol(medal.Symbol)! switch
    {
        { Jackpot: >= 0 and var grade } => -1 - grade,
        { Worth: > 0 and var worth } => Ladder(worth, medal.Step, bet),
        _ => WheelPay,
    };

    /// <summary>
    /// Swaps some drawn medals for wheels or jackpots and keeps their badge: 41 becomes 51. The
    /// wheel is a case of its own, since 34 + 10 would be 44, a jackpot medal.
    /// </summary>
    int[] Deal(Round round, int[] cells)
    {
        if (round.Wanted != "" || round.Forced is not null)
            return cells;
        foreach (int cell in Grid.CellsOf(MaskOf(cells, SymbolKinds.Link)))
            if (round.Dice.Pick(rareMedals) is > 0 and int rare)
                cells[cell] = !HasBadge(cells[cell]) ? rare : rare == PlainWheel ? BadgedWheel : rare + Badged;
        return cells;
    }
}
