/*
 * Checks that the big symbols and walking wilds of the 1019 machine stand on the cells that are
 * paid as them, also after a restart. Shown lists the symbols as they are seen, and CheckScreen
 * reduces them to plain ids, compares these with the record and checks the pays on them. Walkers
 * are handled as a bit mask with one bit for each cell.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Server.Machines;
using SlotGame;
using SlotGame.Machine;

public sealed class Machine1019Tests() : ChangingSymbolsTest(Sheet1019.Sheet)
{
    [Fact]
    public void Big_symbols_cover_the_cells_that_are_paid_as_them()
    {
        EnterOwn();
        // Twelve of the fifteen spins are of scenario 1 or 2 and three of scenario 5, which
        // matches the twelve big symbols expected.
        Assert.Equal(12, PlayAndReadScreens(1, 2, 2, 1, 5, 2, 5, 1, 1, 2, 1, 2, 2, 1, 5).Count(spin => Sheet1019.BigSize.In(spin) > 0));
    }

    [Theory, InlineData(1), InlineData(2)]
    public void Big_symbols_stand_where_they_were_after_a_restart(int scenario)
    {
        EnterOwn();
        Spin(scenario);
        string[] left = ShownIds();
        // Makes sure that a big symbol, known by an id above twice the wild's, is there at all
        // before the restart is tested.
        Assert.Contains(left, id => int.Parse(id) > 2 * Sheet1019.Wild);

        StartAnew();
        EnterOwn();
        Assert.Equal(left, ShownIds());
        Assert.All(Shown(), symbol => Assert.Equal(Vector3.One, symbol.Transform.LocalScale));
        PlayAndReadScreens(5, scenario, 5);
    }

    [Fact]
    public void Wilds_walk_to_the_cells_that_are_paid_as_wild()
    {
        EnterOwn();
        Assert.Contains(PlayAndReadScreens(2, 3, 1, 3, 5), spin => Sheet1019.Walkers.In(spin) != 0);
        // When the free spins are over, no cell may still be sticky or hold the symbol "10f".
        Assert.DoesNotContain(ReelCell.AllOf(Machine.ReelGroup), cell => cell.IsSticky || cell.Landed.id == "10f");
    }

    [Fact]
    public void Walking_wilds_stand_where_they_were_after_a_restart()
    {
        EnterOwn();
        PressSpin(3);
        // Stops after the first free spin, so that the restart falls into a round that still has
        // walkers on the reels.
        Assert.True(Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.RESULT_END, Info.FreespinCurrentCount: 1 }, 300));
        long walkers = Sheet1019.Walkers.In(Machine.Info.extras);
        Assert.NotEqual(0, walkers);

        StartAnew();
        Enter("1019");
        // Reads the walkers at SPIN_START, before the coming spin can bring its own.
        Assert.True(Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_START }, 300));
        Assert.Equal(walkers, ReelCell.AllOf(Machine.ReelGroup).Where(cell => cell.IsSticky)
            .Sum(cell => 1L << SlotMachineUtils.ConvertSymbolPositionToIndex(new(cell.Column, cell.Row), Machine.ReelGroup.Column, Machine.ReelGroup.Row)));
        WaitForPlayer(900);
        CheckCoins();
    }

    /// <summary>
    /// A symbol that leaves its display to a delegate is replaced by it, so the list tells what is
    /// seen in each cell.
    /// </summary>
    Symbol[] Shown() => [.. Machine.ReelGroup.ListShown(true).Select(symbol => symbol.GetVisualDelegate() ?? symbol)];

    string[] ShownIds() => [.. Shown().Select(symbol => symbol.id)];

    protected override void CheckScreen()
    {
        Symbol[] shown = Shown();
        // Wilds are sorted out first, because an id such as "10f" could not be parsed. For the
        // others the last digit is the plain symbol, so 23 is read as 3.
        int[] read = [.. shown.Select(symbol => symbol.isWild ? Sheet1019.Wild : int.Parse(symbol.id) % 10)];
        // The record holds the symbols without the walkers, so the wild is put on the walkers'
        // cells before the comparison.
        Assert.Equal(Grid.With(Machine.Info.GetSyms()!, Sheet1019.Walkers.In(Machine.Info.extras), Sheet1019.Wild), read);
        Assert.All(shown, symbol => Assert.Equal(Vector3.One, symbol.Transform.LocalScale));
        ScreenPays.Check(Machine, Sheet1019.Sheet, read);
    }
}
