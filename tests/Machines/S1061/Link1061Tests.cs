/*
 * Plays the link feature of machine 1061 and compares what the player reads on screen with what is
 * paid. The overrides Reels and Shown turn the board into text for the leave-and-return checks
 * inherited from LinkReturnTest. The payment test instead follows one link from its running
 * counter to the closing of its sum panel.
 */
namespace Pelmora.Tests;

using System.Globalization;
using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1061;

public sealed class Link1061Tests() : LinkReturnTest(Sheet1061.Sheet)
{
    [Fact]
    public void Coming_back_shows_the_same_coins_and_at_last_the_same_reels() => LeaveAfterEveryRespin(Sheet1061.Keys);

    /// <summary>Wheels come on top, as the player is told their prizes only in the end.</summary>
    [Theory, InlineData(Sheet1061.Keys), InlineData(Sheet1061.Chain)]
    public void What_the_counter_adds_up_is_paid(string scenario)
    {
        Start(scenario);
        LinkFeature1061 link = ((SlotMachine1061)Machine).linkFeature;
        string counted = "", paid = "";
        long prizes = 0;
        // The counter is read only while the sum panel is hidden, so its last text before the
        // panel opens is kept. The run ends when the panel has shown an amount and closed again.
        RunUntil(() =>
        {
            if (link.sumPanel.ActiveInHierarchy)
                (paid, prizes) = (link.sumText.Content, Sheet1061.Prizes.AllIn(Machine.Info.extras).Sum());
            else if (Machine.GetComponentsInChildren<LinkHUD1061>() is [var counter, ..])
                counted = counter.heldCoins.Content;
            return paid.Length > 0 && !link.sumPanel.ActiveInHierarchy;
        });
        Assert.Equal(Read(paid), Read(counted) + prizes);

        // Only digits and thousands separators are accepted: "1,234" gives 1234, while an empty
        // text or a sign throws.
        static long Read(string amount) => long.Parse(amount, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
    }

    /// <summary>With what stands on the coins, none of which ever stands still.</summary>
    protected override string Reels()
    {
        Symbol[] shown = [.. Machine.ReelGroup.ListShown()];
        Assert.DoesNotContain(shown, symbol => symbol.isLink && symbol.GetSubstituteVisual(symbol.currentVisual).visualType == SymbolVisualType.Idle);
        return string.Join(' ', shown.Select(symbol => $"{symbol.id}={symbol.Value}"));
    }

    /// <summary>
    /// Symbols that are no links become dots, so they may differ without changing the picture,
    /// while each coin keeps its place in the row.
    /// </summary>
    protected override string Shown() =>
        string.Join(' ', ((SlotMachine1061)Machine).linkFeature.reelGroup.ListShown(true).Select(symbol => symbol.isLink ? symbol.id : "."));
}
