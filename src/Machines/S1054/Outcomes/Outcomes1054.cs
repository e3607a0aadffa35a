/*
 * Plays a spin of the clover machine: PlayReels draws the grid, adds frames to a board, spins them
 * when they are due, pays, and then decides about free spins and the link. The base game keeps a
 * board of frames for each bet, while free spins share one that lasts until they end. A board's
 * Mask has one bit for each framed cell, and its Results follow the order of those cells, so the
 * two must be changed together. Extras turns this state into the numbers that go out with the
 * record.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1054;
using FrameBoard = State1054.FrameBoard;

/// <summary>The reels stop first; then the frames spin, and their wilds are paid with the grid.</summary>
public sealed partial class Outcomes1054(MachineSheet sheet) : SheetMachine<State1054>(sheet)
{
    const double MysteryChance = 0.06, FreeMysteryChance = 0.2, CoinChance = 0.39;
    const int ScenarioFrames = 9;

    public override int ProgressOf(MachineState state) => Own(state).Hearts.Points;

    public override EnterData Enter(MachineState state, Dice dice)
    {
        // The main reels keep their own strips below a link.
        EnterData record = base.Enter(state, dice);
        record.next_reels = state.LinkLeft > 0 ? LinkSet.Texts(false) : null;
        return record;
    }

    protected override int[] CellsAtEntry(MachineState state) => state.LinkLeft > 0 ? state.LinkCells : BelowOf(state);

    protected override ReelSet ReelsOf(MachineState state) => IsSuper(state) ? Set("super") : Main;

    /// <summary>
    /// A wanted scenario gets a grid that doesn't disturb it. Frames and links need a quiet one,
    /// since their win has to come from the frames, while a super or waiting link scenario must
    /// first win free spins.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Super or WaitingLink => cells => FreeSpinsFor(round.State, cells) > 0,
        GoldClovers => cells => IsQuiet(round, cells) && Count(cells, SymbolKinds.Bonus) > 2,
        _ when round.Wanted is Frames or Mystery || WantsLink(round) => cells => IsQuiet(round, cells),
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted switch
    {
        Super or WaitingLink => id => id == Scatter,
        GoldClovers => id => id == GoldClover,
        _ => base.WelcomeFor(round),
    };

    protected override void PlayReels(Round round)
    {
        State1054 state = Own(round);
        bool isFree = round.Kind == RoundKind.Free;
        FrameBoard board = isFree ? state.FreeBoard : CountSpin(round);
        round.Cells = state.Below = Draw(round);
        long mystery = DrawMystery(round, board);
        // Bits are only added here, so earlier frames stay. A clover may land where a mystery
        // frame has just been put, and the two then share one bit.
        board.Mask |= mystery | MaskOf(round.Cells, SymbolKinds.Bonus);
        CollectClovers(round);
        bool spinsFrames = (isFree || board.Spins == FrameSpin) && board.Mask != 0;
        round.Keep(new FrameNews(spinsFrames ? (int)long.PopCount(board.Mask) : 0, mystery));
        if (spinsFrames)
        {
            board.Results = DrawFrames(round, board);
            // Only wilds enter the grid that is paid; coins stay in Results for the link. Over
            // makes a copy, so Below still holds what the reels stopped on.
            round.Cells = Over(state.Below, board, id => id == Wild);
        }
        PayReels(round);
        StartFreeSpins(round);
        if (round.StartsFreeSpins)
            CountEntry(round);

        // Free spins go first, so a link won along with them only sets a flag. The flag is
        // honoured when no free spin is left, and it needs a spin that doesn't win a link itself;
        // DrawFrames sees to that.
        bool winsLink = spinsFrames && StartsLink(board.Results);
        if (winsLink && round.StartsFreeSpins)
            state.LinkWaits = true;
        else if (winsLink)
            BeginLink(round, board);
        else if (state is { LinkWaits: true, FreeLeft: 0 })
            BeginWaitingLink(round);
    }

    protected override void EndFreeSpins(MachineState state)
    {
        State1054 own = Own(state);
        // Asked before the base class ends the free spins, because IsSuper depends on the state
        // still being in them. Only super free spins empty the hearts.
        if (IsSuper(state))
            own.Hearts.Clear();
        base.EndFreeSpins(state);
        own.FreeBoard = new();
        own.Gold = 0;
        own.Below = own.BeforeFreeSpins;
    }

    protected override long[]? BetExtras(MachineState state) => Extras(state, null);

    protected override long[] Extras(MachineState state, Round? round)
    {
        State1054 own = Own(state);
        FrameBoard board = own.Boards.Of(state);
        // Without a round, as from BetExtras, the news is all zeros: no frames spin and none are
        // thrown in.
        FrameNews news = round?.Find<FrameNews>() ?? default;
        bool isDue = round?.HasMark(WaitingLink) ?? false;

        // A link that has waited goes by the bet that won it, also behind super free spins.
        long bet = isDue || round?.Kind == RoundKind.Paid ? state.Bet : state.BetInForce;
        return NewExtras()
            .Set(SpinCount, board.Spins).Set(FrameCount, news.Spinning).Set(BaseFrames, board.Mask).Set(FreeFrames, own.FreeBoard.Mask).Set(MysteryFrames, news.Mystery)
            .Set(Entries, own.Hearts.Points).Set(Multiple, state.FreeMultiplier).Set(Clovers, own.Gold).Set(CloverGoal, CloversOfStep).Set(AverageBet, state.SeriesBet)
            .Set(BaseResults, board.Results).Set(FreeResults, own.FreeBoard.Results).Set(BaseGrid, BelowOf(state))
            .Set(HeldCells, state.LinkCoins.Select(coins => coins > 0 ? -1L : 0)).Set(LinkSum, state.LinkCoins.Sum())
            .Set(CurrentCount, board.Spins).Set(CurrentBet, state.Bet).Set(BetSum, own.Hearts.Bets)
            .Set(CoinValues, Worths.Select(worth => worth * bet / 100)).Set(LinkIsDue, isDue).Set(FrameStrip, Pack(Set("frames").StripOf(0)));
    }

    static bool IsSuper(MachineState state) => state.IsInFreeSpins && Own(state).Hearts.Points == SuperEntry;

    /// <summary>
    /// Before the first spin Below is empty, and the state's own cells stand in for it.
    /// </summary>
    static int[] BelowOf(MachineState state) => Own(state).Below is { Length: > 0 } below ? below : state.Cells;

    /// <summary>A grid with some of what the frames show.</summary>
    static int[] Over(int[] below, FrameBoard board, Func<int, bool> isShown)
    {
        // Zip pairs the framed cells with the results by position. With frames on cells 2 and 7,
        // results 43 and 21, and only wilds shown, cell 2 becomes 43 and cell 7 keeps its symbol.
        // A board that has not spun yet has no results and changes nothing.
        int[] cells = [.. below];
        foreach ((int cell, int id) in Grid.CellsOf(board.Mask).Zip(board.Results).Where(frame => isShown(frame.Second)))
            cells[cell] = id;
        return cells;
    }

    static void CountEntry(Round round)
    {
        // Remembers the grid for EndFreeSpins to bring back, then adds a heart. Only the heart
        // that completes the six goes on to mark the round as super.
        State1054 state = Own(round);
        state.BeforeFreeSpins = state.Below;
        if (round.Wanted == Super)
            state.Hearts.FillAlmost(state, SuperEntry);
        if (!state.Hearts.Add(state, 1, SuperEntry))
            return;
        round.Mark(Super);
        state.Hearts.PlayInPlaceOfPlainFeature(state);
    }

    static void CollectClovers(Round round)
    {
        State1054 state = Own(round);
        for (int clovers = round.Cells.Count(id => id == GoldClover); clovers > 0 && IsSuper(state) && state.FreeMultiplier < TopMultiple; clovers--)
        {
            // With 3 clovers gathered, two more give 0 and a higher multiplier, then 1. The loop's
            // condition is checked for each clover, so those left over at the top multiple don't
            // count.
            state.Gold = (state.Gold + 1) % CloversOfStep;
            if (state.Gold == 0)
                round.Multiplier = ++state.FreeMultiplier;
        }
    }

    /// <summary>
    /// A wanted jackpot of grade 1 to 3 needs a link too, because those are paid for coins held in
    /// it.
    /// </summary>
    bool WantsLink(Round round) => round.Wanted is Scenario.Link or Scenario.FullLink or WaitingLink || WantedJackpot(round) > 0;

    /// <summary>A scenario either is the tenth spin, or keeps clear of it.</summary>
    FrameBoard CountSpin(Round round)
    {
        // The board of a tenth spin is kept until the next paid spin at that bet, so its frames
        // can still be shown, and is dropped only here. Below, an ordinary spin counts from 9 to
        // 10, while an unrelated scenario stays at 9.
        PerBet<FrameBoard> boards = Own(round).Boards;
        if (boards.Of(round.State).Spins == FrameSpin)
            boards.Remove(round.State.Bet);
        FrameBoard board = boards.Of(round.State);
        board.Spins = round.Wanted == Frames || WantsLink(round) ? FrameSpin : Math.Min(board.Spins + 1, round.Wanted == "" ? FrameSpin : FrameSpin - 1);
        return board;
    }

    long DrawMystery(Round round, FrameBoard board)
    {
        // A frame or link scenario is filled up to nine frames: with 3 on the board, 6 more come.
        // Nothing is thrown in if nine or more are there.
        int count = round.Wanted == Frames || WantsLink(round) ? ScenarioFrames - (int)long.PopCount(board.Mask)
            : round.Happens(Mystery, round.Kind == RoundKind.Free ? FreeMysteryChance : MysteryChance) ? round.Dice.Between(2, 4) : 0;
        // The mask leaves the unframed cells among the 20. The drawn cells are distinct, so adding
        // their bits is the same as joining them.
        return count <= 0 ? 0 : round.Dice.Shuffled(Grid.CellsOf(~board.Mask & (1L << Cells) - 1)).Take(count).Sum(cell => 1L << cell);
    }

    /// <summary>No wild hides a scatter, and a link leaves a cell to spin for. The last free spin leaves room for a link that waits.</summary>
    int[] DrawFrames(Round round, FrameBoard board)
    {
        State1054 state = Own(round);
        // If a link is both wanted and ruled out, ruling it out wins. Otherwise a waiting link
        // would meet a new one on the last free spin, and only one can begin.
        bool must = WantsLink(round), mayNot = round.Wanted == Frames || state is { LinkWaits: true, FreeLeft: 0 } && FreeSpinsFor(state, state.Below) == 0;
        int[] results;
        do
            results = [.. Grid.CellsOf(board.Mask).Select(cell => state.Below[cell] == Scatter || round.Dice.Hits(CoinChance) ? round.Dice.Pick(coins) : Wild)];
        while (!IsAllowed());
        // Swaps the first coin for the wanted one: grade 3, the Mini, gives 32 + 3 - 1 = 34. One
        // coin replaces another, so the number of coins is unchanged.
        if (WantedJackpot(round) is > 0 and int grade && StartsLink(results))
            results[Array.FindIndex(results, id => id != Wild)] = JackpotCoin + grade - 1;
        round.Mark(Frames);
        return results;

        // Refused results are drawn again as a whole. A link must leave at least one of the 20
        // cells without a coin, and a wanted link has to come up unless it is ruled out.
        bool IsAllowed()
        {
            if (StartsLink(results))
                return !mayNot && Count(results, SymbolKinds.Link) < Cells;
            return !must || mayNot;
        }
    }

    /// <param name="Spinning">How many frames spin now.</param>
    readonly record struct FrameNews(int Spinning, long Mystery);
}
