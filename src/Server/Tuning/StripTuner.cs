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
    const int Draws = 50_000, Measured = 2_000_000, Exchanges = 1000;
    const double Close = 0.003;

    /// <summary>How far a measured return may lie from the sheet's.</summary>
    const double CloseEnough = 0.008;

    readonly Random random = new(1);
    readonly int[] ordinary;
    MachineSheet sheet;

    StripTuner(MachineSheet sheet)
    {
        this.sheet = sheet;
        ordinary = [.. sheet.Symbols.Where(symbol => symbol.Kinds == SymbolKinds.None && symbol.Pays.Length > 0).Select(symbol => symbol.Id)];
    }

    /// <summary>The share of spins that should win on the lines; features add their own.</summary>
    double HitRate => double.Lerp(sheet.HitRate.From, sheet.HitRate.To, 0.4);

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
            if (tuner.ordinary.Length < 2 || (Math.Abs(missing) < CloseEnough && now.HitRate > sheet.HitRate.From && now.HitRate < sheet.HitRate.To))
                break;
            // Free spins on the same strips gain with the paid ones.
            bool sharesStrips = sheet.MainSet.FreeStrips is null && sheet.FreeSpins?.Set is null;
            double lines = now.ReturnOf(Measurement.Lines), moved = lines + (sharesStrips ? now.ReturnOf(Scenario.FreeSpins) : 0);
            tuner.ChangeLineReturn(lines > 0 ? missing * lines / moved : missing);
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
        ReelSet reels = new(sheet, sheet.MainSet);
        Dice dice = new(1);
        List<SpinData.Pay> pays = [];
        double sum = 0, hits = 0;
        for (int draw = 0; draw < Draws; draw++)
        {
            pays.Clear();
            reels.PayTable.Pay(reels.Draw(dice), BetTable.Amounts[4], pays);
            hits += pays.Count > 0 ? 1 : 0;
            foreach (SpinData.Pay pay in pays)
                sum += pay.pay;
        }
        return (sum / Draws / BetTable.Amounts[4], hits / Draws);
    }
}
