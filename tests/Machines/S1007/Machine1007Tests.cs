/*
 * Compares the symbol on the bell reel with the multiplier of the result, then hands the machine a
 * record with a stop that this reel lacks. The second test needs a real spin first, because it
 * alters that spin's record.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1007;

public sealed class Machine1007Tests : GamePlayTest
{
    [Fact]
    public void The_bell_reel_stops_on_what_multiplies_the_wins()
    {
        EnterAndWait("1007");
        foreach (int scenario in (int[])[2, 1, 1, 1])
        {
            Spin(scenario);
            int shown = int.Parse(((SlotMachine1007)Machine).exReel.GetMainSymbol(0).id);
            // The sheet translates the symbol's number into its text: a multiplier of 3 asks for a
            // symbol with the text "X3".
            Assert.Equal($"X{Machine.Info.SpinResult.AllWinsMultiplay}", Sheet1007.Sheet.FindSymbol(shown)!.Text);
            ScreenPays.Check(Machine, Sheet1007.Sheet);
        }
        CheckCoins();
    }

    [Theory]
    [InlineData(Sheet1007.Bell)]
    [InlineData(14)]
    public void A_stop_that_the_bell_reel_lacks_is_refused(long stop)
    {
        EnterAndWait("1007");
        Spin(4);
        SpinData record = Machine.Info.SpinResult.GetData()!;
        record.extras = [stop];

        // A warning would hold the reels.
        Machine.OnError.RemoveAll();
        PressSpin();
        // StopSpin gets the altered record only once the reels turn, as there has to be a spin to
        // stop.
        Assert.True(Host.RunUntil(() => Machine.ReelGroup.IsBusy));
        Machine.StopSpin(record);
        WaitForPlayer(15);
        // The bad stop must be reported, and the wait before shows that the machine comes to rest
        // all the same.
        Assert.Contains(TakeErrors(), error => error.Contains($"no symbol {stop} on the extra reel"));
    }
}
