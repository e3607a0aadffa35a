namespace Pelmora.Server.Machines;

/// <summary>
/// For steps that are worth more or less, while each takes as long as any other: those of a map, or free spins of which every tenth are
/// super. All earn the same. What a poor step leaves of that is kept here with the bets that have earned it, and pays for the rich ones,
/// so it gains nothing to bet high only before these. It belongs into a machine's state.
/// </summary>
public sealed class StepFund
{
    /// <summary>In total bets.</summary>
    public double Worth { get; set; }

    /// <summary>The same in coins.</summary>
    public double Coins { get; set; }

    /// <summary>For a walk that began without a fund: as if all of its steps had been earned at the average bet.</summary>
    /// <param name="worths">Of the steps that have been paid.</param>
    public static StepFund After(ReadOnlySpan<double> worths, double share, MachineState state)
    {
        StepFund fund = new();
        foreach (double worth in worths)
            fund.Pay(worth, share, state.AverageBet);
        return fund;
    }

    /// <summary>The average of the bets that have earned a step.</summary>
    /// <param name="worth">Of the step, in total bets.</param>
    /// <param name="share">What each of them earns: the average of all.</param>
    /// <param name="bet">At which the way to this one was played.</param>
    public long AverageBet(double worth, double share, long bet)
    {
        double earned = Math.Min(worth, share), taken = TakenFor(worth, share);
        return taken == 0 ? bet : Gauge.Rounded((earned * bet + taken * Coins / Worth) / (earned + taken));
    }

    /// <summary>Pays a step, or keeps what it leaves.</summary>
    /// <returns>Its average bet.</returns>
    public long Pay(double worth, double share, long bet)
    {
        long average = AverageBet(worth, share, bet);
        double taken = TakenFor(worth, share), left = Math.Max(0, share - worth);
        Coins += left * bet - (taken == 0 ? 0 : taken * Coins / Worth);
        Worth += left - taken;
        return average;
    }

    double TakenFor(double worth, double share) => Math.Clamp(worth - share, 0, Worth);
}
