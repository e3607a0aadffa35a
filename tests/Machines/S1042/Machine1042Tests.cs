/*
 * Tests machine 1042's link, in which piñatas grow into blocks that carry prizes. Merging, reading
 * prizes and the odds between block sizes are tested on the classes themselves, without a client.
 * The other tests play a link, often leaving after the first respin and coming back, and compare
 * strings made by Reels and Shown or the visible objects.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Machines;
using SlotGame.Machine;
using SlotGame.Machine.S1042;
using SlotGame.UI;

public sealed class Machine1042Tests() : LinkReturnTest(Sheet1042.Sheet)
{
    SlotMachine1042 Pinatas => (SlotMachine1042)Machine;

    /// <summary>
    /// The first description has to contain an idle block visual, with index 1 in a super link and
    /// 0 otherwise, so the comparison cannot pass on a grid without blocks.
    /// </summary>
    [Theory, InlineData(Sheet1042.Blocks), InlineData(Sheet1042.SuperLink)]
    public void Coming_back_shows_the_same_blocks_and_counter(string scenario) =>
        Assert.Contains($"{LinkMerge1042.idleVisual}{(scenario == Sheet1042.SuperLink ? 1 : 0)}", LeaveAfterEveryRespin(scenario)[0]);

    /// <summary>Grids row by row. Before, a letter is a block that has grown and "o" any other piñata; after, the blocks are lettered from the largest.</summary>
    [Theory]
    [InlineData("ooo.. ..... .....", "abc.. ..... .....", "1x1 1x1 1x1")]
    [InlineData("o...o o...o o....", "a...b a...b a....", "3x1 2x1")]
    [InlineData("o.... ..... o....", "a.... ..... b....", "1x1 1x1")]
    [InlineData("oo... oo... o....", "aa... aa... b....", "2x2 1x1")]
    [InlineData("ooo.. ooo.. ....o", "aaa.. aaa.. ....b", "2x3 1x1")]
    [InlineData("...oo ...oo ...oo", "...aa ...aa ...aa", "3x2")]
    [InlineData("..... ooooo ooooo", "..... aaaaa aaaaa", "2x5")]
    [InlineData("ooo.. oooo. oooo.", "aaa.. aaab. aaab.", "3x3 2x1")]
    [InlineData("xxoo. xxoo. .....", "aaaa. aaaa. .....", "2x4")]
    [InlineData("xo... xo... x....", "ab... ab... a....", "3x1 2x1")]
    [InlineData("x.... xy... .y...", "a.... ab... .b...", "2x1 2x1")]
    [InlineData("xxoy. xxoy. oooy.", "aaaa. aaaa. aaaa.", "3x4")]
    [InlineData("xxoyy xxoyy ooooo", "aaaaa aaaaa aaaaa", "3x5")]
    public void Pinatas_grow_into_the_largest_blocks_and_none_is_cut(string before, string after, string kinds)
    {
        // Merge gets the mask of all piñatas and the masks of the blocks grown before. In "xo...
        // xo... x...." x is 1 + 32 + 1024 = 1057 and o adds 2 + 64, and since x may not be cut,
        // the result is a 3x1 beside a 2x1.
        long[] blocks = PinataBlocks.Merge(MaskOf(before, cell => cell != '.'), [.. "xy".Select(letter => MaskOf(before, cell => cell == letter))]);
        // The expected masks are made for as many blocks as came back, so a missing block is
        // caught by the list of kinds below.
        Assert.Equal(blocks.Select((_, i) => MaskOf(after, cell => cell == 'a' + i)), blocks);
        Assert.Equal(kinds, string.Join(' ', blocks.Select(block => LinkMerge1042.GetMergeSymbol(LinkMerge1042.GetCells(block))!.name)));

        // Cell n becomes bit n after the spaces are taken out, so the second row begins at bit 5.
        static long MaskOf(string grid, Func<char, bool> isPart) => grid.Replace(" ", "").Select((cell, i) => isPart(cell) ? 1L << i : 0).Sum();
    }

    /// <summary>
    /// In the first row the amounts 100 and 9,000 make one prize of 9,100. A stream that breaks off
    /// before an amount gives null, even where a part could be read.
    /// </summary>
    [Theory]
    [InlineData(new long[] { 16, 19, 500, 0x63, 0, 2, 20, 100, 19, 9_000 }, "500 9100")]
    [InlineData(new long[] { 0x63, 1, 1, 25, 700, 0x210, 20, 300 }, "700 300")]
    [InlineData(new long[] { 16, 19 }, null)]
    [InlineData(new long[] { 0x63, 0, 2, 20, 100, 19 }, null)]
    public void Prizes_are_read_in_either_order_and_never_by_halves(long[] stream, string? coins) =>
        Assert.Equal(coins, PinataPrize.ListIn(stream) is { } prizes ? string.Join(' ', prizes.Select(prize => prize.Coins)) : null);

    [Fact]
    public void A_pair_pays_two_and_a_half_times_as_much_as_a_single_pinata_and_three_pay_four_times()
    {
        const int Links = 400;
        Outcomes1042 outcomes = new(Sheet1042.Sheet);
        MachineState state = outcomes.NewState(1_000);
        // The fixed seed makes all 400 links the same at every run.
        Dice dice = new(1);
        HashSet<decimal>[] worths = [[], [], []];
        for (int link = 0; link < Links; link++)
        {
            Round round = new(state, dice) { Wanted = Scenario.Link };
            // The first round is asked for a link, and the ones after it play its respins until
            // none is left. The variable then holds the last round, whose record carries the
            // prizes.
            for (outcomes.Play(round); state.LinkLeft > 0; outcomes.Play(round))
                round = new(state, dice);
            foreach (PinataPrize prize in PinataPrize.ListIn(round.Record.extras!.Skip(Sheet1042.GaugeCount.End))!.Where(prize => !prize.HasReel))
                worths[PinataBlocks.SizeOf(prize.Mask) - 1].Add(prize.Coins);
        }
        // The sets keep different amounts, not how often they fell, so both sizes must have met
        // every amount. A single worth 1,000 asks for a pair worth 2,500 and a three worth 4,000.
        Assert.Equal(worths[0].Order().Select(coins => coins * 2.5m), worths[1].Order());
        Assert.Equal(worths[0].Order().Select(coins => coins * 4), worths[2].Order());
    }

    [Fact]
    public void The_sum_of_a_block_is_shown_once_there_is_one()
    {
        Start(Sheet1042.Blocks);
        BottomUI1042? sum = null;
        // The sum's object is searched for until it turns up in the scene, and its text must be
        // off at that moment, not show a zero.
        RunUntil(() => (sum = SceneObject.FindFirst<BottomUI1042>()) is not null);
        Assert.False(sum!.bottomText.Enabled);
        RunUntil(() => sum.bottomText.GetNumber() > 0);
        Assert.True(sum.bottomText.Enabled);
    }

    [Fact]
    public void A_link_in_the_last_free_spin_changes_neither_the_scenery_of_the_total_nor_the_reels_after_it()
    {
        Start(Sheet1042.LinkInFreeSpins);
        RunUntil(() => Machine.CurrentState == SlotMachineState.FREESPIN_START);
        string[] before = [.. Machine.reelGroup.ListShown().Select(symbol => symbol.id)];
        RunUntil(() => Machine.CurrentReelMode == ReelMode.LinkRespin);
        RunUntil(() => Machine.CurrentState == SlotMachineState.FREESPIN_END);
        // The link has switched the reel mode, which must be back to Free before the total is
        // shown.
        Assert.Equal(ReelMode.Free, Machine.CurrentReelMode);
        WaitForPlayer(400);
        Assert.Equal(before, Machine.reelGroup.ListShown().Select(symbol => symbol.id));
        CheckCoins();
    }

    [Fact]
    public void Who_has_come_back_into_a_link_finds_the_reels_as_they_were_from_the_moment_it_gives_way_to_them()
    {
        Start(Sheet1042.Blocks);
        RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START);
        string reels = Reels();
        ComeBackAfterFirstRespin();
        // The reels are compared as soon as their group becomes active, so a later correction
        // would come too late.
        RunUntil(() => Machine.reelGroup.SceneObject.ActiveInHierarchy);
        Assert.Equal(reels, Reels());
    }

    [Theory, InlineData(Sheet1042.Blocks, false), InlineData(Sheet1042.SuperLink, true)]
    public void Only_a_super_link_has_its_golden_light_after_a_restart(string scenario, bool isLit)
    {
        Start(scenario);
        ComeBackAfterFirstRespin();
        // The search includes the animator it starts from, which is therefore left out, and it
        // passes over inactive objects. What remains are the lit parts below it.
        Assert.Equal(isLit, Pinatas.wholeAnimator.GetComponentsInChildren<Animator>(false).Any(part => part != Pinatas.wholeAnimator));
    }

    /// <summary>
    /// Link symbols and ids above the plain piñata also give their visual's type and index, for a
    /// block's look is not told by its id alone.
    /// </summary>
    protected override string Shown() => $"{Pinatas.linkFeature.spinUI.respinText.Content} spins, gauge {Pinatas.slotUI.gauge.Count(cell => cell.State == SlotUI1042.BONUS_TRIGGER)}: "
        + string.Join(' ', Pinatas.linkFeature.reelGroup.ListShown(true).Select(symbol =>
            symbol.isLink || int.Parse(symbol.id) > Sheet1042.Pinata ? $"{symbol.id}:{symbol.currentVisual.visualType}{symbol.currentVisual.index}" : symbol.id));

    /// <summary>
    /// Leaves once the first respin's result has ended and returns when the machine starts to spin
    /// again. The property pattern is false while there is no machine yet, so waiting through the
    /// restart does not throw.
    /// </summary>
    void ComeBackAfterFirstRespin()
    {
        RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_END && Machine.Info.LinkRespinCurrentCount == 1);
        StartAnew();
        Enter("1042");
        RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_START });
    }
}
