/*
 * Drives one machine round by round with seeded dice and stops the test as soon as a record breaks
 * a rule or the server's coins differ from the client's. The constructor opens a state at the
 * machine's opening bet and enters. After that Play answers a pending action or spins, PlayThrough
 * repeats Play until a scenario has run out, and ComeBack sends the state through JSON between two
 * entries. Enter builds new client books from the current coins, so both sides start level there,
 * and each spin or answer then moves both.
 */
namespace Pelmora.Server.Tests;

using System.Text.Json;
using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using Pelmora.Server.Tuning;
using SlotGame.Machine;

/// <summary>A player at one machine's outcomes, who holds every record against the rules and every credit against the client's books.</summary>
public sealed class Sitting
{
    const int LongestScenario = 5_000;

    readonly SheetMachine machine;
    readonly Dice dice;
    ClientBooks books = null!;
    /// <summary>
    /// Net sum of credits less prices, which may fall below zero, and the free_coin of the last
    /// entry, which BookedWinOf receives by reference and may move on.
    /// </summary>
    long coins, held;

    public Sitting(SheetMachine machine, int seed)
    {
        this.machine = machine;
        dice = new Dice(seed);
        State = machine.NewState(BetTable.Amounts[Measurement.OpenBetOf(machine.Sheet)]);
        Enter();
    }

    public MachineState State { get; private set; }

    public void Bet(long bet)
    {
        State.Bet = bet;
        machine.Offer(State);
    }

    /// <summary>Leaves, and finds the machine as it was, although its memory has been in a file.</summary>
    public void ComeBack()
    {
        string before = Wire.Write(Enter());
        // Written and read by its runtime type, because the declared type MachineState would lose
        // what a derived state adds.
        State = (MachineState)JsonSerializer.Deserialize(JsonSerializer.Serialize(State, State.GetType()), State.GetType())!;
        machine.Complete(State);
        Assert.Equal(before, Wire.Write(Enter()));
    }

    /// <summary>Answers what the machine waits for, or spins.</summary>
    public Round Play(string wanted = "")
    {
        Round round = new(State, dice) { Wanted = wanted };
        if (State.WaitsForPlayer)
            Answer(round);
        else
            Spin(round);
        Assert.True(round.Fault is null, $"{machine.Sheet.Name}: {round.Fault}");
        return round;
    }

    public List<Round> PlayThrough(ScenarioSheet scenario)
    {
        // Raises a bet that is too low for the scenario and keeps a higher one.
        Bet(Math.Max(State.Bet, BetTable.Amounts[scenario.LowestBet]));
        List<Round> rounds = [Play(scenario.Name)];
        while (State.IsInSeries || State.ScenarioSteps.Count > 0)
        {
            Assert.True(rounds.Count < LongestScenario, $"\"{scenario.Name}\" never ends");
            rounds.Add(Play());
        }
        Assert.True(IsIt(scenario.First, rounds), $"\"{scenario.Name}\" didn't come: {Wire.Write(rounds[0].Record)}");
        Assert.True(!scenario.Lasts || rounds.Count > 1, $"\"{scenario.Name}\" is over with one request, but is said to last");
        return rounds;
    }

    /// <summary>What only the machine knows has been granted by its outcomes, and its journey looks for the states.</summary>
    bool IsIt(string scenario, List<Round> rounds)
    {
        SpinData record = rounds[0].Record;
        // Divided as double, so 1,500 won on a bet of 1,000 gives 1.5. A grade includes its lower
        // bound but not its upper one, so a win on the border counts for the higher grade only.
        double times = record.earn / (double)record.bet;
        if (Scenario.Wins.TryGetValue(scenario, out (int From, int To) grade))
            return times >= grade.From && times < grade.To;
        bool isMarked = rounds.Exists(round => round.HasMark(scenario));
        // The last arm fails only for one of this machine's jackpots that no round has marked; any
        // other name is let through.
        return scenario switch
        {
            Scenario.NoWin => times == 0 && rounds.Count == 1,
            Scenario.FreeSpins => rounds.Exists(round => round.Kind == RoundKind.Free),
            Scenario.Respins => record.respin_start && record.respin > 0,
            Scenario.Link or Scenario.FullLink => isMarked,
            Scenario.Jackpot => record.pays!.Any(pay => pay.jp >= 0),
            _ => isMarked || !machine.Sheet.Jackpots.Any(jackpot => Scenario.JackpotNamed(jackpot.Name) == scenario),
        };
    }

    EnterData Enter()
    {
        // Must come before the books are built, or they would open without the settled coins.
        coins += machine.SettleForgotten(State, dice);
        // Entering gets dice of its own, so it takes no roll from the sitting's sequence.
        EnterData record = machine.Enter(State, new Dice(0));
        Assert.True(record.extras!.Length >= machine.Sheet.ExtrasLength, "Extras are missing on entering");
        books = new ClientBooks(coins, machine.Sheet);
        books.Enter(record);
        held = record.free_coin;
        return record;
    }

    void Spin(Round round)
    {
        // Read before the round is played, since playing can begin or end a series. Rounds inside
        // a series cost nothing.
        long price = State.IsInSeries ? 0 : State.Bet;
        machine.Play(round);
        RecordCheck.Check(machine, round.Record);
        coins += round.Credit - price;
        if (machine.BookedWinOf(round.Record, ref held) is { } booked)
            books.Earn(booked - price);
        else
            books.Spin(round.Record, price);
        if (coins != books.Coins)
            Assert.Fail($"The server has {coins}, the client {books.Coins}: {Wire.Write(round.Record)}");
    }

    /// <summary>A machine's own code books what an action wins, and takes up the series that it starts.</summary>
    void Answer(Round round)
    {
        PendingAction pending = machine.FindPending(State, dice)!;
        if (pending.Act == PendingAction.Choose)
            books.Choose(machine.Choose(round, pending.Choice));
        else
            machine.Act(round, pending.Act, pending.Extras);
        long shown = machine.ShownWinOf(round.Act, round.Record.extras ?? []);
        Assert.True(shown == round.Credit, $"\"{round.Act}\" shows {shown} but pays {round.Credit}");
        coins += round.Credit;
        books.Earn(shown);
        // After Act the books are built anew from a fresh entry, but only once the machine waits
        // for nothing more.
        if (pending.Act != PendingAction.Choose && !State.WaitsForPlayer)
            Enter();
    }
}
