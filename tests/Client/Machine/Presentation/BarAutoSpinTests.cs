/*
 * Checks when a press of the spin button spins, opens the menu or does nothing, and how auto spin
 * starts, counts down and ends. The tests open the bar first and let PlayOn bring the machine to
 * rest before they act, so the notes and grid counts that follow come from the action itself. Two
 * tests press with a simulated finger, which needs ShowOnScreen before Finger and Pressed; the
 * rest call the handlers of the bar directly. Results are read from the Buttons text, from the
 * story, which is emptied by Take, and from the grids that the table has counted.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Short and long presses of the spin button, and spins that follow each other by themselves.</summary>
public class BarAutoSpinTests : BarTest
{
    /// <summary>Puts the bar on the screen, its spin button in the middle, with nothing else in the way.</summary>
    void ShowOnScreen()
    {
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        Canvas canvas = new SceneObject("canvas", rect: true).AddComponent<Canvas>();
        canvas.camera = camera;
        canvas.SceneObject.AddComponent<HitTester>();
        Bar.Transform.SetParent(canvas.Transform, false);
        // Inactive graphics are covered too. The button gets its image after this loop, because
        // the loop would switch that one off as a target as well.
        foreach (Graphic graphic in Bar.GetComponentsInChildren<Graphic>(true))
            graphic.HitTarget = false;
        Bar.spinButton.SceneObject.AddComponent<Image>();
        PointerTrigger pointer = Bar.spinButton.SceneObject.AddComponent<PointerTrigger>();
        pointer.onDown.Bind(Bar, nameof(Bar.OnSpinButtonDown));
        pointer.onUp.Bind(Bar, nameof(Bar.OnSpinButtonUp));
        pointer.onExit.Bind(Bar, nameof(Bar.OnSpinButtonExit));
        // Pressed looks for this word to tell a spin from the other outcomes.
        Bar.OnSpinStart.Add(() => Story.Add("spin!"));
    }

    /// <summary>
    /// Moves finger 1 to a point x to the right of the button's place and steps one frame, so that
    /// the bar has seen the change before the test goes on.
    /// </summary>
    void Finger(bool isDown, float x = 0)
    {
        Host.Input.SetFinger(1, isDown, new Vector2(640 + x, 360));
        Host.Step();
    }

    /// <summary>
    /// Taking the story means that a second call judges just what came after the first. A spin
    /// outranks the menu, which is read from its present state and not from the story.
    /// </summary>
    string Pressed() => Story.Take().Contains("spin!") ? "spin" : Bar.settingRoot.ActiveSelf ? "menu" : "nothing";

    /// <summary>
    /// A press spins on release if it was short enough: 1.9 seconds still spin and 2.1 open the
    /// menu, so the limit lies in between. A finger that has moved 300 away leaves the button and
    /// cancels the press.
    /// </summary>
    [Theory]
    [InlineData(0.1, 0, "spin")]
    [InlineData(1.9, 0, "spin")]
    [InlineData(2.1, 0, "menu")]
    [InlineData(0.1, 300, "nothing")]
    public void APressSpinsAndALongOneOpensTheMenu(double seconds, float moved, string expected)
    {
        OpenWithBar();
        ShowOnScreen();
        PlayOn();
        Finger(true);
        Host.Run(seconds);
        // The finger moves in a frame of its own while it is still down, so the exit reaches the
        // bar before the release does.
        if (moved != 0)
        {
            Host.Input.MoveFinger(1, new Vector2(640 + moved, 360));
            Host.Step();
        }
        Finger(false, moved);
        Assert.Equal(expected, Pressed());
        PlayOn();
    }

    [Fact]
    public void APressWithTheMenuOpenOnlyClosesIt()
    {
        OpenWithBar();
        ShowOnScreen();
        PlayOn();
        Bar.OpenSetting();
        Assert.True(Bar.settingBlock.ActiveSelf);
        Finger(true);
        Finger(false);
        // The block goes at once but the root is still active, hence "menu" here and "nothing" a
        // quarter of a second later.
        Assert.Equal("menu", Pressed());
        Assert.False(Bar.settingBlock.ActiveSelf);
        Host.Run(0.25);
        Assert.Equal("nothing", Pressed());

        // Reopening while the menu is still closing must call off the pending hide, or the root
        // would vanish within the half second.
        Bar.OpenSetting();
        Bar.CloseSetting();
        Bar.OpenSetting();
        Host.Run(0.5);
        Assert.True(Bar.settingRoot.ActiveSelf);
    }

    [Fact]
    public void HoldingInFreeSpinsOpensNoMenu()
    {
        OpenWithBar(authorMachine: m => m.FreeSpinInterval = 5);
        PlayOn();
        Table.Answers.Enqueue(Free(0, 2, 2, true));
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == "ResultEndState");
        // The button is held for 3 seconds without a release, longer than the 2.1 that open the
        // menu outside of free spins.
        Bar.OnSpinButtonDown();
        Host.Run(3);
        Assert.False(Bar.settingRoot.ActiveSelf);
    }

    [Fact]
    public void AHoldEndsWhenTheButtonTurnsIntoStop()
    {
        OpenWithBar();
        PlayOn();
        Machine.StartSpin();
        // No release follows. Had the change to STOP not ended the hold, its time would run out
        // during the spin or the 3 seconds after it and open the menu.
        Bar.OnSpinButtonDown();
        Assert.True(Host.RunUntil(() => Buttons().Contains("STOP"), 10));
        PlayOn();
        Host.Run(3);
        Assert.False(Bar.settingRoot.ActiveSelf);
    }

    [Fact]
    public void ACountedAutoSpinEndsWithItsLastSpin()
    {
        OpenWithBar();
        PlayOn();
        Bar.OnAutoSpinValueChange.Add(isOn => Story.Add($"auto:{isOn}"));
        // Notes the buttons at the start of a spin under the same prefix as the event, so that the
        // filter below keeps both in their order.
        Machine.OnStateChange.Add(state => Story.Add(state == "SpinStartState" ? $"auto:{Buttons()}" : state));
        Bar.OpenSetting();
        Bar.OnAutoCountButtonClick(3);
        Assert.Equal(("AUTO3", true, false), (Buttons(), Machine.AutoSpin, Bar.settingBlock.ActiveSelf));
        // The first spin doesn't start at once, which leaves the player a moment to call it off.
        Host.Run(0.05);
        Assert.Equal("IdleState", Machine.CurrentState);
        // The count reaches 0 when the last spin starts, so the test also waits for the machine to
        // come to rest.
        Assert.True(Host.RunUntil(() => Bar.AutoSpinCount == 0 && IsWaiting, 60));
        // The count drops before the state is told: 3 becomes AUTO2 at the first start and AUTO1
        // at the second. At the third it is used up, so the event comes once more and the button
        // is a plain spin button again.
        Assert.Equal("auto:False auto:AUTO2 auto:AUTO1 auto:False auto:(spin)", string.Join(' ', Story.Take().Split(' ').Where(word => word.StartsWith("auto:"))));
        Assert.Equal((false, 3, "SPIN -+Mi"), (Machine.AutoSpin, Table.ShownGrids, Buttons()));
    }

    [Fact]
    public void AnEndlessAutoSpinRunsUntilItIsStopped()
    {
        OpenWithBar();
        PlayOn();
        Bar.SetAutoSpin(true);
        Assert.True(Host.RunUntil(() => Table.ShownGrids == 4, 60));
        Assert.Equal("AUTO*", Buttons());
        Bar.OnAutoSpinValueChange.Add(isOn => Story.Add($"auto:{isOn}"));
        Story.Take();
        // The fourth grid has just been shown. Stopping now lets that spin finish, and 3 more
        // seconds bring no fifth.
        Bar.OnAutoSpinButtonClick();
        Assert.Equal("auto:True", Story.Take());
        PlayOn();
        Host.Run(3);
        Assert.Equal((4, "SPIN -+Mi"), (Table.ShownGrids, Buttons()));
    }

    [Fact]
    public void AutoSpinThatIsStoppedBeforeItsFirstSpinCostsNothing()
    {
        OpenWithBar();
        PlayOn();
        Bar.OnAutoCountButtonClick(10);
        Bar.OnAutoSpinButtonClick();
        Host.Run(1);
        Assert.Equal((0, 10_000L, "SPIN -+Mi"), (Table.ShownGrids, Table.Coins, Buttons()));
    }

    [Fact]
    public void AutoSpinEndsWhenTheCoinsDo()
    {
        OpenWithBar();
        PlayOn();
        // The coins pay for two spins of 100, and the unanswered spins win nothing. The third
        // attempt ends in "more" and drops what is left of the 50. The machine has a copy of the
        // coins, so both are set.
        Table.Coins = 2 * Bet;
        Machine.SetCoins(Table.Coins);
        Bar.SetAutoSpin(50, 0);
        Assert.EndsWith("more", PlayOn());
        Assert.Equal((2, 0, false, "SPIN -+Mi"), (Table.ShownGrids, Bar.AutoSpinCount, Machine.AutoSpin, Buttons()));
    }

    [Fact]
    public void FreeSpinsWithinAnAutoSpinDontCount()
    {
        OpenWithBar();
        PlayOn();
        Table.Answers.Enqueue(Free(0, 2, 2, true));
        Table.Answers.Enqueue(Free(0, 1, 2));
        Table.Answers.Enqueue(Free(0, 0, 2));
        Bar.SetAutoSpin(2, 0);
        Assert.True(Host.RunUntil(() => Table.ShownGrids == 3, 60));
        // Three grids are one paid spin and its two free ones, and just the paid one took from the
        // count of 2. The fourth grid is the second paid spin.
        Assert.Equal(1, Bar.AutoSpinCount);
        PlayOn();
        Assert.Equal((4, 0), (Table.ShownGrids, Bar.AutoSpinCount));
    }
}
