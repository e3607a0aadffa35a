/*
 * Decides what a spin does beyond its line pays: which reels turn, which jackpot falls, and how
 * the pot of the current bet heats up and empties. IsHot reads the step of that pot, and the
 * reels, the form of a held pepper and the jackpot factor follow from it. PlayFeatures changes the
 * pot and keeps a Fire with the round, which Extras then turns into numbers.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1056;

public sealed class Pot1056
{
    public int Step { get; set; }
}

public sealed class State1056 : MachineState
{
    public PerBet<Pot1056> Pots { get; set; } = [];
}

public sealed class Outcomes1056(MachineSheet sheet) : ClassicOutcomes<State1056>(sheet)
{
    /// <summary>How often one flame heats the pot by a step.</summary>
    const double RiseChance = 0.055;

    /// <summary>The step is kept with the spin, since the last super respin still tells the full pot that it empties.</summary>
    sealed record Fire(long Flames, int Step);

    protected override ReelSet ReelsOf(MachineState state) => IsHot(state) ? Set(Hot.Name) : Main;

    /// <summary>
    /// A held pepper takes the form that fits the current pot: over a full one 21 becomes 25,
    /// otherwise 25 becomes 21.
    /// </summary>
    protected override int[] CellsAtEntry(MachineState state) => [.. state.Cells.Select(id => !Holds(id) ? id : IsHot(state) ? HotPepper : Pepper)];

    protected override int[] PaidGrid(Round round, int[] cells) => Array.ConvertAll(cells, id => id > Burning ? id - Burning : id);

    protected override bool Holds(int symbol) => symbol is Pepper or HotPepper;

    protected override int JackpotOn(int left, int center, int right)
    {
        if (!Holds(center) || !Is(left, SymbolKinds.Wild) || !Is(right, SymbolKinds.Wild))
            return -1;
        (int one, int other) = (Sheet.FindSymbol(left)!.Multiplier, Sheet.FindSymbol(right)!.Multiplier);
        // The greater goes first, as in the table, so 1 and 5 become (5, 1), grade 3, whichever
        // side they are on. A pair that isn't listed gives -1, no jackpot.
        return Array.IndexOf(JackpotWilds, (Math.Max(one, other), Math.Min(one, other)));
    }

    protected override int JackpotFactor(Round round) => IsHot(round.State) ? HotFactor : 1;

    protected override Func<int[], bool>? OwnFitFor(Round round) => round.Wanted switch
    {
        Rise or FullPot => cells => IsQuiet(round, cells) && cells.Count(id => id > Burning) >= 2,
        RespinWin => cells => LineWin(round, cells) > 0 && JackpotOf(cells) < 0,
        _ => null,
    };

    protected override void PlayFeatures(Round round)
    {
        MachineState state = round.State;
        Pot1056 pot = Own(state).Pots.Of(state);
        bool isRespin = round.Kind == RoundKind.Respin;
        // A last respin that wins brings one more. This is settled first, since the check at the
        // end empties the pot when none are left.
        if (isRespin && state.RespinsLeft == 0 && round.Pays.Count > 0)
            state.RespinsLeft = 1;

        // One bit for each burning cell: cells 0 and 5 give 1 + 32 = 33. In a respin the middle
        // reel is masked out, as it is held and brings no new flames.
        long flames = round.Cells.Select((id, cell) => id > Burning ? 1L << cell : 0).Sum() & ~(isRespin ? Main.MaskOf(1) : 0);
        // A pepper that is held stays what it is, so the pot doesn't fill up meanwhile.
        int highest = isRespin || round.StartsRespins ? TopStep - 1 : TopStep;
        if (round.Wanted == FullPot)
            pot.Step = TopStep;
        else if (pot.Step < highest && round.Happens(Rise, RiseChance * long.PopCount(flames)))
            pot.Step++;
        round.Keep(new Fire(flames, pot.Step));

        if (!isRespin || state.RespinsLeft > 0 || pot.Step < TopStep)
            return;
        pot.Step = 0;
        round.Mark("super respins");
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        // Without a round there are no flames, and the step is the one stored for the bet.
        Fire fire = round?.Find<Fire>() ?? new(0, Own(state).Pots.Of(state).Step);
        return NewExtras().Set(Flames, fire.Flames).Set(Step, fire.Step).Set(Sheet1056.RespinsLeft, state.RespinsLeft);
    }

    protected override long[] BetExtras(MachineState state) => Extras(state, null);

    static bool IsHot(MachineState state) => Own(state).Pots.Of(state).Step == TopStep;
}
