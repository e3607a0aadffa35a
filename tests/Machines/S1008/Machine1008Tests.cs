/*
 * Plays one round of free spins and compares the sign with the multiplier in the record at each
 * result, then checks that it goes out.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1008;

public sealed class Machine1008Tests : GamePlayTest
{
    [Fact]
    public void The_sign_counts_up_to_what_multiplies_the_free_spins()
    {
        EnterAndWait("1008");
        MultipleHUD sign = ((SlotMachine1008)Machine).multipleHUD;
        int counted = 0;
        Machine.OnStateChange.Add(state =>
        {
            // The result that wins the free spins is passed over, since only the spins after it
            // are counted.
            if (state != SlotMachineState.RESULT_START || !Machine.Info.IsFreespin || Machine.Info.IsFreespinStart)
                return;
            counted++;
            Assert.Equal($"X{Machine.Info.GetExtraValue(0)}", sign.multipleText.Content);
        });
        Spin(Array.Find(Sheet1008.Sheet.Scenarios, row => row.Name == "free spins")!.Id);
        // Without this count the test would pass even if the handler had compared nothing.
        Assert.True(counted >= 7);
        Assert.False(sign.IsOn);
    }
}
