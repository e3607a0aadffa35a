namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;

/// <summary>Where players choose their free spins, they choose between few great wins and many small ones, not between more and less.</summary>
public sealed class ChoiceTests
{
    const int Series = 50_000;

    [Theory(SkipTestWithoutData = true), MemberData(nameof(MachineTests.Choosers), MemberType = typeof(MachineTests))]
    public void Every_choice_is_worth_about_the_same(int id)
    {
        SheetMachine machine = MachineCatalogue.Make(MachineSheets.Find(id)!);
        double[] worths = [.. machine.Sheet.FreeSpins!.Choices.Select((_, choice) => Worth(machine, choice))];
        double usual = worths.Average();
        Assert.All(worths, worth => Assert.InRange(worth, usual * 0.9, usual * 1.1));
    }

    /// <summary>What a series brings on average, in total bets.</summary>
    static double Worth(SheetMachine machine, int choice)
    {
        Dice dice = new(1);
        MachineState state = machine.NewState();
        state.PotGrowth = new double[machine.Sheet.Jackpots.Length];
        state.Bet = BetTable.Amounts[4];
        double won = 0;
        for (int i = 0; i < Series; i++)
        {
            state.MustChoose = true;
            machine.Choose(new Round(state, dice), choice);
            while (state.IsInSeries)
            {
                Round round = new(state, dice);
                machine.Play(round);
                won += round.Win;
            }
        }
        return won / Series / state.Bet;
    }
}
