/*
 * Decides what a spin of machine 1041 shows, pays and collects. A round draws a plain grid, keeps
 * it in the state, gilds the reels that have golden spins left and pays the gilded grid;
 * PlayFeatures then counts stars and bars for the next spin. Collections are kept per bet while
 * the plain grid is shared, so entering the machine or changing the bet gilds the same cells anew.
 * Extras and strips carry the result to the client.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1041;

/// <summary>What one bet has collected.</summary>
public sealed class Collections1041
{
    public int Stars { get; set; }
    public int[] Bars { get; set; } = new int[Reels];
    /// <summary>
    /// Above 0 the next spin of the reel is golden, 0 means its golden spins are used up, and
    /// NotGolden (-1) that it is still filling. Without new bars a full reel goes 3, 2, 1, 0 and
    /// then back to -1.
    /// </summary>
    public int[] SpinsLeft { get; set; } = [.. Enumerable.Repeat(NotGolden, Reels)];

    /// <summary>The reels that were golden in the last spin, and still look so.</summary>
    public bool[] LooksGolden { get; set; } = new bool[Reels];
}

public sealed class State1041 : MachineState
{
    public PerBet<Collections1041> Collections { get; set; } = [];

    /// <summary>The last grid without its gold, since every bet gilds other reels.</summary>
    public int[] PlainCells { get; set; } = [];
}

/// <summary>Golden reels are sent with golden symbols, all of them wild, so what is paid is what the grid shows.</summary>
public sealed class Outcomes1041(MachineSheet sheet) : SheetMachine<State1041>(sheet)
{
    const int MostStarsBack = 3;

    /// <summary>
    /// Indexed by free game (0 or 1) and then by reel. Every id of a strip goes through GoldenOf,
    /// so "7,8,12" becomes "24,25,18".
    /// </summary>
    readonly string[][] goldenStrips = [.. ((bool[])[false, true]).Select(free => Enumerable.Range(0, Reels)
        .Select(reel => string.Join(',', sheet.MainSet.StripOf(reel, free).Split(',').Select(id => GoldenOf(int.Parse(id))))).ToArray())];

    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData record = base.Enter(state, dice);
        // A new state has no plain grid yet. It must be filled before CellsAtEntry reads it below.
        if (Own(state).PlainCells.Length == 0)
            Own(state).PlainCells = state.Cells;
        record.syms = CellsAtEntry(state);
        record.reels = StripsOf(state, state.IsInFreeSpins);
        return record;
    }

    public override BetData Offer(MachineState state)
    {
        BetData record = base.Offer(state);
        record.syms = CellsAtEntry(state);
        record.reels = StripsOf(state, state.IsInFreeSpins);
        return record;
    }

    public override string? FindFault(SpinData record) => FindExtrasFault(record.extras);

    /// <summary>
    /// Goes by LooksGolden, as SpinsLeft already speaks of the next spin: a reel that has just
    /// filled has 3 left but was shown plain, and one at 0 was still shown golden.
    /// </summary>
    protected override int[] CellsAtEntry(MachineState state) => Gilded(Own(state).PlainCells, reel => Of(state).LooksGolden[reel]);

    protected override int[] Draw(Round round)
    {
        // One star short, so that the increment in PlayFeatures reaches SuperStars in this round.
        if (round.Wanted == SuperFreeSpins)
            Of(round.State).Stars = SuperStars - 1;
        // The plain cells are stored before gilding because Collect counts bars on them; BarsOf
        // gives 0 for a golden id.
        return Shown(round, Own(round).PlainCells = base.Draw(round));
    }

    /// <summary>
    /// Gilding cells twice is harmless, since GoldenOf leaves golden ids as they are.
    /// </summary>
    protected override int[] PaidGrid(Round round, int[] cells) => [.. Shown(round, cells).Select(OnLine)];

    /// <summary>While the collections change to the super ones, the client can't add bars to them.</summary>
    protected override bool Suits(Round round, int[] cells) =>
        round.Kind != RoundKind.Paid || Of(round.State).Stars < SuperStars - 1 || FreeSpinsFor(round.State, cells) == 0 || Count(cells, SymbolKinds.Bonus) == 0;

    /// <summary>
    /// A single ThreeBars fills any reel that isn't golden yet, and the OneBar beside it shows a
    /// reel that is still collecting. Refill needs a bar on a reel that is golden already.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        GoldenReel => cells => IsQuiet(round, cells) && cells.Contains(ThreeBars) && cells.Contains(OneBar),
        GoldenWin => cells => IsQuiet(round, cells) && LineWin(round, cells) > 2 * round.State.BetInForce,
        Refill => cells => IsQuiet(round, cells) && PaidGrid(round, cells).Contains(GoldenBars),
        Scenario.FreeSpins or SuperFreeSpins => Badges(3),
        FourBadges => Badges(4),
        FiveBadges => Badges(5),
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) =>
        round.Wanted is FourBadges or FiveBadges ? id => id == Badge : base.WelcomeFor(round);

    protected override void PlayFeatures(Round round)
    {
        // The star is counted before the bars, so in the round that brings the tenth star 2 bars
        // already fill a reel. Stars fall back to 1 to 3 only after the bars of the last free spin
        // are in.
        Collections1041 own = Of(round.State);
        if (round.StartsFreeSpins && ++own.Stars >= SuperStars)
            round.Mark(SuperFreeSpins);
        for (int reel = 0; reel < Reels; reel++)
            Collect(round, own, reel);
        if (own.Stars >= SuperStars && round.State.FreeLeft == 0)
            own.Stars = round.Dice.Between(1, MostStarsBack);
    }

    protected override long[] Extras(MachineState state, Round? round) =>
        NewExtras().Set(Stars, Of(state).Stars).Set(Bars, Of(state).Bars).Set(SpinsLeft, Of(state).SpinsLeft);

    protected override long[] BetExtras(MachineState state) => Extras(state, null);

    protected override void Amend(Round round) => round.Record.reels = StripsOf(round.State, round.Kind == RoundKind.Free);

    static Collections1041 Of(MachineState state) => Own(state).Collections.Of(state);

    /// <summary>
    /// Cells run row by row, so cell 7 is on reel 2. The result is a new array, which leaves
    /// PlainCells plain.
    /// </summary>
    static int[] Gilded(int[] cells, Func<int, bool> isGolden) => [.. cells.Select((id, cell) => isGolden(cell % Reels) ? GoldenOf(id) : id)];

    static int[] Shown(Round round, int[] cells)
    {
        int[] left = Of(round.State).SpinsLeft;
        return Gilded(cells, reel => left[reel] > 0);
    }

    static void Collect(Round round, Collections1041 own, int reel)
    {
        int landed = 0;
        for (int cell = reel; cell < round.Cells.Length; cell += Reels)
            landed += BarsOf(Own(round).PlainCells[cell]);
        // Must be noted before SpinsLeft changes, for it tells how this spin was shown.
        own.LooksGolden[reel] = own.SpinsLeft[reel] > 0;
        if (own.LooksGolden[reel])
        {
            own.SpinsLeft[reel] = landed > 0 ? GoldenSpins : own.SpinsLeft[reel] - 1;
            return;
        }

        // The bars of a golden reel stay lit until the spin after its last.
        int bars = (own.SpinsLeft[reel] == 0 ? 0 : own.Bars[reel]) + landed;
        bool isFull = bars >= (own.Stars >= SuperStars ? SuperBars : FullBars);
        // A full reel is stored with 3 bars even if 2 filled it, and a surplus is dropped: 2 + 3
        // is stored as 3.
        own.Bars[reel] = isFull ? FullBars : bars;
        own.SpinsLeft[reel] = isFull ? GoldenSpins : NotGolden;
        if (isFull)
            round.Mark(GoldenReel);
    }

    Func<int[], bool> Badges(int count) => cells => Count(cells, SymbolKinds.Scatter) == count && Count(cells, SymbolKinds.Bonus) == 0;

    string[] StripsOf(MachineState state, bool free) =>
        [.. Main.Texts(free).Select((plain, reel) => Of(state).LooksGolden[reel] ? goldenStrips[free ? 1 : 0][reel] : plain)];
}
