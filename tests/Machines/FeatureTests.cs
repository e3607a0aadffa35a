namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1001;
using SlotGame.Machine.S1008;

/// <summary>What single machines show of their features.</summary>
public sealed class FeatureTests : GamePlayTest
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
        Assert.Equal(isFull.Count(full => full) + 1, machine.Info.SpinResult.AllWinsMultiplay);
        Assert.Equal(isFull, reels.Select(reel => Enumerable.Range(0, 3).All(row => reel.GetMainSymbol(row, true).id == $"{Sheet1001.TallWild}")));
        Assert.False(machine.allWinsEffect.SceneObject.ActiveSelf);

        PressSpin();
        Assert.DoesNotContain(reels, reel => reel.ContainsStickySymbols());
        WaitForPlayer();
    }

    [Fact]
    public void The_sign_counts_up_to_what_multiplies_the_free_spins()
    {
        EnterAndWait("1008");
        MultipleHUD sign = ((SlotMachine1008)Machine).multipleHUD;
        int counted = 0;
        Machine.OnStateChange.Add(state =>
        {
            if (state != SlotMachineState.RESULT_START || !Machine.Info.IsFreespin || Machine.Info.IsFreespinStart)
                return;
            counted++;
            Assert.Equal($"X{Machine.Info.GetExtraValue(0)}", sign.multipleText.Content);
        });
        Spin(Array.Find(Sheet1008.Sheet.Scenarios, row => row.Name == "free spins")!.Id);
        Assert.True(counted >= 7);
        Assert.False(sign.IsOn);
    }
}
