namespace Pelmora.Server.Tests;

using Pelmora.Server.Machines;
using Pelmora.Server.Tuning;

/// <summary>Nobody gets the better of a machine by betting high only while a rich step is next, or a gauge nearly full.</summary>
public class BettingOutcomeTests
{
    [Theory, MemberData(nameof(OutcomeTests.Machines), MemberType = typeof(OutcomeTests))]
    public void NoChoiceOfBetsBeatsPlainPlay(int id)
    {
        SheetMachine machine = OutcomeTests.MachineOf(id);
        int spins = OutcomeTests.IsLong ? 4_000_000 : 200_000;
        if (BetTrick.Of(machine, spins, spins / 10, 7) is { } trick)
            Assert.True(trick.Return < machine.Sheet.ReturnRate + 0.015 + 3 * trick.Uncertainty, $"{machine.Sheet.Name}: {trick}");
    }
}
