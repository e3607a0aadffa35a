/*
 * Tests the bubble machine 1048, from its pure rules to what a player sees on coming back. The
 * base class receives the sheet and plays the leave-and-return runs, for which Shown describes the
 * screen as one line of text. The other tests check how bubbles fall, when reels are held, how
 * jackpots are shortened and which bubbles stay in the pot.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1048;

public sealed class Machine1048Tests() : LinkReturnTest(Sheet1048.Sheet)
{
    SlotMachine1048 Bubbles => (SlotMachine1048)Machine;

    [Theory, InlineData(Scenario.Link), InlineData(Sheet1048.TwoRows)]
    public void Coming_back_shows_the_same_bubbles_sum_and_counter(string scenario) => LeaveAfterEveryRespin(scenario);

    /// <summary>
    /// A picture is three rows of five cells from top to bottom, with a dot for a free cell.
    /// Bubbles fall within their column, so in the second row a and b stay in order and c comes to
    /// rest on d.
    /// </summary>
    [Theory]
    [InlineData("a.... ..... .....", "..... ..... a....", 0)]
    [InlineData("ac... b.... .d...", "..... ac... bd...", 0)]
    [InlineData("a.c.e .b... ...d.", "..... ..... abcde", 1)]
    [InlineData("abcde f.g.h ki.j.", "a.... fbcde kigjh", 2)]
    public void Bubbles_sink_in_their_order_and_fill_the_lowest_rows(string before, string after, int fullRows)
    {
        char[] cells = [.. before.Replace(" ", "")];
        // The moves are swaps and their order counts. With a above b, b has to sink first; if a
        // went first, the swap would lift b to the top.
        foreach ((int from, int to) in BubbleRows.Falls(cell => cells[cell] != '.'))
            (cells[from], cells[to]) = (cells[to], cells[from]);
        Assert.Equal(after.Replace(" ", ""), new string(cells));
        Assert.Equal(fullRows * BubbleRows.Columns, BubbleRows.FullCells(cell => cells[cell] != '.').Length);
    }

    /// <summary>The signal has told already what the reels will bring.</summary>
    [Theory, InlineData(0, true), InlineData(1, false)]
    public void Reels_are_held_for_a_link_unless_the_signal_has_come(float signalPercentage, bool isHeld)
    {
        const int LinkPreset = 0;
        EnterAndWait("1048");
        Bubbles.signalPercentage = signalPercentage;
        bool wasHeld = false;
        // Remembers a hold from either spin, as a later effect with another preset must not clear
        // it.
        Bubbles.reelEffect.onReelEffecAppear.Add(shown => wasHeld |= shown.presetIndex == LinkPreset);
        for (int spin = 0; spin < 2; spin++)
        {
            PressSpin(Array.Find(Sheet1048.Sheet.Scenarios, row => row.Name == Scenario.Link)!.Id);
            WaitForPlayer(400);
        }
        Assert.Equal(isHeld, wasHeld);
    }

    /// <summary>
    /// The greatest jackpot sets the form for all of them. Nine digits leave 2,444,911 in full,
    /// while ten shorten it to 2,444K, which is cut and not rounded up to 2,445.
    /// </summary>
    [Theory, InlineData(999_999_999, "2,444,911"), InlineData(1_000_000_000, "2,444K")]
    public void Jackpots_are_written_in_full_until_one_has_ten_digits(long greatest, string shown) =>
        Assert.Equal(shown, SlotGame.StringUtils.ToKMB(2_444_911L, JackpotUI1048.OptionFor([greatest, 2_444_911])));

    /// <summary>
    /// A minus marks a bubble that has left. Winning 6 takes it out of the pot, but 9, the best,
    /// stays.
    /// </summary>
    [Theory, InlineData(6, "5 6- 7 8 9"), InlineData(9, "5 6 7 8 9")]
    public void The_won_bubble_leaves_the_pot_unless_it_is_the_best(int number, string pot)
    {
        Start(Sheet1048.PickOf(number));
        RunUntil(() => Machine.CurrentState == SlotMachine1048.STATE_PICK_FEATURE);
        WaitForPlayer(400);
        // The pot may change only after the feature is over, so the text is awaited and not read
        // at once.
        RunUntil(() => Pot() == pot);
        CheckCoins();
        StartAnew();
        EnterAndWait("1048");
        Assert.Equal(pot, Pot());

        // Place and state must agree: enabled in the centre or disabled elsewhere. Any other pair
        // gives a question mark, which matches no expected pot.
        string Pot() => string.Join(' ', Bubbles.topBubble.Bubbles.OrderBy(bubble => bubble.core.value)
            .Select(bubble => $"{bubble.core.value}" + ((bubble.posType == PosType.Center, bubble.stateType) switch { (true, StateType.Enable) => "", (false, StateType.Disable) => "-", _ => "?" })));
    }

    /// <summary>What stands in the free cells is only dressing.</summary>
    protected override string Shown() => $"{Bubbles.linkFeature.linkHUD.respinAnim.State} spins, {Bubbles.linkBottomUI.coinText.Content}, {Bar.GetTotalWinCoins()} on the bar: "
        + string.Join(' ', Bubbles.linkFeature.reelGroup.ListShown(true).Select(symbol => symbol.isLink ? $"{symbol.id}={symbol.Value}" : "."));
}
