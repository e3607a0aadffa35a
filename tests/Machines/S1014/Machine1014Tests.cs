/*
 * Checks the 1014 machine: the kitchen that is kept for each bet, the free spins with their
 * walking wilds, and the blending between the chef's animations. Describe condenses the bonus text
 * and the ingredients' animations into one string, so that a kitchen can be compared before and
 * after a change of bet or a restart. The free spins are followed from state to state, with a
 * restart in the middle.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1014;

public sealed class Machine1014Tests : GamePlayTest
{
    const int Meal = 1, FreeSpins = 2, Ingredient = 3;

    SlotMachine1014 Own => (SlotMachine1014)Machine;

    [Fact]
    public void The_kitchen_is_kept_for_its_bet_and_over_a_restart()
    {
        EnterAndWait("1014");
        string empty = Describe();
        Spin(Meal);
        Spin(Ingredient);
        string stocked = Describe();
        Assert.StartsWith("+1 on", stocked);
        long bet = Machine.GetCurrentTotalBet();
        // The order matters: the other bet must first show the empty kitchen, so that finding the
        // stocked one at the old bet proves that it was brought back and not just left on the
        // screen.
        foreach ((long chosen, string kitchen) in (ReadOnlySpan<(long, string)>)[(Machine.GetNextTotalBet(), empty), (bet, stocked)])
        {
            Machine.DispatchTotalBetRequest(chosen);
            Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == chosen));
            Assert.Equal(kitchen, Describe());
        }
        StartAnew();
        EnterAndWait("1014");
        Assert.Equal(stocked, Describe());
    }

    /// <summary>
    /// Splitting at the commas compares whole ids, so a longer id that merely contains the
    /// scatter's digits does not count.
    /// </summary>
    [Fact]
    public void No_bell_raises_hopes_in_free_spins_which_it_could_not_fulfil() =>
        Assert.All(Sheet1014.Sheet.MainSet.FreeStrips!, strip => Assert.DoesNotContain($"{Sheet1014.Scatter}", strip.Split(',')));

    [Fact]
    public void Cooked_spins_are_played_once_and_the_wilds_stand_where_they_pay()
    {
        EnterAndWait("1014");
        Spin(Meal);
        PressSpin(FreeSpins);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.FREESPIN_START, 60));
        Assert.Equal(11, Machine.Info.FreespinTotalCount);
        // Ten of the eleven free spins are followed here. The screen is checked at SPIN_END, and
        // the wait for RESULT_END keeps the next turn from finding the same SPIN_END again.
        for (int spin = 0; spin < 10; spin++)
        {
            if (spin == 3)
            {
                // The round goes on after the restart without a press, so Enter is used and the
                // loop itself waits for the next SPIN_END.
                StartAnew();
                Enter("1014");
            }
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_END, 120));
            ScreenPays.Check(Machine, Sheet1014.Sheet);
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_END, 120));
        }
        // One spin is still to come, so the walking wilds are on the reels at this point. They
        // must be gone once WaitForPlayer has let the round end.
        Assert.True(ScreenPays.Read(Machine).Count(id => id == Sheet1014.WalkingWild) >= 2);
        WaitForPlayer(400);
        Assert.DoesNotContain(Sheet1014.WalkingWild, ScreenPays.Read(Machine));
        // Back at +0, the bonus has been used up by this round and is not there for another.
        Assert.Equal("+0", Own.bonusText.Content);
        CheckCoins();
    }

    [Fact]
    public void The_chef_passes_over_from_one_animation_to_the_next()
    {
        EnterAndWait("1014");
        ChefMix1014 mix = Own.chef.GetComponent<ChefMix1014>()!;
        Transform head = Own.chef.GetComponentsInChildren<Transform>(true).Find(part => part.SceneObject.Name == "head")!;
        mix.Play(Own.chef, SlotMachine1014.CHEF_ANIM_SCATTER, true);
        // Catches the head far out in its movement, so that there is a clear distance to blend
        // from.
        Assert.True(Host.RunUntil(() => head.LocalEuler.Z is > 12 and < 20, 5));
        float before = head.LocalEuler.Z;

        mix.Play(Own.chef, SlotMachine1014.CHEF_ANIM_IDLE2, true);
        Host.Step();
        // One step after the change the head must have kept at least four fifths of its angle:
        // from 15 it may have come down to 12 but no further. A hard cut to the new animation
        // would fall below that.
        Assert.InRange(head.LocalEuler.Z, before * 0.8f, before);
        Host.Run(ChefMix1014.Seconds);
        Assert.InRange(head.LocalEuler.Z, 0, 2.1f);
    }

    /// <summary>
    /// An ingredient with no current animation adds an empty name, so its place in the string is
    /// kept.
    /// </summary>
    string Describe() => $"{Own.bonusText.Content} {string.Join(' ', Own.ingredientList.Select(ingredient => ingredient.Current(0)?.Name))}";

    protected override void Prepare(Server.Players.Player newcomer) => Pelmora.Server.Players.Progress.Raise(newcomer, Sheet1014.Sheet.UnlockLevel);
}
