namespace Pelmora.Server.Tuning;

using System.Globalization;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;

/// <summary>What a machine gives back over many spins, as its players would find.</summary>
public sealed class Measurement
{
    long wins, bigWins, series, drought;
    double sum, squares, inSeries;

    public long Spins { get; private set; }

    /// <summary>The share of all bets that came back.</summary>
    public double Return => sum / Spins;

    /// <summary>How far the return may lie from what endless play would show; twice as far is rare.</summary>
    public double Uncertainty => Math.Sqrt((squares / Spins - Return * Return) / Spins);

    /// <summary>The share of paid spins that won anything at all, what they led to included.</summary>
    public double HitRate => wins / (double)Spins;

    /// <summary>The share of paid spins that led to free spins, respins or a link.</summary>
    public double FeatureRate => series / (double)Spins;

    /// <summary>The share of paid spins that brought ten bets or more.</summary>
    public double BigWinRate => bigWins / (double)Spins;

    public long LongestDrought { get; private set; }

    public static Measurement Of(SheetMachine machine, long spins, int seed, string buy = "")
    {
        Measurement result = new();
        Dice dice = new(seed);
        MachineState state = machine.NewState();
        state.PotGrowth = new double[machine.Sheet.Jackpots.Length];
        state.Bet = BetTable.Amounts[4];
        double price = buy == "" ? 1 : machine.Sheet.Buys.First(offer => offer.Feature == buy).Price;
        while (result.Spins < spins)
            result.Play(machine, state, dice, buy, price);
        return result;
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"return {Return:P2} (+- {2 * Uncertainty:P2}), {inSeries / sum:P0} of it from features; a win every {1 / HitRate:0.0} spins, "
        + $"a feature every {1 / FeatureRate:0}, a big win every {1 / BigWinRate:0}; longest drought {LongestDrought}");

    /// <summary>One paid spin with all that follows from it.</summary>
    void Play(SheetMachine machine, MachineState state, Dice dice, string buy, double price)
    {
        double won = Spin(machine, state, dice, buy), first = won;
        bool hasSeries = state.IsInSeries;
        while (state.IsInSeries)
        {
            if (state.MustChoose)
                machine.Choose(new Round(state, dice), dice.Below(machine.Sheet.FreeSpins!.Choices.Length));
            won += Spin(machine, state, dice, "");
        }
        double share = won / price;
        Spins++;
        sum += share;
        squares += share * share;
        inSeries += (won - first) / price;
        series += hasSeries ? 1 : 0;
        wins += won > 0 ? 1 : 0;
        bigWins += won >= 10 ? 1 : 0;
        drought = won > 0 ? 0 : drought + 1;
        LongestDrought = Math.Max(LongestDrought, drought);
    }

    static double Spin(SheetMachine machine, MachineState state, Dice dice, string buy)
    {
        Round round = new(state, dice) { Wanted = buy };
        machine.Play(round);
        return round.Win / (double)state.Bet;
    }
}
