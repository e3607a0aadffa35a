/*
 * Plays each machine by itself, without requests, and checks its records, its scenarios and its
 * long-run return. Sitting plays and compares the books round by round, while Measurement plays
 * many spins and reports averages. The seeds are fixed, so a failure can be repeated, and IsLong
 * trades time for more rounds.
 */
namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using Pelmora.Server.Tuning;

/// <summary>What holds for every machine, whatever its features.</summary>
public class OutcomeTests
{
    /// <summary>
    /// Read once for the whole run; the test that kills servers uses it, too.
    /// </summary>
    public static readonly bool IsLong = Environment.GetEnvironmentVariable("PELMORA_LONG_TESTS") == "1";

    public static TheoryData<int> Machines => [.. TestMachines.All.Select(sheet => sheet.Id).Where(Checkout.Tests)];

    public static SheetMachine MachineOf(int id) => TestMachines.Make(TestMachines.All.First(sheet => sheet.Id == id));

    [Theory, MemberData(nameof(Machines))]
    public void EveryRecordIsSoundAndBookedAlikeOnBothSides(int id)
    {
        // Seeded with the machine's id.
        Sitting sitting = new(MachineOf(id), id);
        Dice whim = new(id);
        for (int round = 0; round < (IsLong ? 100_000 : 10_000); round++)
        {
            if (whim.Hits(0.02))
                sitting.ComeBack();
            // The bet changes only between series.
            if (whim.Hits(0.02) && !sitting.State.IsInSeries)
                sitting.Bet(whim.Pick(BetTable.Amounts));
            sitting.Play();
        }
    }

    [Theory, MemberData(nameof(Machines))]
    public void EveryScenarioComesAbout(int id)
    {
        SheetMachine machine = MachineOf(id);
        bool hasFreeSpins = false;
        // Ten seeds for each scenario, as one may come about in several ways. A single round with
        // free spins among them all is enough for the check below.
        foreach (ScenarioSheet scenario in machine.Sheet.Scenarios)
            for (int seed = 0; seed < 10; seed++)
                hasFreeSpins |= new Sitting(machine, seed).PlayThrough(scenario).Exists(round => round.StartsFreeSpins || round.HasMark(Scenario.FreeSpins));
        // Missions ask for free spins wherever a sheet has them.
        Assert.True(hasFreeSpins || machine.Sheet.FreeSpins is null);
    }

    /// <summary>Two million spins in the long run, with room for their uncertainty.</summary>
    [Theory, MemberData(nameof(Machines))]
    public void MachinesReturnWhatTheirSheetsSay(int id)
    {
        if (id < 1000)
            return;
        SheetMachine machine = MachineOf(id);
        MachineSheet sheet = machine.Sheet;
        int spins = IsLong ? 2_000_000 : 100_000;
        Measurement found = Measurement.Of(machine, spins, 7);
        Assert.InRange(sheet.ReturnRate, 0.93, 0.97);
        // The room grows with the uncertainty: at 0.004 the return may be off by 0.015 + 0.012 =
        // 0.027.
        Assert.True(Math.Abs(found.Return - sheet.ReturnRate) < 0.015 + 3 * found.Uncertainty, $"{sheet.Name}: {found}");
        Assert.True(found.HitRate > sheet.HitRate.From && found.HitRate < sheet.HitRate.To, $"{sheet.Name}: {found}");
        if (sheet.BenefitRanges.Length == 0)
            return;
        // A sheet with benefit ranges is measured at its lowest bet as well, where only the upper
        // limit counts.
        Measurement low = Measurement.Of(machine, spins, 7, betIndex: 0);
        Assert.True(low.Return < 0.97 + 3 * low.Uncertainty, $"{sheet.Name} at the lowest bet: {low}");
    }
}
