/*
 * Tests machine 1039's link with its pumpkin grids, mostly by leaving and coming back. Reels and
 * Shown put the screen into strings for the base class, so that a state before leaving can be
 * compared with the one after. The grid's arithmetic is tested on PumpkinGrid alone, and the
 * remaining tests follow the doors that open during a link.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;
using SlotGame.Machine;
using SlotGame.Machine.S1039;

public sealed class Machine1039Tests() : LinkReturnTest(Sheet1039.Sheet)
{
    SlotMachine1039 Pumpkins => (SlotMachine1039)Machine;

    /// <summary>The client adds and multiplies by itself, and takes the server's values when it comes back: so this holds the two against each other.</summary>
    [Theory, InlineData(Sheet1039.Powers), InlineData(Sheet1039.OneFullGrid)]
    public void Coming_back_shows_the_same_grids_points_and_counter(string scenario) =>
        Assert.Contains($"{Sheet1039.SumPumpkin}=", LeaveAfterEveryRespin(scenario)[0]);

    /// <summary>The grid begins with 5 points in its first cell, a jackpot in its second and 10 points in its last.</summary>
    [Theory]
    [InlineData("1,1,1,1,12,1,1,1,1", "10,0,0,0,0,0,0,0,20")]
    [InlineData("1,1,1,14,12,1,1,1,1", "30,0,0,0,0,0,0,0,20")]
    [InlineData("1,1,11,22,1,1,11,1,1", "5,0,20,5,0,0,20,0,10")]
    [InlineData("1,1,11,1,1,12,1,1,1", "5,0,30,0,0,0,0,0,20")]
    public void Ghost_pumpkins_take_their_sums_before_spells_multiply(string landed, string points)
    {
        PumpkinGrid grid = new();
        grid.Land([22, 19, 1, 1, 1, 1, 1, 1, 23]);
        // In the last case the ghost in cell 2 first takes 5 + 10 = 15, then the spell in cell 5
        // doubles the cells around it to 30 and 20, while cell 0 is out of its reach and keeps 5.
        // In the third case both ghosts take 5 + 5 + 10 = 20, neither counting the other. The
        // jackpot adds no points.
        grid.Land([.. landed.Split(',').Select(int.Parse)]);
        Assert.Equal(points, string.Join(',', grid.Points));
    }

    [Fact]
    public void Doors_open_for_a_player_who_stops_the_reels()
    {
        Start(Sheet1039.MysteryLink);
        RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_STOP);
        Machine.ForceStop();
        RunUntil(() => Machine.CurrentState == SlotMachineState.LINK_RESPIN_SCATTER);
        Symbol[] shown = [.. Machine.ReelGroup.ListShown(true)];
        // Stopping early must not leave a door closed: no extra symbol is left and the four link
        // symbols behind them are shown.
        Assert.Equal((0, 4), (shown.Count(symbol => symbol.isExtra), shown.Count(symbol => symbol.isLink)));
        WaitForPlayer(400);
        CheckCoins();
    }

    [Fact]
    public void What_doors_have_opened_on_is_there_again_after_the_link() => LeaveAfterEveryRespin(Sheet1039.MysteryLink);

    [Fact]
    public void A_reel_hears_no_more_of_the_doors_that_it_has_opened()
    {
        Start(Sheet1039.Rush);
        WaitForPlayer();
        Spin();
        int heard = 0;
        Pumpkins.mainReelGroup.OnSymbolVisualActivationEvent.Add(_ => heard++);
        // Twice as many doors are drawn as the grid has cells, so that symbols used in the link
        // come out of the pool again. A handler still attached to one of them would raise the
        // group's event and be counted.
        for (int door = 0; door < 2 * Sheet1039.Cells; door++)
            Pumpkins.mainReelGroup.GetReel(0)!.symbolPool.Get(SlotMachine1039.SYMBOL_M_NORMAL).SetVisual(SymbolVisualType.Hit, 0);
        Assert.Equal(0, heard);
    }

    protected override string Reels() => string.Join(' ', Machine.ReelGroup.ListShown(true).Select(symbol => symbol.id));

    /// <summary>
    /// A symbol without a points text still gives its id and an equals sign, so a missing text
    /// shows up as a difference instead of an exception.
    /// </summary>
    protected override string Shown() => $"{Pumpkins.slotUI.bottomCountText.Content} spins: " + string.Join(" | ", Pumpkins.linkFeature.Grids.Select(grid =>
        $"{(grid.IsLocked ? "locked" : "open")} " + string.Join(' ', grid.ReelGroup.ListShown(true).Select(symbol => $"{symbol.id}={LinkSymbol1039.Of(symbol)?.dpText?.Content}"))));
}
