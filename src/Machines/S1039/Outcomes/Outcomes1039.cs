namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1039;

/// <summary>Mystery doors, runs of jackpot symbols, and the pumpkins that start a link.</summary>
public sealed partial class Outcomes1039(MachineSheet sheet) : SheetMachine<Outcomes1039.Memory>(sheet)
{
    /// <summary>How often doors crowd the grid, and how many of its cells they take then.</summary>
    const double RushChance = 0.03, RushShare = 0.5;

    /// <summary>How often a jackpot symbol runs from the first cell almost to the last.</summary>
    const double NearMatchChance = 0.004;

    const long WholeGrid = (1 << Cells) - 1;

    static readonly double[] matchChances = [1 / 150_000.0, 1 / 15_000.0, 1 / 3_000.0, 1 / 900.0];
    static readonly (int Symbol, int Weight)[] behindDoors = [(1, 32), (2, 25), (3, 16), (4, 11), (5, 7), (6, 5), (7, 3), (8, 1)];

    /// <summary>The strips only tell where a pumpkin lands. So often it turns out to be each of them.</summary>
    static readonly (int Symbol, int Weight)[] pumpkins =
    [
        (22, 44_000), (23, 28_000), (24, 12_000), (25, 6_500), (26, 4_000), (27, 2_000), (28, 900), (29, 400), (19, 1_500), (18, 400), (17, 50), (16, 3),
    ];

    public sealed class Memory : MachineState
    {
        /// <summary>What the doors of the last paid spin hide, by cell.</summary>
        public int[] Reveals { get; set; } = new int[Sheet1039.Cells];

        /// <summary>The one symbol behind all doors that hide no pumpkin.</summary>
        public int Hidden { get; set; } = 1;

        /// <summary>Of the running link: one or four.</summary>
        public PumpkinGrid[] Grids { get; set; } = [];

        public int OpenGrids { get; set; }

        /// <summary>A scenario keeps the last cell empty until the last respin.</summary>
        public bool SavesLastCell { get; set; }
    }

    public override string? FindFault(SpinData record) =>
        record.link_respin_cnt == 0 && record.syms!.Where((id, cell) => IsDoor(id) != Reveals.In(record.extras, cell) > 0).Any() ? "a door hides nothing" : null;

    protected override int[] Draw(Round round)
    {
        Memory state = Own(round);
        state.Hidden = round.Dice.Pick(behindDoors);
        int[] cells = DrawSpecial(round) ?? base.Draw(round);
        if (round.Forced is null)
            cells = DealPumpkins(round, cells);
        state.Reveals = [.. cells.Select(id => id == Mystery ? state.Hidden : id == MysteryPumpkin ? round.Dice.Pick(pumpkins) : 0)];
        return cells;
    }

    protected override int[] PaidGrid(Round round, int[] cells) => [.. cells.Select(id => id == Mystery ? Own(round).Hidden : id)];

    protected override bool IsQuiet(Round round, int[] cells) => !StartsLink(cells) && JackpotOf(PaidGrid(round, cells)) < 0;

    protected override bool StartsLink(int[] cells) => cells.Count(IsPumpkinToBe) >= Sheet.Link!.Needed;

    protected override int JackpotOf(int[] cells) =>
        cells[0] is >= MiniSymbol and <= GrandSymbol && !cells.AsSpan().ContainsAnyExcept(cells[0]) ? GrandSymbol - cells[0] : -1;

    protected override void PayReels(Round round)
    {
        if (JackpotOf(PaidGrid(round, round.Cells)) < 0)
            base.PayReels(round);
    }

    protected override void PayJackpots(Round round)
    {
        if (JackpotOf(PaidGrid(round, round.Cells)) is >= 0 and int grade)
            PayJackpot(round, grade, WholeGrid);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        Memory own = Own(state);
        if (own.Grids.Length == 0)
            return NewExtras().Set(Reveals, own.Reveals);
        long[][] coins = round?.Find<long[][]>() ?? [.. own.Grids.Select(grid => CoinsOf(state, grid, 1, grade => JackpotAt(state, grade, state.BetInForce)))];
        return new ExtrasWriter(Coins.Index).Set(Reveals, own.Reveals).Set(Mode, own.Grids.Length > 1 ? BonanzaMode : LinkMode).Set(OpenGrids, own.OpenGrids)
            .Set(GridTotals, coins.Select(grid => grid.Sum())).Append([.. coins.SelectMany(grid => grid)]);
    }

    static bool IsDoor(int id) => id is Mystery or MysteryPumpkin;

    static int[] DealPumpkins(Round round, int[] cells) => [.. cells.Select(id => id is >= LeastPumpkin and < Null ? round.Dice.Pick(pumpkins) : id)];

    bool IsPumpkinToBe(int id) => id == MysteryPumpkin || Is(id, SymbolKinds.Link);

    /// <summary>The grids that single cells would hardly ever come to by themselves; null for an ordinary spin.</summary>
    int[]? DrawSpecial(Round round)
    {
        if (round.Forced is not null)
            return null;
        for (int grade = 0; grade < matchChances.Length; grade++)
            if (round.Happens(Scenario.JackpotNamed(Sheet.Jackpots[grade].Name), matchChances[grade]))
                return DrawRun(round, GrandSymbol - grade, Cells);
        if (round.Happens(NearMatch, NearMatchChance))
            return DrawRun(round, round.Dice.Pick(behindDoors[(MiniSymbol - 1)..]), round.Dice.Between(6, 8));
        if (round.Wants(Rush))
        {
            Own(round).Hidden = MiniSymbol;
            return [Mystery, Mystery, Mystery, Mystery, Mystery, 1, Mystery, 2, Mystery];
        }

        if (round.Happens(Rush, RushChance))
            return [.. Main.Draw(round.Dice).Select(id => !IsPumpkinToBe(id) && round.Dice.Hits(RushShare) ? Mystery : id)];
        if (round.Wants(NinePumpkins))
            return [.. Enumerable.Repeat(LeastPumpkin, Cells)];
        if (round.Wants(MysteryLink))
            return round.Dice.Shuffled([LeastPumpkin, LeastPumpkin, MysteryPumpkin, MysteryPumpkin, Mystery, Mystery, 1, 2, 3]);
        return round.Wants(Scenario.Link) || round.Wants(Scenario.FullLink) || round.Wants(Bonanza)
            ? round.Dice.Shuffled([LeastPumpkin, LeastPumpkin, LeastPumpkin, 1, 2, 3, 4, 5, 6])
            : null;
    }

    /// <summary>One symbol in the first cells, some of it behind doors.</summary>
    int[] DrawRun(Round round, int symbol, int length)
    {
        const double DoorShare = 0.2;
        Own(round).Hidden = symbol;
        return [.. Enumerable.Range(0, Cells).Select(cell => cell >= length ? round.Dice.Between(1, MiniSymbol - 1) : cell > 0 && round.Dice.Hits(DoorShare) ? Mystery : symbol)];
    }
}
