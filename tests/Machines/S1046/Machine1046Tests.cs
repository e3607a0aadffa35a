/*
 * Tests the quest machine 1046: the road of chapters and steps on the server, and the map,
 * monsters, jackpot reels and final effect on the screen. The first test plays bare rounds with
 * fixed dice, while the others enter the machine and watch it through state listeners. Those
 * listeners have to be added before the spin, as they compare the sent record with the screen at
 * the very moment a state begins.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using SlotGame.Machine;
using SlotGame.Machine.S1046;
using SlotGame.Popup;
using SlotGame.UI;

public sealed class Machine1046Tests : GamePlayTest
{
    const int Hunt = 1, Trial = 2, LastTrial = 3;

    SlotMachine1046 Hero => (SlotMachine1046)Machine;

    [Fact]
    public void The_road_is_walked_past_its_last_step_and_trials_lack_their_symbols()
    {
        Outcomes1046 outcomes = new(Sheet1046.Sheet);
        MachineState state = outcomes.NewState(BetTable.Amounts[0]);
        Dice dice = new(1);
        List<string> steps = [];
        // The road has 3 + 4 + 4 + 5 = 16 steps, so 18 of them show that it starts over at 0.1
        // after 3.5.
        while (steps.Count < 18)
        {
            Round round = new(state, dice);
            outcomes.Play(round);
            string place = $"{Sheet1046.Chapter.In(round.Record.extras)}.{Sheet1046.Step.In(round.Record.extras)}";
            if (round.StartsFreeSpins)
                steps.Add(place);
            else if (round.Kind == RoundKind.Free && steps[^1] == "3.5")
                Assert.All(round.Cells, id => Assert.True(id > 4));
        }
        Assert.Equal("0.1 0.2 0.3 1.1 1.2 1.3 1.4 2.1 2.2 2.3 2.4 3.1 3.2 3.3 3.4 3.5 0.1 0.2", string.Join(' ', steps));
    }

    /// <summary>
    /// The second number is both the index of the current step and the count of cleared ones before
    /// it. After the last trial the map begins again, with index 0 and nothing cleared.
    /// </summary>
    [Theory, InlineData(Trial, 3), InlineData(LastTrial, 0)]
    public void The_map_keeps_its_place_over_a_restart(int scenario, int node)
    {
        EnterAndWait("1046");
        Spin(scenario);
        StartAnew();
        EnterAndWait("1046");
        TakeHandsOff();
        Hero.questHUD.OpenQuestMap();
        Host.Run(2);
        List<QuestStep1046> steps = SceneObject.FindFirst<QuestMapPopup1046>()!.GetComponentsInChildren<QuestStep1046>();
        // FindIndex gives -1 if no step is in progress, which matches neither row.
        Assert.Equal(node, steps.FindIndex(step => step.State == QuestStepState.ClearAndProgress));
        Assert.Equal(node, steps.Count(step => step.State == QuestStepState.Clear));
    }

    [Fact]
    public void A_monster_pays_what_stood_above_it_and_the_jackpot_reel_shows_what_was_sent()
    {
        EnterAndWait("1046");
        int paid = 0;
        Machine.OnStateChange.Add(state =>
        {
            if (state != SlotMachineState.RESULT_START)
                return;
            Assert.Equal(Sheet1046.Column.AllIn(Machine.Info.extras), Hero.jackpotReelGroup.ListShown().Select(symbol => long.Parse(symbol.id)));
            // A feature above 0 is the number of a monster, counted from 1: feature 3 is item 2 of
            // the list.
            foreach (SpinResult.WinInfo win in Machine.Info.SpinResult.Wins.Where(win => win.feature > 0))
            {
                Assert.Equal(win.winCoins, Hero.enemiesHUD.itemList[win.feature - 1].coinText.GetNumber());
                paid++;
            }
        });
        Spin(Hunt);
        // Guards against an empty pass, since the listener compares nothing if no monster pays.
        Assert.True(paid >= 6);
        CheckCoins();
    }

    [Fact]
    public void The_omen_of_a_big_last_spin_is_not_behind_the_scenery_of_the_board()
    {
        EnterAndWait("1046");
        SpinData? won = null;
        Machine.OnStateChange.Add(state =>
        {
            // Keeps the latest winning record, because the last free spin itself may have won
            // nothing.
            if (Machine.Info.SpinResult.WinCoinsHit > 0)
                won = Machine.Info.SpinResult.GetData();
            if (state != SlotMachineState.FREESPIN_END)
                return;
            // A huge total together with a winning record turns the end of the series into a big
            // win, whatever the dice gave. It is set inside the state change, before the
            // celebration is played.
            Machine.Info.TotalWinCoins = 123_456_789_000;
            Machine.Info.SpinResult.SetData(won!, 1, 1, Machine.reelGroup.Column, Machine.reelGroup.Row, true);
            Assert.True(Machine.Info.SpinResult.IsBigWin());
            // The effect is switched off first, so finding it active later means it was started
            // after this point. Probability 1 takes chance out of it.
            Hero.bigwinAfterSignEffect.effect.SetActive(false);
            Hero.bigwinAfterSignEffect.probability = 1;
        });
        bool hasClosed = false;
        // The flag stays set once a result popup has closed, even if other popups close after it.
        PopupSystem.Instance.onPopupClose += popup => hasClosed |= popup is ResultWinPopup;
        PressSpin(Hunt);
        Assert.True(Host.RunUntil(() => hasClosed, 1200));
        Host.Run(0.2);
        Assert.True(Hero.bigwinAfterSignEffect.effect.ActiveInHierarchy);
        // The pattern does not match null, so the check also holds when the popup is gone
        // altogether.
        Assert.False(SceneObject.FindFirst<ResultWinPopup>() is { SceneObject.ActiveInHierarchy: true });
    }
}
