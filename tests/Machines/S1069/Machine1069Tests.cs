/*
 * Checks that machine 1069 looks the same after a return, by the steps inherited from
 * LinkReturnTest; Shown supplies the text for comparison.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.Piggy;

public sealed class Machine1069Tests() : LinkReturnTest(Sheet1069.Sheet)
{
    PiggyMachine Piggies => (PiggyMachine)Machine;

    [Fact]
    public void Coming_back_after_any_respin_shows_the_same_pigs_basket_and_eggs() => Assert.Contains($"{PiggyRules.Gold}=", LeaveAfterEveryRespin(PiggyRules.GoldPiggy)[0]);

    /// <summary>
    /// Link symbols add their dpText, so a changed amount shows up as well as a changed id.
    /// </summary>
    protected override string Shown() => $"{Piggies.slotUI.remainAnimator.State}, {Piggies.slotUI.nextWinsText.Content} points: "
        + string.Join(' ', Piggies.linkFeature.linkReelGroup.ListShown(true).Select(symbol => symbol.isLink ? $"{symbol.id}={PiggySymbol.Of(symbol).dpText?.Content}" : symbol.id));
}
