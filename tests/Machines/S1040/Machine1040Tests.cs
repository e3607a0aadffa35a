/*
 * Tests machine 1040: what its star spins pay, when its teasers may play and be cut short, and how
 * wilds and sevens behave while reels still run. Tests set localPreEffectProbability to 1 or 0 to
 * force teasers or keep them out, and then follow the machine state by state. ScreenPays reads the
 * symbols on the screen, so that they can be held against both the server's grid and the paid
 * lines.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1040;

public sealed class Machine1040Tests : GamePlayTest
{
    const int FreeSpins = 1, Sevens = 2, BigWin = 3, NoWin = 4;

    SlotMachine1040 Own => (SlotMachine1040)Machine;

    [Fact]
    public void The_lines_that_are_paid_are_those_on_the_reels_after_the_star_spin()
    {
        EnterAndWait("1040");
        PressSpin(FreeSpins);
        int starSpins = 0;
        do
        {
            Await(SlotMachineState.SPIN_END);
            // At the end of the spin the screen still equals the server's grid. A star spin
            // changes it before the result starts, and the lines must then be paid from the
            // changed screen.
            Assert.Equal(Machine.Info.GetSyms(), ScreenPays.Read(Machine));
            Await(SlotMachineState.RESULT_START);
            ScreenPays.Check(Machine, Sheet1040.Sheet);
            starSpins += Machine.Info.GetSyms()!.SequenceEqual(ScreenPays.Read(Machine)) ? 0 : 1;
        }
        while (!Machine.Info.IsFreespinEnd);
        // Without star spins the loop would prove nothing about them, so at least two must have
        // occurred.
        Assert.True(starSpins >= 2);
        WaitForPlayer();
        CheckCoins();
    }

    [Fact]
    public void Stars_that_bring_nothing_rest()
    {
        EnterAndWait("1040");
        int stars = 0;
        for (int spin = 0; spin < 30; spin++)
        {
            Spin(NoWin);
            Symbol[] landed = [.. Machine.reelGroup.ListShown().Where(symbol => symbol.isScatter)];
            stars += landed.Length;
            Assert.DoesNotContain(landed, star => star.currentVisual.visualType == SymbolVisualType.Etc1);
        }
        // The lower bound makes sure that the check above has met some stars. The upper one allows
        // three a spin over 30 spins.
        Assert.InRange(stars, 3, 90);
    }

    [Fact]
    public void Every_teaser_plays_ends_on_the_result_and_leaves_the_reels_at_their_speed()
    {
        EnterAndWait("1040");
        Own.localPreEffectProbability = 1;
        HashSet<ReelColor> colors = [];
        HashSet<int> covers = [];
        for (int spin = 0; spin < 25; spin++)
        {
            PressSpin(BigWin);
            // The condition also collects: whenever it is asked, it notes the first reel's color
            // and the cover's state, which would be gone by the time the result starts.
            Assert.True(Host.RunUntil(() =>
            {
                colors.Add(Own.reels[0].CurrentColor);
                covers.Add(Own.reelFullCover.GetInt("state"));
                return Machine.CurrentState == SlotMachineState.RESULT_START;
            }, 30));
            ScreenPays.Check(Machine, Sheet1040.Sheet);
            // A teaser may change the reels' time rate, and one left behind would carry over into
            // the next spin.
            Assert.All(Own.reels, reel => Assert.Equal(1, reel.timeRate));
            WaitForPlayer();
        }
        // The first set must be contained in the second, so further colors do no harm.
        Assert.Superset(new HashSet<ReelColor> { ReelColor.Green, ReelColor.PreB, ReelColor.PreF, ReelColor.BlinkA }, colors);
        Assert.Contains(Own.typeCCoverType, covers);
    }

    [Fact]
    public void A_teaser_needs_the_servers_leave_and_can_be_cut_short_only_after_a_second()
    {
        EnterAndWait("1040");
        Own.localPreEffectProbability = 1;
        // Even at probability 1 a losing spin has to end within 5 seconds, for the server has not
        // allowed a teaser.
        PressSpin(NoWin);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_END, 5));
        WaitForPlayer();

        PressSpin(BigWin);
        Await(SlotMachineState.SPIN_STOP);
        Host.Run(0.5);
        Machine.ForceStop();
        // Half a second into the stop the request is refused. After 1.5 seconds it is taken, and
        // the spin must end within another 1.5.
        Assert.False(Machine.IsForceStop);
        Host.Run(1);
        Machine.ForceStop();
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_END, 1.5));
        Host.Run(1);
        Assert.All(Own.reels, reel => Assert.Equal(1, reel.timeRate));
    }

    [Fact]
    public void Three_reels_of_one_seven_let_the_fourth_run_longer()
    {
        EnterAndWait("1040");
        Own.localPreEffectProbability = 0;
        List<(int, int)> shown = [];
        Own.reelEffect.onReelEffecAppear.Add(effect => shown.Add((effect.presetIndex, effect.reelIndex)));
        Spin(Sevens);
        // Reel indexes count from 0, so 3 is the fourth reel.
        Assert.Contains((SlotMachine1040.SevenPreset, 3), shown);
    }

    [Fact]
    public void Wilds_that_stand_in_for_sevens_stay_lit_while_the_next_reel_runs_longer()
    {
        EnterAndWait("1040");
        Own.localPreEffectProbability = 0;
        int wilds = 0;
        for (int spin = 0; spin < 5; spin++)
        {
            PressSpin(Sevens);
            Await(SlotMachineState.SPIN_END);
            foreach (VerticalReel1040 reel in Own.reels)
                reel.ForeachMainSymbol(symbol =>
                {
                    wilds += symbol.isWild ? 1 : 0;
                    Assert.NotEqual(SymbolVisualType.Disable, symbol.currentVisual.visualType);
                });
            WaitForPlayer();
        }
        // Guards against five spins without a wild, in which the check on the visuals would say
        // nothing about them.
        Assert.NotEqual(0, wilds);
    }

    [Fact]
    public void Reels_that_a_last_star_has_turned_wild_are_found_so_after_a_restart()
    {
        EnterAndWait("1040");
        // Repeats until the server's last grid holds a star, since without one the restart would
        // have no turned reels to restore.
        do
            Spin(FreeSpins);
        while (!Machine.Info.GetSyms()!.Contains(Sheet1040.Star));
        int[] shown = ScreenPays.Read(Machine);
        StartAnew();
        EnterAndWait("1040");
        Assert.Equal(shown, ScreenPays.Read(Machine));
    }

    /// <summary>
    /// The state's name is the failure message, so a timeout tells which state was not reached.
    /// </summary>
    void Await(string state) => Assert.True(Host.RunUntil(() => Machine.CurrentState == state, 120), state);
}
