/*
 * Plays a row of scenarios on the 1015 machine and checks that the reels show the symbols of the
 * record.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;

public sealed class Machine1015Tests() : ChangingSymbolsTest(Sheet1015.Sheet)
{
    [Fact]
    public void Twin_reels_stop_on_what_is_paid_and_part_again()
    {
        EnterOwn();
        List<long[]> extras = PlayAndReadScreens(7, 1, 7, 2, 3, 4, 7, 5, 7);
        // Superset lets other lengths occur too, but these five must each turn up at least once.
        Assert.Superset(new HashSet<int> { 0, 2, 3, 4, 5 }, extras.Select(spin => spin.Length).ToHashSet());
    }

    protected override void CheckScreen()
    {
        base.CheckScreen();
        Assert.Equal(Machine.Info.GetSyms(), ScreenPays.Read(Machine));
    }
}
