/*
 * Spins the golden pig scenario on machine 1030 while listening to the symbols' visuals, then
 * holds the order and sum of the broken pigs against the safe's texts and the paid feature win.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1030;

public sealed class Machine1030Tests : GamePlayTest
{
    const int GoldenPig = 1;

    [Fact]
    public void The_pink_pigs_are_broken_first_and_the_safe_holds_what_is_paid()
    {
        EnterAndWait("1030");
        List<int> broken = [];
        Machine.ReelGroup.OnSymbolVisualActivationEvent.Add(change =>
        {
            // A pig is noted when its Hit visual is switched on, not when it goes off again, and
            // its visual's index picks the value.
            if (change is { symbol.isBonus: true, visualType: SymbolVisualType.Hit, activation: true } && change.symbol.currentVisual.index < Sheet1030.Values.Length)
                broken.Add(Sheet1030.Values[change.symbol.currentVisual.index]);
        });
        Spin(GoldenPig);

        BonusHUD1030 safe = ((SlotMachine1030)Machine).bonusHUD;
        Assert.Equal(Machine.ReelGroup.ListShown().Count(symbol => symbol.isBonus), broken.Count);
        // The sort is stable and puts false before true, so it changes nothing only if all values
        // under 100 come first: 5, 20, 100 passes and 5, 100, 20 fails.
        Assert.Equal(broken.OrderBy(value => value >= 100), broken);
        Assert.Equal($"{broken.Sum()}", safe.bonusHudText.Content);
        Assert.Equal(broken.Sum() * Machine.Info.CurrentLineBet, Machine.Info.SpinResult.WinCoinsFeature);
        Assert.Equal($"= {Machine.Info.SpinResult.WinCoinsFeature:N0}", safe.worthText.Content);
        Assert.True(safe.IsShow);
        CheckCoins();
    }

    protected override void Prepare(Server.Players.Player newcomer) => Pelmora.Server.Players.Progress.Raise(newcomer, Sheet1030.Sheet.UnlockLevel);
}
