/*
 * Brings on the tall wilds once and follows the reels that are full of banners, from the
 * multiplier they give through the symbol that covers them to the next press, which has to uncover
 * them.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1001;

public sealed class Machine1001Tests : GamePlayTest
{
    [Fact]
    public void Full_reels_stay_covered_until_the_next_spin()
    {
        EnterAndWait("1001");
        SlotMachine1001 machine = (SlotMachine1001)Machine;
        Spin(Array.Find(Sheet1001.Sheet.Scenarios, row => row.Name == Sheet1001.TallWilds)!.Id);
        BaseReel[] reels = [.. machine.ReelGroup.reelInfoList.Select(info => info.reel)];
        bool[] isFull = [.. reels.Select(reel => Enumerable.Range(0, 3).All(row => reel.GetMainSymbol(row).id == $"{Sheet1001.Banner}"))];
        Assert.True(isFull.Count(full => full) >= 2);
        // The multiplier is one more than the number of full reels, so two of them give 3.
        Assert.Equal(isFull.Count(full => full) + 1, machine.Info.SpinResult.AllWinsMultiplay);
        // With true as second argument the covering symbol is returned, without it the banner
        // beneath. The order of reels is compared, not just their number.
        Assert.Equal(isFull, reels.Select(reel => Enumerable.Range(0, 3).All(row => reel.GetMainSymbol(row, true).id == $"{Sheet1001.TallWild}")));
        Assert.False(machine.allWinsEffect.SceneObject.ActiveSelf);

        PressSpin();
        // Looked at before WaitForPlayer, because the covers must be gone when the spin begins and
        // not only when it is over.
        Assert.DoesNotContain(reels, reel => reel.ContainsStickySymbols());
        WaitForPlayer();
    }
}
