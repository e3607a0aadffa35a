/*
 * Compares the jackpot in the pay table's title with the plate, while it climbs, after a spin and
 * after a change of marks, reading both texts afresh each time.
 */
namespace Pelmora.Tests;

using SlotGame.Machine;

public sealed class KenoJackpotTests : GamePlayTest
{
    protected override bool ClosesOffers => true;

    [Theory, InlineData("1058"), InlineData("1059"), InlineData("1060")]
    public void The_pay_table_names_the_same_jackpot_as_the_plates(string machine)
    {
        EnterAndWait(machine);
        KenoPayTable table = ((KenoGame)Machine).kenoUI.payTableUI;
        string first = Title();
        Host.Run(5);
        Assert.NotEqual(first, Title());
        Assert.Equal(Plate(0), Title());
        Spin();
        Assert.Equal(Plate(0), Title());
        // With nine marks the title has to follow the plate of grade 1 instead of grade 0.
        table.OnUpdateMarkCount(9);
        Host.Run(1);
        Assert.Equal(Plate(1), Title());

        string Title() => table.jackpotTitle.jackpotValue.Content;
        string Plate(int grade) => table.jackpotHUD!.GetJackpotText(grade).Content;
    }
}
