/*
 * Turns a drawn grid into held wilds, pays and a pick of boxes. FitFor and WelcomeFor narrow the
 * draw to the wanted scenario. PayReels holds the wilds and settles spins and multiplier before
 * the reels pay. PlayFeatures counts keys and, once the gauge is full, draws and pays the boxes.
 * It keeps them on the round, where Extras finds them for the record that ShownWinOf and FindFault
 * read.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1018;

public sealed class State1018 : MachineState
{
    public Gauge Keys { get; set; } = new();
}

/// <summary>Every key adds a share of its bet to the stake of the boxes. In free spins wilds stick, and every fourth of a colour counts.</summary>
public sealed class Outcomes1018(MachineSheet sheet) : SheetMachine<State1018>(sheet)
{
    sealed record Boxes(long Stake, int[] Picks);

    public override int ProgressOf(MachineState state) => Own(state).Keys.Points;

    public override long ShownWinOf(SpinData record, int feature) =>
        Keys.In(record.extras) < Goal ? 0 : PickCoins.In(record.extras) * Picks.AllIn(record.extras).Where(box => box != NoPick).Sum(box => BoxFactors[box]);

    public override string? FindFault(SpinData record) => FindPickFault(record.extras);

    protected override int[] CellsAtEntry(MachineState state) => HeldWildsAtEntry(state, Filler);

    protected override bool IsQuiet(Round round, int[] cells) => base.IsQuiet(round, cells) && Count(cells, SymbolKinds.Bonus) == 0;

    /// <summary>
    /// A pole scenario needs four wilds of its colour, held and newly landed together, so three
    /// held and one on a free place will do. The box and key scenarios need a key on a grid that
    /// brings no free spins.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        BoxPick or MorePicks or OneKey => cells => Count(cells, SymbolKinds.Bonus) > 0 && FreeSpinsFor(round.State, cells) == 0,
        BluePole or RedPole => cells => Held(round, WantedWild(round)) + Landed(round, cells, WantedWild(round)) >= Totems,
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted is BluePole or RedPole ? id => id == WantedWild(round) : base.WelcomeFor(round);

    /// <summary>A pole that fills counts for the spin that has filled it.</summary>
    protected override void PayReels(Round round)
    {
        MachineState state = round.State;
        if (round.Kind == RoundKind.Free)
        {
            // Whole poles are counted before and after holding, so a pole brings spins only once:
            // going from 3 blue wilds to 5 is 0 poles to 1, which gives 2 spins.
            int polesBefore = Held(round, BlueWild) / Totems;
            HoldWilds(round);
            int spins = (Held(round, BlueWild) / Totems - polesBefore) * SpinsPerPole;
            state.FreeTotal += spins;
            state.FreeLeft += spins;
            round.Multiplier = state.FreeMultiplier = 1 + Held(round, RedWild) / Totems;
        }
        base.PayReels(round);
    }

    protected override void PlayFeatures(Round round)
    {
        Gauge keys = Own(round).Keys;
        if (round.Wanted is BoxPick or MorePicks)
            keys.FillAlmost(round.State, Goal);
        if (!keys.Add(round.State, Count(round.Cells, SymbolKinds.Bonus), Goal))
            return;
        // The stake is taken before the gauge is cleared, and Extras reports this kept value
        // together with a full gauge.
        Boxes boxes = round.Keep(new Boxes(StakeOf(keys), DrawPicks(round)));
        round.PayFeature(BoxPay, boxes.Stake * boxes.Picks.Sum(box => BoxFactors[box]));
        keys.Clear();
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        Boxes? boxes = round?.Find<Boxes>();
        Gauge keys = Own(state).Keys;
        // NoPick fills all five places first and the picks then overwrite the front, so a pick of
        // three ends in two NoPick.
        return NewExtras().Set(PickCoins, boxes?.Stake ?? StakeOf(keys)).Set(Keys, boxes is null ? keys.Points : Goal)
            .Set(Picks, Enumerable.Repeat<long>(NoPick, Picks.Length)).Set(Picks, boxes?.Picks ?? []).Set(Multiplier, state.FreeMultiplier);
    }

    static long StakeOf(Gauge keys) => keys.Bets * StakePercent / 100;

    static int WantedWild(Round round) => round.Wanted == BluePole ? BlueWild : RedWild;

    static int Held(Round round, int wild) => round.State.Sticky.Values.Count(id => id == wild);

    /// <summary>
    /// Places that already hold a sticky symbol are masked out, so a held wild is not counted
    /// twice.
    /// </summary>
    static int Landed(Round round, int[] cells, int wild) => (int)long.PopCount(Grid.MaskOf(cells, wild) & ~round.State.Sticky.Mask());

    /// <summary>Two empty boxes and the one with more picks still leave two that pay, so no pick wins nothing.</summary>
    static int[] DrawPicks(Round round)
    {
        int[] boxes;
        bool hasMore;
        do
        {
            boxes = round.Dice.Shuffled(Enumerable.Range(0, BoxFactors.Length));
            // The adding box grants two more picks only if it is among the first three. The order
            // 4 9 0 7 2 gives five picks with factors 2 + 0 + 0 + 3 + 1 = 6.
            hasMore = Array.IndexOf(boxes, INDEX_PICK_ADD) < PICK_COUNT_START;
        }
        while (round.Wanted == MorePicks && !hasMore);
        return boxes[..(PICK_COUNT_START + (hasMore ? AddedPicks : 0))];
    }
}
