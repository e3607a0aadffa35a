/*
 * Decides the results of this machine on the server: the fourth reel's column, its multiplier, and
 * the offers that a briefcase opens. A spin draws the column in DrawOtherSets, and PlayFeatures
 * opens the first offer if the briefcase is in the middle. From then on PlayAction either replaces
 * the offer with the next one or pays it and closes the board. State1055 carries the column, the
 * open offer and the promised tiles between these calls, and the slots and WorthOf of Sheet1055
 * define what an offer holds and comes to.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1055;

public sealed class State1055 : MachineState
{
    /// <summary>What the fourth reel shows, from the top.</summary>
    public int[] Column { get; set; } = [Blank, Scatter, Blank];

    /// <summary>The extras of the offer that is open.</summary>
    public long[] Offer { get; set; } = [];

    /// <summary>Tiles that a scenario wants in every offer of the board.</summary>
    public int[] Promised { get; set; } = [];
}

/// <summary>An offer is paid when it is taken, and stays open until then.</summary>
public sealed class Outcomes1055(MachineSheet sheet) : SheetMachine<State1055>(sheet)
{
    /// <summary>
    /// The weights add up to 1000, so an ordinary spin gets a briefcase 10 times in 1000. Each id
    /// here must also occur on the extra strip, or the loop in DrawOtherSets would not end.
    /// </summary>
    static readonly (int Id, int Weight)[] middles = [(Blank, 706), (10, 130), (11, 70), (12, 35), (13, 30), (14, 14), (15, 4), (16, 1), (Scatter, 10)];
    static readonly (int Count, int Weight)[] tileCounts = [(1, 25), (2, 42), (3, 25), (4, 8)];
    /// <summary>
    /// This and tileCounts must stay above worthOfTrying: static fields are initialized in the
    /// order they are written, and ReckonTries reads both.
    /// </summary>
    static readonly int[] cardValues = [5, 6, 8, 10, 12, 15, 20, 25, 30];

    /// <summary>By the offer's number: what turning it down is worth to a player who goes on as well as can be.</summary>
    static readonly double[] worthOfTrying = ReckonTries();

    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData entry = base.Enter(state, dice);
        // The fourth reel's strip goes after those of the first three.
        entry.reels = [.. entry.reels!, Extra.Strips[0]];
        return entry;
    }

    /// <summary>
    /// An open board always awaits an answer. The one suggested is the best play that MakeOffer
    /// stored with the offer.
    /// </summary>
    public override PendingAction? FindPending(MachineState state, Dice dice) =>
        state.OpenAction == "" ? null : new PendingAction(BestPlay.In(Own(state).Offer) != 0 ? Take : Try);

    public override long ShownWinOf(string act, long[] extras) => act == Take ? Win.In(extras) : 0;

    /// <summary>
    /// The first test compares two truths: a briefcase in the middle and extras longer than the
    /// bare column must come together or not at all. The second reckons the win again from the
    /// tiles.
    /// </summary>
    public override string? FindFault(SpinData record) =>
        Column.In(record.extras, 1) == Scatter != record.extras!.Length > Column.End ? "a briefcase without its board, or a board without its briefcase"
        : Win.In(record.extras) != WorthOf(record.extras) * record.bet ? "the offer isn't what its tiles come to"
        : null;

    /// <summary>
    /// The last offer and the multiplied win need a paying line beside the fourth reel, and the
    /// other board scenarios need the lines to pay nothing.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) =>
        round.Wanted is Last or Multiplied ? cells => IsQuiet(round, cells) && LineWin(round, cells) > 0
        : WantsBoard(round) ? cells => IsQuiet(round, cells) && LineWin(round, cells) == 0
        : base.FitFor(round);

    protected override void DrawOtherSets(Round round)
    {
        ReelSet reel = Set(Extra.Name);
        int id = DrawMiddle(round);
        int[] column;
        // The middle symbol is chosen by weight first, then the strip is drawn again until it
        // shows that symbol, so the strip sets only the neighbours. A forced round keeps its first
        // draw.
        do
            column = DrawSet(round, reel);
        while (round.Forced is null && column[1] != id);
        Own(round).Column = column;
        round.Multiplier = Sheet.FindSymbol(column[1])!.Multiplier;
    }

    protected override void PlayFeatures(Round round)
    {
        State1055 state = Own(round);
        if (state.Column[1] != Scatter)
            return;
        round.Mark(Board);
        state.OpenAction = Take;
        // Kept in the state so that each further try of this board holds the promised tiles too.
        state.Promised = round.Wanted switch { Card => [CardTile], Wheel => [WheelTile], CardAndWheel => [CardTile, WheelTile], _ => [] };
        MakeOffer(round, round.Wanted == Last ? LastOffer : 0);
    }

    protected override long[] PlayAction(Round round, string act, int[] extras)
    {
        State1055 state = Own(round);
        RequireOpen(round, Take);
        long[] offer = state.Offer;
        // Trying again replaces the stored offer with the next number and pays nothing.
        if (act == Try && OfferNumber.In(offer) < LastOffer)
            return MakeOffer(round, (int)OfferNumber.In(offer) + 1);
        // Only Take is ever the open action, so a try at the last offer is turned away here.
        RequireOpen(round, act);
        // Paid from the stored offer, not from the extras passed in.
        round.PayFeature(OfferPay, Win.In(offer));
        state.OpenAction = "";
        state.Offer = [];
        return offer;
    }

    protected override long[] Extras(MachineState state, Round? round) => state.OpenAction != "" ? Own(state).Offer : NewExtras().Set(Column, Own(state).Column);

    static bool WantsBoard(Round round) => round.Wanted is Board or Card or Wheel or CardAndWheel or Last;

    /// <summary>The wheel never comes alone: it would have nothing to multiply.</summary>
    static int[] DrawPicks(Dice dice, int[] promised)
    {
        List<int> picks = [.. promised];
        // At least one tile comes on top of the promised ones, so a promised card and wheel make
        // three or more. A lone wheel keeps the loop going even when the count is one.
        int count = Math.Max(dice.Pick<int>(tileCounts), promised.Length + 1);
        while (picks.Count < count || picks is [WheelTile])
            if (dice.Pick<int>(TileValues) is int value && !picks.Contains(value))
                picks.Add(value);
        return [.. picks];
    }

    /// <summary>As the player sees it, who knows neither card nor wedge.</summary>
    static double ExpectedWorth(int[] picks) =>
        picks.Sum(pick => pick switch { CardTile => cardValues.Average(), WheelTile => 0, _ => pick })
        * (picks.Contains(WheelTile) ? Wedges.Sum(wedge => wedge.Factor * wedge.Weight) / (double)Wedges.Sum(wedge => wedge.Weight) : 1);

    static double[] ReckonTries()
    {
        const int Samples = 20_000;
        Dice dice = new(Samples);
        double[] offers = [.. Enumerable.Range(0, Samples).Select(_ => ExpectedWorth(DrawPicks(dice, [])))], worths = new double[LastOffer + 1];
        // Works backwards. Nothing follows the last offer, so its entry stays 0; the one before is
        // worth the average offer, and each earlier one the average of the better of taking and
        // going on.
        for (int number = LastOffer - 1; number >= 0; number--)
            worths[number] = offers.Average(offer => Math.Max(offer, worths[number + 1]));
        return worths;
    }

    static long[] MakeOffer(Round round, int number)
    {
        State1055 state = Own(round);
        int[] picks = DrawPicks(round.Dice, state.Promised);
        // Three different card values are sent, and WorthOf counts the first. The factor is drawn
        // even without a wheel tile and then has no effect.
        ExtrasWriter offer = new ExtrasWriter(Error.End).Set(Column, state.Column).Set(Tiles, TileValues.Select(tile => (long)tile.Value)).Set(Picks, picks)
            .Set(OfferNumber, number).Set(Cards, round.Dice.Shuffled(cardValues)[..Cards.Length]).Set(Factor, round.Dice.Pick<int>(Wedges))
            .Set(BestPlay, ExpectedWorth(picks) >= worthOfTrying[number]);
        // Win comes last because WorthOf reads the picks, cards and factor written above.
        return state.Offer = offer.Set(Win, WorthOf((long[])offer) * state.Bet);
    }

    /// <summary>The jackpot pays what its sign says, so no multiplier comes with it.</summary>
    int DrawMiddle(Round round) =>
        WantsBoard(round) ? Scatter
        : round.Wanted == Multiplied ? MultiplierReel.Lowest + 1
        : round.Wanted != "" || JackpotOf(round.Cells) >= 0 ? Blank
        : round.Dice.Pick<int>(middles);
}
