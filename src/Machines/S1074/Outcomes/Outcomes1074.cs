namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1074;

/// <summary>Every win in free spins is shot for, and now and then one of a paid spin.</summary>
public sealed class Outcomes1074(MachineSheet sheet) : SheetMachine(sheet)
{
    const double ShootOutChance = 0.08;

    static readonly (int, int)[] inFreeSpins = [(1, 20), (2, 34), (3, 26), (5, 15), (10, 5)];

    /// <summary>A surprise never ends with nothing gained.</summary>
    static readonly (int, int)[] inPaidSpins = [(2, 52), (3, 30), (5, 14), (10, 4)];

    protected override Func<int[], bool>? FitFor(Round round) =>
        WantedBottle(round) > 0 ? cells => IsQuiet(round, cells) && LineWin(round, cells) > 0 : base.FitFor(round);

    protected override void PlayFeatures(Round round)
    {
        if (WantedBottle(round) is > 0 and int wanted)
            round.Multiplier = wanted;
        else if (round.Pays.Count > 0 && (round.Kind == RoundKind.Free || round.Happens(ShootOut, ShootOutChance)))
            round.Multiplier = round.Dice.Pick<int>(round.Kind == RoundKind.Free ? inFreeSpins : inPaidSpins);
    }

    /// <summary>The bottles are shot for a multiplier of 1 as well.</summary>
    protected override void Amend(Round round)
    {
        if (round.Kind == RoundKind.Free && round.Pays.Count > 0)
            round.Record.allwins_mul = round.Multiplier;
    }

    static int WantedBottle(Round round) => round.Wanted == "" ? 0 : Array.Find(Bottles, bottle => BottleNamed(bottle) == round.Wanted);
}
