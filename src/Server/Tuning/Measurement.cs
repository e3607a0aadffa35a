namespace Pelmora.Server.Tuning;

using System.Globalization;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using SlotGame.Machine;

/// <summary>What a machine gives back over many spins, as its players would find.</summary>
public sealed class Measurement
{
    /// <summary>The source of what paid spins win on their lines or ways.</summary>
    public const string Lines = "lines";

    const int UsualBet = 4, LongestSeries = 10_000;

    readonly SheetMachine machine;
    readonly Dictionary<string, Tally> sources = [], marks = [];
    long wins, bigWins, drought;
    double sum, squares;

    Measurement(SheetMachine machine) => this.machine = machine;

    public long Spins { get; private set; }

    /// <summary>The share of all bets that came back.</summary>
    public double Return => sum / Spins;

    /// <summary>How far the return may lie from what endless play would show; twice as far is rare.</summary>
    public double Uncertainty => Math.Sqrt((squares / Spins - Return * Return) / Spins);

    /// <summary>The share of paid spins that won anything at all, what they led to included.</summary>
    public double HitRate => wins / (double)Spins;

    /// <summary>The share of paid spins that brought ten bets or more.</summary>
    public double BigWinRate => bigWins / (double)Spins;

    public long LongestDrought { get; private set; }

    /// <param name="betIndex">By default one at which everything is open.</param>
    public static Measurement Of(SheetMachine machine, long spins, int seed, string buy = "", int? betIndex = null)
    {
        Measurement result = new(machine);
        Dice dice = new(seed);
        MachineState state = machine.NewState(BetTable.Amounts[betIndex ?? OpenBetOf(machine.Sheet)]);
        double price = buy == "" ? 1 : machine.Sheet.Buys.First(offer => offer.Feature == buy).Price;
        while (result.Spins < spins)
            result.Play(state, dice, buy, price * state.Bet);
        return result;
    }

    /// <summary>The index of a bet at which all jackpots and features are open.</summary>
    public static int OpenBetOf(MachineSheet sheet) => sheet.BenefitRanges.Append(UsualBet).Max();

    /// <summary>The share of all bets that came back by lines, a kind of spin, a feature's pay, a jackpot or an action.</summary>
    public double ReturnOf(string source) => (sources.GetValueOrDefault(source)?.Won ?? 0) / Spins;

    /// <summary>A line for every source of wins, and for everything that the outcomes have marked.</summary>
    public IEnumerable<string> Details()
    {
        double wanted = machine.Sheet.ReturnRate;
        foreach ((string name, Tally tally) in sources.OrderByDescending(source => source.Value.Won))
        {
            double factor = 1 + (wanted - Return) / ReturnOf(name);
            string advice = factor is > 0.2 and < 5 ? $"; times {factor:0.00} would make it {wanted:P0} in all" : "";
            yield return $"{name,-22}{ReturnOf(name),8:P1}, pays every {Spins / (double)tally.Spins:0.#} spins, {tally.Won / tally.Spins:0.#} bets on average{advice}";
        }
        foreach ((string name, Tally tally) in marks.OrderByDescending(mark => mark.Value.Spins))
            yield return $"\"{name}\" comes every {Spins / (double)tally.Spins:0} spins";
        if (machine.Sheet.Link is { Start: "" } link && !marks.ContainsKey(Scenario.Link) && ReturnOf(machine.Sheet.NameOfFeature(link.Feature)) == 0)
            yield return $"\"{Scenario.Link}\" never comes: the main reels have to show {link.Needed} of its symbols at once";
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"return {Return:P2} (+- {2 * Uncertainty:P2}), {1 - ReturnOf(Lines) / Return:P0} of it from features; a win every {1 / HitRate:0.0} spins, "
        + $"a big win every {1 / BigWinRate:0}; longest drought {LongestDrought}");

    /// <summary>One paid spin with all that follows from it.</summary>
    public static IEnumerable<Round> PlaySeries(SheetMachine machine, MachineState state, Dice dice, string buy = "")
    {
        for (int rounds = 0; rounds == 0 || state.IsInSeries; rounds++)
        {
            if (rounds == LongestSeries)
                throw new InvalidOperationException($"A series of {machine.Sheet.Name} never ends");
            Round round = new(state, dice) { Wanted = rounds == 0 ? buy : "" };
            if (rounds == 0 || !machine.PlayPending(round))
                machine.Play(round);
            yield return round;
        }
    }

    /// <summary>What counts is what reaches the balance.</summary>
    void Play(MachineState state, Dice dice, string buy, double price)
    {
        Spins++;
        long won = 0;
        foreach (Round round in PlaySeries(machine, state, dice, buy))
        {
            won += round.Credit;
            Count(round, price);
        }
        double share = won / price;
        sum += share;
        squares += share * share;
        wins += won > 0 ? 1 : 0;
        bigWins += won >= 10 * state.Bet ? 1 : 0;
        drought = won > 0 ? 0 : drought + 1;
        LongestDrought = Math.Max(LongestDrought, drought);
    }

    void Count(Round round, double price)
    {
        foreach (SpinData.Pay pay in round.Windows.Count == 0 ? round.Pays : round.Pays.Concat(round.Windows.SelectMany(window => window.Pays)))
            Count(sources, SourceOf(round, pay), round.WinOf(pay) / price);
        foreach (string mark in round.Marks)
            Count(marks, mark, 0);
    }

    void Count(Dictionary<string, Tally> tallies, string name, double won)
    {
        if (!tallies.TryGetValue(name, out Tally? tally))
            tallies[name] = tally = new Tally();
        tally.Won += won;
        tally.Spins += tally.LastSpin == Spins ? 0 : 1;
        tally.LastSpin = Spins;
    }

    string SourceOf(Round round, SpinData.Pay pay)
    {
        MachineSheet sheet = machine.Sheet;
        if (pay.jp >= 0 && pay.jp < sheet.Jackpots.Length)
            return Scenario.JackpotNamed(sheet.Jackpots[pay.jp].Name);
        if (pay.feature > 0)
            return sheet.NameOfFeature(pay.feature);
        return round.Kind switch
        {
            RoundKind.Paid => Lines,
            RoundKind.Free => Scenario.FreeSpins,
            RoundKind.Respin => Scenario.Respins,
            RoundKind.Link => Scenario.Link,
            _ => round.Act,
        };
    }

    /// <summary>How much something has won, and in how many paid spins it came.</summary>
    sealed class Tally
    {
        public double Won;
        public long Spins, LastSpin;
    }
}
