namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

public partial class SheetMachine
{
    /// <summary>A player's first jackpots look as if so many spins had fed them, at least and at most.</summary>
    const int FewestSpinsBefore = 300, MostSpinsBefore = 2_500;

    /// <summary>The scenarios of the grades.</summary>
    readonly string[] jackpotNames;

    /// <summary>What each grade is worth at a bet.</summary>
    public long[] JackpotsAt(MachineState state, long bet)
    {
        long[] coins = new long[Sheet.Jackpots.Length];
        for (int grade = 0; grade < coins.Length; grade++)
            coins[grade] = JackpotAt(state, grade, bet);
        return coins;
    }

    /// <summary>Pays a jackpot and lets its pot begin anew.</summary>
    /// <param name="feature">0 counts it among the line wins, which their multiplier raises.</param>
    protected void PayJackpot(Round round, int grade, long mask, int feature = 0)
    {
        long coins = TakeJackpot(round, grade);
        round.Pays.Add(new SpinData.Pay { pos = mask, ori = coins, pay = coins, mul = 1, jp = grade, feature = feature });
    }

    /// <summary>A jackpot's coins, for a win that they are part of. Its pot begins anew.</summary>
    protected long TakeJackpot(Round round, int grade)
    {
        long coins = JackpotAt(round.State, grade, round.State.BetInForce);
        EmptyPot(round.State.PotGrowth, round.State.PotCoins, grade, round.State.BetInForce);
        round.Mark(jackpotNames[grade]);
        return coins;
    }

    /// <summary>The grade of the jackpot that is wanted by its name, or -1. Whoever brings it about grants it.</summary>
    protected int WantedJackpot(Round round) => Array.IndexOf(jackpotNames, round.Wanted);

    /// <summary>The grade that a grid wins by its jackpot symbols, or -1.</summary>
    protected virtual int JackpotOf(int[] cells)
    {
        if (Sheet.Jackpots.Length == 0)
            return -1;
        int symbols = Count(cells, SymbolKinds.Jackpot);
        int best = -1;
        for (int grade = 0; grade < Sheet.Jackpots.Length; grade++)
        {
            int needed = Sheet.Jackpots[grade].Symbols;
            if (needed > 0 && symbols >= needed && (best < 0 || needed > Sheet.Jackpots[best].Symbols))
                best = grade;
        }
        return best;
    }

    protected virtual void PayJackpots(Round round)
    {
        if (JackpotOf(round.Cells) is >= 0 and int grade)
            PayJackpot(round, grade, MaskOf(round.Cells, SymbolKinds.Jackpot));
    }

    protected long JackpotAt(MachineState state, int grade, long bet) =>
        WithGrowth(Sheet.Jackpots[grade].Start, state.PotGrowth, state.PotCoins, grade, bet);

    /// <summary>A jackpot grows with the bet, but never beyond the coins that have fed it: many cheap spins raise nothing for a dear one.</summary>
    /// <param name="growth">In total bets.</param>
    /// <param name="coins">The same in coins; empty until the next paid spin.</param>
    protected static long WithGrowth(double start, double[] growth, double[] coins, int grade, long bet) =>
        (long)(start * bet + Math.Min(growth[grade] * bet, grade < coins.Length ? coins[grade] : double.MaxValue));

    /// <returns>The coins, of which there were none before the first feeding.</returns>
    protected static double[] FeedPots(double[] growth, double[] coins, IEnumerable<double> shares, long bet)
    {
        if (coins.Length == 0)
            coins = [.. growth.Select(bets => bets * bet)];
        foreach ((int grade, double share) in shares.Index())
        {
            growth[grade] += share;
            coins[grade] += share * bet;
        }
        return coins;
    }

    /// <summary>What dear spins have fed beyond a win at a low bet stays for the next one.</summary>
    protected static void EmptyPot(double[] growth, double[] coins, int grade, long bet)
    {
        if (grade < coins.Length)
            coins[grade] = Math.Max(0, coins[grade] - growth[grade] * bet);
        growth[grade] = 0;
    }

    double[] HeadStarts()
    {
        Dice dice = new(Sheet.Id);
        return [.. Sheet.Jackpots.Select(jackpot => jackpot.Growth * dice.Between(FewestSpinsBefore, MostSpinsBefore))];
    }

    void CountBet(MachineState state)
    {
        state.SpinCount++;
        state.AveragedSpins++;
        state.AveragedBets += state.Bet;
        state.PotCoins = FeedPots(state.PotGrowth, state.PotCoins, Sheet.Jackpots.Select(jackpot => jackpot.Growth), state.Bet);
    }
}
