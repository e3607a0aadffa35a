/*
 * Notes the symbols on the extra reel after a spin, starts anew, enters the same machine again and
 * expects the same symbols in the same rows. The second round does so from a machine that has
 * itself been restored.
 */
namespace Pelmora.Tests;

using SlotGame.Machine;

/// <summary>Machines with one more reel that stops after the others.</summary>
public sealed class FollowerReelTests : GamePlayTest
{
    [Theory, InlineData("1045"), InlineData("1055"), InlineData("1070")]
    public void Who_comes_back_finds_what_has_landed_last_on_the_extra_reel(string machine)
    {
        EnterAndWait(machine);
        for (int spin = 0; spin < 2; spin++)
        {
            Spin();
            string[] landed = ListShown();
            StartAnew();
            EnterAndWait(machine);
            Assert.Equal(landed, ListShown());
        }
    }

    string[] ListShown()
    {
        BaseReel reel = ((FollowerReelMachine)Machine).extraReelGroup.GetReel(0)!;
        return [.. Enumerable.Range(0, reel.mainSymbolsLength).Select(row => reel.GetMainSymbol(row).id)];
    }
}
