/*
 * Checks the 1017 machine, above all its map: how it is walked and paid, its picks, its popups and
 * how it gets on with auto spin. Two tests run MapWalk and MatchPicks without a screen; the others
 * drive the machine and look scenarios up by name. Where auto spin is running, the scenario is set
 * through CheatInfo.cheatkey before entering and cleared once the map feature has begun.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Machines;
using SlotGame;
using SlotGame.DeveloperTools;
using SlotGame.Machine;
using SlotGame.Machine.S1017;
using SlotGame.Popup;

public sealed class Machine1017Tests : GamePlayTest
{
    [Fact]
    public void The_map_is_walked_past_its_last_stage_and_pays_by_the_average_bet()
    {
        MachineState state = new() { Bet = 100 };
        MapWalk map = new();
        double[] alike = [.. Enumerable.Repeat(1.0, Sheet1017.Stages)];
        // Runs once more than there are stages, so that the last arrival wraps round to stage 0.
        for (int walked = 0; walked <= Sheet1017.Stages; walked++)
        {
            state.Bet = 100;
            Assert.Null(Collect(Sheet1017.Goal / 2));
            state.Bet = 500;
            // 300 is the mean of the bets 100 and 500, at which the two collections were made. It
            // must come out the same at each stage, so nothing of an earlier stage may linger in
            // the average.
            Assert.Equal(new MapArrival(walked % Sheet1017.Stages, 300), Collect(Sheet1017.Goal));
        }

        MapArrival? Collect(int points) => map.Collect(new Round(state, new Dice(1)), points, Sheet1017.Goal, alike);
    }

    [Fact]
    public void Picks_end_on_the_kind_that_was_paid()
    {
        // The paid kind goes round 0 to 3, so each of the four is played fifty times.
        for (int round = 0; round < 200; round++)
        {
            MatchPicks picks = new(4, round % 4);
            List<(int Kind, int Count)> found = [];
            while (!picks.IsOver)
                found.Add(picks.Draw());
            // Draw tells the kind and how often it has been found. Only one draw may reach three,
            // and it must be of the paid kind.
            Assert.Equal((round % 4, 3), Assert.Single(found, find => find.Count >= 3));
        }
    }

    [Theory, InlineData(Sheet1017.ShieldStage), InlineData(Sheet1017.LastStage)]
    public void Picks_are_made_for_a_player_who_is_away_and_auto_spin_goes_on(string stage)
    {
        // Set before Enter, because auto spin starts by itself and its first spin must already
        // play this scenario.
        CheatInfo.cheatkey = Array.Find(Sheet1017.Sheet.Scenarios, row => row.Name == stage)!.Id;
        Enter("1017", autoSpinCount: 10);
        TakeHandsOff();
        Machine.holdType = SlotMachine.HoldType.Off;
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachine1017.STATE_MAP_FEATURE, 60));
        // Cleared while the feature is running, so that the auto spins after it are not forced
        // into the same scenario.
        CheatInfo.cheatkey = -1;
        Assert.False(Machine.AutoSpin);

        // The state is passed as the message of the assertion, so that a timeout tells where the
        // machine stood.
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START, 120), Machine.CurrentState);
        Assert.True(Machine.AutoSpin);
        // Of ten auto spins one has been played and the next is starting, so 9 are left if that
        // one is not yet counted and 8 if it is.
        Assert.InRange(Bar.AutoSpinCount, 8, 9);
    }

    [Fact]
    public void The_result_names_the_chests_that_match()
    {
        EnterAndWait("1017");
        MapFeaturePopup1017 map = ((SlotMachine1017)Machine).mapFeaturePopup;
        PressSpin(Array.Find(Sheet1017.Sheet.Scenarios, row => row.Name == Sheet1017.BoxNamed("MAJOR"))!.Id);
        Assert.True(Host.RunUntil(() => map.pickResultPopup.ActiveSelf, 120));
        Assert.Equal("3 MAJOR CHESTS", map.pickResultKindText.Content);

        // The big win that follows counts it.
        Host.Run(0.2);
        Assert.Equal(Machine.Info.SpinResult.WinCoinsFeature.ToComma(), map.pickResultCoinText.Content);
        WaitForPlayer();
    }

    [Fact]
    public void An_island_stays_in_sight_until_its_big_win_covers_it()
    {
        EnterAndWait("1017");
        SceneObject island = ((SlotMachine1017)Machine).mapFeaturePopup.normalResultPopup.scenery.SceneObject;
        // Not each round ends in a big win, so the scenario is repeated until one does. Waiting at
        // the top lets the round before finish, after which the island must be hidden. The loop is
        // left in the middle of the feature, with the big win still to come.
        do
        {
            WaitForPlayer();
            Assert.False(island.ActiveInHierarchy);
            PressSpin(Array.Find(Sheet1017.Sheet.Scenarios, row => row.Name == Sheet1017.ShieldStage)!.Id);
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachine1017.STATE_MAP_FEATURE, 60));
        }
        while (!Machine.HasBigWinAfterBoard);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<BigWinPopup>() is { SceneObject.ActiveInHierarchy: true }, 60));
        // Read in the same step in which the popup is found, so the island cannot have gone before
        // it was covered.
        Assert.True(island.ActiveInHierarchy);
        WaitForPlayer();
        Assert.False(island.ActiveInHierarchy);
    }

    [Fact]
    public void The_sign_of_free_spins_is_up_before_their_popup_has_gone()
    {
        EnterAndWait("1017");
        PressSpin(Array.Find(Sheet1017.Sheet.Scenarios, row => row.Name == Scenario.FreeSpins)!.Id);
        Assert.True(Host.RunUntil(() => ((SlotMachine1017)Machine).bonusFreeMode.ActiveSelf, 60));
        // No step is run after the sign has appeared, so this proves that the two overlap.
        Assert.True(SceneObject.FindFirst<FreeSpinPopup1017>() is { SceneObject.ActiveInHierarchy: true });
    }

    [Fact]
    public void The_map_can_be_opened_again_when_auto_spin_has_ended_for_lack_of_coins()
    {
        Enter("1017", autoSpinCount: 10);
        Button map = ((SlotMachine1017)Machine).bonusButton.GetComponent<Button>()!;
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_STOP, 60));
        Assert.False(map.Interactable);
        // Takes the coins away whenever the machine turns idle, so that auto spin cannot pay for
        // its next spin. In other states the coins keep their value.
        Machine.OnStateChange.Add(state => Machine.Info.coins = state == SlotMachineState.IDLE ? 0 : Machine.Info.coins);
        // The machine may also be idle between two auto spins, so the end of auto spin has to be
        // part of the condition.
        Assert.True(Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.IDLE, AutoSpin: false }, 120));
        Assert.True(map.Interactable);
    }

    [Fact]
    public void Auto_spin_that_is_stopped_during_the_bonus_stays_off()
    {
        CheatInfo.cheatkey = Array.Find(Sheet1017.Sheet.Scenarios, row => row.Name == Sheet1017.ShieldStage)!.Id;
        Enter("1017", autoSpinCount: 10);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachine1017.STATE_MAP_FEATURE, 60));
        CheatInfo.cheatkey = -1;
        Bar.OnAutoSpinButtonClick();
        long spins = Machine.Info.SpinResult.UpdatedCount;
        WaitForPlayer();
        Host.Run(2);
        // The count would have grown if another spin had been played in the two seconds after the
        // bonus.
        Assert.Equal(spins, Machine.Info.SpinResult.UpdatedCount);
    }

    [Fact]
    public void The_map_keeps_its_place_over_a_restart_and_closes_at_a_touch()
    {
        EnterAndWait("1017");
        Spin(Array.Find(Sheet1017.Sheet.Scenarios, row => row.Name == Sheet1017.ShieldStage)!.Id);
        StartAnew();
        EnterAndWait("1017");
        SlotMachine1017 machine = (SlotMachine1017)Machine;
        MapFeaturePopup1017 map = machine.mapFeaturePopup;

        machine.OnClickedBtn_MapFeature();
        Host.Run(2);
        // One stage has been walked, so only the first pin is in "move" and the next two are still
        // in "base".
        Assert.Equal(["move", "base", "base"], map.pinAnimator.Take(3).Select(pin => pin.State));

        Input.State.MoveMouse(Screen.Size / 2);
        // The button is held for a tenth of a second, so that steps are run between the press and
        // the release.
        Input.State.SetButton(MouseButton.Left, true);
        Host.Run(0.1);
        Input.State.SetButton(MouseButton.Left, false);
        Host.Run(1);
        Assert.False(map.mapFeature.ActiveSelf || map.raycastBlockPopup.ActiveSelf);
    }
}
