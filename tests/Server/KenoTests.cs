/*
 * Checks which marks the keno machines accept, when they may be changed, and that the number of
 * marks hardly alters the return. Sit makes a machine and picks the marks by the same act that a
 * player uses, so the state is one that play can reach.
 */
namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;

public class KenoTests
{
    public static TheoryData<int, int> MachinesAndMarks =>
        [.. from sheet in MachineSheets.All where sheet.Bar == MachineBar.Keno from marks in KenoSheet.Pays.Keys select (sheet.Id, marks)];

    /// <summary>
    /// Each row breaks one rule: three marks are too few, eleven too many, 3 comes twice, and 0 and
    /// 81 lie outside the numbers.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 3)]
    [InlineData(1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11)]
    [InlineData(1, 2, 3, 3)]
    [InlineData(0, 1, 2, 3)]
    [InlineData(1, 2, 3, 81)]
    public void BadMarksAreRefusedAndChangeNothing(params int[] marks)
    {
        (SheetMachine machine, KenoState state) = Sit(1058, [80, 1, 40, 41]);
        Assert.Throws<Refusal>(() => machine.Act(new Round(state, new Dice(1)), KenoSheet.Pick, marks));
        // The marks are still the earlier ones, in the order in which they were picked and filled
        // up with zeros to ten.
        Assert.Equal([80, 1, 40, 41, 0, 0, 0, 0, 0, 0], KenoSheet.Marks.AllIn(machine.Enter(state, new Dice(1)).extras));
    }

    [Fact]
    public void FreeGamesKeepTheirMarks()
    {
        (SheetMachine machine, KenoState state) = Sit(1060, [1, 2, 3, 4]);
        machine.Play(new Round(state, new Dice(1)) { Wanted = Scenario.FreeSpins });
        Assert.Throws<Refusal>(() => machine.Act(new Round(state, new Dice(1)), KenoSheet.Pick, [5, 6, 7, 8]));
    }

    /// <summary>Played, and so a check on the reckoning by which the machines set their lure.</summary>
    [Theory, MemberData(nameof(MachinesAndMarks))]
    public void EveryNumberOfMarksReturnsAlike(int id, int marks)
    {
        int rounds = OutcomeTests.IsLong ? 3_000_000 : 40_000;
        (SheetMachine machine, KenoState state) = Sit(id, [.. Enumerable.Range(1, marks)]);
        Dice dice = new(marks);
        double sum = 0, squares = 0;
        for (int i = 0; i < rounds; i++)
        {
            double won = 0;
            // What free games win belongs to the paid game that began them, so a series counts as
            // one round with one stake.
            do
            {
                Round round = new(state, dice);
                machine.Play(round);
                won += round.Credit / (double)state.Bet;
            }
            while (state.IsInSeries);
            sum += won;
            squares += won * won;
        }
        // Three standard errors of the mean. With a deviation of 5 bets and 40,000 rounds that is
        // 3 × 5 / 200 = 0.075, so the range narrows as more rounds are played.
        double mean = sum / rounds, doubt = 3 * Math.Sqrt((squares / rounds - mean * mean) / rounds);
        Assert.InRange(mean, 0.93 - doubt, 0.97 + doubt);
    }

    static (SheetMachine, KenoState) Sit(int id, int[] marks)
    {
        SheetMachine machine = MachineCatalogue.Make(MachineSheets.Find(id)!);
        KenoState state = (KenoState)machine.NewState(BetTable.Lowest);
        machine.Act(new Round(state, new Dice(1)), KenoSheet.Pick, marks);
        return (machine, state);
    }
}
