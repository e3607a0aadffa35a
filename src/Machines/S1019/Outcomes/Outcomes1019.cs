namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1019;

/// <summary>Neighbouring reels merge into one with big symbols. In free spins every wild walks to the left.</summary>
public sealed class Outcomes1019(MachineSheet sheet) : SheetMachine<Outcomes1019.Memory>(sheet)
{
    const double MergeChance = 0.1;

    static readonly (int Size, int Weight)[] sizes = [(2, 70), (3, 30)];

    public sealed class Memory : MachineState
    {
        /// <summary>The cells of the walking wilds.</summary>
        public long Walkers { get; set; }

        /// <summary>What the last spin has merged, which still shows when the player comes back.</summary>
        public Merge? Merged { get; set; }
    }

    public sealed record Merge(int First, int Size);

    protected override int[] Draw(Round round)
    {
        Own(round).Merged = null;
        if (round.Kind != RoundKind.Paid || round.Forced is not null || DrawSize(round) is not (> 0 and int size))
            return base.Draw(round);
        Merge merge = Own(round).Merged = new(round.Dice.Between(0, Main.ReelCount - size), size);
        int[] strip = BigStrip(size), cells;

        // Free spins would begin while big symbols are still leaving the reels.
        do
        {
            cells = Main.Draw(round.Dice);
            int stop = round.Dice.Below(strip.Length);
            for (int row = 0; row < Main.Sheet.Rows; row++)
                cells.AsSpan(row * Main.ReelCount + merge.First, size).Fill(strip[(stop + row) % strip.Length]);
        }
        while (FreeSpinsFor(round.State, cells) > 0);
        return cells;
    }

    protected override Func<int[], bool>? FitFor(Round round) =>
        round.Wanted == NewWalker ? cells => (Grid.MaskOf(cells, Wild) & ~Walked(round)) != 0 : base.FitFor(round);

    protected override int[] PaidGrid(Round round, int[] cells) => Grid.With(cells, Walked(round), Wild);

    protected override void PlayFeatures(Round round) =>
        Own(round).Walkers = round.State.IsInFreeSpins ? Walked(round) | Grid.MaskOf(round.Cells, Wild) : 0;

    protected override long[] Extras(MachineState state, Round? round)
    {
        Memory memory = Own(state);
        return NewExtras().Set(BigReel, memory.Merged?.First ?? 0).Set(BigSize, memory.Merged?.Size ?? 0).Set(Walkers, memory.Walkers);
    }

    protected override void Amend(Round round) => round.State.Cells = Grid.With(round.Cells, Own(round).Walkers, Wild);

    protected override void EndFreeSpins(MachineState state)
    {
        Own(state).Walkers = 0;
        base.EndFreeSpins(state);
    }

    static int DrawSize(Round round) =>
        round.Wants(Big2) ? 2 : round.Wants(Big3) ? 3 : round.Happens("big symbols", MergeChance) ? round.Dice.Pick(sizes) : 0;

    /// <summary>Where the wilds of the last spin stand in this one.</summary>
    long Walked(Round round) => (Own(round).Walkers & ~Main.MaskOf(0)) >> 1;
}
