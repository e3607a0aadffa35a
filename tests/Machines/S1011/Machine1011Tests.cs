/*
 * Plays the 1011 machine and compares its screen with the record of the spin, cell by cell, where
 * an id listed in the extras must show as wild.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;

public sealed class Machine1011Tests() : ChangingSymbolsTest(Sheet1011.Sheet)
{
    [Fact]
    public void The_toys_of_a_gift_are_wild_on_the_screen_up_to_the_last_free_spin()
    {
        EnterOwn();
        Assert.Equal([Sheet1011.LastToy], PlayAndReadScreens(1)[^1]);
    }

    protected override void CheckScreen()
    {
        base.CheckScreen();
        Assert.Equal(Machine.Info.GetSyms()!.Select(id => Machine.Info.extras.Contains(id) ? Sheet1011.Wild : id), ScreenPays.Read(Machine));
    }
}
