namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1037;

/// <summary>Each reel's middle symbol is drawn by weight. A number is paid when no diamond asks for another respin.</summary>
public sealed class Outcomes1037(MachineSheet sheet) : SheetMachine(sheet)
{
    const int Reels = 3, PaidBlanks = 718, FreeBlanks = 400, RespinBlanks = 420;

    /// <summary>By reel, without the blanks.</summary>
    static readonly (int Id, int Weight)[][] weights =
    [
        [(Zero, 70), (DoubleZero, 6), (3, 80), (4, 40), (5, 12), (Ten, 3), (Diamond, 14)],
        [(Zero, 80), (DoubleZero, 4), (3, 60), (4, 40), (5, 20), (Ten, 3), (Diamond, 14)],
        [(Zero, 70), (DoubleZero, 4), (3, 40), (4, 50), (5, 60), (Ten, 4), (Diamond, 14), (Bonus5, 8), (Bonus10, 3)],
    ];

    public override string? FindFault(SpinData record) =>
        record.earn == (record.respin > 0 ? 0 : record.bet / Tenths * Read(Row(record.syms!)) * Math.Max(1, record.allwins_mul)) ? null : "the number isn't what was paid";

    protected override int[] Draw(Round round)
    {
        if (round.Forced is not null)
            return base.Draw(round);
        int[] held = round.Kind == RoundKind.Respin ? Row(round.State.Cells) : [Blank, Blank, Blank];
        Func<int[], bool> fits = RowFitFor(round);
        int[] row;
        do
            row = [.. held.Select((id, reel) => id is Blank or Diamond ? DrawMiddle(round, reel) : id)];
        while (!fits(row) || Read(row) > HighestNumber || row.Contains(Diamond) && FreeSpinsOf(row) > 0);

        int[] cells = round.Kind == RoundKind.Respin ? [.. round.State.Cells] : new int[Main.CellCount];
        foreach (int reel in Enumerable.Range(0, Reels).Where(reel => held[reel] is Blank or Diamond))
        {
            int[] strip = Main.StripOf(reel);
            Main.Show(reel, false, round.Dice.Pick([.. Enumerable.Range(0, strip.Length).Where(top => strip[(top + 1) % strip.Length] == row[reel])]), cells);
        }
        return cells;
    }

    /// <summary>The weights decide, not the strips.</summary>
    protected override Func<int[], bool>? FitFor(Round round) => null;

    protected override void PayReels(Round round)
    {
        int[] row = Row(round.Cells);
        long coins = round.State.BetInForce / Tenths * Read(row);
        if (coins == 0 || row.Contains(Diamond))
            return;
        long mask = Enumerable.Range(0, Reels).Where(reel => DigitsOf(row[reel]) != "" && Read(row[..(reel + 1)]) > 0).Sum(reel => 1L << (Reels + reel));
        round.Pays.Add(new SpinData.Pay { line = 1, pos = mask, ori = coins, pay = coins, mul = 1 });
        if (round.State.IsInFreeSpins)
            round.State.FreeMultiplier++;
    }

    protected override int FreeSpinsFor(MachineState state, int[] cells) => FreeSpinsOf(Row(cells));

    protected override void StartRespins(Round round)
    {
        if (Row(round.Cells).Contains(Diamond))
            BeginRespins(round, 1);
    }

    protected override long[] Extras(MachineState state, Round? round) => NewExtras().Set(Raises, state.FreeMultiplier - 1);

    static int[] Row(int[] cells) => cells[Reels..(2 * Reels)];

    static long Read(int[] row) => long.Parse("0" + string.Concat(row.Select(DigitsOf)));

    static int FreeSpinsOf(int[] row) => row[^1] switch { Bonus5 => 5, Bonus10 => 10, _ => 0 };

    static int DrawMiddle(Round round, int reel)
    {
        bool isRespin = round.Kind == RoundKind.Respin;
        int blanks = isRespin ? RespinBlanks : round.Kind == RoundKind.Free ? FreeBlanks : PaidBlanks;
        return round.Dice.Pick<int>([.. weights[reel].Where(entry => !isRespin || entry.Id is not (Bonus5 or Bonus10)), (Blank, blanks)]);
    }

    /// <summary>A respin can only be asked for what its held digits still allow.</summary>
    static Func<int[], bool> RowFitFor(Round round)
    {
        static bool isQuiet(int[] row) => !row.Contains(Diamond) && FreeSpinsOf(row) == 0;
        static bool isLive(int[] row) => row.Contains(Diamond) && row.Count(id => DigitsOf(id) != "") == 1;
        if (round.Kind == RoundKind.Respin && round.IsGranted)
            return _ => true;
        Func<int[], bool>? fits = round.Wanted switch
        {
            Scenario.NoWin => row => isQuiet(row) && Read(row) == 0,
            Scenario.FreeSpins => row => FreeSpinsOf(row) > 0,
            RedRespin => row => isLive(row) && Read(row) is > 0 and < 10,
            ZeroRespin => row => isLive(row) && row[^1] == Zero,
            Number => row => isQuiet(row) && Read(row) is >= 10 and < 100,
            _ => Scenario.Wins.TryGetValue(round.Wanted, out (int From, int To) grade) ? row => isQuiet(row) && Read(row) / Tenths >= grade.From && Read(row) / Tenths < grade.To : null,
        };
        if (fits is not null)
            round.Grant();
        return fits ?? (_ => true);
    }
}
