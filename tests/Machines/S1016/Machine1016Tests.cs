/*
 * Checks the 1016 machine: rings that are kept for each bet, symbols that are enchanted, the
 * choice of free spins, and the sky that changes with them. Rings turns the circles on the screen
 * into a bit mask, which CheckScreen and the ring tests compare with the record or with an earlier
 * mask. The tests of the choice wait for the popup, press a board or leave it alone, and then
 * follow the machine through its states.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1016;
using SlotGame.Popup;

public sealed class Machine1016Tests() : ChangingSymbolsTest(Sheet1016.Sheet)
{
    const int NewRings = 1, Enchant = 2, Pick = 4, NoWin = 6;

    SlotMachine1016 Own => (SlotMachine1016)Machine;

    /// <summary>
    /// One bit for each cell, numbered by ConvertSymbolPositionToIndex on a grid of 5 by 3. The sum
    /// equals a bitwise or only while no cell is listed twice, since a duplicate would carry into
    /// the next bit.
    /// </summary>
    long Rings => Own.fairyCircleEffector.Positions.Sum(cell => 1L << SlotMachineUtils.ConvertSymbolPositionToIndex(cell, 5, 3));

    [Fact]
    public void Enchanted_symbols_on_the_screen_are_what_is_paid()
    {
        EnterOwn();
        // One spin with upgrades is enough, but without it the test could pass though no symbol
        // was ever enchanted.
        Assert.Contains(PlayAndReadScreens(NewRings, Enchant, -1, Enchant, Pick, Enchant), spin => Sheet1016.Upgrades.In(spin) != 0);
    }

    [Fact]
    public void Rings_come_back_with_their_bet_and_after_a_restart()
    {
        EnterOwn();
        Spin(NewRings);
        long rings = Rings, bet = Machine.GetCurrentTotalBet();
        // The other bet is expected to show 0, so an empty mask here would make the comparisons
        // below prove nothing.
        Assert.NotEqual(0, rings);
        foreach ((long next, long expected) in new[] { (Machine.GetNextTotalBet(), 0), (bet, rings) })
        {
            Machine.DispatchTotalBetRequest(next);
            Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == next));
            Assert.Equal(expected, Rings);
        }
        StartAnew();
        EnterOwn();
        Assert.Equal(rings, Rings);
        Spin(NoWin);
        // A spin without new rings moves the old ones by one row, which is five bits: a ring at
        // index 7 goes to 2, and those at 0 to 4 drop out.
        Assert.Equal(rings >> 5, Rings);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Each_choice_gets_its_reels_and_an_untouched_pick_shows_the_spins_that_are_won(int choice, bool isMirrored)
    {
        EnterOwn();
        TakeHandsOff();
        PressSpin(Pick);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<ChoicePopup>() is { IsActiveAndEnabled: true }, 120));
        Host.Run(2);
        SceneObject.FindFirst<ChoicePopup>()!.choices[choice].clicked.Invoke();
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.EXTRA_SPIN, 120));
        CheckScreen();
        Assert.Equal(isMirrored, Machine.ReelGroup.IsReelSet(2));
        Assert.Equal(Sheet1016.ChoiceSets[choice], Own.feed.CurrentPresetKey);

        // Nothing is touched, so the selector has to close by itself; the extra half second leaves
        // it time to show the result.
        Host.Run(Own.retriggerSelector.autoCloseDuration + 0.5);
        string[] shown = [.. Own.FindScatterSymbols().Select(scatter => scatter.skeletonAnimation.Current(0)!.Name)];
        Assert.Single(shown, name => name.Contains($"{Machine.Info.ExtraSpinCount}"));
        // The won count must show its HIT animation and the other counts their LOSE one. The names
        // are sorted before they are compared, so ExtraSpinCounts has to list its counts in the
        // order in which their names sort.
        Assert.Equal(Sheet1016.ExtraSpinCounts.Select(count => count == Machine.Info.ExtraSpinCount ? ScatterSymbol1016.HIT(count) : ScatterSymbol1016.LOSE(count)), shown.Distinct().Order());
    }

    [Fact]
    public void A_second_choice_finds_all_boards_back()
    {
        EnterOwn();
        PressSpin(Pick);
        // The first choice has to be over before the popup is opened again, or there would be
        // nothing for the boards to come back from.
        WaitForPlayer(1200);
        TakeHandsOff();
        PressSpin(Pick);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<ChoicePopup>() is { IsActiveAndEnabled: true }, 120));
        Host.Run(2);
        ChoicePopup popup = SceneObject.FindFirst<ChoicePopup>()!;
        Assert.DoesNotContain(popup.GetComponentsInChildren<Image>(), image => image.Name == "shield");
        // The transparency is read from the parent of each choice, where the CanvasGroup sits; 1
        // means that the board is fully visible.
        Assert.All(popup.choices, choice => Assert.Equal(1, choice.Transform.Parent!.GetComponent<CanvasGroup>()!.alpha));
    }

    [Fact]
    public void The_dawn_and_its_blossoms_stay_through_free_spins_and_a_restart()
    {
        EnterOwn();
        Assert.Equal((true, false, false), ReadSkies());
        PressSpin(Pick);
        AwaitFreeSpin();
        Assert.Equal((false, true, true), ReadSkies());
        StartAnew();
        Enter("1016");
        AwaitFreeSpin();
        Assert.Equal((false, true, true), ReadSkies());
        WaitForPlayer(1200);
        // IsWhole accepts full opacity only, so the sky gets another second to settle before it is
        // read.
        Host.Run(1);
        Assert.Equal((true, false, false), ReadSkies());

        // Both conditions are needed, as the spin that wins the free spins comes to SPIN_END too,
        // but not in free mode.
        void AwaitFreeSpin() => Assert.True(Host.RunUntil(() => Machine is { CurrentReelMode: ReelMode.Free, CurrentState: SlotMachineState.SPIN_END }, 120));
        (bool Night, bool Dawn, bool Blossoms) ReadSkies() => (IsWhole(Own.normalBG), IsWhole(Own.freeBG), IsInBloom());
        // A sky in the middle of a fade has an alpha below 1 and counts as absent, so a change
        // that is only half done cannot pass for either state.
        static bool IsWhole(DisplayToggle sky) => sky.SpriteColorToggleItem.targetObject is { IsActiveAndEnabled: true, Color.A: 1 };
        bool IsInBloom() => Own.cabinetDisplay.AnimatorBoolItem.targetObject!.GetComponentsInChildren<SpriteRenderer>().Any(blossom => blossom.Transform.LocalScale.X > 0);
    }

    protected override void CheckScreen()
    {
        base.CheckScreen();
        // During free spins and at their end no ring may be on the screen, whatever the extras
        // say; otherwise the mask must be the one in the extras.
        Assert.Equal(Machine.Info.IsFreespin || Machine.Info.IsFreespinEnd ? 0 : Sheet1016.Rings.In(Machine.Info.extras), Rings);
    }
}
