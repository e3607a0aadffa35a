namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

public partial class SheetMachine
{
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
        long coins = JackpotAt(round.State, grade, round.State.BetInForce);
        round.Pays.Add(new SpinData.Pay { pos = mask, ori = coins, pay = coins, mul = 1, jp = grade, feature = feature });
        round.State.PotGrowth[grade] = 0;
    }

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

    long JackpotAt(MachineState state, int grade, long bet) =>
        (long)((Sheet.Jackpots[grade].Start + state.PotGrowth[grade]) * bet);

    void CountBet(MachineState state)
    {
        state.SpinCount++;
        state.AveragedSpins++;
        state.AveragedBets += state.Bet;
        for (int grade = 0; grade < Sheet.Jackpots.Length; grade++)
            state.PotGrowth[grade] += Sheet.Jackpots[grade].Growth;
    }
}
