/*
 * Decides what a spin of this machine brings and what is remembered of it. A paid spin first moves
 * the rings of its bet, then draws cells, and FindEnchanted compares the two to tell which cells
 * are enchanted. Free spins draw from the chosen set, with the middle reels mirrored unless the
 * choice is the high one. What a round decides is kept on it as an Enchantment or a Retrigger;
 * Extras writes these out, and Amend reads the enchanted cells back from there, so the extras must
 * be written before it runs.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1016;

/// <summary>Rings rise through the reels and enchant the winning pictures that they catch. Free spins are chosen, and added to by a pick.</summary>
public sealed class Outcomes1016(MachineSheet sheet) : SheetMachine<Outcomes1016.Memory>(sheet)
{
    const double RingChance = 0.18;
    const int FewestRings = 2, MostRings = 4;

    /// <summary>
    /// Pairs each count with a weight by position: 2 spins weigh 50, 3 weigh 35 and 5 weigh 15. Zip
    /// stops at the shorter list, so a new count needs a weight as well.
    /// </summary>
    static readonly (int Spins, int Weight)[] extraSpins = [.. ExtraSpinCounts.Zip([50, 35, 15])];

    public sealed class RingMemory
    {
        /// <summary>
        /// One bit for each cell, counted row by row from the top: bits 0 to 4 are the top row, 10
        /// to 14 the lowest.
        /// </summary>
        public long Mask { get; set; }
    }

    public sealed class Memory : MachineState
    {
        public PerBet<RingMemory> Rings { get; set; } = [];
    }

    sealed record Enchantment(long Mask);

    sealed record Retrigger(int Spins);

    /// <summary>The client has the strips of every choice, and would drop them for any that it is sent.</summary>
    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData record = base.Enter(state, dice);
        record.reels = null;
        return record;
    }

    /// <summary>
    /// Without a choice, when it is below 0, even free spins use the main set.
    /// </summary>
    protected override ReelSet ReelsOf(MachineState state) => state.IsInFreeSpins && state.Choice >= 0 ? Set(ChoiceSets[state.Choice]) : Main;

    protected override int[] Draw(Round round)
    {
        // The rings move before the draw, because FindEnchanted tests the cells against the mask
        // as it stands then.
        if (round.Kind == RoundKind.Paid)
            MoveRings(round);
        if (round.Kind != RoundKind.Free || round.State.Choice == HighChoice)
            return base.Draw(round);
        // The first mirrored reel is the source for all three.
        return round.Reels.Cloned(base.Draw(round), MirroredReels[0], MirroredReels);
    }

    /// <summary>
    /// Gives the test that a grid must pass for a wanted scenario. In mirrored free spins a copy of
    /// the cells is mirrored first, so scatters are counted as Draw will leave them.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Enchant => cells => IsQuiet(round, cells) && FindEnchanted(round, cells) != 0,
        NewRings => cells => IsQuiet(round, cells),
        Scenario.FreeSpins when round.Kind == RoundKind.Free && round.State.Choice != HighChoice =>
            cells => FreeSpinsFor(round.State, round.Reels.Cloned([.. cells], MirroredReels[0], MirroredReels)) > 0,
        _ => base.FitFor(round),
    };

    /// <summary>
    /// Pays come from the enchanted ids, whose rows in the sheet are three times as high: three
    /// Frogs at 20 become three Princes at 60.
    /// </summary>
    protected override int[] PaidGrid(Round round, int[] cells) => Changed(cells, FindEnchanted(round, cells), Enchanted);

    protected override void PlayFeatures(Round round)
    {
        // The record is kept even with an empty mask; only a mask with cells marks the round.
        if (round.Keep(new Enchantment(FindEnchanted(round, round.Cells))).Mask != 0)
            round.Mark(Enchant);
    }

    protected override void StartFreeSpins(Round round)
    {
        // A win of free spins within free spins brings no new choice. It draws a count and adds it
        // to both the total and the spins left, so the two stay in step.
        if (round.Kind != RoundKind.Free)
        {
            base.StartFreeSpins(round);
        }
        else if (FreeSpinsFor(round.State, round.Cells) > 0)
        {
            int spins = round.Keep(new Retrigger(round.Dice.Pick(extraSpins))).Spins;
            round.State.FreeTotal += spins;
            round.State.FreeLeft += spins;
        }
    }

    protected override ChoiceData PlayChoice(Round round, int choice)
    {
        ChoiceData outcome = base.PlayChoice(round, choice);
        // From the choice on the stored grid shows enchanted pictures, as the client does after
        // its own change; EndFreeSpins turns them back.
        round.State.Cells = [.. round.State.Cells.Select(Enchanted)];
        return outcome;
    }

    protected override void EndFreeSpins(MachineState state)
    {
        state.Cells = [.. state.Cells.Select(Plain)];
        base.EndFreeSpins(state);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        ExtrasWriter extras = NewExtras().Set(Rings, Own(state).Rings.Of(state).Mask).Set(Upgrades, round?.Find<Enchantment>()?.Mask ?? 0);
        // A retrigger appends the three counts and the index of the won one: 3 spins give 2, 3, 5,
        // 1. Otherwise the extras end after the two masks.
        return round?.Find<Retrigger>() is { } pick ? extras.Append([.. ExtraSpinCounts.Select(spins => (long)spins), Array.IndexOf(ExtraSpinCounts, pick.Spins)]) : extras;
    }

    protected override long[] BetExtras(MachineState state) => Extras(state, null);

    protected override void Amend(Round round)
    {
        round.Record.reels = null;
        round.State.Cells = Changed(round.Cells, Upgrades.In(round.Record.extras), Enchanted);
    }

    /// <summary>
    /// An empty mask returns the same array, not a copy. The shift binds tighter than the &amp;, so
    /// the lowest bit after shifting is tested.
    /// </summary>
    static int[] Changed(int[] cells, long mask, Func<int, int> change) =>
        mask == 0 ? cells : [.. cells.Select((id, cell) => (mask >> cell & 1) != 0 ? change(id) : id)];

    /// <summary>All rise by a row, and new ones may grow in the lowest.</summary>
    void MoveRings(Round round)
    {
        RingMemory rings = Own(round).Rings.Of(round.State);
        // A shift by 5 lifts each ring one row: bit 12 becomes 7, then 2, then drops out. The
        // lowest row is empty afterwards.
        rings.Mask >>= Main.ReelCount;
        if (!round.Wants(Enchant) && !round.Happens(NewRings, RingChance))
            return;
        // Shuffling the cells 10 to 14 and taking the first few gives distinct places. A wanted
        // enchantment gets new rings without the roll.
        foreach (int cell in round.Dice.Shuffled(Enumerable.Range(Main.CellCount - Main.ReelCount, Main.ReelCount)).Take(round.Dice.Between(FewestRings, MostRings)))
            rings.Mask |= 1L << cell;
    }

    /// <summary>The whole kind of a picture that wins and lies in a ring. So no line is ever broken by it.</summary>
    long FindEnchanted(Round round, int[] cells)
    {
        // Only paid spins have rings; elsewhere nothing is enchanted by this.
        long rings = round.Kind == RoundKind.Paid ? Own(round).Rings.Of(round.State).Mask : 0;
        if (rings == 0)
            return 0;
        List<SpinData.Pay> pays = [];
        Main.PayTable.Pay(cells, round.State.BetInForce, pays);
        long winning = pays.Aggregate(0L, (mask, pay) => mask | pay.pos);
        // A ring need not lie on the win itself: if it catches a Frog and another Frog on the grid
        // wins, every Frog is enchanted. Kinds without a higher form are passed over.
        return Grid.CellsOf(rings).Select(cell => cells[cell]).Where(id => Enchanted(id) != id).Select(id => Grid.MaskOf(cells, id))
            .Where(kind => (kind & winning) != 0).Aggregate(0L, (mask, kind) => mask | kind);
    }
}
