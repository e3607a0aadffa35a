/*
 * Decides when the bell reel spins and by how much it multiplies the wins. Rings is the shared
 * test, which IsQuiet, FitFor and PlayFeatures go by. PlayFeatures stores the factor in
 * round.Multiplier, and Extras turns that into the symbol id at Stop, which FindFault checks
 * against allwins_mul.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1007;

public sealed class Outcomes1007(MachineSheet sheet) : SheetMachine(sheet)
{
    /// <summary>
    /// Without a match, as for the blank, Find gives the default tuple, so Times is 0 and
    /// allwins_mul must be 0 too.
    /// </summary>
    public override string? FindFault(SpinData record) =>
        Array.Find(Factors, factor => factor.Id == Stop.In(record.extras)).Times == record.allwins_mul ? null : "the bell reel doesn't show what multiplies the wins";

    protected override bool IsQuiet(Round round, int[] cells) => !Rings(round, cells);

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted is BellReel or TopFactor ? cells => Rings(round, cells) : base.FitFor(round);

    protected override void PlayFeatures(Round round)
    {
        if (!Rings(round, round.Cells))
            return;
        round.Multiplier = round.Wanted == TopFactor ? Factors[^1].Times : round.Dice.Pick<int>([.. Factors.Select(factor => (factor.Times, factor.Weight))]);
        round.Mark(BellReel);
    }

    /// <summary>
    /// Finds the id by Times, so no two factors may share the same Times.
    /// </summary>
    protected override long[] Extras(MachineState state, Round? round) =>
        NewExtras().Set(Stop, round is { Multiplier: > 1 } ? Array.Find(Factors, factor => factor.Times == round.Multiplier).Id : Blank);

    /// <summary>Whether a bell is part of a win.</summary>
    bool Rings(Round round, int[] cells)
    {
        long bells = MaskOf(cells, SymbolKinds.Wild);
        if (bells == 0)
            return false;
        List<SpinData.Pay> pays = [];
        Main.PayTable.Pay(cells, round.State.BetInForce, pays);
        return pays.Exists(pay => (pay.pos & bells) != 0);
    }
}
