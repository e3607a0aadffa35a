namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1061;

public sealed class Link1061Tests() : LinkReturnTest(Sheet1061.Sheet)
{
    [Fact]
    public void Coming_back_shows_the_same_coins_and_at_last_the_same_reels() => LeaveAfterEveryRespin(Sheet1061.Keys);

    /// <summary>With what stands on the coins, none of which ever stands still.</summary>
    protected override string Reels()
    {
        Symbol[] shown = [.. Machine.ReelGroup.ListShown()];
        Assert.DoesNotContain(shown, symbol => symbol.isLink && symbol.GetSubstituteVisual(symbol.currentVisual).visualType == SymbolVisualType.Idle);
        return string.Join(' ', shown.Select(symbol => $"{symbol.id}={symbol.Value}"));
    }

    protected override string Shown() =>
        string.Join(' ', ((SlotMachine1061)Machine).linkFeature.reelGroup.ListShown(true).Select(symbol => symbol.isLink ? symbol.id : "."));
}
