namespace Pelmora.Server.Tuning;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using SlotGame.Machine;

/// <summary>
/// Brings a machine to the return that its sheet promises, and to wins often enough, by exchanging ordinary symbols on the
/// strips. How often features come stays as it is.
/// </summary>
public sealed class StripTuner
{
    const int Draws = 100_000, Measured = 4_000_000, Exchanges = 1500;
    const double Close = 0.003;

    /// <summary>The share of spins that should win on the lines.</summary>
    const double HitRate = 0.3;

    readonly Random random = new(1);
    readonly int[] ordinary;
    MachineSheet sheet;

    StripTuner(MachineSheet sheet)
    {
        this.sheet = sheet;
        ordinary = [.. sheet.Symbols.Where(symbol => symbol.Kinds == SymbolKinds.None && symbol.Pays.Length > 0).Select(symbol => symbol.Id)];
    }

    /// <summary>The sheet with new strips.</summary>
    /// <param name="report">Hears how far it is.</param>
    public static MachineSheet Tune(MachineSheet sheet, Action<string> report)
    {
        StripTuner tuner = new(sheet);
        for (int round = 1; round <= 8; round++)
        {
            Measurement now = Measurement.Of(MachineCatalogue.Make(tuner.sheet), Measured, round);
            report(now.ToString());
            double missing = sheet.ReturnRate - now.Return;
            if (Math.Abs(missing) < Close)
                break;
            tuner.ChangeLineReturn(missing);
        }
        return tuner.sheet;
    }

    void ChangeLineReturn(double change)
    {
        double wanted = Try(sheet).Return + change, distance = double.MaxValue;
        for (int tries = 0; tries < Exchanges && distance > Close; tries++)
        {
            MachineSheet other = Exchange();
            (double otherReturn, double hits) = Try(other);
            double otherDistance = Math.Abs(wanted - otherReturn) + Math.Abs(HitRate - hits) / 2;
            if (otherDistance < distance)
                (sheet, distance) = (other, otherDistance);
        }
    }

    /// <summary>Puts another symbol in the place of one, but never beside its like, nor in that of the reel's last one.</summary>
    MachineSheet Exchange()
    {
        string[] strips = [.. sheet.MainSet.Strips];
        int reel = random.Next(strips.Length);
        string[] symbols = strips[reel].Split(',');
        int place = random.Next(symbols.Length);
        string other = ordinary[random.Next(ordinary.Length)].ToString();
        bool isFree = symbols[(place + 1) % symbols.Length] != other && symbols[(place + symbols.Length - 1) % symbols.Length] != other;
        if (isFree && ordinary.Contains(int.Parse(symbols[place])) && symbols.Count(symbol => symbol == symbols[place]) > 1)
            symbols[place] = other;
        strips[reel] = string.Join(',', symbols);
        return sheet with { Sets = [sheet.MainSet with { Strips = strips }, .. sheet.Sets.Skip(1)] };
    }

    /// <summary>What lines or ways alone give back, and how often; always by the same stops, so that two sheets can be compared.</summary>
    static (double Return, double Hits) Try(MachineSheet sheet)
    {
        ReelSet reels = new(sheet.MainSet);
        PayTable payTable = new(sheet, sheet.MainSet.Columns, sheet.Lines);
        Dice dice = new(1);
        List<SpinData.Pay> pays = [];
        double sum = 0, hits = 0;
        for (int draw = 0; draw < Draws; draw++)
        {
            pays.Clear();
            payTable.Pay(reels.Draw(dice), BetTable.Amounts[4], pays);
            hits += pays.Count > 0 ? 1 : 0;
            foreach (SpinData.Pay pay in pays)
                sum += pay.pay;
        }
        return (sum / Draws / BetTable.Amounts[4], hits / Draws);
    }
}
