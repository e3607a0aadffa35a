/*
 * Checks how machine 1037 reads its middle row as a number, how its symbols stand after free
 * spins, and how a respin turns and pays. The reading is tested on plain ids, the rest by spinning
 * scenarios and listening to state changes.
 */
namespace Pelmora.Tests;

using SlotGame.Machine;
using SlotGame.Machine.S1037;

public sealed class Machine1037Tests : GamePlayTest
{
    /// <summary>
    /// Ids 3, 2 and 5 build 1, 100 and 1005, and the last step is worth 1005 × 1,000 / 10 =
    /// 100,500. The bet is cut to whole tenths first: 1,005 gives 100, so 100 pays 10,000 and not
    /// 10,050.
    /// </summary>
    [Theory]
    [InlineData("3 2 5", 1_000, "1 100 1005", 100_500)]
    [InlineData("1 3 2", 1_000, "1 100", 10_000)]
    [InlineData("3 11 2", 1_005, "1 100", 10_000)]
    [InlineData("6 10 7", 1_000, "10", 1_000)]
    [InlineData("1 2 11", 1_000, "", 0)]
    public void The_middle_row_is_read_from_its_first_digit_that_is_no_zero(string ids, long bet, string numbers, long coins)
    {
        List<PrizeStep> steps = SlotMachine1037.ReadPrizeSteps(ids.Split(' '), bet);
        Assert.Equal(numbers, string.Join(' ', steps.Select(step => step.ValueOrigin)));
        Assert.Equal(coins, steps.LastOrDefault()?.Value ?? 0);
    }

    [Fact]
    public void After_free_spins_the_symbols_stand_as_they_did_before()
    {
        EnterAndWait("1037");
        List<float> before = [];
        Machine.OnStateChange.Add(state =>
        {
            // The heights are taken anew in every game, since free spins must restore the position
            // they started from.
            if (state == SlotMachineState.FREESPIN_START)
                before = ListHeights();
        });
        for (int game = 0; game < 3; game++)
        {
            Spin(1);
            Host.Run(0.5);
            Assert.Equal(before, ListHeights());
        }

        List<float> ListHeights() => [.. Machine.reelGroup.reelInfoList.Select(info => MathF.Round(info.reel.GetMainSymbol(1).Transform.LocalPosition.Y, 2))];
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void A_respin_turns_the_open_reels_in_its_direction_and_pays_the_lit_number(int scenario, bool isBackwards)
    {
        EnterAndWait("1037");
        List<int> stops = [];
        long lit = 0;
        ((SlotMachine1037)Machine).OnLitNumber.Add(number => lit = number);
        Machine.reelGroup.OnStateEnd.Add(change =>
        {
            if (change.state == ReelState.Slowdown)
                stops.Add(change.reelIndex);
        });
        Spin(scenario);
        // Three stops belong to the first spin and two to the respin, so the last two entries tell
        // its direction.
        Assert.Equal(5, stops.Count);
        Assert.Equal(isBackwards, stops[3] > stops[4]);
        Assert.Equal(Machine.Info.GetSyms()![3..6].Select(id => $"{id}"), Machine.reelGroup.reelInfoList.Select(info => info.reel.GetMainSymbol(1).id));
        Assert.Equal(lit * Machine.Info.CurrentTotalBet / 10, Machine.Info.TotalWinCoins);
        CheckCoins();
    }
}
