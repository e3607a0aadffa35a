namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using Pelmora.Server.Tuning;
using SlotGame.Machine;

/// <summary>What holds for every machine, whatever its features.</summary>
public class OutcomeTests
{
    public static readonly bool IsLong = Environment.GetEnvironmentVariable("PELMORA_LONG_TESTS") == "1";

    public static TheoryData<int> Machines => [.. TestMachines.All.Select(sheet => sheet.Id).Where(Checkout.Tests)];

    static MachineSheet SheetOf(int id) => TestMachines.All.First(sheet => sheet.Id == id);

    [Theory, MemberData(nameof(Machines))]
    public void EveryRecordIsSoundAndBookedAlikeOnBothSides(int id)
    {
        SheetMachine machine = MachineCatalogue.Make(SheetOf(id));
        MachineState state = StateOf(machine);
        Dice dice = new(id);
        long coins = 1_000_000_000;
        ClientBooks books = new(coins);
        books.Enter(machine.Enter(state, dice));
        for (int spin = 0; spin < (IsLong ? 100_000 : 10_000); spin++)
        {
            if (dice.Hits(0.02))
            {
                books = new ClientBooks(coins);
                books.Enter(machine.Enter(state, dice));
            }
            if (state.MustChoose)
                books.Choose(machine.Choose(new Round(state, dice), dice.Below(machine.Sheet.FreeSpins!.Choices.Length)));
            long price = state.IsInSeries ? 0 : state.Bet;
            Round round = new(state, dice);
            machine.Play(round);
            coins += round.Credit - price;
            books.Spin(round.Record, price);

            RecordCheck.Check(machine.Sheet, round.Record);
            Assert.True(coins == books.Coins, $"spin {spin}: the server has {coins}, the client {books.Coins}: {Wire.Write(round.Record)}");
        }
    }

    [Theory, MemberData(nameof(Machines))]
    public void EveryScenarioComesAbout(int id)
    {
        SheetMachine machine = MachineCatalogue.Make(SheetOf(id));
        foreach (ScenarioSheet scenario in machine.Sheet.Scenarios)
            for (int seed = 0; seed < 10; seed++)
            {
                MachineState state = StateOf(machine);
                Round round = new(state, new Dice(seed)) { Wanted = scenario.Name };
                machine.Play(round);
                Assert.True(round.Fault is null, round.Fault);
                Assert.True(IsIt(scenario.Name, round.Record), $"\"{scenario.Name}\", seed {seed}: {Wire.Write(round.Record)}");
            }
    }

    /// <summary>Two million spins in the long run, with room for their uncertainty.</summary>
    [Theory, MemberData(nameof(Machines))]
    public void MachinesReturnWhatTheirSheetsSay(int id)
    {
        MachineSheet sheet = SheetOf(id);
        if (sheet.Id < 1000)
            return;
        Measurement found = Measurement.Of(MachineCatalogue.Make(sheet), IsLong ? 2_000_000 : 100_000, 7);
        Assert.True(Math.Abs(found.Return - sheet.ReturnRate) < 0.015 + 3 * found.Uncertainty, $"{sheet.Name}: {found}");
        Assert.True(found.HitRate is > 0.2 and < 0.45, $"{sheet.Name}: {found}");
    }

    static MachineState StateOf(SheetMachine machine)
    {
        MachineState state = machine.NewState();
        state.Bet = BetTable.Amounts[4];
        state.PotGrowth = new double[machine.Sheet.Jackpots.Length];
        return state;
    }

    static bool IsIt(string scenario, SpinData record)
    {
        double times = ClientBooks.WinOf(record) / (double)record.bet;
        if (Scenario.Wins.TryGetValue(scenario, out (int From, int To) grade))
            return times >= grade.From && times < grade.To;
        return scenario switch
        {
            Scenario.NoWin => times == 0 && record.free_total == 0,
            Scenario.FreeSpins => record.free_total > 0 || record.free_choice > 0,
            Scenario.Respins => record.respin_start && record.respin > 0,
            Scenario.Link => record.link_respin > 0,
            Scenario.Jackpot => record.pays!.Any(pay => pay.jp >= 0),
            _ => record.extras!.Length > 0 || record.allwins_mul > 1 || record.free_total + record.respin + record.link_respin > 0 || record.pays!.Any(pay => pay.feature > 0),
        };
    }
}
